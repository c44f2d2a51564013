#pragma once

#include "engine/physics/Physics.h"
#include "game/player/camera/CameraBehaviorBase.h"
#include "game/player/camera/CameraModel.h"
#include "game/player/camera/LookAtSmoother.h"

#include <vector>

class Camera;

namespace cam {

// Base of the play camera. It follows an object from a direction given by yaw and pitch, with the
// camera model for the location, and fades objects between the two.
class FreeCameraBehavior : public CameraBehaviorBase {
public:
	explicit FreeCameraBehavior(SceneObject& owner);

	// Switches off all smoothing, for teleports.
	bool LockPosFix = false;
	// The camera's offset from the look-at point.
	Vector3 LastPositionFromTarget;

	void ExternalUpdate(float dt) override;
	void AttachFollowTarget(Ref<SceneObject> target, bool animate = true) override;
	void InitCameraPosition(bool ApplyPosition = true) override;
	void SetPlayMoveAroundCameraAnimation(const Orbit& orbit) override;
	void PreActionSwitchCameraMode() override;
	// Glides back to the default pose, behind the followed object.
	virtual void ResetCameraAnimationSetting();
	// Glides to the steepest view.
	void TopCameraAnimationSetting();
	// Orbits the object by a push of the stick, times the frame's seconds.
	void RotateYawPitch(Vector2 inputVecDt);
	// Objects fade as far as the camera is away now, within the model's limits.
	void UpdateZoomRate();
	// Takes a sample of the followed height between two frames.
	void LookAtLateFixedUpdate();

	float CurrentYaw() const override { return _curYaw; }
	float CurrentPitch() const { return _curPitch; }
	float CurrentDistance() const { return _distance; }
	bool IsAnimating() const override { return _isAnimatingCameraPos; }
	Vector3 OffSet() const { return _lookAtOffset; }
	Vector3 LookAtPos() const;
	Ref<SceneObject> AttachedTargetTransform() const { return _attachTarget; }

	// Sets the model for rooms or the field. Distance and pitch change at the next placement, zoom step or reset.
	void SwitchRoomModel(bool isRoom);
	void SetHotSpringSettings(bool isHotSpring) { SetFlags(CameraModelType::HotSpring, isHotSpring); }
	void SetMineSettings(bool isMine) { SetFlags(CameraModelType::Mine, isMine); }
	const CameraModel& CurrentModel() const;
	CameraModel& FieldCameraModel() { return _fieldModel; }

	// The direction from the look-at point to the camera. Yaw 0 is -z; the pitch raises it.
	static Vector3 CalculateFollowDir(float yaw, float pitch);

protected:
	// Can correct the positions of the look-at point and the camera before they are used.
	virtual void ProcessCameraCollision(Vector3& targetPos, Vector3& targetCamPos) {}

	bool HasFlag(CameraModelType flags) const { return (int(_modelType) & int(flags)) != 0; }
	void SetFlags(CameraModelType flags, bool on);
	void SetFocalLength(const CameraModel& model);
	void TurnTo(float yaw, float pitch);
	// Moves the camera to its offset from the target at once.
	void ApplyPlacement();

	// Each animates a value over the model's ResetCameraTime; false when it has the target value already.
	bool AnimateYawPitch(float yaw, float pitch);
	bool AnimateDistance(float distance) { return Animate(_animDistance, _distance, distance); }
	bool AnimateCollisionDistance(float distance) {
		return Animate(_animCollisionDistance, _collisionDistance, distance);
	}
	void AnimateLookAt();

	SceneObject& _ownerTransform;
	Ref<Camera> _camera;
	Ref<SceneObject> _attachTarget;
	CameraModel _fieldModel{CAMERASETTING::Overhead_Default};
	CameraModel _actionModel{CAMERASETTING::Overhead_Default};

	Vector3 _lookAtOffset;
	Vector3 _followDir = Vector3::Back;
	float _curYaw = 0, _curPitch = 0;
	float _distance = 0;
	float _zoomValue = 1;                                     // share of the model's distance in which objects fade
	float _collisionDistance = 0, _collisionDistanceSide = 0; // metres kept from walls behind and beside the camera

	bool _isAnimatingCameraPos = false;
	util::anim::QVValueAnimFloat _animLookAtRate, _animDistance;

private:
	bool Animate(util::anim::QVValueAnimFloat& animation, float& value, float target);
	void AnimateResetCameraPos(float dt);
	void PushSample();
	void ApplyProjection(const CameraModel& model);
	void CheckCameraIsBrockedByCollider(Vector3 lookAt);
	void ModifyShadowDistance() const;

	CameraModel _roomModel{CAMERASETTING::Overhead_Room};
	CameraModel _mineModel{CAMERASETTING::Overhead_Mine};
	CameraModel _hotSpringModel{CAMERASETTING::Overhead_Default};
	CameraModelType _modelType = CameraModelType::None;

	Vector3 _targetPos; // the look-at point of this frame before smoothing
	LookAtSmoother _smoother;
	Vector3 _preAnimLookAtPos;
	util::anim::QVValueAnimVector2 _animYawPitch;
	util::anim::QVValueAnimFloat _animCollisionDistance;

	std::uint32_t _ditherLayerMask;
	std::vector<Hit> _colliderHits;
	std::vector<Ref<SceneObject>> _objectsInTheWay;
};

}
