/*
 * Places rectangles under a canvas of 1920 by 1080 and compares their anchored positions with the
 * local, world and screen positions that follow from them. Add creates an object below a parent
 * and sets anchors, position and size, after which the tests change a parent, a size, a pivot or
 * the object's own position. No frame runs in between, so the new places have to be there as soon
 * as they are asked for.
 */
#include "engine/canvas/RectTransform.h"

#include "engine/Engine.h"
#include "engine/canvas/Canvas.h"
#include "engine/world/SceneObject.h"

#include <gtest/gtest.h>

namespace {

class RectTransformTest : public testing::Test {
protected:
	RectTransform& Add(std::string_view name, SceneObject& parent, const Anchors& anchors, Vector2 position,
					   Vector2 size) {
		RectTransform& rect = RectTransform::Of(*SceneObject::Create(name, &parent));
		rect.SetAnchors(anchors);
		rect.SetAnchoredPosition(position);
		rect.SetSize(size);
		return rect;
	}

	Engine engine{{}};
	Ref<SceneObject> screen = SceneObject::Create("Screen");
	Ref<Canvas> canvas = screen->Add<Canvas>();
};

}

TEST_F(RectTransformTest, HangsInItsParent) {
	RectTransform& panel = Add("Panel", *screen, Anchors::TopLeft, {110, -60}, {200, 100});
	auto corners = panel.WorldCorners();
	// The top left anchor is at (0, 1080), so the centre lands on (110, 1020) and half the size
	// leads to the corners. Local positions count from the middle of the screen: 110 - 960 = -850
	// and 1020 - 540 = 480.
	EXPECT_EQ(corners[0], (Vector3{10, 970, 0}));
	EXPECT_EQ(corners[2], (Vector3{210, 1070, 0}));
	EXPECT_EQ(panel.Host().LocalPosition(), (Vector3{-850, 480, 0}));

	RectTransform& inside = Add("Inside", panel.Host(), Anchors::Stretch, {}, {});
	inside.Fill(10, 20, 30, 40);
	// The margins are left, bottom, right and top: 200 - 10 - 30 leaves a width of 160, and 100 -
	// 20 - 40 a height of 40.
	EXPECT_EQ(inside.ScreenArea(), (Rect{20, 990, 160, 40}));
	EXPECT_EQ(inside.OffsetMin(), (Vector2{10, 20}));
	EXPECT_EQ(inside.OffsetMax(), (Vector2{-30, -40}));
}

TEST_F(RectTransformTest, MovesAtOnceWithWhatIsAround) {
	RectTransform& panel = Add("Panel", *screen, Anchors::Center, {}, {200, 100});
	RectTransform& row = Add("Row", panel.Host(), Anchors::StretchTop, {0, -10}, {200, 20});
	RectTransform& icon = Add("Icon", row.Host(), Anchors::Right, {-10, 0}, {20, 20});
	ASSERT_EQ(icon.ScreenArea(), (Rect{960 + 80, 540 + 30, 20, 20}));

	panel.SetSize({400, 200});
	EXPECT_EQ(row.Size(), (Vector2{400, 20}));
	// The row now ends 200 right of the middle and the icon sits 10 before that, hence 190.
	// Upwards it is 100 - 10 = 90.
	EXPECT_EQ(icon.Host().Position(), (Vector3{960 + 190, 540 + 90, 0}));

	panel.SetPivot({0, 0});
	// With its pivot in the lower left corner the panel reaches from the middle of the screen 400
	// to the right and 200 up, which moves the icon by half the panel's size.
	EXPECT_EQ(icon.Host().Position(), (Vector3{960 + 390, 540 + 190, 0}));
}

TEST_F(RectTransformTest, TheObjectsOwnPositionCounts) {
	RectTransform& panel = Add("Panel", *screen, Anchors::BottomLeft, {50, 50}, {100, 100});
	panel.Host().SetLocalPosition({0, 0, 5});
	EXPECT_EQ(panel.AnchoredPosition(), (Vector2{960, 540}));
	canvas->Rectangle().SetSize({1000, 1000});
	// The anchored position stays at (960, 540) from the lower left corner. Half of the new canvas
	// is 500, so 460 and 40 remain, and the depth of 5 is kept.
	EXPECT_EQ(panel.Host().LocalPosition(), (Vector3{460, 40, 5}));
}

TEST_F(RectTransformTest, FindsItsPlaceInAnotherParent) {
	RectTransform& large = Add("Large", *screen, Anchors::Center, {}, {400, 400});
	RectTransform& small = Add("Small", *screen, Anchors::Center, {300, 0}, {100, 100});
	RectTransform& cursor = Add("Cursor", large.Host(), Anchors::TopRight, {-5, -5}, {10, 10});

	cursor.Host().SetParent(&small.Host(), false);
	EXPECT_EQ(cursor.AnchoredPosition(), (Vector2{-5, -5}));
	EXPECT_EQ(cursor.Host().LocalPosition(), (Vector3{45, 45, 0}));

	// A cursor that goes from button to button is put in their middle each time.
	for (RectTransform* place : {&large, &small, &large}) {
		cursor.Host().SetParent(&place->Host());
		cursor.Host().SetLocalPosition({});
		EXPECT_EQ(cursor.Host().Position(), place->Host().Position());
		EXPECT_EQ(cursor.ScreenArea().Center(), place->ScreenArea().Center());
	}

	// The last round left the cursor in the middle of the large one, which itself has no offset
	// from its parent's centre, so both copies end up in the middle of the small one.
	Ref<SceneObject> copy = large.Host().Copy(&small.Host());
	EXPECT_EQ(RectTransform::Of(*copy->Find("Cursor")).ScreenArea().Center(), small.ScreenArea().Center());
}
