/*
 * Walks the player from each place of the village to the others and expects an empty failure text
 * from every walk. The list of places is gathered from the fast travel table and the fields of the
 * loaded world, so the game must be running before it is built. Walk does the moving and judges
 * the arrival; WalkByMap hands it the goal at once, while WalkByTaps hands it one nearby point of
 * a found path after another. The DISABLED_ prefix keeps the trial out of ordinary gtest runs.
 */
#include "engine/base/Text.h"
#include "engine/world/World.h"
#include "game/farm/CropFieldController.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/Player.h"
#include "game/player/PlayerInputController.h"
#include "game/player/PlayerManager.h"
#include "masterdata/PartMap.h"
#include "tests/PlayedGame.h"
#include "tests/trials/Trial.h"

#include <gtest/gtest.h>

namespace {

struct Place {
	std::string name;
	Vector3 position;
};

// The doorsteps and travel points of the village, and its fields.
std::vector<Place> PlacesOfTheVillage() {
	std::vector<Place> places;
	const auto add = [&](std::string_view name, Vector3 position) {
		// Of places less than 1 apart only the first is kept, so a field beside a travel point
		// goes by the travel point's name.
		const bool isKnown =
			std::ranges::any_of(places, [&](const Place& place) { return Distance(place.position, position) < 1; });
		if (!isKnown) places.push_back({std::string(name), position});
	};
	for (const FASTTRAVEL& row : *TableAccessor::FastTravel()) {
		const Vector3 position = {row.position[0], row.position[1], row.position[2]};
		if (row.partmapID == PARTMAP::Area_001 && position != Vector3::Zero) add(row.debug_name, position);
	}
	for (const Ref<farm::CropFieldController>& field : World::FindAll<farm::CropFieldController>())
		add(Format("the field at {:.0f}, {:.0f}", field->Host().Position().x, field->Host().Position().z),
			field->TileCenter({1, 1}));
	return places;
}

chara::Player& ThePlayer() { return *PlayerManager::Instance()->Player(); }

void PutPlayerAt(PlayedGame& game, Vector3 place) {
	ThePlayer().PlayerInput().CancelMove(true);
	ThePlayer().SetPos(place + Vector3::Up * 0.1f);
	game.Frames(2);
}

// Empty on arrival, else where the walk has ended.
std::string Walk(PlayedGame& game, Vector3 goal, bool isIgnoreChara) {
	chara::PlayerInputController& input = ThePlayer().PlayerInput();
	if (input.CalculateReserveNav(goal, false) != chara::PlayerNavMove::Result::Complete) return "there is no way";
	input.ApplyReserveAndStartNavMove(goal, isIgnoreChara);
	// A walk can also stop short of its goal, so the end of the movement proves nothing and the
	// position is compared afterwards.
	game.Within(180, [] { return !ThePlayer().NavMove().IsRunning(); });
	const Vector3 end = game.Position();
	return Distance(end.Flat(), goal.Flat()) < 0.5f ? std::string() : Format("it ends at {:.1f}, {:.1f}", end.x, end.z);
}

std::string WalkByMap(PlayedGame& game, Vector3 goal) { return Walk(game, goal, true); }

// The point of the way that is so many metres ahead, or its end.
Vector3 PointAhead(const NavMeshPath& path, float metres) {
	// With corners at 0, 3 and 10 metres along the way and 7 metres to go, the first stretch uses
	// up 3 and the point lies 4 metres into the second. The path needs at least one corner, as
	// back() requires.
	for (std::size_t i = 1; i < path.corners.size(); i++) {
		const float length = Distance(path.corners[i - 1], path.corners[i]);
		if (metres < length) return MoveTowards(path.corners[i - 1], path.corners[i], metres);
		metres -= length;
	}
	return path.corners.back();
}

// A tap on the ground leads no farther than one sees.
std::string WalkByTaps(PlayedGame& game, Vector3 goal) {
	NavMeshPath path;
	std::string failure;
	// The path is found anew from where the last hop really ended, so small misses don't add up.
	// The first hop that fails ends the loop with its reason.
	while (failure.empty() && Distance(game.Position().Flat(), goal.Flat()) > 0.5f) {
		if (!Navigation::FindPath(game.Position(), goal, path)) return "there is no way on";
		failure = Walk(game, PointAhead(path, 7), false);
	}
	return failure;
}

}

// From every place to every other, by the map and by taps. DELLBY_FIRST and DELLBY_COUNT choose where the walks begin.
TEST(DISABLED_Trial, EveryWalkArrives) {
	PlayedGame game(FieldStart::Parse("open,flag=12,Rainy,2:00"));
	game.Seconds(2);
	const std::vector<Place> places = PlacesOfTheVillage();
	for (const Place& place : places)
		std::printf("%s %.1f %.1f\n", place.name.c_str(), place.position.x, place.position.z);
	const int first = trial::Setting("DELLBY_FIRST", 0);
	// With 30 places, a first of 10 and a count of 5 the walks begin at places 10 to 14; a count
	// that is too large is cut to the end of the list.
	const int last = Min(int(places.size()), first + trial::Setting("DELLBY_COUNT", 1000));
	for (int from = first; from < last; from++) {
		for (const Place& to : places) {
			if (&to == &places[from]) continue;
			for (const auto walk : {WalkByMap, WalkByTaps}) {
				// The walk before has left the player somewhere else, so both kinds of walk are
				// set back to the same start.
				PutPlayerAt(game, places[from].position);
				EXPECT_EQ(walk(game, to.position), "") << "from " << places[from].name << " to " << to.name;
			}
		}
		std::printf("%d: %.0f s of play\n", from, game.Now());
		std::fflush(stdout);
	}
}
