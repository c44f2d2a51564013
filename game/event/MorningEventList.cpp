/*
 * Tells whether a morning event, or a scene with the player's spouse, could start now, by putting
 * each listed event through the controller's common check until one passes.
 */
#include "game/event/MorningEventList.h"

#include "game/core/state/GameInfo.h"
#include "game/event/EventController.h"
#include "game/player/PlayerInfo.h"

#include <algorithm>

namespace evet {

namespace {

bool CanAnyStart(const std::vector<EventUid>& events) {
	return std::ranges::any_of(events, [](int32_t uid) {
		// Filled by the check but not used: only yes or no matters here.
		EventUndone undone;
		return EventController::CheckEventCommon(nullptr, uid, undone, false);
	});
}

}

bool MorningEventList::IsEnableMorningEvent() const { return CanAnyStart(MorningEvList); }

bool MorningEventList::IsEnableDearEvent() const {
	const auto spouse = GameInfo::Instance()->PlayerInfo().ParentType;
	const auto scenes = std::ranges::find(DearEv, spouse, &DearEventList::Partner);
	// A spouse without an entry has no scenes, and an empty list can't start anything.
	return scenes != DearEv.end() && CanAnyStart(scenes->DearEvList);
}

} // namespace evet
