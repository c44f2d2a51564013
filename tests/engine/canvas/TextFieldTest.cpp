/*
 * Drives a text field with scripted keys and typed text, frame by frame, and checks its text, its
 * hint and the calls its listener gets. The field is built from a template that ties onChange and
 * onEndEdit to a NameListener on the same object. That listener writes to the list the tests read,
 * and may change the text in the middle of an edit.
 */
#include "engine/canvas/TextField.h"

#include "engine/Engine.h"
#include "engine/assets/Template.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/input/ScriptedInput.h"
#include "engine/world/Publish.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

// Shared by all tests of the fixture, so its constructor has to empty it before each of them.
std::vector<std::string> heard;

// What a screen does that asks for a name: it corrects the text while it is typed.
class NameListener : public Component {
public:
	static void Publish(Publisher& listener) {
		listener.Operation("Changed", &NameListener::Changed);
		listener.Operation("Ended", &NameListener::Ended);
	}
	void Changed(const std::string& text) {
		heard.push_back("changed " + text);
		// This runs while the field reports its change. The shortened text has six bytes and
		// wouldn't pass this check a second time.
		if (text.size() > 6) Host().Get<TextField>()->SetText(text.substr(0, 6));
	}
	void Ended(const std::string& text) { heard.push_back("ended " + text); }
};
COMPONENT(NameListener)

class TextFieldTest : public testing::Test {
protected:
	TextFieldTest() {
		heard.clear();
		std::unique_ptr<Template> screen(Template::Parse(R"(
			Object 'Field' {
				Canvas {}, NameListener {},
				TextField { label = 'Text', placeholder = 'Hint', caret = 'Caret', text = 'Mia',
					onChange = { '.', 'Changed' }, onEndEdit = { '.', 'Ended' } },
				Object 'Text' { RectTransform { size = {400, 50} }, Label {},
					Object 'Caret' { RectTransform { size = {3, 40} }, Image {} } },
				Object 'Hint' { Label { text = 'Your name' } },
			})",
														 "field.lua"));
		field = screen->Roots()[0]->Copy()->Get<TextField>();
	}

	// Press and release each get a frame of their own, so the same key can be pressed again right
	// afterwards.
	void Press(Key key) {
		ScriptedInput::Press(key);
		engine.Frame(0.02f);
		ScriptedInput::Release(key);
		engine.Frame(0.02f);
	}
	void Type(std::string_view text) {
		ScriptedInput::Type(text);
		engine.Frame(0.02f);
	}

	Engine engine{{}};
	Ref<TextField> field;
};

}

TEST_F(TextFieldTest, IsEditedWhileItIsSelected) {
	Type("x");
	EXPECT_EQ(field->GetText(), "Mia");

	field->Select();
	// Selecting the field marks all of its text. End drops that marking, so that the typing adds
	// to the name instead of replacing it.
	Press(Key::End);
	Type("<3");
	EXPECT_EQ(field->GetText(), "Mia<3");
	Press(Key::Home);
	Press(Key::Delete);
	Type("Ü");
	EXPECT_EQ(field->GetText(), "Üia<3");
	// The label has to show what was typed as it is, so the < counts as a character and isn't
	// taken for markup.
	EXPECT_EQ(field->Host().Find("Text")->Get<Label>()->CharacterCount(), 5);
	Press(Key::Enter);
	EXPECT_FALSE(field->IsSelected());
	// Moving the caret with End and Home reports nothing; only the three edits and the end do.
	EXPECT_THAT(heard, ElementsAre("changed Mia<3", "changed ia<3", "changed Üia<3", "ended Üia<3"));
}

TEST_F(TextFieldTest, ListenersMayCorrectIt) {
	field->Select(); // with all of it selected
	Type("Johanna");
	EXPECT_EQ(field->GetText(), "Johann");
	Press(Key::Backspace);
	// Backspace takes the sixth letter, so the caret has followed the text that the listener cut
	// from seven letters to six.
	EXPECT_EQ(field->GetText(), "Johan");
	Press(Key::Escape);
	// Escape brings back the text from before the selection and still reports an end, with that
	// old text.
	EXPECT_EQ(field->GetText(), "Mia");
	EXPECT_EQ(heard.back(), "ended Mia");
}

TEST_F(TextFieldTest, HintsOnlyWhileItIsEmpty) {
	Ref<Label> hint = field->Host().Find("Hint")->Get<Label>();
	EXPECT_FALSE(hint->IsEnabled());
	field->SetText("");
	EXPECT_TRUE(hint->IsEnabled());
	field->Select();
	// The hint goes as soon as the field is selected, though there is no text yet.
	EXPECT_FALSE(hint->IsEnabled());
}
