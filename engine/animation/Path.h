#pragma once

#include "engine/base/Delegate.h"
#include "engine/base/Math.h"
#include "engine/world/Component.h"

#include <array>
#include <optional>
#include <vector>

// The way from one point to the next: straight, or bent by one or two controls that it leans towards.
class PathPiece {
public:
	PathPiece(Vector3 from, const std::vector<Vector3>& controls, Vector3 to);

	// By ratio, 0 to 1. On a bend, equal steps of it aren't equally long.
	Vector3 At(float ratio) const;
	Vector3 DirectionAt(float ratio) const; // of length 1
	float Length() const { return _lengths.back(); }
	float RatioAt(float distance) const;

	int Degree() const { return _count - 1; } // 1: straight, 2: quadratic, 3: cubic

private:
	std::array<Vector3, 4> _points;
	int _count;
	std::array<float, 101> _lengths; // up to each hundredth
};

// A path through numbered points that others walk along: villagers on their errands, cameras, riders.
// From each point one or several routes lead on, of which one is open.
//
//	PathTrack { points = {
//		{ at = {0, 0, 0} },                                                     -- on to the next, straight
//		{ at = {4, 0, 0}, routes = { { to = 2, controls = {{6, 0, 1}} }, { to = 5 } } },
//		…
//	} }
//
// Numbers begin with 0. A point without routes leads to the next, and the last one nowhere, unless the path
// is a loop.
class PathTrack : public Component {
public:
	int PointCount() const { return int(_points.size()); }
	Vector3 PointAt(int point) const; // in the world; throws when there is no such point

	// Opens one of the routes at a point; the first is open at the beginning.
	void SetRoute(int point, int route);
	// The same by the point that the route leads to; throws when none does.
	void LeadTo(int point, int next);
	int Next(int point) const;            // -1 at the end
	PathPiece PieceFrom(int point) const; // throws at the end

	// All along the open routes from the first point, once round when they lead back to it. Before its start
	// and beyond its end, a path stays there; one that leads back goes round and round.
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

	// Calls back with the number of each point that is entered on the way; by then, the cursor stands
	// there. False when the path is gone.
	bool Advance(float seconds, const Delegate<void(int)>& onEnter = nullptr);

	float Speed() const { return _speed; } // metres a second
	void SetSpeed(float speed) { _speed = speed; }

	int StartPoint() const { return _point; } // the latest that was passed
	float Progress() const;                   // from there to the next, 0 to 1
	Vector3 Position() const;
	// None where the path has no direction.
	std::optional<Quaternion> Rotation(Vector3 up = Vector3::Up) const;

private:
	void EnterPiece();

	Ref<PathTrack> _track;
	int _point;
	int _next = -1;
	float _speed;
	float _distance = 0;             // from the point
	Vector3 _end;                    // where the path ends
	std::optional<PathPiece> _piece; // none there
};
