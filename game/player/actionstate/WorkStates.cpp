// The player's work with tools. These states only play it: the executors change the world when the clips say so.
#include "engine/world/SceneObject.h"
#include "game/chara/CharacterBase.h"
#include "game/contests/TournamentManager.h"
#include "game/core/state/GameInfo.h"
#include "game/event/EventManager.h"
#include "game/event/lua/LuaManager.h"
#include "game/farm/CropFieldController.h"
#include "game/farm/FarmUtil.h"
#include "game/farm/Furrow.h"
#include "game/farm/work/LuaCropModule.h"
#include "game/field/grass/GrassCutActionController.h"
#include "game/gimmick/stone/IStone.h"
#include "game/gimmick/tree/Tree.h"
#include "game/items/ItemInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/actionstate/ActionPatterns.h"
#include "game/player/actionstate/Posture.h"
#include "masterdata/EventList.h"
#include "masterdata/FarmActionParam.h"
#include "masterdata/FarmActionSequence.h"
#include "masterdata/ItemParam.h"
#include "masterdata/StoneParam.h"
#include "masterdata/ToolActionRangeParam.h"
#include "masterdata/ToolParam.h"

#include <optional>

namespace chara {

namespace {

// A component of the running event's target.
template <class T>
Ref<T> Target() {
	const evet::EventManager& events = *evet::EventManager::Instance();
	return events.EventIsRunning() && events.Target() ? events.Target()->Get<T>() : nullptr;
}

farm::Furrow* TargetFurrow() {
	const Ref<farm::CropFieldController> field = Target<farm::CropFieldController>();
	return field ? field->GetFurrowInfo() : nullptr;
}

// How the watering can is turned in the hand: the more, the nearer the furrow is. None without a furrow.
std::optional<Vector3> CanRotation(Vector3 position) {
	const farm::Furrow* furrow = TargetFurrow();
	if (!furrow) return {};
	return Vector3{0, Clamp(52.5f - 35 * (furrow->CenterPos() - position).Flat().Length(), 0.0f, 35.0f), 0};
}

// One stroke of a tool: up, down, and back to rest.
class ActionStateStroke : public ActionStatePhased {
public:
	void OnUpdate(float dt) override {
		if (!Advance(State::In, State::Exe) && !Advance(State::Exe, State::Out)) Settle();
	}
	void End() override {
		SetAnimatorSpeed(1);
		_owner->DetachItem(false);
	}

protected:
	using ActionStatePhased::ActionStatePhased;

	void TakeTool(ITEMCATEGORY::Defs tool) {
		hands::TakeTool(*_owner, tool);
		SetAnimatorSpeed(hands::SpeedOf(tool));
	}
};

// A handful of something is scattered. Once it has left the hand, the player may walk on.
class ActionStateScatter : public ActionStateOneShot {
public:
	void Begin() override {
		ActionStateOneShot::Begin();
		_move = false;
		SetAnimatorSpeed(TableAccessor::FarmActionParam()->speed(farm::FarmUtil::GetFarmActionLv(_action)));
	}
	void AnimationCallback(const AnimationEvent& evt) override { _move = true; }
	void End() override { SetAnimatorSpeed(1); }

protected:
	ActionStateScatter(std::string_view trigger, FARMACTIONSEQUENCE::Defs action)
		: ActionStateOneShot(trigger), _action(action) {}

private:
	bool IsOver(float dt) override { return (_move && IsStickMoved()) || IsFinishedAnimation(); }

	const FARMACTIONSEQUENCE::Defs _action;
	bool _move = false;
};

// Blow upon blow, for as long as the player presses again before each blow's window closes.
class ActionStateBlows : public ActionStatePhased {
public:
	void OnUpdate(float dt) override {
		if (_state != State::Loop) {
			if (!Advance(State::In, State::Loop)) Settle();
		} else if (!_pressed && _canInput && std::exchange(_resume, false)) {
			_pressed = TakesPresses();
		}
	}
	void Resume() override { _resume = true; }
	void StartInput() override { _canInput = true; }
	void EndInput() override {
		_canInput = false;
		const bool goesOn = std::exchange(_pressed, false) && CanStrikeAgain();
		if (!goesOn && _state == State::Loop) Enter(State::Out);
	}
	void End() override { _owner->DetachItem(false); }

protected:
	void StartBlows(std::string_view trigger, ITEMCATEGORY::Defs tool) {
		Start(trigger);
		hands::TakeTool(*_owner, tool);
		_pressed = false;
		_canInput = false;
		_resume = false;
	}
	virtual bool TakesPresses() const { return true; }
	virtual bool CanStrikeAgain() const = 0;

private:
	bool _pressed = false;  // another strike follows
	bool _canInput = false; // the window of this blow is open
	bool _resume = false;   // a press was too early, and counts when input is accepted
};

}

class ActionStatePlow : public ActionStateStroke {
public:
	void Begin() override {
		Start("Plow");
		TakeTool(ITEMCATEGORY::Hoe);
	}
};
ACTION_STATE(Plow)

// A blow of the hammer on the mine's floor.
class ActionStateHitGround : public ActionStateStroke {
public:
	void Begin() override {
		Start("HitGround");
		TakeTool(ITEMCATEGORY::Hammer);
	}
};
ACTION_STATE(HitGround)

class ActionStateWatering : public ActionStateStroke {
public:
	void Begin() override {
		Start("Watering");
		const std::optional<Vector3> rotation = CanRotation(Position());
		const ITEMPARAM::Defs can = GameInfo::Instance()->ItemInfo().GetToolItemId(ITEMCATEGORY::Jorro);
		_owner->AttachItem(can, rotation.value_or(Vector3::Zero), 1, false);
		if (rotation) SetAnimatorSpeed(hands::SpeedOf(ITEMCATEGORY::Jorro));
	}
};
ACTION_STATE(Watering)

// Fills the watering can.
class ActionStateWaterCharge : public ActionStateOneShot {
public:
	ActionStateWaterCharge() : ActionStateOneShot("Dipup") {}

	void Begin() override {
		ActionStateOneShot::Begin();
		hands::TakeTool(*_owner, ITEMCATEGORY::Jorro);
	}
	void End() override { _owner->DetachItem(false); }
};
ACTION_STATE(WaterCharge)

// Mucks out with the fork.
class ActionStateClean : public ActionStateOneShot {
public:
	ActionStateClean() : ActionStateOneShot("Clean") {}

	void Begin() override {
		ActionStateOneShot::Begin();
		SetAnimatorSpeed(hands::SpeedOf(ITEMCATEGORY::Fork));
		hands::TakeTool(*_owner, ITEMCATEGORY::Fork);
	}
	void End() override {
		SetAnimatorSpeed(1);
		_owner->DetachItem(false);
	}
};
ACTION_STATE(Clean)

class ActionStatePlant : public ActionStateScatter {
public:
	ActionStatePlant() : ActionStateScatter("Sowseed", FARMACTIONSEQUENCE::Plant) {}
};
ACTION_STATE(Plant)

class ActionStateFertilize : public ActionStateScatter {
public:
	ActionStateFertilize() : ActionStateScatter("Fertilize", FARMACTIONSEQUENCE::Fertilize) {}
};
ACTION_STATE(Fertilize)

// A charged stroke: the tool is held up, the player may shuffle to and fro, and Resume lets it fall.
class ActionStateAreaActionBase : public ActionStatePhased {
public:
	void Begin() override {
		ActionStatePhased::Begin();
		resume = false;
		hands::TakeTool(*_owner, _tool);
	}

	void OnUpdate(float dt) override {
		if (_state != State::In) {
			if (!Advance(State::Exe, State::Out)) Settle();
		} else if (IsFinishedAnimation()) {
			SetFloat("BlendTime", 0);
			SetFloat("Direction", 1);
			if (resume) return Swing(false);
			Enter(State::Loop);
			CanCancel = true;
		}
	}

	void OnFixedUpdate(float dt) override {
		if (_state != State::Loop) return;
		if (resume && CanCancel) return Swing(ChargeLevel() >= 1);
		const bool isMoving = IsStickMoved();
		SetFloat("Direction", !isMoving || Angle(MoveVec(), _owner->Host().Forward()) < 90 ? 1 : -1);
		SetFloat("BlendTime", posture::Blend(GetFloat("BlendTime"), isMoving ? 1 : 0, dt));
		MoveByStick(_owner->Param().walk_speed, dt);
	}

	void Resume() override {
		resume = true;
		StopBody();
	}
	void Cancel() override {
		Enter(State::Finish, "Cancel");
		CanCancel = false;
	}
	bool CanBreakDown() override { return _state == State::Loop; }
	void End() override {
		StopBody();
		_owner->DetachItem(false);
	}

protected:
	ActionStateAreaActionBase(std::string_view trigger, ITEMCATEGORY::Defs tool)
		: ActionStatePhased(trigger), _tool(tool) {}

private:
	static int ChargeLevel() {
		using namespace Kestle::Lua;
		return LuaManager::Instance()->GetLuaModule<LuaCropModule>(LuaModuleType::Crop)->ActionLevel();
	}

	void Swing(bool isCharged) {
		if (!isCharged) ChangeJorroRot();
		Enter(State::Exe, isCharged ? "Exe_A" : "Exe");
		CanCancel = false;
	}

	void ChangeJorroRot() {
		if (evet::EventManager::Instance()->RunningEvent() != EVENTLIST::Job_AreaWatering) return;
		const Ref<SceneObject> can = hands::HeldIn(_owner->RightHandTrans());
		if (const std::optional<Vector3> rotation = CanRotation(Position()); rotation && can)
			can->SetLocalEulerAngles(*rotation);
	}

	const ITEMCATEGORY::Defs _tool;
	bool resume = false;
};

class ActionStateAreaPlow : public ActionStateAreaActionBase {
public:
	ActionStateAreaPlow() : ActionStateAreaActionBase("AreaPlow", ITEMCATEGORY::Hoe) {}
};
ACTION_STATE(AreaPlow)

class ActionStateAreaWatering : public ActionStateAreaActionBase {
public:
	ActionStateAreaWatering() : ActionStateAreaActionBase("AreaWatering", ITEMCATEGORY::Jorro) {}
};
ACTION_STATE(AreaWatering)

// The sickle: one plain cut, or one that is charged until Resume.
class ActionStateWeed : public ActionStatePhased {
public:
	void Begin() override {
		const bool isCharged = GrassCutActionController::Instance()->Area;
		Start(isCharged ? "Weed" : "Weed2", isCharged ? State::Loop : State::Exe);
		hands::TakeTool(*_owner, ITEMCATEGORY::Sickle);
		resume = false;
		canFinish = false;
		CanCancel = true;
	}

	void OnFixedUpdate(float dt) override {
		if (_state != State::Loop) return;
		SetBool("Move", !IsStickAtRest());
		MoveByStick(IsStickAtRest() ? 0 : _owner->Param().walk_speed, dt);
	}

	void OnUpdate(float dt) override {
		if (_state == State::Loop && resume) {
			StopShuffling();
			Enter(State::Exe, CutTrigger());
			CanCancel = false;
		} else if (_state == State::Exe && ((canFinish && IsStickMoved()) || IsFinishedAnimation())) {
			Enter(State::Finish);
		}
	}

	void AnimationCallback(const AnimationEvent& evt) override { canFinish = true; }
	void Resume() override { resume = true; }
	void Cancel() override {
		Enter(State::Finish, "Cancel");
		CanCancel = false;
	}
	bool CanBreakDown() override {
		if (_state != State::Loop) return false;
		GrassCutActionController::Instance()->StopGrassCut();
		return true;
	}
	void End() override {
		StopShuffling();
		_owner->DetachItem(false);
	}

private:
	void StopShuffling() {
		SetBool("Move", false);
		StopBody();
	}

	// A charged cut goes wide before the player, or right round them.
	static std::string_view CutTrigger() {
		constexpr int32_t beforePlayer = 1;
		const int level = GrassCutActionController::Instance()->CutLevel();
		if (level == 0) return "Exe";
		const auto sickle = GameInfo::Instance()->ItemInfo().GetToolParamId(ITEMCATEGORY::Sickle);
		const auto range = TableAccessor::ToolParam()->Item(sickle).range[level];
		return TableAccessor::ToolActionRangeParam()->range_center_type(range) == beforePlayer ? "Exe_A" : "Exe_A2";
	}

	bool resume = false;
	bool canFinish = false; // the cut has taken effect
};
ACTION_STATE(Weed)

// Without a tree as the event's target it finishes at once.
class ActionStateCutTree : public ActionStateBlows {
public:
	void Begin() override {
		_tree = Target<Tree>();
		if (!_tree) {
			_state = State::Finish;
			return;
		}
		_isStump = _tree->IsStump();
		StartBlows(_isStump ? "CutTreeStump" : "CutTree", ITEMCATEGORY::Axe);
	}

private:
	bool CanStrikeAgain() const override {
		evet::EventUndone undone{};
		return _tree && _tree->IsStump() == _isStump && _tree->IsEnableCut(undone);
	}

	Ref<Tree> _tree;
	bool _isStump = false;
};
ACTION_STATE(CutTree)

// Without a stone as the event's target, or on its selected furrow, it finishes at once.
class ActionStateCrushStone : public ActionStateBlows {
public:
	void Begin() override {
		const Ref<IStone> stone = Target<IStone>();
		_holder = stone ? Cast<Component>(stone) : Ref<Component>(Target<farm::CropFieldController>());
		_stone = stone ? stone.Get() : TargetFurrow();
		if (!_stone) {
			_state = State::Finish;
			return;
		}
		StartBlows(TriggerFor(_stone->GetStoneParam()), ITEMCATEGORY::Hammer);
	}
	void Cancel() override { Enter(State::Finish); }

private:
	static std::string_view TriggerFor(STONEPARAM::Defs stone) {
		if (stone == STONEPARAM::Ob_stn_st_01_01) return "CrushStoneA";
		return stone == STONEPARAM::Ob_stn_st_03_01 ? "CrushStoneC" : "CrushStoneB";
	}

	// While a contest is announced or judged, presses don't count.
	bool TakesPresses() const override {
		const tournament::TournamentManager& contests = *tournament::TournamentManager::Instance();
		return !contests.IsBusy() || contests.IsPlayNow();
	}
	bool CanStrikeAgain() const override {
		evet::EventUndone undone{};
		return _holder && _stone->IsEnableCrush(undone);
	}

	Ref<Component> _holder; // the stone lives as long as this: the stone itself, or the field of its furrow
	IStone* _stone = nullptr;
};
ACTION_STATE(CrushStone)

// Searches with a rod in the left hand, for one pass or for LoopTime seconds.
class ActionStateDowsing : public ActionStatePhased {
public:
	void Begin() override {
		Start("Dowsing");
		LoopTime = -1;
		_timer = 0;
		_owner->AttachItem(ITEMPARAM::EventItem_00_05, true, false);
	}
	void OnUpdate(float dt) override {
		if (Advance(State::In, State::Loop) || _state != State::Loop) return;
		if (LoopTime > 0) _timer += dt;
		if (LoopTime > 0 ? _timer > LoopTime : LoopTime < 0 && IsFinishedAnimation()) Enter(State::Finish);
	}
	void End() override {
		FinishOnWait();
		_owner->DetachItem(true);
	}

private:
	float _timer = 0;
};
ACTION_STATE(Dowsing)

} // namespace chara
