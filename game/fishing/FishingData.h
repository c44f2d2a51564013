#pragma once

#include "engine/base/Math.h"
#include "engine/base/Notice.h"
#include "game/core/state/GameTime.h"
#include "masterdata/FishParam.h"
#include "masterdata/FishingSpot.h"

#include <map>
#include <memory>
#include <vector>

namespace fishing {

// The fish that live at one spot. Those that are caught or escape come back one at a time, by the game's clock.
class FishingSpotData {
public:
	// The population starts full.
	explicit FishingSpotData(FISHINGSPOT::Defs spot);

	const FISHINGSPOT& Param() const;
	bool IsCountFull() const { return int(FishIds.size()) >= Param().fish_count; }

	// Where the map draws the spot, and where it sends the player who wants to fish there.
	bool CanMap() const { return _canMap; }
	Vector3 WorldMapPos() const { return _worldMapPos; }
	Vector3 EventPos() const { return _eventPos; }

	void RemoveFish(FISHPARAM::Defs fishId); // for a caught fish
	void FishRun(FISHPARAM::Defs fishId);    // It has escaped, and comes back before any new fish.

	// Starts the wait for the next fish, unless the spot is full.
	void SetPopTime();
	GameTime NextRepopTime() const { return _nextRepopTime; }
	// Lets one fish return if that is due, and tells which; None otherwise.
	FISHPARAM::Defs OnTimeChange();
	void RepopFish();   // Fills the spot at once, escaped fish first.
	void OnDayFinish(); // replaces all fish

	std::vector<FISHPARAM::Defs> FishIds; // in the order of their arrival
	Notice<int> OnFishNumChanged;         // with the number of fish that are there now

private:
	void CreateFish(int num); // Draws new fish until there are so many.
	FISHPARAM::Defs RandomFish() const;
	void TellNumber() { OnFishNumChanged(int(FishIds.size())); }

	FISHINGSPOT::Defs _spot;
	std::vector<FISHPARAM::Defs> RepopFishDatas; // escaped fish that will return, the oldest first
	GameTime _nextRepopTime{};
	Vector3 _worldMapPos, _eventPos;
	bool _canMap = false;
};

// The fish of all spots. They outlast the scenes, so a spot that was fished empty stays so while the player is
// indoors. They aren't saved: each day's end and each load draws them anew.
class FishingData {
public:
	void Initialize();

	// Null for no spot. A contest gets a full population of its own, which is forgotten afterwards.
	std::shared_ptr<FishingSpotData> GetFishingSpotData(FISHINGSPOT::Defs spot, bool isTournament = false);

	void RepopFish();
	// When the player sleeps with a save, this waits until the save is written.
	void OnDayFinished();

private:
	std::map<FISHINGSPOT::Defs, std::shared_ptr<FishingSpotData>> _spots;
};

}
