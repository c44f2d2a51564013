/*
 * Keeps the player's wins and the themes of the judging, and decides when these change. A win goes
 * through UpdateClearFlag, which marks the level, raises the total and then has the achievements
 * checked. The themes are drawn at initialization, and again at the end of a day once an announced
 * judging is over.
 */
#include "game/contests/TournamentInfo.h"

#include "engine/base/Random.h"
#include "game/core/platform/AchievementManager.h"
#include "game/core/state/GameInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/CalenderScheduleParam.h"
#include "masterdata/EvaluationTournamentTheme.h"

#include <vector>

namespace tournament {

namespace {

// A row of the theme table qualifies for a slot if its level there is above 0.
std::vector<TournamentInfo::Theme> CandidatesFor(int slot) {
	const auto themes = TableAccessor::EvaluationTournamentTheme();
	std::vector<TournamentInfo::Theme> candidates;
	for (int row = 0; row < int(themes->GetSize()); row++) {
		if (themes->level(row, slot) > 0) candidates.push_back(TournamentInfo::Theme(row));
	}
	return candidates;
}

}

void TournamentInfo::Initialize() {
	*this = {};
	ChangeEvaluationTheme();
}

void TournamentInfo::OnDayFinished() {
	const int today = GameInfo::Instance()->Date()._day + 1;
	const int judging = TableAccessor::CalenderScheduleParam()->day(CALENDERSCHEDULEPARAM::Tournament_00);
	// With the judging on day 20, a _day of 19 gives 20 and keeps the themes, while 20 gives 21
	// and draws new ones.
	if (!_evaluationThemeEnable || today <= judging) return;
	ChangeEvaluationTheme();
	_evaluationThemeEnable = false;
}

bool TournamentInfo::HasLevels(TOURNAMENTTYPE::Defs type) {
	return type >= TOURNAMENTTYPE::Riding && type <= TOURNAMENTTYPE::Evaluation;
}

bool TournamentInfo::GetClearFlag(TOURNAMENTTYPE::Defs type, int level) const {
	// Other types answer false before an index is formed from them. A level outside 0 to 2 makes
	// at() throw.
	return HasLevels(type) && _clearFlags[type - TOURNAMENTTYPE::Riding].at(level);
}

void TournamentInfo::UpdateClearFlag(TOURNAMENTTYPE::Defs type, bool isClear, int level) {
	if (!isClear) return;
	if (HasLevels(type)) _clearFlags[type - TOURNAMENTTYPE::Riding].at(level) = true;
	// Winning the same level again counts too.
	_totalWinNum = Min(_totalWinNum + 1, MOST_WINS);
	AchievementManager::Instance()->CheckAchievement_Tournament(type);
}

// The first theme is always the same. Each other differs from the one before it, unless it is the only candidate.
void TournamentInfo::ChangeEvaluationTheme() {
	_evaluationTheme[0] = CandidatesFor(0).at(0);
	for (int slot = 1; slot < THEME_SLOTS; slot++) {
		std::vector<Theme> candidates = CandidatesFor(slot);
		// Erasing the only candidate would leave nothing to draw, and at() would throw.
		if (candidates.size() > 1) std::erase(candidates, _evaluationTheme[slot - 1]);
		_evaluationTheme[slot] = candidates.at(Random::Range(0, int(candidates.size())));
	}
}

void TournamentInfo::Fields(SaveFields& fields) {
	fields.Version(S_VERSION);
	for (auto& levels : _clearFlags) {
		for (bool& isWon : levels) fields.Bool(isWon);
	}
	for (Theme& theme : _evaluationTheme) fields.Row(theme, TableAccessor::EvaluationTournamentTheme());
	fields.Bool(_evaluationThemeEnable);
	fields.Int(_totalWinNum, 0, MOST_WINS);
}

}
