#include "game/ui/list/ItemViews.h"

#include "engine/base/Log.h"
#include "engine/canvas/Label.h"
#include "game/masterdata/TableAccessor.h"
#include "game/ui/picker/ItemSelectNumSetData.h"
#include "game/ui/picker/NumSelectUIRequestItemBase.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/CropParam.h"
#include "masterdata/ItemParam.h"
#include "tests/ui/list/ListScreen.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

constexpr const char* screenContent = R"(
	local kit = Include 'ui/Kit'
	local areas = {}
	for i = 1, 4 do
		areas[i] = Object('Area' .. i) { kit.At('Center', 0, 0, 50, 50), Image {}, BTweenGroup {},
			kit.Tween(BTweenAlpha, 'On', 0.1, 0.2, 1), kit.Tween(BTweenAlpha, 'Off', 0.1, 1, 0.2) }
	end
	Object 'Screen' { Canvas {},
		Object 'Areas' { ItemUIAreaSeasonView { areas = {'Area1', 'Area2', 'Area3', 'Area4'} }, areas },
		Object 'Days' { ItemUIDaysView { text = 'Text' }, kit.Text('Text', kit.Fill()) } }
)";

}

TEST(ItemViewsTest, ShowTheAreasOfEachItemAndTheDaysOfSeeds) {
	ListScreen screen(screenContent);
	const Ref<ItemUIAreaSeasonView> areas = screen.Find("Areas")->Get<ItemUIAreaSeasonView>();
	areas->Init();
	// The tables are read-only for the game, and other tests in the same run share them. The cast
	// allows the change, so the old values have to be written back once the view has been checked.
	auto& item = const_cast<ITEMPARAM&>(TableAccessor::ItemParam()->Item(ITEMPARAM::CropLv1_Crt_01));
	// Writes the areas into the row before Show reads them. Half a second is longer than the fade
	// of 0.1, after which a lit area has alpha 1 and a dark one 0.2, so 0.9 tells them apart.
	const auto show = [&](const FieldArray<int32_t, 4>& where) {
		item.area = where;
		areas->Show(item.uid);
		screen.Seconds(0.5f);
		std::vector<bool> lit;
		for (const char* area : {"Area1", "Area2", "Area3", "Area4"}) {
			lit.push_back(screen.Find(area)->Get<Graphic>()->Alpha() > 0.9f);
		}
		return lit;
	};
	const FieldArray<int32_t, 4> before = item.area;
	// A value is the number of an area counted from 1: 2 and 4 light the second and the fourth. 0
	// and 5 name none of the four and light nothing, and neither does -1 below.
	EXPECT_THAT(show({2, 0, 4, 5}), ElementsAre(false, true, false, true));
	EXPECT_THAT(show({1, 4, -1, -1}), ElementsAre(true, false, false, true));
	EXPECT_THAT(show({0, 0, 0, 0}), ElementsAre(false, false, false, false));
	item.area = before;

	const Ref<ItemUIDaysView> days = screen.Find("Days")->Get<ItemUIDaysView>();
	auto& crop = const_cast<CROPPARAM&>(TableAccessor::CropParam()->Item(CROPPARAM::Crt_01));
	const CROPPARAM asItWas = crop;
	crop.grow_day = {8};
	days->SetItemID(ITEMPARAM::Seed_Crt_01);
	// The label already has its text, so the row can be restored before the checks. Even if one
	// fails, the table is whole again.
	crop = asItWas;
	EXPECT_TRUE(days->Host().IsActive());
	EXPECT_EQ(screen.Find("Text")->Get<Label>()->GetText(), "8");
	// A crop is no seed and has no days to show, so the view hides its whole object rather than an
	// empty text.
	days->SetItemID(ITEMPARAM::CropLv1_Crt_01);
	EXPECT_FALSE(days->Host().IsActive());
}

TEST(ItemViewsTest, ShowWhatSomebodyAsksFor) {
	ListScreen screen(R"(
		local kit = Include 'ui/Kit'
		local function Text(name) return kit.Text(name, kit.Fill()) end
		local function Count(name)
			return Object(name) { RectTransform {},
				DeliveryUIQualityUnitNumView { possession = 'Have', use = 'Use', unselected = 'None' },
				Text 'Have', Text 'Use', Object 'None' { RectTransform {}, Image {} } }
		end
		Object 'Screen' { Canvas {}, Object 'Nothing' { RectTransform {} }, Object 'Request' { RectTransform {}, BTweenGroup {},
			NumSelectUIRequestItemBase { name = 'Name', question = 'Question', icon = 'Icon', area = 'Area', stars = 'Stars',
				tweens = '.', counts = {'Normal', 'Good'} },
			Text 'Name', Text 'Question', Object 'Icon' { RectTransform {}, Image {} }, Object 'Area' { RectTransform {}, Image {} },
			Object 'Stars' { RectTransform {}, ItemBagQualityStarView { stars = {'Star'} }, Object 'Star' { RectTransform {} } },
			Count 'Normal', Count 'Good' } }
	)");
	const Ref<NumSelectUIRequestItemBase> row = screen.Find("Request")->Get<NumSelectUIRequestItemBase>();
	ItemSelectNumSetData request;
	// A request without an item hides the row and leaves the other object in view.
	row->SetUp(request, screen.Find("Nothing"));
	EXPECT_FALSE(row->Host().IsActive());
	EXPECT_TRUE(screen.Find("Nothing")->IsActive());

	request.BaseItemId = request.ItemId = ITEMPARAM::CropLv1_Crt_01;
	// The two entries belong to the Normal and the Good count, in this order. None in the second
	// place is what hides Good.
	request.ItemIds = {ITEMPARAM::CropLv1_Crt_01, ITEMPARAM::None};
	request.HaveItemNum = {120, 0};
	request.UseItemNum = {3, 0};
	row->SetUp(request, screen.Find("Nothing"));
	EXPECT_TRUE(row->Host().IsActive());
	// The view stops at two digits: 120 pieces are shown as +99, while the 3 to be used appear as
	// they are.
	EXPECT_EQ(screen.Find("Have")->Get<Label>()->GetText(), "+99");
	EXPECT_EQ(screen.Find("Use")->Get<Label>()->GetText(), "3");
	EXPECT_FALSE(screen.Find("Good")->IsActive());
}
