/*
 * Carries requests from the offer to the pay through talk, menu and board, and checks the rules
 * behind them in the quest data. On the usual path a request is taken by talking or set in
 * QuestInfo, Gather puts its goods in the bag, and HandInAndExpectPay gives them up and compares
 * bag and purse. That order matters, since the last step counts on the one spare item that Gather
 * leaves. The tests at the end run without the fixture and look at seasons, deadlines and
 * qualities.
 */
#include "engine/canvas/Label.h"
#include "game/chara/npc/NpcInfo.h"
#include "game/debug/play/ScreenReader.h"
#include "game/event/EventController.h"
#include "game/items/quest/DeliveryViews.h"
#include "game/items/quest/QuestInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/HandItemController.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "masterdata/EventList_Quest.h"
#include "masterdata/NpcNoteParam.h"
#include "masterdata/QuestParam.h"
#include "masterdata/QuestType.h"
#include "tests/Patched.h"
#include "tests/items/Customer.h"

#include <set>

namespace {

using item::Items;
using quest::QuestOrder;
using enum PadButton;

constexpr auto ERRAND = QUESTPARAM::Que_Common_Ch03_11_Pen;

quest::QuestInfo& Quests() { return GameInfo::Instance()->QuestInfo(); }

// In the third chapter, on a morning in spring, with no request taken.
class Requests : public Customer {
protected:
	Requests() : Customer("10:00,flag=202") { Quests().ChangeAllQuestOrder(false); }

	void TalkTo(const char* villager, FASTTRAVEL::Defs room) {
		GoTo(room);
		game.Use(villager, 2);
	}

	void OpenThePageOfRequests() {
		Operate({Start}, {"MenuButton"});
		Appears("CloseMenu");
		if (!ScreenReader::FindVisible("Categories/Common")) Operate({RightShoulder}, {"QuestTab"});
		Appears("Categories/Common");
	}

	// One more of each than is asked for, which has to stay in the bag.
	void Gather(quest::QuestId request) {
		EXPECT_EQ(Quests().GetQuestStep(request), quest::QuestData::Step::Start);
		for (int i = 0; i < quest::ENTRIES; i++) {
			// A request can ask for fewer things than ENTRIES; an unused wish has item 0 and is
			// passed over.
			if (const quest::Wish wish = quest::WishOf(request, i); wish.item) Give(wish.item, wish.num + 1);
		}
		// The step is checked after loading, so it has to come out right from what was saved.
		game.SaveAndLoad();
		EXPECT_EQ(Quests().GetQuestStep(request), quest::QuestData::Step::CanFinish);
	}

	// Needs Gather beforehand and a purse that still holds PURSE. If three of an item are asked
	// for, Gather gave four, and exactly one must be left after handing in.
	void HandInAndExpectPay(quest::QuestId request) {
		const int32_t pay = quest::RewardOf(request, 0).num[0];
		Appears("HandOver");
		Operate({Down, A}, {"HandOver"});
		game.Choose("Yes");
		TalkToTheEnd();
		EXPECT_EQ(Quests().GetQuestOrder(request), QuestOrder::Finished);
		// Without this, a reward of 0 would let the next check pass with nothing paid.
		EXPECT_GT(pay, 0);
		EXPECT_EQ(Items().GetMoney(), PURSE + pay);
		for (int i = 0; i < quest::ENTRIES; i++) {
			if (const quest::Wish wish = quest::WishOf(request, i); wish.item) EXPECT_EQ(wish.Held(), 1);
		}
	}
};

TEST_P(Requests, AnErrandIsTakenFollowedAndPaid) {
	TalkTo("Dorrit", FASTTRAVEL::Ft_room_06);
	TalkUntil("Accept");
	Operate({A}, {"Accept"});
	TalkToTheEnd();
	ASSERT_TRUE(Quests().CheckQuestReceived(ERRAND, false));

	// Taking a request can make it the followed one at once, as it does with the mayor's flowers.
	// That is undone here, so that the button on the page has to set it.
	Quests().ResetTodoQuest(QUESTTYPE::Common);
	OpenThePageOfRequests();
	Operate({Down}, {"Categories/Common"});
	EXPECT_FALSE(game.Shows("Follow/Key/Button")) << "the pad's button leads into the list first";
	Operate({A}, {});
	EXPECT_EQ(game.Shows("Follow/Key/Button"), IsPad());
	Operate({A}, {"Detail/Follow"});
	EXPECT_TRUE(Quests().IsTodoQuestId(ERRAND));
	EXPECT_EQ(Quests().GetQuestOrder(ERRAND), QuestOrder::Received) << "it has been seen";
	Operate({B, B}, {"CloseMenu"});
	ExpectTheFieldBack();

	Gather(ERRAND);
	const float favour = game.Game().NpcInfo().GetFavorability(NPCNOTEPARAM::Unq_06);
	TalkTo("Dorrit", FASTTRAVEL::Ft_room_06);
	HandInAndExpectPay(ERRAND);
	EXPECT_GE(game.Game().NpcInfo().GetFavorability(NPCNOTEPARAM::Unq_06), favour + 0.19f);
	EXPECT_FALSE(Quests().GetTodoQuestId(QUESTTYPE::Common));
}

TEST_P(Requests, AnEmptyPageKeepsTheHandAmongTheKinds) {
	OpenThePageOfRequests();
	// The page opens on Main, and A would lead into its list. With the list empty the hand stays,
	// so Down still reaches Common.
	Operate({A, Down}, {"Categories/Common"});
	EXPECT_TRUE(game.Find("Categories/Common").Get<UIButtonBase>()->IsSelected());
}

TEST_P(Requests, APresentInTheHandGoesFirst) {
	Give(TURNIP, 1);
	GoTo(FASTTRAVEL::Ft_room_06);
	PlayerManager::Instance()->Player()->HandItemCtrl().SetHandItem(TURNIP);
	game.Seconds(1);
	game.Use("Dorrit", 2);
	Appears("TalkWindow/Next");
	TalkToTheEnd();
	EXPECT_EQ(game.Has(TURNIP), 0);
	EXPECT_FALSE(Quests().CheckQuestReceived(ERRAND, false));
	game.Use("Dorrit", 2);
	TalkUntil("Accept");
}

TEST_P(Requests, TheFollowedRequestIsReplacedOnlyOnAYes) {
	constexpr auto FLOWERS = QUESTPARAM::Que_Season01_wil;
	for (const auto request : {ERRAND, FLOWERS}) Quests().SetQuestOrder(QuestOrder::Received_New, request, true);
	Quests().SetTodoQuestId(ERRAND);
	// On this date one request has five days left and the other has one, so the plural and the
	// singular both have to be on the page.
	GameInfo::Instance()->SetDate(0, 22);
	OpenThePageOfRequests();
	Operate({Down, A, Down}, {"Categories/Common", "Flowers for Hat Day"});
	std::set<std::string> words;
	for (const Ref<Label>& label : game.Find("Requests").GetAllBelow<Label>()) words.insert(label->GetText());
	EXPECT_TRUE(words.contains("days") && words.contains("day")) << "five are left for the one, one for the other";
	// No has to come first. It leaves the errand followed, so the second round is asked the same
	// question again before Yes lets the flowers take over.
	for (const auto& [answer, followed] : {std::pair("No", ERRAND), std::pair("Yes", FLOWERS)}) {
		Operate({A}, {"Detail/Follow"});
		Appears(answer);
		game.Choose(answer);
		game.Seconds(1);
		EXPECT_EQ(Quests().GetTodoQuestId(QUESTTYPE::Common), followed);
	}
	Operate({B, B}, {"CloseMenu"});
	ExpectTheFieldBack();
}

TEST_P(Requests, TheFollowedRequestStaysInSightWhileTheOthersScroll) {
	for (const QUESTPARAM& request : *TableAccessor::QuestParam()) {
		if (request.quest_type == QUESTTYPE::Main && request.title)
			Quests().SetQuestOrder(QuestOrder::Received, request.uid, false);
	}
	Quests().SetTodoQuestId(QUESTPARAM::Que_Ch02_06);
	OpenThePageOfRequests();
	Operate({A}, {"Categories/Main"});
	const SceneObject& pinned = game.Find("Requests/Pinned").GetBelow<ui::QuestMenuItem>()->Host();
	const SceneObject& others = game.Find("Requests/List/View/Content");
	const float place = pinned.Position().y, start = others.Position().y;
	EXPECT_GT(place, start);

	// Heights grow upwards: the drag from 300 to 600 pulls the rows up, as nine steps down the
	// list do by pad, and the content's height has to rise by more than 200.
	if (IsPad())
		for (int i = 0; i < 9; i++) game.Press(Down);
	else
		game.Drag({620, 300}, {620, 600}, 0.6f);
	game.Seconds(1);
	const float scrolled = others.Position().y;
	EXPECT_GT(scrolled, start + 200);
	EXPECT_EQ(pinned.Position().y, place);
	// After a visit to the other kind the list has to be found where it was left, not back at its
	// top.
	Operate({B, Down, Up}, {"Categories/Common", "Categories/Main"});
	EXPECT_NEAR(others.Position().y, scrolled, 1);
}

TEST_P(Requests, WhoeverKeepsTheGoodsCanStillShop) {
	Quests().SetQuestOrder(QuestOrder::Received_New, ERRAND, true);
	const quest::Wish wish = quest::WishOf(ERRAND, 0);
	// Exactly enough to hand in, so the same number held at the end shows that nothing was taken.
	Give(wish.item, wish.num);
	TalkTo("Dorrit", FASTTRAVEL::Ft_room_06);
	Appears("HandOver");
	Operate({B}, {"Close"});
	TalkUntil("Nothing today");
	EXPECT_EQ(wish.Held(), wish.num);
	EXPECT_TRUE(Quests().CheckQuestReceived(ERRAND, false));
}

TEST_P(Requests, AnErrandCanBeTurnedDown) {
	TalkTo("Dorrit", FASTTRAVEL::Ft_room_06);
	TalkUntil("Decline");
	Operate({Right, A}, {"Decline"});
	game.Choose("Yes");
	TalkToTheEnd();
	EXPECT_EQ(Quests().GetQuestOrder(ERRAND), QuestOrder::Reject);
}

TEST_P(Requests, TheMayorAsksForFlowersInSpring) {
	constexpr auto FLOWERS = QUESTPARAM::Que_Season01_wil;
	TalkTo("Pell", FASTTRAVEL::Ft_room_01);
	TalkUntil("Goods");
	Operate({A}, {"OK"});
	TalkToTheEnd();
	EXPECT_TRUE(Quests().IsTodoQuestId(FLOWERS));
	Gather(FLOWERS);
	TalkTo("Pell", FASTTRAVEL::Ft_room_01);
	HandInAndExpectPay(FLOWERS);
}

TEST_P(Requests, BetterGoodsEarnMore) {
	constexpr auto PUMPKINS = QUESTPARAM::Que_Season03_wil;
	constexpr auto PLAIN = ITEMPARAM::CropLv1_Pmk_01, FINE = ITEMPARAM::CropLv4_Pmk_01;
	Quests().SetQuestOrder(QuestOrder::Received_New, PUMPKINS, true);
	Give(PLAIN, 3);
	Give(FINE, 1);
	TalkTo("Pell", FASTTRAVEL::Ft_room_01);
	Appears("HandOver");
	// Three pumpkins are wanted, and the window starts with the three plain ones. Minus takes one
	// of them off and Plus puts the fine one in, so two plain and one fine are handed over and one
	// plain is left.
	Operate({A, Down, Left, Up, Right, Right, Right, Down, Right, Down, A, Down, A},
			{"Choose1", "Minus", "Quality4/Look", "Plus", "Decide", "HandOver"});
	game.Choose("Yes");
	TalkToTheEnd();
	EXPECT_EQ(std::pair(Items().GetHaveItem(PLAIN), Items().GetHaveItem(FINE)), std::pair(1, 0));
	EXPECT_EQ(Items().GetMoney(), PURSE + 1250);
}

TEST_P(Requests, MidgeWantsShellsForHerMuseum) {
	constexpr auto SHELLS = QUESTPARAM::Que_Unique06;
	game.Game().SetEventFlag(203, true);
	Quests().RejectQuest(QUESTPARAM::Que_Common_Ch04_03_Ori);
	Use("Midge");
	TalkUntil("Goods");
	Operate({A}, {"OK"});
	TalkToTheEnd();
	EXPECT_TRUE(Quests().IsTodoQuestId(SHELLS));
	Gather(SHELLS);
	Use("Midge");
	HandInAndExpectPay(SHELLS);
}

TEST_P(Requests, AGoodTurnIsTakenAndHandedInAtTheBoard) {
	constexpr auto WOOD = QUESTPARAM::Que_Volunteer01;
	// The board shows its calendar first, and closing that leads on to the good turns.
	const auto readTheBoard = [&] {
		Use("BulletBoard");
		Appears("NextWeek");
		Operate({B}, {"Close"});
	};
	game.Game().SetEventFlag(352, true);
	Quests().SetQuestOrder(QuestOrder::VolunteerActiveNew, WOOD, false);
	readTheBoard();
	Appears("Receive");
	Operate({A, B}, {"Receive", "Close"});
	ExpectTheFieldBack();
	Quests().SetTodoQuestId(WOOD); // The menu has no row for a good turn.
	Gather(WOOD);
	// Gather has saved and loaded in between, so this also shows that the followed request is
	// kept.
	EXPECT_TRUE(Quests().IsTodoQuestId(WOOD));
	readTheBoard();
	HandInAndExpectPay(WOOD);
}

// The game has one good turn, so three of the seasons' requests stand in.
TEST_P(Requests, GoodTurnsStandInThreeGroups) {
	using enum QUESTPARAM::Defs;
	// The reference is needed: Patched has to change the table's own row, and a copy would leave
	// the game's table as it was.
	const auto typeOf = [](quest::QuestId id) -> auto& { return TableAccessor::QuestParam()->Item(id).quest_type; };
	const Patched a(typeOf(Que_Season01_wil), QUESTTYPE::Volunteer), b(typeOf(Que_Season02_wil), QUESTTYPE::Volunteer),
		c(typeOf(Que_Season03_wil), QUESTTYPE::Volunteer);
	game.Game().SetEventFlag(352, true);
	Quests().SetQuestOrder(QuestOrder::VolunteerActiveNew, Que_Season01_wil, false);
	Quests().SetQuestOrder(QuestOrder::VolunteerActiveNew, Que_Volunteer01, false);
	Quests().SetQuestOrder(QuestOrder::Received, Que_Season02_wil, false);
	Quests().SetQuestOrder(QuestOrder::Finished, Que_Season03_wil, false);
	const auto expectFromTheTop = [](std::initializer_list<const char*> lines) {
		// Heights fall from the top of the screen at 1080. Each line has to stand more than 30
		// below the one before, so after one at 900 the next must be under 870, and two side by
		// side fail.
		float above = 1080;
		for (const char* line : lines) {
			const float y = ScreenReader::FindVisible(line)->Position().y;
			EXPECT_LT(y, above - 30) << line;
			above = y;
		}
	};
	Use("BulletBoard");
	Appears("NextWeek");
	Operate({B}, {"Close"});
	Appears("Receive");
	expectFromTheTop(
		{"Offered/Words", "Flowers for", "Wood for", "Taken/Words", "Supper before", "Done/Words", "Counterweights"});
	// Wood is the second on offer, so the pad needs one Down. Once received it leaves the first
	// group and joins the end of the second.
	Operate({Down, A}, {"Wood for", "Receive"});
	expectFromTheTop(
		{"Offered/Words", "Flowers for", "Taken/Words", "Supper before", "Wood for", "Done/Words", "Counterweights"});
	EXPECT_EQ(Quests().GetQuestOrder(Que_Volunteer01), QuestOrder::Received);
	Operate({B}, {"Close"});
	ExpectTheFieldBack();
}

BY_TOUCH_AND_PAD(Requests);

TEST(RequestsTest, ASeasonsRequestIsOfferedInItsSeasonUntilTheFestival) {
	for (const auto& [day, isOffered] :
		 {std::pair("Summer,day=23", true), {"Summer,day=24", false}, {"Spring", false}}) {
		// A new game is begun for each date. The offer holds on the 23rd of summer and is over on
		// the 24th, and spring fails for being the wrong season.
		Farmer game(std::string("flag=202,") + day);
		Quests().ChangeAllQuestOrder(false);
		const auto& offer = TableAccessor::EventList_Quest()->Item(EVENTLIST_QUEST::Que_Season02_Wil);
		EXPECT_EQ(evet::EventController::CheckConditions(nullptr, offer.condition), isOffered) << day;
	}
}

TEST(RequestsTest, AnErrandRunsOut) {
	Farmer game("flag=202");
	Quests().SetQuestOrder(QuestOrder::Received_New, ERRAND, true);
	Quests().SetTodoQuestId(ERRAND);
	// The days left are read once, at the start. From 3, say, the loop sleeps three times with the
	// errand still held before each sleep. That leaves 0 days, and the sleep after the loop has to
	// end it.
	for (int32_t left = Quests().GetRemainLimitDay(ERRAND); left > 0; left--) {
		EXPECT_TRUE(Quests().CheckQuestReceived(ERRAND, false)) << left;
		game.Sleep();
	}
	game.Sleep();
	EXPECT_FALSE(Quests().CheckQuestReceived(ERRAND, false));
	EXPECT_FALSE(Quests().IsTodoQuestId(ERRAND));
	EXPECT_EQ(Quests().GetRemainLimitDay(ERRAND), Quests().GetProbabilityData(ERRAND)->LimitDay())
		<< "when offered again";
}

TEST(RequestsTest, AWishForStarsIsMetByNoPlainGoods) {
	constexpr auto NOSES = QUESTPARAM::Que_Season04_wil;
	constexpr auto PLAIN = ITEMPARAM::CropLv1_Crt_02, FINE = ITEMPARAM::CropLv3_Crt_02;
	Farmer game("10:00");
	Customer::EmptyTheBag();
	Quests().ChangeAllQuestOrder(false);
	Quests().SetQuestOrder(QuestOrder::Received_New, NOSES, true);
	Customer::Give(PLAIN, 6);
	EXPECT_EQ(Quests().GetQuestStep(NOSES), quest::QuestData::Step::Start);
	Customer::Give(FINE, 6);
	EXPECT_EQ(Quests().GetQuestStep(NOSES), quest::QuestData::Step::CanFinish);
	EXPECT_EQ(std::pair(item::IsAskedFor(PLAIN), item::IsAskedFor(FINE)), std::pair(false, true));
}

TEST(RequestsTest, TheLowestQualitiesThatWillDoAreOfferedFirst) {
	Farmer game("10:00");
	Customer::EmptyTheBag();
	Customer::Give(ITEMPARAM::CropLv1_Tnp_01, 9);
	Customer::Give(ITEMPARAM::CropLv3_Tnp_01, 3);
	Customer::Give(ITEMPARAM::CropLv4_Tnp_01, 4);
	const ui::QuestRequireSetData choice(quest::Wish{Customer::TURNIP, 5, 2});
	// Counts stand by quality, from 0 for CropLv1 to 3 for CropLv4. Five turnips of quality 2 or
	// better are wished for: the nine of quality 0 won't do, the three of quality 2 go first, and
	// two of quality 3 make up the rest. The points are 3 * 2 + 2 * 3 = 12.
	EXPECT_EQ(choice.UseItemNum, (std::vector{0, 0, 3, 2}));
	EXPECT_EQ(choice.GetTotalQualityPoint(), 12);
}

}
