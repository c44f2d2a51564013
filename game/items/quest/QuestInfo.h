#pragma once

#include "game/core/save/SavedState.h"

#include <array>
#include <string>

namespace quest {

// Stand-in: it saves version 0 and nothing else, which the real state will refuse.
class QuestInfo : public SavedState {
public:
	void Initialize() {}
	void OnLoadFinished() {}
	void OnDayFinished() {}
	void UpdateQuestStep(bool noticeTodoChange) {}

	std::array<bool, 4> SeasonQuestFlag() const { return {}; }
	void ChangeAllQuestOrder(bool receive) {}
	bool IsHappinessLevelMax(int town) const { return false; }
	float GetHappinessValueTemp(int town) const { return 0; }
	float GetHappinessValueOneDayMax(int town) const { return 0; }

	// What a villager has asked for this time.
	struct ProbabilityData {
		int commonQuestId;
	};
	const ProbabilityData* GetProbabilityData(uint32_t quest) const { return nullptr; }
	int GetRemainLimitDay(uint32_t quest) const { return 0; }
	static void SetRequestItemNameNumToSlot(uint32_t quest) {}

	// The request of each kind that the player has in view.
	int GetTodoQuestId(int type) const { return _todo.at(type); }
	void SetTodoQuestId(int type, int questId) { _todo.at(type) = questId; }

private:
	void Fields(SaveFields& fields) override { fields.Version(0, 0); }
	std::array<int, 5> _todo{};
};

}
