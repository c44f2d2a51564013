#pragma once

#include "game/core/update/SingletonBehaviour.h"

namespace ui {

// Owns the room in which star bottles are kept.
// Stand-in: there is no room.
class StarBottleRoomManager : public SingletonBehaviour<StarBottleRoomManager> {
public:
	void Load(bool isAsync);
};

} // namespace ui
