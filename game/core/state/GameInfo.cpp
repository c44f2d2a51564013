/*
 * Holds the parts of the game's state and drives them as a whole: it begins a new game, ends the
 * day, saves and loads. The parts live in one States object and are handed out by reference. A
 * saved game is the version, the leading fields, the parts in the order of GetCommonSaveDataInfoes
 * and the trailing fields. Reading takes the same path and puts the earlier state back if the file
 * is refused; OnLoadFinished then brings sound, scripts and the virtual pad into line. Flags
 * changed through SetEventFlag also update the quests and the automatic talks.
 */
#include "game/core/state/GameInfo.h"

#include "engine/Engine.h"
#include "engine/base/EnumNames.h"
#include "engine/base/Log.h"
#include "engine/base/Time.h"
#include "engine/script/Script.h"
#include "engine/world/Publish.h"
#include "game/barn/AnimalHouseInfo.h"
#include "game/chara/family/ChildInfo.h"
#include "game/chara/npc/NpcInfo.h"
#include "game/contests/TournamentInfo.h"
#include "game/core/debug/DebugInfoDisplay.h"
#include "game/core/debug/IDebugRoot.h"
#include "game/core/save/SaveFields.h"
#include "game/core/state/AchievementInfo.h"
#include "game/core/state/OptionInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/GameTimeController.h"
#include "game/environment/SeasonController.h"
#include "game/environment/WeatherForecast.h"
#include "game/environment/weather/ClimateAreaChecker.h"
#include "game/event/lua/LuaManager.h"
#include "game/event/talk/AutoTalkManager.h"
#include "game/farm/FarmInfo.h"
#include "game/field/grass/GrassInfo.h"
#include "game/field/stage/StageObjectInfo.h"
#include "game/gimmick/GimmickManager.h"
#include "game/items/DropIconItemInfo.h"
#include "game/items/ItemInfo.h"
#include "game/items/box/DeliveryBoxInfo.h"
#include "game/items/box/HonestyBoxInfo.h"
#include "game/items/forage/FieldPopItemInfo.h"
#include "game/items/quest/QuestInfo.h"
#include "game/items/shop/ShopInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/mine/MineInfo.h"
#include "game/player/PlayerInfo.h"
#include "game/production/CookingInfo.h"
#include "game/production/FeedingInfo.h"
#include "game/production/HomeCraftInfo.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/dialog/TipsInfo.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/map/WorldMapInfo.h"
#include "game/ui/title/home/FurnitureInfo.h"

#include "masterdata/AreaTypeKeys.h"
#include "masterdata/ElapsedDayFlag.h"
#include "masterdata/EventFlag.h"
#include "masterdata/GameParameter.h"
#include "masterdata/GroupFlag.h"
#include "masterdata/MENUOPENSTATETYPE.h"
#include "masterdata/MenuOpenState.h"
#include "masterdata/MyHomeLevel.h"
#include "masterdata/PlayerPowerUpFlag.h"
#include "masterdata/SoundFile.h"

#include <algorithm>

COMPONENT(GameInfo)

namespace {

// Fails for an unknown group before the table is asked for a row that it doesn't have.
const auto& FlagsOf(uint32_t group) {
	if (!TableAccessor::GroupFlag()->HasRecord(group)) Fail("there is no group of flags {}", group);
	return TableAccessor::GroupFlag()->Item(group).flag_list;
}

}

// Created in this order.
struct GameInfo::States {
	// Members are destroyed in reverse, so the flags and the clock outlive the other parts.
	EventFlags flags;
	GameTimeController clock;
	WeatherForecast forecast;
	::PlayerInfo player;
	::FarmInfo farm;
	farm::AnimalHouseInfo animalHouse;
	item::ItemInfo item;
	shop::ShopInfo shop;
	quest::QuestInfo quest;
	stage::StageObjectInfo stageObject;
	grass::GrassInfo grass;
	cooking::CookingInfo cooking;
	craft::HomeCraftInfo homeCraft;
	feeding::FeedingInfo feeding;
	deliverybox::DeliveryBoxInfo deliveryBox;
	::OptionInfo option;
	npc::NpcInfo npc;
	item::FieldPopItemInfo fieldItem;
	item::DropIconItemInfo dropItem;
	::WorldMapInfo worldMap;
	tournament::TournamentInfo tournament;
	::MineInfo mine;
	chara::ChildInfo child;
	::TipsInfo tips;
	::AchievementInfo achievement;
	::HonestyBoxInfo honestyBox;
	::FurnitureInfo furniture;
};

// Resets each part that isn't in `kept`. Initialize keeps none; ReadImage keeps those it has just
// read, so after a file of version 2 only the options are reset. The flags and the forecast aren't
// parts in this sense: Initialize clears them itself, and LeadingFields reads them.
void GameInfo::InitializeStates(const std::vector<ISaveDataInfo*>& kept) {
	States& s = *_states;
	const auto initialize = [&](auto& state) {
		// The comparison converts &state to ISaveDataInfo*, the type of the pointers in `kept`.
		if (!std::ranges::count(kept, &state)) state.Initialize();
	};
	initialize(s.achievement);
	initialize(s.clock);
	initialize(s.item);
	initialize(s.player);
	initialize(s.farm);
	initialize(s.animalHouse);
	initialize(s.quest);
	initialize(s.stageObject);
	initialize(s.fieldItem);
	initialize(s.dropItem);
	initialize(s.cooking);
	initialize(s.homeCraft);
	initialize(s.feeding);
	initialize(s.deliveryBox);
	initialize(s.option);
	initialize(s.npc);
	initialize(s.shop);
	initialize(s.worldMap);
	initialize(s.tournament);
	initialize(s.mine);
	initialize(s.child);
	initialize(s.tips);
	initialize(s.furniture);
	initialize(s.honestyBox);
	initialize(s.grass);
}

// Saved in this order.
std::vector<GameInfo::ISaveDataInfo*> GameInfo::GetCommonSaveDataInfoes(int32_t version) const {
	States& s = *_states;
	// Nothing here stores a part's name or length, so moving an entry makes existing files
	// unreadable. A new part needs a higher version and a line like the one below the list, and a
	// line in InitializeStates.
	std::vector<ISaveDataInfo*> infos = {
		&s.achievement, &s.clock,       &s.player,     &s.farm,     &s.animalHouse, &s.item,    &s.dropItem,
		&s.quest,       &s.stageObject, &s.fieldItem,  &s.cooking,  &s.homeCraft,   &s.feeding, &s.deliveryBox,
		&s.option,      &s.npc,         &s.shop,       &s.worldMap, &s.tournament,  &s.mine,    &s.child,
		&s.tips,        &s.furniture,   &s.honestyBox, &s.grass,
	};
	// Files before version 3 have no options. Reading them anyway would take the bytes of npc for
	// options and shift all that follows.
	if (version < 3) std::erase(infos, &s.option);
	return infos;
}

// Ends the day in three steps: the parts, the day counters, then the queued flag changes. A
// counter that a queued change starts tonight is therefore first raised at the end of the next
// day.
void GameInfo::OnDayFinished() {
	States& s = *_states;
	s.animalHouse.OnDayFinished();
	s.farm.OnDayFinished();
	s.grass.OnDayFinished();
	s.deliveryBox.OnDayFinished();
	s.honestyBox.OnDayFinished();
	s.quest.OnDayFinished();
	s.shop.OnDayFinished();
	s.child.OnDayFinished();
	s.npc.OnDayFinished();
	s.tournament.OnDayFinished();

	for (const ELAPSEDDAYFLAG& counter : *TableAccessor::ElapsedDayFlag()) {
		const int32_t days = s.flags.Get(counter.flag);
		// A counter at 0 isn't running, and one at its target stays there: with a target of 3 it
		// goes from 1 to 2 to 3 and stops. Set is called directly, so this raises no notice and
		// updates no quest.
		if (days >= 1 && days < counter.target_day) s.flags.Set(counter.flag, days + 1);
	}
	// An index stays valid when the list grows, and the size is asked anew each time, so an added
	// change still takes effect tonight. Changes already made stay in the list until the loop ends
	// and count towards its limit of 64.
	for (std::size_t i = 0; i < s.flags.Changes().size(); i++) { // those who hear of one may add another
		const FlagSet change = s.flags.Changes()[i];
		SetEventFlag(change.Flag, change.On);
	}
	s.flags.ClearChanges();
}

GameInfo::GameInfo() : _states(std::make_unique<States>()) {}
// Defined here because unique_ptr can delete States only where its members are known.
GameInfo::~GameInfo() = default;

void GameInfo::OnCreate() {
	SingletonBehaviour::OnCreate();
	// A second GameInfo stops here and neither subscribes nor initializes anything.
	if (Instance() != this) return;
	Engine::FocusNotice().Subscribe({this, &GameInfo::OnAppFocus});
	Engine::PauseNotice().Subscribe({this, &GameInfo::OnAppPause});
	Initialize();
}

void GameInfo::SetUpdatePriority() {
	SetPriorities(UpdatePriority::Normal, UpdatePriority::InValid, UpdatePriority::InValid);
}

void GameInfo::SetUpdateType() { SetValidUpdateType(ValidUpdateType::All); }

void GameInfo::Initialize() {
	States& s = *_states;
	s.flags.Clear(); // first: the others may ask for them
	InitializeStates({});
	// Switches on the flags of the first rows, as many as the parameter says, before
	// InitializePlayerHp runs: with 3, those of rows 0, 1 and 2.
	for (int32_t i = 0; i < TableAccessor::GameParameter()->int_param(GAMEPARAMETER::InitilaHp); i++) {
		s.flags.Set(TableAccessor::PlayerPowerUpFlag()->flag(i), 1);
	}
	s.player.InitializePlayerHp();
	s.forecast.Initialize();

	SetMenuOpenState(MENUOPENSTATE::ALL_OPEN);
	SleepOnBed = false;
	LockBGM = false;
	CurrentBGM = 0;
	// The lowest value that TrailingFields accepts, so a new game can be saved before these are
	// set.
	HarvestFestivalDay = HarvestFestivalMonth = HarvestFestivalYear = -1;
	// Called last, when the whole state is that of a new game.
	OnReInitialized();
}

// Reads a saved game completely or not at all. The present state is first written to memory; if
// the file proves invalid halfway, that copy is read back and the result is false.
bool GameInfo::ReadData(BinaryReader& reader) {
	const int32_t version = reader.ReadInt32();
	// Nothing has changed yet at this point, so there is nothing to restore.
	if (version < 1 || version > S_VERSION) {
		Log::Warning("a saved game has the version {}; only 1 to {} are known", version, S_VERSION);
		return false;
	}
	BinaryWriter present;
	{
		// A present value that breaks a rule must not keep another game from being loaded. The
		// trust ends with this block, because the values of the file have to be checked.
		SaveFields::Trust trust;
		WriteData(present);
	}
	try {
		ReadImage(reader, version);
		return true;
	} catch (const std::exception& error) {
		Log::Warning("a saved game can't be read: {}", error.what());
	}
	// The copy was written without checks and has to be read without them too, or restoring could
	// itself throw.
	SaveFields::Trust trust;
	BinaryReader back(present.Data());
	// ReadImage expects a reader that is already past the version. The copy has the newest one, so
	// it holds each part and none is reset.
	ReadImage(back, back.ReadInt32());
	return false;
}

// Overwrites the state piece by piece. An exception leaves a mixture of old and new, which
// ReadData has to undo.
void GameInfo::ReadImage(BinaryReader& reader, int32_t version) {
	SaveFields fields(reader);
	LeadingFields(fields);
	// The field is stored already, but only the setter brings the buttons of the HUD into line
	// with it.
	SetMenuOpenState(_menuOpenState);
	const std::vector<ISaveDataInfo*> infos = GetCommonSaveDataInfoes(version);
	int part = 0;
	for (ISaveDataInfo* info : infos) {
		part++;
		// Turns the part's false into an exception, so that ReadData restores the old state. The
		// number counts from 1 in the order of the file: npc is 16, but 15 in files of version 1
		// or 2, which lack the options.
		if (!info->ReadData(reader)) Fail("its part {} has an unknown version", part);
	}
	if (version >= 2) TrailingFields(fields);
	InitializeStates(infos); // those that the file doesn't know yet begin as in a new game
}

// Writes the newest version, whichever one the game was loaded from. The casts are needed because
// one list of fields serves both directions; SaveFields assigns to them only while reading.
void GameInfo::WriteData(BinaryWriter& writer) const {
	SaveFields fields(writer);
	fields.Version(S_VERSION);
	const_cast<GameInfo*>(this)->LeadingFields(fields);
	for (const ISaveDataInfo* info : GetCommonSaveDataInfoes(S_VERSION)) info->WriteData(writer);
	const_cast<GameInfo*>(this)->TrailingFields(fields);
}

// ReadImage and WriteData share this list, so a change to its order or types changes the layout of
// the file.
void GameInfo::LeadingFields(SaveFields& fields) {
	_states->flags.Fields(fields);
	_states->forecast.Fields(fields);
	fields.Bool(SleepOnBed);
	fields.Row(_menuOpenState, TableAccessor::MenuOpenState());
	fields.Bool(LockBGM);
	// 0, which a new game has, is accepted without a row. Another number that the table lacks
	// rejects the whole file.
	fields.Row(CurrentBGM, TableAccessor::SoundFile());
}

// Files of version 1 end before these fields. Months count from 0, so the last one is SEASONS - 1.
void GameInfo::TrailingFields(SaveFields& fields) {
	fields.Int(HarvestFestivalDay, -1, DAYS_IN_SEASON);
	fields.Int(HarvestFestivalMonth, -1, SEASONS - 1);
	fields.Int(HarvestFestivalYear, -1);
}

// Has to follow a successful ReadData, which doesn't call it.
void GameInfo::OnLoadFinished() {
	_states->player.OnSaveDataLoaded();
	_states->quest.OnLoadFinished();
	_states->fieldItem.OnLoadFinished();
	Kestle::Lua::LuaManager::Instance()->BeginModulesAnew();

	auto sound = SoundManager::Instance();
	sound->UpdateVolumeBGM();
	sound->UpdateVolumeSE();
	sound->UpdateVolumeENV();

	// The virtual pad is shown and active only while _moveTracking is off in the loaded options.
	const bool hasPad = !_states->option.Data()._moveTracking;
	UIVirtualPad& pad = UIIngame::Instance()->VirtualPad();
	pad.SetActiveRelative(hasPad);
	pad.SetSystemActive(hasPad);
}

int32_t GameInfo::GetEventFlagInt(int32_t flag) const { return _states->flags.Get(flag); }

// Stores the value first, so that whoever hears of the change already reads the new one. The
// quests and talks are updated on each call, even if the value stays the same.
void GameInfo::SetEventFlag(int32_t flag, int32_t value) {
	_states->flags.Set(flag, value);
	OnFlagChange(flag);
	_states->quest.UpdateQuestStep(true);
	if (auto talk = ui::AutoTalkManager::Instance()) talk->UpdateAutoTalkCondition();
}

void GameInfo::SetEventFlagAfterEventImpl(int32_t flag, int32_t value) {
	SetEventFlag(flag, value);
	const auto& placing = TableAccessor::GroupFlag()->Item(GROUPFLAG::RefleshPlacementFlags_1).flag_list;
	// NPCs are placed anew only for a flag of this group; others skip that work.
	if (std::ranges::count(placing, flag)) gimmick::GimmickManager::Instance()->RefreshNpcPlacementCondition();
}

void GameInfo::AddDayFinishChangeFlag(int32_t flag, bool on) { _states->flags.AddChange(flag, on); }

bool GameInfo::IsScenarioClear() const { return GetEventFlag(EVENTFLAG::Flag_11); }

bool GameInfo::IsAnimalHouseOpend() const {
	// The table gives the number of the flag that stands for level 1.
	return GetEventFlag(TableAccessor::MyHomeLevel()->Level_condition(MYHOMELEVEL::MyAnimalHouseLevel, 1));
}

// Whether all flags of the group are set. The first 0 ends the list: of 12, 40, 0 only flags 12
// and 40 are asked. A group without flags counts as enabled.
bool GameInfo::IsEnableGroupFlag(uint32_t group) const {
	for (int32_t flag : FlagsOf(group)) {
		if (flag == 0) break;
		if (!GetEventFlag(flag)) return false;
	}
	return true;
}

// Whether at least `count` flags of the group are set. Each one lowers the count: from 2, two set
// flags reach 0, which is enough. A count of 0 is met even by an empty list.
bool GameInfo::IsEnableGroupFlag(uint32_t group, int32_t count) const {
	for (int32_t flag : FlagsOf(group)) {
		if (flag == 0) break;
		count -= GetEventFlag(flag);
	}
	return count <= 0;
}

void GameInfo::SetAllGroupFlag(uint32_t group, bool on) {
	for (int32_t flag : FlagsOf(group)) {
		// A 0 is an empty place in the list, so flag 0 must not be changed by it. Each call
		// updates the quests, which can therefore see the group half changed.
		if (flag != 0) SetEventFlag(flag, on);
	}
}

int32_t GameInfo::GetElapsedDayFlag(uint32_t counter) const {
	return GetEventFlagInt(TableAccessor::ElapsedDayFlag()->flag(counter));
}

// 1 starts the counting that OnDayFinished continues, and 0 stops it. `counter` is a row of the
// table, not the number of a flag.
void GameInfo::SetElapsedDayFlag(uint32_t counter, int32_t days) {
	SetEventFlag(TableAccessor::ElapsedDayFlag()->flag(counter), days);
}

::GameTime GameInfo::GameTime() const { return _states->clock.GameTime(); }
float GameInfo::PlayTime() const { return _states->clock.PlayTime(); }
void GameInfo::SetYear(int32_t year) { _states->clock.SetYear(year); }

void GameInfo::SetDate(int32_t month, int32_t day) {
	_states->clock.SetDate(month, day);
	// Raised after the clock has changed, with the date read back from it.
	DateChange(Date());
}

void GameInfo::SetTime(int32_t hour, int32_t minute) {
	// Has to be read before the clock is set, to tell below whether the hour has changed.
	const int32_t hourBefore = Time()._hour;
	_states->clock.SetTime(hour, minute);
	TimeChange(Time());
	// From 9:50 to 9:55 only TimeChange is raised; from 9:55 to 10:00 the steps below follow too.
	if (Time()._hour == hourBefore) return;
	_states->honestyBox.OnHourChange();
	EnvironmentManager::Instance()->ClimateAreaChecker().ReCheckBuffCommon();
	if (auto talk = ui::AutoTalkManager::Instance()) talk->UpdateAutoTalkCondition(); // shops open and close
}

WeatherForecast& GameInfo::Forecast() const { return _states->forecast; }
// `day` counts from today: 0 is today, 1 tomorrow.
WEATHERID::Defs GameInfo::GetWeather(uint32_t area, int day) const { return Forecast().Get(area, day); }
WEATHERID::Defs GameInfo::GetPreWeather(uint32_t area) const { return Forecast().GetYesterday(area); }
void GameInfo::AddWeather(const WeatherInfo& weather) { Forecast().Add(weather); }
void GameInfo::RegisterFixedWeather(int days, uint32_t area, WEATHERID::Defs weather) {
	Forecast().Fix(Date(), days, area, weather);
}

void GameInfo::SetMenuOpenState(int32_t state) {
	_menuOpenState = state;
	// Asked after the new state is stored, because the answer may depend on it.
	const bool isClosed = UIUtil::IsDisableMenu(MENUOPENSTATETYPE::MainMenuOpen);
	if (auto hud = UIIngame::Instance()) hud->GrayoutFieldUIBtn(isClosed);
}

void GameInfo::ExternalUpdate(float dt) {
	// Takes the unscaled time, so play time runs at the real pace even when the game is slowed or
	// stopped, but not while the app is out of focus.
	if (_isFocus) _states->clock.AddPlayTime(::Time::UnscaledDelta());
}

void GameInfo::OnAppFocus(bool focus) {
	// A repeated notice must not go further. A second loss of focus would store the pace 0 that
	// the first one has set, and the game would stand still after the return.
	if (focus == _isFocus) {
		Log::Info("[GameInfo OnAppFocus] Stay focus {}", focus);
		return;
	}
	_isFocus = focus;
	if (focus) {
		// Whoever has set another pace meanwhile knows why.
		if (::Time::Scale() <= 0) ::Time::SetScale(_beforeUnfocusTimeScale);
		Log::Info("[GameInfo OnAppFocus] focus {} TimeScaleChange {}", focus, ::Time::Scale());
	} else {
		// Has to come before the pace is set to 0, or the old one is lost.
		_beforeUnfocusTimeScale = ::Time::Scale();
		::Time::SetScale(0);
		Log::Info("[GameInfo OnAppFocus] focus {} TimeScale Store {}", focus, _beforeUnfocusTimeScale);
	}
}

void GameInfo::OnDisplayInfo() const {
	_states->player.OnDisplayInfo();
	_states->animalHouse.OnDisplayInfo();
	_states->child.OnDisplayInfo();

	auto debug = IDebugRoot::Instance();
	// The parts above are called in any case; only what follows depends on this setting.
	if (!debug->IsDispInfo()) return;
	DebugInfoDisplay& display = debug->DebugInfoDisplay();
	if (debug->IsDispWeatherInfo()) {
		// Shows the weather of the first area in the table only.
		const uint32_t area = TableAccessor::AreaType()->GetDataFromIndex(0).uid;
		display.AddTextL("AreaName : Today : Tomorrow : DayAfterTomorrow\n");
		display.AddTextL(Format("{} : {} : {} : {}\n", KeyName<AREATYPE>(area), EnumName(GetWeather(area, 0)),
								EnumName(GetWeather(area, 1)), EnumName(GetWeather(area, 2))));
	}
	if (debug->IsDispFixedWeatherInfo()) {
		// The key is the month times 100 plus the day: 213 is split into month 2 and day 13.
		for (const auto& [date, areas] : Forecast().SpecialDayInfoAdditional) {
			for (const auto& [area, weather] : areas) {
				display.AddTextL(Format("Fixed Weather : Month {}, day {}, {}\n",
										EnumName(SeasonController::SeasonId(date / 100)), date % 100,
										EnumName(weather)));
			}
		}
	}
}

::AchievementInfo& GameInfo::AchievementInfo() const { return _states->achievement; }
// These getters are const but return parts that can be changed, because a const pointer member
// doesn't make its target const. Loading and Initialize refill the parts in place, so a reference
// stays valid as long as this GameInfo exists.
farm::AnimalHouseInfo& GameInfo::AnimalHosueInfo() const { return _states->animalHouse; }
chara::ChildInfo& GameInfo::ChildInfo() const { return _states->child; }
cooking::CookingInfo& GameInfo::CookingInfo() const { return _states->cooking; }
deliverybox::DeliveryBoxInfo& GameInfo::DeliveryBoxInfo() const { return _states->deliveryBox; }
item::DropIconItemInfo& GameInfo::DropItemInfo() const { return _states->dropItem; }
::FarmInfo& GameInfo::FarmInfo() const { return _states->farm; }
feeding::FeedingInfo& GameInfo::FeedingInfo() const { return _states->feeding; }
item::FieldPopItemInfo& GameInfo::FieldItemInfo() const { return _states->fieldItem; }
::FurnitureInfo& GameInfo::FurnitureInfo() const { return _states->furniture; }
grass::GrassInfo& GameInfo::GrassInfo() const { return _states->grass; }
craft::HomeCraftInfo& GameInfo::HomeCraftInfo() const { return _states->homeCraft; }
::HonestyBoxInfo& GameInfo::HonestyBoxInfo() const { return _states->honestyBox; }
item::ItemInfo& GameInfo::ItemInfo() const { return _states->item; }
::MineInfo& GameInfo::MineInfo() const { return _states->mine; }
npc::NpcInfo& GameInfo::NpcInfo() const { return _states->npc; }
::OptionInfo& GameInfo::OptionInfo() const { return _states->option; }
::PlayerInfo& GameInfo::PlayerInfo() const { return _states->player; }
quest::QuestInfo& GameInfo::QuestInfo() const { return _states->quest; }
shop::ShopInfo& GameInfo::ShopInfo() const { return _states->shop; }
stage::StageObjectInfo& GameInfo::StageObjInfo() const { return _states->stageObject; }
::TipsInfo& GameInfo::TipsInfo() const { return _states->tips; }
tournament::TournamentInfo& GameInfo::TournamentInfo() const { return _states->tournament; }
::WorldMapInfo& GameInfo::WorldMapInfo() const { return _states->worldMap; }
