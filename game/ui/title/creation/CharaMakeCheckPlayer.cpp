/*
 * Fills a card with the name and birthday from the profile and lets the player confirm or go back.
 * Initialize ties the two buttons to a horizontal list that reports to this page, and OnStarting
 * reads the profile anew at each opening. No leaves by the base class's cancel path, while Yes
 * ends the page without its closing animation.
 */
#include "game/ui/title/creation/CharaMakeCheckPlayer.h"

#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/core/state/GameInfo.h"
#include "game/core/util/CalenderUtil.h"
#include "game/player/PlayerInfo.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/title/creation/CharaMakeManager.h"
#include "game/ui/widget/UIButtonBase.h"
#include "masterdata/MsgId.h"

COMPONENT(CharaMakeCheckPlayer)
void CharaMakeCheckPlayer::Publish(Publisher& page) {
	CharaMakePage::Publish(page);
	page.Required("name", &CharaMakeCheckPlayer::_playerName);
	page.Required("birthday", &CharaMakeCheckPlayer::_playerBirthday);
	page.Required("season", &CharaMakeCheckPlayer::_birthdayMonthIcon);
	page.Required("hiddenAfterYes", &CharaMakeCheckPlayer::_hideGoIngame);
	page.Required("buttons", &CharaMakeCheckPlayer::_buttons);
}

void CharaMakeCheckPlayer::Initialize(Ref<UIButtonBase> closeButton) {
	_categoryList.Initialize(CategoryButtonList::Mode::Horizontal, CategoryButtonList::ChangeType::DPad,
							 CategoryButtonList::DecideType::DecideButton);
	// The buttons join the list in array order, so the list's index is also the CheckButton value
	// that Decided casts back.
	for (const auto& button : _buttons) {
		button->Init();
		_categoryList.Add(button);
	}
	_categoryList.SetListener(this);
	_categoryList.SetActiveEnableSameIdx(true);
	// The player types this name, so it is shown letter for letter and not read as markup.
	_playerName->SetMarkup(false);
	SetUp(closeButton, {.in = "Profile_In", .out = "Profile_Out"});
}

void CharaMakeCheckPlayer::OnStarting() {
	const PlayerInfo& player = GameInfo::Instance()->PlayerInfo();
	_playerName->SetText(player.PlayerName);
	// The day must be set before the message is fetched, since the fetch builds the text with it.
	Msg::MessageManager::Instance()->SetArgNum(player.BirthDay, 0);
	_playerBirthday->SetText(UIUtil::Message(MsgId::UI_DAY));
	_birthdayMonthIcon->SetSprite(
		UIManager::Instance()->GetSprite(CalenderUtil::GetSeasonTexturePathId(player.BirthMonth)));
	CharaMakeManager::Instance()->SetCameraPosition(CharaMakeManager::CamPos::Profile_M);
	PutCursor(CursorType::CategoryList);
}

void CharaMakeCheckPlayer::Decided(CategoryButtonList& list) {
	if (CheckButton(list.GetCurrentIdx()) == CheckButton::No) return CancelTask();
	UIUtil::PlaySeUISubmit();
	// Finish is not called here, so the canceled flag keeps the false set by Open, and the manager
	// goes on to its last step. Resetting the window skips Profile_Out, and the host is switched
	// on afterwards to keep the card in view.
	for (const auto& object : _hideGoIngame) object->SetActive(false);
	_window.Reset();
	Host().SetActive(true);
}

void CharaMakeCheckPlayer::Changed(CategoryButtonList&) { ChangeCursor(CursorType::CategoryList); }

bool CharaMakeCheckPlayer::OnExceedBottomMost(CategoryButtonList&) {
	ChangeCursor(CursorType::Cancel);
	return false;
}

void CharaMakeCheckPlayer::ShowListCursors(bool isPad) {
	_categoryList.GetCurrent()->SetSelected(isPad && CurrentCursor() == CursorType::CategoryList);
}
