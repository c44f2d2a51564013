/*
 * Carries out a day's deeds in the running game and waits for each to end, so that a test can go
 * on with settled state. Work, sleep and loading each start something that runs over many frames,
 * then poll the game until it's over. Travel and loading both end in the same wait for arrival.
 */
#include "tests/farm/Farmer.h"

#include "game/core/save/SaveDataManager.h"
#include "game/environment/EnvironmentManager.h"
#include "game/event/EventManager.h"
#include "game/field/PartMapManager.h"
#include "game/gimmick/GimmickUtil.h"
#include "game/ui/hud/SelectBar.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "game/ui/overlay/FadeManager.h"
#include "game/ui/title/options/OptionMenuManager.h"
#include "masterdata/AreaType.h"
#include "masterdata/FastTravelKeys.h"

Farmer::Farmer(const std::string& words) : PlayedGame(FieldStart::Parse("Ft_my_house_01," + words)) { Seconds(0.5f); }

bool Farmer::IsWorking() { return evet::EventManager::Instance()->EventIsRunning(); }

void Farmer::Work(Vector3 place, float reach) {
	Use(place, reach);
	// Without this wait, FinishWork() could find nothing running yet and return at once.
	WaitUntil("the work begins", IsWorking, 10);
	FinishWork();
}

void Farmer::FinishWork() {
	const SelectBar& bar = UIIngame::Instance()->SelectBar();
	const auto isChoosing = [&] { return bar.CurrentState() == SelectBar::State::Selecting; };
	// Work may stop halfway to ask for a seed, so this wait ends on either. The next one sees the
	// work through.
	WaitUntil("the work ends", [&] { return !IsWorking() || isChoosing(); });
	if (isChoosing()) {
		Seconds(0.3f);
		if (GetDevice() == Device::Touch)
			Tap("Carousel/Shown/List/Frame");
		else
			Confirm();
	}
	WaitUntil("the work ends", [] { return !IsWorking(); });
	Frames(2);
}

void Farmer::Sleep(WEATHERID::Defs tomorrow) {
	EnvironmentManager& environment = *EnvironmentManager::Instance();
	PartMapManager::Instance()->RequestFastTravel(gimmick::GimmickUtil::GetIntoHomeFastTravelIDFromHome());
	AwaitArrival();
	// The weather is fixed before the day ends, so that it's in place when the next day is made.
	Game().RegisterFixedWeather(1, AREATYPE::Default, tomorrow);
	const int today = Game().Date()._day;
	environment.FinishToday();
	const auto isUp = [&] {
		return Game().Date()._day != today && !environment.IsRunningOnDayFinishTask() && !IsWorking() &&
			   !AlwaysOnDisplayUIContainer::FadeManager().IsBlackout();
	};
	// Each try gives the morning a second, then confirms whatever may be waiting for a key.
	for (int tries = 0; tries < 40 && !Within(1, isUp); tries++) Confirm();
	Expect("the next day has begun", isUp());
	PartMapManager::Instance()->RequestFastTravel(FASTTRAVEL::Ft_my_house_01);
	AwaitArrival();
}

void Farmer::SaveAndLoad() {
	SaveDataManager& saves = *SaveDataManager::Instance();
	const auto isDone = [&] { return !saves.IsSavingOrLoading(); };
	saves.SaveGameData();
	WaitUntil("it is saved", isDone);
	saves.LoadGameData();
	WaitUntil("it is loaded", isDone);
	Expect("all went well", !saves.HasFailed());
	OptionMenuManager::Instance()->DebugLoadFinished();
	Seconds(2);
	AwaitArrival();
}

void Farmer::AwaitArrival() {
	// The frames give a request time to start, or the wait could end before the journey has begun.
	Frames(2);
	WaitUntil("the player has arrived", [] { return !PartMapManager::Instance()->IsRunning(); });
	Seconds(0.5f);
}
