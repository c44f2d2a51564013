#pragma once

#include "engine/base/Owned.h"
#include "engine/world/Component.h"
#include "game/event/lua/CharaLabel.h"
#include "game/event/talk/BustUpChara.h"

#include <array>

struct CHARACTERPARAM;
class RawImage;
class RenderTexture;

namespace ui {

// Shows those who talk as large figures over the field: one for each label of a script.
class BustUp : public Component {
public:
	using CharaLabel = Kestle::Lua::CharaLabel;
	using Easing = util::anim::Easing;

	BustUp();
	~BustUp() override;

	// While it is set up, the field's sun and weather rest, and the portraits' own lights shine.
	void Setup();
	void UnSetup();
	bool IsRunning() const { return _isRunning; }

	// Makes a figure for a label, or only places the one that it has. The player has no portrait.
	Task<> SetChara(CharaLabel label, Id<CHARACTERPARAM> charaParam, BustUpPosition position);
	bool SetCharaEnd() const { return _creations == 0; } // all that were asked for stand, or have failed
	void UnsetChara(CharaLabel label);
	void UnsetAllCharas();
	Ref<chara::CharacterBase> GetChara(CharaLabel label) { return SlotOf(label).portrait.Chara; }

	// These need a figure under the label.
	void CharaMove(CharaLabel label, BustUpPosition endPos, float time, Easing easing);
	void CharaMoveOneFrame(CharaLabel label, BustUpPosition endPos) { SlotOf(label).portrait.MoveOneFrame(endPos); }
	bool CharaMoveEnd(CharaLabel label) { return SlotOf(label).portrait.MoveEnd(); }
	void PlayEmotion(CharaLabel label, Id<EMOTIONFILE> emotion) { SlotOf(label).portrait.PlayEmotion(emotion); }
	void AllCharaMoveOut(float time, Easing easing);

	void OnUpdate() override;
	static void Publish(Publisher& fields);

private:
	struct Slot {
		BustUpChara portrait;
		uint32_t request = 0; // a figure that arrives after a later request, or after the slot was emptied, is dropped
	};

	Slot& SlotOf(CharaLabel label) { return _charas.at(std::size_t(label)); }
	bool FitsScreen() const;
	void ShowStage();
	static void SetFieldLighting(bool active);

	Ref<RawImage> _charaImage;
	Owned<RenderTexture> _renderTexture;
	std::array<Slot, Kestle::Lua::CHARA_LABELS> _charas;
	int _creations = 0;
	bool _isRunning = false;
};

} // namespace ui
