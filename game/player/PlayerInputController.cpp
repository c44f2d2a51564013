/*
 * Turns stick, on-screen pad, held finger and tap into one movement vector per frame. Update
 * clears that vector and lets Steer pick a source; a walk along a path gives the direction while
 * pad and finger are idle and the stick hasn't ended it. Touch notices arrive apart from Update: a
 * press records the finger and what lay under it, a quick release plans and starts a walk, and a
 * finger held longer or moved far becomes tracking. The path belongs to the player and the chosen
 * event to the detector, so ending a walk concerns both.
 */
#include "game/player/PlayerInputController.h"

#include "engine/base/EnumNames.h"
#include "engine/input/InputActions.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/picture/Picture.h"
#include "game/core/state/GameInfo.h"
#include "game/core/state/OptionInfo.h"
#include "game/event/EventController.h"
#include "game/event/EventTouchObject.h"
#include "game/farm/CropFieldController.h"
#include "game/field/stage/StageObjectBase.h"
#include "game/gimmick/schedule/HouseController.h"
#include "game/masterdata/TableAccessor.h"
#include "game/mine/MineManager.h"
#include "game/player/Player.h"
#include "game/player/PlayerDetectEventController.h"
#include "game/player/PlayerManager.h"
#include "game/player/camera/CameraManager.h"
#include "game/services/input/InputSystemManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIPauseUtil.h"
#include "game/ui/hud/DestinationCursor.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/UIVirtualPad.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "game/ui/overlay/FadeManager.h"
#include "game/ui/widget/UICursor.h"
#include "masterdata/InputSetting.h"

namespace chara {

namespace {

using ActionSetId = InputSystemManager::ActionSetId;

InputSystemManager& Devices() { return *InputSystemManager::Instance(); }
UIVirtualPad& VirtualPad() { return UIIngame::Instance()->VirtualPad(); }
bool IsRunningEvent() { return PlayerManager::Instance()->IsRunningEvent(); }

// Each axis is divided by its own side: on a 1920 by 1080 picture the pixel (960, 270) becomes
// (0.5, 0.25).
Vector2 ShareOfScreen(Vector2 pixels) {
	return {pixels.x / float(Picture::Width()), pixels.y / float(Picture::Height())};
}

}

PlayerInputController::PlayerInputController() = default;

PlayerInputController::~PlayerInputController() { Terminate(); }

void PlayerInputController::Initialize(Ref<CharacterBase> chara) {
	const Ref<InputActionMap> actions = Devices().GetActionMap(ActionSetId::Player);
	// Without the action map nothing is set up, and _player stays null, on which Update returns
	// early.
	if (!actions) return;
	// The names of the enumerators double as the names of the actions, so renaming one in
	// PlayerAction loses its button.
	for (std::size_t i = 0; i < _actionSet.size(); i++) _actionSet[i] = actions->Find(EnumName(PlayerAction(i)));
	_player = Cast<Player>(chara);
	_detectEventController = std::make_unique<PlayerDetectEventController>();

	const INPUTSETTING& setting = TableAccessor::InputSetting()->Item(INPUTSETTING::Default);
	// Kept squared because UpdateStick compares it with a squared length: a magnitude of 0.5 is
	// stored as 0.25. The same goes for the tracking distance below.
	_thresholdMagnitude = Devices().InputThretholdMagnitude() * Devices().InputThretholdMagnitude();
	_thresholdTapTime = setting.threshold_tap_time;
	_thresholdTrackDeltaSqr = setting.threshold_track_delta * setting.threshold_track_delta;
	_trackMove.Configure(setting);
	SetActiveTrackMove(GameInfo::Instance()->OptionInfo().Data()._moveTracking);

	Devices().PlayerTouch().Started().Subscribe({this, &PlayerInputController::TouchStarted});
	Devices().PlayerTouch().Ended().Subscribe({this, &PlayerInputController::TouchEnded});
}

void PlayerInputController::Terminate() {
	_detectEventController.reset();
	// The touch notices hold a pointer to this controller, so it must be removed from them before
	// it dies. If the input manager has gone first, there is nothing left to unsubscribe from.
	if (!InputSystemManager::ExistsInstance()) return;
	Devices().PlayerTouch().Started().Unsubscribe({this, &PlayerInputController::TouchStarted});
	Devices().PlayerTouch().Ended().Unsubscribe({this, &PlayerInputController::TouchEnded});
}

// Queries.

Vector3 PlayerInputController::MoveVec() const { return IsRunningEvent() ? Vector3::Zero : _moveVec; }

bool PlayerInputController::WasPressed(PlayerAction action) const {
	return Action(action) && Action(action)->WasPressedThisFrame();
}

bool PlayerInputController::IsHoldEast() const {
	return Action(PlayerAction::East) && Action(PlayerAction::East)->IsInProgress();
}

Ref<SceneObject> PlayerInputController::GetFoundEventObject() const {
	return _detectEventController ? _detectEventController->GetFoundEventObject() : nullptr;
}

bool PlayerInputController::IsMeantAgain(const evet::EventController& events, const evet::TapResult& touch) const {
	constexpr float DRIFT = 0.12f, PART = 0.7f; // share of the screen's height; metres
	const auto touched = _touched.HitObject ? _touched.HitObject->Get<evet::IEventTouchObject>() : nullptr;
	// The owner of the event must match; after that one of three conditions is enough. On a
	// picture 1080 pixels high, the finger may have moved by just under 130 pixels in any
	// direction.
	return touched && touched->EventOwner() == &events &&
		   (_player->NavMove().IsRunning() || Distance(_touched.WorldPos, touch.WorldPos) < PART ||
			(_touched.ScreenPos - touch.ScreenPos).Length() < DRIFT * float(Picture::Height()));
}

void PlayerInputController::RefreshHandlingEvent() {
	if (_detectEventController) _detectEventController->RefreshHandlingEvent();
}

// The frame.

void PlayerInputController::Update() {
	const ActionSetId actions = Devices().GetCurrentActionSetId(InputSystemManager::SwitchLockPriority::None);
	// Cleared before the early return, so that no old direction keeps the player moving while
	// another action set has the input.
	_moveVec = Vector3::Zero;
	const Ref<Camera> camera = CameraManager::Instance()->MainCamera();
	if (actions != ActionSetId::Player || !_player || !camera || !camera->IsEnabled()) return;

	Steer(*camera);
	// Has to follow Steer, which sets IsRunning anew from the source it used. PlayerManager sets
	// the limit for the time of a bath.
	if (IsLimitedMove) IsRunning = false;
	// While a walk runs its target is already chosen, so the search for something to use rests.
	if (Devices().CurrentDevice() == InputSystemManager::Device::Gamepad && !_player->NavMove().IsRunning()) {
		_detectEventController->FindOutEvent(MoveVec().Normalized());
	}
}

// The stick comes before the pad on the screen, and that before a held finger.
void PlayerInputController::Steer(const Camera& camera) {
	// Called even if the stick or the pad wins afterwards, because it also keeps the state of the
	// finger up to date.
	const Vector2 towardsFinger = UpdateTouchInput(camera);
	Vector2 padDirection;
	bool padRuns = false;
	const bool isPadUsed = VirtualPad().GetInputVector(padDirection, padRuns);
	// The stick's branch goes through UpdateNavMove too. If the stick has ended the walk, that
	// returns at once and the stick's vector stands; if it was held since before the walk, the
	// path's direction overwrites it.
	if (UpdateStick(camera) || (!isPadUsed && !_isTracking)) return UpdateNavMove();

	// Unlike the stick, the pad and a tracking finger end a walk at once. A tracking finger makes
	// the player run, while the pad decides that for itself.
	StopNavMove();
	SteerOnScreen(camera, isPadUsed ? padDirection : towardsFinger, !isPadUsed || padRuns);
}

void PlayerInputController::SteerOnScreen(const Camera& camera, Vector2 direction, bool runs) {
	const SceneObject& view = camera.Host();
	IsRunning = runs;
	// Both axes are flattened and normalized again, so the tilt of the camera doesn't slow the
	// player. The length of the input is kept: (0, 0.5) gives a vector of length 0.5 away from the
	// camera.
	_moveVec = view.Forward().Flat().Normalized() * direction.y + view.Right().Flat().Normalized() * direction.x;
}

// A stick that was held when a walk began doesn't stop that walk; pushing it anew does.
bool PlayerInputController::UpdateStick(const Camera& camera) {
	const Vector2 push = Action(PlayerAction::Move)->Value();
	const bool walks = _player->NavMove().IsRunning();
	if (push == Vector2::Zero) {
		// Remembers a release during a walk; the next push then ends that walk. Releases at other
		// times don't set the flag.
		_neutralStickOnEventApproach |= walks;
		return false;
	}
	if (walks && std::exchange(_neutralStickOnEventApproach, false)) {
		StopNavMove();
		_detectEventController->ReleaseEvent(); // else a field keeps the tile that was the goal
	}
	SteerOnScreen(camera, push, push.SqrLength() > _thresholdMagnitude);
	return true;
}

void PlayerInputController::UpdateNavMove() {
	PlayerNavMove& navMove = _player->NavMove();
	// A walk that another owner has planned is not driven or ended from here.
	if (navMove.Owner() != this || !navMove.IsRunning()) return;
	navMove.Update();
	const bool hasEnded = !IsRunningEvent() && _detectEventController->OnUpdateNavMove();
	if (!hasEnded && navMove.IsRunning()) {
		IsRunning = true;
		_moveVec = navMove.MoveDir();
		return;
	}
	_moveVec = Vector3::Zero;
	// Only a walk that has reached its goal can be prolonged. The player then stands for this
	// frame, and the new path takes over in the next. In the other cases path and event are given
	// up below.
	if (!hasEnded && navMove.GetStatus() == PlayerNavMove::Status::Success && FollowMoved()) return;
	StopNavMove();
	_detectEventController->ReleaseEvent();
}

// Villagers walk on while the player comes: whoever was tapped is followed until they are caught up with.
bool PlayerInputController::FollowMoved() {
	PlayerNavMove& navMove = _player->NavMove();
	const auto place = _detectEventController->PlaceOfMoved(navMove.GoalPos());
	// The order matters: without a new place nothing is planned, and an invalid plan isn't
	// started. False makes UpdateNavMove clean up.
	return place && CalcNavResult(*place, true) != PlayerNavMove::Result::Invalid && navMove.Start(false);
}

Vector2 PlayerInputController::UpdateTouchInput(const Camera& camera) {
	if (VirtualPad().IsDragging()) {
		// A finger on the pad can't mean a thing in the field as well, so the target of a touch or
		// walk is given up before the finger is forgotten.
		if (_tapIndex >= 0 || _player->NavMove().IsRunning()) _detectEventController->ReleaseEvent();
		ForgetTouch();
	}
	// A finger that was lifted while touches were forbidden has gone without a word.
	const InputTouch& touch = Devices().PlayerTouch();
	Vector2 finger;
	if (!touch.GetPosition(_tapIndex, finger)) ForgetTouch();
	// The zero vector doesn't by itself tell Steer that no finger steers; it looks at _isTracking
	// for that.
	if (_tapIndex < 0 || !_activeTrackMove) return {};

	if (!_isTracking) {
		if (!BecomesTracking(touch)) return {};
		// This block runs once per touch. It drops the target that the press may have chosen; the
		// walk itself is stopped afterwards in Steer.
		_isTracking = true;
		_trackMove.Begin();
		_detectEventController->ReleaseEvent();
		if (Player::FieldCursor) Player::FieldCursor->Hide(UICursor::LockedType::FieldMove);
	}
	// The direction comes from where the finger is in relation to the player's feet on the screen,
	// so both are passed in the same unit.
	const Vector3 feet = camera.WorldToScreen(_player->Position());
	return _trackMove.UpdateTrackMove(ShareOfScreen(finger), ShareOfScreen({feet.x, feet.y}));
}

bool PlayerInputController::BecomesTracking(const InputTouch& touch) const {
	// A pinch keeps tracking from beginning, but doesn't end tracking that has already begun.
	if (!touch.IsInProgressTouch(_tapIndex) || touch.IsPinching()) return false;
	// Time or distance alone is enough. With the default of 0.01, a finger that has moved by more
	// than a tenth of the screen tracks at once.
	return touch.GetTouchElapsedTime(_tapIndex) > _thresholdTapTime ||
		   touch.GetMoveDistanceRate(_tapIndex).SqrLength() > _thresholdTrackDeltaSqr;
}

// Touches.

static bool IsFaded(const SceneObject& object) {
	const auto fading = object.GetBelow<stage::StageObjectBase>();
	return fading && fading->DitherValue(stage::StageObjectBase::CAMERA_DITHER_CHANNEL) < 1;
}

// The house that stands in the way of a ray, unless one looks through it. Its own collider has no roof, but the box by
// which it fades reaches around that.
static Ref<SceneObject> HouseInTheWay(Ref<SceneObject> part) {
	// The ray may hit the box by which the house fades, which stands for its parent, or the
	// house's own collider.
	const Ref<SceneObject> house = part->Get<stage::StageObjectBase>() ? part->Parent() : part;
	return house && house->Get<gimmick::HouseController>() && !IsFaded(*house) ? house : nullptr;
}

static float DistanceTo(const SceneObject& house, const Ray& ray) {
	const Vector3 origin = house.ToLocal(ray.origin);
	// The direction is the difference of two converted points and isn't normalized. In a house
	// scaled to twice its size it has length 0.5, so one step along it still matches a metre of
	// the world's ray, as GetTarget expects.
	return house.Get<MeshRenderer>()->GetMesh()->DistanceAlong({origin, house.ToLocal(ray.At(1)) - origin});
}

// A lamp post is nothing to walk on or to use: the finger means the ground behind it.
static bool IsMereScenery(const SceneObject& object) {
	const bool isGround = object.Layer() == Layers::Number("Stage") || object.Layer() == Layers::Number("UIProjection");
	return !isGround && !object.Get<evet::IEventTouchObject>() && !object.Get<evet::EventController>();
}

// Whoever looks through a tree's crown means what lies behind it, unless they go on clicking at that tree.
static bool IsFadedCrown(const evet::TapResult& touch) {
	const SceneObject& object = *touch.HitObject;
	if (object.Name() != "Crown" || !IsFaded(*object.Parent())) return false;
	const auto events = object.Get<evet::IEventTouchObject>()->EventOwner();
	// A crown without an event is looked through whenever it is faded. One with an event stays a
	// target while the touch continues the last one.
	return !events || !PlayerManager::Instance()->Player()->PlayerInput().IsMeantAgain(*events, touch);
}

evet::TapResult PlayerInputController::GetTouchTarget(const InputTouch& touch, int tapIndex,
													  bool enableIgnoreTouchTag) {
	Vector2 finger;
	return touch.GetPosition(tapIndex, finger) ? GetTarget(finger, enableIgnoreTouchTag) : evet::TapResult();
}

evet::TapResult PlayerInputController::GetTarget(Vector2 finger, bool enableIgnoreTouchTag) {
	// One buffer serves all calls, so GetTarget must not be entered again while it runs.
	static std::vector<HitTest::Result> hits;
	HitTest::At(finger, hits);
	const int uiLayer = Layers::Number("UI");
	evet::TapResult house;
	float toHouse = std::numeric_limits<float>::infinity();
	// The first hit that counts wins, and the break below gives up on the rest, so this relies on
	// the hits being ordered from near to far.
	for (const HitTest::Result& hit : hits) {
		const SceneObject& object = *hit.object;
		if (hit.graphic || object.Layer() == uiLayer) {
			// An element with this tag swallows the finger, and even a house found before is
			// dropped. Other elements without a touch event let the search go on behind them.
			if (object.Tag() == InputSystemManager::TOUCH_TARGET) return {};
			if (!object.Get<evet::UIEventTouchObject>()) continue;
		} else if (const Ref<SceneObject> inTheWay = HouseInTheWay(hit.object)) {
			const Ray ray = Camera::Main()->ScreenRay(finger);
			const float distance = DistanceTo(*inTheWay, ray);
			// The house is only noted here, since the box that was hit reaches beyond its walls
			// and something in front of them may still follow. An infinite distance leaves the
			// result empty.
			if (distance < toHouse) house = {inTheWay, ray.At(distance), finger};
			toHouse = std::min(toHouse, distance);
			continue;
		} else if (hit.object == PlayerManager::Instance()->PlayerObject() ||
				   (enableIgnoreTouchTag && object.Tag() == InputSystemManager::IGNORE_TOUCH) ||
				   IsMereScenery(object) || IsFadedCrown({hit.object, hit.point, finger})) {
			continue;
		}
		constexpr float depth = 0.5f; // metres: what hangs on a wall may reach into it
		// With the wall at 12 metres, a thing hit at 12.4 is still returned, while one at 12.6
		// lies behind it and the house becomes the target.
		if (hit.distance > toHouse + depth) break;
		return {hit.object, hit.point, finger};
	}
	return house;
}

bool PlayerInputController::AreTouchesBlocked() const {
	return AlwaysOnDisplayUIContainer::FadeManager().IsBlackout() || (IsRunningEvent() && !EnableEventMoveDir);
}

void PlayerInputController::ForgetTouch() {
	// _touched is left as it is, because TouchEnded and IsMeantAgain still read it after the
	// finger has been forgotten.
	_tapIndex = -1;
	_isTracking = false;
}

void PlayerInputController::TouchStarted(InputTouch& touch) {
	if (Devices().GetTopPriorityActionSetId() != ActionSetId::Player) return ForgetTouch();
	// While one finger is followed, further ones are ignored.
	if (AreTouchesBlocked() || _tapIndex >= 0 || touch.TapStartTouchTargettUI()) return;
	_tapIndex = touch.GetCurrentIndex();
	const evet::TapResult target = GetTouchTarget(touch, _tapIndex, true);
	// Replaced only after the search, which may ask IsMeantAgain and so needs the previous touch.
	_touched = target;
	// If the press itself was used, the finger is forgotten, so that its release doesn't count as
	// a tap.
	if (_detectEventController->OnStartTouchDown(target, IsRunningEvent())) ForgetTouch();
}

void PlayerInputController::TouchEnded(InputTouch& touch) {
	if (AreTouchesBlocked()) return ForgetTouch();
	// Another finger may be the one that was lifted; the followed one is then still in progress.
	if (_tapIndex < 0 || touch.IsInProgressTouch(_tapIndex)) return;
	const int finger = _tapIndex;
	// Index and verdict are taken before ForgetTouch, which resets both values they come from.
	const bool isTap = !_isTracking && touch.GetTouchElapsedTime(finger) <= _thresholdTapTime;
	ForgetTouch();
	if (!isTap) return;

	evet::TapResult target = GetTouchTarget(touch, finger, true);
	// Whoever has walked out from under the finger is still meant.
	const Ref<SceneObject> before = _touched.HitObject;
	if (before && before != target.HitObject && before->Get<CharacterBase>()) {
		target.HitObject = before;
		target.WorldPos = before->Position();
	}
	const auto goal = _detectEventController->OnCalculateNavMove(target);
	if (!goal) return;
	// The result isn't needed here: StartNavMove has the detector judge the plan, and a refused
	// one shows the NoEntry marker.
	CalcNavResult(goal->position, goal->forceMove);
	StartNavMove(goal->position, false);
}

void PlayerInputController::CancelMove(bool stopNavMove) {
	if (stopNavMove) StopNavMove();
	ForgetTouch();
	if (UIIngame::ExistsInstance()) VirtualPad().ForceCancelInput(false);
}

// Walks.

PlayerNavMove::Result PlayerInputController::CalcNavResult(Vector3 worldGoalPosition, bool forceMove) {
	return _player->NavMove().CalculateNav(worldGoalPosition, this, forceMove);
}

PlayerNavMove::Result PlayerInputController::CalculateReserveNav(Vector3 worldGoalPosition, bool spacing) {
	return _player->NavMove().CalculateReserveNav(worldGoalPosition, this, spacing);
}

void PlayerInputController::ApplyReserveAndStartNavMove(Vector3 goalPos, bool isIgnoreChara) {
	// The event of an earlier target must go first, or the walk to the map's goal would still
	// carry it.
	_detectEventController->ReleaseEvent();
	_player->NavMove().ApplyReserve();
	StartNavMove(goalPos, isIgnoreChara);
}

void PlayerInputController::StartNavMove(Vector3 goalPos, bool isIgnoreChara) {
	using Marker = DestinationCursor::ResultType;
	PlayerNavMove& navMove = _player->NavMove();
	// Expects a path that has been planned already. The detector may place the cursor itself, and
	// then the general marker is not set over it.
	const auto [isAccepted, updatedCursor] = _detectEventController->OnJudgeNavMove(navMove, Player::DestinationCursor);
	if (!updatedCursor) {
		Player::DestinationCursor->Set(goalPos, isAccepted ? Marker::Move : Marker::NoEntry, Vector3::Zero, nullptr,
									   !isAccepted);
	}
	if (!isAccepted || !navMove.Start(isIgnoreChara)) navMove.Reset();
}

void PlayerInputController::StopNavMove() {
	if (Player::DestinationCursor) Player::DestinationCursor->Hide();
	if (_player) _player->NavMove().Reset();
}

void PlayerInputController::StartGamepadEvent() {
	if (!_detectEventController) return;
	// Up to this press it was the mouse, for which nothing is looked for.
	if (!Devices().WasOnGamepad() && !_player->NavMove().IsRunning()) {
		if (const auto field = _player->CropFieldController) field->SelectForFirstKey();
		MineManager::Instance()->SelectForFirstKey();
		// Update makes this search only with a gamepad, so without it the very first press would
		// have no target.
		_detectEventController->FindOutEvent(MoveVec().Normalized());
	}
	// What is within reach is used at once; otherwise the player walks there, provided that a path
	// exists.
	if (_detectEventController->OnPressTouchDownEvent()) return;
	const auto goal = _detectEventController->GetApproachPos();
	if (!goal || CalcNavResult(goal->position, goal->forceMove) == PlayerNavMove::Result::Invalid) return;
	_player->NavMove().Start(false);
	// A stick that is held during this press must be released before it can stop the walk.
	_neutralStickOnEventApproach = false;
}

}
