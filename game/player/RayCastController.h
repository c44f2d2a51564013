#pragma once

#include "engine/base/Object.h"

#include <cstdint>

class SceneObject;

namespace chara {

// A probe that looks ahead of a character for the wall between two climates, and reports the one it meets.
class RayCastController {
public:
	void Initialize(Ref<SceneObject> owner);
	void OnFixedUpdate();

private:
	Ref<SceneObject> _owner;
	std::uint32_t _layerMask = 0;
};

}
