/*
 * Turns a content value into a shape on the ground, and tells how far a point is from its edge.
 * The constructor reduces a box or circle to a core rectangle and a radius, while ReadLine turns a
 * line into short straight pieces with rounded corners. At measures to the core or, through
 * NearestOfLine, to the pieces, and only then subtracts the radius and adds the noise. Reach grows
 * the same core by the same amounts.
 */
#include "engine/land/Region.h"

#include "engine/assets/ContentValue.h"
#include "engine/assets/ContentVector.h"
#include "engine/picture/shapes/Solids.h"

Region::Region(const ContentValue& value)
	: _ragged(value.NumberOr("ragged", 0)), _raggedSize(value.NumberOr("raggedSize", 3)) {
	if (const ContentValue* box = value.Find("box")) {
		const Vector4 ends = content::ReadNumbers(*box, 4, 4);
		const Vector2 size = {std::abs(ends.z - ends.x), std::abs(ends.w - ends.y)};
		// Half the shorter side is the limit, or the core would get a negative size: a box of 4 by
		// 10 with `round` 3 gets radius 2 and a core of 0 by 6.
		_radius = Min(value.NumberOr("round", 0), Min(size.x, size.y) / 2);
		_core = {Min(ends.x, ends.z) + _radius, Min(ends.y, ends.w) + _radius, size.x - _radius * 2,
				 size.y - _radius * 2};
	} else if (const ContentValue* circle = value.Find("circle")) {
		const Vector3 numbers = content::ReadVector(*circle);
		_core = {numbers.x, numbers.y, 0, 0};
		_radius = numbers.z;
	} else if (const ContentValue* line = value.Find("line")) {
		_radius = value.NumberOr("width", 1) / 2;
		ReadLine(*line, value.NumberOr("round", 3));
	} else {
		value.Fail("a box, a circle or a line expected");
	}
}

void Region::ReadLine(const ContentValue& points, float round) {
	if (points.items.size() < 2) points.Fail("a line needs two points");
	_hasHeights = points.items[0].items.size() == 3;
	std::vector<Vector3> corners;
	for (const ContentValue& point : points.items) {
		const std::size_t count = _hasHeights ? 3 : 2;
		const Vector4 numbers = content::ReadNumbers(point, count, count);
		corners.push_back({numbers.x, numbers.z, numbers.y});
	}
	_line = {corners.front()};
	for (std::size_t i = 1; i + 1 < corners.size(); i++) {
		const Vector3 corner = corners[i];
		// Goes at most halfway to the neighbour, so the curves of two corners never overlap.
		auto towards = [&](Vector3 other) {
			return MoveTowards(corner, other, Min(round, Distance(corner, other) / 2));
		};
		const Vector3 before = towards(corners[i - 1]), after = towards(corners[i + 1]);
		for (float t : {0.0f, 0.25f, 0.5f, 0.75f, 1.0f})
			_line.push_back(Lerp(Lerp(before, corner, t), Lerp(corner, after, t), t));
	}
	_line.push_back(corners.back());

	Bounds bounds = {_line[0], {}};
	for (Vector3 point : _line) bounds.Encapsulate(point);
	_core = {bounds.Min().x, bounds.Min().z, bounds.Size().x, bounds.Size().z};
}

Region::Sample Region::NearestOfLine(Vector2 position) const {
	Sample nearest = {INFINITY};
	for (std::size_t i = 0; i + 1 < _line.size(); i++) {
		const Vector2 from = {_line[i].x, _line[i].z}, way = Vector2{_line[i + 1].x, _line[i + 1].z} - from;
		// Equal points have no direction, and would divide by zero below.
		if (way.SqrLength() == 0) continue;
		const float t = Clamp01(Dot(position - from, way) / way.SqrLength());
		const float squared = (position - from - way * t).SqrLength();
		if (squared < nearest.distance) nearest = {squared, Lerp(_line[i].y, _line[i + 1].y, t), way};
	}
	return {std::sqrt(nearest.distance), _hasHeights ? nearest.height : std::nullopt, nearest.along.Normalized()};
}

Region::Sample Region::At(Vector2 position) const {
	Sample sample;
	if (_line.empty()) {
		const Vector2 offset = position - _core.Center();
		const Vector2 beyond = {std::abs(offset.x) - _core.width / 2, std::abs(offset.y) - _core.height / 2};
		// Outside, the first term counts; inside, the second, which is negative. If a point is 3
		// and 4 beyond the sides, its distance is 5; if it is 1 and 3 within them, -1.
		sample.distance =
			Vector2{Max(beyond.x, 0.0f), Max(beyond.y, 0.0f)}.Length() + Min(Max(beyond.x, beyond.y), 0.0f);
	} else {
		sample = NearestOfLine(position);
	}
	sample.distance -= _radius;
	if (_ragged != 0)
		sample.distance += (solids::Noise({position.x / _raggedSize, 0, position.y / _raggedSize}) * 2 - 1) * _ragged;
	return sample;
}

Rect Region::Reach(float distance) const {
	const float grown = distance + _radius + _ragged;
	return {_core.x - grown, _core.y - grown, _core.width + grown * 2, _core.height + grown * 2};
}
