/*
 * Gives event scripts control over requests, volunteer work, village happiness and some rewards.
 * Most bindings are thin calls into the quest state of GameInfo, sorted into three registration
 * helpers. Texts are prepared by writing titles into numbered message arguments before the message
 * is built, so the order of those writes matters. Longer presentations are started without
 * waiting, and the script polls a matching binding to learn when they are over. Finishing a
 * request also runs two callbacks, one that stays installed and one that is used up.
 */
#include "game/event/lua/modules/LuaQuestModule.h"

#include "engine/base/Failure.h"
#include "engine/physics/Rigidbody.h"
#include "game/chara/npc/NpcInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/event/EventManager.h"
#include "game/event/lua/LuaBinding.h"
#include "game/field/PartMapManager.h"
#include "game/items/ItemInfo.h"
#include "game/items/quest/QuestGoods.h"
#include "game/items/quest/QuestInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/hearts/UIHpBar.h"
#include "game/ui/map/WorldMapManager.h"
#include "game/ui/menu/happiness/HappinessViewManager.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "masterdata/EventList_Quest.h"
#include "masterdata/HappinessParam.h"
#include "masterdata/ItemCategoryGroupKeys.h"
#include "masterdata/MsgId.h"
#include "masterdata/MyHomeLevel.h"
#include "masterdata/QuestParam.h"
#include "masterdata/QuestType.h"

namespace Kestle::Lua {

namespace {

using quest::QuestInfo;
using quest::QuestOrder;
using Request = Id<QUESTPARAM>;
using Village = Id<HAPPINESSPARAM>;

QuestInfo& Quests() { return GameInfo::Instance()->QuestInfo(); }
Msg::MessageManager& Messages() { return *Msg::MessageManager::Instance(); }

// The title is in argument 0 before the order changes, so it is already in place while
// SetQuestOrder runs.
void StartQuest(Request questId) {
	Messages().SetArgMessage(quest::TitleOf(questId), 0);
	Quests().SetQuestOrder(QuestOrder::Received_New, questId, true);
}

// Argument 0 gets the title of the request of the same type that is still to do, argument 1 that
// of the new one. Both titles are looked up before either argument is written.
void PreTrackingQuest(Request questId) {
	const std::string titles[] = {quest::TitleOf(Quests().GetSameQuestTypeTodoQuestId(questId)),
								  quest::TitleOf(questId)};
	for (const int slot : {0, 1}) Messages().SetArgMessage(titles[slot], slot);
}

// The request that the running event offers or takes in: its first condition names it.
int32_t GetRunningQuest() {
	return TableAccessor::EventList_Quest()->Item(evet::EventManager::Instance()->RunningEvent()).condition[0].param0;
}

// Village and amount both come from the request's own row, unlike FinishQuest, which credits the
// default village.
void AddHappinessOf(Request questId, bool playEffect) {
	const QUESTPARAM& quest = TableAccessor::QuestParam()->Item(questId);
	Quests().AddHappinessValue(quest.target_culture_param, float(quest.change_value), playEffect);
}

// The first level's flag is always set.
void HappinessLvUp(Village cultureId, int32_t idx) {
	// Flags are cumulative: with idx 2, levels 0 to 2 are set and the higher ones are cleared, so
	// the call can also lower a village. A negative idx leaves just level 0 set. Levels without a
	// flag are passed over.
	for (int32_t level = 0; level < quest::HappinessData::LEVELS; level++) {
		const auto flag = TableAccessor::HappinessParam()->Param_flag(cultureId, level);
		if (flag) GameInfo::Instance()->SetEventFlag(flag, level <= std::max(idx, 0));
	}
	// Has to follow the loop, so that the level is updated with the new flags in place.
	Quests().UpdateHappinessLevel(cultureId);
}

void MaxHpExpansionDirection() {
	UIHpBar& bar = UIIngame::Instance()->HpBar();
	// Set before the animation starts, so that IsEndHpExpansionDirection does not report the end
	// too early.
	bar.SetExpansion(true);
	bar.SetActive(true, UIUtil::General);
	bar.ExpansionDirection().Forget();
}

void ShowResultVolunteer() {
	std::string lines;
	for (const quest::QuestId request : Quests().ResolvedQuestIds()) {
		// Argument 0 is used twice. Here it carries one title at a time, and each line is built
		// while its title is still there. After the loop it takes the finished list, which
		// VOLUNTEER_RESULT is then built with.
		Messages().SetArgMessage(quest::TitleOf(request), 0);
		lines += "\n" + UIUtil::Message(MsgId::UI_LIST_LINE);
	}
	Messages().SetArgMessage(lines, 0);
	DialogRequest dialog{.text = UIUtil::Message(MsgId::VOLUNTEER_RESULT), .type = DialogType::OK};
	dialog.defaultButton = DialogButton::OK;
	dialog.title = MsgId::VOLUNTEER_TITLE;
	dialog.enableCancel = false;
	dialog.enableFade = false;
	// Emptying the list is also the signal to the script: IsShowedResultResolvedVolunteer tests
	// just that, so it is true as well when nothing had been resolved.
	dialog.closed = [](DialogButton) { Quests().ResolvedQuestIds().clear(); };
	UIManager::Instance()->OpenCommonDialog(std::move(dialog));
}

// Sets house and animal house to the same level. Only the flag of that exact level is set, not the
// ones below it as with happiness: lv 2 clears 0, 1 and 3. A value outside 0 to 3 clears all four.
void Debug_ChangeMyHomeLv(int32_t lv) {
	for (const auto building : {MYHOMELEVEL::MyHomeLevel, MYHOMELEVEL::MyAnimalHouseLevel}) {
		for (int32_t level = 0; level < 4; level++) {
			const auto flag = TableAccessor::MyHomeLevel()->Level_condition(building, level);
			if (flag) GameInfo::Instance()->SetEventFlag(flag, level == lv);
		}
	}
	// The home is set up again after both buildings have their flags, so it does not see a
	// half-changed state.
	PartMapManager::Instance()->SetupMyHome();
}

void RegisterRequests(auto& module) {
	module.Static("StartQuest", StartQuest)
		.Static("PreTrackingQuest", PreTrackingQuest)
		.Static("GetRunningQuest", GetRunningQuest)
		.Static("GetDescriptionLabel",
				[](Request id) { return std::string(Messages().CastMsgLabel(TableAccessor::QuestParam()->desc(id))); })
		.Static("IsCommonQuest",
				[](Request id) { return TableAccessor::QuestParam()->quest_type(id) == QUESTTYPE::Common; })
		.Static("IsExistRequestItems", QuestInfo::IsExistRequestItems)
		.Static("CanFinishQuest",
				[](Request id) { return Quests().GetQuestStep(id) == quest::QuestData::Step::CanFinish; })
		.Static("IsQuestReceived", [](Request id) { return Quests().CheckQuestReceived(id, false); })
		.Static("SetRequestItemNameNumToSlot", QuestInfo::SetRequestItemNameNumToSlot)
		.Static("SetRewordItemNameNumToSlot", QuestInfo::SetRewordItemNameNumToSlot)
		.Static("HasClearedVolunteer", [] { return Quests().HasClearedVolunteer(); })
		.Static("HasUnResolvedVolunteer", [] { return Quests().HasUnResolvedVolunteer(); })
		.Static("ResolveVolunteers", [] { Quests().ResolveVolunteer(); })
		.Static("ShowResultVolunteer", ShowResultVolunteer)
		.Static("IsShowedResultResolvedVolunteer", [] { return Quests().ResolvedQuestIds().empty(); });
}

// A place in the world or on the screen only leaves the effect out.
void RegisterHappiness(auto& module) {
	// This holds for the Quest variants, which drop the place and pass false. The HappinessPointUp
	// variants hand their place on to AddHappinessValue.
	module
		.Static("HappinessPointUp",
				[](Village id, int32_t point) { Quests().AddHappinessValue(id, float(point), true); })
		.Static("HappinessPointUpWithWorldPosUI",
				[](Village id, int32_t point, Vector3 place) { Quests().AddHappinessValue(id, float(point), place); })
		.Static("HappinessPointUpWithScreenPosUI",
				[](Village id, int32_t point, Vector2 place) { Quests().AddHappinessValue(id, float(point), place); })
		.Static("QuestHappinessPointUp", [](Request id) { AddHappinessOf(id, true); })
		.Static("QuestHappinessPointUpWithWorldPosUI", [](Request id, Vector3) { AddHappinessOf(id, false); })
		.Static("QuestHappinessPointUpScreenPosUI", [](Request id, Vector2) { AddHappinessOf(id, false); })
		.Static("HappinessLvUpCommon", [] { Quests().UpdateHappinessLevel(HAPPINESSPARAM::HappinessDefault); })
		.Static("HappinessLvUp", HappinessLvUp)
		.Static("IsHappinessLevelUIBusy", [] { return false; });
}

void RegisterRewards(auto& module) {
	module
		.Static("SetNpcIconInHome",
				[](int32_t iconId, bool isIn) { WorldMapManager::Instance()->SetNpcInMyHome(iconId, isIn); })
		.Static("SetNpcIconInFacility",
				[](int32_t iconId, bool isIn, int32_t facilityIconId) {
					WorldMapManager::Instance()->SetNpcInFacility(iconId, isIn, facilityIconId);
				})
		.Static("MaxHpExpansionDirection", MaxHpExpansionDirection)
		.Static("IsEndHpExpansionDirection", [] { return !UIIngame::Instance()->HpBar().IsExpansion(); })
		.Static("RefreshInventoryCapacity",
				[](ITEMCATEGORYGROUP::Defs categoryGroup, item::InventoryType type) {
					GameInfo::Instance()->ItemInfo().ChangeCapacity(categoryGroup, type);
				})
		.Static("Debug_ChangeMyHomeLv", Debug_ChangeMyHomeLv);
}

}

LUA_MODULE(LuaQuestModule)

void LuaQuestModule::RegisterStaticAndType() {
	auto module = RegisterType("Quest", this);
	// The two lambdas hold this module, so it must outlive the script's binding.
	module.Function("FinishQuest", &LuaQuestModule::FinishQuest)
		.Static("PlayHappinessLevelUpAnim", [this] { PlayHappinessLevelUpAnim().Forget(); })
		.Static("IsEndHappinessAnim", [this] { return _isEndHappinessAnim; });
	RegisterRequests(module);
	RegisterHappiness(module);
	RegisterRewards(module);
	// Scripts need these names for the arguments of RefreshInventoryCapacity.
	RegisterKeys<ITEMCATEGORYGROUP>("ItemCategoryGroup");
	RegisterStatic<item::InventoryType>("InventoryType");
}

// An everyday request's happiness comes with its hand-over.
void LuaQuestModule::FinishQuest(Id<QUESTPARAM> questId, bool) {
	// The second parameter is ignored. The order is marked finished before the callbacks run, so
	// they already see the request as done.
	const QUESTPARAM& quest = TableAccessor::QuestParam()->Item(questId);
	Quests().SetQuestOrder(QuestOrder::Finished, questId, true);
	// A target_npc below 1 stands for no villager, so no favour is added.
	if (quest.target_npc >= 1)
		GameInfo::Instance()->NpcInfo().AddFavorability(quest.target_npc, quest.change_favorability);
	if (OnQuestFinish) OnQuestFinish();
	if (quest.quest_type != QUESTTYPE::Common)
		Quests().AddHappinessValue(HAPPINESSPARAM::HappinessDefault, float(quest.change_value), true);
	// The callback is taken out of the member before it runs. A hand-over that itself calls
	// FinishQuest is therefore not repeated, and a new one that it installs is not wiped.
	if (const auto handOver = std::exchange(OnQuestFinishDeliver, nullptr)) handOver();
}

Task<> LuaQuestModule::PlayHappinessLevelUpAnim() {
	constexpr float FADE_SECONDS = 0.2f;
	const Ref<Rigidbody> body = PlayerManager::Instance()->Player()->Host().Get<Rigidbody>();
	// Runs however the coroutine is left, so the player is not stuck and a waiting script is
	// released even if a step throws. The body is tested because the player may be gone by then.
	// It ends up non-kinematic whatever it was before.
	const Finally ended([this, body] {
		if (body) body->SetKinematic(false);
		_isEndHappinessAnim = true;
	});
	// Cleared before the first wait, so a script that polls right after starting does not read the
	// end of an earlier run.
	_isEndHappinessAnim = false;
	body->SetKinematic(true);
	co_await AlwaysOnDisplayUIContainer::FadeManager().PlayBlackFadeSimple(FADE_SECONDS, FadeType::Out);
	// The view is awaited between the two fades of 0.2 seconds, so the second begins only when
	// Show has finished.
	co_await ui::HappinessViewManager::Instance()->Show(ui::HappinessViewManager::PlayLevelUpHappinessAnim);
	co_await AlwaysOnDisplayUIContainer::FadeManager().PlayBlackFadeSimple(FADE_SECONDS, FadeType::In);
}

} // namespace Kestle::Lua
