/*
 * Plays an outing at a fishing spot by scripted input, with taps on a touch screen and buttons on
 * a pad. LookAt() chooses the spot, and the later steps watch its state. The steps go in a fixed
 * order: BeginOuting(), ChooseBait(), Cast(), Strike(), Fight() and ReadMessage(), after which
 * comes another bait or EndOuting(). Most of them wait for the state that the next one needs, so a
 * test stops at the step that went wrong.
 */
#include "tests/fishing/Angler.h"

#include "engine/base/Time.h"
#include "engine/input/ScriptedInput.h"
#include "engine/world/World.h"
#include "game/environment/EnvironmentManager.h"
#include "game/event/EventManager.h"
#include "game/event/talk/AutoTalkManager.h"
#include "game/fishing/UIRodGauge.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/camera/CameraManager.h"
#include "game/services/input/InputSystemManager.h"
#include "game/ui/hud/SelectBar.h"
#include "game/ui/hud/UIIngame.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/TipsDialogParam.h"

#include <gtest/gtest.h>

#include <deque>

namespace {

// Where the finger strikes and holds during a fight on a touch screen.
constexpr Vector2 THUMB{1400, 500};
// Used both as the delay before a strike and as the lag with which a careful hand follows the
// fish.
constexpr float REACTION = 0.32f; // seconds

SelectBar& Carousel() { return UIIngame::Instance()->SelectBar(); }

}

Angler::Angler(const std::string& words, std::string_view spot, Device device) : Farmer(words) {
	SetDevice(device);
	// Tests let the player run out of strength, so collapsing must be possible.
	Game().PlayerInfo().DEBUG_IgnoreBreakDown = false;
	Game().ItemInfo().RemoveItem(ITEMPARAM::Bait_01, 99);
	Game().SetEventFlag(TableAccessor::TipsDialogParam()->Item(TIPSDIALOGPARAM::Tips_Home_023).showFlag, 1);
	LookAt(spot);
}

void Angler::LookAt(std::string_view spot) {
	_spot = World::FindObject(spot)->Get<fishing::FishingController>();
	// A shadow is a child object of the spot, and a full spot has four.
	WaitUntil("the spot has its fish", [&] { return Shadows() == 4; });
}

void Angler::Await(State state, float limit) {
	WaitUntil(Format("the spot is in state {}", int(state)), [&] { return _spot->State() == state; }, limit);
}

// The old rod goes first, so that the bag does not hold two. Level 1 gives FishingRod_01 and level
// 5 the item four ids further on.
void Angler::TakeRod(int level) {
	item::ItemInfo& items = Game().ItemInfo();
	items.RemoveItem(items.GetToolItemId(ITEMCATEGORY::FishingRod), 1);
	item::ItemInfo::AddItemToBagImpl(ITEMPARAM::FishingRod_01 + level - 1, 1);
}

void Angler::BeginOuting() {
	const Vector3 water = _spot->Host().Position();
	if (GetDevice() == Device::Touch) {
		// The camera sees little to the south, so the player first goes near a spot that lies there.
		if (water.z > Position().z + 3) WalkTo(_spot->EventPos(), 0.4f);
		Seconds(0.5f);
		// Aims three tenths of the way from the middle of the water to the bank, at the water's
		// height. With the middle at z 0 and the bank at z 5, that is z 1.5.
		TapWorld(Lerp(water, _spot->EventPos().Flat() + Vector3::Up * water.y, 0.3f) +
				 Vector3::Left * 0.7f); // past the player's head
	} else {
		WalkTo(_spot->EventPos(), 0.4f);
		Use(water, 6);
	}
	WaitUntil("the outing begins", [&] { return _spot->IsFishing(); });
	// Either state will do, since the tip comes before the choice of bait when it has not been
	// seen.
	WaitUntil("the camera stands",
			  [&] { return _spot->State() == State::SelectBait || _spot->State() == State::Tips; });
}

void Angler::ChooseBait() {
	WaitUntil("the carousel is open", [] { return Carousel().CurrentState() == SelectBar::State::Selecting; });
	if (GetDevice() == Device::Touch) {
		const Vector3 middle = Carousel().Host().Position();
		Tap(Vector2(middle.x, middle.y));
	} else {
		Confirm();
	}
	Await(State::SelectPos);
	Seconds(0.5f);
}

void Angler::Cast() {
	if (GetDevice() == Device::Touch)
		TapWorld(_spot->Host().Position());
	else
		Confirm();
	Await(State::WaitHit);
}

void Angler::Strike() {
	Await(State::Hit, 90);
	Seconds(REACTION);
	if (GetDevice() == Device::Touch)
		Tap(THUMB);
	else
		Confirm();
	// The limit is short on purpose: the strike itself must start the fight, and almost at once.
	Await(State::Fighting, 0.2f);
}

void Angler::SetHolding(bool holds) {
	// Fight() calls this at every look, but input is sent only when the hand changes.
	if (std::exchange(_holds, holds) == holds) return;
	if (GetDevice() == Device::Touch) {
		if (holds)
			ScriptedInput::Touch(0, THUMB);
		else
			ScriptedInput::Lift(0);
	} else {
		if (holds)
			ScriptedInput::Press(Pad(), PadButton::A);
		else
			ScriptedInput::Release(Pad(), PadButton::A);
	}
}

Angler::State Angler::Fight(Style style) {
	// Holds what was seen during the last third of a second, which is 19 entries at 60 frames a
	// second (0.32 * 60 = 19.2). It starts out full of true, so a careful angler begins with an
	// open hand.
	std::deque<bool> seenRunning(std::size_t(RoundToInt(REACTION / Time::UnscaledDelta())), true);
	WaitUntil(
		"the fight ends",
		[&] {
			seenRunning.push_back(_spot->RunAwayDir != Vector3::Zero);
			seenRunning.pop_front();
			// The front is the oldest sight, so a careful hand answers late both to the start of a
			// run and to its end.
			SetHolding(style == Style::Careless || !seenRunning.front());
			return _spot->State() != State::Fighting;
		},
		60);
	// The fight can end with the hand closed, and the next step needs a fresh press.
	SetHolding(false);
	return _spot->State();
}

void Angler::ReadMessage() {
	const auto isOver = [&] { return _spot->State() == State::SelectBait || !_spot->IsFishing(); };
	// Looks for up to half a second before each press, and presses only while the text has not
	// ended, so that no press spills over into the carousel.
	for (int tries = 0; tries < 20 && !Within(0.5f, isOver); tries++) {
		if (!_spot->TextEnd()) Confirm();
	}
	// The loop also ends after twenty tries, and this tells the two cases apart.
	Expect("the message is over", isOver());
}

void Angler::EndOuting() {
	// After a message the outing may already be over, and then only the wait for the spot is left.
	if (_spot->IsFishing()) {
		WaitUntil("the carousel is open", [] { return Carousel().CurrentState() == SelectBar::State::Selecting; });
		if (GetDevice() == Device::Touch)
			Tap(Vector2(960, 900));
		else
			Press(PadButton::B);
	}
	Await(State::Wait);
	Seconds(1.5f);
}

// Leaves the message about the outcome open, so ReadMessage() has to follow.
Angler::State Angler::Fish(Style style) {
	ChooseBait();
	Cast();
	Strike();
	return Fight(style);
}

void Angler::ExpectAllGivenBack() {
	UIIngame& hud = *UIIngame::Instance();
	EXPECT_FALSE(EnvironmentManager::Instance()->IsBlockingDayFinish);
	EXPECT_EQ(InputSystemManager::Instance()->GetTopPriorityActionSetId(), InputSystemManager::ActionSetId::Player);
	EXPECT_EQ(CameraManager::Instance()->CameraMode(), cam::CameraMode::OverrHead);
	EXPECT_FLOAT_EQ(CameraManager::Instance()->MainCamera()->fieldOfView, 35);
	EXPECT_TRUE(hud.IsActiveFieldBtns() && !hud.IsHide());
	EXPECT_FALSE(hud.RodGauge().Host().IsActiveSelf() || Carousel().IsShowing());
	EXPECT_TRUE(ui::AutoTalkManager::Instance()->IsActive());
	// Whether the clock runs is seen only by letting some time pass.
	const GameTime before = Game().GameTime();
	Seconds(3);
	EXPECT_GT(Game().GameTime(), before);
}
