/*
 * Runs the game's clock and the surroundings that depend on it, frame by frame. ExternalUpdate
 * moves the weather, the areas, the effects and the air, and ExternalLateUpdate then advances the
 * time and hands the minutes passed to the machines. When the clock runs over, the state changes
 * from Ingame to FinishToday, which holds the surroundings still until QueueDayEnd finds nothing
 * in the way and queues the event for the day's end. The state, the mask of clock locks and the
 * flag for a running day end are shared with the steps of that end. StartIngame opens play, and
 * GoEndroll and GoTitle lead out of it.
 */
#include "game/environment/EnvironmentManager.h"

#include "engine/assets/Assets.h"
#include "engine/base/Time.h"
#include "game/core/debug/IDebugRoot.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentParam.h"
#include "game/environment/weather/AirFlowController.h"
#include "game/environment/weather/ClimateAreaChecker.h"
#include "game/environment/weather/EnvironmentEffectController.h"
#include "game/environment/weather/LocalAreaChecker.h"
#include "game/environment/weather/WeatherController.h"
#include "game/event/EventManager.h"
#include "game/event/MorningEventList.h"
#include "game/field/PartMapManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/production/CookingInfo.h"
#include "game/production/FeedingInfo.h"
#include "game/production/HomeCraftInfo.h"
#include "game/ui/UIUtil.h"
#include "masterdata/EventFlag.h"
#include "masterdata/EventList.h"
#include "masterdata/MoonParam.h"

COMPONENT(EnvironmentManager)

EnvironmentManager::EnvironmentManager()
	: _morningEv(std::make_unique<evet::MorningEventList>()),
	  _weatherController(std::make_unique<env::WeatherController>()),
	  _airFlowController(std::make_unique<env::AirFlowController>()),
	  _climateAreaChecker(std::make_unique<env::ClimateAreaChecker>()),
	  _localAreaChecker(std::make_unique<env::LocalAreaChecker>()),
	  _envEffController(std::make_unique<env::EnvironmentEffectController>()) {}

EnvironmentManager::~EnvironmentManager() = default;

void EnvironmentManager::OnCreate() {
	SingletonBehaviour::OnCreate();
	// A second copy of this component isn't the instance and gets no parameters, so its _envParam
	// stays empty.
	if (Instance() == this) InitWeatherController();
}

void EnvironmentManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::Normal, UpdatePriority::InValid, UpdatePriority::Normal);
}

void EnvironmentManager::SetUpdateType() { SetValidUpdateType(ValidUpdateType::Event); }

void EnvironmentManager::InitWeatherController() {
	// The asset stays loaded, since the copy shares its particles.
	const auto asset = Assets::LoadNow<::EnvironmentParam>("Environment_Light/EnvironmentParamData");
	// From the second call on, as after GoEndroll, the values are overwritten in the same object,
	// so references handed out by EnvironmentParam() stay valid. The asset can then be released.
	if (_envParam) {
		_envParam->ResetParamByLoadedAssets(*asset);
		Assets::Release(asset);
	} else {
		_envParam.reset(DataAsset::CopyOf(*asset));
	}
	_weatherController->Initialize(*_envParam);
	_envEffController->Initialize(*_envParam);
	_airFlowController->Initialize(*_envParam);
}

// The frame

void EnvironmentManager::ExternalUpdate(float) {
	if (_state == State::FinishToday) return;
	_weatherController->Update();
	// The areas depend on the player's place and are checked only in play, while weather, effects
	// and air also move outside it.
	if (_state == State::Ingame) {
		_climateAreaChecker->Update();
		_localAreaChecker->Update();
	}
	_envEffController->Update();
	_airFlowController->Update();
}

void EnvironmentManager::ExternalLateUpdate(float) {
	if (_state == State::Ingame) {
		RunClock();
	} else if (_state == State::FinishToday) {
		// The schedule still gets its update, but with no time passing, so the clock stands while
		// the day waits for its end.
		_timeSchedule.LateUpdate(0);
		QueueDayEnd();
	}
}

void EnvironmentManager::RunClock() {
	// Asked before the update, and the schedule is updated even when locked. Only the day's end
	// and the machines are skipped then.
	const bool runs = IsActiveTimeSchedule();
	const TimeInfo before = GameInfo::Instance()->Time();
	_timeSchedule.LateUpdate(Time::Delta());
	if (!runs) return;
	if (CanFinishToday()) {
		// Tells SetWakeUp that the player was still up when the day ran out. From the next frame
		// on, the state leads to QueueDayEnd instead of here.
		_isAllNight = true;
		_state = State::FinishToday;
	}
	const TimeInfo now = GameInfo::Instance()->Time();
	// A smaller hour means that midnight has passed: from 23:59 to 0:01 the difference is 1 - 1439
	// = -1438, and the added day makes it 2 minutes.
	RunMachines(now - before + (now._hour < before._hour ? MINUTES_IN_DAY : 0));
}

void EnvironmentManager::RunMachines(int32_t minutes) {
	GameInfo& game = *GameInfo::Instance();
	game.CookingInfo().TimeElapsed(float(minutes));
	game.HomeCraftInfo().TimeElapsed(float(minutes));
	game.FeedingInfo().TimeElapsed(float(minutes));
}

bool EnvironmentManager::CanFinishToday() const {
	const IDebugRoot& debug = *IDebugRoot::Instance();
	// A request from the debug root ends the day whatever the time. Its other switch ends it at
	// any time before StartTime. Otherwise the day is over when the clock has fallen below its
	// previous value, as from 23:59 to 0:00.
	if (debug.IsDoneDayFinish()) return true;
	if (debug.IsEnableDayFinish()) return GameInfo::Instance()->Time() < TimeScheduleController::StartTime;
	return _timeSchedule.CurrentTime() < _timeSchedule.PreviousTime();
}

void EnvironmentManager::QueueDayEnd() {
	evet::EventManager& events = *evet::EventManager::Instance();
	// Any of these only puts the end off: the state stays FinishToday, and the next frame tries
	// again.
	if (_isRunningOneDayFinishTask || IsBlockingDayFinish || UIUtil::IsShowingMenu() || events.EventIsRunning() ||
		PartMapManager::Instance()->IsRunning()) {
		return;
	}
	IDebugRoot::Instance()->SetIsDoneDayFinish(false);
	// Raised here and not when the event starts, since the frames in between would each queue
	// another end.
	_isRunningOneDayFinishTask = true;
	events.AddNextEvent(EVENTLIST::OnDayFinish, &Host());
}

// The clock

void EnvironmentManager::SetActiveTimeElapsed(TimeLockId id, bool flag) {
	if (flag) {
		// With UI (4) and Self (8) set the mask is 12; giving back UI leaves 8, and the clock
		// still stands. A lock set twice is gone after being given back once.
		_isActiveTimeSchedule &= ~int32_t(id);
	} else {
		_isActiveTimeSchedule |= int32_t(id);
	}
}

bool EnvironmentManager::IsLockedTimeSchedule() const { return GameInfo::Instance()->GetEventFlag(EVENTFLAG::Flag_12); }

void EnvironmentManager::AdvanceCurrentTime(int32_t hours, int32_t minutes) {
	_timeSchedule.AdvanceCurrentTime(hours, minutes);
	// A jump past the day's end starts it at once, without the checks of QueueDayEnd.
	if (CanFinishToday()) FinishToday();
}

// The light

void EnvironmentManager::UpdateMoonParam() {
	const GameTime now = GameInfo::Instance()->GameTime();
	// The hours before the morning still belong to the night that began on the day before, and so
	// does their moon.
	const bool isLastNight = _envParam->_morningEndTime > float(now._time._hour);
	// Adding a season less one day steps back by one without going below zero. If a season had 30
	// days, day 5 would give 34 % 30 = 4, and day 0 would give 29.
	const int32_t day = (now._date._day + (isLastNight ? DAYS_IN_SEASON - 1 : 0)) % DAYS_IN_SEASON;
	_envParam->_offTheMoon = TableAccessor::MoonParam()->value(MOONPARAM::Default, day);
}

void EnvironmentManager::ChangeBustUpLight(bool active) { _envParam->_bustupLight = active; }
void EnvironmentManager::ChangeResultLighting(bool active) { _envParam->_resultLighting = active; }

// Where the player is

void EnvironmentManager::RegisterPlayer(Ref<SceneObject> playerObject) {
	_climateAreaChecker->Initialize(playerObject);
	_localAreaChecker->Initialize(playerObject);
}

void EnvironmentManager::RegisterClimateArea(Ref<ClimateAreaWall> wall) { _climateAreaChecker->RegisterArea(wall); }
void EnvironmentManager::UnregisterClimateArea(Ref<ClimateAreaWall> wall) { _climateAreaChecker->UnregisterArea(wall); }
void EnvironmentManager::RegisterArea(Ref<LocalAreaWall> wall) { _localAreaChecker->RegisterArea(wall); }
void EnvironmentManager::UnregisterArea(Ref<LocalAreaWall> wall) { _localAreaChecker->UnregisterArea(wall); }
void EnvironmentManager::RequestCheckArea(Ref<LocalAreaWall> wall) { _localAreaChecker->RequestCheckArea(wall); }

// Into play and out of it

void EnvironmentManager::StartIngame() {
	// Every door leads here, and a day that ran out on the doorstep must still end.
	if (_state != State::FinishToday) _state = State::Ingame;
	_timeSchedule.StartIngame();
	UpdateMoonParam();
}

void EnvironmentManager::OnLoadFinished() {
	_timeSchedule.OnLoadFinished();
	_seasonController.OnLoadFinished();
}

void EnvironmentManager::OnBeforeRequestFastTravel() {
	PartMapManager& maps = *PartMapManager::Instance();
	// Subscribed for one journey: each of the two callbacks takes itself off when it is called, so
	// this has to be called before every travel that needs them.
	maps.FinishedFastTravelCallback.Subscribe({this, &EnvironmentManager::FinishedFastTravelCallback});
	maps.FinishedFastTravelCallbackAfterFade.Subscribe(
		{this, &EnvironmentManager::FinishedFastTravelCallbackAfterFade});
}

void EnvironmentManager::FinishedFastTravelCallback() {
	PartMapManager::Instance()->FinishedFastTravelCallback.Unsubscribe(
		{this, &EnvironmentManager::FinishedFastTravelCallback});
	_timeSchedule.FinishedFastTravelCallback();
	_climateAreaChecker->FinishedFastTravelCallback();
}

void EnvironmentManager::FinishedFastTravelCallbackAfterFade() {
	PartMapManager::Instance()->FinishedFastTravelCallbackAfterFade.Unsubscribe(
		{this, &EnvironmentManager::FinishedFastTravelCallbackAfterFade});
	GameInfo::Instance()->SleepOnBed = false;
}

void EnvironmentManager::GoEndroll() {
	_weatherController->GoTitle();
	// Writes the loaded values over whatever the game has changed in the parameters, and
	// initializes the controllers with them again.
	InitWeatherController();
	_climateAreaChecker->GoTitle();
	_localAreaChecker->GoTitle();
	_isBreakDown = false;
	_isAllNight = false;
	// FinishedOneDay looks for this state after the way home and then leaves out the sounds and
	// the morning.
	_state = State::OutGame;
}

void EnvironmentManager::GoTitle() {
	GoEndroll();
	_seasonController.GoTitle();

	// Nothing of the game that was left may stop the next one's clock. Windows give back their own locks.
	_timeSchedule.GoTitle();
	for (TimeLockId lock : {TimeLockId::Event, TimeLockId::FastTravel, TimeLockId::Self})
		SetActiveTimeElapsed(lock, true);
	_isRunningOneDayFinishTask = false;
	IsBlockingDayFinish = false;
	_sleepSaveFlag = false;
	_isSleep = false;
	// These were waiting for a save in the game that was left, and mustn't be called in the next
	// one.
	_onAfterSleep.Clear();
}

void EnvironmentManager::OnDisplayInfo() const {
	_timeSchedule.OnDisplayInfo();
	_localAreaChecker->OnDisplayInfo();
}
