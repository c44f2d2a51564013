/*
 * The navigation agent supplies a path, and the character walks it through its own input.
 * SetGoal() asks for the path, then each MoveCtrl::OnUpdate() picks a corner, bends the direction
 * round anybody ahead and writes it. MoveNodeBase puts the range checker in front of that, so a
 * nearby player pauses the walk without losing the goal.
 */
#include "game/chara/ai/nodes/MoveNodeBase.h"

#include "engine/base/Time.h"
#include "engine/navigation/NavMeshAgent.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Rigidbody.h"
#include "game/chara/CharacterInputBase.h"
#include "game/chara/ai/BehaviorTreeAsset.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/core/util/SceneObjectUtil.h"

namespace bt {

using Status = NodeBase::Status;

void MoveCtrl::Initialize(Ref<chara::NpcCharacter> npc) {
	_npc = npc;
	_navi = npc ? npc->Host().Get<NavMeshAgent>() : nullptr;
}

void MoveCtrl::ResetNavMeshAgent() {
	if (!_navi) return;
	_navi->SetEnabled(false);
	_navi->SetEnabled(true);
}

void MoveCtrl::SetGoal(Vector3 goal) {
	_goal = goal;
	// Corner 0 is where the path begins, so walking starts with the next one.
	_corner = 1;
	if (_navi && _navi->Path().status != NavMeshPath::Status::Invalid) _navi->SetDestination(goal);
}

// The next corner of the path that hasn't been reached.
Vector3 MoveCtrl::GetGoalPos() {
	// A long frame takes a runner right past a corner. Half of its step is near enough, or they run to and fro there.
	const float reach = Max(0.3f, _npc->Rig()->Velocity().Length() * Time::Delta() * 0.55f); // metres
	const std::vector<Vector3>& corners = _navi->Path().corners;
	// One frame may pass several corners, but the last is never skipped. At 6 metres a second and
	// 0.1 seconds a frame the reach is 0.33 metres; at shorter frames 0.3 holds.
	while (_corner + 1 < corners.size() && (corners[_corner] - _npc->Host().Position()).Flat().Length() <= reach)
		_corner++;
	return _corner < corners.size() ? corners[_corner] : _goal;
}

bool MoveCtrl::IsSomebodyAhead(Vector3 direction) const {
	const auto hit = Physics::Raycast(_npc->Host().Position() + Vector3::Up, direction, 3,
									  Layers::Mask({util::SceneObjectUtil::CHARACTER_LAYER_NAME}));
	// The ray starts inside the character's own outline, so a hit on itself doesn't count.
	return hit && hit->object != &_npc->Host();
}

Status MoveCtrl::OnUpdate() {
	if (!_npc || !_navi || !_navi->IsEnabled()) return Status::Failure;
	const NavMeshPath& path = _navi->Path();
	if (path.status == NavMeshPath::Status::Invalid) return Status::Failure;

	chara::CharacterInputBase& input = *_npc->Input();
	const Vector3 position = _npc->Host().Position();
	// Measured on the level and to the path's end, not to _goal, which the path may be unable to
	// reach.
	if (!path.corners.empty() && (path.corners.back() - position).Flat().Length() <= Distance) {
		input.Speed = -1;
		input.SetMoveVec(Vector3::Zero);
		return Status::Success;
	}
	const Vector3 direction = (GetGoalPos() - position).Normalized();
	input.SetMoveVec(IsSomebodyAhead(direction) ? Quaternion::Euler(0, 30, 0) * direction : direction);
	input.IsRunning = IsRunning;
	// Otherwise the input keeps the speed it has.
	if (Speed > 0) input.Speed = Speed;
	return Status::Running;
}

void MoveNodeBase::Publish(Publisher& fields) {
	ActionNode::Publish(fields);
	fields.Optional("run", &MoveNodeBase::_isRunning);
}

void MoveNodeBase::OnInitialize() {
	_moveCtrl.Initialize(_npc);
	_moveCtrl.IsRunning = _isRunning;
	// Chosen once: a subclass that changes IsRunning later leaves this speed as it is.
	_moveCtrl.Speed = _isRunning ? _asset->RunSpeed() : _asset->WalkSpeed();
}

void MoveNodeBase::OnStart() {
	_asset->RangeChecker().Reset();
	_moveCtrl.SetGoal(_goal);
}

Status MoveNodeBase::OnUpdate() {
	// Running, so that waiting for the player isn't taken for arrival or failure.
	return _asset->RangeChecker().TrackPlayer() ? Status::Running : _moveCtrl.OnUpdate();
}

void MoveNodeBase::Steer(Vector3 direction) {
	_npc->Input()->SetMoveVec(direction.Normalized());
	_npc->Input()->IsRunning = _moveCtrl.IsRunning;
}

}
