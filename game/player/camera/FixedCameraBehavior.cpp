/*
 * Drives the scripted camera as a state machine: a public call sets a pose or starts channels and
 * picks a state, and ExternalUpdate advances what that state needs. ChangeState is the usual gate
 * between movements: it ends a running track and drops the followed object unless the new state is
 * Follow. Orbits bypass it because they need that object, so a target has to be attached before
 * one starts. Cuts share one cross-fade flag, which SetCrossFadeReady sets and the next cut uses
 * up.
 */
#include "game/player/camera/FixedCameraBehavior.h"

#include "engine/picture/Camera.h"
#include "engine/world/SceneObject.h"
#include "game/event/talk/BustUpFade.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerManager.h"
#include "game/player/camera/CameraTrackSystemContainer.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIPauseUtil.h"
#include "masterdata/CameraSetting.h"

namespace cam {

namespace {

const CAMERASETTING& UsualSetting() { return TableAccessor::CameraSetting()->Item(CAMERASETTING::Overhead_Default); }

BustUpFade& CrossFade() { return *UIManager::Instance()->UIPauseUtil()->Fade; }

// Relies on the position shakes standing before the angle shakes in the enum, as does the table of
// axes in PlayTemplateAnimation.
bool MovesPosition(CameraShakeAnimationType type) { return type <= CameraShakeAnimationType::ShakePosForward; }

}

void FixedCameraBehavior::ExternalUpdate(float dt) {
	switch (_state) {
	case State::Default:
		break;
	case State::PosRotateAnim:
		UpdatePose(dt);
		break;
	case State::Follow:
		if (_attachedObject) _owner.SetPosition(_attachedObject->Position() + _relativePosition);
		break;
	case State::TemplateAnim:
		UpdateShake(dt);
		break;
	case State::FreeCamAnim:
		UpdateOrbit(dt);
		break;
	case State::TrackPath:
		UpdateTrack(dt);
		break;
	}
	UpdateCrossFade();
}

bool FixedCameraBehavior::IsAnimating() const {
	return _currentAnimForPos.IsActive() || _currentAnimForAngle.IsActive() || _currentAnimLookAtPos.IsActive() ||
		   _currentAnimDistance.IsActive() || _currentAnimFov.IsActive();
}

void FixedCameraBehavior::PreActionSwitchCameraMode() {
	for (auto* channel : {&_currentAnimForPos, &_currentAnimForAngle, &_currentAnimLookAtPos}) channel->Stop();
	_currentAnimDistance.Stop();
	// Nobody would advance a running cross-fade any more, and its picture would stay over the game.
	if (std::exchange(_crossFadeStart, false)) CrossFade().Hide();
}

void FixedCameraBehavior::ResetState() {
	_attachedObject = nullptr;
	PrevTargetPosition = Vector3::Zero;
	_state = State::Default;
}

void FixedCameraBehavior::ChangeState(State state) {
	// Comes first, because ending a track still moves the camera and would otherwise override the
	// pose that the new movement sets.
	OnEndNode();
	// Only an orbit advances its distance: left running, it would keep scripts waiting for ever.
	_currentAnimDistance.Stop();
	_state = state;
	if (state != State::Follow) {
		_attachedObject = nullptr;
		_relativePosition = Vector3::Zero;
	}
	// StartMove and StartTurn start their channels before they set the first pose, which leads
	// here, so stopping the channels would cancel the new animation.
	if (state == State::PosRotateAnim) return;
	for (auto* channel : {&_currentAnimForPos, &_currentAnimForAngle, &_currentAnimLookAtPos}) channel->Stop();
}

// Following.

void FixedCameraBehavior::AttachFollowTarget(Ref<SceneObject> target, bool animate) {
	// Keeps the old look-at point, so that an orbit around the new target can turn the view from
	// there.
	if (_attachedObject) PrevTargetPosition = _attachedObject->Position() + _targetOffset;
	_attachedObject = target;
	if (animate) ChangeState(State::Follow);
	_relativePosition = _owner.Position() - target->Position();
	_targetOffset = Vector3::Zero;
}

void FixedCameraBehavior::AttachFollowTarget(Ref<SceneObject> target, Vector3 relativePosition) {
	AttachFollowTarget(target, true);
	_relativePosition = relativePosition;
}

void FixedCameraBehavior::AttachPlayer() {
	AttachFollowTarget(PlayerManager::Instance()->PlayerObject(), true);
	// Has to follow the attach, which resets the offset to zero.
	_targetOffset = Vector3::Up * UsualSetting().Height;
}

// Poses.

void FixedCameraBehavior::LookAt(Vector3 pos) {
	// Leaves the state alone, unlike SetPosition and SetRotate, so MoveAroundTarget can end with
	// it and keep its target.
	_owner.LookAt(pos);
	StartCrossFade();
}

void FixedCameraBehavior::SetPosition(Vector3 position) {
	ChangeState(State::PosRotateAnim);
	_owner.SetPosition(position);
	StartCrossFade();
}

void FixedCameraBehavior::SetRotate(Vector3 angles) {
	ChangeState(State::PosRotateAnim);
	_owner.SetEulerAngles(angles);
	StartCrossFade();
}

void FixedCameraBehavior::StartMove(Vector3 from, Vector3 to, float duration, Timing timing) {
	if (duration > 0) _currentAnimForPos.Start(from, to, duration, timing);
	SetPosition(duration > 0 ? from : to);
}

void FixedCameraBehavior::StartTurn(Vector3 from, Vector3 to, float duration, Timing timing) {
	// The channel interpolates plain numbers, so a turn from 350 to 10 has to end at 370 to cover
	// 20 degrees instead of 340.
	const Vector3 end = {ShortWayRound(from.x, to.x), ShortWayRound(from.y, to.y), ShortWayRound(from.z, to.z)};
	if (duration > 0) _currentAnimForAngle.Start(from, end, duration, timing);
	SetRotate(duration > 0 ? from : end);
}

void FixedCameraBehavior::PlayMoveAnim(Vector3 from, Vector3 to, float duration, Timing timing) {
	_currentAnimForAngle.Stop();
	_currentAnimForPos.Stop();
	StartMove(from, to, duration, timing);
}

void FixedCameraBehavior::PlayRotateAnim(Vector3 from, Vector3 to, float duration, Timing timing) {
	_currentAnimForAngle.Stop();
	_currentAnimForPos.Stop();
	StartTurn(from, to, duration, timing);
}

void FixedCameraBehavior::PlayPositionRotateAnim(Vector3 fromPos, Vector3 toPos, Vector3 fromAng, Vector3 toAng,
												 float duration, Timing timing) {
	PlayMoveAnim(fromPos, toPos, duration, timing);
	// Not PlayRotateAnim, which would stop the move just started. Both steps are cuts, but the
	// first uses up the prepared cross-fade.
	StartTurn(fromAng, toAng, duration, timing);
}

void FixedCameraBehavior::AnimFov(float destination, float duration, Timing timing) {
	float& fieldOfView = _owner.Get<Camera>()->fieldOfView;
	_currentAnimFov.Stop();
	if (duration <= 0) {
		fieldOfView = destination;
		return;
	}
	_currentAnimFov.Start(fieldOfView, destination, duration, timing);
	// Only UpdatePose advances this channel. The new state ends a follow, while a move already
	// playing carries on beside the zoom.
	ChangeState(State::PosRotateAnim);
}

// The gaze starts straight ahead at the final distance, so that the view turns smoothly.
void FixedCameraBehavior::ResetPositionToFreeCameraPos(Vector3 followVec, Vector3 lookAtPos, float duration,
													   Timing timing) {
	const Vector3 from = _owner.Position();
	_currentAnimLookAtPos.Start(from + _owner.Forward() * followVec.Length(), lookAtPos, Max(duration, 0.0f), timing);
	_currentAnimForPos.Stop();
	StartMove(from, lookAtPos + followVec, duration, timing);
	// Without a duration there is no look-at animation to play, so the view is turned here, after
	// StartMove has put the camera in place.
	if (duration <= 0) _owner.LookAt(lookAtPos);
}

void FixedCameraBehavior::UpdatePose(float dt) {
	Vector3 value;
	// The position comes first because LookAt turns the camera from where it stands; a playing
	// look-at point wins over the angles.
	if (_currentAnimForPos.Update(dt, value)) _owner.SetPosition(value);
	if (_currentAnimForAngle.Update(dt, value)) _owner.SetEulerAngles(value);
	if (_currentAnimLookAtPos.Update(dt, value)) _owner.LookAt(value);
	if (float degrees; _currentAnimFov.Update(dt, degrees)) _owner.Get<Camera>()->fieldOfView = degrees;
}

// Orbits.

void FixedCameraBehavior::MoveAroundTarget(float yaw, float pitch, Vector3 baseDir) {
	if (!_attachedObject) return;
	if (baseDir == Vector3::Zero) baseDir = _attachedObject->Forward();
	const Vector3 centre = _attachedObject->Position() + _targetOffset;
	_relativePosition = Yawed(Pitched(-baseDir, pitch), yaw) * _relativePosition.Length();
	_owner.SetPosition(centre + _relativePosition);
	LookAt(centre);
}

void FixedCameraBehavior::SetPlayMoveAroundCameraAnimation(const Orbit& orbit) {
	if (!_attachedObject) return;
	const Vector3 baseDir = orbit.baseDir == Vector3::Zero ? _attachedObject->Forward() : orbit.baseDir;
	const Vector3 centre = _attachedObject->Position() + _targetOffset;
	_followDir = (_owner.Position() - centre).Normalized();
	// Yaw is counted from the point behind baseDir, so a camera right behind has 0. Pitch takes
	// its sign from the height: positive above the centre, negative below.
	_curYaw = SignedAngle(-baseDir.Flat(), _followDir.Flat(), Vector3::Up);
	_curPitch = std::copysign(Angle(_followDir.Flat(), _followDir), _followDir.y);
	if (PrevTargetPosition == Vector3::Zero) PrevTargetPosition = centre;

	const Vector3 endAngles = {ShortWayRound(_curYaw, orbit.yaw), orbit.pitch, 0};
	_currentAnimLookAtPos.Start(PrevTargetPosition, centre, orbit.duration, orbit.timing);
	_currentAnimForAngle.Start({_curYaw, _curPitch, 0}, endAngles, orbit.duration, orbit.timing);
	_currentAnimDistance.Start(orbit.fromDistance, orbit.toDistance, orbit.duration, orbit.timing);
	_animOffset = centre;
	_isKeepLookAt = orbit.keepLookAtPosition;
	_isAnimatingCameraPos = true;
	// Set directly, since ChangeState would drop the object and stop the channels started above.
	_state = State::FreeCamAnim;
	StartCrossFade();
}

void FixedCameraBehavior::UpdateOrbit(float dt) {
	if (!_isAnimatingCameraPos) return;
	Vector3 angles, lookAt;
	float distance;
	// The results aren't tested: with a duration of 0 the channels yield their targets without
	// playing, and this one update puts the camera at the end.
	_currentAnimForAngle.Update(dt, angles);
	_currentAnimLookAtPos.Update(dt, lookAt);
	_currentAnimDistance.Update(dt, distance);
	// Turns by the step since the last update: a yaw going from 30 to 34 turns the direction by 4
	// degrees.
	_followDir = Pitched(Yawed(_followDir, angles.x - _curYaw), angles.y - _curPitch);
	_curYaw = angles.x;
	_curPitch = angles.y;
	_isAnimatingCameraPos = _currentAnimForAngle.IsActive();

	const bool follows = !_isKeepLookAt && _attachedObject;
	const Vector3 centre = follows ? _attachedObject->Position() + _targetOffset : _animOffset;
	// The -1 is tested after interpolation, so the usual distance holds throughout when both ends
	// of the orbit are -1.
	_owner.SetPosition(centre + _followDir * (distance == -1 ? UsualSetting().Distance : distance));
	_owner.LookAt(lookAt);
}

// Shakes.

void FixedCameraBehavior::PlayTemplateAnimation(CameraShakeAnimationType type, float power, float intensity,
												float duration) {
	// Indexed by the type: the camera's own axes for positions, then unit vectors that pick pitch,
	// yaw or roll in the Euler angles.
	const Vector3 axes[] = {_owner.Up(), _owner.Right(), _owner.Forward(), {1, 0, 0}, {0, 1, 0}, {0, 0, 1}};
	if (std::size_t(type) >= std::size(axes)) return;
	_animDelta = axes[std::size_t(type)];
	_animOffset = MovesPosition(type) ? _owner.LocalPosition() : _owner.LocalEulerAngles();
	_shakeAnimator = {.AnimType = type, .amp = power, .freq = 2 * Pi * intensity, .animTime = duration, .active = true};
	ChangeState(State::TemplateAnim);
}

// With a power of 0.5 and an intensity of 2, the swing peaks after 0.125 seconds: sin(pi / 2) *
// 0.5 = 0.5. Once the time has run out, the following updates return 0, which puts the camera back
// at the shake's centre.
float FixedCameraBehavior::SinAnimator::UpdateAnim(float dt) {
	if (!active) return 0;
	time += dt;
	active = animTime == -1 || time <= animTime;
	return std::sin(time * freq) * amp;
}

void FixedCameraBehavior::UpdateShake(float dt) {
	const Vector3 value = _animOffset + _animDelta * _shakeAnimator.UpdateAnim(dt);
	if (MovesPosition(_shakeAnimator.AnimType)) {
		_owner.SetLocalPosition(value);
	} else {
		_owner.SetEulerAngles(value);
	}
}

// Tracks.

void FixedCameraBehavior::StartPathTrack(CameraTrackSystemContainer& track, float duration, Timing timing) {
	ChangeState(State::TrackPath);
	// A path without length leaves no track behind, and UpdateTrack then does nothing.
	if (!track.SetUpAnimationData(_owner.LocalEulerAngles())) return track.Host().Destroy();
	_trackContainer = &track;
	_trackProgress = 0;
	_progressAnim.Start(0, 1, Max(duration, 0.0f), timing);
}

void FixedCameraBehavior::UpdateTrack(float dt) {
	if (!_trackContainer) return;
	_progressAnim.Update(dt, _trackProgress);
	const auto [position, angles] = _trackContainer->PoseAt(_trackProgress);
	_owner.SetPose(position, Quaternion::Euler(angles));
	if (_trackProgress >= 1) OnEndNode();
}

void FixedCameraBehavior::OnEndNode() {
	if (!_trackContainer) return;
	_progressAnim.Stop();
	// Also runs when another movement interrupts the track: stopped in the second of three
	// segments, the camera jumps to the end of the second.
	_owner.SetPosition(_trackContainer->NextWayPoint(_trackProgress));
	std::exchange(_trackContainer, nullptr)->Host().Destroy();
}

// Cross-fades.

void FixedCameraBehavior::SetCrossFadeReady(float duration, Easing easing) {
	_crossFadeDuration = duration;
	_crossFadeEasing = easing;
	_nextPlayIsNeedFade = true;
	// Keeps UpdateCrossFade from hiding the new picture when an earlier fade is over.
	_crossFadeStart = false;
	UIManager::Instance()->UIPauseUtil()->CrossFadeScreenShot(UIPauseUtil::PauseType::Option);
}

void FixedCameraBehavior::StartCrossFade() {
	if (!std::exchange(_nextPlayIsNeedFade, false)) return;
	_crossFadeStart = true;
	CrossFade().FadeOutSync();
	CrossFade().FadeIn(_crossFadeDuration, _crossFadeEasing);
}

// The pause screen, which owns the picture, advances its fade.
void FixedCameraBehavior::UpdateCrossFade() {
	if (!_crossFadeStart || !CrossFade().FadeEnd()) return;
	_crossFadeStart = false;
	CrossFade().Hide();
}

}
