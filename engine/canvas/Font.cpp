/*
 * Opens the files of a font when a character first needs them, and picks for each character a face
 * that has it. FaceFor goes through MainFace, which fills the face list, so even these const calls
 * can load files. PrepareLetters takes the same path to fill the glyph atlas ahead of time.
 */
#include "engine/canvas/Font.h"

#include "engine/assets/Assets.h"
#include "engine/base/Text.h"
#include "engine/canvas/FontFace.h"

DATA_ASSET(Font)
void Font::Publish(Publisher& font) {
	font.Required("files", &Font::_files);
	font.Optional("lineHeight", &Font::_lineHeight);
}

FontFace& Font::MainFace() const {
	// Only faces that opened are added, so a null first entry is one that has gone since; the
	// whole list is then opened again.
	if (_faces.empty() || !_faces.front()) {
		_faces.clear();
		for (const std::string& file : _files) {
			if (FontFace* face = FontFace::Open(file)) _faces.push_back(face);
		}
		if (_faces.empty()) Fail("the font {} has no file that can be read", Name());
	}
	return *_faces.front();
}

FontFace& Font::FaceFor(char32_t character) const {
	FontFace& main = MainFace();
	for (const Ref<FontFace>& face : _faces) {
		if (face->Has(character)) return *face;
	}
	return main;
}

Font& Font::House() {
	static Ref<Font> font;
	if (!font) font = Assets::LoadNow<Font>("Assets/Font/MainFont-B.otf");
	return *font;
}

Task<> Font::PrepareLetters() {
	std::u32string letters;
	for (char32_t letter = U'!'; letter <= U'~'; letter++) letters += letter;
	letters += U"ÄÖÜäöüß’‘“”„…–×";
	std::vector<FontFace::Shaped> glyphs;
	for (int i = 0; i < std::ssize(letters); i++) {
		// The first step draws one letter, later ones two: letters 1 and 2, then 3 and 4.
		if (i % 2) co_await EndOfFrame();
		FontFace& face = House().FaceFor(letters[std::size_t(i)]);
		glyphs.clear();
		face.Shape(letters, i, 1, glyphs);
		for (const FontFace::Shaped& shaped : glyphs) face.PictureOf(shaped.glyph);
	}
}

DATA_ASSET(FontMaterial)
void FontMaterial::Publish(Publisher& material) {
	material.Optional("weight", &FontMaterial::weight);
	material.Optional("outline", &FontMaterial::outline);
	material.Optional("outlineColor", &FontMaterial::outlineColor);
	material.Optional("shadow", &FontMaterial::shadow);
	material.Optional("shadowOffset", &FontMaterial::shadowOffset);
	material.Optional("shadowColor", &FontMaterial::shadowColor);
}
