#pragma once

#include "engine/world/Component.h"

namespace gimmick {

class CharacterGate;

// Keeps a hat on the head of a gate's character, or without a gate on the player's. The hat is out of sight while
// there is nobody to wear it.
class WornHat : public Component {
public:
	void OnLateUpdate() override;
	static void Publish(Publisher& fields);

private:
	Ref<SceneObject> Wearer() const;

	Ref<SceneObject> _hat; // the model's origin is at the neck
	Ref<CharacterGate> _gate;
	Ref<SceneObject> _head;
};

}
