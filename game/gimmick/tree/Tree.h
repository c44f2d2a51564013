#pragma once

#include "engine/world/Component.h"
#include "game/event/EventUndone.h"
#include "game/gimmick/IStageObject.h"

#include <memory>

class TreeContainer;

// Stands on the model of a tree that can be felled; events and scripts reach the tree through it.
class Tree : public Component, public IStageObject {
public:
	void SetOwner(std::shared_ptr<TreeContainer> owner) { _owner = std::move(owner); }

	keys::ItemParam::Defs ItemParam() const override; // its fruit while it bears some, or else its wood
	bool IsStump() const;
	int32_t GetPhase() const;
	int32_t GetPhaseF() const;
	int32_t GetRemainDays() const;

	bool CanCutTree() const; // whether the player's axe is good enough
	bool IsEnableCut(evet::EventUndone& undone) const;
	bool IsEnableCutIgnoreHP() const;
	bool CutTree(); // one blow; true when wood went into the bag

	bool IsEnableHarvest() const;
	void HarvestFruits();
	void SawHarvestEv(); // the player has been told that nothing is ripe, which is enough for today

private:
	std::shared_ptr<TreeContainer> _owner;
};
