#pragma once

#include "engine/Engine.h"
#include "game/core/boot/RuntimeInitializer.h"
#include "game/services/effect/EffectManager.h"
#include "game/services/sound/SoundManager.h"

#include <gtest/gtest.h>

// The game as it is after its start, with all managers, sounds and effects, in an empty scene.
class StartedGame : public testing::Test {
protected:
	explicit StartedGame(const Engine::Options& options = {.seed = 1}) : engine(options) {
		RuntimeInitializer::InitializeSingletonUtil();
		RuntimeInitializer::InitializeInputSystem();
		RuntimeInitializer::InitializeApplication(true);
		SoundManager::Instance()->Initialize(true);
		EffectManager::Instance()->Initialize(true);
		for (int frames = 0; !SoundManager::Instance()->IsInitialized() && frames < 2000; frames++) engine.Frame(0.1f);
	}

	void Play(float seconds) {
		for (int frame = 0; frame < int(seconds * 10 + 0.5f); frame++) engine.Frame(0.1f);
	}

	Engine engine;
};
