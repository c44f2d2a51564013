/*
 * Plays the parts that all contests share, as a player would: ringing at the desk, answering,
 * reading on and returning to the day. The waits for talks go through ReadOnUntil, which confirms
 * text until a condition holds. A test rings first, then answers, and ends with ExpectTheDayBack
 * or GoToTheTitle, which both check that the contest has let go of the screen, the music and the
 * input.
 */
#include "tests/contests/Entrant.h"

#include "engine/world/Scene.h"
#include "game/debug/play/ScreenReader.h"
#include "game/event/EventManager.h"
#include "game/field/PartMapManager.h"
#include "game/player/PlayerInfo.h"
#include "game/services/input/InputSystemManager.h"
#include "game/services/scene/SceneChanger.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"

#include <cstdlib>

namespace {

bool IsInEvent() { return evet::EventManager::Instance()->EventIsRunning(); }

void ExpectNothingHeld() {
	const tournament::TournamentManager& contests = *tournament::TournamentManager::Instance();
	EXPECT_FALSE(contests.IsBusy() || contests.IsHideHP() || contests.IsHideDate() || contests.IsHideLog());
	EXPECT_FALSE(GameInfo::Instance()->LockBGM);
	EXPECT_EQ(InputSystemManager::Instance()->GetCurrentActionSetId(InputSystemManager::SwitchLockPriority::Tournament),
			  InputSystemManager::ActionSetId::None);
	for (int kind = 0; kind < contests.Host().ChildCount(); kind++)
		EXPECT_EQ(contests.Host().Child(kind).ChildCount(), 0);
}

}

Entrant::Entrant(std::shared_ptr<PlayedGame> played) : _played(std::move(played)) {
	game.SetDevice(GetParam());
	// The suites search the screen for this name to learn that the winner is named.
	GameInfo::Instance()->PlayerInfo().PlayerName = "Robin";
}

Entrant::Entrant(const std::string& words) : Entrant(std::make_shared<PlayedGame>(FieldStart::Parse(words))) {
	keeper::EmptyBag();
}

void Entrant::Ring(const char* desk) {
	const Vector3 place = PlayedGame::Find(desk).Position();
	if (IsPad()) game.WalkTo(place + Vector3{0, 0, 2.2f}, 0.3f); // from the side, somebody else is nearer
	game.Use(place + Vector3::Up * 0.5f, 1.7f);
	game.WaitUntil("the mayor answers the bell", IsInEvent);
}

// The condition is asked before each confirm, so a text that fulfils it is not clicked away. It is
// asked once more at the end and must still hold then.
void Entrant::ReadOnUntil(std::string_view what, Delegate<bool()> holds, float limit) {
	for (float waited = 0; waited < limit && !game.Within(1, holds); waited++) {
		if (IsInEvent() && PlayedGame::Shows("TextBox")) game.Confirm();
	}
	game.Expect(what, holds());
}

void Entrant::Answer(const char* answer) {
	ReadOnUntil(answer, [=] { return bool(ScreenReader::FindButton(answer)); }, 20);
	game.Seconds(0.5f);
	game.Choose(answer);
}

void Entrant::ReadOnUntilSaid(std::string_view words) {
	ReadOnUntil(words, [=] { return ScreenReader::Describe().find(words) != std::string::npos; }, 20);
}

void Entrant::ReadOnUntilStarted() {
	// Without this wait, ExpectTheDayBack could take the gap between talk and contest for the end.
	ReadOnUntil("the contest has started", [] { return Contests().IsBusy(); }, 20);
}

// The suites pass 10 where no contest was finished, 12 after fishing and 16 after a judging or a
// race.
void Entrant::ExpectTheDayBack(int hour) {
	ReadOnUntil("all is over",
				[] { return !Contests().IsBusy() && !IsInEvent() && !PartMapManager::Instance()->IsRunning(); });
	game.Seconds(1);
	Snap("after");
	ExpectNothingHeld();
	EXPECT_EQ(PartMapManager::Instance()->CurrentPlayerPartMapId(), PARTMAP::Area_001);
	EXPECT_EQ(GameInfo::Instance()->Time()._hour, hour);
	EXPECT_EQ(GameInfo::Instance()->MenuOpenState(), 0);
	EXPECT_FALSE(AlwaysOnDisplayUIContainer::FadeManager().IsBlackout());
	EXPECT_TRUE(UIIngame::Instance()->IsActiveFieldBtns());
	EXPECT_FALSE(UIIngame::Instance()->IsHide());

	// Flags alone don't prove that the player is free again, so a short walk has to change the
	// place and the clock has to move on. The walk is made by pad in both runs, and the device is
	// set back afterwards.
	const TimeInfo time = GameInfo::Instance()->Time();
	const Vector3 place = Playtester::Position();
	game.SetDevice(Playtester::Device::Pad);
	game.Push({-1, 0}, 0.5f);
	game.Seconds(2);
	game.SetDevice(GetParam());
	EXPECT_GT((Playtester::Position() - place).Length(), 0.5f);
	EXPECT_GT(GameInfo::Instance()->Time(), time);
}

void Entrant::GoToTheTitle() {
	scene::SceneChanger::Instance()->GoTitle();
	game.WaitUntil("the title shows",
				   [] { return Scene::Find("Title") && !AlwaysOnDisplayUIContainer::LoadingScreen().IsOpen(); });
	game.Tap(Vector2{10, 10});
	ExpectNothingHeld();
	EXPECT_TRUE(Contests().GetResult().empty());
}

void Entrant::Snap(const std::string& name) {
	// Shared by all tests of a run, so the pictures sort in the order they were taken.
	static int count = 0;
	if (std::getenv("DELLBY_PICTURES")) game.Picture(Format("contest-{:02}-{}.png", count++, name));
}
