#pragma once

#include "game/chara/ContainerBase.h"
#include "game/event/EventExecutor.h"

namespace chara {
class NpcCharacter;
class Player;
}
namespace keys::ItemCategory {
enum Defs : int32_t;
}
namespace Kestle::Lua {
class LuaAnimalHouseModule;
}

namespace farm {

// A piece of work in the barn or on an animal. The buttons for bag and menu are grey while it lasts. The work
// takes effect at a signal of the player's motion, and the event ends with that motion.
class CareExecutor : public evet::EventExecutor {
public:
	enum class State { Idle, Working, WaitWorked, Finished };

	void OnStarted() override;
	void OnUpdate() override;
	void End() override;
	void Cancel() override;

protected:
	virtual Task<> StartAction() = 0;
	virtual void GiveBack();
	void FaceTarget();

	State _state = State::Idle;
	Ref<chara::Player> _player;
};

// Care of one animal, which stands still for it.
class AnimalExecutor : public CareExecutor {
public:
	void OnStarted() override;

	// A bird in the air lands before anybody can touch it.
	static Task<> LetBirdLand(Ref<chara::NpcCharacter> animal);

protected:
	void GiveBack() override;
	chara::ContainerBase& Role() const;
	bool CanAfford(keys::ItemCategory::Defs tool); // false: it has shown that the player is too tired, and finished
	Task<> LetAnimalEnjoy();
	void Perform(chara::AnimalAction action);

	Ref<chara::NpcCharacter> _animal;
};

// Work on something that stands in the barn.
class AnimalHouseExecutor : public CareExecutor {
protected:
	static Kestle::Lua::LuaAnimalHouseModule& AnimalHouse();
};

}
