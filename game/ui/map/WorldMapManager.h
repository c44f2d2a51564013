#pragma once

#include "game/core/update/SingletonBehaviour.h"

// The map as the screen over the field sees it.
class IWorldMapManagerUIIngame {
public:
	virtual void SetActive(bool active) = 0;

protected:
	~IWorldMapManagerUIIngame() = default;
};

// The map of the world: a small one on the field, a large one in the menu.
// Stand-in: there is no map.
class WorldMapManager : public SingletonBehaviour<WorldMapManager>, public IWorldMapManagerUIIngame {
public:
	Task<> Initialize();
	void SetActive(bool active) override { Host().SetActive(active); }
	void OnLoadFinished() {}

	void SetUpdateType() override;
};
