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

// Its banner isn't built yet, so notices pass unseen.
class UIAchievementNotification : public Component, public IAchievementNotification {
public:
	void Initialize() {}
	void AddNotice(int32_t achieveId) override {}
};
