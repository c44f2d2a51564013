#pragma once

#include "game/event/lua/LuaModuleBase.h"

namespace keys::ItemCategory {
enum Defs : int32_t;
}
namespace keys::ItemParam {
enum Defs : int32_t;
}

namespace Kestle::Lua {

// "SelectBar": the carousel from which the player picks something of the bag.
class LuaSelectBarModule : public LuaModuleBase {
public:
	void Setup(keys::ItemCategory::Defs category);
	bool Selected() const;
	bool GetCanceledAndReset();
	// What was picked, as long as the bag holds some of it; else none.
	keys::ItemParam::Defs GetSelectItemId() const;
	keys::ItemParam::Defs GetSelectCategoryItem(keys::ItemCategory::Defs category) const;
	bool ExistItem() const;

	void ShowItem(keys::ItemParam::Defs item);
	bool IsShowingItem() const; // false for the watering can
	void LockShowItemTouch(bool isLock);
	void Hide(bool anim);

	LuaModuleType ModuleType() const override { return LuaModuleType::SelectBar; }
	void RegisterStaticAndType() override;
};

} // namespace Kestle::Lua
