#pragma once

#include "game/event/EventExecutor.h"

namespace chara {
class NpcCharacter;
class Player;
}
namespace Kestle::Lua {
class LuaFieldCharacterModule;
}

namespace evet {

// The end of a day that the player has let run out.
class OnDayFinishExecuter : public EventExecutor {
public:
	enum class State { Idle, DoTask };

	void OnStarted() override { Run(DoFinishOneDay()); }
	void OnUpdate() override;

private:
	Task<> DoFinishOneDay();

	State _state = State::Idle;
};

// Something that the player does with a villager, who is the event's target.
class NpcActionExecutor : public EventExecutor {
public:
	enum class State { Idle, Working, WaitWorked, Finished };

	void OnStarted() override;
	void OnUpdate() override;

protected:
	State _state = State::Idle;
	Ref<chara::Player> _player;
	Ref<chara::NpcCharacter> _npc;
};

// The player hands a villager what they hold. The villager's answer is the next event.
class NpcGiveItemExecutor : public NpcActionExecutor {
public:
	void OnStarted() override;
	void CallEvent(std::string_view eventName) override;
	void End() override;
	void Cancel() override;

private:
	Task<> StartAction();
	Task<> Offer();
	Task<> PlayGiveItemAction();
	Task<> GiveItemCallback();
	Kestle::Lua::LuaFieldCharacterModule& TakeBoth();

	bool _callbackFinished = false;      // the present has left the bag
	bool _isEnableReceiveAction = false; // the villager has a hand free for it
};

} // namespace evet
