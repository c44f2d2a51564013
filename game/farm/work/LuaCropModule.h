#pragma once

#include "game/event/lua/LuaModuleBase.h"
#include "game/farm/Furrow.h"

#include <deque>

namespace keys::PlayerHpCost {
enum Defs : int32_t;
}

namespace Kestle::Lua {

// "Crop": does the work on one field for the length of one event, and adds what concerns the player: the strength it
// costs, the counters of work done, and the effects in their hands. Setup comes first, and an OnEnded… last.
//
// In a hold, the player keeps the finger or the gamepad's button down and passes over further tiles. They are queued
// until the hold ends, and then worked one after another.
class LuaCropModule : public LuaModuleBase {
public:
	using CropAction = farm::CropAction;

	// The object is a field's; the target is the tile that the field has selected.
	void Setup(Ref<SceneObject> obj);
	void SetAction(CropAction action);
	void OnEndedCropAction();
	Ref<farm::CropFieldController> CropField() const { return _cropField; }
	farm::TilePos Pos() const { return _pos; }
	int32_t ActionLevel() const { return 0; } // how far the work is charged: work in the field never is

	// Work on the target tile.
	void Plow();
	void Plant(Id<ITEMPARAM> itemId);
	void Watering();
	void Fertilize(Id<ITEMPARAM> itemId);
	void PreHarvest();
	std::pair<farm::NewItems, bool> Harvest(); // and whether the crop had changed its form
	void KillCrop();
	farm::NewItems Weeding();
	bool CrushStone();    // true when the stone broke
	bool SetUpFarmItem(); // the one in the player's hands; true when they have another
	void UnSetUpFarmItem();
	void PlayEffect(CropAction action) const; // the effect at the player's hand

	bool CheckHp() const; // shows the player's tiredness when it says no
	bool CanCrushStone() const;
	farm::Furrow& GetActionFurrow() const;
	Vector3 GetActionFurrowPos() const { return GetActionFurrow().CenterPos(); }
	Vector3 GetActionPos() const;
	bool IsOnTargetCrop() const;
	bool IsExistObstacle() const { return GetActionFurrow().IsExistCollider(); }

	// Compost. Tilling would remove it, so the player is asked first; true when the work may go on. A script
	// waits for _isCloseDialog, and then reads _selectYes.
	bool IsPermitedCompost() const;
	Task<bool> ConfirmRemoveCompost();

	// A hold, in the order of its steps.
	void SetContinuityAction(CropAction action);
	void AddFirstFurrow();
	void UpdateContinuityAction(); // called in each frame while the player holds the finger or button
	bool IsTouchedUp() const;
	bool IsCanceled();
	void OnExecutingContinuityAction();
	bool IsContinuityEnd() const { return _continuityActions.empty(); }
	void SetNextTargetFurrow();
	void PopTargetFurrow();
	void OnEndedContinuityAction();

	LuaModuleType ModuleType() const override { return LuaModuleType::Crop; }
	void RegisterStaticAndType() override;

private:
	struct ContinuityAction {
		farm::TilePos _pos;
		int32_t _areaIndex; // index of the tile's mark in ActionArea
	};

	void SetActionParam(CropAction action);
	void Count(int32_t flag) const;
	const farm::Furrow* FurrowBelowTouch();
	const farm::Furrow* FurrowAfterPadStep() const;
	bool TryQueue(const farm::Furrow& furrow);
	void ShowBalloonsAt(farm::TilePos pos) const;

	Ref<farm::CropFieldController> _cropField;
	farm::TilePos _pos;
	keys::PlayerHpCost::Defs _hpCostId{};

	CropAction _eventContinuityAction = CropAction::None;
	std::deque<ContinuityAction> _continuityActions;
	int32_t _maxNumArea = 0;           // how many tiles can be queued
	int32_t _eventTouchDownIndex = -1; // index of the held finger; -1: none
	bool _isCancel = false;
	bool _isCloseDialog = false, _selectYes = false; // of the question about compost
};

} // namespace Kestle::Lua
