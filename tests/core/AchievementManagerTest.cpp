/*
 * Follows achievements from the check of a deed, through the records of the saved game, to the
 * platform service that is told of them. The service here notes the ids it hears and answers at
 * once, so the tests can compare whole lists without playing frames. With no service in place, the
 * ids go to a file instead.
 */
#include "tests/core/SavedWorld.h"

#include "game/core/platform/AchievementManager.h"
#include "game/core/platform/GameService.h"
#include "game/core/state/AchievementInfo.h"
#include "game/masterdata/TableAccessor.h"

#include "masterdata/AchievementParam.h"
#include "masterdata/EventFlag.h"
#include "masterdata/TournamentType.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

struct Service : LocalProfile {
	Task<bool> UnlockAchievement(std::string id) override {
		told.push_back(id);
		co_return true;
	}
	// Repeats land in the same list as first unlocks, so an achievement told twice shows up twice.
	Task<bool> RepeatAchievement(std::string id) override { return UnlockAchievement(id); }
	Task<std::vector<std::string>> LoadAchievements() override { co_return known; }
	std::vector<std::string> told;
	std::vector<std::string> known;
};

class AchievementManagerTest : public SavedWorld {
protected:
	AchievementManagerTest() {
		auto owned = std::make_unique<Service>();
		service = owned.get();
		GameService::Use(std::move(owned));
	}
	~AchievementManagerTest() override { GameService::Use(nullptr); }

	Service* service;
	Ref<AchievementManager> achievements = AchievementManager::Instance();
	AchievementInfo& records = game->AchievementInfo();
};

} // namespace

TEST_F(AchievementManagerTest, WhatIsEarnedStaysAndIsToldOnce) {
	achievements->CheckAchievement_Money(99999);
	achievements->CheckAchievement_Tournament(4);
	EXPECT_THAT(service->told, ElementsAre());

	// One amount can earn several achievements at once: 99999 earned none, and 1000000 earns both
	// 56 and 57.
	achievements->CheckAchievement_Money(1000000);
	EXPECT_THAT(service->told, ElementsAre("Achievement_56", "Achievement_57"));
	EXPECT_EQ(records.GetAchievementData(ACHIEVEMENTPARAM::Achievement_56).NewState, AchievementInfo::New);
	EXPECT_GT(records.GetAchievementData(ACHIEVEMENTPARAM::Achievement_56).Year, 2000);

	// Marking it Found makes the second check meaningful: an achievement earned again would be
	// told again or fall back to New.
	records.SetAchievementNewState(ACHIEVEMENTPARAM::Achievement_56, AchievementInfo::Found);
	achievements->CheckAchievement_Money(1000000);
	achievements->CheckAchievement_Tournament(TOURNAMENTTYPE::Fishing);
	EXPECT_THAT(service->told, ElementsAre("Achievement_56", "Achievement_57", "Achievement_61"));
	EXPECT_EQ(records.GetAchievementData(ACHIEVEMENTPARAM::Achievement_56).NewState, AchievementInfo::Found);
}

TEST_F(AchievementManagerTest, SomeFollowAFlagOfTheStory) {
	auto& table = const_cast<AchievementParam_accessor&>(*TableAccessor::AchievementParam());
	ACHIEVEMENTPARAM row = table.Item(ACHIEVEMENTPARAM::Achievement_03);
	row.flag_ref = EVENTFLAG::Defs(200);
	table.attach_record(ACHIEVEMENTPARAM::Achievement_03, row);
	// The manager is made anew after the row has changed, so the one under test is initialized
	// with flag 200 already in its table.
	achievements->Host().DestroyNow();
	Make<AchievementManager>("achievements")->Initialize();
	// Neither storing false in the right flag nor true in its neighbour may earn anything.
	game->SetEventFlag(200, false);
	game->SetEventFlag(199, true);
	EXPECT_THAT(service->told, ElementsAre());
	game->SetEventFlag(200, true);
	EXPECT_THAT(service->told, ElementsAre("Achievement_03"));
}

TEST_F(AchievementManagerTest, WithoutAServiceTheyAreKeptInAFile) {
	GameService::Use(nullptr);
	// Ids count from zero and names from one, so 4 is written as Achievement_05 and 2 as
	// Achievement_03. The second 4 adds no line, and the lines keep the order of earning.
	for (int id : {4, 2, 4}) AchievementManager::Unlock(id);
	// The reset leaves the file as it is: the line for id 2 is still there at the end.
	achievements->ResetAchievements();
	AchievementManager::Unlock(4);
	const Bytes file = FileOf("files/achievements");
	EXPECT_EQ(std::string(file.begin(), file.end()), "Achievement_05\nAchievement_03\n");
}

TEST_F(AchievementManagerTest, AfterALoadTheServiceHearsOfAllThatItKnows) {
	records.UnlockAchievement(ACHIEVEMENTPARAM::Achievement_01);
	records.UnlockAchievement(ACHIEVEMENTPARAM::Achievement_02);
	achievements->CheckAllUnlockAchievement();
	EXPECT_THAT(service->told, ElementsAre("Achievement_01", "Achievement_02"));
	// With an empty list from the service, both records were told. Now 01 is recorded but not
	// known and 05 is known but not recorded, which leaves 02 alone to be told again.
	service->known = {"Achievement_02", "Achievement_05"};
	achievements->CheckAllUnlockAchievement();
	EXPECT_THAT(service->told, ElementsAre("Achievement_01", "Achievement_02", "Achievement_02"));
}
