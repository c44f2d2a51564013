/*
 * Ages two kinds of record by one night at a time. A lottery record counts down how long a request
 * is on offer and how long it rests, and draws the next one; the happiness record gathers gains
 * during the day and books them at its end. Neither saves all of its fields, so some have to be
 * set again after loading.
 */
#include "game/items/quest/QuestData.h"

#include "engine/base/Random.h"
#include "game/core/state/GameInfo.h"
#include "game/items/quest/QuestInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/CommonQuestParam.h"
#include "masterdata/HappinessParam.h"
#include "masterdata/QuestParam.h"
#include "masterdata/QuestProbabilityParam.h"

#include <algorithm>

namespace quest {

namespace {

// True when there are no days left.
bool CountDown(int32_t& days) {
	days = std::max(days - 1, 0);
	return days == 0;
}

}

void QuestProbabilityData::Initialize(Id<QUESTPARAM> questId) {
	SetId(questId);
	Lottery(_id);
}

// Fields doesn't store _id, so a record that was loaded needs this call before it ages.
void QuestProbabilityData::SetId(Id<QUESTPARAM> questId) { _id = TableAccessor::QuestParam()->common_prob(questId); }

void QuestProbabilityData::Lottery(QUESTPROBABILITYPARAM::Defs id) {
	const auto& candidates = TableAccessor::QuestProbabilityParam()->Item(id).Probability;
	int32_t sum = 0;
	for (const auto& candidate : candidates) sum += candidate.rate;
	int32_t lot = Random::Range(0, sum + 1);
	_commonQuestId = COMMONQUESTPARAM::None;
	// The lot is reduced by one rate after another until it is used up. With rates of 30 and 70, a
	// lot of 45 leaves 15 after the first and falls below 0 at the second, which is drawn.
	for (const auto& candidate : candidates) {
		lot -= candidate.rate;
		if (lot > 0) continue;
		_commonQuestId = candidate.id;
		break;
	}
	_limitDay = TableAccessor::CommonQuestParam()->limit(_commonQuestId);
}

void QuestProbabilityData::OnDayFinished(Id<QUESTPARAM> questId) {
	QuestInfo& quests = GameInfo::Instance()->QuestInfo();
	// While the condition isn't met, neither of the two counts goes on.
	if (!QuestInfo::CheckCondition(nullptr, questId) || !AgesIntoNewDraw(quests.GetQuestOrder(questId))) return;
	Lottery(_id);
	quests.SetQuestOrder(QuestOrder::NoReceived, questId, true);
}

// An accepted request doesn't age. With 1 night of offer left and a cool time of 2, tonight brings
// a new draw and starts the rest, tomorrow counts it down to 1, and the night after it reaches 0
// and draws again.
bool QuestProbabilityData::AgesIntoNewDraw(QuestOrder order) {
	if (QuestInfo::IsReceivedOrder(order, true)) return false;
	if (order != QuestOrder::NoReceived || _coolTime > 0) return CountDown(_coolTime);
	if (!CountDown(_limitDay)) return false;
	ResetCoolTime();
	return true;
}

void QuestProbabilityData::ResetCoolTime() { _coolTime = TableAccessor::QuestProbabilityParam()->cool_time(_id); }

void QuestProbabilityData::Fields(SaveFields& fields) {
	fields.Int(_coolTime, 0);
	fields.Row(_commonQuestId, TableAccessor::CommonQuestParam());
	fields.Int(_limitDay, 0);
}

void HappinessData::Initialize(Id<HAPPINESSPARAM> id) {
	*this = {};
	_hapinessValue = TableAccessor::HappinessParam()->first_point(id);
	SetOnDayMax(id);
}

void HappinessData::SetOnDayMax(Id<HAPPINESSPARAM> id) {
	const auto& level = TableAccessor::HappinessParam()->Item(id).Param[_level];
	_oneDayMax = RoundToInt(level.limit * level.one_day_limit_rate);
}

void HappinessData::AddHappinessValue(float value) {
	// Gains above the day's cap are lost: at a cap of 20, 15 and 10 make 20.
	if (value > 0) _hapinessValueTemp = std::min(_hapinessValueTemp + value, float(_oneDayMax));
}

void HappinessData::UpdateHappinessValue(Id<HAPPINESSPARAM> id) {
	_hapinessValueCache = _hapinessValue;
	_hapinessValueTempCache = std::exchange(_hapinessValueTemp, 0.0f);
	_hapinessValue = Clamp(_hapinessValueCache + _hapinessValueTempCache, 0.0f, GetLimit(id));
}

void HappinessData::UpdateHappinessLevel(Id<HAPPINESSPARAM> id) {
	const auto& levels = TableAccessor::HappinessParam()->Item(id).Param;
	// The level is the one before the first whose flag isn't set; a flag of 0 is no condition. If
	// entry 3 is the first closed one, the level is 2; if none is closed, it is the last.
	const auto closed = std::ranges::find_if(
		levels, [](const auto& level) { return level.flag != 0 && !GameInfo::Instance()->GetEventFlag(level.flag); });
	const int32_t level = std::max(int32_t(closed - levels.begin()) - 1, 0);
	if (level != _level) _hapinessValue = 0;
	_level = level;
	SetOnDayMax(id);
}

float HappinessData::GetLimit(Id<HAPPINESSPARAM> id) const {
	return TableAccessor::HappinessParam()->Item(id).Param[_level].limit;
}

void HappinessData::DEBUG_OverrideHappinessLevel(int32_t value) {
	_level = std::clamp(value, 0, LEVELS - 1);
	SetOnDayMax(HAPPINESSPARAM::HappinessDefault);
}

void HappinessData::Fields(SaveFields& fields) {
	fields.Float(_hapinessValue);
	fields.Float(_hapinessValueTemp);
	fields.Int(_level, 0, LEVELS - 1);
	if (!fields.IsReading()) return;
	_hapinessValueCache = _hapinessValue;
	_hapinessValueTempCache = 0;
}

}
