/*
 * Finds the size of pictures, decodes them to pixels and encodes pixels as PNG or WebP. Look reads
 * only the start of a bitmap file, or the root element of an SVG, and its width and height can
 * then be handed to Read. Pixel buffers hold four bytes per pixel with the bottom row first,
 * whereas SDL and WebP begin at the top, so each way in or out flips the rows. ReadInBackground
 * runs Read on one of four threads that all calls share.
 */
#include "engine/picture/ImageFile.h"

#include "engine/assets/ContentValue.h"
#include "engine/base/SourceFiles.h"
#include "engine/base/Text.h"

#include <SDL_image.h>
#include <webp/encode.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <condition_variable>
#include <cstdlib>
#include <cstring>
#include <deque>
#include <filesystem>
#include <fstream>
#include <functional>
#include <memory>
#include <mutex>
#include <thread>

namespace {

struct SurfaceDeleter {
	void operator()(SDL_Surface* surface) const { SDL_FreeSurface(surface); }
};
using Surface = std::unique_ptr<SDL_Surface, SurfaceDeleter>;

// Reads an attribute of the root element.
std::string Attribute(std::string_view svg, std::string_view name) {
	std::size_t root = svg.find("<svg");
	if (root == svg.npos) return {};
	std::string_view element = svg.substr(root, svg.find('>', root) - root);
	// The space in front keeps "width" from matching the end of "stroke-width".
	std::string begin = " " + std::string(name) + "=\"";
	std::size_t from = element.find(begin);
	if (from == element.npos) return {};
	from += begin.size();
	return std::string(element.substr(from, element.find('"', from) - from));
}

// Reads up to `count` numbers, separated by commas or spaces, and returns how many it found. It
// stops at the first text that is no number and leaves the rest of the array as it was, so callers
// fill in their defaults first.
int ReadNumbers(const std::string& text, float* numbers, int count) {
	const char* at = text.c_str();
	int found = 0;
	while (found < count) {
		char* end;
		float number = std::strtof(at, &end);
		if (end == at) break;
		numbers[found++] = number;
		at = end + std::strspn(end, ", ");
	}
	return found;
}

bool IsSvg(const std::string& path) { return path.ends_with(".svg") || ContentFile::IsOne(path); }

// The text of an SVG file, or of the Svg '<svg …>' that a content file returns. Empty for other content.
std::string SvgText(const std::string& path) {
	if (ContentFile::IsOne(path)) {
		for (const ContentValue& value : ContentFile::Read(path)) {
			if (value.IsCall("Svg")) return std::string(value.Label());
		}
		return {};
	}
	return std::filesystem::exists(path) ? SourceFiles::Read(path) : "";
}

std::optional<ImageFile::Info> LookAtSvg(const std::string& path) {
	const std::string begin = SvgText(path);
	if (begin.find("<svg") == begin.npos) return {};
	float box[4] = {0, 0, 0, 0};
	ReadNumbers(Attribute(begin, "viewBox"), box, 4);
	float width = std::strtof(Attribute(begin, "width").c_str(), nullptr);
	float height = std::strtof(Attribute(begin, "height").c_str(), nullptr);
	// A missing attribute reads as 0 and falls back to the view box. With only viewBox="0 0 64
	// 32", the shown size is 64 by 32 and the pixel size 128 by 64.
	if (width <= 0) width = box[2];
	if (height <= 0) height = box[3];
	if (width <= 0 || height <= 0) Fail("{}: the picture names no size", path);
	ImageFile::Info info{};
	info.shownWidth = width;
	info.shownHeight = height;
	// Small pictures get twice the resolution, for large screens and enlarged buttons.
	float fineness = std::max(width, height) <= 1024 ? 2.0f : 1.0f;
	info.width = int(std::ceil(width * fineness));
	info.height = int(std::ceil(height * fineness));
	ReadNumbers(Attribute(begin, "data-border"), info.border, 4);
	return info;
}

// `text` is the SVG's text; empty for other formats.
std::vector<std::uint8_t> Decode(const std::string& path, const std::string& text, int width, int height) {
	Surface read;
	if (!text.empty()) {
		// This reads straight from the memory of `text`, which has to outlive it.
		const std::unique_ptr<SDL_RWops, int (*)(SDL_RWops*)> file(SDL_RWFromConstMem(text.data(), int(text.size())),
																   SDL_RWclose);
		if (file) read.reset(IMG_LoadSizedSVG_RW(file.get(), width, height));
	} else {
		read.reset(IMG_Load(path.c_str()));
	}
	if (!read) Fail("{}: {}", path, IMG_GetError());
	Surface surface(SDL_ConvertSurfaceFormat(read.get(), SDL_PIXELFORMAT_RGBA32, 0));
	// Starts out transparent. A bitmap isn't scaled to the wanted size: a smaller one leaves the
	// rest transparent, a larger one is cut off at the right and the bottom.
	std::vector<std::uint8_t> pixels(std::size_t(width) * height * 4);
	for (int y = 0; y < std::min(height, surface->h); y++) {
		// SDL may pad its rows, so they are found by the pitch and not by the width.
		auto* from = static_cast<const std::uint8_t*>(surface->pixels) + std::size_t(y) * surface->pitch;
		std::uint8_t* to = &pixels[std::size_t(height - 1 - y) * width * 4];
		for (int x = 0; x < std::min(width, surface->w); x++, from += 4, to += 4) {
			// Multiplies the colour by alpha; the 127 rounds to the nearest value. 200 at alpha
			// 128 gives 25727 / 255, which is 100.
			for (int i = 0; i < 3; i++) to[i] = std::uint8_t((from[i] * from[3] + 127) / 255);
			to[3] = from[3];
		}
	}
	return pixels;
}

// Threads that read pictures. They stay, since a frame would pay for each that comes and goes.
class Readers {
public:
	using Reading = std::packaged_task<std::vector<std::uint8_t>()>;

	Readers() {
		for (std::jthread& thread : _threads) thread = std::jthread(std::bind_front(&Readers::Work, this));
	}

	std::future<std::vector<std::uint8_t>> Begin(Reading reading) {
		// The future has to be taken before the task moves into the queue. An exception thrown
		// while reading is kept in it and comes out at get().
		std::future<std::vector<std::uint8_t>> pixels = reading.get_future();
		{
			const std::lock_guard lock(_mutex);
			_waiting.push_back(std::move(reading));
		}
		_hasCome.notify_one();
		return pixels;
	}

private:
	void Work(const std::stop_token& end) {
		// The lock is held while looking at the queue and released while reading, so that the
		// other threads can go on. The wait also returns true when an end is requested with
		// readings still queued; the check below then drops them instead of finishing them first.
		for (std::unique_lock lock(_mutex); _hasCome.wait(lock, end, [&] { return !_waiting.empty(); }); lock.lock()) {
			if (end.stop_requested()) break;
			Reading reading = std::move(_waiting.front());
			_waiting.pop_front();
			lock.unlock();
			reading();
		}
	}

	std::mutex _mutex;
	std::condition_variable_any _hasCome;
	std::deque<Reading> _waiting;
	std::array<std::jthread, 4> _threads; // the last to come and the first to go
};

// Puts up to four bytes together as one number. The bytes 0, 0, 1, 0 are 256 if big-endian and
// 65536 if not.
unsigned At(const unsigned char* bytes, int count, bool bigEndian) {
	unsigned number = 0;
	for (int i = 0; i < count; i++) number |= unsigned(bytes[i]) << 8 * (bigEndian ? count - 1 - i : i);
	return number;
}

}

std::optional<ImageFile::Info> ImageFile::Look(const std::string& path) {
	if (IsSvg(path)) return LookAtSvg(path);
	std::ifstream file(path, std::ios::binary);
	// Zeroed, so that a file that can't be opened matches no signature and gives no result.
	unsigned char head[32] = {};
	file.read(reinterpret_cast<char*>(head), sizeof head);
	int width = 0, height = 0;
	if (!std::memcmp(head, "\x89PNG", 4)) {
		width = int(At(head + 16, 4, true));
		height = int(At(head + 20, 4, true));
	} else if (!std::memcmp(head, "RIFF", 4) && !std::memcmp(head + 8, "WEBP", 4)) {
		if (!std::memcmp(head + 12, "VP8X", 4)) {
			// This kind stores each size less one, in three bytes.
			width = int(At(head + 24, 3, false)) + 1;
			height = int(At(head + 27, 3, false)) + 1;
		} else if (!std::memcmp(head + 12, "VP8L", 4)) {
			// Both sizes, less one, are packed into 14 bits each: 99 | 49 << 14 stands for 100 by
			// 50.
			unsigned bits = At(head + 21, 4, false);
			width = int(bits & 0x3FFF) + 1;
			height = int(bits >> 14 & 0x3FFF) + 1;
		} else {
			// Only the lower 14 bits are the size; the upper two hold a scaling hint.
			width = int(At(head + 26, 2, false) & 0x3FFF);
			height = int(At(head + 28, 2, false) & 0x3FFF);
		}
	}
	if (width <= 0 || height <= 0) return {};
	return Info{width, height, float(width), float(height)};
}

std::vector<std::uint8_t> ImageFile::Read(const std::string& path, int width, int height) {
	return Decode(path, IsSvg(path) ? SvgText(path) : "", width, height);
}

std::future<std::vector<std::uint8_t>> ImageFile::ReadInBackground(const std::string& path, int width, int height) {
	[[maybe_unused]] static const int decoders = IMG_Init(IMG_INIT_PNG | IMG_INIT_WEBP); // before threads use them
	static Readers readers;
	// The task gets its own copy of the path, so the caller's string may go before the reading
	// starts.
	return readers.Begin(Readers::Reading(std::bind_front(Read, path, width, height)));
}

bool ImageFile::Write(const std::string& path, int width, int height, const std::vector<std::uint8_t>& pixels) {
	Surface surface(SDL_CreateRGBSurfaceWithFormat(0, width, height, 24, SDL_PIXELFORMAT_RGB24));
	if (!surface) return false;
	for (int y = 0; y < height; y++) {
		const std::uint8_t* from = &pixels[std::size_t(height - 1 - y) * width * 4];
		auto* to = static_cast<std::uint8_t*>(surface->pixels) + std::size_t(y) * surface->pitch;
		// Drops alpha and leaves the colours as they are, still multiplied by it.
		for (int x = 0; x < width; x++, from += 4, to += 3) std::copy_n(from, 3, to);
	}
	return IMG_SavePNG(surface.get(), path.c_str()) == 0;
}

bool ImageFile::WriteCutOut(const std::string& path, int width, int height, const std::vector<std::uint8_t>& pixels) {
	Surface surface(SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_RGBA32));
	if (!surface) return false;
	for (int y = 0; y < height; y++) {
		const std::uint8_t* from = &pixels[std::size_t(height - 1 - y) * width * 4];
		auto* to = static_cast<std::uint8_t*>(surface->pixels) + std::size_t(y) * surface->pitch;
		for (int x = 0; x < width; x++, from += 4, to += 4) {
			// Undoes the multiplication by alpha: 100 at alpha 128 becomes 199. The limit catches
			// colours greater than their alpha, and a fully transparent pixel turns black instead
			// of dividing by zero.
			for (int i = 0; i < 3; i++) to[i] = from[3] ? std::uint8_t(std::min(from[i] * 255 / from[3], 255)) : 0;
			to[3] = from[3];
		}
	}
	return IMG_SavePNG(surface.get(), path.c_str()) == 0;
}

std::vector<std::uint8_t> ImageFile::EncodeWebP(int width, int height, const std::vector<std::uint8_t>& pixels,
												float quality) {
	const int row = width * 4;
	std::uint8_t* file = nullptr;
	const std::size_t size =
		WebPEncodeRGBA(&pixels[std::size_t(height - 1) * row], width, height, -row, quality, &file);
	const std::unique_ptr<std::uint8_t, decltype(&WebPFree)> owned(file, WebPFree);
	return {file, file + size};
}

std::string ImageFile::NameOf(std::string_view key) {
	std::size_t slash = key.rfind('/');
	if (slash != key.npos) key.remove_prefix(slash + 1);
	// Cuts at the last dot only, after the folders are gone, so a dot in a folder's name does no
	// harm. Without a dot the whole name stays.
	return std::string(key.substr(0, key.rfind('.')));
}
