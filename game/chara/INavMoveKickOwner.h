#pragma once

namespace chara {

// Marks classes that can plan a walk of the player. The owner of the latest plan also updates the walk.
class INavMoveKickOwner {
protected:
	~INavMoveKickOwner() = default;
};

}
