#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"

#include <cstdint>
#include <span>
#include <string>
#include <vector>

// A picture for materials and canvases. The file of a texture is read when it is first drawn.
// Rows go from bottom to top. Colours are premultiplied by their alpha, so that edges stay clean.
// Delete a texture that you have created with Object::Delete.
class Texture : public Object {
public:
	enum class Format : std::uint8_t {
		Color, // RGBA, four bytes a pixel
		Gray,  // one byte a pixel: glyphs, the state of a tile
		Half   // RGBA in 16-bit floats, for values above 1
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
	void SetRepeat(bool repeat); // false: coordinates are clamped to the edge

	// Replaces the pixels of a rectangle, row by row.
	void SetPixels(int x, int y, int width, int height, std::span<const std::uint8_t> bytes);

	std::string Describe() const override;

	// The OpenGL texture; none when nothing is drawn.
	struct Device;
	virtual Device& OnDevice();
	// Whether OnDevice can be called in this frame: the texture is loaded, or small. If not, its file is read in the
	// background as soon as the frame's budget allows it.
	bool IsAtHand(int& pixelsToSpare);
	// Gives back the memory of pictures that nobody has seen for ten minutes; their files are read again when they are
	// wanted. It takes some milliseconds, so call it when nothing moves.
	static void FreeUnseen();

protected:
	std::string _name;
	int _width;
	int _height;
	Format _format;
	Filter _filter = Filter::Smooth;
	bool _repeat = false;
	std::unique_ptr<Device> _device;

private:
	friend class TextureLoader;

	struct Reading;

	std::string _path; // of the file that is read when it is first drawn; else empty
	std::unique_ptr<Reading> _reading;
	double _lastSeen = 0; // Time::UnscaledNow()
};

// A texture that cameras can draw into and code can read.
class RenderTexture : public Texture {
public:
	RenderTexture(int width, int height, bool depth = false, Format format = Format::Color);

	bool HasDepth() const { return _depth; }

	// Borrow lends a texture from a pool, which returns there when the loan is destroyed.
	struct Returner {
		void operator()(RenderTexture* texture) const;
	};
	using Loan = std::unique_ptr<RenderTexture, Returner>;
	static Loan Borrow(int width, int height, Format format = Format::Color);
	static void ForgetLoans();

	void Fill(Color color);

	// RGBA, a byte for each, from the bottom row up. When nothing is drawn, they are all 0 and it still returns true.
	bool ReadPixels(std::vector<std::uint8_t>& bytes);
	// Encodes it as a WebP file, quality 0 to 100. Empty when that fails.
	std::vector<std::uint8_t> ToWebP(float quality);

private:
	bool _depth;
};
