/*
 * Offers the two figures as buttons, writes the choice to the profile and closes the page. Gamepad
 * and clicks both end in OnClicked, which touches the profile alone; the manager puts the matching
 * look on the figure once the page has finished.
 */
#include "game/ui/title/creation/CharaMakeGender.h"

#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/player/PlayerInfo.h"
#include "game/ui/UIUtil.h"
#include "game/ui/title/creation/CharaMakeManager.h"
#include "game/ui/widget/UIButtonBase.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/MsgId.h"

COMPONENT(CharaMakeGender)
void CharaMakeGender::Publish(Publisher& page) {
	CharaMakePage::Publish(page);
	page.Required("buttons", &CharaMakeGender::_genderButton);
}

void CharaMakeGender::Initialize(Ref<UIButtonBase> closeButton) {
	for (std::size_t i = 0; i < _genderButton.size(); i++) {
		_genderButton[i]->Init({this, &CharaMakeGender::OnClicked});
		// ShowListCursors reads this index back as a GenderBtn.
		_genderButton[i]->SetInputIndex(int(i));
	}
	SetUp(closeButton, {});
}

void CharaMakeGender::OnStarting() {
	// Set before PutCursor, which redraws the selection from _curBtn at once.
	_curBtn = CharaMakeManager::IsFemale() ? GenderBtn::Female : GenderBtn::Male;
	PutCursor(CursorType::CategoryList);
}

void CharaMakeGender::UserInputsOfList() {
	bool left, right;
	UIUtil::GetNavigationDirectionHorizontal(left, right);
	// From Male, only right moves the cursor, to Female. From Female, left leads back and right
	// goes on to the close button.
	const bool isOnMale = _curBtn == GenderBtn::Male;
	if (UIUtil::IsPressedSubmitAction()) {
		OnClicked(int(_curBtn));
	} else if (isOnMale ? right : left) {
		_curBtn = isOnMale ? GenderBtn::Female : GenderBtn::Male;
		ChangeCursor(CursorType::CategoryList);
	} else if (right) {
		ChangeCursor(CursorType::Cancel);
	}
}

void CharaMakeGender::LeaveButton(CursorType) { ChangeCursor(CursorType::CategoryList); }

void CharaMakeGender::ShowListCursors(bool isPad) {
	for (const auto& button : _genderButton) {
		button->SetSelected(isPad && CurrentCursor() == CursorType::CategoryList &&
							GenderBtn(button->InputIndex()) == _curBtn);
	}
}

void CharaMakeGender::OnClicked(int id) {
	const bool isFemale = GenderBtn(id) == GenderBtn::Female;
	// Confirming the figure already chosen leaves the profile alone, so a name typed earlier
	// survives. A change of figure replaces it with the default name of the new one.
	if (isFemale != CharaMakeManager::IsFemale()) {
		PlayerInfo& player = GameInfo::Instance()->PlayerInfo();
		player.CharaType = isFemale ? CHARACTERPARAM::Player_Female : CHARACTERPARAM::Player_Male;
		player.PlayerName = UIUtil::Message(isFemale ? MsgId::PLAYER_NAME_FEMALE : MsgId::PLAYER_NAME_MALE);
	}
	Submit();
}
