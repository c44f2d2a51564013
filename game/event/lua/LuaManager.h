#pragma once

#include "game/core/update/SingletonBehaviour.h"
#include "game/event/lua/LuaModuleBase.h"
#include "game/event/lua/LuaNodeImpl.h"

#include <array>
#include <memory>
#include <string>
#include <string_view>

class Script;
namespace chara {
class Player;
}

namespace Kestle::Lua {

// Runs the scripts in which events are written, one at a time, in one interpreter. A script defines "main", which
// runs as a coroutine until it returns, and may define "update", which is called in every frame meanwhile. It waits
// by asking to be resumed and then yielding. content/LuaScript/README.md tells how scripts are written.
class LuaManager : public SingletonBehaviour<LuaManager> {
public:
	static constexpr std::string_view MAIN = "main", ONSKIP = "onSkip", UPDATE = "update", TARGET = "Target";

	LuaManager();
	~LuaManager() override;

	// The path lies below content/LuaScript. A script that fails is logged and stopped.
	void ExecuteScript(const std::string& path, Ref<SceneObject> target, bool canSkip);
	bool IsRunning() const;
	bool IsStartMain() const { return _isStartMain; }
	void CallFunction(std::string_view name); // if the script has one of that name
	void BeginModulesAnew();                  // They remember what the villagers of the last game have said.
	void Stop();
	// Stops a script in its middle, and gives back whatever it has left open: window, portraits, camera, fade.
	void Abort();
	void ReleaseScript(const std::string& path); // call it when the script's event has ended

	// None when no such module has joined, or one of another class.
	template <class T>
	Ref<T> GetLuaModule(LuaModuleType type) const {
		return Cast<T>(_modules.at(std::size_t(type)));
	}
	Script& Interpreter() const { return *_script; }

	// Skipping: the screen goes black, and waits end at once until the script reaches a skip point.
	void SetActiveSkipButton(bool active);
	void SkipEvent(int idx);
	bool IsSkipped() const { return _nodeData.IsSkipped(); }

	// Gives the place, from 1, of the rate that a draw falls into; one past the last when it falls into none.
	static int RandomBranches(const std::vector<float>& rates);

	void OnCreate() override;
	void OnStart() override;
	void ExternalUpdate(float dt) override;
	void SetUpdatePriority() override;
	void SetUpdateType() override;

private:
	struct Running;
	enum class Wait { Time, Until, UntilOnSkip, NextFrame };

	void RegisterHostGlobals();
	void RegisterOwnOperations();
	void AddModules();
	void OnPlayerChanged(Ref<chara::Player> player, Ref<SceneObject>);
	void ForEachModule(void (LuaModuleBase::*call)());

	template <class Call>
	void Guard(Call call);
	void StartLuaCoroutine(const std::string& name);
	void StartWait(Wait kind, Delegate<bool()> isOver);
	Task<> ResumeAfter(Wait kind, Delegate<bool()> isOver);

	Task<> Skip();
	void StartSkipTask();
	void EndSkipTask();
	bool OnReachSkipPoint(int itr);

	std::unique_ptr<Script> _script;
	std::unique_ptr<Running> _running;
	std::array<Ref<LuaModuleBase>, LUA_MODULES> _modules;
	LuaNodeImpl _nodeData;
	bool _isStartMain = false;
	bool _canSkip = false;
	bool _tempSkipFlag = false; // the screen is going black for a skip
};

} // namespace Kestle::Lua
