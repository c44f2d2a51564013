/*
 * Passes camera requests on to one of three behaviours that are built on the same host object.
 * General poses and moves go to the current behaviour, while requests that belong to one kind of
 * movement go straight to the fixed or the overhead one, some of them in mode Fixed only. The
 * overhead behaviour stays alive while another is current, so its distance, look-at point and last
 * offset remain at hand for orbits and for the way back. Init has to run before any request,
 * because the behaviours don't exist until then.
 */
#include "game/player/camera/CameraController.h"

#include "engine/assets/Assets.h"
#include "engine/base/Log.h"
#include "game/environment/lighting/EnvironmentLightingBehaviour.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerManager.h"
#include "game/player/camera/CameraManager.h"
#include "game/player/camera/CameraTrackSystemContainer.h"
#include "game/player/camera/FixedCameraBehavior.h"
#include "game/player/camera/OverheadCameraBehavior.h"
#include "game/player/camera/RidingTournamentCameraBehavior.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/UIPinchingSlider.h"

namespace cam {

CameraController::CameraController() = default;
CameraController::~CameraController() = default;

void CameraController::Init() {
	_fixedCameraBehavior = std::make_unique<FixedCameraBehavior>(Host());
	_overheadCameraBehavior = std::make_unique<OverheadCameraBehavior>(Host());
	_ridingTournamentCameraBehavior = std::make_unique<RidingTournamentCameraBehavior>(Host());
	// With None stored, a first request for OverrHead differs from the mode and so isn't dropped
	// by SwitchCameraMode, although the overhead behaviour is current already.
	_mode = CameraMode::None;
	_currentBehavior = &Overhead();
}

// Modes.

// Free is never stored, so asking for it places the play camera anew even while that is current.
void CameraController::SwitchCameraMode(cam::CameraMode mode) {
	// A request for the mode that is already stored ends here, so it neither stops animations nor
	// resets a pose.
	if (mode == CameraMode::None || mode == _mode) return;
	// This has to come before the change, while Current() is still the behaviour that is being
	// left.
	Current().PreActionSwitchCameraMode();
	if (mode == CameraMode::Free || mode == CameraMode::OverrHead) {
		EnterOverhead();
		Overhead().AttachFollowTarget(PlayerManager::Instance()->PlayerObject(), true);
		Overhead().InitCameraPositionWithoutPinch(false);
	} else if (mode == CameraMode::Fixed) {
		EnterFixed();
	} else if (mode == CameraMode::RidingTournament) {
		_mode = mode;
		_currentBehavior = _ridingTournamentCameraBehavior.get();
		_ridingTournamentCameraBehavior->Initialize();
	}
}

// Unlike SwitchCameraMode, this neither attaches the player nor places the camera anew: the
// overhead behaviour goes on with the target and pose that it holds.
void CameraController::BackFreeCamera() {
	if (!IsFixed()) return;
	Fixed().PreActionSwitchCameraMode();
	EnterOverhead();
}

// The mode and the behaviour pointer change together, since some requests are chosen by the one
// and some by the other. The lighting may be absent, and is then left out.
void CameraController::EnterOverhead() {
	_mode = CameraMode::OverrHead;
	_currentBehavior = &Overhead();
	if (const auto lighting = EnvironmentLightingBehaviour::Instance()) lighting->ChangeConstraintTargetToPlayer();
}

void CameraController::EnterFixed() {
	if (UIIngame::ExistsInstance()) UIIngame::Instance()->PinchingSlider().Close(0);
	_mode = CameraMode::Fixed;
	_currentBehavior = &Fixed();
	Fixed().ResetState();
	// Hands over the overhead camera's look-at point as the previous target position. It follows
	// ResetState, so that the reset can't undo it, and needs an attached target to have a meaning.
	if (Overhead().AttachedTargetTransform()) Fixed().PrevTargetPosition = Overhead().LookAtPos();
	if (const auto lighting = EnvironmentLightingBehaviour::Instance()) lighting->ChangeConstraintTargetToCamera();
}

// The flag matters in mode OverrHead alone, where false leaves the pinch out of the reset. In mode
// None the overhead behaviour is current too, but gets the full reset whatever the flag says.
void CameraController::ResetCamera(bool isResetPinch) {
	if (_mode != CameraMode::OverrHead || isResetPinch) return Current().InitCameraPosition(true);
	Overhead().InitCameraPositionWithoutPinch(true);
}

// Passes false where ResetCamera passes true, so the new pose isn't applied at once: the host may
// be in use by another behaviour at this time.
void CameraController::ResetFreeCamera(bool isResetPinch) {
	if (isResetPinch) return Overhead().InitCameraPosition(false);
	Overhead().InitCameraPositionWithoutPinch(false);
}

void CameraController::ResetCameraAnimationSetting() {
	if (_mode == CameraMode::OverrHead) Overhead().ResetCameraAnimationSetting();
}

void CameraController::ActivateEventKeyInputMode(bool use) { Current().ActivateEventKeyInputMode(use); }

bool CameraController::IsAnimating() const { return Current().IsAnimating(); }

// Following.

void CameraController::AttachFollowTarget(Ref<SceneObject> target, bool animate) {
	Current().AttachFollowTarget(target, animate);
}

// Keeps the direction in which the camera now stands from the target and changes just the
// distance. With the camera at (0, 3, -4) from the target, a distance of 10 gives the offset (0,
// 6, -8). Zero or a negative distance keeps the present offset, here 5 long.
void CameraController::AttachFollowTarget(Ref<SceneObject> target, float distance) {
	const Vector3 offset = Host().Position() - target->Position();
	AttachFollowTarget(target, distance > 0 ? offset.Normalized() * distance : offset);
}

// Goes to the fixed behaviour in every mode, and so does the overload with a distance, which ends
// here. The overload with a flag goes to the current behaviour instead.
void CameraController::AttachFollowTarget(Ref<SceneObject> target, Vector3 relativePos) {
	Fixed().AttachFollowTarget(target, relativePos);
}

void CameraController::AttachFollowTargetOverhead(Ref<SceneObject> target, Vector3 offset, bool animate) {
	Overhead().AttachFollowPlusOffset(target, offset, animate);
}

void CameraController::AttachPlayer() { Fixed().AttachPlayer(); }

// Poses and moves.

void CameraController::LookAt(Vector3 pos) {
	if (IsFixed()) Fixed().LookAt(pos);
}

void CameraController::SetPosition(Vector3 position) { Current().SetPosition(position); }

void CameraController::SetRotate(Vector3 rotate) { Current().SetRotate(rotate); }

void CameraController::SetPositionRotate(Vector3 position, Vector3 rotate) {
	SetPosition(position);
	SetRotate(rotate);
}

// The start is the host's position at the time of the call, not at the first frame of the
// animation.
void CameraController::AnimMovePosition(Vector3 to, float duration, Timing timing) {
	AnimMovePosition(Host().Position(), to, duration, timing);
}

void CameraController::AnimMovePosition(Vector3 from, Vector3 to, float duration, Timing timing) {
	Current().PlayMoveAnim(from, to, duration, timing);
}

void CameraController::AnimMovePositionValue(Vector3 value, float duration, Timing timing) {
	AnimMovePosition(Host().Position() + value, duration, timing);
}

void CameraController::AnimRotateAngle(Vector3 to, float duration, Timing timing) {
	AnimRotateAngle(Host().EulerAngles(), to, duration, timing);
}

void CameraController::AnimRotateAngle(Vector3 from, Vector3 to, float duration, Timing timing) {
	Current().PlayRotateAnim(from, to, duration, timing);
}

// The values are added to the Euler angles one by one, so a yaw of 350 and a value of 20 ask for
// 370, not for 10.
void CameraController::AnimRotateAngleValue(Vector3 value, float duration, Timing timing) {
	AnimRotateAngle(Host().EulerAngles() + value, duration, timing);
}

void CameraController::AnimPositionRotate(Vector3 toPos, Vector3 toAngle, float duration, Timing timing) {
	AnimPositionRotate(Host().Position(), toPos, Host().EulerAngles(), toAngle, duration, timing);
}

void CameraController::AnimPositionRotate(Vector3 fromPos, Vector3 toPos, Vector3 fromAngle, Vector3 toAngle,
										  float duration, Timing timing) {
	Current().PlayPositionRotateAnim(fromPos, toPos, fromAngle, toAngle, duration, timing);
}

void CameraController::AnimPositionRotateValue(Vector3 positionValue, Vector3 angleValue, float duration,
											   Timing timing) {
	AnimPositionRotate(Host().Position() + positionValue, Host().EulerAngles() + angleValue, duration, timing);
}

// Outside mode Fixed, an eased change of the view is dropped without the warning.
void CameraController::AnimFov(float target, float duration, Timing timing) {
	// Timings of another kind than Easing still reach the current behaviour, which logs the
	// warning if it has no such operation.
	if (IsFixed() || !std::holds_alternative<Easing>(timing)) Current().AnimFov(target, duration, timing);
}

// Orbits.

float CameraController::PlayDistance() const { return Overhead().CurrentDistance(); }

void CameraController::MoveAroundTarget(Vector3 to, Vector3 baseDir) {
	Current().MoveAroundTarget(to.x, to.y, baseDir);
}

// The same distance at both ends keeps the radius constant. It is the play camera's, even if the
// current camera stands nearer or farther away.
void CameraController::AnimMoveAroundTarget(Vector3 to, float duration, Timing timing, Vector3 baseDir, bool keep) {
	AnimMoveAroundTargetDistance(to, duration, timing, baseDir, keep, PlayDistance(), PlayDistance());
}

void CameraController::AnimMoveAroundTargetWithToDistance(Vector3 to, float duration, Timing timing, Vector3 baseDir,
														  bool keep, float toDistance) {
	AnimMoveAroundTargetDistance(to, duration, timing, baseDir, keep, PlayDistance(), toDistance);
}

void CameraController::AnimMoveAroundTargetToFreeCameraDistance(Vector3 to, float duration, Timing timing,
																Vector3 baseDir, bool keep, float fromDistance) {
	AnimMoveAroundTargetDistance(to, duration, timing, baseDir, keep, fromDistance, PlayDistance());
}

void CameraController::AnimMoveAroundTargetDistance(Vector3 to, float duration, Timing timing, Vector3 baseDir,
													bool keep, float fromDistance, float toDistance) {
	// The values are matched to the fields of Orbit by order alone. Both distances are floats, so
	// if the fields were swapped there, this would still compile and the orbit would run the other
	// way.
	Current().SetPlayMoveAroundCameraAnimation({to.x, to.y, duration, timing, baseDir, fromDistance, toDistance, keep});
}

// The ways back to the play camera.

void CameraController::MoveCameraLastFreeCameraPos(float duration, Timing timing) {
	if (!IsFixed()) return;
	Fixed().ResetPositionToFreeCameraPos(Overhead().LastPositionFromTarget, Overhead().LookAtPos(), duration, timing);
}

void CameraController::MoveCameraToPlayerBackSide(float duration, Timing timing) {
	if (!IsFixed()) return;
	// The reset must come first, because the move reads its destination from the overhead
	// behaviour. False keeps the visible camera where it is, so that it can glide there.
	Overhead().InitCameraPosition(false);
	MoveCameraLastFreeCameraPos(duration, timing);
}

void CameraController::MoveCameraFishingPoisition(float angle, float distance, float offsetY, float duration,
												  Timing timing) {
	if (!IsFixed()) return;
	const SceneObject& angler = *Overhead().AttachedTargetTransform();
	// Starts straight behind the angler and turns about the right-hand axis, so a positive angle
	// lifts the camera. An angle of 30 and a distance of 4 give 2 up and about 3.5 back.
	const Vector3 behind = Quaternion::AngleAxis(angle, angler.Right()) * (-angler.Forward() * distance);
	// The height offset raises the look-at point, and the camera with it, as its place is given
	// relative to that point.
	Fixed().ResetPositionToFreeCameraPos(behind, Overhead().LookAtPos() + Vector3::Up * offsetY, duration, timing);
}

// Effects.

void CameraController::SetCrossFadeReady(float duration, Easing easing) { Fixed().SetCrossFadeReady(duration, easing); }

// Outside mode Fixed a shake is dropped without a warning.
void CameraController::PlayCameraShakeAnimation(CameraShakeAnimationType type, float power, float intensity,
												float duration) {
	if (IsFixed()) Fixed().PlayTemplateAnimation(type, power, intensity, duration);
}

void CameraController::StartTrackPath(CAMERAPATHSETTINGS::Defs pathid, float duration, Timing timing) {
	if (pathid == CAMERAPATHSETTINGS::None) return Log::Warning("Given ID is CAMERAPATHSETTINGS.Defs.None");
	const std::string_view path = TableAccessor::CameraPathSettings()->path(pathid);
	const Ref<SceneObject> track = Assets::LoadNow<SceneObject>(path);
	if (!track) return Log::Error("The camera track could not be loaded. Check the table and the asset: {}", path);
	// The track runs on a copy, so the loaded asset stays unchanged for the next use. The mode
	// isn't checked: the fixed behaviour gets the track even while another one is current.
	Fixed().StartPathTrack(*track->Copy()->Get<CameraTrackSystemContainer>(), duration, timing);
}

void CameraController::SetShadowDistance(float distance) {
	if (IsFixed()) CameraUtil::SetShadowDistance(distance);
}

}
