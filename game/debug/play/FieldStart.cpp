/*
 * Turns a line of words into the settings of a test game and starts that game. Parse cuts the line
 * at commas and lets ReadWord store each word in its field. Begin starts the managers, waits for
 * them, sets date, time and flags, starts the game at the travel point, then closes areas, adds
 * the late game and fixes the weather. It ends when the map manager has come to rest, and fails if
 * that isn't in the state for play.
 */
#include "game/debug/play/FieldStart.h"

#include "engine/base/EnumNames.h"
#include "engine/base/Text.h"
#include "engine/physics/Physics.h"
#include "game/core/boot/BootSceneController.h"
#include "game/core/state/GameInfo.h"
#include "game/debug/play/LateGame.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/weather/ClimateAreaChecker.h"
#include "game/field/PartMapManager.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/player/camera/CameraManager.h"
#include "game/services/scene/SceneChanger.h"
#include "game/ui/hud/UIIngame.h"
#include "masterdata/AreaType.h"
#include "masterdata/FastTravelKeys.h"
#include "masterdata/GroupFlag.h"

#include <cstdio>

namespace {

void ReadWord(const std::string& word, FieldStart& start) {
	SeasonController::SeasonId season;
	Vector2 at;
	int number;
	// The first kind that fits wins, and 0 from FindKey means no travel point. The unset locals
	// are read only after a match.
	if (const int64_t point = FindKey<FASTTRAVEL>(word, 0)) {
		start.point = FASTTRAVEL::Defs(point);
	} else if (word == "open") {
		start.isOpen = true;
	} else if (word == "late") {
		start.isLate = true;
	} else if (word == "story") {
		start.isStory = true;
	} else if (ParseEnumName(word, season)) {
		start.date._month = season;
	} else if (std::sscanf(word.c_str(), "day=%d", &number) == 1) {
		// Words count days from 1, the date from 0: day=12 is stored as 11, and day=0 is raised to
		// 1 and stored as 0.
		start.date._day = Clamp(number, 1, DAYS_IN_SEASON) - 1;
	} else if (std::sscanf(word.c_str(), "flag=%d", &number) == 1) {
		start.flags.push_back(number);
	} else if (std::sscanf(word.c_str(), "at=%f/%f", &at.x, &at.y) == 2) {
		start.at = at;
	} else if (TimeInfo time; std::sscanf(word.c_str(), "%d:%d", &time._hour, &time._minute) == 2) {
		start.time = {Clamp(time._hour, 0, 23), Clamp(time._minute, 0, 59)};
	} else if (!ParseEnumName(word, start.weather)) {
		Fail("'{}' is no travel point, season, day, time, weather, place or flag", word);
	}
}

void PutPlayerOnGround(Vector2 at) {
	// The ray starts at height 100 and ends at -100, and just the Stage layer counts as ground.
	const auto ground = Physics::Raycast({at.x, 100, at.y}, Vector3::Down, 200, Layers::Mask({"Stage"}));
	if (!ground) Fail("there is no ground at {}, {}", at.x, at.y);
	PlayerManager::Instance()->Player()->SetPos(Navigation::NearestPoint(ground->point, 2).value_or(ground->point));
	CameraManager::Instance()->ResetCameraPosAngle(false);
}

// Taken by value: the coroutine keeps its own copy, so the FieldStart that Begin was called on may
// be gone before it ends.
Task<> BeginInField(FieldStart start) {
	BootSceneController::StartManagers();
	co_await Until([] { return BootSceneController::AreManagersReady() && UIIngame::ExistsInstance(); });
	GameInfo& game = *GameInfo::Instance();
	EnvironmentManager& environment = *EnvironmentManager::Instance();
	PartMapManager& maps = *PartMapManager::Instance();
	game.SetDate(start.date._month, start.date._day);
	game.SetTime(start.time._hour, start.time._minute);
	environment.Season().OnLoadFinished();
	const auto setFlags = [&] {
		for (const int32_t flag : start.flags) game.SetEventFlag(flag, true);
	};

	// Set before the start, so that the new game begins with them, and again after the groups are
	// closed, as those may contain the same flags.
	setFlags();
	scene::SceneChanger::Instance()->StartNewGame(!start.isStory, nullptr, start.point);
	if (!start.isOpen) {
		for (const auto group : {GROUPFLAG::ExpansionField, GROUPFLAG::VillageFullOpen})
			game.SetAllGroupFlag(group, false);
		setFlags();
	}
	if (start.isLate) MakeLateGame();
	game.RegisterFixedWeather(0, AREATYPE::Default, start.weather);
	if (start.at)
		maps.FinishedFastTravelCallback.Subscribe([at = *start.at, isDone = false]() mutable {
			if (!std::exchange(isDone, true)) PutPlayerOnGround(at);
		});
	co_await Until([&] { return !maps.IsRunning(); });
	if (maps.State() != PartMapManager::ManagerState::EnableUpdate) Fail("the game didn't arrive in the field");
}

}

FieldStart FieldStart::Parse(std::string_view words) {
	FieldStart start;
	while (!words.empty()) {
		const std::string_view word = words.substr(0, words.find(','));
		ReadWord(std::string(word), start);
		// The last word may have no comma behind it, so the cut is limited to what is left: for a
		// final "Rainy" that is 5, not 6.
		words.remove_prefix(Min(word.size() + 1, words.size()));
	}
	return start;
}

Task<> FieldStart::Begin() const { return BeginInField(*this); }
