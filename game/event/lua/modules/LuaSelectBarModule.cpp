/*
 * Passes script calls on to the in-game selection bar and checks its picks against the bag. The
 * module keeps no state: the bar holds the selection and the cancel mark, and GameInfo knows what
 * is owned. A script sets the bar up, polls for a pick or a cancel, and then reads the item.
 */
#include "game/event/lua/modules/LuaSelectBarModule.h"

#include "game/core/state/GameInfo.h"
#include "game/event/lua/LuaBinding.h"
#include "game/masterdata/TableAccessor.h"
#include "game/ui/hud/SelectBar.h"
#include "game/ui/hud/UIIngame.h"
#include "masterdata/ItemParam.h"

namespace Kestle::Lua {

namespace {

SelectBar& Bar() { return UIIngame::Instance()->SelectBar(); }

}

LUA_MODULE(LuaSelectBarModule)

void LuaSelectBarModule::RegisterStaticAndType() {
	RegisterType("SelectBar", this)
		.Function("Setup", &LuaSelectBarModule::Setup)
		.Function("Selected", &LuaSelectBarModule::Selected)
		.Function("GetCanceledAndReset", &LuaSelectBarModule::GetCanceledAndReset)
		.Function("GetSelectItemId", &LuaSelectBarModule::GetSelectItemId)
		.Function("GetSelectCategoryItem", &LuaSelectBarModule::GetSelectCategoryItem)
		.Function("ExistItem", &LuaSelectBarModule::ExistItem)
		.Function("ShowItem", &LuaSelectBarModule::ShowItem)
		.Function("IsShowingItem", &LuaSelectBarModule::IsShowingItem)
		.Function("LockShowItemTouch", &LuaSelectBarModule::LockShowItemTouch)
		.Function("Hide", &LuaSelectBarModule::Hide);
}

void LuaSelectBarModule::Setup(ITEMCATEGORY::Defs category) { Bar().Setup(category, {}, ITEMPARAM::None, false); }
bool LuaSelectBarModule::Selected() const { return Bar().Selected(); }

bool LuaSelectBarModule::GetCanceledAndReset() {
	// Read before the reset, so one cancel is reported once and the next poll starts afresh.
	const bool isCanceled = Bar().Canceled();
	Bar().ResetCancel();
	return isCanceled;
}

bool LuaSelectBarModule::ExistItem() const {
	return GameInfo::Instance()->ItemInfo().GetHaveItem(Bar().SelectItem()) > 0;
}
ITEMPARAM::Defs LuaSelectBarModule::GetSelectItemId() const {
	// The count is taken anew at each call, so a pick turns into None once the last piece has left
	// the bag.
	return ExistItem() ? Bar().SelectItem() : ITEMPARAM::None;
}

ITEMPARAM::Defs LuaSelectBarModule::GetSelectCategoryItem(ITEMCATEGORY::Defs category) const {
	const ITEMPARAM::Defs item = GetSelectItemId();
	// None is looked up too, so the table must answer for it; the result is None whichever way the
	// comparison goes.
	return TableAccessor::ItemParam()->category(item) == category ? item : ITEMPARAM::None;
}

void LuaSelectBarModule::ShowItem(ITEMPARAM::Defs item) { Bar().ShowItem(item); }
bool LuaSelectBarModule::IsShowingItem() const { return Bar().ShowingItem() && !Bar().ShowingWater(); }
void LuaSelectBarModule::LockShowItemTouch(bool isLock) { Bar().LockShowItemTouch(isLock); }
void LuaSelectBarModule::Hide(bool anim) { Bar().Hide(anim); }

} // namespace Kestle::Lua
