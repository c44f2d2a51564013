/*
 * Gives labels the font of the player's language when they are created, and again whenever
 * SetupFontMaterial is called. The manager of messages supplies the fonts; without one, a label
 * keeps what it has.
 */
#include "game/services/message/MeshTextEx.h"

#include "engine/base/Text.h"
#include "engine/canvas/Font.h"
#include "engine/world/Publish.h"
#include "game/services/message/MessageManager.h"

#include <charconv>

using Msg::MessageManager;

namespace {

// The number at the end of a material's name; 0 when there is none.
int MaterialNumber(const Ref<FontMaterial>& material) {
	constexpr std::size_t digits = 3;
	const std::string name = material ? material->Name() : "";
	if (name.size() < digits) return 0;
	const char* end = name.data() + name.size();
	int number = 0;
	const auto [rest, error] = std::from_chars(end - digits, end, number);
	// All three last characters must form a positive number: House_001 gives 1, while endings such
	// as b12, 12b or -12 give 0.
	return error == std::errc() && rest == end && number > 0 ? number : 0;
}

}

COMPONENT(MeshTextEx)
void MeshTextEx::Publish(Publisher& text) { Label::Publish(text); }

void MeshTextEx::OnCreate() {
	Label::OnCreate();
	SetupFontMaterial();
}

void MeshTextEx::SetupFontMaterial() {
	Ref<MessageManager> messages = MessageManager::Instance();
	if (!messages) return; // a screen that is looked at on its own
	// Read first, because the material that carries the number is replaced below.
	const int number = MaterialNumber(Material());
	SetFont(messages->GetFontAsset());
	SetMaterial(messages->GetFontMaterial(number));
}

COMPONENT(TextEx)
void TextEx::Publish(Publisher& text) { Label::Publish(text); }

void TextEx::OnCreate() {
	Label::OnCreate();
	SetupFontMaterial();
}

void TextEx::SetupFontMaterial() {
	if (Ref<MessageManager> messages = MessageManager::Instance()) SetFont(messages->GetFont());
}
