/*
 * Offers the languages as a row of buttons and applies the decided one. Buttons, tick marks and
 * LANGUAGES share one index, so a place in the button list can be used directly in each. The base
 * class runs the page's opening and closing and calls the hooks here; a decision runs as its work,
 * which sets the language, saves it and then moves the tick.
 */
#include "game/ui/title/options/OptionLanguageMenu.h"

#include "engine/base/Language.h"
#include "engine/input/PlayerInput.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/core/state/SystemDataInfo.h"
#include "game/player/Player.h"
#include "game/player/PlayerInputController.h"
#include "game/player/PlayerManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/hud/UIGuideAction.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/widget/UIButtonBase.h"

namespace {

// The languages of the buttons, from the left. Only the first two have texts; the buttons of the others stay hidden.
constexpr SystemLanguage LANGUAGES[] = {SystemLanguage::English,
										SystemLanguage::German,
										SystemLanguage::French,
										SystemLanguage::Spanish,
										SystemLanguage::ChineseSimplified,
										SystemLanguage::ChineseTraditional,
										SystemLanguage::Japanese};
// Counted from the front, so an offered language has to stand before those that aren't.
constexpr std::size_t OFFERED = 2;

}

COMPONENT(OptionLanguageMenu)
void OptionLanguageMenu::Publish(Publisher& page) {
	OptionMenuBase::Publish(page);
	page.Required("buttons", &OptionLanguageMenu::_button);
	page.Required("marks", &OptionLanguageMenu::_checkIcons);
	page.Required("cursor", &OptionLanguageMenu::_cursor);
}

void OptionLanguageMenu::Initialize(IOptionMenuManager& manager) {
	_languageButtonList.Initialize(CategoryButtonList::Mode::Horizontal, CategoryButtonList::ChangeType::DPad,
								   CategoryButtonList::DecideType::DecideButton, nullptr, nullptr, _cursor);
	for (std::size_t i = 0; i < _button.size(); i++) {
		_button[i]->Init();
		_button[i]->SetSceneObjActive(i < OFFERED);
		// Hidden buttons stay out of the list, so the cursor can't reach them. Index 1 is German
		// here and in LANGUAGES.
		if (i < OFFERED) _languageButtonList.Add(_button[i]);
	}
	_languageButtonList.SetListener(this);
	_languageButtonList.SetActiveEnableSameIdx(true);
	SetUp(manager, "Language_In", "Language_Out");
}

void OptionLanguageMenu::OnStarting() {
	// The cursor starts at the language in use.
	_languageButtonList.SetCurrentIdx(UpdateSelectedIcon(), true, false);
	_languageButtonList.MovePadCursorCurrentImmidiate();
}

// The prompt beside the player is read again, in the new language.
void OptionLanguageMenu::OnFinishing() {
	UIIngame::Instance()->UIGuideAction().HideAll();
	if (const auto player = PlayerManager::Instance()->Player()) player->PlayerInput().RefreshHandlingEvent();
}

int OptionLanguageMenu::UpdateSelectedIcon() {
	// Stays 0 when the language in use isn't offered: with Japanese set, English gets the tick.
	int current = 0;
	for (std::size_t i = 0; i < OFFERED; i++) {
		if (LANGUAGES[i] == SystemDataInfo::Instance()->GetLanguage()) current = int(i);
	}
	for (std::size_t i = 0; i < _checkIcons.size(); i++) _checkIcons[i]->SetActive(int(i) == current);
	return current;
}

void OptionLanguageMenu::Changed(CategoryButtonList& list) {
	UIUtil::PlaySeUICursorMove();
	list.PointAtCurrent(true);
}

// The index is read now and passed by value, while Work keeps the page busy.
void OptionLanguageMenu::Decided(CategoryButtonList& list) { Work(DecidedImpl(list.GetCurrentIdx())); }

Task<> OptionLanguageMenu::DecidedImpl(int curIdx) {
	// Set before saving, because SaveSystemData writes this language and also loads its messages.
	SystemDataInfo::Instance()->SetLanguage(LANGUAGES[curIdx]);
	co_await SaveSystemData();
	// The tick follows the language that is set, even if the file couldn't be written.
	UpdateSelectedIcon();
}

bool OptionLanguageMenu::OnExceedBottomMost(CategoryButtonList&) {
	_manager->ToBackButton();
	return false;
}
