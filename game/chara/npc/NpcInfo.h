#pragma once

#include "engine/base/Notice.h"
#include "game/core/save/SavedState.h"
#include "game/masterdata/Id.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/NpcNoteParam.h"

#include <span>
#include <vector>

namespace npc {

// What the player's notes say of each villager: how fond they are, what they are to the player, whether the two
// have met, and what has passed between them today. A villager is a row of NpcNoteParam; either row of the
// childhood friend means the one of this game. A row that isn't there throws.
class NpcInfo : public SavedState {
public:
	static constexpr int32_t S_VERSION = 1;
	using Villager = Id<NPCNOTEPARAM>;

	enum class NpcNoteCategory : int32_t { None, Marriage, Friendship, Love };
	// New: they have met, and the page hasn't been looked at.
	enum class NpcNoteNewState : int32_t { NotFound, New, Found };

	void Initialize();
	void OnDayFinished();

	// Favour is counted in hearts, from 0 to the cap that the story has raised so far.
	float GetFavorability(Villager idx) const { return Of(idx)._favorability; }
	void SetFavorability(Villager idx, float favorability);
	void AddFavorability(Villager idx, float favorability) {
		SetFavorability(idx, GetFavorability(idx) + favorability);
	}
	int32_t GetFavorabilityIconCount(Villager idx) const;
	bool HasNPCFavorabilityGreater(float value) const;
	// The fondest of those who could marry the player, leaving out the spouse and the listed; None for nobody.
	NPCNOTEPARAM::Defs GetFavorableNpc(std::span<const int32_t> exNpc = {}) const;

	NpcNoteCategory GetCategory(Villager idx) const { return Of(idx)._category; }
	void SetCategory(Villager idx, NpcNoteCategory category) { Of(idx)._category = category; }
	void ReplaceCategoryLoveToFriendship();

	NpcNoteNewState GetNewState(Villager idx) const { return Of(idx)._newState; }
	void SetNewState(Villager idx, NpcNoteNewState newState);
	// Opens or closes all pages, which also forgets favour and categories.
	void ChangeAllNpcState(NpcNoteNewState state);
	Notice<int32_t> OnNewStateChangeEvent; // a page has been opened or looked at

	// Flags that are reset every day.
	bool GetGift(Villager idx) const { return Of(idx)._gift; }
	void SetGift(Villager idx, bool value) { Of(idx)._gift = value; }
	bool GetTalked(Villager idx) const { return Of(idx)._talked; }
	void SetTalked(Villager idx, bool value) { Of(idx)._talked = value; }

	// The message ids of one of the things that a sweetheart might say now; empty when there is none.
	std::vector<int32_t> GetDearRandomTalk(Villager idx) const;

	static NPCNOTEPARAM::Defs CheckNPCNoteChildhoodId(Villager idx);
	static CHARACTERPARAM::Defs CheckCharacterParamChildhoodId(Id<CHARACTERPARAM> idx);
	void OnDisplayInfo(Villager id) const;

private:
	struct NpcData {
		float _favorability = 0;
		NpcNoteCategory _category = NpcNoteCategory::None;
		NpcNoteNewState _newState = NpcNoteNewState::NotFound;
		bool _gift = false;
		bool _talked = false;
	};

	void Fields(SaveFields& fields) override;
	NpcData& Of(Villager idx) { return Data.at(CheckNPCNoteChildhoodId(idx)); }
	const NpcData& Of(Villager idx) const { return Data.at(CheckNPCNoteChildhoodId(idx)); }

	std::vector<NpcData> Data; // by row; the first is unused
};

}
