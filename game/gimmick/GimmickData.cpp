/*
 * Reads the data assets of the field's gimmicks and answers questions about them. The Publish
 * functions tie keys to fields. Init then derives what the queries need: the dictionary for
 * CheckStartQuestEvent and the icon ids for GetScheduleInitPosition, so it has to run before
 * either. The pop limits are the exception, as they keep counts that change during play. Icon
 * positions depend on placement conditions, which are checked anew at each call.
 */
#include "game/gimmick/GimmickData.h"

#include "engine/base/Text.h"
#include "game/contests/TournamentManager.h"
#include "game/event/EventController.h"
#include "game/event/EventDataAccessor.h"
#include "game/gimmick/PlacementController.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/AreaTypeKeys.h"
#include "masterdata/CharacterIDKeys.h"
#include "masterdata/CharacterParamKeys.h"
#include "masterdata/EventList_QuestKeys.h"
#include "masterdata/PlacementParamKeys.h"
#include "masterdata/ScheduleInfoKeys.h"

#include <algorithm>

namespace gimmick {

using PlacementController::CheckPlacementCondition;

// Creatures that jump out

DATA_ASSET(CharacterPopParamData)

void CharacterPopParamData::Publish(Publisher& fields) {
	// These keys can be left out, as each field has a default where it is declared.
	fields.Optional("popTime", &CharacterPopParamData::PopTime);
	fields.Optional("popHeight", &CharacterPopParamData::PopHeight);
	fields.Optional("popAngle", &CharacterPopParamData::PopAngle);
	fields.Optional("maxRange", &CharacterPopParamData::MaxRange);
	fields.Optional("minRange", &CharacterPopParamData::MinRange);
	fields.Optional("allLimit", &CharacterPopParamData::AllLimit);
	fields.Optional("limitArea", &CharacterPopParamData::LimitArea);
	fields.Optional("limitTree", &CharacterPopParamData::LimitTree);
	fields.Optional("limitStone", &CharacterPopParamData::LimitStone);
	fields.Optional("limitGrass", &CharacterPopParamData::LimitGrass);
	fields.Optional("limitItem", &CharacterPopParamData::LimitItem);
}

void CharacterPopParamData::Reset() {
	_countAll = 0;
	_countArea.clear();
}

bool CharacterPopParamData::IsEnablePop(From from, PARTMAP::Defs partMapId) {
	// The lookup creates an empty entry for a part map that has none, which is why this query
	// can't be const.
	const PopLimit& here = _countArea[partMapId];
	// In the order of From, whose value is the index.
	const std::array limits = {LimitTree, LimitStone, LimitGrass, LimitItem};
	// All three limits have to leave room. With the defaults, a third creature from trees is
	// refused in a part map (2 < 2 fails). After 2 from trees, 2 from stones and 1 from grass,
	// even a first one from an item is refused, as 5 < 5 fails.
	return _countAll < AllLimit && here._countAll < LimitArea && here._count.at(int(from)) < limits.at(int(from));
}

// IsEnablePop counts nothing itself, so this has to be called for each creature that does jump
// out.
void CharacterPopParamData::AddCount(From from, PARTMAP::Defs partMapId) {
	PopLimit& here = _countArea[partMapId];
	here._count.at(int(from))++;
	here._countAll++;
	_countAll++;
}

COMPONENT(CharacterAreaCategory)

void CharacterAreaCategory::Publish(Publisher& fields) {
	fields.Required("areaType", &CharacterAreaCategory::_areaType);
}

// Events that begin requests

DATA_ASSET(NpcQuestStartEventListData)

void NpcQuestStartEventListData::DataSet::Publish(Publisher& fields) {
	fields.Required("character", &DataSet::CharacterParamID);
	fields.Required("events", &DataSet::EventList);
}

void NpcQuestStartEventListData::Publish(Publisher& fields) {
	fields.Optional("characters", &NpcQuestStartEventListData::_characterParamEventList);
}

void NpcQuestStartEventListData::Init() {
	// Emptied first, so that a second Init doesn't take its own entries for duplicates.
	_characterParamEventDictionary.clear();
	for (const DataSet& set : _characterParamEventList) {
		// The dictionary points into the list, so the list mustn't change after Init. emplace
		// leaves an existing key alone and reports false, which reveals a character listed twice.
		if (_characterParamEventDictionary.emplace(set.CharacterParamID, &set).second) continue;
		Fail("{} has two lists of events that begin requests", KeyName<CHARACTERPARAM>(set.CharacterParamID));
	}
}

bool NpcQuestStartEventListData::CheckStartQuestEvent(CHARACTERPARAM::Defs characterId, Ref<SceneObject> target) const {
	const auto set = _characterParamEventDictionary.find(characterId);
	// A character without a list has no request to begin.
	if (set == _characterParamEventDictionary.end()) return false;
	return std::ranges::any_of(set->second->EventList, [&](uint32_t uid) {
		const auto event = evet::EventDataAccessor::GetData(uid);
		// An id without data is passed over. The tournament is checked next, and the event's own
		// conditions last.
		return event &&
			   tournament::TournamentManager::Instance()->CheckConditionTournamentType(event->enable_tournament) &&
			   evet::EventController::CheckConditions(target, event->Condition);
	});
}

// First places of the map's icons

DATA_ASSET(NpcIconInitPositionData)

namespace {

template <class Entry>
bool FindPlacedPosition(const Entry& entry, Ref<SceneObject> obj, Vector3& position) {
	for (std::size_t i = 0; i < entry.PlacementIDs.size(); i++) {
		// Placements and positions belong together by index, so the order of the placements
		// decides which one wins if several hold.
		if (!CheckPlacementCondition(entry.PlacementIDs[i], obj)) continue;
		// Throws if the entry has fewer positions than placements. When no placement holds, the
		// caller's position stays untouched, and the queries below rely on that.
		position = entry.InitPositions.at(i);
		return true;
	}
	return false;
}

}

void NpcIconInitPositionData::ScheduleInfoInitPositionData::Publish(Publisher& fields) {
	fields.Required("schedule", &ScheduleInfoInitPositionData::ID);
	fields.Required("position", &ScheduleInfoInitPositionData::InitPosition);
	fields.Optional("placement", &ScheduleInfoInitPositionData::PlacementParam);
}

template <class Key>
void NpcIconInitPositionData::PlaceMentInitPositionData<Key>::Publish(Publisher& fields) {
	fields.Required("character", &PlaceMentInitPositionData::CharacterID);
	fields.Required("placements", &PlaceMentInitPositionData::PlacementIDs);
	fields.Required("positions", &PlaceMentInitPositionData::InitPositions);
}

void NpcIconInitPositionData::Publish(Publisher& fields) {
	fields.Optional("schedules", &NpcIconInitPositionData::ScheduleInitPositionData);
	fields.Optional("villagers", &NpcIconInitPositionData::CharacterPlaceMentInitPositionDatas);
	fields.Optional("animals", &NpcIconInitPositionData::AnimalPlaceMentInitPositionDatas);
}

void NpcIconInitPositionData::Init() {
	// Copied once from the schedule table, so that the search by icon needs no lookup for each
	// entry.
	for (auto& entry : ScheduleInitPositionData) entry.MapIconID = TableAccessor::ScheduleInfo()->Item(entry.ID).iconId;
}

bool NpcIconInitPositionData::GetScheduleInitPosition(int32_t mapIconID, Vector3& position) const {
	const auto found = std::ranges::find_if(ScheduleInitPositionData, [&](const ScheduleInfoInitPositionData& entry) {
		// Several entries can share an icon, and the first whose placement holds is taken. No
		// object is at hand here, so the condition is checked without one.
		return entry.MapIconID == mapIconID && CheckPlacementCondition(entry.PlacementParam, nullptr);
	});
	const bool isFound = found != ScheduleInitPositionData.end();
	position = isFound ? found->InitPosition : Vector3::Zero;
	return isFound;
}

bool NpcIconInitPositionData::GetPlacementInitPosition(CHARACTERPARAM::Defs characterID, Ref<SceneObject> obj,
													   Vector3& position) const {
	position = Vector3::Zero;
	for (const auto& entry : CharacterPlaceMentInitPositionDatas) {
		// Entries without placements are skipped, so they don't replace the fallback position
		// either.
		if (entry.CharacterID != characterID || entry.PlacementIDs.empty()) continue;
		// A fallback for the case that nothing holds. With two entries for a villager and no
		// placement that holds, the second overwrites the first, and the result is false with the
		// second entry's first position.
		position = entry.InitPositions.at(0);
		if (FindPlacedPosition(entry, obj, position)) return true;
	}
	return false;
}

bool NpcIconInitPositionData::GetAnimalInitPosition(CHARACTERID::Defs characterID, Ref<SceneObject> obj,
													Vector3& position) const {
	position = Vector3::Zero;
	// No fallback here: the position stays zero unless a placement holds. The search ends at the
	// first entry that gives one.
	return std::ranges::any_of(AnimalPlaceMentInitPositionDatas, [&](const AnimalPlaceMentInitPositionData& entry) {
		return entry.CharacterID == characterID && FindPlacedPosition(entry, obj, position);
	});
}

// Events of requests

DATA_ASSET(QuestEventCharaScheduleRefData)

void QuestEventCharaScheduleRefData::DataSet::Publish(Publisher& fields) {
	fields.Required("event", &DataSet::EventID);
	fields.Required("quest", &DataSet::QuestID);
	fields.Required("schedule", &DataSet::NPCScheduleID);
}

void QuestEventCharaScheduleRefData::Publish(Publisher& fields) {
	// The list may be left out, but an entry in it has to name event, quest and schedule.
	fields.Optional("events", &QuestEventCharaScheduleRefData::DataList);
}

} // namespace gimmick
