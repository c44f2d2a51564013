/*
 * Fills and runs the window that tells everything about one calendar day. Open fills the date and
 * the request line, copies one entry from a template for each schedule row, measures the stack and
 * only then starts the opening tween. Each entry picks its texts by the pattern of its schedule
 * type. Texts are built through the numbered argument slots of the message manager, which are
 * shared, so arguments are set right before the message that uses them is fetched. Close merely
 * starts the way out; OnUpdate drives the window until it is hidden.
 */
#include "game/ui/menu/calendar/CalenderDetail.h"

#include "engine/canvas/Layout.h"
#include "engine/canvas/RectTransform.h"
#include "engine/canvas/ScrollBar.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/chara/family/ChildInfo.h"
#include "game/contests/TournamentInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/core/state/GameTime.h"
#include "game/core/util/CalenderUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/input/InputTouchTarget.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/GameHold.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/menu/calendar/CalenderDayItem.h"
#include "game/ui/tween/BTweenGroup.h"
#include "game/ui/widget/UIButtonBase.h"
#include "game/ui/widget/UIPortrait.h"
#include "masterdata/CalenderScheduleType.h"
#include "masterdata/EvaluationTournamentTheme.h"
#include "masterdata/MsgId.h"
#include "masterdata/TournamentType.h"

#include <string>
#include <utility>

namespace ui {

namespace {

// Puts a span of two times, in minutes, into slots 0 and 1. The half of the day is chosen by the
// hour, so 570 minutes gives 570 / 60 = 9 and 1020 gives 17.
template <class Hours>
void SetHours(const Hours& minutes) {
	const auto messages = Msg::MessageManager::Instance();
	messages->SetArgTime(minutes.idx_0, 0);
	messages->SetArgTime(minutes.idx_1, 1);
	messages->SetArgAMPM(minutes.idx_0 / 60, 0);
	messages->SetArgAMPM(minutes.idx_1 / 60, 1);
}

// The judging is described once its themes are known, and in other words for each round.
std::string DescribeJudging(MsgId::Defs firstRound, int month) {
	const tournament::TournamentInfo& contests = GameInfo::Instance()->TournamentInfo();
	// An empty text makes Show hide the label, so a contest in a season that is not the next one
	// has no description.
	if (!contests.GetEvaluationThemeEnable() || !CalenderDetailItem::IsNextEvaluationTournament(month)) return {};
	int slot = 0;
	for (const auto theme : contests.EvaluationTheme()) {
		// The themes take slots 0, 1 and so on in their stored order, and the message fetched
		// below reads them from there.
		Msg::MessageManager::Instance()->SetArgMessage(TableAccessor::EvaluationTournamentTheme()->name(theme), slot++);
	}
	// Levels are tested from the lowest: with level 0 not won the first text is used, with only
	// level 0 won the second, and with both won the third.
	const auto isWon = [&](int level) { return contests.GetClearFlag(TOURNAMENTTYPE::Evaluation, level); };
	return UIUtil::Message(!isWon(0)   ? firstRound
						   : !isWon(1) ? MsgId::CALENDER_DESCRIPT_CONTEST2
									   : MsgId::CALENDER_DESCRIPT_CONTEST3);
}

// A label without text is switched off as a whole, and comes back when a later call has text for
// it.
void Show(MeshTextEx& label, const std::string& text) {
	label.SetText(text);
	label.Host().SetActive(!text.empty());
}

}

COMPONENT(CalenderDetailItem)
void CalenderDetailItem::Publish(Publisher& entry) {
	entry.Required("icon", &CalenderDetailItem::_icon);
	entry.Required("title", &CalenderDetailItem::_title);
	entry.Required("time", &CalenderDetailItem::_time);
	entry.Required("description", &CalenderDetailItem::_desc);
}

// Patterns other than Tournament and Wedding leave both texts empty, so such an entry shows just
// its icon and title.
void CalenderDetailItem::UpdateDetail(CALENDERSCHEDULEPARAM::Defs schedule, int month) {
	const CALENDERSCHEDULEPARAM& row = TableAccessor::CalenderScheduleParam()->Item(schedule);
	const CALENDERSCHEDULETYPE& kind = TableAccessor::CalenderScheduleType()->Item(row.type);
	_title->SetText(CalenderDayItem::TitleOf(schedule));
	CalenderDayItem::ShowIcon(*_icon, schedule);

	std::string time, description;
	// The number in the type table is cast straight to DetailPaturn, so the order of the
	// enumerators has to match the table.
	if (DetailPaturn(kind.type) == DetailPaturn::Tournament) {
		SetHours(row.arg_num[Time]);
		time = UIUtil::Message(kind.mes_id[Time]);
		// These hours overwrite slots 0 and 1, so the time text has to be fetched before this.
		SetHours(row.arg_num[Desc]);
		description = row.type == CALENDERSCHEDULETYPE::Tournament_00 ? DescribeJudging(kind.mes_id[Desc], month)
																	  : UIUtil::Message(kind.mes_id[Desc]);
	} else if (DetailPaturn(kind.type) == DetailPaturn::Wedding) {
		description =
			UIUtil::Message(GameInfo::Instance()->ChildInfo().IsMarried() ? MsgId::CALENDER_DESCRIPT_WEDDING_ANV
																		  : MsgId::CALENDER_DESCRIPT_WEDDING);
	}
	Show(*_time, time);
	Show(*_desc, description);
}

bool CalenderDetailItem::IsNextEvaluationTournament(int month) {
	const DateInfo today = GameInfo::Instance()->Date();
	// A contest whose day equals today's number counts as past and moves on to the next season. In
	// season 3 that gives (3 + 1) % 4 = 0.
	const bool isAhead = TableAccessor::CalenderScheduleParam()->day(CALENDERSCHEDULEPARAM::Tournament_00) > today._day;
	return month == (isAhead ? today._month : (today._month + 1) % 4);
}

COMPONENT(CalenderDetail)
void CalenderDetail::Publish(Publisher& detail) {
	detail.Required("tweens", &CalenderDetail::_BTweenGroup);
	detail.Required("window", &CalenderDetail::_windowRect);
	detail.Required("date", &CalenderDetail::_date);
	detail.Required("entry", &CalenderDetail::_detailItem);
	detail.Required("entries", &CalenderDetail::_detailLayout);
	detail.Required("requests", &CalenderDetail::_questTodoInfoTxt);
	detail.Required("closeButton", &CalenderDetail::_closeButton);
	detail.Required("scrollBar", &CalenderDetail::_scrollbar);
	detail.Required("dragArea", &CalenderDetail::_dragArea);
	detail.Required("more", &CalenderDetail::_cursor);
	detail.Required("mostHeight", &CalenderDetail::_dragHeight);
}

void CalenderDetail::OnCreate() {
	// Taken before any entry exists. CalcWindowSize adds to this size and not to the current one,
	// so the window doesn't grow further with each opening.
	_windowDefaultSize = _windowRect->Size();
	_window.Initialize(Host(), _BTweenGroup);
	_scrollRect.Initialize(&RectTransform::Of(_detailLayout->Host()), _dragArea, _scrollbar, _dragHeight);
	_closeButton->Init([this](int) { Close(); });
}

void CalenderDetail::Open(const CalenderDayItem& day) {
	Host().SetActive(true);
	const auto opening = _window.Begin();
	Fill(day);
	CalcWindowSize();
	// The callback is the counterpart of the lock below and gives the back key free again. It asks
	// for the manager first, so it does nothing once there is none.
	_window.Hold().Take(GameHold::Other, [] {
		if (UIManager::ExistsInstance()) UIManager::Instance()->LockBackKeyControll(false);
	});
	UIManager::Instance()->LockBackKeyControll(true);
	_window.Hold().Dim();
	_window.In();
	UIUtil::PlaySeUIWindowOpen();
}

void CalenderDetail::Fill(const CalenderDayItem& day) {
	const auto messages = Msg::MessageManager::Instance();
	messages->SetArgMessage(CalenderUtil::GetSeasonMsgId(day.GetMonth()), 0);
	messages->SetArgNum(day.GetDay(), 0);
	_date->SetText(UIUtil::Message(MsgId::CALENDER_DETAIL_DAY));

	// The member is emptied before the loop, so it never holds entries that are being destroyed.
	// They go at once because CalcWindowSize measures the same layout right after Fill.
	for (const auto& entry : std::exchange(_detailObj, {})) entry->DestroyNow();
	for (const auto schedule : day.GetSchedule()) {
		_detailObj.push_back(_detailItem->Host().Copy(&_detailLayout->Host()));
		// Copies are switched on explicitly, so the template itself can stay inactive.
		_detailObj.back()->SetActive(true);
		_detailObj.back()->Get<CalenderDetailItem>()->UpdateDetail(schedule, day.GetMonth());
	}
	// Slot 0 held the day's number until here. The date text is already fetched, so it can be
	// reused.
	messages->SetArgNum(day.TodoCount(), 0);
	Show(*_questTodoInfoTxt, day.TodoCount() > 0 ? UIUtil::Message(MsgId::CALENDER_TODO_QUEST_LIMIT) : "");
}

// The layout is rebuilt first, so that its height counts the new entries. With a _dragHeight of
// 400, entries 250 high make the window 250 taller, while entries 700 high add 400 and the rest is
// reached by scrolling.
void CalenderDetail::CalcWindowSize() {
	_detailLayout->Rebuild();
	const float height = Min(RectTransform::Of(_detailLayout->Host()).Height(), _dragHeight);
	_windowRect->SetSize(_windowDefaultSize + Vector2(0, height));
	_scrollRect.SetAreaHeight(height);
	_scrollRect.ResetScroll();
	_scrollRect.CalcScrollSize();
}

void CalenderDetail::Close() {
	// Lets callers close without asking for the state first, as the calendar page does when it
	// goes away itself.
	if (!_window.IsOpen()) return;
	UIUtil::PlaySeUICancel();
	_window.Out();
}

void CalenderDetail::OnUpdate() {
	_cursor->SetActive(!_scrollRect.IsScrollMax());
	_closeButton->SetSelected(UIUtil::IsOnGamepad());
	// The arrow and the button's look are refreshed in each call, but scrolling and keys wait
	// until the window reports that it is ready.
	if (!_window.Update()) return;
	_scrollRect.OnUpdate();
	if (UIUtil::IsPressedCancelAction() || UIUtil::IsPressedSubmitAction()) Close();
}

} // namespace ui
