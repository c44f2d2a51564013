/*
 * Loads a kept save through the title's buttons and compares the date, flags, money, tools,
 * plants, family and animals with the values known for it. KeptSave puts the files in place before
 * the game is built, and two helpers count through the loaded data. A last night shows that the
 * game can be played on.
 */
#include "game/barn/AnimalData.h"
#include "game/barn/AnimalHouseInfo.h"
#include "game/chara/family/ChildInfo.h"
#include "game/core/save/SaveDataManager.h"
#include "game/farm/CropFieldInfo.h"
#include "game/farm/FarmInfo.h"
#include "game/farm/FurrowInfo.h"
#include "game/items/ItemInfo.h"
#include "game/player/PlayerInfo.h"
#include "tests/FreshSaves.h"
#include "tests/story/Chapters.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <filesystem>

namespace fs = std::filesystem;

namespace {

// A game of tests/saves, as a player of this version finds it in the first slot.
class KeptSave : FreshSaves {
public:
	// FreshSaves is the base, so its constructor has finished before this body copies anything.
	explicit KeptSave(const char* name) {
		const fs::path project =
			fs::canonical(fs::read_symlink("/proc/self/exe").parent_path() / "content").parent_path();
		const fs::path folder = fs::path(Files::DataFolder()).parent_path();
		fs::copy(project / "tests/saves" / name, folder);
		// Brings the file to the exact size of PlayDataSize: a shorter one is filled up with
		// zeros, a longer one is cut.
		fs::resize_file(folder / "filesSaveData0", SaveDataManager::PlayDataSize);
	}
};

GameInfo& Game() { return StoryPlayer::Game(); }

std::ptrdiff_t GrowingPlants() {
	std::ptrdiff_t growing = 0;
	// Counts tiles with a crop over all the fields, not the fields themselves.
	for (const auto& [key, field] : Game().FarmInfo().CropFieldInfoes())
		growing += std::ranges::count_if(field->FurrowInfoes, [](const auto& tile) { return tile->IsCrop(); });
	return growing;
}

std::ptrdiff_t Animals(CHARACTERPARAM::Defs kind) {
	return std::ranges::count(Game().AnimalHosueInfo().AllAnimals(), kind,
							  [](const auto& one) { return one->CharaId(); });
}

}

TEST(LateSave, GoesOnFromTheTitle) {
	// Declared before the game, so the save is there when the title looks for it.
	const KeptSave kept("late");
	StoryPlayer game(Playtester::Device::Touch);
	for (const char* button : {"Continue", "Slot1", "Yes"}) game.Go(button);
	game.WaitUntil("the game goes on", StoryPlayer::IsInEvent);
	game.Listen();

	EXPECT_EQ(Game().Date()._month, 0);
	EXPECT_EQ(Game().Date()._day, 10);
	for (const int flag : chapters::FlagsAfter(10)) EXPECT_TRUE(Game().GetEventFlag(flag)) << flag;
	for (const int largest : {323, 326}) EXPECT_TRUE(Game().GetEventFlag(largest)) << largest;
	EXPECT_EQ(Game().ItemInfo().GetMoney(), 219559);
	EXPECT_EQ(StoryPlayer::Has(ITEMPARAM::Hammer_04), 1);
	EXPECT_EQ(GrowingPlants(), 166);
	EXPECT_EQ(Game().PlayerInfo().ParentType, CHARACTERPARAM::Brd_01_01);
	EXPECT_EQ(Game().ChildInfo().Name(), "Robin");
	EXPECT_EQ(Animals(CHARACTERPARAM::Ckn_01), 5);
	EXPECT_EQ(Animals(CHARACTERPARAM::Cow_01), 5);

	game.LeaveRoom();
	game.Sleep(false);
	EXPECT_EQ(Game().Date()._day, 11);
}
