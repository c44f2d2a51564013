/*
 * Shortcuts into the running game's single GameInfo, by which tests reach the animal houses, their
 * troughs and the bag. Nothing is kept here: each call asks the game anew, so a game must be
 * running first, and a reference taken from one game is of no use in the next.
 */
#pragma once

#include "game/barn/AnimalData.h"
#include "game/barn/AnimalHouseInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/items/ItemInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/ItemParam.h"

// What the tests of the barn have in common.
namespace keeper {

inline farm::AnimalHouseInfo& Houses() { return GameInfo::Instance()->AnimalHosueInfo(); }
inline farm::AnimalHouseData& Barn() { return Houses().House(farm::HouseType::AnimalHouse); }
inline farm::FoodSlotInfo& Trough(int index) { return Barn().FoodPlaceInfos.at(index).FoodSlotInfos.front(); }

inline void Give(ITEMPARAM::Defs item, int count = 1) { item::ItemInfo::AddItemToBagImpl(item, count, false, false); }
inline int Count(ITEMPARAM::Defs item) { // of any quality
	return GameInfo::Instance()->ItemInfo().GetHaveItem(item, item::ItemInfo::Itembag, true);
}

// A test game begins with some of everything.
inline void EmptyBag() {
	item::ItemInfo& items = GameInfo::Instance()->ItemInfo();
	for (const ITEMPARAM& item : *TableAccessor::ItemParam()) {
		if (item.category == 0) continue;
		// The count is asked for first, so that RemoveItem is called only for what is held, and
		// for exactly that number.
		if (const int held = items.GetHaveItem(item.uid); held > 0) items.RemoveItem(item.uid, held);
	}
}

inline farm::Animal Keep(CHARACTERPARAM::Defs kind, std::string name) {
	const farm::Animal animal = Houses().AddAnimal(kind);
	animal->SetName(std::move(name));
	return animal;
}

}
