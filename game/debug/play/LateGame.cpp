/*
 * Turns a freshly started game into one that is far along, by writing straight into its state.
 * MakeLateGame sets the year and two switches, then runs its steps in turn: story and main quests,
 * buildings, bag and storage, discoveries and recipes, fields, animals, family and machines. The
 * steps hand nothing to each other but work on the one GameInfo, which must exist by then.
 * Buildings, recipes and goods are read from the master data tables, while story flags, crops and
 * animals are listed here.
 */
#include "game/debug/play/LateGame.h"

#include "engine/base/Text.h"
#include "game/barn/AnimalData.h"
#include "game/barn/AnimalHouseInfo.h"
#include "game/chara/family/ChildInfo.h"
#include "game/chara/npc/NpcInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/debug/DebugRoot.h"
#include "game/farm/CropFieldInfo.h"
#include "game/farm/FarmInfo.h"
#include "game/items/ItemInfo.h"
#include "game/items/quest/QuestInfo.h"
#include "game/items/shop/ShopInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "game/production/CookingInfo.h"
#include "game/production/FeedingInfo.h"
#include "game/production/HomeCraftInfo.h"
#include "game/ui/dialog/TipsInfo.h"
#include "masterdata/CookingParam.h"
#include "masterdata/CraftParam.h"
#include "masterdata/CropParam.h"
#include "masterdata/FertilizerMachineParam.h"
#include "masterdata/HappinessParam.h"
#include "masterdata/ItemCategoryGroup.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MyHomeLevel.h"
#include "masterdata/QuestParam.h"
#include "masterdata/QuestType.h"

using item::ItemInfo;

namespace {

constexpr int32_t YEAR = 2, MONEY = 500'000, HEARTS_OF_STAMINA = 10;

GameInfo& Game() { return *GameInfo::Instance(); }

void SetFlags(int32_t first, int32_t last) {
	for (int32_t flag = first; flag <= last; flag++) Game().SetEventFlag(flag, true);
}

// The flags are those of LuaScript/Modules/Story.lua.
void TellTheStory() {
	constexpr std::pair<int32_t, int32_t> OPENED[] = {
		{11, 11},     // the end
		{61, 61},     // the feed machine
		{70, 70},     // the tasks' grass stays cut,
		{541, 542},   // in the paddock and the lane
		{215, 215},   // the first chapter's fifth beat
		{310, 317},   // happiness and its levels
		{331, 335},   // fields
		{341, 344},   // the mine
		{351, 360},   // the village
		{405, 408},   // the first days' small scenes
		{411, 425},   // everybody has been asked about the stars
		{1991, 1993}, // contests
	};
	for (int32_t chapter = 1; chapter <= 10; chapter++) {
		// Chapter 3 sets flag 203 and then 231 to 234; chapter 10 sets 210 and then 301 to 304.
		Game().SetEventFlag(200 + chapter, true);
		SetFlags(201 + 10 * chapter, 204 + 10 * chapter);
	}
	for (const auto [first, last] : OPENED) SetFlags(first, last);

	quest::QuestInfo& quests = Game().QuestInfo();
	// All quests are changed at once before the main ones are finished singly; the other way
	// round, this call could undo the finished marks.
	quests.ChangeAllQuestOrder(false);
	for (const QUESTPARAM& request : *TableAccessor::QuestParam()) {
		if (request.quest_type == QUESTTYPE::Main && request.title)
			quests.SetQuestOrder(quest::QuestOrder::Finished, request.uid, false);
	}
	quests.UpdateHappinessLevel(HAPPINESSPARAM::HappinessDefault);
	for (int32_t heart = 0; heart < HEARTS_OF_STAMINA; heart++) Game().PlayerInfo().SetHpFlag(heart, true);
	Game().PlayerInfo().SetHp(Game().PlayerInfo().MaxHp());
}

void BuildEverything() {
	for (const MYHOMELEVEL& building : *TableAccessor::MyHomeLevel()) {
		for (const MYHOMELEVEL_LEVEL& level : building.Level) {
			if (level.condition) Game().SetEventFlag(level.condition, true);
		}
	}
	// The craftsman has no such work left to sell.
	for (const CRAFTPARAM& work : *TableAccessor::CraftParam()) {
		for (const auto flag : work.create_flag_on) {
			if (flag) Game().SetEventFlag(flag, true);
		}
		// Takes one from the stock, as a purchase would. Work without a shop item has 0 here.
		if (work.shop_item_stock) Game().ShopInfo().DecreaseStockData(work.shop_item_stock, 1);
	}
}

void FindEverything() {
	Game().ItemInfo().ItemRecordAll(true);
	Game().ItemInfo().ItemHarvestCountAll();
	Game().AnimalHosueInfo().ChangeAllAnimalState(EncyclopediaUtil::NewState::Acquired);
	Game().TipsInfo().ChangeAllTipsState(TipsInfo::TipsNewState::Found);
	for (const COOKINGPARAM& recipe : *TableAccessor::CookingParam()) {
		if (recipe.recipi_buy_flag) Game().ShopInfo().DecreaseStockData(recipe.recipi_buy_flag, 1);
	}
	for (const FERTILIZERMACHINEPARAM& recipe : *TableAccessor::FertilizerMachineParam()) {
		if (recipe.recipi_buy_flag) Game().ShopInfo().DecreaseStockData(recipe.recipi_buy_flag, 1);
	}
}

// The best tools, what a day's work needs, and in every place that is left a stack of something that sells.
void FillBagAndStorage() {
	using enum ITEMPARAM::Defs;
	constexpr int32_t STACK = 50;
	ItemInfo& items = Game().ItemInfo();
	// AddHaveItem reports here what found no room. It isn't read, since the filling below simply
	// goes on through the whole table when everything is full.
	int32_t overflow = 0;
	for (const ITEMPARAM& item : *TableAccessor::ItemParam()) {
		if (item.category && items.GetHaveItem(item.uid) > 0) items.RemoveItem(item.uid, items.GetHaveItem(item.uid));
	}
	for (const auto place : {ItemInfo::Itembag, ItemInfo::Storage}) {
		for (const auto group : {ITEMCATEGORYGROUP::Items, ITEMCATEGORYGROUP::Foods, ITEMCATEGORYGROUP::Materials})
			items.ChangeCapacity(group, place);
	}
	// Tools and supplies go in before the goods for sale, which could otherwise take their places.
	for (const auto tool :
		 {Hoe_05, Jorro_05, Axe_05, Hammer_05, Sickle_05, FishingRod_05, Brush_02, Milker_02, Scissors_02, Fork_02})
		items.AddHaveItem(tool, 1, overflow);
	for (const auto supply : {Seed_Tnp_01, Fertilizer_01, Compost_01, Food_01, Bait_01})
		items.AddHaveItem(supply, STACK, overflow);
	for (const auto place : {ItemInfo::Itembag, ItemInfo::Storage}) {
		for (const ITEMPARAM& item : *TableAccessor::ItemParam()) {
			if (item.deliver_money > 0 && ItemInfo::GetCategoryGroupByItemID(item.uid) != ITEMCATEGORYGROUP::None)
				items.AddHaveItem(item.uid, STACK, overflow, place);
		}
	}
	// Just the difference is added, so MONEY is the total: with 1,200 in hand it adds 498,800.
	items.AddMoney(MONEY - items.Money());
}

// Each row of a field has a crop of its own, which is riper from tile to tile.
void PlantAllFields() {
	using enum CROPPARAM::Defs;
	constexpr CROPPARAM::Defs CROPS[] = {Tnp_01, Pto_01, Cbg_01, Ags_01, Sbr_01, Wet_01, Tlp_01, Oni_01,
										 Ros_01, Crt_01, Ltc_01, Mgt_01, Lts_01, Psy_01, Tim_01};
	// Carries the count of rows from field to field, so that the next field goes on with the next
	// crop instead of starting again.
	std::size_t rows = 0;
	for (const auto& [id, field] : Game().FarmInfo().CropFieldInfoes()) {
		for (int32_t index = 0; index < field->TileCount(); index++) {
			const farm::TilePos pos = field->PosOf(index);
			if (!field->IsInsideOutline(pos)) continue;
			const CROPPARAM& crop = TableAccessor::CropParam()->Item(CROPS[(rows + pos.row) % std::size(CROPS)]);
			// The models end at the first 0, and the one before it is the ripe one: with four
			// models, ripe is 3. Each crop in CROPS needs at least two models, as the days below
			// are divided by this.
			const auto ripe = int32_t(std::ranges::find(crop.grow_model, 0) - crop.grow_model.begin()) - 1;
			FurrowInfo& tile = field->Tile(index);
			tile.Clear();
			tile.FurrowState = FurrowState::Watered;
			tile.LeftDown = tile.RightUp = index;
			tile.SetCrop(crop.uid);
			// Column 0 gets phase 0, column 1 phase 1, and so on; from column ripe onwards the
			// crop is ripe.
			tile.CropInfo.CurrentGrowPhase = Min(pos.col, ripe);
			// The days follow the phase: with grow_day[0] 8 and ripe 4, phase 1 gets 2 days and
			// phase 4 gets 8.
			tile.CropInfo.Days = crop.grow_day[0] * tile.CropInfo.CurrentGrowPhase / ripe;
			tile.CropInfo.QualityPoint = CropInfo::QP_GOOD_POINT;
		}
		// Leaves out two rows for the edge: a field with 8 rows moves the count on by 6.
		rows += std::size_t(field->Row - 2);
	}
}

void KeepAnimals() {
	using enum CHARACTERPARAM::Defs;
	constexpr CHARACTERPARAM::Defs KINDS[] = {Cow_01, Cow_02, Cow_03, Sep_01, Sep_02, Hrs_01, Ckn_01,
											  Ckn_02, Slk_01, Dog_01, Cat_01, Cgi_01, Bct_01};
	farm::AnimalHouseInfo& houses = Game().AnimalHosueInfo();
	// Each round offers one place to each kind, so that no kind fills a shared house before the
	// others have had a turn. A full house skips just that kind, since another house may still
	// have room.
	for (int round = 0; round < 3; round++) {
		for (const auto kind : KINDS) {
			if (!houses.HasEmptySlot(houses.GetHouseType(kind), houses.GetCategory(kind))) continue;
			const farm::Animal animal = houses.AddAnimal(kind);
			animal->SetName(Format("Daisy {}", animal->ID()));
			animal->SetLove(80);
			animal->SetHealth(chara::AnimalData::FULL);
		}
	}
}

// Married to Hedda.
void StartAFamily() {
	constexpr int32_t MARRIED = 52, HEDDA = 740;
	npc::NpcInfo& notes = Game().NpcInfo();
	Game().SetEventFlag(MARRIED, true);
	SetFlags(HEDDA + 1, HEDDA + 3);
	SetFlags(HEDDA + 8, HEDDA + 9);
	// Has to be set before the loop, which finds the spouse's row by it. The loop leaves out row
	// 0.
	Game().PlayerInfo().ParentType = CHARACTERPARAM::Brd_01_01;
	for (int32_t row = 1; row < NPCNOTEPARAM::RECORD_SIZE; row++) {
		const bool isSpouse = TableAccessor::NpcNoteParam()->chara_param(row) == Game().PlayerInfo().ParentType;
		notes.SetFavorability(row, isSpouse ? 10 : 1.5f);
		if (isSpouse) notes.SetCategory(row, npc::NpcInfo::NpcNoteCategory::Love);
	}
	chara::ChildInfo& child = Game().ChildInfo();
	// The name is given in the phase for naming, and only then does the child move on to walking.
	child.SetPhase(chara::ChildInfo::ChildPhase::DecideName);
	child.SetName("Pip");
	child.SetPhase(chara::ChildInfo::ChildPhase::Walk);
}

void StartMachines() {
	constexpr int32_t BATCH = 9, DISH_MINUTES = 60;
	for (int32_t stove = 0; stove < cooking::CookingInfo::COOKING_SPACE_NUM; stove++) {
		// Stove 0 gets cooking_1, stove 1 the key after it, which counts on the recipes' keys
		// being consecutive. Nine dishes of 60 minutes make 540.
		const auto recipe = cooking::Recipe(COOKINGPARAM::cooking_1 + stove);
		Game().CookingInfo().SetCookingData({recipe, 0, BATCH, DISH_MINUTES, BATCH * DISH_MINUTES}, stove);
	}
	Game().HomeCraftInfo().SetFertilizerData({craft::Recipe(1), BATCH, 0, 3});

	feeding::FeedingInfo& feeder = Game().FeedingInfo();
	// Leaves room for just the batch in the making: a capacity of 100 gives 91.
	feeder.SetFeedingEntrustData(feeder.GetCapacity() - BATCH);
	feeder.SetFeedingCraftData({BATCH, float(BATCH * feeder.MinutesEach())});
	feeder.SetMaterialNum(0, BATCH / 3);
}

}

void MakeLateGame() {
	Game().SetYear(YEAR);
	// With these two, breakdown and the day's end count as in a player's game, even if they had
	// been switched off for testing.
	Game().PlayerInfo().DEBUG_IgnoreBreakDown = false;
	DebugRoot::Instance()->SetIsEnableDayFinish(true);
	TellTheStory();
	BuildEverything();
	FillBagAndStorage();
	FindEverything();
	PlantAllFields();
	KeepAnimals();
	StartAFamily();
	StartMachines();
}
