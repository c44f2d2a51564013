#pragma once

#include "engine/assets/DataAsset.h"
#include "engine/base/Task.h"

#include <string>
#include <vector>

class FontFace;

// A typeface, with fallback fonts for the characters that it lacks. Files are looked for in
// content/Font and among the system's fonts.
//
//	Font { files = { 'Quicksand-Bold.ttf', 'DejaVuSans-Bold.ttf' } }
class Font : public DataAsset {
public:
	// The first of these fonts that has the character; the first of all when none has it.
	FontFace& FaceFor(char32_t character) const;
	FontFace& MainFace() const;
	float LineHeight() const { return _lineHeight; } // distance of two baselines, in font sizes

	// The default font, for labels that name none.
	static Font& House();
	// Draws the glyphs of common letters into the atlas, two in each frame, so that no screen has to draw many of
	// them at once.
	static Task<> PrepareLetters();

	static void Publish(Publisher& fields);

private:
	std::vector<std::string> _files;
	float _lineHeight = 1.25f;
	mutable std::vector<Ref<FontFace>> _faces; // opened when first needed
};

// How glyphs are drawn: thicker, with an outline, with a shadow. Lengths are in
// hundredths of the font size; whatever is more than 16 away from a glyph is cut off. The
// materials of a font are numbered at the end of their names, from House_000 on.
class FontMaterial : public DataAsset {
public:
	float weight = 0;
	float outline = 0;
	Color outlineColor = Color::White;
	float shadow = 0; // width over which the shadow fades out
	Vector2 shadowOffset;
	Color shadowColor = Color::Clear;

	static void Publish(Publisher& fields);
};
