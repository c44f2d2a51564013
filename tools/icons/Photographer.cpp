/*
 * Photographs a model before a backdrop and encodes the result as WebP. Draw puts both into the
 * world of its own engine, lets time pass, renders through the model's camera and then tones the
 * pixels. Backdrop and film are kept from call to call and replaced when the key or the size
 * differs, so pictures with the same backdrop are best taken in a row.
 */
#include "tools/icons/Photographer.h"

#include "engine/assets/Assets.h"
#include "engine/assets/ContentValue.h"
#include "engine/assets/Template.h"
#include "engine/picture/Camera.h"
#include "engine/picture/ImageFile.h"
#include "engine/picture/shapes/Swatch.h"

namespace {

constexpr float QUALITY = 88; // of 100
constexpr int SETTLING = 15;  // frames before the shutter, in which steam and sparks spread
constexpr float FRAME = 0.1f; // seconds

// The template keeps the meshes, to the program's end.
Ref<SceneObject> Make(const std::string& key) { return Template::Read(Assets::PathOf(key))->Roots().at(0)->Copy(); }

// An old lens: a little warmer, and darker towards the corners.
void Develop(std::vector<std::uint8_t>& pixels, int width, int height) {
	constexpr float tint[] = {1, 0.98f, 0.93f};
	std::uint8_t* pixel = pixels.data();
	for (int y = 0; y < height; y++) {
		for (int x = 0; x < width; x++, pixel += 4) {
			const Vector2 place(float(x) / float(width), float(y) / float(height));
			const float fromMiddle = (place - Vector2(0.5f, 0.5f)).Length();
			// Falls with the cube of the distance: 1 in the middle, 0.9 halfway along an edge and
			// about 0.72 in a corner. It never exceeds 1, so no channel can overflow.
			const float light = 1 - 0.8f * fromMiddle * fromMiddle * fromMiddle;
			for (int part = 0; part < 3; part++) pixel[part] = std::uint8_t(float(pixel[part]) * tint[part] * light);
			pixel[3] = 255;
		}
	}
}

}

Photograph Photographer::Draw(const Icon& photo) {
	// The last model has to go at once, or it would stand in the new picture.
	if (_sitters) _sitters->DestroyNow();
	if (photo.backdrop != _backdropKey) {
		if (_backdrop) _backdrop->DestroyNow();
		_backdrop = Make(photo.backdrop);
		_backdropKey = photo.backdrop;
	}
	_sitters = Make(photo.model);
	// 15 frames of 0.1 make 1.5 seconds, with model and backdrop both in place.
	for (int frame = 0; frame < SETTLING; frame++) _engine.Frame(FRAME);
	Swatch(ContentFile::Read(Assets::PathOf(photo.swatch)).at(0)).Share();

	if (!_film || _film->Width() != photo.width || _film->Height() != photo.height)
		_film.reset(new RenderTexture(photo.width, photo.height));
	// The model has to bring a camera, since at(0) throws without one; of several, the first is
	// used.
	_sitters->GetAllBelow<Camera>().at(0)->RenderInto(*_film);
	std::vector<std::uint8_t> pixels;
	_film->ReadPixels(pixels);
	Develop(pixels, photo.width, photo.height);
	return ImageFile::EncodeWebP(photo.width, photo.height, pixels, QUALITY);
}
