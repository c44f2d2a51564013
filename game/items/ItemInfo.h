#pragma once

#include "game/core/save/SavedState.h"

#include <array>
#include <string>

namespace item {

// Stand-in: it saves version 0 and nothing else, which the real state will refuse.
class ItemInfo : public SavedState {
public:
	void Initialize() {}

	std::array<int, 6> GetSpecialyItemCounts() const { return {}; }

	// What a new player owns, and what a tester does.
	void InitHaveItem() {}
	void InitHaveItemForTestMode() {}

	struct ItemRecord {
		int _getCount = 0;
		bool _found = false;
	};
	ItemRecord GetItemRecord(uint32_t itemId) const { return {}; }

	// Nobody owns anything yet, and no item is known to come in better kinds.
	enum InventoryType { Itembag, Storage };
	int GetHaveItem(uint32_t itemId, InventoryType type, bool containLv) const { return 0; }
	static uint32_t GetNormalQualityItem(uint32_t itemId) { return itemId; }
	static std::array<uint32_t, 4> GetAllQualityItem(uint32_t itemId) { return {itemId, itemId, itemId, itemId}; }

private:
	void Fields(SaveFields& fields) override { fields.Version(0, 0); }
};

}
