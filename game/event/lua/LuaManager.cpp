#include "game/event/lua/LuaManager.h"

#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/base/Time.h"
#include "engine/input/InputActions.h"
#include "engine/world/Publish.h"
#include "game/event/lua/AssetAddressLuaScriptLoader.h"
#include "game/event/lua/LuaBinding.h"
#include "game/event/talk/TextBox.h"
#include "game/services/input/InputSystemManager.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "game/ui/widget/UIButtonBase.h"
#include "game/ui/widget/UICancelPanel.h"
#include "masterdata/SoundFile.h"

#include <map>

namespace Kestle::Lua {

namespace {

constexpr float SKIP_FADE_TIME = 0.5f; // seconds
constexpr int LAST_SKIP_POINT = -1;

std::vector<const ComponentType*>& ModuleTypes() {
	static std::vector<const ComponentType*> types;
	return types;
}

bool WasSkipPressed() {
	const auto actions = InputSystemManager::Instance()->GetActionMap(InputSystemManager::ActionSetId::Player);
	return actions->Find("OpenMenu")->WasPressedThisFrame();
}

} // namespace

LuaModuleRegistration::LuaModuleRegistration(const ComponentType& type) { ModuleTypes().push_back(&type); }

struct LuaManager::Running {
	AssetAddressLuaScriptLoader loader;
	std::map<std::string, ScriptCoroutine, std::less<>> coroutines;

	// A copy, since a script may stop itself, and with that empty the map, while it runs.
	ScriptCoroutine Main() const {
		const auto main = coroutines.find(MAIN);
		return main == coroutines.end() ? ScriptCoroutine() : main->second;
	}
};

COMPONENT(LuaManager)

LuaManager::LuaManager() = default;
LuaManager::~LuaManager() = default;

void LuaManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::Normal, UpdatePriority::InValid, UpdatePriority::InValid);
}

void LuaManager::SetUpdateType() { SetValidUpdateType(ValidUpdateType::Event); }

// Setting up.

void LuaManager::OnCreate() {
	SingletonBehaviour::OnCreate();
	_running = std::make_unique<Running>();
	_script = std::make_unique<Script>();
	_script->ShowTracebacks();
	_script->SetModuleLoader([this](std::string_view name) {
		const std::optional<std::string> file = AssetAddressLuaScriptLoader::ResolveModuleName(name);
		return file ? _script->Load(_running->loader.LoadFile(*file), *file) : ScriptValue();
	});
	RegisterOwnOperations();
	RegisterHostGlobals();
	AddModules();
}

void LuaManager::AddModules() {
	for (const ComponentType* type : ModuleTypes()) {
		auto& module = dynamic_cast<LuaModuleBase&>(*Host().Add(*type));
		_modules.at(std::size_t(module.ModuleType())) = &module;
	}
	ForEachModule(&LuaModuleBase::RegisterStaticAndType);
}

// One that fails doesn't keep the others from their turn.
void LuaManager::ForEachModule(void (LuaModuleBase::*call)()) {
	for (const Ref<LuaModuleBase>& module : _modules) {
		try {
			if (module) (*module.*call)();
		} catch (...) {
			LogCaughtError("a script module");
		}
	}
}

void LuaManager::OnStart() {
	ForEachModule(&LuaModuleBase::Init);
	UIIngame::Instance()->SkipButton().Init({this, &LuaManager::SkipEvent});
	SetActiveSkipButton(false);
}

void LuaManager::RegisterOwnOperations() {
	using Name = std::string_view; // of the coroutine; all waits are main's
	using Predicate = const Delegate<bool()>&;
	RegisterType("LuaManager", this)
		.Function("WaitTime",
				  [](LuaManager& host, float time, Name) {
					  host.StartWait(Wait::Time, [time]() mutable {
						  time -= Time::UnscaledDelta();
						  return time <= 0;
					  });
				  })
		.Function("WaitUntil", [](LuaManager& host, Predicate isOver, Name) { host.StartWait(Wait::Until, isOver); })
		.Function("WaitUntilOnSkip",
				  [](LuaManager& host, Predicate isOver, Name) { host.StartWait(Wait::UntilOnSkip, isOver); })
		.Function("WaitNextFrame", [](LuaManager& host, Name) { host.StartWait(Wait::NextFrame, [] { return true; }); })
		.Function("StartLuaCoroutine", &LuaManager::StartLuaCoroutine)
		.Function("CallFunction", &LuaManager::CallFunction)
		.Function("IsRunning", &LuaManager::IsRunning)
		.Property("IsStartMain", &LuaManager::IsStartMain)
		.Function("Stop", &LuaManager::Stop)
		.Function("ExecuteScript", &LuaManager::ExecuteScript)
		.Function("ReleaseScript", &LuaManager::ReleaseScript)

		.Function("SetActiveSkipButton", &LuaManager::SetActiveSkipButton)
		.Function("SkipEvent", &LuaManager::SkipEvent)
		.Function("StartSkipTask", &LuaManager::StartSkipTask)
		.Function("EndSkipTask", &LuaManager::EndSkipTask)
		.Function("SetSkipPoints",
				  [](LuaManager& host, std::vector<int> points) { host._nodeData.SetSkipPoints(points); })
		.Function("SetNodeItr",
				  [](LuaManager& host, int itr) {
					  Log::Debug("{0} に到達", itr);
					  host._nodeData.SetNodeItr(itr);
				  })
		.Function("CheckPlayThisNode", [](LuaManager& host, int) { return !host.IsSkipped(); })
		.Function("OnReachSkipPoint", &LuaManager::OnReachSkipPoint)
		.Function("GetNextSkipPointIndex", [](LuaManager& host) { return host._nodeData.CurrentSkipPoint(); })

		.Static("RandomBranch2", [](float one) { return RandomBranches({one}); })
		.Static("RandomBranch3", [](float one, float two) { return RandomBranches({one, two}); })
		.Static("RandomBranches", &LuaManager::RandomBranches);
}

// Running.

template <class Call>
void LuaManager::Guard(Call call) {
	try {
		call();
	} catch (const std::exception& error) {
		Log::Error("[LuaManager] {}", error.what());
		Abort();
	}
}

void LuaManager::ExecuteScript(const std::string& path, Ref<SceneObject> target, bool canSkip) {
	Guard([&] {
		StopRoutines();
		_nodeData.Reset();
		_script->Set(TARGET, target);
		_script->Set(MAIN, nullptr);
		_script->Run(_running->loader.LoadFile(path), path);
		if (_script->Get(MAIN).Kind() != ScriptKind::Function) Fail("{}:1: there is no function 'main'", path);
		_canSkip = canSkip;
		SetActiveSkipButton(canSkip);
		StartLuaCoroutine(std::string(MAIN));
		_isStartMain = IsRunning();
	});
}

void LuaManager::StartLuaCoroutine(const std::string& name) {
	ScriptCoroutine coroutine(_script->Get(name));
	_running->coroutines[name] = coroutine;
	coroutine.Resume();
}

bool LuaManager::IsRunning() const { return !_running->coroutines.empty(); }

// What an earlier script has defined isn't called for the signals of daily work.
void LuaManager::CallFunction(std::string_view name) {
	if (!IsRunning()) return;
	Guard([&] {
		if (const ScriptValue function = _script->Get(name)) function.Call();
	});
}

void LuaManager::BeginModulesAnew() {
	_script->ForgetModules();
	// Nearly every scene needs this, and reading it takes half a frame: better behind the loading screen.
	Guard([this] { _script->Run("require 'Play'", "LuaManager"); });
}

void LuaManager::ExternalUpdate(float) {
	if (!IsRunning()) return;
	if (_running->Main().IsDead()) return Stop();
	CallFunction(UPDATE);
	if (_canSkip && UIIngame::Instance()->SkipButton().Host().IsActiveSelf() && WasSkipPressed()) SkipEvent(0);
}

// The script's waits and its skip are routines of this object, and end here with it.
void LuaManager::Stop() {
	_script->Set(UPDATE, nullptr);
	_script->Set(TARGET, nullptr);
	_running->coroutines.clear();
	StopRoutines();
	if (std::exchange(_tempSkipFlag, false)) {
		AlwaysOnDisplayUIContainer::FadeManager().PlayBlackFadeSimple(0, FadeType::In).Forget();
	}
	UIIngame::Instance()->TextBox().SetActiveTouch(false);
	_canSkip = false;
	SetActiveSkipButton(false);
	_isStartMain = false;
	_nodeData.Reset();
	ForEachModule(&LuaModuleBase::OnEndEvents);
}

void LuaManager::Abort() {
	Stop();
	ForEachModule(&LuaModuleBase::OnScriptBroken);
}

void LuaManager::ReleaseScript(const std::string& path) {
	_script->Set(TARGET, nullptr);
	_running->loader.ReleaseScript(path);
}

// Waiting.

void LuaManager::StartWait(Wait kind, Delegate<bool()> isOver) {
	if (IsRunning()) StartRoutine(ResumeAfter(kind, std::move(isOver)));
}

Task<> LuaManager::ResumeAfter(Wait kind, Delegate<bool()> isOver) {
	const auto isSuspended = [this] { return _running->Main().IsSuspended(); };
	const bool outlastsSkip = kind == Wait::UntilOnSkip;
	co_await NextFrame();
	co_await Until(isSuspended);
	for (;;) {
		bool goesOn = IsSkipped() && !outlastsSkip;
		if (!goesOn) Guard([&] { goesOn = isOver(); });
		if (goesOn) break;
		co_await NextFrame();
	}
	if (!outlastsSkip) co_await Until([this] { return !_tempSkipFlag; });
	if (IsSkipped()) co_await NextFrame();
	if (kind != Wait::NextFrame) co_await Until([] { return Time::Scale() != 0; });
	if (isSuspended()) Guard([this] { _running->Main().Resume(); });
}

// Skipping.

void LuaManager::SetActiveSkipButton(bool active) {
	if (!active || _canSkip) UIIngame::Instance()->SkipButton().Host().SetActive(active);
}

void LuaManager::SkipEvent(int) {
	if (IsRunning() && AlwaysOnDisplayUIContainer::FadeManager().IsFinish()) StartRoutine(Skip());
}

Task<> LuaManager::Skip() {
	_tempSkipFlag = true;
	SoundManager::Instance()->PlaySe(SOUNDFILE::SE_069);
	Log::Debug("スキップ処理");
	StartSkipTask();
	co_await AlwaysOnDisplayUIContainer::FadeManager().PlayBlackFadeSimple(SKIP_FADE_TIME, FadeType::Out);
	_nodeData.ShiftNextSkipPoint();
	SetActiveSkipButton(false);
	UIIngame::Instance()->TextBox().DisplayAll();
	_tempSkipFlag = false;
}

void LuaManager::StartSkipTask() {
	UIIngame::Instance()->TextBox().SetActiveTouch(false);
	UIIngame::Instance()->CancelPanel().SetActive(false);
}

void LuaManager::EndSkipTask() {
	if (!_nodeData.IsLastSkip()) UIIngame::Instance()->TextBox().SetActiveTouch(true);
}

bool LuaManager::OnReachSkipPoint(int itr) {
	Log::Debug("OnReachSkip=> {0}/{1}/{2} ", IsSkipped(), _nodeData.IsLastSkip(), itr);
	if (!IsSkipped()) {
		Log::Debug("スキップ状態じゃない");
		return false;
	}
	if (itr == LAST_SKIP_POINT) {
		Log::Debug("最後のスキップ");
		_nodeData.SetLastSkip();
	} else {
		Log::Debug("スキップ停止");
		_nodeData.ResetSkipFlag();
	}
	return true;
}

int LuaManager::RandomBranches(const std::vector<float>& rates) {
	const float draw = Random::Value();
	float sum = 0;
	for (std::size_t i = 0; i < rates.size(); i++) {
		sum += rates[i];
		if (draw < sum) return int(i) + 1;
	}
	return int(rates.size()) + 1;
}

} // namespace Kestle::Lua
