// What the numbers of a cooking space mean: when dishes are done, and what collecting and cancelling give.
#include "game/core/state/GameInfo.h"
#include "game/gimmick/GimmickManager.h"
#include "game/items/ItemInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "game/production/ProductionUtil.h"
#include "game/production/cooking/CookingController.h"
#include "game/production/cooking/RecipeChoice.h"
#include "masterdata/CookingItemParam.h"
#include "masterdata/CookingParam.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MyHomeLevel.h"

namespace cooking {

using gimmick::GimmickManager;
using production::SLOT_NUM;

namespace {

CookingInfo& Kitchen() { return GameInfo::Instance()->CookingInfo(); }

int32_t FinishedNum(const CookingInfo::CookingData& batch) {
	return production::FinishedOf(batch._cookingNum, batch._finishMinute, batch._cookingBaseTime);
}

struct Returns {
	std::array<item::ItemId, SLOT_NUM> items{};
	std::array<int32_t, SLOT_NUM> nums{};
};

// A dish counts as not begun while its full time is still left. With 10 minutes a dish and 25
// left, 25 / 10 gives 2; the dish with 5 minutes to go is under way, and its ingredients are not
// returned. An empty space, or one with less than a dish's time left, gives empty arrays.
Returns ReturnsOf(int32_t space) {
	Returns returns;
	if (!CookingController::IsCookingSpace(space)) return returns;
	const CookingInfo::CookingData batch = Kitchen().GetCookingData(space);
	const auto notBegun = int32_t(batch._finishMinute / float(batch._cookingBaseTime));
	for (int32_t slot = 0; slot < SLOT_NUM && notBegun > 0; slot++) {
		// The batch holds only the entry and the stars for each slot, so the item in its grade is
		// looked up again from the recipe.
		const Ingredient used = Ingredient::Of(batch._cookingParam, slot, batch._ingredientsIdx[slot]);
		returns.items[slot] = CookingController::GetItemIdByQuality(used.item, batch._ingredientsQuality[slot]);
		returns.nums[slot] = notBegun * used.num;
	}
	return returns;
}

}

int32_t CookingController::SpaceCount() {
	const MYHOMELEVEL::Defs kitchen = GimmickManager::CalcMyKitchenId();
	return TableAccessor::MyHomeLevel()->Item(kitchen).Level[GimmickManager::CalcMyHomeLevel(kitchen)].param0;
}

// Goes through all spaces that the data has room for, not just SpaceCount of them. It takes a
// plain function pointer, so a lambda passed here can't capture.
bool CookingController::AnySpace(bool (*holds)(int32_t)) {
	for (int32_t space = 0; space < CookingInfo::COOKING_SPACE_NUM; space++) {
		if (holds(space)) return true;
	}
	return false;
}

bool CookingController::IsCookingSpace(int32_t idx) {
	return Kitchen().GetCookingData(idx)._cookingParam != COOKINGPARAM::None;
}

bool CookingController::IsExistCooked(int32_t spaceId) {
	return IsCookingSpace(spaceId) && FinishedNum(Kitchen().GetCookingData(spaceId)) > 0;
}

// Tests the time of the whole batch, whereas IsExistCooked holds from the first finished dish on.
bool CookingController::IsAllCooked(int32_t spaceId) {
	return IsCookingSpace(spaceId) && Kitchen().GetCookingData(spaceId)._finishMinute <= 0;
}

// The stored quality is the index into the recipe's dishes. Call it for a space that is cooking.
item::ItemId CookingController::DishIn(int32_t spaceId) {
	const CookingInfo::CookingData batch = Kitchen().GetCookingData(spaceId);
	return TableAccessor::CookingParam()->Item(batch._cookingParam).cooking[batch._cookingQuality].item;
}

bool CookingController::ObtainCookedFood(int32_t spaceId) {
	if (!IsExistCooked(spaceId)) return false;
	CookingInfo::CookingData batch = Kitchen().GetCookingData(spaceId);
	// Dish and number are read before SetCookingData, as DishIn looks at the stored batch. With 2
	// of 5 done, 3 stay in the batch and its remaining time is left as it is; with all done, an
	// empty batch takes its place.
	const item::ItemId dish = DishIn(spaceId);
	const int32_t finished = FinishedNum(batch);
	batch._cookingNum -= finished;
	Kitchen().SetCookingData(batch._cookingNum > 0 ? batch : CookingInfo::CookingData(), spaceId);
	item::ItemInfo::AddItemToBagImpl(dish, finished, false, true, false);
	item::Items().AddItemHarvestCount(dish, finished);
	return true;
}

bool CookingController::IsObtainCancelItem(int32_t spaceId) {
	const Returns returns = ReturnsOf(spaceId);
	return item::Items().IsObtainItems(returns.items, returns.nums, item::InventoryType::Itembag);
}

void CookingController::CancelCookingWithObtainItem(int32_t spaceId) {
	const Returns returns = ReturnsOf(spaceId);
	for (int32_t slot = 0; slot < SLOT_NUM; slot++) production::HandOut(returns.items[slot], returns.nums[slot], false);
}

// A quality outside 0 to 3, or a grade that doesn't exist, gives the item as it was passed.
item::ItemId CookingController::GetItemIdByQuality(item::ItemId itemId, int32_t quality) {
	const bool isGrade = quality >= 0 && quality <= 3;
	const item::ItemId grade = isGrade ? item::ItemInfo::GetQualityItemImpl(itemId, quality) : item::NO_ITEM;
	return grade != item::NO_ITEM ? grade : itemId;
}

int32_t CookingController::GetCookingLevel(item::ItemId id) {
	const auto family = TableAccessor::CookingParam()->cooking_item(TableAccessor::ItemParam()->param(id));
	const auto& steps = TableAccessor::CookingItemParam()->Item(family).GrownNumBonus;
	const int32_t cooked = item::Items().GetItemHarvestCount_Encycropedia(id);
	// Counts the steps reached and stops at the first one missed, so their numbers must rise.
	// Three reached give level 2; one or none give 0.
	int32_t reached = 0;
	while (reached < std::ssize(steps) && cooked >= steps[reached].num) reached++;
	return std::max(reached - 1, 0);
}

}
