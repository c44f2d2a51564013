#pragma once

#include "engine/world/Component.h"
#include "game/gimmick/IStageObject.h"
#include "game/gimmick/stone/IStone.h"

#include <memory>

class StoneContainer;

// Stands on the model of a rock that can be broken; events and scripts reach the rock through it.
class Stone : public Component, public IStageObject, public IStone {
public:
	void SetOwner(std::shared_ptr<StoneContainer> owner) { _owner = std::move(owner); }

	keys::ItemParam::Defs ItemParam() const override;
	keys::StoneParam::Defs GetStoneParam() const override;

	bool CanCrushStone() const; // whether the player's hammer is good enough
	using IStone::IsEnableCrush;
	bool IsEnableCrush(evet::EventUndone& undone) const override;
	bool IsEnableCrushIgnoreHP() const;
	bool CrushStone(); // one blow; true when stones went into the bag

private:
	std::shared_ptr<StoneContainer> _owner;
};
