#pragma once

#include "engine/base/Text.h"

#include <cstdint>

namespace Msg {

// The label of a line that stands in a script in both its languages. The build packs the line under it, and the
// running script finds it again by the same words.
inline std::string LineLabel(std::string_view english, std::string_view german) {
	uint64_t hash = 0xCBF29CE484222325; // FNV-1a
	for (const std::string_view text : {english, std::string_view("|"), german}) {
		for (const char byte : text) hash = (hash ^ uint8_t(byte)) * 0x100000001B3;
	}
	return Format("LINE_{:016X}", hash);
}

} // namespace Msg
