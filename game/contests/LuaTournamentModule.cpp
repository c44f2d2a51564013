/*
 * Offers the riding, fishing and judging contests to event scripts as the module "Tournament".
 * RegisterStaticAndType passes one module through four functions that tie script names to helpers
 * and lambdas. These look up the managers when a script calls, so registering needs no contest to
 * exist. Results are found by rank, counted from 1: Placed fails on a missing rank, while
 * GetCharaIdFromRank answers None.
 */
#include "engine/base/Failure.h"
#include "game/contests/TournamentInfo.h"
#include "game/contests/TournamentManager.h"
#include "game/contests/fishing/FishingTournament.h"
#include "game/contests/judging/EvaluationTournament.h"
#include "game/contests/riding/RidingTournament.h"
#include "game/core/state/GameInfo.h"
#include "game/event/lua/LuaBinding.h"
#include "game/event/lua/LuaModuleBase.h"
#include "game/items/ItemInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MessageManager.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/EVALUATIONTOURNAMENTTYPEKeys.h"
#include "masterdata/EvaluationTournamentParamKeys.h"
#include "masterdata/EvaluationTournamentTheme.h"
#include "masterdata/FishingTournamentParamKeys.h"
#include "masterdata/ItemParam.h"
#include "masterdata/RidingTournamentParamKeys.h"

// Hands a result to a script as a record of three fields. Scripts read them by these names, so
// charcterId has to keep its spelling.
template <>
struct ScriptType<tournament::TournamentResult> {
	static void Push(ScriptStack& stack, const tournament::TournamentResult& result) {
		ScriptRecord(stack)
			.Field("charcterId", result._charcterId)
			.Field("score", result._score)
			.Field("ranking", result._ranking);
	}
};

namespace Kestle::Lua {

namespace {

using namespace tournament;

TournamentManager& Contests() { return *TournamentManager::Instance(); }
TournamentInfo& Records() { return GameInfo::Instance()->TournamentInfo(); }
// The manager must have this contest by the time a script calls, as the pointer is followed
// without a test; the same goes for the two below.
RidingTournament& Race() { return *Contests().RidingTournament(); }
FishingTournament& Fishing() { return *Contests().FishingTournament(); }
EvaluationTournament& Judging() { return *Contests().EvaluationTournament(); }
Msg::MessageManager& Messages() { return *Msg::MessageManager::Instance(); }

// The name is a message id. Riding scripts receive that number, fishing scripts the text that
// LabelOf makes of it.
int32_t NameOf(const TournamentResult& result) { return TableAccessor::CharacterParam()->name(result._charcterId); }
std::string LabelOf(const TournamentResult& result) { return std::string(Messages().CastMsgLabel(NameOf(result))); }

// The results stay in a local while found is in use, and the caller gets a copy of the one result.
TournamentResult Placed(const TournamentControllerBase& contest, int rank) {
	const Results results = contest.GetResult();
	const TournamentResult* found = FindRank(results, rank);
	if (!found) Fail("nobody has the rank {}", rank);
	return *found;
}

// Something of each angler, the winner first.
auto OfAnglers(auto what) {
	// The argument may be a function or a member pointer. A member pointer yields a reference, so
	// the type is decayed to make a list of plain values.
	std::vector<std::decay_t<std::invoke_result_t<decltype(what), TournamentResult>>> list;
	// Asks for each rank from 1 to the number of results, so there must be no gaps: results ranked
	// 1, 1 and 3 would fail at rank 2.
	for (int rank = 1; rank <= int(Fishing().GetResult().size()); rank++)
		list.push_back(std::invoke(what, Placed(Fishing(), rank)));
	return list;
}

int GetEvaluationClearFlag() {
	// Counts the levels won in a row from level 0: with 0, 1 and 3 cleared, the answer is 2. The
	// limit is tested first, so no level beyond it is asked for.
	int won = 0;
	while (won < TournamentInfo::TOURNAMENT_LEVEL_MAX && Records().GetClearFlag(TOURNAMENTTYPE::Evaluation, won)) won++;
	return won;
}

void SetArgEvaluationMessage(int themeIdx, int argIdx) {
	Messages().SetArgMessage(EvaluationTournament::Theme(themeIdx).name, argIdx);
}

void SetArgEvaluationMessageAll(int level) {
	// The level itself is included: level 2 fills arguments 0, 1 and 2 with the names of themes 0,
	// 1 and 2.
	for (int slot = 0; slot <= level; slot++) SetArgEvaluationMessage(slot, slot);
}

void ClearSubmitEvaluation() {
	Judging().ClearSubmitList();
	// A cancel from an earlier round would otherwise still be reported by
	// IsCancelSubmitEvaluation.
	Judging().IsCancel = false;
}

void SetArgEvaluationResult() {
	constexpr int NAMED_RANKS = 3;
	// Ranks 1 to 3 put their names in arguments 0 to 2, and the winner's score, cut to a whole
	// number, becomes number 0. Of several with the same rank the last one stays; an argument
	// whose rank nobody holds isn't touched.
	for (const TournamentResult& result : Judging().GetResult()) {
		if (result._ranking >= 1 && result._ranking <= NAMED_RANKS)
			Messages().SetArgMessage(NameOf(result), result._ranking - 1);
		if (result._ranking == 1) Messages().SetArgNum(int(result._score), 0);
	}
}

CHARACTERPARAM::Defs GetCharaIdFromRank(int rank) {
	const Results results = Judging().GetResult();
	const TournamentResult* found = rank >= 1 ? FindRank(results, rank) : nullptr;
	return found ? found->_charcterId : CHARACTERPARAM::None;
}

void RegisterRiding(auto& module) {
	// Scripts call these names, so odd spellings such as IsCanceRidingTournament can't be changed
	// on this side alone. The calls that take a rank go through Placed and fail if nobody holds
	// it.
	module.Static("StartRidingTournament", [](int id) { Contests().StartRidingTournament(id); })
		.Static("IsBorrowRidingTournament", [] { return Race().IsBorrow(); })
		.Static("IsCanceRidingTournament", [] { return Race().IsCancel; })
		.Static("GetRidingTournamentResultCharacterParam", [](int rank) { return Placed(Race(), rank)._charcterId; })
		.Static("GetRidingTournamentResultName", [](int rank) { return NameOf(Placed(Race(), rank)); })
		.Static("GetRidingTournamentResultAnimalName",
				[](int rank) { return Race().MountNameOf(Placed(Race(), rank)._charcterId); })
		.Static("GetRidingTournamentRisultTime",
				[](int rank) { return RidingTournament::GetTimeToString(Placed(Race(), rank)._score); });
}

void RegisterFishing(auto& module) {
	module.Static("StartFishingTournament", [](int id) { Contests().StartFishingTournament(id); })
		.Static("FishingTournamentEndAnnounce", [] { Fishing().OnPlayEndAnnounce(); })
		.Static("GetFishingTournamentResultList", [] { return OfAnglers(std::identity()); })
		.Static("GetFishingTournamentResult", [](int rank) { return Placed(Fishing(), rank)._charcterId; })
		.Static("GetFishingTournamentScore", [](int rank) { return Placed(Fishing(), rank)._score; })
		.Static("GetFishingTournamentName", [](int rank) { return LabelOf(Placed(Fishing(), rank)); })
		.Static("GetFishingTournamentResults", [] { return OfAnglers(&TournamentResult::_charcterId); })
		.Static("GetFishingTournamentScores", [] { return OfAnglers(&TournamentResult::_score); })
		.Static("GetFishingTournamentNames", [] { return OfAnglers(LabelOf); })
		.Static("RetireFishingTournament", [] { Contests().Retired(); });
}

void RegisterEntries(auto& module) {
	// GetSubmitTypeEvaluation uses the list's count as the theme's index: a count of 2 gives the
	// type of theme 2, the third.
	module.Static("GetEvaluationClearFlag", GetEvaluationClearFlag)
		.Static("ChangeEvaluationTheme", [] { Records().ChangeEvaluationTheme(); })
		.Static("ActivateEvaluationTheme", [] { Records().SetEvaluationThemeEnable(true); })
		.Static("IsEvaluationTypeItem", EvaluationTournament::IsItemTheme)
		.Static("SetArgEvaluationMessage", SetArgEvaluationMessage)
		.Static("SetArgEvaluationMessageAll", SetArgEvaluationMessageAll)
		.Static("IsExistEvaluation", EvaluationTournament::IsExistEvaluation)
		.Static("ClearSubmitEvaluation", ClearSubmitEvaluation)
		.Static("IsCancelSubmitEvaluation", [] { return Judging().IsCancel; })
		.Static("GetSubmitTypeEvaluation",
				[] { return EvaluationTournament::Theme(Judging().GetEvaluationListCount()).type; })
		.Static("SetSubmitName", [](int idx, int argIdx) { Judging().SetArgMesSubmitsName(idx, argIdx); })
		.Static("GetSubmitItemModelId", [](int index) { return Judging().GetObjectID(index); })
		.Static("GetSubmitItemCharaId", [](int index) { return Judging().GetAnimalCharaId(index); })
		.Static("IsThemeEqualItem", [](int index) { return Judging().ThemeIsItem(index); });
}

void RegisterJudging(auto& module) {
	module.Static("StartEvaluationTournament", [](int id) { Contests().StartEvaluationTournament(id); })
		.Static("GetCurrentValidThemeNum", [] { return Judging().GetCurrentValidThemeNum(); })
		.Static("PlayEvaluationScore", [] { Judging().PlayScoreDirection(); })
		.Static("IsEndPlayEvaluationScore", [] { return Judging().IsEndPlayScore(); })
		.Static("GetEvaluationPlayerScore", [] { return Contests().GetEveluationScorePoint(); })
		.Static("SetArgEvaluationPlayerScore", [](int argIdx) { Judging().SetArgPlayerScore(argIdx); })
		.Static("SetArgEvaluationResult", SetArgEvaluationResult)
		.Static("GetCharaIdFromRank", GetCharaIdFromRank)
		.Static("GetEvaluationTopNpcId", [] { return GetCharaIdFromRank(1); })
		.Static("GetPlayerRank", [] { return Judging().GetPlayerRank(); })
		.Static("GetRandomPriseItemId", [] { return Judging().PlayerPrise(); })
		.Static("SetArgPrisename",
				[](int argidx) {
					Messages().SetArgMessage(TableAccessor::ItemParam()->name(Judging().PlayerPrise()), argidx);
				})
		.Static("AddPriseToPlayer", [] {
			// The prize is asked for anew here, as in the two calls above; this module keeps no
			// copy of it.
			item::ItemInfo::AddItemToBagImpl(Judging().PlayerPrise(), Judging().PlayerPriseNum(), false, true, false);
		});
}

}

// "Tournament": starts the contests, and tells their scenes who has come where.
class LuaTournamentModule : public LuaModuleBase {
public:
	LuaModuleType ModuleType() const override { return LuaModuleType::Tournament; }

	void RegisterStaticAndType() override {
		auto module = RegisterType("Tournament", this);
		RegisterRiding(module);
		RegisterFishing(module);
		RegisterEntries(module);
		RegisterJudging(module);
		RegisterKeys<RIDINGTOURNAMENTPARAM>("RidingTournamentParam");
		RegisterKeys<FISHINGTOURNAMENTPARAM>("FishingTournamentParam");
		RegisterKeys<EVALUATIONTOURNAMENTPARAM>("EvaluationTournamentParam");
		// The script name is shorter than the type's own, unlike the three above.
		RegisterKeys<EVALUATIONTOURNAMENTTYPE>("EvaluationType");
	}
};
LUA_MODULE(LuaTournamentModule)

}
