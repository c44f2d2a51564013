/*
 * Builds debug pages for the clock, calendar and weather, for events and their flags, for travel
 * between maps and scenes, and for the mine. An entry that shows a present value gets it when its
 * window is built. The callbacks run later, so those that need a game in play or a mine floor
 * check for it at that moment. Changes of time go through ChangeTime, so that the villagers
 * follow. Several choices go both to the running game and to DebugGameParam. Flags typed in by
 * number pass through SetFlag, which drops numbers out of range.
 */
#include "game/debug/pages/WorldPages.h"

#include "engine/assets/Assets.h"
#include "engine/base/Text.h"
#include "game/core/state/EventFlags.h"
#include "game/core/state/GameInfo.h"
#include "game/debug/BootOption.h"
#include "game/debug/DebugGameParam.h"
#include "game/debug/DebugRoot.h"
#include "game/debug/DebugSceneManager.h"
#include "game/debug/pages/DebugPageUtil.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/weather/WeatherController.h"
#include "game/event/EventController.h"
#include "game/event/EventDataAccessor.h"
#include "game/event/EventManager.h"
#include "game/event/lua/LuaManager.h"
#include "game/field/PartMapManager.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/gate/CharacterGate.h"
#include "game/gimmick/schedule/CharaScheduleControllerManager.h"
#include "game/mine/MineController.h"
#include "game/mine/MineManager.h"
#include "game/mine/floor/MineElementController.h"
#include "game/ui/title/TitleBGController.h"
#include "game/ui/title/TitleUI.h"
#include "masterdata/EventFlag.h"
#include "masterdata/FastTravel.h"
#include "masterdata/PartMapKeys.h"
#include "masterdata/WeatherParamKeys.h"

#include <algorithm>

using evet::EventManager;
using gimmick::GimmickManager;
using TimeZoneId = TimeScheduleController::TimeZoneId;

namespace {

constexpr int LISTED_FLAGS = 2000;

GameInfo& Game() { return *GameInfo::Instance(); }
EnvironmentManager& Environment() { return *EnvironmentManager::Instance(); }
TimeScheduleController& Clock() { return Environment().TimeSchedule(); }
DebugGameParam& Choices() { return *DebugRoot::Instance()->DebugGameParam(); }
MineManager& Mines() { return *MineManager::Instance(); }

// Includes 0 and excludes the full day: with 24 hours, 23.5 passes and 24 doesn't.
bool IsHour(float hour) { return hour >= 0 && hour < TimeScheduleController::TIME_OF_DAY_HOUR; }

// The villagers find their places for the new time.
template <class Change>
void ChangeTime(Change change) {
	// Out of play the change is dropped silently; callers that also note the value in Choices()
	// still do so.
	if (!debug::IsInPlay()) return;
	change();
	GimmickManager::Instance()->CharaSchedule().OnChangedTime();
}

// The sun's timer starts again, which would end the day, so the hour is put back.
void SetLengthOfDay(float seconds) {
	if (seconds < 1) return;
	ChangeTime([=] {
		// Hour and minute make one fractional hour, 17:30 becoming 17.5. It has to be read before
		// SetTimeOfDaySeconds restarts the timer.
		const float hour =
			float(Clock().Hour()) + float(Clock().Minute()) / TimeScheduleController::TIME_OF_HOUR_MINUTE;
		Clock().SetTimeOfDaySeconds(seconds);
		Clock().SetHour(hour);
	});
}

// Both count from 0. A saved game with a date outside the calendar would be refused.
void SetDate(int32_t month, int32_t day) {
	if (month >= 0 && month < SEASONS && day >= 0 && day < DAYS_IN_SEASON) Game().SetDate(month, day);
}

void ChangeSeason(int index) {
	const auto season = SeasonController::SeasonId(index);
	if (season != Environment().Season().Season()) {
		Environment().Season().DebugChangeSeason(season);
		Choices().SetSeason(season);
	}
	// Runs even if the season stayed the same. The prefab is loaded just to read one switch and
	// then released; the change of textures isn't waited for.
	const auto options = Assets::LoadNow<BootOption>("Prefab/BootOption");
	if (options->EnableEnvironment) GimmickManager::Instance()->ChangeSeasonalTextureOnTitle().Forget();
	Assets::Release(options);
}

void SetFlag(int32_t flag, int32_t value) {
	if (flag >= 0 && flag < EventFlags::S_FLAG_SIZE) Game().SetEventFlag(flag, value);
}

void EndEvent() {
	const auto events = EventManager::Instance();
	if (events->RunningEvent() == 0) return;
	// A Lua event has its script aborted before the event itself is stopped.
	if (events->LoadLuaEvent) Kestle::Lua::LuaManager::Instance()->Abort();
	events->StopEvent();
}

// The gates of the villagers belong to their schedules, which can't do without them.
void DestroyEvents() {
	for (const auto& gate : World::FindAll<gimmick::CharacterGate>()) {
		if (!gate->IsScheduleCtrlChild()) gate->Host().Destroy();
	}
	for (const auto& controller : World::FindAll<evet::EventController>()) controller->Host().Destroy();
}

void TravelTo(FASTTRAVEL::Defs point) {
	if (debug::IsInPlay() && TableAccessor::FastTravel()->Item(point).partmapID)
		PartMapManager::Instance()->RequestFastTravel(point);
}

// Area_001 is number 1. A number without an area does nothing.
void OnSubmitDirectFastTravel(int32_t area) {
	// Number 12 gives the key Area_012. FindKey returns Default for an unknown name, so Default
	// itself can't be reached from here.
	const auto map = PARTMAP::Defs(FindKey<PARTMAP>(Format("Area_{:03}", area), PARTMAP::Default));
	if (map != PARTMAP::Default && debug::IsInPlay()) PartMapManager::Instance()->RequestFastTravel(map, true);
}

void SetAllFastTravel(bool isOpen) {
	for (const FASTTRAVEL& point : *TableAccessor::FastTravel()) {
		if (point.eventFlag != 0) Game().SetEventFlag(point.eventFlag, isOpen);
	}
}

bool IsOnMineFloor() { return Mines().IsCtrlRegistered() && Mines().IsCreatedArea(); }

}

// Time and weather

void DebugMenuConstructorEnvironment::CreateWindow() {
	AddClock();
	AddWeather();
	AddCalendar();
	if (!TitleUI::Instance) return;
	AddInput("TitleTime", 0.0f, [](float hour) {
		if (TitleUI::TitleBGController() && IsHour(hour)) TitleUI::TitleBGController()->SetHour(hour);
	});
}

void DebugMenuConstructorEnvironment::AddClock() {
	AddChoice("TimeZone", debug::EnumNames(TimeZoneId::Night), 0, [](int zone) {
		// Out of play just the second line takes effect: the zone is kept in Choices(), but the
		// clock stays.
		ChangeTime([=] { Clock().SetTimeZone(TimeZoneId(zone)); });
		Choices().SetTimeZone(TimeZoneId(zone));
	});
	AddInput("TimeOfDay", Clock().TimeOfDayTime(), SetLengthOfDay);
	AddInput("SetHour", TimeScheduleController::HOUR_OFFSET, [](float hour) {
		if (!IsHour(hour)) return;
		ChangeTime([=] { Clock().SetHour(hour); });
		// The clock gets the fraction, Choices() just the whole hour: 17.5 is kept there as 17.
		Choices().SetHour(int(hour));
	});
	AddToggle("LockTimeUpdate", Clock().LockUpdateTime(), [](bool isLocked) { Clock().LockUpdateTime(isLocked); });
	AddToggle("IsEnableDayFinish", _context.Root->DispInfo._isEnableDayFinish);
}

void DebugMenuConstructorEnvironment::AddWeather() {
	// The wind callback holds this reference after the method returns, so the controller has to
	// live as long as the page's entries.
	env::WeatherController& weather = Environment().Weather();
	AddToggle("LockWeather", weather.LockWeather);
	AddChoice("Weather", debug::KeyNames<WEATHERPARAM>(), weather.CurrentWeatherParam(), [this](int index) {
		// The index is a position in the list of names, and KeyAt turns it back into the key. The
		// refresh comes last, so that the page shows the state under the new weather.
		debug::ChangeWeather(debug::KeyAt<WEATHERPARAM>(index));
		Choices().SetWeather(debug::KeyAt<WEATHERPARAM>(index));
		RefreshWindow();
	});
	const auto setWind = [&weather](float speed) {
		weather.SetWindSpeed(speed);
		Choices().SetWindSpeed(speed);
	};
	AddSlider("WindSpeed", weather.GetWindSpeed(), 1, 0, setWind, 0.1f);
}

void DebugMenuConstructorEnvironment::AddCalendar() {
	AddChoice("Season", debug::EnumNames(SeasonController::Winter), Environment().Season().Season(), ChangeSeason);
	// Each input takes the other half of the date from the game at that moment, so a new month
	// keeps the day. Typing 0 means the first month.
	AddWholeInput("Month", Game().Date()._month, [](int32_t month) { SetDate(month, Game().Date()._day); });
	AddWholeInput("Day", Game().Date()._day, [](int32_t day) { SetDate(Game().Date()._month, day); });
	AddButton("ResetToday", [] { ChangeTime([] { Clock().ResetCurrentTime(); }); });
	AddButton("FinishToday", [this] {
		if (debug::IsInPlay()) _context.Root->SetIsDoneDayFinish(true);
	});
}

// Events and flags

void DebugMenuConstructorEvent::CreateWindow() {
	AddWholeInput("RunEvent", 0, [this](int32_t id) {
		// Ignores 0, ids whose label is the accessor's text for an invalid one, and input out of
		// play. The comparison depends on that exact text.
		if (id == 0 || evet::EventDataAccessor::GetLabel(id) == "Invalid UID." || !debug::IsInPlay()) return;
		CloseDebugMenu();
		EventManager::Instance()->AddNextEvent(id, nullptr); // It starts as soon as no other runs.
	});
	AddButton("EndEvent", EndEvent);
	AddWholeInput("FlagOn", 0, [](int32_t flag) { SetFlag(flag, 1); });
	AddWholeInput("FlagOff", 0, [](int32_t flag) { SetFlag(flag, 0); });
	AddButton("DestroyEvent", DestroyEvents);
}

void DebugMenuConstructorEventFlag::CreateWindow() {
	const auto nameOf = [](int32_t flag) { return TableAccessor::EventFlag()->Item(flag).name; };
	Options ranges, flags;
	for (int first = 1; first <= LISTED_FLAGS; first += _dispRange)
		ranges.push_back(Format("Flag {}-{}", first, first + _dispRange - 1));
	// For _rollCount 3 this runs from flag 301 to 400; FlagAt(100) is 401 and ends it.
	for (int32_t flag = FlagAt(0); flag < FlagAt(_dispRange); flag++)
		flags.push_back(Format("{} : {} : {}", flag, Game().GetEventFlagInt(flag), nameOf(flag)));

	// With _rollCount 3 and _labelIndex 10 this is flag 311. The callback takes a copy of the
	// number, so it writes to the flag that its label shows.
	const int32_t flag = FlagAt(_labelIndex);
	AddDropdown("Flag範囲", ranges, _rollCount, [this](int index) { Choose(_rollCount, index); });
	AddDropdown("EventFlag : Count : Name", flags, _labelIndex, [this](int index) { Choose(_labelIndex, index); });
	AddWholeInput(Format("{} : {}", flag, nameOf(flag)), Game().GetEventFlagInt(flag), [=, this](int32_t value) {
		SetFlag(flag, value);
		RefreshWindow();
	});
}

void DebugMenuConstructorEventFlag::Choose(int& choice, int value) {
	// The new value is stored first and the old one compared, so the page is rebuilt just for a
	// real change. A new range keeps the label index: from flag 11, choosing 301-400 leads to flag
	// 311.
	if (std::exchange(choice, value) != value) RefreshWindow();
}

// Places

void DebugMenuConstructorFastTravel::CreateWindow() {
	const auto points = TableAccessor::FastTravel();
	AddChoice("ドロップダウン", debug::NamesOf(*points, [](const FASTTRAVEL& point) { return point.debug_name; }), 1,
			  [points](int row) { TravelTo(points->GetDataFromIndex(row).uid); });
	AddWholeInput("Area", 1, OnSubmitDirectFastTravel);
	AddButton("CloseAllFastTravel", CloseAllFastTravel);
	AddButton("OpenAllFastTravel", OpenAllFastTravel);
}

void DebugMenuConstructorFastTravel::OpenAllFastTravel() { SetAllFastTravel(true); }
void DebugMenuConstructorFastTravel::CloseAllFastTravel() { SetAllFastTravel(false); }

void DebugMenuConstructorSceneChange::CreateWindow() {
	const std::vector<scene::SceneCue> cues = _context.SceneManager->GetSceneList();
	// If the current scene isn't in the list, the first one is selected. The callback keeps its
	// own copy of the cues, so the index fits the list on the page.
	const auto current = std::ranges::find(cues, _context.SceneManager->GetCurrentSceneName());
	AddChoice("シーン一覧", debug::NamesOf(cues, [](const scene::SceneCue& cue) { return cue.Value(); }),
			  current == cues.end() ? 0 : int(current - cues.begin()), [=, this](int index) {
				  CloseDebugMenu();
				  _context.SceneManager->LoadScene(cues[index]);
			  });
}

void DebugMenuConstructorMine::CreateWindow() {
	if (IsOnMineFloor()) return AddFloorEntries();
	AddButton("鉱山に移動する", [this] {
		TravelTo(FASTTRAVEL::EnterMine);
		CloseDebugMenu();
	});
}

// The player may have left the mine since the page was built.
void DebugMenuConstructorMine::AddFloorEntries() {
	// Wraps a callback so that it checks for the floor at the moment of use. The argument pack
	// lets one wrapper serve buttons, numbers and toggles.
	const auto onFloor = [](auto act) {
		return [act](auto... args) {
			if (IsOnMineFloor()) act(args...);
		};
	};
	// Gives the values shown at first; the callbacks ask the manager for the control anew when
	// they run.
	const Ref<IMineControllDebug> mine = Mines().DebugControl();
	AddButton("鉱山再生成", onFloor([] { Mines().StartCreateNextAreaTask(false); }));
	AddButton("鉱山再生成(階層移動しない)", onFloor([] { Mines().StartCreateNextAreaTaskDebug(false); }));
	// Input of 0 or less leads to floor 1. The change isn't waited for, and the page closes
	// because its values belong to the old floor.
	AddWholeInput("階層選択", mine->CurrentFloor(), onFloor([this](int32_t floor) {
					  Mines().DebugControl()->SetFloorNum(Max(floor, 1)).Forget();
					  CloseThisWindow();
				  }));
	AddButton("解放フラグ", [] {
		for (const auto flag : {EVENTFLAG::Flag_68, EVENTFLAG::Flag_67}) SetFlag(flag, 1);
	});
	AddToggle("PitHole_Default_Appear", Mines().DEBUG_DefaultHoleAppear(),
			  {&Mines(), &MineManager::DEBUG_SetHoleAppear});
	AddToggle("ModelViewMode", Mines().DEBUG_ModelViewMode(), {&Mines(), &MineManager::DEBUG_SetModelViewMode});
	AddButton("落石開始", onFloor([this] {
				  CloseDebugMenu();
				  Mines().DebugControl()->StartStoneFall();
			  }));
	AddToggle("100%落石", mine->Debug_FallStone_Max,
			  onFloor([](bool isOn) { Mines().DebugControl()->Debug_FallStone_Max = isOn; }));
	AddSlider("障害物:壁に寄せる距離", Mines().ObstacleSlideValue(), 1, 0,
			  {&Mines(), &MineManager::DebugObstacleSlideValueSet}, 0.1f);
	AddToggle("HoleDebugView", MineElementController::HoleDebugView);
	AddToggle("HoleDebugEvent", MineElementController::HoleDebugEvent);
}
