/*
 * Works out what happens on a day and shows it in a calendar cell and in the panel of lines.
 * Initialize runs each row of the schedule table through CheckEnableFlag and CheckDate and keeps
 * the matches in _schedules. The cell draws the first of these as icons and adds pins for quests
 * that are due. CalenderScheduleList reads the same matches back from the cell, so the cell must
 * be initialized first. Both use ShowIcon, which keeps their pictures alike.
 */
#include "game/ui/menu/calendar/CalenderDayItem.h"

#include "engine/canvas/Layout.h"
#include "engine/canvas/RectTransform.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/chara/family/ChildInfo.h"
#include "game/chara/npc/NpcInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/core/state/GameTime.h"
#include "game/core/util/CalenderUtil.h"
#include "game/items/quest/QuestInfo.h"
#include "game/items/shop/ShopInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/widget/UIPortrait.h"
#include "masterdata/CalenderScheduleType.h"
#include "masterdata/MsgId.h"
#include "masterdata/NpcNoteParam.h"
#include "masterdata/QuestType.h"
#include "masterdata/ShopParam.h"
#include "masterdata/UIAssetPath.h"

#include <algorithm>

namespace ui {

namespace {

using Kind = CALENDERSCHEDULETYPE;

const CALENDERSCHEDULEPARAM& RowOf(Id<CALENDERSCHEDULEPARAM> idx) {
	return TableAccessor::CalenderScheduleParam()->Item(idx);
}

bool IsInThisYear(const CALENDERSCHEDULEPARAM& row) {
	// Year 0 stands for a row that returns every year.
	return row.year == 0 || row.year == CalenderUtil::GetCurrentYear();
}

// Kept apart from IsFestival because CheckDate also needs to know the year alone, whatever the
// day.
bool IsFestivalYear() { return GameInfo::Instance()->HarvestFestivalYear == CalenderUtil::GetCurrentYear(); }

bool IsFestival(int month, int day) {
	const GameInfo& game = *GameInfo::Instance();
	return IsFestivalYear() && month == game.HarvestFestivalMonth && day == game.HarvestFestivalDay;
}

// Of the two friends from childhood only the player's own has one, and nobody before they have met.
bool IsBirthday(NPCNOTEPARAM::Defs villager, int month, int day) {
	const NPCNOTEPARAM& note = TableAccessor::NpcNoteParam()->Item(villager);
	return month == note.birthday_season && day == note.birthday_day &&
		   npc::NpcInfo::CheckNPCNoteChildhoodId(villager) == villager &&
		   GameInfo::Instance()->NpcInfo().GetNewState(villager) != npc::NpcInfo::NpcNoteNewState::NotFound;
}

bool IsSale(SHOPPARAM::Defs shop, int month, int day) {
	const int index = GameInfo::Instance()->ShopInfo().GetSaleFlag(shop);
	// A negative index means that the shop has no sale; otherwise it picks one of the dates in the
	// shop's row.
	if (index < 0) return false;
	const auto& sale = TableAccessor::ShopParam()->Item(shop).sale[index];
	return month == sale.month && day == sale.day;
}

UIASSETPATH::Defs PinOf(QUESTTYPE::Defs type) { return TableAccessor::QuestType()->pin_icon_path(type); }

}

COMPONENT(CalenderCategoryItem)

COMPONENT(CalenderDayItem)
void CalenderDayItem::Publish(Publisher& cell) {
	UIButtonBase::Publish(cell);
	cell.Required("number", &CalenderDayItem::_dayText);
	cell.Required("today", &CalenderDayItem::_currentDayBase);
	cell.Required("iconLayout", &CalenderDayItem::_iconLayout);
	cell.Required("icons", &CalenderDayItem::_eventIcon);
	cell.Required("commonPin", &CalenderDayItem::_todoCommonIcon);
	cell.Required("uniquePin", &CalenderDayItem::_todoUniqueIcon);
}

bool CalenderDayItem::CheckEnableFlag(Id<CALENDERSCHEDULEPARAM> idx) {
	// Every flag in the row must be set, but an entry of 0 asks for nothing. A row with only zeros
	// therefore always passes.
	return std::ranges::all_of(RowOf(idx).enable_flag,
							   [](auto flag) { return flag == 0 || GameInfo::Instance()->GetEventFlag(flag); });
}

bool CalenderDayItem::CheckDate(Id<CALENDERSCHEDULEPARAM> idx, int month, int day) {
	const GameInfo& game = *GameInfo::Instance();
	const PlayerInfo& player = game.PlayerInfo();
	const chara::ChildInfo& child = game.ChildInfo();
	// These four rows take their dates from the saved game rather than from the table, so they are
	// settled by id before the rules for types.
	if (idx == CALENDERSCHEDULEPARAM::player_birthday) return month == player.BirthMonth && day == player.BirthDay;
	if (idx == CALENDERSCHEDULEPARAM::child_birthday)
		return child.IsDecideName() && month == child.BirthMonth && day == child.BirthDay;
	if (idx == CALENDERSCHEDULEPARAM::wedding) return month == player.WeddingMonth && day == player.WeddingDay;
	if (idx == CALENDERSCHEDULEPARAM::harvest_fes_story) return IsFestival(month, day);

	const CALENDERSCHEDULEPARAM& row = RowOf(idx);
	// A birthday without a villager in param falls through to the date in its own row at the end.
	if (row.type == Kind::Birthday && row.param != 0) return IsInThisYear(row) && IsBirthday(row.param, month, day);
	if (row.type == Kind::ShopSale) return IsSale(row.shop_param, month, day);
	// The story's festival takes the place of a contest on its day, and of that autumn's own festival.
	if (row.type <= Kind::Tournament_14 && IsFestival(month, day)) return false;
	// This drops the row for the whole year, not just for the day of the story's festival.
	if (row.type == Kind::Tournament_13 && IsFestivalYear()) return false;
	// The table counts months from 1 and the cell from 0, so the cell of month 2 matches a row
	// with month 3. Month 0 in a row matches every month. Days are compared as they are.
	return IsInThisYear(row) && (row.month == 0 || row.month == month + 1) && row.day == day;
}

std::string CalenderDayItem::TitleOf(Schedule schedule) {
	if (schedule == CALENDERSCHEDULEPARAM::wedding) {
		// The wedding's title depends on whether the couple is married yet, so it does not come
		// from the row.
		return UIUtil::Message(GameInfo::Instance()->ChildInfo().IsMarried() ? MsgId::CALENDER_DETAIL_WEDDING_ANV
																			 : MsgId::CALENDER_DETAIL_WEDDING);
	}
	// The argument has to be in place before the title's message is made, as it fills slot 0 of
	// that text.
	Msg::MessageManager::Instance()->SetArgMessage(RowOf(schedule).title_arg, 0);
	return UIUtil::Message(RowOf(schedule).title);
}

void CalenderDayItem::ShowIcon(UIPortrait& portrait, Schedule schedule) {
	// The portraits of the player and the child are drawn by methods of their own; the other rows
	// name an icon in the table.
	if (schedule == CALENDERSCHEDULEPARAM::player_birthday) return portrait.ShowPlayer();
	if (schedule == CALENDERSCHEDULEPARAM::child_birthday) return portrait.ShowChild();
	portrait.ShowIcon(RowOf(schedule).icon_path);
}

void CalenderDayItem::Initialize(int month, int day) {
	_month = month;
	_day = day;
	_dayText->SetText(std::to_string(day));
	const DateInfo today = GameInfo::Instance()->Date();
	// The date counts its days from 0 and the cell from 1: a _day of 9 lights up the cell with the
	// number 10.
	_currentDayBase->SetActive(month == today._month && day == today._day + 1);

	// A cell can be initialized again for another day, so the matches of the last one must go.
	_schedules.clear();
	for (int row = 0; row < int(TableAccessor::CalenderScheduleParam()->GetSize()); row++) {
		if (RowOf(row).type != Kind::IgnoreCalender && CheckEnableFlag(row) && CheckDate(row, month, day))
			_schedules.push_back(Schedule(row));
	}
	// Only the icons are limited. _schedules keeps all matches, so the panel can list more than
	// the cell has room for. There must be at least MOST_ICONS portraits.
	const std::size_t count = std::min(_schedules.size(), MOST_ICONS);
	ShowIcons(count);
	for (std::size_t i = 0; i < count; i++) ShowIcon(*_eventIcon[i], _schedules[i]);
	// Has to come last: it needs the finished _schedules, and it may use the first icon, which
	// ShowIcons has just hidden.
	ShowTodo();
}

// One icon fills the cell; more share it.
void CalenderDayItem::ShowIcons(std::size_t count) {
	// In a layout 80 wide a single icon is 80 on each side, and two or more are 40. A count of 0
	// also gives 80, so a lone request's pin fills the cell.
	const float side = RectTransform::Of(_iconLayout->Host()).Width() / (count > 1 ? 2.0f : 1.0f);
	_iconLayout->SetCellSize({side, side});
	for (const auto& icon : _eventIcon) icon->Hide();
}

// A single request on an empty day has the place of an icon; otherwise its pin stands in the corner.
void CalenderDayItem::ShowTodo() {
	const quest::QuestInfo& quests = GameInfo::Instance()->QuestInfo();
	const bool isCommonDue = quests.GetIsLimitTodayQuest(_month, _day, QUESTTYPE::Common);
	const bool isUniqueDue = quests.GetIsLimitTodayQuest(_month, _day, QUESTTYPE::Unique);
	_todoCount = isCommonDue + isUniqueDue;
	_todoCommonIcon->Hide();
	_todoUniqueIcon->Hide();
	// With both kinds due the count is 2 and each pin goes to its corner, so they never compete
	// for the first icon.
	const bool isAlone = _todoCount == 1 && _schedules.empty();
	if (isCommonDue) (isAlone ? _eventIcon[0] : _todoCommonIcon)->ShowIcon(PinOf(QUESTTYPE::Common));
	if (isUniqueDue) (isAlone ? _eventIcon[0] : _todoUniqueIcon)->ShowIcon(PinOf(QUESTTYPE::Unique));
}

COMPONENT(CalenderScheduleList)
void CalenderScheduleList::Publish(Publisher& panel) {
	panel.Required("title", &CalenderScheduleList::_calenderScheduleTitle);
	panel.Required("lines", &CalenderScheduleList::_calenderScheduleList);
}

void CalenderScheduleList::UpdateScheduleTextList(const CalenderDayItem& day) {
	Msg::MessageManager::Instance()->SetArgNum(day.GetDay(), 0);
	// The heading must be made before the loop, because TitleOf puts its own argument into slot 0.
	_calenderScheduleTitle->SetText(UIUtil::Message(MsgId::CALENDER_SCHEDULE_DAY));
	for (std::size_t i = 0; i < _calenderScheduleList.size(); i++) {
		SceneObject& line = *_calenderScheduleList[i];
		// Lines beyond the schedule are switched off and skipped below, which also keeps the index
		// inside the schedule. Events beyond the last line are not listed.
		line.SetActive(i < day.GetSchedule().size());
		if (!line.IsActiveSelf()) continue;
		line.GetBelow<MeshTextEx>()->SetText(CalenderDayItem::TitleOf(day.GetSchedule()[i]));
		CalenderDayItem::ShowIcon(*line.GetBelow<UIPortrait>(), day.GetSchedule()[i]);
	}
}

} // namespace ui
