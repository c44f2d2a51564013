#pragma once

#include "game/core/update/SingletonBehaviour.h"
#include "masterdata/FastTravel.h"

// Loads the parts of the field that lie around the player.
// Stand-in: there is only the scene that the player walks about in.
class PartMapManager : public SingletonBehaviour<PartMapManager> {
public:
	// The PARTMAP that the player stands in.
	int32_t CurrentPlayerPartMapId() const { return 0; }
	bool IsRunning() const;

	void InitPlayerScene();
	void OnInitPlayerScene() {}
	void SetReloadRequest() {}
	void RequestFastTravel(FASTTRAVEL::Defs target) {}
	void GoTitle() {}

	void SetUpdatePriority() override;
	void SetUpdateType() override;
};
