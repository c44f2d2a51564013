#pragma once

#include <cstdint>

// Settings of the renderer for all cameras.
struct Pipeline {
	// Masks of the layers whose opaque and whose transparent things are drawn. Particles count as transparent.
	std::uint32_t opaqueLayers = ~0u;
	std::uint32_t transparentLayers = ~0u;
	int qualityLevel = 0; // stored, but without effect: the renderer has one quality

	static Pipeline& Current() {
		static Pipeline pipeline;
		return pipeline;
	}
};
