/*
 * Turns distances in metres into positions and directions on curves between numbered points.
 * PathTrack holds its points relative to its host and builds a world-space PathPiece from the
 * route that is open at a point. Its queries by distance walk from point 0 on each call, while
 * PathCursor keeps one piece and asks the track again when it reaches a point.
 */
#include "engine/animation/Path.h"

#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"

#include <algorithm>
#include <stdexcept>

COMPONENT(PathTrack)

PathPiece::PathPiece(Vector3 from, const std::vector<Vector3>& controls, Vector3 to)
	: _count(int(controls.size()) + 2) {
	// Two ends and two controls fill _points, so this check has to come before the copy.
	if (_count > 4) throw std::invalid_argument("a path bends by two controls at most");
	_points[0] = from;
	std::copy(controls.begin(), controls.end(), _points.begin() + 1);
	_points[std::size_t(_count) - 1] = to;

	const std::size_t steps = _lengths.size() - 1;
	_lengths[0] = 0;
	// At reads _points and _count, which are set by now. A bend is measured as the sum of 100
	// chords.
	for (std::size_t i = 1; i <= steps; i++) {
		float ratio = float(i) / float(steps);
		_lengths[i] = _count == 2 ? Distance(from, to) * ratio
								  : _lengths[i - 1] + Distance(At(ratio), At(float(i - 1) / float(steps)));
	}
}

Vector3 PathPiece::At(float ratio) const {
	// De Casteljau's algorithm.
	std::array<Vector3, 4> points = _points;
	for (int count = _count; count > 1; count--) {
		for (int i = 0; i + 1 < count; i++) points[i] = LerpUnclamped(points[i], points[i + 1], ratio);
	}
	return points[0];
}

Vector3 PathPiece::DirectionAt(float ratio) const {
	std::array<Vector3, 4> points = _points;
	// Stopping at two points leaves the pair whose line is the curve's tangent at this ratio.
	for (int count = _count; count > 2; count--) {
		for (int i = 0; i + 1 < count; i++) points[i] = LerpUnclamped(points[i], points[i + 1], ratio);
	}
	return (points[1] - points[0]).Normalized();
}

float PathPiece::RatioAt(float distance) const {
	// Takes the first entry beyond the distance and interpolates from the one before. On a
	// straight piece of 4 m, 1.02 m lies halfway between entries 25 (1.00) and 26 (1.04), which
	// gives 0.255. The divisor is above 0, since next[-1] <= distance < next[0].
	const auto next = std::upper_bound(_lengths.begin(), _lengths.end(), distance);
	if (next == _lengths.begin()) return 0;
	if (next == _lengths.end()) return 1;
	float index = float(next - _lengths.begin() - 1) + (distance - next[-1]) / (next[0] - next[-1]);
	return index / float(_lengths.size() - 1);
}

const PathTrack::Point& PathTrack::GetPoint(int point) const { return _points.at(std::size_t(point)); }

Vector3 PathTrack::PointAt(int point) const { return Host().ToWorld(GetPoint(point).at); }

void PathTrack::SetRoute(int point, int route) {
	if (route < 0 || route >= Max(int(GetPoint(point).routes.size()), 1)) {
		throw std::out_of_range(Describe() + " has no route " + std::to_string(route) + " at point " +
								std::to_string(point));
	}
	_points[std::size_t(point)].open = route;
}

void PathTrack::LeadTo(int point, int next) {
	// Also accepts a point without routes that leads to `next` by its order; the search below
	// would find nothing there, and -1 makes SetRoute throw.
	if (Next(point) == next) return;
	const std::vector<Route>& routes = GetPoint(point).routes;
	const auto route = std::ranges::find(routes, next, &Route::to);
	SetRoute(point, route == routes.end() ? -1 : int(route - routes.begin()));
}

int PathTrack::Next(int point) const {
	const Point& from = GetPoint(point);
	if (!from.routes.empty()) return from.routes[std::size_t(from.open)].to;
	if (point + 1 < PointCount()) return point + 1;
	return _loop ? 0 : -1;
}

PathPiece PathTrack::PieceFrom(int point) const {
	const Point& from = GetPoint(point);
	std::vector<Vector3> controls;
	if (!from.routes.empty()) controls = from.routes[std::size_t(from.open)].controls;
	for (Vector3& control : controls) control = Host().ToWorld(control);
	return {PointAt(point), controls, PointAt(Next(point))};
}

float PathTrack::Length() const {
	float length = 0;
	int point = 0;
	// The count bounds the walk, because routes may circle without coming back to point 0.
	for (int passed = 0; passed < PointCount() && Next(point) >= 0; passed++) {
		length += PieceFrom(point).Length();
		point = Next(point);
		if (point == 0) break;
	}
	return length;
}

// The piece at a distance from the path's start. `distance` becomes that from the start of the piece.
std::optional<PathPiece> PathTrack::Find(float& distance) const {
	std::optional<PathPiece> piece;
	int point = 0;
	float start = 0;
	for (int passed = 0; passed < PointCount() && Next(point) >= 0; passed++) {
		// Grows only when another piece follows, so a distance past the end stays on the last
		// piece, where RatioAt gives 1. With pieces of 4 m and 3 m, distance 5 becomes 1 on the
		// second.
		if (piece) start += piece->Length();
		piece = PieceFrom(point);
		if (distance <= start + piece->Length()) break;
		point = Next(point);
		if (point == 0 && start + piece->Length() > 0) {
			// One round is complete, so its length is known.
			distance = Repeat(distance, start + piece->Length());
			// The distance now lies within one round, so this search stops before it closes the
			// round again.
			return Find(distance);
		}
	}
	distance -= start;
	return piece;
}

Vector3 PathTrack::PositionAt(float distance) const {
	std::optional<PathPiece> piece = Find(distance);
	return piece ? piece->At(piece->RatioAt(distance)) : PointAt(0);
}

Vector3 PathTrack::DirectionAt(float distance) const {
	std::optional<PathPiece> piece = Find(distance);
	return piece ? piece->DirectionAt(piece->RatioAt(distance)) : Vector3::Zero;
}

void PathTrack::Publish(Publisher& track) {
	track.Required("points", &PathTrack::_points);
	track.Optional("loop", &PathTrack::_loop);
}

void PathTrack::Point::Publish(Publisher& point) {
	point.Required("at", &Point::at);
	point.Optional("routes", &Point::routes);
}

void PathTrack::Route::Publish(Publisher& route) {
	route.Required("to", &Route::to);
	route.Optional("controls", &Route::controls);
}

PathCursor::PathCursor(Ref<PathTrack> track, int startPoint, float speed)
	: _track(track), _point(startPoint), _speed(speed) {
	EnterPiece();
}

// Needs a living track. The piece stays as it is until the next point, so a route opened at _point
// in the meantime doesn't change the present leg.
void PathCursor::EnterPiece() {
	_distance = 0;
	_next = _track->Next(_point);
	_end = _track->PointAt(_point);
	_piece.reset();
	if (_next >= 0) _piece = _track->PieceFrom(_point);
}

bool PathCursor::Advance(float seconds, const Delegate<void(int)>& onEnter) {
	float way = _speed * seconds;
	while (_track && _piece && way > 0) {
		constexpr float shortest = 0.001f; // metres; ends the loop when points lie on each other
		float rest = Max(_piece->Length() - _distance, shortest);
		if (way < rest) {
			_distance += way;
			break;
		}
		way -= rest;
		_point = _next;
		// Comes before the callback, so that the callback finds the cursor at the point. The loop
		// then tests _track again, as the callback may have destroyed it.
		EnterPiece();
		if (onEnter) onEnter(_point);
		if (_speed <= 0) break; // the callback may have stopped the cursor
	}
	return bool(_track);
}

float PathCursor::Progress() const {
	// On a piece shorter than `shortest`, _distance can exceed the length, hence the clamp.
	return _piece && _piece->Length() > 0 ? Clamp01(_distance / _piece->Length()) : 0;
}

Vector3 PathCursor::Position() const { return _piece ? _piece->At(_piece->RatioAt(_distance)) : _end; }

std::optional<Quaternion> PathCursor::Rotation(Vector3 up) const {
	Vector3 direction = _piece ? _piece->DirectionAt(_piece->RatioAt(_distance)) : Vector3::Zero;
	if (direction == Vector3::Zero) return {};
	return Quaternion::LookRotation(direction, up);
}
