#pragma once

#include "game/core/update/SingletonBehaviour.h"

#include <string_view>

namespace evet {

// Runs the events of the story, one at a time.
// Stand-in: there are no events.
class EventManager : public SingletonBehaviour<EventManager> {
public:
	void InitActionArea();

	bool EventIsRunning() const { return false; }
	bool HasNextEvent() const { return false; }
	void CallEvent(std::string_view name) {}
	void GoTitle() {}

	void SetUpdatePriority() override;
	void SetUpdateType() override;
};

} // namespace evet
