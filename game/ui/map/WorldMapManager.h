#pragma once

#include "game/core/update/SingletonBehaviour.h"
#include "game/ui/menu/MainMenuPage.h"

class IDowsingMapController;

// The map as the screen over the field sees it.
class IWorldMapManagerUIIngame {
public:
	virtual void SetActive(bool active) = 0;

protected:
	~IWorldMapManagerUIIngame() = default;
};

// The map of the world: a small one on the field, a large one in the menu.
// Stand-in: there is no map, only an empty page for it.
class WorldMapManager : public SingletonBehaviour<WorldMapManager>,
						public IWorldMapManagerUIIngame,
						public IMainMenuPage {
public:
	Task<> Initialize();
	void SetActive(bool active) override { Host().SetActive(active); }
	void OnLoadFinished() {}

	// The icons of villagers and animals, by their rows.
	void UpdateIconPosition(int32_t icon, Vector3 position) {}
	void SetActiveIcon(int32_t icon, bool active) {}
	void SetNpcInMyHome(int32_t icon, bool isIn) {}
	void SetNpcInFacility(int32_t icon, bool isIn, int32_t facilityIcon, bool isImmediate) {}
	void SetQuestIcon(int32_t icon, bool hasRequest) {}
	void RefreshPlacementCondition() {}
	void RefleshFastTravelIcons() {}
	void RefleshIconFlag() {}
	bool GetNeedShowCoverOpenAnimation() const { return false; }
	void SetPlayerInFacility(bool isInFacility, int32_t iconId) {}

	// In a mine, a map of the floor takes the small one's place. Entering gives that map, if there is one.
	IDowsingMapController* SetInMine(bool isInMine) { return nullptr; }
	void SetActiveDowsingMap(bool active) {}
	void UpdateMineIconText(bool isInMine, int32_t floor) {}

	// The small map goes and comes with the HUD.
	void HideFieldUI() {}
	void ShowFieldUI() {}

	// The large one is a page of the main menu, which also updates both.
	void Open(int sign) override;
	void Close(int sign) override;
	void CloseWorldMap() {}
	bool IsClosed() const override;
	bool IsClosedWorldMap() const { return IsClosed(); }
	bool IsBusy() const override;
	bool IsProccessAsyncMove() const { return false; }
	void OnChangeDevice(Device device, GamepadType type) override {}
	float InOutSpeedRate() const { return 1; }

	void SetUpdateType() override;
};
