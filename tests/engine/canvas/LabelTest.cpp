#include "engine/canvas/Label.h"

#include "engine/Engine.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/RectTransform.h"
#include "engine/world/SceneObject.h"

#include <gtest/gtest.h>

namespace {

class LabelTest : public testing::Test {
protected:
	Label& Add(std::string_view text, Vector2 size) {
		Ref<Label> label = SceneObject::Create("Text", screen)->Add<Label>();
		label->Rectangle().SetSize(size);
		label->SetText(text);
		return *label;
	}

	Engine engine{{}};
	Ref<SceneObject> screen = SceneObject::Create("Screen");
	Ref<Canvas> canvas = screen->Add<Canvas>();
};

}

TEST_F(LabelTest, ReadsMarkupAndNothingElse) {
	const struct {
		const char* text;
		int characters;
	} cases[] = {
		{"Plain", 5},
		{"<color=#FF8800FF>Red</color> hat", 7},
		{"<color=#FF8800>Red</color>", 3},
		{"<size=40>Big</size>", 3},
		{"I <3 you", 8},
		{"<color=#FF88", 12},
		{"<color=#12345>x", 15},
		{"<b>x</b>", 8},
		{"a < b > c", 9},
		{"</color>Grün", 4},
		{"", 0},
	};
	// Incomplete or unknown markup counts as plain text: the colour with five digits keeps all 15
	// characters. A lone closing tag still vanishes, and the ü counts once though it takes two
	// bytes in UTF-8.
	for (auto& [text, characters] : cases) EXPECT_EQ(Add(text, {900, 90}).CharacterCount(), characters) << text;

	Label& typed = Add("<size=40>Big</size>", {900, 90});
	typed.SetMarkup(false);
	EXPECT_EQ(typed.CharacterCount(), 19);
}

TEST_F(LabelTest, WrapsAtWordsAndKeepsParagraphs) {
	Label& label = Add("The quick brown fox jumps over the lazy dog.\nIt sleeps.", {300, 400});
	label.SetParagraphSpacing(10);
	const std::vector<Label::Line>& lines = label.Lines();
	ASSERT_GE(lines.size(), 3u);
	for (const Label::Line& line : lines) EXPECT_LE(line.width, 300);
	float step = lines[0].baseline - lines[1].baseline;
	EXPECT_FLOAT_EQ(step, 40); // 1.25 times the font size
	// The break in the text lies just before the last line, so the paragraph spacing shows in this
	// step: 40 + 10 = 50.
	EXPECT_FLOAT_EQ(lines[lines.size() - 2].baseline - lines.back().baseline, step + 10);
	EXPECT_EQ(lines.back().characterCount, 10);
	EXPECT_FLOAT_EQ(label.PreferredHeight(300), float(lines.size()) * 40 + 10);

	// A word that is too long breaks where it must; without wrapping nothing does.
	EXPECT_GT(Add("Donaudampfschifffahrtsgesellschaft", {200, 90}).LineCount(), 1);
	label.SetWrap(false);
	EXPECT_EQ(label.LineCount(), 2);
	EXPECT_EQ(Add("", {200, 90}).LineCount(), 0);
}

TEST_F(LabelTest, SizesCountInWidthAndHeight) {
	Label& small = Add("Hello", {900, 90});
	Label& large = Add("<size=64>Hello</size>", {900, 90});
	EXPECT_NEAR(large.PreferredWidth(), 2 * small.PreferredWidth(), 0.1f);
	EXPECT_FLOAT_EQ(large.PreferredHeight(900), 80);
}

TEST_F(LabelTest, ShrinksOnceToFit) {
	Label& label = Add("A long message that needs much more room than there is in here", {300, 80});
	label.SetAutoSize(true);
	float fitting = label.FontSize();
	EXPECT_LT(fitting, 32);
	EXPECT_LE(label.PreferredHeight(300), 80);
	label.SetAutoSize(false);
	label.SetText("Short");
	// Without auto size the label keeps the size it had shrunk to, even for a text that needs less
	// room.
	EXPECT_EQ(label.FontSize(), fitting);
	label.SetAutoSize(true);
	EXPECT_EQ(label.FontSize(), 32);
}

TEST_F(LabelTest, ShrinksBeforeItSplitsAWord) {
	// Two lines of 40 would fit into the height of 200, so it is the split word that makes the
	// label shrink.
	Label& label = Add("Besorgungen", {120, 200});
	EXPECT_EQ(label.Lines().size(), 2u);
	label.SetAutoSize(true);
	EXPECT_EQ(label.Lines().size(), 1u);
}

TEST_F(LabelTest, KnowsWhereLettersStand) {
	Label& label = Add("Left\nand more", {400, 100});
	label.SetAlignment(Alignment::BottomRight);
	// Index 5 is the first letter after the line break. The offset moves the point from the
	// letter's corner into the letter.
	for (int i : {0, 2, 5, 9}) EXPECT_EQ(label.CharacterAt(label.CharacterPosition(i) + Vector2{1, 5}), i);
	EXPECT_NEAR(label.CharacterPosition(label.CharacterCount()).x, 200, 0.1f);
	EXPECT_GT(label.CharacterPosition(0).y, label.CharacterPosition(6).y);
}
