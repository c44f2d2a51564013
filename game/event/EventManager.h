#pragma once

#include "game/core/SingletonBehaviour.h"

namespace evet {

// Runs the events of the story, one at a time.
class EventManager : public SingletonBehaviour<EventManager> {
public:
	void InitActionArea();

	void SetUpdatePriority() override;
	void SetUpdateType() override;
};

} // namespace evet
