/*
 * Runs the feed machine's order and shares out what it finishes. TimeElapsed lowers the minutes
 * left, works out from them how many feeds are done, puts these into the store as far as there is
 * room and counts the rest as over-craft. RemoveMaterialNum then takes them off the order and cuts
 * the materials down to what the feeds not yet begun need.
 */
#include "game/production/FeedingInfo.h"

#include "game/gimmick/GimmickManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/production/ProductionUtil.h"
#include "masterdata/FeedingMachineParam.h"
#include "masterdata/FeedingParam.h"
#include "masterdata/MyHomeLevel.h"

#include <algorithm>

namespace feeding {

namespace {

constexpr int32_t MOST_SAVED = 1'000'000; // far beyond any real count, and safe to add to

// A table row with a zero amount thus counts as no batches.
int32_t Quotient(int32_t dividend, int32_t divisor) { return divisor != 0 ? dividend / divisor : 0; }

}

int32_t FeedingInfo::GetCapacity() {
	constexpr auto BARN = MYHOMELEVEL::MyAnimalHouseLevel;
	return TableAccessor::MyHomeLevel()->Item(BARN).Level[gimmick::GimmickManager::CalcMyHomeLevel(BARN)].param0;
}

int32_t FeedingInfo::MinutesEach() { return TableAccessor::FeedingParam()->time(FEEDINGPARAM::AnimalFood); }

void FeedingInfo::Initialize() {
	_feedingCraftData = {};
	ResetMaterialNum();
	_entrastNum = 0;
	_overCraftNum = 0;
}

void FeedingInfo::TimeElapsed(float elapsed) {
	if (!(elapsed > 0) || _feedingCraftData._feedingNum < 1) return;
	_feedingCraftData._finishMinute = std::max(_feedingCraftData._finishMinute - elapsed, 0.0f);
	const int32_t finished = FinishedNum();
	if (finished < 1) return;
	// With room for 3 and 5 finished, 3 are stored and 2 become over-craft. A store above its
	// capacity gives 0 here.
	const int32_t stored = std::clamp(GetCapacity() - _entrastNum, 0, finished);
	// Adding 0 isn't harmless: it would cut a store that is above its capacity down to it.
	if (stored > 0) AddFeedingEntrustData(stored);
	_overCraftNum += finished - stored;
	RemoveMaterialNum(finished);
}

int32_t FeedingInfo::FinishedNum() const {
	return production::FinishedOf(_feedingCraftData._feedingNum, _feedingCraftData._finishMinute, MinutesEach());
}

// The materials of the first rows are used up first. A batch that has been begun is gone.
void FeedingInfo::RemoveMaterialNum(int32_t remove) {
	_feedingCraftData._feedingNum -= remove;
	// Relies on the minutes that TimeElapsed has already lowered. At 10 minutes each and 25 left,
	// 24 / 10 gives 2 not begun, while a third is in the making.
	int32_t notBegun = std::max(int32_t((_feedingCraftData._finishMinute - 1) / float(MinutesEach())), 0);
	// Goes from the last row to the first, so that the last rows keep their materials longest. If
	// a row holds 6 items at 2 per batch of 5 feeds, that is 3 batches; for 12 feeds not begun, 2
	// whole batches or 4 items stay, and nothing is left over for the rows before it.
	for (int32_t row = MATERIAL_NUM - 1; row >= 0; row--) {
		const FEEDINGMACHINEPARAM& material = TableAccessor::FeedingMachineParam()->Item(row);
		const int32_t batches = Quotient(_materialItemNum[row], material.use_num);
		_materialItemNum[row] = material.use_num * std::min(batches, Quotient(notBegun, material.craft_num));
		notBegun = std::max(notBegun - batches * material.craft_num, 0);
	}
}

float FeedingInfo::EntrastRate() const {
	const int32_t capacity = GetCapacity();
	return capacity > 0 ? float(_entrastNum) / float(capacity) : 0;
}

// Adding and removing both end here, so that listeners hear the new rate. The number is taken as
// it is; the limits are set by those two.
void FeedingInfo::SetFeedingEntrustData(int32_t num) {
	_entrastNum = num;
	OnEntrastRateChange(EntrastRate());
}

void FeedingInfo::AddFeedingEntrustData(int32_t num) {
	SetFeedingEntrustData(std::min(_entrastNum + num, GetCapacity()));
}

void FeedingInfo::RemoveFeedingEntrustData(int32_t num) { SetFeedingEntrustData(std::max(_entrastNum - num, 0)); }

void FeedingInfo::Fields(SaveFields& fields) {
	// Version 1 has one material row fewer, so the last row isn't read from it.
	const int32_t materials = fields.Version(S_VERSION) >= 2 ? MATERIAL_NUM : MATERIAL_NUM - 1;
	fields.Int(_feedingCraftData._feedingNum, 0, CRAFT_MAX);
	fields.Float(_feedingCraftData._finishMinute);
	fields.Require(_feedingCraftData._finishMinute >= 0 && _feedingCraftData._finishMinute <= float(MOST_SAVED));
	for (int32_t row = 0; row < materials; row++) fields.Int(_materialItemNum[row], 0, MOST_SAVED);
	fields.Int(_entrastNum, 0, MOST_SAVED);
	fields.Int(_overCraftNum, 0, MOST_SAVED);
}

}
