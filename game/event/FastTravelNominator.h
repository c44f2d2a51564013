#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"
#include "masterdata/FastTravel.h"

class Animator;

namespace evet {

enum class DoorType : int32_t { NoDoor, SingleDoor, DoubleDoor };

// Says where a door leads, swings it, and tells where people stand who use it. It lies on a child of the door's
// object and faces outwards, beside the door's EventController. The door's object has an animator (a double door),
// or one on a descendant "rotate" (a single door), with the triggers "Enter", "Exit" and "Finish" and the resting
// state "Empty". Descendants "EnterPoint", "EnterLookAt", "NpcExitPoint" and "ExitLookAt" may mark the places.
class FastTravelNominator : public Component {
public:
	enum class State : int32_t { None, Waiting, Playing };

	FASTTRAVEL::Defs FastTravelID = FASTTRAVEL::None;

	evet::DoorType DoorType();
	// Only while it rests. Its events are suspended until it does again.
	void PlayDoorAnim(bool enter);
	void SetLocked(bool flag);
	bool IsEnableDoor() const { return _state == State::None && !_isLocked; }
	bool IsPlayerNear();

	Vector3 EnterPointPos();
	Vector3 EnterLookAtPos();
	Ref<SceneObject> EnterLookAtObj();
	Vector3 MoveEndPos() const; // two metres further in than the player stands
	Vector3 ExitPointPos();
	Vector3 ExitLookAtPos();
	Vector3 ExitPointBack(); // a direction where there is an "NpcExitPoint", else a position

	void OnUpdate() override;
	static void Publish(Publisher& fields);

private:
	static constexpr float NEAR_DISTANCE_SQ = 4;

	evet::DoorType FindDoorType() const;
	Ref<SceneObject> Marker(Ref<SceneObject>& known, std::string_view name) const;
	Vector3 Ahead(float metres) const;
	void EnableEvents(bool enable) const;

	State _state = State::None;
	bool _isLocked = false;
	bool _getType = false;
	evet::DoorType _doorType = evet::DoorType::NoDoor;
	Ref<Animator> _animator;
	Ref<SceneObject> _enterPoint, _enterLookat, _exitPoint, _exitLookAt;
};

} // namespace evet
