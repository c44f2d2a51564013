/*
 * Decides whether people show on the map, where they stand and which picture they get. The setters
 * record what the game reports, such as a position, a building or a request, and ScaledPosition
 * picks among the places when it is asked. Calls of SetTodo have to come in pairs, since villagers
 * and others keep a count of them that decides the icon type. Loading drops a villager's reported
 * position, and state events from NpcInfo refresh the face.
 */
#include "game/ui/map/icons/CharacterIcons.h"

#include "engine/canvas/RectTransform.h"
#include "engine/world/Publish.h"
#include "game/chara/family/ChildInfo.h"
#include "game/chara/npc/NpcInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/event/EventConditionExChecker.h"
#include "game/event/EventManager.h"
#include "game/gimmick/PlacementController.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "game/ui/UIUtil.h"
#include "game/ui/map/WorldMapManager.h"
#include "game/ui/map/icons/PlaceIcons.h"
#include "game/ui/widget/UIPortrait.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/NpcNoteParam.h"

#include <algorithm>

// The player

COMPONENT(WorldMapPlayerIcon)
void WorldMapPlayerIcon::Publish(Publisher& icon) {
	WorldMapInteractiveIcon::Publish(icon);
	icon.Required("arrow", &WorldMapPlayerIcon::_iconImageRect);
}

void WorldMapPlayerIcon::SetPlayerRotate(Quaternion rotation) { _iconImageRect->SetLocalRotation(rotation); }

std::string WorldMapPlayerIcon::GetBreif() const { return GameInfo::Instance()->PlayerInfo().PlayerName; }

// Villagers

COMPONENT(WorldMapNpcIcon)
void WorldMapNpcIcon::Publish(Publisher& icon) {
	WorldmapCanPinnedIcon::Publish(icon);
	icon.Required("portrait", &WorldMapNpcIcon::_portrait);
	icon.Required("questMark", &WorldMapNpcIcon::_questIcon);
}

const MAPICONNPC& WorldMapNpcIcon::Row() const { return TableAccessor::MapIconNpc()->Item(ID()); }

int32_t WorldMapNpcIcon::NoteId() const { return TableAccessor::CharacterParam()->npc_param(Row().NpcId); }

bool WorldMapNpcIcon::IsMet() const {
	return GameInfo::Instance()->NpcInfo().GetNewState(NoteId()) != npc::NpcInfo::NpcNoteNewState::NotFound;
}

void WorldMapNpcIcon::Init(std::shared_ptr<WorldMapIconData> data, float currentScale) {
	_width = RectTransform::Of(Host()).Width();
	WorldmapCanPinnedIcon::Init(std::move(data), currentScale);
	GameInfo::Instance()->NpcInfo().OnNewStateChangeEvent.Subscribe({this, &WorldMapNpcIcon::OnNewStateChange});
}

std::string WorldMapNpcIcon::GetBreif() const {
	return UIUtil::Message(TableAccessor::CharacterParam()->name(Row().NpcId));
}

// Of the two childhood friends only one lives in the village.
bool WorldMapNpcIcon::CheckActiveFlag() const {
	if (npc::NpcInfo::CheckNPCNoteChildhoodId(NoteId()) != NoteId() || !AreFlagsSet()) return false;
	// Without a flag the villager shows. With flagtype 1 a set flag hides them (true != true);
	// with another type they need it to show (false != true).
	return !Row().unViewFlag || (Row().flagtype == 1) != GameInfo::Instance()->GetEventFlag(Row().unViewFlag);
}

Vector2 WorldMapNpcIcon::ScaledPosition() const {
	// The village wins at World level, then a contest sends them to their own position, and only
	// then does the building count.
	const bool standsAtVillage = _village_followIcon && CurrentScaleLevel() == MapScaleLevel::World;
	const Ref<WorldMapFacilityIcon> place = standsAtVillage    ? Ref<WorldMapFacilityIcon>(_village_followIcon)
											: _isOutForContest ? nullptr
															   : _followIcon;
	if (!place) return WorldmapCanPinnedIcon::ScaledPosition();
	// The offset is in widths of the drawn icon: with offset (1, 0), _width 60 and _imageScale 0.5
	// the face stands 30 to the right.
	return place->ScaledPosition() + place->GetFollowOffSet(*this) * (_width * _imageScale);
}

void WorldMapNpcIcon::SetIconImageScale(float scale) {
	WorldmapCanPinnedIcon::SetIconImageScale(_imageScale = scale);
	RefreshLook();
}

// A contest or a festival calls people out of doors without ending their stay at home.
void WorldMapNpcIcon::SetPosition(Vector2 position) {
	_isLocated = true;
	// Decided anew at each report and kept until the next one or until they leave the building.
	// Without a contest, a position reported during a stay indoors is stored but doesn't move the
	// icon.
	_isOutForContest = _followIcon && evet::EventManager::Instance()->ExChecker().IsTournamentBusy();
	Data().SetPosition(position);
}

void WorldMapNpcIcon::SetFollowIcon(WorldMapFacilityIcon& facility) {
	// Leaves the old building first, because SetUnFollowIcon also clears IsInFacility, which is
	// set below.
	if (_followIcon.Get() != &facility) SetUnFollowIcon();
	_followIcon = &facility;
	Data().IsInFacility = true;
	Data().ExternalPinPosition = facility.Data().PinPosition();
	facility.FollowIcon(*this);
}

void WorldMapNpcIcon::SetUnFollowIcon() {
	// _followIcon is empty before RemoveIcon runs, so the building deals with an icon that has
	// already left.
	if (const auto facility = std::exchange(_followIcon, nullptr)) facility->RemoveIcon(*this);
	_isOutForContest = false;
	Data().IsInFacility = false;
	RefreshLook();
}

bool WorldMapNpcIcon::CheckFacilityIDMathch(int32_t id) const { return _followIcon && _followIcon->ID() == id; }

void WorldMapNpcIcon::SetVillageIcon(Ref<WorldMapVillageIcon> village) {
	if (village == _village_followIcon) return;
	if (const auto left = std::exchange(_village_followIcon, village)) left->RemoveIcon(*this);
	if (village) village->FollowIcon(*this);
	RefreshLook();
}

bool WorldMapNpcIcon::CheckFlagForGoddess() const {
	return std::ranges::any_of(Row().belongingSettings, [this](const auto& setting) {
		return setting.placementID &&
			   gimmick::PlacementController::CheckPlacementCondition(setting.placementID, &Host());
	});
}

void WorldMapNpcIcon::ForgetPlace() {
	// Cleared first, so that CanShow is already false when SetUnFollowIcon refreshes the look.
	_isLocated = false;
	SetUnFollowIcon();
}

void WorldMapNpcIcon::OnTarget(bool targeted) { WorldmapCanPinnedIcon::OnTarget(targeted && IsMet()); }

// The small map never loses somebody whom a task leads to.
void WorldMapNpcIcon::SetTodo(bool active) {
	// Two requests count to 2, so the mark survives the end of one. A false without its true would
	// leave -1, and the next true would reach 0 and show no mark.
	_todoCount += active ? 1 : -1;
	ApplyIconType(_todoCount > 0 ? ICONTYPE::Todo : Data().IconType);
	if (active) Host().SetLastSibling();
	RefreshLook();
}

void WorldMapNpcIcon::SetQuest(bool isQuestTarget) { _questIcon->SetActive(_isQuest = isQuestTarget); }

void WorldMapNpcIcon::OnLoadFinished() {
	_isLocated = false;
	RefreshFace();
}

void WorldMapNpcIcon::OnNewStateChange(int32_t noteID) {
	// A change noted under either friend's id refreshes the one who lives in the village.
	if (npc::NpcInfo::CheckNPCNoteChildhoodId(noteID) == NoteId()) RefreshFace();
}

void WorldMapNpcIcon::RefreshFace() {
	SetFlagActive(CheckActiveFlag());
	if (FlagActive()) ShowFace(*_portrait);
}

void WorldMapNpcIcon::ShowFace(UIPortrait& portrait) const {
	portrait.ShowIcon(IsMet() ? Row().iconPath : Row().iconPath_unknown);
}

// The child

COMPONENT(WorldMapNpcChildIcon)

std::string WorldMapNpcChildIcon::GetBreif() const { return GameInfo::Instance()->ChildInfo().Name(); }
int32_t WorldMapNpcChildIcon::NoteId() const { return NPCNOTEPARAM::Child; }
// No unknown picture is needed, as CheckActiveFlag holds the child back until they are met.
void WorldMapNpcChildIcon::ShowFace(UIPortrait& portrait) const { portrait.ShowChild(); }

// The row says where the child is until somebody reports it.
void WorldMapNpcChildIcon::OnLoadFinished() {
	// Has to come first: it clears _isLocated, which SetPosition sets again. The other way round
	// the position would not count.
	WorldMapNpcIcon::OnLoadFinished();
	const auto& place = Row().initPosition;
	SetPosition(WorldMapManager::Instance()->ConvertPositionWsToCs({place[0], place[1], place[2]}, false));
}

// Others

COMPONENT(WorldMapMobNpcIcon)
void WorldMapMobNpcIcon::Publish(Publisher& icon) { icon.Required("questMark", &WorldMapMobNpcIcon::_questIcon); }

void WorldMapMobNpcIcon::SetTodo(bool active) {
	_todoCount += active ? 1 : -1;
	ReconstructIconType();
}

void WorldMapMobNpcIcon::SetQuest(bool isQuestTarget) {
	_questIcon->SetActive(_isQuest = isQuestTarget);
	ReconstructIconType();
}

void WorldMapMobNpcIcon::SetFollowIcon(WorldMapFacilityIcon& facility) {
	// Unlike a villager, they don't register with the building, so leaving needs no RemoveIcon.
	_facility = &facility;
	RefreshLook();
}

void WorldMapMobNpcIcon::SetUnFollowIcon() {
	_facility = nullptr;
	RefreshLook();
}

Vector2 WorldMapMobNpcIcon::ScaledPosition() const {
	return _facility ? _facility->ScaledPosition() : WorldMapIconBase::ScaledPosition();
}

void WorldMapMobNpcIcon::ReconstructIconType() {
	ApplyIconType(_todoCount > 0 ? ICONTYPE::Todo : _isQuest ? ICONTYPE::Quest : Data().IconType);
	RefreshLook();
}
