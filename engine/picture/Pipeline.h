#pragma once

#include <cstdint>
#include <optional>

// Settings of the renderer for all cameras.
struct Pipeline {
	// Low is for machines without a graphics card, where the processor draws. It leaves out shadow maps, smoothed
	// edges, mirrored pictures and what a lens adds, and draws fewer pixels below a sharp canvas. Every other level is
	// the full picture.
	static constexpr int Low = 1;
	static constexpr int Full = 7;

	// Masks of the layers whose opaque and whose transparent things are drawn. Particles count as transparent.
	std::uint32_t opaqueLayers = ~0u;
	std::uint32_t transparentLayers = ~0u;
	// Seconds in which something gains its detail when it comes near, or loses it far away; 0: at once.
	float detailFade = 0;
	int qualityLevel = Full;        // what the game asks for
	std::optional<int> forcedLevel; // what is drawn whatever the game asks for

	bool IsLow() const { return forcedLevel.value_or(qualityLevel) == Low; }

	static Pipeline& Current() {
		static Pipeline pipeline;
		return pipeline;
	}
};
