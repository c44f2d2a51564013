/*
 * Looks up text and image colours by type in the palette that the UI root holds.
 */
#include "game/ui/UIColorUtil.h"

#include "engine/world/Publish.h"
#include "game/ui/UIManager.h"

COMPONENT(UIColorUtil)

void UIColorUtil::Publish(Publisher& fields) {
	fields.Required("textColors", &UIColorUtil::_textColors);
	fields.Required("imageColors", &UIColorUtil::_imageColors);
}

namespace {

Ref<UIColorUtil> Palette() {
	auto root = UIManager::Instance();
	return root ? root->UIColorUtil() : nullptr;
}

}

Color UIColorUtil::GetColor(TextColorType type) {
	auto palette = Palette();
	// The enum value is the index, so the list must follow the enum's order; at() throws if an
	// entry is lacking.
	return palette ? palette->_textColors.at(std::size_t(type)) : Color::White;
}

Color UIColorUtil::GetColor(ImageColorType type) {
	auto palette = Palette();
	return palette ? palette->_imageColors.at(std::size_t(type)) : Color::White;
}
