#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"

class BTweenGroup;

namespace ui {

// Red rings that pulse under a finger which holds against a running fish.
class UIFishingLongTap : public Component {
public:
	void Warning();
	void Stop();
	void SetPos(Vector2 tapPos); // in pixels of the screen

	static void Publish(Publisher& warning);

private:
	Ref<BTweenGroup> _rings;
};

}
