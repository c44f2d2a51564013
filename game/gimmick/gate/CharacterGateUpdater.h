#pragma once

#include "engine/base/Task.h"

#include <deque>
#include <vector>

namespace gimmick {

class CharacterGate;

// Gives the gates of one category of characters their turns, a slice at a time: each call initialises some new
// gates and steps one bucket of the others. It also passes journeys, nightfall and changes of flags on to them.
class CharacterGateUpdater {
public:
	void Initialize(int32_t category);
	void RegisterGate(Ref<CharacterGate> gate) { _initList.push_back(gate); }
	void UnregisterGate(Ref<CharacterGate> gate);
	void DeleteCharacterGate();
	void OnUpdate();

	void RequestFastTravel();
	// Both wait for the gates of the new place. The first then places their characters one after the other.
	Task<> OnFinishedFastTravelPreFadeFinish() { return FinishFastTravel(true); }
	Task<> OnFinishedFastTravelAfterFadeFinish() { return FinishFastTravel(false); }
	void OnBecomeNight();
	void RefreshNpcPlacementCondition();
	// One gate after the other; no bucket is stepped meanwhile.
	Task<> RefreshNpcPlacementConditionOnDayFinish();

private:
	static constexpr std::size_t MAX_NUM_COOCKLE = 500, MAX_NUM_ANIMAL = 100;

	using Bucket = std::vector<Ref<CharacterGate>>;

	void InitializeNewGates();
	void PutInBucket(CharacterGate& gate);
	// A copy, which gates may come and go under.
	Bucket AllGates() const;
	Task<> FinishFastTravel(bool awaitsEach);

	std::deque<Ref<CharacterGate>> _initList;
	std::vector<Bucket> _gateList{1};
	std::size_t _maxNum = MAX_NUM_ANIMAL; // gates in a bucket
	std::size_t _frameCount = 0;
	int _dayEndRefreshes = 0;
};

}
