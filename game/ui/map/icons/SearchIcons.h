#pragma once

// The icons of what can be searched for. Fishing spots are always there. The others are made when a search finds them,
// and go with it; Dellby's map has no search attached.

#include "game/ui/map/icons/WorldMapIconBase.h"

#include <vector>

class Image;
namespace item {
class FieldPopItemColony;
}

// A fishing spot shows in its season, while there are fish. Up close it also shows those that are searched for.
class WorldMapFishingSpotIcon : public WorldmapCanPinnedIcon {
public:
	using WorldMapIconBase::Init;
	void Init(std::shared_ptr<WorldMapIconData> data, float currentScale) override;
	WorldMapFishSpotIconData& SpotData() const { return *_castData; }
	bool CheckActiveFlag() const override;
	bool AutoRefreshDisActive() const override { return true; }
	using WorldMapIconBase::OnChangeScaleLevel;
	void OnChangeScaleLevel(MapScaleLevel level) override;

	static void Publish(Publisher& icon);

private:
	bool CanShow() const override;
	void OnFishCountChange(int) { RefreshLook(); }
	void SetActiveFishIcons();

	std::shared_ptr<WorldMapFishSpotIconData> _castData;
	bool _activateByItemId = false;
	std::vector<Ref<Image>> _fishIcons;
};

// A colony of finds, with a point for each that lies there now. It hides once all of them are picked.
class WorldMapItemIconRoot : public WorldmapCanPinnedIcon {
public:
	using WorldMapIconBase::Init;
	void Init(std::shared_ptr<WorldMapIconData> data, float currentScale) override;
	void SetIconImageScale(float scale) override;

	static void Publish(Publisher& icon);

private:
	bool CanShow() const override;
	void OnItemPoped(int32_t, Vector3) { SetUpItemIcons(); }
	void OnItemPicked(int32_t) { SetUpItemIcons(); }
	void SetUpItemIcons();

	Ref<SceneObject> _template;
	std::vector<Ref<SceneObject>> _pointElms; // by the find's index in the colony
	std::shared_ptr<item::FieldPopItemColony> _colonyData;
};

// A place where a crop can be had. Whoever keeps it tells when it comes and goes.
class WorldMapItemCoockleIconElm : public WorldmapCanPinnedIcon {
public:
	void OnInfoActiveChanged(bool active) { SetFlagActive(active); }
};

// A shell that stays in sight while its flag is set, whatever would hide it.
class WorldMapPowerUpCoockleIcon : public WorldMapIconBase {
public:
	using WorldMapIconBase::Init;
	void Init(std::shared_ptr<WorldMapIconData> data, float currentScale) override;
	static void Publish(Publisher& icon);

private:
	bool IsShown() const override;

	Ref<Image> _icon;
};

// A wild animal shows at its hours, until the player has taken it home.
class WorldMapAnimalIcon : public WorldmapCanPinnedIcon {
public:
	void OnKeeped() { SetActive(false); }

private:
	bool CanShow() const override;
};
