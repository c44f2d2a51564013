#pragma once

#include "game/event/lua/LuaModuleBase.h"

namespace item {
class FieldItemEntity;
}

namespace Kestle::Lua {

// "FieldItem": picks up the find that an event is about. Without one, nothing happens and ids are 0.
class LuaFieldItemModule : public LuaModuleBase {
public:
	void SetUp(Ref<SceneObject> obj);
	int32_t GetItemId() const;
	int32_t GetItemNameId() const;
	bool CheckFirstGet() const; // the player has never found one before

	// Puts it into the bag; false when it didn't fit and was dropped. It lies in the field until Pick.
	bool CheckBag();
	void Pick();

	LuaModuleType ModuleType() const override { return LuaModuleType::FieldItem; }
	void RegisterStaticAndType() override;

private:
	Ref<item::FieldItemEntity> _targetItem;
};

} // namespace Kestle::Lua
