/*
 * Opens font files with FreeType and HarfBuzz, shapes text into glyphs, and renders glyphs as
 * distance fields into one shared texture. Open keeps faces by file name, and each face keeps the
 * pictures of its glyphs, whose uv rectangles point into that texture. Faces and atlas therefore
 * have to go together, as in CloseAll. HarfBuzz measures in font units and FreeType in pixels;
 * both are converted to font sizes here.
 */
#include "engine/canvas/FontFace.h"

#include "engine/assets/Assets.h"
#include "engine/base/Log.h"
#include "engine/picture/Picture.h"
#include "engine/picture/Texture.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_MODULE_H
#include <hb-ot.h>
#include <hb.h>

#include <algorithm>
#include <filesystem>
#include <map>

namespace {

constexpr int PixelSize = 48; // font size of the glyphs in the atlas
constexpr int Spread = 8;     // pixels around a glyph in which distances are stored
constexpr int AtlasSize = 2048;

FT_Library Library() {
	static FT_Library library = [] {
		FT_Library made;
		if (FT_Init_FreeType(&made)) Fail("no FreeType");
		FT_UInt spread = Spread;
		// FreeType renders outlines with "sdf" and bitmaps with "bsdf". Both need the same spread,
		// because Reach is computed from it.
		FT_Property_Set(made, "sdf", "spread", &spread);
		FT_Property_Set(made, "bsdf", "spread", &spread);
		return made;
	}();
	return library;
}

std::string PathOf(const std::string& file) {
	if (std::string own = Assets::PathOf("Assets/Font/" + file); !own.empty()) return own;
	std::error_code none;
	for (const char* folder : {"/usr/share/fonts", "/usr/local/share/fonts"}) {
		// With the error code, a folder that doesn't exist gives an empty loop instead of an
		// exception.
		for (auto& entry : std::filesystem::recursive_directory_iterator(folder, none)) {
			if (entry.path().filename() == file) return entry.path();
		}
	}
	return {};
}

// The texture in which glyphs are packed in rows, from the bottom up.
struct GlyphAtlas {
	Texture* texture = nullptr;
	int x = 1, y = 1, rowHeight = 0;

	bool FindPlace(int width, int height, int& left, int& bottom) {
		// One pixel stays free beside each glyph. With x at 2000, a glyph 60 wide would need 2061
		// pixels, so a new row starts above the tallest glyph of the old one.
		if (x + width + 1 > AtlasSize) {
			x = 1;
			y += rowHeight + 1;
			rowHeight = 0;
		}
		if (y + height + 1 > AtlasSize) return false;
		left = x;
		bottom = y;
		x += width + 1;
		rowHeight = Max(rowHeight, height);
		return true;
	}
};

GlyphAtlas atlas;
std::map<std::string, FontFace*> faces;

}

// 8 / 48, about 0.167 font sizes.
const float FontFace::Reach = float(Spread) / PixelSize;

Ref<Texture> FontFace::Atlas() {
	if (!atlas.texture) atlas.texture = new Texture(AtlasSize, AtlasSize, Texture::Format::Gray);
	return atlas.texture;
}

void FontFace::CloseAll() {
	for (auto& [file, face] : faces) {
		if (face) Object::Delete(face);
	}
	faces.clear();
	if (atlas.texture) Object::Delete(atlas.texture);
	// Also resets the packing position, so that the next texture is filled from its corner again.
	atlas = {};
}

FontFace* FontFace::Open(const std::string& file) {
	// The entry is made before the file is looked for. A failed name thus stays in the map as
	// null, and later calls return null without searching or logging again.
	auto [found, isNew] = faces.try_emplace(file);
	if (!isNew) return found->second;

	std::string path = PathOf(file);
	FT_Face face;
	if (path.empty() || FT_New_Face(Library(), path.c_str(), 0, &face)) {
		Log::Error("no font '{}'", file);
		return nullptr;
	}
	FT_Set_Pixel_Sizes(face, 0, PixelSize);
	hb_blob_t* blob = hb_blob_create_from_file(path.c_str());
	hb_face_t* shapes = hb_face_create(blob, 0);
	found->second = new FontFace(face, hb_font_create(shapes));
	// The font keeps its own reference to the face, and the face to the blob, so these calls give
	// up only the local ones.
	hb_face_destroy(shapes);
	hb_blob_destroy(blob);
	return found->second;
}

FontFace::FontFace(FT_FaceRec_* face, hb_font_t* font)
	: _face(face), _font(font), _unit(1.0f / float(face->units_per_EM)), _ascent(float(face->ascender) * _unit),
	  _descent(float(-face->descender) * _unit) {
	// Makes HarfBuzz answer in font units, which _unit turns into font sizes: with 1000 units per
	// em, an advance of 600 becomes 0.6.
	hb_font_set_scale(_font, face->units_per_EM, face->units_per_EM);
}

FontFace::~FontFace() {
	hb_font_destroy(_font);
	FT_Done_Face(_face);
}

bool FontFace::Has(char32_t character) const { return FT_Get_Char_Index(_face, character) != 0; }

void FontFace::Shape(const std::u32string& text, int first, int count, std::vector<Shaped>& glyphs) const {
	static hb_buffer_t* buffer = hb_buffer_create();
	hb_buffer_clear_contents(buffer);
	// Keeps a cluster for each character instead of merging marks with their base letter, so that
	// a cluster can serve as a character index.
	hb_buffer_set_cluster_level(buffer, HB_BUFFER_CLUSTER_LEVEL_MONOTONE_CHARACTERS);
	// The whole text is passed along with the range, so clusters count from the start of the text,
	// not of the part.
	hb_buffer_add_utf32(buffer, reinterpret_cast<const std::uint32_t*>(text.data()), int(text.size()), unsigned(first),
						count);
	hb_buffer_guess_segment_properties(buffer);
	// Has to follow the guess, which sets a direction too.
	hb_buffer_set_direction(buffer, HB_DIRECTION_LTR);
	// No ligatures: texts appear letter by letter.
	static const hb_feature_t separate[] = {{HB_TAG('l', 'i', 'g', 'a'), 0, 0, unsigned(-1)},
											{HB_TAG('c', 'l', 'i', 'g'), 0, 0, unsigned(-1)}};
	hb_shape(_font, buffer, separate, 2);

	unsigned length;
	const hb_glyph_info_t* infos = hb_buffer_get_glyph_infos(buffer, &length);
	const hb_glyph_position_t* positions = hb_buffer_get_glyph_positions(buffer, &length);
	for (unsigned i = 0; i < length; i++) {
		glyphs.push_back({infos[i].codepoint,
						  int(infos[i].cluster),
						  {float(positions[i].x_offset) * _unit, float(positions[i].y_offset) * _unit},
						  float(positions[i].x_advance) * _unit});
	}
}

const FontFace::Picture& FontFace::PictureOf(std::uint32_t glyph) {
	auto [found, isNew] = _pictures.try_emplace(glyph);
	Picture& picture = found->second;
	if (!isNew || !::Picture::IsDrawing()) return picture;

	// A glyph without outline points, such as a space, keeps the empty picture; Label::Draw skips
	// it by its width.
	if (FT_Load_Glyph(_face, glyph, FT_LOAD_NO_HINTING) || _face->glyph->outline.n_points == 0 ||
		FT_Render_Glyph(_face->glyph, FT_RENDER_MODE_SDF)) {
		return picture;
	}
	const FT_Bitmap& bitmap = _face->glyph->bitmap;
	int width = int(bitmap.width), height = int(bitmap.rows), left, bottom;
	if (!atlas.FindPlace(width, height, left, bottom)) {
		Log::Error("no room for more letters");
		return picture;
	}
	std::vector<std::uint8_t> rows(std::size_t(width) * std::size_t(height));
	for (int y = 0; y < height; y++) {
		// FreeType's rows start at the top, those of the atlas at the bottom. Rows are copied
		// singly because the pitch can be larger than the width.
		std::copy_n(bitmap.buffer + (height - 1 - y) * bitmap.pitch, width, rows.begin() + std::ptrdiff_t(y) * width);
	}
	Atlas()->SetPixels(left, bottom, width, height, rows);

	constexpr float pixel = 1.0f / PixelSize, texel = 1.0f / AtlasSize;
	// The lower edge is top minus height: a bitmap_top of 40 and a height of 52 give -12 pixels,
	// or -0.25 font sizes.
	picture.area = {float(_face->glyph->bitmap_left) * pixel, float(_face->glyph->bitmap_top - height) * pixel,
					float(width) * pixel, float(height) * pixel};
	picture.uv = {float(left) * texel, float(bottom) * texel, float(width) * texel, float(height) * texel};
	return picture;
}
