// What the map shows: it makes its icons once, and keeps them as the game tells it.

#include "game/chara/family/ChildInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/fishing/FishingData.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/PlacementController.h"
#include "game/items/forage/FieldPopItemInfo.h"
#include "game/items/quest/QuestInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/mine/MineManager.h"
#include "game/player/PlayerInfo.h"
#include "game/ui/map/DowsingMapController.h"
#include "game/ui/map/MapMotion.h"
#include "game/ui/map/WorldMapInfo.h"
#include "game/ui/map/WorldMapManager.h"
#include "game/ui/map/WorldMapTodoBalloon.h"
#include "game/ui/map/icons/CharacterIcons.h"
#include "game/ui/map/icons/PlaceIcons.h"
#include "game/ui/map/icons/SearchIcons.h"
#include "masterdata/CharacterID.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/DomesticAnimalParam.h"
#include "masterdata/HappinessParam.h"
#include "masterdata/IconFacillityType.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MapIcon.h"
#include "masterdata/MapIconAnimal.h"
#include "masterdata/MapIconFastTravel.h"
#include "masterdata/MapIconItem.h"
#include "masterdata/MineParam.h"
#include "masterdata/MovingHomeParam.h"
#include "masterdata/MsgId.h"
#include "masterdata/QuestParam.h"
#include "masterdata/QuestTodoParam.h"
#include "masterdata/UIAssetPath.h"

#include <algorithm>

namespace {

constexpr int32_t REQUEST_OF_FLAGS = 2; // QuestParam's RequestType

std::shared_ptr<WorldMapIconData> Record(int32_t id, ICONTYPE::Defs type, Vector2 position = {}) {
	auto data = std::make_shared<WorldMapIconData>();
	data->ID = id;
	data->IconType = type;
	data->Position = position;
	return data;
}

// The tables of icons name their common columns alike.
template <class Row>
std::shared_ptr<WorldMapIconData> RecordOf(const Row& row, const Component& icon) {
	auto data = Record(row.uid, row.type, worldmap::PlaceOf(icon.Host()));
	data->GFlag = row.groupFlag;
	data->EFlag = row.eventFlag;
	// Not every table has these two columns. Where one is missing, the record keeps its default.
	if constexpr (requires { row.textId; }) data->BriefMsgId = row.textId;
	if constexpr (requires { row.facillityType; })
		data->Sprite = TableAccessor::IconFacillityType()->iconPath(row.facillityType);
	return data;
}

// The child has a row for each sex and age, and the childhood friend one for each sex; one icon shows each of them.
int32_t CheckAndConvertIDChildOrChildHoodIcon(int32_t id) {
	// Counts on the child's ids lying in one unbroken range that ends with Kid_01. FindIcon sends
	// ids of places and items through here too, so those have to lie outside it.
	if (id >= MAPICONNPC::Kid_M_01_01 && id <= MAPICONNPC::Kid_01) return MAPICONNPC::Kid_01;
	return PlayerInfo::GetChildhoodMapIconID(MAPICONNPC::Defs(id));
}

MAPICONMINE::Defs IconOfMine() { return TableAccessor::MineParam()->IconId(MineManager::Instance()->MineID()); }

}

template <class T>
Ref<T> WorldMapManager::FindIcon(int32_t id) const {
	// Gives null for an unknown id and also for an icon of another class, so callers can use the
	// lookup to ask what kind of icon an id has.
	const auto found = _instancedIconDictionary.find(CheckAndConvertIDChildOrChildHoodIcon(id));
	return found == _instancedIconDictionary.end() ? nullptr : dynamic_cast<T*>(found->second.Get());
}

// Making the icons

void WorldMapManager::InitIcons() {
	// The player's icon doesn't go into the dictionary, unlike the pin below. The loops over the
	// dictionary, such as those for flags and language, therefore pass it by.
	_playerIcon->Init(Record(MAPICON::Player, ICONTYPE::Default), _currentScaleRate);
	_freePointPinIcon->Init(Record(MAPICON::Pin, TableAccessor::MapIcon()->type(MAPICON::Pin)), _currentScaleRate);
	_instancedIconDictionary[MAPICON::Pin] = _freePointPinIcon;
	_changeObjectIcons = _changeObjectRoot->GetAllBelow<WorldMapChangeObjectIcon>();
	FixedIconInit();
	NpcIconInit();
	ItemIconInit();
	FastTravelIconInit();
}

// These stand in the template, each at its place.
void WorldMapManager::FixedIconInit() {
	const auto add = [this](WorldMapIconBase& icon, const auto& row) {
		icon.Init(RecordOf(row, icon), _currentScaleRate);
		_instancedIconDictionary[row.uid] = &icon;
	};
	for (const auto& icon : _facillityRoot->GetAllBelow<WorldMapFacilityIcon>())
		add(*icon, TableAccessor::MapIconFacillity()->Item(icon->FacillityIconID));
	for (const auto& icon : _placeNameRoot->GetAllBelow<WorldMapPlaceNameIcon>())
		add(*icon, TableAccessor::MapIconPlaceName()->Item(icon->PlaceNameId));
	// The mines stand below the same root as the facilities and are told apart by their class.
	for (const auto& icon : _facillityRoot->GetAllBelow<WorldMapMineIcon>()) {
		add(*icon, TableAccessor::MapIconMine()->Item(icon->MineIconId));
		// Follows add, because Init is what gives the icon its record. A pin for the mine uses the
		// position of Ft_Front_Mine, not that of the icon.
		icon->Data().IsInFacility = true;
		icon->Data().ExternalPinPosition = PositionOf(FASTTRAVEL::Ft_Front_Mine);
	}
}

void WorldMapManager::NpcIconInit() {
	for (const MAPICONNPC& row : *TableAccessor::MapIconNpc()) {
		// Kid_01 itself is not a variant here: its row makes the one icon to which the lookup
		// leads the other rows of the child.
		const bool isChildVariant = row.uid >= MAPICONNPC::Kid_M_01_01 && row.uid < MAPICONNPC::Kid_01;
		if (row.uid == MAPICONNPC::None || row.uid == MAPICONNPC::mob_None || isChildVariant) continue;
		// The kind follows from the order of the ids: those above mob_None are the mobs. Kid_01 is
		// tested after that, so it has to lie below mob_None.
		const Ref<SceneObject> kind = row.uid > MAPICONNPC::mob_None  ? _mobNpcIconBase
									  : row.uid == MAPICONNPC::Kid_01 ? _childIconTemplate
																	  : _npcIconTemplate;
		const auto icon = kind->Copy(_overCoverIconRoot_HighPriority)->Get<WorldMapIconBase>();
		icon->Init(RecordOf(row, *icon), _currentScaleRate);
		_instancedIconDictionary[row.uid] = icon;
	}
}

void WorldMapManager::FastTravelIconInit() {
	for (const MAPICONFASTTRAVEL& row : *TableAccessor::MapIconFastTravel()) {
		// The player's home gets no fast travel icon from this loop.
		if (row.uid == MAPICONFASTTRAVEL::FT_ICON_MY_HOME) continue;
		const FASTTRAVEL& point = TableAccessor::FastTravel()->Item(row.fastTravelId);
		// The key is the uid of the icon's row, while position, name and flags come from the
		// travel point that the row refers to.
		const auto data = Record(row.uid, ICONTYPE::FastTravel, PositionOf(point.uid));
		data->BriefMsgId = point.viewNameID;
		data->Sprite = UIASSETPATH::Icon_Map_FastTravel_001;
		data->GFlag = point.groupFlag;
		data->EFlag = point.eventFlag;
		const auto icon = _ftIconTemplate->Copy(_overCoverIconRoot_LowPriority)->Get<WorldMapFastTravelIcon>();
		icon->Init(point, data, _currentScaleRate);
		_instancedIconDictionary[row.uid] = icon;
	}
}

void WorldMapManager::ItemIconInit() {
	// The id starts one too low and is raised at the top of the loop, so skipped rows count as
	// well. The third row has FishingSpotUID + 2 even if the second has no icon, and a spot's id
	// doesn't depend on which others are shown.
	for (int32_t id = MAPICON::FishingSpotUID - 1; const FISHINGSPOT& row : *TableAccessor::FishingSpot()) {
		id++;
		// Ends the loop instead of skipping the row, which needs the table to be sorted with the
		// tour spots last.
		if (row.uid >= FISHINGSPOT::Tour_Spot_start) break;
		const auto spot = gimmick::GimmickManager::Instance()->FishingData().GetFishingSpotData(row.uid);
		if (!spot || !spot->CanMap()) continue;
		// The class of the record matters later: ActivateItemIcon finds the spots by it, and
		// RemoveFound uses it to keep their icons.
		const auto data = std::make_shared<WorldMapFishSpotIconData>();
		data->ID = id;
		data->IconType = ICONTYPE::Animal;
		data->BriefMsgId = int32_t(MsgId::MAP_FISHING_SPOT);
		data->Sprite = UIASSETPATH::Icon_Map_Search_001;
		data->Position = ConvertPositionWsToCs(spot->WorldMapPos(), false);
		data->IsInFacility = true;
		data->ExternalPinPosition = ConvertPositionWsToCs(spot->EventPos(), false);
		data->SetFishingSpotData(spot);
		const auto icon = _fishSpotIcon->Copy(_overCoverIconRoot_LowPriority)->Get<WorldMapFishingSpotIcon>();
		icon->Init(data, _currentScaleRate);
		_instancedIconDictionary[id] = icon;
	}
}

// The game's state

// The marks of offered requests stay: the schedules have just renewed all of them.
void WorldMapManager::OnLoadFinished() {
	if (!_initialized) return;
	GameInfo& game = *GameInfo::Instance();
	for (const auto& [id, icon] : _instancedIconDictionary) {
		// Another game may have been loaded, so each icon is tested anew and can be locked again,
		// which RefleshIconFlag wouldn't do for most unlocked ones.
		icon->SetFlagActive(icon->CheckActiveFlag());
		icon->OnSubmit(false);
		icon->OnLoadFinished();
	}
	const WorldMapInfo& saved = game.WorldMapInfo();
	_freePointPinIcon->Data().SetPosition({saved.PinnedIconPosition.x, saved.PinnedIconPosition.y});
	// Comes after the loop, whose OnSubmit(false) would take the restored pin away again.
	_freePointPinIcon->OnSubmit(saved.PinnedIconId == MAPICON::Pin);
	// Search results belong to the game that was left, so their icons are destroyed here, not just
	// hidden.
	DisActivateAllSearchIcon();
	KeepBabyAtHome();
	RefreshPlacementCondition();
	game.QuestInfo().ReInvokeOnChangeTodoQuest();
	game.QuestInfo().UpdateQuestStep(true); // takes the marks off the lines that are done
	CloseWorldMap();
	PreScaleLevel = MapScaleLevel::Region;
}

// Flags unlock any icon, but lock only some again.
void WorldMapManager::RefleshIconFlag() {
	for (const auto& [id, icon] : _instancedIconDictionary) {
		// A locked icon is tested each time. An unlocked one is tested again just if it has
		// AutoRefreshDisActive; otherwise it stays unlocked even if its flag falls, until the next
		// load.
		if (!icon->FlagActive() || icon->AutoRefreshDisActive()) icon->SetFlagActive(icon->CheckActiveFlag());
	}
}

void WorldMapManager::RefreshPlacementCondition() {
	if (!_initialized) return;
	RefleshIconFlag();
	for (const auto& piece : _changeObjectIcons) piece->RefleshPlacementCondition();
}

bool WorldMapManager::IsFastTravelUnlocked() const { return GameInfo::Instance()->GetEventFlag(_fastTravelUnlockFlag); }

void WorldMapManager::OnChangeLanguage() {
	for (const auto& [id, icon] : _instancedIconDictionary) icon->OnChangeLanguage();
}

// Villagers

// Rooms and race courses lie beyond the map's edge.
void WorldMapManager::UpdateIconPosition(int32_t iconId, Vector3 worldSpacePosition) {
	const Vector2 position = ConvertPositionWsToCs(worldSpacePosition, false);
	// The origin is the middle of the map, so the limit is half its size: on a map 2000 wide, x
	// may run from -1000 to 1000. For a place beyond that the icon keeps the last position it had.
	if (std::abs(position.x) > _mapImageBaseSize.x / 2 || std::abs(position.y) > _mapImageBaseSize.y / 2) return;
	if (const auto icon = FindIcon<WorldMapIconBase>(iconId)) icon->SetPosition(position);
}

void WorldMapManager::SetActiveIcon(int32_t iconId, bool active) {
	if (const auto icon = FindIcon<WorldMapIconBase>(iconId)) icon->SetActive(active);
}

void WorldMapManager::SetQuestIcon(int32_t iconId, bool isSet) {
	if (const auto icon = FindIcon<WorldMapIconBase>(iconId)) icon->SetQuest(isSet);
}

void WorldMapManager::SetNpcInFacility(int32_t npcIconID, bool isInFacility, int32_t facilityIconID) {
	const auto icon = FindIcon<WorldMapIconBase>(npcIconID);
	if (!icon) return;
	if (!isInFacility) {
		icon->SetUnFollowIcon();
	} else if (const auto facility = FindIcon<WorldMapFacilityIcon>(facilityIconID)) {
		icon->SetFollowIcon(*facility);
	}
	// Comes last, since the village depends on whether the icon now follows the player's home. The
	// second lookup passes over icons that aren't of the villagers' class.
	if (const auto villager = FindIcon<WorldMapNpcIcon>(npcIconID)) RefleshNpcIconBelongingVillageImpl(*villager);
}

void WorldMapManager::RefleshNpcIconBelongingVillage() {
	for (const auto& [id, icon] : _instancedIconDictionary) {
		if (auto* villager = dynamic_cast<WorldMapNpcIcon*>(icon.Get())) RefleshNpcIconBelongingVillageImpl(*villager);
	}
}

// People belong to the first village of their row, or to another one while its placement holds. Whoever is at the
// player's home belongs to the village around that.
void WorldMapManager::RefleshNpcIconBelongingVillageImpl(WorldMapNpcIcon& npcIcon) {
	const auto& settings = TableAccessor::MapIconNpc()->Item(npcIcon.ID()).belongingSettings;
	// The first setting is the default and has to exist; its placement isn't checked.
	int32_t village = settings[0].facilityIconId;
	if (npcIcon.CheckFacilityIDMathch(MAPICONFACILLITY::PCRoom)) {
		const auto around = TableAccessor::MovingHomeParam()->culutre_param(PlayerInfo::MovingHomeId);
		village = TableAccessor::HappinessParam()->mapIconID(around);
	} else {
		// The first match in the row's order wins. With default A, then B and C whose placements
		// both hold, the villager belongs to B. Settings without a placement, or that name the
		// default village again, don't count.
		const auto other = std::ranges::find_if(settings, [&](const auto& setting) {
			return setting.facilityIconId != village && setting.placementID &&
				   gimmick::PlacementController::CheckPlacementCondition(setting.placementID, &Host());
		});
		if (other != settings.end()) village = other->facilityIconId;
	}
	// Null goes in if that village has no icon.
	npcIcon.SetVillageIcon(FindIcon<WorldMapVillageIcon>(village));
}

void WorldMapManager::ResetNpcIcon(int32_t npcIconID) {
	if (const auto villager = FindIcon<WorldMapNpcIcon>(npcIconID)) villager->ForgetPlace();
	// The icon just reset may be the child's, and a baby must be put back at home because no
	// schedule will do it.
	KeepBabyAtHome();
}

void WorldMapManager::SetNpcInMyHome(int32_t npcIconID, bool isInFacility) {
	SetNpcInFacility(npcIconID, isInFacility, MAPICONFACILLITY::PCRoom);
}

// Needs the child's icon, so InitIcons must have run before.
void WorldMapManager::OnChildPhaseChanged() { FindIcon<WorldMapNpcIcon>(MAPICONNPC::Kid_01)->RefreshFace(); }

// Until it has grown the child keeps no schedule, so nobody reports its place.
void WorldMapManager::KeepBabyAtHome() {
	// The comparison relies on the phases being numbered in the order of growing up.
	if (GameInfo::Instance()->ChildInfo().Phase() < chara::ChildInfo::ChildPhase::Grow)
		SetNpcInMyHome(MAPICONNPC::Kid_01, true);
}

// The player

void WorldMapManager::SetPlayerInFacility(bool isInFacility, int32_t facilityIconID) {
	// An entry into a facility without an icon is ignored, so the player goes on belonging to the
	// one before. That way a 0 in the field comes from leaving.
	if (!_initialized || (isInFacility && facilityIconID == 0)) return;
	_playerBelongingFacility = isInFacility ? facilityIconID : 0;
}

Ref<DowsingMapController> WorldMapManager::SetInMine(bool active) {
	_isPlayerInMine = active;
	// The closing tweens are skipped because the panel is hidden right after this.
	if (!active) _dowsingMapController->OffDowSing(true);
	// Not undone on leaving: SetPlayerInFacility does that. UpdateMineIconText finds the mine by
	// this field, so its text must be reset before the field changes.
	if (active) _playerBelongingFacility = IconOfMine();
	SetActiveDowsingMap(active);
	return _dowsingMapController;
}

void WorldMapManager::SetActiveDowsingMap(bool active) {
	// The lock is set first, so that RefreshFieldUI already finds the new state. Entering leaves
	// the panel to that method, while leaving hides it directly.
	_dowsingMapController->LockUIActive = !active;
	if (active)
		RefreshFieldUI();
	else
		_dowsingMapController->Host().SetActive(false);
}

void WorldMapManager::UpdateMineIconText(bool active, int32_t floor) {
	// If the player belongs to anything but a mine, the lookup gives null and no text changes.
	if (const auto icon = FindIcon<WorldMapMineIcon>(_playerBelongingFacility)) {
		if (active)
			icon->UpdateMineText(floor);
		else
			icon->ResetText();
	}
}

// Tasks

void WorldMapManager::SetTodoQuestId(QUESTPARAM::Defs questId, QUESTTYPE::Defs type) {
	// Clears first, or a task with fewer lines would leave marks of the last one standing. For
	// None that is all that happens.
	_todoIconBalloons.at(type)->ActiveOffAll();
	if (questId == QUESTPARAM::None) return;
	const QUESTPARAM& quest = TableAccessor::QuestParam()->Item(questId);
	if (!quest.todo_next_info && quest.RequestType != REQUEST_OF_FLAGS) return;

	const auto lines = quest::QuestInfo::GetTodoRequestParams(questId);
	const bool canFinish = GameInfo::Instance()->QuestInfo().GetQuestStep(questId) == quest::QuestData::Step::CanFinish;
	// With the task ready to report, or with no line in use, one mark at the quest's next place
	// takes the first balloon. An empty list of lines counts as having none in use, since 0 equals
	// 0.
	if (canFinish || std::ranges::count(lines, QUESTTODOPARAM::None) == std::ssize(lines))
		return SetUpTodoIconImpl(quest.todo_next_info, 0, type);
	// Unused lines keep their index: for lines A, None, B the balloons 0 and 2 are used.
	// SetTodoQuestRequestItemStatus addresses the balloons by the same index.
	for (std::size_t i = 0; i < lines.size(); i++) SetUpTodoIconImpl(lines[i], i, type);
}

// Whoever has no icon is marked at the place that the row names.
void WorldMapManager::SetUpTodoIconImpl(Id<QUESTTODOPARAM> todoParamID, std::size_t index, QUESTTYPE::Defs type) {
	if (todoParamID == 0) return;
	const QUESTTODOPARAM& todo = TableAccessor::QuestTodoParam()->Item(todoParamID);
	WorldMapTodoBalloon& balloon = _todoIconBalloons.at(type)->GetBalloon(index);
	const auto villager =
		FindIcon<WorldMapIconBase>(TableAccessor::MapIconNpc()->uid_from_charcter_id(todo.character_ID));
	// The balloon is tied to the person's icon instead of to a fixed point, as villagers move
	// about.
	if (todo.character_ID && villager) return balloon.RegisterTodoIcon(*villager);
	balloon.SetPosition(ConvertPositionWsToCs({todo.x, 0, todo.z}, false));
}

// The mark of where to report isn't one of the task's lines.
void WorldMapManager::SetTodoQuestRequestItemStatus(const std::array<bool, 24>& status, QUESTTYPE::Defs type) {
	const quest::QuestInfo& quests = GameInfo::Instance()->QuestInfo();
	const auto lines = quests.GetTodoRequestParams(quests.GetTodoQuestId(type));
	if (quests.GetTodoQuestStep(type) == quest::QuestData::Step::CanFinish) return;
	for (std::size_t i = 0; i < lines.size(); i++) {
		// The lines must not outnumber the 24 states, or at() throws.
		if (lines[i]) _todoIconBalloons.at(type)->SetViewActive(i, status.at(i));
	}
}

void WorldMapManager::PlayTodoIconIn() {
	for (const auto& balloons : _todoIconBalloons) balloons->PlayInAnimAll();
}

void WorldMapManager::PlayTodoIconOut() {
	for (const auto& balloons : _todoIconBalloons) balloons->PlayHideAnimAll();
}

void WorldMapManager::SetActiveOffTodoIcon() {
	for (const auto& balloons : _todoIconBalloons) balloons->ActiveOffAll();
}

void WorldMapManager::SetLockInAnim(bool isLock) {
	for (const auto& balloons : _todoIconBalloons) balloons->SetLockInAnim(isLock);
}

// Searches. Fishing spots are on the map anyway; all else that a search finds gets its icon then.

void WorldMapManager::ActivateItemIcon(Id<ITEMPARAM> id, bool isCrop) {
	for (const auto& [iconId, icon] : _instancedIconDictionary) {
		// Called for what it does to the record; the result isn't needed, as the spot has its icon
		// already.
		if (auto* spot = dynamic_cast<WorldMapFishSpotIconData*>(&icon->Data())) spot->IsReactActiveByItemId(id.Key());
	}
	for (const MAPICONITEM& row : *TableAccessor::MapIconItem()) {
		const auto colony = GameInfo::Instance()->FieldItemInfo().GetItemColony(row.CollectionPointID);
		const auto data = std::make_shared<WorldMapFieldItemIconData>();
		// The record is filled for every row before the test, because the record itself decides
		// whether the place has the item. Without a match it is dropped and no icon is made.
		data->ID = int32_t(row.uid);
		data->IconType = ICONTYPE::Item;
		data->ColonyID = row.CollectionPointID;
		data->Position = ConvertPositionWsToCs(colony->CenterPosition, false);
		// The name is that of the item sought, not of the collection point.
		data->BriefMsgId = TableAccessor::ItemParam()->name(id);
		// isCrop chooses the picture alone; the test is the same for both.
		if (data->IsReactActiveByItemId(id.Key())) ShowFound(data, isCrop ? *_itemCklIcon : *_itemRootIcon);
	}
}

void WorldMapManager::ActivateAnimalIcon(Id<DOMESTICANIMALPARAM> id) {
	for (const MAPICONANIMAL& row : *TableAccessor::MapIconAnimal()) {
		const auto data = std::make_shared<WorldMapAnimalIconData>();
		data->ID = int32_t(row.uid);
		data->IconType = ICONTYPE::Animal;
		data->CharacterID = row.characterID;
		data->DomesticAnimalID =
			TableAccessor::CharacterParam()->param(TableAccessor::CharacterID()->character_param(row.characterID));
		data->BriefMsgId = TableAccessor::DomesticAnimalParam()->name_msg(id);
		if (data->IsReactActiveByAnimalId(id.Key())) ShowFound(data, *_animalIcon);
	}
}

void WorldMapManager::DisActivateItemIcon(Id<ITEMPARAM> id) {
	RemoveFound([&](auto& data) { return data.IsReactDisActiveByItemId(id.Key()); });
}

void WorldMapManager::DisActivateAnimalIcon(Id<DOMESTICANIMALPARAM> id) {
	RemoveFound([&](auto& data) { return data.IsReactDisActiveByAnimalId(id.Key()); });
}

void WorldMapManager::DisActivateAllSearchIcon() {
	RemoveFound([](auto& data) {
		// Reaches the fishing spots too: their searches end here, although RemoveFound keeps their
		// icons.
		data.EndSearches();
		return true;
	});
}

void WorldMapManager::ShowFound(const std::shared_ptr<WorldMapIconData>& data, SceneObject& kind) {
	// Another search may find the same place. A second icon would take over the entry and leave
	// the first on the map with nobody to remove it.
	if (_instancedIconDictionary.contains(data->ID)) return;
	const auto icon = kind.Copy(_overCoverIconRoot_LowPriority)->Get<WorldMapIconBase>();
	icon->Init(data, _currentScaleRate);
	AddIcon(*icon);
}

template <class Test>
void WorldMapManager::RemoveFound(Test hasEnded) {
	std::erase_if(_instancedIconDictionary, [&](const auto& entry) {
		auto* data = dynamic_cast<WorldMapSearchableIconData*>(&entry.second->Data());
		// The order matters: hasEnded also updates the record, so it has to run for fishing spots
		// before they are spared. Icons whose records can't be searched for drop out at the first
		// test.
		if (!data || !hasEnded(*data) || dynamic_cast<WorldMapFishSpotIconData*>(data)) return false;
		// The shared pin and the current target are dealt with before the icon is destroyed, so
		// that neither is left on a dead object. This happens while the dictionary is being
		// walked, so nothing called from here may add or remove entries.
		_common_pin->InitParent(data->ID);
		if (entry.second == _currentTargetIcon) SetTargetIcon(nullptr);
		entry.second->Host().Destroy();
		return true;
	});
}

void WorldMapManager::AddIcon(WorldMapIconBase& icon) {
	// An icon made in the middle of the game has missed the earlier changes of scale and of the
	// small map, so it is given the current state before it joins the others.
	icon.SetIconImageScale(GetIconScale(_currentScaleRate));
	icon.OnChangeScaleLevel(_currentScaleLevel);
	icon.OnMiniMapSettings(CurrentState() == State::MiniMap);
	_instancedIconDictionary[icon.ID()] = &icon;
}
