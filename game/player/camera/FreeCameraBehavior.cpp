/*
 * Moves the play camera around a followed object. The pose comes from a look-at point, a direction
 * and a distance: InitCameraPosition sets them from the current model, input and animations change
 * them, and ExternalUpdate turns them into a position and a view. The order within an update
 * matters: animations run first, then the target is sampled and smoothed, then the camera is
 * placed. The model is looked up from the flags at each use, so new flags count at once, but
 * distance and angles stay until they are set or animated.
 */
#include "game/player/camera/FreeCameraBehavior.h"

#include "engine/base/Time.h"
#include "engine/physics/Rigidbody.h"
#include "engine/picture/Camera.h"
#include "engine/world/SceneObject.h"
#include "game/environment/scenery/ObjectDitherManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/camera/CameraManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIPauseUtil.h"
#include "masterdata/OptionDefaultParam.h"

namespace cam {

namespace {
constexpr ValueAnimMode glide = ValueAnimMode::ModeDown3;
constexpr float ditherReach = 1; // metres beyond the model's distance in which things still fade
}

FreeCameraBehavior::FreeCameraBehavior(SceneObject& owner)
	: _ownerTransform(owner), _camera(owner.Get<Camera>()), _ditherLayerMask(Layers::Mask({"DitherTargetObject"})) {
	_colliderHits.reserve(16);
	_objectsInTheWay.reserve(16);
}

Vector3 FreeCameraBehavior::CalculateFollowDir(float yaw, float pitch) {
	// Yaw 0 and pitch 0 give Vector3::Back, so a yaw equal to the object's own puts the camera
	// behind it.
	return Pitched(Yawed(Vector3::Back, yaw), pitch);
}

Vector3 FreeCameraBehavior::LookAtPos() const { return _attachTarget->Position() + _lookAtOffset; }

// Models.

const CameraModel& FreeCameraBehavior::CurrentModel() const {
	using enum CameraModelType;
	// The first match wins: Room with HotSpring gives the hot spring model, Room with Fishing the
	// room model. Field is never tested, since its model is the fallback.
	if (HasFlag(HotSpring)) return _hotSpringModel;
	if (HasFlag(Tournament)) return _actionModel;
	if (HasFlag(Room)) return _roomModel;
	if (HasFlag(Crop | Fishing)) return _actionModel;
	return HasFlag(Mine) ? _mineModel : _fieldModel;
}

void FreeCameraBehavior::SetFlags(CameraModelType flags, bool on) {
	_modelType = CameraModelType(on ? int(_modelType) | int(flags) : int(_modelType) & ~int(flags));
}

void FreeCameraBehavior::SwitchRoomModel(bool isRoom) {
	// Swaps Room and Field and leaves the other flags: Field with Mine (65) becomes Room with Mine
	// (66).
	SetFlags(CameraModelType::Room, isRoom);
	SetFlags(CameraModelType::Field, !isRoom);
}

void FreeCameraBehavior::SetFocalLength(const CameraModel& model) {
	if (_camera) _camera->depthOfField.focalLength = model.DofFocalLength;
}

// Placement.

void FreeCameraBehavior::AttachFollowTarget(Ref<SceneObject> target, bool animate) {
	_attachTarget = target;
	if (animate) InitCameraPosition(true);
}

void FreeCameraBehavior::InitCameraPosition(bool ApplyPosition) {
	const CameraModel& model = CurrentModel();
	_lookAtOffset = Vector3::Up * model.Height;
	_distance = model.Distance;
	_zoomValue = 1;
	_collisionDistance = model.CollisionDistance;
	_collisionDistanceSide = model.CollisionDistanceSide;
	TurnTo(WrapYaw(model.IniYawAngle), model.IniPitchAngle);
	SetFocalLength(_fieldModel);
	ApplyProjection(model);
	// Old samples would drag the view back to where the target was before.
	_smoother.Clear();
	LastPositionFromTarget = _followDir * _distance;
	if (ApplyPosition) ApplyPlacement();
}

void FreeCameraBehavior::TurnTo(float yaw, float pitch) {
	_curYaw = yaw;
	_curPitch = pitch;
	_followDir = CalculateFollowDir(yaw, pitch);
}

void FreeCameraBehavior::ApplyProjection(const CameraModel& model) {
	if (!_camera) return;
	_camera->near = model.Near;
	_camera->far = model.Far;
	_camera->orthographic = model.IsOrthographic;
	if (model.FovOrSize != 0)
		(model.IsOrthographic ? _camera->orthographicSize : _camera->fieldOfView) = model.FovOrSize;
}

void FreeCameraBehavior::ApplyPlacement() {
	if (!_attachTarget) return;
	// Set before the update, which returns at once during a pause and then leaves this pose
	// standing. The step of 0 advances no animation.
	_ownerTransform.SetPosition(LookAtPos() + LastPositionFromTarget);
	_ownerTransform.LookAt(LookAtPos());
	ExternalUpdate(0);
}

// The frame.

void FreeCameraBehavior::ExternalUpdate(float dt) {
	if (!_attachTarget || UIManager::Instance()->UIPauseUtil()->IsPause()) return;
	_targetPos = LookAtPos();
	// Has to precede the sampling, as it can replace _targetPos and change the direction and
	// distance used below.
	if (_isAnimatingCameraPos) AnimateResetCameraPos(dt);

	PushSample();
	Vector3 lookAt = LockPosFix ? _targetPos : _smoother.GetPos();
	CheckCameraIsBrockedByCollider(lookAt);
	ModifyShadowDistance();

	LastPositionFromTarget = _followDir * _distance;
	Vector3 cameraPos = lookAt + LastPositionFromTarget;
	ProcessCameraCollision(lookAt, cameraPos);
	_ownerTransform.SetLocalPosition(cameraPos);
	// Comes after the position is set, so it tilts the view alone: a smoothed height of 1 and a
	// newest one of 1.4 give 1.2.
	if (!_smoother.IsEmpty()) lookAt.y = Lerp(lookAt.y, _smoother.NewestHeight(), 0.5f);
	_ownerTransform.LookAt(lookAt);

	const CameraModel& model = CurrentModel();
	if (_camera) _camera->depthOfField.focusDistance = model.TraceFocusDistance ? _distance : model.DofFocusDistance;
}

void FreeCameraBehavior::PushSample() {
	if (!LockPosFix) _smoother.BlendTargetPosY(_targetPos, Time::Delta(), CameraManager::Instance()->HeightBlend);
}

// The object itself only follows its body in the next frame.
void FreeCameraBehavior::LookAtLateFixedUpdate() {
	_targetPos = LookAtPos();
	if (const Ref<Rigidbody> body = _attachTarget->Get<Rigidbody>())
		_targetPos.y = body->Position().y + _lookAtOffset.y;
	PushSample();
}

void FreeCameraBehavior::CheckCameraIsBrockedByCollider(Vector3 lookAt) {
	// A model distance of 4 at a zoom value of 1.5 gives a ray of 7 metres from the look-at point
	// towards the camera.
	const float length = CurrentModel().Distance * _zoomValue + ditherReach;
	Physics::RaycastAll(_colliderHits, lookAt, _followDir, length, _ditherLayerMask, Physics::Triggers);
	_objectsInTheWay.clear();
	for (const Hit& hit : _colliderHits) _objectsInTheWay.push_back(hit.object);
	if (ObjectDitherManager::ExistsInstance()) ObjectDitherManager::Instance()->AddCameraDitherTarget(_objectsInTheWay);
}

void FreeCameraBehavior::UpdateZoomRate() {
	const CameraModel& model = CurrentModel();
	// A ratio of distances, so the largest zoom rate gives the lower limit: with rates of 2 and
	// 0.5 the value stays between 0.5 and 2, and a quarter of the model's distance counts as 0.5.
	_zoomValue = Clamp(_distance / model.Distance, 1 / model.ZoomMaxRate, 1 / model.ZoomMinRate);
}

void FreeCameraBehavior::ModifyShadowDistance() const {
	const CameraModel& model = CurrentModel();
	const float farness = InverseLerp(model.DistanceMin, model.DistanceMax, _distance);
	CameraUtil::SetShadowDistance(Lerp(model.ShadowDistanceMin, model.ShadowDistanceMax, farness));
}

// Animations.

bool FreeCameraBehavior::AnimateYawPitch(float yaw, float pitch) {
	_animYawPitch.Stop();
	if (Approximately(yaw, _curYaw) && Approximately(pitch, _curPitch)) return false;
	_isAnimatingCameraPos = true;
	Vector2 first;
	_animYawPitch.Start({_curYaw, _curPitch}, {yaw, pitch}, CurrentModel().ResetCameraTime, first, glide);
	return true;
}

bool FreeCameraBehavior::Animate(util::anim::QVValueAnimFloat& animation, float& value, float target) {
	animation.Stop();
	if (Approximately(value, target)) return false;
	_isAnimatingCameraPos = true;
	animation.Start(value, target, CurrentModel().ResetCameraTime, value, glide);
	return true;
}

void FreeCameraBehavior::AnimateLookAt() {
	// The look-at point last used, so the blend starts from there even if the target has changed
	// since.
	_preAnimLookAtPos = _targetPos;
	_isAnimatingCameraPos = true;
	float first;
	_animLookAtRate.Start(0, 1, CurrentModel().ResetCameraTime, first, glide);
}

void FreeCameraBehavior::ResetCameraAnimationSetting() {
	const CameraModel& model = CurrentModel();
	AnimateYawPitch(ShortWayRound(_curYaw, _attachTarget->EulerAngles().y), model.IniPitchAngle);
	AnimateDistance(model.Distance);
	AnimateCollisionDistance(model.CollisionDistance);
	_collisionDistanceSide = model.CollisionDistanceSide;
}

void FreeCameraBehavior::TopCameraAnimationSetting() { AnimateYawPitch(_curYaw, CurrentModel().PitchMax); }

// The limits of the yaw lie on either side of 0.
void FreeCameraBehavior::RotateYawPitch(Vector2 inputVecDt) {
	const CameraModel& model = CurrentModel();
	const OPTIONDEFAULTPARAM& options = TableAccessor::OptionDefaultParam()->Item(OPTIONDEFAULTPARAM::DefaultSetting);
	const float speed = Lerp(options.zoom_cam_speed_min_rate, options.zoom_cam_speed_max_rate, 0.4f);
	const float yaw = WrapYaw(_curYaw + speed * inputVecDt.x * model.YawSpeed);
	const float pitch = _curPitch + speed * inputVecDt.y * model.PitchSpeed;
	// With limits of 30 and -30, the latter stored as 330, a yaw of 320 becomes 330 and one of 40
	// becomes 30. Limits of 180 and -180 leave the yaw free.
	TurnTo(WrapYaw(yaw > 180 ? Max(yaw, model.YawMin) : Min(yaw, model.YawMax)),
		   Clamp(pitch, model.PitchMin, model.PitchMax));
}

// Of an orbit, the play camera takes only the angles and their timing.
void FreeCameraBehavior::SetPlayMoveAroundCameraAnimation(const Orbit& orbit) {
	const auto* mode = std::get_if<ValueAnimMode>(&orbit.timing);
	if (!mode) return DebugWarningNoImplements("EasingSetPlayMoveAroundCameraAnimation");
	if (!_attachTarget) return;
	_isAnimatingCameraPos = true;
	// The orbit's yaw counts from the target's heading, while its pitch is absolute.
	const float yaw = ShortWayRound(_curYaw, _attachTarget->EulerAngles().y + orbit.yaw);
	Vector2 first;
	_animYawPitch.Start({_curYaw, _curPitch}, {yaw, orbit.pitch}, orbit.duration, first, *mode);
}

void FreeCameraBehavior::AnimateResetCameraPos(float dt) {
	bool plays = false;
	if (Vector2 angles; _animYawPitch.Update(dt, angles)) {
		// An animation from 350 to 370 passes 365, which is stored as 5.
		TurnTo(WrapYaw(angles.x), angles.y);
		plays = true;
	}
	if (float rate; _animLookAtRate.Update(dt, rate)) {
		// _targetPos was read anew in this update, so the blend also ends on a target that moves.
		_targetPos = LerpUnclamped(_preAnimLookAtPos, _targetPos, rate);
		plays = true;
	}
	// These two write straight into the members, so an idle animation is kept from running. The
	// ones above fill a local that is used only when Update returns true.
	if (_animDistance.IsActive()) plays |= _animDistance.Update(dt, _distance);
	if (_animCollisionDistance.IsActive()) plays |= _animCollisionDistance.Update(dt, _collisionDistance);
	_isAnimatingCameraPos = plays;
}

void FreeCameraBehavior::PreActionSwitchCameraMode() {
	_isAnimatingCameraPos = false;
	_animYawPitch.Stop();
	_animLookAtRate.Stop();
	_animDistance.Stop();
	_animCollisionDistance.Stop();
	ModifyShadowDistance();
}

}
