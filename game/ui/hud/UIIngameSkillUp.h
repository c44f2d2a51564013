#pragma once

#include "engine/world/Component.h"

class BTweenGroup;

// A burst of stars, for when the player has become better at something.
class UIIngameSkillUp : public Component {
public:
	void Play();

	void OnUpdate() override;
	static void Publish(Publisher& effect);

private:
	Ref<BTweenGroup> _BTweenGroup;
};
