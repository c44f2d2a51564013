/*
 * Keeps the countdown of the batches on the stoves and saves them together with the recipes' new
 * flags. TimeElapsed only lowers the minutes left; how many dishes are done isn't stored but
 * follows from them. Loading checks each batch against its recipe.
 */
#include "game/production/CookingInfo.h"

#include "game/items/ItemInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/production/ProductionUtil.h"
#include "masterdata/CookingParam.h"

#include <algorithm>

namespace cooking {

namespace {

void BatchFields(SaveFields& fields, CookingInfo::CookingData& batch) {
	constexpr int32_t MOST_STARS = 3;
	// The recipe goes first, because the limits of the other fields depend on it.
	fields.Row(batch._cookingParam, TableAccessor::CookingParam());
	const COOKINGPARAM& recipe = TableAccessor::CookingParam()->Item(batch._cookingParam);
	// A batch with a recipe needs at least one dish and one minute; an empty space may hold zeros.
	const int32_t least = batch._cookingParam != COOKINGPARAM::None ? 1 : 0;
	fields.Int(batch._cookingQuality, 0, MOST_STARS);
	fields.Int(batch._cookingNum, least, production::ORDER_MAX);
	// With this limit, dishes times minutes can't overflow an int32_t in the check below.
	fields.Int(batch._cookingBaseTime, least, INT_MAX / production::ORDER_MAX);
	fields.Float(batch._finishMinute);
	fields.Require(batch._finishMinute >= 0 &&
				   batch._finishMinute <= float(batch._cookingNum * batch._cookingBaseTime));
	const int32_t entries[] = {recipe.ingredients_1.size(), recipe.ingredients_2.size(), recipe.ingredients_3.size()};
	for (int32_t slot = 0; slot < CookingInfo::COOKING_INGREDIENT_NUM; slot++) {
		fields.Int(batch._ingredientsIdx[slot], 0, entries[slot] - 1);
		fields.Int(batch._ingredientsQuality[slot], 0, item::ItemInfo::GIANT_QUALITY);
	}
}

}

void CookingInfo::Initialize() {
	_cookingDatas.fill({});
	_cookingNew.fill(true);
}

void CookingInfo::TimeElapsed(float elapsed) {
	// Written as a negation so that NaN is turned away too.
	if (!(elapsed > 0)) return;
	for (CookingData& batch : _cookingDatas) batch._finishMinute = std::max(batch._finishMinute - elapsed, 0.0f);
}

void CookingInfo::Fields(SaveFields& fields) {
	fields.Version(S_VERSION);
	for (CookingData& batch : _cookingDatas) BatchFields(fields, batch);
	for (bool& isNew : _cookingNew) fields.Bool(isNew);
}

}
