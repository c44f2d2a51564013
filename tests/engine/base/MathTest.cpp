/*
 * Pins down the conventions that the rest of the engine's mathematics relies on: how numbers round
 * and wrap, how near counts as equal, which way angles turn, and how poses and lenses map points.
 * Vectors and quaternions compare with a tolerance, so where the exact value matters the tests
 * look at single floats. Random numbers and curves are tested here too. The tests share no state,
 * apart from the random generator, which is seeded where a sequence must repeat.
 */
#include "engine/base/Math.h"

#include "engine/base/Curve.h"
#include "engine/base/Random.h"

#include <algorithm>
#include <array>
#include <gtest/gtest.h>

TEST(Math, NumbersRoundWrapAndCompare) {
	// Halves go to the even neighbour, so 0.5 becomes 0 but 1.5 becomes 2.
	EXPECT_EQ(RoundToInt(0.5f), 0);
	EXPECT_EQ(RoundToInt(1.5f), 2);
	EXPECT_EQ(RoundToInt(-2.5f), -2);
	// The tolerance grows with the numbers: 0.0005 is nothing beside 1000, while 0.00001 counts
	// beside 1, and next to zero even 1e-30 differs.
	EXPECT_TRUE(Approximately(1000.0f, 1000.0005f));
	EXPECT_FALSE(Approximately(1.0f, 1.00001f));
	EXPECT_FALSE(Approximately(0.0f, 1e-30f));
	EXPECT_FLOAT_EQ(Repeat(-30, 360), 330);
	// -1e-9f + 360 rounds to 360 as a float, which would lie outside the range, so 0 is expected.
	EXPECT_EQ(Repeat(-1e-9f, 360), 0);
	// Up to 3 and back by the remaining 2.
	EXPECT_FLOAT_EQ(PingPong(5, 3), 1);
	EXPECT_FLOAT_EQ(DeltaAngle(350, 10), 20);
	EXPECT_FLOAT_EQ(DeltaAngle(10, 350), -20);
	// 540 is half a turn, which comes out as 180 and not as -180.
	EXPECT_FLOAT_EQ(DeltaAngle(0, 540), 180);
}

TEST(Math, TinyVectorsHaveNoDirection) {
	EXPECT_EQ((Vector3{0, 3, 4}.Normalized()), (Vector3{0, 0.6f, 0.8f}));
	const Vector3 tiny = Vector3{9e-6f, 0, 0}.Normalized();
	// Compares the float, since the vectors' own == would take 9e-6 for zero and miss a vector
	// returned unchanged.
	EXPECT_EQ(tiny.x, 0);
	EXPECT_TRUE((Vector3{1, 2, 3} == Vector3{1, 2, 3.000009f}));
	EXPECT_FALSE((Vector3{1, 2, 3} == Vector3{1, 2, 3.00002f}));
}

TEST(Math, AnglesAreLeftHanded) {
	EXPECT_EQ(Quaternion::Euler(0, 90, 0) * Vector3::Forward, Vector3::Right);
	EXPECT_EQ(Quaternion::Euler(90, 0, 0) * Vector3::Forward, Vector3::Down);
	EXPECT_EQ(Quaternion::Euler(0, 0, 90) * Vector3::Right, Vector3::Up);
	EXPECT_FLOAT_EQ(SignedAngle(Vector3::Forward, Vector3::Right, Vector3::Up), 90);
	EXPECT_FLOAT_EQ(SignedAngle(Vector3::Forward, Vector3::Left, Vector3::Up), -90);
	// Roll first, then pitch, then yaw.
	const Quaternion steps = Quaternion::AngleAxis(50, Vector3::Up) * Quaternion::AngleAxis(20, Vector3::Right) *
							 Quaternion::AngleAxis(70, Vector3::Forward);
	EXPECT_EQ(Quaternion::Euler(20, 50, 70), steps);
}

TEST(Math, EulerDegreesReadBackFromZeroTo360) {
	// The last two look straight down and straight up, where yaw and roll turn about the same
	// line; the whole turn is then expected in yaw, with roll 0.
	for (const Vector3 degrees :
		 {Vector3{0, 0, 0}, {20, 50, 70}, {340, 350, 10}, {300, 180, 90}, {90, 130, 0}, {270, 40, 0}}) {
		const Vector3 read = Quaternion::Euler(degrees).EulerAngles();
		// Looser than the others, because near 90 degrees a tiny error in the quaternion makes a
		// much larger one in the pitch.
		EXPECT_NEAR(read.x, degrees.x, 0.05f);
		EXPECT_NEAR(read.y, degrees.y, 0.001f);
		EXPECT_NEAR(read.z, degrees.z, 0.001f);
	}
}

TEST(Math, TurnsLookBlendAndLimit) {
	for (const Vector3 direction : {Vector3{1, 2, 3}, {-4, 0.5f, -1}, {0, 1, 0}, {0, -1, 0}, {0, 0, -1}, {1, -1, -2}}) {
		const Quaternion look = Quaternion::LookRotation(direction);
		EXPECT_EQ(look * Vector3::Forward, direction.Normalized());
		// Right stays level and up never points below the horizon, so looking adds no roll, not
		// even straight up or down.
		EXPECT_NEAR((look * Vector3::Right).y, 0, 1e-5f);
		EXPECT_GE((look * Vector3::Up).y, -1e-5f);
		EXPECT_EQ(Quaternion::FromToRotation(Vector3::Back, direction) * Vector3::Back, direction.Normalized());
	}
	EXPECT_EQ(Quaternion::LookRotation({}), Quaternion::Identity);

	const Quaternion left = Quaternion::Euler(0, 350, 0), right = Quaternion::Euler(0, 30, 0);
	EXPECT_NEAR(Angle(left, right), 40, 1e-3f);
	// From 350 to 30 is 40 degrees by the short way, through 0; a quarter of that, 10, ends at no
	// turn at all.
	EXPECT_EQ(Slerp(left, right, 0.25f), Quaternion::Identity);
	EXPECT_EQ(RotateTowards(left, right, 10), Quaternion::Identity);
	EXPECT_EQ(RotateTowards(left, right, 100), right);
}

TEST(Math, SmoothDampArrivesWithoutOvershooting) {
	float value = 0, velocity = 0;
	Vector3 point, speed;
	for (int i = 0; i < 300; ++i) {
		const float before = value;
		// The velocity is passed by reference and carries over from step to step, so each moving
		// value needs one of its own.
		value = SmoothDamp(value, 10, velocity, 0.3f, 0.02f);
		point = SmoothDamp(point, {10, 0, 0}, speed, 0.3f, 0.02f);
		ASSERT_GE(value, before);
		ASSERT_LE(value, 10);
		ASSERT_NEAR(point.x, value, 1e-4f);
		// The fifteenth step of 0.02 completes the smooth time of 0.3.
		if (i == 14) {
			EXPECT_NEAR(value, 6, 0.3f); // most of the way after its smooth time
		}
	}
	EXPECT_NEAR(value, 10, 1e-4f);
}

TEST(Math, MatricesAgreeWithPosesAndCameras) {
	const Quaternion turn = Quaternion::Euler(20, 50, 70);
	const Matrix4x4 pose = Matrix4x4::Pose({1, 2, 3}, turn, {2, 3, 4});
	const Vector3 p{-1, 5, 0.5f};
	// A pose scales first, then turns, then moves.
	EXPECT_EQ(pose.Point(p), turn * Scale(p, {2, 3, 4}) + (Vector3{1, 2, 3}));
	EXPECT_EQ(pose.Inverse().Point(pose.Point(p)), p);
	EXPECT_EQ((pose * pose.Inverse()).Direction(p), p);

	const Matrix4x4 lens = Matrix4x4::Perspective(90, 2, 1, 101);
	// At distance 1 a 90 degree lens sees 1 up and, being twice as wide as high, 2 to the side:
	// this is the corner of the near plane, at depth -1. The far plane, 101, has depth 1.
	EXPECT_EQ(lens.Projected({2, 1, 1}), (Vector3{1, 1, -1}));
	EXPECT_EQ(lens.Projected({0, -101, 101}), (Vector3{0, -1, 1}));
	EXPECT_EQ(lens.Inverse().Projected(lens.Projected({3, 4, 5})), (Vector3{3, 4, 5}));
}

TEST(Random, KeepsItsEndsAndRepeatsWithASeed) {
	EXPECT_EQ(Random::Range(5, 5), 5);
	std::array<int, 3> seen{};
	// The upper end is left out, so adding 1 gives 0 to 2; at() would throw on a 3.
	for (int i = 0; i < 300; ++i) ++seen.at(Random::Range(-1, 2) + 1);
	for (const int count : seen) EXPECT_GT(count, 50);

	Random::Seed(7);
	const std::uint32_t first = Random::Next();
	const float second = Random::Value();
	Random::Seed(7);
	EXPECT_EQ(Random::Next(), first);
	EXPECT_EQ(Random::Value(), second);

	std::array list{1, 2, 3, 4, 5, 6, 7, 8}, sorted = list;
	// The seed above fixes this order as well, so the list can't come out sorted by mere chance in
	// some run.
	Random::Shuffle(list);
	EXPECT_NE(list, sorted);
	std::ranges::sort(list);
	EXPECT_EQ(list, sorted);
}

TEST(Curve, PassesItsKeysAndStaysLevelOutside) {
	// A key holds time, value, and the slopes before and after it. With slope 1 on both inner
	// sides the curve is a straight line.
	const Curve line{{0, 0, 0, 1}, {1, 1, 1, 0}};
	EXPECT_FLOAT_EQ(line.Evaluate(0.3f), 0.3f);
	EXPECT_EQ(line.Evaluate(-1), 0);
	EXPECT_EQ(line.Evaluate(2), 1);
	EXPECT_EQ(Curve().Evaluate(0.5f), 0);
	// 3 is a quarter of the way from 2 to 6, and 3 * 0.25² - 2 * 0.25³ = 0.15625 of the rise to 8.
	EXPECT_FLOAT_EQ(Curve::EaseInOut(2, 0, 6, 8).Evaluate(3), 8 * 0.15625f);
	// Keys may come in any order. An infinite slope holds a key's value until the next key is
	// reached.
	const Curve steps{{1, 5, 0, INFINITY}, {0, 3, 0, INFINITY}, {2, 9}};
	EXPECT_EQ(steps.Evaluate(0.99f), 3);
	EXPECT_EQ(steps.Evaluate(1), 5);
}
