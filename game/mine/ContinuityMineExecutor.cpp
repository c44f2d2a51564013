// The events in which the player works with the hammer in the mine: a row of cells is dug, or a rock is broken.

#include "game/chara/looks/LookAtController.h"
#include "game/contests/TournamentManager.h"
#include "game/environment/EnvironmentManager.h"
#include "game/event/IEventTouchObject.h"
#include "game/event/lua/LuaManager.h"
#include "game/gimmick/FieldWork.h"
#include "game/gimmick/WorkExecutor.h"
#include "game/gimmick/drop/DropIconItemManager.h"
#include "game/items/ItemInfo.h"
#include "game/mine/LuaMineModule.h"
#include "game/mine/MineController.h"
#include "game/mine/floor/MineParts.h"
#include "game/player/Player.h"
#include "game/player/PlayerInputController.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MsgId.h"
#include "masterdata/PlayerHpCost.h"
#include "masterdata/ToolParam.h"

namespace {

using namespace fieldwork;
using namespace Kestle::Lua;
using mine::MineAction;

constexpr float LONGEST_WALK = 30; // seconds
constexpr float REACH = 1;         // metres from a cell's middle

PLAYERHPCOST::Defs CostOfABlow() { return Tool(ITEMCATEGORY::Hammer).hp_cost; }

// Works the cells that the "Mine" module has queued: walks to each, and strikes it.
class ContinuityMineExecutor : public WorkExecutor {
protected:
	virtual MineAction MineAc() const = 0;
	// Fills the queue. False when the player has called the work off.
	virtual Task<bool> StartAction() = 0;
	virtual Task<> Strike() = 0;

	Ref<IMineCanHitObject> HitTarget() const {
		return _eventMine->MineCtrl()->CurrentTargetHitObject(_eventMine->CellInfo());
	}
	bool ActionCancel() const {
		return !ThePlayer() || ThePlayer()->PlayerInput().EventMoveVec() != Vector3::Zero ||
			   EnvironmentManager::Instance()->CanFinishToday() || _eventMine->IsCanceled();
	}

	Ref<LuaMineModule> _eventMine;

private:
	Task<> Work() final {
		_eventMine = LuaManager::Instance()->GetLuaModule<LuaMineModule>(LuaModuleType::MineAction);
		_eventMine->Setup(_target);
		_eventMine->SetContinuityAction(MineAc());
		if (co_await StartAction()) co_await ExecuteContinuityAction();
	}

	Task<> ExecuteContinuityAction() {
		while (!_eventMine->IsContinuityEnd()) {
			_eventMine->SetNextTargetCell();
			const MovetoState way = co_await MoveToActionPosition();
			_eventMine->PopTargetCell();
			if (way == MovetoState::EnableMoveTo) continue;
			if (way == MovetoState::NotConAction || !CanContinue()) co_return;
			ThePlayer()->LookAtController()->CancelLookAt();
			ThePlayer()->TurnToNoAnim(_eventMine->GetActionCellPos());
			co_await Strike();
			if (ActionCancel()) co_return;
		}
	}

	// The player strikes a rock, or the cell below their feet, from the cell beside it.
	Task<MovetoState> MoveToActionPosition() {
		const Ref<chara::Player> player = ThePlayer();
		const bool isRock = MineAc() == MineAction::CrashObject, moveNeighbor = isRock || _eventMine->IsOnTargetCell();
		const Vector3 goal = moveNeighbor ? _eventMine->MineCtrl()->GetNeighborCellPos(_eventMine->CellInfo())
										  : _eventMine->GetActionCellPos();
		const auto isWithinReach = [&] { return !moveNeighbor && Distance(player->Position(), goal) <= REACH; };
		if (isWithinReach()) co_return MovetoState::Complete;
		if (!player->NavMoveTo(goal, LONGEST_WALK))
			co_return isRock ? MovetoState::Complete : MovetoState::EnableMoveTo;

		bool isCalledOff = false;
		co_await WaitUntil([&] {
			isCalledOff = ActionCancel();
			return isCalledOff || player->IsMoveEnd() || isWithinReach();
		});
		if (player) player->StopMove();
		co_return isCalledOff ? MovetoState::NotConAction : MovetoState::Complete;
	}

	// If not, the player is told why.
	bool CanContinue() const {
		if (!HitTarget()) return false;
		evet::EventUndone undone{};
		if (CanUseTool(ITEMCATEGORY::Hammer, HitTarget()->CanCrushStone() ? 0 : INT32_MAX, undone)) return true;
		Refuse(ITEMCATEGORY::Hammer, undone);
		return false;
	}

	void CallEvent(std::string_view eventName) final {
		const Ref<IMineCanHitObject> target = eventName == "CrushStone" && _eventMine ? HitTarget() : nullptr;
		if (!target) return;
		if (target->GetHitEvent() == MineFloorCell::CellEventType::Item) TakeItems(*target);
		Pay(CostOfABlow());
		target->ApplyHit(_eventMine->CellInfo().cell, true);
	}

	// What lay buried hops out of the floor first.
	static void TakeItems(IMineCanHitObject& target) {
		constexpr float NEAREST = 1, FARTHEST = 2.5f; // metres
		const ITEMPARAM::Defs item = target.GetItemId();
		const int32_t count = target.GetItemNum();
		if (count < 1) return;
		if (target.GetHitObjectType() == IMineCanHitObject::MineHitObjectType::floor) {
			DropIconItemManager::Instance()->DropItemSplitAndAnimate(item, count, target.GetObjectPos(), -1, NEAREST,
																	 FARTHEST);
			const auto contests = tournament::TournamentManager::Instance();
			if (contests->IsBusy()) contests->OnGetItem(item, count);
		} else {
			item::ItemInfo::AddItemToBagImpl(item, count, true, true, false);
		}
		Items().AddHarvestDataCount(item::ItemInfo::HarvestItemType::Ore);
		Items().AddItemHarvestCount(item, count);
	}

	// The gamepad's cancel counts whenever it is pressed, also in the middle of a blow.
	void OnUpdate() final {
		if (_eventMine && ThePlayer()) _eventMine->IsCanceled();
	}

	void GiveBack() final {
		if (_eventMine) _eventMine->OnEndedContinuityAction();
		if (!ThePlayer()) return;
		ThePlayer()->PlayerInput().EnableEventMoveDir = false;
		if (!_canceled) return;
		ThePlayer()->StopMove();
		ThePlayer()->CancelAction();
	}
};

// Cells join for as long as the finger or the button is held.
class ContinuityMineCrashField : public ContinuityMineExecutor {
	MineAction MineAc() const override { return MineAction::CrashField; }

	Task<bool> StartAction() override {
		_eventMine->AddFirstCell();
		for (co_await WaitFrame(); !ActionCancel(); co_await WaitFrame()) {
			if (_eventMine->IsTouchedUp()) {
				_eventMine->CheckTapIndex();
				ThePlayer()->PlayerInput().EnableEventMoveDir = true;
				co_return true;
			}
			_eventMine->UpdateContinuityAction();
		}
		co_return false;
	}

	Task<> Strike() override { return Perform(ACTIONSTATEID::HitGround); }
};

// The hammer swings again for each further touch on the rock or its cell, and for each press of the button.
class ContinuityMineCrushObject : public ContinuityMineExecutor {
	MineAction MineAc() const override { return MineAction::CrashObject; }

	Task<bool> StartAction() override {
		co_await WaitFrame();
		if (!_target) co_return false;
		if (_target->Get<MineController>())
			_eventMine->AddFirstCell();
		else
			_eventMine->UpdateContinuityActionStone(_target);
		co_return true;
	}

	Task<> Strike() override {
		const Ref<SceneObject> rock = _eventMine->MineCtrl()->GetCanHitSceneObject(_eventMine->CellInfo());
		return PerformBlows(ACTIONSTATEID::CrushStone, [this, rock](const evet::TapResult& hit) {
			return rock && (hit.HitObject == rock || _eventMine->GetOnTheCellObjectByWorldPos(hit.WorldPos) == rock);
		});
	}
};

}

EVENT_EXECUTOR(MineCrashFloor, ContinuityMineCrashField)
EVENT_EXECUTOR(MineCrashFloor_Touch, ContinuityMineCrashField)
EVENT_EXECUTOR(MineCrashObject, ContinuityMineCrushObject)
EVENT_EXECUTOR(MineCrashObject_Touch, ContinuityMineCrushObject)
