/*
 * Tests single curve pieces, then whole tracks, then cursors that walk along a track. The tracks
 * are parsed from template text, so the reading of points, loop and routes is tested together with
 * the geometry. Distances along a track are lengths, not curve ratios. The walker test works on
 * one path throughout: it walks freely, then with another route chosen, and then goes on after the
 * track is destroyed.
 */
#include "engine/animation/Path.h"

#include "engine/Engine.h"
#include "engine/assets/Template.h"
#include "engine/world/SceneObject.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

class PathTest : public testing::Test {
protected:
	// The parsed template is freed on return; what lives on is the copy of its first root, reached
	// through its track.
	Ref<PathTrack> Make(const char* content) {
		std::unique_ptr<Template> file(Template::Parse(content, "path.lua"));
		return file->Roots()[0]->Copy()->Get<PathTrack>();
	}
	Engine engine{{}};
};

TEST_F(PathTest, PiecesAreStraightOrBent) {
	PathPiece straight({0, 0, 0}, {}, {4, 0, 0});
	EXPECT_FLOAT_EQ(straight.Length(), 4);
	EXPECT_EQ(straight.At(0.25f), Vector3(1, 0, 0));

	PathPiece quadratic({0, 0, 0}, {{2, 0, 2}}, {4, 0, 0});
	EXPECT_EQ(quadratic.At(0.5f), Vector3(2, 0, 1));
	EXPECT_EQ(quadratic.DirectionAt(0.5f), Vector3::Right);
	EXPECT_NEAR(quadratic.Length(), 4.5912f, 1e-3f);

	// Nearly a quarter of a circle of 10 m.
	PathPiece cubic({10, 0, 0}, {{10, 0, 5.5228f}, {5.5228f, 0, 10}}, {0, 0, 10});
	EXPECT_NEAR(cubic.Length(), 5 * Pi, 0.01f);
	// Even steps in ratio aren't even steps in length, so RatioAt has to translate: half the
	// length must lie at half the angle, Pi / 4.
	for (float part : {0.1f, 0.5f, 0.8f}) {
		Vector3 point = cubic.At(cubic.RatioAt(cubic.Length() * part));
		EXPECT_NEAR(std::atan2(point.z, point.x), part * Pi / 2, 0.002f);
	}
	EXPECT_THROW(PathPiece({}, {{}, {}, {}}, {}), std::invalid_argument);
}

TEST_F(PathTest, PlacesAlongTheWholePath) {
	Ref<PathTrack> path =
		Make("Object 'Way' { position = {100, 0, 0}, "
			 "PathTrack { points = { { at = {0, 0, 0} }, { at = {3, 0, 0} }, { at = {3, 0, 4} } } } }");
	EXPECT_FLOAT_EQ(path->Length(), 7);
	// 5 is the first 3 plus 2 of the second piece, giving (3, 0, 2), moved by the object's own
	// 100.
	EXPECT_EQ(path->PositionAt(5), Vector3(103, 0, 2));
	EXPECT_EQ(path->DirectionAt(5), Vector3::Forward);
	EXPECT_EQ(path->PositionAt(99), Vector3(103, 0, 4));
	EXPECT_EQ(path->PositionAt(-1), Vector3(100, 0, 0));

	Ref<PathTrack> ring = Make("Object 'Ring' { PathTrack { loop = true, "
							   "points = { { at = {0, 0, 0} }, { at = {3, 0, 0} }, { at = {3, 0, 4} } } } }");
	// The loop adds the way back from (3, 0, 4) to the start, which is 5 long: 3 + 4 + 5.
	EXPECT_FLOAT_EQ(ring->Length(), 12);
	EXPECT_EQ(ring->PositionAt(12 + 5), Vector3(3, 0, 2));
	EXPECT_EQ(ring->PositionAt(9.5f), Vector3(1.5f, 0, 2));
}

TEST_F(PathTest, WalkersTakeTheOpenRoute) {
	Ref<PathTrack> path = Make("Object 'Fork' { PathTrack { points = {"
							   "{ at = {0, 0, 0} },"
							   "{ at = {2, 0, 0}, routes = { { to = 2 }, { to = 3 } } },"
							   "{ at = {4, 0, 0}, routes = { { to = 0 } } },"
							   "{ at = {2, 0, 5} } } } }");
	std::vector<int> entered;
	auto walk = [&](float speed, int steps) {
		entered.clear();
		PathCursor cursor(path, 0, speed);
		EXPECT_EQ(cursor.Position(), Vector3::Zero);
		for (int i = 0; i < steps; i++) EXPECT_TRUE(cursor.Advance(0.5f, [&](int point) { entered.push_back(point); }));
		return cursor;
	};
	// Nine half seconds make 4.5: 2 to point 1, 2 to point 2, and 0.5 of the 4 back to point 0,
	// hence a progress of 0.125.
	PathCursor cursor = walk(1, 9);
	EXPECT_THAT(entered, ElementsAre(1, 2));
	EXPECT_EQ(cursor.Position(), Vector3(3.5f, 0, 0));
	EXPECT_EQ(cursor.StartPoint(), 2);
	EXPECT_FLOAT_EQ(cursor.Progress(), 0.125f);
	EXPECT_EQ(*cursor.Rotation(), Quaternion::Euler(0, -90, 0));
	// A single step of 10 passes points 1, 2 and 0 at 2, 4 and 8 and ends right on point 1, which
	// counts as entered.
	walk(20, 1);
	EXPECT_THAT(entered, ElementsAre(1, 2, 0, 1)) << "none is left out by a long step";

	path->SetRoute(1, 1);
	// Point 3 has no way on, so after 7 of the 15 the walker rests there; Advance still returns
	// true, but there is no rotation.
	cursor = walk(1, 30);
	EXPECT_THAT(entered, ElementsAre(1, 3));
	EXPECT_EQ(cursor.Position(), Vector3(2, 0, 5));
	EXPECT_FALSE(cursor.Rotation());
	EXPECT_THROW(path->SetRoute(1, 2), std::out_of_range);

	path->Host().DestroyNow();
	// With its track gone the cursor reports false and keeps its last place.
	EXPECT_FALSE(cursor.Advance(1));
	EXPECT_EQ(cursor.Position(), Vector3(2, 0, 5));
}

}
