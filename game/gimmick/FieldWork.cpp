/*
 * Gathers the steps that work on the field has in common, as free functions over the game's
 * singletons. The tool check runs through Owns, Tool and CanPay to a single reason, which Refuse
 * turns into a message or an icon. TakePieces and GiveOrDrop turn damage into items for the
 * player. Nothing is stored here: the state lives in the managers and in what the caller passes.
 */
#include "game/gimmick/FieldWork.h"

#include "engine/picture/Particles.h"
#include "game/core/state/GameInfo.h"
#include "game/gimmick/drop/DropIconItemManager.h"
#include "game/items/ItemInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/HpCostController.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/services/effect/EffectManager.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/hud/LogContainer.h"
#include "game/ui/hud/UIIngame.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MsgId.h"
#include "masterdata/PlayerHpCost.h"
#include "masterdata/ToolParam.h"

namespace fieldwork {

using evet::EventUndone;

Ref<chara::Player> ThePlayer() { return PlayerManager::Instance()->Player(); }
item::ItemInfo& Items() { return GameInfo::Instance()->ItemInfo(); }
UIIngame& Hud() { return *UIIngame::Instance(); }

bool IsOfCategory(Id<ITEMPARAM> item, Id<ITEMCATEGORY> category) {
	// Id 0 means no item and is never looked up in the table.
	return item != 0 && TableAccessor::ItemParam()->category(item) == category.Key();
}

bool Owns(Id<ITEMCATEGORY> category) { return Items().IsExistHaveItem(category.Key()); }

const TOOLPARAM& Tool(Id<ITEMCATEGORY> kind) {
	return TableAccessor::ToolParam()->Item(Items().GetToolParamId(kind.Key()));
}

bool CanUseTool(Id<ITEMCATEGORY> kind, int32_t level, EventUndone& undone) {
	// The first obstacle wins: a weak tool is reported as too low even if the strength is missing
	// as well.
	undone = !Owns(kind)                   ? EventUndone::HaveNoTool
			 : Tool(kind).level < level    ? EventUndone::ToolLvLow
			 : !CanPay(Tool(kind).hp_cost) ? EventUndone::HpNotEnough
										   : EventUndone::None;
	return undone == EventUndone::None;
}

void Refuse(Id<ITEMCATEGORY> kind, EventUndone undone) {
	// None shows nothing. For a low level, each kind but the axe gets the hammer's text.
	if (undone == EventUndone::HaveNoTool) PopUp(MsgId::NO_TOOL);
	if (undone == EventUndone::ToolLvLow)
		PopUp(kind.Key() == ITEMCATEGORY::Axe ? MsgId::NOLEVEL_AXE : MsgId::NOLEVEL_HAMMER);
	if (undone == EventUndone::HpNotEnough) ThePlayer()->PlayLowHPIcon();
}

bool CanPay(Id<PLAYERHPCOST> cost) { return ThePlayer() && ThePlayer()->HpCostCtrl().CanApplyHpCost(cost.Key()); }
// Needs a player, so CanPay goes first: it answers false when there is none.
void Pay(Id<PLAYERHPCOST> cost) { ThePlayer()->HpCostCtrl().ApplyHpCost(cost.Key(), false); }

int32_t TakePieces(int32_t& sumDamage, int32_t hpPerPiece) {
	// Without a size for a piece nothing is taken, the damage stays as it is, and the division by
	// zero is avoided.
	if (hpPerPiece == 0) return 0;
	// The exchange stores the rest and returns the old sum: 25 damage at 10 a piece leaves 5 and
	// gives 25 / 10 = 2.
	return std::exchange(sumDamage, sumDamage % hpPerPiece) / hpPerPiece;
}

int32_t GiveOrDrop(Id<ITEMPARAM> item, int32_t count) {
	// Has to be read before the item enters the bag, as it is no longer new afterwards.
	const bool isNew = item::ItemInfo::IsUnacquired(item);
	int32_t overflow = 0;
	if (!Items().AddHaveItem(item, count, overflow))
		DropIconItemManager::Instance()->DropItem(item, overflow, 1, 2.5f, true);
	// Of 5 items with an overflow of 2, 2 are dropped, and 3 are logged and returned. If none
	// fits, no line is logged.
	if (overflow < count) Hud().LogContainer().AddItemLog(item.Key(), count - overflow, isNew);
	return count - overflow;
}

Ref<ParticleSystem> PlayEffect(Id<EFFECTFILE> effect, Vector3 position, Quaternion rotation) {
	return EffectManager::Instance()->PlayEffect(effect, position, rotation);
}

void PlaySe(Id<SOUNDFILE> sound, Vector3 position) { SoundManager::Instance()->PlaySe(sound, position); }

void PopUp(Id<MsgId> text) {
	constexpr int32_t SORT_ORDER = 100;
	UIManager::Instance()->OpenPopUpWindow(text, 1.0f, SORT_ORDER);
}

} // namespace fieldwork
