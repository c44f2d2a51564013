#pragma once

#include "game/core/save/SavedState.h"
#include "game/masterdata/Id.h"

#include <array>

struct SHOPITEMSTOCK;
struct SHOPPARAM;

namespace shop {

// What the shops remember: how much of each limited line has been bought, and which sales the player has read about.
// A line that is never refilled also records that a recipe is known.
class ShopInfo : public SavedState {
public:
	static constexpr int32_t S_VERSION = 1;
	static constexpr int32_t STOCK_MAX = 500;
	static constexpr int32_t SALE_FLAG_MAX = 50;

	void Initialize();

	int32_t GetStockData(Id<SHOPITEMSTOCK> idx) const; // units left
	void DecreaseStockData(Id<SHOPITEMSTOCK> idx, int32_t buy) { _stocks.at(idx) += buy; }
	void ResetStockData(Id<SHOPITEMSTOCK> idx); // except for a stock that is never refilled

	// Which of the shop's two sales a letter has announced; -1: none.
	int32_t GetSaleFlag(Id<SHOPPARAM> idx) const { return _shopSaleFlag.at(idx); }
	void SetSaleFlag(Id<SHOPPARAM> idx, int32_t flag) { _shopSaleFlag.at(idx) = flag; }
	void ResetSaleFlag(Id<SHOPPARAM> idx) { SetSaleFlag(idx, -1); }

	// The money of a visit's sales becomes happiness when its event ends.
	void AddSellValue(int32_t value);
	void OnEventEnd();

	void OnDayFinished();

private:
	void Fields(SaveFields& fields) override;

	std::array<int32_t, STOCK_MAX> _stocks{}; // units sold
	std::array<int32_t, SALE_FLAG_MAX> _shopSaleFlag{};
	int32_t _sellMoneyMeter = 0;
};

}
