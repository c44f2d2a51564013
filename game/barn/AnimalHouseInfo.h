#pragma once

#include "game/barn/AnimalHouseData.h"
#include "game/core/save/SavedState.h"
#include "game/ui/menu/encyclopedia/EncyclopediaUtil.h"

#include <array>
#include <map>
#include <string>

struct CHARACTERID;
namespace keys::CharacterParam {
enum Defs : int32_t;
}

namespace farm {

// All animals that the player keeps, in the barn and at home, and what the morning has to tell of them.
class AnimalHouseInfo : public SavedState {
public:
	using HouseType = farm::HouseType;
	using Category = AnimalCategory;
	using NewState = EncyclopediaUtil::NewState;

	static constexpr int32_t S_VERSION = 1;
	static constexpr int32_t FOOD_PLACE_MAX_RANCH = 31, FOOD_PLACE_MAX_MYHOUSE = 5;
	static constexpr int32_t BED_MAX_RANCH = 15, BED_MAX_MYHOUSE = 5;

	// An animal has shown its joy since the clock last moved; one at a time is enough.
	static inline bool SE = false;

	AnimalHouseInfo();
	void Initialize();

	std::array<AnimalHouseData, 2> AnimalHouseDatas; // by HouseType
	AnimalHouseData& House(HouseType type) { return AnimalHouseDatas.at(std::size_t(type)); }
	const AnimalHouseData& House(HouseType type) const { return AnimalHouseDatas.at(std::size_t(type)); }
	static HouseType GetHouseType(Id<CHARACTERPARAM> kind) { return HouseOf(kind); }
	static Category GetCategory(Id<CHARACTERPARAM> kind) { return CategoryOf(kind); }

	// Gives it the next id, which no animal has had before, and a place in its house.
	Animal AddAnimal(keys::CharacterParam::Defs kind);
	Animal AddAnimal(Animal animal);

	// Null for an unknown id.
	Animal GetAnimalData(int32_t id) const;
	Animal GetAnimalDataOf(Id<CHARACTERID> dataId) const;
	std::vector<Animal> GetAnimalData(HouseType type) const;
	std::vector<Animal> AllAnimals() const; // first those of the barn
	bool IsExistData(Id<CHARACTERID> dataId) const { return dataId == 0 || GetAnimalDataOf(dataId); }
	bool HasAnimal() const;

	// A young one that is on its way takes its place already, and so does an egg in the incubator.
	static int32_t GetMaxSlot(HouseType type);
	static int32_t GetMaxSlot(Category category);
	int32_t GetSlotCount(HouseType type, Category category) const;
	bool HasEmptySlot(HouseType type, Category category) const {
		return GetSlotCount(type, category) < GetMaxSlot(category);
	}
	void SetEggInfo(int32_t incubator, keys::ItemParam::Defs egg);

	// The mounts that answer the flute and that was ridden last; 0: none.
	int32_t FluteAnimalID = 0, LastRideAnimalID = 0;
	Animal GetFluteAnimal() { return MountOf(FluteAnimalID); }
	Animal GetLastRideAnimal() { return MountOf(LastRideAnimalID); }
	void AllRideAnimalGoBackHome();

	// The encyclopedia's pages, by row of DomesticAnimalParam.
	NewState GetAnimalNewState(int32_t row) const { return _newAnimal.at(std::size_t(row)); }
	void SetAnimalNewState(int32_t row, NewState state) { _newAnimal.at(std::size_t(row)) = state; }
	void ChangeAllAnimalState(NewState state);
	void UnlockEncyclopedia(Category category);
	void Discover(keys::CharacterParam::Defs kind);

	// What has happened in the night. The morning's script empties these.
	std::vector<keys::CharacterParam::Defs> PreBirthInfo; // kinds to be born in this night
	std::vector<Animal> BirthInfo;                        // waiting for their names; the last comes first
	std::vector<std::string> ParentName, SickName, RunName, DeadName;

	void AddRemoveList(const chara::AnimalData& animal); // It leaves at the end of this night.
	void OnAnimalFree();
	void OnDayFinished();
	int32_t GetFoodBuffTime() const { return 0; }
	void OnDisplayInfo() const {}

private:
	void Fields(SaveFields& fields) override;
	void AnimalFields(SaveFields& fields, HouseType type);
	void OnTimeChange(TimeInfo time);
	static void RefreshBarnScene();
	Animal MountOf(int32_t& id);

	std::vector<NewState> _newAnimal;
	int32_t _maxAnimalID = 0;
	std::vector<int32_t> _removeList;
	// Animals keep their characters through a load, because the scene goes on when the load is refused.
	std::map<int32_t, std::weak_ptr<chara::AnimalData>> _everKept;
};

}
