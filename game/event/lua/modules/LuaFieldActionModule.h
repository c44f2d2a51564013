#pragma once

#include "engine/base/Math.h"
#include "game/event/lua/LuaModuleBase.h"

namespace chara {
class CharacterBase;
}

namespace Kestle::Lua {

// "FieldAction": acts on the object that an event is about. Where that lacks the component which an operation needs,
// the operation logs an error and gives 0 or false. The target stays until the next SetUp.
class LuaFieldActionModule : public LuaModuleBase {
public:
	enum class TreeHarvestType : int32_t { Enable, ALittleMore, NotYet };

	void SetUp(Ref<SceneObject> obj) { _target = obj; }

	// Trees and rocks. A blow is true when something went into the bag.
	bool CanCutTree() const;
	bool CutTree();
	TreeHarvestType GetTreeHarvestType() const;
	void HarvestFruits();
	void SawHarvestEv();
	bool CanCrushStone() const;
	bool CrushStone();
	int32_t GetItemIdFromStageObject() const;

	static bool IsUnacquired(int32_t itemId);
	static bool AddItemAndLog(int32_t itemId, int32_t num); // true when any went into the bag

	// What a nominator on the target, or on its parent, names.
	int32_t GetItemIdFromTargetNpc() const;
	int32_t GetItemNumFromTargetNpc() const;
	void SaveItemGetFlag();
	int32_t GetEventFlagFromTargetNpc() const;

	// Fast travel: the target's point, or one by its row.
	void UnlockFastTravel();
	void UnlockFastTravelDirectly(int32_t id);
	void PlayOpenCoverAnim() { WaitForCoverAnim().Forget(); }

	static void PowerUpPlayerHp(); // by one step

	// A villager who has been given something turns back to where they were looking.
	void ReadyAfterGetGift(Vector3 pos, Ref<chara::CharacterBase> targetNpc);
	void AfterGetGift();
	bool IsFinishedAfterGetGift() const;

	LuaModuleType ModuleType() const override { return LuaModuleType::FieldAction; }
	void RegisterStaticAndType() override;

private:
	template <class T>
	Ref<T> Find(std::string_view name, bool alsoOnParent = false) const;
	Task<> WaitForCoverAnim();

	Ref<SceneObject> _target;
	bool _isPlayingOpenCoverAnim = false;
	Vector3 _tempLookPos;
	Ref<chara::CharacterBase> _targetNpc;
};

} // namespace Kestle::Lua
