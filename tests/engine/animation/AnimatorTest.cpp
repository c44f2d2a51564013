/*
 * Tests the animator from the text of a graph to the pose of the parts. Most of the tests write a
 * small graph, hang it on a body with an arm and a hand, run the engine for a counted number of
 * frames, and compare state, time, pose and the calls that clips made. A component on the body
 * records those calls in static lists, which the fixture empties before each test. Further tests
 * use the farmer model and a sample scene, and the last one feeds faulty graphs to the parser.
 */
#include "engine/animation/Animator.h"
#include "engine/Engine.h"
#include "engine/animation/AnimationEvent.h"
#include "engine/animation/Limb.h"
#include "engine/assets/Assets.h"
#include "engine/assets/ContentValue.h"
#include "engine/base/Log.h"
#include "engine/base/Time.h"
#include "engine/picture/Material.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/world/Publish.h"
#include "engine/world/World.h"

#include <gmock/gmock.h>

#include <stdexcept>

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

// Hears what clips call.
class Ear : public Component {
public:
	// Three names lead to the same method, so calls made under different names end up in one list
	// and their order can be checked.
	static void Publish(Publisher& ear) {
		ear.Operation("Say", &Ear::Say);
		ear.Operation("PlayActionSE", &Ear::Say);
		ear.Operation("ScriptEvent", &Ear::Say);
		ear.Operation("Step", &Ear::Step);
		ear.Operation("Leave", &Ear::Leave);
		ear.Operation("Break", &Ear::Break);
	}

	void Say(const std::string& text) { heard.push_back(text); }
	void Step(const AnimationEvent& event) {
		heard.emplace_back(event.text);
		weights.push_back(event.weight);
	}
	// Destroys its own body in the middle of the animator's work, so nothing of this component may
	// be touched after that call.
	void Leave() {
		heard.push_back("leave");
		Host().DestroyNow();
	}
	void Break() { throw std::runtime_error("broken"); }

	// Static, so what was heard can still be read once the component is destroyed, and so several
	// bodies write to one list.
	static inline std::vector<std::string> heard;
	static inline std::vector<float> weights;
};
COMPONENT(Ear)

class AnimatorTest : public testing::Test {
protected:
	AnimatorTest() {
		Ear::heard.clear();
		Ear::weights.clear();
	}

	// A body with an arm and a hand.
	Ref<Animator> Make(const char* graph) {
		// The animator gets a plain pointer. Each graph has its own allocation, so its address
		// holds when the vector grows.
		graphs.push_back(std::make_unique<AnimatorGraph>(ContentFile::Parse(graph, "graph")));
		Ref<SceneObject> body = SceneObject::Create("Body");
		SceneObject::Create("Hand", SceneObject::Create("Arm", body));
		body->Add<Ear>();
		Ref<Animator> animator = body->Add<Animator>();
		animator->SetGraph(graphs.back().get());
		return animator;
	}
	// Runs whole frames of equal length, rounded to the nearest count: 0.1 s at 60 frames a second
	// is 6 frames, 0.02 s is a single one, and Run(1, 1) is one frame of a full second.
	void Run(float seconds, int framesPerSecond = 60) {
		for (int i = 0; i < RoundToInt(seconds * float(framesPerSecond)); i++) engine.Frame(1 / float(framesPerSecond));
	}

	// Declared before the engine and therefore destroyed after it, so the graphs outlive the
	// animators that point to them.
	std::vector<std::unique_ptr<AnimatorGraph>> graphs;
	Engine engine{{}};
};

std::string Joined(const std::vector<std::string>& words) {
	std::string all;
	for (const std::string& word : words) all += word + " ";
	return all;
}

// Chops three times a second, after an opening that plays once.
constexpr const char* chopping = R"(
	Clip 'open' { length = 0.25, Call(0) { 'Say', 'open' }, Call(0.25) { 'Say', 'opened' } }
	Clip 'chop' { length = 0.3, loop = true, Call(0) { 'Say', 'up' }, Call(0.1) { 'Say', 'hit' }, Call(0.2) { 'Say', 'out' } }
	Layer 'Body' {
		State 'Open' { clip = 'open', To 'Chop' { exit = 1 } },
		State 'Chop' { clip = 'chop' },
	}
)";

TEST_F(AnimatorTest, RaisesTheSameEventsAtAnyFrameRate) {
	std::vector<std::string> heard;
	// The first rate sets the list that the slower ones are held to. At one frame a second, the
	// first frame alone has to cross the end of 'open' and two and a half passes of 'chop' without
	// losing or doubling a call.
	for (int framesPerSecond : {60, 10, 7, 2, 1}) {
		Ear::heard.clear();
		Ref<Animator> animator = Make(chopping);
		Run(3, framesPerSecond);
		if (heard.empty()) heard = Ear::heard;
		EXPECT_EQ(Joined(Ear::heard), Joined(heard)) << framesPerSecond << " frames a second";
		// Of 3 s, 0.25 go to 'open', which leaves 2.75 / 0.3 = 9.17 passes. The tenth is only 0.05
		// s old, so just its 'up' at 0 was heard: 2 + 27 + 1 calls.
		EXPECT_NEAR(animator->NormalizedTime(), 2.75f / 0.3f, 0.001f);
		// Otherwise this body would go on speaking into the list of the next rate.
		animator->Host().DestroyNow();
	}
	// 2.75 s of chopping are nine passes and a little more.
	EXPECT_EQ(heard.size(), 2u + 9 * 3 + 1);
	EXPECT_THAT(std::vector(heard.begin(), heard.begin() + 6), ElementsAre("open", "opened", "up", "hit", "out", "up"));
}

TEST_F(AnimatorTest, HoldsAOneShotUntilItsTrigger) {
	Ref<Animator> animator = Make(R"(
		Clip 'bow' { length = 0.5, At(0) { Arm = {0, 0, 0} }, At(0.5) { Arm = {90, 0, 0} }, Call(0.5) { 'Say', 'down' } }
		Triggers { 'Bow', 'Finish' }
		Layer 'Body' {
			State 'Wait' {},
			State 'Bow' { clip = 'bow', To 'Wait' { when = 'Finish', fade = 0.2 } },
			Any { To 'Bow' { when = 'Bow', fade = 0 } },
		}
	)");
	SceneObject& arm = *animator->Host().Find("Arm");
	int wait = animator->StateHash();
	animator->SetTrigger("Bow");
	// Setting a trigger only marks it; a frame has to run before a transition uses it up.
	EXPECT_TRUE(animator->IsTriggerSet("Bow"));
	Run(2);
	EXPECT_FALSE(animator->IsTriggerSet("Bow"));
	EXPECT_EQ(animator->StateName(), "Bow");
	EXPECT_NE(animator->StateHash(), wait);
	// Time counts on past the end of a clip that doesn't loop, to about 2 / 0.5 = 4, while the
	// pose stays at the last key and the call at the end is made once.
	EXPECT_GT(animator->NormalizedTime(), 3);
	EXPECT_THAT(Ear::heard, ElementsAre("down"));
	EXPECT_NEAR(Angle(arm.LocalRotation(), Quaternion::Euler(90, 0, 0)), 0, 0.01f);

	animator->SetTrigger("Finish");
	Run(0.1f);
	// The new state counts as the current one from the start of the fade. Halfway through its 0.2
	// s the arm is still on its way back to rest.
	EXPECT_EQ(animator->StateHash(), wait);
	EXPECT_TRUE(animator->IsInTransition());
	EXPECT_FALSE(animator->IsInTransitionFromAny());
	EXPECT_GT(Angle(arm.LocalRotation(), Quaternion::Identity), 5);
	Run(0.2f);
	EXPECT_FALSE(animator->IsInTransition());
	EXPECT_NEAR(Angle(arm.LocalRotation(), Quaternion::Identity), 0, 0.01f);

	animator->SetTrigger("Bow");
	Run(0.1f);
	animator->SetTrigger("Bow"); // once more, from the beginning
	Run(0.1f);
	// The trigger restarts the state it is already in. Of the 6 frames the first one begins it at
	// 0, so 5 count: 5 / 60 / 0.5 = 0.17. Without the restart it would be 11 frames, or 0.37.
	EXPECT_NEAR(animator->NormalizedTime(), 5 / 60.0f / 0.5f, 0.01f);
}

TEST_F(AnimatorTest, FollowsSwitchesNumbersAndTheEndOfAPass) {
	Ref<Animator> animator = Make(R"(
		Clip 'walk' { length = 1, loop = true }
		Triggers { 'Stop' }
		Switches { Move = false }
		Numbers { Speed = 0 }
		Layer 'Body' {
			State 'Wait' { To 'Walk' { when = { 'Move', 'Speed > 0.5' } } },
			State 'Walk' { clip = 'walk', To 'Wait' { when = 'not Move' }, To 'Halt' { when = 'Stop', exit = 1 } },
			State 'Halt' {},
		}
	)");
	animator->SetBool("Move", true);
	Run(0.1f);
	// Conditions in a list must hold together, and Speed is still 0.
	EXPECT_EQ(animator->StateName(), "Wait");
	animator->SetFloat("Speed", 0.6f);
	Run(0.1f);
	EXPECT_EQ(animator->StateName(), "Walk");
	animator->SetBool("Move", false);
	Run(0.1f);
	EXPECT_EQ(animator->StateName(), "Wait");

	animator->Play("Walk", 0, 2.5f);
	// Must be set before the next frame, or 'not Move' would lead back to 'Wait' at once.
	animator->SetBool("Move", true);
	animator->SetTrigger("Stop");
	Run(0.4f);
	EXPECT_EQ(animator->StateName(), "Walk");
	EXPECT_NEAR(animator->NormalizedTime(), 2.9f, 0.001f);
	// An exit of 1 waits for the end of the current pass, not just for a time above 1: starting
	// from 2.5, it isn't due at 2.9 but is at 3. The 0.1 s beyond that is carried into 'Halt',
	// which has no clip and counts as one second long.
	Run(0.2f);
	EXPECT_EQ(animator->StateName(), "Halt");
	EXPECT_NEAR(animator->NormalizedTime(), 0.1f, 0.001f);

	EXPECT_TRUE(animator->Has("Speed"));
	EXPECT_FALSE(animator->Has("speed"));
	animator->SetFloat("speed", 1); // as for any figure that lacks it
}

TEST_F(AnimatorTest, BlendsClipsAndTellsTheirWeight) {
	Ref<Animator> animator = Make(R"(
		Clip 'walk' { length = 1, loop = true, At(0) { Arm = {0, 40, 0} }, Call(0.5) { 'Step', 'walk' } }
		Clip 'run' { length = 0.5, loop = true, At(0) { Arm = {0, 80, 0} }, Call(0.25) { 'Step', 'run' } }
		Numbers { Pace = 0 }
		Layer 'Body' { State 'Move' { clip = Blend 'Pace' { {0, 'walk'}, {1, 'run'} } } }
	)");
	SceneObject& arm = *animator->Host().Find("Arm");
	Run(0.6f);
	EXPECT_THAT(Ear::heard, ElementsAre("walk"));
	EXPECT_EQ(animator->ClipName(), "walk");

	// At 0.75 the weights are 0.25 for 'walk' and 0.75 for 'run'. Length and angle are mixed
	// alike: 0.25 * 1 + 0.75 * 0.5 = 0.625 s, and 0.25 * 40 + 0.75 * 80 = 70 degrees. The name is
	// that of the heavier clip.
	animator->SetFloat("Pace", 0.75f);
	Run(0.1f);
	EXPECT_EQ(animator->ClipName(), "run");
	EXPECT_FLOAT_EQ(animator->ClipLength(), 0.625f);
	EXPECT_NEAR(arm.LocalEulerAngles().y, 70, 0.5f);
	// Blended clips share one normalized time, which goes from 0.76 to 1.56 here. Both steps lie
	// at half of their clip, so they are raised together at 1.5, each with its clip's weight.
	Run(0.5f);
	EXPECT_THAT(Ear::heard, ElementsAre("walk", "walk", "run"));
	EXPECT_THAT(Ear::weights, ElementsAre(1, 0.25f, 0.75f));

	// Beyond the last entry of the blend, the last clip counts alone.
	animator->SetFloat("Pace", 7);
	Run(0.1f);
	EXPECT_NEAR(arm.LocalEulerAngles().y, 80, 0.01f);
}

TEST_F(AnimatorTest, LayersCoverTheirParts) {
	Ref<Animator> animator = Make(R"(
		Clip 'bend' { length = 1, At(0) { Arm = {30, 0, 0}, Hand = { turn = {30, 0, 0}, move = {0, 1, 0} } } }
		Clip 'hold' { length = 1, At(0) { Arm = {90, 0, 0}, Hand = {90, 0, 0} } }
		Switches { Holding = false }
		Layer 'Body' { State 'Bend' { clip = 'bend' } }
		Layer 'Hands' { parts = { 'Hand' },
			State 'Empty' { To 'Hold' { when = 'Holding', fade = 0.1 } },
			State 'Hold' { clip = 'hold' },
		}
	)");
	SceneObject& arm = *animator->Host().Find("Arm");
	SceneObject& hand = *animator->Host().Find("Hand");
	Run(0.1f);
	EXPECT_NEAR(hand.LocalEulerAngles().x, 30, 0.01f);
	animator->SetBool("Holding", true);
	Run(0.2f);
	EXPECT_NEAR(hand.LocalEulerAngles().x, 90, 0.1f);
	// 'hold' turns the arm too, but its layer covers only the hand. It doesn't move the hand
	// either, so the place given by 'bend' stays.
	EXPECT_NEAR(arm.LocalEulerAngles().x, 30, 0.01f);
	EXPECT_EQ(hand.LocalPosition(), Vector3(0, 1, 0));
	// Half the weight lies halfway between the layers: from 30 to 90 degrees that is 60.
	animator->SetLayerWeight(1, 0.5f);
	Run(0.1f);
	EXPECT_NEAR(hand.LocalEulerAngles().x, 60, 0.1f);
}

TEST_F(AnimatorTest, KeepsItsOwnTime) {
	Ref<Animator> animator = Make(chopping);
	animator->SetSpeed(2);
	Run(0.1f);
	// Twice the speed makes 0.2 s of the 0.25 s in 'open', which is 0.8. Later, unscaled and at a
	// quarter of the speed, 0.025 s add 0.1 although the scale is still 0.
	EXPECT_NEAR(animator->NormalizedTime(), 0.8f, 0.001f);
	Time::SetScale(0);
	Run(0.1f);
	EXPECT_NEAR(animator->NormalizedTime(), 0.8f, 0.001f);
	animator->SetUnscaled(true);
	animator->SetSpeed(0.25f);
	Run(0.1f);
	EXPECT_NEAR(animator->NormalizedTime(), 0.9f, 0.001f);
	animator->SetEnabled(false);
	Run(0.1f);
	EXPECT_NEAR(animator->NormalizedTime(), 0.9f, 0.001f);
}

TEST_F(AnimatorTest, SurvivesWhatItsEventsDo) {
	Ref<Animator> leaving = Make(R"(
		Clip 'go' { length = 1, Call(0.1) { 'Leave' }, Call(0.1) { 'Say', 'too late' } }
		Layer 'Body' { State 'Go' { clip = 'go' } }
	)");
	Ref<Animator> breaking = Make(R"(
		Clip 'go' { length = 1, Call(0.1) { 'Break' }, Call(0.2) { 'Unknown' }, Call(0.3) { 'Say', 'goes on' } }
		Layer 'Body' { State 'Go' { clip = 'go' } }
	)");
	LogRecorder log;
	// A single frame of one second, so all calls of a clip fall due in the same update. After
	// 'Leave' the rest of that body's calls are dropped. A throwing operation is logged and the
	// next calls still come, and a name that nobody published causes no error.
	Run(1, 1);
	EXPECT_FALSE(leaving);
	EXPECT_TRUE(breaking);
	EXPECT_THAT(Ear::heard, ElementsAre("leave", "goes on"));
	EXPECT_THAT(log.Text(), HasSubstr("'Break' called by a clip of Body: broken"));
	EXPECT_EQ(log.ErrorCount(), 1);
}

TEST_F(AnimatorTest, ACopyRestsAsTheOriginalDid) {
	Ref<Animator> animator = Make(R"(
		Clip 'bend' { length = 1, At(0) { Arm = { turn = {30, 0, 0}, move = {0, 1, 0}, scale = 2 } } }
		Layer 'Body' { State 'Bend' { clip = 'bend' } }
	)");
	Run(0.1f);
	// The copy is made while the arm is bent and moved. It must take over the remembered rest pose
	// instead of taking the current one for rest, or the arm would stay at (0, 1, 0) once the
	// graph is removed below.
	Ref<SceneObject> copy = animator->Host().Copy();
	Run(0.1f);
	SceneObject& arm = *copy->Find("Arm");
	EXPECT_NEAR(arm.LocalEulerAngles().x, 30, 0.01f);
	EXPECT_EQ(arm.LocalPosition(), Vector3(0, 1, 0));
	EXPECT_EQ(arm.LocalScale(), Vector3(2, 2, 2));

	copy->Get<Animator>()->SetGraph(nullptr);
	EXPECT_EQ(arm.LocalPosition(), Vector3::Zero);
	EXPECT_EQ(copy->Get<Animator>()->StateName(), "");
}

TEST_F(AnimatorTest, MovesSmoothlyThroughItsKeysAndNeverBeyondThem) {
	Ref<Animator> animator = Make(R"(
		Clip 'swing' { length = 1, loop = true,
			At(0) { Arm = { move = {0, 0, 0} }, Hand = {0, 0, 0} },
			At(0.25) 'hit' { Arm = { move = {1, 0, 0} } },
			At(0.5) { Arm = { move = {1, 2, 0} } },
			At(1) { Hand = {0, 360, 0} },
		}
		Layer 'Body' { State 'Swing' { clip = 'swing' } }
	)");
	SceneObject& arm = *animator->Host().Find("Arm");
	SceneObject& hand = *animator->Host().Find("Hand");
	Vector3 before = arm.LocalPosition();
	for (int frame = 1; frame <= 240; frame++) {
		Run(1 / 240.0f, 240);
		Vector3 now = arm.LocalPosition();
		// The fastest stretch covers 2 units in 60 frames, 0.033 each at an even pace. The limit
		// leaves room for easing but none for a leap, also on the way back to the first key at the
		// end of the loop. The bounds on x and y catch a curve that swings past its keys.
		EXPECT_LT(Distance(now, before), 0.06f);
		EXPECT_GE(now.x, -0.001f);
		EXPECT_LE(now.x, 1.001f);
		EXPECT_LE(now.y, 2.001f);
		before = now;
		// Round and round, without a halt where it begins anew.
		EXPECT_NEAR(Angle(hand.LocalRotation(), Quaternion::Euler(0, 1.5f * float(frame), 0)), 0, 0.1f) << frame;
	}
}

TEST_F(AnimatorTest, MovesNamedNumbers) {
	Ref<Animator> animator = Make(R"(
		Clip 'smile' { length = 1, At(0) { Arm = { Smile = 0, _glow = 1 } }, At(1) { Arm = { Smile = 100, _glow = 3 } } }
		Layer 'Body' { State 'Smile' { clip = 'smile' } }
	)");
	Mesh mesh;
	mesh.blendShapes = {{"Frown", {}}, {"Smile", {}}};
	Ref<MeshRenderer> renderer = animator->Host().Find("Arm")->Add<MeshRenderer>();
	renderer->SetMesh(&mesh);
	// The renderer was added after the graph was set, so the animator has to look up its targets
	// again. 'Smile' then finds the blend shape of that name, at index 1, and '_glow' goes to the
	// property block.
	animator->FindParts();
	Run(0.5f);
	EXPECT_NEAR(renderer->BlendWeight(1), 50, 1);
	EXPECT_NEAR(renderer->PropertyBlock().GetFloat("_glow"), 2, 0.02f);
	EXPECT_EQ(renderer->BlendWeight(0), 0);
}

// The hands and feet of a clip go where they are told to, whatever the body above them does.
TEST_F(AnimatorTest, LimbsReachForTheirPlace) {
	Ref<Animator> animator = Make(R"(
		Skeleton { Bone 'Body2' { at = {0, 2, 0},
			Bone 'Arm' { at = {1, 0, 0}, bend = {0, 0, -1}, Bone 'Elbow' { at = {0, -1, 0}, Bone 'Hand' { at = {0, -1, 0} } } },
			Bone 'Arm2' { at = {-1, 0, 0}, bend = {0, 0, -1}, Bone 'Elbow2' { at = {0, -1, 0}, Bone 'Hand2' { at = {0, -1, 0} } } },
		} }
		Clip 'hold' { length = 1, holds = { Hand2 = 'Hand' },
			At(0) { Body2 = {0, 0, 0}, Hand = { reach = {0.3, 1.2, 0.9}, turn = {0, -90, 0} }, Hand2 = { reach = {0, 0, 0.5} } },
			At(1) { Body2 = {30, 20, 0} },
		}
		Layer 'Body' { State 'Hold' { clip = 'hold' } }
	)");
	SceneObject& body = animator->Host();
	// The arm and hand from the fixture make way for a tree with the names and offsets of the
	// Skeleton, on which the limbs are worked out.
	body.DestroyChildren();
	Ref<SceneObject> trunk = SceneObject::Create("Body2", &body);
	trunk->SetLocalPosition({0, 2, 0});
	for (const char* side : {"", "2"}) {
		Ref<SceneObject> part = trunk;
		for (std::string name : {"Arm", "Elbow", "Hand"}) {
			part = SceneObject::Create(name + side, part);
			// An empty side reads as the terminating zero, which is false, so the first arm goes
			// to +1 and the one marked '2' to -1.
			part->SetLocalPosition(name == "Arm" ? Vector3{*side ? -1.0f : 1.0f, 0, 0} : Vector3{0, -1, 0});
		}
	}
	Run(0.05f);
	animator->FindParts();
	for (int i = 0; i < 10; i++) {
		Run(0.1f);
		EXPECT_LT(Distance(body.Find("Hand")->Position(), {0.3f, 1.2f, 0.9f}), 0.01f);
		EXPECT_LT(Distance(body.Find("Hand")->Forward(), Vector3::Left), 0.01f);
		// 'holds' places Hand2 relative to Hand. That one is turned by -90 degrees and faces left,
		// so 0.5 ahead of it is x = 0.3 - 0.5 = -0.2.
		EXPECT_LT(Distance(body.Find("Hand2")->Position(), {-0.2f, 1.2f, 0.9f}), 0.01f);
		EXPECT_LT(body.Find("Elbow")->Position().z, 0.6f); // it bends backwards
	}
}

TEST_F(AnimatorTest, AFootFindsUnevenGround) {
	Ref<SceneObject> hips = SceneObject::Create("Hips");
	hips->SetPose({3, 1, 2}, Quaternion::Euler(0, 90, 0)); // looks along x
	Ref<SceneObject> knee = SceneObject::Create("Knee", SceneObject::Create("Leg", hips));
	knee->SetLocalPosition({0, -0.5f, 0});
	Ref<SceneObject> foot = SceneObject::Create("Foot", knee);
	foot->SetLocalPosition({0, -0.5f, 0});

	Quaternion slope = Quaternion::Euler(0, 90, 10);
	// The target is about 0.71 from the hip and the leg is 1 long, so the knee has to bend. It
	// goes towards x, where the hips look. This works directly on the objects, without an animator
	// or a frame.
	Limb::Reach(*foot, {3.1f, 0.3f, 2}, slope);
	EXPECT_EQ(foot->Position(), Vector3(3.1f, 0.3f, 2));
	EXPECT_EQ(foot->Rotation(), slope);
	EXPECT_GT(knee->Position().x, 3.2f);

	Limb::Reach(*foot, {3, -7, 2}, slope); // as far as the leg allows
	// A leg of length 1 from a hip at height 1 stretches straight down to 0 and stops there.
	EXPECT_NEAR(foot->Position().y, 0, 0.01f);
}

class PeopleTest : public AnimatorTest {
protected:
	// The fixture's own constructor has run before this, so the engine is up when the model loads.
	// The ear goes on the copy, not on the loaded asset.
	PeopleTest() {
		Ref<SceneObject> person = Assets::LoadNow<SceneObject>("Assets/models/Farmer.lua")->Copy();
		person->Add<Ear>();
		animator = person->Get<Animator>();
	}

	Ref<Animator> animator;
};

// Whoever goes as fast as the clip says doesn't slide over the ground.
TEST_F(PeopleTest, FeetKeepToTheGround) {
	animator->SetBool("Move", true);
	// Pairs of a blend value and the ground speed in units a second that its clip is meant for.
	for (auto [gait, speed] : {std::pair{0.0f, 1.2f}, {1.0f, 4.5f}, {2.0f, 6.5f}}) {
		animator->SetFloat("BlendTime", gait);
		Run(0.5f);
		for (const char* side : {"Foot.L", "Foot.R"}) {
			const SceneObject& foot = *animator->Host().Find(side);
			int steps = 0;
			float slide = 0;
			Vector3 before = foot.Position();
			for (int i = 0; i < 120; i++) {
				Run(1 / 120.0f, 120);
				Vector3 now = foot.Position();
				EXPECT_GT(now.y, 0.045f);
				// Low in both frames means the foot is planted. The body itself stays in place, so
				// a planted foot should travel back by speed / 120 a frame, 0.01 at 1.2, and what
				// differs from that is slide. Below, the mean is turned back into units a second
				// and may reach 12% of the speed.
				if (Max(now.y, before.y) < 0.062f) {
					steps++;
					slide += std::fabs(now.z - before.z + speed / 120);
				}
				before = now;
			}
			EXPECT_GT(steps, 10) << gait;
			EXPECT_LT(slide / float(steps) * 120, 0.12f * speed) << gait;
		}
	}
}

TEST_F(PeopleTest, WorksWhenTheGameAsksForIt) {
	// The first frame lets the trigger take effect. Without it, the time of the state before,
	// already at 1 or more, would end the loop at once.
	auto finish = [&] {
		Run(0.02f);
		while (animator->NormalizedTime() < 1) Run(0.02f);
	};
	animator->SetTrigger("Plow");
	finish();
	EXPECT_EQ(animator->StateName(), "Plow");
	EXPECT_TRUE(animator->IsInTransitionFromAny() || animator->NormalizedTime() >= 1);
	animator->SetTrigger("Exe");
	finish();
	animator->SetTrigger("Out");
	finish();
	EXPECT_EQ(animator->StateName(), "PlowOut");
	animator->SetTrigger("Finish");
	Run(0.5f);
	EXPECT_EQ(animator->ClipName(), "wait");
	EXPECT_THAT(Ear::heard, ElementsAre("SE_002", "SE_001", "Hoe"));
}

TEST_F(AnimatorTest, ASceneShowsPeopleAtTheirDay) {
	Scene::Load("Assets/Scenes/samples/WalkSample.lua").Forget();
	Run(1);
	Ref<SceneObject> walker = World::FindObject("Walker");
	ASSERT_TRUE(walker);
	Vector3 before = walker->Position();
	Vector3 ahead = walker->Forward();
	Run(0.25f);
	Vector3 way = walker->Position() - before;
	// 0.3 units in a quarter of a second is 1.2 a second, the same speed that the feet were
	// measured against for the slowest gait.
	EXPECT_NEAR(way.Length(), 0.3f, 0.01f);
	EXPECT_GT(Dot(way.Normalized(), ahead), 0.99f);
	EXPECT_GT(walker->Get<Animator>()->NormalizedTime(), 1.5f);
}

// From one frame to the next, and wherever one movement follows another, no part makes a leap.
TEST_F(PeopleTest, NoMovementJerks) {
	const char* names[] = {"Hips",       "Spine",      "Head",       "UpperArm.L", "LowerArm.L",
						   "Hand.L",     "UpperArm.R", "LowerArm.R", "Hand.R",     "UpperLeg.L",
						   "LowerLeg.L", "Foot.L",     "UpperLeg.R", "LowerLeg.R", "Foot.R"};
	std::vector<SceneObject*> parts;
	for (const char* name : names) parts.push_back(animator->Host().Find(name).Get());
	std::vector<Quaternion> before(parts.size());
	auto look = [&](const char* action) {
		for (std::size_t i = 0; i < parts.size(); i++) {
			// Rotations are taken relative to the parent, so a jump is reported for the part that
			// makes it and not for everything below it. The last rotations are kept across
			// triggers and actions, which puts the changes from one to the next under test as
			// well.
			float step = Angle(before[i], parts[i]->LocalRotation());
			EXPECT_LT(step, 40) << names[i] << " in " << animator->StateName() << " at " << animator->NormalizedTime()
								<< " of " << action;
			before[i] = parts[i]->LocalRotation();
		}
	};
	Run(0.1f);
	// Filled from the real pose first, or the first look would compare with default rotations.
	for (std::size_t i = 0; i < parts.size(); i++) before[i] = parts[i]->LocalRotation();
	for (const char* action :
		 {"Plow", "Watering", "CutTree", "CrushStoneA", "GetItem", "GiveItem", "Wave", "SitChair", "Sleep"}) {
		for (const char* trigger : {action, "Loop", "Exe", "Out", "Finish"}) {
			animator->SetTrigger(trigger);
			for (int frame = 0; frame < 120; frame++) {
				Run(1 / 120.0f, 120);
				look(action);
			}
			// Takes back a trigger that no transition used, so it can't fire in a later action.
			animator->ResetTrigger(trigger);
		}
	}
}

TEST(AnimatorGraph, NamesThePlaceOfAMistake) {
	struct Case {
		const char* content;
		const char* message;
	};
	// Each graph holds one mistake, on its first line, so every message has to contain its own
	// words as well as 'graph.lua:1: '. Mistakes in the text of a clip and references to missing
	// clips, states or parameters are all found while the graph is built, before an animator uses
	// it.
	const Case cases[] = {
		{"Clip 'a' { length = 1, At(2) { Arm = {0, 0, 0} } }", "outside of the clip"},
		{"Clip 'a' { length = 1, At(0) { Arm = {0, 0} } }", "3 numbers"},
		{"Clip 'a' { At(0) { Arm = {0, 0, 0} }, late = { Amr = 1 } }", "doesn't move 'Amr'"},
		{"Clip 'a' { At(0) { Arm = { reach = {0, 0, 0} } } }", "needs a Skeleton"},
		{"Skeleton { Bone 'Arm' {} } Clip 'a' { At(0) { Arm = { reach = {0, 0, 0} } } }", "limb of two bones"},
		{"Clip 'a' { lenght = 1 }", "no 'lenght'"},
		{"Clip 'a' {} Clip 'a' {}", "a second clip 'a'"},
		{"Layer 'L' { State 'S' { clip = 'b' } }", "no clip 'b'"},
		{"Layer 'L' { State 'S' { To 'T' { exit = 1 } } }", "no state 'T'"},
		{"Layer 'L' { State 'S' { To 'S' {} } }", "go at once"},
		{"Layer 'L' { State 'S' { To 'S' { when = 'Up' } } }", "no parameter 'Up'"},
		{"Numbers { Up = 0 } Layer 'L' { State 'S' { To 'S' { when = 'Up >' } } }", "'Name > 1'"},
		{"Layer 'L' {}", "needs a state"},
	};
	for (const Case& c : cases) {
		try {
			AnimatorGraph graph(ContentFile::Parse(c.content, "graph.lua"));
			// Reached only when the graph was accepted in spite of its mistake.
			ADD_FAILURE() << c.content;
		} catch (const std::exception& error) {
			EXPECT_THAT(error.what(), HasSubstr(c.message));
			EXPECT_THAT(error.what(), HasSubstr("graph.lua:1: "));
		}
	}
}

} // namespace
