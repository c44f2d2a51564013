/*
 * Tests the canvas without drawing a picture: which graphics a touch meets and in what order, how
 * layouts and fitters share out room, when meshes are remade, and what vertices an image gives.
 * Layout and sorting are brought up to date by a frame, so the tests change something, run a
 * frame, and then ask. NamesAt does both for touches. Positions are in screen points, with y
 * growing upwards, and "middle" is the point where graphics with no position of their own are
 * centred.
 */
#include "engine/canvas/Canvas.h"

#include "engine/Engine.h"
#include "engine/assets/Template.h"
#include "engine/canvas/CanvasMesh.h"
#include "engine/canvas/CanvasSystem.h"
#include "engine/canvas/HitTest.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/Layout.h"
#include "engine/canvas/RectTransform.h"
#include "engine/physics/Collider.h"
#include "engine/picture/Camera.h"
#include "engine/picture/Sprite.h"
#include "engine/picture/Texture.h"
#include "engine/world/Layers.h"
#include "engine/world/SceneObject.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

class CanvasTest : public testing::Test {
protected:
	static Ref<SceneObject> AddCanvas(std::string_view name, int order, Ref<SceneObject> parent = nullptr) {
		Ref<SceneObject> object = SceneObject::Create(name, parent);
		object->Add<Canvas>()->SetSortingOrder(order);
		return object;
	}
	// The defaults put every button over the middle of its parent, so that buttons overlap there
	// and the order of hits is what gets tested.
	static Image& AddButton(std::string_view name, Ref<SceneObject> parent, Vector2 position = {},
							Vector2 size = {100, 100}) {
		Ref<Image> image = SceneObject::Create(name, parent)->Add<Image>();
		image->Rectangle().SetSize(size);
		image->Rectangle().SetAnchoredPosition(position);
		image->SetTouchable(true);
		return *image;
	}
	std::vector<std::string> NamesAt(Vector2 point) {
		engine.Frame(0.02f);
		std::vector<HitTest::Result> hits;
		HitTest::GraphicsAt(point, hits);
		std::vector<std::string> names;
		for (const HitTest::Result& hit : hits) names.push_back(hit.object->Name());
		return names;
	}

	Engine engine{{}};
};

constexpr Vector2 middle{960, 540};

}

TEST_F(CanvasTest, TouchesMeetTheFrontMostFirst) {
	Ref<SceneObject> above = AddCanvas("Above", 10);
	Ref<SceneObject> below = AddCanvas("Below", 0);
	Ref<SceneObject> laterBelow = AddCanvas("Later", 0);
	AddButton("above", above);
	Image& panel = AddButton("panel", below);
	AddButton("inPanel", &panel.Host());
	AddButton("besidePanel", below).SetAlpha(0);
	AddButton("later", laterBelow);
	// The higher sorting order comes first, and for equal orders the later canvas. Within a canvas
	// later siblings lie in front of earlier ones and children in front of their parent. An alpha
	// of 0 doesn't keep touches away.
	EXPECT_THAT(NamesAt(middle), ElementsAre("above", "later", "besidePanel", "inPanel", "panel"));

	// Moves the canvas behind "below", since among equal orders the place in the scene decides.
	laterBelow->SetFirstSibling();
	above->Get<Canvas>()->SetSortingOrder(-1);
	EXPECT_THAT(NamesAt(middle), ElementsAre("besidePanel", "inPanel", "panel", "later", "above"));

	// An inner canvas with an order of its own leaves its place.
	Ref<Canvas> inner = panel.Host().Add<Canvas>();
	// The order alone changes nothing; it counts once override sorting is switched on, and then
	// takes the panel and its child to the front.
	inner->SetSortingOrder(5);
	EXPECT_THAT(NamesAt(middle), ElementsAre("besidePanel", "inPanel", "panel", "later", "above"));
	inner->SetOverrideSorting(true);
	EXPECT_THAT(NamesAt(middle), ElementsAre("inPanel", "panel", "besidePanel", "later", "above"));
	// A canvas that is switched off takes its graphics out of reach, rather than handing them back
	// to the outer canvas.
	inner->SetEnabled(false);
	EXPECT_THAT(NamesAt(middle), ElementsAre("besidePanel", "later", "above"));
}

TEST_F(CanvasTest, TouchesMissWhatIsSwitchedOff) {
	Ref<SceneObject> screen = AddCanvas("Screen", 0);
	Ref<SceneObject> part = SceneObject::Create("Part", screen);
	Ref<CanvasGroup> group = part->Add<CanvasGroup>();
	Image& button = AddButton("button", part);

	group->SetAlpha(0);
	// An invisible group still takes touches; they have to be switched off separately.
	EXPECT_THAT(NamesAt(middle), ElementsAre("button"));
	group->SetTouchable(false);
	EXPECT_THAT(NamesAt(middle), ElementsAre());
	group->SetTouchable(true);
	button.SetTouchable(false);
	EXPECT_THAT(NamesAt(middle), ElementsAre());
	button.SetTouchable(true);
	button.SetEnabled(false);
	EXPECT_THAT(NamesAt(middle), ElementsAre());
	button.SetEnabled(true);

	EXPECT_THAT(NamesAt(middle + Vector2{45, 0}), ElementsAre("button"));
	// The button reaches 50 to the right. Padding of 10 on that side draws the edge in to 40, so
	// 45 misses, and -10 moves it out to 60, so 55 hits.
	button.SetTouchPadding({0, 0, 10, 0});
	EXPECT_THAT(NamesAt(middle + Vector2{45, 0}), ElementsAre());
	button.SetTouchPadding({0, 0, -10, 0});
	EXPECT_THAT(NamesAt(middle + Vector2{55, 0}), ElementsAre("button"));

	// A turned and enlarged button is hit where it is seen.
	button.SetTouchPadding({});
	button.Host().SetLocalEulerAngles({0, 0, 45});
	// The turned square's corners now lie on the axes, 70.7 from the centre, so 65 is inside. The
	// point (45, 45) is 63.6 away towards the middle of a side, which is only 50 off until the
	// scale doubles it.
	EXPECT_THAT(NamesAt(middle + Vector2{45, 45}), ElementsAre());
	EXPECT_THAT(NamesAt(middle + Vector2{65, 0}), ElementsAre("button"));
	button.Host().SetLocalScale({2, 2, 1});
	EXPECT_THAT(NamesAt(middle + Vector2{45, 45}), ElementsAre("button"));

	RectTransform::Of(*part).SetSize({40, 40});
	part->Add<ClipArea>();
	EXPECT_THAT(NamesAt(middle), ElementsAre("button"));
	// The clip area reaches 20 from the middle, so the button beyond it can't be touched, large as
	// it is.
	EXPECT_THAT(NamesAt(middle + Vector2{45, 0}), ElementsAre());
}

TEST_F(CanvasTest, LayoutsFollowTheirContents) {
	Ref<SceneObject> screen = AddCanvas("Screen", 0);
	Ref<SceneObject> list = SceneObject::Create("List", screen);
	Ref<VerticalLayout> layout = list->Add<VerticalLayout>();
	layout->SetSpacing(10);
	layout->SetPadding({5, 5, 20, 20});
	list->Add<SizeFitter>()->SetFit(SizeFitter::Fit::Preferred, SizeFitter::Fit::Preferred);
	RectTransform& rect = RectTransform::Of(*list);
	Image& first = AddButton("first", list, {}, {200, 50});
	Image& second = AddButton("second", list, {}, {100, 80});

	engine.Frame(0.02f);
	// Width is the widest child, 200, plus 5 on both sides; height is 50 + 80, the gap of 10 and
	// 20 at both top and bottom.
	EXPECT_EQ(rect.Size(), (Vector2{210, 180}));
	EXPECT_EQ(first.Rectangle().ScreenArea().Max().y, rect.ScreenArea().Max().y - 20);
	// A rectangle's y is its lower edge, so the second begins 10 below the bottom of the first.
	EXPECT_EQ(second.Rectangle().ScreenArea().Max().y, first.Rectangle().ScreenArea().y - 10);

	first.Host().SetActive(false);
	engine.Frame(0.02f);
	// An inactive child takes neither room nor a gap: 100 + 10 by 80 + 40.
	EXPECT_EQ(rect.Size(), (Vector2{110, 120}));

	// At once, for those who can't wait.
	second.Rectangle().SetHeight(200);
	// Without a frame: 200 for the remaining child and 40 of padding are there as soon as this
	// returns.
	layout->Rebuild();
	EXPECT_EQ(rect.Height(), 240);
}

TEST_F(CanvasTest, ATextMakesRoomForItself) {
	Ref<SceneObject> screen = AddCanvas("Screen", 0);
	Ref<SceneObject> balloon = SceneObject::Create("Balloon", screen);
	balloon->Add<HorizontalLayout>()->SetPadding({20, 20, 10, 10});
	balloon->Add<SizeFitter>()->SetFit(SizeFitter::Fit::Preferred, SizeFitter::Fit::Preferred);
	Ref<Label> text = SceneObject::Create("Text", balloon)->Add<Label>();
	// The label fits itself to its text and the balloon to the label, so sizes have to travel
	// upwards through two fitters within one frame.
	text->Host().Add<SizeFitter>()->SetFit(SizeFitter::Fit::Preferred, SizeFitter::Fit::Preferred);
	text->SetText("Good morning!");
	engine.Frame(0.02f);
	EXPECT_EQ(text->LineCount(), 1);
	EXPECT_FLOAT_EQ(RectTransform::Of(*balloon).Width(), text->PreferredWidth() + 40);
	// The padding takes 20 of this, which leaves 40 for the one line.
	EXPECT_FLOAT_EQ(RectTransform::Of(*balloon).Height(), 60);

	text->SetText("Good morning! The turnips are ripe.");
	engine.Frame(0.02f);
	EXPECT_FLOAT_EQ(RectTransform::Of(*balloon).Width(), text->PreferredWidth() + 40);
}

TEST_F(CanvasTest, DrawsOnlyWhatHasChanged) {
	Ref<SceneObject> screen = AddCanvas("Screen", 0);
	Image& button = AddButton("button", screen);
	AddButton("other", screen, {300, 0});
	engine.Frame(0.02f);
	// One mesh for each of the two images.
	EXPECT_EQ(CanvasSystem::LastFrame().remade, 2);
	engine.Frame(0.02f);
	EXPECT_EQ(CanvasSystem::LastFrame().remade, 0);
	// Alpha and position can change without a new mesh, but a new colour needs one, and then for
	// this image alone.
	button.SetAlpha(0.5f);
	button.Host().SetLocalPosition({50, 0, 0});
	engine.Frame(0.02f);
	EXPECT_EQ(CanvasSystem::LastFrame().remade, 0);
	button.SetColor({1, 0, 0, 0.5f});
	engine.Frame(0.02f);
	EXPECT_EQ(CanvasSystem::LastFrame().remade, 1);
}

TEST_F(CanvasTest, AnImageShowsItsShare) {
	Ref<SceneObject> screen = AddCanvas("Screen", 0);
	Image& gauge = AddButton("gauge", screen);
	// What is left of a square of side 100 by its area, in hundredths.
	auto shownPart = [&](Image::Fill fill, float amount) {
		gauge.SetFill(fill);
		gauge.SetFillAmount(amount);
		CanvasMesh mesh;
		// Draws straight into a mesh of its own, so no frame is needed between two fills.
		gauge.Draw(mesh);
		float area = 0;
		for (std::size_t i = 0; i + 2 < mesh.indices.size(); i += 3) {
			auto corner = [&](std::size_t k) {
				Vector2 p = mesh.vertices[mesh.indices[i + k]].position;
				// Corners outside the square are pulled back to its edge before the area is taken.
				return Vector2{Clamp(p.x, -50.0f, 50.0f), Clamp(p.y, -50.0f, 50.0f)};
			};
			Vector2 a = corner(1) - corner(0), b = corner(2) - corner(0);
			// Half the cross product of two sides is a triangle's area; abs makes its winding
			// irrelevant.
			area += std::abs(a.x * b.y - a.y * b.x) / 2;
		}
		return area / 100;
	};
	for (Image::Fill fill : {Image::Fill::LeftToRight, Image::Fill::RightToLeft, Image::Fill::BottomToTop,
							 Image::Fill::TopToBottom, Image::Fill::Clockwise, Image::Fill::Counterclockwise}) {
		EXPECT_NEAR(shownPart(fill, 0.25f), 25, 0.5f) << int(fill);
		EXPECT_NEAR(shownPart(fill, 0.75f), 75, 1) << int(fill);
		// Amounts are held between 0 and 1, so -2 draws nothing and 1.5 the whole square.
		EXPECT_EQ(shownPart(fill, -2), 0) << int(fill);
		EXPECT_NEAR(shownPart(fill, 1.5f), 100, 0.1f) << int(fill);
	}
}

TEST_F(CanvasTest, TouchesGoOnIntoTheWorld) {
	Ref<SceneObject> eye = SceneObject::Create("Eye");
	eye->SetTag("MainCamera");
	eye->Add<Camera>();
	auto addBox = [](std::string_view name, float distance) {
		Ref<SceneObject> box = SceneObject::Create(name);
		box->SetPosition({0, 0, distance});
		return box->Add<BoxCollider>();
	};
	addBox("far", 20);
	addBox("near", 10)->SetTrigger(true);
	// The nearest box, but on a layer that rays pass by, so it must not be among the hits.
	addBox("area", 5)->Host().SetLayer(Layers::IgnoreRaycast);
	AddButton("button", AddCanvas("Screen", 0));
	engine.Frame(0.02f);

	std::vector<HitTest::Result> hits;
	HitTest::At(middle, hits);
	// Graphics come before the world, whose hits follow by distance. A trigger is hit like a solid
	// box.
	ASSERT_EQ(hits.size(), 3u);
	EXPECT_EQ(hits[0].object->Name(), "button");
	EXPECT_EQ(hits[1].object->Name(), "near");
	// The box is 1 deep around its centre at 10, so its front face lies at 9.5.
	EXPECT_NEAR(hits[1].distance, 9.5f, 0.01f);
	EXPECT_EQ(hits[2].object->Name(), "far");
}

TEST_F(CanvasTest, ARowSharesItsRoom) {
	std::unique_ptr<Template> made(Template::Parse(R"(
		Object 'Screen' { Canvas {},
			Object 'Row' { RectTransform { size = {420, 100} },
				HorizontalLayout { padding = { left = 10, right = 10 }, spacing = 10, alignment = 'Left',
					sizeWidth = true, spreadWidth = true },
				Object 'a' { Image {} }, Object 'b' { Image {}, LayoutElement { flexible = {2, 0} } },
				Object 'ignored' { Image {}, LayoutElement { ignored = true } },
				Object 'c' { Image {}, LayoutElement { minimum = {80, 0} } } } })",
												   "row.lua"));
	Ref<SceneObject> screen = made->Roots()[0]->Copy();
	engine.Frame(0.02f);
	auto areaOf = [&](std::string_view name) {
		Rect area = RectTransform::Of(*screen->Find(name)).ScreenArea();
		// Gives the left edge, measured from the middle of the screen, and the width, both rounded
		// so that they compare exactly.
		return std::pair{Round(area.x - middle.x), Round(area.width)};
	};
	// 380 less two gaps and the 80 that are asked for leave 300 to share in four parts.
	EXPECT_EQ(areaOf("a"), (std::pair{-200.0f, 75.0f}));
	// The parts are 75 each. "a" takes one and "b", with flexible 2, takes two. "c" gets one on
	// top of its minimum, 80 + 75. The row's left edge is at -210, so after the padding "a" starts
	// at -200, "b" at -200 + 75 + 10 and "c" at -115 + 150 + 10.
	EXPECT_EQ(areaOf("b"), (std::pair{-115.0f, 150.0f}));
	EXPECT_EQ(areaOf("c"), (std::pair{45.0f, 155.0f}));
	// Not laid out at all: it keeps its size of 100 in the centre and takes neither a part nor a
	// gap.
	EXPECT_EQ(areaOf("ignored"), (std::pair{-50.0f, 100.0f}));
}

TEST_F(CanvasTest, APanelStretchesBetweenItsBorders) {
	Texture& texture = *new Texture(64, 64);
	Sprite sprite(&texture, {0, 0, 64, 64}, {16, 8, 16, 8});
	Image& panel = AddButton("panel", AddCanvas("Screen", 0), {}, {200, 100});
	panel.SetSprite(&sprite);
	CanvasMesh mesh;
	panel.Draw(mesh);
	// Borders cut the panel into nine pieces of four vertices each.
	ASSERT_EQ(mesh.vertices.size(), 36u);
	// The inner corner of the first piece, 16 and 8 in from the lower left at (-100, -50). In the
	// texture the same corner lies at 16 / 64 and 8 / 64.
	EXPECT_EQ(mesh.vertices[2].position, (Vector2{-84, -42}));
	EXPECT_EQ(mesh.vertices[2].uv, (Vector2{0.25f, 0.125f}));

	// Too small for its borders, it keeps their shape.
	panel.Rectangle().SetSize({16, 100});
	// The check below reads vertex 2 by its index, so the first drawing has to be out of the mesh.
	mesh.Clear();
	panel.Draw(mesh);
	// Borders of 16 + 16 don't fit into a width of 16, so they are halved, and those of 8 are
	// halved too although the height has room: -8 + 8 and -50 + 4.
	EXPECT_EQ(mesh.vertices[2].position, (Vector2{0, -46}));
	Object::Delete(&texture);
}
