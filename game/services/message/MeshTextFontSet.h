#pragma once

#include "engine/assets/DataAsset.h"

#include <vector>

class Font;
class FontMaterial;

// The letters of one language, and the ways to draw them, numbered from 0.
class MeshTextFontSet : public DataAsset {
public:
	Ref<Font> GetFont() const { return _font; }
	Ref<FontMaterial> GetMaterial(int idx) const; // none after the last one

	static void Publish(Publisher& fields);

private:
	Ref<Font> _font;
	std::vector<Ref<FontMaterial>> _materials;
};
