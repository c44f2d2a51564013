/*
 * Runs saving, loading and the title's comparison on real files, first for the device alone and
 * then beside a cloud that is a folder as well. A test saves games that differ by a mark, spoils
 * or removes files or cuts off the cloud, and judges by the mark loaded afterwards, the slot
 * summaries, the files' bytes and the log. Saving and loading may take several frames, so the
 * helpers start them on the save manager and run the engine until it is idle. The device's files
 * bear the prefix "files" in the test's folder, the cloud's lie in "cloud/".
 */
#include "tests/core/SavedWorld.h"

#include "engine/assets/Assets.h"
#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "game/core/platform/GameService.h"
#include "game/core/platform/SavedGames.h"
#include "game/core/save/SaveDataManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "game/ui/title/SaveDataCompare.h"
#include "masterdata/PartMap.h"
#include "tests/ExpectedLog.h"

#include <csignal>
#include <fstream>
#include <functional>

#include <sys/wait.h>
#include <unistd.h>

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

class SaveDataManagerTest : public SavedWorld {
protected:
	// Gives the manager up to 100 frames to become idle. A failed ASSERT here leaves just this
	// helper: the test is marked as failed, yet the caller goes on.
	void Finish() {
		for (int frame = 0; frame < 100 && saves->IsSavingOrLoading(); frame++) engine.Frame(0.01f);
		ASSERT_FALSE(saves->IsSavingOrLoading());
	}
	// A game that can be told from others by one flag.
	bool Save(int slot, int mark) {
		// The mark also becomes the player's name, which the slot's summary carries, so a test can
		// compare the list with the game itself.
		game->SetEventFlag(100, mark);
		game->PlayerInfo().PlayerName = std::to_string(mark);
		saves->SetSaveDataIdx(slot);
		saves->SaveGameData();
		Finish();
		return !saves->HasFailed();
	}
	// The mark of the loaded game; 0 when there was none.
	int Load(int slot) {
		// Cleared first, so that a load that does nothing can't pass off the mark of the live game
		// as the loaded one.
		game->SetEventFlag(100, 0);
		saves->SetSaveDataIdx(slot);
		saves->LoadGameData();
		Finish();
		return saves->HasFailed() ? 0 : game->GetEventFlagInt(100);
	}
	// The title, as the game has just started: true when the player needn't choose.
	bool Compare() {
		// The old manager goes before the new one is made, and the system data are reset, so the
		// title can't lean on what the two remembered. The game being played stays.
		saves->Host().DestroyNow();
		saves = Make<SaveDataManager>("saves");
		system->Initialize();
		// Stays empty until the callback runs, which tells a callback that never came from one
		// that said the player must choose.
		std::optional<bool> isSame;
		const auto screen = Assets::LoadNow<SceneObject>("Assets/ui/screens/SaveDataCompare.prefab")->Copy();
		saves->LoadSystemFileWithCompare(screen->Get<SaveDataCompare>(), [&](bool skip) { isSame = skip; });
		Finish();
		EXPECT_TRUE(isSame.has_value());
		return isSame.value_or(false);
	}
	void Damage(const std::string& file, std::size_t at, std::uint8_t value) {
		Bytes bytes = FileOf(file);
		ASSERT_GT(bytes.size(), at);
		bytes[at] = value;
		Files::WriteAt(folder + "/" + file, bytes);
	}

	Ref<SaveDataManager> saves = SaveDataManager::Instance();
	Ref<SystemDataInfo> system = SystemDataInfo::Instance();
};

// A cloud in a folder, which can't always be reached.
struct Cloud : FolderSavedGames {
	using FolderSavedGames::FolderSavedGames;
	Task<std::optional<Version>> Open(std::string name, Chooser chooser) override {
		// The prefix picks what is cut off: "S" hits SystemData and the SaveData files,
		// "SaveData0" that one alone, and "-" none of the names used here.
		if (name.starts_with(isDownFor)) co_return std::nullopt;
		co_return co_await FolderSavedGames::Open(name, chooser);
	}
	std::string isDownFor = "-";
};

struct CloudService : LocalProfile {
	explicit CloudService(std::string folder) : cloud(std::move(folder)) {}
	SavedGames* SavedGamesClient() override { return &cloud; }
	Cloud cloud;
};

class CloudSavesTest : public SaveDataManagerTest {
protected:
	CloudSavesTest() {
		auto service = std::make_unique<CloudService>(folder + "/cloud");
		cloud = &service->cloud;
		GameService::Use(std::move(service));
	}
	~CloudSavesTest() override { GameService::Use(nullptr); }

	bool Overwrite(bool isCloudToLocal) {
		bool isDone = false;
		saves->OverwriteCloudLocal(isCloudToLocal, [&] { isDone = true; });
		Finish();
		EXPECT_TRUE(isDone);
		return !saves->HasFailed();
	}
	// Where the two copies of all files differ.
	std::vector<std::string> Differences() const {
		std::vector<std::string> names;
		for (std::string name : {"SystemData", "SaveData0", "SaveData1", "SaveData2"}) {
			// A file that is missing on both sides reads as empty on both and so counts as alike.
			if (FileOf("cloud/" + name) != FileOf("files" + name)) names.push_back(name);
		}
		return names;
	}

	Cloud* cloud;
};

} // namespace

TEST_F(SaveDataManagerTest, AGameIsSavedInItsSlotAndLoadedAgain) {
	game->SetDate(2, 13);
	game->SetTime(18, 30);
	engine.Frame(0);
	engine.Frame(90.7f);
	ASSERT_TRUE(Save(2, 7));
	const Bytes saved = FileOf("filesSaveData2");
	EXPECT_EQ(saved.size(), 614400u);
	EXPECT_EQ(FileOf("filesSystemData").size(), 1024u);

	game->Initialize();
	system->Initialize();
	saves->LoadSystemFile();
	Finish();
	const SystemDataInfo::SaveSlotData& summary = system->GetSaveSlotData(2);
	EXPECT_TRUE(summary._isExist);
	EXPECT_EQ(summary._pName, "7");
	EXPECT_EQ(summary._year, 1);
	EXPECT_EQ(summary._day, 13);
	// 18:30 is 18 * 60 + 30 = 1110 minutes, and the 90.7 seconds played are cut to 90 rather than
	// rounded to 91.
	EXPECT_EQ(summary._gameTime, 1110);
	EXPECT_EQ(summary._playTime, 90);
	EXPECT_EQ(system->GetSeasonId(), DateInfo::Autumn);
	EXPECT_FALSE(system->IsExistSaveData(0));

	ASSERT_EQ(Load(2), 7);
	saves->SaveGameData();
	Finish();
	EXPECT_EQ(FileOf("filesSaveData2"), saved);
}

TEST_F(SaveDataManagerTest, WhatCantBeLoadedLeavesThePlayAsItIs) {
	ExpectedLog log({"slot 1 can't be loaded", "has the version 9"});
	ASSERT_TRUE(Save(0, 7));
	game->SetEventFlag(101, 1);
	EXPECT_EQ(Load(1), 0) << "nobody has saved there";
	EXPECT_ANY_THROW(saves->SetSaveDataIdx(3));
	// With 9 in its first byte the file is refused for its version. Flag 101 then shows that the
	// live game was left alone, which flag 100 can't, as Load clears it.
	Damage("filesSaveData0", 0, 9);
	EXPECT_EQ(Load(0), 0) << "of a version that isn't known";
	EXPECT_TRUE(game->GetEventFlag(101));
}

TEST_F(SaveDataManagerTest, SaysWhenNothingCouldBeSaved) {
	ASSERT_TRUE(Save(0, 7));
	const Bytes systemFile = FileOf("filesSystemData");
	// A folder that isn't empty can't be replaced by a file, so writing slot 1 fails at that name.
	// The list must then stay as it was, or it would name a game that isn't there.
	std::filesystem::create_directories(folder + "/filesSaveData1/in the way");
	ExpectedLog log({"filesSaveData1"});
	EXPECT_FALSE(Save(1, 8));
	EXPECT_FALSE(std::filesystem::exists(folder + "/filesSaveData1.new"));
	EXPECT_EQ(FileOf("filesSystemData"), systemFile);
	EXPECT_EQ(Load(0), 7);
}

TEST_F(SaveDataManagerTest, AGameThatNoLoadWouldTakeLeavesTheOldOne) {
	ASSERT_TRUE(Save(0, 7));
	// Each entry gives the live game a value that the save refuses, with the words expected in the
	// log. Loading slot 0 afterwards also puts the good value back, so the next entry starts from
	// a game that can be saved.
	const std::pair<const char*, std::function<void()>> BREAKS[] = {
		{"can't be 1048576", [this] { game->CurrentBGM = 1 << 20; }},
		{"can't be 0", [this] { game->PlayerInfo().CurPartMap = PARTMAP::Default; }},
	};
	for (const auto& [message, breakIt] : BREAKS) {
		breakIt();
		{
			ExpectedLog log({message});
			EXPECT_FALSE(Save(0, 8));
		}
		EXPECT_EQ(Load(0), 7);
	}
	EXPECT_TRUE(Save(0, 9)) << "the next save isn't held up";
}

TEST_F(SaveDataManagerTest, SystemDataThatCantBeReadAreKeptAside) {
	ASSERT_TRUE(Save(0, 7));
	Damage("filesSystemData", 0, 5);
	const Bytes newer = FileOf("filesSystemData");
	system->Initialize();
	ExpectedLog log({"SystemData.kept1"});
	for (int start = 0; start < 2; start++) {
		saves->LoadSystemFile();
		Finish();
		EXPECT_TRUE(saves->HasFailed());
	}
	ASSERT_TRUE(Save(1, 8));
	EXPECT_EQ(FileOf("filesSystemData.kept1"), newer);
	EXPECT_FALSE(std::filesystem::exists(folder + "/filesSystemData.kept2"));
}

TEST_F(SaveDataManagerTest, AKilledProcessLeavesTheOldGameOrTheNewOne) {
	ASSERT_TRUE(Save(0, 1));
	for (int round = 0; round < 12; round++) {
		int news[2];
		ASSERT_EQ(pipe(news), 0);
		const pid_t child = fork();
		if (child == 0) {
			// The child saves until it is killed and reports each finished mark. It must not
			// return from the test, since its copy of the fixture would remove the folder that the
			// parent goes on using.
			for (std::uint8_t mark = 2;; mark++) {
				Save(0, mark);
				if (write(news[1], &mark, 1) != 1) _exit(1);
			}
		}
		// The byte read is the first one written, 2. The wait then grows by 0.3 ms a round, from 0
		// to 3.3 ms, to hit other moments of a save. After the kill the slot must hold that mark
		// or a later one, and the list must agree with it.
		std::uint8_t saved = 0;
		ASSERT_EQ(read(news[0], &saved, 1), 1);
		usleep(useconds_t(300 * round)); // somewhere in one of the next saves
		kill(child, SIGKILL);
		waitpid(child, nullptr, 0);
		close(news[0]);
		close(news[1]);

		ASSERT_TRUE(Compare());
		const std::string listed = system->GetSaveSlotData(0)._pName;
		const int loaded = Load(0);
		ASSERT_GE(loaded, saved);
		ASSERT_EQ(listed, std::to_string(loaded));
	}
}

TEST_F(SaveDataManagerTest, TheTitleListsTheGamesOnTheDiskWhateverTheSystemFileSays) {
	ASSERT_TRUE(Save(0, 7));
	const Bytes before = FileOf("filesSystemData");
	ASSERT_TRUE(Save(2, 9));
	const Bytes whole = FileOf("filesSystemData");
	const auto summaries = [&] {
		return std::array{system->GetSaveSlotData(0), system->GetSaveSlotData(1), system->GetSaveSlotData(2)};
	};
	const auto right = summaries();
	// Next to a list from before slot 2 was saved, an empty file and one full of 0xFF, copies of
	// the right list follow with one bit flipped. The spoiled byte moves by 2 up to 100 and by 13
	// from there: 98, 100, 113, 126.
	std::vector<Bytes> files = {before, Bytes(), Bytes(1024, 0xFF)};
	for (std::size_t at = 0; at < 320; at += at < 100 ? 2 : 13) files.emplace_back(whole)[at] ^= 0x40;

	game->SetEventFlag(100, 1);
	ExpectedLog log({"it is kept as"});
	for (const Bytes& file : files) {
		Files::WriteAt(folder + "/filesSystemData", file);
		ASSERT_TRUE(Compare());
		ASSERT_EQ(summaries(), right);
		ASSERT_EQ(game->GetEventFlagInt(100), 1) << "the live game is put back";
	}

	Files::WriteAt(folder + "/filesSystemData", whole);
	Damage("filesSaveData0", 0, 9);
	std::filesystem::remove(folder + "/filesSaveData2");
	ASSERT_TRUE(Compare());
	EXPECT_EQ(summaries()[0], right[0]) << "a refused game keeps its summary";
	EXPECT_FALSE(system->IsExistSaveData(2));
}

// Not even between two readings of the same old file.
TEST_F(SaveDataManagerTest, WithoutACloudThereIsNothingToChoose) {
	ASSERT_TRUE(Save(0, 7));
	Damage("filesSystemData", 0, 3); // older, and without a time stamp
	EXPECT_TRUE(Compare());
	EXPECT_FALSE(saves->HasFailed());
	EXPECT_TRUE(system->IsExistSaveData(0));
}

// A disk that takes nothing mustn't keep the title from coming.
TEST_F(SaveDataManagerTest, TheTitleComesThoughNothingCanBeKept) {
	ASSERT_TRUE(Save(0, 7));
	Damage("filesSystemData", 0, 5);
	std::filesystem::create_directories(folder + "/filesSystemData.kept1.new/in the way");
	ExpectedLog log({"neither be used nor kept"});
	EXPECT_TRUE(Compare());
	EXPECT_TRUE(saves->HasFailed());
	EXPECT_TRUE(system->IsExistSaveData(0));
}

TEST_F(SaveDataManagerTest, TheTitleComesWhereThePlayerHasNoFolder) {
	const char* before = std::getenv("XDG_DATA_HOME");
	const std::string usual = before ? before : "";
	setenv("XDG_DATA_HOME", "/dev/null/nowhere", true);
	Files::SetDataFolder("");
	{
		ExpectedLog log({"no folder for the player's files"});
		EXPECT_TRUE(Compare());
		EXPECT_TRUE(saves->HasFailed());
		EXPECT_FALSE(saves->IsSlotTaken(0)) << "the menu asks this before it saves, and tells of the failure";
		EXPECT_FALSE(Save(0, 7));
	}
	Files::SetDataFolder(folder + "/files");
	if (before)
		setenv("XDG_DATA_HOME", usual.c_str(), true);
	else
		unsetenv("XDG_DATA_HOME");
}

TEST_F(SaveDataManagerTest, AFolderThatCannotBeLookedIntoFailsTheSaveAndNotTheMenu) {
	std::filesystem::create_directories(folder);
	// The link points to itself, so looking up anything below it fails with an error instead of
	// the plain answer that there is no such file.
	std::filesystem::create_symlink("loop", folder + "/loop");
	Files::SetDataFolder(folder + "/loop/files");
	EXPECT_FALSE(saves->IsSlotTaken(0));
	ExpectedLog log({"can't be saved"});
	EXPECT_FALSE(Save(0, 7));
	Files::SetDataFolder(folder + "/files");
}

TEST_F(SaveDataManagerTest, AGameThatAnotherCopyHasSavedSinceIsNoticed) {
	ASSERT_TRUE(Save(0, 7));
	const auto isAnothers = [&](int slot) { return saves->IsSlotTaken(slot) && saves->IsSlotOfAnotherCopy(slot); };
	EXPECT_FALSE(isAnothers(0));
	EXPECT_FALSE(isAnothers(1));

	const std::string file = folder + "/filesSaveData";
	std::filesystem::copy(file + "0", file + "1");
	// The bytes of slot 0 stay as they are: the later write time alone must give it away as saved
	// by another copy. Slot 1 has a file that this manager never wrote.
	std::filesystem::last_write_time(file + "0",
									 std::filesystem::last_write_time(file + "0") + std::chrono::seconds(1));
	EXPECT_TRUE(isAnothers(0));
	EXPECT_TRUE(isAnothers(1));

	EXPECT_EQ(Load(0), 7);
	ASSERT_TRUE(Save(1, 8));
	EXPECT_FALSE(isAnothers(0)) << "once it was loaded";
	EXPECT_FALSE(isAnothers(1)) << "once it was replaced";
}

TEST_F(SaveDataManagerTest, TheFirstTextsAreInTheLanguageOfTheLastRun) {
	system->SetLanguage(SystemLanguage::German);
	saves->SaveSystemData();
	Finish();
	system->Initialize();
	const SystemLanguage devices = system->GetLanguage();
	EXPECT_EQ(SaveDataManager::GetLastLanguage(), SystemLanguage::German);
	EXPECT_EQ(system->GetLanguage(), devices) << "the title reads the rest";

	Damage("filesSystemData", 0, 99);
	EXPECT_EQ(SaveDataManager::GetLastLanguage(), devices);
}

TEST_F(CloudSavesTest, TheFirstStartHasNothingToChoose) {
	EXPECT_TRUE(Compare());
	EXPECT_THAT(Differences(), ElementsAre());
	EXPECT_FALSE(FileOf("cloud/SystemData").empty());
}

TEST_F(CloudSavesTest, AGameIsSavedOnBothSidesAlike) {
	ASSERT_TRUE(Save(0, 7));
	EXPECT_THAT(Differences(), ElementsAre());
	EXPECT_TRUE(Compare());

	system->SetLanguage(SystemLanguage::German);
	saves->SaveSystemData();
	Finish();
	EXPECT_THAT(Differences(), ElementsAre());
	system->SetLanguage(SystemLanguage::English);
	EXPECT_TRUE(Compare());
	EXPECT_EQ(system->GetLanguage(), SystemLanguage::German);
}

TEST_F(CloudSavesTest, ASlotThatIsChosenMeanwhileWaitsForTheNextSave) {
	saves->SetSaveDataIdx(0);
	saves->SaveGameData();
	// No frame has been run since the save was started, so the slot changes before the helper lets
	// the save finish; the game must still go to slot 0 on both sides.
	saves->SetSaveDataIdx(1);
	Finish();
	EXPECT_THAT(Differences(), ElementsAre());
	EXPECT_FALSE(FileOf("filesSaveData0").empty());
	EXPECT_TRUE(FileOf("filesSaveData1").empty());
	EXPECT_FALSE(system->IsExistSaveData(1));
}

TEST_F(CloudSavesTest, ANewDeviceGetsTheGamesOfTheOther) {
	ASSERT_TRUE(Save(0, 7));
	ASSERT_TRUE(Save(2, 9));
	for (std::string side : {"files", "cloud/"}) {
		for (std::string name : {"SystemData", "SaveData0", "SaveData2"}) {
			std::filesystem::remove(folder + "/" + side + name);
		}
		EXPECT_TRUE(Compare());
		EXPECT_THAT(Differences(), ElementsAre()) << side;
		EXPECT_EQ(Load(0), 7);
		EXPECT_EQ(Load(2), 9);
	}
}

TEST_F(CloudSavesTest, ThePlayerChoosesBetweenDifferentGames) {
	for (bool isCloudToLocal : {true, false}) {
		ASSERT_TRUE(Save(0, 7));
		cloud->isDownFor = "S";
		ASSERT_TRUE(Save(0, 8)) << "the device has it";
		cloud->isDownFor = "-";
		EXPECT_EQ(Load(0), 8) << "the cloud's copy is older";
		EXPECT_FALSE(Compare());
		EXPECT_TRUE(Overwrite(isCloudToLocal));
		EXPECT_THAT(Differences(), ElementsAre());
		EXPECT_EQ(Load(0), isCloudToLocal ? 7 : 8);
		EXPECT_TRUE(Compare());
		EXPECT_TRUE(system->SawCloudSaveUi());
	}
}

TEST_F(CloudSavesTest, GamesThatWereGivenUpDontReturn) {
	ASSERT_TRUE(Save(0, 7));
	cloud->isDownFor = "S";
	ASSERT_TRUE(Save(1, 8));
	cloud->isDownFor = "-";
	const Bytes givenUp = FileOf("filesSaveData1");
	std::filesystem::remove(folder + "/filesSystemData");
	ASSERT_FALSE(Compare()) << "the games here are found without their list";
	ExpectedLog log({"filesSaveData1.kept1"});
	ASSERT_TRUE(Overwrite(true));
	EXPECT_TRUE(Compare());
	EXPECT_FALSE(system->IsExistSaveData(1));
	EXPECT_EQ(FileOf("filesSaveData1.kept1"), givenUp);
}

TEST_F(CloudSavesTest, TheDeviceNeverClaimsAGameThatItHasnt) {
	ASSERT_TRUE(Save(0, 7));
	// Blocks the name under which the new file is first written, so mark 8 reaches the cloud while
	// the device can't store it.
	std::filesystem::create_directories(folder + "/filesSaveData0.new/in the way");
	ExpectedLog log({"filesSaveData0"});
	ASSERT_TRUE(Save(0, 8)) << "the cloud has it";
	ASSERT_TRUE(Save(1, 9));
	EXPECT_EQ(Load(0), 8);

	// Not even when its newest file bears the very time of the cloud's stamp.
	const DateTime stamp = system->TimeStamp();
	const std::string newest = folder + "/filesSaveData1";
	// Starting a second later and stepping back by milliseconds ends at the first time that is no
	// longer after the stamp, which is as close to it as these steps come.
	std::filesystem::last_write_time(newest, std::filesystem::last_write_time(newest) + std::chrono::seconds(1));
	while (Files::WriteTimeAt(newest) > stamp)
		std::filesystem::last_write_time(newest,
										 std::filesystem::last_write_time(newest) - std::chrono::milliseconds(1));
	EXPECT_FALSE(Compare());
}

TEST_F(CloudSavesTest, AFirstCopyThatFailsIsRemembered) {
	cloud->isDownFor = "S";
	ASSERT_TRUE(Save(0, 7));
	// The title can now reach the cloud but not copy slot 0 to it. The later save mustn't write
	// the cloud's list, which would name a game that the cloud lacks.
	cloud->isDownFor = "SaveData0";
	ASSERT_TRUE(Compare());
	ASSERT_TRUE(Save(1, 8));
	EXPECT_TRUE(FileOf("cloud/SystemData").empty());
}

// Else the next start would find both sides the same, and load the older game.
TEST_F(CloudSavesTest, TheCloudNeverClaimsAGameThatItHasnt) {
	ASSERT_TRUE(Save(0, 7));
	ASSERT_TRUE(Save(1, 7));
	cloud->isDownFor = "SaveData0";
	ASSERT_TRUE(Save(0, 8));
	ASSERT_TRUE(Save(1, 8));
	// Neither a later save of another slot nor one of the system data alone may make the two sides
	// look alike while the cloud still holds mark 7 in slot 0.
	saves->SaveSystemData();
	Finish();
	EXPECT_FALSE(saves->HasFailed());
	EXPECT_FALSE(Compare());
}

TEST_F(CloudSavesTest, WhoHasntSignedInStillFindsTheGamesOfTheDevice) {
	ASSERT_TRUE(Save(0, 7));
	cloud->isDownFor = "S";
	ASSERT_TRUE(Save(1, 8));
	cloud->isDownFor = "-";
	for (bool isInCloud : {true, false}) {
		if (!isInCloud) std::filesystem::remove(folder + "/cloud/SystemData");
		system->Initialize();
		saves->LoadSystemFile();
		Finish();
		EXPECT_TRUE(system->IsExistSaveData(1)) << isInCloud;
	}
}

TEST_F(CloudSavesTest, ACloudOutOfReachIsLeftAlone) {
	ASSERT_TRUE(Save(0, 7));
	const Bytes before = FileOf("cloud/SystemData");
	cloud->isDownFor = "S";
	EXPECT_TRUE(Compare());
	EXPECT_EQ(Load(0), 7);
	cloud->isDownFor = "-";
	// The cloud is back, but the title couldn't compare with it in this run, so a save must leave
	// its list alone.
	ASSERT_TRUE(Save(1, 8));
	EXPECT_EQ(FileOf("cloud/SystemData"), before);
}

TEST_F(CloudSavesTest, CopyingChangesNothingUnlessEveryGameCanBeRead) {
	ASSERT_TRUE(Save(0, 7));
	ASSERT_TRUE(Save(2, 9));
	const Bytes first = FileOf("filesSaveData0");
	// The flags begin after four bytes and take four each, so flag 100 starts at 4 + 400 = 404.
	// Slot 0 stays readable with mark 8 and would give itself away if it were copied before slot 2
	// was found bad.
	Damage("cloud/SaveData0", 4 + 4 * 100, 8); // another mark
	ExpectedLog log({"no game has been copied"});
	for (int damage : {0, 1}) {
		if (damage == 0) Damage("cloud/SaveData2", 0, 200);
		if (damage == 1) std::filesystem::remove(folder + "/cloud/SaveData2");
		EXPECT_FALSE(Overwrite(true));
		EXPECT_EQ(FileOf("filesSaveData0"), first);
		EXPECT_EQ(Load(0), 7) << "the play goes on with the games of this device";
		EXPECT_EQ(Load(2), 9);
	}
	EXPECT_TRUE(Overwrite(false));
	EXPECT_THAT(Differences(), ElementsAre());
}

TEST_F(CloudSavesTest, OfTwoDevicesThatSavedAtOnceTheLaterWins) {
	ASSERT_TRUE(Save(0, 7));
	const auto mine = cloud->Open("SaveData0", {}).Result();
	// Another device's save is imitated by a newer write time, so the commit below builds on a
	// version that is no longer the current one. The file keeps mark 7 until Load settles the
	// conflict for the later commit and leaves 9 there.
	std::filesystem::last_write_time(folder + "/cloud/SaveData0", std::filesystem::file_time_type::clock::now());
	Bytes theirs = FileOf("cloud/SaveData0");
	theirs[4 + 4 * 100] = 9;
	ASSERT_TRUE(cloud->Commit(*mine, "later", 0, theirs).Result());
	EXPECT_EQ(FileOf("cloud/SaveData0")[4 + 4 * 100], 7) << "nobody's game is overwritten unseen";
	EXPECT_EQ(Load(0), 9);
	EXPECT_EQ(FileOf("cloud/SaveData0"), theirs);
}

TEST_F(SaveDataManagerTest, AStoreOfTextsKeepsGamesThatFit) {
	struct SignedIn : SaveDataImpliOS {
		using SaveDataImpliOS::SaveDataImpliOS;
		bool IsNetwork() const override { return true; }
	} store(folder + "/store");
	using Side = SaveDataImplBase::Side;
	for (std::size_t length : {1, 2, 3, 204800}) {
		Bytes image(614400);
		for (std::size_t i = 0; i < length; i++) image[i] = std::uint8_t(i * 7 + 250);
		ASSERT_TRUE(store.Save(SaveType::PlayData, 1, Side::Cloud, image).Result());
		Bytes loaded = *store.Load(SaveType::PlayData, 1, Side::Cloud).Result();
		// The store may return fewer bytes; resize adds zeros, so nothing but zeros may be missing
		// at the end.
		loaded.resize(image.size());
		EXPECT_EQ(loaded, image) << length;
	}
	EXPECT_TRUE(store.Load(SaveType::PlayData, 2, Side::Cloud).Result()->empty());
	ExpectedLog log({"too large for the store"});
	EXPECT_FALSE(store.Save(SaveType::PlayData, 1, Side::Cloud, Bytes(614400, 1)).Result());
}
