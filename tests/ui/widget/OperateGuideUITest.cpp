/*
 * Checks the button prompts by asking the MainMenuManager for a guide and reading back the
 * captions, pictures and gauge that the screen then shows. ChangeOperateGuide picks the group of
 * prompts and how they are drawn, and they stay until another guide replaces them or
 * CloseOperateGuide takes them away. Presses in between often serve only to change the device in
 * use, since the pictures depend on it.
 */
#include "game/ui/widget/OperateGuideUI.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/RectTransform.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/menu/MainMenuManager.h"
#include "masterdata/MsgKeyActionParam.h"
#include "tests/Patched.h"
#include "tests/ui/Captions.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using Base = OperateGuideUI::BaseType;
using Above = OperateGuideUI::CanvasOverride;

namespace {

class OperateGuideUITest : public testing::Test {
protected:
	// The first button that shows.
	static Ref<Sprite> Picture() {
		// A guide has to be open: without an active prompt find_if returns the end, which must not
		// be dereferenced.
		const auto prompts = PlayedGame::Find("Prompts").Children();
		const auto shown = std::find_if(prompts.begin(), prompts.end(), [](auto prompt) { return prompt->IsActive(); });
		return (*shown)->template GetBelow<Image>()->GetSprite();
	}

	PlayedGame player;
	// Stands below player because members are initialised in order of declaration, so the game is
	// constructed before Instance() is called.
	Ref<MainMenuManager> menu = MainMenuManager::Instance();
};

}

TEST_F(OperateGuideUITest, ShowsWhatTheButtonsDo) {
	EXPECT_THAT(Captions(), IsEmpty());
	menu->ChangeOperateGuide(OPERATEGUIDEGROUP::ItemBag, Base::Normal, Above::OtherMenu);
	EXPECT_THAT(Captions(), ElementsAre("Sort", "Details", "Back", "Choose"));
	Canvas& canvas = *PlayedGame::Find("Guide").Get<Canvas>();
	EXPECT_TRUE(canvas.OverridesSorting());
	EXPECT_EQ(canvas.SortingOrder(), 410);
	EXPECT_TRUE(PlayedGame::Shows("Strip"));

	// Here the override comes before the base type. With None as the group the four captions stay,
	// while the strip and the canvas's own sorting go.
	menu->ChangeOperateGuide(OPERATEGUIDEGROUP::None, Above::None, Base::Hide);
	EXPECT_EQ(Captions().size(), 4u) << "the same prompts, elsewhere";
	EXPECT_FALSE(PlayedGame::Shows("Strip") || canvas.OverridesSorting());

	// Under the lock CloseOperateGuide has no effect; the same call after unlocking empties the
	// guide.
	menu->SetLockOperateGuide(true);
	menu->CloseOperateGuide();
	EXPECT_EQ(Captions().size(), 4u);
	menu->SetLockOperateGuide(false);
	menu->CloseOperateGuide();
	EXPECT_THAT(Captions(), IsEmpty());

	// The request that gave four captions at the start of this test gives none on an event map.
	menu->IsEventMap = true;
	menu->ChangeOperateGuide(OPERATEGUIDEGROUP::ItemBag, Base::Normal, Above::OtherMenu);
	EXPECT_THAT(Captions(), IsEmpty());
}

TEST_F(OperateGuideUITest, NamesCancelByWhatItDoesNow) {
	menu->ChangeOperateGuide(OPERATEGUIDEGROUP::ItemStorage, Base::Normal, Above::OtherMenu);
	// The caption set here has to survive a change of device, which redraws the prompts, but not a
	// change to another guide.
	menu->NameCancelInGuide(false);
	EXPECT_TRUE(IsPrompted("Close"));
	player.Press(PadButton::A);
	EXPECT_TRUE(IsPrompted("Close")) << "another device does the same";
	menu->ChangeOperateGuide(OPERATEGUIDEGROUP::NumSelect, Base::Normal, Above::OtherMenu);
	EXPECT_TRUE(IsPrompted("Back")) << "a window above has its own words";
}

TEST_F(OperateGuideUITest, AGaugeShowsHowLongAButtonIsHeld) {
	const OPERATEGUIDEGROUP& row = TableAccessor::OperateGuideGroup()->Item(OPERATEGUIDEGROUP::BustUp);
	// The row is patched before the guide opens: Y then counts as a button to hold, and its hold
	// caption borrows the text of A, which is why Next appears twice.
	const Patched held(row.active_hold_Y, 1);
	const Patched caption(row.mes_id_hold_y, row.mes_id_a);
	menu->ChangeOperateGuide(OPERATEGUIDEGROUP::BustUp, Base::Normal, Above::BustUp);
	EXPECT_THAT(Captions(), ElementsAre("Next", "Next"));
	// 1.5 is more than full, so the gauge has to stop at 1. If the call for guide 5 reached the
	// first gauge, it would read 0.5.
	menu->SetOperateGuideHoldValue(1.5f, 0);
	menu->SetOperateGuideHoldValue(0.5f, 5); // there is no such guide
	EXPECT_EQ(PlayedGame::Find("FirstGauge").Get<Image>()->FillAmount(), 1);
}

TEST_F(OperateGuideUITest, SpeaksTheNewLanguage) {
	menu->ChangeOperateGuide(OPERATEGUIDEGROUP::Decide_Only, Base::Normal, Above::None);
	EXPECT_THAT(Captions(), ElementsAre("Choose"));
	// The guide is open during this change, so the captions on screen have to be translated in
	// place.
	Msg::MessageManager::Instance()->ChangeLanguage(SystemLanguage::German);
	EXPECT_THAT(Captions(), ElementsAre("Wählen"));
	menu->CloseOperateGuide();
	// This time the guide is closed: the change must not bring its captions back, and the next
	// guide has to open in English.
	Msg::MessageManager::Instance()->ChangeLanguage(SystemLanguage::English);
	EXPECT_THAT(Captions(), IsEmpty());
	menu->ChangeOperateGuide(OPERATEGUIDEGROUP::Decide_Only, Base::Normal, Above::None);
	EXPECT_THAT(Captions(), ElementsAre("Choose"));
}

TEST_F(OperateGuideUITest, FollowsTheDeviceInUse) {
	menu->ChangeOperateGuide(OPERATEGUIDEGROUP::Decide_Only, Base::Normal, Above::None);
	// Before any press the prompt has the picture for keys, which is why Enter brings this same
	// sprite back.
	const auto key = Picture();
	player.Press(PadButton::A);
	EXPECT_NE(Picture(), key);
	player.Press(Key::Enter);
	EXPECT_EQ(Picture(), key);
}

// While the player has yes and no swapped.
TEST_F(OperateGuideUITest, ShowsTheButtonThatDoesIt) {
	using Option = InputSystemManager::InputOptionType;
	const auto input = InputSystemManager::Instance();
	const auto messages = Msg::MessageManager::Instance();
	menu->ChangeOperateGuide(OPERATEGUIDEGROUP::Decide_Only, Base::Normal, Above::None);
	const auto enter = Picture();
	// Makes the gamepad the device in use, so that the next picture is that of its submit button.
	player.Press(PadButton::X);
	const auto a = Picture();
	input->SetInputOptionType(Option::SubmitReversedPad);
	const auto b = Picture();
	EXPECT_NE(b, a);
	// Texts that name a button follow the swap too: the entry for Abtn says B on the gamepad and
	// Enter on the keyboard.
	EXPECT_THAT(messages->GetKeyAction(MSGKEYACTIONPARAM::Abtn), HasSubstr(">B<"));
	player.Press(Key::Up);
	EXPECT_EQ(Picture(), enter) << "keys stay";
	EXPECT_THAT(messages->GetKeyAction(MSGKEYACTIONPARAM::Abtn), HasSubstr("Enter"));

	player.Press(PadButton::X);
	input->SetInputOptionType(Option::Touch);
	EXPECT_EQ(Picture(), a);
	menu->CloseOperateGuide();
	// The guide for closing alone now has to show b, the picture that submit had while the two
	// were swapped.
	menu->ChangeOperateGuide(OPERATEGUIDEGROUP::MainMenu_Close_Only, Base::Normal, Above::None);
	EXPECT_EQ(Picture(), b);
}

TEST_F(OperateGuideUITest, PromptsStandBesideOneAnother) {
	menu->ChangeOperateGuide(OPERATEGUIDEGROUP::WorldMap_Cursor, Base::CoverdHealth, Above::None);
	player.Frames(2);
	float end = 0;
	for (SceneObject* prompt : PlayedGame::Find("Prompts").Children()) {
		if (!prompt->IsActive()) continue;
		const Rect area = prompt->Get<RectTransform>()->ScreenArea();
		// The children have to come from left to right, since end is the right edge of the prompt
		// before. After a prompt at 100 that is 120 wide, the next has to begin beyond 220.
		EXPECT_GT(area.x, end);
		EXPECT_GT(area.width, 90);
		end = area.x + area.width;
	}
	EXPECT_GT(end, 1700);
	EXPECT_LT(end, 1920);
}
