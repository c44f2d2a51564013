/*
 * Measures the work behind the HUD, the main menu, the encyclopedia and the two ways into a game.
 * Timed takes the difference in Playtester::Worked around a deed, and the benchmarks report it as
 * their iteration time, so whatever runs outside Timed doesn't count. A Game is started once,
 * either at home or at the title.
 */
#include "engine/Engine.h"
#include "engine/base/Files.h"
#include "engine/base/Text.h"
#include "engine/input/ScriptedInput.h"
#include "engine/world/Scene.h"
#include "engine/world/SceneObject.h"
#include "game/core/boot/RuntimeInitializer.h"
#include "game/core/save/SaveDataManager.h"
#include "game/core/state/GameInfo.h"
#include "game/debug/play/FieldStart.h"
#include "game/debug/play/Playtester.h"
#include "game/debug/play/ScreenReader.h"
#include "game/field/PartMapManager.h"
#include "game/gimmick/schedule/CharaScheduleControllerManager.h"
#include "game/items/ItemInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/ui/hud/UIIngame.h"
#include "masterdata/TipsDialogParam.h"

#include <algorithm>
#include <benchmark/benchmark.h>
#include <optional>

#include <filesystem>

namespace {

constexpr float STEP = 1 / 60.0f;

double Timed(auto deed) {
	const double begin = Playtester::Worked();
	deed();
	return Playtester::Worked() - begin;
}

struct Game {
	void BeginAtHome() {
		RuntimeInitializer::InitializeSingletonUtil();
		RuntimeInitializer::InitializeInputSystem();
		RuntimeInitializer::InitializeApplication(true);
		const FieldStart start = FieldStart::Parse("Ft_my_house_01");
		for (const Task<> begun = start.Begin(); !begun.IsDone();) engine.Frame(0.1f);
		player.Seconds(2);
	}

	void BeginAtTitle() {
		Scene::Load("Assets/Scenes/Boot.lua").Forget();
		// The key goes down on even frames and up on odd ones, because holding it would be a
		// single press and there may be several logos.
		for (int frame = 0; !ScreenReader::FindVisible("NewGame"); frame++) {
			if (frame % 2)
				ScriptedInput::Release(Key::Space);
			else
				ScriptedInput::Press(Key::Space); // It ends a logo.
			engine.Frame(0.1f);
		}
		// The title may appear right after a press, and the key must not stay down there.
		ScriptedInput::Release(Key::Space);
	}

	double QuickestFrame() {
		// Disturbances only make a frame longer, so the quickest of 200 comes closest to its real
		// cost. Frames of zero seconds keep the game's time still.
		double quickest = 1;
		for (int i = 0; i < 200; i++) quickest = std::min(quickest, Timed([&] { engine.Frame(0); }));
		return quickest;
	}

	// Games that follow each other share this folder, which is how one can continue from what
	// another has saved.
	Engine engine{{.dataFolder = std::filesystem::temp_directory_path() / "dellby-bench-", .seed = 1}};
	Playtester player{engine, STEP};
};

// What a frame takes longer for it: under 30 microseconds.
void HudAtRest(benchmark::State& state) {
	Game game;
	game.BeginAtHome();
	SceneObject& hud = UIIngame::Instance()->Host();
	for (auto _ : state) {
		hud.SetActive(false);
		const double without = game.QuickestFrame();
		hud.SetActive(true);
		// Noise can make the difference negative, hence the limit: 410 µs with the HUD and 390
		// without give 20, but 388 and 390 give 0.
		state.SetIterationTime(std::max(0.0, game.QuickestFrame() - without));
	}
}
BENCHMARK(HudAtRest)->UseManualTime()->Iterations(10)->Unit(benchmark::kMicrosecond);

// From the first opening until every page has shown once, with all villagers' figures made as at the start of a game
// that has a window: under 8 ms.
void LongestFrameOfTheMainMenu(benchmark::State& state) {
	for (auto _ : state) {
		Game game;
		game.BeginAtHome();
		for (const Task<> made = gimmick::CharaScheduleControllerManager::PrepareFigures(); !made.IsDone();)
			game.engine.Frame(STEP);
		for (const TIPSDIALOGPARAM& tip : *TableAccessor::TipsDialogParam())
			GameInfo::Instance()->SetEventFlag(tip.showFlag, true);
		double longest = 0;
		for (int page = 0; page < 8; page++) {
			// Tab opens the menu on its first page, and E then turns to each of the others.
			const Key key = page == 0 ? Key::Tab : Key::E;
			double ofPage = 0;
			ScriptedInput::Press(key);
			for (int frame = 0; frame < 90; frame++) {
				ofPage = std::max(ofPage, Timed([&] { game.engine.Frame(STEP); }));
				// The key is down for the first frame only; releasing it again later changes
				// nothing. The 90 frames give a page 1.5 seconds.
				ScriptedInput::Release(key);
			}
			state.counters[Format("page {} ms", page)] = ofPage * 1000;
			longest = std::max(longest, ofPage);
		}
		state.SetIterationTime(longest);
	}
}
BENCHMARK(LongestFrameOfTheMainMenu)->UseManualTime()->Iterations(1)->Unit(benchmark::kMillisecond);

// The encyclopedia opens on its longest list, with every entry found, and then changes to the dishes: under 10 ms.
void LongestFrameWhileTheEncyclopediaFills(benchmark::State& state) {
	for (auto _ : state) {
		Game game;
		game.BeginAtHome();
		for (const TIPSDIALOGPARAM& tip : *TableAccessor::TipsDialogParam())
			GameInfo::Instance()->SetEventFlag(tip.showFlag, true);
		GameInfo::Instance()->ItemInfo().ItemRecordAll(true);
		const auto longestAfter = [&](Key key, int frames) {
			double longest = 0;
			ScriptedInput::Press(key);
			for (int frame = 0; frame < frames; frame++) {
				longest = std::max(longest, Timed([&] { game.engine.Frame(STEP); }));
				ScriptedInput::Release(key);
			}
			return longest;
		};
		// These presses only lead up to the encyclopedia, so their times are dropped. The next E
		// opens it.
		for (const Key key : {Key::Tab, Key::E, Key::E, Key::E}) longestAfter(key, 90);
		const double crops = longestAfter(Key::E, 150);
		double others = 0;
		for (int category = 0; category < 3; category++) others = std::max(others, longestAfter(Key::S, 150));
		// Had the keys led elsewhere, the figures would belong to another screen, so the run fails
		// instead.
		if (!ScreenReader::FindVisible("CookingView")) return state.SkipWithError("the dishes don't show");
		state.counters["crops ms"] = crops * 1000;
		state.counters["others ms"] = others * 1000;
		state.SetIterationTime(std::max(crops, others));
	}
}
BENCHMARK(LongestFrameWhileTheEncyclopediaFills)->UseManualTime()->Iterations(1)->Unit(benchmark::kMillisecond);

// Logos and fades pass in long steps, so that only the work counts: under 1.5 s.
void StartUntilTheTitleShows(benchmark::State& state) {
	for (auto _ : state) {
		// With an optional, the engine's construction falls inside the timed deed and its
		// destruction outside.
		std::optional<Game> game;
		state.SetIterationTime(Timed([&] { game.emplace().BeginAtTitle(); }));
	}
}
BENCHMARK(StartUntilTheTitleShows)->UseManualTime()->Iterations(1)->Unit(benchmark::kMillisecond);

// Under 1.5 s.
void ContinueUntilThePlayerStands(benchmark::State& state) {
	for (auto _ : state) {
		{
			// This game has to be gone before the next one is made, hence the block. Only its save
			// is left for the other to load.
			Game before;
			before.BeginAtHome();
			SaveDataManager::Instance()->SaveGameData();
			before.player.Seconds(1);
		}
		Game game;
		game.BeginAtTitle();
		for (const char* button : {"Continue", "Slot1", "Yes"}) game.player.Choose(button);
		state.SetIterationTime(Timed([&] {
			// The button, the title's end and the finished map are all needed. The map manager is
			// asked last, once the first two hold.
			while (!ScreenReader::FindNamed("MenuButton") || Scene::Find("Title") ||
				   PartMapManager::Instance()->IsRunning())
				game.engine.Frame(0.1f);
		}));
	}
}
BENCHMARK(ContinueUntilThePlayerStands)->UseManualTime()->Iterations(1)->Unit(benchmark::kMillisecond);

}
