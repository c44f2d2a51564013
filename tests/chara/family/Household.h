/*
 * Wraps a played game in the steps that family tests share: travelling, sleeping, reading through
 * scenes, saving and starting a family. The static accessors go to the game's singletons, so
 * conditions can use them without capturing the Household. IsIdle is the common measure of a
 * finished scene: SitThrough presses on until it holds, and the night ends in SitThrough too.
 * Saving and starting a family both end with a Travel to Ft_my_room_03.
 */
#pragma once

#include "game/chara/family/ChildInfo.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/chara/npc/NpcInfo.h"
#include "game/core/save/SaveDataManager.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/event/EventManager.h"
#include "game/field/PartMapManager.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/schedule/CharaScheduleControllerManager.h"
#include "game/items/ItemInfo.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"
#include "game/player/PlayerManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "masterdata/AreaType.h"
#include "masterdata/FastTravel.h"
#include "masterdata/ItemParam.h"
#include "tests/FreshSaves.h"
#include "tests/PlayedGame.h"

#include <gtest/gtest.h>

// A game with the largest house, and a player who sits through scenes, sleeps, saves and loads.
class Household : FreshSaves, public PlayedGame {
public:
	using Phase = chara::ChildInfo::ChildPhase;

	// The caller's words come first and the house flags are appended, so they must begin with a
	// place, as in "Ft_house_06,flag=708". FreshSaves is the first base and is therefore set up
	// before the game starts.
	explicit Household(const std::string& words)
		: PlayedGame(FieldStart::Parse(words + ",flag=201,flag=321,flag=322,flag=323,flag=355")) {}

	static GameInfo& Game() { return *GameInfo::Instance(); }
	static chara::ChildInfo& Child() { return Game().ChildInfo(); }
	static evet::EventManager& Events() { return *evet::EventManager::Instance(); }
	// A queued event counts as busy, since between two scenes none is running for a moment. So do
	// a change of map, a black screen and the ending roll, which can outlast the event itself.
	static bool IsIdle() {
		return !Events().EventIsRunning() && !Events().HasNextEvent() && !PartMapManager::Instance()->IsRunning() &&
			   !AlwaysOnDisplayUIContainer::FadeManager().IsBlackout() && !Shows("Endroll");
	}
	static void SetClock(int hour, int minute = 0) {
		EnvironmentManager::Instance()->TimeSchedule().SetCurrentTime(hour, minute);
	}
	static void Give(ITEMPARAM::Defs item, int32_t count) {
		int32_t overflow = 0;
		Game().ItemInfo().AddHaveItem(item, count, overflow);
	}

	// Reads on, and gives the first answer to every question.
	void SitThrough() {
		// Reads on with the pad whatever device the test uses, and puts the old one back before
		// the check at the end.
		const Device device = GetDevice();
		SetDevice(Device::Pad);
		// Gives up after 300 tries of 0.4 seconds, about two minutes of waiting, so a scene that
		// hangs fails instead of blocking the run.
		for (int tries = 0; tries < 300 && !Within(0.4f, IsIdle); tries++) {
			if (Shows("InputFieldDialog"))
				Choose("OK");
			else
				Confirm();
		}
		SetDevice(device);
		Expect("the scene is over", IsIdle());
	}

	void Travel(FASTTRAVEL::Defs to) {
		PartMapManager::Instance()->RequestFastTravel(to);
		WaitUntil("the player arrives", [] { return !PartMapManager::Instance()->IsRunning(); });
		Frames(10);
	}

	// Ends the day where the player stands, and plays the morning.
	void Sleep() {
		Game().RegisterFixedWeather(1, AREATYPE::Default, WEATHERID::Sunny);
		SetClock(20);
		// Read before the day ends, as it is what the change of date is measured against. The
		// ending of the day isn't awaited here, but SitThroughTheNight watches for its result.
		const int32_t today = Game().Date()._day;
		EnvironmentManager::Instance()->FinishedOneDay().Forget();
		SitThroughTheNight(today);
	}

	void SitThroughTheNight(int32_t today) {
		// Compares for a difference and not for a later day, because the day number falls when a
		// new season begins.
		WaitUntil("it is tomorrow", [=] { return Game().Date()._day != today; });
		// A morning without an event uses up its 40 tries, about 20 seconds, and then passes
		// through SitThrough as idle.
		for (int tries = 0; tries < 40 && !Within(0.5f, [] { return Events().EventIsRunning(); }); tries++) Confirm();
		SitThrough();
	}

	// Nothing but the file carries the game over.
	void SaveAndLoad() {
		const auto saves = SaveDataManager::Instance();
		const auto isDone = [=] { return !saves->IsSavingOrLoading(); };
		Travel(FASTTRAVEL::Ft_room_06);
		saves->SaveGameData();
		WaitUntil("the game is saved", isDone);
		// Empties the state in memory between saving and loading, so whatever is there afterwards
		// has come from the file.
		Game().Initialize();
		saves->LoadGameData();
		WaitUntil("the game is loaded", isDone);
		Expect("it could be read", !saves->HasFailed());
		Travel(FASTTRAVEL::Ft_my_room_03);
	}

	// Married to Hedda, with a child of that phase and no needs before the evening. The player comes home to them.
	void StartFamily(Phase phase) {
		Game().PlayerInfo().ParentType = CHARACTERPARAM::Brd_01_01;
		for (const int32_t flag : {52, 748, 749}) Game().SetEventFlag(flag, true);
		// Goes by way of DecideName whatever phase is asked for. The needs are cancelled after the
		// last change of phase, so that it can't bring them back.
		Child().SetPhase(Phase::DecideName);
		Child().SetPhase(phase);
		Child().CancelCry();
		Child().CancelHungry();
		gimmick::GimmickManager::Instance()->CharaSchedule().RequestResetSchedule();
		Travel(FASTTRAVEL::Ft_my_room_03);
		// Phases without a growing child have no character to wait for, and the wait would run
		// until it fails.
		if (Child().Growing())
			WaitUntil("the child is there", [] { return Child().Child && Child().Child->IsInitialized(); });
		Seconds(0.5f);
	}
};
