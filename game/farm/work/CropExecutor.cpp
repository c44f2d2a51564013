/*
 * Carries out the player's work on field tiles. The registrations below tie event names to a
 * TileWork, either for a single tile or for a row of tiles collected during a hold. Work sets up
 * the LuaCropModule, which holds the target tile and the queue, then goes through Approach,
 * Prepare and WorkTarget. The field itself changes in the middle of the motion, when CallEvent
 * receives the work's signal and calls TakeEffect.
 */
#include "game/farm/work/CropExecutor.h"

#include "game/chara/ActionStateMachine.h"
#include "game/chara/looks/LookAtController.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/event/EventManager.h"
#include "game/event/lua/LuaManager.h"
#include "game/event/lua/modules/LuaSelectBarModule.h"
#include "game/farm/ActionArea.h"
#include "game/farm/CropFieldController.h"
#include "game/farm/work/LuaCropModule.h"
#include "game/gimmick/FieldWork.h"
#include "game/items/ItemInfo.h"
#include "game/player/HandItemController.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"
#include "game/player/PlayerInputController.h"
#include "game/ui/hud/SelectBar.h"
#include "game/ui/hud/UIIngame.h"
#include "masterdata/ActionStateId.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/ItemParam.h"

namespace farm {

using namespace fieldwork;
using namespace Kestle::Lua;

namespace {

constexpr float LONGEST_WALK = 10; // seconds
constexpr float REACH = 1;         // metres from a tile's middle

// The signal must equal the event name that reaches CallEvent, or the motion plays without
// changing the tile. Harvest and weeding share a motion and a signal, so TakeEffect goes by the
// action.
constexpr TileWork PLOW{CropAction::Plow, ACTIONSTATEID::Plow, "Hoe"};
constexpr TileWork PLANT{CropAction::Plant, ACTIONSTATEID::Plant, "Seed"};
constexpr TileWork WATER{CropAction::Watering, ACTIONSTATEID::Watering, "Watering"};
constexpr TileWork FERTILIZE{CropAction::Fertilize, ACTIONSTATEID::Fertilize, "Feed"};
constexpr TileWork HARVEST{CropAction::Harvest, ACTIONSTATEID::GetItem, "GetItem"};
constexpr TileWork WEED{CropAction::Weeding, ACTIONSTATEID::GetItem, "GetItem"};
constexpr TileWork KILL_CROP{CropAction::KillCrop, ACTIONSTATEID::Fertilize, "Feed"};
constexpr TileWork CRUSH_STONE{CropAction::CrushStone, ACTIONSTATEID::CrushStone, "CrushStone"};
constexpr TileWork SET_UP{CropAction::SetFarmItem, ACTIONSTATEID::SetUpItem, "Setup"};
constexpr TileWork TAKE_UP{CropAction::UnSetFarmItem, ACTIONSTATEID::UnSetUpItem, "UnSetUp"};
// Without a state there is no motion: Prepare makes the choice and WorkTarget stops after turning
// the player.
constexpr TileWork SELECT_SEED{CropAction::SelectSeed, ACTIONSTATEID::None, ""};
constexpr TileWork SELECT_FERTILIZER{CropAction::SelectFertilizer, ACTIONSTATEID::None, ""};

// Taking the work as a template argument gives each kind a type that can be constructed without
// arguments.
template <const TileWork& work>
struct OneTile : CropExecutor {
	OneTile() : CropExecutor(work) {}
};
template <const TileWork& work>
struct Row : ContinuityCropExecutor {
	Row() : ContinuityCropExecutor(work) {}
};

bool IsDayOver() { return EnvironmentManager::Instance()->CanFinishToday(); }
bool HasWater() { return GameInfo::Instance()->PlayerInfo().WateringNum > 0; }

void ShowWater() {
	if (!Hud().SelectBar().ShowingWater()) Hud().SelectBar().ShowWater();
}

void LetStickInterrupt(bool lets) {
	if (ThePlayer()) ThePlayer()->PlayerInput().EnableEventMoveDir = lets;
}

}

EVENT_EXECUTOR(Job_Plow, Row<PLOW>)
EVENT_EXECUTOR(Job_Plant, Row<PLANT>)
EVENT_EXECUTOR(Job_Watering, Row<WATER>)
EVENT_EXECUTOR(Job_Fertilize, Row<FERTILIZE>)
EVENT_EXECUTOR(Job_Harvest, Row<HARVEST>)
EVENT_EXECUTOR(Weeding, Row<WEED>)
EVENT_EXECUTOR(Tap_Plow, OneTile<PLOW>)
EVENT_EXECUTOR(Tap_Plant, OneTile<PLANT>)
EVENT_EXECUTOR(Tap_Watering, OneTile<WATER>)
EVENT_EXECUTOR(Tap_Fertilize, OneTile<FERTILIZE>)
EVENT_EXECUTOR(Tap_Harvest, OneTile<HARVEST>)
EVENT_EXECUTOR(Tap_Weeding, OneTile<WEED>)
EVENT_EXECUTOR(KillCrop, OneTile<KILL_CROP>)
EVENT_EXECUTOR(CrushStone, OneTile<CRUSH_STONE>)
EVENT_EXECUTOR(SetFarmItem, OneTile<SET_UP>)
EVENT_EXECUTOR(UnSetFarmItem, OneTile<TAKE_UP>)
EVENT_EXECUTOR(SelectSeed, OneTile<SELECT_SEED>)
EVENT_EXECUTOR(SelectFertilizer, OneTile<SELECT_FERTILIZER>)

Task<> CropExecutor::Work() {
	_eventCrop = LuaManager::Instance()->GetLuaModule<LuaCropModule>(LuaModuleType::Crop);
	_eventCrop->Setup(_target);
	// Also sets the strength cost that CheckHp tests, so it must come before Approach, which asks
	// ActionCancel.
	_eventCrop->SetAction(_work.action);
	co_await WaitFrame();
	if (co_await Approach() != MovetoState::Complete) co_return;
	evet::EventManager::ActionArea().HIdeAdditional();
	if (!co_await Prepare()) co_return;
	// The stick stays locked while a stone is being hit. TakeEffect unlocks it once the stone is
	// gone.
	LetStickInterrupt(_work.action != CropAction::CrushStone);
	co_await WorkTarget();
}

void CropExecutor::GiveBack() {
	LetStickInterrupt(false);
	evet::EventManager::ActionArea().HIdeAdditional();
	// Empty if Work never got as far as fetching the module.
	if (_eventCrop) _eventCrop->OnEndedCropAction();
	if (_work.action == CropAction::SetFarmItem) EmptyHands();
}

// Whoever has placed their last piece, or was called away over it, holds nothing any more.
void CropExecutor::EmptyHands() {
	const Ref<chara::Player> player = ThePlayer();
	// In this blend state the player still carries a piece, so it stays in the hand.
	if (!player || player->StateMachine()->BlendState() == ACTIONSTATEID::BlendKeepItem) return;
	player->HandItemCtrl().OnEndKeepItem();
	player->HandItemCtrl().RemoveItem();
}

// CheckHp also shows the low strength icon when it fails, and it isn't asked once the work is
// cancelled.
bool CropExecutor::ActionCancel() { return _eventCrop->IsCanceled() || !_eventCrop->CheckHp(); }

Task<CropExecutor::MovetoState> CropExecutor::Approach() {
	const Ref<chara::Player> player = ThePlayer();
	// A player who stands on the target tile is sent to a neighbouring one, to work from beside
	// it.
	const bool moveNeighbor = _eventCrop->IsOnTargetCrop();
	const Vector3 goal =
		moveNeighbor ? _eventCrop->CropField()->GetNeighborPos(_eventCrop->Pos()) : _eventCrop->GetActionFurrowPos();
	const auto isWithinReach = [&] {
		// Distance doesn't count when stepping off the tile, as it would be met before the first
		// step. Otherwise an obstacle on the tile counts as within reach from any distance.
		return !moveNeighbor && (_eventCrop->IsExistObstacle() || Distance(player->Position(), goal) <= REACH);
	};
	if (isWithinReach()) co_return ActionCancel() ? MovetoState::NotConAction : MovetoState::Complete;
	if (!player->NavMoveTo(goal, LONGEST_WALK)) co_return MovetoState::EnableMoveTo;

	bool isCalledOff = false;
	co_await WaitUntil([&] {
		// The missing player must be tested first, because the next line uses it unless the walk
		// was called off.
		isCalledOff = !player || ActionCancel();
		return isCalledOff || player->IsMoveEnd() || isWithinReach();
	});
	// Reach is often met before the goal, so the walk has to be stopped here.
	if (player) player->StopMove();
	co_return isCalledOff ? MovetoState::NotConAction : MovetoState::Complete;
}

Task<bool> CropExecutor::Prepare() {
	chara::Player& player = *ThePlayer();
	switch (_work.action) {
	case CropAction::Plow:
		// _canceled is read after the dialog, since the work may have been cancelled while it was
		// open.
		co_return co_await _eventCrop->ConfirmRemoveCompost() && !_canceled;
	case CropAction::Plant:
	case CropAction::SelectSeed:
		// Passed by reference, so that the player keeps the choice for the next tile.
		co_return co_await ChooseFromBar(ITEMCATEGORY::Seed, player.SelectedSeed);
	case CropAction::Fertilize:
	case CropAction::SelectFertilizer:
		co_return co_await ChooseFromBar(ITEMCATEGORY::Fertilizer, player.SelectedFertilizer);
	case CropAction::Watering:
		ShowWater();
		co_return HasWater();
	case CropAction::SetFarmItem:
		player.StateMachine()->BlendActionMachine()->ResumeAction();
		co_return true;
	case CropAction::CrushStone: {
		evet::EventUndone undone{};
		// undone receives the reason, which Refuse needs to answer the player.
		if (_eventCrop->GetActionFurrow().IsEnableCrush(undone)) co_return true;
		Refuse(ITEMCATEGORY::Hammer, undone);
		co_return false;
	}
	default:
		co_return true;
	}
}

// What the bar shows is what the player means. Where it shows nothing of the kind, they choose.
Task<bool> CropExecutor::ChooseFromBar(int32_t category, ITEMPARAM::Defs& selected) {
	const Ref<chara::Player> owner = ThePlayer(); // its parameter is `selected`
	const auto bar = LuaManager::Instance()->GetLuaModule<LuaSelectBarModule>(LuaModuleType::SelectBar);
	if (bar->IsShowingItem()) selected = ITEMPARAM::Defs(bar->GetSelectCategoryItem(ITEMCATEGORY::Defs(category)));
	// A remembered item that has been used up leads to a new choice too.
	if (Items().GetHaveItem(selected) < 1) {
		bar->Setup(ITEMCATEGORY::Defs(category));
		co_await WaitUntil([&] { return bar->Selected() || IsDayOver(); });
		// `selected` lies inside the player, so nothing may be written to it once the player is
		// gone.
		if (!owner) co_return false;
		selected = ITEMPARAM::Defs(bar->GetSelectItemId());
	}
	// GetCanceledAndReset stands first so that it runs whatever the other two tests say.
	if (bar->GetCanceledAndReset() || IsDayOver() || !IsOfCategory(selected, category)) {
		selected = ITEMPARAM::None;
		co_return false;
	}
	if (!bar->IsShowingItem()) bar->ShowItem(selected);
	// The work's own copy, which TakeEffect spends and CanContinue counts.
	_chosen = selected;
	co_return true;
}

Task<> CropExecutor::WorkTarget() {
	ThePlayer()->LookAtController()->CancelLookAt();
	ThePlayer()->TurnToNoAnim(_eventCrop->GetActionFurrowPos());
	if (_work.state == ACTIONSTATEID::None) co_return;
	co_await WaitFrame();
	if (_work.action == CropAction::CrushStone) {
		// Taken before the first blow and captured by value, so that hits are compared with this
		// stone throughout.
		const Ref<SceneObject> stone = _eventCrop->GetActionFurrow().Obj();
		co_await PerformBlows(_work.state, [stone](const evet::TapResult& hit) { return hit.HitObject == stone; });
	} else {
		if (_work.action == CropAction::Harvest) _eventCrop->PreHarvest();
		co_await Perform(_work.state);
	}
	// The exchange empties _items first, so the next tile of a hold doesn't show the same items
	// again.
	for (const ITEMPARAM::Defs item : std::exchange(_items, {})) co_await OpenWindow(item);
}

void CropExecutor::CallEvent(std::string_view eventName) {
	if (!_eventCrop) return;
	if (eventName == "Effect") _eventCrop->PlayEffect(_work.action);
	if (eventName == _work.signal) TakeEffect();
}

void CropExecutor::TakeEffect() {
	LuaCropModule& crop = *_eventCrop;
	chara::Player& player = *ThePlayer();
	switch (_work.action) {
	case CropAction::Plow:
		return crop.Plow();
	case CropAction::Plant:
		return crop.Plant(_chosen);
	case CropAction::Watering:
		return crop.Watering();
	case CropAction::Fertilize:
		return crop.Fertilize(_chosen);
	case CropAction::KillCrop:
		return crop.KillCrop();
	case CropAction::Harvest:
		// Tested at the signal, not at the start. If the crop can't be harvested by then, nothing
		// is taken and no window opens.
		if (crop.GetActionFurrow().IsEnableHarvest()) _items = crop.Harvest().first;
		return;
	case CropAction::Weeding:
		_items = crop.Weeding();
		return;
	case CropAction::CrushStone:
		// Unlocks the stick if the stone is gone already or breaks now. After a blow that doesn't
		// break it, the stick stays locked.
		return LetStickInterrupt(!crop.IsExistObstacle() || crop.CrushStone());
	case CropAction::SetFarmItem:
		// True means that another piece is left to place; after the last one the action is
		// cancelled.
		if (crop.SetUpFarmItem()) return player.ResumeAction();
		return player.CancelAction();
	case CropAction::UnSetFarmItem:
		crop.UnSetUpFarmItem();
		return player.ResumeAction();
	default:
		return;
	}
}

Task<> ContinuityCropExecutor::Work() {
	_eventCrop = LuaManager::Instance()->GetLuaModule<LuaCropModule>(LuaModuleType::Crop);
	if (_work.action == CropAction::Watering) ShowWater();
	_eventCrop->Setup(_target);
	_eventCrop->SetContinuityAction(_work.action);
	const bool goesOn = co_await CollectTiles();
	// Stands before the return so that the balloon and the camera setting are ended for a hold
	// that was called off as well.
	_eventCrop->OnExecutingContinuityAction();
	if (!goesOn || !co_await Prepare()) co_return;

	// Asked before each tile, since the one before has used up water, seeds or strength.
	while (!_eventCrop->IsContinuityEnd() && CanContinue()) {
		_eventCrop->SetNextTargetFurrow();
		const MovetoState way = co_await Approach();
		if (way == MovetoState::NotConAction) co_return;
		// Popped before the work, which still finds its tile through the module's position. A tile
		// without a path leaves the queue here too, so the loop moves on.
		_eventCrop->PopTargetFurrow();
		if (way == MovetoState::Complete) co_await WorkTarget();
		if (ActionCancel()) co_return;
	}
}

// False when the hold was called off rather than let go.
Task<bool> ContinuityCropExecutor::CollectTiles() {
	// Queued before any wait, so even the shortest press has one tile to work.
	_eventCrop->AddFirstFurrow();
	co_await WaitFrame();
	// With the gamepad the stick moves the cursor from tile to tile, so it must not end the hold.
	LetStickInterrupt(!_eventCrop->CropField()->InvokeEventGamepad());
	while (!ActionCancel()) {
		if (_eventCrop->IsTouchedUp()) co_return true;
		_eventCrop->UpdateContinuityAction();
		co_await WaitFrame();
	}
	co_return false;
}

// The gamepad's cancel counts whenever it is pressed, also in the middle of a motion.
void ContinuityCropExecutor::OnUpdate() {
	// The result isn't needed: the call makes the module remember the press.
	if (_eventCrop && ThePlayer()) _eventCrop->IsCanceled();
}

// Replaces the base test and leaves out strength, which CanContinue checks between tiles.
bool ContinuityCropExecutor::ActionCancel() {
	return !ThePlayer() || ThePlayer()->PlayerInput().EventMoveVec() != Vector3::Zero || IsDayOver() ||
		   _eventCrop->IsCanceled();
}

bool ContinuityCropExecutor::CanContinue() const {
	if (_work.action == CropAction::Watering && !HasWater()) return false;
	// _chosen stays None for work that uses up no item.
	if (_chosen && Items().GetHaveItem(_chosen) < 1) return false;
	return _eventCrop->CheckHp();
}

void ContinuityCropExecutor::GiveBack() {
	LetStickInterrupt(false);
	// Does the module's clean-up for a single tile as well, so the base version isn't called.
	if (_eventCrop) _eventCrop->OnEndedContinuityAction();
}

} // namespace farm
