#pragma once

#include "engine/base/Math.h"

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

// A line of content/ui/Icons.lua, which describes the fields.
struct Icon {
	static constexpr int VERSION = 3; // Count it up to have all icons drawn anew.
	static constexpr int SIZE = 160;  // pixels a side

	std::string name; // below the content folder, without an ending
	std::string model;
	Vector3 view; // degrees: from above, round the model, and tilted
	bool isFace = false;
	float near = 1;
	std::string slot; // the colour slot that is painted
	Color paint;
	bool showsOnlySlot = false;
	std::optional<Color> silhouette;
	std::string backdrop, swatch;  // for a photograph
	int width = 720, height = 720; // of a photograph, in pixels

	bool IsPhotograph() const { return !backdrop.empty(); }
	const char* Ending() const { return IsPhotograph() ? ".webp" : ".png"; }

	// Of everything that decides how it looks, apart from the engine and from what stands behind a photograph: taking
	// all of those again for every change to the village would take a minute each time.
	std::uint64_t fingerprint = 0;

	// Without those that somebody has drawn by hand.
	static std::vector<Icon> ReadAll();
};
