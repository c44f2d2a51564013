#pragma once

#include "engine/base/Math.h"

#include <string_view>
#include <vector>

struct ContentValue;

// A terrain on a grid: its heights, its waters, what covers it, and where one may walk. A content file
// shapes it in steps, each for a region (Region.h); later steps override earlier ones:
//
//	Land { box = {-50, -40, 50, 40}, height = 2,
//		Level { box = {…}, height = 7, edge = 1.5, hills = 0 },  -- a pad, a plateau, or along a line a ramp
//		Water { circle = {…}, height = 1.6, bank = 1, depth = 1, flow = 0, ink = 0 },
//		Path { line = {…}, width = 2 }, Cobbles { … }, Sand { … }, Soil { … },
//		Bare { box = {…}, shade = 0.5 },   -- nothing is scattered here, and a house darkens its lawn
//		Open { box = {…} }, Closed { … },  -- walkable or not, with invisible walls between; water is closed
//	}
//
// Content files query it with GroundAt(key, x, z) and Scatter(key, {…}), and show it through
// content/land/Kit.lua. A land is read once and kept for the whole run.
class Land {
public:
	// The largest distance in a Spot, in metres; farther ones are stored as this.
	static constexpr float Farthest = 3;

	// The properties of one point. Those named after a cover are distances to its edge in metres, negative inside it.
	struct Spot {
		float height = 0;
		float path = Farthest, cobbles = Farthest, sand = Farthest, soil = Farthest;
		float bare = Farthest, water = Farthest, open = Farthest;
		float waterLevel = 0; // height of the surface, where water is near
		float flowX = 0, flowZ = 0, ink = 0;
		float shade = 0;
		float deck = 0; // height of a bridge or jetty above the ground
	};

	// Throws for a missing or faulty file.
	static const Land& Of(std::string_view key);
	explicit Land(const ContentValue& description);

	// Positions are x and z. Values between grid points are interpolated; beyond the land's edge, they are those
	// at the edge.
	Spot SpotAt(Vector2 position) const;
	float HeightAt(Vector2 position) const { return SpotAt(position).height; }
	Vector3 NormalAt(Vector2 position) const;

	// Random points on the ground, away from roads, water, bare spots and cliffs. They are the same on every machine.
	//
	//	{ box = {…}, count = 200, seed = 1,
	//	  margin = 0.3,      -- distance to roads, water and bare spots
	//	  spacing = 0,       -- distance to each other
	//	  drift = 0,         -- gathers them in drifts of about this size
	//	  apart = {{x, z, radius}, …},
	//	  where = 'Lawn' }   -- walkable ground; or 'Verge', 'Bank', 'Sand', or 'Wild' beyond the walls
	//
	// Throws when there is no room for `count` points.
	std::vector<Vector3> Scatter(const ContentValue& wish) const;

	// The grid.
	int Columns() const { return _columns; }
	int Rows() const { return _rows; }
	Vector2 PositionOf(int column, int row) const { return _corner + Vector2{float(column), float(row)} * _cell; }
	const Spot& At(int column, int row) const;

private:
	template <class Change>
	void Over(const ContentValue& step, float reach, Change change);
	void Apply(const ContentValue& step);
	void Level(const ContentValue& step);
	void Flood(const ContentValue& step);

	Vector2 _corner;
	float _cell;
	int _columns, _rows;
	std::vector<Spot> _spots;
};
