#pragma once

#include <cstdint>
#include <future>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// Pictures on the disk. SVG, WebP, PNG.
namespace ImageFile {

struct Info {
	int width, height;             // in pixels, as it is read
	float shownWidth, shownHeight; // as it wants to be seen
	float border[4] = {};          // left, bottom, right, top
};
// Without reading the pixels. None when the file holds no picture.
std::optional<Info> Look(const std::string& path);

// Colours times opacity, four bytes a pixel, from the bottom row up. An SVG is drawn in that size.
std::vector<std::uint8_t> Read(const std::string& path, int width, int height);
// The same on a thread of its own, which touches nothing of the game.
std::future<std::vector<std::uint8_t>> ReadInBackground(const std::string& path, int width, int height);

// False when the file can't be written.
bool Write(const std::string& path, int width, int height, const std::vector<std::uint8_t>& pixels);

// The same with its opacity.
bool WriteCutOut(const std::string& path, int width, int height, const std::vector<std::uint8_t>& pixels);

// Empty when it fails. The quality goes from 0 to 100.
std::vector<std::uint8_t> EncodeWebP(int width, int height, const std::vector<std::uint8_t>& pixels, float quality);

// "Assets/ui/Heart.png" is called Heart.
std::string NameOf(std::string_view key);

} // namespace ImageFile
