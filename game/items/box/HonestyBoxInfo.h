#pragma once

#include "game/core/save/SavedState.h"
#include "game/items/ItemIds.h"

#include <span>

// Stand-in: it saves version 0 and nothing else, which the real state will refuse.
class HonestyBoxInfo : public SavedState {
public:
	bool HasProducts() const { return false; }

	struct ResultSlot {
		item::ItemId ItemID;
		int32_t SellCount, UnsoldCount, UnitPrice;
		bool IsRequest;
	};

	std::span<const ResultSlot> ResultSlots() const { return {}; }
	bool IsWaitingShowResult() const { return false; }
	bool GetSoldUnsoldFlagFromTemp() const { return false; }
	void ResetTempData() {}
	void Initialize() {}
	void OnDayFinished() {}
	void OnHourChange() {}

private:
	void Fields(SaveFields& fields) override { fields.Version(0, 0); }
};
