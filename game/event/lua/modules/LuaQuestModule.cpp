#include "game/event/lua/modules/LuaQuestModule.h"

#include "game/core/state/GameInfo.h"
#include "game/event/lua/LuaBinding.h"
#include "game/items/ItemInfo.h"
#include "game/items/quest/QuestInfo.h"
#include "masterdata/ItemCategoryGroupKeys.h"
#include "masterdata/QuestParam.h"

namespace Kestle::Lua {

namespace {

quest::QuestInfo& Quests() { return GameInfo::Instance()->QuestInfo(); }

}

LUA_MODULE(LuaQuestModule)

void LuaQuestModule::RegisterStaticAndType() {
	using Request = Id<QUESTPARAM>;
	using item::ItemInfo;
	RegisterType("Quest", this)
		.Static("StartQuest",
				[](Request questId) { Quests().SetQuestOrder(quest::QuestOrder::Received_New, questId, true); })
		.Static("FinishQuest", [](Request questId,
								  bool showLog) { Quests().SetQuestOrder(quest::QuestOrder::Finished, questId, true); })
		.Static("IsQuestReceived", [](Request questId) { return Quests().CheckQuestReceived(questId, false); })
		.Static("RefreshInventoryCapacity", [](ITEMCATEGORYGROUP::Defs categoryGroup, ItemInfo::InventoryType type) {
			GameInfo::Instance()->ItemInfo().ChangeCapacity(categoryGroup, type);
		});
	RegisterKeys<ITEMCATEGORYGROUP>("ItemCategoryGroup");
	RegisterStatic<ItemInfo::InventoryType>("InventoryType");
}

} // namespace Kestle::Lua
