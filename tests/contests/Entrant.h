#pragma once

#include "game/contests/TournamentInfo.h"
#include "game/contests/TournamentManager.h"
#include "tests/ParameterNames.h"
#include "tests/PlayedGame.h"
#include "tests/barn/Keeper.h"

#include <gtest/gtest.h>

#include <memory>

// A test game on a contest's day, with an empty bag, played by finger or by pad.
class Entrant : public testing::TestWithParam<Playtester::Device> {
protected:
	explicit Entrant(const std::string& words);
	explicit Entrant(std::shared_ptr<PlayedGame> played); // keeps its bag

	static tournament::TournamentManager& Contests() { return *tournament::TournamentManager::Instance(); }
	static tournament::TournamentInfo& Records() { return GameInfo::Instance()->TournamentInfo(); }
	bool IsPad() const { return GetParam() == Playtester::Device::Pad; }

	void Ring(const char* desk);
	void Answer(const char* answer); // reads on until it is offered
	void ReadOnUntil(std::string_view what, Delegate<bool()> holds, float limit = 90);
	void ReadOnUntilSaid(std::string_view words);
	void ReadOnUntilStarted();
	// Reads on until nothing runs any more, and expects the day back as it should be.
	void ExpectTheDayBack(int hour);
	void GoToTheTitle();
	void Snap(const std::string& name); // with DELLBY_PICTURES set

	std::shared_ptr<PlayedGame> _played;
	PlayedGame& game = *_played;
};

#define BY_FINGER_AND_PAD(Suite)                                                                                       \
	INSTANTIATE_TEST_SUITE_P(, Suite, testing::Values(Playtester::Device::Touch, Playtester::Device::Pad), BY_NAME)
