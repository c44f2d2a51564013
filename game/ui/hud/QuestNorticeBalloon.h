#pragma once

#include "engine/world/Component.h"

// Floats over a villager who has something to ask. There are no requests yet, so it stays hidden.
class QuestNorticeBalloon : public Component {
public:
	void SetForceHide(bool isHide) { _isForceHide = isHide; }
	bool IsForceHide() const { return _isForceHide; }

private:
	bool _isForceHide = false;
};
