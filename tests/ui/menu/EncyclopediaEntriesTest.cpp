// The encyclopedia's rows against the rest of the tables: every entry can be had, and has something to show.
#include "game/items/ItemInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "game/ui/UIManager.h"
#include "game/ui/menu/encyclopedia/EncyclopediaUtil.h"
#include "masterdata/AchievementParam.h"
#include "masterdata/AnimalProduct.h"
#include "masterdata/AnimalSkill.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/CookingParam.h"
#include "masterdata/CraftParam.h"
#include "masterdata/CropParam.h"
#include "masterdata/CropProduct.h"
#include "masterdata/DomesticAnimalParam.h"
#include "masterdata/EggParam.h"
#include "masterdata/EncyclopediaParam.h"
#include "masterdata/FertilizerParam.h"
#include "masterdata/FieldPopItemColonyParam.h"
#include "masterdata/FieldPopItemParam.h"
#include "masterdata/FishParam.h"
#include "masterdata/FishingSpot.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MineFloorParam.h"
#include "masterdata/MineItemRatePattern.h"
#include "masterdata/MineItemTable.h"
#include "masterdata/MineOreParam.h"
#include "masterdata/ModelViewerParam.h"
#include "masterdata/ShopAnimalListParam.h"
#include "masterdata/ShopGoodsItem.h"
#include "masterdata/ShopItemListParam.h"
#include "masterdata/ShopParam.h"
#include "masterdata/StoneParam.h"
#include "masterdata/TreeFruitParam.h"
#include "masterdata/TreeGroupParam.h"
#include "masterdata/TreeParam.h"
#include "masterdata/TreeSeasonParam.h"
#include "tests/PlayedGame.h"

#include <algorithm>
#include <gtest/gtest.h>
#include <set>

namespace {

using Category = EncyclopediaUtil::Category;
using Tables = TableAccessor;

// Calls visit with whether the entry is an animal and with its row. The loop counts on Animal
// being the last category. The trace lives for one visit, so a failure inside names the entry it
// belongs to.
void ForEachEntry(auto visit) {
	for (int category = 0; category <= int(Category::Animal); category++) {
		for (int i = 0; i < EncyclopediaUtil::Count(Category(category)); i++) {
			const auto entry = EncyclopediaUtil::EntryAt(Category(category), i);
			SCOPED_TRACE(testing::Message() << "entry " << entry);
			visit(Category(category) == Category::Animal, Tables::EncyclopediaParam()->Item(entry));
		}
	}
}

// All that a player can come by: what shops sell and the land gives, and then whatever can be made of that.
class Attainable {
public:
	// Shops, land, water and mine don't depend on what is already owned, so they are read once.
	// The four steps of the loop do, and run until nothing new turns up. Buy has to come first,
	// since it also fills the recipes and crafts that Cook and Craft read.
	Attainable() {
		for (const auto shop : {SHOPPARAM::SHOP_ITEM, SHOPPARAM::SHOP_ANIMAL, SHOPPARAM::SHOP_COOKING,
								SHOPPARAM::SHOP_CRAFT, SHOPPARAM::SHOP_PEDDLLER})
			Buy(Tables::ShopParam()->Item(shop));
		Gather();
		Fish();
		Dig();
		// The exchange stores the present size and returns the one before. With 300 things at
		// first, 420 after one round and 450 after two and three, the comparison runs 0, 300, 420
		// and then 450 against 450, where it stops. The sets only grow and the tables are finite,
		// so it always ends.
		for (std::size_t known = 0; std::exchange(known, Size()) != Size();) {
			Grow();
			Keep();
			Cook();
			Craft();
		}
	}

	// Holds normal qualities only, so an item of a higher quality has to be reduced before it is
	// looked up here.
	std::set<ITEMPARAM::Defs> items;
	std::set<DOMESTICANIMALPARAM::Defs> animals;
	std::set<int32_t> craftFlags; // Those that the craftsman's works set.

private:
	// The craft flags needn't be counted: in the last round Craft runs once more with everything
	// in hand, so it misses none.
	std::size_t Size() const { return items.size() + animals.size(); }
	// Empty slots of the tables arrive here as None and are dropped, which spares the callers the
	// check.
	void Add(ITEMPARAM::Defs item) {
		if (item != ITEMPARAM::None) items.insert(item::ItemInfo::GetNormalQualityItem(item));
	}
	// The character's param is taken as a row of DomesticAnimalParam, so only characters that are
	// animals may be passed.
	void AddAnimal(CHARACTERPARAM::Defs kind) {
		if (kind != CHARACTERPARAM::None)
			animals.insert(DOMESTICANIMALPARAM::Defs(Tables::CharacterParam()->param(kind)));
	}

	// Visits the rows that a shop's tab covers, the last one included: 5 to 7 gives 5, 6 and 7. A
	// tab of 0 means that the shop has no such goods.
	static void ForEachOffer(SHOPGOODSITEM::Defs tab, auto visit) {
		if (tab == 0) return;
		const SHOPGOODSITEM& range = Tables::ShopGoodsItem()->Item(tab);
		for (int row = range.goods_list_s; row <= range.goods_list_e; row++) visit(row);
	}

	void Buy(const SHOPPARAM& shop) {
		for (const auto tab : {shop.shop_food, shop.shop_item, shop.shop_material}) {
			ForEachOffer(tab, [&](int row) {
				const SHOPITEMLISTPARAM& offer = Tables::ShopItemListParam()->Item(row);
				// Remembered by the line of stock, which Cook compares with a recipe's
				// recipi_buy_flag.
				if (offer.is_recipi) _recipes.insert(offer.shop_item_stock);
				// The machine makes a mix once its recipe is bought. A dish needs its ingredients too.
				if (!offer.is_recipi || Tables::ItemParam()->category(offer.item_id) == ITEMCATEGORY::Fertilizer)
					Add(offer.item_id);
			});
		}
		ForEachOffer(shop.shop_animal, [&](int row) { AddAnimal(Tables::ShopAnimalListParam()->animal(row)); });
		// Only the rows are noted here. Whether the parts for them can be had is decided in Craft,
		// once more in each round.
		ForEachOffer(shop.shop_craft_material, [&](int row) { _crafts.push_back(row); });
	}

	void Gather() {
		for (const FIELDPOPITEMCOLONYPARAM& colony : *Tables::FieldPopItemColonyParam()) {
			for (const auto find : colony.item_id) Add(Tables::FieldPopItemParam()->item_id(find));
		}
		for (const TREEGROUPPARAM& group : *Tables::TreeGroupParam()) {
			// A group without trees gives nothing, whatever its pattern says.
			if (group.num == 0) continue;
			// Goes through all the trees that the group's first pattern can put there. Each may
			// give an item of its own and a fruit.
			for (const auto tree : Tables::TreeSeasonParam()->Item(group.TreePattern[0].pattern).pattern) {
				Add(Tables::TreeParam()->item(tree));
				Add(Tables::TreeFruitParam()->item_fruit(Tables::TreeParam()->fruit_param(tree)));
			}
		}
		for (const STONEPARAM& rock : *Tables::StoneParam()) Add(rock.item);
	}

	// A spot counts if it lies in the village or if some floor of the mine refers to it. Rows of
	// the table that nobody can stand at are thus left out, and so are fish with a probability of
	// 0.
	void Fish() {
		std::set<int32_t> lakes;
		for (const MINEFLOORPARAM& floor : *Tables::MineFloorParam()) lakes.insert(floor.fishingSpot);
		for (const FISHINGSPOT& spot : *Tables::FishingSpot()) {
			const bool isInVillage = spot.condition[0].type != 0; // Only those go by the seasons.
			if (!isInVillage && !lakes.contains(spot.uid)) continue;
			for (const auto& slot : spot.fish) {
				if (slot.probability > 0) Add(Tables::FishParam()->Item(slot.fish).product[0].item);
			}
		}
	}

	void Dig() {
		// Follows the sections of the home mine, and takes buried items and ore veins alike, but
		// only those with a rate above 0.
		for (const auto pattern : Tables::MineItemTable()->Item(MINEITEMTABLE::Mine_Home_ItemTable).section_patterns) {
			const MINEITEMRATEPATTERN& section = Tables::MineItemRatePattern()->Item(pattern);
			for (const auto& buried : section.item_ratio) {
				if (buried.rate > 0) Add(buried.item);
			}
			for (const auto& vein : section.ore_ratio) {
				if (vein.rate > 0) Add(Tables::MineOreParam()->itemid(vein.ore));
			}
		}
	}

	// The form is an index into a plant's transform_crop, and the mix names the same number as its
	// season. It also needs a tp_bonus above 0. The answer can turn from no to yes between two
	// rounds, as mixes come into the set.
	bool HasMixFor(int form) const {
		return std::ranges::any_of(items, [&](ITEMPARAM::Defs id) {
			const ITEMPARAM& item = Tables::ItemParam()->Item(id);
			if (item.category != ITEMCATEGORY::Fertilizer) return false;
			const FERTILIZERPARAM& mix = Tables::FertilizerParam()->Item(item.param);
			return mix.season == form && mix.tp_bonus > 0;
		});
	}

	void Grow() {
		// Runs over a copy, so that what Add puts in has its turn in the next round. Keep does the
		// same with the animals.
		for (const auto seed : std::set(items)) {
			if (Tables::ItemParam()->category(seed) != ITEMCATEGORY::Seed) continue;
			const CROPPARAM& plant = Tables::CropParam()->Item(Tables::ItemParam()->param(seed));
			Add(Tables::CropProduct()->product(plant.product, 0));
			// A plant has a giant only if it has a model for one. The same goes for each changed
			// form, which needs a fitting mix besides.
			if (plant.giant_grow_model != 0) Add(Tables::CropProduct()->product_gigant(plant.product));
			for (int form = 0; form < plant.transform_crop.size(); form++) {
				if (plant.transform_crop[form].model != 0 && HasMixFor(form))
					Add(Tables::CropProduct()->product(plant.transform_crop[form].product, 0));
			}
		}
	}

	// An animal leads to its child and to its product, and an egg leads on to whatever hatches
	// from it. That new animal is looked at in the next round, so a chain of any length is
	// followed to its end.
	void Keep() {
		for (const auto kind : std::set(animals)) {
			const DOMESTICANIMALPARAM& animal = Tables::DomesticAnimalParam()->Item(kind);
			AddAnimal(animal.child);
			const ITEMPARAM& gives =
				Tables::ItemParam()->Item(Tables::AnimalProduct()->Item(animal.product).product[0].item);
			Add(gives.uid);
			if (gives.category == ITEMCATEGORY::Egg) AddAnimal(Tables::EggParam()->character(gives.param));
		}
	}

	void Cook() {
		// A group of ingredients is a choice: one of them is enough. If the first is None, the
		// recipe doesn't use the group at all.
		const auto hasOneOf = [&](const auto& choices) {
			return choices[0].item == ITEMPARAM::None ||
				   std::ranges::any_of(choices, [&](const auto& choice) { return items.contains(choice.item); });
		};
		for (const COOKINGPARAM& recipe : *Tables::CookingParam()) {
			// Recipes with a recipi_have_flag are never counted, for nothing in this class says
			// how to come by that flag. The others are known from the start or must have been
			// bought.
			const bool isKnown = recipe.recipi_have_flag == 0 &&
								 (recipe.recipi_buy_flag == 0 || _recipes.contains(recipe.recipi_buy_flag));
			if (isKnown && hasOneOf(recipe.ingredients_1) && hasOneOf(recipe.ingredients_2) &&
				hasOneOf(recipe.ingredients_3))
				Add(recipe.cooking[0].item);
		}
	}

	void Craft() {
		for (const int row : _crafts) {
			const CRAFTPARAM& craft = Tables::CraftParam()->Item(row);
			// Amounts don't matter, since what can be had once is taken as available in any
			// number. A part with num 0 is an unused slot.
			const auto isAtHand = [&](const auto& part) { return part.num == 0 || items.contains(part.item_id); };
			if (!std::ranges::all_of(craft.request, isAtHand)) continue;
			Add(craft.item_id);
			craftFlags.insert(craft.create_flag_on[0]);
		}
	}

	std::set<int32_t> _recipes; // By their line of ShopItemStock.
	std::vector<int> _crafts;
};

}

TEST(EncyclopediaEntries, EachOfTheFiveHundredHasASource) {
	PlayedGame game;
	const Attainable attainable;
	// The pair tells items and animals apart in one set. Its size shows that no entry stands in
	// two rows, which the check for a source alone would let pass.
	std::set<std::pair<int32_t, int32_t>> seen;
	ForEachEntry([&](bool isAnimal, const ENCYCLOPEDIAPARAM& entry) {
		EXPECT_TRUE(isAnimal ? attainable.animals.contains(entry.animal_param)
							 : attainable.items.contains(entry.item_id))
			<< item::NameOf(entry.item_id);
		seen.emplace(entry.item_id, entry.animal_param);
	});
	EXPECT_EQ(seen.size(), 500u);
}

TEST(EncyclopediaEntries, EachHasAnIconAModelAndWordsOfItsOwn) {
	PlayedGame game;
	std::set<std::string> names, descriptions;
	// The two sets live through all categories, so a name or description used twice is noticed
	// even between a fish and a dish. An insert that finds the text already there returns false.
	const auto check = [&](auto icon, auto view, auto name, auto description) {
		EXPECT_TRUE(UIManager::Instance()->GetSprite(icon));
		// The view is compared with 0 first, so the model is only looked up for an entry that has
		// one.
		EXPECT_TRUE(view != 0 && Tables::ModelViewerParam()->model_param(view) != 0);
		EXPECT_TRUE(names.insert(item::Message(name)).second) << item::Message(name);
		EXPECT_TRUE(descriptions.insert(item::Message(description)).second) << item::Message(description);
	};
	ForEachEntry([&](bool isAnimal, const ENCYCLOPEDIAPARAM& entry) {
		const ITEMPARAM& item = Tables::ItemParam()->Item(entry.item_id);
		const DOMESTICANIMALPARAM& kind = Tables::DomesticAnimalParam()->Item(entry.animal_param);
		// Returns here for an item; what follows is for animals, which must also have words for
		// their skill.
		if (!isAnimal) return check(item.iconpath, item.model_viewer, item.name, item.detail);
		check(kind.icon_path, kind.model_viewer, kind.name_msg, kind.desc_msg);
		EXPECT_NE(item::Message(Tables::AnimalSkill()->detail(kind.skill)), "");
	});
}

TEST(EncyclopediaEntries, WhatTheAchievementsAskForCanBeHad) {
	PlayedGame game;
	const Attainable attainable;
	for (const ACHIEVEMENTPARAM& achievement : *Tables::AchievementParam()) {
		SCOPED_TRACE(item::Message(achievement.title_mes));
		EXPECT_TRUE(UIManager::Instance()->GetSprite(achievement.icon_path));
		for (const auto kind : {achievement.harvest_ref, achievement.sell_ref}) {
			// An achievement asks for a kind, not for one item, so any attainable item of that
			// kind will do. A kind of 0 asks for nothing.
			const auto isOfKind = [&](ITEMPARAM::Defs item) { return Tables::ItemParam()->kind(item) == kind; };
			EXPECT_TRUE(kind == 0 || std::ranges::any_of(attainable.items, isOfKind));
		}
		// Achievements for buildings are told by their icon, which lies between those of the first
		// and the eleventh craft item. This needs the icons to be numbered in a row. Their flag
		// must then be one that an attainable craft sets.
		const bool isBuilt = Tables::ItemParam()->iconpath(ITEMPARAM::CraftItem_00_01) <= achievement.icon_path &&
							 achievement.icon_path <= Tables::ItemParam()->iconpath(ITEMPARAM::CraftItem_00_11);
		EXPECT_TRUE(!isBuilt || attainable.craftFlags.contains(achievement.flag_ref));
	}
}
