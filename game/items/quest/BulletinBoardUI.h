#pragma once

#include "engine/world/Component.h"

namespace ui {

// The notice board.
// Stand-in: it has no screen yet.
class BulletinBoardUI : public Component {
public:
	void Init() {}
	void Open() {}
	bool IsClosed() const { return true; }
};

}
