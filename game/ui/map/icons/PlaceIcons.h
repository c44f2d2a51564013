#pragma once

// The icons of what stays where it is.

#include "game/ui/map/icons/WorldMapIconBase.h"
#include "masterdata/FastTravel.h"
#include "masterdata/MapIconChangeObject.h"
#include "masterdata/MapIconFacillity.h"
#include "masterdata/MapIconMine.h"
#include "masterdata/MapIconPlaceName.h"

#include <vector>

struct MOVINGHOMEPARAM;

// A building, or the place of a festival. The icons of those who are inside gather round it.
class WorldMapFacilityIcon : public WorldmapCanPinnedIcon {
public:
	MAPICONFACILLITY::Defs FacillityIconID = MAPICONFACILLITY::None;

	using WorldMapIconBase::Init;
	void Init(std::shared_ptr<WorldMapIconData> data, float currentScale) override;
	std::string GetBreif() const override;
	bool CheckActiveFlag() const override;
	bool AutoRefreshDisActive() const override { return true; }
	void SetNextScaleRatio(float scaleRatio) override;
	bool IsDrawnAt(Vector2 scaledPosition) const override;

	virtual void FollowIcon(WorldMapIconBase& follower);
	void RemoveIcon(WorldMapIconBase& follower);
	// In widths of the follower's icon. Only those that show count.
	Vector2 GetFollowOffSet(const WorldMapIconBase& follower) const;

	static void Publish(Publisher& icon);

protected:
	virtual Vector2 OffsetOf(int index, int count) const; // Two stand side by side, more in two rows.
	void RefreshFollowers() const;

	std::vector<Ref<WorldMapIconBase>> _followerIcons; // in the order in which they were added

private:
	const MAPICONFACILLITY& Row() const;

	// How far its drawing reaches from the sign to the left, down, right and up, on the map at scale 1.
	Vector4 _drawing;
};

// On the map of the whole world, those who belong to a village stand at it in a row, wherever they are. Dellby is the
// only one, and has no such icon.
class WorldMapVillageIcon : public WorldMapFacilityIcon {
public:
	void FollowIcon(WorldMapIconBase& follower) override;

private:
	Vector2 OffsetOf(int index, int count) const override;
};

class WorldMapMineIcon : public WorldmapCanPinnedIcon {
public:
	MAPICONMINE::Defs MineIconId = MAPICONMINE::None;

	// While the player is below, the name tells the floor.
	void UpdateMineText(int32_t floor) { _floor = floor; }
	void ResetText() { _floor = 0; }
	std::string GetBreif() const override;

	static void Publish(Publisher& icon);

private:
	int32_t _floor = 0;
};

// A stone lantern. Submitting it travels there. None shows before the story has opened fast travel; then those that
// are still locked are grey, or hidden if their row says so.
class WorldMapFastTravelIcon : public WorldMapInteractiveIcon {
public:
	using WorldMapIconBase::Init;
	void Init(const FASTTRAVEL& point, std::shared_ptr<WorldMapIconData> data, float currentScale);
	virtual FASTTRAVEL::Defs FtDefs() const { return _ftDefs; }
	int32_t GetMsgId() const { return Data().BriefMsgId; }

	SubmitOperationType GetSubmitActionType() const override { return SubmitOperationType::FastTravel; }
	bool OnSubmit(bool isSubmit) override;
	bool CheckActiveFlag() const override;
	bool AutoRefreshDisActive() const override { return true; }
	void SetFlagActive(bool active) override;

private:
	bool IsShown() const override;

	FASTTRAVEL::Defs _ftDefs = FASTTRAVEL::None;
	bool _isApearance = false; // hidden while it is locked
};

// The lantern of a home that can move and grow: it stands beside the home's own icon, and leads to the present door.
class WorldMapFastTravelMyHomeIcon : public WorldMapFastTravelIcon {
public:
	using WorldMapIconBase::Init;
	void Init(std::shared_ptr<WorldMapIconData> data, float currentScale, Id<MOVINGHOMEPARAM> RanchId);
	void RefleshPosition();
	FASTTRAVEL::Defs FtDefs() const override;
	Vector2 ScaledPosition() const override;

private:
	Id<MOVINGHOMEPARAM> _ranchId = 0;
};

// A name that is written on the map.
class WorldMapPlaceNameIcon : public WorldMapIconBase {
public:
	MAPICONPLACENAME::Defs PlaceNameId = MAPICONPLACENAME::Region_01;

	bool CheckActiveFlag() const override;
	bool AutoRefreshDisActive() const override { return true; }
	void OnChangeLanguage() override;

	static void Publish(Publisher& icon);

private:
	bool CanShow() const override { return !IsMinimapMode(); } // the small map would cut off the names

	Ref<MeshTextEx> _text;
};

// A pin at a free place of the map.
class WorldMapFreePinIcon : public WorldMapInteractiveIcon {
public:
	SubmitOperationType GetSubmitActionType() const override { return SubmitOperationType::Pin; }
	bool IsPinned() const override { return _isPinned; }
	bool OnSubmit(bool isSubmit) override;

private:
	bool CanShow() const override { return _isPinned; }

	bool _isPinned = false;
};

// A piece of the map's picture that is there while the thing itself is: a field, the barn, a gate.
class WorldMapChangeObjectIcon : public Component {
public:
	void RefleshPlacementCondition();

	static void Publish(Publisher& piece);

private:
	MAPICONCHANGEOBJECT::Defs _iconId = MAPICONCHANGEOBJECT::None;
};
