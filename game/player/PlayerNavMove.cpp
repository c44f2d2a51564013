#include "game/player/PlayerNavMove.h"

#include "engine/base/Time.h"
#include "engine/world/SceneObject.h"
#include "game/chara/CharacterBase.h"
#include "game/player/PlayerCharaIgnoreController.h"

namespace chara {

namespace {

// Metres within which a point counts as reached.
constexpr float cornerReach = 0.5f, goalReach = 0.1f, spacingReach = 1.5f;
constexpr float standstillSpeed = 4; // metres a second: anything slower than a run counts as standing
constexpr float upperTime = 3;       // seconds of standstill after which a point is given up
constexpr float blockedSpeed = 0.5f; // metres a second: whoever walks slower has somebody in the way
constexpr float defaultSampleDistance = 3;
constexpr float recalculateTime = 0.5f; // seconds
constexpr std::size_t LIST_SIZE_STANDARD = 50;
constexpr int LONG_MAX_COUNT = 3;        // maximum number of partial paths
constexpr std::size_t LONG_ROLLBACK = 7; // points dropped from a leg that ends short, which may be in a dead end

using PathStatus = NavMeshPath::Status;

PlayerNavMove::Result ResultOf(const NavMeshPath& path) {
	if (path.corners.empty() || path.status == PathStatus::Invalid) return PlayerNavMove::Result::Invalid;
	return path.status == PathStatus::Complete ? PlayerNavMove::Result::Complete : PlayerNavMove::Result::Partial;
}

}

void PlayerNavMove::Initialize(Ref<CharacterBase> chara, PlayerCharaIgnoreController& ignoreCtrl) {
	_chara = chara;
	_ignoreCtrl = &ignoreCtrl;
	_path.reserve(LIST_SIZE_STANDARD);
	_pathReserve.reserve(LIST_SIZE_STANDARD);
}

Vector3 PlayerNavMove::Position() const { return _chara->Host().Position(); }

// Planning.

PlayerNavMove::Result PlayerNavMove::CalculateNav(Vector3 target, const INavMoveKickOwner* owner, bool forceMove,
												  float sampleDistance) {
	_owner = owner;
	_spacing = false;
	Navigation::FindPath(Position(), target, _rawPath);
	_runningInfo.forceMove = forceMove && ResultOf(_rawPath) != Result::Complete;
	if (_runningInfo.forceMove) {
		const auto nearest =
			Navigation::NearestPoint(target, sampleDistance < 0 ? defaultSampleDistance : sampleDistance);
		if (nearest) Navigation::FindPath(Position(), *nearest, _rawPath);
	}
	_runningInfo.result = ResultOf(_rawPath);
	if (_runningInfo.result == Result::Invalid) return Result::Invalid;

	_goalPos = forceMove ? target : _rawPath.corners.back();
	_path.assign(_rawPath.corners.begin(), _rawPath.corners.end());
	if (forceMove) _path.push_back(_goalPos);
	return _runningInfo.result;
}

PlayerNavMove::Result PlayerNavMove::CalculateReserveNav(Vector3 target, const INavMoveKickOwner* owner, bool spacing) {
	_owner = owner;
	_spacing = spacing;
	_reserveInfo = {};
	_pathReserve.clear();
	Vector3 from = Position();
	for (int leg = 0; leg < LONG_MAX_COUNT; leg++) {
		Navigation::FindPath(from, target, _rawPath);
		const Result result = ResultOf(_rawPath);
		if (result == Result::Invalid) return Result::Invalid;
		_pathReserve.insert(_pathReserve.end(), _rawPath.corners.begin(), _rawPath.corners.end());
		if (result == Result::Complete) break;
		// Whoever sits on a bench is beside the ground that can be walked on, but near enough to it. The last steps
		// lead straight towards them, or the player would look elsewhere in the end.
		if (spacing && Distance(target, _pathReserve.back()) <= spacingReach) {
			while (!_pathReserve.empty() && Distance(target, _pathReserve.back()) <= spacingReach + cornerReach)
				_pathReserve.pop_back();
			_pathReserve.push_back(target);
			return _reserveInfo.result = Result::Complete;
		}
		if (!IsOnNavMesh(_pathReserve.back()) || _pathReserve.size() <= LONG_ROLLBACK) return Result::Invalid;
		_pathReserve.resize(_pathReserve.size() - LONG_ROLLBACK);
		from = _pathReserve.back();
	}
	_reserveInfo.result = ResultOf(_rawPath);
	return _reserveInfo.result;
}

void PlayerNavMove::ApplyReserve() {
	_path = _pathReserve;
	_runningInfo = _reserveInfo;
}

bool PlayerNavMove::GetPathTail(Vector3& pos) const {
	pos = _rawPath.corners.empty() ? Vector3::Zero : _rawPath.corners.back();
	return !_rawPath.corners.empty();
}

bool PlayerNavMove::IsReachable(Vector3 to) {
	Navigation::FindPath(Position(), to, _probePath);
	return ResultOf(_probePath) == Result::Complete;
}

bool PlayerNavMove::IsOnNavMesh(Vector3 target) { return Navigation::NearestPoint(target, 0.1f).has_value(); }

// Walking.

bool PlayerNavMove::Start(bool isIgnoreChara) {
	if (_runningInfo.result == Result::Invalid) return false;
	_elapsedTimeStan = _elapsedTimeRecalc = _blockedTime = 0;
	if (isIgnoreChara) _ignoreCtrl->StartIgnoreChara();
	_prePos = Position();
	_cornerIndex = Distance(_prePos, _path.front()) <= cornerReach ? 1 : 0; // the first corner is the start
	_status = Status::Running;
	return true;
}

void PlayerNavMove::Reset() { OnEnd(Status::Wait); }

void PlayerNavMove::OnEnd(Status status) {
	if (_ignoreCtrl) _ignoreCtrl->EndIgnoreChara();
	_status = status;
}

void PlayerNavMove::Update() {
	if (IsRunning() && _runningInfo.forceMove) Recalculate();
	if (IsRunning() && _runningInfo.result == Result::Invalid) OnEnd(Status::Failure);
	if (IsRunning()) UpdateDestination();
	if (IsRunning()) UpdateStangnate();
	_prePos = Position();
}

// The standstill outlasts the new plan, or a blocked player would run on the spot for ever.
void PlayerNavMove::Recalculate() {
	_elapsedTimeRecalc += Time::Delta();
	if (_elapsedTimeRecalc <= recalculateTime) return;
	const float stood = _elapsedTimeStan, blocked = _blockedTime;
	const Vector3 before = _prePos;
	CalculateNav(_goalPos, _owner, true);
	Start(false);
	_elapsedTimeStan = stood;
	_blockedTime = blocked;
	_prePos = before;
}

// The whole of the last frame's step counts, because a long one can carry the player across a point.
bool PlayerNavMove::HasReached(Vector3 corner, float reach) const {
	const Vector3 step = (Position() - _prePos).Flat(), toCorner = (corner - _prePos).Flat();
	const float along = step.SqrLength() > 0 ? Clamp01(Dot(toCorner, step) / step.SqrLength()) : 0;
	const bool hasPassed = along > 0 && along < 1;
	return (toCorner - step * along).Length() <= (hasPassed ? Max(reach, step.Length() / 2) : reach);
}

void PlayerNavMove::UpdateDestination() {
	for (const int last = int(_path.size()) - 1; _cornerIndex <= last;
		 _cornerIndex++, _elapsedTimeStan = _blockedTime = 0) {
		const Vector3 corner = _path[_cornerIndex];
		if (HasReached(corner, _cornerIndex < last ? cornerReach : _spacing ? spacingReach : goalReach)) continue;
		_moveDir = Quaternion::Euler({0, Detour(), 0}) * (corner - Position()).Flat().Normalized();
		return;
	}
	OnEnd(Status::Success);
}

// Nobody slides round an animal that stands across the way. So after a moment the player steps to the right, and if
// that leads nowhere, farther to the left. In degrees.
float PlayerNavMove::Detour() const {
	constexpr float aside = 75;
	if (_blockedTime > 0.3f && _blockedTime < 0.8f) return aside;
	return _blockedTime > 1.1f && _blockedTime < 2.1f ? -aside : 0;
}

void PlayerNavMove::UpdateStangnate() {
	const float way = Distance(Position(), _prePos);
	if (way <= standstillSpeed * Time::Delta()) _elapsedTimeStan += Time::Delta();
	if (way <= blockedSpeed * Time::Delta() || Detour() != 0) _blockedTime += Time::Delta();
	if (_elapsedTimeStan < upperTime) return;
	_elapsedTimeStan = 0;
	if (++_cornerIndex >= int(_path.size()) || _runningInfo.forceMove) OnEnd(Status::Failure);
}

Vector3 PlayerNavMove::GetCurPos(float frameRunLength, Vector3 curPos) const {
	for (std::size_t i = _cornerIndex; i < _path.size(); i++) {
		const float section = Distance(curPos, _path[i]);
		if (frameRunLength <= section) return MoveTowards(curPos, _path[i], frameRunLength);
		frameRunLength -= section;
		curPos = _path[i];
	}
	return _goalPos;
}

}
