/*
 * Runs long work in a forked copy of the process and turns the way it ended into a text. The copy
 * ends inside the constructor, so only the parent goes on to Kill and Wait. Beside this stand
 * settings from the environment, a test for whether the player has the controls, and saves and
 * loads that return only when they are finished.
 */
#include "tests/trials/Trial.h"

#include "engine/base/Log.h"
#include "game/core/save/SaveDataManager.h"
#include "game/environment/EnvironmentManager.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/services/input/InputSystemManager.h"
#include "game/services/scene/SceneChanger.h"
#include "game/ui/UIUtil.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "game/ui/overlay/FadeManager.h"
#include "game/ui/overlay/LoadingScreen.h"
#include "tests/story/StoryPlayer.h"

#include <csignal>
#include <cstdio>
#include <cstdlib>
#include <cstring>

#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

namespace {

// The soft limit raises SIGXCPU, which by default ends the process, and the hard limit a second
// later kills it. Waiting uses no CPU time and isn't counted. The error count comes along with the
// fork, so only errors logged during the work make the exit status 1.
[[noreturn]] void WorkAndEnd(int mostCpuSeconds, const Delegate<void()>& work) {
	const rlimit limit = {rlim_t(mostCpuSeconds), rlim_t(mostCpuSeconds) + 1};
	setrlimit(RLIMIT_CPU, &limit);
	const int errorsBefore = Log::ErrorCount();
	try {
		work();
	} catch (const std::exception& error) {
		Log::Error("{}", error.what());
	}
	// _exit doesn't flush stdio, so output still buffered would be lost.
	std::fflush(nullptr);
	_exit(Log::ErrorCount() != errorsBefore);
}

void Finish(Playtester& game, std::string_view what) {
	const auto saves = SaveDataManager::Instance();
	// HasFailed is asked only once the work is over.
	game.WaitUntil(what, [=] { return !saves->IsSavingOrLoading(); });
	game.Expect(what, !saves->HasFailed());
}

}

// Text that is no number gives 0, not the usual value.
int trial::Setting(const char* name, int usual) { return std::getenv(name) ? std::atoi(std::getenv(name)) : usual; }

trial::Copy::Copy(int mostCpuSeconds, Delegate<void()> work) {
	// Output still buffered at the fork would exist in both processes and could appear twice.
	Log::Flush();
	std::fflush(nullptr);
	_process = fork();
	if (_process < 0) Fail("the process can't be copied: {}", std::strerror(errno));
	if (_process == 0) WorkAndEnd(mostCpuSeconds, work);
}

void trial::Copy::Kill() const { kill(_process, SIGKILL); }

std::string trial::Copy::Wait() const {
	int status = 0;
	waitpid(_process, &status, 0);
	if (WIFSIGNALED(status)) return strsignal(WTERMSIG(status));
	return WEXITSTATUS(status) == 0 ? "" : "an error was logged";
}

bool trial::IsPlayerFree() {
	if (scene::SceneChanger::Instance()->CurSceneType() != scene::SceneChanger::SceneType::Ingame) return false;
	const Ref<chara::Player> player = PlayerManager::Instance()->Player();
	if (!player || !player->IsInitialized() || StoryPlayer::IsInEvent() || UIUtil::IsShowingMenu()) return false;
	const EnvironmentManager& environment = *EnvironmentManager::Instance();
	return (player->IsWaitingOrMoving() || player->IsRiding()) && !environment.IsRunningOnDayFinishTask() &&
		   (environment.IsActiveTimeSchedule() || environment.IsLockedTimeSchedule()) &&
		   InputSystemManager::Instance()->GetTopPriorityActionSetId() == InputSystemManager::ActionSetId::Player &&
		   !AlwaysOnDisplayUIContainer::FadeManager().IsBlackout() &&
		   !AlwaysOnDisplayUIContainer::LoadingScreen().IsOpen();
}

void trial::Save(Playtester& game, int slot) {
	SaveDataManager::Instance()->SetSaveDataIdx(slot);
	SaveDataManager::Instance()->SaveGameData();
	Finish(game, "the game is saved");
}

void trial::Load(Playtester& game, int slot) {
	SaveDataManager::Instance()->SetSaveDataIdx(slot);
	SaveDataManager::Instance()->LoadGameData();
	Finish(game, "the game is loaded");
}
