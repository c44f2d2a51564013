/*
 * Fills the MessageManager's numbered argument slots from table rows, so that a text shown
 * afterwards finds its numbers and names there. Items count their slots from 0. Requests use slot
 * 3 and up for the row's own arguments and keep 0 to 2 for what is asked for. The slots are
 * shared, so each call writes over what an earlier one left in the same places.
 */
#include "game/services/message/MessageUtil.h"

#include "game/core/state/GameInfo.h"
#include "game/items/quest/QuestInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MessageManager.h"
#include "masterdata/CommonQuestParam.h"
#include "masterdata/ItemParam.h"
#include "masterdata/QuestParam.h"

using quest::QuestInfo;

namespace Msg {

namespace {

// Requests leave the first three slots to what is asked for.
constexpr int FIRST_QUEST_SLOT = 3;

// The numbers and texts that a row names, one after another.
template <class Numbers, class Texts>
void Fill(const Numbers& numbers, const Texts& texts, int firstSlot) {
	MessageManager& messages = *MessageManager::Instance();
	// The count of numbers sets the length for both lists, so texts needs at least as many
	// entries.
	for (int i = 0; i < numbers.size(); i++) {
		messages.SetArgNum(numbers[i], firstSlot + i);
		messages.SetArgMessage(int(texts[i]), firstSlot + i);
	}
}

}

void MessageUtil::SetItemDetailArg(uint32_t itemId) {
	const ITEMPARAM& item = TableAccessor::ItemParam()->Item(itemId);
	Fill(item.detail_arg_num, item.detail_arg_mes, 0);
}

void MessageUtil::SetQuestTitleArg(uint32_t questId) {
	QuestInfo::SetRequestItemNameNumToSlot(questId);
	MessageManager& messages = *MessageManager::Instance();
	const QUESTPARAM& quest = TableAccessor::QuestParam()->Item(questId);
	for (int i = 0; i < quest.title_arg_num.size(); i++) {
		// The second number of a title, for example, goes to slot 3 + 1 = 4.
		messages.SetArgNum(quest.title_arg_num[i], FIRST_QUEST_SLOT + i);
		// A title may show a text that was put there before.
		if (quest.title_arg_mes[i]) messages.SetArgMessage(int(quest.title_arg_mes[i]), FIRST_QUEST_SLOT + i);
	}
}

void MessageUtil::SetQuestDetailArg(uint32_t questId) {
	QuestInfo::SetRequestItemNameNumToSlot(questId);
	const QUESTPARAM& quest = TableAccessor::QuestParam()->Item(questId);
	Fill(quest.detail_arg_num, quest.detail_arg_mes, FIRST_QUEST_SLOT);
	// Times of day are counted from 0, without the offset that numbers and texts have.
	for (int i = 0; i < quest.detail_arg_ampm.size(); i++) {
		MessageManager::Instance()->SetArgAMPM(quest.detail_arg_ampm[i], i);
	}
}

void MessageUtil::SetCommonQuestDetailArg(uint32_t questId) {
	const QuestInfo& quests = GameInfo::Instance()->QuestInfo();
	const auto* drawn = quests.GetProbabilityData(questId);
	// Without drawn data for this request the slots keep what they held.
	if (!drawn) return;
	const QUESTPARAM& quest = TableAccessor::QuestParam()->Item(questId);
	Fill(quest.detail_arg_num, quest.detail_arg_mes, FIRST_QUEST_SLOT);

	MessageManager& messages = *MessageManager::Instance();
	const auto& wishes = TableAccessor::CommonQuestParam()->Item(drawn->CommonQuestId()).Request;
	for (int i = 0; i < wishes.size(); i++) {
		messages.SetArgNum(wishes[i].num, i);
		messages.SetArgMessage(int(TableAccessor::ItemParam()->name(uint32_t(wishes[i].item))), i);
	}
	// Has to come after Fill, which puts the row's first number into this same slot. The days left
	// replace that number, and the slot's text stays.
	messages.SetArgNum(quests.GetRemainLimitDay(questId), FIRST_QUEST_SLOT);
}

} // namespace Msg
