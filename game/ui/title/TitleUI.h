#pragma once

#include "engine/base/Task.h"
#include "engine/world/Component.h"

// The title. So far it only lifts the loading screen once its view of the village is there.
class TitleUI : public Component {
public:
	static bool TestMode() { return false; }

	void OnStart() override { StartRoutine(Open()); }

private:
	Task<> Open();
};
