/*
 * Plays with random input and fails if the player falls out of the world or stays in one place for
 * too long. Fidget draws its choices from a single seeded generator, and the game gets the same
 * seed. After each act the test's loop notes whether the player has moved.
 */
#include "engine/world/Scene.h"
#include "engine/world/World.h"
#include "game/debug/play/ScreenReader.h"
#include "tests/FreshSaves.h"
#include "tests/PlayedGame.h"

#include <cstdlib>
#include <random>

#include <gtest/gtest.h>

namespace {

// Somebody who doesn't look at the screen.
class Fidget {
public:
	Fidget(PlayedGame& game, unsigned seed) : _game(game), _chance(seed) {}

	// Does something for about a second.
	void Act() {
		constexpr PadButton BUTTONS[] = {
			PadButton::X,    PadButton::Y,     PadButton::Start,        PadButton::Up,           PadButton::Down,
			PadButton::Left, PadButton::Right, PadButton::LeftShoulder, PadButton::RightShoulder};
		// One draw picks the act: 30% push the stick, 20% use A, 18% press B, 10% press another
		// button, 17% tap and 5% drag.
		const float whim = Between(0, 1);
		if (whim < 0.3f) {
			_game.Push(Vector2(Between(-1, 1), Between(-1, 1)).Normalized(), Between(0.1f, 2.5f));
		} else if (whim < 0.5f) {
			// A quarter of the A presses are held for up to a second: 0.33 gives a long one, 0.4 a
			// short one.
			_game.Hold(PadButton::A, whim < 0.35f ? Between(0, 1) : 0);
		} else if (whim < 0.68f) {
			_game.Press(PadButton::B);
		} else if (whim < 0.78f) {
			_game.Press(BUTTONS[_chance() % std::size(BUTTONS)]);
		} else if (whim < 0.95f) {
			_game.Tap(Spot());
		} else {
			_game.Drag(Spot(), Spot());
		}
		_game.Seconds(Between(0, 0.6f));
	}

private:
	float Between(float least, float most) { return std::uniform_real_distribution(least, most)(_chance); }
	Vector2 Spot() { return {Between(0, 1920), Between(0, 1080)}; }

	PlayedGame& _game;
	std::mt19937 _chance;
};

int Setting(const char* name, int usual) { return std::getenv(name) ? std::atoi(std::getenv(name)) : usual; }

// DELLBY_RANDOM_SECONDS and DELLBY_RANDOM_SEED ask for another game than this hour.
TEST(RandomPlay, LogsNoErrorAndNeverLocksTheControls) {
	constexpr double LONGEST_STANDSTILL = 240; // seconds, in menus and scenes
	const auto seed = unsigned(Setting("DELLBY_RANDOM_SEED", 1));
	const FreshSaves saves;
	PlayedGame game(FieldStart::Parse("story"), {.seed = seed});
	game.SetDevice(Playtester::Device::Pad);
	Fidget fidget(game, seed);
	Vector3 place;
	for (double moved = 0; game.Now() < Setting("DELLBY_RANDOM_SECONDS", 3600); fidget.Act()) {
		if (Scene::Find("Title") || !World::FindWithTag("Player")) {
			// On the title, or without a player, there is nothing to measure, so the time starts
			// over.
			moved = game.Now();
		} else if (Distance(place, game.Position()) > 1) {
			// Replaced only after more than 1 has been covered, so small steps add up: three of
			// 0.4 in one direction count as movement.
			place = game.Position();
			moved = game.Now();
			ASSERT_GT(place.y, -5) << "the player has fallen out of the world at " << place.x << ", " << place.z;
		}
		ASSERT_LT(game.Now() - moved, LONGEST_STANDSTILL) << ScreenReader::Describe();
	}
}

} // namespace
