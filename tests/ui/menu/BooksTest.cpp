// The encyclopedia, the tips and the records, as a player reads them.
#include "engine/assets/Template.h"
#include "engine/base/Text.h"
#include "engine/canvas/RectTransform.h"
#include "engine/input/Gamepad.h"
#include "engine/picture/Camera.h"
#include "engine/picture/Material.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/picture/Texture.h"
#include "engine/world/SceneObject.h"
#include "game/barn/AnimalHouseInfo.h"
#include "game/contests/TournamentInfo.h"
#include "game/core/platform/AchievementManager.h"
#include "game/core/state/AchievementInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/debug/play/FieldStart.h"
#include "game/debug/play/ScreenReader.h"
#include "game/items/ItemInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "game/ui/ModelViewerManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/dialog/TipsInfo.h"
#include "game/ui/menu/encyclopedia/EncyclopediaDetails.h"
#include "game/ui/menu/encyclopedia/EncyclopediaItem.h"
#include "game/ui/menu/records/AssetsCategoryControllers.h"
#include "masterdata/AchievementParam.h"
#include "masterdata/AssetsCropItemParam.h"
#include "masterdata/EncyclopediaParam.h"
#include "masterdata/ItemParam.h"
#include "masterdata/ModelViewerParam.h"
#include "masterdata/TipsDialogParam.h"
#include "tests/FreshSaves.h"
#include "tests/PlayedGame.h"

#include <gmock/gmock.h>

namespace {

using Category = EncyclopediaUtil::Category;
using item::Items;

// A game at home, in which the tips have been read and no entry is new.
class BooksTest : public testing::Test {
protected:
	// A tip whose showFlag is set counts as shown, so no dialog steps in front of the pages. A
	// test that wants one clears its flag again, as the first test does with Tips_Com_009.
	BooksTest() {
		for (const TIPSDIALOGPARAM& tip : *TableAccessor::TipsDialogParam()) State().SetEventFlag(tip.showFlag, true);
		for (const ITEMPARAM& item : *TableAccessor::ItemParam()) Items().SetNewItem(item.uid, false);
	}
	static GameInfo& State() { return *GameInfo::Instance(); }
	static bool Shows(std::string_view path) { return bool(ScreenReader::FindVisible(path)); }
	// The bag gets the item with a 1 whatever count is; count goes only into the harvest record,
	// which the encyclopedia reads. So 12'000 turnips can be harvested without needing room for
	// them.
	static void Harvest(ITEMPARAM::Defs item, int count) {
		item::ItemInfo::AddItemToBagImpl(item, 1);
		Items().AddItemHarvestCount(item, count);
	}
	// The wait after each button lets a page open before the next button is looked for on it.
	void Go(std::initializer_list<const char*> buttons) {
		for (const char* button : buttons) {
			game.Choose(button);
			game.Seconds(0.6f);
		}
	}
	void Press(PadButton button, int times = 1) {
		for (int i = 0; i < times; i++) {
			game.Press(button);
			game.Seconds(0.6f);
		}
	}
	// The tab is given as the number of presses to the right of the one that Start opens: 4 leads
	// to the encyclopedia, 5 to the records.
	void OpenByPad(int tab) {
		game.SetDevice(Playtester::Device::Pad);
		Press(PadButton::Start);
		Press(PadButton::RightShoulder, tab);
	}
	// Collected anew at each call, because the rows change with the category. While a list is
	// still filling, the result is only the part made so far.
	std::vector<Ref<ui::EncyclopediaItem>> Entries() {
		return game.Find("Entries").GetAllBelow<ui::EncyclopediaItem>();
	}

	// Declared before the game, so it is set up first and torn down last, and the whole game runs
	// within it.
	FreshSaves saves;
	PlayedGame game{FieldStart::Parse("Ft_my_room_01")};
};

}

// Two crops are harvested: the first entry of the list and the third. The first is read as the
// page opens, so what is still marked new afterwards is due to the golden turnip alone.
TEST_F(BooksTest, ACropIsNewUntilItsPageIsRead) {
	Harvest(ITEMPARAM::CropLv3_Tnp_01, 12'000);
	Harvest(ITEMPARAM::CropLv1_Tnp_03, 2);
	State().SetEventFlag(TableAccessor::TipsDialogParam()->showFlag(TIPSDIALOGPARAM::Tips_Com_009), false);
	Go({"MenuButton", "EncyclopediaTab"});
	game.WaitFor("The album");
	Go({"Close"});
	EXPECT_EQ(game.TextOf("CropView/Name"), "Turnip");
	// The record holds 12,000, but the page shows at most four digits and then a plus.
	EXPECT_EQ(game.TextOf("Count"), "Harvested: 9999+");
	EXPECT_EQ(game.TextOf("Price"), "44 G");
	EXPECT_EQ(game.TextOf("Days"), "3");
	EXPECT_TRUE(ModelViewerManager::Instance()->IsExistModel());
	Go({"MoreButton"});
	// The unharvested form stays a question mark, while the harvested one gives its name. Seeing
	// the name here doesn't count as reading its entry: the marks of the tab and the crop button
	// must remain.
	EXPECT_TRUE(Shows("Frame1/Question"));
	EXPECT_EQ(game.TextOf("Form2/FormName"), "Golden turnip");
	EXPECT_TRUE(Shows("EncyclopediaTab/New") && Shows("CropButton/New"));

	// The rows get names of their own so that Choose can tell them apart, and the later look for
	// "Entry2/New" relies on the same name. The string from Format lives until Go returns, so its
	// pointer stays valid.
	const auto tap = [&](int index) {
		Entries().at(std::size_t(index))->Host().SetName(Format("Entry{}", index));
		Go({Format("Entry{}", index).c_str()});
	};
	tap(1);
	EXPECT_EQ(game.TextOf("CropView/Name"), "???");
	// An entry that isn't found yet offers neither further forms nor a model, and choosing it
	// takes no mark away.
	EXPECT_FALSE(Shows("More") || ModelViewerManager::Instance()->IsExistModel());
	EXPECT_TRUE(Shows("EncyclopediaTab/New"));
	tap(2);
	EXPECT_EQ(game.TextOf("CropView/Name"), "Golden turnip");
	// The golden turnip was the last new entry, so the marks of row, category and tab go out
	// together.
	EXPECT_FALSE(Shows("EncyclopediaTab/New") || Shows("CropButton/New") || Shows("Entry2/New"));
}

TEST_F(BooksTest, AClickChoosesARowOfEveryCategory) {
	State().TipsInfo().ChangeAllTipsState(TipsInfo::TipsNewState::Found);
	Go({"MenuButton", "TipsTab", "Category4"});
	game.Tap("Feeding");
	game.WaitFor(UIUtil::Message(TableAccessor::TipsDialogParam()->param_mes_id(TIPSDIALOGPARAM::Tips_Anim_002, 0)));

	Go({"EncyclopediaTab", "CollectionButton"});
	const auto third = Entries().at(2);
	// The click goes to the middle of the row's area on the screen instead of to a name, so the
	// row itself has to take it.
	game.Tap(RectTransform::Of(third->Host()).ScreenArea().Center());
	game.Seconds(0.5f);
	EXPECT_TRUE(third->IsSelected());
}

TEST_F(BooksTest, ThePadLeafsThroughEveryCategory) {
	Items().ItemRecordAll(true);
	// Animals keep their state in AnimalHosueInfo, apart from the items, so the last of the pages
	// needs this second call.
	State().AnimalHosueInfo().ChangeAllAnimalState(EncyclopediaUtil::NewState::New);
	OpenByPad(4);
	// The rows stand in the order in which Down goes through the categories. The view is the start
	// of an object's name, as in "CropView/Name"; second is the entry that one press of Right
	// reaches from the first.
	const struct {
		const char *view, *second, *fact, *says;
	} PAGES[] = {
		{"Crop", "Early turnip", "Days", "3"},         {"Flower", "Early gerbera", "Days", "6"},
		{"Collection", "Razor clam", "Price", "32 G"}, {"Cooking", "Carrot salad", "Count", "Cooked: 0"},
		{"Fishing", "Tench", "Place", "A copper rod"}, {"Ore", "Copper ore", "Place", "Floor 1"},
		{"Animal", "Pied cow", "Skill", "Gives milk"},
	};
	// Each round begins and ends on the list of categories: A goes into the entries, B comes back
	// out, and Down moves on. A press lost anywhere would shift all the pages after it.
	for (const auto& page : PAGES) {
		Press(PadButton::A);
		Press(PadButton::Right);
		Press(PadButton::X);
		EXPECT_EQ(game.TextOf(Format("{}View/Name", page.view)), page.second);
		// Only a part of the text is asked for, since a fact may say more than the words in the
		// table.
		EXPECT_TRUE(game.TextOf(page.fact).find(page.says) != std::string::npos) << game.TextOf(page.fact);
		Press(PadButton::B);
		Press(PadButton::Down);
	}
	// The seventh Down goes past the animals and comes round to the crops.
	EXPECT_TRUE(Shows("CropView"));
	// The hand came as far as the second cow, so that one has been read. The third was never
	// reached and must still be new.
	EXPECT_FALSE(EncyclopediaUtil::IsFound(Category::Animal, ENCYCLOPEDIAPARAM::Cow_02).isNew);
	EXPECT_TRUE(EncyclopediaUtil::IsFound(Category::Animal, ENCYCLOPEDIAPARAM::Cow_03).isNew);
	Press(PadButton::B);
	EXPECT_FALSE(Shows("CloseMenu"));
}

TEST_F(BooksTest, AListThatIsStillFillingGivesWayToTheNext) {
	Go({"MenuButton"});
	game.Choose("EncyclopediaTab");
	// Fifty frames of 0.02 seconds make one second, in which the list can't be finished. The
	// assertion after it makes sure of that, for with all 120 rows there the test would prove
	// nothing.
	game.Frames(50, 0.02f); // it fills by the frame
	ASSERT_LT(Entries().size(), 120u);
	game.Tap("CollectionButton");
	game.Seconds(2);
	// The exact number matters: crop rows that were still added after the change would make it
	// more than 35.
	EXPECT_EQ(Entries().size(), 35u);
	// The menu is closed on a cooking list that has just begun, and must open again on a complete
	// list of crops.
	Go({"CookingButton", "CloseMenu", "MenuButton", "EncyclopediaTab"});
	game.Seconds(4);
	EXPECT_TRUE(Shows("CropView"));
	EXPECT_EQ(Entries().size(), 120u);
}

TEST_F(BooksTest, AGiantIsAnEntryOfItsOwn) {
	// The Lv2 item is enough to find the entry of Pto_01, but Pto_07 has items of its own and
	// stays unfound until one of them is harvested.
	Harvest(ITEMPARAM::CropLv2_Pto_01, 1);
	EXPECT_TRUE(EncyclopediaUtil::IsFoundCrop(ENCYCLOPEDIAPARAM::Pto_01).isFound);
	EXPECT_FALSE(EncyclopediaUtil::IsFoundCrop(ENCYCLOPEDIAPARAM::Pto_07).isFound);
	Harvest(ITEMPARAM::CropLv1_Pto_07, 1);
	EXPECT_TRUE(EncyclopediaUtil::IsFoundCrop(ENCYCLOPEDIAPARAM::Pto_07).isNew);
	EXPECT_FALSE(EncyclopediaUtil::IsHarvestAll(Category::Crop));
	Items().ItemHarvestCountAll();
	EXPECT_TRUE(EncyclopediaUtil::IsHarvestAll(Category::Crop));
}

TEST_F(BooksTest, PeopleStandOnTheirSeasonsGroundAndThingsOnNone) {
	ModelViewerManager& viewer = *ModelViewerManager::Instance();
	const SceneObject& ground = *viewer.Host().Find("Ground");
	// The second value is a part of the lawn texture's name. It is matched letter by letter, so it
	// is spelled as the texture spells it.
	const std::pair<MODELVIEWERPARAM::Defs, const char*> rows[] = {{MODELVIEWERPARAM::Ygo_01, "automn"},
																   {MODELVIEWERPARAM::Brd_01, "winter"},
																   {MODELVIEWERPARAM::Crop_Ags_01, ""}};
	for (const auto& [row, season] : rows) {
		viewer.CreateModel(row);
		// No frame has passed since CreateModel, so the call itself must have moved the camera up.
		// The model is only asked for after half a second.
		EXPECT_GT(viewer.Host().GetBelow<Camera>()->Host().LocalPosition().y, 50) << "it looks away from the last one";
		game.Seconds(0.5f);
		ASSERT_TRUE(viewer.IsExistModel());
		EXPECT_EQ(ground.IsActive(), *season != 0);
		if (!*season) continue;
		const Ref<Texture> lawn = ground.Get<MeshRenderer>()->SharedMaterial()->GetTexture("Bace_Color_Main");
		ASSERT_TRUE(lawn);
		EXPECT_THAT(lawn->Name(), testing::HasSubstr(season));
	}
	viewer.StopModelView();
}

TEST_F(BooksTest, PracticeGivesACookAName) {
	// Looked up anew at each call, because the name depends on the dishes counted so far. The
	// beginner's name is kept to show that fifteen dishes really changed it.
	const auto nameOfCook = [] {
		return item::Message(ui::EncyclopediaDetailCooking::GetCookingClass(ITEMPARAM::DishLV1_13_01));
	};
	const std::string beginner = nameOfCook();
	Harvest(ITEMPARAM::DishLV1_13_01, 15);
	EXPECT_EQ(nameOfCook(), "Practised");
	EXPECT_NE(beginner, "Practised");
}

TEST_F(BooksTest, ARowOfProduceCountsAllItsQualities) {
	// The smallest screen that the component can work with: it refers to its icon and its text by
	// the names of the two objects below it.
	const std::unique_ptr<Template> screen(Template::Parse(R"(
		Object 'Produce' { Canvas {}, AssetsCropItem { icon = 'Icon', text = 'Count' },
			Object 'Icon' { RectTransform {}, Image {} }, Include('ui/Kit').Text('Count', RectTransform {}, '') })",
														   "row.lua"));
	const auto row = screen->Roots()[0]->Copy()->Get<ui::AssetsCropItem>();
	const auto count = [&] {
		// The row is set up again before each reading, so the text takes in what was harvested
		// since.
		row->Initialize(ASSETSCROPITEMPARAM::Tnp);
		return std::stoi(game.TextOf("Produce/Count"));
	};
	const int before = count();
	// Two of the three are turnips, of different quality, and the third is a carrot: the turnip
	// row must grow by 2, whatever it showed before.
	for (const auto crop : {ITEMPARAM::CropLv1_Tnp_01, ITEMPARAM::CropLv3_Tnp_01, ITEMPARAM::CropLv1_Crt_01})
		Harvest(crop, 1);
	EXPECT_EQ(count(), before + 2);
}

TEST_F(BooksTest, TheRecordsAddUpALife) {
	State().PlayerInfo().ParentType = CHARACTERPARAM::Brd_01_01;
	State().AnimalHosueInfo().AddAnimal(CHARACTERPARAM::Cat_01);
	Items().AddTotalDeliveryMoney(12'345);
	for (int i = 0; i < 3; i++) Items().AddHarvestDataCount(item::ItemInfo::HarvestItemType::Wood);
	Items().SetSpecialityRecord(ITEMPARAM::Mk_01_01, {._isSpecialty = true});
	State().TournamentInfo().UpdateClearFlag(TOURNAMENTTYPE::Evaluation, true, 0);

	Go({"MenuButton", "AssetsTab"});
	EXPECT_EQ(game.TextOf("PartnerValue"), "Hedda");
	EXPECT_EQ(game.TextOf("ChildValue"), "");
	EXPECT_EQ(game.TextOf("PetsValue"), "1");
	EXPECT_EQ(game.TextOf("ShippedValue"), "12,345 G");
	EXPECT_EQ(game.TextOf("WinsValue"), "1×");
	EXPECT_TRUE(ModelViewerManager::Instance()->IsExistModel());
	// The text must reach two seconds more than now while the page is open: at 5 seconds played it
	// waits for "0:00:07". The pattern only fits while less than 58 seconds have been played.
	game.WaitFor(Format("0:00:{:02}", int(State().PlayTime()) + 2));
	// This category stays hidden until ShowAchievementList is called, as the last test does.
	EXPECT_FALSE(Shows("AchievementRecords"));

	Go({"CropRecords"});
	EXPECT_EQ(game.TextOf("GatheredWood"), "3×");
	const float before = game.Find("SpecialtiesDairy").Position().y;
	game.Drag({1100, 300}, {1100, 700});
	game.Seconds(1);
	EXPECT_GT(game.Find("SpecialtiesDairy").Position().y, before);
	EXPECT_EQ(game.TextOf("SpecialtiesDairy"), "1×");

	Press(PadButton::Down);
	EXPECT_TRUE(Shows("Evaluation/Level1/Medal1"));
	EXPECT_FALSE(Shows("Evaluation/Level2/Medal2") || Shows("Riding/Level1/Medal1"));
	// With the achievements hidden, the medals are the last category, and Down leads round to the
	// profile.
	Press(PadButton::Down);
	EXPECT_TRUE(Shows("Profile"));
}

TEST_F(BooksTest, TheHiddenTabListsTheAchievements) {
	AchievementManager::Instance()->ShowAchievementList();
	// This flag fulfils a single achievement, hence 1 of 68.
	State().SetEventFlag(203, true);
	OpenByPad(5);
	// Up from the first category comes round to the last, which is now the list of achievements.
	Press(PadButton::Up);
	EXPECT_EQ(game.TextOf("Rate"), "1/68");
	EXPECT_TRUE(Shows("One careful owner") && Shows("Up, Duchess"));
	EXPECT_FALSE(Shows("The small print")); // It is a secret.

	// A reference, so it shows each change of the state. A puts the hand on the first row and each
	// Down moves it by one: the third achievement is still new after one press and read after two.
	const auto& record = State().AchievementInfo().GetAchievementData(ACHIEVEMENTPARAM::Achievement_03);
	Press(PadButton::A);
	Press(PadButton::Down);
	EXPECT_EQ(record.NewState, AchievementInfo::New);
	Press(PadButton::Down);
	EXPECT_EQ(record.NewState, AchievementInfo::Found);
	Press(PadButton::B, 2);
	EXPECT_FALSE(Shows("CloseMenu"));
}
