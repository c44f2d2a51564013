/*
 * Works out what kind of door its object belongs to, plays the door's swing and gives the places
 * where its users stand and look. PlayDoorAnim starts a swing and suspends the door's events;
 * OnUpdate follows the animator and brings both back to rest. Places come from marker objects
 * below the door where these exist, and otherwise from points along this object's forward
 * direction.
 */
#include "game/event/FastTravelNominator.h"

#include "engine/animation/Animator.h"
#include "engine/world/Publish.h"
#include "game/core/util/SceneObjectUtil.h"
#include "game/event/EventController.h"
#include "game/field/PartMapManager.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "masterdata/FastTravelKeys.h"

namespace evet {

using util::SceneObjectUtil::FindChild;

COMPONENT(FastTravelNominator)
void FastTravelNominator::Publish(Publisher& fields) {
	fields.Optional("fastTravel", &FastTravelNominator::FastTravelID);
}

DoorType FastTravelNominator::DoorType() {
	// Looked up on the first call only, so a later change of FastTravelID or of the map doesn't
	// alter the answer.
	if (!std::exchange(_getType, true)) _doorType = FindDoorType();
	return _doorType;
}

DoorType FastTravelNominator::FindDoorType() const {
	const Ref<SceneObject> door = Host().Parent();
	if (FastTravelID == FASTTRAVEL::EnterMine || !PartMapManager::Instance()->IsFieldMap() || !door) {
		return DoorType::NoDoor;
	}
	if (door->Get<Animator>()) return DoorType::DoubleDoor;
	// The first animator found below the door counts only if its object is called "rotate".
	const auto leaf = door->GetBelow<Animator>();
	return leaf && leaf->Host().Name() == "rotate" ? DoorType::SingleDoor : DoorType::NoDoor;
}

void FastTravelNominator::PlayDoorAnim(bool enter) {
	if (_state != State::None) return;
	// The door's own animator goes before the one on "rotate". Without either there is no swing,
	// and the events stay as they are.
	if (const Ref<SceneObject> door = Host().Parent(); door && !_animator) {
		_animator = door->Get<Animator>();
		if (const auto leaf = _animator ? nullptr : FindChild(door, "rotate")) _animator = leaf->Get<Animator>();
	}
	if (!_animator) return;
	_animator->SetTrigger(enter ? "Enter" : "Exit");
	_state = State::Waiting;
	EnableEvents(false);
}

void FastTravelNominator::OnUpdate() {
	if (_state == State::None || !_animator) return;
	// One update is let pass after the trigger, so that the animator's old state isn't taken for a
	// finished swing. After that the swing is over when a state other than "Empty" has played
	// through once.
	if (_state == State::Waiting) {
		_state = State::Playing;
	} else if (_animator->StateName() != "Empty" && _animator->NormalizedTime() >= 1) {
		_animator->SetTrigger("Finish");
		_state = State::None;
		EnableEvents(true);
	}
}

void FastTravelNominator::SetLocked(bool flag) {
	_isLocked = flag;
	if (_state == State::None) EnableEvents(!flag);
}

void FastTravelNominator::EnableEvents(bool enable) const {
	if (const auto events = Host().Get<EventController>()) events->IsEnableEvent = enable;
}

bool FastTravelNominator::IsPlayerNear() {
	const auto player = PlayerManager::Instance()->Player();
	if (!player) return false;
	// Height is ignored. Offsets of 1 and 1.5 give 3.25, which is near; 2 and 1 give 5, which is
	// not, as the limit is 4, two metres squared.
	const Vector3 way = EnterPointPos() - player->Host().Position();
	return way.x * way.x + way.z * way.z <= NEAR_DISTANCE_SQ;
}

// Stores a found marker in the caller's field. A missing one is searched for again at each call.
Ref<SceneObject> FastTravelNominator::Marker(Ref<SceneObject>& known, std::string_view name) const {
	if (!known) known = FindChild(Host().Parent(), name);
	return known;
}

Vector3 FastTravelNominator::Ahead(float metres) const { return Host().Position() + Host().Forward() * metres; }

Vector3 FastTravelNominator::EnterPointPos() {
	return Marker(_enterPoint, "EnterPoint") ? _enterPoint->Position() : Ahead(1.4f);
}

Ref<SceneObject> FastTravelNominator::EnterLookAtObj() {
	return Marker(_enterLookat, "EnterLookAt") ? _enterLookat : &Host();
}

Vector3 FastTravelNominator::EnterLookAtPos() { return EnterLookAtObj()->Position(); }

Vector3 FastTravelNominator::MoveEndPos() const {
	// Minus, because forward points out of the door. There must be a player.
	return PlayerManager::Instance()->Player()->Host().Position() - Host().Forward() * 2;
}

Vector3 FastTravelNominator::ExitPointPos() {
	return Marker(_exitPoint, "NpcExitPoint") ? _exitPoint->Position() : Ahead(0.15f);
}

Vector3 FastTravelNominator::ExitLookAtPos() {
	return Marker(_exitLookAt, "ExitLookAt") ? _exitLookAt->Position() : Ahead(0.3f);
}

Vector3 FastTravelNominator::ExitPointBack() {
	return Marker(_exitPoint, "NpcExitPoint") ? -_exitPoint->Forward() : Ahead(-0.1f);
}

} // namespace evet
