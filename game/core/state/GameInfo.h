#pragma once

#include "engine/base/Notice.h"
#include "game/core/save/ISaveDataInfo.h"
#include "game/core/state/EventFlags.h"
#include "game/core/state/GameTime.h"
#include "game/core/update/SingletonBehaviour.h"
#include "masterdata/WEATHERID.h"

#include <memory>
#include <vector>

class AchievementInfo;
class FarmInfo;
class FurnitureInfo;
class HonestyBoxInfo;
class MineInfo;
class OptionInfo;
class PlayerInfo;
class TipsInfo;
class WeatherForecast;
class WorldMapInfo;
struct WeatherInfo;
namespace chara {
class ChildInfo;
}
namespace cooking {
class CookingInfo;
}
namespace craft {
class HomeCraftInfo;
}
namespace deliverybox {
class DeliveryBoxInfo;
}
namespace farm {
class AnimalHouseInfo;
}
namespace feeding {
class FeedingInfo;
}
namespace grass {
class GrassInfo;
}
namespace item {
class DropIconItemInfo;
class FieldPopItemInfo;
class ItemInfo;
}
namespace npc {
class NpcInfo;
}
namespace quest {
class QuestInfo;
}
namespace shop {
class ShopInfo;
}
namespace stage {
class StageObjectInfo;
}
namespace tournament {
class TournamentInfo;
}

// The state of the running game: everything that a saved game holds. Each part of the game has
// its own record here. Flags, clock and weather, which all parts need, have operations of their own.
//
//	if (GameInfo::Instance()->GetEventFlag(EVENTFLAG::Flag_11)) …
//
// Flags, groups, areas and the like are named by their row keys, as the tables' columns hold them.
class GameInfo : public SingletonBehaviour<GameInfo> {
public:
	using ISaveDataInfo = ::ISaveDataInfo;
	using FlagSet = EventFlags::FlagSet;
	using WeatherInfo = ::WeatherInfo;

	static constexpr int32_t S_VERSION = 3;

	GameInfo();
	~GameInfo() override;

	// Sets everything to the first morning of a new game.
	void Initialize();
	Notice<> OnReInitialized;

	// Reads a complete saved game. When that fails, the running game stays unchanged, and the log
	// gives the reason.
	bool ReadData(BinaryReader& reader);
	void WriteData(BinaryWriter& writer) const;
	// The parts of a saved game of that version, in their order in the file.
	std::vector<ISaveDataInfo*> GetCommonSaveDataInfoes(int32_t version) const;
	// Applies the state to the running game, after a load or at the start of a new game.
	void OnLoadFinished();

	// Event flags. Setting one raises OnFlagChange, also when the value stays the same.
	int32_t GetEventFlagInt(int32_t flag) const;
	bool GetEventFlag(int32_t flag) const { return GetEventFlagInt(flag) != 0; }
	void SetEventFlag(int32_t flag, int32_t value);
	void SetEventFlag(int32_t flag, bool on) { SetEventFlag(flag, int32_t(on)); }
	void IncrementEventFlag(int32_t flag) { SetEventFlag(flag, GetEventFlagInt(flag) + 1); }
	// Sets a flag as the end of an event does: villagers whose schedules depend on it are moved at once.
	void SetEventFlagAfterEventImpl(int32_t flag, int32_t value);
	// Sets a flag at the end of the day.
	void AddDayFinishChangeFlag(int32_t flag, bool on);
	Notice<int32_t> OnFlagChange;
	bool IsScenarioClear() const; // whether the main story is finished
	bool IsAnimalHouseOpend() const;

	// Groups of flags (GROUPFLAG): whether all flags of a group are set, or at least a number of them.
	bool IsEnableGroupFlag(uint32_t group) const;
	bool IsEnableGroupFlag(uint32_t group, int32_t count) const;
	void SetAllGroupFlag(uint32_t group, bool on);

	// Counters of the days since an event (ELAPSEDDAYFLAG). Setting 1 starts a counter, 0 stops it.
	int32_t GetElapsedDayFlag(uint32_t counter) const;
	void SetElapsedDayFlag(uint32_t counter, int32_t days);

	// The clock.
	::GameTime GameTime() const;
	int32_t Year() const { return GameTime()._year; }
	DateInfo Date() const { return GameTime()._date; }
	TimeInfo Time() const { return GameTime()._time; }
	void SetYear(int32_t year);
	void SetDate(int32_t month, int32_t day);
	void SetTime(int32_t hour, int32_t minute);
	Notice<DateInfo> DateChange;
	Notice<TimeInfo> TimeChange;
	float PlayTime() const; // seconds for which this game has been played

	// Weather by area (AREATYPE): of today and the next three days, and of yesterday.
	WEATHERID::Defs GetWeather(uint32_t area, int day) const;
	WEATHERID::Defs GetPreWeather(uint32_t area) const;
	void AddWeather(const WeatherInfo& weather);
	void RegisterFixedWeather(int days, uint32_t area, WEATHERID::Defs weather);
	WeatherForecast& Forecast() const;

	// Call it once at the end of each day.
	void OnDayFinished();

	// Which menus may be opened now: a MENUOPENSTATE.
	int32_t MenuOpenState() const { return _menuOpenState; }
	void SetMenuOpenState(int32_t state);

	bool SleepOnBed = false; // the game is being saved in bed: the morning comes next
	bool LockBGM = false;    // the music doesn't change with the player's location
	int32_t CurrentBGM = 0;  // a SOUNDFILE; 0: none

	// The festival that the story has announced; -1: none. The day and the year count from 1.
	int32_t HarvestFestivalDay = -1;
	int32_t HarvestFestivalMonth = -1;
	int32_t HarvestFestivalYear = -1;

	// The records of the parts of the game.
	::AchievementInfo& AchievementInfo() const;
	farm::AnimalHouseInfo& AnimalHosueInfo() const;
	chara::ChildInfo& ChildInfo() const;
	cooking::CookingInfo& CookingInfo() const;
	deliverybox::DeliveryBoxInfo& DeliveryBoxInfo() const;
	item::DropIconItemInfo& DropItemInfo() const;
	::FarmInfo& FarmInfo() const;
	feeding::FeedingInfo& FeedingInfo() const;
	item::FieldPopItemInfo& FieldItemInfo() const;
	::FurnitureInfo& FurnitureInfo() const;
	grass::GrassInfo& GrassInfo() const;
	craft::HomeCraftInfo& HomeCraftInfo() const;
	::HonestyBoxInfo& HonestyBoxInfo() const;
	item::ItemInfo& ItemInfo() const;
	::MineInfo& MineInfo() const;
	npc::NpcInfo& NpcInfo() const;
	::OptionInfo& OptionInfo() const;
	::PlayerInfo& PlayerInfo() const;
	quest::QuestInfo& QuestInfo() const;
	shop::ShopInfo& ShopInfo() const;
	stage::StageObjectInfo& StageObjInfo() const;
	::TipsInfo& TipsInfo() const;
	tournament::TournamentInfo& TournamentInfo() const;
	::WorldMapInfo& WorldMapInfo() const;

	// Whether the window has the focus. Without it the time scale is 0.
	bool IsFocus() const { return _isFocus; }
	void OnAppFocus(bool focus);

	void OnDisplayInfo() const;

	void OnCreate() override;
	void ExternalUpdate(float dt) override;
	void SetUpdatePriority() override;
	void SetUpdateType() override;

private:
	struct States;

	void InitializeStates(const std::vector<ISaveDataInfo*>& kept); // all others begin as in a new game
	void ReadImage(BinaryReader& reader, int32_t version);
	void LeadingFields(SaveFields& fields);  // fields before the records in the file
	void TrailingFields(SaveFields& fields); // fields after them
	void OnAppPause(bool pause) { OnAppFocus(!pause); }

	std::unique_ptr<States> _states;
	int32_t _menuOpenState = 0;
	float _beforeUnfocusTimeScale = 1;
	bool _isFocus = true;
};
