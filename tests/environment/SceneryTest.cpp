#include "game/environment/scenery/ObjectDitherManager.h"
#include "game/field/stage/StageObjectBase.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "tests/PlayedGame.h"

#include <gtest/gtest.h>

#include <algorithm>

TEST(Dither, AHouseFadesWhileItHidesThePlayer) {
	PlayedGame game(FieldStart::Parse("at=54/-10,flag=12")); // behind the player's house
	const auto faintest = [] {
		float alpha = 1;
		for (const auto& part : World::FindObject("MyHousePos")->GetAllBelow<stage::StageObjectBase>()) {
			alpha = std::min(alpha, part->DitherValue(stage::StageObjectBase::CAMERA_DITHER_CHANNEL));
		}
		return alpha;
	};
	game.Seconds(1);
	EXPECT_FLOAT_EQ(faintest(), ObjectDitherManager::CAMERA_DITHER_VALUE);
	PlayerManager::Instance()->Player()->SetPos({54, 2, 0});
	game.Seconds(2);
	EXPECT_FLOAT_EQ(faintest(), 1);
}
