#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"

#include <cstdint>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

class Texture;
struct FT_FaceRec_;
struct hb_font_t;

// One font file: measures text, and draws its glyphs into an atlas that all fonts share. The atlas holds signed
// distances to the outlines, so that one picture of a glyph serves all sizes. Lengths are in font sizes.
class FontFace : public Object {
public:
	// None, with an error in the log, when there is no such file.
	static FontFace* Open(const std::string& file);
	// Forgets all fonts and the atlas.
	static void CloseAll();
	static Ref<Texture> Atlas();
	// How far from a glyph's outline the atlas holds distances.
	static const float Reach;

	bool Has(char32_t character) const;
	float Ascent() const { return _ascent; }   // upwards from the baseline
	float Descent() const { return _descent; } // downwards from the baseline

	struct Shaped {
		std::uint32_t glyph;
		int character; // index in the text
		Vector2 offset;
		float advance;
	};
	// Appends the glyphs of a part of a text, with their kerning.
	void Shape(const std::u32string& text, int first, int count, std::vector<Shaped>& glyphs) const;

	struct Picture {
		Rect area; // relative to the pen position on the baseline; empty for a space
		Rect uv;
	};
	const Picture& PictureOf(std::uint32_t glyph);

	~FontFace() override;

private:
	FontFace(FT_FaceRec_* face, hb_font_t* font);

	FT_FaceRec_* _face;
	hb_font_t* _font;
	float _unit;
	float _ascent, _descent;
	std::unordered_map<std::uint32_t, Picture> _pictures;
};
