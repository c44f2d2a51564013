/*
 * Turns the step chosen in CharaScheduleData into a goal that moves along a path track.
 * UpdateTimeScheduleIdx copies day and step, and a change sets the junctions, the two end points
 * and the speed, then builds a new cursor. UpdatePath advances that cursor each frame until
 * OnEnterNode meets the last way point, which stops the goal and lets OnEnteredCallback run.
 */
#include "game/gimmick/schedule/ScheduleControllerImpl.h"

#include "engine/base/Time.h"
#include "game/core/state/GameInfo.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/schedule/CharaScheduleControllerManager.h"
#include "game/gimmick/schedule/CharaScheduleData.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/SwitchRouteList.h"
#include "masterdata/SwitchRouteParam.h"

namespace gimmick {

void ScheduleControllerImpl::Initialize(Ref<PathTrack> track, SCHEDULEINFO::Defs scheduleId, Ref<SceneObject> owner) {
	_onEnterNode = {this, &ScheduleControllerImpl::OnEnterNode};
	_track = track;
	_scheduleId = scheduleId;
	_owner = owner;
	Reset(_scheduleParamId, false);
}

void ScheduleControllerImpl::Reset(NPCSCHEDULEPARAM::Defs param, bool isArrived) {
	_scheduleParamId = param;
	_startNodeIdx = TableAccessor::NpcScheduleParam()->Item(param).Schedule[0].idx_s;
	_speed = 0;
	_arrived = isArrived;
	// With no step held, the next update takes over whichever step the data names, even step 0.
	_curTableIdx = _preTableIdx = -1;
	OutHouse();
	ReStart();
}

// Steps.

void ScheduleControllerImpl::UpdateTimeScheduleIdx() {
	_preTableIdx = _curTableIdx;
	CharaScheduleData* data = GimmickManager::Instance()->CharaSchedule().GetScheduleData(_scheduleId);
	if (!data) return;
	data->IsDirty = true;
	// The exchange returns the old day, which is compared with the new one. Going from step 0 of
	// one day to step 0 of another leaves the number alike, and only this flag makes the new step
	// load.
	_isNewDay = std::exchange(_scheduleParamId, data->CurrentScheduleId()) != data->CurrentScheduleId();
	if (_scheduleParamId == NPCSCHEDULEPARAM::None || data->CurTableIdx() < 0) return;
	if (_isNewDay || data->CurTableIdx() != _curTableIdx) ChangeScheduleIdx(data->CurTableIdx());
}

void ScheduleControllerImpl::ChangeScheduleIdx(int idx) {
	const auto& step = TableAccessor::NpcScheduleParam()->Item(_scheduleParamId).Schedule[idx];
	SwitchRoute(step.switch_route);
	_curTableIdx = idx;
	_inHouseIdx = -1;
	_startNodeIdx = step.idx_s;
	_endNodeIdx = step.idx_e;
	_speed = step.speed;
	// A step from point 4 to point 4 is a stay: it has arrived at once, and UpdatePath returns
	// before it reaches the callback.
	_arrived = _startNodeIdx == _endNodeIdx;
	ReStart();
}

void ScheduleControllerImpl::SwitchRoute(int32_t switchRouteId) {
	if (!_track) return;
	for (const auto id : TableAccessor::SwitchRouteList()->Item(switchRouteId).switch_route) {
		// The first None ends the list.
		if (id == SWITCHROUTEPARAM::None) break;
		const SWITCHROUTEPARAM& junction = TableAccessor::SwitchRouteParam()->Item(id);
		_track->LeadTo(junction.way_point_idx, junction.route_idx);
	}
}

void ScheduleControllerImpl::InHouse() {
	_inHouseHour = GameInfo::Instance()->Time()._hour;
	_inHouseIdx = _curTableIdx;
}

// The goal on the track.

void ScheduleControllerImpl::ReStart() {
	if (!_track) return;
	_container.emplace(_track, _startNodeIdx, _speed);
	_currentGoal = _preGoal = _container->Position();
}

void ScheduleControllerImpl::UpdatePath(float externalSpeed) {
	// Without a track there is no cursor, and the villager counts as arrived.
	if (!_container) _arrived = true;
	if (_arrived) return;
	// A step whose own speed is 0 holds the goal still, whatever speed the caller asks for.
	_container->SetSpeed(_speed > 0 ? externalSpeed : 0);
	if (_container->Advance(Time::Delta(), _onEnterNode))
		_preGoal = std::exchange(_currentGoal, _container->Position());
	// The flag was false above, so it was set during Advance, through OnEnterNode. The next call
	// returns early, and the callback runs once for the step.
	if (_arrived) OnEnteredCallback(_endNodeIdx);
}

void ScheduleControllerImpl::OnEnterNode(int wayPoint) {
	if (wayPoint != _endNodeIdx) return;
	_arrived = true;
	_container->SetSpeed(_speed = 0);
}

std::optional<Vector3> ScheduleControllerImpl::Teleportation(int nodeIdx) {
	if (!_track || nodeIdx < 0 || nodeIdx >= _track->PointCount()) return std::nullopt;
	// Only the goal is moved, to the same place as the previous one, and the cursor keeps its
	// position on the track.
	_preGoal = _track->PointAt(nodeIdx);
	_currentGoal = _preGoal;
	return _currentGoal;
}

Vector3 ScheduleControllerImpl::CurrentGoal() const {
	// Without a cursor the goal is wherever the owner stands.
	return _container || !_owner ? _currentGoal : _owner->Position();
}

std::optional<Quaternion> ScheduleControllerImpl::GetForwardQuaternion(Vector3 up) const {
	return _container ? _container->Rotation(up) : _owner->Rotation();
}

}
