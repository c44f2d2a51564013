#pragma once

#include "game/core/update/SingletonBehaviour.h"

namespace ui {

// Moves the balloons in which villagers talk to themselves.
// Stand-in: nobody does.
class AutoTalkManager : public SingletonBehaviour<AutoTalkManager> {
public:
	void RegisterTalkerObject(Ref<SceneObject> talker, int32_t tableIdx, int32_t characterParam) {}

	void DeleteAll() {}
	// Something has changed that the talk may depend on.
	void UpdateAutoTalkCondition() {}
	void GoTitle() {}

	void SetUpdatePriority() override;
};

} // namespace ui
