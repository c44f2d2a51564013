// How requests begin, end and run out, and the saved game. QuestInfo's other concerns have files of their own:
// QuestSteps.cpp, QuestLetters.cpp and QuestHappiness.cpp.
#include "game/items/quest/QuestInfo.h"

#include "game/core/platform/AchievementManager.h"
#include "game/core/state/GameInfo.h"
#include "game/event/EventController.h"
#include "game/field/grass/GrassInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/HappinessParam.h"
#include "masterdata/MailboxParam.h"
#include "masterdata/QuestMenuList.h"
#include "masterdata/QuestParam.h"
#include "masterdata/QuestTargetParam.h"
#include "masterdata/QuestType.h"

#include <algorithm>

namespace quest {

namespace {

const QUESTPARAM& Row(Id<QUESTPARAM> id) { return TableAccessor::QuestParam()->Item(id); }

// Common requests are followed even with no limit in their row, since their days can come from the
// lottery.
bool IsTimeLimited(const QUESTPARAM& quest) {
	return quest.quest_type == QUESTTYPE::Common || quest.time_limit >= 1 || quest.limit_day > 0;
}

// A negative limit gives a time that every other has passed.
TimeInfo Deadline(const QUESTPARAM& quest) { return {quest.time_limit / 100, quest.time_limit % 100}; }

void RegrowTargetGrass(const QUESTPARAM& quest) {
	if (quest.quest_target_param == -1) return;
	const QUESTTARGETPARAM& target = TableAccessor::QuestTargetParam()->Item(quest.quest_target_param);
	if (target.target_type != int32_t(QuestInfo::QuestTargetType::Grass)) return;
	for (const int32_t group : target.target_id) GameInfo::Instance()->GrassInfo().ResetCutFlags(group, false);
}

}

// Type is copied from the row here and isn't saved, so loading relies on these entries. Requests
// with no chance of being drawn get no lottery, which is why GetProbabilityData can return null.
void QuestInfo::Initialize() {
	_questData.Clear();
	_unknownQuestData.Clear();
	_questProbData.Clear();
	for (const QUESTPARAM& quest : *TableAccessor::QuestParam()) {
		_questData.Add(quest.uid, {.Type = quest.quest_type});
		if (quest.common_prob > 0) _questProbData.Add(quest.uid, {}).Initialize(quest.uid);
	}
	for (int32_t culture = 0; culture < CULTURE_NUM; culture++) _happinessData[culture].Initialize(culture);
	ClearTimeLimits();
	_todoQuestIds = {};
	_resolvedQuestIds.clear();
	_mailbox.clear();
	_isNewMail = false;
	_seasonQuestFlag = {};
	_volunteerNum = 0;
}

// Fields puts the to-dos in place without raising their events, so the listeners are told here,
// and the steps are then worked out again for the loaded state.
void QuestInfo::OnLoadFinished() {
	ReInvokeOnChangeTodoQuest();
	UpdateQuestStep(true);
}

void QuestInfo::OnDayFinished() {
	SendAndRemoveLetters();
	for (const QuestId id : _timeLimitQuestID) _questData[id].Days++;
	WithdrawSeasonQuests();
	for (auto& [id, lottery] : _questProbData) lottery.OnDayFinished(id);
	UpdateHappinessValue(HAPPINESSPARAM::HappinessDefault);
}

void QuestInfo::SetQuestOrder(QuestOrder order, Id<QUESTPARAM> idx, bool autoTodoMain) {
	const QuestId id = idx.Key();
	QuestData& quest = _questData[id];
	// Stored before the branches, because OnQuestEndImpl reads it to tell a finished request from
	// a dropped one. Received and VolunteerActiveNew enter neither branch: a running count of days
	// goes on, and a volunteer request on offer starts none.
	quest.QuestOrder = order;
	if (order == QuestOrder::Received_New) {
		quest.Days = 0;
		StartTimeLimit(id);
		if (autoTodoMain && quest.Type == QUESTTYPE::Main && !GetTodoQuestId(QUESTTYPE::Main)) SetTodoQuestId(id);
	} else if (!IsReceivedOrder(order, true)) {
		EndTimeLimit(id);
		OnQuestEndImpl(id);
		QuestProbabilityData* lottery = _questProbData.Find(id);
		// A finished or rejected request resets its cool time; one put back to NoReceived, as
		// ChangeAllQuestOrder(false) does, leaves it alone.
		if (lottery && order != QuestOrder::NoReceived) lottery->ResetCoolTime();
	}
}

void QuestInfo::SetQuestOrder(QuestOrder order, QUESTMENULIST::Defs idx) {
	const QuestId id = TableAccessor::QuestMenuList()->quest(idx);
	_questData[id].QuestOrder = order;
	if (order == QuestOrder::Finished) OnQuestEndImpl(id);
}

// Rows that nobody has written a title for are no requests, and villagers ask only for what suits the chapter.
void QuestInfo::ChangeAllQuestOrder(bool receive) {
	for (const auto& [id, quest] : _questData) {
		if (!receive) {
			SetQuestOrder(QuestOrder::NoReceived, id, true);
		} else if (Row(id).title && (quest.Type == QUESTTYPE::Main || quest.Type == QUESTTYPE::Volunteer ||
									 CheckCondition(nullptr, id))) {
			// Volunteer requests are put on offer rather than taken, and the false below keeps an
			// empty to-do slot from going to the first story request met.
			const bool isVolunteer = quest.Type == QUESTTYPE::Volunteer;
			SetQuestOrder(isVolunteer ? QuestOrder::VolunteerActiveNew : QuestOrder::Received_New, id, false);
		}
	}
}

QuestOrder QuestInfo::GetQuestOrder(QUESTMENULIST::Defs idx) const {
	return GetQuestOrder(TableAccessor::QuestMenuList()->quest(idx));
}

// Works by the order of the enum: VolunteerActiveNew, Received_New and Received must stay in that
// sequence, and a value put between them would count as received.
bool QuestInfo::IsReceivedOrder(QuestOrder order, bool includeVolunteer) {
	const QuestOrder first = includeVolunteer ? QuestOrder::VolunteerActiveNew : QuestOrder::Received_New;
	return order >= first && order <= QuestOrder::Received;
}

bool QuestInfo::CheckQuestReceived(Id<QUESTPARAM> idx, bool includeVolunteerActive) const {
	return IsReceivedOrder(GetQuestOrder(idx), includeVolunteerActive);
}

bool QuestInfo::CheckCondition(Ref<SceneObject> obj, Id<QUESTPARAM> id) {
	return evet::EventController::CheckConditions(obj, Row(id).condition);
}

std::array<bool, QuestInfo::TODO_SLOTS> QuestInfo::GetHasOrderNewQuestList() const {
	std::array<bool, TODO_SLOTS> hasNew{};
	for (const QUESTMENULIST& entry : *TableAccessor::QuestMenuList()) {
		const QuestData& quest = _questData[entry.quest];
		if (quest.QuestOrder != QuestOrder::Received_New || quest.Type >= TODO_SLOTS) continue;
		hasNew[quest.Type == QUESTTYPE::Season ? QUESTTYPE::Common : quest.Type] = true;
	}
	return hasNew;
}

// Runs after QuestOrder has been changed, so FollowNextMainQuest can't pick the request that has
// just ended. The slot is freed and the grass regrown for any ending; the counter, the season's
// flag and the achievements need Finished.
void QuestInfo::OnQuestEndImpl(QuestId questId) {
	const QuestData& quest = _questData[questId];
	if (IsTodoQuestId(questId)) {
		ResetTodoQuest(quest.Type);
		if (quest.Type == QUESTTYPE::Main) FollowNextMainQuest();
	}
	RegrowTargetGrass(Row(questId));
	if (quest.QuestOrder != QuestOrder::Finished) return;
	const auto achievements = AchievementManager::Instance();
	if (quest.Type == QUESTTYPE::Volunteer) {
		_volunteerNum++;
		if (achievements) achievements->CheckAchievement_Volunteer();
	} else if (quest.Type == QUESTTYPE::Season) {
		_seasonQuestFlag.at(Row(questId).season) = true;
		if (achievements) achievements->CheckAchievement_SeasonQuest();
	}
}

void QuestInfo::FollowNextMainQuest() {
	for (const auto& [id, quest] : _questData) {
		// An id of 0 stands for no request, as in an empty slot. The first taken one in table
		// order wins, and if there is none the slot stays empty.
		if (id != 0 && quest.Type == QUESTTYPE::Main && IsReceivedOrder(quest.QuestOrder, false))
			return SetTodoQuestId(id);
	}
}

void QuestInfo::StartTimeLimit(QuestId questId) {
	if (!IsTimeLimited(Row(questId)) || std::ranges::count(_timeLimitQuestID, questId)) return;
	if (_timeLimitQuestID.empty()) GameInfo::Instance()->TimeChange.Subscribe({this, &QuestInfo::OnTimeChange});
	_timeLimitQuestID.push_back(questId);
}

void QuestInfo::EndTimeLimit(QuestId questId) {
	_questData[questId].Days = 0; // or its next offer would have fewer days
	if (std::erase(_timeLimitQuestID, questId) && _timeLimitQuestID.empty()) ClearTimeLimits();
}

void QuestInfo::ClearTimeLimits() {
	_timeLimitQuestID.clear();
	GameInfo::Instance()->TimeChange.Unsubscribe({this, &QuestInfo::OnTimeChange});
}

void QuestInfo::OnTimeChange(TimeInfo time) {
	// Expire shifts the later entries down, so the index stays put after it: with 4, 7, 9 in the
	// list and 7 expiring at index 1, 9 moves to 1 and is looked at next.
	for (std::size_t i = 0; i < _timeLimitQuestID.size();) {
		if (IsOverdue(_timeLimitQuestID[i], time)) {
			Expire(_timeLimitQuestID[i]); // this also removes it from the list
		} else {
			i++;
		}
	}
}

bool QuestInfo::IsOverdue(QuestId questId, TimeInfo time) const {
	const QuestProbabilityData* lottery = GetProbabilityData(questId);
	const int32_t limit = lottery ? lottery->LimitDay() : Row(questId).limit_day;
	// Both must hold. With a limit of 2 days and a time_limit of 1830, Deadline gives 18 and 30,
	// and the request lasts until 18:30 once Days is 2. A limit of 0 or less leaves the time alone
	// to decide.
	return _questData[questId].Days >= limit && time >= Deadline(Row(questId));
}

// The to-do's slot is cleared first, so no other request of the story takes its place.
void QuestInfo::Expire(QuestId questId) {
	// SetQuestOrder leaves the cool time alone for NoReceived and would move the to-do on to the
	// next story request, so the steps are written out here.
	if (QuestProbabilityData* lottery = _questProbData.Find(questId)) lottery->ResetCoolTime();
	_questData[questId].QuestOrder = QuestOrder::NoReceived;
	EndTimeLimit(questId);
	if (IsTodoQuestId(questId)) ResetTodoQuest(_questData[questId].Type);
	OnQuestEndImpl(questId);
}

// Finished ones too, so that they come again next year.
void QuestInfo::WithdrawSeasonQuests() {
	const DateInfo today = GameInfo::Instance()->Date();
	for (const QUESTPARAM& quest : *TableAccessor::QuestParam()) {
		if (quest.season == -1 || GetQuestOrder(quest.uid) == QuestOrder::NoReceived) continue;
		// With a season_day of 10 the request stays while _day is 9 and goes when _day reaches 10,
		// where GetRemainLimitDay comes to 0. In another month it goes at once.
		if (quest.season != today._month || today._day >= quest.season_day)
			SetQuestOrder(QuestOrder::NoReceived, quest.uid, true);
	}
}

int32_t QuestInfo::GetRemainLimitDay(Id<QUESTPARAM> idx) const {
	const QUESTPARAM& quest = Row(idx);
	if (quest.quest_type == QUESTTYPE::Season) return quest.season_day - GameInfo::Instance()->Date()._day;
	if (const QuestProbabilityData* lottery = GetProbabilityData(idx))
		return lottery->LimitDay() - _questData[idx].Days;
	return quest.limit_day < 0 ? quest.limit_day : quest.limit_day - _questData[idx].Days;
}

bool QuestInfo::TryGetTimeLimit(Id<QUESTPARAM> questId, TimeInfo& timeInfo) {
	const bool hasLimit = Row(questId).time_limit >= 0;
	timeInfo = hasLimit ? Deadline(Row(questId)) : TimeInfo{5, 59};
	return hasLimit;
}

bool QuestInfo::GetIsLimitTodayQuest(int32_t month, int32_t day, Id<QUESTTYPE> type) const {
	const QuestId todo = GetTodoQuestId(type);
	if (!todo) return false;
	const QUESTPARAM& quest = Row(todo);
	const int32_t season = month % SEASONS;
	if (quest.quest_type == QUESTTYPE::Season) return season == quest.season && day == quest.season_day;
	if (quest.quest_type != QUESTTYPE::Common) return false;
	const DateInfo today = GameInfo::Instance()->Date();
	// Counts round the year. If there were four seasons of 30 days, day 28 of season 3 and day 1
	// of season 0 would be 0 - 3 + 4 = 1 season apart, so 30 + 1 - 28 = 3 days, and the date
	// matches if 3 days remain.
	const int32_t seasonsAhead = season - today._month + (season < today._month ? SEASONS : 0);
	return seasonsAhead * DAYS_IN_SEASON + day - today._day == GetRemainLimitDay(todo);
}

int32_t QuestInfo::HasClearedVolunteer() const {
	int32_t result = 0;
	for (const auto& [id, quest] : _questData) {
		if (quest.Type != QUESTTYPE::Volunteer || quest.CurrentStep != QuestData::Step::CanFinish) continue;
		// A finished request still on offer outranks one that was taken, whichever comes first in
		// the table.
		if (IsReceivedOrder(quest.QuestOrder, true))
			result = std::max(result, IsReceivedOrder(quest.QuestOrder, false) ? 1 : 2);
	}
	return result;
}

bool QuestInfo::HasUnResolvedVolunteer() const {
	return std::ranges::any_of(_questData, [](const auto& entry) {
		return entry.second.Type == QUESTTYPE::Volunteer && IsReceivedOrder(entry.second.QuestOrder, true);
	});
}

void QuestInfo::ResolveVolunteer() {
	for (const auto& [id, quest] : _questData) {
		if (quest.Type != QUESTTYPE::Volunteer || !IsReceivedOrder(quest.QuestOrder, true)) continue;
		if (quest.CurrentStep != QuestData::Step::CanFinish) continue;
		_resolvedQuestIds.push_back(QuestId(id));
		SetQuestOrder(QuestOrder::Finished, id, true);
	}
}

void QuestInfo::QuestFields(SaveFields& fields) {
	// Serves both directions. When reading, the id passed in is a placeholder that Int replaces,
	// so the entry must be looked up after it. Requests the table lacks go to _unknownQuestData
	// and are written out again with the next save.
	const auto each = [&](int32_t id) {
		fields.Int(id);
		QuestData& quest = _questData.Contains(id) ? _questData[id] : _unknownQuestData.GetOrAdd(id);
		fields.Int(quest.QuestOrder, 0, int32_t(QuestOrder::Reject));
		fields.Int(quest.CurrentStep, 0, int32_t(QuestData::Step::CanFinish));
		fields.Int(quest.Days, 0, 1'000'000);
	};
	const int32_t count = fields.Count(_questData.Count() + _unknownQuestData.Count());
	if (!fields.IsReading()) {
		for (const auto* quests : {&_questData, &_unknownQuestData}) {
			for (const auto& entry : *quests) each(entry.first);
		}
		return;
	}
	// StartTimeLimit skips requests already listed and subscribes when the list is empty, so the
	// old list must go before the loaded orders build a new one.
	ClearTimeLimits();
	_unknownQuestData.Clear();
	_resolvedQuestIds.clear();
	for (auto& [id, quest] : _questData) quest = {.Type = quest.Type};
	for (int32_t i = 0; i < count; i++) each(0);
	for (auto& [id, quest] : _questData) {
		if (quest.QuestOrder == QuestOrder::NoReceived) quest.Days = 0;
		// The list of deadlines isn't saved but rebuilt from the orders. Calling StartTimeLimit
		// directly keeps the loaded Days, which SetQuestOrder would set to 0 for Received_New.
		if (IsReceivedOrder(quest.QuestOrder, true)) StartTimeLimit(QuestId(id));
	}
}

// The lottery of a request that no longer has one is read and dropped.
void QuestInfo::LotteryFields(SaveFields& fields) {
	const auto each = [&](int32_t id) {
		fields.Int(id);
		// Even a dropped lottery has to take its fields out of the saved game, or the next id
		// would be read from the wrong place.
		QuestProbabilityData dropped;
		(_questProbData.Contains(id) ? _questProbData[id] : dropped).Fields(fields);
	};
	fields.Version(QuestProbabilityData::S_VERSION);
	const int32_t count = fields.Count(_questProbData.Count());
	if (fields.IsReading()) {
		for (int32_t i = 0; i < count; i++) each(0);
	} else {
		for (const auto& entry : _questProbData) each(entry.first);
	}
}

void QuestInfo::MailboxFields(SaveFields& fields) {
	std::vector<int32_t> slots = _mailbox;
	// The save holds a fixed MAILBOX_NUM rows: 3 letters are written with 247 zeros after them.
	// The zeros are erased again after reading, so row 0 can't be a letter.
	slots.resize(MAILBOX_NUM);
	for (int32_t& letter : slots) fields.Row(letter, TableAccessor::MailboxParam());
	std::erase(slots, 0);
	if (fields.IsReading()) _mailbox = slots;
	fields.Bool(_isNewMail);
}

// One sequence serves reading and writing, so moving a line changes the format of the saved game.
void QuestInfo::Fields(SaveFields& fields) {
	fields.Version(S_VERSION);
	for (QuestId& todo : _todoQuestIds) fields.Row(todo, TableAccessor::QuestParam());
	fields.Version(HappinessData::S_VERSION);
	for (int32_t culture = 0; culture < CULTURE_NUM; culture++) {
		_happinessData[culture].Fields(fields);
		if (fields.IsReading()) _happinessData[culture].SetOnDayMax(culture);
	}
	QuestFields(fields);
	LotteryFields(fields);
	MailboxFields(fields);
	for (bool& isDone : _seasonQuestFlag) fields.Bool(isDone);
	fields.Int(_volunteerNum, 0);
}

}
