/*
 * Lists every row of FashionParam as a button, describes the one under the cursor and dresses the
 * player as soon as one is chosen. Open fills the list anew, and OnUpdate then takes the state
 * from Starting through Selecting and Finishing to Finished. The list reports back through
 * Changed, Decided and the two calls for leaving its ends. The choice itself lives in the profile,
 * not in this panel.
 */
#include "game/ui/title/home/DressUpFashion.h"

#include "engine/canvas/Image.h"
#include "engine/canvas/RectTransform.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/core/state/GameInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/ModelViewerManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "masterdata/CharacterCustomize.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/FashionParam.h"
#include "masterdata/ScrollButtonListParam.h"

#include <algorithm>

COMPONENT(DressUpFashionButton)
void DressUpFashionButton::Publish(Publisher& button) {
	UIButtonBase::Publish(button);
	button.Required("icon", &DressUpFashionButton::_icon);
}

void DressUpFashionButton::Initialize(int idx) {
	Init();
	_tableIdx = idx;
	_icon->SetSprite(UIManager::Instance()->GetSprite(TableAccessor::FashionParam()->icon_path(idx)));
	_icon->SetEnabled(bool(_icon->GetSprite()));
}

COMPONENT(DressUpFashionDetail)
void DressUpFashionDetail::Publish(Publisher& detail) {
	detail.Required("name", &DressUpFashionDetail::_name);
	detail.Required("description", &DressUpFashionDetail::_desc);
	detail.Required("effects", &DressUpFashionDetail::_effectIcon);
}

void DressUpFashionDetail::UpdateDetail(int idx) {
	const FASHIONPARAM& fashion = TableAccessor::FashionParam()->Item(idx);
	_name->SetText(UIUtil::Message(fashion.name_msg));
	_desc->SetText(UIUtil::Message(fashion.desc_msg));
	// The loop follows the icons of the scene, so effect_flag needs at least as many entries as
	// there are icons.
	for (std::size_t i = 0; i < _effectIcon.size(); i++) _effectIcon[i]->SetActive(fashion.effect_flag[i] != 0);
}

COMPONENT(DressUpFashion)
void DressUpFashion::Publish(Publisher& panel) {
	panel.Required("item", &DressUpFashion::_template);
	panel.Required("grid", &DressUpFashion::_scrollParent);
	panel.Required("cursor", &DressUpFashion::_scrollCursor);
	panel.Required("decide", &DressUpFashion::_decideButton);
	panel.Required("detail", &DressUpFashion::_detail);
}

void DressUpFashion::Initialize() {
	_scrollList.Initialize(_scrollParent, _scrollCursor, SCROLLBUTTONLISTPARAM::CM_Appearance);
	_scrollList.SetListener(this);
	_decideButton->Init([this](int) { Finish(false); });
	PutCursor(false);
	// Finish only sets the state. The OnUpdate below carries it out at once, so the panel is
	// hidden and counts as finished before it is first opened.
	Finish(false);
	OnUpdate();
}

void DressUpFashion::Open() {
	Host().SetActive(true);
	_isCanceled = false;
	AddScrollButton();
	PutCursor(false);
	// Reads the list's current entry, so the list must have been filled first.
	_detail->UpdateDetail(_scrollList.GetCurrent()->GetTableIdx());
	_state = State::Starting;
}

void DressUpFashion::AddScrollButton() {
	_scrollList.RemoveButtonAll(true);
	for (int idx = 0; idx < int(TableAccessor::FashionParam()->GetSize()); idx++) {
		const auto button = _template->Host().Copy(&_scrollParent->Host())->Get<DressUpFashionButton>();
		button->Host().SetActive(true);
		button->Initialize(idx);
		_scrollList.AddButton(button, true);
	}
	_scrollList.SetCurrent(0);
	_scrollList.ScrollPosNoAnim();
}

void DressUpFashion::OnUpdate() {
	// Starting lasts for one update in which no input is read, so a press that opened the panel
	// isn't taken for a choice in that update.
	if (_state == State::Starting)
		_state = State::Selecting;
	else if (_state == State::Selecting)
		UserInputs();
	// This is not an else branch, so a Finish called from UserInputs hides the panel in the same
	// update: Selecting, Finishing, Finished. The list is then no longer updated.
	if (_state == State::Finishing) {
		_state = State::Finished;
		Host().SetActive(false);
	}
	if (!IsFinished()) _scrollList.OnUpdate();
}

// Input

void DressUpFashion::UserInputs() {
	bool up, down;
	// Cancel comes first and works from the list as well as from the button. The other keys go to
	// the list until the cursor has left it.
	if (UIUtil::IsPressedCancelAction()) {
		UIUtil::PlaySeUICancel();
		Finish(true);
	} else if (!_isDecideCursor) {
		_scrollList.UserInputs();
	} else if (UIUtil::IsPressedSubmitAction()) {
		_decideButton->OnConfirmed();
		UIUtil::PlaySeUISubmit();
		Finish(false);
	} else if (UIUtil::GetNavigationDirectionVertical(up, down)) {
		// The cursor goes round: up from the button enters the list at its bottom, down at its
		// top.
		if (up)
			_scrollList.SetBottomScrollLine();
		else
			_scrollList.SetTopScrollLine();
		PutCursor(false);
		UIUtil::PlaySeUICursorMove();
	}
}

// Nothing is undone on cancel: an outfit already put on stays in the profile, and the caller
// learns of the cancel through IsCanceled.
void DressUpFashion::Finish(bool isCanceled) {
	_isCanceled = isCanceled;
	_state = State::Finishing;
}

// To the button that decides, which lies between the list's end and its start.
bool DressUpFashion::LeaveList() {
	PutCursor(true);
	UIUtil::PlaySeUICursorMove();
	return false;
}

// Exactly one of the list and the button has the cursor, so both are set together here.
void DressUpFashion::PutCursor(bool isOnDecide) {
	_isDecideCursor = isOnDecide;
	_decideButton->SetSelected(isOnDecide);
	_scrollList.SetActiveCursor(!isOnDecide);
}

void DressUpFashion::Changed(List& list) {
	_detail->UpdateDetail(list.GetCurrent()->GetTableIdx());
	UIUtil::PlaySeUICursorMove();
}

// The profile counts the outfits of the player's own figure, and those of the other don't fit it.
void DressUpFashion::Decided(List& list) {
	PlayerInfo& profile = GameInfo::Instance()->PlayerInfo();
	// Whoever isn't Player_Female gets the male list.
	const bool isFemale = profile.CharaType == CHARACTERPARAM::Player_Female;
	const auto& outfits = TableAccessor::CharacterCustomize()
							  ->Item(isFemale ? CHARACTERCUSTOMIZE::Player_Female : CHARACTERCUSTOMIZE::Player_Male)
							  .Body.elements;
	const auto found = std::ranges::find_if(
		outfits, [&](const auto& outfit) { return int(outfit.fashion_param) == list.GetCurrent()->GetTableIdx(); });
	// An outfit that isn't in this figure's list changes nothing and makes no sound.
	if (found == std::end(outfits)) return;
	// The profile keeps the place in the figure's list, not the row of FashionParam. If that list
	// held the rows 4, 7 and 9, choosing row 7 would store 1.
	profile.FashionType = int32_t(found - std::begin(outfits));
	ModelViewerManager::Instance()->CreateModel(int(isFemale));
	UIUtil::PlaySeUISubmit();
}
