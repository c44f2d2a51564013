#pragma once

#include "game/items/ItemIds.h"

#include <string>
#include <vector>

struct CRAFTPARAM;
struct SHOPPARAM;
namespace keys::CharacterParam {
enum Defs : int32_t;
}
namespace keys::UIAssetPath {
enum Defs : int32_t;
}

namespace shop {

// One line of a shop's list: an item, a recipe, an animal, or something that the craftsman makes or builds.
struct ShopGood {
	// Also the tabs of the list, of which All shows every good.
	enum class Category { All, Food, Item, Material, Animal, Craft };
	static constexpr int32_t BUY_MAX_VALUE = 99;

	Category category = Category::Item;
	int32_t goodsId = 0; // its row in the list for its kind
	item::ItemId item{};
	keys::CharacterParam::Defs animal{};
	int32_t price = 0;    // today's unit price
	int32_t stockIdx = 0; // 0: unlimited
	bool isRecipi = false;
	bool isOnSale = false;

	std::string Name() const;
	keys::UIAssetPath::Defs Icon() const;
	const CRAFTPARAM* Craft() const; // null for goods that aren't crafted
	bool GoesIntoBag() const;
	int32_t Stock() const; // units left
	// As many as money, stock, materials and the room in the bag allow. It doesn't ask whether an animal has a place.
	int32_t GetMaxNum() const;
	bool HasPlaceForAnimal() const;
	bool IsBuyable() const { return GetMaxNum() > 0 && HasPlaceForAnimal(); }

	// Each takes the money and whatever else it costs. The number is at most GetMaxNum.
	void Buy(int32_t num) const;
	void BuyAnimal(const std::string& name) const;
};

int32_t SalePercent(Id<SHOPPARAM> shop); // today's discount on everything; usually 0
bool Sells(Id<SHOPPARAM> shop, ShopGood::Category category);
// What the story has opened and isn't sold out, in the order of the list.
std::vector<ShopGood> ListGoods(Id<SHOPPARAM> shop);

// What a shop pays for one, and a sale from one slot of the bag.
int32_t SellPrice(Id<ITEMPARAM> item);
void Sell(Id<ITEMPARAM> item, int32_t slot, int32_t num);

}
