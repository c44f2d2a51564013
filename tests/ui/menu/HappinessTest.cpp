/*
 * Tests the room with the star bottles, both as a page of the menu and as the scene between two
 * days. Set writes level, value and gain into the quest data, BeginTheNight ends the day and waits
 * until the room can be seen, and AwaitTheMorning confirms until the field is back. Filled reads
 * the share of the bottle that is full, from 0 to 1, and is compared with the numbers given to
 * Set.
 */
#include "engine/canvas/Image.h"
#include "engine/picture/Light.h"
#include "engine/picture/Particles.h"
#include "engine/picture/Picture.h"
#include "engine/picture/Texture.h"
#include "game/chara/npc/NpcInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/items/box/DeliveryBoxInfo.h"
#include "game/items/quest/QuestInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/ui/UIManager.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/menu/happiness/HappinessViewManager.h"
#include "game/ui/menu/happiness/StarBottleRoomController.h"
#include "game/ui/menu/happiness/StarBottleRoomManager.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "masterdata/HappinessParam.h"
#include "tests/items/Customer.h"

#include <set>

namespace {

using enum PadButton;

constexpr auto VILLAGE = HAPPINESSPARAM::HappinessDefault;
// The flag of level 0. Each level above has the next one, so level 3 means that 311 to 313 are
// set.
constexpr int FIRST_LEVEL_FLAG = 310;

quest::QuestInfo& Village() { return GameInfo::Instance()->QuestInfo(); }
ui::HappinessViewManager& Page() { return *ui::HappinessViewManager::Instance(); }
float Filled() { return ui::StarBottleRoomManager::Instance()->Controller().Rate(); }
bool Plays(const char* effect) {
	return PlayedGame::Shows(effect) && PlayedGame::Find(effect).Get<ParticleSystem>()->IsAlive();
}

class Happiness : public Customer {
protected:
	Happiness() : Customer("10:00,flag=310") {}

	// Higher flags are cleared too, so nothing remains of an earlier night. The level must be
	// updated before the data is fetched. That data is a copy and takes effect only when it is
	// handed back.
	static void Set(int level, float value, float gain) {
		for (int i = 1; i < quest::HappinessData::LEVELS; i++)
			GameInfo::Instance()->SetEventFlag(FIRST_LEVEL_FLAG + i, i <= level);
		Village().UpdateHappinessLevel(VILLAGE);
		quest::HappinessData data = Village().DEBUG_GetHappinessData();
		data.DEBUG_OverrideHappiness(value);
		data.DEBUG_OverrideHappinessTemp(gain);
		Village().DEBUG_OverrideHappinessData(data);
	}
	void BeginTheNight() {
		EnvironmentManager::Instance()->FinishToday();
		game.WaitUntil("the room is seen",
					   [] { return Page().IsAnimating && !AlwaysOnDisplayUIContainer::FadeManager().IsBlackout(); });
	}
	void AwaitTheMorning() {
		const auto isUp = [] {
			return !EnvironmentManager::Instance()->IsRunningOnDayFinishTask() && !Farmer::IsWorking();
		};
		// Confirms about once a second while the day isn't up, at most 30 times, so any dialog on
		// the way is passed.
		for (int tries = 0; tries < 30 && !game.Within(1, isUp); tries++) game.Confirm();
		ExpectTheFieldBack();
	}
};

TEST_P(Happiness, TheMenuShowsTheBottleAndThoseThatAreCorked) {
	Set(3, 85, 0);
	Operate({Start}, {"MenuButton"});
	Appears("CloseMenu");
	Operate({LeftShoulder}, {"HappinessTab"});
	Appears("FramedRoom");
	EXPECT_FLOAT_EQ(Filled(), 0.5f);
	EXPECT_TRUE(game.Shows("Corked3"));
	EXPECT_FALSE(game.Shows("Corked4"));
	Picture::Resize(960, 900); // the player resizes the window
	game.Frames(2);
	const Ref<Texture> room = game.Find("FramedRoom").Get<RawImage>()->GetTexture();
	EXPECT_EQ(std::pair(room->Width(), room->Height()), std::pair(960, 900));
	Operate({A}, {"CloseMenu"});
	ExpectTheFieldBack();
	EXPECT_FALSE(game.Shows("StarBottleRoom"));
	EXPECT_EQ(Light::LampLimit(), 0);
}

TEST_P(Happiness, TheNightPoursTheGainAndGivesEverythingBack) {
	const auto tip = TableAccessor::TipsDialogParam()->showFlag(TIPSDIALOGPARAM::Tips_Com_021b);
	game.Game().SetEventFlag(tip, false);
	// Set to differ from the 30 of the night, so that the end can show whether the old rate came
	// back.
	Engine::SetTargetFrameRate(60);
	Set(0, 48, 16);
	BeginTheNight();
	// At level 0 the bottle holds 80: 48 fill 0.6 of it, and with the gain of 16 it is 64, or 0.8.
	// Two thirds lie between, hence the flare.
	EXPECT_FLOAT_EQ(Filled(), 0.6f);
	EXPECT_EQ(Engine::TargetFrameRate(), 30);
	game.Seconds(1);
	EXPECT_NEAR(Filled(), 0.67f, 0.02f);

	game.Confirm();
	game.Frames(2);
	EXPECT_FLOAT_EQ(Filled(), 0.8f) << "the pouring is skipped";
	game.WaitUntil("two thirds are passed", [] { return Plays("StepFlare"); });
	Appears("TipsDialog");
	game.Seconds(5);
	EXPECT_TRUE(Page().IsAnimating) << "it waits for the tip";
	Operate({A}, {"Close"});
	AwaitTheMorning();
	EXPECT_TRUE(game.Game().GetEventFlag(tip));
	EXPECT_EQ(Engine::TargetFrameRate(), 60);
	EXPECT_TRUE(UIIngame::Instance()->IsActiveFieldBtns());
}

BY_TOUCH_AND_PAD(Happiness);

using HappyNights = Happiness;

TEST_P(HappyNights, EachHasItsEffects) {
	struct Night {
		int level;
		float before, gain, filled;
		std::vector<std::string_view> effects;
	};
	// With 80 to fill, 20 and 2 give 0.275, and 70 and 16 stop at 1. FullFlare needs the bottle to
	// become full that night; at 80 it already is. StepFlare is never expected, since no row
	// crosses two thirds.
	for (const Night& night : std::initializer_list<Night>{
			 {0, 20, 0, 0.25f, {"NoGain"}},
			 {0, 20, 2, 0.275f, {"Stream"}},
			 {0, 70, 16, 1, {"Stream", "FullFlare", "Brimming"}},
			 {0, 80, 16, 1, {"Stream", "Brimming"}},
			 {7, 290, 48, 1, {"Stream", "RunningOver"}},
			 {7, 290, 58, 1, {"Stream", "RunningOver", "Dripping"}},
		 }) {
		Set(night.level, night.before, night.gain);
		BeginTheNight();
		std::set<std::string_view> seen;
		// Effects come and go, so they are gathered all through the night and compared as a whole:
		// one too many fails as well.
		game.WaitUntil("the night's animation ends", [&] {
			for (const char* effect :
				 {"NoGain", "Stream", "StepFlare", "FullFlare", "Brimming", "RunningOver", "Dripping"}) {
				if (Plays(effect)) seen.insert(effect);
			}
			return !Page().IsAnimating;
		});
		EXPECT_EQ(seen, std::set(night.effects.begin(), night.effects.end())) << night.before << " + " << night.gain;
		EXPECT_FLOAT_EQ(Filled(), night.filled);
		AwaitTheMorning();
	}
}

INSTANTIATE_TEST_SUITE_P(, HappyNights, testing::Values(Playtester::Device::Pad), BY_NAME);

}
