/*
 * Runs the ending roll, once to its end and twice cut short, and checks that the player wakes up
 * at home afterwards. StartRoll switches to the roll's scene and hands back its controller, whose
 * variant depends on the flags the game was started with. ExpectMorningIn then sits through the
 * night and checks the room, which follows the flags too: 321 alone gives Lv1, with 322 it is Lv2,
 * and with 323 as well Lv3.
 */
#include "engine/canvas/Image.h"
#include "engine/picture/Texture.h"
#include "engine/world/World.h"
#include "game/field/PartMapManager.h"
#include "game/player/PlayerInfo.h"
#include "game/services/scene/SceneChanger.h"
#include "game/ui/title/EndrollController.h"
#include "masterdata/EndrollParamKeys.h"
#include "masterdata/PartMapKeys.h"
#include "tests/story/StoryPlayer.h"

#include <gmock/gmock.h>
#include <set>

namespace {

using Device = Playtester::Device;
using State = EndrollController::State;

// Waits for the scene before looking for the controller, which doesn't exist until then.
Ref<EndrollController> StartRoll(StoryPlayer& game) {
	scene::SceneChanger::Instance()->GoEndroll();
	game.WaitFor("Endroll");
	return game.Find("Endroll").Get<EndrollController>();
}

void ExpectMorningIn(StoryPlayer& game, PARTMAP::Defs room) {
	game.SitThroughTheNight();
	EXPECT_EQ(PartMapManager::Instance()->CurrentPlayerPartMapId(), room);
	EXPECT_FALSE(game.Shows("Endroll"));
	EXPECT_TRUE(game.Shows("MenuButton"));
	game.Snapshot();
	game.LeaveRoom();
}

TEST(EndingRoll, ShowsTwentyPhotographsAndBringsThePlayerHomeToBed) {
	StoryPlayer game(Device::Touch, "Ft_house_06,flag=321,flag=370,flag=749");
	const auto roll = StartRoll(game);
	// Flag 749 alone would bring Marriage_Brd, as in the last test. Here 370 is set as well and
	// wins.
	EXPECT_EQ(roll->Variant(), ENDROLLPARAM::Endroll) << "the story's comes before a spouse's";
	EXPECT_THAT(game.TextOf("Block2"), testing::HasSubstr("Honoria Pell"));

	const auto photo = game.Find("Photo").Get<RawImage>();
	std::set<const Texture*> seen;
	// Four frames of 0.25 seconds make one second a round, with 200 as the limit. The comparison
	// relies on Finishing coming after the running states.
	for (int second = 0; second < 200 && roll->CurrentState() < State::Finishing; second++) {
		game.Frames(4, 0.25f);
		// Looks at the photograph when it is fully opaque. The set counts a picture once, however
		// many rounds it stays.
		if (photo->GetColor().a == 1) seen.insert(&*photo->GetTexture());
		if (second % 9 == 2) game.Snapshot();
	}
	EXPECT_EQ(seen.size(), 20u);
	EXPECT_EQ(photo->GetColor().a, 0);
	ExpectMorningIn(game, PARTMAP::PCRoom_Lv1);
}

TEST(EndingRoll, IsSkippedBySubmitOnceItHasFadedIn) {
	StoryPlayer game(Device::Pad, "Ft_house_06,flag=321,flag=322,flag=323,flag=709");
	const auto roll = StartRoll(game);
	EXPECT_EQ(roll->Variant(), ENDROLLPARAM::Marriage_Chf_Wmn) << "the friend of a man, though the other row is first";
	game.WaitUntil("it fades in", [&] { return roll->CurrentState() == State::EndrollIn; });
	// Too early: a press during the fade-in must do nothing, so a second later the roll is running
	// as usual. The next press ends it at once.
	game.Press(PadButton::A);
	game.Seconds(1);
	ASSERT_EQ(roll->CurrentState(), State::Endroll);
	game.Press(PadButton::A);
	ASSERT_EQ(roll->CurrentState(), State::Finishing);
	ExpectMorningIn(game, PARTMAP::PCRoom_Lv3);
}

TEST(EndingRoll, IsSkippedByTouch) {
	StoryPlayer game(Device::Touch, "Ft_house_06,flag=321,flag=322,flag=749");
	EXPECT_EQ(StartRoll(game)->Variant(), ENDROLLPARAM::Marriage_Brd);
	game.Seconds(1);
	game.Choose("Skip");
	ExpectMorningIn(game, PARTMAP::PCRoom_Lv2);
}

} // namespace
