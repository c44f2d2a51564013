/*
 * Moves values from a start to a target over a duration, by curve modes and by easings, and checks
 * the values on the way. The value belongs to the caller: Start and Update write it through a
 * reference. Update returns true up to and including the step that arrives, and false after that.
 */
#include "game/core/util/ValueAnimation.h"

#include <gtest/gtest.h>

using namespace util::anim;

TEST(ValueAnimationTest, ArrivesAtTheTargetAndSaysSoOnce) {
	QVValueAnimFloat animation;
	float value = 7;
	EXPECT_FALSE(animation.Update(0.25f, value)); // never started
	EXPECT_EQ(value, 0);

	int ends = 0;
	EXPECT_TRUE(animation.Start(2, 4, 1, value, ValueAnimMode::ModeLinear, [&] { ends++; }));
	EXPECT_EQ(value, 2);
	// Each quarter of the duration adds a quarter of the way from 2 to 4, which is 0.5. These
	// numbers are exact in binary, so they can be compared for equality.
	for (float expected : {2.5f, 3.0f, 3.5f, 4.0f}) {
		EXPECT_TRUE(animation.Update(0.25f, value));
		EXPECT_EQ(value, expected);
	}
	EXPECT_EQ(ends, 1);
	EXPECT_FALSE(animation.Update(0.25f, value));
	EXPECT_EQ(value, 4);

	animation.Reset();
	// Reset keeps the course and its callback, and a step longer than the duration lands on the
	// end.
	EXPECT_TRUE(animation.Update(5, value));
	EXPECT_EQ(ends, 2);
}

TEST(ValueAnimationTest, AStartWithoutDurationGivesTheTargetAtOnce) {
	QVValueEasingFloat running;
	float value;
	running.Start(0, 10, 1, value, Easing::Linear);
	EXPECT_FALSE(running.Start(0, 20, 0, value, Easing::Linear));
	EXPECT_EQ(value, 20);
	// Half the duration gives half of the old way from 0 to 10, although the target is already 20.
	EXPECT_TRUE(running.Update(0.5f, value));
	EXPECT_EQ(value, 5); // keeps its course,
	running.Update(0.5f, value);
	EXPECT_EQ(value, 20); // and ends at the new target
}

TEST(ValueAnimationTest, TheEndMayStartItAgain) {
	QVValueEasingVector3 animation;
	Vector3 value;
	// The callback starts the animation from inside its own Update, so Update must not mark it as
	// ended after the call.
	animation.Start({}, {1, 2, 3}, 1, value, Easing::EaseOutQuad,
					[&] { animation.Start({1, 2, 3}, {}, 1, value, Easing::Linear); });
	animation.Update(1, value);
	EXPECT_TRUE(animation.IsActive());
	animation.Update(0.5f, value);
	EXPECT_EQ(value, Vector3(0.5f, 1, 1.5f));
}

TEST(ValueAnimationTest, CurvesGoWhereTheySay) {
	auto eased = [](Easing easing, float time) {
		QVValueEasingFloat animation;
		float value;
		animation.Start(0, 10, 1, value, easing);
		animation.Update(time, value);
		return value;
	};
	EXPECT_NEAR(eased(Easing::EaseInSine, 0.5f), 2.9289f, 1e-4f);
	EXPECT_NEAR(eased(Easing::EaseInExpo, 0.5f), 0.3125f, 1e-4f);
	EXPECT_NEAR(eased(Easing::EaseInOutCirc, 0.75f), 9.3301f, 1e-4f);
	EXPECT_NEAR(eased(Easing::EaseOutBounce, 0.5f), 7.65625f, 1e-4f);
	EXPECT_EQ(eased(Easing::EaseInOutBounce, 0.3f), 3);
	EXPECT_NEAR(CurveOf(ValueAnimMode::ModeUpLinearDown1, 0.5f), 0.5005f, 1e-6f);
	EXPECT_EQ(CurveOf(ValueAnimMode(10), 0.2f), 1);

	// All but the bounces rise without a jump from start to end.
	for (int mode = 0; mode <= 9; mode++) {
		for (float t = 0; t < 0.99f; t += 0.01f) {
			float step = CurveOf(ValueAnimMode(mode), t + 0.01f) - CurveOf(ValueAnimMode(mode), t);
			EXPECT_TRUE(step >= 0 && step < 0.05f) << mode << " at " << t;
		}
	}
	// An easing is a family, from 8 doubling up to 512, plus a direction of 1, 2 or 4, such as 8 +
	// 1 = 9.
	for (int curve = 8; curve <= 512; curve *= 2) {
		for (int direction : {1, 2, 4}) {
			for (float t = 0; t < 0.99f; t += 0.01f) {
				float step = eased(Easing(curve + direction), t + 0.01f) - eased(Easing(curve + direction), t);
				EXPECT_TRUE(step >= 0 && step < 1.5f) << curve + direction << " at " << t;
			}
		}
	}
}
