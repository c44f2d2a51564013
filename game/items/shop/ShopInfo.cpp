/*
 * Counts how many units of each limited line have been bought, which sale each shop has announced,
 * and the money earned by selling. Stock left is the table's stock minus the count, so a refill
 * only sets the count back to 0. The daily pass drops announcements of past sales and refills the
 * lines that are due, while the money gathers until an event's end turns it into happiness.
 */
#include "game/items/shop/ShopInfo.h"

#include "game/core/state/GameInfo.h"
#include "game/items/quest/QuestInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/HappinessParam.h"
#include "masterdata/ShopItemStock.h"
#include "masterdata/ShopParam.h"

#include <algorithm>

namespace shop {

namespace {

enum Refill { Weekly = 1, EachSeason, Yearly };

bool IsRefilled(const SHOPITEMSTOCK& line, DateInfo today) {
	switch (line.reset_timing) {
	case Weekly:
		// Days count from 0, so this holds on days 0, 7, 14 and so on.
		return today._day % 7 == 0;
	case EachSeason:
		return today._day == 0;
	case Yearly:
		return today == DateInfo{};
	default:
		return true;
	}
}

// A sale's day counts from 1.
DateInfo DayAfter(int32_t month, int32_t saleDay) {
	// A sale on day 5 has index 4 in DateInfo, so 5 is already the index of the day after.
	return saleDay < DAYS_IN_SEASON ? DateInfo{month, saleDay} : DateInfo{(month + 1) % SEASONS, 0};
}

}

void ShopInfo::Initialize() {
	_stocks.fill(0);
	_shopSaleFlag.fill(-1);
	_sellMoneyMeter = 0;
}

int32_t ShopInfo::GetStockData(Id<SHOPITEMSTOCK> idx) const {
	return TableAccessor::ShopItemStock()->stock(idx) - _stocks.at(idx);
}

void ShopInfo::ResetStockData(Id<SHOPITEMSTOCK> idx) {
	// IsRefilled says yes to timings it doesn't list, so this flag is what keeps a permanent line
	// from refilling.
	if (TableAccessor::ShopItemStock()->is_reset(idx)) _stocks.at(idx) = 0;
}

void ShopInfo::AddSellValue(int32_t value) {
	_sellMoneyMeter = int32_t(std::min<int64_t>(int64_t(_sellMoneyMeter) + value, INT_MAX));
}

void ShopInfo::OnEventEnd() {
	using quest::QuestInfo;
	const int32_t points = QuestInfo::GetHappinessPointByMoney(_sellMoneyMeter, QuestInfo::HappinessMoneyType::Shop);
	// Money too little for a point stays in the meter and counts towards the next event.
	if (points == 0) return;
	GameInfo::Instance()->QuestInfo().AddHappinessValue(HAPPINESSPARAM::HappinessDefault, float(points), true);
	_sellMoneyMeter = 0;
}

void ShopInfo::OnDayFinished() {
	const DateInfo today = GameInfo::Instance()->Date();
	const auto& shops = *TableAccessor::ShopParam();
	for (int32_t shop = 0; shop < int32_t(shops.GetSize()); shop++) {
		if (GetSaleFlag(shop) < 0) continue;
		const auto& sale = shops.Item(shop).sale[GetSaleFlag(shop)];
		if (today == DayAfter(sale.month, sale.day)) ResetSaleFlag(shop);
	}
	const auto& lines = *TableAccessor::ShopItemStock();
	for (int32_t line = 0; line < int32_t(lines.GetSize()); line++) {
		if (IsRefilled(lines.Item(line), today)) ResetStockData(line);
	}
}

void ShopInfo::Fields(SaveFields& fields) {
	fields.Version(S_VERSION);
	for (int32_t& sold : _stocks) fields.Int(sold, 0);
	for (int32_t& sale : _shopSaleFlag) fields.Int(sale, -1, 1);
	// The meter isn't saved, so a load must clear what the running game had gathered.
	if (fields.IsReading()) _sellMoneyMeter = 0;
}

}
