#pragma once

#include "game/contests/TournamentControllerBase.h"
#include "game/items/ItemIds.h"

#include <array>

struct EVALUATIONTOURNAMENTPARAM;
struct EVALUATIONTOURNAMENTTHEME;
namespace keys::StageObjectModel {
enum Defs : int32_t;
}
namespace ui {
class UIEvaluationResult;
}

namespace tournament {

// The judging. The player hands in an item or an animal for each of up to three themes, and keeps them. Items
// score by their price against the theme's best, animals by their health and love. The entries are complete before
// the contest starts; two scenes then show the scores and give the prize.
class EvaluationTournament : public TournamentControllerBase {
public:
	enum class State {
		Wait,
		StartFadeOut,
		Init,
		CalcScore,
		ScoreAnnounce,
		Ceremony,
		FinishingFade,
		Finishing,
		Finished
	};

	// The saved themes, by slot.
	static const EVALUATIONTOURNAMENTTHEME& Theme(int slot);
	static bool IsItemTheme(int slot);
	static bool CheckEvaluationItem(Id<ITEMPARAM> itemId, int idx); // in any quality
	static bool CheckEvaluationAnimal(int32_t category, int idx);
	// Whether the player has something for each slot up to that one, without using anything twice.
	static bool IsExistEvaluation(int level);

	// The entries: items, or the ids of the player's animals. Their number is the slot to be filled next.
	int GetEvaluationListCount() const { return int(_submitList.size()); }
	int32_t GetSubmitList(int idx) const { return idx < GetEvaluationListCount() ? _submitList.at(idx) : 0; }
	void AddSubmitList(int32_t itemId_or_animalId);
	// Whether some of an item is left besides the entries, or the animal isn't one of them.
	bool IsItemLeft(Id<ITEMPARAM> item) const;
	bool IsAnimalLeft(int32_t animal) const { return CountEntries(animal, false) == 0; }
	void ClearSubmitList() { _submitList.clear(); }
	bool IsCancel = false; // The player has backed out of choosing an entry.

	// For the scenes. An index without an entry stands for the first.
	int GetCurrentValidThemeNum() const;
	bool ThemeIsItem(int index) const { return IsItemTheme(EntryIndex(index)); }
	keys::StageObjectModel::Defs GetObjectID(int index) const;
	Character GetAnimalCharaId(int index) const;
	void SetArgMesSubmitsName(int submitIdx, int argIdx) const;
	void SetArgPlayerScore(int argidx) const;
	void PlayScoreDirection();
	bool IsEndPlayScore() const { return !_resultAsset; }

	// These last until the next judging.
	const std::vector<int>& GetPlayerScore() const { return _playerScore; }
	int GetPlayerRank() const { return _playerRank; }
	item::ItemId PlayerPrise() const { return _playerPrise; }
	int PlayerPriseNum() const { return _playerPriseNum; }

	void StartTournament(int tournamentId) override;
	void OnTournamentUpdate() override;
	void FinishTornament() override;

private:
	const EVALUATIONTOURNAMENTPARAM& Param() const;
	int CountEntries(int32_t entry, bool isItem) const;
	int EntryIndex(int index) const { return index < GetEvaluationListCount() ? index : 0; }
	void ChangeState(State state);
	void Finish();

	void SetResultData();
	int CalcNpcScoreBase(int slot) const;
	void CalcScore();
	void GetPlayerReward();

	Task<> ShowScores();
	Task<> Interval(float seconds);

	std::vector<int> _playerScore;
	std::vector<int32_t> _submitList;
	int _playerRank = 0;
	item::ItemId _playerPrise{};
	int _playerPriseNum = 0;
	State _state = State::Wait;
	Ref<ui::UIEvaluationResult> _resultAsset;
	float _scoreViewInterval = 0; // seconds left of the score show's current wait
};

}
