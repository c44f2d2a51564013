/*
 * Drives a window with a row for each quality and, where it has one, a number picker for the
 * current row. ExternalUpdate steps the states: Opening and Closing last as long as their tweens,
 * and touch comes on with Open and goes off with Closing. A change of row loads the record's
 * numbers into the picker; a change in the picker comes back through OnNumChanged and rewrites the
 * row's text. Both buttons close the window, and Decide first copies the record to the caller.
 */
#include "game/items/ui/UISelectNumWithQualityBase.h"

#include "engine/input/InputActions.h"
#include "engine/world/Publish.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIExtensions.h"
#include "game/ui/UIUtil.h"
#include "game/ui/tween/BTweenGroup.h"
#include "game/ui/widget/UIButtons.h"
#include "masterdata/MsgId.h"
#include "masterdata/ScrollButtonListParam.h"

#include <string>

void SelectNumWithQualityWindow::ItemIconPare::Publish(Publisher& pare) {
	pare.Required("item", &ItemIconPare::_ableItem);
	pare.Required("disabled", &ItemIconPare::_disableRoot);
}

void SelectNumWithQualityWindow::ItemIconPare::SetActive(bool active) {
	_ableItem->Host().SetActive(active);
	_disableRoot->SetActive(!active);
}

void SelectNumWithQualityWindow::Publish(Publisher& window) {
	window.Optional("header", &SelectNumWithQualityWindow::_itemnameHeader);
	window.Required("tweens", &SelectNumWithQualityWindow::_btwenGroup);
	window.Required("qualities", &SelectNumWithQualityWindow::_itemPareList);
	window.Optional("picker", &SelectNumWithQualityWindow::_numSelect);
	window.Required("decide", &SelectNumWithQualityWindow::_decideButton);
	window.Required("cancel", &SelectNumWithQualityWindow::_cancelButton);
	window.Required("cursor", &SelectNumWithQualityWindow::_cursor);
}

void SelectNumWithQualityWindow::Initialize() {
	_navigateAction = UIUtil::GetAction(UIUtil::Actions_Navigation);
	_submitAction = UIUtil::GetAction(UIUtil::Actions_Submit);
	_cancelAction = UIUtil::GetAction(UIUtil::Actions_Cancel);

	_scrollButtonList.Initialize(nullptr, _cursor, SCROLLBUTTONLISTPARAM::QuestDelivery_NumSelect);
	_scrollButtonList.SetListener(this);
	for (const ItemIconPare& pare : _itemPareList) {
		pare._ableItem->Init();
		_scrollButtonList.AddButton(pare._ableItem, true);
	}
	// The tweens must go on when game time is slowed or stopped, as ExternalUpdate waits for their
	// end before it changes state.
	UIExtensions::SetIgnoreTimeScale(*_btwenGroup, true);
	if (_numSelect) _numSelect->Initialize(this);

	const auto setUp = [this](CommonUIButton& button, int msgId, BtnType type) {
		button.Init({this, &SelectNumWithQualityWindow::OnClickButton});
		button.SetTextMsg(msgId);
		// OnClickButton casts this index back to BtnType to tell the two buttons apart.
		button.SetInputIndex(int(type));
	};
	setUp(*_decideButton, MsgId::UI_DECIDE, BtnType::Decide);
	setUp(*_cancelButton, MsgId::UI_CANCEL, BtnType::Cancel);
	SetActiveTouch(false);
	_state = State::Close;
}

void SelectNumWithQualityWindow::ExternalUpdate() {
	const bool isBusy = _state == State::Open && UserInputsBase();
	if (_state == State::Close || _state == State::Init) return;
	if (!isBusy) _scrollButtonList.OnUpdate();
	// Opening and Closing wait here for their tween; without this the window would take touch
	// while still coming in.
	if (_btwenGroup->IsPlaying()) return;
	if (_state == State::Opening) ChangeState(State::Open);
	if (_state == State::Closing) ChangeState(State::Close);
}

void SelectNumWithQualityWindow::ChangeState(State state) {
	_state = state;
	switch (state) {
	case State::Opening:
		_btwenGroup->Play(CommonTweenID::IN);
		break;
	case State::Open:
		SetActiveTouch(true);
		break;
	case State::Closing:
		SetActiveTouch(false);
		_btwenGroup->Play(CommonTweenID::OUT);
		break;
	case State::Close:
		_scrollButtonList.SetActiveCursor(false);
		break;
	case State::Init:
		break;
	}
}

void SelectNumWithQualityWindow::SetActiveTouch(bool active) {
	if (_numSelect) _numSelect->SetActiveTouch(active);
	_scrollButtonList.SetActiveTouch(active);
	_decideButton->SetActiveTouch(active);
	_cancelButton->SetActiveTouch(active);
}

// The row's input index is also its place in HaveItemNum, UseItemNum and _itemPareList, so all of
// them have to keep the same order.
int SelectNumWithQualityWindow::GetCurrentQualityIndex() { return _scrollButtonList.GetCurrent()->InputIndex(); }

int SelectNumWithQualityWindow::GetMaxNum() {
	return WorkSpace().HaveItemNum.at(std::size_t(GetCurrentQualityIndex()));
}

void SelectNumWithQualityWindow::Changed(ScrollButtonList<ItemBagListItem>&) {
	OnChangeQuality(GetCurrentQualityIndex());
	UIUtil::PlaySeUICursorMove();
}

void SelectNumWithQualityWindow::OnChangeQuality(int idx) {
	if (!_numSelect) return;
	// The range goes first, so that the number is set against this quality's limit and not the
	// previous one's. GetMaxNum reads the current row, so idx has to be that row.
	_numSelect->SetSliderMinMax(0, GetMaxNum());
	_numSelect->SetCurrentNum(WorkSpace().UseItemNum.at(std::size_t(idx)));
}

void SelectNumWithQualityWindow::OnNumChanged(int num) {
	// The text is built from the record and not from num, so a record that isn't updated yet would
	// show the old number.
	SetItemNum(GetCurrentQualityIndex());
	if (_numSelect) _numSelect->SetCurrentNum(num);
}

void SelectNumWithQualityWindow::SetItemNum(int idx) {
	const std::size_t i = std::size_t(idx);
	// 3 chosen of 12 reads 3/12.
	_itemPareList.at(i)._ableItem->SetText(std::to_string(WorkSpace().UseItemNum.at(i)) + "/" +
										   std::to_string(WorkSpace().HaveItemNum.at(i)));
}

void SelectNumWithQualityWindow::OnClickButton(int idx) {
	switch (BtnType(idx)) {
	case BtnType::Decide:
		UIUtil::PlaySeUISubmit();
		// Without a target the choice is dropped, and the window still closes.
		if (_requireData) WorkSpace().CopyTo(*_requireData);
		Close();
		break;
	case BtnType::Cancel:
		UIUtil::PlaySeUICancel();
		Close();
		break;
	}
}
