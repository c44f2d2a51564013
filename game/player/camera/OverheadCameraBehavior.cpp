/*
 * Turns a single zoom level into the play camera's distance, pitch and wall gap. Stick and touch
 * input change the level through OnPinched, which takes the new values at once; resets and changes
 * of model glide to them by the base class's animations. IsEnablePinch refuses input while such an
 * animation plays, so the two don't compete for the same fields. ProcessCameraCollision moves the
 * look-at point and the camera off walls together. The fit methods choose a distance from points
 * instead, and leave the level unchanged.
 */
#include "game/player/camera/OverheadCameraBehavior.h"

#include "engine/base/Text.h"
#include "engine/base/Time.h"
#include "engine/input/InputActions.h"
#include "engine/picture/Camera.h"
#include "game/core/debug/DebugInfoDisplay.h"
#include "game/core/debug/IDebugRoot.h"
#include "game/core/state/GameInfo.h"
#include "game/core/state/OptionInfo.h"
#include "game/event/EventManager.h"
#include "game/field/PartMapManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/Player.h"
#include "game/player/PlayerInputController.h"
#include "game/player/PlayerManager.h"
#include "game/player/PlayerNavMove.h"
#include "game/player/camera/CameraFit.h"
#include "game/player/camera/CameraManager.h"
#include "game/services/input/InputSystemManager.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/UIPinchingSlider.h"
#include "game/ui/hud/UIVirtualPad.h"
#include "masterdata/CameraSettingKeys.h"
#include "masterdata/GameParameter.h"

#include <algorithm>

namespace cam {

namespace {

constexpr float CAMERA_MOVE_SPEED_PAD = 2; // screen heights of pinch that a second of the stick is worth
constexpr float MIN_PINCH_RATE = -1, MAX_PINCH_RATE = 1;
constexpr float PINCH_SPACE_TIME = 2;    // seconds for which the slider outlasts a zoom
constexpr float RESET_UPPER_TIME = 0.7f; // seconds within which two-finger taps count together
constexpr float PINCH_CUT_VALUE = 0.3f;  // screen heights a second: slower fingers don't zoom

void OpenSlider() {
	if (UIIngame::ExistsInstance()) UIIngame::Instance()->PinchingSlider().Open(0);
}

void ShowOnSlider(float rate) {
	if (UIIngame::ExistsInstance())
		UIIngame::Instance()->PinchingSlider().SetValue(rate, MIN_PINCH_RATE, MAX_PINCH_RATE);
}

bool IsPadDragged() { return UIIngame::ExistsInstance() && UIIngame::Instance()->VirtualPad().IsDragging(); }

// The second finger of somebody who is steering with the first is no pinch.
bool IsSteering(chara::Player& player) {
	if (player.NavMove().GetStatus() == chara::PlayerNavMove::Status::Running) return false;
	return player.PlayerInput().MoveVec() != Vector3::Zero || player.PlayerInput().IsTracking();
}

}

OverheadCameraBehavior::OverheadCameraBehavior(SceneObject& owner)
	: FreeCameraBehavior(owner), CameraCollisionLayer(Layers::Mask({"CameraCollision"})) {
	const auto input = InputSystemManager::Instance();
	const Ref<InputActionMap> actions = input->GetActionMap(InputSystemManager::ActionSetId::Player);
	_cameraInputAction = actions->Find("Look");
	_topCameraAction = actions->Find("LookTop");
	input->PlayerTouch().Pinched().Subscribe({this, &OverheadCameraBehavior::OnTouchPinched});
	ResetPinchRate();
}

OverheadCameraBehavior::~OverheadCameraBehavior() {
	// The input manager can be gone before the camera. Otherwise the constructor's subscription
	// must be removed, or the event would call a destroyed object.
	if (!InputSystemManager::ExistsInstance()) return;
	InputSystemManager::Instance()->PlayerTouch().Pinched().Unsubscribe(
		{this, &OverheadCameraBehavior::OnTouchPinched});
}

void OverheadCameraBehavior::ExternalUpdate(float dt) {
	FreeCameraBehavior::ExternalUpdate(dt);
	UpdateSlider();
	if (_resettingElapsedTime < RESET_UPPER_TIME) {
		_resettingElapsedTime += Time::Delta();
	} else {
		_resettingCount = 0;
	}
	if (!_isAnimatingCameraPos) {
		_isChangingActionCamera = false;
		_isResettingPinch = false;
	}
	UpdateLookInput();
}

void OverheadCameraBehavior::OnDisplayInfo() const {
	IDebugRoot::Instance()->DebugInfoDisplay().AddTextL(
		Format("CameraSetting {}\n", KeyName<CAMERASETTING>(CurrentModel().Uid)));
}

// Following and placement.

void OverheadCameraBehavior::AttachFollowTarget(Ref<SceneObject> target, bool animate) {
	_attachTarget = target;
	if (animate) InitCameraPositionWithoutPinch(true);
}

void OverheadCameraBehavior::AttachFollowPlusOffset(Ref<SceneObject> target, Vector3 offset, bool animate) {
	// Kept apart from _lookAtOffset, because later placements and glides rebuild that from the
	// model's height plus this offset.
	_followOffset = offset;
	_attachTarget = target;
	_lookAtOffset = offset + Vector3::Up * CurrentModel().Height;
	if (animate) AnimateLookAt();
}

void OverheadCameraBehavior::InitCameraPosition(bool ApplyPosition) {
	ResetPinchRate();
	InitCameraPositionWithoutPinch(ApplyPosition);
}

void OverheadCameraBehavior::InitCameraPositionWithoutPinch(bool ApplyPosition) {
	// The base class gets false so that the camera isn't placed with values that the zoom level is
	// about to replace.
	FreeCameraBehavior::InitCameraPosition(false);
	TakePinchedValues();
	LastPositionFromTarget = _followDir * _distance;
	ShowOnSlider(_pinchRate);
	_lookAtOffset = _followOffset + Vector3::Up * CurrentModel().Height;
	if (ApplyPosition) ApplyPlacement();
}

// Zooming.

// The level enters squared, so that the zoom is finest around the default.
OverheadCameraBehavior::PinchedValues OverheadCameraBehavior::GetPinchedValues(const CameraModel& model) const {
	// With distances of 6, 10 and 18, level 0.5 gives 10 + 8 * 0.25 = 12 and level -0.5 gives 10 -
	// 4 * 0.25 = 9.
	const auto at = [rate = _pinchRate](float nearest, float usual, float farthest) {
		return LerpUnclamped(usual, rate > 0 ? farthest : nearest, rate * rate);
	};
	return {at(model.DistanceMin, model.Distance, model.DistanceMax),
			at(model.PitchMin, model.IniPitchAngle, model.PitchMax),
			at(model.CollisionDistanceMin, model.CollisionDistance, model.CollisionDistanceMax)};
}

void OverheadCameraBehavior::TakePinchedValues() {
	const PinchedValues values = GetPinchedValues(CurrentModel());
	_distance = values.distance;
	_collisionDistance = values.collisionDistance;
	TurnTo(WrapYaw(CurrentModel().IniYawAngle), values.pitch);
}

// Gate for the stick, the top-view button and touch. A finger that drags the virtual pad must not
// count as part of a pinch.
bool OverheadCameraBehavior::IsEnablePinch() const {
	return !evet::EventManager::Instance()->EventIsRunning() &&
		   CameraManager::Instance()->CameraMode() == CameraMode::OverrHead && !HasFlag(CameraModelType::Fishing) &&
		   !IsPadDragged() && !_isAnimatingCameraPos && Time::Scale() != 0;
}

void OverheadCameraBehavior::UpdateLookInput() {
	if (_cameraInputAction->IsInProgress()) {
		const float push = _cameraInputAction->Value().y;
		if (push == 0) return;
		// A full push at 60 frames a second is worth 2 / 60, or about 0.033 screen heights, per
		// frame.
		if (IsEnablePinch()) OnPinched(push * CAMERA_MOVE_SPEED_PAD * Time::Delta());
	}
	if (_topCameraAction->WasPressedThisFrame() && IsEnablePinch()) ResetPinch();
}

void OverheadCameraBehavior::OnTouchPinched(InputTouch& touch) {
	const Ref<chara::Player> player = PlayerManager::Instance()->Player();
	if (!IsEnablePinch() || !player || IsSteering(*player)) return;
	player->PlayerInput().CancelMove(false);

	const float step = touch.GetPinchDeltaRate();
	// At 60 frames a second the limit is 0.005 screen heights per frame. Unscaled time is used
	// because fingers don't slow down with the game.
	if (std::abs(step) >= PINCH_CUT_VALUE * Time::UnscaledDelta()) return OnPinched(step);
	// _isPinched is cleared only after the judgement, which needs it to tell the end of a zoom
	// from a tap.
	JudgeResetPinch(touch);
	if (!touch.IsPinching()) _isPinched = false;
}

// Spreading the fingers, or pushing the stick up, brings the camera nearer.
void OverheadCameraBehavior::OnPinched(float pinchValue) {
	_resettingCount = 0;
	_pinchSpaceTime = 0;
	_isPinched = true;
	// Levels grow with the distance while a spread is positive, hence the minus. The clamp is
	// needed because CalcPinchRate can pass the ends.
	_pinchRate = Clamp(CalcPinchRate(-pinchValue), MIN_PINCH_RATE, MAX_PINCH_RATE);
	OpenSlider();
	ShowOnSlider(_pinchRate);
	TakePinchedValues();
}

// Converts the level back to an amount of pinching, adds the step and converts the sum to a level.
// Each side has its own amount for a full level, so a step across the default is divided by that
// of the side where it ends: with 1 for far and 0.5 for near, level 0.2 and a step of -0.4 at
// speed 1 give -0.2, which is level -0.4. Neither amount may be zero.
float OverheadCameraBehavior::CalcPinchRate(float step) const {
	const CameraModel& model = CurrentModel();
	const auto needed = [&](float side) { return side > 0 ? model.NeededPinchValueMax : model.NeededPinchValueMin; };
	const float speed = GameInfo::Instance()->OptionInfo().Data()._zoomCamSpeed;
	const float pinched = speed * step + _pinchRate * needed(_pinchRate);
	return pinched / needed(pinched);
}

// Two fingers that come and go without zooming reset the zoom.
void OverheadCameraBehavior::JudgeResetPinch(const InputTouch& touch) {
	if (touch.IsPinching() || _isPinched) return;
	_resettingElapsedTime = 0;
	_resettingCount = Min(_resettingCount + 1, RESET_COUNT);
	if (_resettingCount == _resetCount) ResetPinch();
}

void OverheadCameraBehavior::ResetPinch() {
	const float before = _pinchRate;
	_resettingCount = 0;
	_pinchSpaceTime = 0;
	ResetPinchRate();
	ResetCameraAnimationSetting();
	OpenSlider();
	// ResetCameraAnimationSetting clears this flag before it starts its animations, so it is set
	// here only if a value had to move.
	if (!_isAnimatingCameraPos) return;
	_isResettingPinch = true;
	AnimateSlider(before);
}

// A tablet's narrow picture starts farthest out.
void OverheadCameraBehavior::ResetPinchRate() {
	const float narrow = TableAccessor::GameParameter()->float_param(GAMEPARAMETER::BoarderAspect);
	_pinchRate = _camera && _camera->Aspect() <= narrow ? MAX_PINCH_RATE : 0;
}

// Unlike a placement, this keeps the present yaw. The gap at the sides has no animation and
// changes at once.
void OverheadCameraBehavior::ResetCameraAnimationSetting() {
	const PinchedValues values = GetPinchedValues(CurrentModel());
	_isAnimatingCameraPos = false;
	AnimateYawPitch(_curYaw, values.pitch);
	AnimateDistance(values.distance);
	AnimateCollisionDistance(values.collisionDistance);
	if (_animLookAtRate.IsActive()) AnimateLookAt();
	_collisionDistanceSide = CurrentModel().CollisionDistanceSide;
}

void OverheadCameraBehavior::AnimateSlider(float fromRate) {
	float first;
	_animReset.Start(fromRate, _pinchRate, CurrentModel().ResetCameraTime, first, ValueAnimMode::ModeDown3);
}

void OverheadCameraBehavior::UpdateSlider() {
	if (!UIIngame::ExistsInstance()) return;
	UIPinchingSlider& slider = UIIngame::Instance()->PinchingSlider();
	if (_pinchSpaceTime < PINCH_SPACE_TIME) {
		_pinchSpaceTime += Time::Delta();
	} else {
		slider.Close(0);
	}
	// Update stands before IsShowing so that the animation also runs on while the slider is
	// hidden.
	if (float rate; _animReset.Update(Time::Delta(), rate) && slider.IsShowing()) ShowOnSlider(rate);
}

// Action models.

void OverheadCameraBehavior::ChangeAnimationFieldToActionModel(CameraModelType type, CAMERASETTING::Defs defs,
															   float rate, Ref<SceneObject> follow, Vector3 offset) {
	_followOffset = offset;
	_followingAction = bool(follow);
	if (follow) _attachTarget = follow;
	_actionModel.Change(defs);
	SetFlags(type, true);
	SetFocalLength(_actionModel);
	GlideToModel(_actionModel, rate);
}

// _followingAction keeps its value from the way in, so after following another object GlideToModel
// also glides the look-at point back to the player.
void OverheadCameraBehavior::ChangeAnimationToActionModelToField(float rate, CameraModelType modelType) {
	_followOffset = Vector3::Zero;
	if (const auto player = PlayerManager::Instance()->PlayerObject()) _attachTarget = player;
	SetFlags(modelType, false);
	GlideToModel(CurrentModel(), rate);
}

void OverheadCameraBehavior::GlideToModel(const CameraModel& model, float rate) {
	// std::exchange stores the new level before AnimateSlider runs, which reads _pinchRate as its
	// end value and gets the old level as its start. GetPinchedValues must follow, because it
	// reads the new level too.
	if (rate >= MIN_PINCH_RATE) AnimateSlider(std::exchange(_pinchRate, rate));
	const PinchedValues values = GetPinchedValues(model);
	AnimateYawPitch(model.IniYawAngle, values.pitch);
	if (_followingAction) {
		_lookAtOffset = _followOffset + Vector3::Up * model.Height;
		AnimateLookAt();
	}
	AnimateDistance(values.distance);
	_isChangingActionCamera = true;
}

// Starts no animation and leaves distance, yaw and pitch as they are; they change when the camera
// is next placed, zoomed or reset.
void OverheadCameraBehavior::DisableActionModel(float rate) {
	using enum CameraModelType;
	if (const auto player = PlayerManager::Instance()->PlayerObject()) _attachTarget = player;
	SetFlags(Crop | Fishing | Tournament | Mine, false);
	SetFocalLength(_fieldModel);
	_isChangingActionCamera = false;
	if (rate >= MIN_PINCH_RATE) _pinchRate = rate;
}

// Walls and smoothing.

// The whole rig slides away from a wall: the camera is never pulled in, and never turns.
Vector3 OverheadCameraBehavior::KeepOffWalls(Vector3 lookAt) const {
	const auto keepOff = [&](Vector3 direction, float gap) {
		// With a gap of 3 and a wall 2 metres away, the look-at point moves back by 1 metre. The
		// lambda changes lookAt itself, so the next ray starts from the corrected point.
		const auto wall = Physics::Raycast(lookAt, direction, gap, CameraCollisionLayer);
		if (wall) lookAt = wall->point - direction * gap;
		return wall.has_value();
	};
	// The left is tested only if the right was free; in a narrow passage the second push would
	// undo the first.
	if (!keepOff(Vector3::Right, _collisionDistanceSide)) keepOff(Vector3::Left, _collisionDistanceSide);
	keepOff(_followDir.Flat().Normalized(), _collisionDistance);
	return lookAt;
}

void OverheadCameraBehavior::ProcessCameraCollision(Vector3& targetPos, Vector3& targetCamPos) {
	using enum CameraModelType;
	if (HasFlag(Fishing | Tournament) || !CameraManager::Instance()->UseCameraCollision) return;
	targetCamPos = KeepOffWalls(targetPos) + _followDir * _distance;

	// During zooming and gliding the position has to keep up with the changing distance, so the
	// speed limit below is skipped.
	const bool followsAtOnce =
		_isResettingPinch || HasFlag(Crop) || _isChangingActionCamera || _isPinched || LockPosFix;
	if (!followsAtOnce && PartMapManager::Instance()->State() == PartMapManager::ManagerState::EnableUpdate) {
		const float step = CurrentModel().InterpolationSpeed * Time::Delta();
		targetCamPos = MoveTowards(_ownerTransform.Position(), targetCamPos, step);
	}
	// Derived from the final camera position, so that the offset between the two stays _followDir
	// * _distance and the view doesn't turn while the camera lags.
	targetPos = targetCamPos - _followDir * _distance;
}

// Fitting points into the picture.

CameraFit OverheadCameraBehavior::FitFrom(Vector3 position, Vector3 direction, float distance) const {
	const CameraModel& model = CurrentModel();
	return {.lookAt = LookAtPos(),
			.position = position,
			.direction = direction,
			.distance = distance,
			.fieldOfView = _camera->fieldOfView,
			.aspect = _camera->Aspect(),
			.nearest = model.DistanceMin,
			.farthest = model.DistanceMax};
}

bool OverheadCameraBehavior::FitTargetsCamera(ProcessedCalc processed, float outRate, bool isStraight,
											  std::span<const Vector3> targets) {
	const CameraFit fit = FitFrom(_ownerTransform.Position(), _ownerTransform.Forward(), _distance);
	std::optional<float> needed;
	// An empty optional is less than any number, so the largest distance wins, and the result
	// stays empty if no point yields one. With ProcessedCalc::None nothing moves and the return
	// value is only a test.
	for (Vector3 target : targets) needed = std::max(needed, fit.FitCameraAngle(target, outRate));
	if (needed) MoveToFit(processed, isStraight, *needed);
	return needed.has_value();
}

bool OverheadCameraBehavior::CloseUpTargetsCamera(ProcessedCalc processed, float inRate, bool isStraight,
												  std::span<const Vector3> targets) {
	const CameraFit fit = FitFrom(_ownerTransform.Position(), _ownerTransform.Forward(), _distance);
	std::optional<float> needed;
	for (Vector3 target : targets) {
		const auto allowed = fit.CloseUpCameraAngle(target, inRate);
		// A single point without an allowed distance stops the whole approach; otherwise the
		// largest one suits all points.
		if (!allowed) return false;
		needed = std::max(needed, allowed);
	}
	if (needed) MoveToFit(processed, isStraight, *needed);
	return needed.has_value();
}

void OverheadCameraBehavior::FitResetted(float outRate, bool isStraight, bool animate,
										 std::span<const Vector3> targets) {
	const float nearest = CurrentModel().DistanceMin;
	// Measures from an imagined camera at the nearest distance, so the present distance has no
	// influence. The yaw is the action model's, the pitch that of the present zoom level.
	const Vector3 direction = CalculateFollowDir(_actionModel.IniYawAngle, GetPinchedValues(CurrentModel()).pitch);
	const CameraFit fit = FitFrom(LookAtPos() + direction * nearest, -direction, nearest);
	float needed = nearest;
	for (Vector3 target : targets) needed = Max(needed, fit.FitCameraAngle(target, outRate).value_or(nearest));
	if (animate) return MoveToFit(ProcessedCalc::Animate, isStraight, needed);
	_distance = needed;
	LastPositionFromTarget = direction * needed;
}

void OverheadCameraBehavior::MoveToFit(ProcessedCalc processed, bool isStraight, float distance) {
	if (processed == ProcessedCalc::Animate) {
		AnimateDistance(distance);
		if (!isStraight) AnimateYawPitch(_curYaw, CalcPitchByDistance(distance));
	} else if (processed == ProcessedCalc::Update) {
		// A running animation would go on writing _distance against these steps. At a ZoomSpeed of
		// 3 and 60 frames a second a step is 0.05 metres.
		_animDistance.Stop();
		_distance = MoveTowards(_distance, distance, CurrentModel().ZoomSpeed * Time::Delta());
	}
}

// Two straight lines that meet at the default distance. GetPinchedValues moves distance and pitch
// by the same squared level, so this gives the pitch that zooming would have there: with distances
// 6, 10 and 18 and pitches 30, 50 and 60, distance 8 gives 40 and distance 14 gives 55.
float OverheadCameraBehavior::CalcPitchByDistance(float distance) const {
	const CameraModel& model = CurrentModel();
	if (distance < model.Distance) {
		return Lerp(model.PitchMin, model.IniPitchAngle, InverseLerp(model.DistanceMin, model.Distance, distance));
	}
	return Lerp(model.IniPitchAngle, model.PitchMax, InverseLerp(model.Distance, model.DistanceMax, distance));
}

}
