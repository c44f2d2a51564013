/*
 * Drives characters through their action states at 10 and at 60 frames a second, so that no result
 * may hang on the length of a frame. The usual path is ChangeState followed by TimeToEnd, which
 * runs frames until the character rests; the seconds it returns, the clip shown by the Animator or
 * the place reached are then compared. One test takes a bare figure instead and triggers its clips
 * directly, with a component beside the Animator that writes down the events they send.
 */
#include "engine/animation/AnimationEvent.h"
#include "engine/animation/Animator.h"
#include "engine/assets/Assets.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/HandItemController.h"
#include "game/player/PlayerInfo.h"
#include "masterdata/ActionStateIdKeys.h"
#include "masterdata/ActionStateRegister.h"
#include "masterdata/ItemParam.h"
#include "tests/chara/Stage.h"

#include <gmock/gmock.h>

#include <map>

namespace {

using Id = ACTIONSTATEID;

// Notes what the clips tell a character.
class ClipListener : public Component {
public:
	// The events in the order of their arrival, each followed by a space, which is why the
	// expected strings end in one too.
	std::string heard;

	static void Publish(Publisher& listener) {
		// All four operations lead to the same method, so the order among different kinds of
		// events is kept as well.
		for (const char* name : {"ScriptEvent", "AnimationCallback", "StartInput", "EndInput"})
			listener.Operation(name, &ClipListener::Hear);
	}

private:
	void Hear(const AnimationEvent& event) {
		// An event without a text is noted by its own name, so that it leaves a trace as well.
		heard += event.text.empty() ? event.name : event.text;
		heard += ' ';
	}
};

// The parameter is the frames a second.
class ActionStateTest : public testing::TestWithParam<int> {
protected:
	// The step is chosen to fit the rate: 0.4 seconds are 4 frames of a tenth at 10 frames a
	// second, and 24 frames at 60.
	void Run(float seconds) { game.Frames(RoundToInt(seconds * float(GetParam())), 1.0f / float(GetParam())); }

	// The seconds until the character is back at rest, or the limit.
	float TimeToEnd(chara::CharacterBase& who, float limit = 8) {
		// Whole frames are counted instead of adding up seconds, so a character that never rests
		// gives exactly the limit: 30 frames at 10 a second are 3. The callers compare with ==
		// because of this. One that rests already gives 0, and no frame is run.
		int frames = 0;
		for (; !who.IsActionEnd() && float(frames) < limit * float(GetParam()); frames++)
			game.Frames(1, 1.0f / float(GetParam()));
		return float(frames) / float(GetParam());
	}

	// Every state of the character's rows ends by itself, or else only when it is told to. Either way it has shown a
	// clip of its own, and leaves the figure standing with empty hands.
	void ExpectAllStatesToEnd(chara::CharacterBase& who) {
		// What a state needs before it ends: nothing, a call of ResumeAction, or a change to Wait.
		// Those marked Target are expected to be back in the Wait clip within 0.4 seconds, as
		// there is nothing here for them to strike.
		enum Needs { Nothing, Resume, Change, Target };
		const std::map<Id::Defs, Needs> needs = {
			{Id::AreaPlow, Resume}, {Id::AreaWatering, Resume}, {Id::SetUpItem, Resume}, {Id::UnSetUpItem, Resume},
			{Id::ShowItem, Resume}, {Id::PitDownStand, Resume}, {Id::Newspaper, Change}, {Id::Sleep, Change},
			{Id::CutTree, Target},  {Id::CrushStone, Target}};
		const Animator& animator = *who.Host().Get<Animator>();
		// Both ends of the range belong to the character, hence the <=. The states run one after
		// the other in the same game, so each one has to leave the figure fit for the next.
		for (int row = who.Param().action_register_start; row <= who.Param().action_register_end; row++) {
			const Id::Defs state = TableAccessor::ActionStateRegister()->action_state(row);
			if (!IsOnItsOwn(state)) continue;
			SCOPED_TRACE(KeyName<Id>(state));
			const Needs need = needs.contains(state) ? needs.at(state) : Nothing;
			who.ChangeState(state);
			Run(0.4f);
			// This works both ways: a state that shows no clip of its own fails, and so does a
			// Target state that goes on.
			EXPECT_EQ(animator.StateName() == "Wait", need == Target);
			if (need == Resume || need == Change) {
				// Getting the full limit back proves that the state does not end before it is told
				// to.
				EXPECT_EQ(TimeToEnd(who, 3), 3);
				if (need == Resume)
					who.ResumeAction();
				else
					who.ChangeState(Id::Wait);
			}
			EXPECT_LT(TimeToEnd(who), 8);
			// The action can be over before the Animator has blended back, so the clip and the
			// hands are looked at a little later.
			Run(0.2f);
			EXPECT_EQ(animator.StateName(), "Wait");
			EXPECT_EQ(who.RightHandTrans()->ChildCount() + who.LeftHandTrans()->ChildCount(), 0);
		}
	}

	// Walking, the collapse and the care of animals need more than a change of state, and have tests of their own.
	static bool IsOnItsOwn(Id::Defs state) {
		using enum Id::Defs;
		// A state that is not named here is tested. A new one that cannot end by itself therefore
		// needs a place either in this list or among the needs above.
		for (const Id::Defs other : {Wait,
									 Move,
									 BackWalk,
									 ContinuityActionWalk,
									 AutoWalk,
									 AutoRun,
									 AutoTurn,
									 BreakDown,
									 StrokeAnimal,
									 Brushing,
									 Milk,
									 Shear,
									 RidingWait,
									 RidingMove,
									 RidingTournamentMove,
									 Ride,
									 UnRide,
									 Whistle,
									 Fishing,
									 FishingWait,
									 FishingDrama,
									 GiveMilk,
									 HugSt,
									 HugEd,
									 HugEdFloor,
									 Sleeping,
									 SleepingChild,
									 ChildFall,
									 ChildSit,
									 ChildHugged,
									 ChildCry,
									 ChildGetMilk}) {
			if (state == other) return false;
		}
		return true;
	}

	// The framework builds the fixture afresh for every test and every rate, so no test sees the
	// game of another.
	Stage game;
};
INSTANTIATE_TEST_SUITE_P(FramesASecond, ActionStateTest, testing::Values(10, 60), testing::PrintToStringParamName());

TEST_P(ActionStateTest, EveryStateOfThePlayerEnds) { ExpectAllStatesToEnd(game.Player()); }

TEST_P(ActionStateTest, EveryStateOfAVillagerEnds) { ExpectAllStatesToEnd(game.Call(CHARACTERPARAM::Mb_adl_W_01_01)); }

// An event that waits for one of these would hang without it, and would work twice with two.
TEST_P(ActionStateTest, ClipsTellEachAwaitedMomentOnce) {
	const struct {
		// The triggers are set in turn, each after the clip of the one before has nearly run out;
		// the words heard are those of the whole chain.
		std::vector<const char*> triggers;
		const char* heard;
	} actions[] = {
		{{"Plow", "Exe", "Out"}, "Hoe "},
		{{"AreaPlow", "Exe", "Out"}, "Hoe "},
		{{"AreaPlow", "Loop", "Exe_A", "Out"}, "Hoe "},
		{{"Watering", "Exe", "Out"}, "Effect Watering "},
		{{"AreaWatering", "Loop", "Exe_A", "Out"}, "Effect Watering "},
		{{"Sowseed"}, "Effect Seed Done "},
		{{"Fertilize"}, "Effect Feed Done "},
		{{"Dipup"}, "Dipup "},
		{{"Weed2"}, "Sickle Cut "},
		{{"Weed", "Exe"}, "Sickle Cut "},
		{{"Weed", "Exe_A"}, "Sickle Cut "},
		{{"Weed", "Exe_A2"}, "Sickle Cut "},
		{{"CutTree", "Loop", "Out"}, "CutTree StartInput EndInput "},
		{{"CutTreeStump", "Loop", "Out"}, "CutTree StartInput EndInput "},
		{{"CrushStoneA", "Loop", "Out"}, "CrushStone StartInput EndInput "},
		{{"CrushStoneB", "Loop", "Out"}, "CrushStone StartInput EndInput "},
		{{"CrushStoneC", "Loop", "Out"}, "CrushStone StartInput EndInput "},
		{{"HitGround", "Exe", "Out"}, "CrushStone "},
		{{"Clean"}, "Clean "},
		{{"GetItem"}, "PickUp Move "},
		{{"GetFruit"}, "GetItem "},
		{{"GiveItem"}, "Give "},
		{{"GiveItemBag", "Out"}, "Give "},
		{{"UnSetUpItem", "Loop", "Out"}, "Grip "},
		{{"ShowItem", "Loop", "Out"}, "Shine "},
		{{"Dizzy"}, "Break "},
		{{"SingleDoor"}, "CharacterFadeOut "},
		{{"DoubleDoor"}, "CharacterFadeOut "},
		{{"WarpExit"}, "Effect Fade "},
		{{"Warp", "Out"}, "Effect Disappear "},
		{{"BlendGetItem"}, "PickUp "},
		{{"BlendKeepItem"}, "Take "},
	};
	const Ref<SceneObject> figure = Assets::LoadNow<SceneObject>("Assets/models/Farmer.lua")->Copy();
	ClipListener& listener = *figure->Add<ClipListener>();
	Animator& animator = *figure->Get<Animator>();
	for (const auto& [triggers, heard] : actions) {
		// The clips that blend over the body's own play on the second layer, so both the trigger
		// and the progress have to be asked of that one.
		const int layer = std::string_view(triggers[0]).starts_with("Blend") ? 1 : 0;
		for (const char* trigger : triggers) {
			animator.SetTrigger(trigger, layer);
			// At least one step is run before the progress is read; otherwise it could still be
			// that of the clip before, which is past 0.9 already.
			do Run(0.1f);
			while (animator.NormalizedTime(layer) < 0.9f);
		}
		Run(0.1f);
		// Taking the words out also empties the listener for the next chain.
		EXPECT_EQ(std::exchange(listener.heard, ""), heard) << triggers[0];
	}
}

TEST_P(ActionStateTest, ScriptsChooseHowLongAGestureLasts) {
	chara::CharacterBase& villager = game.Call(CHARACTERPARAM::Mb_adl_M_01_01);
	// TalkA comes round again at the end, to show that the states between leave nothing behind
	// that changes its length.
	for (const Id::Defs state : {Id::TalkA, Id::SitChair, Id::KeepItem, Id::Letter, Id::TalkA}) {
		villager.ChangeState(state);
		villager.SetLoopTime(2.5f);
		// The end is only seen on a whole frame. At 10 frames a second, 2.5 and 2.6 both lie
		// within the leeway of 0.11, while 2.4 and 2.7 do not.
		EXPECT_NEAR(TimeToEnd(villager), 2.55f, 0.11f) << KeyName<Id>(state);
	}
	const struct {
		Id::Defs state;
		int loopCount;
	} untilCancelled[] = {{Id::Think, -1}, {Id::SitSofa, 0}, {Id::Happy, 0}, {Id::Think, -1}};
	// A count of -1 and a count of 0 both have to last until the action is cancelled. Think is
	// tried twice, the second time after other states were cancelled.
	for (const auto [state, loopCount] : untilCancelled) {
		villager.ChangeState(state);
		villager.SetLoopCount(loopCount);
		EXPECT_EQ(TimeToEnd(villager), 8) << KeyName<Id>(state);
		villager.CancelAction();
		EXPECT_LT(TimeToEnd(villager), 1) << KeyName<Id>(state);
	}
}

TEST_P(ActionStateTest, AnActionIsNotCutShortByTheEndOfTheOneBefore) {
	chara::Player& player = game.Player();
	player.ChangeState(Id::Plant);
	const float first = TimeToEnd(player);
	// No frame passes between these three changes, so the end of the first Plant and the
	// short-lived Nod must not reach into the second Plant, which has to last as long as the
	// first.
	player.ChangeState(Id::Nod);
	player.ChangeState(Id::Wait);
	player.ChangeState(Id::Plant);
	EXPECT_NEAR(TimeToEnd(player), first, 0.11f);
}

TEST_P(ActionStateTest, ScriptedMovesArriveAndEndInRest) {
	chara::CharacterBase& villager = game.Call(CHARACTERPARAM::Mb_adl_M_01_01);
	const Vector3 start = villager.Host().Position(), goal = start + Vector3{2.4f, 0, 0};
	// So near a goal counts as reached at once: the move is over although no frame has run.
	villager.WalkTo(start + Vector3{0.05f, 0, 0});
	EXPECT_TRUE(villager.IsMoveEnd());

	villager.WalkTo(goal);
	// 2.4 units in about 2 seconds make a walking pace of 1.2 units a second.
	EXPECT_NEAR(TimeToEnd(villager), 2, 0.25f);
	EXPECT_LT(Distance(villager.Host().Position(), goal), 0.02f);

	villager.TurnTo(start);
	EXPECT_LT(TimeToEnd(villager), 1);
	// The villager stands at the goal, to the right of the start, so looking back at the start
	// means facing left.
	EXPECT_LT(Angle(villager.Host().Forward(), Vector3::Left), 0.5f);

	// The second point is the one to face on arrival. It lies straight behind the start, so the
	// villager must end up facing back; the 0.8 seconds run below leave 0.3 to spare.
	villager.SlideTo(start, start + Vector3::Back * 9, 0.5f);
	Run(0.8f);
	EXPECT_TRUE(villager.IsMoveEnd());
	EXPECT_LT(Distance(villager.Host().Position(), start), 0.02f);
	EXPECT_LT(Angle(villager.Host().Forward(), Vector3::Back), 0.5f);
}

TEST_P(ActionStateTest, ThePlayerHoldsAnItemWhileWalkingAndPutsItAway) {
	chara::Player& player = game.Player();
	const Animator& animator = *player.Host().Get<Animator>();
	player.HandItemCtrl().SetHandItem(ITEMPARAM::Seed_Tnp_01);
	Run(1);
	const Vector3 start = game.Position();
	game.Hold(Key::S, 0.5f);
	EXPECT_GT(Distance(game.Position(), start), 1.5f);
	// Holding is a state of its own beside the main one, which is how the player can walk with the
	// item still in hand.
	EXPECT_EQ(player.StateMachine()->BlendState(), Id::BlendKeepItem);
	EXPECT_EQ(animator.ClipName(1), "hold");
	ASSERT_EQ(player.RightHandTrans()->ChildCount(), 1);
	EXPECT_TRUE(player.RightHandTrans()->Child(0).IsActive());

	// Only the field is set here, without a call to the controller; the frames that follow have to
	// notice it and clear the hand.
	player.HandItem = ITEMPARAM::None;
	Run(1);
	EXPECT_EQ(player.StateMachine()->BlendState(), Id::BlendEmpty);
	EXPECT_EQ(animator.StateName(1), "Empty");
	EXPECT_EQ(player.RightHandTrans()->ChildCount(), 0);
}

TEST_P(ActionStateTest, AnExhaustedPlayerCollapses) {
	PlayerInfo& profile = GameInfo::Instance()->PlayerInfo();
	profile.SetHp(0);
	Run(0.2f);
	EXPECT_EQ(game.Player().CurrentState(), Id::Wait) << "a test game ignores it";
	// Hp is still zero at this point, so the collapse must come from the condition itself and not
	// only from the moment of losing the last of it.
	profile.DEBUG_IgnoreBreakDown = false;
	Run(0.2f);
	EXPECT_EQ(game.Player().CurrentState(), Id::BreakDown);
	EXPECT_THAT(game.Player().Host().Get<Animator>()->StateName(), testing::StartsWith("BreakDown"));
}

TEST_P(ActionStateTest, ABirdWithNowhereToGoLandsAgain) {
	chara::CharacterBase& bird = game.Call(CHARACTERPARAM::Bird_01);
	bird.ChangeState(Id::BirdMove);
	EXPECT_LT(TimeToEnd(bird), 1);
	// The height of this joint is measured against its parent, so 0 means that the body has come
	// down again and does not hang in the air.
	EXPECT_NEAR(bird.GetBone("Body_Joint")->LocalPosition().y, 0, 0.01f);
}

}
