/*
 * Checks that an item's view lights the areas the item lists, and that the days view shows a
 * seed's growing time and hides for other items. Both views read the master data, so the test
 * changes those rows in place and puts them back afterwards.
 */
#include "game/ui/ItemViews.h"

#include "engine/canvas/Label.h"
#include "game/masterdata/TableAccessor.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/CropParam.h"
#include "masterdata/ItemParam.h"
#include "tests/ui/ListScreen.h"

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
	auto& item = const_cast<ITEMPARAM&>(TableAccessor::ItemParam()->Item(ITEMPARAM::CropLv1_Crt_01));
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
	// Numbers 1 to 4 name the areas, whatever their place in the array: 2 and 4 light the second
	// and the fourth, while 0 and 5 match none.
	EXPECT_THAT(show({2, 0, 4, 5}), ElementsAre(false, true, false, true));
	EXPECT_THAT(show({1, 4, -1, -1}), ElementsAre(true, false, false, true));
	EXPECT_THAT(show({0, 0, 0, 0}), ElementsAre(false, false, false, false));
	item.area = before;

	const Ref<ItemUIDaysView> days = screen.Find("Days")->Get<ItemUIDaysView>();
	auto& crop = const_cast<CROPPARAM&>(TableAccessor::CropParam()->Item(CROPPARAM::Crt_01));
	const CROPPARAM asItWas = crop;
	crop.grow_day = {8};
	days->SetItemID(ITEMPARAM::Seed_Crt_01);
	// SetItemID has already read the changed row, so it can be restored before the checks.
	crop = asItWas;
	EXPECT_TRUE(days->Host().IsActive());
	EXPECT_EQ(screen.Find("Text")->Get<Label>()->GetText(), "8");
	days->SetItemID(ITEMPARAM::CropLv1_Crt_01);
	EXPECT_FALSE(days->Host().IsActive());
}
