/*
 * Works out the colour of one place on the map at a time. At shifts the place a little, asks the
 * land about it once, and passes a colour through the layers: lawn, ground, cliffs, water, planks,
 * margin. Each layer lays its paint on the colour it is given, so a later one covers an earlier
 * one and the order matters. Edges come from signed distances, and irregularity from a hash of the
 * place, so nothing is remembered between calls and the same place gives the same colour again.
 */
#include "tools/map/Wash.h"

#include "engine/assets/ContentValue.h"
#include "engine/picture/shapes/ColorSlots.h"

#include <cstdint>

namespace {

constexpr float SOFT = 0.06f; // metres over which an edge fades: about a pixel

// Unsigned arithmetic wraps, so negative cells work too. The same cell gives the same number from
// 0 to 1, both included.
float Hash(int x, int y) {
	std::uint32_t bits = std::uint32_t(x) * 0x9E3779B1 ^ std::uint32_t(y) * 0x85EBCA77;
	bits = (bits ^ bits >> 15) * 0x2C1B3C6D;
	return float((bits ^ bits >> 13) & 0xFFFF) / 0xFFFF;
}

// From 0 to 1, with blots of about that many metres.
float Noise(Vector2 place, float size) {
	// Blends the numbers at the four corners of a cell. With a size of 2, a place at 5 lies at
	// 2.5, halfway between corners 2 and 3. Rounding down, not towards zero, keeps the cells even
	// across the origin.
	const Vector2 at = place / size;
	const int x = FloorToInt(at.x), y = FloorToInt(at.y);
	const auto row = [&](int down) { return SmoothStep(Hash(x, y + down), Hash(x + 1, y + down), at.x - float(x)); };
	return SmoothStep(row(0), row(1), at.y - float(y));
}

float Clouds(Vector2 place, float size) {
	// A turn that keeps lengths, as 0.8² + 0.6² = 1. It stops the grid of the finer layers from
	// lining up with the coarse one. The weights below add up to 1, so the sum stays from 0 to 1.
	const Vector2 turned = {0.8f * place.x + 0.6f * place.y, 0.8f * place.y - 0.6f * place.x};
	return 0.55f * Noise(place, size) + 0.3f * Noise(turned, size * 0.4f) + 0.15f * Noise(turned, size * 0.13f);
}

// Distances are to the edge of a thing, negative inside it. Each gives a share from 0 to 1.
float Inside(float distance) { return InverseLerp(SOFT, -SOFT, distance); }
// A line narrower than twice SOFT stays below full strength: a width of 0.1 reaches 0.11 / 0.12,
// about 0.92, in its middle.
float Line(float distance, float width) { return Inside(std::abs(distance) - width / 2); }
// The line lies in the middle of each period: for 0.9 apart, at 0.45, 1.35 and so on.
float Stripes(float along, float apart, float width) { return Line(Repeat(along, apart) - apart / 2, width); }

// Blue loses most and red least, so shade turns warmer: a share of 0.1 leaves 0.9, 0.89 and 0.875.
// A negative share lightens, which WithCliffs uses.
Color Darker(Color color, float share) { return color * Color{1 - share, 1 - share * 1.1f, 1 - share * 1.25f}; }

// Paint gathers where the brush stopped.
Color Washed(Color below, Color paint, float distance) {
	// The extra 9% at the edge is gone 0.55 m further in.
	return Lerp(below, Darker(paint, 0.09f * InverseLerp(-0.55f, 0, distance)), Inside(distance));
}

Color Paint(const ContentValue& chart, std::string_view name) {
	const ContentValue* color = chart.Find(name);
	if (!color) chart.Fail("the colour '" + std::string(name) + "' is missing");
	return Tones::Read(*color).light;
}

// The chart gives two corners, the Rect wants a corner and a size: -10, 5, 30, 25 becomes -10, 5,
// 40, 20.
Rect BoxOf(const ContentValue& box) {
	const auto at = [&](std::size_t i) { return float(box.items.at(i).Number()); };
	return {at(0), at(1), at(2) - at(0), at(3) - at(1)};
}

}

Wash::Wash(const ContentValue& chart)
	: _land(Land::Of(chart.Find("land")->Text())), _painted(BoxOf(*chart.Find("painted"))),
	  _paper(Paint(chart, "paper")), _pen(Paint(chart, "pen")), _meadow(Paint(chart, "meadow")),
	  _lawn(Paint(chart, "lawn")), _heights(Paint(chart, "heights")), _wood(Paint(chart, "wood")),
	  _rock(Paint(chart, "rock")), _path(Paint(chart, "path")), _cobbles(Paint(chart, "cobbles")),
	  _sand(Paint(chart, "sand")), _soil(Paint(chart, "soil")), _shallow(Paint(chart, "shallow")),
	  _deep(Paint(chart, "deep")), _ink(Paint(chart, "ink")), _plank(Paint(chart, "plank")) {}

float Wash::Grain(Vector2 place) { return 0.975f + 0.03f * Noise(place, 0.17f) + 0.025f * Noise(place, 0.6f); }

Color Wash::At(Vector2 place) const {
	// The second noise is read elsewhere so that both axes shift independently, by 0.14 m at most.
	// All layers but the margin use the shifted place, which keeps their edges together.
	const Vector2 tremor = Vector2{Noise(place, 1.7f), Noise(place + Vector2{40, 70}, 1.7f)} - Vector2{0.5f, 0.5f};
	const Vector2 drawn = place + tremor * 0.28f;
	const Land::Spot spot = _land.SpotAt(drawn);
	const Color ground = WithCliffs(WithGround(Lawn(drawn, spot), drawn, spot), drawn);
	return WithMargin(WithPlanks(WithWater(ground, drawn, spot), drawn, spot), place);
}

Color Wash::Lawn(Vector2 place, const Land::Spot& spot) const {
	const float blots = Clouds(place, 14);
	Color color = Lerp(_meadow, _lawn, InverseLerp(0.25f, 0.75f, blots));
	color = Lerp(color, _heights, 0.7f * InverseLerp(3, 7, spot.height));
	color = Darker(color, 0.03f * Inside((0.55f - blots) * 25));
	// Wood needs distance from both open ground and water, and is at its fullest 3 m from each.
	return Lerp(color, _wood, InverseLerp(0, 3, spot.open) * InverseLerp(0, 3, spot.water) * (0.45f + 0.4f * blots));
}

Color Wash::WithGround(Color color, Vector2 place, const Land::Spot& spot) const {
	const float stipple = InverseLerp(0.8f, 0.9f, Noise(place, 0.22f));
	color = Washed(color, Darker(_sand, 0.12f * stipple + 0.05f * Noise(place, 5)), spot.sand);
	color = Washed(color, _soil, spot.soil);
	color = Washed(color, Darker(_path, 0.06f * stipple), spot.path);

	const float course = std::floor(place.y / 0.9f);
	// The 0.45 puts the level joints where the course number changes. Each course is shifted by
	// 0.55 m, and the shade below changes just at the upright joints, so a stone has one shade.
	const float joints = Max(Stripes(place.y + 0.45f, 0.9f, 0.07f), Stripes(place.x + course * 0.55f, 1.3f, 0.07f));
	const float shade = Hash(FloorToInt((place.x + course * 0.55f) / 1.3f + 0.5f), int(course));
	color = Washed(color, Darker(_cobbles, 0.14f * joints * Noise(place, 2) + 0.05f * shade), spot.cobbles);

	// The smallest distance is that to the joined area, so no pen line crosses the place where a
	// path meets cobbles. Sand is left out and gets no line.
	const float edge = Min(Min(spot.path, spot.cobbles), spot.soil);
	return Lerp(color, _pen, Line(edge, 0.1f) * (0.3f + 0.4f * Noise(place, 1.1f)));
}

// The light comes from the upper left of the sheet. A face is hatched, and has a line at its top and its foot.
Color Wash::WithCliffs(Color color, Vector2 place) const {
	constexpr float STEP = 0.6f; // metres
	const auto rise = [&](Vector2 way) {
		return (_land.HeightAt(place + way) - _land.HeightAt(place - way)) / (2 * STEP);
	};
	const Vector2 slope = {rise({STEP, 0}), rise({0, STEP})};
	color = Darker(color, Clamp(0.11f * (slope.x - slope.y), -0.05f, 0.12f));
	// Steepness posing as a distance: negative where the ground rises more than 1.5 m a metre, so
	// a slope of 2.5 gives -0.3. Washed and Line can then treat a cliff like any other shape.
	const float face = (1.5f - slope.Length()) * 0.3f;
	// Counts the hatches across the slope, so that they run downhill.
	const float along = std::abs(slope.x) > std::abs(slope.y) ? place.y : place.x;
	const Color rock = Lerp(_rock, _pen, 0.45f * Stripes(along + Noise(place, 2.3f), 0.75f, 0.1f));
	return Lerp(Washed(color, rock, face), _pen, 0.6f * Line(face, 0.07f));
}

// Ripples follow the shore, and break up further out.
Color Wash::WithWater(Color color, Vector2 place, const Land::Spot& spot) const {
	if (spot.water > 0.5f) return color;
	const float depth = Clamp01((spot.waterLevel - spot.height) / 2.2f + 0.35f * (Clouds(place, 9) - 0.5f));
	Color water = Lerp(Lerp(_shallow, _deep, depth), _ink, spot.ink * InverseLerp(0, -1.5f, spot.water));
	const float broken = Noise(place, 2.6f);
	const float ripples = Line(spot.water + 0.55f, 0.16f) +
						  Line(spot.water + 1.4f, 0.11f) * InverseLerp(0.35f, 0.5f, broken) +
						  Line(spot.water + 2.5f, 0.09f) * InverseLerp(0.55f, 0.7f, broken);
	water = Lerp(water, Color::White, 0.55f * ripples);
	return Lerp(Lerp(color, water, Inside(spot.water)), _pen, 0.75f * Line(spot.water, 0.14f));
}

// Where one may walk over water there is a bridge or a jetty.
Color Wash::WithPlanks(Color color, Vector2 place, const Land::Spot& spot) const {
	if (spot.deck <= 0) return color;
	// The larger distance is that to the overlap: planks need open ground and water at once. The
	// small allowances let them reach slightly past both.
	const float edge = Max(spot.open - 0.1f, spot.water - 0.05f);
	const bool isJetty = spot.waterLevel < 0.1f;
	const Color planks = Darker(_plank, 0.2f * Stripes(isJetty ? place.y : place.x, 0.6f, 0.08f));
	return Lerp(Washed(color, planks, edge), _pen, 0.85f * Line(edge, 0.16f));
}

Color Wash::WithMargin(Color color, Vector2 place) const {
	constexpr float ROUND = 14; // metres
	// Distance to a box with round corners, measured from a core 14 m smaller on each side. For a
	// box of 100 by 80, the middle of a side gives 0 and the sharp corner about 5.8, outside.
	// Clouds then move the edge by up to 3 m.
	const Vector2 off = place - _painted.Center(), core = _painted.Size() / 2 - Vector2{ROUND, ROUND};
	const Vector2 beyond = {Max(std::abs(off.x) - core.x, 0.0f), Max(std::abs(off.y) - core.y, 0.0f)};
	const float edge = beyond.Length() - ROUND + 6 * (Clouds(place, 9) - 0.5f);
	const Color paper = Darker(_paper, 0.07f * Clouds(place, 22));
	return Washed(paper, Lerp(color, paper, 0.55f * InverseLerp(-8, 0, edge)), edge * 0.6f);
}
