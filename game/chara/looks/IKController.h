#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"

#include <string_view>

class Animator;
class SceneObject;

namespace chara {

// Puts a person's feet onto uneven ground, as far as the animator's numbers RightFootWeight and LeftFootWeight say.
// It is off unless somebody sets UseIK.
class IKController {
public:
	void Initialize(Ref<SceneObject> owner);
	// Call it in the late update, when the animator has posed the figure.
	void OnAnimatorIK();

	bool UseIK = false;

private:
	void PlaceFoot(std::string_view foot, float weight) const;

	Ref<SceneObject> _owner;
	Ref<Animator> _animator;
	Vector3 _rayPositionOffset{0, 0.3f, 0};
	Vector3 _ikPosOffset{0, 0.1f, 0};
	float _rayRange = 1;
	bool _useIKRot = true;
};

} // namespace chara
