/*
 * Holds separate helpers for drawing: shadow settings from the platform table, a blur for whole
 * pictures, a fixed box for a renderer, and a log of an object's axes. They share no state.
 */
#include "game/core/RenderHelpers.h"

#include "engine/base/Log.h"
#include "engine/picture/Light.h"
#include "engine/picture/Material.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/picture/Picture.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/PlatformParam.h"

COMPONENT(Blur)
COMPONENT(OverrideBoundingBox)
COMPONENT(CalcDirection)

void RenderPipelineExSetter::ChangeShadowParam(bool isFieldMap) {
	auto table = TableAccessor::PlatformParam();
	int map = isFieldMap ? 0 : 1;
	// A reference, so the assignments below change the quality in use.
	ShadowQuality& quality = CurrentShadowQuality();
	quality.resolution = table->Shadow_ShadowResolution(PLATFORMPARAM::Android, map);
	// The table gives distances, the quality wants shares of its whole distance: 10 and 30 at a
	// distance of 50 become 0.2 and 0.6.
	quality.splits = Vector2(float(table->Shadow_Split1(PLATFORMPARAM::Android, map)),
							 float(table->Shadow_Split2(PLATFORMPARAM::Android, map))) /
					 quality.distance;
}

void Blur::Publish(Publisher& fields) {
	fields.Required("material", &Blur::_material);
	fields.Optional("downSampleNum", &Blur::_downSampleNum);
	fields.Optional("blurSpreadSize", &Blur::_blurSpreadSize);
	fields.Optional("blurIterations", &Blur::_blurIterations);
}

void Blur::RenderImage(RenderTexture& source, RenderTexture& dest) {
	// Without a material the destination is left as it was.
	if (!_material) return;
	static const PropertyId downSampleValue("_DownSampleValue");
	float spread = _blurSpreadSize / float(1 << _downSampleNum);
	_material->SetFloat(downSampleValue, spread);
	source.SetFilter(Texture::Filter::Smooth);

	// Each step halves both sides: 1920 by 1080 becomes 960 by 540 at 1.
	int width = source.Width() >> _downSampleNum, height = source.Height() >> _downSampleNum;
	const RenderTexture::Loan a = RenderTexture::Borrow(width, height, source.PixelFormat()),
							  b = RenderTexture::Borrow(width, height, source.PixelFormat());
	Picture::Copy(source, *a, _material, 0);
	for (int i = 0; i < _blurIterations; i++) {
		// Each round reaches further: with the default fields the values are 0.5, 1.5 and 2.5.
		// Every round ends in a again, ready for the next one or the last copy.
		_material->SetFloat(downSampleValue, spread + float(i));
		Picture::Copy(*a, *b, _material, 1);
		Picture::Copy(*b, *a, _material, 2);
	}
	// The source isn't read after the first copy, so it may be overwritten here.
	Picture::Copy(*a, dest);
}

void OverrideBoundingBox::Publish(Publisher& fields) { fields.Optional("size", &OverrideBoundingBox::_size); }

void OverrideBoundingBox::OnStart() {
	// Set once, around the place where the object starts; half the size is passed, as the box
	// extends to both sides.
	if (auto renderer = Host().Get<MeshRenderer>()) renderer->SetWorldBounds({Host().Position(), _size * 0.5f});
}

void CalcDirection::OnUpdate() {
	auto text = [](Vector3 v) { return Format("({:.2f}, {:.2f}, {:.2f})", v.x, v.y, v.z); };
	const SceneObject& object = Host();
	Log::Info("正面:{}, 右:{}, 上:{}, 後ろ{}, 左{}, 下{}", text(object.Forward()), text(object.Right()),
			  text(object.Up()), text(-object.Forward()), text(-object.Right()), text(-object.Up()));
}
