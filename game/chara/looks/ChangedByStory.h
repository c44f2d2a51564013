#pragma once

#include "engine/world/Component.h"

namespace chara {

// Something that a figure wears or carries only from a point in the story on, such as a hat on Hat Day, and what it may
// have had before.
class ChangedByStory : public Component {
public:
	void OnEnable() override;
	void OnDisable() override;
	static void Publish(Publisher& fields);

private:
	void OnFlagChange(int32_t flag);

	int32_t _flag = 0; // while it is set
	Ref<SceneObject> _before;
	Ref<SceneObject> _after;
};

}
