#pragma once

#include "engine/navigation/Navigation.h"
#include "game/player/INavMoveKickOwner.h"

#include <vector>

namespace chara {

class CharacterBase;
class PlayerCharaIgnoreController;

// Plans the player's walk over the navigation mesh and tells, frame by frame, which way to go. It never
// moves the body: the input, or a scripted move, follows MoveDir. A second path can be planned ahead and
// walked later.
class PlayerNavMove {
public:
	enum class Status { Wait, Running, Success, Failure };
	enum class Result { Invalid, Complete, Partial };

	void Initialize(Ref<CharacterBase> chara, PlayerCharaIgnoreController& ignoreCtrl);

	// A forced walk ends at the target even off the mesh, by way of the nearest point of the mesh within
	// sampleDistance metres (below 0: 3).
	Result CalculateNav(Vector3 target, const INavMoveKickOwner* owner, bool forceMove, float sampleDistance = -1);
	// For far targets, in up to three legs. With spacing, the walk stops 1.5 m short.
	Result CalculateReserveNav(Vector3 target, const INavMoveKickOwner* owner, bool spacing);
	void ApplyReserve();

	// False when the last plan was invalid.
	bool Start(bool isIgnoreChara);
	void Update();
	void Reset();

	Status GetStatus() const { return _status; }
	bool IsRunning() const { return _status == Status::Running; }
	Result CalcResult() const { return _runningInfo.result; }
	const INavMoveKickOwner* Owner() const { return _owner; }
	Vector3 GoalPos() const { return _goalPos; }
	Vector3 MoveDir() const { return _moveDir; } // level, of length 1
	// Metres to the point that is being walked to. Only while running.
	float DistanceToCorner() const;
	// Where the player is after so many more metres along the path. Only while running.
	Vector3 GetCurPos(float frameRunLength, Vector3 curPos) const;
	// Where the planned path ends on the mesh; false, and zero, without a path.
	bool GetPathTail(Vector3& pos) const;

	bool IsReachable(Vector3 to);
	static bool IsOnNavMesh(Vector3 target);

private:
	struct CalcInfo {
		bool forceMove = false; // the target lies off the mesh
		Result result = Result::Invalid;
	};

	Vector3 Position() const;
	bool HasReached(Vector3 corner, float reach) const;
	void Recalculate();
	void UpdateDestination();
	void UpdateStangnate();
	void OnEnd(Status status);

	Ref<CharacterBase> _chara;
	PlayerCharaIgnoreController* _ignoreCtrl = nullptr;
	const INavMoveKickOwner* _owner = nullptr;

	NavMeshPath _rawPath, _probePath;
	std::vector<Vector3> _path, _pathReserve;
	CalcInfo _runningInfo, _reserveInfo;
	Vector3 _goalPos;
	bool _spacing = false;

	Status _status = Status::Wait;
	int _cornerIndex = 0;
	Vector3 _moveDir;
	Vector3 _prePos;              // where the player stood a frame ago
	float _elapsedTimeStan = 0;   // seconds of standstill on the way to this point
	float _elapsedTimeRecalc = 0; // seconds since a forced walk was planned
};

}
