#pragma once

#include "game/player/camera/CameraBehaviorBase.h"

namespace cam {

class CameraTrackSystemContainer;

// The camera of scenes and menus. It doesn't move by itself, but can be set to a pose, and can glide, follow, orbit,
// shake or move along a track. Setting a pose or starting a move is a cut, which starts a prepared cross-fade.
class FixedCameraBehavior final : public CameraBehaviorBase {
public:
	explicit FixedCameraBehavior(SceneObject& owner) : _owner(owner) {}

	// The last look-at point, from which an orbit starts to turn.
	Vector3 PrevTargetPosition;

	void ExternalUpdate(float dt) override;
	// Ignores shakes and tracks.
	bool IsAnimating() const override;
	void PreActionSwitchCameraMode() override;
	void ResetState();

	// While following, the offset from the object and the angles stay the same.
	void AttachFollowTarget(Ref<SceneObject> target, bool animate = true) override;
	void AttachFollowTarget(Ref<SceneObject> target, Vector3 relativePosition);
	void AttachPlayer();

	// Poses. With a duration of 0 or less, they are set at once. Angles turn in the shorter direction.
	void LookAt(Vector3 pos);
	void SetPosition(Vector3 position) override;
	void SetRotate(Vector3 angles) override;
	void PlayMoveAnim(Vector3 from, Vector3 to, float duration, Timing timing) override;
	void PlayRotateAnim(Vector3 from, Vector3 to, float duration, Timing timing) override;
	void PlayPositionRotateAnim(Vector3 fromPos, Vector3 toPos, Vector3 fromAng, Vector3 toAng, float duration,
								Timing timing) override;
	void AnimFov(float destination, float duration, Timing timing) override;
	// Glides to lookAtPos + followVec, looking at lookAtPos.
	void ResetPositionToFreeCameraPos(Vector3 followVec, Vector3 lookAtPos, float duration, Timing timing);

	// Orbits around the followed object; without one, it does nothing. A distance of -1 is the play camera's usual one.
	void MoveAroundTarget(float yaw, float pitch, Vector3 baseDir) override;
	void SetPlayMoveAroundCameraAnimation(const Orbit& orbit) override;

	// `power` is in metres or degrees, `intensity` in swings a second; a duration of -1 never ends.
	void PlayTemplateAnimation(CameraShakeAnimationType type, float power, float intensity, float duration);
	// Captures a picture of the view, which fades out after the next cut.
	void SetCrossFadeReady(float duration, Easing easing);
	// The track's object is destroyed when the track ends or another movement starts.
	void StartPathTrack(CameraTrackSystemContainer& track, float duration, Timing timing);

private:
	enum class State { Default, PosRotateAnim, Follow, TemplateAnim, FreeCamAnim, TrackPath };

	struct SinAnimator {
		CameraShakeAnimationType AnimType{};
		float amp = 0;
		float freq = 0; // frequency in radians a second
		float animTime = 0;
		float time = 0;
		bool active = false;

		float UpdateAnim(float dt);
	};

	void ChangeState(State state);
	void StartMove(Vector3 from, Vector3 to, float duration, Timing timing);
	void StartTurn(Vector3 from, Vector3 to, float duration, Timing timing);
	void UpdatePose(float dt);
	void UpdateOrbit(float dt);
	void UpdateShake(float dt);
	void UpdateTrack(float dt);
	void OnEndNode();
	void StartCrossFade();
	void UpdateCrossFade();

	SceneObject& _owner;
	State _state = State::Default;
	Channel<Vector3> _currentAnimForPos, _currentAnimForAngle, _currentAnimLookAtPos;
	Channel<float> _currentAnimDistance, _currentAnimFov;

	Ref<SceneObject> _attachedObject;
	Vector3 _targetOffset;     // from the followed object to the look-at point
	Vector3 _relativePosition; // from the followed object to the camera

	bool _isAnimatingCameraPos = false; // an orbit is playing
	float _curYaw = 0, _curPitch = 0;
	Vector3 _followDir;
	bool _isKeepLookAt = false;

	SinAnimator _shakeAnimator;
	Vector3 _animOffset; // the shake's centre, or the orbit's initial one
	Vector3 _animDelta;  // the shake's axis

	Ref<CameraTrackSystemContainer> _trackContainer;
	Channel<float> _progressAnim;
	float _trackProgress = 0;

	bool _nextPlayIsNeedFade = false, _crossFadeStart = false;
	float _crossFadeDuration = 0;
	Easing _crossFadeEasing = Easing::Linear;
};

}
