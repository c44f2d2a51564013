/*
 * Builds a scene from script text and plays it with scripted stick and touch input. The
 * constructor puts a component on the root that calls turn on every update, so what a test stores
 * there runs as frames are played. The input methods set a state, let time pass and then release
 * it.
 */
#include "tests/ui/list/ListScreen.h"

#include "engine/assets/Template.h"
#include "engine/canvas/RectTransform.h"
#include "engine/input/ScriptedInput.h"
#include "game/ui/widget/UIButtonBase.h"

#include <memory>

namespace {

class Turn : public Component {
public:
	void OnUpdate() override { screen->turn(); }
	ListScreen* screen = nullptr;
};

}

ListScreen::ListScreen(std::string_view content) {
	const std::unique_ptr<Template> screen(Template::Parse(content, "screen.lua"));
	_root = screen->Roots()[0]->Copy();
	_root->Add<Turn>()->screen = this;
	Frames(2);
}

std::vector<Ref<UIButtonBase>> ListScreen::Copies(std::string_view name, int count) const {
	std::vector<Ref<UIButtonBase>> copies;
	const Ref<SceneObject> original = Find(name);
	for (int i = 0; i < count; i++) {
		const Ref<SceneObject> copy = original->Copy(original->Parent());
		copy->SetActive(true);
		copies.push_back(copy->Get<UIButtonBase>());
		copies.back()->Init();
	}
	return copies;
}

void ListScreen::Press(Vector2 direction, int times) {
	// Each round ends with a frame of centred stick, so repeated presses arrive as separate ones.
	for (int i = 0; i < times; i++) Hold(direction, 0.02f);
}

void ListScreen::Hold(Vector2 direction, float seconds) {
	ScriptedInput::Push(Pad(), PadStick::LeftStick, direction);
	Seconds(seconds);
	ScriptedInput::Push(Pad(), PadStick::LeftStick, Vector2::Zero);
	Frames(1);
}

void ListScreen::Tap(const SceneObject& object) { Tap(object.Get<RectTransform>()->ScreenArea().Center()); }

void ListScreen::Drag(Vector2 from, Vector2 to) {
	// Halfway at 0.1 s, at the goal from 0.2 s, then still until 0.29 s, so the finger has no
	// speed left when it lifts.
	for (const double begin = Now(); Now() < begin + 0.29;) {
		ScriptedInput::Touch(0, Lerp(from, to, float(Now() - begin) / 0.2f)); // which ends at the end
		Frames(1);
	}
	ScriptedInput::Lift(0);
	Frames(1);
}

void ListScreen::Flick(Vector2 from, Vector2 to) {
	PlayedGame::Drag(from, to, 0.08f);
	Seconds(2);
}
