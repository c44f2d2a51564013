// draw_map CHART PICTURE: paints the map that the content file CHART describes, and writes it as a WebP file.

#include "engine/Engine.h"
#include "engine/assets/Assets.h"
#include "engine/assets/ContentValue.h"
#include "engine/base/SourceFiles.h"
#include "engine/picture/ImageFile.h"
#include "tools/map/Wash.h"

#include <cstdio>
#include <filesystem>
#include <fstream>

namespace {

constexpr float QUALITY = 88;

// The pen's drawing is read first, and the wash is laid below it. Both axes of the world are turned over.
std::vector<std::uint8_t> PaintChart(const ContentValue& chart, int width, int height) {
	const Wash wash(chart);
	const float pixelsAMetre = chart.NumberOr("pixelsAMetre", 1);
	std::vector<std::uint8_t> pixels = ImageFile::Read(Assets::PathOf(chart.Find("drawing")->Text()), width, height);
	std::uint8_t* pixel = pixels.data();
	for (int y = 0; y < height; y++) {
		for (int x = 0; x < width; x++, pixel += 4) {
			// Pixel centres, counted from the middle of the picture. Four pixels across at one a
			// metre lie at 1.5, 0.5, -0.5 and -1.5.
			const Vector2 place = Vector2{float(width - 1 - 2 * x), float(height - 1 - 2 * y)} / (2 * pixelsAMetre);
			// The wash gets what the pen's opacity leaves: an alpha of 155 leaves 100 of 255, and
			// 255 leaves nothing. The pen's colour is added below as it is, so it must already be
			// multiplied by its opacity.
			const Color below = wash.At(place) * float(255 - pixel[3]);
			const float grain = Wash::Grain(place);
			for (int i = 0; const float part : {below.r, below.g, below.b}) {
				// Grain can reach 1.03, so without the clamp a bright pixel would exceed what a
				// byte holds.
				pixel[i] = std::uint8_t(Clamp((part + float(pixel[i])) * grain, 0.0f, 255.0f));
				i++;
			}
			pixel[3] = 255;
		}
	}
	return pixels;
}

}

int main(int count, char** arguments) try {
	if (count != 3) throw std::runtime_error("usage: draw_map CHART PICTURE");
	// Made before anything is read, and written only after the picture is, so a run that fails
	// leaves no new list behind.
	const Depfile depfile;
	const Engine withoutPicture({});
	const ContentValue chart = ContentFile::Read(Assets::PathOf(arguments[1])).at(0);
	const int width = int(chart.NumberOr("width", 0)), height = int(chart.NumberOr("height", 0));
	const std::vector<std::uint8_t> bytes =
		ImageFile::EncodeWebP(width, height, PaintChart(chart, width, height), QUALITY);

	const std::filesystem::path path = arguments[2];
	std::filesystem::create_directories(path.parent_path());
	std::ofstream file(path, std::ios::binary);
	file.write(reinterpret_cast<const char*>(bytes.data()), std::ssize(bytes));
	// The flush comes before the check because a full disk may show only when buffered bytes are
	// really written.
	if (bytes.empty() || !file.flush()) throw std::runtime_error("can't write " + path.string());
	depfile.WriteFor(path);
} catch (const std::exception& error) {
	std::fprintf(stderr, "%s\n", error.what());
	return 1;
}
