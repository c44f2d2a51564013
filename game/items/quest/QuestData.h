#pragma once

#include "game/masterdata/Id.h"

#include <array>

class SaveFields;
struct HAPPINESSPARAM;
struct QUESTPARAM;
struct QUESTTYPE;
namespace keys::QuestParam {
enum Defs : int32_t;
QUESTPARAM* RecordOf(Defs);
}
namespace keys::QuestType {
enum Defs : int32_t;
QUESTTYPE* RecordOf(Defs);
}
namespace keys::CommonQuestParam {
enum Defs : int32_t;
}
namespace keys::QuestProbabilityParam {
enum Defs : int32_t;
}

// The records that QuestInfo keeps.
namespace quest {

using QuestId = keys::QuestParam::Defs;
using QuestType = keys::QuestType::Defs;

// How far a request has come. New: the player hasn't seen it in the menu yet.
enum class QuestOrder : int32_t {
	NoReceived,
	VolunteerActiveNew,
	VolunteerActive,
	Received_New,
	Received,
	Finished,
	Reject
};

struct QuestData {
	enum class Step : int32_t { Start, CanFinish };
	using TodoLines = std::array<bool, 24>;

	quest::QuestOrder QuestOrder = quest::QuestOrder::NoReceived;
	Step CurrentStep = Step::Start;
	int32_t Days = 0;          // nights since it was accepted, if it has a limit
	TodoLines TodoViewState{}; // which of its places and people are still to be shown
	QuestType Type{};
};

// What a villager's everyday request asks for this time. It is drawn by lot, is on offer for some days, and rests
// before it is drawn again.
class QuestProbabilityData {
public:
	static constexpr int32_t S_VERSION = 1;

	void Initialize(Id<QUESTPARAM> questId);
	void SetId(Id<QUESTPARAM> questId);
	void Lottery(keys::QuestProbabilityParam::Defs id);
	void OnDayFinished(Id<QUESTPARAM> questId);
	void ResetCoolTime();

	keys::CommonQuestParam::Defs CommonQuestId() const { return _commonQuestId; }
	int32_t LimitDay() const { return _limitDay; } // nights that it still lasts, or lasted when it was accepted
	int32_t CoolTime() const { return _coolTime; } // nights until it can be offered again

	void Fields(SaveFields& fields);

private:
	bool AgesIntoNewDraw(QuestOrder order);

	int32_t _coolTime = 0;
	int32_t _limitDay = 0;
	keys::QuestProbabilityParam::Defs _id{};
	keys::CommonQuestParam::Defs _commonQuestId{};
};

// How happy a village is. The gains of a day are gathered, up to a daily limit, and added at its end.
class HappinessData {
public:
	static constexpr int32_t S_VERSION = 1;
	static constexpr int32_t LEVELS = 8;

	void Initialize(Id<HAPPINESSPARAM> id);
	void SetOnDayMax(Id<HAPPINESSPARAM> id);
	void AddHappinessValue(float value);
	void UpdateHappinessValue(Id<HAPPINESSPARAM> id); // at the day's end
	void UpdateHappinessLevel(Id<HAPPINESSPARAM> id); // by the story's flags; a new level begins at 0
	float GetLimit(Id<HAPPINESSPARAM> id) const;

	float HapinessValue() const { return _hapinessValue; }
	float HapinessValueTemp() const { return _hapinessValueTemp; } // today's gain
	int32_t Level() const { return _level; }
	int32_t OneDayMax() const { return _oneDayMax; }
	// The two values as they were before the last day's end.
	float HapinessValueCache() const { return _hapinessValueCache; }
	float HapinessValueTempCache() const { return _hapinessValueTempCache; }

	void DEBUG_OverrideHappiness(float value) { _hapinessValue = value; }
	void DEBUG_OverrideHappinessTemp(float value) { _hapinessValueTemp = value; }
	void DEBUG_OverrideHappinessLevel(int32_t value);

	void Fields(SaveFields& fields);

private:
	float _hapinessValue = 0;
	float _hapinessValueTemp = 0;
	int32_t _level = 0;
	int32_t _oneDayMax = 0;
	float _hapinessValueCache = 0;
	float _hapinessValueTempCache = 0;
};

}
