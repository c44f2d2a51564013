#pragma once

#include "engine/navigation/Navigation.h"
#include "game/chara/INavMoveKickOwner.h"

#include <vector>

namespace chara {

class CharacterBase;
class PlayerCharaIgnoreController;

// Plans the player's walk over the navigation mesh, and gives the direction to move in for each frame. It never
// moves the body itself: the input controller, or a scripted move, follows MoveDir. Another path can be planned in
// advance and walked later.
class PlayerNavMove {
public:
	enum class Status { Wait, Running, Success, Failure };
	enum class Result { Invalid, Complete, Partial };

	void Initialize(Ref<CharacterBase> chara, PlayerCharaIgnoreController& ignoreCtrl);

	// forceMove: the walk ends at the target even if that is off the mesh, via the nearest point of the mesh within
	// sampleDistance metres (negative: 3).
	Result CalculateNav(Vector3 target, const INavMoveKickOwner* owner, bool forceMove, float sampleDistance = -1);
	// For distant targets, with up to three partial paths. `spacing`: the walk ends 1.5 m before the target.
	Result CalculateReserveNav(Vector3 target, const INavMoveKickOwner* owner, bool spacing);
	void ApplyReserve();

	// Starts the planned walk. False when the plan is invalid.
	bool Start(bool isIgnoreChara);
	void Update();
	void Reset();

	Status GetStatus() const { return _status; }
	bool IsRunning() const { return _status == Status::Running; }
	Result CalcResult() const { return _runningInfo.result; }
	const INavMoveKickOwner* Owner() const { return _owner; }
	Vector3 GoalPos() const { return _goalPos; }
	Vector3 MoveDir() const { return _moveDir; } // horizontal unit vector
	// The position after frameRunLength more metres along the path. Only valid during a walk.
	Vector3 GetCurPos(float frameRunLength, Vector3 curPos) const;
	// The end of the planned path on the mesh; false, and zero, without a path.
	bool GetPathTail(Vector3& pos) const;

	bool IsReachable(Vector3 to);
	static bool IsOnNavMesh(Vector3 target);

private:
	struct CalcInfo {
		bool forceMove = false; // the target is off the mesh
		Result result = Result::Invalid;
	};

	Vector3 Position() const;
	bool HasReached(Vector3 corner, float reach) const;
	void Recalculate();
	void UpdateDestination();
	float Detour() const;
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
	Vector3 _prePos;              // the player's position in the previous frame
	float _elapsedTimeStan = 0;   // seconds without movement towards the next corner
	float _blockedTime = 0;       // seconds that somebody was in the way, and of steps aside
	float _elapsedTimeRecalc = 0; // seconds since a forced walk was planned
};

}
