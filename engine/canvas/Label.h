#pragma once

#include "engine/canvas/Graphic.h"
#include "engine/canvas/Layout.h"

#include <string>

class Font;
class FontMaterial;

// A text on a canvas, which wraps at the width of its rectangle. Its measures are up to date whenever
// they are asked for.
//
// Mark-up: <color=#RRGGBBAA>, </color>, <size=N>, </size>. Anything else that looks like it is
// text, and so is an opening tag that isn't complete.
class Label : public Graphic {
public:
	Label();
	~Label() override;

	const std::string& GetText() const { return _text; }
	void SetText(std::string_view text);
	// Off: tags are shown as text. For what players have typed.
	void SetMarkup(bool markup);

	Ref<Font> GetFont() const { return _font; }
	void SetFont(Ref<Font> font);
	Ref<FontMaterial> Material() const { return _material; }
	void SetMaterial(Ref<FontMaterial> material);

	float FontSize() const; // as shown, after automatic sizing
	void SetFontSize(float size);
	// Shrinks the font until the text fits its rectangle, down to the smallest size. Switched off
	// again, the text keeps its last size.
	void SetAutoSize(bool autoSize);

	Alignment GetAlignment() const { return _alignment; }
	void SetAlignment(Alignment alignment);
	void SetWrap(bool wrap);

	// Additional distance between paragraphs and between lines, in canvas units.
	void SetParagraphSpacing(float spacing);

	// How many characters are shown, mark-up not counted. Negative: all.
	int VisibleCharacters() const { return _visibleCharacters; }
	void SetVisibleCharacters(int count);

	struct Line {
		float baseline; // y relative to the pivot
		float left, width;
		int firstCharacter, characterCount;
	};
	const std::vector<Line>& Lines() const;
	int LineCount() const { return int(Lines().size()); }
	int CharacterCount() const; // spaces and line breaks count
	// The caret's position before a character, relative to the pivot. An index of CharacterCount gives the end.
	Vector2 CharacterPosition(int index) const;
	int CharacterAt(Vector2 localPoint) const; // index of the nearest caret position

	float PreferredWidth() const override; // without wrapping
	float PreferredHeight(float width) const override;
	void Draw(CanvasMesh& mesh) override;
	static void Publish(Publisher& fields);

private:
	struct Setting;

	void Change();
	const Font& UsedFont() const;
	Setting& Shaped() const;
	const Setting& Fitted() const;

	std::string _text;
	Ref<Font> _font; // none: the house font
	Ref<FontMaterial> _material;
	float _fontSize = 32;
	float _smallestSize = 12;
	float _shownSize = 0; // the last automatic size; 0: the font size
	float _paragraphSpacing = 0;
	float _lineSpacing = 0;
	int _visibleCharacters = -1;
	Alignment _alignment = Alignment::TopLeft;
	bool _wrap = true;
	bool _markup = true;
	bool _autoSize = false;
	std::unique_ptr<Setting> _setting;
};
