#include "tools/icons/Photographer.h"

#include "engine/assets/Assets.h"
#include "engine/assets/ContentValue.h"
#include "engine/assets/Template.h"
#include "engine/picture/Camera.h"
#include "engine/picture/shapes/Swatch.h"

namespace {

constexpr int FILM = 720;     // pixels a side
constexpr int SETTLING = 15;  // frames before the shutter, in which steam and sparks spread
constexpr float FRAME = 0.1f; // seconds

// The template keeps the meshes, to the program's end.
Ref<SceneObject> Make(const std::string& key) { return Template::Read(Assets::PathOf(key))->Roots().at(0)->Copy(); }

// An old lens: a little warmer, and darker towards the corners.
void Develop(Pixels& print) {
	constexpr float tint[] = {1, 0.98f, 0.93f};
	for (int y = 0; y < print.size; y++) {
		for (int x = 0; x < print.size; x++) {
			const float fromMiddle = (Vector2(float(x), float(y)) / float(print.size) - Vector2(0.5f, 0.5f)).Length();
			const float light = 1 - 0.8f * fromMiddle * fromMiddle * fromMiddle;
			std::uint8_t* pixel = print.At(x, y);
			for (int part = 0; part < 3; part++) pixel[part] = std::uint8_t(float(pixel[part]) * tint[part] * light);
			pixel[3] = 255;
		}
	}
}

}

Photographer::Photographer() : _film(new RenderTexture(FILM, FILM)) {}

Pixels Photographer::Draw(const Icon& photo) {
	if (_sitters) _sitters->DestroyNow();
	if (photo.backdrop != _backdropKey) {
		if (_backdrop) _backdrop->DestroyNow();
		_backdrop = Make(photo.backdrop);
		_backdropKey = photo.backdrop;
	}
	_sitters = Make(photo.model);
	for (int frame = 0; frame < SETTLING; frame++) _engine.Frame(FRAME);
	Swatch(ContentFile::Read(Assets::PathOf(photo.swatch)).at(0)).Share();

	_sitters->GetAllBelow<Camera>().at(0)->RenderInto(*_film);
	Pixels print(FILM);
	_film->ReadPixels(print.bytes);
	Develop(print);
	return print;
}
