#pragma once

#include "engine/world/Component.h"

class MeshTextEx;
class SceneObject;

// Names the story's next step under the hearts, for as long as there is one.
class UIStoryTask : public Component {
public:
	void OnEnable() override { _shown = -1; } // A menu may have changed the language meanwhile.
	void OnUpdate() override;
	static void Publish(Publisher& task);

private:
	Ref<SceneObject> _plate;
	Ref<MeshTextEx> _title;
	int32_t _shown = -1; // the request that is shown
};
