#pragma once

#include "engine/base/OrderedMap.h"
#include "game/barn/AnimalKinds.h"
#include "game/barn/FoodSlotInfo.h"
#include "game/core/state/GameTime.h"

#include <memory>
#include <vector>

class SaveFields;
namespace chara {
class AnimalData;
}
namespace keys::ItemParam {
enum Defs : int32_t;
}

namespace farm {

using Animal = std::shared_ptr<chara::AnimalData>;

// A slot of the incubator.
struct EggInfo {
	keys::ItemParam::Defs _id{}; // none: empty
	int32_t _day = 0;
};

// One house of animals, the barn or the pets' corner, with its troughs, beds and dirt. Troughs and beds stay
// where they are in memory through new games and loads, so the scene may point to them.
class AnimalHouseData {
public:
	AnimalHouseData(int troughs, int beds, int smallBeds, int incubators);
	void Initialize(float dirt);

	OrderedMap<int32_t, Animal> AnimalDatas; // by their ids
	int32_t GetNum(AnimalCategory category) const;

	// Each whole unit of dirt is a pile in the scene.
	static int32_t DIRT_MAX_NUM();
	float DirtNum() const { return _dirtNum; }
	void CreateDirt(float count);
	std::vector<int32_t> Dirts; // the spots that have a pile

	std::vector<FoodPlaceInfo> FoodPlaceInfos;
	FoodSlotInfo* GetMaxFoodSlot(); // null without food

	// A bed holds 0, or the id of a sick or pregnant animal. The small ones are the nests too, and may hold an egg.
	std::vector<int32_t> BedAnimalIDs, SmallBedArgs;
	static bool IsEgg(int32_t smallBedArg) { return smallBedArg > 80002; }
	// The bed of that animal among the first `length`, which takes a free one if it has none; -1 when none is free.
	int32_t GetBedIdxByID(bool useBigBed, int32_t id, int32_t length);
	void ReleaseBedById(bool big, int32_t id);
	bool TryAddEgg(int32_t item);
	std::vector<EggInfo> EggInfos;

	bool IsGrazing = false;
	void StartGrazing();
	void EndGrazing(TimeInfo time);
	void Neglect(); // for animals that were left outside overnight

	void OnTimeChange(TimeInfo time);
	void OnDayFinished();
	void FixtureFields(SaveFields& fields); // the fields that follow the animals in the file

private:
	void SendDistantMountsHome();
	void CheckAnimalHungryAndFoodSlot();
	void Incubate();

	float _dirtNum = 0;
};

}
