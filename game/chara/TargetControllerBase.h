#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"
#include "game/chara/IDebugCharacter.h"

class SceneObject;
struct SEARCHPARAM;

namespace chara {

// Chooses what a character's head turns to. This base notices nothing.
class TargetControllerBase : public IDebugCharacter {
public:
	virtual ~TargetControllerBase() = default;

	virtual void Initialize(Ref<SceneObject> owner) { _owner = owner; }
	virtual void Update() {}
	Ref<SceneObject> Target() const { return _target; }

	void SetupDebugParam(DebugCharacterParam& param) override;
	void ApplyDebugParam(DebugCharacterParam& param) override;

protected:
	static constexpr const char* TARGET_PARTS_NAME = "Head";

	// Takes range and angles from the owner's row of SearchParam, and gives that row.
	const SEARCHPARAM& ReadSight();
	// Whether what lies at that offset from the owner is within range and in front.
	bool IsInSight(Vector3 offset) const;

	Ref<SceneObject> _owner;
	Ref<SceneObject> _target;
	float _sightH = 60, _sightV = 30; // degrees from straight ahead
	float _range = 50;                // metres
};

}
