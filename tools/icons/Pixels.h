#pragma once

#include "engine/base/Math.h"

#include <cstdint>
#include <vector>

// A square picture: colours times opacity, four bytes a pixel, from the bottom row up.
struct Pixels {
	int size = 0;
	std::vector<std::uint8_t> bytes;

	explicit Pixels(int size) : size(size), bytes(std::size_t(size * size * 4)) {}
	std::uint8_t* At(int x, int y) { return &bytes[std::size_t(y * size + x) * 4]; }
	const std::uint8_t* At(int x, int y) const { return &bytes[std::size_t(y * size + x) * 4]; }

	// The smallest square round all that shows, in pixels.
	Rect Covered() const;
	// That square, scaled to fill a picture of the new size but for a margin.
	Pixels Fitted(Rect square, int newSize, int margin) const;

	void CutRound(); // clears the corners outside of a circle
	void KeepWhereDiffers(const Pixels& other);
	void Fill(Color color); // replaces the colour of all visible pixels
	void Outline(Color color, float width);
};
