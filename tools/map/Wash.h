#pragma once

#include "engine/land/Land.h"

// Paints a land from above as one would in watercolour: flat washes that pool at their edges, a brown pen line round
// water and roads, hatched cliffs, and bare paper where the painter stopped.
class Wash {
public:
	// The chart is described in content/village/map/Chart.lua.
	explicit Wash(const ContentValue& chart);

	// Of a place (x, z), in metres.
	Color At(Vector2 place) const;
	// How much lighter or darker the paper's grain makes whatever lies on it there; about 1.
	static float Grain(Vector2 place);

private:
	Color Lawn(Vector2 place, const Land::Spot& spot) const;
	Color WithGround(Color color, Vector2 place, const Land::Spot& spot) const;
	Color WithCliffs(Color color, Vector2 place) const;
	Color WithWater(Color color, Vector2 place, const Land::Spot& spot) const;
	Color WithPlanks(Color color, Vector2 place, const Land::Spot& spot) const;
	Color WithMargin(Color color, Vector2 place) const;

	const Land& _land;
	Rect _painted;
	Color _paper, _pen, _meadow, _lawn, _heights, _wood, _rock, _path, _cobbles, _sand, _soil, _shallow, _deep, _ink,
		_plank;
};
