#pragma once

#include "engine/world/Component.h"

namespace gimmick {

// Keeps a hat on the player's head. It is out of sight while there is nobody to wear it.
class WornHat : public Component {
public:
	void OnLateUpdate() override;
	static void Publish(Publisher& fields);

private:
	Ref<SceneObject> _hat; // the model's origin is at the neck
	Ref<SceneObject> _head;
};

}
