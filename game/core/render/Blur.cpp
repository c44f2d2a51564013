/*
 * Copies the picture into a smaller borrowed texture, blurs it there by passing it between two
 * such textures, and copies the result to the destination, which isn't touched before that.
 */
#include "game/core/render/Blur.h"

#include "engine/picture/Material.h"
#include "engine/picture/Picture.h"
#include "engine/world/Publish.h"

COMPONENT(Blur)

void Blur::Publish(Publisher& fields) {
	fields.Required("material", &Blur::_material);
	fields.Optional("downSampleNum", &Blur::_downSampleNum);
	fields.Optional("blurSpreadSize", &Blur::_blurSpreadSize);
	fields.Optional("blurIterations", &Blur::_blurIterations);
}

void Blur::RenderImage(RenderTexture& source, RenderTexture& dest) {
	if (!_material) return;
	static const PropertyId downSampleValue("_DownSampleValue");
	// With the defaults this is 1 / 2 = 0.5, and the rounds below use 0.5, 1.5 and 2.5.
	float spread = _blurSpreadSize / float(1 << _downSampleNum);
	_material->SetFloat(downSampleValue, spread);
	source.SetFilter(Texture::Filter::Smooth);

	int width = source.Width() >> _downSampleNum, height = source.Height() >> _downSampleNum;
	const RenderTexture::Loan a = RenderTexture::Borrow(width, height, source.PixelFormat()),
							  b = RenderTexture::Borrow(width, height, source.PixelFormat());
	Picture::Copy(source, *a, _material, 0);
	for (int i = 0; i < _blurIterations; i++) {
		_material->SetFloat(downSampleValue, spread + float(i));
		Picture::Copy(*a, *b, _material, 1);
		// Each round ends in a, so the last copy is right even with no iterations.
		Picture::Copy(*b, *a, _material, 2);
	}
	Picture::Copy(*a, dest);
}
