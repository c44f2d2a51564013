/*
 * Shows what the player can look for: fishing spots, colonies of finds, crops, shells and wild
 * animals. Fishing spots and colonies subscribe to the game's own objects and redraw when fish or
 * finds change. Their Init fetches those objects before it calls the base class, whose first
 * refresh already asks CheckActiveFlag and CanShow about them. The pictures of fish and the points
 * of finds are parts of one icon, switched on and off by their index.
 */
#include "game/ui/map/icons/SearchIcons.h"

#include "engine/canvas/Image.h"
#include "engine/picture/Sprite.h"
#include "engine/world/Publish.h"
#include "game/barn/AnimalHouseInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/event/EventController.h"
#include "game/fishing/FishingData.h"
#include "game/items/forage/FieldPopItemInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/ui/UIManager.h"
#include "game/ui/map/MapMotion.h"
#include "game/ui/map/WorldMapManager.h"
#include "masterdata/CharacterID.h"
#include "masterdata/FieldPopItemColonyParam.h"
#include "masterdata/ItemParam.h"
#include "masterdata/TimeZoneParam.h"

#include <algorithm>

// Fishing spots

COMPONENT(WorldMapFishingSpotIcon)
void WorldMapFishingSpotIcon::Publish(Publisher& icon) {
	WorldmapCanPinnedIcon::Publish(icon);
	icon.Optional("activateByItemId", &WorldMapFishingSpotIcon::_activateByItemId);
	icon.Optional("fish", &WorldMapFishingSpotIcon::_fishIcons);
}

void WorldMapFishingSpotIcon::Init(std::shared_ptr<WorldMapIconData> data, float currentScale) {
	// Shares ownership of the same data under its real type, and has to happen before the move
	// below. The data must be a WorldMapFishSpotIconData, as the result is used at once.
	_castData = std::dynamic_pointer_cast<WorldMapFishSpotIconData>(data);
	_castData->OnItemActiveChanged.Subscribe({this, &WorldMapFishingSpotIcon::SetActiveFishIcons});
	_castData->Spot->OnFishNumChanged.Subscribe({this, &WorldMapFishingSpotIcon::OnFishCountChange});
	WorldmapCanPinnedIcon::Init(std::move(data), currentScale);
}

// A place has a spot for each season.
bool WorldMapFishingSpotIcon::CheckActiveFlag() const {
	// The spot's condition takes the place of the flags that the base class would test.
	return evet::EventController::CheckConditions(nullptr, _castData->Spot->Param().condition);
}

// The template has to allow the spot too; without activateByItemId it stays hidden however many
// fish there are.
bool WorldMapFishingSpotIcon::CanShow() const { return _activateByItemId && !_castData->Spot->FishIds.empty(); }

void WorldMapFishingSpotIcon::OnChangeScaleLevel(MapScaleLevel level) {
	// Stores the new level, which SetActiveFishIcons reads. The fading version calls this one as
	// well, so the fish also follow an animated zoom.
	WorldmapCanPinnedIcon::OnChangeScaleLevel(level);
	SetActiveFishIcons();
}

void WorldMapFishingSpotIcon::SetActiveFishIcons() {
	auto image = _fishIcons.begin();
	for (const auto& [item, isSearched] : _castData->ActiveItemParams) {
		// Items beyond the number of pictures in the template are not shown.
		if (image == _fishIcons.end()) break;
		// An item uses up its picture even when it is not searched for, so the fish keep their
		// places. If only the second of three is searched for, the first and third pictures stay
		// dark and the second lights up.
		const bool shows = isSearched && CurrentScaleLevel() == MapScaleLevel::Detail && !IsMinimapMode();
		if (shows) (*image)->SetSprite(UIManager::Instance()->GetSprite(TableAccessor::ItemParam()->iconpath(item)));
		(*image++)->Host().SetActive(shows);
	}
}

// Finds

COMPONENT(WorldMapItemIconRoot)
void WorldMapItemIconRoot::Publish(Publisher& icon) {
	WorldmapCanPinnedIcon::Publish(icon);
	icon.Required("point", &WorldMapItemIconRoot::_template);
}

void WorldMapItemIconRoot::Init(std::shared_ptr<WorldMapIconData> data, float currentScale) {
	const auto colonyId = static_cast<const WorldMapFieldItemIconData&>(*data).ColonyID;
	_colonyData = GameInfo::Instance()->FieldItemInfo().GetItemColony(colonyId);
	// One point is made for each find that the colony can hold at most, so that a find's index is
	// also the index of its point.
	for (int32_t i = 0; i < _colonyData->Parameter().popMaxCount; i++) _pointElms.push_back(_template->Copy(&Host()));
	_colonyData->OnItemPoped.Subscribe({this, &WorldMapItemIconRoot::OnItemPoped});
	_colonyData->OnItemPicked.Subscribe({this, &WorldMapItemIconRoot::OnItemPicked});
	_colonyData->ResetColony.Subscribe({this, &WorldMapItemIconRoot::SetUpItemIcons});
	WorldmapCanPinnedIcon::Init(std::move(data), currentScale);
	// Comes after the base Init, because placing the points needs the stored data and scale.
	SetUpItemIcons();
}

bool WorldMapItemIconRoot::CanShow() const { return !_colonyData->ValidIndexList.empty(); }

// Each zoom sets it, so the points go with the map.
void WorldMapItemIconRoot::SetIconImageScale(float scale) {
	// Becoming or ceasing to be the target also leads here, and then the points are placed once
	// more.
	WorldmapCanPinnedIcon::SetIconImageScale(scale);
	SetUpItemIcons();
}

void WorldMapItemIconRoot::SetUpItemIcons() {
	const WorldMapManager& map = *WorldMapManager::Instance();
	for (int32_t i = 0; i < std::ssize(_pointElms); i++) {
		SceneObject& point = *_pointElms[i];
		// With valid indexes 0 and 2 of three, the first and last points are shown and the middle
		// one is hidden.
		point.SetActive(std::ranges::count(_colonyData->ValidIndexList, i) > 0);
		// Skipping the hidden points also keeps their indexes away from at(), which accepts only
		// those that exist.
		if (!point.IsActiveSelf()) continue;
		const Vector2 place = map.ConvertPositionWsToCs(_colonyData->ItemPopPosition.at(i), false);
		// The points are children of the icon, which already stands at its scaled position, so
		// they only need their distance from it. For an icon at (100, 50), a find at (110, 50) and
		// scale 2, that is (20, 0).
		worldmap::Place(point, (place - Data().Position) * CurrentScale());
	}
	// The colony may just have become empty or filled again, which changes CanShow.
	RefreshLook();
}

COMPONENT(WorldMapItemCoockleIconElm)

COMPONENT(WorldMapPowerUpCoockleIcon)
void WorldMapPowerUpCoockleIcon::Publish(Publisher& icon) {
	icon.Required("image", &WorldMapPowerUpCoockleIcon::_icon);
}

void WorldMapPowerUpCoockleIcon::Init(std::shared_ptr<WorldMapIconData> data, float currentScale) {
	WorldMapIconBase::Init(std::move(data), currentScale);
	// This class skips WorldMapInteractiveIcon, which would set the picture, and does it here.
	// Sprite 0 keeps the template's picture.
	if (Data().Sprite != 0) _icon->SetSprite(UIManager::Instance()->GetSprite(Data().Sprite));
}

bool WorldMapPowerUpCoockleIcon::IsShown() const {
	// The second half leaves out the zoom and SetActive, so neither can hide the shell while its
	// flag is set.
	return IsActive() || (FlagActive() && GameInfo::Instance()->GetEventFlag(Data().EFlag));
}

// Wild animals

COMPONENT(WorldMapAnimalIcon)

bool WorldMapAnimalIcon::CanShow() const {
	const auto id = static_cast<const WorldMapAnimalIconData&>(Data()).CharacterID;
	// The animal's spawn time picks a row of hours, and the present time zone picks the entry in
	// it; 0 means that the animal is not out. An animal that the barn already knows is ruled out
	// first.
	const TIMEZONEPARAM& hours = TableAccessor::TimeZoneParam()->Item(TableAccessor::CharacterID()->spawn_time(id));
	return !GameInfo::Instance()->AnimalHosueInfo().IsExistData(id) &&
		   hours.time_zone[int(EnvironmentManager::Instance()->TimeZone())] != 0;
}
