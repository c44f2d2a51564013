/*
 * Turns the entrants' scores into places, and finds an entrant by place.
 */
#include "game/contests/TournamentResult.h"

#include <algorithm>
#include <cmath>

namespace tournament {

int TournamentResult::GetValue(TournamentResultType type) const {
	switch (type) {
	case TournamentResultType::CharcterId:
		return _charcterId;
	case TournamentResultType::Score:
		return int(std::lround(_score));
	case TournamentResultType::Ranking:
		return _ranking;
	}
	return -1;
}

void RankByPoints(Results& results, Ties ties) {
	for (TournamentResult& entrant : results) {
		const auto isAhead = [&](const TournamentResult& other) {
			// Fractions are cut off, so 7.9 and 7.2 tie, and the position in the list decides.
			// Scores of 50, 80 and 50 rank 2, 1, 3 with EarlierWins, and 3, 1, 2 with LaterWins.
			if (int(other._score) != int(entrant._score)) return other._score > entrant._score;
			return ties == Ties::EarlierWins ? &other < &entrant : &other > &entrant;
		};
		entrant._ranking = 1 + int(std::ranges::count_if(results, isAhead));
	}
}

const TournamentResult* FindRank(const Results& results, int ranking) {
	const auto found = std::ranges::find(results, ranking, &TournamentResult::_ranking);
	return found == results.end() ? nullptr : &*found;
}

}
