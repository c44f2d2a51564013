/*
 * Spreads the work of many gates over the updates. New gates wait in a queue, are initialised in
 * batches and then join buckets of limited size, of which one is stepped at each update. Journeys,
 * nightfall and refreshes go to the gates in the buckets at once, over a copy of the list.
 */
#include "game/gimmick/gate/CharacterGateUpdater.h"

#include "engine/base/Failure.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/gate/CharacterGate.h"

#include <algorithm>

namespace gimmick {

namespace {
constexpr int32_t coockleCategory = 3;
constexpr int batchSize = 50; // gates initialised in one call
}

void CharacterGateUpdater::Initialize(int32_t category) {
	_maxNum = category == coockleCategory ? MAX_NUM_COOCKLE : MAX_NUM_ANIMAL;
}

void CharacterGateUpdater::UnregisterGate(Ref<CharacterGate> gate) {
	// The index is -1 until a gate has a bucket. Converted to an unsigned type that is huge, so
	// such a gate fails the test.
	if (std::size_t(gate->ManagedIndex) < _gateList.size()) std::erase(_gateList[gate->ManagedIndex], gate);
}

void CharacterGateUpdater::DeleteCharacterGate() {
	for (const auto& gate : AllGates()) gate->Destroy();
	for (Bucket& bucket : _gateList) bucket.clear();
}

void CharacterGateUpdater::OnUpdate() {
	InitializeNewGates();
	if (_dayEndRefreshes > 0) return;
	// With three buckets a gate gets its turn at every third update.
	const Bucket& bucket = _gateList[++_frameCount % _gateList.size()];
	for (std::size_t i = 0; i < bucket.size(); i++) {
		if (bucket[i]) bucket[i]->ExternalUpdate();
	}
}

void CharacterGateUpdater::InitializeNewGates() {
	for (int count = 0; count < batchSize && !_initList.empty();) {
		const Ref<CharacterGate> gate = _initList.front();
		_initList.pop_front();
		// Gates destroyed while waiting don't count towards the batch.
		if (!gate) continue;
		gate->Initialize();
		if (!gate->IsScheduleCtrlChild()) PutInBucket(*gate);
		count++;
	}
}

void CharacterGateUpdater::PutInBucket(CharacterGate& gate) {
	// Takes the first bucket with room, so places freed earlier are filled again. With a limit of
	// 100 and one full bucket, the next gate opens a second one and gets index 1.
	const auto roomy = std::ranges::find_if(_gateList, [&](const Bucket& bucket) { return bucket.size() < _maxNum; });
	gate.ManagedIndex = int(roomy - _gateList.begin());
	(roomy == _gateList.end() ? _gateList.emplace_back() : *roomy).push_back(&gate);
}

CharacterGateUpdater::Bucket CharacterGateUpdater::AllGates() const {
	Bucket all;
	for (const Bucket& bucket : _gateList)
		std::ranges::copy_if(bucket, std::back_inserter(all), [](auto gate) { return bool(gate); });
	return all;
}

// What all gates hear.

void CharacterGateUpdater::RequestFastTravel() {
	for (const auto& gate : AllGates()) gate->OnStartFastTravel();
}

Task<> CharacterGateUpdater::FinishFastTravel(bool awaitsEach) {
	const auto travelsOn = [] { return GimmickManager::Instance()->IsRequestedFastTravel(); };
	// A new journey ends the wait, and the loop below as well.
	co_await Until([&] { return _initList.empty() || travelsOn(); });
	for (const auto& gate : AllGates()) {
		if (travelsOn()) break;
		// A gate can be destroyed while an earlier one is awaited.
		if (!gate) continue;
		Task<> placing = gate->OnFinishedFastTravel();
		if (awaitsEach) co_await placing;
	}
}

void CharacterGateUpdater::OnBecomeNight() {
	for (const auto& gate : AllGates()) gate->OnBecomeNight();
}

void CharacterGateUpdater::RefreshNpcPlacementCondition() {
	for (const auto& gate : AllGates()) gate->RefreshPlacementCondition();
}

Task<> CharacterGateUpdater::RefreshNpcPlacementConditionOnDayFinish() {
	// A counter, as two refreshes may overlap; stepping resumes when the last one ends, even by an
	// exception.
	_dayEndRefreshes++;
	const Finally refreshed([this] { _dayEndRefreshes--; });
	for (const auto& gate : AllGates()) {
		if (gate) co_await gate->RefreshPlacementConditionImpl();
	}
}

}
