/*
 * Asks FootGround what lies under a foot and compares the answer with the grounds that an enum
 * knows. One test lays slabs of its own, high above the field and far enough apart not to touch,
 * and the other looks at spots of the real field in autumn and in winter. The enum passed in
 * decides which answers are possible, and it also carries the last ground from one step to the
 * next.
 */
#include "game/chara/looks/FootGround.h"

#include "engine/physics/Collider.h"
#include "tests/PlayedGame.h"

#include <gtest/gtest.h>

namespace {

// A ridden animal's steps know fewer grounds than the player's.
enum class Players { Stone, Grass, Soil, Water, Wood };
enum class Animals { Stone, Grass, Soil, Water };
enum class Winters { Stone, Grass, Soil, Snow, Water, Wood };

// A slab whose upper side lies at that point.
void Lay(Vector3 point, std::string_view layer, std::string_view tag, bool isTrigger = false) {
	const Ref<SceneObject> slab = SceneObject::Create(tag);
	slab->SetLayer(Layers::Number(layer));
	slab->SetTag(tag);
	// A box is one unit high around its middle, so the middle goes half a unit below the point.
	slab->SetPosition(point + Vector3::Down * 0.5f);
	slab->Add<BoxCollider>()->SetTrigger(isTrigger);
}

template <class FootPlace>
FootPlace Under(Vector3 foot, FootPlace& last) {
	return chara::FootGround(foot, Quaternion::Identity, nullptr).Find(last);
}

}

TEST(FootGroundTest, StepsSoundLikeTheGroundThatTheOneWhoStepsKnows) {
	PlayedGame game(FieldStart::Parse("Ft_house_06,7:00"));
	const Vector3 wood{0, 100, 0}, stone{10, 100, 0}, pond{20, 100, 0}, nowhere{30, 100, 0};
	Lay(wood, "SoundCollision", "Wood");
	Lay(stone, "SoundCollision", "Stone", true);
	Lay(pond, "Stage", "Ground");
	// This slab reaches from 0.3 to 1.3 above the pond's ground, so a foot on the ground is
	// beneath the surface.
	Lay(pond + Vector3::Up * 1.3f, "Water", "Surface", true); // its lower side is what is met from below
	game.Frames(1);

	Players player = Players::Soil;
	Animals animal = Animals::Soil;
	EXPECT_EQ(Under(wood, player), Players::Wood);
	EXPECT_EQ(Under(wood, animal), Animals::Grass); // which is what it sounds like outdoors
	// A ground the animal has no name for is answered with Grass but not remembered.
	EXPECT_EQ(animal, Animals::Soil);
	EXPECT_EQ(Under(stone, player), Players::Stone);
	EXPECT_EQ(Under(stone, animal), Animals::Stone);
	EXPECT_EQ(Under(pond, player), Players::Water);
	EXPECT_EQ(Under(pond, animal), Animals::Water);
	EXPECT_EQ(Under(nowhere, player), Players::Grass);
	// Where nothing is met the answer is Grass as well, not the last ground, and the Water found
	// before stays remembered.
	EXPECT_EQ(player, Players::Water);
}

TEST(FootGroundTest, SnowLiesOnTheMeadowsAllWinterButNotOnPavingAndBoards) {
	const Vector3 square{-44, 2.05f, -1}, meadow{-2, 2.05f, 12}, boardwalk{-20, 0.68f, 46};
	for (const bool isWinter : {false, true}) {
		SCOPED_TRACE(isWinter);
		PlayedGame game(FieldStart::Parse(isWinter ? "Winter,at=-44/0" : "Autumn,at=-44/0"));
		Winters place = Winters::Grass;
		EXPECT_EQ(Under(square, place), Winters::Stone);
		EXPECT_EQ(Under(meadow, place), isWinter ? Winters::Snow : Winters::Grass);
		EXPECT_EQ(Under(boardwalk, place), Winters::Wood);
	}
}
