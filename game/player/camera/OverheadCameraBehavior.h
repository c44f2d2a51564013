#pragma once

#include "game/player/camera/FreeCameraBehavior.h"

#include <span>

class InputAction;
class InputTouch;

namespace cam {

struct CameraFit;

// The play camera. It looks down on the player from a fixed direction. The player only controls the distance, by a
// zoom level from -1 (near and low) to 1 (far and high).
class OverheadCameraBehavior final : public FreeCameraBehavior {
public:
	// Update changes the distance by one frame's step; Animate starts an animation.
	enum class ProcessedCalc { None, Update, Animate };

	explicit OverheadCameraBehavior(SceneObject& owner);
	~OverheadCameraBehavior() override;

	void ExternalUpdate(float dt) override;
	void OnDisplayInfo() const override;

	// With `animate`, the first sets the camera at once, and the second glides.
	void AttachFollowTarget(Ref<SceneObject> target, bool animate = true) override;
	void AttachFollowPlusOffset(Ref<SceneObject> target, Vector3 offset, bool animate);

	// Placement, at the default or at the present zoom level.
	void InitCameraPosition(bool ApplyPosition = true) override;
	void InitCameraPositionWithoutPinch(bool ApplyPosition);
	void ResetCameraAnimationSetting() override;

	float PinchRate() const { return _pinchRate; }
	void SetPinchRate(float rate) { _pinchRate = rate; }
	void DebugSetResetCount(int count) { _resetCount = count; }

	// Models for field work, fishing and contests. A `rate` below -1 keeps the zoom level.
	void ChangeAnimationFieldToActionModel(CameraModelType type, CAMERASETTING::Defs defs, float rate,
										   Ref<SceneObject> follow, Vector3 offset);
	void ChangeAnimationToActionModelToField(float rate, CameraModelType modelType);
	void DisableActionModel(float rate); // switches off all of them at once, and the mine's too

	// Increases the distance until all points are inside the margins, or reduces it while they are; true when the
	// distance changes. outRate is a share of the picture's height. isStraight: the pitch is kept.
	bool FitTargetsCamera(ProcessedCalc processed, float outRate, bool isStraight, std::span<const Vector3> targets);
	bool CloseUpTargetsCamera(ProcessedCalc processed, float inRate, bool isStraight, std::span<const Vector3> targets);
	// Sets the smallest distance that includes the points, independent of the present one.
	void FitResetted(float outRate, bool isStraight, bool animate, std::span<const Vector3> targets);

private:
	static constexpr int RESET_COUNT = 1;

	struct PinchedValues {
		float distance, pitch, collisionDistance;
	};

	PinchedValues GetPinchedValues(const CameraModel& model) const;
	void TakePinchedValues();
	bool IsEnablePinch() const;
	void OnTouchPinched(InputTouch& touch);
	void OnPinched(float pinchValue);
	float CalcPinchRate(float step) const;
	void JudgeResetPinch(const InputTouch& touch);
	void ResetPinch();
	void ResetPinchRate();
	void AnimateSlider(float fromRate);
	void UpdateSlider();
	void UpdateLookInput();

	void GlideToModel(const CameraModel& model, float rate);
	void ProcessCameraCollision(Vector3& targetPos, Vector3& targetCamPos) override;
	Vector3 KeepOffWalls(Vector3 lookAt) const;

	CameraFit FitFrom(Vector3 position, Vector3 direction, float distance) const;
	void MoveToFit(ProcessedCalc processed, bool isStraight, float distance);
	float CalcPitchByDistance(float distance) const;

	Ref<InputAction> _cameraInputAction, _topCameraAction;
	std::uint32_t CameraCollisionLayer;

	Vector3 _followOffset;
	bool _followingAction = false;        // the action model follows another object than the player
	bool _isChangingActionCamera = false; // an animation to or from an action model is playing

	float _pinchRate = 0;
	float _pinchSpaceTime = 0;       // seconds since the zoom level changed
	float _resettingElapsedTime = 0; // seconds since the last two-finger tap
	int _resettingCount = 0;
	int _resetCount = RESET_COUNT;
	bool _isPinched = false; // a pinch has zoomed and hasn't ended yet
	bool _isResettingPinch = false;
	util::anim::QVValueAnimFloat _animReset; // animates the slider's knob
};

}
