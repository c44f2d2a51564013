#pragma once

#include "game/gimmick/npc/CharacterGate.h"

namespace gimmick {

// Updates the gates of one category of characters.
// Stand-in: there are none.
class CharacterGateUpdater {
public:
	void Initialize(int category) {}
	void RegisterGate(Ref<CharacterGate> gate) {}
	void UnregisterGate(Ref<CharacterGate> gate) {}
	void DeleteCharacterGate() {}
	void OnUpdate() {}
	void OnBecomeNight() {}
	void RefreshNpcPlacementCondition() {}
	void RequestFastTravel() {}
	Task<> RefreshNpcPlacementConditionOnDayFinish() { co_return; }
	Task<> OnFinishedFastTravelPreFadeFinish() { co_return; }
	Task<> OnFinishedFastTravelAfterFadeFinish() { co_return; }
};

} // namespace gimmick
