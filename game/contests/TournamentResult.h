#pragma once

#include <cstdint>
#include <vector>

namespace keys::CharacterParam {
enum Defs : int32_t;
}

namespace tournament {

enum class TournamentResultType { CharcterId, Score, Ranking };

// One entrant's place in a contest.
struct TournamentResult {
	keys::CharacterParam::Defs _charcterId{};
	float _score = 0; // Seconds in a race, and points otherwise.
	int _ranking = 0; // 1 for the winner; 0 while unranked.

	int GetValue(TournamentResultType type) const; // The score is rounded, halves upwards.
};

using Results = std::vector<TournamentResult>;

// Ranks by whole points, the most first. No two entrants share a place.
enum class Ties { EarlierWins, LaterWins };
void RankByPoints(Results& results, Ties ties);

const TournamentResult* FindRank(const Results& results, int ranking); // null if nobody has that rank

}
