/*
 * Checks the parts that start tweens from outside: buttons, toggle groups and clips on a sequence,
 * and then particles drawn on a canvas. The wiring tests run once for each entry of LIBRARIES,
 * with the component names and the animated object put into the same content, so both kinds of
 * tween must behave alike. Touches go through ScriptedInput and reach the buttons in the frames
 * that follow, and the answers are read from the scene or from the events list.
 */
#include "engine/assets/Assets.h"
#include "engine/base/Time.h"
#include "engine/canvas/CanvasMesh.h"
#include "engine/input/ScriptedInput.h"
#include "engine/picture/Particles.h"
#include "game/core/update/SingletonUpdateRoot.h"
#include "game/ui/tween/BTweenUIButton.h"
#include "game/ui/tween/BTweenUIParticleSystem.h"
#include "tests/ExpectedLog.h"
#include "tests/ui/tween/TweenFixture.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

// How content names the same things in the two kinds of tween.
struct Library {
	const char *button, *track;
	const char* group; // on the object 'Moved': "Press" makes it three times as large, "Release" twice or hides 'Up'
};
// The two differ in what a release does: the first scales 'Moved' to 2, the second hides 'Up' and
// leaves the scale at 3.
constexpr Library LIBRARIES[] = {
	{"BTweenUIButton", "BTweenGroupTrack", R"(BTweenGroup {},
		BTweenScale { groups = {'Press'}, to = {3, 3, 3}, duration = 0.1 },
		BTweenScale { groups = {'Release'}, to = {2, 2, 2}, duration = 0.1 })"},
	{"TweenButton", "UITweenGroupTrack", R"(TweenScale { to = {3, 3, 3}, duration = 0.1 },
		UITweenGroup { containers = { { groupID = 'Press', tweeners = {'.'} }, { groupID = 'Release', tweeners = {'Up'} } } },
		Object 'Up' { TweenActive { triggers = { { time = 0, active = false } }, duration = 0.1 } })"},
};

class TweenWiringTest : public TweenFixture, public testing::WithParamInterface<Library> {
protected:
	TweenWiringTest() {
		SceneObject::Create("root")->Add<Kestle::SingletonUpdateRoot>()->Init();
		Assets::LoadNow<SceneObject>("Prefab/Util/InputSystemManager")->Copy();
	}

	// Two toggles and a button side by side, each 200 wide.
	void MakePanel(std::string_view rules) {
		// The buttons start at the same left edge and are 600, 400 and 200 wide, so their order
		// matters: the later ones lie on top and leave 200 of each lower one free. A touch at 100
		// meets A, at 300 B and at 500 C. The toggles' indices follow the group's list, with A as
		// 0 and B as 1.
		panel = Make(Format(R"(
			local function Button(name, x, fields)
				return Object(name) {{ RectTransform {{ anchors = 'BottomLeft', pivot = {{0, 0}}, size = {{x + 200, 400}} }},
					Image {{ touchable = true }}, {0}(fields) }}
			end
			Object 'Panel' {{ Canvas {{}}, {0}Group {{ toggles = {{'A', 'B'}}, {1} }},
				Object 'Moved' {{ {2} }}, Object 'On' {{}}, Object 'Grey' {{}},
				Button('C', 400, {{ tweenGroup = 'Moved', disableObject = 'Grey' }}),
				Button('B', 200, {{ type = 'Toggle', isToggleOn = false, group = 'Panel', onObject = 'On' }}),
				Button('A', 0, {{ type = 'Toggle', group = 'Panel' }}) }})",
							GetParam().button, rules, GetParam().group));
		panel->Get<ToggleGroup>()->SetOnValueChanged(
			[this](int index, bool isOn) { events.push_back(Format("{} {}", index, isOn)); });
		Frames(3);
	}
	Ref<TweenedButton> Button(std::string_view name) const { return panel->Find(name)->Get<TweenedButton>(); }
	// Three frames of 0.05 seconds outlast the animations of 0.1, so their end values can be read
	// right after.
	void Press(float x) {
		ScriptedInput::Touch(0, {x, 100});
		Frames(3, 0.05f);
	}
	void Tap(float x) {
		Press(x);
		ScriptedInput::Lift(0);
		Frames(3, 0.05f);
	}

	Ref<SceneObject> panel;
	std::vector<std::string> events;
};
INSTANTIATE_TEST_SUITE_P(Tweens, TweenWiringTest, testing::ValuesIn(LIBRARIES),
						 [](const auto& info) { return info.param.button; });

TEST_P(TweenWiringTest, AButtonPlaysItsAnimationsUnlessItIsGrey) {
	MakePanel("");
	Button("C")->OnPointerUpEvent.AddEvent([&] { events.push_back("up"); });
	Button("C")->OnButtonClickEvent.AddEvent([&] { events.push_back("click"); });
	Press(500);
	EXPECT_EQ(panel->Find("Moved")->LocalScale().x, 3);
	Tap(500);
	EXPECT_THAT(events, ElementsAre("up", "click"));
	// The scale has to be asked first, since the first library has no object 'Up' to look for.
	EXPECT_TRUE(panel->Find("Moved")->LocalScale().x == 2 || !panel->Find("Up")->IsActiveSelf()) << "the release";
	EXPECT_FALSE(panel->Find("Grey")->IsActiveSelf());

	Button("C")->SetInteractable(false);
	Tap(500);
	// The forced click gets through although the button is grey, and it brings a click without an
	// "up".
	Button("C")->OnPointerClickForce();
	EXPECT_THAT(events, ElementsAre("up", "click", "click"));
	EXPECT_TRUE(panel->Find("Grey")->IsActiveSelf());
}

TEST_P(TweenWiringTest, ExactlyOneToggleOfAGroupIsOn) {
	const ExpectedLog log({"全てのToggleがOffになるのを許可していない", "Path: Panel/A", "ButtonType:Button の"});
	MakePanel("");
	Tap(300);
	// The second tap would leave no toggle on, so it is refused with a logged message and adds no
	// event.
	Tap(300);
	EXPECT_THAT(events, ElementsAre("1 true", "0 false"));
	EXPECT_TRUE(Button("B")->IsToggleOn() && panel->Find("On")->IsActiveSelf());

	panel->Get<ToggleGroup>()->RegisterToggle(Button("A"));
	// A is in the group already and C is a plain button, so the list stays at two.
	panel->Get<ToggleGroup>()->RegisterToggle(Button("C"));
	EXPECT_EQ(panel->Get<ToggleGroup>()->RegistedToggles().size(), 2u);
}

TEST_P(TweenWiringTest, AGroupMayAllowSeveralOrNone) {
	MakePanel("allowSwitchMultipleOn = true, allowSwitchAllOff = true");
	// B joins A, then A and B go off one after the other, which leaves none on.
	for (const float x : {300.0f, 100.0f, 300.0f}) Tap(x);
	EXPECT_THAT(events, ElementsAre("1 true", "0 false", "1 false"));
}

TEST_P(TweenWiringTest, AClipStartsItsAnimationOnce) {
	const Ref<SceneObject> stage =
		Make(Format(R"(Object 'Stage' {{ Object 'Moved' {{ {} }}, Sequence {{ playsAtStart = true }},
		{} {{ group = 'Moved', clips = {{ {{ name = 'Press', start = 1, length = 5 }} }} }} }})",
					GetParam().group, GetParam().track));
	SceneObject& moved = stage->Child(0);
	Frames(3);
	EXPECT_EQ(moved.LocalScale().x, 1);
	Frames(3);
	EXPECT_EQ(moved.LocalScale().x, 3);
	// The clip runs from second 1 to 6, so these frames are still inside it. A clip that started
	// its animation again would bring the scale back to 3.
	moved.SetLocalScale(Vector3::One);
	Frames(3);
	EXPECT_EQ(moved.LocalScale().x, 1);
}

using CanvasParticlesTest = TweenFixture;

TEST_F(CanvasParticlesTest, FlyWhileTheGameStandsAndShowTheirTile) {
	EXPECT_FALSE(Make("Object 'None' { BTweenUIParticleSystem {} }")->Get<Graphic>()->IsEnabled());

	const Ref<SceneObject> spark = Make(R"(Object 'Spark' { BTweenUIParticleSystem {},
		ParticleSystem { maximum = 20000, rate = 0, life = 1, speed = 0, size = 10, rotation = 90, shape = 'Point',
			sheet = { across = 4, down = 2 } } })");
	const Ref<ParticleSystem> system = spark->Get<ParticleSystem>();
	EXPECT_EQ(system->maximum, 14000);
	EXPECT_FALSE(system->DrawsItself());
	system->Emit(1);
	Time::SetScale(0);
	Frames(3, 0.2f);

	CanvasMesh mesh;
	spark->Get<Graphic>()->Draw(mesh);
	ASSERT_EQ(mesh.vertices.size(), 4u);
	EXPECT_EQ(mesh.vertices[0].uv, Vector2(0, 0));
	EXPECT_EQ(mesh.vertices[2].uv, Vector2(0.25f, 0.5f));
	EXPECT_NEAR(mesh.vertices[0].position.x, -5, 0.01f);
	// The corner lies at (-5, -5) before the turn, and 90 degrees clockwise take it to (-5, 5).
	EXPECT_NEAR(mesh.vertices[0].position.y, 5, 0.01f) << "turned clockwise";
}

TEST_F(CanvasParticlesTest, SpreadAsFarOnTheScreenWhenOnlyTheirShapeScales) {
	const Ref<SceneObject> canvas = Make(R"(Object 'Screen' { Canvas { referenceSize = {960, 540} },
		Object 'Spark' { BTweenUIParticleSystem {}, ParticleSystem { rate = 0, life = 9, speed = 0, size = 10,
			shape = 'Point', drift = {100, 0, 0}, inWorld = false } } })");
	const Ref<SceneObject> spark = canvas->Find("Spark");
	const Ref<ParticleSystem> system = spark->Get<ParticleSystem>();
	const auto leftAndRight = [&] {
		// With a life of 9 seconds the particle of the call before would still be there and hold
		// the first four vertices.
		system->Clear();
		system->Emit(1);
		Frames(1, 0.2f);
		CanvasMesh mesh;
		spark->Get<Graphic>()->Draw(mesh);
		return Vector2{mesh.vertices.at(0).position.x, mesh.vertices.at(2).position.x};
	};
	EXPECT_EQ(leftAndRight(), Vector2(15, 25));
	system->scaling = ParticleSystem::Scaling::Shape;
	// In 0.2 seconds the drift covers 20 units. Measured on the screen these are 10 on the canvas,
	// while the size stays 10, so the edges lie at 5 and 15.
	EXPECT_EQ(leftAndRight(), Vector2(5, 15)) << "the screen has twice the canvas's size";
}

} // namespace
