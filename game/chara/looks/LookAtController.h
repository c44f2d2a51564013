#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"
#include "game/chara/IDebugCharacter.h"

class SceneObject;

namespace chara {

class CharacterBase;

// Turns a character's head, on top of its animation, to whatever its target finder has noticed or to where a script
// says. Angles are in degrees: positive to the right and downwards.
class LookAtController final : public IDebugCharacter {
public:
	enum class Mode { None, Ev }; // None: looks at the target controller's target; Ev: at a script's

	void Initialize(Ref<SceneObject> owner);
	void OnLateUpdate();

	void LookAtAngle(float angleH, float angleV);
	void LookAtAngleTime(float angleH, float angleV, float duration);
	void LookAtTarget(Ref<SceneObject> target); // at the head, if the target is a character
	void CancelLookAt();

	// The point that others look at on this character.
	Ref<SceneObject> LookTargetBone() const { return _lookTargetBone; }

	void SetupDebugParam(DebugCharacterParam& param) override;
	void ApplyDebugParam(DebugCharacterParam& param) override;

private:
	// One of the two ways in which the head turns. Speeds are in degrees a second.
	struct Axis {
		float tableSpeed = 360;
		float currentSpeed = 360;
		float maxAngle = 0;
		float targetAngle = 0;
		float curAngle = 0;

		void Step(float dt);
	};

	void CalculateTargetAngle();
	void UpdateRotate();

	Mode _mode = Mode::None;
	Ref<CharacterBase> _owner;
	Ref<SceneObject> _neck;
	Ref<SceneObject> _lookTarget;
	Ref<SceneObject> _lookTargetBone;
	Axis _horizontal, _vertical;
	Quaternion _oldRot; // the neck's rotation after the last update
	bool _hasTurned = false;
};

} // namespace chara
