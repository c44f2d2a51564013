/*
 * Plays the game from a test by turning each gesture into scripted input followed by engine
 * frames. Nothing moves between calls, since the game gets on only when Frames runs the engine.
 * The constructor sets up the singletons, the input system and the UI action set before the
 * application, then adds the pad that Press, UnplugPad and PlugInPad share through _pad.
 */
#include "tests/ui/Player.h"

#include "engine/base/Text.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/RectTransform.h"
#include "engine/input/ScriptedInput.h"
#include "engine/world/World.h"
#include "game/core/boot/RuntimeInitializer.h"
#include "game/services/input/InputSystemManager.h"

#include <gtest/gtest.h>

Player::Player() : engine({.seed = 1}) {
	testing::internal::CaptureStdout(); // of the tables' headers
	RuntimeInitializer::InitializeSingletonUtil();
	RuntimeInitializer::InitializeInputSystem();
	InputSystemManager::Instance()->SwitchCurrentActionMap(InputSystemManager::ActionSetId::UI);
	RuntimeInitializer::InitializeApplication(true);
	testing::internal::GetCapturedStdout();
	_pad = ScriptedInput::AddPad();
	Frames(2);
}

void Player::Frames(int count, float seconds) {
	for (int i = 0; i < count; i++) engine.Frame(seconds);
}

void Player::Tap(std::string_view name) { Tap(Find(name).Get<RectTransform>()->ScreenArea().Center()); }
void Player::Tap(Vector2 place) { Drag(place, place, 2); }

void Player::Drag(Vector2 from, Vector2 to, int frames) {
	// Both ends count, so there are frames + 1 touches: a Tap passes 2 and rests for three frames
	// on one place before the lift. As a divisor, frames has to be at least 1.
	for (int i = 0; i <= frames; i++) {
		ScriptedInput::Touch(0, Lerp(from, to, float(i) / float(frames)));
		Frames(1);
	}
	ScriptedInput::Lift(0);
	Frames(2);
}

void Player::Press(PadButton button) {
	ScriptedInput::Press(_pad, button);
	Frames(1);
	ScriptedInput::Release(_pad, button);
	Frames(1);
}

void Player::Press(Key key) {
	ScriptedInput::Press(key);
	Frames(1);
	ScriptedInput::Release(key);
	Frames(1);
}

void Player::UnplugPad() {
	ScriptedInput::RemovePad(_pad);
	Frames(2);
}

void Player::PlugInPad() {
	// The new pad may have another number, so _pad is set again for Press.
	_pad = ScriptedInput::AddPad();
	Frames(2);
}

SceneObject& Player::Find(std::string_view name) {
	// "CommonUIFade/Dark" gives 12: the object is sought by the first 12 letters, then "Dark"
	// below it. Without a slash, substr takes the whole name.
	const std::size_t end = name.find('/');
	Ref<SceneObject> object = World::FindObject(name.substr(0, end));
	if (object && end != name.npos) object = object->FindPath(name.substr(end + 1));
	if (!object) Fail("there is no '{}' on the screen", name);
	return *object;
}

bool Player::Shows(std::string_view name) {
	const Ref<SceneObject> object = World::FindObject(name);
	return object && object->IsActive();
}

std::string Player::TextOf(std::string_view name) { return Find(name).GetBelow<Label>()->GetText(); }
