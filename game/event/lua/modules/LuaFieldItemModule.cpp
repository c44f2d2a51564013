/*
 * Lets an event script take up one item that lies in the field. SetUp chooses the target and the
 * other calls share it: the script can ask for its id, its name and whether it is new, have
 * CheckBag hand it over, and call Pick. Each of these calls copes with having no target, so a
 * script needn't test for one.
 */
#include "game/event/lua/modules/LuaFieldItemModule.h"

#include "engine/base/Log.h"
#include "game/chara/ActionStateMachine.h"
#include "game/event/lua/LuaBinding.h"
#include "game/gimmick/FieldWork.h"
#include "game/items/ItemInfo.h"
#include "game/items/forage/FieldItemEntity.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/Player.h"
#include "game/services/sound/SoundManager.h"
#include "masterdata/ActionStateId.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/ItemParam.h"
#include "masterdata/SoundFile.h"

namespace Kestle::Lua {

using namespace fieldwork;

namespace {

// A category without a case of its own counts as Field, so a new ITEMCATEGORY lands there until it
// gets one.
item::ItemInfo::HarvestItemType HarvestTypeOf(ITEMPARAM::Defs item) {
	using enum item::ItemInfo::HarvestItemType;
	switch (TableAccessor::ItemParam()->category(item)) {
	case ITEMCATEGORY::Flower:
		return Flower;
	case ITEMCATEGORY::Crop:
		return Crop;
	case ITEMCATEGORY::Fish:
		return Fish;
	case ITEMCATEGORY::Egg:
		return Egg;
	case ITEMCATEGORY::Wood:
		return Wood;
	case ITEMCATEGORY::Ore:
		return Ore;
	case ITEMCATEGORY::Wool:
		return Wool;
	default:
		return Field;
	}
}

}

LUA_MODULE(LuaFieldItemModule)

void LuaFieldItemModule::RegisterStaticAndType() {
	RegisterType("FieldItem", this)
		.Function("SetUp", &LuaFieldItemModule::SetUp)
		.Function("GetItemId", &LuaFieldItemModule::GetItemId)
		.Function("GetItemNameId", &LuaFieldItemModule::GetItemNameId)
		.Function("CheckFirstGet", &LuaFieldItemModule::CheckFirstGet)
		.Function("CheckBag", &LuaFieldItemModule::CheckBag)
		.Function("Pick", &LuaFieldItemModule::Pick);
}

// The target is overwritten even on failure: an object without a FieldItemEntity, or no object,
// also lets go of the item from an earlier SetUp.
void LuaFieldItemModule::SetUp(Ref<SceneObject> obj) {
	_targetItem = obj ? obj->Get<item::FieldItemEntity>() : nullptr;
	if (!_targetItem) Log::Warning("obj did not attached FieldItemEntity!!!");
}

int32_t LuaFieldItemModule::GetItemId() const { return _targetItem ? _targetItem->ItemParamId() : 0; }
int32_t LuaFieldItemModule::GetItemNameId() const {
	return _targetItem ? TableAccessor::ItemParam()->name(GetItemId()) : 0;
}
bool LuaFieldItemModule::CheckFirstGet() const { return _targetItem && !Items().GetItemRecord(GetItemId())._found; }

// Without a target the answer is true, so that a script doesn't take its branch for a dropped
// item. Both harvest counts go up whether or not the item fitted.
bool LuaFieldItemModule::CheckBag() {
	if (!_targetItem) return true;
	const ITEMPARAM::Defs item = _targetItem->ItemParamId();
	Items().AddHarvestDataCount(HarvestTypeOf(item));
	const bool hasFitted = GiveOrDrop(item, 1) > 0;
	Items().AddItemHarvestCount(item, 1);
	if (!hasFitted) return false;

	chara::Player& player = *ThePlayer();
	// A riding player, or one in another blend state, gets just the sound and nothing in the
	// hands.
	if (!player.IsRiding() && player.StateMachine()->BlendState() == ACTIONSTATEID::BlendEmpty)
		player.AttachItem(item, false, true);
	SoundManager::Instance()->PlaySe(item::ItemInfo::GetPlaySe(item));
	return true;
}

void LuaFieldItemModule::Pick() {
	if (_targetItem) _targetItem->PickThis();
}

} // namespace Kestle::Lua
