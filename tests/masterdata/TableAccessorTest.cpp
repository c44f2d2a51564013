/*
 * Loads the game's real tables and checks what the code that reads them relies on: their number
 * and order, which row comes first, and that keys in one table lead to the right row of another.
 * The fixture starts an engine and loads the registry before each test. The tests then mostly go
 * through the static getters of TableAccessor, which serve the loaded registry, and follow keys
 * from table to table.
 */
#include "game/masterdata/TableAccessor.h"

#include "engine/Engine.h"
#include "engine/base/Log.h"
#include "engine/world/SceneObject.h"
#include "game/masterdata/IEventList.h"
#include "masterdata/AnimalProduct.h"
#include "masterdata/AreaType.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/CropParam.h"
#include "masterdata/DomesticAnimalParam.h"
#include "masterdata/EggParam.h"
#include "masterdata/EventExceptionSettings.h"
#include "masterdata/EventList_Festival.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/ItemCategoryGroup.h"
#include "masterdata/ItemParam.h"
#include "masterdata/PartMap.h"
#include "masterdata/PartMapSettings.h"
#include "masterdata/PlayerPowerUpFlag.h"
#include "masterdata/Scene.h"
#include "masterdata/TipsDialogParam.h"

#include <regex>
#include <set>

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

class TableAccessorTest : public testing::Test {
protected:
	// The engine is declared before the tables, so it already runs when the object that carries
	// them is created, and it outlives the reference to them.
	TableAccessorTest() : tables(SceneObject::Create("tables")->Add<TableAccessor>()) {
		tables->Load(TableAccessor::LoadType::AssetAddress);
	}

	Engine engine{{.seed = 1}};
	Ref<TableAccessor> tables;
};

} // namespace

TEST_F(TableAccessorTest, LoadsEveryTableWithAllItsRows) {
	// The attach messages are the evidence here. The log is flushed before the capture, so that no
	// earlier lines get into it, and again before it is read, so that none are missing. The
	// fixture has loaded the tables already, hence Reload.
	Log::Flush();
	Log::SetLevel(LogLevel::Info);
	testing::internal::CaptureStdout();
	tables->Reload();
	Log::Flush();
	const std::string lines = testing::internal::GetCapturedStdout();
	Log::SetLevel(LogLevel::Warning);
	EXPECT_EQ(lines.find("mismatch"), std::string::npos);
	std::vector<std::string> loaded;
	const std::regex success("(\\w+)::attach\\(\\): attached successfully");
	for (std::sregex_iterator i(lines.begin(), lines.end(), success), end; i != end; ++i) {
		loaded.push_back((*i)[1]);
	}
	EXPECT_EQ(loaded.size(), 256u);
	EXPECT_TRUE(std::is_sorted(loaded.begin(), loaded.end()));
}

TEST_F(TableAccessorTest, ThereIsOneRegistryAndItIsLoadedOnce) {
	const Ref<TableAccessor> second = SceneObject::Create("more tables")->Add<TableAccessor>();
	engine.Frame(31);
	// A second registry doesn't survive the frame, and the first stays the instance.
	EXPECT_FALSE(second);
	EXPECT_EQ(TableAccessor::Instance(), tables);

	const ITEMPARAM* item = &TableAccessor::ItemParam()->Item(0);
	tables->Load(TableAccessor::LoadType::AssetAddress);
	// The same address shows that the second Load left the rows where they were; pointers that
	// readers hold stay good until Unload.
	EXPECT_EQ(&TableAccessor::ItemParam()->Item(0), item);
	tables->Unload();
	EXPECT_FALSE(tables->isLoaded());
	EXPECT_FALSE(TableAccessor::ItemParam());
	EXPECT_ANY_THROW(TableAccessor::ItemParam()->Item(0));
}

// What readers count on without asking: the row for unknown uids comes first, and some walk their
// uids from 0.
TEST_F(TableAccessorTest, RowsStandWhereReadersExpectThem) {
	EXPECT_EQ(TableAccessor::ItemParam()->GetDataFromIndex(0).uid, ITEMPARAM::None);
	EXPECT_EQ(TableAccessor::AreaType()->GetDataFromIndex(0).uid, 1000u);
	uint32_t uid = 0;
	for (const TIPSDIALOGPARAM& tips : *TableAccessor::TipsDialogParam()) EXPECT_EQ(tips.uid, uid++);
	std::set<int32_t> flags;
	for (int32_t step = 0; step < PLAYERPOWERUPFLAG::Max; step++) {
		flags.insert(TableAccessor::PlayerPowerUpFlag()->flag(step));
	}
	// A set drops repeats, so two steps with one flag would make it smaller.
	EXPECT_EQ(flags.size(), 20u);
}

TEST_F(TableAccessorTest, ItemsAreWhatTheirKeysSay) {
	const ItemParam_accessor& items = *TableAccessor::ItemParam();
	const ITEMPARAM& corn = items.Item(ITEMPARAM::CropLv3_Crn_02);
	EXPECT_EQ(corn.category, ITEMCATEGORY::Crop);
	// What param means depends on the category: for crops and seeds it is a key of the crop table,
	// for the axe a number counted from its own uid.
	EXPECT_EQ(corn.param, CROPPARAM::Crn_02);
	EXPECT_EQ(corn.quality, 2);
	EXPECT_EQ(items.Item(ITEMPARAM::Seed_Ags_01).param, CROPPARAM::Ags_01);
	const ITEMPARAM& axe = items.Item(ITEMPARAM::Axe_01);
	EXPECT_EQ(axe.category, ITEMCATEGORY::Axe);
	EXPECT_EQ(axe.param, int32_t(ITEMPARAM::Axe_01) - 69999);
}

// Animals, what they give and their young are spread over many tables that name each other.
TEST_F(TableAccessorTest, AnimalsGiveWhatTheirBreedGivesInEachQuality) {
	const ItemParam_accessor& items = *TableAccessor::ItemParam();
	for (const ANIMALPRODUCT& animal : *TableAccessor::AnimalProduct()) {
		const int32_t family = items.Item(animal.product[0].item).subcategory;
		// A family of 0 means that the first product has no subcategory, and such animals are
		// skipped. For the others the place in the product list has to equal the quality of the
		// item there.
		for (int32_t quality = 0; family != 0 && quality < ANIMALPRODUCT_PRODUCT_NUMBER; quality++) {
			const ITEMPARAM& item = items.Item(animal.product[quality].item);
			EXPECT_EQ(item.quality, quality) << item.uid;
			EXPECT_EQ(item.subcategory, family) << item.uid;
		}
	}
}

TEST_F(TableAccessorTest, AnimalsTurnIntoTheirOwnKind) {
	const DomesticAnimalParam_accessor& animals = *TableAccessor::DomesticAnimalParam();
	// Tables name an animal by its character, and the character's param leads back to the animal's
	// uid. A sheep goes through this twice, to its shorn form and back to itself.
	const auto kindOf = [](int32_t character) { return TableAccessor::CharacterParam()->param(character); };
	for (int32_t sheep : {DOMESTICANIMALPARAM::Sep_01, DOMESTICANIMALPARAM::Sep_02}) {
		const int32_t shorn = kindOf(animals.change_chara(sheep));
		EXPECT_NE(shorn, sheep);
		EXPECT_EQ(animals.product(shorn), 0);
		EXPECT_EQ(kindOf(animals.change_chara(shorn)), sheep);
	}
	// A full circle: the egg item leads to the chick, the chick to the hen, and the hen's product
	// at quality 3 is the egg it began with.
	const int32_t egg = TableAccessor::ItemParam()->param(ITEMPARAM::Eg_04_03);
	const int32_t chick = kindOf(TableAccessor::EggParam()->character(egg));
	const int32_t hen = kindOf(animals.adult(chick));
	EXPECT_EQ(TableAccessor::AnimalProduct()->product_item(animals.product(hen), 3), ITEMPARAM::Eg_04_03);
}

TEST_F(TableAccessorTest, PartMapsAreFoundByTheirPlace) {
	const PartMap_accessor& maps = *TableAccessor::PartMap();
	EXPECT_EQ(maps.partmap_uid_from_grid_and_settings({0, 0}, PARTMAPSETTINGS::Settings_Default), PARTMAP::Area_001);
	EXPECT_EQ(maps.partmap_uid_from_grid_and_settings({4, 4}, PARTMAPSETTINGS::Settings_Default), PARTMAP::Default);
	// The eight places around 5, 1 without those in column 6, which the grid doesn't have.
	// Area_001 lies at 0, 0 and is therefore found diagonally from 1, 1.
	EXPECT_THAT(
		PartMap_accessor::CreateTargetGridAddress(5, 1),
		ElementsAre(GridAddress{4, 0}, GridAddress{4, 1}, GridAddress{4, 2}, GridAddress{5, 0}, GridAddress{5, 2}));
	EXPECT_THAT(maps.aroundSceneIDs(1, 1).scenes, testing::Contains(int32_t(SCENE::Area_001)));
	EXPECT_THAT(maps.aroundSceneIDs(3, 3).scenes, testing::IsEmpty());
}

TEST_F(TableAccessorTest, PagesOfTheBagAreFoundByCategory) {
	const ItemCategoryGroup_accessor& pages = *TableAccessor::ItemCategoryGroup();
	EXPECT_EQ(pages.GetCategoryGroupByCategory(ITEMCATEGORY::Fish), ITEMCATEGORYGROUP::Foods);
	EXPECT_EQ(pages.GetCategoryGroupByCategory(12345), ITEMCATEGORYGROUP::None);
}

TEST_F(TableAccessorTest, EventsOfAllListsLookAlike) {
	// A row of one event list turns into the common form, whose lists keep their full length of 6
	// and 5.
	const IEventList event = TableAccessor::EventList_Festival()->GetDataFromIndex(1);
	EXPECT_EQ(event.uid / 1000, 30u);
	EXPECT_EQ(event.Condition.size(), 6u);
	EXPECT_EQ(event.Change_flag.size(), 5u);
}
