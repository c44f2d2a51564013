#pragma once

namespace chara {

// Marks who may plan a walk of the player. Whoever planned last is the one who steps it.
class INavMoveKickOwner {
protected:
	~INavMoveKickOwner() = default;
};

}
