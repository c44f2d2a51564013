#include "game/environment/scenery/ObjectDitherManager.h"
#include "game/field/stage/StageObjectBase.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "tests/PlayedGame.h"

#include <gtest/gtest.h>

#include <algorithm>

TEST(Dither, AHouseFadesWhileItHidesThePlayer) {
	PlayedGame game(FieldStart::Parse("at=54/0,flag=12"));
	const auto faintest = [] {
		float alpha = 1;
		for (const auto& part : World::FindObject("MyHousePos")->GetAllBelow<stage::StageObjectBase>()) {
			alpha = std::min(alpha, part->DitherValue(stage::StageObjectBase::CAMERA_DITHER_CHANNEL));
		}
		return alpha;
	};
	game.Seconds(1);
	PlayerManager::Instance()->Player()->SetPos({54, 2, -10}); // behind the player's house
	float before = 1;
	for (int frame = 0; frame < 100; frame++) {
		game.Frames(1);
		EXPECT_GT(faintest(), before - 0.1f) << "it pops out of sight";
		before = faintest();
	}
	EXPECT_FLOAT_EQ(before, ObjectDitherManager::CAMERA_DITHER_VALUE);
	PlayerManager::Instance()->Player()->SetPos({54, 2, 0});
	game.Seconds(2);
	EXPECT_FLOAT_EQ(faintest(), 1);
}
