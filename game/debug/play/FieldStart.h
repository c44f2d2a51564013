#pragma once

#include "engine/base/Math.h"
#include "engine/base/Task.h"
#include "game/core/state/GameTime.h"
#include "masterdata/FastTravel.h"
#include "masterdata/WEATHERID.h"

#include <optional>
#include <string_view>
#include <vector>

// Begins a test game straight in the field, without logos and title: for pictures, tests and benchmarks.
struct FieldStart {
	FASTTRAVEL::Defs point = FASTTRAVEL::Ft_testmode;
	std::optional<Vector2> at; // x and z in that point's map; the player stands on the ground there
	DateInfo date;
	TimeInfo time = {10, 0};
	WEATHERID::Defs weather = WEATHERID::Sunny;
	bool isStory = false;       // a player's new game, with its first scene, instead of a test game
	std::vector<int32_t> flags; // set beside those of a test game
	bool isOpen = false;        // the word "open": all fields, gates and bridges are, as in any other test game
	bool isLate = false;        // the word "late": a player's game that has everything (LateGame.h)

	// From words with commas between them, in any order: a travel point, a season and a day from 1, a time, a
	// weather, a place, event flags, "story", "open", "late". Fails at a word that is none of these.
	//
	//	Ft_house_06,Autumn,day=12,17:30,Rainy,at=-44/3,flag=301
	static FieldStart Parse(std::string_view words);

	// Starts the game's managers if nobody has. Done when the player can be steered.
	Task<> Begin() const;
};
