#pragma once

#include "engine/base/Delegate.h"
#include "game/event/lua/LuaModuleBase.h"
#include "game/masterdata/Id.h"

struct QUESTPARAM;

namespace Kestle::Lua {

// "Quest": starts and finishes requests, and raises the village's happiness.
class LuaQuestModule : public LuaModuleBase {
public:
	Delegate<void()> OnQuestFinish;
	// The hand-over that the player has confirmed. The next FinishQuest carries it out, once.
	Delegate<void()> OnQuestFinishDeliver;

	void FinishQuest(Id<QUESTPARAM> questId, bool showLog);

	// A hand-over belongs to the script that opened its screen.
	void OnEndEvents() override { OnQuestFinishDeliver = nullptr; }
	LuaModuleType ModuleType() const override { return LuaModuleType::Quest; }
	void RegisterStaticAndType() override;

private:
	Task<> PlayHappinessLevelUpAnim();

	bool _isEndHappinessAnim = true;
};

} // namespace Kestle::Lua
