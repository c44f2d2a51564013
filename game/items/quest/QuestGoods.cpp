/*
 * Answers what a request wants and what it gives, whichever of two tables holds it. A request with
 * a lottery record takes its entries from the drawn CommonQuestParam row, any other from its own
 * QuestParam row, so callers needn't tell the two apart. Titles are read here too, as is the
 * question whether to follow another request.
 */
#include "game/items/quest/QuestGoods.h"

#include "game/core/state/GameInfo.h"
#include "game/items/ItemInfo.h"
#include "game/items/quest/QuestInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MessageManager.h"
#include "game/services/message/MessageUtil.h"
#include "game/ui/UIManager.h"
#include "masterdata/CommonDialogParam.h"
#include "masterdata/CommonQuestParam.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MsgId.h"
#include "masterdata/QUESTREWORDTYPE.h"
#include "masterdata/QuestParam.h"
#include "masterdata/UIAssetPath.h"

namespace quest {

namespace {

constexpr auto PHOTO_FILTER_ICON = UIASSETPATH::Defs(789);

const COMMONQUESTPARAM* DrawnFor(Id<QUESTPARAM> request) {
	const QuestProbabilityData* lottery = GameInfo::Instance()->QuestInfo().GetProbabilityData(request);
	return lottery ? &TableAccessor::CommonQuestParam()->Item(lottery->CommonQuestId()) : nullptr;
}

}

// Counts the wished quality and better ones. A grade with the same id as the normal one is passed
// over, so goods without grades aren't counted several times: ids 7, 7, 7 count once at quality 0,
// and not at all from quality 1 up.
int32_t Wish::Held() const {
	const auto grades = item::ItemInfo::GetAllQualityItem(item::ItemInfo::GetNormalQualityItem(item));
	int32_t held = 0;
	for (int32_t grade = quality; grade < int32_t(grades.size()); grade++) {
		if (grades[grade] && (grade == 0 || grades[grade] != grades[0]))
			held += item::Items().GetHaveItem(grades[grade]);
	}
	return held;
}

std::string Reward::Name() const {
	if (!isPhotoFilter) return item::NameOf(item);
	Msg::MessageManager::Instance()->SetArgNum(item, 0);
	return item::Message(MsgId::PHOTO_FILTER_NUMBER);
}

int32_t Reward::Icon() const { return isPhotoFilter ? PHOTO_FILTER_ICON : TableAccessor::ItemParam()->iconpath(item); }

Wish WishOf(Id<QUESTPARAM> request, int entry) {
	if (const COMMONQUESTPARAM* drawn = DrawnFor(request)) {
		const auto& wish = drawn->Request[entry];
		// For a drawn request, the wished quality is that of the item itself.
		return {wish.item, wish.num, TableAccessor::ItemParam()->quality(wish.item)};
	}
	const auto& wish = TableAccessor::QuestParam()->Item(request).Request[entry];
	return {wish.item, wish.num, wish.quality};
}

Reward RewardOf(Id<QUESTPARAM> request, int entry) {
	if (const COMMONQUESTPARAM* drawn = DrawnFor(request)) {
		const auto& reward = drawn->Reword[entry];
		// The amount is the same for each rank, so num can be indexed with a rank here too.
		return {reward.item, {reward.num, reward.num, reward.num}};
	}
	const auto& reward = TableAccessor::QuestParam()->Item(request).Reword[entry];
	return {
		reward.item, {reward.num, reward.rich_num_1, reward.rich_num_2}, reward.type == QUESTREWORDTYPE::PhotoFilter};
}

std::string TitleOf(Id<QUESTPARAM> request) {
	// Fills the message slots for the title, so it has to come before the text is read.
	Msg::MessageUtil::SetQuestTitleArg(request);
	return item::Message(TableAccessor::QuestParam()->title(request));
}

void AskToFollowInstead(Id<QUESTPARAM> next, DialogClosed answered) {
	QuestInfo& quests = GameInfo::Instance()->QuestInfo();
	// Reading a title fills the slots of the texts itself, so both are read first.
	const std::string titles[] = {TitleOf(quests.GetTodoQuestId(quests.GetQuestData(next).Type)), TitleOf(next)};
	for (const int slot : {0, 1}) Msg::MessageManager::Instance()->SetArgMessage(titles[slot], slot);
	UIManager::Instance()->OpenCommonDialog(COMMONDIALOGPARAM::Quest_ToDo, [next, answered](DialogButton button) {
		// The new request is set before the caller hears the answer, so answered already finds it
		// followed.
		if (button == DialogButton::Yes) GameInfo::Instance()->QuestInfo().SetTodoQuestId(next);
		if (answered) answered(button);
	});
}

}
