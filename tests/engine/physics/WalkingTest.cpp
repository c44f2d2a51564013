/*
 * Lets a walking body go at a set speed over steps, walls, ramps and ledges and checks where it
 * ends. The constructor lays the floor and shapes the walker; a test then adds its obstacles and
 * calls Walk, which moves engine and body on together. Further calls go on from where the last one
 * stopped.
 */
#include "engine/Engine.h"
#include "engine/physics/MeshCollider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/picture/shapes/Mesh.h"
#include "engine/world/SceneObject.h"

#include <gtest/gtest.h>

namespace {

// A person's body at the origin, on a level floor.
class WalkingTest : public testing::Test {
protected:
	WalkingTest() {
		Block({0, -0.5f, 0}, {60, 1, 60});
		const Ref<CapsuleCollider> capsule = walker->Add<CapsuleCollider>();
		capsule->SetRadius(0.27f);
		capsule->SetHeight(1.5f);
		capsule->SetCenter({0, 0.75f, 0});
		body->SetWalks(true);
	}

	static SceneObject& Block(Vector3 middle, Vector3 size, Vector3 turn = {}) {
		const Ref<SceneObject> block = SceneObject::Create("Block");
		block->SetPose(middle, Quaternion::Euler(turn));
		block->Add<BoxCollider>()->SetSize(size);
		return *block;
	}

	// A ramp that rises towards +z from z = 1.
	static SceneObject& Ramp(float degrees) {
		// The offset puts the front edge of the upper face at z = 1 on the floor, whatever the
		// angle, so the ramp's height at z is (z - 1) * tan(angle).
		const Quaternion turn = Quaternion::Euler(-degrees, 0, 0);
		return Block(Vector3{0, 0, 1} + turn * Vector3{0, -0.5f, 8}, {20, 1, 16}, {-degrees, 0, 0});
	}

	Vector3 Walk(Vector3 velocity, float seconds) {
		// Rounded, since a quotient such as 0.4 / 0.02 may come out just below the whole number.
		for (int i = 0; i < RoundToInt(seconds / 0.02f); i++) {
			body->SetVelocity(velocity + Vector3::Up * body->Velocity().y);
			engine.Frame(0.02f);
		}
		return walker->Position();
	}

	Engine engine{{}};
	Ref<SceneObject> walker = SceneObject::Create("Walker");
	Ref<Rigidbody> body = walker->Add<Rigidbody>();
};

TEST_F(WalkingTest, TakesStepsAndStopsAtWhatIsHigher) {
	// The highest step that is climbed lies between 0.29 and 0.33.
	for (const auto [height, climbs] : {std::pair{0.16f, true}, {0.29f, true}, {0.33f, false}, {0.6f, false}}) {
		SceneObject& step = Block({0, height / 2, 4}, {4, height, 6});
		walker->SetPosition({});
		const Vector3 end = Walk({0, 0, 4.5f}, 1);
		EXPECT_NEAR(end.y, climbs ? height : 0, 0.01f) << height;
		EXPECT_NEAR(end.z, climbs ? 4.5f : 0.85f, 0.16f) << height;
		// Gone at once, so the next height doesn't meet this step.
		step.DestroyNow();
	}
}

TEST_F(WalkingTest, SlidesAlongAWallWithoutLosingSpeed) {
	Block({1, 1, 0}, {0.2f, 2, 40});
	const Vector3 end = Walk({3, 0, 3}, 2);
	EXPECT_NEAR(end.x, 0.9f - 0.27f, 0.02f);
	// The full 3 m a second along the wall for 2 seconds: the part pressed against it costs
	// nothing.
	EXPECT_NEAR(end.z, 6, 0.15f);
}

TEST_F(WalkingTest, GoesRoundATrunk) {
	const Ref<SceneObject> trunk = SceneObject::Create("Trunk");
	trunk->SetPosition({0.1f, 1, 2});
	trunk->Add<CapsuleCollider>()->SetRadius(0.3f);
	const Vector3 end = Walk({0, 0, 4.5f}, 1.5f);
	EXPECT_GT(end.z, 5);
	// The two radii make 0.57. The trunk stands a little to the right, so the way leads round its
	// left side.
	EXPECT_NEAR(end.x, 0.1f - 0.57f, 0.08f);
}

TEST_F(WalkingTest, IsNotSqueezedThroughTheWallBesideATrunk) {
	Mesh wall;
	const Vector3 low{1, 0, -20}, high{1, 2, 20};
	// Two triangles make a wall without thickness at x = 1. Between it and the trunk 0.3 m are
	// left, less than the walker's 0.54.
	wall.solidCorners = {low, {1, 0, 20}, high, low, high, {1, 2, -20}};
	SceneObject::Create("Wall")->Add<MeshCollider>()->SetMesh(&wall);
	const Ref<SceneObject> trunk = SceneObject::Create("Trunk");
	trunk->SetPosition({0.2f, 1, 2});
	trunk->Add<CapsuleCollider>()->SetRadius(0.5f);
	walker->SetPosition({0.6f, 0, 0});
	EXPECT_LT(Walk({4, 0, 8}, 1.5f).x, 1);
}

TEST_F(WalkingTest, StopsAtAGapThatIsTooNarrowAndComesAwayAgain) {
	// The blocks leave a gap of 0.4 m, too narrow for a width of 0.54.
	Block({1.2f, 1, 3}, {2, 2, 2});
	Block({-1.2f, 1, 3}, {2, 2, 2});
	EXPECT_LT(Walk({0, 0, 8}, 1).z, 2.2f);
	EXPECT_LT(Walk({0, 0, -4}, 0.5f).z, 0.3f);
}

TEST_F(WalkingTest, ComesOutFromBetweenWhatWasPutTooNearToIt) {
	Block({1.2f, 1, 0}, {2, 2, 2});
	Block({-1.2f, 1, 0}, {2, 2, 2});
	EXPECT_GT(Walk({0, 0, 4.5f}, 1).z, 3);
}

TEST_F(WalkingTest, ClimbsGentleSlopesStandsStillOnThemAndKeepsToThemGoingDown) {
	Ramp(35);
	const Vector3 top = Walk({0, 0, 4.5f}, 1.5f);
	EXPECT_NEAR(top.y, (top.z - 1) * std::tan(35 * DegreesToRadians), 0.02f);
	EXPECT_GT(top.z, 6.5f);
	// Three seconds without a speed of its own, and it may not slip.
	EXPECT_LT(Distance(Walk({}, 3), top), 0.001f);
	const Vector3 lower = Walk({0, 0, -4.5f}, 0.4f);
	EXPECT_NEAR(lower.y, (lower.z - 1) * std::tan(35 * DegreesToRadians), 0.02f);
}

TEST_F(WalkingTest, GoesAlongASteepBankInsteadOfUpIt) {
	Ramp(52);
	const Vector3 end = Walk({2, 0, 4}, 2);
	EXPECT_LT(end.y, 0.05f);
	EXPECT_NEAR(end.x, 4, 0.2f);
}

TEST_F(WalkingTest, FallsOffALedgeAndLands) {
	Block({0, 1.5f, 0}, {2, 3, 2});
	walker->SetPosition({0, 3, 0});
	// Now 1.8 m out, past the edge at 1 m, and just beginning to fall.
	EXPECT_GT(Walk({4.5f, 0, 0}, 0.4f).y, 2.5f);
	EXPECT_NEAR(Walk({}, 1.5f).y, 0, 0.001f);
}

}
