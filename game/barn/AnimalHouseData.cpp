/*
 * Runs one house from day to day: its animals, troughs, beds, incubator and dirt. OnDayFinished
 * takes the night in a fixed order: animals outside come home, the hungry eat from the fullest
 * slots, dirt grows, each animal closes its day, and eggs ripen. Hatched eggs leave only their
 * kind in PreBirthInfo, from which AnimalHouseInfo makes the animals afterwards. While IsGrazing
 * is set, OnTimeChange passes the clock on to the animals outside.
 */
#include "game/barn/AnimalHouseData.h"

#include "engine/base/Random.h"
#include "engine/world/SceneObject.h"
#include "game/barn/AnimalData.h"
#include "game/barn/AnimalHouseInfo.h"
#include "game/barn/AnimalHouseManager.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/core/state/GameInfo.h"
#include "game/field/PartMapManager.h"
#include "game/gimmick/GimmickManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerManager.h"
#include "masterdata/DomesticAnimalParam.h"
#include "masterdata/EggParam.h"
#include "masterdata/EventFlag.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MyHomeLevel.h"
#include "masterdata/PartMapSettings.h"

#include <algorithm>

namespace farm {

using State = chara::AnimalData::AnimalState;

namespace {

const auto& BarnLevel() {
	const int32_t level = gimmick::GimmickManager::CalcMyHomeLevel(MYHOMELEVEL::MyAnimalHouseLevel);
	return TableAccessor::MyHomeLevel()->Item(MYHOMELEVEL::MyAnimalHouseLevel).Level[level];
}

bool IsEggItem(int32_t id) {
	const auto items = TableAccessor::ItemParam();
	return items->HasRecord(id) && items->category(id) == ITEMCATEGORY::Egg;
}

}

AnimalHouseData::AnimalHouseData(int troughs, int beds, int smallBeds, int incubators)
	: FoodPlaceInfos(troughs), BedAnimalIDs(beds), SmallBedArgs(smallBeds), EggInfos(incubators) {}

void AnimalHouseData::Initialize(float dirt) {
	AnimalDatas.Clear();
	_dirtNum = dirt;
	Dirts.clear();
	for (FoodPlaceInfo& trough : FoodPlaceInfos) {
		for (FoodSlotInfo& slot : trough.FoodSlotInfos) slot.SetFoodCount(0);
	}
	// Filling in place keeps the vectors' sizes, on which FixtureFields insists.
	std::ranges::fill(BedAnimalIDs, 0);
	std::ranges::fill(SmallBedArgs, 0);
	std::ranges::fill(EggInfos, EggInfo());
	IsGrazing = false;
}

int32_t AnimalHouseData::GetNum(AnimalCategory category) const {
	const auto isOne = [&](const auto& entry) { return CategoryOf(entry.second->CharaId()) == category; };
	return int32_t(std::ranges::count_if(AnimalDatas, isOne));
}

int32_t AnimalHouseData::DIRT_MAX_NUM() { return BarnLevel().param4; }

// Fractions add up: with a maximum of 5, 0.6 and 0.6 make 1.2, while 4.8 and 0.6 stop at 5. A
// negative count takes dirt away, down to 0.
void AnimalHouseData::CreateDirt(float count) { _dirtNum = std::clamp(_dirtNum + count, 0.0f, float(DIRT_MAX_NUM())); }

FoodSlotInfo* AnimalHouseData::GetMaxFoodSlot() {
	FoodSlotInfo* fullest = nullptr;
	for (FoodPlaceInfo& trough : FoodPlaceInfos) {
		FoodSlotInfo* slot = trough.GetMaxFoodSlotInfo();
		// A tie stays with the earlier trough.
		if (slot && (!fullest || slot->FoodCount() > fullest->FoodCount())) fullest = slot;
	}
	return fullest;
}

// Looks for the animal before it looks for a 0, so asking again gives the same bed. With beds 0,
// 7, 0, id 7 gets index 1 and id 9 takes index 0. A length beyond the vector is clamped.
int32_t AnimalHouseData::GetBedIdxByID(bool useBigBed, int32_t id, int32_t length) {
	std::vector<int32_t>& beds = useBigBed ? BedAnimalIDs : SmallBedArgs;
	const auto end = beds.begin() + std::clamp(length, 0, int32_t(beds.size()));
	auto bed = std::find(beds.begin(), end, id);
	if (bed == end) bed = std::find(beds.begin(), end, 0);
	if (bed == end) return -1;
	*bed = id;
	return int32_t(bed - beds.begin());
}

void AnimalHouseData::ReleaseBedById(bool big, int32_t id) {
	std::ranges::replace(big ? BedAnimalIDs : SmallBedArgs, id, 0);
}

bool AnimalHouseData::TryAddEgg(int32_t item) {
	// Both the level and the number of small beds limit the nests; a house without small beds
	// refuses every egg.
	const auto end = SmallBedArgs.begin() + std::clamp(BarnLevel().param3, 0, int32_t(SmallBedArgs.size()));
	const auto nest = std::find(SmallBedArgs.begin(), end, 0);
	if (nest == end) return false;
	*nest = item;
	return true;
}

void AnimalHouseData::StartGrazing() {
	IsGrazing = true;
	for (const auto& [id, animal] : AnimalDatas) {
		if (!animal->CanGraze()) continue;
		animal->SetState(State::Grazing);
		animal->StartGraze();
	}
}

void AnimalHouseData::EndGrazing(TimeInfo time) {
	IsGrazing = false;
	for (const auto& [id, animal] : AnimalDatas) {
		if (animal->State() != State::Grazing) continue;
		animal->EndGraze(time);
		animal->SetState(State::InHouse);
	}
}

void AnimalHouseData::Neglect() {
	IsGrazing = false;
	for (const auto& [id, animal] : AnimalDatas) {
		if (animal->State() != State::Grazing) continue;
		animal->Neglect();
		animal->SetState(State::InHouse);
		GameInfo::Instance()->SetEventFlag(EVENTFLAG::Flag_80, true);
	}
}

void AnimalHouseData::OnTimeChange(TimeInfo time) {
	if (!IsGrazing) return;
	for (const auto& [id, animal] : AnimalDatas) {
		if (animal->State() == State::Grazing) animal->CheckGrazeTime(time);
	}
}

void AnimalHouseData::OnDayFinished() {
	// On a day without grazing this brings the grazing ones in; on a grazing day it leaves them to
	// Neglect.
	SendDistantMountsHome();
	if (IsGrazing) {
		Neglect();
		AnimalHouseManager::Instance()->StartDither(0, 0).Forget();
	}
	CheckAnimalHungryAndFoodSlot();

	// Taken before tonight's dirt is added: 0.8 plus 0.5 gives 1.3, but the animals hear of it on
	// the next night at the earliest.
	const bool hasDirt = _dirtNum >= 1;
	float dirt = 0;
	for (const auto& [id, animal] : AnimalDatas) dirt += animal->Param().dirty;
	CreateDirt(dirt);
	for (const auto& [id, animal] : AnimalDatas) animal->OnDayFinished(hasDirt);
	Incubate();
}

// A mount that was called stays out only while the player is near it. One that was left outside on a day without
// grazing finds its own way home, as does one whose character has gone with its map: no bell would call them.
void AnimalHouseData::SendDistantMountsHome() {
	for (const auto& [id, animal] : AnimalDatas) {
		if (animal->State() == State::Grazing && !IsGrazing) animal->GotoHome();
		if (animal->State() != State::RidingWait) continue;
		const auto maps = PartMapManager::Instance();
		const Ref<SceneObject> player = PlayerManager::Instance()->PlayerObject();
		// Without a character, a player or a field map there is nothing to measure, and the mount
		// goes home.
		if (animal->NpcAnimal() && player && maps->IsFieldMap()) {
			const Vector3 here = player->Position(), there = animal->NpcAnimal()->Host().Position();
			const auto mapOf = [&](Vector3 place) {
				return maps->GetPartMapIdFromPosition(place, PARTMAPSETTINGS::Settings_Default);
			};
			// The distance helps at a border: 4 units apart on two different maps is still near.
			if (mapOf(here) == mapOf(there) || Distance(here, there) <= 10) continue;
		}
		animal->GotoHome();
	}
}

// Those who haven't eaten empty the troughs, in a random order.
void AnimalHouseData::CheckAnimalHungryAndFoodSlot() {
	std::vector<Animal> order;
	for (const auto& [id, animal] : AnimalDatas) order.push_back(animal);
	// In the map's own order the same animals would go first whenever food is short.
	Random::Shuffle(order);
	for (const Animal& animal : order) {
		if (!animal->Hungry() || animal->IsSickOrPregnant()) continue;
		FoodSlotInfo* slot = GetMaxFoodSlot();
		if (!slot) return;
		// Two troughs with one filled slot each, 3 and 5, go to 3 and 4, then 3 and 3, then 2 and
		// 3.
		slot->SetFoodCount(slot->FoodCount() - 1);
		animal->EatFeed(false);
	}
}

void AnimalHouseData::Incubate() {
	for (EggInfo& egg : EggInfos) {
		if (egg._id == 0) continue;
		const EGGPARAM& row = TableAccessor::EggParam()->Item(TableAccessor::ItemParam()->param(egg._id));
		// Tonight counts: with a row.day of 3, _day goes 1, 2, 3 and the egg hatches on the third
		// night.
		if (++egg._day < row.day) continue;
		GameInfo::Instance()->AnimalHosueInfo().PreBirthInfo.push_back(row.character);
		egg = {};
	}
}

// Reading and writing share this code, so the order of the calls is the layout of the file.
void AnimalHouseData::FixtureFields(SaveFields& fields) {
	const auto each = [&](auto& fixtures, auto carry) { // Their number never changes.
		const int32_t count = fields.Count(fixtures.size());
		fields.Require(count == int32_t(fixtures.size()), count);
		std::ranges::for_each(fixtures, carry);
	};
	fields.Bool(IsGrazing);
	each(BedAnimalIDs, [&](int32_t& id) { fields.Int(id, 0); });
	each(SmallBedArgs, [&](int32_t& held) {
		fields.Int(held, 0);
		// Animal ids lie below the egg range and pass; a number above 80002 has to be an egg item.
		fields.Require(!IsEgg(held) || IsEggItem(held), held);
	});
	fields.Float(_dirtNum);
	// A NaN fails too, since both comparisons are false for it.
	fields.Require(_dirtNum >= 0 && _dirtNum < 1000);
	fields.List(Dirts, [&](int32_t& spot) { fields.Int(spot, 0); });
	each(FoodPlaceInfos, [&](FoodPlaceInfo& trough) {
		each(trough.FoodSlotInfos, [&](FoodSlotInfo& slot) {
			int32_t count = slot.FoodCount();
			fields.Int(count, 0, FoodSlotInfo::FULL_FOOD_COUNT);
			slot.SetFoodCount(count);
		});
	});
	each(EggInfos, [&](EggInfo& egg) {
		fields.Int(egg._id);
		fields.Require(egg._id == 0 || IsEggItem(egg._id), egg._id);
		fields.Int(egg._day, 0, 1000);
	});
}

}
