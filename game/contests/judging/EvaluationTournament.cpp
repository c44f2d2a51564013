/*
 * Scores the player's entries against rivals and leads through the show. The submit list is filled
 * first, with IsExistEvaluation, the Check methods and the Left methods telling what fits;
 * StartTournament then draws the rivals' scores and sets the states going. CalcScore rates the
 * entries and ranks the player, and GetPlayerReward draws a prize by that rank, so it has to come
 * second. The scenes read the outcome through the getters and start the score show with
 * PlayScoreDirection. The entries are cleared when the contest finishes, while scores, rank and
 * prize stay until the next judging overwrites them.
 */
#include "game/contests/judging/EvaluationTournament.h"

#include "engine/base/Random.h"
#include "engine/base/Time.h"
#include "engine/world/Publish.h"
#include "game/barn/AnimalData.h"
#include "game/barn/AnimalHouseInfo.h"
#include "game/barn/notes/AnimalNoteManager.h"
#include "game/contests/TournamentInfo.h"
#include "game/contests/TournamentManager.h"
#include "game/contests/judging/UIEvaluationResult.h"
#include "game/core/state/GameInfo.h"
#include "game/items/ItemInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MessageManager.h"
#include "masterdata/CalenderScheduleParam.h"
#include "masterdata/EVALUATIONTOURNAMENTTYPE.h"
#include "masterdata/EvaluationScoreCalcParam.h"
#include "masterdata/EvaluationTournamentParam.h"
#include "masterdata/EvaluationTournamentPriseParam.h"
#include "masterdata/EvaluationTournamentTheme.h"
#include "masterdata/ItemParam.h"
#include "masterdata/StageObjectModel.h"
#include "masterdata/UIAssetPath.h"

#include <algorithm>
#include <numeric>
#include <span>

namespace tournament {

namespace {

using item::ItemInfo;
using Kind = EVALUATIONTOURNAMENTTYPE;

constexpr int BEST_QUALITY = 3;

int PriceOf(Id<ITEMPARAM> item) { return TableAccessor::ItemParam()->sell_money(item); }
farm::Animal AnimalOf(int32_t id) { return GameInfo::Instance()->AnimalHosueInfo().GetAnimalData(id); }

// What the items of a slot's theme sell for in one quality. Goods without stars have one price for all.
std::vector<int> PricesIn(int slot, int quality) {
	std::vector<int> prices;
	for (const Id<ITEMPARAM> item : EvaluationTournament::Theme(slot).item) {
		if (item == 0) continue;
		const item::ItemId graded = ItemInfo::GetQualityItemImpl(item, quality);
		prices.push_back(graded != ITEMPARAM::None ? PriceOf(graded) : PriceOf(item));
	}
	return prices;
}

// The theme's dearest item in the best quality scores 100.
int ScoreOfPrice(int price, int slot) {
	// The theme has to name at least one item, as the maximum of an empty range is undefined. Max
	// keeps a price of 0 from becoming the divisor.
	const int best = Max(std::ranges::max(PricesIn(slot, BEST_QUALITY)), 1);
	// With a best price of 400, an item sold for 150 gets 37.5, cut to 37. However cheap it is, an
	// entry gets at least 1.
	return Max(int(100.f / float(best) * float(price)), 1);
}

int ScoreOfAnimal(int32_t id) {
	const farm::Animal animal = AnimalOf(id);
	// Health 80 and love 60 give 40 + 30 = 70. An id without an animal scores 1, the same as the
	// lowest animal.
	return animal ? Max(animal->Health() / 2 + animal->Love() / 2, 1) : 1;
}

// Takes the first item of the bag that suits the slot, and of which earlier slots have left some.
bool ChooseItem(int slot, std::vector<item::ItemId>& chosen) {
	const ItemInfo& items = GameInfo::Instance()->ItemInfo();
	const auto group = ItemInfo::GetCategoryGroupByItemID(EvaluationTournament::Theme(slot).item[0]);
	for (const item::HaveItemData& stack :
		 items.GetCategoryGroupInventoryData(group, item::InventoryType::Itembag).HaveItemList()) {
		if (!EvaluationTournament::CheckEvaluationItem(stack._id, slot)) continue;
		// With two of an item in the bag and two already chosen, nothing is left and the next
		// stack is tried. Each quality has its own id and is counted by itself.
		if (items.GetHaveItem(stack._id) <= std::ranges::count(chosen, stack._id)) continue;
		chosen.push_back(stack._id);
		return true;
	}
	return false;
}

std::vector<int32_t> AnimalsFor(int slot) {
	using Notes = ui::AnimalNoteManager;
	const EVALUATIONTOURNAMENTTHEME& theme = EvaluationTournament::Theme(slot);
	const auto house = theme.type == Kind::Animal_MyHouse ? Notes::AnimalNoteType::Evaluation_MyHouse
														  : Notes::AnimalNoteType::Evaluation_AnimalHouse;
	std::vector<int32_t> animals;
	for (const int32_t category : theme.item)
		Notes::GetEvaluationEnableAnimalList(house, category, animals, theme.type);
	return animals;
}

// Whether each list has an animal of its own, besides those that are taken.
bool CanChooseAnimals(std::span<const std::vector<int32_t>> lists, std::vector<int32_t> taken = {}) {
	// Tries each free animal of the first list and goes on with the remaining lists. For {1, 2}
	// and {1}, taking 1 first leaves nothing for the second list, so 2 is tried and the answer is
	// yes.
	return lists.empty() || std::ranges::any_of(lists.front(), [&](int32_t animal) {
			   if (std::ranges::count(taken, animal) > 0) return false;
			   std::vector<int32_t> more = taken;
			   more.push_back(animal);
			   return CanChooseAnimals(lists.subspan(1), std::move(more));
		   });
}

}

COMPONENT(EvaluationTournament)

// Themes and entries.

const EVALUATIONTOURNAMENTTHEME& EvaluationTournament::Theme(int slot) {
	return TableAccessor::EvaluationTournamentTheme()->Item(
		GameInfo::Instance()->TournamentInfo().EvaluationTheme().at(slot));
}

bool EvaluationTournament::IsItemTheme(int slot) {
	return Theme(slot).type == Kind::Item || Theme(slot).type == Kind::Cooking;
}

bool EvaluationTournament::CheckEvaluationItem(Id<ITEMPARAM> itemId, int idx) {
	// Themes list items in normal quality, so the entry is brought to that first. Ids below 1 are
	// refused, since 0 could match an unfilled place in the list.
	return itemId >= 1 && std::ranges::count(Theme(idx).item, ItemInfo::GetNormalQualityItem(itemId)) > 0;
}

bool EvaluationTournament::CheckEvaluationAnimal(int32_t category, int idx) {
	return category >= 1 && std::ranges::count(Theme(idx).item, category) > 0;
}

bool EvaluationTournament::IsExistEvaluation(int level) {
	std::vector<item::ItemId> items;
	std::vector<std::vector<int32_t>> animals;
	// level is itself a slot: 2 checks the slots 0, 1 and 2. Item slots are settled one by one,
	// while the animal lists are collected and solved together at the end, because an early pick
	// can block a later slot.
	for (int slot = 0; slot <= level; slot++) {
		if (!IsItemTheme(slot)) {
			animals.push_back(AnimalsFor(slot));
		} else if (!ChooseItem(slot, items)) {
			return false;
		}
	}
	return CanChooseAnimals(animals);
}

void EvaluationTournament::AddSubmitList(int32_t itemId_or_animalId) {
	_submitList.push_back(itemId_or_animalId);
	IsCancel = false;
}

// An item and an animal may have the same number, so an entry counts only in a slot of the right
// kind.
int EvaluationTournament::CountEntries(int32_t entry, bool isItem) const {
	int count = 0;
	for (int slot = 0; slot < GetEvaluationListCount(); slot++)
		count += _submitList[slot] == entry && IsItemTheme(slot) == isItem;
	return count;
}

bool EvaluationTournament::IsItemLeft(Id<ITEMPARAM> item) const {
	return GameInfo::Instance()->ItemInfo().GetHaveItem(item) > CountEntries(item.Key(), true);
}

int EvaluationTournament::GetCurrentValidThemeNum() const { return Param().use_theme_num; }

STAGEOBJECTMODEL::Defs EvaluationTournament::GetObjectID(int index) const {
	return ThemeIsItem(index) ? TableAccessor::ItemParam()->model(GetSubmitList(EntryIndex(index)))
							  : STAGEOBJECTMODEL::Defs{};
}

CHARACTERPARAM::Defs EvaluationTournament::GetAnimalCharaId(int index) const {
	const farm::Animal animal = ThemeIsItem(index) ? nullptr : AnimalOf(GetSubmitList(EntryIndex(index)));
	return animal ? animal->CharaId() : CHARACTERPARAM::None;
}

void EvaluationTournament::SetArgMesSubmitsName(int submitIdx, int argIdx) const {
	const auto name = ThemeIsItem(submitIdx) ? TableAccessor::ItemParam()->name(GetSubmitList(submitIdx))
											 : TableAccessor::CharacterParam()->name(GetAnimalCharaId(submitIdx));
	Msg::MessageManager::Instance()->SetArgMessage(name, argIdx);
}

void EvaluationTournament::SetArgPlayerScore(int argidx) const {
	Msg::MessageManager::Instance()->SetArgNum(std::reduce(_playerScore.begin(), _playerScore.end()), argidx);
}

// The course of the contest.

const EVALUATIONTOURNAMENTPARAM& EvaluationTournament::Param() const {
	return TableAccessor::EvaluationTournamentParam()->Item(_tournamentId);
}

void EvaluationTournament::StartTournament(int tournamentId) {
	TournamentControllerBase::StartTournament(tournamentId);
	SetResultData();
	ChangeState(State::StartFadeOut);
}

void EvaluationTournament::OnTournamentUpdate() {
	// The next state is the next enum value, so the order of State is the course of the contest
	// and can't be changed freely.
	const auto next = [this] { ChangeState(State(int(_state) + 1)); };
	switch (_state) {
	case State::StartFadeOut:
	case State::FinishingFade:
		if (IsFadeOver()) next();
		break;
	case State::ScoreAnnounce:
	case State::Ceremony:
		if (IsEventOver()) next();
		break;
	case State::Init:
	case State::CalcScore:
	case State::Finishing:
		return next();
	case State::Wait:
	case State::Finished:
		break;
	}
}

void EvaluationTournament::ChangeState(State state) {
	_state = state;
	switch (state) {
	case State::StartFadeOut:
	case State::FinishingFade:
		return FadeOut();
	case State::Init:
		_resultAsset = MakeScreen(UIASSETPATH::EvaluationResult)->Get<ui::UIEvaluationResult>();
		return _resultAsset->Initialize();
	case State::CalcScore:
		CalcScore();
		GetPlayerReward();
		_resultAsset->SetResultPoints(_playerScore);
		return GameInfo::Instance()->TournamentInfo().UpdateClearFlag(TOURNAMENTTYPE::Evaluation, _playerRank == 1,
																	  _tournamentId);
	case State::ScoreAnnounce:
		return PlayEvent(Param().announce_event);
	case State::Ceremony:
		return PlayEvent(Param().ceremony_event);
	case State::Finished:
		return Finish();
	case State::Wait:
	case State::Finishing:
		break;
	}
}

void EvaluationTournament::Finish() {
	FinishTornament();
	TournamentManager::Instance()->FinishTournament();
	SetClock(TableAccessor::CalenderScheduleParam()->Item(Param().schedule).arg_num[1].idx_1);
	Travel(Param().finished_fast_travel);
}

void EvaluationTournament::FinishTornament() {
	TournamentControllerBase::FinishTornament();
	ClearSubmitList();
	StopRoutines();
	// A board that is still on its way out would wait for the next judging.
	for (int child = 0; child < Host().ChildCount(); child++) Host().Child(child).Destroy();
}

// Scores.

// A rival reaches some percent of each theme's base.
void EvaluationTournament::SetResultData() {
	// The player goes first with no points. CalcScore adds to this entry, so it must run once per
	// drawing, or the points would count twice.
	_results = {{PlayerId()}};
	for (const auto& rival : Param().result_data) {
		if (rival.chara_id == CHARACTERPARAM::None) continue;
		int score = 0;
		for (int slot = 0; slot < Param().use_theme_num; slot++) {
			// A draw of 80 on a base of 90 gives 72. Each theme gets a draw of its own.
			score += RoundToInt(float(Random::Range(rival.low_score, rival.high_score)) * 0.01f *
								float(CalcNpcScoreBase(slot)));
		}
		_results.push_back({rival.chara_id, float(score)});
	}
}

int EvaluationTournament::CalcNpcScoreBase(int slot) const {
	if (!IsItemTheme(slot)) return Theme(slot).animal_point[slot];
	const EVALUATIONSCORECALCPARAM& skill = TableAccessor::EvaluationScoreCalcParam()->Item(Param().score_param);
	const auto [weakest, best] = std::ranges::minmax(PricesIn(slot, skill.quality));
	// If the prices in the rival's quality run from 100 to 300 and the theme's best is 400, the
	// base is 75 for max_or_min 1 and 25 otherwise.
	return ScoreOfPrice(skill.max_or_min == 1 ? best : weakest, slot);
}

void EvaluationTournament::CalcScore() {
	_playerScore.clear();
	for (int slot = 0; slot < GetEvaluationListCount(); slot++) {
		const int32_t entry = _submitList[slot];
		_playerScore.push_back(IsItemTheme(slot) ? ScoreOfPrice(PriceOf(entry), slot) : ScoreOfAnimal(entry));
		_results.front()._score += float(_playerScore.back());
	}
	// The player is the first entry and so wins a tie here.
	RankByPoints(_results, Ties::EarlierWins);
	_playerRank = _results.front()._ranking;
}

void EvaluationTournament::GetPlayerReward() {
	const auto& row = TableAccessor::EvaluationTournamentPriseParam()->Item(Param().prise[_playerRank - 1]);
	std::vector prizes(std::begin(row.prise), std::end(row.prise));
	// Empty places are dropped first, so that the draw can't hit one. at() throws if no prize is
	// left.
	std::erase_if(prizes, [](const auto& prize) { return prize.itemid == ITEMPARAM::None; });
	const auto prize = prizes.at(Random::Range(0, int(prizes.size())));
	_playerPrise = prize.itemid;
	_playerPriseNum = prize.num;
}

// The score show.

void EvaluationTournament::PlayScoreDirection() {
	if (_resultAsset) StartRoutine(ShowScores());
}

Task<> EvaluationTournament::ShowScores() {
	constexpr float ROLLING = 3, BETWEEN = 1; // seconds
	const int entries = int(_playerScore.size());
	_resultAsset->Open();
	for (int i = 0; i < entries; i++) _resultAsset->StartRandom(i);
	// A touch ends the present wait and no more, as the next Interval sets the counter anew.
	// Untouched, three entries take 3 + 3 * 1 + 1 = 7 seconds.
	_resultAsset->SetClickActionTouchPanel([this](int) { _scoreViewInterval = 0; });
	co_await Interval(ROLLING);
	for (int i = 0; i < entries; i++) {
		co_await Interval(BETWEEN);
		_resultAsset->AnnounceScore(i);
	}
	co_await Interval(BETWEEN);
	// IsEndPlayScore looks for the cleared reference, so the show counts as over while the board
	// may still be on its way out.
	std::exchange(_resultAsset, nullptr)->Close();
}

// Counts in a member, so that the touch action can cut it short, and in unscaled time, so that a
// slowed or stopped game doesn't hold it up.
Task<> EvaluationTournament::Interval(float seconds) {
	for (_scoreViewInterval = seconds; _scoreViewInterval > 0; _scoreViewInterval -= Time::UnscaledDelta())
		co_await NextFrame();
}

}
