#pragma once

#include "game/core/save/SavedState.h"
#include "game/items/ItemIds.h"

#include <array>

namespace keys::HappinessParam {
enum Defs : int32_t;
}

namespace deliverybox {

// The shipping box. What lies in it at the day's end is sold, with a bonus for the two products that are in demand
// this week; a copy of it stays for the day's result to show.
class DeliveryBoxInfo : public SavedState {
public:
	static constexpr int32_t S_VERSION = 2;
	static constexpr int32_t SPECIAL_DEMAND_NUM = 2;
	static constexpr int32_t DELIVERY_BOX_SPACE_NUM = 30;
	static constexpr int32_t DELIVERY_BOX_ITEM_MAX_NUM = 99;

	struct DeliveryBoxItemData {
		item::ItemId _id{};
		int32_t _num = 0;
	};
	using Slots = std::array<DeliveryBoxItemData, DELIVERY_BOX_SPACE_NUM>;
	using Demand = std::array<item::SubCategory, SPECIAL_DEMAND_NUM>;

	void Initialize();

	// Contents.
	const Slots& Goods() const { return _deliveryBoxItemData; }
	DeliveryBoxItemData GetDeliveryBoxItemData(int32_t idx) const { return _deliveryBoxItemData.at(idx); }
	int32_t GetDeliveryBoxItemCount() const;                     // number of used slots
	int32_t GetRemainCapacityOfItem(Id<ITEMPARAM> itemId) const; // at most a stack
	void AddDeliveryBoxItemData(DeliveryBoxItemData data);       // drops whatever exceeds the capacity
	void RemoveDeliveryBoxItemData(int32_t idx, int32_t num);
	void SortItem();
	void ResetDeliveryBox();

	// Whose happiness the shipment raises: the village in which the box was last closed.
	void UpdateDeliverTownId();
	int32_t DeliverTownId() const { return _deliverTownId; }
	keys::HappinessParam::Defs DeliveredCaltureId() const { return _deliveredCultureId; }

	// Products in demand: this week, next week, and on the day that ended last.
	const Demand& SpecialDemandItem() const { return _specialDemandItem; }
	const Demand& NextSpecialDemandItem() const { return _nextSpecialDemandItem; }
	bool IsSpecialDemandItem(Id<ITEMPARAM> target) const;
	bool IsPreSpecialDemandItem(Id<ITEMPARAM> target) const;
	void UpdateSpecialDemandItem();             // advances it by a week
	int32_t GetCurrentSpecialRequestId() const; // the row of SpecialRequestItemList that they are drawn from

	// The sale. IsDeliverd holds from then until ResetDeliveryBox, which follows the day's result.
	void OnDayFinished();
	void Settle();
	void ProcessSpecialtyPoints();
	bool IsDeliverd() const { return _isDeliverd; }
	const Slots& SettledGoods() const { return _deliveryBoxSettleItemData; }
	DeliveryBoxItemData GetSettledDeliveryBoxItemData(int32_t idx) const { return _deliveryBoxSettleItemData.at(idx); }
	float AddHappinessValue() const { return _addHappinessValue; }

	// Counts what is sold in any way, for the achievements.
	void AddDeliveryNum(Id<ITEMPARAM> item, int32_t num);
	void ResetDeliveryNum();

	void OnDisplayInfo() const;

private:
	void DeliveryNumFields(SaveFields& fields);
	void Fields(SaveFields& fields) override;

	Slots _deliveryBoxItemData{};
	int32_t _deliverTownId = 0;
	Demand _specialDemandItem{};
	Demand _nextSpecialDemandItem{};
	OrderedMap<int32_t, int32_t> _deliveryNum; // by ITEMKINDPARAM
	Demand _preDemandItem{};
	Slots _deliveryBoxSettleItemData{};
	keys::HappinessParam::Defs _deliveredCultureId{};
	float _addHappinessValue = 0;
	bool _isDeliverd = false;
};

// What shipped goods bring, in G.
class DeliveryBoxUtil {
public:
	static int32_t GetUnitPrice(Id<ITEMPARAM> itemId); // this week
	static int32_t GetDeliveryBoxMoney();
	static int32_t GetSettledUnitPrice(Id<ITEMPARAM> itemId);
	static int32_t GetSettledDeliveryBoxMoney();
	static int32_t GetDeliveryBoxHappinessPoint();
};

}
