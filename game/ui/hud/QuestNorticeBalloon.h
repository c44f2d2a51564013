#pragma once

#include "engine/world/Component.h"

// Floats over a villager who has something to ask.
// Stand-in: there are no requests, so it stays hidden.
class QuestNorticeBalloon : public Component {
public:
	void SetForceHide(bool isHide) { _isForceHide = isHide; }
	bool IsForceHide() const { return _isForceHide; }

private:
	bool _isForceHide = false;
};
