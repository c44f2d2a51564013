// Each achievement is won by doing its deed in a running game, through whoever counts that deed.
#include "game/barn/AnimalHouseInfo.h"
#include "game/contests/TournamentInfo.h"
#include "game/core/platform/AchievementManager.h"
#include "game/core/state/GameInfo.h"
#include "game/debug/play/FieldStart.h"
#include "game/farm/CropFieldController.h"
#include "game/items/ItemInfo.h"
#include "game/items/box/DeliveryBoxInfo.h"
#include "game/items/quest/QuestInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "game/ui/menu/encyclopedia/EncyclopediaUtil.h"
#include "masterdata/AchievementParam.h"
#include "masterdata/CharacterParamKeys.h"
#include "masterdata/CropParam.h"
#include "masterdata/CropProduct.h"
#include "masterdata/DomesticAnimalParamKeys.h"
#include "masterdata/EncyclopediaParam.h"
#include "masterdata/HappinessParam.h"
#include "masterdata/ItemKindParam.h"
#include "masterdata/ItemParam.h"
#include "masterdata/QuestParam.h"
#include "tests/FreshSaves.h"
#include "tests/PlayedGame.h"

#include <algorithm>
#include <gtest/gtest.h>

namespace {

using Category = EncyclopediaUtil::Category;
using item::Items;

// Runs a whole game from the player's house on fresh saves. The helpers do each deed through the
// game's own state objects, so a test fails if the link between a deed and its achievement is
// broken anywhere along the way.
class AchievementsPlayTest : public testing::Test {
protected:
	static GameInfo& State() { return *GameInfo::Instance(); }

	// The achievement is still open before the deed, and earned after it.
	static void Wins(Id<ACHIEVEMENTPARAM> achievement, auto deed) {
		// The title goes into the message of a failure, as the loops below call this for many
		// achievements.
		SCOPED_TRACE(item::Message(TableAccessor::AchievementParam()->title_mes(achievement)));
		// Without this check, an achievement already earned by the setup or by an earlier deed
		// would pass unnoticed.
		EXPECT_FALSE(AchievementManager::Instance()->IsUnlock(achievement));
		deed();
		EXPECT_TRUE(AchievementManager::Instance()->IsUnlock(achievement));
	}

	// The kind must occur in the item table, since the row found is read directly.
	static ITEMPARAM::Defs FirstOf(ITEMKINDPARAM::Defs kind) {
		return std::ranges::find(*TableAccessor::ItemParam(), kind, &ITEMPARAM::kind)->uid;
	}

	// A crop that gives that kind, from the first field.
	static void Harvest(ITEMKINDPARAM::Defs kind) {
		const auto gives = [kind](CROPPRODUCT::Defs product) {
			// A product row can list several items; the first one decides the kind.
			const ITEMPARAM::Defs item = TableAccessor::CropProduct()->Item(product).product[0];
			return TableAccessor::ItemParam()->kind(item) == kind;
		};
		constexpr farm::TilePos TILE{1, 1};
		auto& field = *PlayedGame::Find("CropField00_01/Field").Get<farm::CropFieldController>();
		FurrowInfo& tile = field.GetFurrowInfo(TILE)->FurrowInfo();
		for (const CROPPARAM& crop : *TableAccessor::CropParam()) {
			for (int variant = -1; variant < crop.transform_crop.size(); variant++) {
				if (!gives(variant < 0 ? crop.product : crop.transform_crop[variant].product)) continue;
				// The crop is put straight onto the furrow, so no sowing or days of growth are
				// needed before the harvest.
				tile.SetCrop(crop.uid);
				// Variant -1 means the crop's own product, and 0 upwards are places in
				// transform_crop. The furrow takes the same number, so that the harvest gives the
				// product that was matched.
				tile.CropInfo.TransformIdx = variant;
				bool changes;
				field.Harvest(TILE, changes);
				// One harvest is enough. If no crop gives the kind, the loops run out without a
				// harvest and the check in Wins fails.
				return;
			}
		}
	}

	static void Ship(ITEMPARAM::Defs item, int count) {
		State().DeliveryBoxInfo().AddDeliveryBoxItemData({item, count});
		// Goods are shipped by the end of a day, so a single call stands for one whole day of
		// sales. The box is emptied afterwards, and the next shipment starts without these items.
		State().DeliveryBoxInfo().OnDayFinished();
		State().DeliveryBoxInfo().ResetDeliveryBox();
	}

	static const ENCYCLOPEDIAPARAM& Entry(Category category, int index) {
		return TableAccessor::EncyclopediaParam()->Item(EncyclopediaUtil::EntryAt(category, index));
	}

	// Puts an entry's item into the bag and takes it out again, or lets its animal move in.
	static void Get(const ENCYCLOPEDIAPARAM& entry) {
		item::ItemInfo::AddItemToBagImpl(entry.item_id, entry.item_id != ITEMPARAM::None, false, false, false);
		// Taking the item out again keeps the bag from filling up while a test goes through whole
		// categories.
		Items().RemoveItem(entry.item_id, 1);
		if (entry.animal_param == DOMESTICANIMALPARAM::None) return;
		// The two tables use the same key names for an animal, so the name leads from the
		// encyclopedia's animal to the character that can move in.
		const auto kind = FindKey<CHARACTERPARAM>(KeyName<DOMESTICANIMALPARAM>(entry.animal_param), 0);
		State().AnimalHosueInfo().AddAnimal(CHARACTERPARAM::Defs(kind));
	}

	// Declared before the game, so the saves are ready when it starts and outlast it when the
	// fixture ends.
	FreshSaves saves;
	PlayedGame game{FieldStart::Parse("Ft_my_house_01")};
};

}

TEST_F(AchievementsPlayTest, ThoseThatFollowTheirRowsAreWon) {
	int won = 0;
	for (int id = 0; id < int(TableAccessor::AchievementParam()->GetSize()); id++) {
		const ACHIEVEMENTPARAM& row = TableAccessor::AchievementParam()->Item(id);
		// The first reference that isn't zero decides which deed is done. Rows with none of the
		// three are passed over and not counted.
		if (row.flag_ref != 0) {
			Wins(id, [&] { State().SetEventFlag(row.flag_ref, true); });
		} else if (row.harvest_ref != 0) {
			Wins(id, [&] { Harvest(row.harvest_ref); });
		} else if (row.sell_ref != 0) {
			// 99 are shipped before Wins looks, so its first check shows that 99 are too few and
			// its second that the hundredth is enough.
			Ship(FirstOf(row.sell_ref), 99);
			Wins(id, [&] { Ship(FirstOf(row.sell_ref), 1); });
		}
		won += row.flag_ref != 0 || row.harvest_ref != 0 || row.sell_ref != 0;
	}
	// 68 less 9 won by counts and 7 won by categories leaves 52 rows that must carry a reference.
	// A new achievement changes these numbers.
	EXPECT_EQ(won, 68 - 9 - 7); // The others are won by the two tests below.
}

TEST_F(AchievementsPlayTest, ThoseThatFollowACountAreWon) {
	quest::QuestInfo& quests = State().QuestInfo();
	Wins(ACHIEVEMENTPARAM::Achievement_11, [&] {
		// Wins looks before the first request and after the fourth, so this shows that the four
		// together suffice, not which of them decides.
		for (const auto request : {QUESTPARAM::Que_Season01_wil, QUESTPARAM::Que_Season02_wil,
								   QUESTPARAM::Que_Season03_wil, QUESTPARAM::Que_Season04_wil})
			quests.SetQuestOrder(quest::QuestOrder::Finished, Id<QUESTPARAM>(request), false);
	});
	Wins(ACHIEVEMENTPARAM::Achievement_55, [] { Items().AddTotalHonestyBoxMoney(10'000); });
	Wins(ACHIEVEMENTPARAM::Achievement_56, [] { Items().AddMoney(100'000); });
	// This adds to the 100'000 of the step before, which makes 1'000'000 from the two deeds. Their
	// order matters: each counts on what is already there.
	Wins(ACHIEVEMENTPARAM::Achievement_57, [] { Items().AddMoney(900'000); });
	Wins(ACHIEVEMENTPARAM::Achievement_54, [] {
		for (int product = 0; product < 30; product++) {
			// Each of the first 30 flower entries is shipped in its great quality, ten a day,
			// until it counts as a specialty. The limit of 20 days, or 200 pieces, keeps the loop
			// from running forever if that never happens.
			const auto best = item::ItemInfo::GetGreatQualityItem(Entry(Category::Flower, product).item_id);
			for (int day = 0; day < 20 && !Items().GetItemIsSpecialty(best); day++) Ship(best, 10);
		}
	});
	Wins(ACHIEVEMENTPARAM::Achievement_58, [&] {
		for (const auto& level : TableAccessor::HappinessParam()->Item(HAPPINESSPARAM::HappinessDefault).Param) {
			// The level is updated after each flag, so the levels open one after another before
			// the value is raised and the day ends.
			State().SetEventFlag(level.flag, true);
			quests.UpdateHappinessLevel(HAPPINESSPARAM::HappinessDefault);
		}
		quests.AddHappinessValue(HAPPINESSPARAM::HappinessDefault, 1000, false);
		quests.OnDayFinished();
	});
	for (const auto& [achievement, contest] : {std::pair(ACHIEVEMENTPARAM::Achievement_59, TOURNAMENTTYPE::Riding),
											   {ACHIEVEMENTPARAM::Achievement_60, TOURNAMENTTYPE::Evaluation},
											   {ACHIEVEMENTPARAM::Achievement_61, TOURNAMENTTYPE::Fishing}}) {
		// A contest that wasn't cleared comes first; the opening check in Wins then shows that it
		// earned nothing.
		State().TournamentInfo().UpdateClearFlag(contest, false, 0);
		Wins(achievement, [&] { State().TournamentInfo().UpdateClearFlag(contest, true, 0); });
	}
}

// The last of the finds is an egg, which is of another category of items than shells and mushrooms.
TEST_F(AchievementsPlayTest, TheLastEntryOfACategoryWinsItsAchievement) {
	for (const auto& [achievement, category] : {std::pair(ACHIEVEMENTPARAM::Achievement_62, Category::Flower),
												{ACHIEVEMENTPARAM::Achievement_63, Category::Crop},
												{ACHIEVEMENTPARAM::Achievement_64, Category::Ore},
												{ACHIEVEMENTPARAM::Achievement_65, Category::Fishing},
												{ACHIEVEMENTPARAM::Achievement_66, Category::Collection},
												{ACHIEVEMENTPARAM::Achievement_67, Category::Cooking},
												{ACHIEVEMENTPARAM::Achievement_68, Category::Animal}}) {
		const int last = EncyclopediaUtil::Count(category) - 1;
		// All entries but the last are collected outside Wins, so its first check shows that a
		// single missing entry keeps the achievement open.
		for (int i = 0; i < last; i++) Get(Entry(category, i));
		Wins(achievement, [&] { Get(Entry(category, last)); });
	}
}
