/*
 * Keeps the fish of each fishing spot and refills them as game time passes. A spot's population is
 * filled when it is built, shrinks through RemoveFish and FishRun, and grows again through
 * OnTimeChange or, all at once, RepopFish. Outside contests a spot is built on first request and
 * then shared, so its state lasts between visits.
 */
#include "game/fishing/FishingData.h"

#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/fishing/Lottery.h"
#include "game/fishing/WorldMapIconPositionData.h"
#include "game/masterdata/TableAccessor.h"

#include <algorithm>

namespace fishing {

// One spot

FishingSpotData::FishingSpotData(FISHINGSPOT::Defs spot) : _spot(spot) {
	for (const FishingSpotPosInfo& place : WorldMapIconPositionData::Load()->FishingSpots()) {
		if (place.Id != spot) continue;
		_canMap = true;
		_worldMapPos = place.Pos;
		_eventPos = place.StandPos;
	}
	CreateFish(Param().fish_count);
}

const FISHINGSPOT& FishingSpotData::Param() const { return TableAccessor::FishingSpot()->Item(_spot); }

void FishingSpotData::CreateFish(int num) {
	while (int(FishIds.size()) < num) FishIds.push_back(RandomFish());
}

FISHPARAM::Defs FishingSpotData::RandomFish() const {
	const auto& slots = Param().fish;
	// An empty slot weighs nothing: with weights 30, 0 and 10, a lot of 35 leaves 5 after the
	// first, passes the second and takes the third.
	return slots[DrawByWeight(slots, [](const auto& slot) { return slot.fish >= 1 ? slot.probability : 0; })].fish;
}

void FishingSpotData::RemoveFish(FISHPARAM::Defs fishId) {
	if (const auto fish = std::ranges::find(FishIds, fishId); fish != FishIds.end()) FishIds.erase(fish);
	TellNumber();
}

void FishingSpotData::FishRun(FISHPARAM::Defs fishId) {
	RemoveFish(fishId);
	RepopFishDatas.push_back(fishId);
}

void FishingSpotData::SetPopTime() {
	if (!IsCountFull()) _nextRepopTime = GameInfo::Instance()->GameTime() + Param().repop_interval_min;
}

FISHPARAM::Defs FishingSpotData::OnTimeChange() {
	if (IsCountFull() || GameInfo::Instance()->GameTime() < _nextRepopTime) return FISHPARAM::None;
	const FISHPARAM::Defs fish = RepopFishDatas.empty() ? RandomFish() : RepopFishDatas.front();
	if (!RepopFishDatas.empty()) RepopFishDatas.erase(RepopFishDatas.begin());
	FishIds.push_back(fish);
	// Comes after the push, so that the fish that fills the spot starts no new wait.
	SetPopTime();
	TellNumber();
	return fish;
}

void FishingSpotData::RepopFish() {
	// Escaped fish count towards the population: with room for 5, 2 present and 1 escaped,
	// CreateFish draws 2.
	FishIds.insert(FishIds.end(), RepopFishDatas.begin(), RepopFishDatas.end());
	RepopFishDatas.clear();
	CreateFish(Param().fish_count);
	TellNumber();
}

void FishingSpotData::OnDayFinish() {
	FishIds.clear();
	// Forgotten first, or RepopFish would bring yesterday's escaped fish back.
	RepopFishDatas.clear();
	RepopFish();
}

// All spots

void FishingData::Initialize() {
	for (const FISHINGSPOT& row : *TableAccessor::FishingSpot()) GetFishingSpotData(row.uid);
}

std::shared_ptr<FishingSpotData> FishingData::GetFishingSpotData(FISHINGSPOT::Defs spot, bool isTournament) {
	if (spot == FISHINGSPOT::None) return nullptr;
	if (isTournament) return std::make_shared<FishingSpotData>(spot);
	// A reference into the map, so the assignment below stores the new spot.
	std::shared_ptr<FishingSpotData>& data = _spots[spot];
	if (!data) data = std::make_shared<FishingSpotData>(spot);
	return data;
}

void FishingData::RepopFish() {
	for (const auto& [spot, data] : _spots) data->RepopFish();
}

void FishingData::OnDayFinished() {
	EnvironmentManager& environment = *EnvironmentManager::Instance();
	const EnvironmentManager::Callback again{this, &FishingData::OnDayFinished};
	// Removed before each test, so the callback is neither left behind after the sleep nor
	// registered twice.
	environment.UnregisterAfterSleepCallback(again);
	if (environment.SleepSaveFlag()) return environment.RegisterAfterSleepCallback(again);
	for (const auto& [spot, data] : _spots) data->OnDayFinish();
}

}
