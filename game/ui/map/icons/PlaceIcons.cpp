/*
 * Decides when the fixed things of the map are unlocked and shown, and what they are called:
 * buildings, the mine, fast travel points, written names, the free pin and pieces of the picture.
 * Most answers come from master data rows and game flags, looked up when they are asked for. Init
 * of the base class calls CheckActiveFlag and SetFlagActive virtually, so a class has to fill the
 * fields that those read before it passes its data on. A building also keeps a list of icons that
 * gather round it; a change to that list refreshes the whole group, since the offset of each
 * depends on how many are shown.
 */
#include "game/ui/map/icons/PlaceIcons.h"

#include "engine/canvas/Image.h"
#include "engine/canvas/RectTransform.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/field/PartMapManager.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/PlacementController.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/map/WorldMapManager.h"
#include "masterdata/HouseParam.h"
#include "masterdata/IconFacillityType.h"
#include "masterdata/MapIconChangeObjectKeys.h"
#include "masterdata/MapIconFacillityKeys.h"
#include "masterdata/MapIconMineKeys.h"
#include "masterdata/MapIconPlaceNameKeys.h"
#include "masterdata/MovingHomeParam.h"
#include "masterdata/MsgId.h"
#include "masterdata/MyHomeLevel.h"
#include "masterdata/UIAssetPath.h"

#include <algorithm>

using gimmick::PlacementController::CheckPlacementCondition;

namespace {

// None for a place that has no door.
FASTTRAVEL::Defs DoorOf(MAPICONFACILLITY::Defs facility) {
	// These three are answered before the house table is searched, so a row there with the same
	// icon would not be reached.
	if (facility == MAPICONFACILLITY::HotSpring) return FASTTRAVEL::Ft_hotspring_01;
	if (facility == MAPICONFACILLITY::HonestyBox) return FASTTRAVEL::Ft_honesty_01;
	if (facility == MAPICONFACILLITY::DocRoom) return FASTTRAVEL::Ft_house_12;
	for (const HOUSEPARAM& house : *TableAccessor::HouseParam()) {
		if (house.iconId == facility) return house.fastTravel;
	}
	return FASTTRAVEL::None;
}

}

// Buildings

COMPONENT(WorldMapFacilityIcon)
void WorldMapFacilityIcon::Publish(Publisher& icon) {
	WorldmapCanPinnedIcon::Publish(icon);
	icon.Required("id", &WorldMapFacilityIcon::FacillityIconID);
	icon.Optional("drawing", &WorldMapFacilityIcon::_drawing);
}

const MAPICONFACILLITY& WorldMapFacilityIcon::Row() const {
	return TableAccessor::MapIconFacillity()->Item(FacillityIconID);
}

void WorldMapFacilityIcon::Init(std::shared_ptr<WorldMapIconData> data, float currentScale) {
	// Both fields are written before the data is moved on, because the local pointer is empty
	// after that.
	if (const FASTTRAVEL::Defs door = DoorOf(FacillityIconID)) {
		data->IsInFacility = true;
		data->ExternalPinPosition = WorldMapManager::Instance()->PositionOf(door);
	}
	WorldmapCanPinnedIcon::Init(std::move(data), currentScale);
}

// The text of a house is the name of its owner.
std::string WorldMapFacilityIcon::GetBreif() const {
	const auto type = Row().facillityType;
	const bool isHouse = type == ICONFACILLITYTYPE::house_01 || type == ICONFACILLITYTYPE::house_02;
	// The doctor's room keeps its plain name even if its row has one of the house types.
	if (!isHouse || FacillityIconID == MAPICONFACILLITY::DocRoom) return WorldmapCanPinnedIcon::GetBreif();
	// The argument has to be in place before the message is fetched, as the message is built
	// around it.
	Msg::MessageManager::Instance()->SetArgMessage(Row().textId, 0);
	return UIUtil::Message(MsgId::MAP_HOUSE);
}

bool WorldMapFacilityIcon::CheckActiveFlag() const {
	// One set flag of the group is enough here, where the version without a number asks for all of
	// them. The placement condition has to hold as well.
	return AreFlagsSet(1) && CheckPlacementCondition(Row().placement_ID, &Host());
}

// All of the drawing takes touches, for the sign is small, and may lie under the faces of those who are inside.
void WorldMapFacilityIcon::SetNextScaleRatio(float scaleRatio) {
	// The base class goes first, because the padding below needs the new scale.
	WorldmapCanPinnedIcon::SetNextScaleRatio(scaleRatio);
	constexpr float SLACK = 4; // around the sign
	const float sign = RectTransform::Of(Host()).Width() / 2;
	// A negative padding widens the touch area beyond the edge of the sign. With a sign 40 wide
	// and a reach of 30 at scale 2, it is 20 - 60 = -40, so touches count up to 60 from the
	// centre. A reach of 5 at scale 1 would give 15 and cut into the sign, so the slack of -4 is
	// taken instead.
	const auto inset = [&](float reach) { return Min(sign - reach * CurrentScale(), -SLACK); };
	Host().Get<Image>()->SetTouchPadding({inset(_drawing.x), inset(_drawing.y), inset(_drawing.z), inset(_drawing.w)});
}

bool WorldMapFacilityIcon::IsDrawnAt(Vector2 scaledPosition) const {
	// Dividing by the scale brings the distance back to scale 1, the measure in which the drawing
	// is given. The comparisons are strict, so a drawing with four reaches of 0 contains no point.
	const Vector2 off = (scaledPosition - ScaledPosition()) / CurrentScale();
	return off.x > -_drawing.x && off.y > -_drawing.y && off.x < _drawing.z && off.y < _drawing.w;
}

void WorldMapFacilityIcon::FollowIcon(WorldMapIconBase& follower) {
	// An icon that enters twice is kept once; a second entry would count it double and shift the
	// others.
	if (std::ranges::count(_followerIcons, Ref(&follower)) == 0) _followerIcons.push_back(&follower);
	RefreshFollowers();
}

void WorldMapFacilityIcon::RemoveIcon(WorldMapIconBase& follower) {
	// Removing an icon that is not in the list changes nothing. Otherwise the rest close the gap
	// when they are refreshed.
	std::erase(_followerIcons, Ref(&follower));
	RefreshFollowers();
}

void WorldMapFacilityIcon::RefreshFollowers() const {
	for (const auto& follower : _followerIcons) follower->RefreshLook();
}

Vector2 WorldMapFacilityIcon::GetFollowOffSet(const WorldMapIconBase& follower) const {
	int index = 0, count = 0;
	for (const auto& icon : _followerIcons) {
		// The index is the number of shown icons before this one, so it is taken before the icon
		// itself is counted. With the second of three hidden, the third gets index 1 of 2. An icon
		// that is not in the list gets index 0.
		if (icon.Get() == &follower) index = count;
		if (icon->IsActive()) count++;
	}
	return OffsetOf(index, count);
}

Vector2 WorldMapFacilityIcon::OffsetOf(int index, int count) const {
	constexpr float APART = 0.4f;
	// The last of an odd number stands in the middle of its row. Of three, the first two get (0.4,
	// -0.4) and (-0.4, -0.4), and the third (0, 0.4). A single icon gets (0, 0), and two stay at
	// height 0.
	const bool isOddOneOut = index == count - 1 && count % 2 == 1;
	return {isOddOneOut ? 0 : index % 2 == 0 ? APART : -APART, count < 3 ? 0 : index < 2 ? -APART : APART};
}

// Villages

COMPONENT(WorldMapVillageIcon)

void WorldMapVillageIcon::FollowIcon(WorldMapIconBase& follower) {
	WorldMapFacilityIcon::FollowIcon(follower);
	// Sorting by ID keeps the row in the same order whoever arrived first. The base class has
	// already refreshed the group in the unsorted order, so it has to be done again afterwards.
	std::ranges::sort(_followerIcons, {}, [](const auto& icon) { return icon->ID(); });
	RefreshFollowers();
}

Vector2 WorldMapVillageIcon::OffsetOf(int index, int count) const { return {float(index) - float(count - 1) / 2, 0}; }

// The mine

COMPONENT(WorldMapMineIcon)
void WorldMapMineIcon::Publish(Publisher& icon) {
	WorldmapCanPinnedIcon::Publish(icon);
	icon.Required("id", &WorldMapMineIcon::MineIconId);
}

std::string WorldMapMineIcon::GetBreif() const {
	std::string name = WorldmapCanPinnedIcon::GetBreif();
	// Floor 0 means that the player is not in the mine, and the name stands alone.
	if (_floor == 0) return name;
	Msg::MessageManager::Instance()->SetArgNum(_floor, 0);
	return name + ", " + UIUtil::Message(MsgId::UI_FLOOR_01);
}

// Fast travel

COMPONENT(WorldMapFastTravelIcon)

void WorldMapFastTravelIcon::Init(const FASTTRAVEL& point, std::shared_ptr<WorldMapIconData> data, float currentScale) {
	// Set before the base Init, which already refreshes the look and so reads _isApearance through
	// IsShown.
	_ftDefs = point.uid;
	_isApearance = point.default_appearance == 1;
	WorldMapInteractiveIcon::Init(std::move(data), currentScale);
	// The base Init ends by setting the normal picture whatever the flags say. Repeating the flag
	// puts the grey one back on a locked lantern.
	SetFlagActive(FlagActive());
}

void WorldMapFastTravelIcon::SetFlagActive(bool active) {
	WorldMapInteractiveIcon::SetFlagActive(active);
	SetSprite(active ? Data().Sprite : UIASSETPATH::Icon_Map_FastTravel_002);
}

bool WorldMapFastTravelIcon::IsShown() const {
	// A false flag can also mean that fast travel itself is still closed, so that is asked
	// separately. A grey lantern is drawn while IsActive stays false, which is why a tap on it
	// does nothing.
	const bool isGrey = !FlagActive() && !_isApearance && WorldMapManager::Instance()->IsFastTravelUnlocked();
	return IsActive() || (isGrey && ShowsAt(CurrentScaleLevel()));
}

bool WorldMapFastTravelIcon::CheckActiveFlag() const {
	return WorldMapManager::Instance()->IsFastTravelUnlocked() && AreFlagsSet();
}

bool WorldMapFastTravelIcon::OnSubmit(bool isSubmit) {
	// FtDefs is virtual, so the home's lantern gives its present door here.
	if (isSubmit && FlagActive()) PartMapManager::Instance()->RequestFastTravel(FtDefs());
	return false;
}

COMPONENT(WorldMapFastTravelMyHomeIcon)

void WorldMapFastTravelMyHomeIcon::Init(std::shared_ptr<WorldMapIconData> data, float currentScale,
										Id<MOVINGHOMEPARAM> RanchId) {
	_ranchId = RanchId;
	// With two arguments this name means WorldMapIconBase::Init, brought in by the using
	// declaration. The picture is still set, through the virtual SetFlagActive, but _ftDefs stays
	// None, so FtDefs has to be overridden.
	WorldMapFastTravelIcon::Init(std::move(data), currentScale);
	// Has to follow Init, since the position is written into the data that Init stores.
	RefleshPosition();
}

void WorldMapFastTravelMyHomeIcon::RefleshPosition() {
	const auto& place = TableAccessor::MovingHomeParam()->Item(_ranchId).map_position;
	SetPosition(WorldMapManager::Instance()->ConvertPositionWsToCs({place[0], place[1], place[2]}, false));
}

FASTTRAVEL::Defs WorldMapFastTravelMyHomeIcon::FtDefs() const {
	// The level is worked out at each call, so the lantern leads to the new door after the home
	// has grown. It must be a valid index into HomeExitPos.
	const int32_t level = gimmick::GimmickManager::CalcMyHomeLevel(MYHOMELEVEL::MyHomeLevel);
	return FASTTRAVEL::Defs(TableAccessor::MovingHomeParam()->Item(_ranchId).HomeExitPos[level].my_home);
}

Vector2 WorldMapFastTravelMyHomeIcon::ScaledPosition() const {
	// The half width is added after scaling, so zooming does not multiply it. At position (100,
	// 50), scale 2 and a width of 40, the lantern stands at (220, 100).
	return WorldMapFastTravelIcon::ScaledPosition() + Vector2::Right * (RectTransform::Of(Host()).Width() / 2);
}

// Names

COMPONENT(WorldMapPlaceNameIcon)
void WorldMapPlaceNameIcon::Publish(Publisher& icon) {
	icon.Required("id", &WorldMapPlaceNameIcon::PlaceNameId);
	icon.Required("text", &WorldMapPlaceNameIcon::_text);
}

bool WorldMapPlaceNameIcon::CheckActiveFlag() const {
	const auto hideFlag = TableAccessor::MapIconPlaceName()->hideFlag(PlaceNameId);
	// A row without a hide flag is ruled by its own flags alone. Otherwise the name goes once the
	// hide flag is set.
	return AreFlagsSet() && (!hideFlag || !GameInfo::Instance()->GetEventFlag(hideFlag));
}

void WorldMapPlaceNameIcon::OnChangeLanguage() { _text->SetText(GetBreif()); }

// The pin

COMPONENT(WorldMapFreePinIcon)

bool WorldMapFreePinIcon::OnSubmit(bool isSubmit) {
	if (!CanPinned()) return false;
	// Changed before RefreshLook, because CanShow reads it. Submitting false takes the pin away,
	// and that also returns true.
	_isPinned = isSubmit;
	if (isSubmit) Host().SetLastSibling();
	RefreshLook();
	return true;
}

// Pieces of the picture

COMPONENT(WorldMapChangeObjectIcon)
void WorldMapChangeObjectIcon::Publish(Publisher& piece) { piece.Required("id", &WorldMapChangeObjectIcon::_iconId); }

void WorldMapChangeObjectIcon::RefleshPlacementCondition() {
	// Nothing here watches the condition, so this has to be called again whenever its outcome may
	// have changed.
	Host().SetActive(CheckPlacementCondition(TableAccessor::MapIconChangeObject()->placementParam(_iconId), &Host()));
}
