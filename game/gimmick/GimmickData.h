#pragma once

#include "engine/assets/DataAsset.h"
#include "masterdata/AreaType.h"
#include "masterdata/CharacterID.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/PartMap.h"
#include "masterdata/PlacementParam.h"
#include "masterdata/ScheduleInfo.h"

#include <array>
#include <map>
#include <vector>

namespace keys::EventList_Quest {
enum Defs : int32_t;
}

// The data assets of the field's gimmicks.
namespace gimmick {

// How many small creatures may jump out of trees, stones, grass and finds. The counts aren't saved.
class CharacterPopParamData : public DataAsset {
public:
	enum class From : int { Tree, Stone, Grass, Item };

	// How they jump: in seconds, metres and degrees.
	float PopTime = 1, PopHeight = 1, PopAngle = 180, MaxRange = 5, MinRange = 2;
	int AllLimit = 20;
	// In each part map: together, and from each source.
	int LimitArea = 5, LimitTree = 2, LimitStone = 2, LimitGrass = 2, LimitItem = 2;

	void Initialize() { Reset(); }
	void Reset();
	bool IsEnablePop(From from, PARTMAP::Defs partMapId);
	void AddCount(From from, PARTMAP::Defs partMapId);

	static void Publish(Publisher& fields);

private:
	struct PopLimit {
		int _countAll = 0;
		std::array<int, 4> _count{}; // by From
	};

	int _countAll = 0;
	std::map<PARTMAP::Defs, PopLimit> _countArea;
};

// Says to which area of the weather its object belongs.
class CharacterAreaCategory : public Component {
public:
	AREATYPE::Defs AreaType() const { return _areaType; }

	static void Publish(Publisher& fields);

private:
	AREATYPE::Defs _areaType = AREATYPE::Default;
};

// The events with which each villager begins a request.
class NpcQuestStartEventListData : public DataAsset {
public:
	struct DataSet {
		CHARACTERPARAM::Defs CharacterParamID = {};
		std::vector<keys::EventList_Quest::Defs> EventList;

		static void Publish(Publisher& fields);
	};

	// Fails when a character is listed twice.
	void Init();
	// Whether one of the character's events could begin now.
	bool CheckStartQuestEvent(CHARACTERPARAM::Defs characterId, Ref<SceneObject> target) const;

	static void Publish(Publisher& fields);

private:
	std::vector<DataSet> _characterParamEventList;
	std::map<CHARACTERPARAM::Defs, const DataSet*> _characterParamEventDictionary;
};

// Where the map shows villagers and animals before they have been met in the field.
class NpcIconInitPositionData : public DataAsset {
public:
	struct ScheduleInfoInitPositionData {
		SCHEDULEINFO::Defs ID = {};
		Vector3 InitPosition;
		PLACEMENTPARAM::Defs PlacementParam = {};
		int32_t MapIconID = 0; // the schedule's, after Init

		static void Publish(Publisher& fields);
	};
	// A position for each placement.
	template <class Key>
	struct PlaceMentInitPositionData {
		Key CharacterID = {};
		std::vector<PLACEMENTPARAM::Defs> PlacementIDs;
		std::vector<Vector3> InitPositions;

		static void Publish(Publisher& fields);
	};
	using CharacterPlaceMentInitPositionData = PlaceMentInitPositionData<CHARACTERPARAM::Defs>;
	using AnimalPlaceMentInitPositionData = PlaceMentInitPositionData<CHARACTERID::Defs>;

	std::vector<ScheduleInfoInitPositionData> ScheduleInitPositionData;
	std::vector<CharacterPlaceMentInitPositionData> CharacterPlaceMentInitPositionDatas;
	std::vector<AnimalPlaceMentInitPositionData> AnimalPlaceMentInitPositionDatas;

	void Init();
	// True with the position of the first placement that holds. When none does, the position is zero, but
	// for a villager it is the first one of their last entry.
	bool GetScheduleInitPosition(int32_t mapIconID, Vector3& position) const;
	bool GetPlacementInitPosition(CHARACTERPARAM::Defs characterID, Ref<SceneObject> obj, Vector3& position) const;
	bool GetAnimalInitPosition(CHARACTERID::Defs characterID, Ref<SceneObject> obj, Vector3& position) const;

	static void Publish(Publisher& fields);
};

// Which events belong to which requests and villagers' schedules.
class QuestEventCharaScheduleRefData : public DataAsset {
public:
	struct DataSet {
		uint32_t EventID = 0, QuestID = 0, NPCScheduleID = 0;

		static void Publish(Publisher& fields);
	};
	std::vector<DataSet> DataList;

	void Add(uint32_t eId, uint32_t qId, uint32_t scheId) { DataList.push_back({eId, qId, scheId}); }

	static void Publish(Publisher& fields);
};

} // namespace gimmick
