#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"

#include <array>

struct AnimationEvent;
class SceneObject;

namespace chara {

class NpcCharacter;

// Plays the steps of the animal that the player rides, with the sound of the ground below each foot.
class NpcFootStepController {
public:
	enum Foot { LeftHand, RightHand, LeftToe, RightToe, FootCount };
	// Colliders on the layer SoundCollision carry these names as their tags.
	enum class FootPlace { Stone, Grass, Soil, Water };

	void Initialize(Ref<NpcCharacter> npc);
	// A clip marks a contact if at least half of it is to be seen; the late update plays the sound.
	void Mark(Foot foot, const AnimationEvent& evt);
	void OnLateUpdate();

private:
	FootPlace GetFootPlace(Vector3 foot);

	Ref<NpcCharacter> _npc;
	std::array<Ref<SceneObject>, FootCount> _feet;
	std::array<bool, FootCount> _contacts{};
	FootPlace _footPlace = FootPlace::Stone; // the last one that was found
};

}
