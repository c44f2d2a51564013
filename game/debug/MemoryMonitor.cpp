/*
 * Prints the memory in use against the limit on each call, from a figure that is measured anew
 * only on every 31st.
 */
#include "game/debug/MemoryMonitor.h"

#include "engine/base/ProcessMemory.h"
#include "engine/base/Text.h"
#include "game/core/debug/DebugInfoDisplay.h"

int64_t MemoryMonitor::GetUsedMemory() { return ResidentBytes(); }

void MemoryMonitor::DispMemoryInfoOnGUI(DebugInfoDisplay& display) {
	using enum DebugInfoDisplay::ColorTag;
	if (++_counter > UPDATE_FRAME) {
		_counter = 0;
		_cachedAllocatedMemory = float(GetUsedMemory()) / 1024 / 1024;
	}
	// Compared before the cut to whole numbers: 1360 of 1500 MB is 90.67, so the line reads 90%
	// and is red already.
	const float percent = _cachedAllocatedMemory * 100 / LIMIT;
	display.StartColorTag(percent > 90 ? Red : White, DebugInfoDisplay::Target::R);
	display.AddTextR(Format("Memory : {} / {} MB ({}%)", int(_cachedAllocatedMemory), LIMIT, int(percent)));
	display.EndColorTag(DebugInfoDisplay::Target::R);
}
