/*
 * Checks the state of a game as a whole: its flags, calendar, clock, weather and the bytes in
 * which it is saved. Many tests write the game to an image, change or reload it, and compare
 * images, so a forgotten field shows up without being named. Others subscribe to its notices and
 * compare what was told, in order. Damaged and older images are made by cutting and changing bytes
 * of a good one, so they depend on the order in which the parts are written.
 */
#include "tests/core/SavedWorld.h"

#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/base/Time.h"
#include "game/core/state/AchievementInfo.h"
#include "game/core/state/OptionInfo.h"
#include "game/environment/WeatherForecast.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "tests/ExpectedLog.h"

#include "masterdata/AreaType.h"
#include "masterdata/ElapsedDayFlag.h"
#include "masterdata/EventFlag.h"
#include "masterdata/GroupFlag.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::Pair;

namespace {

class GameInfoTest : public SavedWorld {
protected:
	GameInfoTest() {
		game->OnFlagChange.Subscribe([this](int32_t flag) { heard.push_back(flag); });
	}

	Bytes Image() const {
		BinaryWriter writer;
		game->WriteData(writer);
		return writer.Take();
	}
	bool Load(std::span<const std::uint8_t> image) {
		// A load counts as good only if it also used up the whole image; bytes left over mean that
		// a part read too little.
		BinaryReader reader(image);
		return game->ReadData(reader) && reader.Position() == image.size();
	}

	// Changes something in every part of the saved game that exists.
	void Play() {
		game->SetEventFlag(11, true);
		// The last of the 2048 flags with a negative number covers the end of the array and the
		// sign in the saved bytes.
		game->SetEventFlag(2047, -3);
		// The same flag waits twice, since the queue keeps each change rather than just the
		// latest. These two entries also fix the offsets used for damaged images below.
		game->AddDayFinishChangeFlag(5, true);
		game->AddDayFinishChangeFlag(5, false);
		game->AddWeather({WEATHERID::Snow});
		game->RegisterFixedWeather(4, AREATYPE::Default, WEATHERID::Starbloom);
		game->SleepOnBed = true;
		game->LockBGM = true;
		game->CurrentBGM = 1007;
		game->SetMenuOpenState(2);
		game->SetYear(3);
		game->SetDate(2, 27);
		game->SetTime(18, 30);
		game->HarvestFestivalDay = 5;
		game->AchievementInfo().UnlockAchievement(99);
		game->OptionInfo().SetData({._inputType = 2, ._zoomCamSpeed = 0.1f, ._seVolume = 14});
		game->OptionInfo().SetDialogFlag(3, true);
		PlayerInfo& player = game->PlayerInfo();
		player.PlayerName = "Jörg";
		player.RanchName = "Hügelhof";
		player.CurPos = {1, 2, 3};
		player.SetMaxHp(500);
	}

	std::vector<int32_t> heard;
};

// The row of a table that content hasn't filled yet.
template <class Accessor, class Row>
void SetRow(const Accessor& table, int index, Row row) {
	// Tables are read-only for the game, so the test takes the const away to put its own row in
	// place.
	const_cast<Accessor&>(table).attach_record(index, row);
}

} // namespace

TEST_F(GameInfoTest, StoringAFlagTellsEveryoneEachTime) {
	game->SetEventFlag(7, 5);
	game->SetEventFlag(7, 5);
	game->IncrementEventFlag(7);
	EXPECT_EQ(game->GetEventFlagInt(7), 6);
	// Storing 5 over 5 is told as well; listeners can't take a notice to mean that the value
	// differs.
	EXPECT_THAT(heard, ElementsAre(7, 7, 7));
	// Flags run from 0 to 2047. An index outside throws before anybody is told, so the count below
	// stays at three.
	EXPECT_ANY_THROW(game->SetEventFlag(2048, 1));
	EXPECT_ANY_THROW(game->GetEventFlag(-1));
	EXPECT_EQ(heard.size(), 3u);
}

TEST_F(GameInfoTest, GroupsAreReadToTheirFirstGapAndSetBeyondIt) {
	// The empty entry between flags 5 and 7 is the gap: reading stops there, so 5 alone decides
	// whether the group is on.
	SetRow(*TableAccessor::GroupFlag(), 1,
		   GROUPFLAG{GROUPFLAG::TestMode, {}, {{EVENTFLAG::Defs(5), {}, EVENTFLAG::Defs(7)}}});
	EXPECT_FALSE(game->IsEnableGroupFlag(GROUPFLAG::TestMode));
	// The number asks how many flags must be set: 0 is met with none, while 2 isn't met below,
	// where only flag 5 counts.
	EXPECT_TRUE(game->IsEnableGroupFlag(GROUPFLAG::TestMode, 0));
	game->SetEventFlag(5, 1);
	EXPECT_TRUE(game->IsEnableGroupFlag(GROUPFLAG::TestMode));
	EXPECT_FALSE(game->IsEnableGroupFlag(GROUPFLAG::TestMode, 2));
	game->SetAllGroupFlag(GROUPFLAG::TestMode, true);
	EXPECT_TRUE(game->GetEventFlag(7));
	// Setting goes past the gap to 7, and 5 is told again although it was on already.
	EXPECT_THAT(heard, ElementsAre(5, 5, 7));
}

TEST_F(GameInfoTest, NightsCountDaysAndThenBringTheChangesThatWait) {
	// The count is kept in flag 600 and stops at 3.
	SetRow(*TableAccessor::ElapsedDayFlag(), 1,
		   ELAPSEDDAYFLAG{ELAPSEDDAYFLAG::after_ch01_pro01, EVENTFLAG::Defs(600), 3});
	game->SetElapsedDayFlag(ELAPSEDDAYFLAG::after_ch01_pro01, 1);
	game->AddDayFinishChangeFlag(8, true);
	game->AddDayFinishChangeFlag(8, false);
	game->AddDayFinishChangeFlag(9, true);
	// What the preparations told is dropped, so the list holds only what the night brings.
	heard.clear();
	game->OnDayFinished();
	// Changes are applied one by one in the order in which they were added, so flag 8 goes on and
	// off again and ends off.
	EXPECT_THAT(heard, ElementsAre(8, 8, 9)) << "days are counted in silence";
	EXPECT_FALSE(game->GetEventFlag(8));
	EXPECT_TRUE(game->GetEventFlag(9));
	EXPECT_EQ(game->GetElapsedDayFlag(ELAPSEDDAYFLAG::after_ch01_pro01), 2);
	// The count went from 1 to 2 in the first night; three more would make 5, but it stays at 3.
	// The queue was emptied by the first night, so nothing is told again.
	for (int night = 0; night < 3; night++) game->OnDayFinished();
	EXPECT_EQ(game->GetElapsedDayFlag(ELAPSEDDAYFLAG::after_ch01_pro01), 3);
	EXPECT_EQ(heard.size(), 3u);
}

TEST_F(GameInfoTest, TheCalendarKnowsItsFestivals) {
	EXPECT_THAT(game->Forecast().SpecialDayInfo,
				ElementsAre(Pair(124, 33), Pair(224, 34), Pair(324, 35), Pair(424, 36)));
}

TEST_F(GameInfoTest, TellsOfDatesAndTimesAsTheyPass) {
	std::vector<int> hours;
	int days = 0;
	// Hour and minute are joined into one number, so 6:10 is noted as 610.
	game->TimeChange.Subscribe([&](TimeInfo time) { hours.push_back(time._hour * 100 + time._minute); });
	game->DateChange.Subscribe([&](DateInfo) { days++; });
	EXPECT_EQ(game->Time(), (TimeInfo{6, 0}));
	game->SetTime(6, 10);
	game->SetTime(7, 0);
	game->SetDate(0, 0);
	game->SetYear(120);
	EXPECT_THAT(hours, ElementsAre(610, 700));
	// Setting the date and the year brings one notice between them, and a year of 120 is held at
	// 98.
	EXPECT_EQ(days, 1);
	EXPECT_EQ(game->Year(), 98);
}

TEST_F(GameInfoTest, PlayTimeCountsToTheFrameWhileThePlayerIsThere) {
	engine.Frame(0); // managers join at the end of their first frame
	// The pause stops time, and the lost focus that follows must not store the 0 as the pace to go
	// back to; otherwise time would stand still after the return.
	Engine::PauseNotice()(true);
	Engine::FocusNotice()(false); // says the same again
	EXPECT_EQ(Time::Scale(), 0);
	engine.Frame(5);
	EXPECT_EQ(game->PlayTime(), 0);
	Engine::FocusNotice()(true);
	EXPECT_EQ(Time::Scale(), 1);

	Engine::FocusNotice()(false);
	Time::SetScale(0.5f);
	Engine::FocusNotice()(true);
	EXPECT_EQ(Time::Scale(), 0.5f) << "somebody has set another pace meanwhile";

	Time::SetScale(0); // a pause of the game isn't one of the player
	engine.Frame(600000);
	for (int frame = 0; frame < 600; frame++) engine.Frame(0.01f);
	// 600000 seconds and 600 frames of 0.01 make 600006. Near 600000, neighbouring floats are
	// 0.0625 apart, so adding 0.01 to one would change nothing.
	EXPECT_EQ(game->PlayTime(), 600006) << "single precision would have lost most of these frames";
	engine.Frame(3e6f);
	// 600006 and 3000000 would make 3600006; the count stops at 3599999, which is 999:59:59.
	EXPECT_EQ(game->PlayTime(), 3599999);
}

TEST_F(GameInfoTest, ANewGameRemembersNothing) {
	const auto beginAnew = [this] {
		Random::Seed(7); // A new game draws its weather and its finds.
		game->Initialize();
	};
	beginAnew();
	const Bytes fresh = Image();
	Play();
	// Makes sure that Play really changed the image, or the comparison after the new start would
	// prove nothing.
	ASSERT_NE(Image(), fresh);
	heard.clear();
	beginAnew();
	EXPECT_EQ(Image(), fresh);
	EXPECT_TRUE(heard.empty());
	EXPECT_EQ(game->PlayerInfo().PlayerName, "Jonas");
	EXPECT_EQ(game->PlayerInfo().Hp(), 300) << "three steps of strength at first";
}

TEST_F(GameInfoTest, ASavedGameLoadsToTheSameBytes) {
	Play();
	game->OptionInfo().SetDialogFlag(77, true); // a question that later versions don't ask
	const Bytes saved = Image();
	// Clears the played game first, so whatever matches afterwards must have come from the saved
	// bytes.
	game->Initialize();
	EXPECT_TRUE(Load(saved));
	EXPECT_EQ(Image(), saved);
	EXPECT_EQ(game->PlayerInfo().PlayerName, "Jörg");
	EXPECT_EQ(game->GetWeather(AREATYPE::Default, 3), WEATHERID::Snow);
}

TEST_F(GameInfoTest, ALoadLeavesNothingOfTheGameBefore) {
	const Bytes other = Image();
	Play();
	game->OptionInfo().SetDialogFlag(77, true); // a question that no table knows
	// No new start comes between the two games here: the load itself must clear what the image
	// doesn't mention.
	ASSERT_TRUE(Load(other));
	EXPECT_EQ(Image(), other);
}

// Nothing in a saved game tells where a part ends: one that reads another number of bytes than it wrote
// spoils all that follow.
TEST_F(GameInfoTest, EachPartReadsWhatItWrote) {
	Play();
	int number = 0;
	for (ISaveDataInfo* part : game->GetCommonSaveDataInfoes(GameInfo::S_VERSION)) {
		// The number of the part appears in a failure, as the parts are reached through a common
		// interface and have no name here.
		SCOPED_TRACE(++number);
		BinaryWriter writer;
		part->WriteData(writer);
		BinaryReader reader(writer.Data());
		EXPECT_TRUE(part->ReadData(reader));
		EXPECT_EQ(reader.Position(), reader.Size());
		BinaryWriter again;
		// Writing once more finds values that were read from the right number of bytes but put in
		// the wrong place.
		part->WriteData(again);
		EXPECT_EQ(again.Data(), writer.Data());

		// Each part begins with its own version as four bytes, lowest first; 99 is one that none
		// of them knows.
		const Bytes unknown = {99, 0, 0, 0};
		BinaryReader refused(unknown);
		EXPECT_FALSE(part->ReadData(refused));
	}
	// A part missing from the list would be neither saved nor tested, so the count is checked too;
	// a new part raises it.
	EXPECT_EQ(number, 25);
}

TEST_F(GameInfoTest, ReadsTheGamesOfOlderVersions) {
	Play();
	const Bytes now = Image();
	BinaryWriter options;
	game->OptionInfo().WriteData(options);
	const auto at = std::ranges::search(now, options.Data());
	ASSERT_FALSE(at.empty());
	// Older images are made from the present one: version 2 is the same without the bytes of the
	// options, and version 1 also lacks the last 12 bytes. The first byte holds the version.
	Bytes version2(now.begin(), at.begin());
	version2.insert(version2.end(), at.end(), now.end());
	version2[0] = 2;
	Bytes version1(version2.begin(), version2.end() - 12);
	version1[0] = 1;

	game->Initialize();
	ASSERT_TRUE(Load(version2));
	// Version 2 has no options, so the load gives the defaults instead of keeping those of the
	// running game.
	EXPECT_EQ(game->OptionInfo().Data(), OptionInfo::GetDefaultOptionData());
	EXPECT_EQ(game->HarvestFestivalDay, 5);
	// A value other than the saved 5 shows that version 1, which ends before this field, leaves it
	// as it was.
	game->HarvestFestivalDay = 6;
	ASSERT_TRUE(Load(version1));
	EXPECT_EQ(game->HarvestFestivalDay, 6);
	EXPECT_EQ(game->PlayerInfo().RanchName, "Hügelhof");
}

TEST_F(GameInfoTest, ADamagedGameIsRefusedAndThePresentOneGoesOn) {
	Play();
	const Bytes saved = Image();
	BinaryWriter clock;
	game->GetCommonSaveDataInfoes(GameInfo::S_VERSION)[1]->WriteData(clock);
	// Finds the clock's bytes within the whole image; the month lies 8 bytes into them.
	const std::size_t month = std::ranges::search(saved, clock.Data()).begin() - saved.begin() + 8;
	game->Initialize();
	// Makes the running game differ from both the saved one and a new one, so that a refused load
	// which changed anything is noticed.
	game->SetEventFlag(20, 1);
	const Bytes present = Image();
	// The queue of waiting changes follows the version, 4 bytes, and 2048 flags of 4 bytes each,
	// so its count is at byte 8196.
	const std::size_t queue = 4 + 2048 * 4;
	ExpectedLog log({"a saved game can't be read"});
	// The flags are all alike and are cut in steps of 1000. After them come the varied parts,
	// where steps of 7 also cut through the middle of four-byte values.
	for (std::size_t length = 4; length < saved.size(); length += length < queue ? 1000 : 7) {
		ASSERT_FALSE(Load(std::span(saved).first(length))) << "cut off after " << length << " bytes";
		ASSERT_EQ(Image(), present);
	}
	const struct {
		const char* name;
		std::size_t at;
		std::uint8_t value;
	} damages[] = {
		{"weather that isn't there", queue + 4 + 2 * 5, 5},
		{"fifth season", month, 4},
		{"unknown version", 0, 4},
		{"no version", 0, 0},
		{"endless queue", queue + 3, 0x7F},
		{"queue of -1", queue + 3, 0xFF},
		{"flag that isn't there", queue + 5, 0x90},
		{"unknown part", saved.size() - 16, 7},
	};
	for (const auto& [name, at, value] : damages) {
		Bytes damaged = saved;
		damaged[at] = value;
		EXPECT_FALSE(Load(damaged)) << name;
		EXPECT_EQ(Image(), present) << name;
	}
}

TEST_F(GameInfoTest, MoreThan64WaitingChangesAreReadPast) {
	Bytes image = Image();
	const std::size_t queue = 4 + 2048 * 4;
	// The image comes from a game with nothing waiting, so changing the lowest byte turns the
	// count from 0 to 70, and the 70 entries go in right after its four bytes.
	image[queue] = 70;
	Bytes changes;
	for (std::uint8_t flag = 1; flag <= 70; flag++) changes.insert(changes.end(), {flag, 0, 0, 0, 1});
	image.insert(image.begin() + queue + 4, changes.begin(), changes.end());
	// All 70 entries must be read, or the parts after them would start at the wrong byte; the
	// first 64 are kept and the rest dropped.
	ASSERT_TRUE(Load(image));
	game->OnDayFinished();
	EXPECT_EQ(heard.size(), 64u);
	EXPECT_TRUE(game->GetEventFlag(64));
	EXPECT_FALSE(game->GetEventFlag(65));
}

TEST(WeatherForecast, MovesOnDayByDay) {
	WeatherForecast forecast;
	forecast.Fix({}, 0, 0, WEATHERID::Rainy);
	forecast.Fix({}, 2, 0, WEATHERID::Snow);
	// Adding a day moves the others back by one: Rainy goes from today to yesterday, Snow from 2
	// to 1, and the new weather takes the last place, 3. Days outside 0 to 3 read as Sunny.
	forecast.Add({WEATHERID::BadWeather});
	EXPECT_EQ(forecast.GetYesterday(0), WEATHERID::Rainy);
	EXPECT_EQ(forecast.Get(0, 1), WEATHERID::Snow);
	EXPECT_EQ(forecast.Get(AREATYPE::Default, 3), WEATHERID::BadWeather);
	EXPECT_EQ(forecast.Get(0, 4), WEATHERID::Sunny);
	EXPECT_EQ(forecast.Get(0, -1), WEATHERID::Sunny);
	EXPECT_ANY_THROW(forecast.Fix({}, -1, 0, WEATHERID::Snow));
}

TEST(WeatherForecast, SettlesFiveLaterDaysAhead) {
	WeatherForecast forecast;
	const struct {
		DateInfo today;
		int days;
		uint32_t key;
	} cases[] = {{{0, 0}, 4, 5}, {{1, 25}, 5, 203}, {{3, 0}, 27, 0}, {{3, 26}, 5, 4}, {{2, 3}, 10, 214}};
	std::vector<uint32_t> expected;
	for (const auto& [today, days, key] : cases) {
		forecast.Fix(today, days, AREATYPE::Default, WEATHERID::Snow);
		forecast.Fix(today, days, AREATYPE::Default, WEATHERID::Rainy); // too late
		expected.push_back(key);
	}
	// The five places are taken by now, so this day, whose key would be 7, isn't added.
	forecast.Fix({0, 0}, 6, AREATYPE::Default, WEATHERID::Snow); // the sixth
	std::vector<uint32_t> keys;
	for (const auto& [key, areas] : forecast.SpecialDayInfoAdditional) {
		keys.push_back(key);
		EXPECT_EQ(areas[AREATYPE::Default], WEATHERID::Snow);
	}
	// The days stay in the order in which they were settled, not sorted by key.
	EXPECT_EQ(keys, expected);
}
