#include "game/ui/widget/InOutController.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/picture/Sprite.h"
#include "engine/world/Publish.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIExtensions.h"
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
	if (_BTweenGroup) UIExtensions::SetIgnoreTimeScale(*_BTweenGroup, _ignoreTimeScale);
	if (_canvasGroup) _canvasGroup->SetAlpha(0);
	_state = State::Hide;
	Host().SetActive(false);
	SetUp();
}

void InOutController::In() {
	Host().SetActive(true);
	Play(CommonTweenID::IN);
	_state = State::In;
}

void InOutController::Wait() {
	if (_existWait) Play(CommonTweenID::WAIT);
	_state = State::Wait;
}

void InOutController::Out() {
	Play(CommonTweenID::OUT);
	_state = State::Out;
}

void InOutController::OnUpdate() {
	if (IsPlaying()) return;
	if (_state == State::In) {
		Wait();
	} else if (_state == State::Out) {
		_state = State::Hide;
	}
}

bool InOutController::IsPlaying() const { return _BTweenGroup && _BTweenGroup->IsPlaying(); }

void InOutController::Play(std::string_view animation) {
	if (_BTweenGroup) _BTweenGroup->PlayAndOthersPause(animation);
}

COMPONENT(EventTitleLogo)
void EventTitleLogo::Publish(Publisher& logo) {
	InOutController::Publish(logo);
	logo.Required("image", &EventTitleLogo::_image);
}

void EventTitleLogo::SetUp() { _image->SetSprite(UIManager::Instance()->GetSprite(UIASSETPATH::ui_title_logo_001_00)); }
