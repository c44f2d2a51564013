/*
 * Prepares a panel that stays switched off after creation, and leaves its opening, waiting and
 * closing to the window object, which is driven by the frame update. A derived panel fills in its
 * content through SetUp.
 */
#include "game/ui/widget/InOutController.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/picture/Sprite.h"
#include "engine/world/Publish.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIManager.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/UIAssetPath.h"

COMPONENT(InOutController)
void InOutController::Publish(Publisher& panel) {
	panel.Optional("tweens", &InOutController::_BTweenGroup);
	panel.Optional("canvasGroup", &InOutController::_canvasGroup);
	panel.Optional("ignoreTimeScale", &InOutController::_ignoreTimeScale);
	panel.Optional("existWait", &InOutController::_existWait);
}

void InOutController::OnCreate() {
	_window.Initialize(
		Host(), _BTweenGroup,
		{.wait = _existWait ? CommonTweenID::WAIT : "", .hidesObject = false, .ignoresTimeScale = _ignoreTimeScale});
	if (_canvasGroup) _canvasGroup->SetAlpha(0);
	Host().SetActive(false);
	// Comes last and runs at creation, so the content is set even if the panel is never opened.
	SetUp();
}

void InOutController::OnUpdate() { _window.Update(); }

COMPONENT(EventTitleLogo)
void EventTitleLogo::Publish(Publisher& logo) {
	InOutController::Publish(logo);
	logo.Required("image", &EventTitleLogo::_image);
}

// Needs the UIManager to exist when the logo is created; the image is a required field and is used
// without a test.
void EventTitleLogo::SetUp() { _image->SetSprite(UIManager::Instance()->GetSprite(UIASSETPATH::ui_title_logo_001_00)); }
