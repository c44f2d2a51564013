#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"

#include <cstdint>
#include <span>
#include <string>
#include <vector>

// A picture that shapes can wear and canvases can show. One from a file is read when it is first drawn.
// Rows go from bottom to top. Colours are multiplied by their opacity, so that edges stay clean.
// Whoever makes one deletes it, with Object::Delete.
class Texture : public Object {
public:
	enum class Format : std::uint8_t {
		Color, // four bytes a pixel
		Gray,  // one byte: the shape of letters, the state of a tile
		Half   // four 16-bit floats: light that glows
	};
	enum class Filter : std::uint8_t { Smooth, Point };

	Texture(int width, int height, Format format = Format::Color);
	~Texture() override;

	const std::string& Name() const { return _name; }
	void SetName(std::string_view name) { _name = name; }
	int Width() const { return _width; }
	int Height() const { return _height; }
	Format PixelFormat() const { return _format; }

	void SetFilter(Filter filter);
	void SetRepeat(bool repeat); // Off, the edge pixels are clamped.

	// Bytes of a part of it, row by row.
	void SetPixels(int x, int y, int width, int height, std::span<const std::uint8_t> bytes);

	std::string Describe() const override;

	// What the device made of it; nothing without a picture.
	struct Device;
	Device& OnDevice();
	// Whether OnDevice would hold up the frame for no more than reading so many pixels, which it takes from them.
	// A file that is larger is read in the background from now on.
	bool IsAtHand(int& pixelsToSpare);

protected:
	std::string _name;
	int _width;
	int _height;
	Format _format;
	Filter _filter = Filter::Smooth;
	bool _repeat = false;

private:
	friend class TextureLoader;

	struct Reading;

	std::string _path; // read from there when first drawn
	std::unique_ptr<Reading> _reading;
	std::unique_ptr<Device> _device;
};

// A texture that cameras draw into and code can read.
class RenderTexture : public Texture {
public:
	RenderTexture(int width, int height, bool depth = false, Format format = Format::Color);

	bool HasDepth() const { return _depth; }

	// A temporary texture from a pool, for a single pass. It returns to the pool by itself.
	struct Returner {
		void operator()(RenderTexture* texture) const;
	};
	using Loan = std::unique_ptr<RenderTexture, Returner>;
	static Loan Borrow(int width, int height, Format format = Format::Color);
	static void ForgetLoans();

	void Fill(Color color);

	// Four bytes a pixel, from the bottom row up. True also without a picture, when all are 0.
	bool ReadPixels(std::vector<std::uint8_t>& bytes);
	// As a WebP file, with a quality from 0 to 100. Empty when that fails.
	std::vector<std::uint8_t> ToWebP(float quality);

private:
	bool _depth;
};
