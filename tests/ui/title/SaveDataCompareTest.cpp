/*
 * Checks the screen on which the player chooses between the saved games of this device and those
 * in the cloud. The fixture makes the two differ by saving once with a cloud profile and once
 * without, then brings the profile back and lets the comparison open the screen. The tests tap
 * through explanation, choice, question and result, and finally load the game to see whose name
 * was really stored.
 */
#include "game/ui/title/SaveDataCompare.h"

#include "engine/assets/Assets.h"
#include "engine/base/Files.h"
#include "game/core/platform/GameService.h"
#include "game/core/platform/SavedGames.h"
#include "game/core/save/SaveDataManager.h"
#include "game/core/state/GameInfo.h"
#include "game/player/PlayerInfo.h"
#include "game/services/input/InputSystemManager.h"
#include "tests/PlayedGame.h"

#include <cstdlib>
#include <filesystem>

#include <gtest/gtest.h>

using State = SaveDataCompare::State;

namespace {

// The game has been saved by Ada in the cloud, and later by Bob where there was none.
class SaveDataCompareTest : public testing::Test {
protected:
	SaveDataCompareTest() {
		// A cloud folder left by an earlier test would otherwise take part in the comparison.
		std::filesystem::remove_all(cloud);
		GameService::Use(std::make_unique<LocalProfile>(cloud));
		Save("Ada");
		GameService::Use(nullptr);
		Save("Bob");
		// The cloud has to be back before the comparison, or there would be nothing to compare
		// with.
		GameService::Use(std::make_unique<LocalProfile>(cloud));

		screen =
			Assets::LoadNow<SceneObject>("Assets/ui/screens/SaveDataCompare.prefab")->Copy()->Get<SaveDataCompare>();
		screen->Initialize();
		// Starts as true so that the check below also fails when the callback is never called.
		bool isSame = true;
		SaveDataManager::Instance()->LoadSystemFileWithCompare(screen, [&](bool skip) { isSame = skip; });
		player.Frames(10);
		EXPECT_FALSE(isSame);
		screen->Open([this] { isDone = true; });
		player.Seconds(1);
	}
	// The service is global, so the next test would inherit this cloud.
	~SaveDataCompareTest() override { GameService::Use(nullptr); }

	void Save(const char* name) {
		GameInfo::Instance()->PlayerInfo().PlayerName = name;
		SaveDataManager::Instance()->SaveGameData();
		player.Frames(10);
	}
	// Reads the name from storage again, which tells a real replacement from one that is merely
	// displayed.
	std::string Load() {
		SaveDataManager::Instance()->LoadGameData();
		player.Frames(10);
		return GameInfo::Instance()->PlayerInfo().PlayerName;
	}
	void Tap(const char* name) {
		player.Tap(name);
		player.Seconds(1);
	}

	// Declared before the player, so the path is made before the game starts.
	std::string cloud = std::filesystem::path(Files::DataFolder()) / "cloud";
	PlayedGame player;
	Ref<SaveDataCompare> screen;
	bool isDone = false;
};

} // namespace

TEST_F(SaveDataCompareTest, ThePlayerChoosesAfterAnExplanation) {
	EXPECT_EQ(PlayedGame::TextOf("SaveDataCompare/Local/Slot1/Summary/PlayerName"), "Bob");
	EXPECT_EQ(PlayedGame::TextOf("SaveDataCompare/Cloud/Slot1/Summary/PlayerName"), "Ada");
	EXPECT_TRUE(PlayedGame::Find("SaveDataCompare/Local/Newer").IsActive());
	EXPECT_FALSE(PlayedGame::Find("SaveDataCompare/Cloud/Newer").IsActive());

	EXPECT_EQ(screen->GetState(), State::InfoDialog);
	Tap("CloudSaveDialog/Window/Close");
	Tap("Local");
	EXPECT_EQ(screen->GetState(), State::YesNo);
	// The arrow points from the chosen side to the one that would be replaced, here from Local to
	// Cloud.
	EXPECT_TRUE(PlayedGame::Find("SaveDataCompare/Arrow/Right").IsActive());
	// No leads back to the selection, where the other side can still be taken.
	Tap("No");
	EXPECT_EQ(screen->GetState(), State::Select);
	Tap("Cloud");
	Tap("Yes");
	EXPECT_EQ(screen->GetState(), State::Complete);
	EXPECT_EQ(PlayedGame::TextOf("SaveDataCompare/Local/Slot1/Summary/PlayerName"), "Ada");
	// The replacement is complete, but the caller hears of it when the player confirms with Ok.
	EXPECT_FALSE(isDone);
	Tap("Ok");
	EXPECT_TRUE(isDone);
	EXPECT_EQ(screen->GetState(), State::Finished);
	EXPECT_TRUE(InputSystemManager::Instance()->EnabledInputActionSet());
	EXPECT_EQ(Load(), "Ada");
}

TEST_F(SaveDataCompareTest, SaysWhenTheChosenGamesCantBeRead) {
	// Removed after the comparison has run, so the screen still offers the cloud and the failure
	// comes with the choice.
	std::filesystem::remove(cloud + "/SaveData0");
	Tap("CloudSaveDialog/Window/Close");
	Tap("Cloud");
	Tap("Yes");
	EXPECT_EQ(PlayedGame::TextOf("Guide"), "Some of these games can’t be read, so nothing has been replaced.");
	Tap("Ok");
	EXPECT_TRUE(isDone);
	// The local games were left alone when the cloud couldn't be read.
	EXPECT_EQ(Load(), "Bob");
}
