#pragma once

#include <cstdint>

class DebugInfoDisplay;

// Writes how much memory the process holds into the right pane, in red when a phone would run short.
class MemoryMonitor {
public:
	static constexpr int UPDATE_FRAME = 30; // It measures once in so many calls, and one more.
	static constexpr int LIMIT = 1500;      // Megabytes.

	static int64_t GetUsedMemory(); // The resident size in bytes; 0 where the system doesn't tell it.
	void DispMemoryInfoOnGUI(DebugInfoDisplay& display);

private:
	int _counter = 0;
	float _cachedAllocatedMemory = 0; // Megabytes.
};
