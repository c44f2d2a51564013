/*
 * Shows and hides the balloons over the farm's boxes by polling. On each update the base class
 * asks its subclass through ShouldOpen whether there is something to show, then steps through four
 * states, where the opening and closing tweens must end before the next state follows. The
 * shipping box also picks its icon, after the base has moved the state on.
 */
#include "game/items/box/BoxBalloons.h"

#include "engine/canvas/Image.h"
#include "engine/picture/Camera.h"
#include "engine/picture/Sprite.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/event/EventManager.h"
#include "game/items/box/DeliveryBoxInfo.h"
#include "game/items/quest/QuestInfo.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIPauseUtil.h"
#include "game/ui/tween/BTweenGroup.h"

void BoxBalloon::Publish(Publisher& balloon) { balloon.Required("tweens", &BoxBalloon::_BTweenGroup); }

void BoxBalloon::OnUpdate() {
	if (const auto camera = Camera::Main()) Host().SetRotation(camera->Host().Rotation());
	const auto screens = UIManager::Instance();
	if (!screens || !screens->UIPauseUtil() || screens->UIPauseUtil()->IsPause()) return;
	const bool isMoving = _BTweenGroup->IsPlaying(true);
	// In a scene it would hang over somebody's head, like a thought.
	const bool shouldOpen = ShouldOpen() && !evet::EventManager::Instance()->IsHideUIEvent();
	// These checks may chain within one update. If the opening tween ends when nothing is left to
	// show, In becomes Wait and then Out at once; a closed balloon that is wanted again goes from
	// Out through Hide to In.
	if (_state == State::In && !isMoving) ChangeState(State::Wait);
	if (_state == State::Out && !isMoving) _state = State::Hide;
	if (_state == State::Wait && !shouldOpen) ChangeState(State::Out);
	if (_state == State::Hide && shouldOpen) ChangeState(State::In);
}

// Hide has no tween, so OnUpdate sets that state directly; passed in here, it would play the
// closing tween again.
void BoxBalloon::ChangeState(State state) {
	_state = state;
	_BTweenGroup->PlayAndOthersPause(state == State::In     ? CommonTweenID::IN
									 : state == State::Wait ? CommonTweenID::WAIT
															: CommonTweenID::OUT);
}

COMPONENT(DeliveryBoxBalloon)
void DeliveryBoxBalloon::Publish(Publisher& balloon) {
	BoxBalloon::Publish(balloon);
	balloon.Required("icon", &DeliveryBoxBalloon::_icon);
	balloon.Required("check", &DeliveryBoxBalloon::_checkSprite);
}

void DeliveryBoxBalloon::OnStart() { _defaultSprite = _icon->GetSprite(); }

// The sale empties the slots, so after it only IsDeliverd keeps the balloon open.
bool DeliveryBoxBalloon::ShouldOpen() const {
	const auto& box = GameInfo::Instance()->DeliveryBoxInfo();
	return box.IsDeliverd() || box.GetDeliveryBoxItemCount() > 0;
}

void DeliveryBoxBalloon::OnUpdate() {
	BoxBalloon::OnUpdate();
	// While the balloon closes, ShouldOpen is already false, so the tick does not flip back to the
	// default icon in view.
	if (IsShown() && ShouldOpen())
		_icon->SetSprite(GameInfo::Instance()->DeliveryBoxInfo().IsDeliverd() ? _checkSprite : _defaultSprite);
}

COMPONENT(MailboxBalloon)

bool MailboxBalloon::ShouldOpen() const { return !GameInfo::Instance()->QuestInfo().GetMailbox().empty(); }
