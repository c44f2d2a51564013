#pragma once

#include "game/chara/CharacterInputBase.h"

#include <array>

namespace chara {

// What a behaviour tree asks of its character. Speeds and buttons hold for one frame, unless IsLockedUpdate is set.
class NpcInputController final : public CharacterInputBase {
public:
	void Update() override {
		if (IsLockedUpdate) return;
		Speed = TurnSpeed = -1;
		_actionSet = {};
	}

	void SetAction(ActionSet button) override { _actionSet.at(std::size_t(button)) = true; }
	bool IsTriggerEast() const override { return IsSet(ActionSet::East); }
	bool IsTriggerSouth() const override { return IsSet(ActionSet::South); }
	bool IsTriggerWest() const override { return IsSet(ActionSet::West); }
	bool IsTriggerNorth() const override { return IsSet(ActionSet::North); }

private:
	bool IsSet(ActionSet button) const { return _actionSet[std::size_t(button)]; }

	std::array<bool, std::size_t(ActionSet::Max)> _actionSet{};
};

}
