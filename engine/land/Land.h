#pragma once

#include "engine/base/Math.h"

#include <string_view>
#include <vector>

struct ContentValue;

// The ground of a place: its heights, its waters, what covers it, and where one may walk. A content file
// shapes it in steps, each over a region (Region.h), later ones over earlier ones:
//
//	Land { box = {-50, -40, 50, 40}, height = 2,
//		Level { box = {…}, height = 7, edge = 1.5, hills = 0 },  -- a pad, a plateau, or along a line a ramp
//		Water { circle = {…}, height = 1.6, bank = 1, depth = 1, flow = 0, ink = 0 },
//		Path { line = {…}, width = 2 }, Cobbles { … }, Sand { … }, Soil { … },
//		Bare { box = {…}, shade = 0.5 },   -- nothing is scattered here, and a house darkens its lawn
//		Open { box = {…} }, Closed { … },  -- walls that nobody sees stand where the two meet; water closes itself
//	}
//
// Content files ask it with GroundAt(key, x, z) and Scatter(key, {…}), and show it through
// content/land/Kit.lua. A land is read once and kept for the whole run.
class Land {
public:
	// How far the distances of a Spot are known, in metres.
	static constexpr float Farthest = 3;

	// What is known of a place. Distances are to the edge of a thing, negative inside it.
	struct Spot {
		float height = 0;
		float path = Farthest, cobbles = Farthest, sand = Farthest, soil = Farthest;
		float bare = Farthest, water = Farthest, open = Farthest;
		float waterLevel = 0; // where water is near
		float flowX = 0, flowZ = 0, ink = 0;
		float shade = 0;
		float deck = 0; // the height of a bridge or jetty above it
	};

	// Throws for a missing or faulty file.
	static const Land& Of(std::string_view key);
	explicit Land(const ContentValue& description);

	// Between the points of its grid; beyond its edge as at the edge.
	Spot SpotAt(Vector2 place) const;
	float HeightAt(Vector2 place) const { return SpotAt(place).height; }
	Vector3 NormalAt(Vector2 place) const;

	// Places on the ground that keep off roads, water, bare spots and cliffs, the same on every machine:
	//
	//	{ box = {…}, count = 200, seed = 1,
	//	  margin = 0.3,      -- to whatever they keep off
	//	  spacing = 0,       -- between each other
	//	  drift = 0,         -- they gather in drifts of about this size
	//	  apart = {{x, z, radius}, …},
	//	  where = 'Lawn' }   -- that one may walk on; or 'Verge', 'Bank', 'Sand', or 'Wild' beyond the walls
	//
	// Throws when so many find no room.
	std::vector<Vector3> Scatter(const ContentValue& wish) const;

	// Its grid.
	int Columns() const { return _columns; }
	int Rows() const { return _rows; }
	Vector2 PlaceOf(int column, int row) const { return _corner + Vector2{float(column), float(row)} * _cell; }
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
