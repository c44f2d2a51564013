#pragma once

#include "engine/world/Component.h"
#include "game/masterdata/Id.h"

struct QUESTPARAM;

// Hands in what a request asks for.
// Stand-in: it has no screen yet.
class DeliveryUIController : public Component {
public:
	void Initialize() {}
	void Open(Id<QUESTPARAM> questId) {}
	bool IsFinished() const { return true; }
	bool isDeliveryCompleted() const { return false; }
};
