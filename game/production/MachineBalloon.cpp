/*
 * Moves a balloon through coming in, waiting, going out and being hidden, and picks its icon. The
 * base class runs this each late update and asks the derived classes only whether to open, whether
 * something is ready and where to stand. The kitchen's balloon looks at the stoves, the other two
 * at the saved state of their machines.
 */
#include "game/production/MachineBalloon.h"

#include "engine/canvas/Image.h"
#include "engine/physics/Collider.h"
#include "engine/picture/Camera.h"
#include "engine/picture/Sprite.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/event/EventController.h"
#include "game/event/EventManager.h"
#include "game/event/EventTouchObject.h"
#include "game/production/FeedingInfo.h"
#include "game/production/HomeCraftInfo.h"
#include "game/production/cooking/CookingController.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIManager.h"
#include "game/ui/hud/ScreenPlacement.h"
#include "game/ui/tween/BTweenGroup.h"

namespace production {

void MachineBalloon::Publish(Publisher& balloon) {
	balloon.Required("icon", &MachineBalloon::_icon);
	balloon.Required("tweens", &MachineBalloon::_BTweenGroup);
	balloon.Required("check", &MachineBalloon::_checkSprite);
}

// The icon's own picture is kept before OnLateUpdate can swap it for the check mark.
void MachineBalloon::OnStart() { _defaultSprite = _icon->GetSprite(); }
bool MachineBalloon::ShowsCheck() const { return _icon->GetSprite() == _checkSprite; }

void MachineBalloon::OnLateUpdate() {
	if (!GameInfo::ExistsInstance()) return; // the scene is shown without a game
	// Comes before the pause check, so the balloon keeps its place and direction even while a menu
	// is open.
	UpdateTransform();
	const auto pause = UIManager::Instance()->UIPauseUtil();
	if (pause && pause->IsPause()) return;
	// Taken once, before any change of state. It therefore tells about the old animation, not
	// about one that is started below.
	const bool isMoving = _BTweenGroup->IsPlaying(true);
	// In a scene it would hang over somebody's head, like a thought.
	const bool shouldOpen = ShouldOpen() && !evet::EventManager::Instance()->IsHideUIEvent();
	if (_state == State::In && !isMoving) ChangeState(State::Wait);
	// Stands before the test that starts the way out. The other way round, a balloon that had just
	// begun to leave would be hidden at once, as isMoving is still false from before.
	if (_state == State::Out && !isMoving) ChangeState(State::Hide);
	// Only a waiting balloon leaves; one that is still coming in finishes that first.
	if (_state == State::Wait && !shouldOpen) ChangeState(State::Out);
	if (_state == State::Hide && shouldOpen) ChangeState(State::In);
	// On its way out the balloon keeps the last picture, so a check mark doesn't turn back while
	// it is fading.
	if (shouldOpen) _icon->SetSprite(IsReady() ? _checkSprite : _defaultSprite);
}

void MachineBalloon::UpdateTransform() {
	if (const auto camera = Camera::Main()) Host().SetRotation(camera->Host().Rotation());
}

void MachineBalloon::ChangeState(State state) {
	// Indexed by State, so the order must match In, Wait and Out. Hide has no entry and must not
	// reach the lookup.
	constexpr std::string_view animations[] = {CommonTweenID::IN, CommonTweenID::WAIT, CommonTweenID::OUT};
	_state = state;
	_BTweenGroup->Host().SetActive(state != State::Hide);
	if (state != State::Hide) _BTweenGroup->PlayAndOthersPause(animations[int(state)]);
}

}

namespace cooking {

COMPONENT(CookingBalloon)
void CookingBalloon::Publish(Publisher& balloon) {
	// The base's fields have to be published from here as well, or the icon, tweens and check mark
	// would stay unset.
	MachineBalloon::Publish(balloon);
	balloon.Required("base", &CookingBalloon::_base);
	balloon.Optional("offset", &CookingBalloon::_offset);
}

void CookingBalloon::Initialize(Ref<SceneObject> owner) {
	_parent = owner;
	// The touch object sits on the balloon but works with the owner's event controller and
	// collider, so a tap in the HUD acts for the kitchen.
	const auto touch = _base->GetOrAdd<evet::UIEventTouchObject>();
	touch->SetEventOwner(owner->Get<evet::EventController>());
	touch->SetOwnCollider(owner->Get<Collider>());
}

bool CookingBalloon::ShouldOpen() const { return CookingController::AnySpace(CookingController::IsCookingSpace); }
bool CookingBalloon::IsReady() const { return CookingController::AnySpace(CookingController::IsExistCooked); }

void CookingBalloon::UpdateTransform() {
	// Replaces the base's turn to the camera. Without an owner the balloon stays where it is.
	if (_parent) ScreenPlacement::PlaceOverInView(Host(), _parent->Position() + _offset);
}

}

namespace feeding {

// IsReady isn't overridden, so this balloon keeps its default icon and shows no check mark.
COMPONENT(FeedingMachineBalloon)

bool FeedingMachineBalloon::ShouldOpen() const { return GameInfo::Instance()->FeedingInfo().OverCraftNum() > 0; }

}

namespace craft {

// Opens as soon as there is an order and stays until that is reset; the check mark depends on
// CanReceive alone.
COMPONENT(CraftBalloon)

bool CraftBalloon::ShouldOpen() const { return GameInfo::Instance()->HomeCraftInfo().GetFertilizerData().Exists(); }
bool CraftBalloon::IsReady() const { return GameInfo::Instance()->HomeCraftInfo().GetFertilizerData().CanReceive; }

}
