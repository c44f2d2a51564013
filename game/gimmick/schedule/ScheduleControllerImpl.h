#pragma once

#include "engine/animation/Path.h"
#include "engine/base/Notice.h"
#include "masterdata/NpcScheduleParam.h"
#include "masterdata/ScheduleInfo.h"

#include <optional>

namespace gimmick {

// A scheduled villager's place on their path track. For each step of the day it moves a goal point from the
// step's first way point to its last. Out of the player's sight the schedule controller advances it and the gate
// sits on it; in sight the villager's behaviour tree advances it and walks after it.
class ScheduleControllerImpl {
public:
	void Initialize(Ref<PathTrack> track, SCHEDULEINFO::Defs scheduleId, Ref<SceneObject> owner);
	void Reset(NPCSCHEDULEPARAM::Defs param, bool isArrived);

	SCHEDULEINFO::Defs ScheduleId() const { return _scheduleId; }
	NPCSCHEDULEPARAM::Defs ScheduleParamId() const { return _scheduleParamId; }
	// Takes over the day and the step of the villager's schedule data. A new step begins at its own first way
	// point, wherever the villager stood.
	void UpdateTimeScheduleIdx();
	int CurTableIdx() const { return _curTableIdx; } // -1: none
	int PreTableIdx() const { return _preTableIdx; } // the step before the last update
	bool IsChangedScheduleIdx() const { return _curTableIdx != _preTableIdx || _isNewDay; }
	Notice<> OnScheduleChangedCallback;
	Notice<int> OnEnteredCallback; // the goal has come to the step's last way point

	// Advances the goal by one frame.
	void UpdatePath() { UpdatePath(_speed); }
	// The same at so many metres a second in place of the step's own.
	void UpdatePath(float externalSpeed);
	// Returns to the step's first way point.
	void ReStart();
	// Puts the goal on a way point; none when there is no such point.
	std::optional<Vector3> Teleportation(int nodeIdx);

	bool HasTrack() const { return _track && _container; }
	bool Arrived() const { return _arrived; }
	Vector3 CurrentGoal() const;
	Vector3 PreGoal() const { return _preGoal; }
	float Progress() const { return _container ? _container->Progress() : 0; }
	std::optional<Quaternion> GetForwardQuaternion(Vector3 up) const;

	// The villager has gone indoors by themselves, or is out again.
	void InHouse();
	void OutHouse() { _inHouseHour = _inHouseIdx = -1; }
	int InHouseHour() const { return _inHouseHour; }
	int InHouseIdx() const { return _inHouseIdx; } // -1 outdoors

	Ref<SceneObject> TargetChara; // while the villager is shown

private:
	void ChangeScheduleIdx(int idx);
	void SwitchRoute(int32_t switchRouteId);
	void OnEnterNode(int wayPoint);

	Ref<SceneObject> _owner;
	Ref<PathTrack> _track;
	std::optional<PathCursor> _container;
	Delegate<void(int)> _onEnterNode;

	SCHEDULEINFO::Defs _scheduleId = SCHEDULEINFO::None;
	NPCSCHEDULEPARAM::Defs _scheduleParamId = NPCSCHEDULEPARAM::None;
	int _curTableIdx = -1, _preTableIdx = -1;
	bool _isNewDay = false; // the last update has changed the day, whatever the step's number
	int _startNodeIdx = 0, _endNodeIdx = 0;
	float _speed = 0;
	bool _arrived = false;
	Vector3 _currentGoal, _preGoal;
	int _inHouseHour = -1, _inHouseIdx = -1;
};

}
