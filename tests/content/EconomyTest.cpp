// What the village asks for can be had in time, and trade alone never makes money.

#include "game/barn/AnimalData.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/AnimalHarvestChange.h"
#include "masterdata/AnimalProduct.h"
#include "masterdata/AnimalStateChange.h"
#include "masterdata/CommonQuestParam.h"
#include "masterdata/CommonQuestParamKeys.h"
#include "masterdata/CookingParam.h"
#include "masterdata/CraftParam.h"
#include "masterdata/DomesticAnimalParam.h"
#include "masterdata/FieldPopItemColonyParam.h"
#include "masterdata/FieldPopItemParam.h"
#include "masterdata/FishParam.h"
#include "masterdata/FishingSpot.h"
#include "masterdata/ItemParam.h"
#include "masterdata/ItemParamKeys.h"
#include "masterdata/MineFloorParam.h"
#include "masterdata/MineItemRatePattern.h"
#include "masterdata/MineOreParam.h"
#include "masterdata/ShopItemListParam.h"
#include "masterdata/StoneGroupParam.h"
#include "masterdata/StoneParam.h"
#include "masterdata/TreeFruitParam.h"
#include "masterdata/TreeGroupParam.h"
#include "masterdata/TreeParam.h"
#include "masterdata/TreeSeasonParam.h"
#include "tests/services/StartedGame.h"
#include "tests/story/Chapters.h"

#include <cmath>
#include <limits>
#include <map>

namespace {

constexpr int SEASONS = 4, STALLS = 2; // of each size, in the first barn
// Event flags. Until the story has set them, the supply from hens, the mine and fruit trees counts
// as nothing.
constexpr int HEN = 232, MINE = 341, ORCHARD = 356;

// How many of an item a farmer comes by in so many days, in the leanest season and with the first tools.
class Supply {
public:
	// Keeps a reference to the flags, so the caller's set must outlive this object.
	Supply(int days, const std::set<int>& flags) : _days(days), _flags(flags) {}

	// Adds up all sources for each season and returns the poorest season's sum, so a wish passes
	// only if it can be met at any time of year. Refined calls this again for the material, which
	// ends only as long as no item is made, directly or by steps, from itself.
	double Of(Id<ITEMPARAM> item) const {
		double least = std::numeric_limits<double>::max();
		for (int season = 0; season < SEASONS; season++) {
			const double found = Finds(item, season) + Wood(item, season) + Fish(item, season);
			least = std::min(least, found + Stones(item) + Ore(item) + Produce(item) + Refined(item));
		}
		return least;
	}

private:
	// What lies there on the first day, and what has surely grown back on a later one.
	double Finds(Id<ITEMPARAM> item, int season) const {
		int count = 0;
		for (const FIELDPOPITEMCOLONYPARAM& colony : *TableAccessor::FieldPopItemColonyParam()) {
			const FIELDPOPITEMPARAM& find = TableAccessor::FieldPopItemParam()->Item(colony.item_id[season]);
			// Whole-number division counts only complete intervals. With 7 days, 3 finds at most
			// and an interval of 2, that is 3 + 6 / 3 = 5.
			if (find.item_id == item.Key()) count += colony.popMaxCount + (_days - 1) / (find.popInterval + 1);
		}
		return count;
	}

	// Trees bear so much when they were picked as many days ago.
	double Fruit(const TREEFRUITPARAM& fruit) const {
		if (!_flags.contains(ORCHARD)) return 0;
		// Walks through the phases and keeps the yield of the last one that has begun by then. If
		// they last 2, 3 and 4 days, they begin on days 0, 2 and 5, so 4 days give the second
		// one's number.
		int day = 0, borne = 0;
		for (const auto& phase : fruit.FruitParam) {
			if (day <= _days) borne = phase.num;
			day += phase.day;
		}
		return borne;
	}

	double Wood(Id<ITEMPARAM> item, int season) const {
		double count = 0;
		for (const TREEGROUPPARAM& group : *TableAccessor::TreeGroupParam()) {
			// Row 0 is no group, and higher levels are beyond the first tools.
			if (group.uid == 0 || group.level > 1) continue;
			const TREEPARAM& tree = TableAccessor::TreeParam()->Item(
				TableAccessor::TreeSeasonParam()->pattern(group.TreePattern[0].pattern, season));
			const TREEFRUITPARAM& fruit = TableAccessor::TreeFruitParam()->Item(tree.fruit_param);
			// Counts one felling of each tree, without its stump and without regrowth, which keeps
			// the estimate low.
			if (tree.item == item.Key()) count += group.num * (tree.num_first + tree.num_first_bonus);
			if (tree.fruit_param && fruit.item_fruit == item.Key()) count += group.num * Fruit(fruit);
		}
		return count;
	}

	static double Stones(Id<ITEMPARAM> item) {
		double count = 0;
		for (const STONEGROUPPARAM& group : *TableAccessor::StoneGroupParam()) {
			const STONEPARAM& stone = TableAccessor::StoneParam()->Item(group.param);
			if (group.uid != 0 && group.level == 1 && stone.item == item.Key()) count += group.num * stone.num;
		}
		return count;
	}

	// Four floors a day, of which each has its fewest veins and finds.
	double Ore(Id<ITEMPARAM> item) const {
		if (!_flags.contains(MINE)) return 0;
		const auto& floor = TableAccessor::MineFloorParam()->Item(MINEFLOORPARAM::MineParam_Home_section_01);
		double best = 0;
		for (const auto pattern : {MINEITEMRATEPATTERN::Mine_ItemSection01, MINEITEMRATEPATTERN::Mine_ItemSection02}) {
			double count = 0;
			for (const auto& vein : TableAccessor::MineItemRatePattern()->Item(pattern).ore_ratio) {
				const MINEOREPARAM& ore = TableAccessor::MineOreParam()->Item(vein.ore);
				// Expected number per floor: a rate of 0.25, at least 2 pieces and 6 veins give 3.
				// At four floors a day, 5 days then make 60.
				if (ore.itemid == item.Key()) count += double(vein.rate) * ore.get_num_min * floor.bareVein[0];
			}
			for (const auto& find : TableAccessor::MineItemRatePattern()->Item(pattern).item_ratio)
				if (find.item == item.Key()) count += double(find.rate) * find.min * floor.hideVein[0];
			// A floor follows one pattern or the other, so the better one is taken and they are
			// not added together.
			best = std::max(best, count);
		}
		return 4 * _days * best;
	}

	double Fish(Id<ITEMPARAM> item, int season) const {
		double count = 0;
		for (const FISHINGSPOT& spot : *TableAccessor::FishingSpot()) {
			if (spot.uid >= FISHINGSPOT::Tour_Spot_start || spot.condition[0].param0 != season) continue;
			double all = 0, its = 0;
			for (const auto& slot : spot.fish) {
				// Slots without a fish still add to the total, so the chance of catching nothing
				// lowers the item's share. With weights of 30 in 100, 4 fish a day and 5 days, the
				// result is 6. A spot whose weights are all zero is skipped to avoid dividing by
				// zero.
				all += double(slot.probability);
				const auto& product = TableAccessor::FishParam()->Item(slot.fish).product;
				if (slot.fish && product[0].item == item.Key()) its += double(slot.probability);
			}
			if (all > 0) count += _days * spot.fish_count * its / all;
		}
		return count;
	}

	// Of animals that hardly know the farmer yet.
	double Produce(Id<ITEMPARAM> item) const {
		constexpr int A_DAYS_CARE = int(chara::AnimalData::StatusChangeType::DoSomething);
		double best = 0;
		for (const DOMESTICANIMALPARAM& animal : *TableAccessor::DomesticAnimalParam()) {
			if (!animal.product || !_flags.contains(HEN)) continue;
			if (TableAccessor::AnimalProduct()->Item(animal.product).product[0].item != item.Key()) continue;
			// The change that a day's care brings is itself the row to look up in the next table,
			// whose first value is the points for animals at the lowest level.
			const int pace = TableAccessor::AnimalStateChange()->Item(animal.harvest_change).change[A_DAYS_CARE].normal;
			const int points = TableAccessor::AnimalHarvestChange()->Item(ANIMALHARVESTCHANGE::Defs(pace)).value[0];
			// Two animals with 30 points a day gather 300 in 5 days, which is 3 products at 100
			// points each. The best animal counts and not the sum, since they would share the same
			// stalls.
			best = std::max(best, double(STALLS * _days * points / animal.can_harvest_pt));
		}
		return best;
	}

	double Refined(Id<ITEMPARAM> item) const {
		for (const CRAFTPARAM& craft : *TableAccessor::CraftParam()) {
			// Uses the first recipe that makes the item and only its first material, rounded down:
			// 7 pieces at 3 each make 2.
			if (craft.item_id == item.Key() && craft.request[0].num > 0)
				return std::floor(Of(craft.request[0].item_id) / craft.request[0].num);
		}
		return 0;
	}

	int _days;
	const std::set<int>& _flags;
};

class EconomyTest : public StartedGame {};

TEST_F(EconomyTest, EveryWishCanBeMetInItsTime) {
	int wishes = 0;
	for (int row = 1; row < int(TableAccessor::CommonQuestParam()->GetSize()); row++) {
		const COMMONQUESTPARAM& wish = TableAccessor::CommonQuestParam()->Item(COMMONQUESTPARAM::Defs(row));
		const std::string key(KeyName<COMMONQUESTPARAM>(row));
		const std::size_t chapter = key.find("_Ch");
		if (chapter == key.npos) continue;
		// The key holds two digits after "_Ch". A wish of chapter 05 is checked with the flags
		// that are set once chapter 4 is over, so nothing from its own chapter is counted on.
		const std::set<int> flags = chapters::FlagsAfter(std::stoi(key.substr(chapter + 3, 2)) - 1);
		const auto& [item, num] = wish.Request[0];
		EXPECT_GE(Supply(wish.limit, flags).Of(item), num) << key << ": " << KeyName<ITEMPARAM>(item);
		wishes++;
	}
	EXPECT_GT(wishes, 200);
}

// Each piece stands for a whole number of hit points, so a tree with fewer than its pieces gives none.
TEST_F(EconomyTest, TreesAndRocksGiveWhatTheyHold) {
	const auto expect = [](int hp, int pieces) {
		// With 10 hit points, 3 pieces work: each stands for 3, and 10 / 3 is 3 again. 4 pieces
		// don't: each stands for 2, which would give 5. The first comparison also keeps the inner
		// division from yielding zero as a divisor.
		if (pieces > 0) EXPECT_TRUE(hp >= pieces && hp / (hp / pieces) == pieces) << pieces << " of " << hp;
	};
	for (const TREEPARAM& tree : *TableAccessor::TreeParam()) {
		for (const int logs : {tree.num_first, tree.num_second, tree.num_stump, tree.num_second_stump})
			expect(tree.hp, logs);
	}
	for (const STONEPARAM& rock : *TableAccessor::StoneParam()) expect(rock.hp, rock.num);
}

// What each item costs a player who only shops, refines and cooks.
class Prices {
public:
	Prices() {
		// Starts from shop prices at their lowest, during a sale. Recipes and the debug rows at
		// the end of the table are left out.
		for (int row = 1; row < SHOPITEMLISTPARAM::DEBUG_ITEM_LV1_START; row++) {
			const auto& good = TableAccessor::ShopItemListParam()->Item(SHOPITEMLISTPARAM::Defs(row));
			if (good.item_id && good.buy_price > 0 && !good.is_recipi) Lower(good.item_id, AT_A_SALE * good.buy_price);
		}
		// Repeats until a whole pass lowers nothing, because a recipe may use something that only
		// gets its price further down or in the other table. This ends only if no chain of recipes
		// makes an item ever cheaper out of itself.
		while (_hasChanged) {
			_hasChanged = false;
			for (const CRAFTPARAM& craft : *TableAccessor::CraftParam()) Craft(craft);
			for (const COOKINGPARAM& recipe : *TableAccessor::CookingParam()) Cook(recipe);
		}
	}

	// An item that can't be bought or made costs infinity. That carries through the sums, so
	// whatever needs it stays without a price too.
	double Of(Id<ITEMPARAM> item) const {
		const auto price = _prices.find(item.Key());
		return price == _prices.end() ? std::numeric_limits<double>::infinity() : price->second;
	}
	const std::map<ITEMPARAM::Defs, double>& All() const { return _prices; }

private:
	static constexpr double AT_A_SALE = 0.8;

	void Lower(Id<ITEMPARAM> item, double price) {
		// Written as a negation so that a price that isn't a number, which zero times infinity
		// gives, is turned away as well.
		if (!(price < Of(item))) return;
		_prices[item.Key()] = price;
		_hasChanged = true;
	}

	void Craft(const CRAFTPARAM& craft) {
		double price = craft.price_gold;
		for (const auto& material : craft.request)
			if (material.item_id) price += material.num * Of(material.item_id);
		// Without a first material the sum would be the fee alone, so such rows set no price.
		if (craft.item_id && craft.request[0].item_id) Lower(craft.item_id, price);
	}

	void Cook(const COOKINGPARAM& recipe) {
		double price = 0;
		// Of the choices for one ingredient the cheapest counts: 2 at 30 or 1 at 50 adds 50. The
		// list ends at its first empty choice, and an ingredient with no choices adds nothing.
		const auto add = [&](const auto& choices) {
			double cheapest = std::numeric_limits<double>::infinity();
			for (const auto& choice : choices) {
				if (!choice.item) break;
				cheapest = std::min(cheapest, choice.num * Of(choice.item));
				// Only the plain dish, cooking[0], gets a price. If an ingredient within reach
				// raised the grade, a better dish could come from the same money and the
				// comparison with its value would be missing.
				if (std::isfinite(Of(choice.item))) EXPECT_EQ(choice.grade_point, 0) << "it might give a better dish";
			}
			if (choices[0].item) price += cheapest;
		};
		add(recipe.ingredients_1);
		add(recipe.ingredients_2);
		add(recipe.ingredients_3);
		if (recipe.ingredients_1[0].item) Lower(recipe.cooking[0].item, price);
	}

	std::map<ITEMPARAM::Defs, double> _prices;
	bool _hasChanged = true;
};

TEST_F(EconomyTest, NothingBoughtEarnsItsPriceBack) {
	const Prices prices;
	ASSERT_GT(prices.All().size(), 100u);
	for (const auto& [item, price] : prices.All()) {
		const ITEMPARAM& row = TableAccessor::ItemParam()->Item(item);
		// Takes the best case for the seller, the larger of the two bonuses, and still demands a
		// loss: even breaking even fails.
		EXPECT_LT(row.deliver_money + std::max(row.bonus, row.special_request_bonus), price)
			<< KeyName<ITEMPARAM>(item);
	}
	for (const COMMONQUESTPARAM& wish : *TableAccessor::CommonQuestParam()) {
		const auto& [item, num] = wish.Request[0];
		// A reward is held against the price of everything the wish asks for. Items that money
		// can't get are infinitely dear and pass.
		if (item) EXPECT_LT(wish.Reword[0].num, num * prices.Of(item)) << KeyName<ITEMPARAM>(item);
	}
}

}
