/*
 * Works out the floors at which a mine can be entered, lists them, and hands the player's answer
 * to the MineManager. Init has to come first. Open either answers at once or fills the list and
 * shows the window; from then on OnUpdate sends the input to the list or to the back button. Both
 * ways out meet in Finish, which stores the answer before it starts to close the window.
 */
#include "game/mine/MineSelectFloorIUI.h"

#include "engine/canvas/RectTransform.h"
#include "engine/canvas/ScrollBar.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/event/talk/BustUpFade.h"
#include "game/masterdata/TableAccessor.h"
#include "game/mine/MineInfo.h"
#include "game/mine/MineManager.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/menu/MainMenuManager.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/MsgId.h"
#include "masterdata/ScrollButtonListParam.h"

namespace {

constexpr float FADE_TIME = 0.1f; // seconds

BustUpFade& Backdrop() { return *UIManager::Instance()->UIPauseUtil()->Fade; }

}

COMPONENT(MineSelectUIItem)
void MineSelectUIItem::Publish(Publisher& item) {
	UIButtonBase::Publish(item);
	item.Required("text", &MineSelectUIItem::_text);
}

void MineSelectUIItem::SetFloor(int32_t floor) {
	_floor = floor;
	Msg::MessageManager::Instance()->SetArgNum(floor, 0);
	_text->SetText(UIUtil::Message(MsgId::UI_FLOOR_01));
}

COMPONENT(MineSelectFloorIUI)
void MineSelectFloorIUI::Publish(Publisher& window) {
	using Self = MineSelectFloorIUI;
	window.Required("tweens", &Self::_BTweenGroup);
	window.Required("content", &Self::_itemRoot);
	window.Required("cursor", &Self::_cursor);
	window.Required("bar", &Self::_scrollbar);
	window.Required("view", &Self::_dragArea);
	window.Required("row", &Self::_itemTemplate);
	window.Required("back", &Self::_backButton);
}

void MineSelectFloorIUI::Init() {
	_window.Initialize(Host(), _BTweenGroup);
	// Show turns touch off and this turns it on again, so that no row can be tapped while the
	// window is still opening.
	_window.Opened = [this] { SetActiveTouch(true); };
	_scrollButtonList.Initialize(_itemRoot, _cursor, SCROLLBUTTONLISTPARAM::MineFloorSelect);
	_scrollButtonList.SetListener(this);
	_scrollButtonList.SetDragArea(_dragArea);
	_scrollButtonList.SetScrollBar(_scrollbar);
	_backButton->Init({this, &MineSelectFloorIUI::Cancel});
	Host().SetActive(false);
}

void MineSelectFloorIUI::Open(Id<MINEPARAM> mineParam) {
	_targetMine = mineParam.Key();
	const std::vector<int32_t> floors = StartFloors();
	// The answer is 1 and _hasShown isn't set here, so a caller has to look at Selected and not
	// wait for a state of the window.
	if (floors.size() <= 1) return SetResult(1);

	const auto opening = _window.Begin();
	for (const int32_t floor : floors) {
		const Ref<SceneObject> row = _itemTemplate->Host().Copy(&_itemRoot->Host());
		row->SetActive(true);
		row->Get<MineSelectUIItem>()->SetFloor(floor);
		_scrollButtonList.AddButton(row->Get<MineSelectUIItem>(), false);
	}
	_scrollButtonList.SetCurrent(0);
	_scrollButtonList.ScrollPosNoAnim();
	Show();
}

std::vector<int32_t> MineSelectFloorIUI::StartFloors() const {
	const MineInfo& progress = GameInfo::Instance()->MineInfo();
	const MINEPARAM& mine = TableAccessor::MineParam()->Item(_targetMine);
	// A mine never entered gives an empty list, which Open treats like a single floor. An interval
	// of 0 would keep the loop below from ending.
	if (!progress.GetEnteredFlag(_targetMine) || mine.floor_interval <= 0) return {};
	std::vector<int32_t> floors;
	const int32_t deepest = MineInfo::GetMaxFloor(mine), reached = progress.GetReachedFloor(_targetMine);
	// With an interval of 10, floor 20 reached and a deepest floor of 50, this gives 1, 11 and 21.
	// Were 21 the deepest, it would drop out, as nobody may begin there.
	for (int32_t above = 0; above <= reached && above + 1 < deepest; above += mine.floor_interval)
		floors.push_back(above + 1);
	return floors;
}

void MineSelectFloorIUI::Show() {
	GameHold& hold = _window.Hold();
	hold.FollowDevice([this](auto, auto) { PointAt(_isSelectBackButton); });
	hold.Pause(UIPauseUtil::PauseType::OtherMenu, true, false);
	Backdrop().FadeOut(FADE_TIME, BustUpFade::Easing::Linear);
	hold.Take(GameHold::Prompts, [] {
		if (MainMenuManager::ExistsInstance()) MainMenuManager::Instance()->CloseOperateGuide();
	});
	MainMenuManager::Instance()->ChangeOperateGuide(OPERATEGUIDEGROUP::Default);
	UIUtil::NameCancel(false);
	SetActiveTouch(false);
	PointAt(false);
	// Until this is set, OnUpdate does nothing and CurrentState stays at Initialize.
	_hasShown = true;
	_window.In();
}

// Open only adds rows, so this has to come before the next opening, or the floors would be listed
// twice.
void MineSelectFloorIUI::Release() { _scrollButtonList.RemoveButtonAll(true); }

// Choosing.

void MineSelectFloorIUI::OnUpdate() {
	if (!_hasShown || !_window.Update()) return;
	_scrollButtonList.OnUpdate();
	bool left, right;
	if (UIUtil::IsPressedCancelAction() || (_isSelectBackButton && UIUtil::IsPressedSubmitAction())) {
		Cancel(0);
	} else if (!_isSelectBackButton) {
		// The list gets input only while it is pointed at. Otherwise a submit meant for the back
		// button could also decide a floor.
		_scrollButtonList.UserInputs();
	} else if (UIUtil::GetNavigationDirectionHorizontal(left, right) && left) {
		UIUtil::PlaySeUICursorMove();
		PointAt(false);
	}
}

// The choice is remembered on every device, but a cursor is shown only on a gamepad.
void MineSelectFloorIUI::PointAt(bool backButton) {
	_isSelectBackButton = backButton;
	_scrollButtonList.SetActiveCursor(!backButton && UIUtil::IsOnGamepad());
	if (backButton && UIUtil::IsOnGamepad())
		_backButton->SelectSetCursor();
	else
		_backButton->Unselect();
}

void MineSelectFloorIUI::SetActiveTouch(bool active) {
	_scrollButtonList.SetActiveTouch(active);
	_dragArea->SetActiveTouch(active);
	_backButton->SetActiveTouch(active);
}

void MineSelectFloorIUI::Changed(List&) { UIUtil::PlaySeUICursorMove(); }

void MineSelectFloorIUI::OnExceedRightmost(List&, int) {
	UIUtil::PlaySeUICursorMove();
	PointAt(true);
}

void MineSelectFloorIUI::Decided(List& list) {
	UIUtil::PlaySeUISubmit();
	Finish(list.GetCurrent()->Floor());
}

// Does nothing unless the window is open, so that a late tap can't replace a chosen floor with 0.
void MineSelectFloorIUI::Cancel(int) {
	if (!_window.IsOpen()) return;
	UIUtil::PlaySeUICancel();
	Finish(0);
}

void MineSelectFloorIUI::Finish(int32_t floor) {
	SetResult(floor);
	SetActiveTouch(false);
	Backdrop().FadeIn(FADE_TIME, BustUpFade::Easing::Linear);
	_window.Out();
}

// A cancel passes 0 on to the MineManager too, so Selected has to be checked before the mine is
// entered.
void MineSelectFloorIUI::SetResult(int32_t floor) {
	_selectFloor = floor;
	MineManager::Instance()->SetMineParam(_targetMine, floor);
}
