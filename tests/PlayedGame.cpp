/*
 * Starts a game that a test can play, and finds things on its screen by name. The first
 * constructor either boots from the first scene or sets up the managers itself; the second builds
 * on those managers and then plays frames until the wished start is reached.
 */
#include "tests/PlayedGame.h"

#include "engine/base/Text.h"
#include "engine/canvas/Label.h"
#include "engine/world/Scene.h"
#include "engine/world/World.h"
#include "game/core/boot/RuntimeInitializer.h"
#include "game/debug/play/ScreenReader.h"
#include "game/services/input/InputSystemManager.h"

#include <cstdlib>

namespace {

// Frames per second come from the environment: 50 by default, so 0.02 s a frame, while 25 gives
// 0.04 s.
float FrameLength() {
	const char* rate = std::getenv("DELLBY_RATE");
	return 1 / (rate ? std::stof(rate) : 50.0f);
}

Engine::Options WithPictures(Engine::Options options) {
	// The variable's presence counts, not its value; unset, the caller's choice stands.
	options.picture |= std::getenv("DELLBY_PICTURES") != nullptr;
	return options;
}

}

PlayedGame::PlayedGame(From from, Engine::Options options)
	: PlayedEngine{Engine(WithPictures(options))}, Playtester(engine, FrameLength()) {
	if (from == From::FirstLogo) {
		const Task<Ref<Scene>> boot = Scene::Load("Assets/Scenes/Boot.lua");
		WaitUntil("the first scene stands", [&] { return boot.IsDone(); });
	} else {
		RuntimeInitializer::InitializeSingletonUtil();
		RuntimeInitializer::InitializeInputSystem();
		InputSystemManager::Instance()->SwitchCurrentActionMap(InputSystemManager::ActionSetId::UI);
		RuntimeInitializer::InitializeApplication(true);
	}
	PlugInPad();
}

// The start is played in steps of 0.1 s, whatever FrameLength gives.
PlayedGame::PlayedGame(const FieldStart& start, Engine::Options options) : PlayedGame(From::Managers, options) {
	const Task<> begun = start.Begin();
	while (!begun.IsDone()) engine.Frame(0.1f);
	begun.await_resume();
}

SceneObject& PlayedGame::Find(std::string_view name) {
	const Ref<SceneObject> object = ScreenReader::FindNamed(name);
	if (!object) Fail("there is no '{}' on the screen", name);
	return *object;
}

// Here a missing object is an ordinary answer, false, where Find would fail the test.
bool PlayedGame::Shows(std::string_view name) {
	const Ref<SceneObject> object = ScreenReader::FindNamed(name);
	return object && object->IsActive();
}

std::string PlayedGame::TextOf(std::string_view name) { return Find(name).GetBelow<Label>()->GetText(); }
