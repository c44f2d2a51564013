#pragma once

#include "game/core/SingletonBehaviour.h"

#include <string_view>

namespace evet {

// Runs the events of the story, one at a time.
class EventManager : public SingletonBehaviour<EventManager> {
public:
	void InitActionArea();

	// There are no events yet.
	bool EventIsRunning() const { return false; }
	bool HasNextEvent() const { return false; }
	void CallEvent(std::string_view name) {}
	void GoTitle() {}

	void SetUpdatePriority() override;
	void SetUpdateType() override;
};

} // namespace evet
