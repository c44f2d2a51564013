/*
 * Gives event scripts access to the game's state under the name "GameInfo": flags, the bag,
 * people, dates, weather and the updated specialties. The static entries go straight to the shared
 * game objects, while the module's own fields keep what must last between calls, such as the place
 * in the list of specialties or the weather saved by PushWeather. The item sound and the specialty
 * dialog run as tasks that nobody awaits, so a script polls for the dialog's end. The game's date
 * counts its days from 0, but dates worked out by DaysFromToday count them from 1.
 */
#include "game/event/lua/modules/LuaGameInfoModule.h"

#include "engine/base/Log.h"
#include "game/chara/CharacterBase.h"
#include "game/chara/family/ChildInfo.h"
#include "game/chara/npc/NpcInfo.h"
#include "game/contests/TournamentManager.h"
#include "game/core/state/GameInfo.h"
#include "game/core/util/CalenderUtil.h"
#include "game/core/util/SceneObjectUtil.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/weather/WeatherController.h"
#include "game/event/EventManager.h"
#include "game/event/lua/LuaBinding.h"
#include "game/gimmick/GimmickManager.h"
#include "game/items/ItemInfo.h"
#include "game/items/quest/QuestInfo.h"
#include "game/items/ui/DayResultDialog.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "game/services/effect/EffectManager.h"
#include "game/services/message/MessageManager.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/hud/LogContainer.h"
#include "game/ui/hud/SelectBar.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/menu/calendar/CalenderDayItem.h"
#include "masterdata/AreaTypeKeys.h"
#include "masterdata/CalenderScheduleParam.h"
#include "masterdata/CalenderScheduleType.h"
#include "masterdata/CookingParam.h"
#include "masterdata/EffectFile.h"
#include "masterdata/HappinessParam.h"
#include "masterdata/HappinessPoint.h"
#include "masterdata/ItemParamKeys.h"
#include "masterdata/MenuOpenStateKeys.h"
#include "masterdata/MsgId.h"
#include "masterdata/MyHomeLevel.h"
#include "masterdata/NpcNoteParamKeys.h"
#include "masterdata/SoundFile.h"
#include "masterdata/ToolParam.h"
#include "masterdata/UIAssetPath.h"
#include "masterdata/WEATHERIDKeys.h"

// Hands a time to a script as a record with named fields. This and the next specialization must
// stand before the registrations below, as a template has to be specialized before its first use.
template <>
struct ScriptType<TimeInfo> {
	static void Push(ScriptStack& stack, TimeInfo time) {
		ScriptRecord(stack).Field("Hour", time._hour).Field("Minute", time._minute);
	}
};

// The day is passed on as it is stored, so GetCurrentDate gives a script 0 on the first day of a
// month.
template <>
struct ScriptType<DateInfo> {
	static void Push(ScriptStack& stack, DateInfo date) {
		ScriptRecord(stack).Field("Month", date._month).Field("Day", date._day);
	}
};

namespace Kestle::Lua {

namespace {

using Binding = ScriptClass<LuaGameInfoModule>;
using Item = Id<ITEMPARAM>;
using Person = Id<CHARACTERPARAM>;

enum class OnBreakDownState : int32_t { Def, IsTournament };

constexpr int32_t SHOWN_WEATHERS = 6; // the rows of WeatherParam, from 1, that a script may put on

GameInfo& Game() { return *GameInfo::Instance(); }
PlayerInfo& Profile() { return Game().PlayerInfo(); }
item::ItemInfo& Items() { return Game().ItemInfo(); }
NPCNOTEPARAM::Defs NoteOf(Person person) { return TableAccessor::CharacterParam()->npc_param(person); }

// Its day counts from 1, and its year from this one.
GameTime DaysFromToday(int32_t days) {
	// The remainders below would turn negative for a day before the first of the season, so only
	// today (0) and later days are taken.
	if (days < 0) Fail("a date can't lie {} days from today", days);
	// The stored day counts from 0, so the division yields the seasons passed. With 30 days to a
	// season and 4 seasons, stored day 28 of month 3 plus 5 days makes 33: month 3 + 1 = 4, hence
	// year 1, month 0 and day 33 % 30 + 1 = 4.
	const int32_t day = Game().Date()._day + days, month = Game().Date()._month + day / DAYS_IN_SEASON;
	return {._year = month / SEASONS, ._date = {month % SEASONS, day % DAYS_IN_SEASON + 1}};
}

// Whether the calendar has a contest or a festival on the day that lies so many days ahead.
bool IsFestivalAhead(int32_t days) {
	const DateInfo date = DaysFromToday(days)._date;
	return std::ranges::any_of(*TableAccessor::CalenderScheduleParam(), [&](const CALENDERSCHEDULEPARAM& row) {
		// The index comes from the row's address within the table, so the lambda must take the row
		// by reference; a copy would give a meaningless distance.
		const auto index = int32_t(&row - TableAccessor::CalenderScheduleParam()->begin());
		// The comparison relies on the order of the enum: every type up to Tournament_14 counts,
		// and StoryHarvestFes is named separately. The row must also be enabled and fall on that
		// date, whose day counts from 1.
		return (row.type <= CALENDERSCHEDULETYPE::Tournament_14 || row.type == CALENDERSCHEDULETYPE::StoryHarvestFes) &&
			   ui::CalenderDayItem::CheckEnableFlag(index) &&
			   ui::CalenderDayItem::CheckDate(index, date._month, date._day);
	});
}

void RemoveItemByName(std::string_view itemName, int32_t num) {
	// The signed 64-bit type leaves room for -1 as the sign of an unknown name; in that case the
	// error is logged and the bag stays as it was.
	const int64_t item = FindKey<ITEMPARAM>(itemName, -1);
	if (item < 0) return Log::Error("アイテム「{}」は存在してない。", itemName);
	Items().RemoveItem(item, num);
}

void AddRecipiLog(Id<COOKINGPARAM> recipe) {
	const auto dish = TableAccessor::CookingParam()->cooking_item(recipe, 0);
	const auto messages = Msg::MessageManager::Instance();
	// The name has to be in argument 0 before GetMessage is called for the text that goes into the
	// log. PopUpdatedSpecialtyItem fills the same argument, so the later of the two calls decides
	// which name stands there.
	messages->SetArgMessage(TableAccessor::ItemParam()->name(dish), 0);
	UIIngame::Instance()->LogContainer().AddLog(messages->GetMessage(MsgId::RECIPE_NAME),
												UIASSETPATH::ITEM_ICON_LTK02_00, 0, false);
}

bool IsNpcBirthday(Person person) {
	const NPCNOTEPARAM& note = TableAccessor::NpcNoteParam()->Item(NoteOf(person));
	// The table counts birthdays from 1 and the game's date counts days from 0, hence the + 1:
	// stored day 9 matches a birthday on the 10th.
	return note.birthday_season == Game().Date()._month && note.birthday_day == Game().Date()._day + 1;
}

// The child's skin and hair follow the player's, while the eyes are set for the player alone.
void SetLooks(int32_t skin, int32_t hair, int32_t eye) {
	Profile().SkinType = Profile().ChildSkinType = skin;
	Profile().HairType = Profile().ChildHairType = hair;
	Profile().EyeType = eye;
}

void RegisterFlags(Binding& game) {
	// The two SetEventFlag entries take the same number of arguments, so only the type of the
	// second, a boolean or a number, tells them apart. The two GetGroupFlag entries differ in
	// their number of arguments.
	game.Static("SetEventFlag", [](int32_t flag, bool on) { Game().SetEventFlag(flag, on); })
		.Static("SetEventFlag", [](int32_t flag, int32_t value) { Game().SetEventFlag(flag, value); })
		.Static("SetFlagOnDayFinish", [](int32_t flag, bool on) { Game().AddDayFinishChangeFlag(flag, on); })
		.Static("GetEventFlag", [](int32_t flag) { return Game().GetEventFlag(flag); })
		.Static("GetEventFlagInt", [](int32_t flag) { return Game().GetEventFlagInt(flag); })
		.Static("GetGroupFlag", [](int32_t group) { return Game().IsEnableGroupFlag(group); })
		.Static("GetGroupFlag", [](int32_t group, int32_t num) { return Game().IsEnableGroupFlag(group, num); })
		.Static("SetAllGroupFlag", [](int32_t group, bool on) { Game().SetAllGroupFlag(group, on); })
		.Static("IsScenarioClear", [] { return Game().IsScenarioClear(); });
}

void RegisterItems(Binding& game) {
	// RemoveItem takes either an item's id or its name as text; only the second form looks the
	// name up and can fail with a logged error.
	game.Static("HasItem", [](ITEMCATEGORY::Defs category) { return Items().IsExistHaveItem(category); })
		.Static("GetItemNum", [](Item item) { return Items().GetHaveItem(item); })
		.Static(
			"GetItemNum",
			[](Item item, bool anyQuality) { return Items().GetHaveItem(item, item::ItemInfo::Itembag, anyQuality); })
		.Static("IsFirstMeetItem", [](Item item) { return item::ItemInfo::IsUnacquired(item); })
		.Static("CastItemId", [](int32_t item) { return item; })
		.Function("AddItem", &LuaGameInfoModule::AddItem)
		.Static("RemoveItem", [](Item item, int32_t num) { Items().RemoveItem(item, num); })
		.Static("RemoveItem", RemoveItemByName)
		.Static("AddRecipiLog", AddRecipiLog)
		.Static("HasWater", [] { return Profile().WateringNum > 0; })
		.Function("ChargeWater", &LuaGameInfoModule::ChargeWater);
}

void RegisterPeople(Binding& game) {
	game.Static("SetHpMax", [] { Profile().SetHp(Profile().MaxHp()); })
		.Static("IsPlayerTypeMale", [] { return Profile().CharaType == CHARACTERPARAM::Player_Male; })
		.Static("GetOnBreakDownState",
				[] {
					// A script can tell from this whether a breakdown happens while the tournament
					// manager is busy.
					return tournament::TournamentManager::Instance()->IsBusy() ? OnBreakDownState::IsTournament
																			   : OnBreakDownState::Def;
				})
		.Static("SetRanchName", [](std::string_view name) { Profile().RanchName = name; })
		.Static("GetRanchName", [] { return Profile().RanchName; })
		.Static("GetPartnerId", [] { return Profile().ParentType; })
		.Function("SetPartner", &LuaGameInfoModule::SetPartner)
		.Static("GotoNextChildPhase", [] { Game().ChildInfo().GotoNextPhase(); })
		.Function("SetWeddingDay", &LuaGameInfoModule::SetWeddingDay)
		.Static("DebugSetHairSkinEyeType", SetLooks)
		.Static("DebugSetFahionType", [](int32_t fashion) { Profile().FashionType = fashion; })
		.Function("GetNPCFavorability", &LuaGameInfoModule::GetNPCFavorability)
		.Static("AddNPCFavorability",
				[](Person person, float value) {
					// A character whose note is 0 has no favorability to raise, so the call is
					// passed over in silence.
					if (NoteOf(person) != 0) Game().NpcInfo().AddFavorability(NoteOf(person), value);
				})
		.Static("IsNpcBirthday", IsNpcBirthday)
		.Function("AfterDailyTalk", &LuaGameInfoModule::AfterDailyTalk);
}

void RegisterWorld(Binding& game) {
	using Weather = WEATHERID::Defs;
	// Scripts give the day before the area, but GetWeather takes the area first, so the lambda
	// swaps them. RegisterFixedWeather without an area means AREATYPE::Default.
	game.Static("GetCurrentTime", [] { return Game().Time(); })
		.Static("GetCurrentDate", [] { return Game().Date(); })
		.Static("GetCurrentYear", [] { return CalenderUtil::GetCurrentYear(); })
		.Static("IsFestivalAhead", IsFestivalAhead)
		.Function("SetHarvestDay", &LuaGameInfoModule::SetHarvestDay)
		.Static("GetCurrentWeather", [](int32_t day, AREATYPE::Defs area) { return Game().GetWeather(area, day); })
		.Static("RegisterFixedWeather",
				[](int32_t days, Weather weather) { Game().RegisterFixedWeather(days, AREATYPE::Default, weather); })
		.Static("RegisterFixedWeather", [](int32_t days, AREATYPE::Defs area,
										   Weather weather) { Game().RegisterFixedWeather(days, area, weather); })
		.Function("PushWeather", &LuaGameInfoModule::PushWeather)
		.Function("PopWeather", &LuaGameInfoModule::PopWeather)
		.Static("IsWeatherChanging", [] { return EnvironmentManager::Instance()->Weather().IsChanging(); })
		.Static("SetMenuOpenState", [](int32_t state) { Game().SetMenuOpenState(state); })
		.Static("GetMenuOpenState", [] { return Game().MenuOpenState(); })
		.Static("RiseMyHomeLevel",
				[](MYHOMELEVEL::Defs type) { gimmick::GimmickManager::Instance()->RiseMyHomeLevel(type); })
		.Static("GetHappinessValue",
				[] { return Game().QuestInfo().GetHappinessValue(HAPPINESSPARAM::HappinessDefault); });
}

} // namespace

LUA_MODULE(LuaGameInfoModule)

void LuaGameInfoModule::RegisterStaticAndType() {
	Binding game = RegisterType("GameInfo", this);
	RegisterFlags(game);
	RegisterItems(game);
	RegisterPeople(game);
	RegisterWorld(game);
	// OpenSpecialtyDialog lets its task run on and returns to the script at once;
	// IsClosedSpecialtyDialog is how the script learns that the last dialog has gone.
	game.Function("HasUpdatedSpecialtyItem", &LuaGameInfoModule::HasUpdatedSpecialtyItem)
		.Function("PopUpdatedSpecialtyItem", &LuaGameInfoModule::PopUpdatedSpecialtyItem)
		.Function("OpenSpecialtyDialog", [](LuaGameInfoModule& module) { module.ShowSpecialties().Forget(); })
		.Function("IsClosedSpecialtyDialog", [](LuaGameInfoModule& module) { return module._isCloseDialog; })
		.Function("ResetSpecialty", &LuaGameInfoModule::ResetSpecialty);
	// The way back from the record that ScriptType<TimeInfo> pushes: a script calls TimeInfo(hour,
	// minute) to make a time of its own.
	SetScriptFunction(LuaManager::Instance()->Interpreter(), "TimeInfo",
					  [](int32_t hour, int32_t minute) { return TimeInfo{hour, minute}; });
	RegisterKeys<AREATYPE>("AreaType");
	RegisterKeys<WEATHERID>("WeatherId");
	RegisterKeys<NPCNOTEPARAM>("NpcNoteParam");
	RegisterKeys<MENUOPENSTATE>("MenuOpenState");
}

// The bag.

void LuaGameInfoModule::AddItem(Id<ITEMPARAM> item, int32_t num, bool showLog) {
	item::ItemInfo::AddItemToBagImpl(item, num, false, showLog, false);
	// While a sound is pending no second one is started, so three items added in one frame are
	// heard as one.
	if (!_delay) PlayItemSound().Forget();
}

Task<> LuaGameInfoModule::PlayItemSound() {
	_delay = true;
	co_await NextFrame();
	// Cleared before the sound plays, so that an item added from now on starts a new wait and gets
	// its own sound.
	_delay = false;
	SoundManager::Instance()->PlaySe(SOUNDFILE::SE_024);
}

void LuaGameInfoModule::ChargeWater() {
	// Fills up to the capacity of the watering tool that the player has, whatever was left in it.
	// The count on the select bar has to be refreshed afterwards, or it would go on showing the
	// old amount.
	Profile().WateringNum = TableAccessor::ToolParam()->maxwater(Items().GetToolParamId(ITEMCATEGORY::Jorro));
	UIIngame::Instance()->SelectBar().UpdateCount();
	// The effect needs a child named "EffectPoint" on the event's target; without one the water is
	// still filled up, only unseen.
	if (const auto spout = util::SceneObjectUtil::FindChild(evet::EventManager::Instance()->Target(), "EffectPoint")) {
		EffectManager::Instance()->PlayEffect(EFFECTFILE::EF_DRAWINGWATER_01, spout, true);
	}
}

bool LuaGameInfoModule::HasUpdatedSpecialtyItem() const { return _popUpItr < Items().SpecialtyUpdatedItems().size(); }

// Each call moves one entry on and puts that item's name into message argument 0. With two
// entries, two calls succeed, after which HasUpdatedSpecialtyItem is false and further calls
// change nothing. The list itself is left whole, so ShowSpecialties can still go through it.
void LuaGameInfoModule::PopUpdatedSpecialtyItem() {
	if (!HasUpdatedSpecialtyItem()) return;
	const auto item = Items().SpecialtyUpdatedItems()[_popUpItr++];
	Msg::MessageManager::Instance()->SetArgMessage(TableAccessor::ItemParam()->name(item), 0);
}

Task<> LuaGameInfoModule::ShowSpecialties() {
	_isCloseDialog = false;
	// The destructor runs however the task ends, by finishing, by an exception or by being
	// destroyed while it waits. So the copied dialog is always removed and a polling script isn't
	// left waiting. It holds a reference to the module's flag, so the module must outlive the
	// task.
	struct Showing {
		~Showing() {
			if (object) object->Destroy();
			isClosed = true;
		}
		bool& isClosed;
		Ref<SceneObject> object;
	} showing{_isCloseDialog, nullptr};
	// Assigned only after the guard exists, so a failure in making the copy still sets the flag.
	showing.object = UIManager::Instance()->GetTemplate(UIASSETPATH::DayResultSpecialItem)->Copy();
	const auto dialog = showing.object->Get<DayResultDialogSpecialItem>();
	dialog->Initialize();
	// Loops over a copy, because the task is suspended while a dialog is open and ResetSpecialty
	// may clear the list in the meantime. An empty list opens nothing and the flag turns true
	// straight away.
	for (const auto item : std::vector(Items().SpecialtyUpdatedItems())) {
		if (item == ITEMPARAM::None) continue;
		dialog->SetItemId(item);
		dialog->Open();
		co_await Until([&] { return dialog->IsClose(); });
	}
}

// The list and the place in it must be reset together. If the place stayed at 3 and two new items
// came in, 3 < 2 would be false and they would never be reported.
void LuaGameInfoModule::ResetSpecialty() {
	_isCloseDialog = false;
	_popUpItr = 0;
	Items().SpecialtyUpdatedItems().clear();
}

// People.

float LuaGameInfoModule::GetNPCFavorability(Id<CHARACTERPARAM> charaId) const {
	// Children share a single note, found under Kid_M_01_01, so each child's id leads to the same
	// value.
	if (chara::ChildInfo::IsChildID(charaId)) charaId = CHARACTERPARAM::Kid_M_01_01;
	const auto& notes = *TableAccessor::NpcNoteParam();
	// Searches the notes for the character and uses the row's position as the note's id. A
	// character without a note has a favorability of 0.
	const auto note = std::ranges::find(notes, charaId.Key(), &NPCNOTEPARAM::chara_param);
	return note == notes.end() ? 0 : Game().NpcInfo().GetFavorability(note - notes.begin());
}

// Rewards the first talk and returns true for it. A missing target, one that isn't a character,
// one without a note, or one already talked to gives false and changes nothing.
bool LuaGameInfoModule::AfterDailyTalk(Ref<SceneObject> target) {
	const auto villager = target ? target->Get<chara::CharacterBase>() : nullptr;
	const auto note = villager ? villager->Param().npc_param : NPCNOTEPARAM::None;
	npc::NpcInfo& notes = Game().NpcInfo();
	if (note == NPCNOTEPARAM::None || notes.GetTalked(note)) return false;
	villager->PlayEmotion(EMOTIONFILE::HAPPY_01_FIELD);
	// Marking the note is what keeps a second talk from earning favorability and happiness again.
	notes.SetTalked(note, true);
	notes.AddFavorability(note, TableAccessor::NpcNoteParam()->talk_favorability(note));
	const float happiness = float(TableAccessor::HappinessPoint()->point(HAPPINESSPOINT::Likability));
	Game().QuestInfo().AddHappinessValue(HAPPINESSPARAM::HappinessDefault, happiness, true);
	return true;
}

void LuaGameInfoModule::SetPartner(Id<CHARACTERPARAM> partner) {
	// The id is mapped first, and both ParentType and the search through the notes below use the
	// mapped one, so they agree on who the partner is.
	const CHARACTERPARAM::Defs spouse = npc::NpcInfo::CheckCharacterParamChildhoodId(partner);
	Profile().ParentType = spouse;
	Profile().ChildHairType = Profile().HairType;
	Profile().LotteryChildSkinType();
	// Has to come before the loop: run after it, this would turn the new partner's Love back into
	// friendship as well.
	Game().NpcInfo().ReplaceCategoryLoveToFriendship();
	const auto& notes = *TableAccessor::NpcNoteParam();
	for (const NPCNOTEPARAM& note : notes) {
		if (note.chara_param == spouse)
			Game().NpcInfo().SetCategory(&note - notes.begin(), npc::NpcInfo::NpcNoteCategory::Love);
	}
}

// Dates and weather.

void LuaGameInfoModule::SetWeddingDay(int32_t numOfDay) {
	// The year is dropped, as the wedding day is kept as month and day alone. The stored day
	// counts from 1, unlike the one in the game's date.
	const DateInfo date = DaysFromToday(numOfDay)._date;
	Profile().WeddingMonth = date._month;
	Profile().WeddingDay = date._day;
}

void LuaGameInfoModule::SetHarvestDay(int32_t numOfDay) {
	const GameTime feast = DaysFromToday(numOfDay);
	// DaysFromToday counts years from the current one, so a feast beyond the end of this year gets
	// _year 1 and lands in the next.
	Game().HarvestFestivalYear = CalenderUtil::GetCurrentYear() + feast._year;
	Game().HarvestFestivalMonth = feast._date._month;
	Game().HarvestFestivalDay = feast._date._day;
}

// There is room for one saved weather: a second push overwrites the first. What is saved is the
// weather of the default area for day 0, read before the new one is shown.
void LuaGameInfoModule::PushWeather(WEATHERID::Defs weather) {
	_tmpWeather = Game().GetWeather(AREATYPE::Default, 0);
	ShowWeather(weather);
}

// Turns a kind of weather into a row of WeatherParam. The first match wins: if rows 2 and 4 had
// the same category, row 2 would be shown. When none of the rows matches, the weather stays as it
// is.
void LuaGameInfoModule::ShowWeather(WEATHERID::Defs weather) {
	for (int32_t row = 1; row <= SHOWN_WEATHERS; row++) {
		if (TableAccessor::WeatherParam()->category(row) != weather) continue;
		return EnvironmentManager::Instance()->Weather().ChangeWeather(WEATHERPARAM::Defs(row), 1);
	}
}

} // namespace Kestle::Lua
