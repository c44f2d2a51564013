/*
 * Owns both houses and what concerns the animals as a whole: ids, free places, encyclopedia pages,
 * mounts and the night's news. AddAnimal numbers new animals and files them by house.
 * OnDayFinished lets each house finish its day, turns hatched kinds into animals, takes out those
 * on _removeList and then has the barn scene refreshed. Fields reads and writes the save, and
 * through _everKept a load refills animal objects that still live instead of replacing them.
 */
#include "game/barn/AnimalHouseInfo.h"

#include "game/barn/AnimalData.h"
#include "game/barn/AnimalHouseManager.h"
#include "game/barn/AnimalHouseManagerImpl.h"
#include "game/core/platform/AchievementManager.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/gimmick/GimmickManager.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/AnimalCategory.h"
#include "masterdata/DomesticAnimalParam.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MyHomeLevel.h"

#include <algorithm>

namespace farm {

using chara::AnimalData;

// In the order of HouseType, by which House picks its entry. The pets' corner has no small beds
// and no incubator.
AnimalHouseInfo::AnimalHouseInfo()
	: AnimalHouseDatas{AnimalHouseData(FOOD_PLACE_MAX_RANCH, BED_MAX_RANCH, BED_MAX_RANCH, 1),
					   AnimalHouseData(FOOD_PLACE_MAX_MYHOUSE, BED_MAX_MYHOUSE, 0, 0)} {}

void AnimalHouseInfo::Initialize() {
	_maxAnimalID = 0;
	FluteAnimalID = 0;
	LastRideAnimalID = 0;
	_newAnimal.assign(TableAccessor::DomesticAnimalParam()->GetSize(), NewState::Unacquired);
	House(HouseType::AnimalHouse).Initialize(3); // The barn has stood empty for long.
	House(HouseType::MyHouse).Initialize(0);
	for (auto* names : {&ParentName, &SickName, &RunName, &DeadName}) names->clear();
	PreBirthInfo.clear();
	BirthInfo.clear();
	_removeList.clear();
	// Ids start again at 1, so an animal of the old game must not be found under a new one's id.
	_everKept.clear();
	// Unsubscribing first keeps it at one subscription however often this runs.
	GameInfo::Instance()->TimeChange.Unsubscribe({this, &AnimalHouseInfo::OnTimeChange});
	GameInfo::Instance()->TimeChange.Subscribe({this, &AnimalHouseInfo::OnTimeChange});
}

Animal AnimalHouseInfo::AddAnimal(CHARACTERPARAM::Defs kind) { return AddAnimal(std::make_shared<AnimalData>(kind)); }

Animal AnimalHouseInfo::AddAnimal(Animal animal) {
	// The first id is 1, which leaves 0 to mean nobody in the beds and for the mounts.
	animal->SetID(++_maxAnimalID);
	House(animal->HouseType()).AnimalDatas.Add(animal->ID(), animal);
	_everKept[animal->ID()] = animal;
	Discover(animal->CharaId());
	return animal;
}

void AnimalHouseInfo::Discover(CHARACTERPARAM::Defs kind) {
	const int32_t row = TableAccessor::CharacterParam()->param(kind);
	// Only a kind that is still unacquired gets further, so a later animal of it doesn't turn the
	// page new again.
	if (GetAnimalNewState(row) != NewState::Unacquired) return;
	SetAnimalNewState(row, NewState::New);
	AchievementManager::Instance()->CheckAchievement_EncyclopediaAnimal();
}

Animal AnimalHouseInfo::GetAnimalData(int32_t id) const {
	for (const AnimalHouseData& house : AnimalHouseDatas) {
		if (const Animal* animal = house.AnimalDatas.Find(id)) return *animal;
	}
	return nullptr;
}

Animal AnimalHouseInfo::GetAnimalDataOf(Id<CHARACTERID> dataId) const {
	for (const Animal& animal : AllAnimals()) {
		if (animal->DataId() == dataId) return animal;
	}
	return nullptr;
}

std::vector<Animal> AnimalHouseInfo::GetAnimalData(HouseType type) const {
	std::vector<Animal> animals;
	for (const auto& [id, animal] : House(type).AnimalDatas) animals.push_back(animal);
	return animals;
}

std::vector<Animal> AnimalHouseInfo::AllAnimals() const {
	std::vector<Animal> animals = GetAnimalData(HouseType::AnimalHouse);
	std::ranges::copy(GetAnimalData(HouseType::MyHouse), std::back_inserter(animals));
	return animals;
}

bool AnimalHouseInfo::HasAnimal() const {
	return std::ranges::any_of(AnimalHouseDatas, [](const auto& house) { return !house.AnimalDatas.IsEmpty(); });
}

int32_t AnimalHouseInfo::GetMaxSlot(HouseType type) {
	if (type == HouseType::MyHouse) return GetMaxSlot(Category::Pet);
	return GetMaxSlot(Category::AnimalL) + GetMaxSlot(Category::AnimalS);
}

int32_t AnimalHouseInfo::GetMaxSlot(Category category) {
	const auto building = category == Category::Pet ? MYHOMELEVEL::MyHomeLevel : MYHOMELEVEL::MyAnimalHouseLevel;
	const auto& level =
		TableAccessor::MyHomeLevel()->Item(building).Level[gimmick::GimmickManager::CalcMyHomeLevel(building)];
	return category == Category::AnimalS ? level.param2 : level.param1;
}

// Counts places taken, not only animals: three large ones of which one is pregnant take 4, four
// small ones and an egg take 5. For pets it is simply everyone in the house.
int32_t AnimalHouseInfo::GetSlotCount(HouseType type, Category category) const {
	const AnimalHouseData& house = House(type);
	if (category == Category::Pet) return house.AnimalDatas.Count();
	const auto expects = [](const auto& entry) {
		return entry.second->UseBigBed() && (entry.second->IsPregnant() || entry.second->Potion());
	};
	const auto holdsEgg = [](const EggInfo& egg) { return egg._id != 0; };
	return house.GetNum(category) + int32_t(category == Category::AnimalL
												? std::ranges::count_if(house.AnimalDatas, expects)
												: std::ranges::count_if(house.EggInfos, holdsEgg));
}

void AnimalHouseInfo::SetEggInfo(int32_t incubator, ITEMPARAM::Defs egg) {
	House(HouseType::AnimalHouse).EggInfos.at(std::size_t(incubator)) = {egg, 0};
}

// Takes the id by reference, so that one whose animal is no longer in the barn is reset to 0 by
// the query.
Animal AnimalHouseInfo::MountOf(int32_t& id) {
	const Animal* animal = House(HouseType::AnimalHouse).AnimalDatas.Find(id);
	if (!animal) id = 0;
	return animal ? *animal : nullptr;
}

void AnimalHouseInfo::AllRideAnimalGoBackHome() {
	for (const auto& [id, animal] : House(HouseType::AnimalHouse).AnimalDatas) {
		if (animal->State() == AnimalData::AnimalState::RidingWait) animal->GotoHome();
	}
}

void AnimalHouseInfo::ChangeAllAnimalState(NewState state) { std::ranges::fill(_newAnimal, state); }

void AnimalHouseInfo::UnlockEncyclopedia(Category category) {
	for (std::size_t row = 0; row < _newAnimal.size(); row++) {
		const int32_t own =
			TableAccessor::AnimalCategory()->category(TableAccessor::DomesticAnimalParam()->category(row));
		if (Category(own) == category && _newAnimal[row] == NewState::Unacquired) _newAnimal[row] = NewState::Acquired;
	}
}

// Only noted here, because taking the animal out at once could disturb a running loop over
// AnimalDatas.
void AnimalHouseInfo::AddRemoveList(const AnimalData& animal) { _removeList.push_back(animal.ID()); }

void AnimalHouseInfo::OnAnimalFree() {
	if (HasAnimal()) return;
	for (AnimalHouseData& house : AnimalHouseDatas) house.IsGrazing = false;
}

void AnimalHouseInfo::OnTimeChange(TimeInfo time) {
	SE = false;
	for (AnimalHouseData& house : AnimalHouseDatas) house.OnTimeChange(time);
}

void AnimalHouseInfo::OnDayFinished() {
	for (AnimalHouseData& house : AnimalHouseDatas) {
		house.OnDayFinished();
		// The exchange empties the list, so the second house doesn't bring the same young into the
		// world again.
		for (const auto kind : std::exchange(PreBirthInfo, {})) BirthInfo.push_back(AddAnimal(kind));
	}
	// Waits for both houses, so those who leave still take part in this night. The list doesn't
	// say which house.
	for (const int32_t id : std::exchange(_removeList, {})) {
		for (AnimalHouseData& house : AnimalHouseDatas) house.AnimalDatas.Remove(id);
	}
	const auto environment = EnvironmentManager::Instance();
	if (environment->SleepSaveFlag()) {
		environment->RegisterAfterSleepCallback(&AnimalHouseInfo::RefreshBarnScene);
	} else {
		RefreshBarnScene();
	}
	// Comes after the removals, so MountOf also clears the id of a mount that has just left.
	if (const Animal mount = GetFluteAnimal(); mount && mount->IsSickOrPregnant()) FluteAnimalID = 0;
}

void AnimalHouseInfo::RefreshBarnScene() {
	if (const auto scene = AnimalHouseManager::InstanceImpl()) scene->OnDayFinished();
}

void AnimalHouseInfo::Fields(SaveFields& fields) {
	const auto record = [&](Animal& animal) {
		if (!animal) animal = std::make_shared<AnimalData>();
		animal->Fields(fields);
	};
	fields.Version(S_VERSION);
	if (fields.IsReading()) {
		// Without this, AnimalFields would meet the ids of the running game and refuse them as
		// doubles.
		for (AnimalHouseData& house : AnimalHouseDatas) house.AnimalDatas.Clear();
	}
	for (const HouseType type : {HouseType::AnimalHouse, HouseType::MyHouse}) {
		AnimalFields(fields, type);
		House(type).FixtureFields(fields);
	}
	fields.Int(FluteAnimalID, 0);
	fields.Int(LastRideAnimalID, 0);
	// The limit keeps animal ids under the egg items, with which they share SmallBedArgs; IsEgg
	// tells them apart by number.
	fields.Int(_maxAnimalID, 0, 80000);
	// A counter of 5 beside an animal 7 would give out 7 again with the second new animal.
	for (const Animal& animal : AllAnimals()) fields.Require(animal->ID() <= _maxAnimalID, animal->ID());
	fields.List(_newAnimal, [&](NewState& state) { fields.Enum(state); });
	// A save with fewer pages than the table gets the rest as unacquired; surplus ones are cut
	// off.
	_newAnimal.resize(TableAccessor::DomesticAnimalParam()->GetSize(), NewState::Unacquired);

	// They are written from the top of their stack and read from its bottom, so a load turns their order round.
	std::vector<Animal> newborns(BirthInfo.rbegin(), BirthInfo.rend());
	fields.List(newborns, record);
	if (fields.IsReading()) BirthInfo = newborns;
	for (auto* names : {&ParentName, &SickName, &RunName, &DeadName}) {
		fields.List(*names, [&](std::string& name) { fields.Text(name); });
	}
}

// Works on a copied list, which is enough for writing. When reading, the house is empty by now,
// and the records are checked before they enter it.
void AnimalHouseInfo::AnimalFields(SaveFields& fields, HouseType type) {
	std::vector<Animal> animals = GetAnimalData(type);
	fields.List(animals, [&](Animal& animal) {
		if (!animal) animal = std::make_shared<AnimalData>();
		animal->Fields(fields);
		fields.Require(animal->HouseType() == type, animal->ID());
	});
	if (!fields.IsReading()) return;
	for (Animal& animal : animals) {
		fields.Require(!GetAnimalData(animal->ID()), animal->ID()); // Nobody lives in two houses.
		// An object that something still holds takes over the saved values and goes back into the
		// house, so pointers to it stay good. For an unknown id, the map makes an empty entry and
		// lock gives null.
		if (const Animal kept = _everKept[animal->ID()].lock()) {
			kept->TakeSavedValues(*animal);
			animal = kept;
		}
		_everKept[animal->ID()] = animal;
		House(type).AnimalDatas.Add(animal->ID(), animal);
	}
}

}
