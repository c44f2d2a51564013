#pragma once

#include "engine/base/Math.h"

#include <optional>
#include <vector>

struct ContentValue;

// A part of the land, seen from above. Content gives one of three forms:
//
//	box = {x0, z0, x1, z1}
//	circle = {x, z, radius}
//	line = {{x, z}, {x, z, height}, …}, width = 2     -- heights, where given, run from point to point
//
// `round` is the radius of its corners, and `ragged` how far its edge strays over `raggedSize` metres.
// All its arithmetic is exact to the bit on every machine, so what is scattered over it is too.
class Region {
public:
	// A point's relation to the region.
	struct Sample {
		float distance;              // to its edge in metres, negative inside
		std::optional<float> height; // metres; only for a line with heights
		Vector2 along;               // direction of the line there
	};

	explicit Region(const ContentValue& value);

	Sample At(Vector2 position) const;
	// A rectangle that contains all points within that distance of the region.
	Rect Reach(float distance) const;

private:
	void ReadLine(const ContentValue& points, float round);
	Sample NearestOfLine(Vector2 position) const;

	std::vector<Vector3> _line; // x, height, z; empty for a box or a circle
	bool _hasHeights = false;
	Rect _core;        // the box before it is grown by _radius; the rectangle around a line
	float _radius = 0; // the corners' or the circle's, or half of the line's width
	float _ragged = 0, _raggedSize = 3;
};
