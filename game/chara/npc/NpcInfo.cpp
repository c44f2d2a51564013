/*
 * Keeps the villagers' records in Data, one for each table row, and saves and loads them. Most
 * access by villager goes through Of, which leads both rows of the childhood friend to one record.
 * Initialize or a load has to size Data before the rest is used. Favour is held to its cap when it
 * is set, and the cap is worked out anew each time from the event flags.
 */
#include "game/chara/npc/NpcInfo.h"

#include "engine/base/Random.h"
#include "game/core/debug/DebugInfoDisplay.h"
#include "game/core/debug/IDebugRoot.h"
#include "game/core/state/GameInfo.h"
#include "game/event/EventController.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "masterdata/DearParam.h"
#include "masterdata/PartnerTalkParam.h"

#include <algorithm>

namespace npc {

namespace {

const NPCNOTEPARAM& RowOf(int32_t villager) { return TableAccessor::NpcNoteParam()->Item(villager); }
int32_t RowCount() { return NPCNOTEPARAM::RECORD_SIZE; }

}

void NpcInfo::Initialize() {
	Data.assign(RowCount(), {});
	for (int32_t i = 1; i < RowCount(); i++) {
		if (RowOf(i).dear > 0) Data[i]._category = NpcNoteCategory::Marriage;
	}
}

// A file of a game with more villagers is read to its end, and the surplus dropped.
void NpcInfo::Fields(SaveFields& fields) {
	fields.Version(S_VERSION);
	// When reading, count is the number in the file. With 30 rows in the game, a file of 35 fills
	// 35 records, which are then cut to 30; a file of 20 leaves the last 10 at their defaults. The
	// order of the fields below is the format of the save.
	const int32_t count = fields.Count(Data.size());
	if (fields.IsReading()) Data.assign(Max(count, RowCount()), {});
	for (int32_t i = 1; i < count; i++) {
		fields.Float(Data[i]._favorability);
		fields.Enum(Data[i]._category);
		fields.Enum(Data[i]._newState);
		fields.Bool(Data[i]._gift);
		fields.Bool(Data[i]._talked);
	}
	if (fields.IsReading()) Data.resize(RowCount());
}

void NpcInfo::OnDayFinished() {
	for (NpcData& villager : Data) {
		villager._gift = false;
		villager._talked = false;
	}
}

NPCNOTEPARAM::Defs NpcInfo::CheckNPCNoteChildhoodId(Villager idx) {
	const bool isFriend = idx == NPCNOTEPARAM::Chf_M || idx == NPCNOTEPARAM::Chf_F;
	return isFriend ? PlayerInfo::GetChildhoodNpcNoteID() : idx.Key();
}

CHARACTERPARAM::Defs NpcInfo::CheckCharacterParamChildhoodId(Id<CHARACTERPARAM> idx) {
	const bool isFriend = idx == CHARACTERPARAM::ChildhoodFriend_Male || idx == CHARACTERPARAM::ChildhoodFriend_Female;
	return isFriend ? PlayerInfo::GetChildhoodCharacterParamID() : idx.Key();
}

// Favour.

void NpcInfo::SetFavorability(Villager idx, float favorability) {
	Of(idx)._favorability = Clamp(favorability, 0.0f, float(GetFavorabilityIconCount(idx)));
}

int32_t NpcInfo::GetFavorabilityIconCount(Villager idx) const {
	float cap = 0;
	for (const auto& step : RowOf(CheckNPCNoteChildhoodId(idx)).Favorability) {
		// A step with flag 0 is open from the start. The first closed step ends the climb, even if
		// later flags are set: limits of 3, 5 and 8 with only the last closed give 5.
		if (step.flag != 0 && !GameInfo::Instance()->GetEventFlag(step.flag)) break;
		cap = step.limit;
	}
	// A limit of 4.5 gives 5 hearts, and SetFavorability lets favour rise to that 5.
	return CeilToInt(cap);
}

bool NpcInfo::HasNPCFavorabilityGreater(float value) const {
	return std::ranges::any_of(Data, [&](const NpcData& villager) { return villager._favorability >= value; });
}

NPCNOTEPARAM::Defs NpcInfo::GetFavorableNpc(std::span<const int32_t> exNpc) const {
	const CHARACTERPARAM::Defs spouse = GameInfo::Instance()->PlayerInfo().ParentType;
	int32_t fondest = NPCNOTEPARAM::None;
	for (int32_t i = 1; i < RowCount(); i++) {
		// Skips those who can't marry, and the friend's row that this game doesn't use.
		if (RowOf(i).dear <= 0 || i != CheckNPCNoteChildhoodId(i)) continue;
		if (RowOf(i).chara_param == spouse || std::ranges::count(exNpc, i) > 0) continue;
		// A tie goes to the lower row, and someone with no favour at all can still be chosen.
		if (fondest == NPCNOTEPARAM::None || Data[i]._favorability > Data[fondest]._favorability) fondest = i;
	}
	return NPCNOTEPARAM::Defs(fondest);
}

// The pages.

void NpcInfo::ReplaceCategoryLoveToFriendship() {
	for (NpcData& villager : Data) {
		if (villager._category == NpcNoteCategory::Love) villager._category = NpcNoteCategory::Friendship;
	}
}

void NpcInfo::SetNewState(Villager idx, NpcNoteNewState newState) {
	Of(idx)._newState = newState;
	// Listeners get the row in use in this game, even if the friend's other row was named.
	if (newState != NpcNoteNewState::NotFound) OnNewStateChangeEvent(CheckNPCNoteChildhoodId(idx));
}

void NpcInfo::ChangeAllNpcState(NpcNoteNewState state) {
	// Record 0 is left alone, and OnNewStateChangeEvent isn't raised.
	for (NpcData& villager : std::span(Data).subspan(1)) {
		villager._favorability = 0;
		villager._category = NpcNoteCategory::None;
		villager._newState = state;
	}
}

std::vector<int32_t> NpcInfo::GetDearRandomTalk(Villager idx) const {
	const auto dear = RowOf(CheckNPCNoteChildhoodId(idx)).dear;
	if (dear <= 0) return {};
	const DEARPARAM& talks = TableAccessor::DearParam()->Item(dear);
	if (talks.talk_start >= talks.talk_end) return {};

	std::vector<std::vector<int32_t>> candidates;
	for (int32_t i = talks.talk_start; i <= talks.talk_end; i++) {
		const PARTNERTALKPARAM& row = TableAccessor::PartnerTalkParam()->Item(i);
		if (!evet::EventController::CheckConditions(nullptr, row.condition)) continue;
		for (const auto& talk : row.mes_id) {
			if (talk.mes1 == 0) continue;
			// Each pair is a candidate of its own, so a row with three pairs has three chances in
			// the draw.
			candidates.push_back({talk.mes1});
			if (talk.mes2 != 0) candidates.back().push_back(talk.mes2);
		}
	}
	return candidates.empty() ? std::vector<int32_t>() : candidates[Random::Range(0, int(candidates.size()))];
}

void NpcInfo::OnDisplayInfo(Villager id) const {
	const auto debug = IDebugRoot::Instance();
	if (!debug->IsDispNpcInfo()) return;
	const NpcData& villager = Data.at(id);
	debug->DebugInfoDisplay().AddTextL(Format("Favorability : {}\n", villager._favorability));
	debug->DebugInfoDisplay().AddTextL(Format("Gifted\t    : {}, Talked : {}\n", villager._gift, villager._talked));
}

}
