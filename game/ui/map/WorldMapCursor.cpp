/*
 * Places the gamepad's cursor on the map and chooses the icon under it. CheckMostNearlyIcon finds
 * the icon, and Highlight passes the change on to the old and the new icon, the cursor's picture
 * and the prompts. While _fixed is false the map is offered the chosen icon again in each check;
 * once it accepts, it is left alone until Unfix.
 */
#include "game/ui/map/WorldMapCursor.h"

#include "engine/canvas/Image.h"
#include "engine/picture/Sprite.h"
#include "engine/world/Publish.h"
#include "game/field/PartMapManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/map/MapMotion.h"
#include "game/ui/map/WorldMapManager.h"
#include "game/ui/map/icons/WorldMapIconBase.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/OperateGuideGroup.h"
#include "masterdata/UIAssetPath.h"

COMPONENT(WorldMapCursor)
void WorldMapCursor::Publish(Publisher& cursor) {
	cursor.Required("image", &WorldMapCursor::_cursorImage);
	cursor.Required("tweens", &WorldMapCursor::_BTweenGroup);
	cursor.Optional("rangeZoomIn", &WorldMapCursor::_rangeZoomIn);
	cursor.Optional("rangeNormal", &WorldMapCursor::_rangeNormal);
	cursor.Optional("rangeZoomOut", &WorldMapCursor::_rangeZoomOut);
}

void WorldMapCursor::SetActive(bool active) {
	// A repeated call would start the loop tween again from its beginning.
	if (active == Host().IsActiveSelf()) return;
	Host().SetActive(active);
	if (active)
		_BTweenGroup->Play("Cursor_Loop");
	else
		Highlight(nullptr);
}

void WorldMapCursor::SetPosition(Vector2 fromCenter) { worldmap::Place(Host(), fromCenter); }

float WorldMapCursor::Range() const {
	const MapScaleLevel level = WorldMapManager::Instance()->CurrentScaleLevel();
	// Region and Notshow both use the normal range.
	return level == MapScaleLevel::Detail ? _rangeZoomIn : level == MapScaleLevel::World ? _rangeZoomOut : _rangeNormal;
}

void WorldMapCursor::CheckMostNearlyIcon(Vector2 mapPosition) {
	WorldMapManager& map = *WorldMapManager::Instance();
	// The range goes in squared: 50 becomes 2500.
	const Ref<WorldMapIconBase> nearest = map.GetInRangeMostNearlyIcon(mapPosition, Range() * Range());
	const Ref<WorldMapIconBase> drawn = map.GetIconDrawnAt(mapPosition);
	// An icon within range wins. The one drawn under the cursor counts when none is near enough,
	// and just if it is active; failing both, the highlight is taken away.
	Highlight(nearest || !drawn || !drawn->IsActive() ? nearest : drawn);
	if (_mostNearlyIcon && !_fixed) _fixed = map.OnTargetIconChange(*_mostNearlyIcon);
}

void WorldMapCursor::Highlight(Ref<WorldMapIconBase> icon) {
	if (icon == _mostNearlyIcon) return;
	if (_mostNearlyIcon) _mostNearlyIcon->OnTarget(false);
	if (icon) icon->OnTarget(true);
	// Set before SetOperateGuide, which reads it to choose the prompts.
	_mostNearlyIcon = icon;
	_cursorImage->SetSprite(UIManager::Instance()->GetSprite(icon ? UIASSETPATH::MAP_ICON_COMMON_001_01
																  : UIASSETPATH::MAP_ICON_COMMON_001_00));
	SetOperateGuide();
}

// The groups that are named "UnlockFastTravel" are those of a game in which it is still to be unlocked.
void WorldMapCursor::SetOperateGuide() const {
	using Group = OPERATEGUIDEGROUP;
	WorldMapManager& map = *WorldMapManager::Instance();
	const auto show = [&](Group::Defs unlocked, Group::Defs locked) {
		map.ChangeOperateGuide(map.IsFastTravelUnlocked() ? unlocked : locked);
	};
	const Ref<WorldMapIconBase> icon = _mostNearlyIcon;
	const bool isTravel = icon && icon->Data().IconType == ICONTYPE::FastTravel;
	if (!PartMapManager::Instance()->IsFieldMap())
		return map.ChangeOperateGuide(isTravel ? Group::WorldMap_Indoors_FastTravel : Group::WorldMap_Indoors);
	// The order decides where several cases fit: a pinned fast travel point gets the prompts for a
	// pin, not those for travelling. Indoors the pin isn't looked at.
	if (icon && icon->IsPinned()) return show(Group::WorldMap_Cursor_Pin, Group::WorldMap_Cursor_Pin_UnlockFastTravel);
	if (icon && icon->Data().IconType == ICONTYPE::Default)
		return show(Group::WorldMap_Cursor_Player, Group::WorldMap_Cursor_Player_UnlockFastTravel);
	if (isTravel) return map.ChangeOperateGuide(Group::WorldMap_FastTravel);
	if (icon && !icon->CanPinned())
		return show(Group::WorldMap_Cursor_NonPin, Group::WorldMap_Cursor_NonPin_UnlockFastTravel);
	// Reached with no icon at all, or with an ordinary one that can be pinned.
	show(Group::WorldMap_Cursor, Group::WorldMap_Cursor_UnlockFastTravel);
}
