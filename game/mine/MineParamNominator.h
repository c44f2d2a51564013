#pragma once

#include "game/event/FastTravelNominator.h"
#include "masterdata/MineParam.h"

// Marks the mouth of a mine, as its base does a door.
class MineParamNominator : public evet::FastTravelNominator {
public:
	MINEPARAM::Defs MineParam() const { return _mineParam; }
	// Where the player goes back to who decides not to go in.
	Ref<SceneObject> ExitPointObject() const { return _exitPointObject; }

	static void Publish(Publisher& fields);

private:
	MINEPARAM::Defs _mineParam = MINEPARAM::None;
	Ref<SceneObject> _exitPointObject;
};
