/*
 * Shows and edits how much of each quality grade goes towards a request. QuestRequireSetData makes
 * a first choice out of the goods held; the request row prints it, and DeliveryUISelectNum changes
 * a working copy of it, keeping the total and the decide button in step. The reward row and the
 * stars only display the amounts and counts they are given.
 */
#include "game/items/quest/DeliveryViews.h"

#include "engine/base/Text.h"
#include "engine/world/Publish.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIColorUtil.h"
#include "game/ui/UIUtil.h"
#include "game/ui/tween/BTweenGroup.h"
#include "game/ui/widget/UIButtons.h"

#include <algorithm>

namespace ui {

// Grades below the wished quality are blanked, then the rest is filled from the lowest up. For 5
// of quality 1 with 3, 2 and 4 held in the first three grades, the first is cleared, the second
// gives 2 and the third 3. If too little is held, the sum stays below TotalRequestNum and the
// choice is incomplete.
QuestRequireSetData::QuestRequireSetData(const quest::Wish& wish)
	: ItemSelectNumSetData(wish.item), TotalRequestNum(wish.item ? wish.num : 0) {
	int32_t needed = TotalRequestNum;
	for (std::size_t grade = 0; grade < ItemIds.size(); grade++) {
		if (int32_t(grade) < wish.quality) {
			ItemIds[grade] = item::NO_ITEM;
			HaveItemNum[grade] = 0;
		}
		UseItemNum[grade] = std::min(HaveItemNum[grade], needed);
		needed -= UseItemNum[grade];
	}
}

COMPONENT(DeliveryUIRequestItem)
void DeliveryUIRequestItem::Publish(Publisher& row) {
	NumSelectUIRequestItemBase::Publish(row);
	row.Required("count", &DeliveryUIRequestItem::_num);
}

void DeliveryUIRequestItem::Show(const QuestRequireSetData& choice) {
	SetUp(choice, nullptr);
	SetCheck(choice.IsEnaghItemNum());
	_num->SetText(Format("{}/{}", choice.GetTotalUse(), choice.TotalRequestNum));
}

COMPONENT(DeliveryUIRewordItem)
void DeliveryUIRewordItem::Publish(Publisher& row) {
	QuestDetailItem::Publish(row);
	row.Required("tweens", &DeliveryUIRewordItem::_BTweenGroup);
}

void DeliveryUIRewordItem::OnCreate() { _defaultTextColor = _requestRewordNum->GetColor(); }

void DeliveryUIRewordItem::SetRewordUp(bool up, int32_t num) {
	_requestRewordNum->SetText(item::MoneyText(num));
	// Only a change of up recolours the text and restarts the beats; a repeated call, or a step
	// from one raised amount to another, just changes the number.
	if (std::exchange(_isUp, up) == up) return;
	_loopCount = 0;
	_requestRewordNum->SetColor(up ? UIColorUtil::GetColor(UIColorUtil::TextColorType::RichRewordText)
								   : _defaultTextColor);
}

void DeliveryUIRewordItem::OnUpdate() {
	// Each beat waits for the last one to end, up to LOOP_MAX of them after the reward has gone
	// up.
	if (!_isUp || _loopCount >= LOOP_MAX || _BTweenGroup->IsPlaying()) return;
	_loopCount++;
	_BTweenGroup->Play(CommonTweenID::ON);
}

COMPONENT(RewardStarView)
void RewardStarView::Publish(Publisher& view) { view.Required("stars", &RewardStarView::_stars); }

void RewardStarView::SetMaxStar(int maxNum) {
	// The parent is hidden, so the empty star goes along with the full one.
	for (int i = 0; i < int(_stars.size()); i++) _stars[i]->Parent()->SetActive(i < maxNum);
}

void RewardStarView::SetActiveStarNum(int num) {
	for (int i = 0; i < int(_stars.size()); i++) _stars[i]->SetActive(i < num);
}

COMPONENT(DeliveryUISelectNum)
void DeliveryUISelectNum::Publish(Publisher& window) {
	SelectNumWithQualityWindow::Publish(window);
	window.Required("check", &DeliveryUISelectNum::_checkIcon);
	window.Required("total", &DeliveryUISelectNum::_currentItemNum);
}

void DeliveryUISelectNum::Open(QuestRequireSetData& choice) {
	Host().SetActive(true);
	_requireData = &choice;
	_workSpaceData = choice;
	_itemnameHeader->SetText(item::NameOf(choice.BaseItemId));
	int first = 0;
	// Going from the highest grade down leaves first at the lowest grade that can be used, or at 0
	// when there is none.
	for (int grade = int(_itemPareList.size()) - 1; grade >= 0; grade--) {
		_itemPareList[grade].SetActive(choice.ItemIds[grade] != item::NO_ITEM);
		_itemPareList[grade]._ableItem->SetUp(choice.ItemIds[grade], 0);
		SetItemNum(grade);
		if (choice.ItemIds[grade] != item::NO_ITEM) first = grade;
	}
	_scrollButtonList.SetCurrent(first);
	OnChangeQuality(first);
	ShowTotal();
	ChangeInputMode(InputMode::List);
	ChangeState(State::Opening);
}

// What this grade already uses is free to be used again. With 5 wanted, 2 used here and 1
// elsewhere, the limit is 2 + 5 - 3 = 4, or fewer if fewer are held.
int DeliveryUISelectNum::GetMaxNum() {
	const QuestRequireSetData& choice = _workSpaceData;
	const int grade = GetCurrentQualityIndex();
	return std::min(choice.HaveItemNum[grade],
					choice.UseItemNum[grade] + choice.TotalRequestNum - choice.GetTotalUse());
}

void DeliveryUISelectNum::OnNumChanged(int num) {
	_workSpaceData.UseItemNum[GetCurrentQualityIndex()] = num;
	SelectNumWithQualityWindow::OnNumChanged(num);
	ShowTotal();
}

void DeliveryUISelectNum::ShowTotal() {
	_currentItemNum->SetText(Format("{}/{}", _workSpaceData.GetTotalUse(), _workSpaceData.TotalRequestNum));
	_checkIcon->SetActive(CanDecide());
	item::SetEnabled(*_decideButton, CanDecide());
}

bool DeliveryUISelectNum::UserInputsBase() {
	bool up, down;
	UIUtil::GetNavigationDirectionVertical(up, down);
	// Outside the buttons, submit acts as down and leads one step on.
	down |= _mode != InputMode::Btn && UIUtil::IsPressedSubmitAction();
	if (UIUtil::IsPressedCancelAction()) {
		OnClickButton(int(BtnType::Cancel));
	} else if (up != down) {
		const auto next = InputMode(std::clamp(int(_mode) + down - up, 0, int(InputMode::Btn)));
		if (next != _mode) UIUtil::PlaySeUICursorMove();
		// Decide is preselected, but ChangeInputMode turns it into Cancel while the total is
		// short.
		_btnType = BtnType::Decide;
		ChangeInputMode(next);
	} else if (_mode == InputMode::Btn) {
		UserInputsOfButtons();
	} else {
		if (_mode == InputMode::List)
			_scrollButtonList.UserInputs();
		else
			_numSelect->UserInputs();
	}
	return false;
}

void DeliveryUISelectNum::UserInputsOfButtons() {
	bool left, right;
	if (UIUtil::IsPressedSubmitAction()) {
		OnClickButton(int(_btnType));
	} else if (UIUtil::GetNavigationDirectionHorizontal(left, right)) {
		_btnType = left ? BtnType::Decide : BtnType::Cancel;
		UIUtil::PlaySeUICursorMove();
		// The mode stays the same, but this call moves the pointers and keeps Decide out of reach
		// until the total is right.
		ChangeInputMode(_mode);
	}
}

void DeliveryUISelectNum::ChangeInputMode(InputMode mode) {
	_mode = mode;
	if (!CanDecide()) _btnType = BtnType::Cancel;
	const auto isOn = [mode](InputMode place) { return UIUtil::IsOnGamepad() && mode == place; };
	_scrollButtonList.SetActiveCursor(isOn(InputMode::List));
	_scrollButtonList.ResetCursorPos();
	_numSelect->SetActiveCursor(isOn(InputMode::NumSelect));
	item::PointAt(*_decideButton, isOn(InputMode::Btn) && _btnType == BtnType::Decide);
	item::PointAt(*_cancelButton, isOn(InputMode::Btn) && _btnType == BtnType::Cancel);
}

} // namespace ui
