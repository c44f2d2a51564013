#pragma once

#include "engine/canvas/Graphic.h"
#include "engine/canvas/Layout.h"

#include <string>

class Font;
class FontMaterial;

// A text on a canvas. It is set in the font, wraps at the width of its rectangle, and knows its
// measures as soon as they are asked for.
//
// Mark-up: <color=#RRGGBBAA>, </color>, <size=N>, </size>. Anything else that looks like it is
// text, and so is an opening tag that isn't complete.
class Label : public Graphic {
public:
	Label();
	~Label() override;

	const std::string& GetText() const { return _text; }
	void SetText(std::string_view text);
	// Off: shows the text as it is. For what players have typed.
	void SetMarkup(bool markup);

	Ref<Font> GetFont() const { return _font; }
	void SetFont(Ref<Font> font);
	Ref<FontMaterial> Material() const { return _material; }
	void SetMaterial(Ref<FontMaterial> material);

	float FontSize() const; // as it is shown
	void SetFontSize(float size);
	// Makes the font smaller where the text doesn't fit its rectangle, but not smaller than the
	// smallest size. Switched off again, the text keeps the size it had.
	bool IsAutoSize() const { return _autoSize; }
	void SetAutoSize(bool autoSize);

	Alignment GetAlignment() const { return _alignment; }
	void SetAlignment(Alignment alignment);
	bool Wraps() const { return _wrap; }
	void SetWrap(bool wrap);

	// Between paragraphs, over the distance of lines; in units of the canvas, as is the next.
	float ParagraphSpacing() const { return _paragraphSpacing; }
	void SetParagraphSpacing(float spacing);
	float LineSpacing() const { return _lineSpacing; }
	void SetLineSpacing(float spacing);

	// Only the first so many characters show; mark-up doesn't count. Negative: all.
	int VisibleCharacters() const { return _visibleCharacters; }
	void SetVisibleCharacters(int count);

	// Measures.
	struct Line {
		float baseline; // seen from the pivot; each line's lies below the one before
		float left, width;
		int firstCharacter, characterCount;
	};
	const std::vector<Line>& Lines() const;
	int LineCount() const { return int(Lines().size()); }
	int CharacterCount() const; // with spaces and line breaks
	// The place before a character, seen from the pivot; behind the last one for the count.
	Vector2 CharacterPosition(int index) const;
	int CharacterAt(Vector2 localPoint) const; // the nearest place between characters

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
	float _shownSize = 0; // kept from an automatic size; 0: the font size
	float _paragraphSpacing = 0;
	float _lineSpacing = 0;
	int _visibleCharacters = -1;
	Alignment _alignment = Alignment::TopLeft;
	bool _wrap = true;
	bool _markup = true;
	bool _autoSize = false;
	std::unique_ptr<Setting> _setting;
};
