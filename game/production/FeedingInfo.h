#pragma once

#include "engine/base/Notice.h"
#include "game/core/save/SavedState.h"

#include <array>

namespace feeding {

// The barn's feed machine: the order that it works on, and its store, from which the troughs are filled. Feed that is
// finished while the store is full waits apart, as over-craft, until the player fetches it.
class FeedingInfo : public SavedState {
public:
	static constexpr int32_t S_VERSION = 2;
	static constexpr int32_t CRAFT_MAX = 99;
	static constexpr int32_t MATERIAL_NUM = 6; // the rows of FeedingMachineParam

	struct FeedingCraftData {
		int32_t _feedingNum = 0; // ordered and not yet finished; 0: no order
		float _finishMinute = 0; // minutes until the last feed is done
	};

	Notice<float> OnEntrastRateChange; // how full the store is now, 0 to 1

	static int32_t GetCapacity(); // capacity of the store, which depends on the barn's level
	static int32_t MinutesEach();

	void Initialize();
	void TimeElapsed(float elapsed); // minutes
	void OnDayFinished() {}

	// The order, and the materials of the feed that isn't begun yet.
	FeedingCraftData GetFeedingCraftData() const { return _feedingCraftData; }
	void SetFeedingCraftData(FeedingCraftData data) { _feedingCraftData = data; }
	int32_t FinishedNum() const;
	int32_t GetMaterialNum(int32_t idx) const { return _materialItemNum.at(idx); }
	void SetMaterialNum(int32_t idx, int32_t num) { _materialItemNum.at(idx) = num; }
	void RemoveMaterialNum(int32_t remove); // So many feeds are finished, and leave the order.
	void ResetMaterialNum() { _materialItemNum.fill(0); }

	// The store. Adding and removing keep it between 0 and its capacity.
	int32_t GetFeedingEntrustData() const { return _entrastNum; }
	float EntrastRate() const;
	void SetFeedingEntrustData(int32_t num);
	void AddFeedingEntrustData(int32_t num);
	void RemoveFeedingEntrustData(int32_t num);

	int32_t OverCraftNum() const { return _overCraftNum; }
	void ResetOverCraftNum() { _overCraftNum = 0; }

private:
	void Fields(SaveFields& fields) override;

	FeedingCraftData _feedingCraftData;
	std::array<int32_t, MATERIAL_NUM> _materialItemNum{};
	int32_t _entrastNum = 0;
	int32_t _overCraftNum = 0;
};

}
