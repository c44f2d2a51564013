/*
 * Settles how a villager takes a present, and gives a fish its table row and animator. GetItem
 * reads the villager's row, checks today's gift flag in NpcInfo, picks the lines through Answer
 * and changes favour; the caller then reads Type and Serif.
 */
#include "game/chara/npc/Containers.h"

#include "engine/animation/Animator.h"
#include "engine/world/SceneObject.h"
#include "game/chara/npc/NpcInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/ItemParam.h"

namespace chara {

namespace {

// All grades of a product share a subcategory.
bool IsSameProduct(ITEMPARAM::Defs liked, ITEMPARAM::Defs given) {
	const auto items = TableAccessor::ItemParam();
	// Subcategory 0 groups nothing: without that test, two unrelated items that both have 0 would
	// match.
	return liked == given || (items->subcategory(liked) != 0 && items->subcategory(liked) == items->subcategory(given));
}

}

bool PeopleContainer::GetItem(ITEMPARAM::Defs item) {
	const NPCNOTEPARAM& row = TableAccessor::NpcNoteParam()->Item(Id);
	npc::NpcInfo& records = GameInfo::Instance()->NpcInfo();
	if (records.GetGift(Id)) {
		Answer(SerifType::Twice, row.serif_twice);
		return false;
	}
	// Any present uses up the day, liked or not. Below, only the first matching like counts.
	records.SetGift(Id, true);
	for (const auto& like : row.like_item) {
		if (!IsSameProduct(like.item, item)) continue;
		Answer(SerifType::Like, row.serif_like0, row.serif_like1);
		records.AddFavorability(Id, like.value);
		return true;
	}
	Answer(SerifType::Normal, row.serif_normal);
	records.AddFavorability(Id, row.dont_like_item);
	return true;
}

void PeopleContainer::Answer(SerifType type, int32_t line, int32_t secondLine) {
	Type = type;
	// Replaces the last answer's lines, so that they don't pile up.
	Serif = {line};
	if (secondLine != 0) Serif.push_back(secondLine);
}

void PeopleContainer::OnDisplayInfo() { GameInfo::Instance()->NpcInfo().OnDisplayInfo(Id); }

FishContainer::FishContainer(FISHPARAM::Defs fishId, SceneObject& owner)
	: _fishId(fishId), _anim(owner.Get<Animator>()) {}

const FISHPARAM& FishContainer::Param() const { return TableAccessor::FishParam()->Item(_fishId); }

}
