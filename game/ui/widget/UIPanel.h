#pragma once

#include "engine/world/Component.h"

// A simple panel that is there or not.
class UIPanel : public Component {
public:
	virtual void Show();
	virtual void Hide();
};
