#pragma once

#include "game/core/util/ValueAnimation.h"
#include "game/event/lua/CharaLabel.h"
#include "game/event/lua/LuaModuleBase.h"
#include "game/masterdata/Id.h"

#include <array>

struct CHARACTERPARAM;
namespace chara {
class CharacterBase;
}

namespace Kestle::Lua {

// "CharacterCS": commands the characters of the field. An event takes them under labels, or makes its own; when it
// ends, the former go their ways again and the latter are destroyed. Commanding a label that holds nobody throws.
class LuaFieldCharacterModule : public LuaModuleBase {
public:
	using Character = Ref<chara::CharacterBase>;

	// The label Player can't be changed.
	void SetChara(CharaLabel label, Character chara);
	void SetChara(CharaLabel label, Ref<SceneObject> obj);
	Character GetChara(CharaLabel label) const;
	Character GetSlot(CharaLabel label) const { return _charas.at(std::size_t(label)); } // none for Player

	Task<> CreateCharaImpl(CharaLabel label, Id<CHARACTERPARAM> chara, Vector3 position, Vector3 rotation, bool hide);
	bool CreateCharaEnd() const { return _creations == 0; } // all that were asked for stand, or have failed
	void DestroyChara(CharaLabel label);                    // only if this event has created it
	void HideFieldChara(Id<CHARACTERPARAM> chara);

	void WalkTo(CharaLabel label, Vector3 goal);
	bool IsMoveEnd(CharaLabel label) const;
	void SetKinematic(CharaLabel label, bool flag);
	void CancelRideOrCarry(CharaLabel label);
	bool IsCanceledRideOrCarry(CharaLabel label) const;

	bool GetItemFromPlayer(CharaLabel label);
	void MoveHandItemToChara(CharaLabel from, CharaLabel to, float time, util::anim::EasingForSelect easing);

	void OnEventEnd();
	void OnUpdate() override;

	LuaModuleType ModuleType() const override { return LuaModuleType::FieldCharacter; }
	void RegisterStaticAndType() override;

private:
	void CleanUpAtEventEnd();

	std::array<Character, CHARA_LABELS> _charas;
	std::vector<Character> _taken; // also those whose label has gone to somebody else
	std::vector<Ref<SceneObject>> _createdChara;
	util::anim::QVValueEasingVector3 _itemAnim;
	Ref<SceneObject> _moveItem; // the item that is moving from one hand to another
	int _creations = 0;
};

} // namespace Kestle::Lua
