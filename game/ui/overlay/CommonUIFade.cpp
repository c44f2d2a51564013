/*
 * Plays the tweens of a dark layer behind a window and switches a touch wall on its image. In
 * raises the wall at once, while Out leaves it up until the tween has ended; _isIn tells that
 * delayed step whether the layer has been called back meanwhile.
 */
#include "game/ui/overlay/CommonUIFade.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIExtensions.h"
#include "game/ui/tween/BTweenGroup.h"

COMPONENT(CommonUIFade)
void CommonUIFade::Publish(Publisher& fade) {
	InputTouchTarget::Publish(fade);
	fade.Required("canvas", &CommonUIFade::_canvas);
	fade.Required("tweens", &CommonUIFade::_BTweenGroup);
	fade.Required("image", &CommonUIFade::_image);
	fade.Required("sortingOrders", &CommonUIFade::_sortingOrders);
}

void CommonUIFade::OnCreate() {
	InputTouchTarget::OnCreate();
	_wall = _image->Host().Get<InputTouchTarget>();
	_wall->SetActiveTouch(false);
	UIExtensions::SetIgnoreTimeScale(*_BTweenGroup, true);
	_image->SetAlpha(0);
}

void CommonUIFade::In(OrderType type) {
	_isIn = true;
	_wall->SetActiveTouch(true);
	_canvas->SetSortingOrder(_sortingOrders.at(std::size_t(type)));
	_BTweenGroup->PlayAndOthersPause(CommonTweenID::IN);
}

void CommonUIFade::Out() {
	_isIn = false;
	_BTweenGroup->PlayAndOthersPause(CommonTweenID::OUT);
	WaitFadeIn().Forget();
}

bool CommonUIFade::IsFinishFade() const { return !_BTweenGroup->IsPlaying(); }

// Started by Out, it waits for the closing tween. It also stops waiting if the component is gone,
// and then leaves the wall alone.
Task<> CommonUIFade::WaitFadeIn() {
	co_await Until([this] { return IsGone() || IsFinishFade(); });
	if (!IsGone() && !_isIn) _wall->SetActiveTouch(false); // another window may have been opened since
}
