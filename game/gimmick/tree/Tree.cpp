/*
 * Passes each question, blow and harvest on to the TreeContainer, which must be given through
 * SetOwner first. State is read from there at every call and nothing is copied here.
 */
#include "game/gimmick/tree/Tree.h"

#include "game/gimmick/tree/TreeContainer.h"

keys::ItemParam::Defs Tree::ItemParam() const { return _owner->ItemParam(); }
bool Tree::IsStump() const { return _owner->Info().IsStump; }
int32_t Tree::GetPhase() const { return _owner->Info().CurrentPhase; }
int32_t Tree::GetPhaseF() const { return _owner->Info().CurrentPhaseF; }
int32_t Tree::GetRemainDays() const { return _owner->Info().RemainDay; }

bool Tree::CanCutTree() const { return _owner->CanCutTree(); }
bool Tree::IsEnableCut(evet::EventUndone& undone) const { return _owner->IsEnableCut(undone); }
bool Tree::CutTree() { return _owner->CutTree(); }

bool Tree::IsEnableCutIgnoreHP() const {
	evet::EventUndone undone{};
	// Only a lack of HP is forgiven; other reasons still give false.
	return IsEnableCut(undone) || undone == evet::EventUndone::HpNotEnough;
}

// The flag is kept in the container, and a stump cannot be harvested even while it is set.
bool Tree::IsEnableHarvest() const { return _owner->EnableHarvestEv && !IsStump(); }
void Tree::HarvestFruits() { _owner->HarvestFruits(); }
void Tree::SawHarvestEv() { _owner->EnableHarvestEv = false; }
