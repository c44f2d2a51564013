/*
 * Publishes a language's font and its list of materials as required fields and hands out materials
 * by a checked index.
 */
#include "game/services/message/MeshTextFontSet.h"

#include "engine/canvas/Font.h"

DATA_ASSET(MeshTextFontSet)
void MeshTextFontSet::Publish(Publisher& set) {
	set.Required("font", &MeshTextFontSet::_font);
	set.Required("materials", &MeshTextFontSet::_materials);
}

Ref<FontMaterial> MeshTextFontSet::GetMaterial(int idx) const {
	return idx >= 0 && idx < int(_materials.size()) ? _materials[std::size_t(idx)] : nullptr;
}
