#pragma once

#include "game/player/camera/CameraBehaviorBase.h"

namespace cam {

class CameraTrackSystemContainer;

// The camera of scenes and menus. It stands still until it is told to take a pose, glide, follow, orbit,
// shake or run along a track. Taking a pose and starting a move are cuts, at which an armed cross-fade begins.
class FixedCameraBehavior final : public CameraBehaviorBase {
public:
	explicit FixedCameraBehavior(SceneObject& owner) : _owner(owner) {}

	// Where the camera looked last; an orbit's gaze glides on from there.
	Vector3 PrevTargetPosition;

	void ExternalUpdate(float dt) override;
	// Shakes and tracks don't count.
	bool IsAnimating() const override;
	void PreActionSwitchCameraMode() override;
	void ResetState();

	// Following keeps the camera's offset from the object, and its angles.
	void AttachFollowTarget(Ref<SceneObject> target, bool animate = true) override;
	void AttachFollowTarget(Ref<SceneObject> target, Vector3 relativePosition);
	void AttachPlayer();

	// Poses. A duration of 0 or less sets the end at once; angles turn the short way round.
	void LookAt(Vector3 pos);
	void SetPosition(Vector3 position) override;
	void SetRotate(Vector3 angles) override;
	void PlayMoveAnim(Vector3 from, Vector3 to, float duration, Timing timing) override;
	void PlayRotateAnim(Vector3 from, Vector3 to, float duration, Timing timing) override;
	void PlayPositionRotateAnim(Vector3 fromPos, Vector3 toPos, Vector3 fromAng, Vector3 toAng, float duration,
								Timing timing) override;
	void AnimFov(float destination, float duration, Timing timing) override;
	// Glides until it looks at lookAtPos from lookAtPos + followVec.
	void ResetPositionToFreeCameraPos(Vector3 followVec, Vector3 lookAtPos, float duration, Timing timing);

	// Round the followed object; without one nothing happens. A distance of -1 is the play camera's usual one.
	void MoveAroundTarget(float yaw, float pitch, Vector3 baseDir) override;
	void SetPlayMoveAroundCameraAnimation(const Orbit& orbit) override;

	// Power is metres or degrees, intensity swings a second; a duration of -1 never ends.
	void PlayTemplateAnimation(CameraShakeAnimationType type, float power, float intensity, float duration);
	// Keeps a picture of the view, which fades away over the next cut.
	void SetCrossFadeReady(float duration, Easing easing);
	// The track's object is destroyed when it has been played, or other camera work cuts it short.
	void StartPathTrack(CameraTrackSystemContainer& track, float duration, Timing timing);

private:
	enum class State { Default, PosRotateAnim, Follow, TemplateAnim, FreeCamAnim, TrackPath };

	struct SinAnimator {
		CameraShakeAnimationType AnimType{};
		float amp = 0;
		float freq = 0; // radians a second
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

	bool _isAnimatingCameraPos = false; // an orbit is under way
	float _curYaw = 0, _curPitch = 0;
	Vector3 _followDir;
	bool _isKeepLookAt = false;

	SinAnimator _shakeAnimator;
	Vector3 _animOffset; // the shake's rest, or the orbit's first centre
	Vector3 _animDelta;  // the shake's axis

	Ref<CameraTrackSystemContainer> _trackContainer;
	Channel<float> _progressAnim;
	float _trackProgress = 0;

	bool _nextPlayIsNeedFade = false, _crossFadeStart = false;
	float _crossFadeDuration = 0;
	Easing _crossFadeEasing = Easing::Linear;
};

}
