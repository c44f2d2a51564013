#pragma once

#include "engine/world/Component.h"

namespace chara {

// Something that a figure wears or carries, and that the story exchanges for another: Toni's lamp. It looks at the
// story whenever the figure appears.
class ChangedByStory : public Component {
public:
	void OnEnable() override;
	static void Publish(Publisher& fields);

private:
	int32_t _flag = 0; // from when `_after` is seen in place of `_before`
	Ref<SceneObject> _before;
	Ref<SceneObject> _after;
};

}
