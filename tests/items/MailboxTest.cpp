/*
 * Plays letters through from their arrival to the empty mailbox, by touch and by pad, and asks the
 * controller directly which sale a letter is about. Each played step gives the pad's buttons and
 * the things to touch as two lists, which may differ in length because the pad's hand has to
 * travel first. What the screen says is compared with QuestInfo's list of letters and with the
 * balloon, which is expected only while a letter waits and no scene is running.
 */
#include "game/event/EventManager.h"
#include "game/items/box/BoxBalloons.h"
#include "game/items/box/MailboxController.h"
#include "game/items/quest/QuestInfo.h"
#include "game/items/shop/ShopInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/MailboxParam.h"
#include "masterdata/QuestParam.h"
#include "masterdata/ShopParam.h"
#include "tests/Patched.h"
#include "tests/items/Customer.h"
#include "tests/ui/Captions.h"

namespace {

using enum PadButton;

quest::QuestInfo& Post() { return GameInfo::Instance()->QuestInfo(); }
bool BalloonShows() { return PlayedGame::Find("MailBalloon").Get<MailboxBalloon>()->IsShown(); }

// Five days before the inn's sale. The shops are open, and the clerk has called already.
class Mailbox : public Customer {
protected:
	Mailbox() : Customer("day=13,10:00,flag=201,flag=214,flag=405") {}
};

TEST_P(Mailbox, ASaleIsAnnouncedByLetter) {
	Use("Mailbox");
	Appears("No post. One spider, not addressed to you.");
	game.Confirm();
	ExpectTheFieldBack();
	EXPECT_FALSE(BalloonShows());

	game.Sleep();
	EXPECT_TRUE(BalloonShows());
	// The balloon has to hang near this mailbox; being shown somewhere on the field isn't enough.
	EXPECT_LT(Distance(game.Find("MailBalloon/Bubble").Position(), game.Find("Mailbox").Position()), 2.5f);
	Use("Mailbox");
	Appears("You will come and eat");
	Operate({A}, {"You will come and eat"});
	EXPECT_NE(game.TextOf("Words").find("18th"), std::string::npos) << game.TextOf("Words");
	EXPECT_NE(game.TextOf("Words").find("20% off"), std::string::npos);
	Operate({A}, {"Words"});
	EXPECT_EQ(game.TextOf("Waiting"), "0");
	Operate({Left, A}, {"Sheet/Close"});
	ExpectTheFieldBack();
	EXPECT_FALSE(BalloonShows());
	EXPECT_EQ(game.Game().ShopInfo().GetSaleFlag(SHOPPARAM::SHOP_COOKING), 0) << "the calendar shows it now";

	game.Sleep();
	EXPECT_TRUE(Post().GetMailbox().empty()) << "it isn't sent twice";
}

TEST_P(Mailbox, ItsBalloonHangsOverNobodyInAScene) {
	constexpr int32_t STARS_ARE_MISSING = 1005;
	Post().AddMailbox(MAILBOXPARAM::MAIL_SALE_01);
	game.Seconds(1);
	EXPECT_TRUE(BalloonShows());
	// The letter is still waiting, so it's the event started here that has to hide the balloon.
	evet::EventManager::Instance()->AddNextEvent(STARS_ARE_MISSING, nullptr);
	game.Seconds(3);
	EXPECT_FALSE(BalloonShows());
}

TEST_P(Mailbox, ALetterHandsOverItsGoodsAndItsRequest) {
	constexpr auto REQUEST = QUESTPARAM::Que_Season01_wil;
	// This changes the table's own row, so that the second letter carries a request as well as
	// goods.
	const Patched request(TableAccessor::MailboxParam()->Item(MAILBOXPARAM::MAIL_SALE_02).quest, REQUEST);
	Post().ChangeAllQuestOrder(false);
	for (const auto letter : {MAILBOXPARAM::MAIL_SALE_01, MAILBOXPARAM::MAIL_SALE_02}) Post().AddMailbox(letter);
	Use("Mailbox");
	Appears("Room wanted in the stable");
	// Down goes past the first letter, so the second is taken first and MAIL_SALE_01 is what
	// remains further down.
	Operate({Down, A, B}, {"Room wanted in the stable", "Done"});
	EXPECT_EQ(game.Has(ITEMPARAM::Food_01), 2);
	game.Confirm();
	game.Seconds(1);
	EXPECT_TRUE(Post().CheckQuestReceived(REQUEST, false));
	game.Confirm();
	game.Seconds(1);
	EXPECT_EQ(Post().GetMailbox(), std::vector<int32_t>{MAILBOXPARAM::MAIL_SALE_01});
	EXPECT_TRUE(IsPrompted("Close"));
	Operate({A}, {"Stocktaking at Tuck’s"});
	EXPECT_TRUE(IsPrompted("Back"));
	EXPECT_EQ(game.TextOf("Signature"), "Dorrit");
	// B leaves the letter first and then the mailbox, in keeping with the prompt, which has
	// changed from Close to Back.
	Operate({B, B}, {"Sheet/Close", "Sheet/Close"});
	ExpectTheFieldBack();
}

BY_TOUCH_AND_PAD(Mailbox);

TEST(Letters, NameTheNextSale) {
	PlayedGame game;
	const MAILBOXPARAM& letter =
		TableAccessor::MailboxParam()->Item(MAILBOXPARAM::MAIL_SALE_03); // the 18th of spring and of autumn
	// On day 18 the answer is still 0 at 3:00 but 1 at 8:00, so the sale changes in the morning
	// and not at midnight. In month 3 no sale is left in the year, and the index goes back to 0.
	for (const auto [month, day, hour, sale] : {std::array{0, 17, 8, 0}, {0, 18, 3, 0}, {0, 18, 8, 1}, {3, 0, 8, 0}}) {
		GameInfo::Instance()->SetDate(month, day);
		GameInfo::Instance()->SetTime(hour, 0);
		EXPECT_EQ(MailboxController::GetShopSaleIdx(letter), sale) << month << "/" << day << " " << hour;
	}
}

}
