#pragma once

#include "game/core/save/SavedState.h"
#include "masterdata/TournamentType.h"

#include <array>

namespace keys::EvaluationTournamentTheme {
enum Defs : int32_t;
}

namespace tournament {

// What is saved of the contests: the levels that the player has won, and the themes of the next judging.
class TournamentInfo : public SavedState {
public:
	static constexpr int32_t S_VERSION = 1;
	static constexpr int TOURNAMENT_LEVEL_MAX = 3;
	static constexpr int THEME_SLOTS = 3;
	using Theme = keys::EvaluationTournamentTheme::Defs;

	void Initialize();
	void OnDayFinished();

	// Levels count from 0. Only riding, fishing and judging remember theirs, but every win is counted.
	bool GetClearFlag(TOURNAMENTTYPE::Defs type, int level) const;
	void UpdateClearFlag(TOURNAMENTTYPE::Defs type, bool isClear, int level);
	int32_t GetTotalWinNum() const { return _totalWinNum; }

	// Themes that have been announced stand in the calendar, and are drawn anew once the judging's day has passed.
	const std::array<Theme, THEME_SLOTS>& EvaluationTheme() const { return _evaluationTheme; }
	void SetEvaluationTheme(const std::array<Theme, THEME_SLOTS>& themes) { _evaluationTheme = themes; }
	bool GetEvaluationThemeEnable() const { return _evaluationThemeEnable; }
	void SetEvaluationThemeEnable(bool val) { _evaluationThemeEnable = val; }
	void ChangeEvaluationTheme();

private:
	static constexpr int32_t MOST_WINS = 999;

	static bool HasLevels(TOURNAMENTTYPE::Defs type);
	void Fields(SaveFields& fields) override;

	std::array<std::array<bool, TOURNAMENT_LEVEL_MAX>, 3> _clearFlags{}; // of riding, fishing and judging
	std::array<Theme, THEME_SLOTS> _evaluationTheme{};
	int32_t _totalWinNum = 0;
	bool _evaluationThemeEnable = false;
};

}
