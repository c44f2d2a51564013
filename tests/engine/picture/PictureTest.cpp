/*
 * Checks what the picture part answers, both with and without drawing. The silent fixture runs an
 * engine without a picture, where properties, cameras, particles and image files still have to
 * give their values; the drawn one renders a square into a small texture and reads its pixels back
 * through Seen. Scenes are short content texts that Make turns into objects. Pipeline::Current()
 * is reached from everywhere, so tests that change it put it back at their end.
 */
#include "engine/picture/Picture.h"

#include "engine/Engine.h"
#include "engine/assets/Assets.h"
#include "engine/assets/Template.h"
#include "engine/base/Log.h"
#include "engine/base/Owned.h"
#include "engine/picture/Atmosphere.h"
#include "engine/picture/Camera.h"
#include "engine/picture/ImageFile.h"
#include "engine/picture/Instances.h"
#include "engine/picture/Light.h"
#include "engine/picture/Material.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/picture/Painter.h"
#include "engine/picture/Particles.h"
#include "engine/picture/Pipeline.h"
#include "engine/world/Layers.h"
#include "engine/world/World.h"
#include "tests/TestFolder.h"

#include <gmock/gmock.h>
#include <webp/encode.h>

#include <filesystem>
#include <fstream>

using testing::HasSubstr;

namespace {

Ref<SceneObject> Make(const std::string& text) {
	// The template goes away at the end of the function; the copy of its first root has to live
	// without it. The text must hold at least one object.
	std::unique_ptr<Template, ObjectDeleter> content(Template::Parse(text, "test.lua"));
	return content->Roots()[0]->Copy();
}

std::string ErrorOf(const std::string& text) {
	try {
		Make(text);
	} catch (const std::exception& error) {
		return error.what();
	}
	// Matches none of the expected messages, so a mistake that passes unnoticed fails the
	// comparison.
	return "no error";
}

// Without a picture, all that the game can ask answers the same.
class SilentPictureTest : public testing::Test {
protected:
	Engine engine{{}};
};

// A white square ahead of a camera that draws 64 by 64 pixels.
class DrawnPictureTest : public testing::Test {
protected:
	DrawnPictureTest() {
		camera = Make("Object 'Eye' { position = {0, 0, -5}, Camera { clear = 'Color', background = '#0000FF' } }")
					 ->Get<Camera>();
		camera->SetTarget(&target);
		square = Make(R"(Object 'Square' { MeshRenderer { mesh = Shapes { floats = true,
			Box { size = {1, 1, 0.1} } } } })")
					 ->Get<MeshRenderer>();
		square->SetMaterial(0, &plain);
		// Fog would tint the square, and the tests compare exact colours.
		Atmosphere::Current().fog = false;
	}

	// At a place of the target, 0 to 1.
	Color Seen(float x = 0.5f, float y = 0.5f) {
		// Draws anew for each question, so a change made just before is already in the picture.
		camera->Render();
		std::vector<std::uint8_t> pixels;
		target.ReadPixels(pixels);
		// Four bytes a pixel, 64 pixels a row. The middle gives column and row 31, so the byte at
		// (31 * 64 + 31) * 4 = 8060. Multiplying by 63 keeps a place of 1 inside the picture.
		const std::uint8_t* p = &pixels[(std::size_t(y * 63) * 64 + std::size_t(x * 63)) * 4];
		return {float(p[0]) / 255, float(p[1]) / 255, float(p[2]) / 255, float(p[3]) / 255};
	}

	// The engine comes before the texture and the material, so it is there when they are made and
	// is destroyed after them.
	Engine engine{{.picture = true, .width = 64, .height = 64}};
	RenderTexture target{64, 64};
	Material plain{"Unlit"};
	Ref<Camera> camera;
	Ref<MeshRenderer> square;
};

// The same as the camera's background, so a pixel of another colour means that something was drawn
// there.
constexpr Color blue = {0, 0, 1, 1};

}

TEST_F(SilentPictureTest, ValuesThatWereSetReadBack) {
	GlobalProperties().SetVector("_windDirection", {1, 2, 3, 0});
	EXPECT_EQ(GlobalProperties().GetVector("_windDirection"), (Vector4{1, 2, 3, 0}));
	// Too large for a float to hold exactly, so it reads back right only if it is kept as a whole
	// number.
	GlobalProperties().SetInt("_seed", 123456789);
	EXPECT_EQ(GlobalProperties().GetInt("_seed"), 123456789);
	EXPECT_EQ(GlobalProperties().GetFloat("_neverSet"), 0);

	Material water("Water");
	EXPECT_TRUE(water.HasProperty("_flow")) << "the shader reads it";
	EXPECT_TRUE(water.HasProperty("_alphaFade")) << "every surface can fade";
	EXPECT_FALSE(water.HasProperty("_mood"));
	water.SetFloat("_mood", 1);
	EXPECT_TRUE(water.HasProperty("_mood"));
}

TEST_F(SilentPictureTest, RenderersShareAMaterialUntilTheyOwnOne) {
	Ref<MeshRenderer> a =
		Make("Object 'A' { MeshRenderer { mesh = Shapes { Sphere { radius = 1 } } } }")->Get<MeshRenderer>();
	// A copy shares mesh and material with its original.
	Ref<MeshRenderer> b = a->Host().Copy()->Get<MeshRenderer>();
	EXPECT_EQ(a->GetMesh(), b->GetMesh());
	EXPECT_EQ(a->SharedMaterial(), b->SharedMaterial());

	// The first call makes a copy for this renderer, and later ones give the same copy. The other
	// renderer keeps the shared one unchanged.
	Ref<Material> own = a->OwnMaterial();
	own->SetFloat("_alphaFade", 0.5f);
	EXPECT_EQ(a->OwnMaterial(), own) << "only one copy";
	EXPECT_EQ(a->SharedMaterial(), own);
	EXPECT_FALSE(b->SharedMaterial()->Has("_alphaFade"));
	// Putting the shared material back on frees the copy, and the reference to it becomes empty.
	a->SetMaterial(0, b->SharedMaterial());
	EXPECT_FALSE(own) << "nobody wears it any more";
}

TEST_F(SilentPictureTest, CamerasKnowWhatTheySee) {
	Ref<Camera> camera =
		Make("Object 'Eye' { position = {1, 2, 3}, rotation = {0, 90, 0}, Camera { fieldOfView = 60 } }")
			->Get<Camera>();
	// Turned by 90 degrees the camera looks along x, which makes smaller z its right. The point
	// ahead is 10 m away, and that depth is the third number on the screen.
	Vector3 ahead = {11, 2, 3}, right = {11, 2, 2};
	EXPECT_LT(Distance(camera->WorldToScreen(ahead), {960, 540, 10}), 1e-3f);
	EXPECT_GT(camera->WorldToScreen(right).x, 961) << "x grows to the right";
	EXPECT_GT(camera->WorldToScreen(ahead + Vector3::Up).y, 541) << "y grows upwards";
	EXPECT_LT(Distance(camera->ScreenToWorld(camera->WorldToScreen(right)), right), 1e-3f);
	// The upper left corner of a picture of 1920 by 1080. Half the height is tan(30°) and the half
	// diagonal hypot(1, 16 / 9) times that, which makes about 49.7 degrees from the middle.
	Ray ray = camera->ScreenRay({0, 1080});
	EXPECT_NEAR(Angle(ray.direction, Vector3::Right),
				std::atan(std::tan(Pi / 6) * std::hypot(1, 16 / 9.0f)) * RadiansToDegrees, 0.01f);

	Ref<MeshRenderer> ball =
		Make("Object 'Ball' { position = {9, 2, 3}, MeshRenderer { mesh = Shapes { Sphere { radius = 1 } } } }")
			->Get<MeshRenderer>();
	EXPECT_TRUE(ball->IsSeen());
	// Now behind the camera.
	ball->Host().SetPosition({-5, 2, 3});
	EXPECT_FALSE(ball->IsSeen());
	ball->SetWorldBounds({{9, 2, 3}, Vector3::One});
	EXPECT_TRUE(ball->IsSeen()) << "the set box stays where it is";
	// Leaves out layer 0, which the ball is on, so its box no longer helps.
	camera->SetLayers(~1u);
	EXPECT_FALSE(ball->IsSeen());

	RenderTexture target(8, 4);
	camera->RenderInto(target);
	std::vector<std::uint8_t> pixels;
	// Even without a picture the texture gives pixels in full number, so code that reads them
	// needs no case of its own.
	EXPECT_TRUE(target.ReadPixels(pixels));
	EXPECT_EQ(pixels.size(), 8 * 4 * 4);
	EXPECT_FALSE(engine.SavePicture(TestFolder() + "none.png"));
}

TEST_F(SilentPictureTest, ParticlesLiveTheirTime) {
	Ref<ParticleSystem> sparks =
		Make(
			R"(Object 'Sparks' { ParticleSystem { playOnAwake = false, loop = false, duration = 1, rate = 0, life = 0.5,
		bursts = { {time = 0.2, count = 5}, {time = 0.6, count = 7} } } })")
			->Get<ParticleSystem>();
	auto wait = [&](float seconds) {
		// Frames of 0.05 s, twenty to the second.
		for (int i = 0; i < RoundToInt(seconds * 20); i++) engine.Frame(0.05f);
	};
	// It doesn't play by itself, so nothing has come out yet.
	wait(0.5f);
	EXPECT_FALSE(sparks->IsAlive());
	sparks->Play();
	wait(0.3f);
	EXPECT_EQ(sparks->Count(), 5);
	// At 0.75 s the five from 0.2 are past their life of 0.5 s, and the seven from 0.6 are there.
	wait(0.45f);
	EXPECT_TRUE(sparks->IsPlaying());
	EXPECT_EQ(sparks->Count(), 7) << "the first have gone";
	// The single round ended at 1 s and the last particles at 1.1.
	wait(1);
	EXPECT_FALSE(sparks->IsPlaying());
	EXPECT_FALSE(sparks->IsAlive());

	sparks->loop = true;
	// Ten rounds of 1 s and 0.3 of the next: its first burst is out, and the seven of the round
	// before ended at 10.1. Afterwards the system stands still at that moment.
	sparks->Simulate(10.3f);
	EXPECT_EQ(sparks->Count(), 5) << "in the eleventh round";
	EXPECT_TRUE(sparks->IsPaused());
	// Stopped this way it also drops the particles that are still alive.
	sparks->Stop(true, true);
	EXPECT_FALSE(sparks->IsAlive());
}

TEST_F(SilentPictureTest, MistakesInShapesNameTheirPlace) {
	struct {
		const char* shapes;
		const char* error;
	} cases[] = {
		{"Boks { size = {1, 1, 1} }", "test.lua:1: no such shape: Boks"},
		{"Box { sise = {1, 1, 1} }", "Box has no 'sise'"},
		{"Sphere {}", "Sphere needs its radius"},
		{"Box { size = {1, 1, 1}, color = 'red' }", "a colour like"},
		{"Sphere { radius = 1, detail = 3 }, Blend 'Wide' { Sphere { radius = 2, detail = 4 } }",
		 "'Wide' has other points"},
	};
	for (const auto& one : cases) {
		EXPECT_THAT(ErrorOf("Object 'A' { MeshRenderer { mesh = Shapes { " + std::string(one.shapes) + " } } }"),
					HasSubstr(one.error));
	}
}

TEST_F(DrawnPictureTest, PicturesThatNobodySeesAreReadAgainWhenTheyAreWanted) {
	const Ref<Texture> heart = Assets::LoadNow<Texture>("Assets/ui/icons/Heart.png");
	const auto draw = [&] {
		std::vector<std::uint8_t> pixels;
		// Drawing the texture counts as seeing it, and the time until it may be freed starts
		// again.
		Picture::Copy(*heart, target);
		target.ReadPixels(pixels);
		return pixels;
	};
	const auto staysFor = [&](int seconds) {
		// Lets this many seconds pass in frames of 0.1 s; the texture isn't drawn meanwhile.
		engine.Run(seconds * 10, 0.1f);
		Texture::FreeUnseen();
		int pixelsToRead = 0;
		return heart->IsAtHand(pixelsToRead);
	};
	const std::vector<std::uint8_t> first = draw();
	EXPECT_TRUE(staysFor(590));
	draw();
	EXPECT_TRUE(staysFor(590));
	// With the 590 seconds before, it has now gone unseen for 610, which is too long. The next
	// draw reads it again and must give the same pixels.
	EXPECT_FALSE(staysFor(20));
	EXPECT_EQ(draw(), first);
}

TEST_F(DrawnPictureTest, BlocksColourAndFadeASingleObject) {
	EXPECT_EQ(Seen(), Color::White);
	EXPECT_EQ(Seen(0.1f, 0.1f), blue);

	// A copy of the renderer's values: changes count only once the block is set again. They stay
	// with this renderer and leave the shared material as it was.
	Properties block = square->PropertyBlock();
	block.SetColor("_color", {1, 0, 0, 1});
	square->SetPropertyBlock(block);
	EXPECT_EQ(Seen(), (Color{1, 0, 0, 1}));
	EXPECT_FALSE(plain.Has("_color"));

	block.SetFloat("_alphaFade", 0);
	square->SetPropertyBlock(block);
	EXPECT_EQ(Seen(), blue);

	// Half of the pixels, evenly spread.
	block.SetFloat("_alphaFade", 0.5f);
	square->SetPropertyBlock(block);
	int shown = 0;
	// Ten by ten samples about one pixel apart, from the middle of the square. Fading drops whole
	// pixels instead of mixing colours, so about half of them are still blue.
	for (int i = 0; i < 100; i++) shown += Seen(0.45f + float(i % 10) * 0.016f, 0.45f + float(i / 10) * 0.016f) != blue;
	EXPECT_NEAR(shown, 50, 12);
}

TEST_F(DrawnPictureTest, FarTransparentThingsLieBelowNearOnes) {
	plain.SetBlending(Material::Blend::Transparent);
	// The farther square is made second, so drawing in the order of making would give the wrong
	// mixture.
	Ref<MeshRenderer> behind = square->Host().Copy(Vector3{0, 0, 2}, Quaternion::Identity)->Get<MeshRenderer>();
	Properties red, green;
	red.SetColor("_color", {1, 0, 0, 0.5f});
	green.SetColor("_color", {0, 1, 0, 0.5f});
	square->SetPropertyBlock(red);
	behind->SetPropertyBlock(green);
	Color seen = Seen();
	// Green over blue gives (0, 0.5, 0.5), and red over that (0.5, 0.25, 0.25). In the wrong order
	// red and green would change places.
	EXPECT_NEAR(seen.r, 0.5f, 0.02f);
	EXPECT_NEAR(seen.g, 0.25f, 0.02f);
	EXPECT_NEAR(seen.b, 0.25f, 0.02f);
}

TEST_F(DrawnPictureTest, OpaqueAndTransparentThingsHaveTheirOwnLayers) {
	Pipeline::Current().transparentLayers = 0;
	EXPECT_NE(Seen(), blue);
	plain.SetBlending(Material::Blend::Transparent);
	EXPECT_EQ(Seen(), blue);

	// A whole new set of values, so the transparent layers are back as well.
	Pipeline::Current() = {.opaqueLayers = 0};
	EXPECT_NE(Seen(), blue);
	plain.SetBlending(Material::Blend::Opaque);
	EXPECT_EQ(Seen(), blue);
	Pipeline::Current() = {};
}

TEST_F(DrawnPictureTest, FacesBlendTowardsTheirExpressions) {
	Ref<MeshRenderer> face =
		Make(
			R"(Object 'Face' { position = {0, 0, -1}, MeshRenderer { mesh = Shapes { floats = true, Box { size = {0.1, 0.1, 0.1}, color = '#00FF00' },
		Blend 'Surprise' { Box { size = {4, 4, 0.1}, round = 0.025, fineness = 10, color = '#00FF00' } } } } })")
			->Get<MeshRenderer>();
	face->SetMaterial(0, &plain);
	// The small box doesn't reach this place; the expression's large one covers it.
	EXPECT_EQ(Seen(0.2f, 0.2f), blue);
	face->SetBlendWeight("Surprise", 100);
	EXPECT_EQ(Seen(0.2f, 0.2f), (Color{0, 1, 0, 1}));
	face->SetBlendWeight("Surprise", 0);
	EXPECT_EQ(Seen(0.2f, 0.2f), blue);
	EXPECT_THROW(face->SetBlendWeight("Anger", 1), std::exception);

	// Holds on to the mesh without being drawn itself.
	const Ref<SceneObject> keepsTheMesh = face->Host().Copy();
	keepsTheMesh->SetActive(false);
	Properties ownLook;
	ownLook.SetFloat("_mood", 1);
	face->SetPropertyBlock(ownLook);
	face->SetBlendWeight("Surprise", 100);
	EXPECT_NE(Seen(0.2f, 0.2f), blue);
	// Setting a mesh, even the same one, puts the expressions back to nothing.
	face->SetMesh(face->GetMesh());
	EXPECT_EQ(Seen(0.2f, 0.2f), blue) << "a new face has no expression yet";
}

TEST_F(DrawnPictureTest, TheSunThrowsShadows) {
	Make("Object 'Sun' { rotation = {45, 0, 0}, Light { kind = 'Sun', intensity = 1 } }");
	Make("Object 'Floor' { position = {0, -1, 0}, MeshRenderer { mesh = Shapes { Ground { size = {20, 20}, color = "
		 "'#808080' } } } }");
	// The square is 3 m above the floor and the light falls at 45 degrees.
	square->Host().SetPosition({0, 2, 0}); // its shadow falls three metres behind it
	camera->Host().SetPosition({3, 6, -6});
	camera->Host().LookAt({0, -1, 3});
	auto groundAt = [&](float x, float z) {
		// Seen takes places of the picture from 0 to 1, which the viewport gives for a point of
		// the floor.
		Vector3 place = camera->WorldToViewport({x, -1, z});
		return Seen(place.x, place.y).g;
	};
	// Both places lie at the same depth, one in the shadow and one beside it.
	EXPECT_LT(groundAt(0, 3), groundAt(2, 3) * 0.85f);

	Pipeline::Current().qualityLevel = Pipeline::Low;
	EXPECT_NEAR(groundAt(0, 3), groundAt(2, 3), 0.02f) << "low quality does without shadow maps";
	Pipeline::Current() = {};
}

TEST_F(DrawnPictureTest, ASpotShinesIntoItsCone) {
	// Without light from the sky, what is bright is lit by the lamp.
	Atmosphere::Current().ambientSky = Atmosphere::Current().ambientEquator = Color::Black;
	Light::SetLampLimit(1);
	Material lit("Lit");
	square->SetMaterial(0, &lit);
	square->Host().SetLocalScale({3, 3, 1});
	const Ref<Light> lamp = Make("Object 'Lamp' { position = {0, 0, -3}, Light { range = 20 } }")->Get<Light>();
	// A lamp that shines all round lights the middle and the side nearly alike.
	EXPECT_NEAR(Seen(0.5f, 0.5f).g, Seen(0.2f, 0.5f).g, 0.15f);
	lamp->kind = Light::Kind::Spot;
	// The cone is 15 degrees to each side, about 0.8 m on a square 3 m before the lamp; the side
	// of the widened square stays dark.
	lamp->spotAngle = 30;
	EXPECT_GT(Seen(0.5f, 0.5f).g, 0.5f);
	EXPECT_LT(Seen(0.2f, 0.5f).g, 0.05f);
	// Turned round, the lamp shines away from the square.
	lamp->Host().SetEulerAngles({0, 180, 0});
	EXPECT_LT(Seen(0.5f, 0.5f).g, 0.05f);
}

TEST_F(DrawnPictureTest, TheWindBendsWhatGrowsAndLeavesItsFoot) {
	square->Host().SetActive(false);
	// The fineness cuts the reed into short pieces, so it has points along its height that can
	// bend.
	Make(R"(Object 'Reed' { position = {0, -1, 0}, MeshRenderer { mesh = Shapes { floats = true,
		Group { sway = 1, Box { size = {0.3, 2, 0.1}, at = {0, 1, 0}, fineness = 0.2 } } } } })")
		->Get<MeshRenderer>()
		->SetMaterial(0, &plain);
	const auto reedAt = [&](float x, float height) {
		// Heights count from the foot, which stands at y = -1.
		const Vector3 place = camera->WorldToViewport({x, height - 1, 0});
		return Seen(place.x, place.y) != blue;
	};
	EXPECT_TRUE(reedAt(0, 1.9f));
	// The reed is 0.15 m wide to each side, so 0.3 is beside it until the wind bends its top over
	// there.
	EXPECT_FALSE(reedAt(0.3f, 1.9f));
	GlobalProperties().SetVector("_windDirection", {1, 0, 0, 0});
	GlobalProperties().SetFloat("_windFelt", 1);
	EXPECT_TRUE(reedAt(0.3f, 1.9f));
	EXPECT_FALSE(reedAt(0, 1.9f));
	EXPECT_TRUE(reedAt(0, 0.1f));
}

// One that doesn't compile is an error in the log.
TEST_F(DrawnPictureTest, AllShadersCompileBeforeTheyAreNeeded) {
	for (const int quality : {Pipeline::Full, Pipeline::Low}) {
		Pipeline::Current().qualityLevel = quality;
		Task<> preparing = Picture::PrepareShaders();
		int frames = 0;
		// The limit ends the loop if the preparation never gets done.
		for (; !preparing.IsDone() && frames < 1000; frames++) engine.Frame(0.02f);
		EXPECT_GT(frames, 15) << "one after each frame";
		EXPECT_LT(frames, 100);
		preparing.await_resume(); // throws what went wrong
	}
	Pipeline::Current() = {};
}

TEST_F(SilentPictureTest, PicturesAreMeasuredWithoutReadingThem) {
	std::vector<std::uint8_t> pixels(5 * 3 * 4, 255);
	// Rows are kept from the bottom up, so this is the red of the fifth pixel in the lowest row. A
	// single odd corner shows whether a reader turns the picture over.
	pixels[4 * 4] = 0; // the lower right corner lacks its red
	std::string png = TestFolder() + "five.png", webp = TestFolder() + "five.webp", svg = TestFolder() + "five.svg";
	ASSERT_TRUE(ImageFile::Write(png, 5, 3, pixels));
	std::uint8_t* encoded = nullptr;
	// The encoder takes the top row first, so the three rows are put in reverse order.
	std::vector<std::uint8_t> topDown(pixels.begin() + 5 * 2 * 4, pixels.end());
	topDown.insert(topDown.end(), pixels.begin() + 5 * 4, pixels.begin() + 5 * 2 * 4);
	topDown.insert(topDown.end(), pixels.begin(), pixels.begin() + 5 * 4);
	// Lossless, as the pixels must come back exactly. The encoder allocates the result, which
	// WebPFree gives back.
	std::size_t size = WebPEncodeLosslessRGBA(topDown.data(), 5, 3, 5 * 4, &encoded);
	std::ofstream(webp, std::ios::binary).write(reinterpret_cast<char*>(encoded), std::streamsize(size));
	WebPFree(encoded);
	std::ofstream(svg)
		<< R"(<svg viewBox="0 0 5 3" data-border="1 1 2 1"><rect width="5" height="3" fill="#fff"/></svg>)";

	for (const std::string& path : {png, webp}) {
		std::optional<ImageFile::Info> info = ImageFile::Look(path);
		ASSERT_TRUE(info) << path;
		EXPECT_EQ(info->width, 5);
		EXPECT_EQ(info->height, 3);
		EXPECT_EQ(ImageFile::Read(path, 5, 3), pixels) << path;
	}
	std::optional<ImageFile::Info> drawing = ImageFile::Look(svg);
	ASSERT_TRUE(drawing);
	EXPECT_EQ(drawing->shownWidth, 5);
	EXPECT_EQ(drawing->border[2], 2);
	// A drawing has no pixels of its own and is painted in the size asked for, here twice its own.
	EXPECT_EQ(ImageFile::Read(svg, 10, 6), std::vector<std::uint8_t>(10 * 6 * 4, 255));
	// A folder is no picture, and looking at it gives nothing instead of an error.
	EXPECT_FALSE(ImageFile::Look(TestFolder()));
}

// The pictures stay beside the tests, for people to look at.
TEST(VillageTest, LooksAsItShould) {
	for (auto [width, height] : {std::pair{1920, 1080}, {1280, 960}}) {
		Engine engine({.picture = true, .width = width, .height = height, .seed = 1});
		// Taken before loading, so that errors from loading and from drawing both count.
		const int errors = Log::ErrorCount();
		// Nobody waits for the loading; it goes on during the 90 frames below, which make 3
		// seconds.
		Scene::Load("Assets/Scenes/samples/LookSample.lua").Forget();
		for (int i = 0; i < 90; i++) engine.Frame(1 / 30.0f);
		std::filesystem::create_directories("pictures");
		ASSERT_TRUE(engine.SavePicture(Format("pictures/Village{}x{}.png", width, height)));
		EXPECT_EQ(Log::ErrorCount(), errors);

		// A red roof where the house stands, and grass beside the path.
		RenderTexture seen(width, height);
		Picture::Capture(seen);
		std::vector<std::uint8_t> pixels;
		ASSERT_TRUE(seen.ReadPixels(pixels));
		auto colorAt = [&](Vector3 place) {
			Vector3 point = Camera::Main()->WorldToScreen(place);
			// The place has to be within the picture, or the index leaves the pixels.
			return &pixels[(std::size_t(point.y) * std::size_t(width) + std::size_t(point.x)) * 4];
		};
		const std::uint8_t *roof = colorAt({4.5f, 3.4f, -4}), *grass = colorAt({-3, 0, 4.5f});
		EXPECT_GT(roof[0], roof[1] + 40);
		EXPECT_GT(grass[1], grass[2] + 40);
	}
}
