#pragma once

#include <cstdint>

// Settings of the renderer that hold for all cameras.
struct Pipeline {
	// The layers whose opaque and whose transparent things are drawn: a bit each. Particles count as transparent.
	std::uint32_t opaqueLayers = ~0u;
	std::uint32_t transparentLayers = ~0u;
	int qualityLevel = 0; // It is only stored: the renderer has one quality.

	static Pipeline& Current() {
		static Pipeline pipeline;
		return pipeline;
	}
};
