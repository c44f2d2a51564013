#pragma once

#include "game/core/update/SingletonBehaviour.h"

// Shows the items that lie on the ground until somebody picks them up.
// Stand-in: nobody drops anything.
class DropIconItemManager : public SingletonBehaviour<DropIconItemManager> {
public:
	void DropItem(int32_t itemId, int32_t num, float minRange, float maxRange, bool aroundPlayer) {}

	void StartIngame() {}
	void OnLoadScene() {}
	void OnDayFinished() {}
	void DeleteMineDropItem() {}
	void Initialize();

	void SetUpdatePriority() override;
};
