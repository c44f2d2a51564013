/*
 * Greys pictures by multiplying their saved colours with a tint, so repeated changes do not add
 * up. SaveColor has to run first: without saved colours only the texts change.
 */
#include "game/ui/widget/ColorTarget.h"

#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/UIColorUtil.h"

void ColorTarget::Publish(Publisher& target) {
	target.Optional("images", &ColorTarget::_enableImages);
	target.Optional("texts", &ColorTarget::_enableText);
}

void ColorTarget::SaveColor() {
	_imageColor.clear();
	// A missing picture gets an entry too, which keeps both lists in step by index.
	for (const Ref<Image>& image : _enableImages) _imageColor.push_back(image ? image->GetColor() : Color::White);
}

void ColorTarget::ChangeColor(bool enable) {
	using Text = UIColorUtil::TextColorType;
	using Picture = UIColorUtil::ImageColorType;
	const Color tint = UIColorUtil::GetColor(enable ? Picture::DefaultImage : Picture::DisableImage);
	for (std::size_t i = 0; i < _imageColor.size() && i < _enableImages.size(); i++) {
		if (_enableImages[i]) _enableImages[i]->SetColor(_imageColor[i] * tint);
	}
	// Texts start from the common default colour, not from their own.
	Color ink = UIColorUtil::GetColor(Text::DefaultText);
	if (!enable) ink *= UIColorUtil::GetColor(Text::DisableText);
	for (const Ref<MeshTextEx>& text : _enableText) {
		if (text) text->SetColor(ink);
	}
}
