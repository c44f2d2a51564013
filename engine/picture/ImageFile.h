#pragma once

#include <cstdint>
#include <future>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// Reads and writes picture files: SVG, WebP and PNG.
namespace ImageFile {

struct Info {
	int width, height;             // in pixels, as Read gets them by default
	float shownWidth, shownHeight; // in canvas units
	float border[4] = {};          // left, bottom, right, top
};
// Reads the size without the pixels. None when the file holds no picture.
std::optional<Info> Look(const std::string& path);

// Premultiplied RGBA, a byte for each, from the bottom row up. An SVG is drawn in that size.
std::vector<std::uint8_t> Read(const std::string& path, int width, int height);
// The same on a thread of its own, which uses none of the game's data.
std::future<std::vector<std::uint8_t>> ReadInBackground(const std::string& path, int width, int height);

// Writes an opaque PNG. False when the file can't be written.
bool Write(const std::string& path, int width, int height, const std::vector<std::uint8_t>& pixels);

// The same with the alpha channel.
bool WriteCutOut(const std::string& path, int width, int height, const std::vector<std::uint8_t>& pixels);

// Quality 0 to 100. Empty when it fails.
std::vector<std::uint8_t> EncodeWebP(int width, int height, const std::vector<std::uint8_t>& pixels, float quality);

// A picture's name from its key: "Heart" for "Assets/ui/Heart.png".
std::string NameOf(std::string_view key);

} // namespace ImageFile
