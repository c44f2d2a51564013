/*
 * Builds a terrain grid from a content file and answers questions about it. Land::Of finds or
 * reads the file, and the constructor sizes the grid and runs the steps in order through Apply.
 * Each step changes the grid points near its region by way of Over, working on what earlier steps
 * left there. After that the land is constant: SpotAt interpolates between points, NormalAt gives
 * the slope, and Scatter draws random points and keeps those that pass its tests. GroundAt and
 * Scatter at the top offer these queries to content files.
 */
#include "engine/land/Land.h"

#include "engine/assets/Assets.h"
#include "engine/assets/ContentValue.h"
#include "engine/assets/ContentVector.h"
#include "engine/base/Text.h"
#include "engine/land/Region.h"
#include "engine/picture/shapes/Solids.h"

#include <algorithm>
#include <array>
#include <bit>
#include <map>

namespace {

using Spot = Land::Spot;

// The steps that only set what covers the ground.
constexpr std::pair<std::string_view, float Spot::*> covers[] = {
	{"Path", &Spot::path},
	{"Cobbles", &Spot::cobbles},
	{"Sand", &Spot::sand},
	{"Soil", &Spot::soil},
};

// A random generator of its own, so that scattering is independent of the game's.
class Dice {
public:
	// The seed is cut to a whole number, so 1 and 1.5 give the same rolls. The first roll is
	// thrown away; it spreads a small seed into the high bits, from which the results are taken.
	explicit Dice(float seed) : _state(std::uint64_t(seed) * 2 + 1) { Roll(); }
	// From 0 to below 1.
	float Roll() {
		// Unsigned overflow wraps by definition, so the sequence is the same on every machine.
		_state = _state * 6364136223846793005u + 1442695040888963407u;
		// The upper 24 bits are as many as a float holds exactly. The largest result is (2^24 - 1)
		// / 2^24, so rounding can't produce 1.
		return float(_state >> 40) / float(1 << 24);
	}

private:
	std::uint64_t _state;
};

// Negative on a road. Sand is left out, because points may be wanted there.
float ToRoad(const Spot& spot) { return Min(Min(spot.path, spot.cobbles), spot.soil); }

using Suits = bool (*)(const Spot&, float margin);
// Picks the test for a kind of place. Scatter itself keeps points `margin` away from roads and
// water, so with 0.3, Verge and Bank leave a strip from 0.3 to 1.3 metres beside them.
Suits FindSuits(const ContentValue& wish) {
	static const std::map<std::string_view, Suits> kinds = {
		{"Lawn", [](const Spot& spot, float margin) { return spot.open < -margin && spot.sand > margin; }},
		{"Verge",
		 [](const Spot& spot, float margin) { return spot.open < 0 && spot.sand > 0 && ToRoad(spot) < margin + 1; }},
		{"Bank", [](const Spot& spot, float margin) { return spot.water < margin + 1; }},
		{"Sand", [](const Spot& spot, float margin) { return spot.sand < -margin; }},
		{"Wild", [](const Spot& spot, float margin) { return spot.open > margin && spot.sand > 0; }},
	};
	const ContentValue* where = wish.Find("where");
	const auto found = kinds.find(where ? where->Text() : "Lawn");
	// `where` can't be null here, since the default 'Lawn' is in the map.
	if (found == kinds.end()) where->Fail("no such kind of place: '" + where->text + "'");
	return found->second;
}

// GroundAt(key, x, z) returns the ground's height.
ContentValue GroundAt(const std::vector<ContentValue>& arguments) {
	// The checked access throws when arguments are missing, which also covers the plain index 0
	// below.
	const Vector2 position = {float(arguments.at(1).Number()), float(arguments.at(2).Number())};
	return ContentValue::Of(Land::Of(arguments[0].Text()).HeightAt(position));
}
const ContentFunction groundAt("GroundAt", GroundAt);

// Scatter(key, wish) returns a list of {x, y, z}.
ContentValue Scatter(const std::vector<ContentValue>& arguments) {
	std::vector<ContentValue> points;
	for (Vector3 p : Land::Of(arguments.at(0).Text()).Scatter(arguments.at(1)))
		points.push_back(ContentValue::Of({ContentValue::Of(p.x), ContentValue::Of(p.y), ContentValue::Of(p.z)}));
	return ContentValue::Of(std::move(points));
}
const ContentFunction scatter("Scatter", Scatter);

}

const Land& Land::Of(std::string_view key) {
	// A map never moves its entries, so the returned references stay valid while more lands are
	// added. The path is the key, so that different keys for one file share a land.
	static std::map<std::string, Land> lands; // by key
	const std::string path = Assets::PathOf(key);
	if (const auto known = lands.find(path); known != lands.end()) return known->second;
	if (path.empty()) Fail("no land '{}'", key);
	for (const ContentValue& value : ContentFile::Read(path)) {
		// The first Land in the file counts. If its constructor throws, nothing is stored, and the
		// next call reads the file again.
		if (value.IsCall("Land")) return lands.try_emplace(path, value).first->second;
	}
	Fail("'{}' holds no land", key);
}

Land::Land(const ContentValue& description) : _cell(description.NumberOr("cell", 0.5f)) {
	const Rect area = Region(description).Reach(0);
	_corner = area.Min();
	// Points lie on both edges, hence the 1: an area of 100 by 80 metres with a cell of 0.5 has
	// 201 by 161 points. A size that isn't a multiple of the cell is rounded to the nearest one.
	_columns = RoundToInt(area.width / _cell) + 1;
	_rows = RoundToInt(area.height / _cell) + 1;
	if (_columns < 2 || _rows < 2) description.Fail("a land smaller than its cell");
	// All distances start at Farthest, `open` included, so no ground is walkable until an Open
	// step makes it so.
	_spots.assign(std::size_t(_columns * _rows), {.height = description.NumberOr("height", 0)});
	for (const ContentValue& step : description.items) Apply(step);
}

// Calls `change` for every grid point within the distance `reach` of the step's region.
template <class Change>
void Land::Over(const ContentValue& step, float reach, Change change) {
	const Region region(step);
	const Rect area = region.Reach(reach);
	const Vector2 from = (area.Min() - _corner) / _cell, to = (area.Max() - _corner) / _cell;
	// The region may extend beyond the land, so its rows and columns are cut to the grid.
	for (int row = Max(0, FloorToInt(from.y)); row <= Min(_rows - 1, CeilToInt(to.y)); row++) {
		for (int column = Max(0, FloorToInt(from.x)); column <= Min(_columns - 1, CeilToInt(to.x)); column++) {
			const Vector2 position = PositionOf(column, row);
			const Region::Sample sample = region.At(position);
			// The comparison is strict, so with a reach of 0 only points inside the region change.
			// Level relies on this for an edge of 0.
			if (sample.distance < reach) change(_spots[std::size_t(row * _columns + column)], sample, position);
		}
	}
}

void Land::Apply(const ContentValue& step) {
	using Sample = const Region::Sample&;
	const auto cover = std::ranges::find(covers, step.text, [](const auto& one) { return one.first; });
	// A plain table is a group of steps, applied in order as if they stood there singly.
	if (step.Is(ContentValue::Kind::Table)) {
		for (const ContentValue& inner : step.items) Apply(inner);
	} else if (cover != std::end(covers)) {
		Over(step, Farthest, [&](Spot& spot, Sample sample, Vector2) {
			// The smaller distance wins, so overlapping regions of one cover merge into a single
			// shape.
			spot.*cover->second = Min(spot.*cover->second, sample.distance);
		});
	} else if (step.IsCall("Level")) {
		Level(step);
	} else if (step.IsCall("Water")) {
		Flood(step);
	} else if (step.IsCall("Bare")) {
		const float shade = step.NumberOr("shade", 0);
		Over(step, Farthest, [&](Spot& spot, Sample sample, Vector2) {
			spot.bare = Min(spot.bare, sample.distance);
			// Full shade up to 0.3 metres inside the edge, none from 1.3 metres outside. At a
			// distance of 0.5, (0.5 + 0.3) / 1.6 = 0.5 leaves half of it.
			spot.shade = Max(spot.shade, SmoothStep(shade, 0, (sample.distance + 0.3f) / 1.6f));
		});
	} else if (step.IsCall("Open")) {
		const float deck = step.NumberOr("deck", 0);
		Over(step, Farthest, [&](Spot& spot, Sample sample, Vector2) {
			spot.open = Min(spot.open, sample.distance);
			// This also reaches points up to Farthest outside the region, so interpolation at its
			// edge still finds the full deck height.
			spot.deck = Max(spot.deck, deck);
		});
	} else if (step.IsCall("Closed")) {
		// Cuts the region out of the walkable ground. Two metres inside, `open` becomes at least
		// 2; one metre outside, at least -1, the distance to the new wall. A later Open can join
		// the ground again.
		Over(step, Farthest, [](Spot& spot, Sample sample, Vector2) { spot.open = Max(spot.open, -sample.distance); });
	} else {
		step.Fail("a land has no step '" + step.text + "'");
	}
}

void Land::Level(const ContentValue& step) {
	const float height = step.NumberOr("height", 0), edge = step.NumberOr("edge", 1);
	const float hills = step.NumberOr("hills", 0), hillSize = step.NumberOr("hillSize", 9);
	Over(step, edge, [&](Spot& spot, const Region::Sample& sample, Vector2 position) {
		// A region may bring its own height for a point, as a ramp does; the step's height is for
		// the others.
		float target = sample.height.value_or(height);
		if (hills != 0) target += solids::Noise({position.x / hillSize, 9, position.y / hillSize}) * hills;
		// Outside, the target blends into the ground as earlier steps left it: with height 7, edge
		// 1.5 and ground at 2, a point 0.75 metres away gets 4.5. With an edge of 0 no outside
		// point comes here, so nothing divides by 0.
		spot.height = sample.distance <= 0 ? target : SmoothStep(target, spot.height, sample.distance / edge);
	});
}

// The region's edge becomes the waterline: the bank falls to it from outside, and the bed sinks inside.
void Land::Flood(const ContentValue& step) {
	const float height = step.NumberOr("height", 0), bank = step.NumberOr("bank", 1), depth = step.NumberOr("depth", 1);
	const float flow = step.NumberOr("flow", 0), ink = step.NumberOr("ink", 0), shelf = step.NumberOr("shelf", 2);
	// Distance from the waterline at which the ground becomes unwalkable.
	const float closed = step.NumberOr("closed", bank * 0.8f);
	Over(step, Max(bank, Farthest), [&](Spot& spot, const Region::Sample& sample, Vector2) {
		const float level = sample.height.value_or(height), distance = sample.distance;
		const float up = 1 - Clamp01(distance / bank), down = 1 - Clamp01(-distance / shelf);
		// Both sides meet at the water level where the distance is 0. With level 1.6, bank 1,
		// depth 1, shelf 2 and ground at 2, half a metre outside gives up = 0.5 and a height of
		// 1.9; one metre inside gives down = 0.5 and 0.85.
		const float ground = distance > 0 ? Lerp(spot.height, level, up * up) : level - depth * (1 - down * down);
		// Water only lowers the ground. Without the Min, a bank would lift land that lies below
		// the water level.
		spot.height = Min(spot.height, ground);
		spot.open = Max(spot.open, closed - distance);
		// Every water shapes the ground and closes it, but surface, flow and ink come from the
		// nearest one. At equal distance the earlier one stays.
		if (distance >= spot.water) return;
		spot.water = distance;
		spot.waterLevel = level;
		spot.flowX = sample.along.x * flow;
		spot.flowZ = sample.along.y * flow;
		spot.ink = ink;
	});
}

// Clamps to the grid, because SpotAt and NormalAt also ask for neighbours beyond the edge.
const Spot& Land::At(int column, int row) const {
	return _spots[std::size_t(Clamp(row, 0, _rows - 1) * _columns + Clamp(column, 0, _columns - 1))];
}

// Treats a Spot as a plain array of floats and interpolates them all alike, so a Spot may have no
// members but floats. With a cell of 0.5, a point 0.2 metres right of a column has u = 0.4 and
// takes 0.6 of the left value and 0.4 of the right one. Beyond the edge both neighbours clamp to
// the same point.
Spot Land::SpotAt(Vector2 position) const {
	using Numbers = std::array<float, sizeof(Spot) / sizeof(float)>;
	const Vector2 onGrid = (position - _corner) / _cell;
	const int column = FloorToInt(onGrid.x), row = FloorToInt(onGrid.y);
	const float u = onGrid.x - float(column), v = onGrid.y - float(row);
	auto corner = [&](int right, int down) { return std::bit_cast<Numbers>(At(column + right, row + down)); };
	const Numbers a = corner(0, 0), b = corner(1, 0), c = corner(0, 1), d = corner(1, 1);
	Numbers between;
	for (std::size_t i = 0; i < between.size(); i++)
		between[i] = LerpUnclamped(LerpUnclamped(a[i], b[i], u), LerpUnclamped(c[i], d[i], u), v);
	return std::bit_cast<Spot>(between);
}

// Compares the neighbours on both sides of the nearest grid point, which are two cells apart.
// Ground rising by 0.5 per metre towards x, with a cell of 0.5, gives (-0.5, 1, 0), whose
// normalized y is about 0.89.
Vector3 Land::NormalAt(Vector2 position) const {
	const Vector2 onGrid = (position - _corner) / _cell;
	const int column = RoundToInt(onGrid.x), row = RoundToInt(onGrid.y);
	return Vector3{At(column - 1, row).height - At(column + 1, row).height, _cell * 2,
				   At(column, row - 1).height - At(column, row + 1).height}
		.Normalized();
}

std::vector<Vector3> Land::Scatter(const ContentValue& wish) const {
	constexpr int triesAPoint = 2000;
	constexpr float steepest = 0.72f; // y of the ground's normal; steeper ground gets no points
	const Region region(wish);
	const Rect area = region.Reach(0);
	const Suits suits = FindSuits(wish);
	const auto count = std::size_t(wish.NumberOr("count", 1));
	const float seed = wish.NumberOr("seed", 1), margin = wish.NumberOr("margin", 0.3f);
	const float spacing = wish.NumberOr("spacing", 0), drift = wish.NumberOr("drift", 0);

	std::vector<Vector3> apart;
	if (const ContentValue* circles = wish.Find("apart")) {
		// Each circle is {x, z, radius}, so in the vector y holds the ground's z, and z the
		// radius.
		for (const ContentValue& circle : circles->items) apart.push_back(content::ReadVector(circle));
	}

	std::vector<Vector3> points;
	Dice dice(seed);
	for (std::size_t tries = 0; points.size() < count; tries++) {
		// Ends a search that can't succeed: for 200 points it gives up after 400000 tries.
		if (tries > count * triesAPoint) wish.Fail(Format("room for only {} of {}", points.size(), count));
		// The braces make x roll before z; in a call's parentheses the order would be open, and
		// points could differ between compilers.
		const Vector2 position = {area.x + dice.Roll() * area.width, area.y + dice.Roll() * area.height};
		// Noise with features of about the size `drift` decides where points gather, and the roll
		// blurs the edges of the drifts. Without drift there is no roll, so turning it on changes
		// all later positions too.
		if (drift > 0 && solids::Noise({position.x / drift, seed, position.y / drift}) < 0.5f + dice.Roll() * 0.35f)
			continue;
		const Spot spot = SpotAt(position);
		// Stored distances to roads, bare spots and water end at Farthest, so a margin above 3
		// refuses every point.
		if (Min(Min(ToRoad(spot), spot.bare), spot.water) < margin || !suits(spot, margin)) continue;
		// The rolls cover the region's bounding rectangle, so points in the corners around a
		// circle are dropped here.
		if (region.At(position).distance > 0 || NormalAt(position).y < steepest) continue;
		if (std::ranges::any_of(apart, [&](Vector3 one) { return Distance(Vector2{one.x, one.y}, position) < one.z; }))
			continue;
		const Vector3 point = {position.x, spot.height, position.y};
		auto isCrowding = [&](Vector3 other) { return (other - point).Flat().SqrLength() < spacing * spacing; };
		// Each candidate is compared with all points so far, which is skipped when no spacing is
		// asked for.
		if (spacing == 0 || std::ranges::none_of(points, isCrowding)) points.push_back(point);
	}
	return points;
}
