#pragma once

#include "engine/base/Math.h"
#include "game/core/save/SavedState.h"

#include <vector>

// The pin on the map and what the player is searching for there. Part of a saved game.
class WorldMapInfo : public SavedState {
public:
	enum class ItemOrAnimal : int32_t { Item, Animal };
	enum class Category : int32_t { none, cookle, collection, animal, fish };

	// An item that the player searches for.
	struct SubmitElement {
		uint32_t ID = 0; // A key of ItemParam or of DomesticAnimalParam, and never 0.
		ItemOrAnimal BranchFlag = ItemOrAnimal::Item;
		WorldMapInfo::Category Category = Category::none;

		bool operator==(const SubmitElement&) const = default;
	};

	static constexpr int32_t S_VERSION = 1;
	static constexpr std::size_t ITEM_SEARCH_SUBMIT_COUNT_MAX = 16;

	void Initialize(); // for a new game
	bool ContainsId(uint32_t id, ItemOrAnimal flag) const;

	int32_t PinnedIconId = 0;                       // 0: none
	Vector3 PinnedIconPosition;                     // of the free pin, on the map at scale 1
	std::vector<SubmitElement> SearchElementIdList; // in the order in which they were picked

private:
	void Fields(SaveFields& fields) override;
};
