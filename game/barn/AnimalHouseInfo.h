#pragma once

#include "game/core/save/SavedState.h"

namespace farm {

struct AnimalData {
	int32_t id = 0;
	int32_t charaId = 0;
	std::string Name;
};

struct AnimalHouseData {
	bool IsGrazing = false;
};

// Stand-in: it saves version 0 and nothing else, which the real state will refuse.
class AnimalHouseInfo : public SavedState {
public:
	enum class HouseType : int32_t { AnimalHouse, MyHouse };
	enum class AnimalNewState : int32_t { Unacquired, New };

	// Whom the morning has to tell of.
	std::vector<int32_t> BirthInfo;
	std::vector<std::string> SickName, RunName, DeadName;

	void ChangeAllAnimalState(AnimalNewState state) {}
	std::vector<AnimalData> GetAnimalData(HouseType house) const { return {}; }
	void AllRideAnimalGoBackHome() {}

	enum class Category { Large, Small, Pet };

	static HouseType GetHouseType(int32_t animal) { return HouseType::AnimalHouse; }
	static Category GetCategory(int32_t animal) { return Category::Large; }
	bool HasEmptySlot(HouseType house, Category size) const { return false; }
	int32_t GetSlotCount(HouseType house, Category size) const { return 0; }
	int32_t GetAnimalCount(HouseType house, Category size) const { return 0; }
	int32_t GetMaxSlot(Category size) const { return 0; }
	AnimalData& AddAnimal(int32_t animal) { return _newcomer; }
	void UnlockEncyclopedia(Category size) {}
	int32_t GetFoodBuffTime() const { return 0; }
	bool IsExistData(int32_t characterId) const { return false; } // that animal lives in one of the barns

	void Initialize() {}
	void OnDayFinished() {}
	void OnDisplayInfo() const {}

private:
	void Fields(SaveFields& fields) override { fields.Version(0, 0); }

	AnimalData _newcomer;
};

}
