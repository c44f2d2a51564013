#pragma once

#include "engine/world/Component.h"

#include <cstdint>

// Tells of an achievement over whatever is on the screen.
class IAchievementNotification {
public:
	virtual void AddNotice(int32_t achieveId) = 0;

protected:
	~IAchievementNotification() = default;
};

// Stand-in: it has no banner, so notices pass unseen.
class UIAchievementNotification : public Component, public IAchievementNotification {
public:
	void Initialize() {}
	void AddNotice(int32_t achieveId) override {}
};
