#pragma once

#include "game/core/save/SavedState.h"

namespace farm {

struct AnimalData {
	int32_t id = 0;
	int32_t charaId = 0;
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

	bool IsExistData(int32_t characterId) const { return false; } // that animal lives in one of the barns

	void Initialize() {}
	void OnDayFinished() {}
	void OnDisplayInfo() const {}

private:
	void Fields(SaveFields& fields) override { fields.Version(0, 0); }
};

}
