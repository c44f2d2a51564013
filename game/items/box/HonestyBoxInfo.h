#pragma once

#include "engine/base/Object.h"
#include "game/core/save/SavedState.h"
#include "game/items/ItemIds.h"

#include <array>
#include <optional>
#include <string>

class HonestyBoxEntity;
namespace keys::HonestyBoxTheme {
enum Defs : int32_t;
}

// The stall by the road. The player lays out up to three kinds of goods in the morning; whether each sells is drawn
// when they confirm. What is on show then dwindles hour by hour, and the takings are paid at the day's end.
class HonestyBoxInfo : public SavedState {
public:
	static constexpr int32_t S_VERSION = 1;
	static constexpr int32_t PRODUCTS_COUNT = 3;
	static constexpr int32_t ITEM_MAX_NUM = 99;
	static constexpr int32_t UNSOLD_UNIT_PRICE = 1;

	enum class DataState : int32_t { None, Decided };

	// One kind of goods. It sells as a whole, or not at all.
	struct HonestyBoxData {
		static constexpr int32_t VIEW_COUNT_THRESHOULD_1 = 66, VIEW_COUNT_THRESHOULD_2 = 33;

		item::ItemId ItemID{};
		int32_t SellCount = 0, UnsoldCount = 0, UnitPrice = 0; // valid once the goods have been confirmed
		int32_t PlayerUseNum = 0;                              // valid until the goods are confirmed; not saved
		int32_t ViewCount = 0;                                 // number of models in the box, three at most
		bool IsRequest = false;                                // the item fits the theme

		bool IsEmpty() const { return ItemID == item::NO_ITEM; }
		bool Dwindles() const { return SellCount > 0 && ViewCount > 0; }
	};
	using Slots = std::array<HonestyBoxData, PRODUCTS_COUNT>;

	// What passers-by are looking for: one item in any grade, or goods that have three features.
	struct ThemeData {
		keys::HonestyBoxTheme::Defs _themeId{};

		bool IsThemeItem(Id<ITEMPARAM> item) const;
		std::string CalcThemeString() const;
	};

	void Initialize();

	// Laying out. The slots are kept in the order of their items, the empty ones last.
	const Slots& GetHonestyBoxData() const { return _honestyBoxData; }
	int32_t GetRemainCapacityOfItem(Id<ITEMPARAM> itemid) const;
	void AddHonestyBoxData(item::ItemId item, int32_t num); // limited to the capacity
	void RemoveHonestyBoxData(int32_t index, int32_t num);
	void ResetData();

	const ThemeData& Theme() const { return _theme; }
	void SetTheme(ThemeData theme) { _theme = theme; }
	void SetRandomRequestCategory();

	// The day.
	void DecideProductsItems();
	bool HasProducts() const { return _dataState == DataState::Decided; }
	void OnHourChange();
	void OnDayFinished();

	// The slots of the day that has ended stay until its result has been shown.
	bool IsWaitingShowResult() const { return _tempHonestyBoxData.has_value(); }
	const Slots& GetTempHonestyBoxData() const { return _tempHonestyBoxData.value(); }
	bool GetSoldUnsoldFlagFromTemp() const; // whether there were any goods
	void ResetTempData() { _tempHonestyBoxData.reset(); }

	// The stall in the field, which shows the goods for as long as it exists.
	void RegisterEntity(Ref<HonestyBoxEntity> entity) { _entity = entity; }

private:
	void Sort();
	void Decide(HonestyBoxData& slot) const;
	void CalcDecreaseInterval();
	void CalcRandomViewDecreaseIndex();
	void PayTakings() const;
	void Fields(SaveFields& fields) override;

	Slots _honestyBoxData{};
	std::optional<Slots> _tempHonestyBoxData;
	DataState _dataState = DataState::None;
	ThemeData _theme;
	Ref<HonestyBoxEntity> _entity;
	int32_t _viewCountItr = 0;         // the slot whose model disappears next
	int32_t _viewDecreaseInterval = 0; // hours until the next model disappears
	int32_t _intervalCount = 0;        // hours since the last one disappeared
};
