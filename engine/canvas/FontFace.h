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

// One font file: measures text, and draws its letters into an atlas that all fonts share. The
// atlas keeps distances to the outline, so that one picture of a letter serves all sizes.
// All lengths are in sizes of the font.
class FontFace : public Object {
public:
	// None, with an error in the log, when there is no such file.
	static FontFace* Open(const std::string& file);
	// Forgets all fonts and the atlas.
	static void CloseAll();
	static Ref<Texture> Atlas();
	// How far around a letter the atlas knows distances.
	static const float Reach;

	bool Has(char32_t character) const;
	float Ascent() const { return _ascent; }   // from the baseline up
	float Descent() const { return _descent; } // and down

	struct Shaped {
		std::uint32_t glyph;
		int character; // index in the text
		Vector2 offset;
		float advance;
	};
	// Appends the glyphs of a part of a text, with their kerning.
	void Shape(const std::u32string& text, int first, int count, std::vector<Shaped>& glyphs) const;

	struct Picture {
		Rect area; // seen from the pen on the baseline; empty for a space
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
