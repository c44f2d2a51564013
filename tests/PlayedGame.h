#pragma once

#include "engine/Engine.h"
#include "engine/world/SceneObject.h"
#include "game/debug/play/FieldStart.h"
#include "game/debug/play/Playtester.h"

#include <string_view>

struct PlayedEngine {
	Engine engine;
};

// A game of its own for a test, and the Playtester who plays it: on a screen of 1920 by 1080, with a pad plugged in, at
// 50 frames a second or as many as DELLBY_RATE says. So a test waits for seconds, and counts no frames.
class PlayedGame : public PlayedEngine, public Playtester {
public:
	enum class From {
		Managers,  // all managers, in an empty scene
		FirstLogo, // as a player starts it
	};

	// With DELLBY_PICTURES set in the environment the game is drawn, so that a failure leaves a picture.
	explicit PlayedGame(From from = From::Managers, Engine::Options options = {.seed = 1});
	// A test game that has arrived in the field: PlayedGame game(FieldStart::Parse("Ft_room_06,Winter,19:00")).
	explicit PlayedGame(const FieldStart& start, Engine::Options options = {.seed = 1});

	// An active object, by its name or path; throws when there is none.
	static SceneObject& Find(std::string_view name);
	static bool Shows(std::string_view name);
	static std::string TextOf(std::string_view name);
};
