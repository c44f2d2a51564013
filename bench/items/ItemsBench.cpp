/*
 * Times how long the bag, the storage and the shop take to open, and what two small changes to the
 * game's state cost while twenty requests are open. Each benchmark first builds a FullHouse, which
 * runs the engine until the player has arrived at home and the stores are filled. The Instance()
 * calls that follow rely on the game started there, so the house has to stay alive for the whole
 * measurement.
 */
#include "engine/Engine.h"
#include "game/core/state/GameInfo.h"
#include "game/debug/play/FieldStart.h"
#include "game/debug/play/Playtester.h"
#include "game/items/ItemInfo.h"
#include "game/items/quest/QuestInfo.h"
#include "game/items/shop/ItemShopMenuController.h"
#include "game/items/ui/ItemBagMenuManager.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/items/ui/StorageController.h"
#include "game/masterdata/TableAccessor.h"
#include "game/ui/UIManager.h"
#include "masterdata/ItemCategoryGroup.h"
#include "masterdata/ItemParam.h"
#include "masterdata/QuestParam.h"
#include "masterdata/QuestType.h"
#include "masterdata/ShopParam.h"
#include "masterdata/UIAssetPath.h"

#include <benchmark/benchmark.h>

namespace {

using item::ItemInfo;
using item::Items;

// At home, with the largest bag and storage, both full of food.
struct FullHouse {
	static constexpr float STEP = 1 / 60.0f;

	FullHouse() {
		const FieldStart start = FieldStart::Parse("Ft_my_room_01,flag=1101,flag=1102,flag=1103,flag=1107");
		for (const Task<> arrival = start.Begin(); !arrival.IsDone();) engine.Frame(STEP);
		for (const auto place : {ItemInfo::Itembag, ItemInfo::Storage}) {
			// The capacity comes before the items, which would otherwise meet the limits of a new
			// game.
			Items().ChangeCapacity(ITEMCATEGORYGROUP::Foods, place);
			int32_t left;
			for (const ITEMPARAM& row : *TableAccessor::ItemParam()) {
				const bool isFood = row.name && ItemInfo::GetCategoryGroupByItemID(row.uid) == ITEMCATEGORYGROUP::Foods;
				if (isFood && row.quality == 0) Items().AddHaveItem(row.uid, 50, left, place);
			}
		}
		player.Seconds(1);
	}

	Engine engine{{.seed = 1}};
	// Built from the engine, so it has to be declared after it.
	Playtester player{engine, STEP};
};

// The call and the frame after it, which may take 10 ms together.
void Opening(benchmark::State& state, void (*open)()) {
	FullHouse house;
	for (auto _ : state) {
		open();
		house.engine.Frame(FullHouse::STEP);
		// Closing is kept off the clock. The first second lets the screen finish opening before B
		// is pressed, the next lets it go, so that the next pass starts without it.
		state.PauseTiming();
		house.player.Seconds(1);
		house.player.Press(PadButton::B);
		house.player.Seconds(1);
		state.ResumeTiming();
	}
}

void OpenBag() { ItemBagMenuManager::Instance()->Open(ItemBagMenuManager::ItemBagType::Normal); }
void OpenStorage() { StorageController::Instance()->Open(0); }
void OpenShop() {
	// Each opening makes its own copy of the template, so the copying is part of the measured
	// time.
	const auto screen = UIManager::Instance()->GetTemplate(UIASSETPATH::ShopSet)->Copy();
	screen->Get<shop::ItemShopMenuController>()->Open(SHOPPARAM::SHOP_ITEM, true);
}

BENCHMARK_CAPTURE(Opening, Bag, OpenBag)->Iterations(20)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(Opening, Storage, OpenStorage)->Iterations(20)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(Opening, Shop, OpenShop)->Iterations(20)->Unit(benchmark::kMillisecond);

void TakeTwentyRequests() {
	quest::QuestInfo& quests = GameInfo::Instance()->QuestInfo();
	quests.ChangeAllQuestOrder(false);
	int taken = 0;
	for (const QUESTPARAM& request : *TableAccessor::QuestParam()) {
		// The count goes up only for rows that pass the first two tests, so untitled and main
		// quests don't use up any of the twenty. The twentieth such row sees 19 and is taken, the
		// next sees 20 and is skipped.
		if (!request.title || request.quest_type == QUESTTYPE::Main || taken++ >= 20) continue;
		quests.SetQuestOrder(quest::QuestOrder::Received_New, request.uid, true);
		quests.SetTodoQuestId(request.uid);
	}
}

// Each of these two may take 20 µs.
void SettingAFlagWithTwentyRequests(benchmark::State& state) {
	FullHouse house;
	TakeTwentyRequests();
	bool isSet = false;
	// The value flips on each pass, so that no call sets what is already set.
	for (auto _ : state) GameInfo::Instance()->SetEventFlag(1160, isSet = !isSet);
}
BENCHMARK(SettingAFlagWithTwentyRequests)->Iterations(20'000)->Unit(benchmark::kMicrosecond);

void ChangingTheBagWithTwentyRequests(benchmark::State& state) {
	FullHouse house;
	TakeTwentyRequests();
	int32_t left;
	bool adds = true;
	for (auto _ : state) {
		// Adding and removing by turns keeps the bag within one item of its start, however many
		// passes run. The result is the mean of both.
		if (adds)
			Items().AddHaveItem(ITEMPARAM::Mtl_02_00, 1, left);
		else
			Items().RemoveItem(ITEMPARAM::Mtl_02_00, 1);
		adds = !adds;
	}
}
BENCHMARK(ChangingTheBagWithTwentyRequests)->Iterations(20'000)->Unit(benchmark::kMicrosecond);

}
