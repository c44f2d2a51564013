/*
 * Works on square pictures of four bytes a pixel, alpha last: finds the covered part, scales,
 * cuts, recolours and outlines. The colours are already multiplied by their alpha, which is why
 * Fade scales all four channels alike and PutBehind can simply add. Covered and Fitted leave the
 * picture as it is, and the others change it in place.
 */
#include "tools/icons/Pixels.h"

#include <algorithm>
#include <cmath>

namespace {

template <class Visit>
void ForAll(int size, Visit visit) {
	for (int y = 0; y < size; y++) {
		for (int x = 0; x < size; x++) visit(x, y);
	}
}

void Fade(std::uint8_t* pixel, float keep) {
	for (int i = 0; i < 4; i++) pixel[i] = std::uint8_t(pixel[i] * std::clamp(keep, 0.0f, 1.0f));
}

void PutBehind(std::uint8_t* pixel, Color color, float opacity) {
	// Only what the pixel leaves open is filled: with alpha 155 and opacity 0.5 the share is 50,
	// and alpha becomes 205.
	const float share = opacity * float(255 - pixel[3]);
	const float channels[] = {color.r, color.g, color.b, 1};
	for (int i = 0; i < 4; i++) pixel[i] = std::uint8_t(std::min(pixel[i] + channels[i] * share + 0.5f, 255.0f));
}

}

Rect Pixels::Covered() const {
	int left = size, right = 0, bottom = size, top = 0;
	ForAll(size, [&](int x, int y) {
		if (At(x, y)[3] < 32) return;
		left = std::min(left, x);
		right = std::max(right, x + 1);
		bottom = std::min(bottom, y);
		top = std::max(top, y + 1);
	});
	// The longer side decides, and the square is centred on what is covered: x from 10 to 30 and y
	// from 10 to 20 give side 20 at (10, 5). In an empty picture both differences are negative,
	// and the 1 leaves a single pixel in the middle.
	const float side = float(std::max({right - left, top - bottom, 1}));
	return {(float(left + right) - side) / 2, (float(bottom + top) - side) / 2, side, side};
}

Pixels Pixels::Fitted(Rect square, int newSize, int margin) const {
	constexpr int SAMPLES = 4; // samples per side of each new pixel
	// The margins must leave room between them. A square of 80 fitted into 48 with a margin of 4
	// has 40 * 4 = 160 samples a side, so the step is 0.5.
	const float step = square.width / float((newSize - 2 * margin) * SAMPLES);
	Pixels fitted(newSize);
	ForAll(newSize, [&](int x, int y) {
		int sums[4] = {};
		ForAll(SAMPLES, [&](int i, int j) {
			const int fromX = int(std::floor(square.x + (float((x - margin) * SAMPLES + i) + 0.5f) * step));
			const int fromY = int(std::floor(square.y + (float((y - margin) * SAMPLES + j) + 0.5f) * step));
			// A sample outside the picture adds nothing but still counts among the 16, so the edge
			// fades out.
			if (fromX < 0 || fromY < 0 || fromX >= size || fromY >= size) return;
			for (int channel = 0; channel < 4; channel++) sums[channel] += At(fromX, fromY)[channel];
		});
		for (int channel = 0; channel < 4; channel++) fitted.At(x, y)[channel] = sums[channel] / (SAMPLES * SAMPLES);
	});
	return fitted;
}

void Pixels::CutRound() {
	const float radius = float(size) / 2;
	ForAll(size, [&](int x, int y) {
		// Gives the circle a soft edge one pixel wide: a pixel whose centre lies 0.3 inside keeps
		// 30 percent, and one outside keeps nothing.
		Fade(At(x, y), radius - std::hypot(float(x) + 0.5f - radius, float(y) + 0.5f - radius));
	});
}

void Pixels::KeepWhereDiffers(const Pixels& other) {
	constexpr int NOTICEABLE = 12;
	ForAll(size, [&](int x, int y) {
		int difference = 0;
		for (int i = 0; i < 3; i++) difference += std::abs(At(x, y)[i] - other.At(x, y)[i]);
		if (difference < NOTICEABLE) Fade(At(x, y), 0);
	});
}

void Pixels::Fill(Color color) {
	ForAll(size, [&](int x, int y) {
		// Has to be read before Fade empties the pixel; PutBehind then fills it with the new
		// colour at the old opacity.
		const float opacity = float(At(x, y)[3]) / 255;
		Fade(At(x, y), 0);
		PutBehind(At(x, y), color, opacity);
	});
}

void Pixels::Outline(Color color, float width) {
	// The search reads this copy, because an outline already painted would otherwise count as
	// shape and grow further.
	const Pixels shape = *this;
	const int reach = int(width) + 1;
	ForAll(size, [&](int x, int y) {
		if (shape.At(x, y)[3] == 255) return;
		float cover = 0;
		for (int nearY = std::max(y - reach, 0); nearY <= std::min(y + reach, size - 1); nearY++) {
			for (int nearX = std::max(x - reach, 0); nearX <= std::min(x + reach, size - 1); nearX++) {
				const int opacity = shape.At(nearX, nearY)[3];
				if (opacity < 16) continue;
				const float distance = std::sqrt(float((nearX - x) * (nearX - x) + (nearY - y) * (nearY - y)));
				// Full up to the width, then fading over one more pixel: with width 2, a solid
				// pixel at distance 2.24 gives 0.76 and one at distance 3 gives 0. That last pixel
				// is why reach is one more than the width.
				cover = std::max(cover, width + float(opacity) / 255 - distance);
			}
		}
		PutBehind(At(x, y), color, std::min(cover, 1.0f));
	});
}
