#pragma once

#include "game/event/EventData.h"
#include "masterdata/CharacterParam.h"

namespace evet {

// The scenes of somebody whom the player may have married.
struct DearEventList {
	CHARACTERPARAM::Defs Partner = CHARACTERPARAM::None;
	std::vector<EventUid> DearEvList;
};

// The events that can start a day.
struct MorningEventList {
	std::vector<EventUid> MorningEvList;
	std::vector<DearEventList> DearEv;

	// Whether one of them could start now.
	bool IsEnableMorningEvent() const;
	bool IsEnableDearEvent() const; // of the player's spouse
};

} // namespace evet
