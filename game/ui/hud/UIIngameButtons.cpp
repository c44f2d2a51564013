/*
 * Gives the HUD's buttons their actions. The bag and menu buttons have a fixed one, set when they
 * are created, while the common button is lent out: SetUp takes the borrower's action and picture,
 * SetDisable greys it meanwhile, and RemoveButton ends the loan.
 */
#include "game/ui/hud/UIIngameButtons.h"

#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "game/items/ui/ItemBagMenuManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/menu/MainMenuManager.h"
#include "masterdata/UIAssetPath.h"

COMPONENT(UIItemBagButton)
void UIItemBagButton::OnCreate() {
	Init([](int) {
		// Asked at each press and not when the button is made, since whether a menu may open
		// changes during play.
		if (UIUtil::CanOpenMenu()) ItemBagMenuManager::Instance()->OpenFromButton();
	});
}

COMPONENT(UIMainMenuButton)
void UIMainMenuButton::OnCreate() {
	Init([](int) {
		if (UIUtil::CanOpenMenu()) MainMenuManager::Instance()->OpenFarmPad();
	});
}

COMPONENT(UIIngameCommonButton)
void UIIngameCommonButton::Publish(Publisher& button) {
	UIButtonBase::Publish(button);
	button.Required("icon", &UIIngameCommonButton::_icon);
	button.Required("cover", &UIIngameCommonButton::_disableUI);
}

void UIIngameCommonButton::SetUp(Delegate<void()> action, Icon iconType) {
	_icon->SetSprite(UIManager::Instance()->GetSprite(iconType == Icon::Off ? UIASSETPATH::icon_context_off_001_00
																			: UIASSETPATH::icon_context_back_001_00));
	_action = std::move(action);
	Host().SetActive(true);
	Init([this](int) { OnDisablePress(); });
	// Lifts a cover that the last borrower may have left on.
	SetDisable(false);
}

void UIIngameCommonButton::SetDisable(bool isDisable) {
	_disableUI->Host().SetActive(isDisable);
	SetActiveTouch(!isDisable);
}

void UIIngameCommonButton::RemoveButton() {
	_action = nullptr;
	// A callback that a borrower has hung on the cover goes as well, or the next one would inherit
	// it.
	_disableUI->OnReleaseCallback = nullptr;
	_disableUI->Host().SetActive(false);
	Host().SetActive(false);
}

void UIIngameCommonButton::OnDisablePress() {
	// The action is empty after RemoveButton, and a press that still arrives then does nothing.
	if (_action) _action();
}
