#include "engine/base/Time.h"
#include "game/chara/CharacterInputBase.h"
#include "game/chara/ai/AIBase.h"
#include "game/chara/ai/NodeRegistration.h"
#include "game/chara/looks/CharacterDitherController.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/event/FastTravelNominator.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/schedule/CharaScheduleControllerManager.h"
#include "game/gimmick/schedule/HouseData.h"
#include "game/gimmick/schedule/ScheduleControllerImpl.h"
#include "masterdata/HouseParamKeys.h"

namespace bt {

namespace {

// Takes a villager indoors: up to the door when it is free, through it, and onto the house's list. With `warp`,
// or at a house without a door, they fade where they stand. It never ends: the villager leaves the field.
class EnterHouseNode : public ActionNode {
public:
	static void Publish(Publisher& fields) {
		ActionNode::Publish(fields);
		fields.Required("house", &EnterHouseNode::_houseId);
		fields.Optional("warp", &EnterHouseNode::_isWarp);
	}
	~EnterHouseNode() override { Unlock(); }

	bool IsEnableAbort() const override { return !_isActive || _state == State::Inside; }
	void Abort() override {
		ActionNode::Abort();
		Unlock();
	}

private:
	enum class State { Move, MoveEv, Rotate, Vanish, Inside };

	static constexpr float TIME_OUT = 2;         // seconds for which a villager waits for a door that isn't free
	static constexpr float handOver = 2.5f;      // seconds from vanishing to being listed in the house
	static constexpr float doorHandOver = 11.5f; // the same, when a door has to be opened first

	void OnStart() override {
		_house = gimmick::GimmickManager::Instance()->CharaSchedule().GetHouseData(_houseId);
		_door = _house && !_isWarp ? _house->FastTravelNominator() : nullptr;
		_timeOut = TIME_OUT;
		_state = !_house || !_npc || !Walker() ? State::Inside : _door ? State::Move : State::Rotate;
	}

	Status OnUpdate() override {
		if (!_door && _state < State::Rotate) _state = State::Rotate;
		if (_state == State::Move) {
			ApproachDoor();
		} else if (_state == State::MoveEv && _npc->IsMoveEnd()) {
			_npc->TurnTo(_door->EnterLookAtPos());
			_state = State::Rotate;
		} else if (_state == State::Rotate && _npc->IsMoveEnd()) {
			Enter();
		} else if (_state == State::Vanish) {
			Vanish();
		}
		return Status::Running;
	}

	void ApproachDoor() {
		const Vector3 step = _door->EnterPointPos();
		const bool isFree = !_door->IsPlayerNear() && _door->IsEnableDoor();
		_timeOut -= Time::Delta();
		if (isFree && Distance(step, _owner->Position()) > 1) return WalkTowards(step);
		if (!isFree && _timeOut > 0) return;
		_isLocked = isFree;
		if (_isLocked) _door->SetLocked(true);
		_npc->WalkTo(step);
		_state = State::MoveEv;
	}

	// A door's action state fades the villager and notes the entry by itself.
	void Enter() {
		_state = State::Vanish;
		_usesDoor = _door && _door->DoorType() != evet::DoorType::NoDoor;
		if (_door) _door->PlayDoorAnim(true);
		if (!_usesDoor)
			return _npc->DitherCtrl()->StartDitherVanish(chara::CharacterBase::DEFAULT_DITHER_TIME).Forget();
		const bool isSingle = _door->DoorType() == evet::DoorType::SingleDoor;
		_npc->ChangeState(isSingle ? ACTIONSTATEID::OpenSingleDoor : ACTIONSTATEID::OpenDoubleDoor);
		_house->DelayEnter(doorHandOver, Walker()->ScheduleId()).Forget();
	}

	void Vanish() {
		if (!_usesDoor && _door) WalkTowards(_door->EnterLookAtPos());
		if (_usesDoor ? !_npc->IsActionEnd() : !_npc->DitherCtrl()->IsFinished()) return;
		Walker()->InHouse();
		if (!_usesDoor) _house->DelayEnter(handOver, Walker()->ScheduleId()).Forget();
		_state = State::Inside;
	}

	gimmick::ScheduleControllerImpl* Walker() const { return _npc->AI()->ScheduleController.get(); }
	void WalkTowards(Vector3 point) { _npc->Input()->SetMoveVec((point - _owner->Position()).Flat().Normalized()); }
	void Unlock() {
		if (std::exchange(_isLocked, false) && _door) _door->SetLocked(false);
	}

	HOUSEPARAM::Defs _houseId{};
	bool _isWarp = false;

	gimmick::HouseData* _house = nullptr;
	Ref<evet::FastTravelNominator> _door;
	State _state = State::Inside;
	float _timeOut = 0;
	bool _isLocked = false; // this node has locked the door
	bool _usesDoor = false;
};
BT_NODE(EnterHouseNode)

}

}
