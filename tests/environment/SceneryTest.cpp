/*
 * Checks scenery that changes with the camera, distance or time: houses that fade before the
 * player, things that hide or grow far away, meshes that dissolve into simpler ones, and water
 * with reflections. Some tests play the game itself, while others parse a small Lua scene, copy
 * its roots into the world and step an engine. Several values ease in or are worked out during a
 * frame, so frames have to pass between a change and the look at its result. Tests that change the
 * shared Pipeline or Atmosphere settings put them back at the end.
 */
#include "engine/animation/Animator.h"
#include "engine/assets/Assets.h"
#include "engine/assets/Template.h"
#include "engine/base/Owned.h"
#include "engine/picture/Atmosphere.h"
#include "engine/picture/Camera.h"
#include "engine/picture/Material.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/picture/Particles.h"
#include "engine/picture/Pipeline.h"
#include "engine/picture/Properties.h"
#include "engine/picture/RenderScene.h"
#include "engine/picture/Texture.h"
#include "game/environment/scenery/DistanceBehaviours.h"
#include "game/environment/scenery/ObjectCullingGroup.h"
#include "game/environment/scenery/ObjectDitherManager.h"
#include "game/field/stage/StageObjectBase.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "tests/PlayedGame.h"

#include <gmock/gmock.h>

#include <algorithm>

using testing::ElementsAre;

namespace {

Owned<Template> Parse(std::string_view content) { return Owned<Template>(Template::Parse(content, "scenery.lua")); }

}

TEST(Dither, AHouseFadesWhileItHidesThePlayer) {
	PlayedGame game(FieldStart::Parse("at=54/0,flag=12"));
	// The smallest value among the parts of the house, or 1 when none of them is faded.
	const auto faintest = [] {
		float alpha = 1;
		for (const auto& part : World::FindObject("MyHousePos")->GetAllBelow<stage::StageObjectBase>()) {
			alpha = std::min(alpha, part->DitherValue(stage::StageObjectBase::CAMERA_DITHER_CHANNEL));
		}
		return alpha;
	};
	game.Seconds(1);
	PlayerManager::Instance()->Player()->SetPos({54, 2, -10}); // behind the player's house
	float before = 1;
	for (int frame = 0; frame < 100; frame++) {
		game.Frames(1);
		// Comparing frame with frame shows that the house fades in steps below 0.1; the check
		// after the loop shows how far it gets.
		EXPECT_GT(faintest(), before - 0.1f) << "it pops out of sight";
		before = faintest();
	}
	EXPECT_FLOAT_EQ(before, ObjectDitherManager::CAMERA_DITHER_VALUE);
	PlayerManager::Instance()->Player()->SetPos({54, 2, 0});
	game.Seconds(2);
	EXPECT_FLOAT_EQ(faintest(), 1);
}

TEST(Scenery, ChangesWithItsDistanceFromTheCamera) {
	PlayedGame game;
	const Owned<Template> content = Parse(R"(
		Object 'Eye' { tag = 'MainCamera', Camera {} }
		Object 'Things' {
			Object 'Lamps' { ObjectCullingGroup { targets = { 'Lamp' } }, Object 'Lamp' {} },
			Object 'Windows' { WindowCullingGroup { targets = { 'Pane' } }, Object 'Pane' {} },
			Object 'Tufts' { GrassMeshVisibilityController { distanceSqr = 1600 }, Object 'Tuft' {} },
			Object 'Marks' {
				ParticleSystem { color = '#FFFFFF80' },
				ObjectDistanceScale {
					scale = { minScale = 1, maxScale = 3, maxScaleDistance = 60 }, targets = { 'Mark' },
					alphas = { { particles = '.', maxChangeDistance = 60, endAlpha = 0 } },
				},
				Object 'Mark' { scale = {2, 2, 2} },
			},
			Object 'Beam' {
				Animator {},
				AnimatorEffectDistanceScale {
					scale = { minScale = 1, maxScale = 3, maxScaleDistance = 60 }, maxScaleY = 5, animators = { '.' },
				},
			},
			Object 'Steam' {
				ParticleSystem {},
				ParticleDistanceChange {
					maxScaleDistance = 60,
					settings = { {
						particles = '.', emissionRate = {{0, 2}, {1, 8}}, startSizeMin = {{0, 1}, {1, 2}},
						startSizeMax = {{0, 2}, {1, 4}},
					} },
				},
			},
			Object 'Board' { BillBoard {} },
		})");
	// The roots of a template aren't in the world; only their copies are found and updated.
	for (SceneObject* root : content->Roots()) root->Copy();
	SceneObject& things = PlayedGame::Find("Things");
	const auto steam = PlayedGame::Find("Steam").Get<ParticleSystem>();
	const auto marks = PlayedGame::Find("Marks").Get<ParticleSystem>();
	game.Frames(1);
	PlayedGame::Find("Beam").Get<AnimatorEffectDistanceScale>()->SetActive(true);
	game.Seconds(0.6f);
	// At 30 the scales are halfway to their limit of 60, and at 60 they reach it. The grass has a
	// squared distance of 1600, which is 40, so one distance lies on either side.
	for (const float distance : {30.0f, 60.0f}) {
		SCOPED_TRACE(distance);
		const bool isNear = distance < 40;
		things.SetPosition({0, 0, distance});
		game.Frames(2);
		for (const char* part : {"Lamps/Lamp", "Windows/Pane", "Tufts/Tuft"}) {
			EXPECT_EQ(things.FindPath(part)->IsActive(), isNear) << part;
		}
		// The mark's own scale of 2 is multiplied: by 2 halfway between 1 and 3, and by 3 at the
		// limit.
		EXPECT_FLOAT_EQ(things.FindPath("Marks/Mark")->LocalScale().x, isNear ? 4 : 6);
		// The colour's own alpha of 80 is about 0.5. It is reached at 60 and runs down to endAlpha
		// 0 towards the camera, so 30 gives 0.25.
		EXPECT_NEAR(marks->color.a, isNear ? 0.25f : 0.5f, 0.01f);
		// Width and depth follow the distance, while the height stands at maxScaleY both times.
		EXPECT_EQ(things.Find("Beam")->LocalScale(), (isNear ? Vector3{2, 5, 2} : Vector3{3, 5, 3}));
		// The curves are read at the share of 60 that has been reached: halfway from 2 to 8 is 5,
		// and halfway from 2 to 4 is 3.
		EXPECT_FLOAT_EQ(steam->rate, isNear ? 5 : 8);
		EXPECT_FLOAT_EQ(steam->size.to, isNear ? 3 : 4);
	}

	// Near again, then out of sight, and back.
	for (const float ahead : {20.0f, -20.0f}) {
		things.SetPosition({0, 0, ahead});
		game.Frames(2);
	}
	EXPECT_FALSE(things.FindPath("Windows/Pane")->IsActive());
	// Windows hide behind the camera's back, but lamps go by distance alone.
	EXPECT_TRUE(things.FindPath("Lamps/Lamp")->IsActive());
	things.SetPosition({10, -2, 20});
	game.Frames(2);
	EXPECT_TRUE(things.FindPath("Windows/Pane")->IsActive());
	// The camera is at the origin, so the way to it is (-10, 2, -20). The board ignores the height
	// and turns only about the upright axis, which leaves (-1, 0, -2).
	EXPECT_LT(Distance(things.Find("Board")->Forward(), Vector3(-1, 0, -2).Normalized()), 0.01f);

	const auto lamps = things.Find("Lamps")->Get<ObjectCullingGroup>();
	// Disabling the group hides its targets, however near they are.
	lamps->Disable();
	game.Frames(2);
	EXPECT_FALSE(things.FindPath("Lamps/Lamp")->IsActive());
	PlayedGame::Find("Beam").Get<AnimatorEffectDistanceScale>()->SetActive(false);
	EXPECT_FALSE(things.Find("Beam")->IsActive());
}

TEST(Scenery, CopiesDontMoveInStep) {
	PlayedGame game;
	const Owned<Template> cow = Parse(R"(
		Object 'Cow' { Animator { graph = 'Assets/animations/Animal.lua?{"Cow"}' }, RandomStartAnimation {} })");
	const Ref<SceneObject> first = cow->Roots()[0]->Copy(), second = cow->Roots()[0]->Copy();
	game.Frames(2);
	// Both copies come from one template and have lived through the same frames, so only the
	// random start can set them apart.
	EXPECT_GT(std::abs(first->Get<Animator>()->NormalizedTime() - second->Get<Animator>()->NormalizedTime()), 0.01f);
}

// The cells in which shade is found are a share of the whole house. When a roof grew narrower by a hair, the flowers
// before a window left a black blot on its pane.
TEST(Scenery, TheThatchedHouseHasCleanPanesAtAnyDistance) {
	const Engine engine({.picture = true, .width = 64, .height = 36}); // else nothing has any shade
	const Ref<Template> house = Assets::LoadNow<Template>("Assets/models/buildings/FarmerRoom.lua");
	const Ref<Mesh> near = house->Roots()[0]->GetBelow<MeshRenderer>()->GetMesh();
	// The fourth part of a corner's colour holds how open it is to the light, 255 being fully
	// open. Only the front of the panes is looked at, by corners whose normal points along z.
	const auto darkest = [](const Mesh& mesh) {
		int openness = 255;
		for (const Mesh::Section& section : mesh.sections) {
			if (!section.material || section.material->Name() != "Window") continue;
			for (int i = section.first; i < section.first + section.count; i++) {
				const Mesh::Vertex& corner = mesh.vertices[mesh.indices[i]];
				if (corner.normal.z > 0.9f) openness = std::min(openness, int(corner.color[3]));
			}
		}
		return openness;
	};
	EXPECT_GT(darkest(*near), 200);
	// The simpler mesh carries shade of its own, so it has to be looked at separately.
	EXPECT_GT(darkest(*near->coarse), 200) << "from afar";
}

// Something that loses its detail far away dissolves into its simpler shape.
TEST(Scenery, DetailFades) {
	Engine engine{{}};
	const Owned<Template> content = Parse(R"(
		Object 'Control' { LOD_Control { fadeTime = 0.5 } }
		Object 'Bush' { MeshRenderer { mesh = Shapes { coarse = 0.3, Sphere { radius = 1, color = '#408040' } } } })");
	for (SceneObject* root : content->Roots()) root->Copy();
	// Time passes first, then the bush is moved and the view is gathered, so the seconds belong to
	// the state the previous call left.
	const auto drawn = [&](float distance, float seconds) {
		engine.Frame(seconds);
		World::FindObject("Bush")->SetPosition({0, 0, distance});
		RenderScene::Current().Update();
		RenderScene::View view;
		RenderScene::Current().Find(view);
		std::vector<std::pair<bool, bool>> draws;
		for (const RenderScene::Draw& draw : view.opaque) draws.emplace_back(bool(draw.mesh->coarse), draw.fades);
		// The order of drawing doesn't matter here. Sorted, false comes before true, so the simple
		// shape stands before the dissolving one.
		std::ranges::sort(draws);
		return draws;
	};
	// The first value says that the mesh still has a coarser one, so it is the detailed shape; the
	// second says that it is dissolving.
	constexpr std::pair fine(true, false), dissolving(true, true), coarse(false, false);
	EXPECT_THAT(drawn(20, 0.1f), ElementsAre(fine));
	// The first look from afar still draws the detail; the change shows in the next one.
	EXPECT_THAT(drawn(40, 0.1f), ElementsAre(fine));
	EXPECT_THAT(drawn(40, 0.1f), ElementsAre(coarse, dissolving));
	// Half a second is the whole fadeTime, so the detailed shape is no longer drawn.
	EXPECT_THAT(drawn(40, 0.5f), ElementsAre(coarse));
	EXPECT_THAT(drawn(20, 0.1f), ElementsAre(coarse));
	EXPECT_THAT(drawn(20, 0.6f), ElementsAre(fine));
	// A frame in which no view is gathered, so the bush counts as unseen and the next look takes
	// the coarse shape at once.
	engine.Frame(0.1f);
	EXPECT_THAT(drawn(40, 0.1f), ElementsAre(coarse)) << "what has just come into view doesn't dissolve";
	// Reset by hand, so that the settings used here don't reach the next test.
	Pipeline::Current() = {};
}

TEST(Scenery, GrassOfNothingIsNone) {
	Engine engine{{}};
	const Owned<Template> content = Parse(R"(
		Object 'Grass' { GrassGeometryMeshGenerator { groups = {
			{}, { meshes = { { area = 'Spring' } } },
			{ meshes = { {}, { area = 'Summer', mesh = Shapes { Sphere { radius = 1, color = '#408040' } } } } },
		} } })");
	const auto generator = content->Roots()[0]->Get<GrassGeometryMeshGenerator>();
	// A group without meshes and one whose only entry has no mesh are both nothing. In the third,
	// the entry with a sphere is enough, despite the empty one beside it.
	EXPECT_TRUE(generator->groups[0].IsNull() && generator->groups[1].IsNull());
	EXPECT_FALSE(generator->groups[2].IsNull());
}

// Of four walls around a pond, one is white.
TEST(Scenery, WaterMirrorsWhatStandsBehindIt) {
	Engine engine{{.picture = true, .width = 64, .height = 64}};
	// Fog would tint the walls and blur the difference that is measured.
	Atmosphere::Current().fog = false;
	const Owned<Template> content = Parse(R"(
		local function Wall(yaw, color)
			return Object 'Wall' { rotation = {0, yaw, 0}, MeshRenderer { mesh = Shapes { floats = true,
				Box { size = {40, 60, 1}, at = {0, 0, 20}, color = color, material = 'Assets/materials/Unlit.lua' } } } }
		end
		Object 'Walls' { Wall(0, '#FFFFFF'), Wall(90, '#000000'), Wall(180, '#000000'), Wall(270, '#000000') }
		Object 'Pond' { layer = 'Water',
			MeshRenderer { mesh = Shapes { floats = true,
				Box { size = {8, 0.2, 8}, color = '#990000', material = 'Assets/materials/LandWater.lua' } } },
			Object 'Reflection' { position = {0, 1, 0},
				ReflectionProbeBake { boxSize = {50, 50, 50}, cullingMask = { 'Default' } } },
		}
		Object 'Eye' { Camera {} }
	)");
	const Ref<SceneObject> walls = content->Roots()[0]->Copy();
	const Ref<SceneObject> pond = content->Roots()[1]->Copy();
	const Ref<Camera> camera = content->Roots()[2]->Copy()->Get<Camera>();
	RenderTexture target(64, 64);
	// Puts the camera before the pond, looking the way of yaw and down at the middle, so the water
	// there mirrors the wall at that yaw.
	const auto brightness = [&](float yaw) {
		camera->Host().SetPosition(Quaternion::Euler({0, yaw, 0}) * Vector3{0, 2, -5});
		camera->Host().LookAt({0, 0, 0});
		camera->RenderInto(target);
		std::vector<std::uint8_t> pixels;
		target.ReadPixels(pixels);
		// Row 32, column 32 of a picture 64 wide, with four bytes to a pixel: the first byte in
		// the middle, where the camera looks at the pond.
		return int(pixels[(32 * 64 + 32) * 4]);
	};
	for (const float white : {0.0f, 90.0f, 180.0f, 270.0f}) {
		// The white wall stands at yaw 0 within the group, so turning the group by an angle puts
		// it at that angle.
		walls->SetEulerAngles({0, white, 0});
		for (int frame = 0; frame < 70; frame++) engine.Frame(0.05f); // a picture has been taken and has faded in
		for (const float away : {90.0f, 180.0f, 270.0f}) {
			EXPECT_GT(brightness(white), brightness(white + away) + 50) << white << " and " << away;
		}
	}
	float before = GlobalProperties().GetFloat("_reflectionBlend");
	for (int frame = 0; frame < 40; frame++) {
		engine.Frame(0.05f);
		const float blend = GlobalProperties().GetFloat("_reflectionBlend");
		// The blend grows by 0.05 in a frame of 0.05 seconds and starts again at 1, so 0.97 is
		// followed by 0.02. Forty frames take it round twice.
		EXPECT_NEAR(blend, std::fmod(before + 0.05f, 1), 0.001f);
		before = blend;
	}
	walls->SetEulerAngles({0, 0, 0});
	GlobalProperties().SetVector("_Sun_Direction", {0, -1, 0, 0});
	// Seven frames are only 0.35 seconds, less than one round of the blend, so the jump of the sun
	// has to bring a new picture sooner than usual.
	for (int frame = 0; frame < 7; frame++) engine.Frame(0.05f);
	EXPECT_GT(brightness(0), brightness(180) + 50) << "after a leap in time";
	pond->SetActive(false);
	// A size of zero takes effect at once, without another frame, so a pond that is hidden leaves
	// no reflection behind.
	EXPECT_EQ(GlobalProperties().GetVector("_reflectionSize").x, 0);
	Atmosphere::Current() = {};
}
