/*
 * Typesets text and draws it as glyph quads. The work has three stages, whose results a Setting
 * keeps: Read separates mark-up from characters, Shape finds glyphs and advances in font sizes,
 * and Break divides the characters into rows for a given width and size. Shaped repeats the first
 * two when text, mark-up or font has changed; Fitted repeats the third when the rectangle or a
 * layout value has. Drawing, measuring and finding characters start from one of these two, so a
 * setter need only clear `shaped` or `fitted` and mark the graphic.
 */
#include "engine/canvas/Label.h"

#include "engine/base/Text.h"
#include "engine/canvas/CanvasMesh.h"
#include "engine/canvas/Font.h"
#include "engine/canvas/FontFace.h"
#include "engine/canvas/RectTransform.h"
#include "engine/world/Publish.h"

#include <algorithm>
#include <charconv>
#include <optional>
#include <span>

namespace {

struct Tag {
	enum Kind { Color, EndColor, Size, EndSize } kind;
	::Color color;
	float size = 0;
	std::size_t length = 0; // bytes
};

// Reads a complete tag at the start of the text.
std::optional<Tag> ReadTag(std::string_view text) {
	// The text has to start with '<', which Read checks. When no known tag follows, nothing is
	// returned and Read treats the '<' as an ordinary character.
	std::size_t end = text.find('>');
	if (end == text.npos) return std::nullopt;
	std::string_view inside = text.substr(1, end - 1);
	Tag tag{Tag::EndColor, {}, 0, end + 1};
	if (inside == "/color") return tag;
	if (inside == "/size") {
		tag.kind = Tag::EndSize;
		return tag;
	}
	if (inside.starts_with("color=#")) {
		std::string_view digits = inside.substr(7);
		std::uint32_t value = 0;
		auto [rest, error] = std::from_chars(digits.begin(), digits.end(), value, 16);
		if (error != std::errc() || rest != digits.end() || (digits.size() != 6 && digits.size() != 8))
			return std::nullopt;
		// Six digits get full opacity: FF8000 becomes FF8000FF, from which the shifts take red 1,
		// green 0.5, blue 0 and alpha 1.
		if (digits.size() == 6) value = value << 8 | 0xFF;
		auto part = [value](int shift) { return float(value >> shift & 0xFF) / 255.0f; };
		tag.kind = Tag::Color;
		tag.color = {part(24), part(16), part(8), part(0)};
		return tag;
	}
	if (inside.starts_with("size=")) {
		std::string_view digits = inside.substr(5);
		auto [rest, error] = std::from_chars(digits.begin(), digits.end(), tag.size);
		// Written as a negation so that "nan", which from_chars accepts, is refused too.
		if (error != std::errc() || rest != digits.end() || !(tag.size > 0)) return std::nullopt;
		tag.kind = Tag::Size;
		return tag;
	}
	return std::nullopt;
}

// Chinese and Japanese wrap between any two characters.
bool WrapsAnywhere(char32_t c) { return c >= 0x2E80 && c < 0xFB00; }
// The no-break space isn't among them, so a row can't break there.
bool IsSpace(char32_t c) { return c == ' ' || c == 0x3000 || c == '\t'; }

}

// The typeset text. Shaping is independent of the sizes of font and rectangle, line breaking isn't.
struct Label::Setting {
	struct Character {
		char32_t code;
		float size = 0; // from a tag; 0: the label's
		int color = -1; // index into `colors`; -1: the label's
		// In font sizes, the sum over all glyphs that the character produced; 0 for a line break.
		float advance = 0;
	};
	struct Glyph {
		FontFace* face;
		FontFace::Shaped shaped;
	};
	struct Row {
		int first, count; // range of characters, with the space or line break at its end
		float width;      // without trailing spaces
		float baseline;   // distance from the top of the text
		float left = 0;
	};

	bool shaped = false;
	std::u32string codes;
	std::vector<Character> characters;
	std::vector<Glyph> glyphs;
	std::vector<Color> colors;

	struct Block {
		Vector2 used;
		std::vector<Row> rows;
		bool splitsWord = false;
	};
	Block block; // the rows as shown
	Block trial; // the rows for other widths or sizes, to measure them
	// Whether block, size and lines are up to date for `area`.
	bool fitted = false;
	Rect area; // the rectangle that the block was made for
	float size = 0;
	std::vector<Line> lines;

	float SizeOf(const Character& character, float size, float fontSize) const {
		// Sizes from tags shrink along with the label: a tag of 40 in a label of 20 that is shown
		// at 10 gives 20.
		return character.size > 0 ? character.size * size / fontSize : size;
	}
	void Read(const std::string& text, bool markup);
	void Shape(const Font& font);
	void Break(Block& into, float width, float size, const Label& label) const;
};

void Label::Setting::Read(const std::string& text, bool markup) {
	codes.clear();
	characters.clear();
	colors.clear();
	// Stacks, so that a closing tag returns to the tag around it. A closing tag without an opening
	// one is ignored.
	std::vector<int> openColors;
	std::vector<float> openSizes;
	for (std::size_t at = 0; at < text.size();) {
		if (markup && text[at] == '<') {
			if (std::optional<Tag> tag = ReadTag(std::string_view(text).substr(at))) {
				at += tag->length;
				switch (tag->kind) {
				case Tag::Color:
					openColors.push_back(int(colors.size()));
					colors.push_back(tag->color);
					break;
				case Tag::EndColor:
					if (!openColors.empty()) openColors.pop_back();
					break;
				case Tag::Size:
					openSizes.push_back(tag->size);
					break;
				case Tag::EndSize:
					if (!openSizes.empty()) openSizes.pop_back();
					break;
				}
				continue;
			}
		}
		char32_t code = Text::Next(text, at);
		// Dropped, so that a Windows line end counts as one line break.
		if (code == '\r') continue;
		// `codes` and `characters` grow together; one index is used for both.
		codes.push_back(code);
		characters.push_back(
			{code, openSizes.empty() ? 0 : openSizes.back(), openColors.empty() ? -1 : openColors.back()});
	}
}

void Label::Setting::Shape(const Font& font) {
	glyphs.clear();
	static std::vector<FontFace::Shaped> run; // static to reuse its memory
	int count = int(characters.size());
	for (int first = 0; first < count;) {
		// Line breaks get no glyph but keep their index, which Break needs to end the row.
		if (codes[first] == '\n') {
			first++;
			continue;
		}
		// A run shares one face and one tag size. Spaces stay in the run before them even if
		// another font would supply them. A change of colour doesn't end a run, so it leaves the
		// kerning alone.
		FontFace& face = font.FaceFor(codes[first]);
		int end = first + 1;
		while (end < count && codes[end] != '\n' && characters[end].size == characters[first].size &&
			   (codes[end] == ' ' || &font.FaceFor(codes[end]) == &face)) {
			end++;
		}
		run.clear();
		face.Shape(codes, first, end - first, run);
		for (const FontFace::Shaped& shape : run) {
			glyphs.push_back({&face, shape});
			// Added up, because one character can yield several glyphs. The sum starts from the 0
			// that Read leaves, so Shape may run only once after each Read.
			characters[shape.character].advance += shape.advance;
		}
		first = end;
	}
}

void Label::Setting::Break(Block& into, float width, float size, const Label& label) const {
	into.used = {};
	into.rows.clear();
	into.splitsWord = false;
	const Font& font = label.UsedFont();
	const FontFace& face = font.MainFace();
	// With a line height of 1.25, an ascent of 0.9 and a descent of 0.2, the baseline lies 0.975
	// below the top of the row, which leaves 0.075 free at both edges.
	float lineHeight = font.LineHeight();
	// Centres ascent and descent within the line height.
	float above = (lineHeight + face.Ascent() - face.Descent()) / 2;
	int count = int(characters.size());
	float top = 0;

	auto endRow = [&](int first, int end, float rowWidth) {
		// The largest character sets the row's height; a row without characters takes the label's
		// size.
		float tallest = end > first ? 0 : size;
		for (int i = first; i < end; i++) tallest = Max(tallest, SizeOf(characters[i], size, label._fontSize));
		into.rows.push_back({first, end - first, rowWidth, top + tallest * above});
		top += tallest * lineHeight;
		// Stored before the spacing is added, so the last row adds none to the height.
		into.used = {Max(into.used.x, rowWidth), top};
		top += label._lineSpacing;
		if (end > first && codes[end - 1] == '\n') top += label._paragraphSpacing;
	};

	int first = 0, afterSpace = -1;             // start of the row, and the last index where it can break
	float pen = 0, solid = 0, solidAtBreak = 0; // solid: the width without trailing spaces
	for (int i = 0; i < count;) {
		const Character& c = characters[i];
		if (c.code == '\n') {
			endRow(first, i + 1, solid);
			first = ++i;
			pen = solid = 0;
			afterSpace = -1;
			continue;
		}
		float next = pen + c.advance * SizeOf(c, size, label._fontSize);
		bool isSpace = IsSpace(c.code);
		// Spaces may hang over the edge. The 0.01 absorbs rounding, so that text still fits a
		// width that was measured for it. Requiring i > first gives each row at least one
		// character; otherwise a very narrow width would loop for ever.
		if (!isSpace && next > width + 0.01f && i > first) {
			// Breaks at the last possible place, or inside the word if the row has none. That is
			// recorded, as it makes automatic sizing try a smaller size.
			int end = afterSpace > first ? afterSpace : i;
			into.splitsWord |= afterSpace <= first;
			endRow(first, end, afterSpace > first ? solidAtBreak : solid);
			// Goes back to measure the moved characters again. If the 'd' of "ab cd" doesn't fit,
			// the row ends after the space with the width of "ab", and the next starts at 'c'.
			i = end;
			first = end;
			pen = solid = 0;
			afterSpace = -1;
			continue;
		}
		// Allows a break in front of such a character as well, for instance after a Latin letter.
		if (WrapsAnywhere(c.code) && i > first) {
			afterSpace = i;
			solidAtBreak = solid;
		}
		pen = next;
		if (!isSpace) solid = pen;
		i++;
		if (isSpace || c.code == '-' || WrapsAnywhere(c.code)) {
			afterSpace = i;
			solidAtBreak = solid;
		}
	}
	// The rest of the text forms the last row. After a final line break this row is empty, which
	// gives a cursor a place there.
	if (count > 0 && (first < count || codes.back() == '\n')) endRow(first, count, solid);
}

COMPONENT(Label)
void Label::Publish(Publisher& label) {
	Graphic::Publish(label);
	label.Optional("text", &Label::_text);
	label.Optional("font", &Label::_font);
	label.Optional("material", &Label::_material);
	label.Optional("size", &Label::_fontSize);
	label.Optional("smallestSize", &Label::_smallestSize);
	label.Optional("autoSize", &Label::_autoSize);
	label.Optional("alignment", &Label::_alignment);
	label.Optional("wrap", &Label::_wrap);
	label.Optional("markup", &Label::_markup);
	label.Optional("paragraphSpacing", &Label::_paragraphSpacing);
	label.Optional("lineSpacing", &Label::_lineSpacing);
	label.Optional("visibleCharacters", &Label::_visibleCharacters);
}

Label::Label() = default;
Label::~Label() = default;

void Label::Change() {
	// The glyphs stay valid; only the rows are made anew.
	if (_setting) _setting->fitted = false;
	MarkChanged(true);
}

void Label::SetText(std::string_view text) {
	if (text == _text) return;
	_text = text;
	if (_setting) _setting->shaped = false;
	Change();
}

void Label::SetMarkup(bool markup) {
	if (markup == _markup) return;
	_markup = markup;
	if (_setting) _setting->shaped = false;
	Change();
}

void Label::SetFont(Ref<Font> font) {
	if (font == _font) return;
	_font = font;
	if (_setting) _setting->shaped = false;
	Change();
}

void Label::SetMaterial(Ref<FontMaterial> material) {
	_material = material;
	MarkChanged();
}

// Automatic sizing reports the size that fitted. Otherwise _shownSize counts, if set, before the
// size that was asked for.
float Label::FontSize() const { return _autoSize ? Fitted().size : _shownSize > 0 ? _shownSize : _fontSize; }

void Label::SetFontSize(float size) {
	_fontSize = size;
	_shownSize = 0;
	Change();
}

void Label::SetAutoSize(bool autoSize) {
	if (autoSize == _autoSize) return;
	// Freezes the size now shown when automatic sizing ends. It must be read before _autoSize
	// changes, since FontSize depends on that.
	_shownSize = autoSize ? 0 : FontSize();
	_autoSize = autoSize;
	Change();
}

void Label::SetAlignment(Alignment alignment) {
	_alignment = alignment;
	Change();
}

void Label::SetWrap(bool wrap) {
	_wrap = wrap;
	Change();
}

void Label::SetParagraphSpacing(float spacing) {
	_paragraphSpacing = spacing;
	Change();
}

void Label::SetVisibleCharacters(int count) {
	if (count == _visibleCharacters) return;
	_visibleCharacters = count;
	// The rows are still made for the whole text, so letters don't move while more of them appear.
	MarkChanged();
}

const Font& Label::UsedFont() const { return _font ? *_font : Font::House(); }

Label::Setting& Label::Shaped() const {
	// The setting is a cache, which const methods may have to fill.
	auto& setting = const_cast<Label*>(this)->_setting;
	if (!setting) setting = std::make_unique<Setting>();
	if (!setting->shaped) {
		setting->Read(_text, _markup);
		setting->Shape(UsedFont());
		setting->shaped = true;
		// The rows hold character indices, which new text makes invalid.
		setting->fitted = false;
	}
	return *setting;
}

const Label::Setting& Label::Fitted() const {
	Setting& setting = Shaped();
	Rect area = Rectangle().Area();
	// Comparing the area notices a moved or resized rectangle without any call from outside.
	if (setting.fitted && setting.area == area) return setting;
	setting.fitted = true;
	setting.area = area;

	float width = _wrap ? area.width : INFINITY;
	setting.size = _shownSize > 0 && !_autoSize ? _shownSize : _fontSize;
	setting.Break(setting.block, width, setting.size, *this);
	auto fits = [&] {
		return setting.block.used.x <= area.width + 0.01f && setting.block.used.y <= area.height + 0.01f &&
			   !setting.block.splitsWord;
	};
	// Each step takes off a 32nd, but at least 0.5: 64 is followed by 62, while 10 is followed by
	// 9.5. At the smallest size the loop ends, even if the text still doesn't fit.
	while (_autoSize && !fits() && setting.size > _smallestSize) {
		setting.size = Max(_smallestSize, setting.size - Max(0.5f, setting.size / 32));
		setting.Break(setting.block, width, setting.size, *this);
	}

	// Alignments are numbered in rows of three, from the top left. Number 5 gives a share of 1 and
	// a fromTop of 0.5: right, at middle height.
	float share = float(int(_alignment) % 3) * 0.5f, fromTop = float(int(_alignment) / 3) * 0.5f;
	float top = area.Max().y - (area.height - setting.block.used.y) * fromTop;
	setting.lines.clear();
	for (Setting::Row& row : setting.block.rows) {
		row.left = area.x + (area.width - row.width) * share;
		// Row baselines are measured down from the top, while those of the lines are heights in
		// the rectangle, where y points up.
		setting.lines.push_back({top - row.baseline, row.left, row.width, row.first, row.count});
	}
	return setting;
}

const std::vector<Label::Line>& Label::Lines() const { return Fitted().lines; }

int Label::CharacterCount() const { return int(Shaped().characters.size()); }

Vector2 Label::CharacterPosition(int index) const {
	const Setting& setting = Fitted();
	if (setting.lines.empty()) {
		// Without text, the position of a first letter.
		Rect area = setting.area;
		float lineHeight = setting.size * UsedFont().LineHeight();
		const FontFace& face = UsedFont().MainFace();
		float above = setting.size * (UsedFont().LineHeight() + face.Ascent() - face.Descent()) / 2;
		return {area.x + area.width * float(int(_alignment) % 3) * 0.5f,
				area.Max().y - (area.height - lineHeight) * float(int(_alignment) / 3) * 0.5f - above};
	}
	// An index past the end stays on the last line and gives the position after its last
	// character.
	const Line* line = &setting.lines.back();
	for (const Line& one : setting.lines) {
		if (index < one.firstCharacter + one.characterCount) {
			line = &one;
			break;
		}
	}
	float x = line->left;
	for (int i = line->firstCharacter; i < Min(index, line->firstCharacter + line->characterCount); i++) {
		x += setting.characters[i].advance * setting.SizeOf(setting.characters[i], setting.size, _fontSize);
	}
	return {x, line->baseline};
}

int Label::CharacterAt(Vector2 localPoint) const {
	const Setting& setting = Fitted();
	if (setting.lines.empty()) return 0;
	const Line* line = &setting.lines.front();
	for (const Line& one : setting.lines) {
		// Lines run downwards, so the last one whose upper edge is above the point wins. A point
		// above the text gets the first line.
		if (localPoint.y < one.baseline + setting.size) line = &one;
	}
	float x = line->left;
	for (int i = line->firstCharacter; i < line->firstCharacter + line->characterCount; i++) {
		float advance = setting.characters[i].advance * setting.SizeOf(setting.characters[i], setting.size, _fontSize);
		// The left half of a letter gives its own index, the right half the next one. A line break
		// gives its own index, so that the result stays on this line.
		if (setting.characters[i].code == '\n' || localPoint.x < x + advance / 2) return i;
		x += advance;
	}
	return line->firstCharacter + line->characterCount;
}

float Label::PreferredWidth() const {
	Setting& setting = Shaped();
	// Measured in `trial`, so that the rows on show stay as they are. With infinite width only
	// line breaks end a row.
	setting.Break(setting.trial, INFINITY, FontSize(), *this);
	return setting.trial.used.x;
}

float Label::PreferredHeight(float width) const {
	Setting& setting = Shaped();
	setting.Break(setting.trial, _wrap ? width : INFINITY, FontSize(), *this);
	return setting.trial.used.y;
}

void Label::Draw(CanvasMesh& mesh) {
	const Setting& setting = Fitted();
	int visible = _visibleCharacters < 0 ? int(setting.characters.size()) : _visibleCharacters;
	if (visible == 0 || setting.glyphs.empty()) return;

	struct Layer {
		Color color;
		float grow, softness;
		Vector2 offset;
		bool tinted; // coloured by mark-up
	};
	Layer layers[3];
	std::size_t layerCount = 0;
	FontMaterial plain;
	const FontMaterial& material = _material ? *_material : plain;
	// About 16.7 hundredths of the font size. The layers hold shares of it: a weight of 5 becomes
	// 0.3.
	const float reach = FontFace::Reach * 100;
	// The layers go from back to front, and each covers the whole text before the next begins, so
	// no outline or shadow falls on a neighbouring letter.
	if (material.shadowColor.a > 0) {
		layers[layerCount++] = {material.shadowColor, (material.weight + material.outline) / reach,
								material.shadow / reach, material.shadowOffset * 0.01f, false};
	}
	if (material.outline > 0) {
		layers[layerCount++] = {material.outlineColor, (material.weight + material.outline) / reach, 0, {}, false};
	}
	// Only this layer takes colours from mark-up, which replace the label's colour instead of
	// being multiplied by it.
	layers[layerCount++] = {Ink(), material.weight / reach, 0, {}, true};

	for (const Layer& layer : std::span(layers, layerCount)) {
		mesh.Use(PaintList::Kind::Letters, FontFace::Atlas(), layer.grow);
		std::size_t line = 0;
		float pen = 0;
		for (const Setting::Glyph& glyph : setting.glyphs) {
			int index = glyph.shaped.character;
			// Stopping here relies on glyphs being in the order of their characters.
			if (index >= visible) break;
			bool newLine = &glyph == setting.glyphs.data();
			// A loop, because empty lines have no glyphs and several of them may have to be passed
			// at once.
			while (index >= setting.lines[line].firstCharacter + setting.lines[line].characterCount) {
				line++;
				newLine = true;
			}
			if (newLine) pen = setting.lines[line].left;
			const Setting::Character& character = setting.characters[index];
			float size = setting.SizeOf(character, setting.size, _fontSize);
			const FontFace::Picture& picture = glyph.face->PictureOf(glyph.shaped.glyph);
			if (picture.area.width > 0) {
				Vector2 at = Vector2{pen, setting.lines[line].baseline} + (glyph.shaped.offset + layer.offset) * size;
				Color color = layer.tinted && character.color >= 0 ? setting.colors[character.color] : layer.color;
				mesh.AddQuad({at.x + picture.area.x * size, at.y + picture.area.y * size, picture.area.width * size,
							  picture.area.height * size},
							 picture.uv, color);
				// AddQuad takes no softness, so it is written into the four vertices just added.
				for (std::size_t i = mesh.vertices.size() - 4; i < mesh.vertices.size(); i++) {
					mesh.vertices[i].softness = layer.softness;
				}
			}
			// Spaces move the pen too, though they add no quad.
			pen += glyph.shaped.advance * size;
		}
	}
}
