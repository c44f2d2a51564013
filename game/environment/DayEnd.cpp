// The environment manager's end of the day: the night passes behind a black screen, and its results are shown.
// A step that fails is logged and the others go on, since the player needs a morning whatever happens.

#include "engine/base/Failure.h"
#include "game/chara/family/ChildInfo.h"
#include "game/chara/family/FamilyManager.h"
#include "game/core/debug/IDebugRoot.h"
#include "game/core/save/SaveDataManager.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/weather/LocalAreaChecker.h"
#include "game/environment/weather/WeatherController.h"
#include "game/event/EventManager.h"
#include "game/event/talk/AutoTalkManager.h"
#include "game/field/PartMapManager.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/GimmickUtil.h"
#include "game/gimmick/drop/DropIconItemManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"
#include "game/player/PlayerManager.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/map/WorldMapManager.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "masterdata/ActionStateId.h"
#include "masterdata/EVENTCONDITIONTYPE.h"
#include "masterdata/EventFlag.h"
#include "masterdata/EventList.h"
#include "masterdata/GameParameter.h"
#include "masterdata/NpcGeneratorParam.h"
#include "masterdata/SoundFile.h"

namespace {

constexpr const char* DAY_END = "the day's end";

// Sets a flag for the length of a scope, if asked to.
auto RaiseIf(bool isAsked, bool& flag) {
	if (isAsked) flag = true;
	// The flag is held by reference and has to outlive the returned guard. If nothing was asked,
	// the guard leaves the flag alone, so that a mark raised by an outer caller survives.
	return Finally([isAsked, &flag] {
		if (isAsked) flag = false;
	});
}

}

// The whole day end

Task<> EnvironmentManager::FinishedOneDay() {
	// QueueDayEnd has raised this flag already when the day ends through its event, but
	// FinishToday comes here directly. While it is up, QueueDayEnd queues no second end.
	_isRunningOneDayFinishTask = true;
	SetActiveTimeElapsed(TimeLockId::Self, false);
	// Runs on every way out, also after a failure or the early return below. The state goes back
	// to Ingame only from FinishToday, since a way home that ended at the title has set OutGame,
	// and that must stay.
	const Finally ended([&] {
		SetActiveTimeElapsed(TimeLockId::Self, true);
		_isRunningOneDayFinishTask = false;
		_weatherController->LockPlayWeatherSe = false;
		if (_state == State::FinishToday) _state = State::Ingame;
	});

	SoundManager::Instance()->FadeOutBGM();
	co_await FadeOutDay();
	// With the sleep-save flag set the night isn't passed here, because FinishedOneDayImpl is then
	// run as a half of its own before the save.
	if (!_sleepSaveFlag) co_await FailAlone(DAY_END, FinishedOneDayImpl(false));
	co_await FailAlone(DAY_END, OpenResultDialog());
	if (_isBreakDown || IDebugRoot::Instance()->IsEnableDayFinish()) co_await BringPlayerHome();
	if (_state == State::OutGame) co_return; // the way home has ended at the title
	ResumeSounds();
	CheckMorningEvent();
}

Task<> EnvironmentManager::FadeOutDay() {
	co_await AlwaysOnDisplayUIContainer::FadeManager().PlayBlackFadeSimple(DURATION, FadeType::Out);
	// The lock outlasts this function. ResumeSounds, the guard in FinishedOneDay or the half after
	// the save takes it off.
	_weatherController->LockPlayWeatherSe = true;
	_weatherController->StopWeatherSe();
}

Task<> EnvironmentManager::BringPlayerHome() {
	PartMapManager& maps = *PartMapManager::Instance();
	const FASTTRAVEL::Defs home = gimmick::GimmickUtil::GetIntoHomeFastTravelIDFromHome();
	// What counts is the part map: a player who is anywhere on the map of the home's travel point
	// stays where they are.
	if (TableAccessor::FastTravel()->Item(home).partmapID == maps.CurrentPlayerPartMapId()) co_return;
	ILoadingScreen& loading = AlwaysOnDisplayUIContainer::LoadingScreen();
	// The loading screen's fade stays locked for the whole journey and is given back only when the
	// map manager has come to rest.
	loading.SetLoadingFadeLock(true);
	loading.SetLoadingType(ILoadingScreen::LoadingType::Def);
	loading.SetTipsId(TIPSDIALOGPARAM::None);
	maps.RequestFastTravel(home);
	co_await Until([&] { return !maps.IsRunning(); });
	loading.SetLoadingFadeLock(false);
}

void EnvironmentManager::ResumeSounds() {
	// The lock goes first, as the weather's sounds are started again below. They return only on a
	// field map; elsewhere a locked BGM is restarted, and without that lock BGM_001 fades in.
	_weatherController->LockPlayWeatherSe = false;
	if (PartMapManager::Instance()->IsFieldMap()) {
		_localAreaChecker->ResetToFieldBGM();
		_weatherController->StartWeatherSe();
	} else if (GameInfo::Instance()->LockBGM) {
		SoundManager::Instance()->RestartBGM();
	} else {
		SoundManager::Instance()->FadeInBGM(SOUNDFILE::BGM_001);
	}
}

// The night

Task<> EnvironmentManager::FinishedOneDayImpl(bool switchTaskFlag) {
	// FinishedOneDay passes false, since it has raised the flag itself and still has the results
	// to show. With true, the flag would fall at the end of the night, and QueueDayEnd could queue
	// the same day's end again while the state is FinishToday.
	const auto running = RaiseIf(switchTaskFlag, _isRunningOneDayFinishTask);
	const Finally ended([&] {
		// Before a save the season's flag stays up, and FinishedOneDayAfterSleepImpl lowers it.
		// The all-night mark has been used by SetWakeUp by now and mustn't reach the next day.
		if (!_sleepSaveFlag) _seasonController.ChangeSeasonFlag = false;
		_isAllNight = false;
	});
	co_await FailAlone(DAY_END, LetPlayerRest());

	GameInfo& game = *GameInfo::Instance();
	// Copied before MoveToMorning changes the clock: the hour chooses how the player wakes, and
	// the whole time is the start of the span for which the machines run.
	const GameTime evening = game.GameTime();
	const WakeUp wakeUp = SetWakeUp(_isBreakDown, _isAllNight, game.ChildInfo().CheckNightCry(), evening._time._hour);
	MoveToMorning(wakeUp.startHour);
	// The cast cuts off the fraction: a rate of 0.5 with a maximum of 75 gives 37.
	game.PlayerInfo().SetHp(int32_t(wakeUp.rate * float(game.PlayerInfo().MaxHp())));

	co_await UpdateWorldOvernight();
	RunMachines(MinutesOfNight(evening, game.GameTime()));
}

// The years aren't compared, since the calendar's last one comes again.
int32_t EnvironmentManager::MinutesOfNight(GameTime evening, GameTime morning) {
	// From 23:00 to 6:00 on the next date the difference is 360 - 1380 = -1020, and the added day
	// makes it 420 minutes. From 1:00 to 6:00 on one date it is 300, with nothing added.
	return morning._time - evening._time + (morning._date != evening._date ? MINUTES_IN_DAY : 0);
}

Task<> EnvironmentManager::LetPlayerRest() {
	PlayerManager& players = *PlayerManager::Instance();
	// Without a player only this step is left out; the hot spring is still checked.
	if (const Ref<chara::Player> player = players.Player()) co_await player->OnDayFinished();
	co_await players.CheckHotSpring();
}

EnvironmentManager::WakeUp EnvironmentManager::SetWakeUp(bool isBreakDown, bool isAllNight, bool nightCry,
														 int32_t finishedHour) {
	// The first case that fits wins, so a breakdown outranks a night without sleep, and both
	// outrank the hour. Hour 23 takes WakeUpParam_3, while every hour below 21, those after
	// midnight included, takes WakeUpParam_6. The same row gives the stamina and the hour of
	// waking.
	const GAMEPARAMETER::Defs row = isBreakDown          ? GAMEPARAMETER::WakeUpParam_1
									: isAllNight         ? GAMEPARAMETER::WakeUpParam_2
									: finishedHour > 22  ? GAMEPARAMETER::WakeUpParam_3
									: finishedHour == 22 ? GAMEPARAMETER::WakeUpParam_4
									: finishedHour == 21 ? GAMEPARAMETER::WakeUpParam_5
														 : GAMEPARAMETER::WakeUpParam_6;
	const auto parameters = TableAccessor::GameParameter();
	const float rate = parameters->float_param(row);
	// A night cry can only lower the rate: with a limit of 0.5, a rate of 0.8 becomes 0.5 and one
	// of 0.3 stays. The hour isn't touched by it.
	return {nightCry ? Min(rate, parameters->float_param(GAMEPARAMETER::WakeUpNightCry)) : rate,
			parameters->int_param(row)};
}

void EnvironmentManager::MoveToMorning(int32_t startHour) {
	// Kept for the half after the save, which sets the clock to this hour. With the sleep-save
	// flag, SetCurrentTime isn't called here.
	_tempStartHour = startHour;
	if (_sleepSaveFlag) {
		_timeSchedule.OnDayFinishedWithSave(startHour);
	} else {
		_timeSchedule.OnDayFinished();
		_timeSchedule.SetCurrentTime(startHour, 0);
	}
	_weatherController->DecideTodayWeather();
	_seasonController.CheckSeasonChange();
}

Task<> EnvironmentManager::UpdateWorldOvernight() {
	const auto gimmicks = gimmick::GimmickManager::Instance();
	_onFinishedOneDay();
	GameInfo::Instance()->OnDayFinished();
	DropIconItemManager::Instance()->OnDayFinished();
	gimmicks->OnDayFinishedPre();
	SetFlagNpcIsInVillage();
	// These steps touch the loaded map. When a save follows, they wait for
	// FinishedOneDayAfterSleepImpl, which makes up for them once the file is written.
	if (!_sleepSaveFlag) {
		co_await PartMapManager::Instance()->OnDayFinished();
		gimmicks->OnDayFinishedLater();
		WorldMapManager::Instance()->RefreshPlacementCondition();
	}
	UIManager::Instance()->OnDayFinished();
	chara::FamilyManager::Instance()->OnDayFinished();
	ui::AutoTalkManager::Instance()->UpdateAutoTalkCondition();
}

// The flag is cleared on the weekdays that the traveller's generators name, and set on the others.
void EnvironmentManager::SetFlagNpcIsInVillage() {
	GameInfo& game = *GameInfo::Instance();
	bool isNamed = false;
	// Counts through the ids, so the four rows must stay consecutive in the enum. One matching
	// weekday in any of them is enough.
	for (int32_t row = NPCGENERATORPARAM::NpcGen_unq_13_01_01; row <= NPCGENERATORPARAM::NpcGen_unq_13_01_04; row++) {
		for (const auto& condition : TableAccessor::NpcGeneratorParam()->Item(row).condition) {
			isNamed |= condition.type == EVENTCONDITIONTYPE::Week && condition.param0 == game.Date().DayOfWeek();
		}
	}
	game.SetEventFlag(EVENTFLAG::Flag_610, !isNamed);
}

// After the save

Task<> EnvironmentManager::FinishedOneDayAfterSleepImpl(bool switchTaskFlag) {
	GameInfo& game = *GameInfo::Instance();
	{
		const auto running = RaiseIf(switchTaskFlag, _isRunningOneDayFinishTask);
		co_await FadeOutDay();
		co_await FailAlone(DAY_END, OpenResultDialog());
		_timeSchedule.SetCurrentTime(_tempStartHour, 0);
		// The maps and gimmicks move on to the new day only when no save or load is under way.
		co_await Until([] { return !SaveDataManager::Instance()->IsSavingOrLoading(); });
		co_await PartMapManager::Instance()->OnDayFinished();
		FailAlone(DAY_END, [] {
			gimmick::GimmickManager::Instance()->OnDayFinishedLater();
			UIManager::Instance()->OnDayFinished();
			WorldMapManager::Instance()->RefreshPlacementCondition();
		});
		_weatherController->LockPlayWeatherSe = false;
		_onAfterSleep();
		// Emptied after the call, so that a callback serves one sleep and has to be registered
		// again for the next.
		_onAfterSleep.Clear();
	}
	CheckMorningEvent();
	_seasonController.ChangeSeasonFlag = false;
	game.SleepOnBed = false;
	if (_state == State::FinishToday) _state = State::Ingame; // the day ran out as the player lay down, and ends once
}

// The morning

bool EnvironmentManager::CheckMorningEvent() {
	// Only queues the announcement, which comes after the running event; the result is true in
	// every case.
	evet::EventManager::Instance()->AddEventAfterEventEnd(EVENTLIST::MorningAnnounce);
	return true;
}

Task<> EnvironmentManager::PlayMorningAction() {
	const Ref<chara::Player> player = PlayerManager::Instance()->Player();
	if (!player) co_return;
	player->ChangeState(ACTIONSTATEID::WakeUp);
	// The player is tested again at each check, so the wait also ends if they vanish during the
	// action.
	co_await Until([=] { return !player || player->IsActionEnd(); });
}
