#pragma once

#include "engine/Engine.h"
#include "engine/base/Text.h"
#include "engine/input/ScriptedInput.h"
#include "engine/picture/Picture.h"
#include "game/core/state/GameInfo.h"
#include "game/debug/play/FieldStart.h"
#include "game/debug/play/Playtester.h"
#include "game/gimmick/schedule/CharaScheduleControllerManager.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/TipsDialogParam.h"

#include <cstdlib>
#include <filesystem>

// What the benchmarks of a late, full game have in common. All times are the processor's, so that a busy machine
// doesn't count.

inline double Timed(auto deed) {
	const double begin = Playtester::Worked();
	deed();
	return Playtester::Worked() - begin;
}

// Mesa's switch for a device that takes every command and does nothing. With other drivers their work counts too.
inline Engine::Options DrawnForNobody() {
	setenv("GALLIUM_NOOP", "1", true);
	setenv("GALLIUM_THREAD", "0", true); // With a thread of its own, that device never frees a buffer.
	return {.picture = true};
}

inline void DrawTheScreen() {
	if (Picture::IsDrawing()) Picture::Capture(*RenderTexture::Borrow(16, 9));
}

struct LateGame {
	static constexpr float STEP = 1 / 60.0f; // seconds

	explicit LateGame(std::string_view words, Engine::Options options = {}, bool isLikeInWindow = false)
		: engine(WithOwnSaves(options)) {
		Picture::SetWaitsForFiles(!isLikeInWindow);
		gimmick::CharaScheduleControllerManager::PreparesAhead = true;
		Finish(FieldStart::Parse(Format("late,{}", words)).Begin());
		for (const TIPSDIALOGPARAM& tip : *TableAccessor::TipsDialogParam()) {
			if (tip.showFlag) GameInfo::Instance()->SetEventFlag(tip.showFlag, true);
		}
	}

	static Engine::Options WithOwnSaves(Engine::Options options) {
		const auto folder = std::filesystem::temp_directory_path() / "dellby-bench-late";
		std::filesystem::remove_all(folder);
		std::filesystem::create_directories(folder);
		options.dataFolder = folder / "files";
		options.seed = 1;
		return options;
	}

	void Finish(Task<> task) {
		while (!task.IsDone()) player.Frames(1);
		task.await_resume();
	}

	// The player turns round every second and a half.
	void RunToAndFro() {
		ScriptedInput::Push(player.Pad(), PadStick::LeftStick, {int(player.Now() / 1.5) % 2 ? -1.0f : 1.0f, 0});
		player.Frames(1);
	}

	// The work of a deed and of its frames, less what so many frames cost anyway.
	double CostOf(auto deed) {
		const double begin = player.Now(), withDeed = Timed(deed);
		return withDeed - Timed([&] { player.Seconds(float(player.Now() - begin)); });
	}

	Engine engine;
	Playtester player{engine, STEP};
};
