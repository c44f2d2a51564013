#pragma once

#include "engine/base/Object.h"

struct AnimationEvent;
class SceneObject;

namespace chara {

class CharacterBase;

// Plays the player's foot steps, with the sound of the ground below each toe.
class FootStepController {
public:
	// Colliders on the layer SoundCollision carry these names as their tags.
	enum class FootPlace { Stone, Grass, Soil, Snow, Water, Mine, Wood, Cloth };

	void Initialize(Ref<CharacterBase> player);

	// A clip marks a contact if at least half of it is to be seen; the late update plays the sound.
	void LeftFootStepSE(const AnimationEvent& evt);
	void RightFootStepSE(const AnimationEvent& evt);
	void OnLateUpdate();

	// Also splashes where the toe is under water.
	FootPlace GetFootPlace(const SceneObject& toe);

private:
	Ref<CharacterBase> _player;
	Ref<SceneObject> _leftToe, _rightToe;
	bool _leftContact = false, _rightContact = false;
	FootPlace _footPlace = FootPlace::Stone; // the last one that was found
};

} // namespace chara
