/*
 * Helpers for what machines make: counting finished products, handing them to the player, and
 * filling in texts. The text functions set the message arguments first, because the message is
 * built from them.
 */
#include "game/production/ProductionUtil.h"

#include "game/gimmick/drop/DropIconItemManager.h"
#include "game/items/ItemInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/hud/LogContainer.h"
#include "game/ui/hud/UIIngame.h"
#include "masterdata/MachineText.h"
#include "masterdata/MsgId.h"

#include <algorithm>
#include <cmath>

namespace production {

int32_t FinishedOf(int32_t num, float minutesLeft, int32_t minutesEach) {
	if (minutesLeft <= 0) return num;
	// A thing in the making counts as unfinished, hence the rounding up: 25 minutes left at 10
	// each are 3 unfinished, so 2 of 5 are done.
	const float unfinished = std::ceil(minutesLeft / float(minutesEach));
	// Compared as floats, so that a huge quotient is never converted to an integer.
	return unfinished >= float(num) ? 0 : num - int32_t(unfinished);
}

void HandOut(item::ItemId item, int32_t num, bool updateRecord) {
	constexpr float NEAREST = 1, FARTHEST = 2.5f; // metres from the player
	if (item == item::NO_ITEM || num < 1) return;
	// Asked before the item is added, since afterwards it may no longer count as new.
	const bool isNew = item::ItemInfo::IsUnacquired(item);
	int32_t overflow;
	item::Items().AddHaveItem(item, num, overflow, item::InventoryType::Itembag, updateRecord);
	if (overflow > 0) DropIconItemManager::Instance()->DropItem(item, overflow, NEAREST, FARTHEST, true);
	// The log names only what went into the bag: of 5 with 2 overflowing, 3. If everything fell to
	// the ground, there is no entry.
	if (const auto hud = UIIngame::Instance(); hud && overflow < num)
		hud->LogContainer().AddItemLog(item, num - overflow, isNew);
}

std::string TimeText(int32_t minutes) {
	Msg::MessageManager::Instance()->SetArgTime(minutes, 0);
	return item::Message(MachineText::MACHINE_DURATION);
}

std::string MultiplyText(int32_t num) {
	Msg::MessageManager::Instance()->SetArgNum(num, 0);
	return item::Message(MsgId::UI_MULTIPLY);
}

void SetAmountArgs(item::ItemId item, int32_t num) {
	Msg::MessageManager& messages = *Msg::MessageManager::Instance();
	messages.SetArgMessage(item::NameOf(item), 0);
	// The number must be set before the pieces text is fetched, which takes it in.
	messages.SetArgNum(num, 0);
	messages.SetArgMessage(item::Message(MsgId::UI_NUM_OF_PIECES), 1);
}

}
