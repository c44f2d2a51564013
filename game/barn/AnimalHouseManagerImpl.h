#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"
#include "game/barn/AnimalHouseData.h"
#include "game/barn/FoodPlace.h"

#include <vector>

namespace chara {
class NpcCharacter;
}

namespace farm {

// The trough at which a hungry animal will eat.
struct ReserveInfo {
	Ref<FoodPlace> _place;
	Ref<FoodSlot> _slot;
	Ref<SceneObject> _animal;
	FoodPlace::Dir _dir = FoodPlace::Dir::None;
};

// Stands in the barn and in the player's home, and shows what the saved house holds: animals, dirt, eggs and feed.
// It hands out troughs and beds. What it makes when the scene loads is in AnimalHouseLoading.cpp.
class AnimalHouseManagerImpl : public Component {
public:
	farm::HouseType HouseType() const { return _houseType; }
	AnimalHouseData& HouseData() const;
	bool IsGrazing() const { return HouseData().IsGrazing; }
	Vector3 AnimalExitPos() const;

	bool LoadingAnimal() const { return _animalLoads > 0; }
	bool SleepNoBlend() const { return _sleepNoBlend; } // The animal that is going to sleep was asleep already.
	void OnDayFinished();
	void ReloadAnimal();
	void SetAnimalAIEnable(bool isEnabled);
	void ResetPosAnimal();

	void CleanDirty(SceneObject& dirty);
	Task<> PutEgg(Ref<SceneObject> incubator, keys::ItemParam::Defs egg);

	// Big beds for the night. Sick and pregnant animals have theirs in the saved house instead.
	Ref<SceneObject> TryGetBedSlot(SceneObject& animal);
	bool IsExistBed(SceneObject& animal) const;
	void ReleaseBedSlot(SceneObject& animal);
	Vector3 PlaceBesideBeds(Vector3 place) const; // the place itself, unless a bed is there

	// Troughs. They lie below one object, in the order of the saved ones.
	void SetFoodPlace(Ref<SceneObject> place);
	bool HasEmptyFoodSlot() const;
	std::vector<Ref<FoodSlot>> FillupFood(); // from the feed machine's store; gives the slots that it has filled
	const ReserveInfo* GetReserveInfo(const SceneObject& animal) const;

	void ExternalUpdate();
	void OnCreate() override;
	void OnStart() override;
	static void Publish(Publisher& fields);

private:
	void UpdateReservation(const chara::AnimalData& animal);
	void ReserveNearestTrough(SceneObject& animal);

	Task<> Load();
	Task<> LoadAnimal();
	bool PutIntoSickbed(chara::AnimalData& animal, chara::NpcCharacter& character);
	Vector3 GetStartPotision();
	Task<> LoadDirt();
	void ChooseDirtSpots();
	Task<> LoadEgg();
	Task<> LoadIncubator();
	Task<Ref<SceneObject>> Show(int32_t model, Ref<SceneObject> place, Vector3 offset = {});

	farm::HouseType _houseType = farm::HouseType::AnimalHouse;
	Ref<SceneObject> _foodPlace;
	std::vector<Ref<FoodPlace>> _foodPlaces;
	std::vector<Ref<SceneObject>> _beds;
	std::vector<Ref<SceneObject>> _smallBeds; // the nests; each has one child, on which things lie
	std::vector<Ref<SceneObject>> _incubators;
	Ref<SceneObject> _animalExitPos;
	Ref<SceneObject> _startPositions; // its children are the positions
	Ref<SceneObject> _dirtPositions;  // its children are the positions, too

	std::vector<Ref<SceneObject>> _reservedBed; // the animal in each of the beds
	std::vector<SceneObject*> _emptyPosObj;     // start spots that this load hasn't handed out
	std::vector<ReserveInfo> _foodReserve;
	int _animalLoads = 0;
	bool _sleepNoBlend = false;
};

}
