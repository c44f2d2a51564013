/*
 * Builds land, meshes and materials from short content texts and checks what comes out: heights,
 * scattered places, ray hits, coarse meshes and colours. Value parses a single value, while Make
 * turns a template into a live object. The land tests share one meadow and need no engine; the
 * others start an engine of their own before they make anything.
 */
#include "engine/land/Land.h"

#include "engine/Engine.h"
#include "engine/assets/ContentValue.h"
#include "engine/assets/Template.h"
#include "engine/base/Owned.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/picture/Material.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/picture/RenderScene.h"
#include "engine/picture/shapes/ColorSlots.h"

#include <gtest/gtest.h>

namespace {

ContentValue Value(const std::string& text) { return ContentFile::Parse(text, "test.lua").at(0); }

// The template is freed on return; what the caller gets is a copy of its first object.
Ref<SceneObject> Make(const std::string& text) {
	const Owned<Template> content(Template::Parse(text, "test.lua"));
	return content->Roots()[0]->Copy();
}

// A meadow with a ramp up to a plateau, a pond, and two roads that cross.
const Land& Meadow() {
	// Built on first use and then shared, which works because it is constant. The third number of
	// a point in a Level line is the height there, so the ramp climbs from 2 to 6.
	static const Land land(Value(R"(Land { box = {-20, -20, 20, 20}, height = 2,
		Level { box = {-20, -20, 20, -10}, height = 6 },
		Level { line = {{10, 0, 2}, {10, -10, 6}}, width = 3 },
		Open { box = {-18, -18, 18, 18} },
		Water { circle = {-10, 10, 4}, height = 1.5, depth = 1 },
		Path { line = {{-20, 0}, {20, 0}}, width = 2 }, Path { line = {{0, -8}, {0, 20}}, width = 2 },
	})"));
	return land;
}

}

TEST(LandTest, StepsShapeTheGround) {
	// The ramp is at 4 halfway up. The pond's bottom is its height less its depth, 1.5 - 1 = 0.5,
	// and its shore, 4 from the centre, is level with the water. Far outside the box the height at
	// the border goes on.
	const std::pair<Vector2, float> heights[] = {
		{{3, 3}, 2}, {{0, -15}, 6}, {{10, -5}, 4}, {{-10, 10}, 0.5f}, {{-6, 10}, 1.5f}, {{500, 5}, 2},
	};
	for (const auto& [place, height] : heights)
		EXPECT_NEAR(Meadow().HeightAt(place), height, 0.01f) << place.x << ", " << place.y;
	// These values are negative inside an area and positive outside. At (0.9, 0.9) both roads, 1
	// wide to each side, cover the spot.
	EXPECT_GT(Meadow().SpotAt({-10, 10}).open, 0) << "nobody walks into the pond";
	EXPECT_LT(Meadow().SpotAt({0.9f, 0.9f}).path, 0) << "the roads are one where they cross";
}

TEST(LandTest, WhatIsScatteredKeepsOffRoadsWaterAndCliffs) {
	const std::vector<Vector3> places =
		Meadow().Scatter(Value("Wish { box = {-20, -20, 20, 20}, count = 300, margin = 0.5, spacing = 1 }"));
	ASSERT_EQ(places.size(), 300u);
	for (Vector3 place : places) {
		// Half the road's width and the margin make 1 + 0.5 = 1.5, and for the pond 4 + 0.5 = 4.5.
		// The limits are a little lower to allow for rounding.
		EXPECT_GT(std::abs(place.z), 1.45f);
		EXPECT_GT(Distance(place.Flat(), {-10, 0, 10}), 4.45f);
		EXPECT_FLOAT_EQ(place.y, Meadow().HeightAt({place.x, place.z}));
		// The one place closer than 1 is the place itself.
		EXPECT_EQ(std::ranges::count_if(places, [&](Vector3 other) { return Distance(other, place) < 1; }), 1);
	}
	// This circle lies wholly in the pond, so there is no room for even one. That is an error and
	// not a shorter list.
	EXPECT_THROW(Meadow().Scatter(Value("Wish { circle = {-10, 10, 3}, count = 1 }")), std::runtime_error);
}

TEST(SolidShapesTest, WalkersMeetTheSolidShapesAndEveryCollider) {
	Engine engine({});
	Make(R"(Object 'Yard' { MeshCollider {}, BoxCollider { center = {6, 0, 0} }, BoxCollider { center = {8, 0, 0} },
		MeshRenderer { mesh = Shapes {
			Box { size = {1, 1, 1} },
			Box { size = {1, 1, 1}, at = {2, 0, 0}, solid = true },
			Cylinder { radius = 0.5, height = 1, at = {4, -0.5, 0}, solid = true, hidden = true },
		} } })");
	// Each ray runs along z at its own x. The box at 0 isn't solid and lets it through, the hidden
	// cylinder at 4 stops it, and both box colliders of the object count, not just the first.
	for (const auto& [x, isSolid] : {std::pair{0, false}, {2, true}, {4, true}, {6, true}, {8, true}})
		EXPECT_EQ(Physics::Raycast({float(x), 0, -5}, Vector3::Forward).has_value(), isSolid) << x;
}

TEST(CoarseMeshTest, KeepsTheFormWithAFractionOfTheTriangles) {
	Engine engine({});
	const Ref<Mesh> fine =
		Make("Object 'Ball' { MeshRenderer { mesh = Shapes { coarse = 0.5, Sphere { radius = 1, detail = 12 } } } }")
			->Get<MeshRenderer>()
			->GetMesh();
	// The coarse mesh has less than a sixth of the triangles, and yet its height stays within 0.15
	// of the radius.
	EXPECT_LT(fine->coarse->indices.size() * 6, fine->indices.size());
	EXPECT_NEAR(fine->coarse->LocalBounds().extents.y, 1, 0.15f);
}

TEST(CoarseMeshTest, MayHaveShapesOfItsOwn) {
	Engine engine({});
	const Ref<Mesh> ball = Make(R"(Object 'Ball' { MeshRenderer { mesh = Shapes {
		coarse = Shapes { from = 20, Box { size = {2, 2, 2}, round = 0, fineness = 2 } }, Sphere { radius = 1 } } } })")
							   ->Get<MeshRenderer>()
							   ->GetMesh();
	// A box without rounding has 6 sides of 2 triangles with 3 indices each, 36 in all.
	EXPECT_EQ(ball->coarse->indices.size(), 36);
	EXPECT_EQ(ball->coarseFrom, 20);
	EXPECT_ANY_THROW(Make(R"(Object 'Ball' { MeshRenderer { mesh = Shapes { coarse = Shapes {}, Sphere {} } } })"))
		<< "it has no section for the ball's material";
}

TEST(CoarseMeshTest, IsWhatFarInstancesShow) {
	Engine engine({});
	Make(R"(Object 'Field' { InstanceRenderer { farthest = 45,
		mesh = Shapes { coarse = Shapes { from = 20, Box { size = {1, 1, 1} } }, Sphere { radius = 1, detail = 9 } },
		instances = { { at = {0, 0, 5} }, { at = {0, 0, 30} }, { at = {6, 0, 30} }, { at = {0, 0, 60} } } } })");
	RenderScene::View view{};
	RenderScene::Current().Find(view);
	ASSERT_EQ(view.opaque.size(), 2);
	// The instance at 60 is beyond the farthest 45 and drops out. Of the other three, the one at 5
	// is drawn fine and the two at about 30 coarse, since that starts at 20.
	EXPECT_EQ(view.opaque[0].count + view.opaque[1].count, 3);
	for (const RenderScene::Draw& draw : view.opaque)
		EXPECT_EQ(draw.count, draw.mesh->coarse ? 1 : 2) << "the mesh that has a coarse one is the fine one";
}

TEST(ColorSlotsTest, OwnSlotsBelongToTheirMaterialAndSharedOnesToAll) {
	Engine engine({});
	const Color red = {1, 0, 0, 1};
	// Copies, so that the own colours don't end up on the default material that others use.
	const Owned<Material> one(Material::Default()->Copy()), other(Material::Default()->Copy());
	const Color usualSkin = ColorSlots::Get("skin").light;
	ColorSlots::SetOwn(*one, "hair", Tones::Of(red));
	ColorSlots::SetShared("leaf", Tones::Of(red));
	EXPECT_EQ(ColorSlots::Get("hair", one.get()).light, red);
	EXPECT_EQ(ColorSlots::Get("skin", one.get()).light, usualSkin);
	EXPECT_NE(ColorSlots::Get("hair", other.get()).light, red);
	EXPECT_EQ(ColorSlots::Get("leaf", other.get()).light, red);
	// A slot is either own or shared: hair belongs to single materials, so it can't be set for
	// all.
	EXPECT_THROW(ColorSlots::SetShared("hair", {}), std::exception);
}
