/*
 * Lets map icons answer a search for an item or an animal. An icon that matches records the search
 * in its own state and returns true, and that record later decides whether it counts as lit. A
 * fishing spot holds one mark per item and raises a notice when a search sets or clears one.
 */
#include "game/ui/map/icons/WorldMapIconData.h"

#include "game/core/state/GameInfo.h"
#include "game/fishing/FishingData.h"
#include "game/items/forage/FieldPopItemInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/FieldPopItemColonyParam.h"
#include "masterdata/FieldPopItemParam.h"

bool WorldMapFieldItemIconData::IsReactActiveByItemId(Item itemId) {
	const auto colony = GameInfo::Instance()->FieldItemInfo().GetItemColony(ColonyID);
	if (colony->PopItemParam().item_id != itemId) return false;
	ActivateKeyItem = itemId;
	return true;
}

// Compares with the stored key and not with the colony, so a search can still end after the
// colony's item has changed.
bool WorldMapFieldItemIconData::IsReactDisActiveByItemId(Item itemId) {
	if (ActivateKeyItem != itemId) return false;
	EndSearches();
	return true;
}

bool WorldMapAnimalIconData::SetSearched(Animal animalId, bool isSearched) {
	if (DomesticAnimalID != animalId) return false;
	_isSearched = isSearched;
	return true;
}

void WorldMapFishSpotIconData::SetFishingSpotData(std::shared_ptr<fishing::FishingSpotData> spot) {
	Spot = std::move(spot);
	ActiveItemParams.Clear();
	for (const auto& slot : Spot->Param().fish) {
		if (slot.fish == FISHPARAM::None) continue;
		const Item item = TableAccessor::FishParam()->Item(slot.fish).product[0].item;
		// Different fish may yield the same item; the check keeps one entry for it, and a product
		// of 0 gets none.
		if (item != 0 && !ActiveItemParams.Contains(item)) ActiveItemParams.Add(item, false);
	}
}

bool WorldMapFishSpotIconData::ActivateBySearch() const {
	for (const auto& [item, isSearched] : ActiveItemParams) {
		if (isSearched) return true;
	}
	return false;
}

void WorldMapFishSpotIconData::EndSearches() {
	for (auto& [item, isSearched] : ActiveItemParams) isSearched = false;
	OnItemActiveChanged();
}

bool WorldMapFishSpotIconData::SetSearched(Item itemId, bool isSearched) {
	if (!ActiveItemParams.Contains(itemId)) return false;
	ActiveItemParams.Set(itemId, isSearched);
	OnItemActiveChanged();
	return true;
}
