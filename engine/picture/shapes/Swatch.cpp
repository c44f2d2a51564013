#include "engine/picture/shapes/Swatch.h"

#include "engine/picture/Material.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/world/Publish.h"

COMPONENT(SharedSwatch)

Swatch::Swatch(const ContentValue& value) : Texture(1, 1) {
	if (!value.items.empty()) _main = Tones::Read(value);
	for (const ContentValue& field : value.fields) {
		if (field.name == "snow") {
			_snow = float(field.Number());
		} else {
			if (ColorSlots::Number(field.name) == 0) field.Fail("no colour slot '" + field.name + "'");
			_slots.emplace_back(field.name, Tones::Read(field));
		}
	}
	auto byte = [&](float part) { return std::uint8_t(Clamp01(part) * 255 + 0.5f); };
	const Color color = _main.light;
	const std::uint8_t pixel[] = {byte(color.r * color.a), byte(color.g * color.a), byte(color.b * color.a),
								  byte(color.a)};
	SetPixels(0, 0, 1, 1, pixel);
}

void Swatch::Share() const {
	for (const auto& [slot, tones] : _slots) ColorSlots::SetShared(slot, tones);
	ColorSlots::SetSnow(_snow);
}

void SharedSwatch::OnLateUpdate() {
	static const PropertyId property("_swatch");
	const Ref<Texture> worn = Host().Get<MeshRenderer>()->SharedMaterial()->GetTexture(property);
	if (worn == _shared) return;
	_shared = worn;
	if (auto* swatch = dynamic_cast<Swatch*>(worn.Get())) swatch->Share();
}
