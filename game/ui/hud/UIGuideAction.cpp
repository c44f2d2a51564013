/*
 * Runs three button prompts beside the player: one for the submit button, one for Y and one with a
 * gauge. The public methods pick a Prompt and hand it to the private Show or Hide, which share the
 * work of colour, text and visibility. ExternalLateUpdate then moves the one host that carries
 * them to the side of the player where there is room. A change of device either sets up the icons
 * again or hides prompts.
 */
#include "game/ui/hud/UIGuideAction.h"

#include "engine/canvas/Image.h"
#include "engine/canvas/RectTransform.h"
#include "engine/input/Gamepad.h"
#include "engine/picture/Camera.h"
#include "engine/world/Publish.h"
#include "game/event/EventDataAccessor.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/player/camera/CameraManager.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/UIColorUtil.h"
#include "game/ui/UIUtil.h"
#include "game/ui/hud/ScreenPlacement.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "game/ui/overlay/LoadingScreen.h"
#include "game/ui/widget/OperateGuideIcon.h"
#include "masterdata/OperateGuideButtonParam.h"

#include <utility>

void UIGuideAction::Prompt::Publish(Publisher& prompt) {
	prompt.Required("root", &Prompt::root);
	prompt.Required("name", &Prompt::name);
	prompt.Required("icon", &Prompt::icon);
	prompt.Required("images", &Prompt::images);
}

COMPONENT(UIGuideAction)
void UIGuideAction::Publish(Publisher& guide) {
	guide.Required("a", &UIGuideAction::_aGuide);
	guide.Required("y", &UIGuideAction::_yGuide);
	guide.Required("gauge", &UIGuideAction::_gauge);
	guide.Required("gaugeFill", &UIGuideAction::_gaugeImg);
	guide.Required("textColor", &UIGuideAction::_textDefColor);
}

void UIGuideAction::Show(int eventId, bool enable) {
	// While the loading screen is open the call is dropped, so a prompt that already shows stays
	// as it is.
	if (AlwaysOnDisplayUIContainer::LoadingScreen().IsOpen()) return;
	// An event without a name has nothing to tell, so the prompt goes away instead of standing
	// there empty.
	if (evet::EventDataAccessor::name(eventId) != 0)
		Show(_aGuide, eventId, enable);
	else
		Hide();
}

void UIGuideAction::ShowY(int eventId, bool enable) { Show(_yGuide, eventId, enable); }

void UIGuideAction::ShowGauge(int eventId, bool enable) {
	// Unlike Show, this leaves the gauge as it stands when the event has no name.
	if (evet::EventDataAccessor::name(eventId) == 0) return;
	Show(_gauge, eventId, enable);
	// Each call empties the gauge, so the caller sets the fill after this and not before.
	SetGauge(0);
}

void UIGuideAction::Show(Prompt& prompt, int eventId, bool enable) {
	using ImageColor = UIColorUtil::ImageColorType;
	prompt.root->SetActive(true);
	for (const auto& image : prompt.images)
		image->SetColor(UIColorUtil::GetColor(enable ? ImageColor::DefaultImage : ImageColor::DisableImage));
	// The grey is multiplied into the published colour, so the name keeps its own tint when it is
	// disabled.
	prompt.name->SetColor(enable ? _textDefColor
								 : _textDefColor * UIColorUtil::GetColor(UIColorUtil::TextColorType::DisableText));
	// The text is fetched only when the event changes. The colours above are set on each call,
	// because the same event can become possible or impossible while its prompt shows.
	if (std::exchange(prompt.event, eventId) != eventId)
		prompt.name->SetText(UIUtil::Message(evet::EventDataAccessor::name(eventId)));
}

void UIGuideAction::SetGauge(float fill) { _gaugeImg->SetFillAmount(fill); }

void UIGuideAction::Hide() { Hide(_aGuide); }
void UIGuideAction::HideY() { Hide(_yGuide); }
void UIGuideAction::HideGauge() { Hide(_gauge); }

void UIGuideAction::HideAll() {
	Hide();
	HideY();
}

void UIGuideAction::Hide(Prompt& prompt) {
	prompt.root->SetActive(false);
	// Forgetting the event makes the next Show write the name again, even for the same event.
	prompt.event = 0;
}

void UIGuideAction::ApplyOptionSetting() {
	const auto inUse = InputSystemManager::GamepadType::None;
	_aGuide.icon->Initialize(OPERATEGUIDEBUTTONPARAM::act_Submit, inUse);
	_gauge.icon->Initialize(OPERATEGUIDEBUTTONPARAM::act_Submit, inUse);
	_yGuide.icon->Initialize(OPERATEGUIDEBUTTONPARAM::act_Y, inUse);
}

void UIGuideAction::OnChangeDevice(InputSystemManager::Device device) {
	if (device == InputSystemManager::Device::Gamepad)
		ApplyOptionSetting();
	else
		HideAll();
}

void UIGuideAction::ExternalLateUpdate() {
	// With no prompt visible there is nothing to place, and the look-up of player and camera is
	// saved.
	if (!_aGuide.root->IsActive() && !_yGuide.root->IsActive() && !_gauge.root->IsActive()) return;
	const auto player = PlayerManager::Instance()->Player();
	const auto camera = CameraManager::Instance()->MainCamera();
	if (!player || !camera) return;

	const Vector3 position = player->Host().Position();
	// The viewport's x runs from 0 at the left edge to 1 at the right. A player at 0.8 is past
	// 0.75, so the prompt goes to the left with its pivot at 1; at 0.5 it goes to the right with
	// its pivot at 0.
	const bool standsLeft = camera->WorldToViewport(position).x >= THRESHOLD_VP;
	// Long names grow away from the player.
	RectTransform::Of(Host()).SetPivot({standsLeft ? 1.0f : 0.0f, 0});
	// The step sideways follows the camera's right axis and not the world's, so it stays sideways
	// on the screen however the camera is turned.
	ScreenPlacement::PlaceOver(Host(), position + camera->Host().Right() * (standsLeft ? -1.0f : 1.0f));
}
