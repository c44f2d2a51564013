/*
 * Manages textures whose pixels reach OpenGL only when they are first needed, and a pool of render
 * textures for short use. The loader records just the size and path of an image file; IsAtHand
 * spreads the reading over several frames, and OnDevice uploads the result. Textures from files
 * are then listed in Readable, where FreeUnseen finds those that OnDevice hasn't been asked for
 * lately and drops their device part. The next OnDevice reads the file again.
 */
#include "engine/picture/Texture.h"

#include "engine/assets/Assets.h"
#include "engine/assets/ContentValue.h"
#include "engine/base/Log.h"
#include "engine/base/Owned.h"
#include "engine/base/Time.h"
#include "engine/picture/Gl.h"
#include "engine/picture/ImageFile.h"
#include "engine/picture/Picture.h"
#include "engine/picture/shapes/Swatch.h"

#include <algorithm>
#ifdef __GLIBC__
#include <malloc.h>
#endif

namespace {

struct PixelType {
	GLint internal;
	GLenum format, type;
	int bytes;
};
PixelType TypeOf(Texture::Format format) {
	switch (format) {
	case Texture::Format::Gray:
		return {GL_R8, GL_RED, GL_UNSIGNED_BYTE, 1};
	case Texture::Format::Half:
		return {GL_RGBA16F, GL_RGBA, GL_HALF_FLOAT, 8};
	default:
		return {GL_RGBA8, GL_RGBA, GL_UNSIGNED_BYTE, 4};
	}
}

// Lets the device do it: sending it a screen of zeros takes milliseconds.
void MakeTransparent(Texture::Device& device) {
	GLint before = 0;
	// The caller's framebuffer and scissor test are put back at the end. The test must be off
	// meanwhile, because it would limit the clear to its rectangle.
	glGetIntegerv(GL_DRAW_FRAMEBUFFER_BINDING, &before);
	const bool clips = glIsEnabled(GL_SCISSOR_TEST);
	glDisable(GL_SCISSOR_TEST);
	// The framebuffer stays with the device, whose destructor deletes it.
	glGenFramebuffers(1, &device.framebuffer);
	glBindFramebuffer(GL_DRAW_FRAMEBUFFER, device.framebuffer);
	glFramebufferTexture2D(GL_DRAW_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, device.texture, 0);
	constexpr GLfloat nothing[4] = {};
	glClearBufferfv(GL_COLOR, 0, nothing);
	glBindFramebuffer(GL_DRAW_FRAMEBUFFER, GLuint(before));
	if (clips) glEnable(GL_SCISSOR_TEST);
}

// The textures of RenderTexture::Borrow.
struct Pool {
	struct Entry {
		Owned<RenderTexture> texture;
		bool lent;
	};
	std::vector<Entry> entries;
};
Pool& Lendings() {
	static Pool pool;
	return pool;
}

// The textures on the device that were read from files.
std::vector<Ref<Texture>>& Readable() {
	static std::vector<Ref<Texture>> textures;
	return textures;
}

}

struct Texture::Reading {
	std::future<std::vector<std::uint8_t>> pixels;
};

Texture::Texture(int width, int height, Format format)
	: _width(std::max(width, 1)), _height(std::max(height, 1)), _format(format) {}

Texture::~Texture() = default;

Texture::Device::~Device() {
	// OpenGL can only be called while the picture is drawing, so otherwise the names are just
	// dropped.
	if (!Picture::IsDrawing()) return;
	if (framebuffer) glDeleteFramebuffers(1, &framebuffer);
	if (texture) glDeleteTextures(1, &texture);
}

std::string Texture::Describe() const { return _name.empty() ? "a texture" : "texture " + _name; }

void Texture::SetFilter(Filter filter) {
	_filter = filter;
	if (!_device) return;
	gl::Edit(_device->texture);
	// OnDevice makes mipmaps only for textures with a path. With a mipmap filter, a texture that
	// lacks them would be incomplete and couldn't be sampled.
	GLint smooth = _path.empty() ? GL_LINEAR : GL_LINEAR_MIPMAP_LINEAR;
	glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, filter == Filter::Point ? GL_NEAREST : smooth);
	glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, filter == Filter::Point ? GL_NEAREST : GL_LINEAR);
}

void Texture::SetRepeat(bool repeat) {
	_repeat = repeat;
	if (!_device) return;
	gl::Edit(_device->texture);
	GLint wrap = repeat ? GL_REPEAT : GL_CLAMP_TO_EDGE;
	glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, wrap);
	glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, wrap);
}

bool Texture::IsAtHand(int& pixelsToSpare) {
	if (_device || _path.empty()) return true;
	// Waiting for zero seconds only asks whether the background has finished.
	if (_reading) return _reading->pixels.wait_for(std::chrono::seconds(0)) == std::future_status::ready;
	// A small picture is read at once. Handing a larger one to the background takes a little time as well.
	constexpr int small = 128 * 128, handing = 128 * 64;
	const bool isSmall = _width * _height <= small;
	// A picture of 64 by 64 costs its 4096 pixels. One of 1024 by 1024 costs 8192, for handing it
	// over alone.
	const int cost = isSmall ? _width * _height : handing;
	// Nothing has been started or charged yet, so a later call with more to spare can try again.
	if (cost > pixelsToSpare) return false;
	pixelsToSpare -= cost;
	if (isSmall) return true;
	_reading.reset(new Reading{ImageFile::ReadInBackground(_path, _width, _height)});
	return false;
}

Texture::Device& Texture::OnDevice() {
	// Counts as being seen, also when the texture is loaded already; FreeUnseen goes by this time.
	_lastSeen = Time::UnscaledNow();
	if (_device) return *_device;
	PixelType type = TypeOf(_format);
	std::vector<std::uint8_t> bytes;
	if (!_path.empty()) {
		try {
			// Moves the reading out of the member, so that it is gone even if get throws. If the
			// background isn't done, get waits for it, which is why callers ask IsAtHand first.
			const std::unique_ptr<Reading> reading = std::move(_reading);
			bytes = reading ? reading->pixels.get() : ImageFile::Read(_path, _width, _height);
		} catch (const std::exception& error) {
			// The bytes stay empty, so a file that can't be read gives a transparent texture.
			Log::Error("{}", error.what());
		}
	}
	_device = std::make_unique<Device>();
	glGenTextures(1, &_device->texture);
	gl::Edit(_device->texture);
	// Rows follow each other without padding. With the usual alignment of 4, a Gray texture 3
	// pixels wide would be read as if each row had 4 bytes.
	glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
	glTexImage2D(GL_TEXTURE_2D, 0, type.internal, _width, _height, 0, type.format, type.type,
				 bytes.empty() ? nullptr : bytes.data());
	// Given no data, glTexImage2D leaves the pixels undefined.
	if (bytes.empty()) MakeTransparent(*_device);
	if (!_path.empty()) {
		glGenerateMipmap(GL_TEXTURE_2D);
		Readable().push_back(this);
	}
	// Filter and wrapping belong to the OpenGL texture, so a new one must be given the remembered
	// settings.
	SetFilter(_filter);
	SetRepeat(_repeat);
	return *_device;
}

void Texture::FreeUnseen() {
	constexpr double kept = 600;       // seconds
	constexpr int large = 1024 * 1024; // pixels: the map would be missing for too long while it is read again
	const std::size_t freed = std::erase_if(Readable(), [](const Ref<Texture>& texture) {
		if (!texture) return true;
		// A texture of exactly 1024 by 1024 can still be freed; one of 2048 by 1024 stays, however
		// long it is unseen.
		if (Time::UnscaledNow() - texture->_lastSeen < kept || texture->_width * texture->_height > large) return false;
		// Size, path and settings remain, which is all that OnDevice needs to load the texture and
		// list it again.
		texture->_device.reset();
		return true;
	});
#ifdef __GLIBC__
	// Without a graphics card they lay in our own memory, which the library would keep.
	if (freed > 0) malloc_trim(0);
#endif
}

void Texture::SetPixels(int x, int y, int width, int height, std::span<const std::uint8_t> bytes) {
	PixelType type = TypeOf(_format);
	// The rectangle must lie within the texture, and more bytes than needed are accepted. For 2 by
	// 3 pixels of Half, at least 2 * 3 * 8 = 48 are required.
	if (x < 0 || y < 0 || width < 0 || height < 0 || x + width > _width || y + height > _height ||
		bytes.size() < std::size_t(width) * height * type.bytes) {
		Fail("{}: pixels that don't fit", Describe());
	}
	// The pixels aren't kept anywhere else, so without drawing they are dropped, though only after
	// the check above.
	if (!Picture::IsDrawing()) return;
	gl::Edit(OnDevice().texture);
	glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
	glTexSubImage2D(GL_TEXTURE_2D, 0, x, y, width, height, type.format, type.type, bytes.data());
}

void gl::Edit(unsigned texture) {
	// Edits bind on a unit of their own, which leaves the bindings of the other units alone. That
	// unit stays active, so the OpenGL calls that follow an Edit reach this texture.
	glActiveTexture(GL_TEXTURE0 + EditUnit);
	glBindTexture(GL_TEXTURE_2D, texture);
}

RenderTexture::RenderTexture(int width, int height, bool depth, Format format)
	: Texture(width, height, format), _depth(depth) {}

RenderTexture::Loan RenderTexture::Borrow(int width, int height, Format format) {
	for (Pool::Entry& entry : Lendings().entries) {
		RenderTexture& free = *entry.texture;
		// Size and format must match exactly. A texture that is lent again still has its old
		// pixels, so the borrower has to fill or overdraw it.
		if (entry.lent || free._width != width || free._height != height || free._format != format) continue;
		entry.lent = true;
		return Loan(&free);
	}
	Lendings().entries.push_back({Owned<RenderTexture>(new RenderTexture(width, height, false, format)), true});
	// The loan points to the texture and not to its entry, because entries move when the list
	// grows or is rotated.
	return Loan(Lendings().entries.back().texture.get());
}

void RenderTexture::Returner::operator()(RenderTexture* texture) const {
	constexpr std::size_t most = 16;
	std::vector<Pool::Entry>& entries = Lendings().entries;
	auto found =
		std::find_if(entries.begin(), entries.end(), [&](auto& entry) { return entry.texture.get() == texture; });
	if (found == entries.end()) return; // the pool has been emptied since
	found->lent = false;
	// Moves it to the end, so that the pool drops the texture that was unused for longest.
	std::rotate(found, found + 1, entries.end());
	if (entries.size() <= most) return;
	// Lent textures are skipped, so the pool can hold more than 16 while many are out. With 17
	// entries, this drops the free one nearest the front.
	auto oldest = std::find_if(entries.begin(), entries.end(), [](auto& entry) { return !entry.lent; });
	if (oldest != entries.end()) entries.erase(oldest);
}

void RenderTexture::ForgetLoans() { Lendings().entries.clear(); }

void RenderTexture::Fill(Color color) {
	if (!Picture::IsDrawing()) return;
	gl::Target(*this);
	// Premultiplies the colour as textures expect: {1, 0.5, 0, 0.5} clears to {0.5, 0.25, 0, 0.5}.
	glClearColor(color.r * color.a, color.g * color.a, color.b * color.a, color.a);
	glClear(GL_COLOR_BUFFER_BIT);
}

bool RenderTexture::ReadPixels(std::vector<std::uint8_t>& bytes) {
	// Sized and zeroed first, since this is already the result when nothing is drawn.
	bytes.assign(std::size_t(_width) * _height * 4, 0);
	if (!Picture::IsDrawing()) return true;
	gl::Target(*this);
	glPixelStorei(GL_PACK_ALIGNMENT, 1);
	glReadPixels(0, 0, _width, _height, GL_RGBA, GL_UNSIGNED_BYTE, bytes.data());
	return glGetError() == GL_NO_ERROR;
}

std::vector<std::uint8_t> RenderTexture::ToWebP(float quality) {
	std::vector<std::uint8_t> pixels;
	return ReadPixels(pixels) ? ImageFile::EncodeWebP(_width, _height, pixels, quality) : std::vector<std::uint8_t>();
}

class TextureLoader {
public:
	static Object* Load(const std::string& path, std::string_view key) {
		if (Texture* swatch = LoadSwatch(path)) {
			swatch->_name = ImageFile::NameOf(key);
			return swatch;
		}
		std::optional<ImageFile::Info> info = ImageFile::Look(path);
		if (!info) return nullptr;
		// Only the size is needed now; OnDevice reads the pixels through the path.
		auto* texture = new Texture(info->width, info->height);
		texture->_name = ImageFile::NameOf(key);
		texture->_path = path;
		return texture;
	}

private:
	static Texture* LoadSwatch(const std::string& path) {
		if (!ContentFile::IsOne(path)) return nullptr;
		// The first Swatch in the file is taken, and other values are passed over.
		for (const ContentValue& value : ContentFile::Read(path)) {
			if (value.IsCall("Swatch")) return new Swatch(value);
		}
		return nullptr;
	}
};
ASSET_LOADER(Texture, TextureLoader::Load)
