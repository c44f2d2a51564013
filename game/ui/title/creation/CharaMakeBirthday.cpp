/*
 * Lets the player pick a season and a day for the birthday. A decision is written straight into
 * the player's profile, and ShowBirthday then redraws the ticks and the face from there; moving
 * the cursor alone changes nothing. The seasons count from 0, as their list does, while days count
 * from 1 and the day list from 0, so each step between day and list adds or takes away one.
 */
#include "game/ui/title/creation/CharaMakeBirthday.h"

#include "engine/canvas/RectTransform.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/core/state/GameInfo.h"
#include "game/player/PlayerInfo.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/UIUtil.h"
#include "game/ui/title/creation/CharaMakeAppearance.h"
#include "game/ui/title/creation/CharaMakeManager.h"
#include "game/ui/widget/UIPortrait.h"
#include "masterdata/ScrollButtonListParam.h"

#include <algorithm>
#include <utility>

static PlayerInfo& Profile() { return GameInfo::Instance()->PlayerInfo(); }

COMPONENT(CM_BirthdayButton)
void CM_BirthdayButton::Publish(Publisher& button) {
	UIButtonBase::Publish(button);
	button.Required("day", &CM_BirthdayButton::_day);
	button.Required("face", &CM_BirthdayButton::_icon);
	button.Required("check", &CM_BirthdayButton::_check);
}

void CM_BirthdayButton::Initialize(int day) {
	Init();
	_day->SetText(std::to_string(day));
}

void CM_BirthdayButton::SetBirthday(bool isDecide) {
	if (isDecide)
		_icon->ShowPlayer();
	else
		_icon->Hide();
	_check->SetActive(isDecide);
}

COMPONENT(CharaMakeBirthday)
void CharaMakeBirthday::Publish(Publisher& page) {
	CharaMakePage::Publish(page);
	page.Required("seasons", &CharaMakeBirthday::_categoryButtons);
	page.Required("seasonCursor", &CharaMakeBirthday::_categoryPadCursor);
	page.Required("grid", &CharaMakeBirthday::_scrollParent);
	page.Required("cursor", &CharaMakeBirthday::_scrollCursor);
}

void CharaMakeBirthday::Initialize(Ref<UIButtonBase> closeButton) {
	_scrollList.Initialize(_scrollParent, _scrollCursor, SCROLLBUTTONLISTPARAM::CM_Birthday);
	_scrollList.SetListener(this);
	// The day buttons already stand in the scene, and their order there gives the dates: the count
	// before adding is 0 for the first, which becomes day 1. ShowBirthday and Decided rely on the
	// same order.
	for (const auto& day : _scrollParent->Host().GetAllBelow<CM_BirthdayButton>()) {
		day->Initialize(_scrollList.GetButtonListCount() + 1);
		_scrollList.AddButton(day, true);
	}
	_categoryList.Initialize(CategoryButtonList::Mode::Horizontal, CategoryButtonList::ChangeType::DPad,
							 CategoryButtonList::DecideType::DecideButton, nullptr, nullptr, _categoryPadCursor);
	for (const auto& season : _categoryButtons) {
		season->Init();
		_categoryList.Add(season);
	}
	_categoryList.SetListener(this);
	_categoryList.SetActiveEnableSameIdx(true);
	SetUp(closeButton, {.in = "Birthday_In", .out = "Birthday_Out"});
}

void CharaMakeBirthday::OnStarting() {
	// A day of 0 becomes 1 here, before it is used; otherwise the index below would be -1. A day
	// of 17 stays as it is and selects index 16.
	Profile().BirthDay = std::max(1, Profile().BirthDay);
	_categoryList.SetCurrentIdx(Profile().BirthMonth, false, true);
	_categoryList.MovePadCursorCurrentImmidiate();
	_scrollList.SetCurrent(Profile().BirthDay - 1);
	ShowBirthday();
	CharaMakeManager::Instance()->SetCameraPosition(CharaMakeManager::CamPos::Birthday_M);
}

void CharaMakeBirthday::ShowBirthday() {
	// BirthMonth holds the index of a season, so the buttons' input indices must agree with their
	// order in the list.
	for (const auto& season : _categoryButtons) season->SetCheck(season->InputIndex() == Profile().BirthMonth);
	for (int i = 0; i < _scrollList.GetButtonListCount(); i++)
		_scrollList.GetButton(i)->SetBirthday(i + 1 == Profile().BirthDay);
}

void CharaMakeBirthday::Decided(CategoryButtonList& list) {
	// The exchange stores the new season and hands back the old one. Deciding on the season
	// already set therefore ends here, without a redraw or a sound.
	if (std::exchange(Profile().BirthMonth, list.GetCurrentIdx()) == list.GetCurrentIdx()) return;
	ShowBirthday();
	if (UIUtil::IsOnGamepad())
		UIUtil::PlaySeUISubmit();
	else
		UIUtil::PlaySeUICursorMove();
}

void CharaMakeBirthday::Changed(CategoryButtonList&) {
	// Off the gamepad this stays silent, and Decided plays the cursor sound when the season really
	// changes.
	if (UIUtil::IsOnGamepad()) UIUtil::PlaySeUICursorMove();
}

void CharaMakeBirthday::Decided(List& list) {
	Profile().BirthDay = list.GetCurrentIdx() + 1;
	ShowBirthday();
	if (UIUtil::IsOnGamepad()) UIUtil::PlaySeUISubmit();
}

void CharaMakeBirthday::Changed(List&) { UIUtil::PlaySeUICursorMove(); }

void CharaMakeBirthday::UserInputsOfList() {
	if (CurrentCursor() == CursorType::ScrollList) return _scrollList.UserInputs();
	bool up, down;
	UIUtil::GetNavigationDirectionVertical(up, down);
	// Down leaves the seasons for the top visible line of days; all other input belongs to the
	// season list.
	if (!down) return _categoryList.UserInputs();
	_scrollList.SetTopScrollLine();
	ChangeCursor(CursorType::ScrollList);
}

bool CharaMakeBirthday::MoveTo(CursorType next) {
	ChangeCursor(next);
	return false;
}

void CharaMakeBirthday::LeaveButton(CursorType button) {
	// The decide button lies below the days, so the cursor comes back in at the bottom line. From
	// another button the list keeps its place.
	if (button == CursorType::Decide) _scrollList.SetBottomScrollLine();
	ChangeCursor(CursorType::ScrollList);
}

void CharaMakeBirthday::ShowListCursors(bool isPad) {
	const bool isOnSeasons = CurrentCursor() == CursorType::CategoryList,
			   isOnDays = CurrentCursor() == CursorType::ScrollList;
	_categoryList.SetActivePadCursor(isOnSeasons);
	// With a gamepad the highlight shows where the cursor is, on the seasons or on the days.
	// Without one both stay highlighted, so that the current season and day can be seen together.
	_categoryList.GetCurrent()->SetSelected(!isPad || isOnSeasons);
	_scrollList.SetActiveCursor(isPad && isOnDays);
	_scrollList.GetCurrent()->SetSelected(!isPad || isOnDays);
}
