/*
 * Checks the system data that summarises the save slots: how files of versions 1 to 4 are read,
 * what the title derives from the summary, and how a local copy is weighed against a cloud copy.
 * FileOfVersion writes those files field by field, so the reader is held to a layout that does not
 * come from WriteData. SystemDataInfo is one shared instance, so values stay in it from one step
 * to the next.
 */
#include "tests/core/SavedWorld.h"

#include "game/core/state/SystemDataInfo.h"
#include "game/ui/title/SystemDataVersionCompare.h"

#include "masterdata/TitlePlacementFlagType.h"

namespace {

using SystemDataInfoTest = SavedWorld;

// A file as the game once wrote it: one saved game, in the second slot.
Bytes FileOfVersion(int version) {
	BinaryWriter file;
	file.WriteInt32(version);
	for (int slot = 0; slot < 3; slot++) {
		file.WriteBool(slot == 1);
		file.WriteBool(false);
		for (int date : {2, 3, 27}) file.WriteInt32(date);
		file.WriteString(slot == 1 ? "Ada" : "");
		for (int number : {90, 360, 1001, 5, 13, 12, 1300, 0, 1, 2, 11}) file.WriteInt32(number);
		// A slot of version 1 ends here, so the restaurant level, which is 1 in later files, stays
		// 0 for it.
		if (version == 1) continue;
		for (int number : {1, 2, 3, 1, 2, 3, 1, 4097}) file.WriteInt32(number);
	}
	file.WriteInt32(22);
	// Versions 1 and 2 have 25 more bytes at this place. The reader must step over them, or the
	// fields behind them would be read from the wrong position.
	if (version < 3) file.WriteBytes(Bytes(25, 0xEE));
	file.WriteInt32(1);
	if (version >= 4) {
		for (int part : {2031, 4, 9, 16, 5, 30, 250}) file.WriteInt32(part);
		file.WriteBool(true);
	}
	return file.Take();
}

} // namespace

TEST_F(SystemDataInfoTest, ReadsEveryVersionThereWas) {
	auto system = SystemDataInfo::Instance();
	for (int version : {1, 2, 3, 4}) {
		SCOPED_TRACE(version);
		// Without this, a value left by the version before could pass for one read from this file.
		system->Initialize();
		const Bytes file = FileOfVersion(version);
		BinaryReader reader(file);
		ASSERT_TRUE(system->ReadData(reader));
		// Ending exactly at the end of the file shows that no field was left out or read twice.
		EXPECT_EQ(reader.Position(), file.size());
		EXPECT_EQ(system->GetSaveSlotData(1)._pName, "Ada");
		EXPECT_EQ(system->ChapterProgressState(), 11);
		EXPECT_EQ(system->GetSaveSlotData(1)._restaurantLv, version == 1 ? 0 : 1);
		EXPECT_EQ(system->GetLanguage(), SystemLanguage::English) << "there are no Japanese texts";
		EXPECT_EQ(system->TimeStamp(), version < 4 ? DateTime() : DateTime(2031, 4, 9, 16, 5, 30, 250));
		EXPECT_EQ(system->SawCloudSaveUi(), version == 4);
		// WriteData writes version 4, so only that file can come back byte for byte.
		if (version < 4) continue;
		BinaryWriter again;
		system->WriteData(again);
		EXPECT_EQ(again.Data(), file);
	}
	const Bytes file = FileOfVersion(4);
	// With four bytes for a number and one for a bool, the cut falls just before the milliseconds,
	// after the slots have been read.
	BinaryReader cutOff(std::span(file).first(file.size() - 5));
	EXPECT_ANY_THROW(system->ReadData(cutOff));
	EXPECT_TRUE(system->IsExistSaveData(1));
}

TEST_F(SystemDataInfoTest, TheTitleShowsTheVillageOfTheLastGame) {
	auto system = SystemDataInfo::Instance();
	EXPECT_EQ(system->GetTitlePlacementFlagValue(TITLEPLACEMENTFLAGTYPE::BusStop), 0);
	EXPECT_EQ(system->GetSeasonId(), DateInfo::Spring);
	// Months count from 0, so 3 is Winter. A level is returned as it is, while a flag becomes 0 or
	// 1.
	system->SetSaveSlotData(0, {._month = 3, ._fieldLv = 4, ._titleFlags = SystemDataInfo::BusStop});
	EXPECT_EQ(system->GetTitlePlacementFlagValue(TITLEPLACEMENTFLAGTYPE::FieldLevel), 4);
	EXPECT_EQ(system->GetTitlePlacementFlagValue(TITLEPLACEMENTFLAGTYPE::Start), 0);
	EXPECT_EQ(system->GetTitlePlacementFlagValue(TITLEPLACEMENTFLAGTYPE::MineOpen), 0);
	EXPECT_EQ(system->GetTitlePlacementFlagValue(TITLEPLACEMENTFLAGTYPE::BusStop), 1);
	EXPECT_EQ(system->GetSeasonId(), DateInfo::Winter);
	EXPECT_ANY_THROW(system->GetSaveSlotData(3));
}

TEST(SystemDataVersionCompare, OnlyCopiesWithTheSameStampAreTheSame) {
	const DateTime early{.year = 2030};
	const DateTime late{.year = 2031};
	// Equal stamps count as the same data in version 4 but not in version 3, whose files carry no
	// stamp. A higher version wins over a later stamp, as in the row with 3 and 4.
	const struct {
		int cloudVersion, localVersion;
		DateTime cloud, local;
		bool isSame, isLocalNewer;
	} cases[] = {
		{4, 4, early, early, true, false},  {4, 4, early, late, false, true}, {4, 4, late, early, false, false},
		{3, 3, early, early, false, false}, {3, 4, late, early, false, true}, {4, 0, early, {}, false, false},
	};
	for (const auto& c : cases) {
		SystemDataVersionCompare compare;
		compare.SetCloudVersion(c.cloudVersion, c.cloud);
		compare.SetLocalVersion(c.localVersion, c.local);
		EXPECT_EQ(compare.IsSameData(), c.isSame);
		EXPECT_EQ(compare.IsNewLocalData(), c.isLocalNewer);
	}
}
