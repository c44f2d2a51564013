#pragma once

#include "engine/base/Delegate.h"
#include "engine/base/Math.h"
#include "engine/world/Component.h"

#include <array>
#include <optional>
#include <vector>

// A Bézier curve from one point of a path to the next: straight, or with one or two control points.
class PathPiece {
public:
	PathPiece(Vector3 from, const std::vector<Vector3>& controls, Vector3 to);

	// By the curve's parameter, 0 to 1. On a bend, equal steps of the parameter aren't equally long.
	Vector3 At(float ratio) const;
	Vector3 DirectionAt(float ratio) const; // unit length
	float Length() const { return _lengths.back(); }
	float RatioAt(float distance) const;

private:
	std::array<Vector3, 4> _points;
	int _count;
	std::array<float, 101> _lengths; // metres from the start to each hundredth of the parameter
};

// A path through numbered points that others walk along: villagers on their errands, cameras, riders.
// From each point one or several routes lead on, of which one is open.
//
//	PathTrack { points = {
//		{ at = {0, 0, 0} },                                                     -- straight to point 1
//		{ at = {4, 0, 0}, routes = { { to = 2, controls = {{6, 0, 1}} }, { to = 5 } } },
//		…
//	} }
//
// Numbers begin with 0. A point without routes leads to the next, and the last one nowhere, unless the path
// is a loop.
class PathTrack : public Component {
public:
	int PointCount() const { return int(_points.size()); }
	Vector3 PointAt(int point) const; // world position; throws for an unknown point

	// Opens one of the routes from a point, by its index. At first, route 0 is open.
	void SetRoute(int point, int route);
	// Opens the route from a point that leads to `next`; throws when none does.
	void LeadTo(int point, int next);
	int Next(int point) const;            // the next point's index; -1 at the end of the path
	PathPiece PieceFrom(int point) const; // throws at the end of the path

	// Length and positions along the open routes from point 0, in metres. If the routes lead back to point 0, the
	// length is that of one round and distances wrap; else they are clamped to the path.
	float Length() const;
	Vector3 PositionAt(float distance) const;
	Vector3 DirectionAt(float distance) const;

	static void Publish(Publisher&);

private:
	struct Route {
		int to = 0;
		std::vector<Vector3> controls;

		static void Publish(Publisher&);
	};
	struct Point {
		Vector3 at;
		std::vector<Route> routes;
		int open = 0;

		static void Publish(Publisher&);
	};

	const Point& GetPoint(int point) const;
	std::optional<PathPiece> Find(float& distance) const;

	std::vector<Point> _points;
	bool _loop = false;
};

// A position on a path, and the speed at which it advances.
class PathCursor {
public:
	PathCursor(Ref<PathTrack> track, int startPoint, float speed);

	// Moves on for that time, and calls back with the index of each point that it passes, while it is there.
	// False when the path has been destroyed.
	bool Advance(float seconds, const Delegate<void(int)>& onEnter = nullptr);

	float Speed() const { return _speed; } // metres a second
	void SetSpeed(float speed) { _speed = speed; }

	int StartPoint() const { return _point; } // index of the point that was passed last
	float Progress() const;                   // from that point to the next, 0 to 1
	Vector3 Position() const;
	// The direction of travel; none at the end of the path.
	std::optional<Quaternion> Rotation(Vector3 up = Vector3::Up) const;

private:
	void EnterPiece();

	Ref<PathTrack> _track;
	int _point;
	int _next = -1;
	float _speed;
	float _distance = 0;             // metres from _point
	Vector3 _end;                    // the position of _point, for when the path ends there
	std::optional<PathPiece> _piece; // from _point to _next; none at the end of the path
};
