/*
 * Puts the frame number and the level before a message for the engine's log.
 */
#include "game/core/util/DebugLog.h"

#include "engine/base/Log.h"
#include "engine/base/Time.h"

namespace Tevrin {

void DebugLog::WriteLine(std::string_view level, std::string_view text) {
	::Log::Trace(Format("[{}][{}]:{}", Time::FrameCount(), level, text));
}

} // namespace Tevrin
