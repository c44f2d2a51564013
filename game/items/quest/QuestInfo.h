#pragma once

#include "engine/base/Math.h"
#include "engine/base/Notice.h"
#include "game/core/save/SavedState.h"
#include "game/core/state/GameTime.h"
#include "game/items/quest/QuestData.h"

#include <array>
#include <span>
#include <vector>

class SceneObject;
struct MAILBOXPARAM;
namespace keys::QuestMenuList {
enum Defs : int32_t;
}
namespace keys::QuestTodoParam {
enum Defs : int32_t;
}

namespace quest {

// The villagers' requests, and with them the village's happiness and the letters in the mailbox. Scripts accept and
// finish requests; whether one could be finished is worked out anew whenever a flag or the bag changes. Of each kind
// the player follows one, its to-do, which the marks on the field and the map show.
class QuestInfo : public SavedState {
public:
	static constexpr int32_t S_VERSION = 1;
	static constexpr int32_t REQUEST_ITEM_TYPE_MAX = std::tuple_size_v<QuestData::TodoLines>;
	static constexpr int32_t CULTURE_NUM = 2;
	static constexpr int32_t MAILBOX_NUM = 250;
	static constexpr int32_t TODO_SLOTS = 5; // by kind; a season's request shares the slot of the everyday ones

	enum class RequestType : int32_t { None, Item, Flag };
	enum class QuestTargetType : int32_t { Tree, Stone, Grass };
	enum class HappinessMoneyType : int32_t { Delivery, Honesty, Shop };

	void Initialize();
	void OnLoadFinished();
	void OnDayFinished();

	// Taking and ending requests. autoTodoMain: a request of the story becomes the to-do if there is none.
	void SetQuestOrder(QuestOrder order, Id<QUESTPARAM> idx, bool autoTodoMain);
	void SetQuestOrder(QuestOrder order, keys::QuestMenuList::Defs idx); // only for the menu: no deadline starts
	void RejectQuest(Id<QUESTPARAM> questId) { SetQuestOrder(QuestOrder::Reject, questId, true); }
	void ChangeAllQuestOrder(bool receive);
	QuestOrder GetQuestOrder(Id<QUESTPARAM> idx) const { return _questData[idx].QuestOrder; }
	QuestOrder GetQuestOrder(keys::QuestMenuList::Defs idx) const;
	const QuestData& GetQuestData(Id<QUESTPARAM> idx) const { return _questData[idx]; }
	static bool IsReceivedOrder(QuestOrder order, bool includeVolunteer);
	bool CheckQuestReceived(Id<QUESTPARAM> idx, bool includeVolunteerActive) const;
	static bool CheckCondition(Ref<SceneObject> obj, Id<QUESTPARAM> id); // whether the request can be offered
	std::array<bool, TODO_SLOTS> GetHasOrderNewQuestList() const;
	// Of an everyday request; none for the others.
	const QuestProbabilityData* GetProbabilityData(Id<QUESTPARAM> id) const { return _questProbData.Find(id); }

	// Deadlines.
	int32_t GetRemainLimitDay(Id<QUESTPARAM> idx) const; // days; negative: no deadline
	static bool TryGetTimeLimit(Id<QUESTPARAM> questId, TimeInfo& timeInfo);
	bool GetIsLimitTodayQuest(int32_t month, int32_t day, Id<QUESTTYPE> type) const; // of that kind's to-do

	// Steps. The update runs inside every change of a flag or of the bag, and must change neither.
	void UpdateQuestStep(bool noticeTodoChange);
	QuestData::Step UpdateAndGetQuestStep(Id<QUESTPARAM> questId);
	QuestData::Step GetQuestStep(Id<QUESTPARAM> idx) const { return _questData[idx].CurrentStep; }
	QuestData::Step GetTodoQuestStep(Id<QUESTTYPE> type) const { return GetQuestStep(GetTodoQuestId(type)); }
	struct Clearing {
		int32_t done = 0, all = 0;
		bool IsDone() const { return done >= all; }
	};
	static Clearing GetClearing(Id<QUESTPARAM> questId); // nothing, for a request that wants no land cleared

	// To-dos.
	QuestId GetTodoQuestId(Id<QUESTTYPE> type) const;
	void SetTodoQuestId(Id<QUESTTYPE> type, Id<QUESTPARAM> questId);
	void SetTodoQuestId(Id<QUESTPARAM> questId) { SetTodoQuestId(_questData[questId].Type, questId); }
	void ResetTodoQuest(Id<QUESTTYPE> type) { SetTodoQuestId(type, 0); }
	bool IsTodoQuestId(Id<QUESTPARAM> questId) const;
	QuestId GetSameQuestTypeTodoQuestId(Id<QUESTPARAM> questId) const {
		return GetTodoQuestId(_questData[questId].Type);
	}
	static std::span<const keys::QuestTodoParam::Defs> GetTodoRequestParams(Id<QUESTPARAM> questId);
	void ReInvokeOnChangeTodoQuest();
	// Both name the slot by its kind, so Common for a season's request.
	Notice<QuestId, QuestType> TodoChangedEvent; // raised for another request or another step
	Notice<const QuestData::TodoLines&, QuestType> TodoRequestItemStateChangedEvent;

	// Requested items and rewards.
	bool IsQuestRequestItem(Id<ITEMPARAM> id, QuestType& type) const; // type: the highest kind that asks for it
	static bool IsExistRequestItems(Id<QUESTPARAM> questId);
	static std::vector<int32_t> GetRequestItemNames(Id<QUESTPARAM> questId); // messages
	static std::vector<int32_t> GetRequestItemNums(Id<QUESTPARAM> questId);
	static std::vector<int32_t> GetRewordItemNames(Id<QUESTPARAM> questId);
	static std::vector<int32_t> GetRewordItemNums(Id<QUESTPARAM> questId);
	static void SetRequestItemNameNumToSlot(Id<QUESTPARAM> questId);
	static void SetRewordItemNameNumToSlot(Id<QUESTPARAM> questId);

	// Volunteer and season requests.
	int32_t HasClearedVolunteer() const; // 2: one is done that wasn't taken; 1: one that was; 0: none
	bool HasUnResolvedVolunteer() const;
	void ResolveVolunteer();
	std::vector<QuestId>& ResolvedQuestIds() {
		return _resolvedQuestIds;
	} // completed requests that a script hasn't announced yet
	int32_t VolunteerNum() const { return _volunteerNum; }
	const std::array<bool, SEASONS>& SeasonQuestFlag() const { return _seasonQuestFlag; }
	void ResetSeasonQuestFlag() { _seasonQuestFlag = {}; }

	// Letters: rows of MailboxParam, the oldest first.
	const std::vector<int32_t>& GetMailbox() const { return _mailbox; }
	void AddMailbox(Id<MAILBOXPARAM> tableId);
	void RemoveMailbox(Id<MAILBOXPARAM> tableId);
	bool IsNewMail() const { return _isNewMail; }
	void ResetNewMail() { _isNewMail = false; }

	// Happiness. Gains are lost until the story has opened it.
	static bool OpenCanOpenHappiness();
	void AddHappinessValue(Id<HAPPINESSPARAM> id, float value, bool playEffect);
	void AddHappinessValue(Id<HAPPINESSPARAM> id, float value, Vector2 posScreen) {
		AddHappinessValue(id, value, false);
	}
	void AddHappinessValue(Id<HAPPINESSPARAM> id, float value, Vector3 posWorld) {
		AddHappinessValue(id, value, false);
	}
	static void PlayHappiessEffect(float value);
	static int32_t GetHappinessPointByMoney(int32_t money, HappinessMoneyType type);
	void UpdateHappinessValue(Id<HAPPINESSPARAM> id);
	void UpdateHappinessLevel(Id<HAPPINESSPARAM> id) { _happinessData.at(id).UpdateHappinessLevel(id); }
	float GetHappinessValue(Id<HAPPINESSPARAM> culture) const { return _happinessData.at(culture).HapinessValue(); }
	float GetHappinessValueTemp(Id<HAPPINESSPARAM> culture) const {
		return _happinessData.at(culture).HapinessValueTemp();
	}
	float GetHappinessValueOneDayMax(Id<HAPPINESSPARAM> culture) const {
		return float(_happinessData.at(culture).OneDayMax());
	}
	std::pair<float, float> GetHappinessValuesCache(Id<HAPPINESSPARAM> culture) const; // value and gain
	int32_t GetHappinessLevel(Id<HAPPINESSPARAM> culture) const { return _happinessData.at(culture).Level(); }
	bool IsHappinessLevelMax(Id<HAPPINESSPARAM> culture) const {
		return GetHappinessLevel(culture) == HappinessData::LEVELS - 1;
	}
	float GetCurrentLimitHappiness() const;
	HappinessData DEBUG_GetHappinessData() const { return _happinessData[1]; }
	void DEBUG_OverrideHappinessData(const HappinessData& data) { _happinessData[1] = data; }

private:
	void OnQuestEndImpl(QuestId questId);
	void FollowNextMainQuest();
	void StartTimeLimit(QuestId questId);
	void EndTimeLimit(QuestId questId);
	void ClearTimeLimits();
	void OnTimeChange(TimeInfo time);
	bool IsOverdue(QuestId questId, TimeInfo time) const;
	void Expire(QuestId questId);
	void WithdrawSeasonQuests();
	void SendAndRemoveLetters();

	bool CanFinishQuestAndUpdateRequestFlag(QuestId questId);
	void SetToDoBalloonIgnoreObject(QuestId todoId) const;

	void QuestFields(SaveFields& fields);
	void LotteryFields(SaveFields& fields);
	void MailboxFields(SaveFields& fields);
	void Fields(SaveFields& fields) override;

	std::array<QuestId, TODO_SLOTS> _todoQuestIds{};
	OrderedMap<int32_t, QuestData> _questData;        // in the order of the rows
	OrderedMap<int32_t, QuestData> _unknownQuestData; // of a saved game, for rows that the table no longer has
	OrderedMap<int32_t, QuestProbabilityData> _questProbData;
	std::vector<QuestId> _timeLimitQuestID; // the clock is followed while there are any
	std::array<bool, SEASONS> _seasonQuestFlag{};
	int32_t _volunteerNum = 0;
	std::array<HappinessData, CULTURE_NUM> _happinessData;
	std::vector<QuestId> _resolvedQuestIds;
	std::vector<int32_t> _mailbox;
	bool _isNewMail = false;
};

}
