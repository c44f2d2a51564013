#include "game/items/quest/QuestViews.h"

#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/items/quest/QuestInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/items/ui/QualityViews.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageUtil.h"
#include "game/ui/UIManager.h"
#include "game/ui/widget/UIPortrait.h"
#include "masterdata/QuestParam.h"
#include "masterdata/QuestType.h"
#include "masterdata/RequestText.h"
#include "masterdata/UIAssetPath.h"

namespace ui {

namespace {

using quest::QuestOrder;

quest::QuestInfo& Quests() { return GameInfo::Instance()->QuestInfo(); }

}

COMPONENT(QuestDetailItem)
void QuestDetailItem::Publish(Publisher& row) {
	row.Required("icon", &QuestDetailItem::_icon);
	row.Required("name", &QuestDetailItem::_name);
	row.Required("count", &QuestDetailItem::_requestRewordNum);
	row.Required("stars", &QuestDetailItem::_starView);
	row.Optional("check", &QuestDetailItem::_checkMark);
}

bool QuestDetailItem::SetRequest(Id<QUESTPARAM> tableIdx, int idx) {
	const quest::Wish wish = quest::WishOf(tableIdx, idx);
	// Set both ways before the return, so a row that was hidden for one request comes back for the
	// next. The parts of a hidden row keep their old content.
	Host().SetActive(wish.item != item::NO_ITEM);
	if (wish.item == item::NO_ITEM) return false;
	item::ShowIcon(_icon, wish.item);
	_name->SetText(item::NameOf(wish.item));
	_requestRewordNum->SetText(item::FractionText(wish.Held(), wish.num));
	_starView->SetQuality(wish.quality);
	// With 5 held of 3 asked for the mark shows, but not on a finished request, where the present
	// content of the bag no longer matters.
	item::Show(_checkMark, wish.Held() >= wish.num && Quests().GetQuestOrder(tableIdx) != QuestOrder::Finished);
	return true;
}

bool QuestDetailItem::SetReword(Id<QUESTPARAM> tableIdx, int idx) {
	const quest::Reward reward = quest::RewardOf(tableIdx, idx);
	Host().SetActive(reward.item != 0);
	if (reward.item == 0) return false;
	_icon->SetSprite(UIManager::Instance()->GetSprite(reward.Icon()));
	_name->SetText(reward.Name());
	// A photo filter counts as 1, whatever number its reward holds.
	_requestRewordNum->SetText(item::MoneyText(reward.isPhotoFilter ? 1 : reward.num[0]));
	// The same row may have shown something else before, and a reward sets neither stars nor a
	// mark of its own.
	_starView->ResetView();
	item::Show(_checkMark, false);
	return true;
}

COMPONENT(QuestGoodsView)
void QuestGoodsView::Publish(Publisher& view) {
	view.Required("requests", &QuestGoodsView::_requestItem);
	view.Optional("rewards", &QuestGoodsView::_rewordItem);
}

void QuestGoodsView::Show(Id<QUESTPARAM> questId) {
	// Row i shows entry i. Rows without an entry hide themselves, while entries beyond the last
	// row are not shown.
	for (std::size_t i = 0; i < _requestItem.size(); i++) _requestItem[i]->SetRequest(questId, int(i));
	for (std::size_t i = 0; i < _rewordItem.size(); i++) _rewordItem[i]->SetReword(questId, int(i));
}

COMPONENT(QuestDaysView)
void QuestDaysView::Publish(Publisher& view) {
	view.Required("number", &QuestDaysView::_number);
	view.Required("unit", &QuestDaysView::_unit);
}

void QuestDaysView::Show(Id<QUESTPARAM> questId) {
	const int32_t days = Quests().GetRemainLimitDay(questId);
	// A negative number stands for no deadline. Day 0 still shows, and takes the plural like 2
	// does.
	Host().SetActive(days >= 0);
	_number->SetText(std::to_string(days));
	_unit->SetText(item::Message(days == 1 ? RequestText::REQUEST_DAY : RequestText::REQUEST_DAYS));
}

COMPONENT(QuestDetail)
void QuestDetail::Publish(Publisher& detail) {
	detail.Required("client", &QuestDetail::_clientName);
	detail.Required("description", &QuestDetail::_questDesc);
}

// Release() comes here with 0, so the table is asked for row 0 too.
void QuestDetail::UpdateDetails(Id<QUESTPARAM> questId) {
	const QUESTPARAM& quest = TableAccessor::QuestParam()->Item(questId);
	_clientName->SetText(item::Message(quest.crient_name));
	// The arguments must be in place before the description that uses them is fetched below.
	if (quest.quest_type == QUESTTYPE::Common)
		Msg::MessageUtil::SetCommonQuestDetailArg(questId);
	else
		Msg::MessageUtil::SetQuestDetailArg(questId);
	_questDesc->SetText(item::Message(quest.desc));
}

COMPONENT(QuestMenuDetailItem)
void QuestMenuDetailItem::Publish(Publisher& detail) {
	// Publish is static, so the parts of the base are named only if it is called here.
	QuestDetail::Publish(detail);
	detail.Required("goods", &QuestMenuDetailItem::_goods);
	detail.Required("followed", &QuestMenuDetailItem::_todoButtonOn);
	detail.Required("notFollowed", &QuestMenuDetailItem::_todoButtonOff);
}

void QuestMenuDetailItem::UpdateDetails(Id<QUESTPARAM> questId) {
	QuestDetail::UpdateDetails(questId);
	_goods->Show(questId);
	// Only looks up the state. Whoever changes the followed request while this is open has to call
	// SetIsTodo or fill the detail again.
	SetIsTodo(questId != 0 && Quests().IsTodoQuestId(questId));
}

void QuestMenuDetailItem::SetIsTodo(bool isTodo) {
	_todoButtonOn->SetActive(isTodo);
	_todoButtonOff->SetActive(!isTodo);
}

COMPONENT(QuestMenuItem)
void QuestMenuItem::Publish(Publisher& item) {
	UIButtonBase::Publish(item);
	item.Required("title", &QuestMenuItem::_title);
	item.Required("client", &QuestMenuItem::_character);
	item.Optional("check", &QuestMenuItem::_check);
	item.Optional("pin", &QuestMenuItem::_todo);
	item.Optional("new", &QuestMenuItem::_new);
	item.Optional("period", &QuestMenuItem::_period);
}

// Fills the look once. Apart from the pin and the new mark, what it shows stays as it was at this
// moment.
void QuestMenuItem::Initialize(int Id, quest::QuestId questId) {
	Init();
	SetId(Id);
	_questId = questId;
	const QUESTPARAM& quest = TableAccessor::QuestParam()->Item(questId);
	const QuestOrder order = Quests().GetQuestOrder(questId);
	_title->SetText(quest::TitleOf(questId));
	_character->ShowIcon(quest.crient_icon);
	item::Show(_new, order == QuestOrder::VolunteerActiveNew || order == QuestOrder::Received_New);
	// The tick needs a first requested item, so a request that only wants something cleared shows
	// none, even when it can be finished.
	item::Show(_check, quest::WishOf(questId, 0).item != item::NO_ITEM &&
						   Quests().GetQuestStep(questId) == quest::QuestData::Step::CanFinish);
	if (_period) _period->Show(questId);
	// Without a pin there is no subscription either, which is why OnChangedToDoQuest can use _todo
	// unchecked.
	if (!_todo) return;
	// Season requests share the pin of the common ones, just as they share their slot.
	const auto kind = quest.quest_type == QUESTTYPE::Season ? QUESTTYPE::Common : quest.quest_type;
	_todo->SetSprite(UIManager::Instance()->GetSprite(TableAccessor::QuestType()->pin_icon_path(kind)));
	// Sets the pin for the present state, since the event tells only of later changes.
	OnChangedToDoQuest(questId, kind);
	Quests().TodoChangedEvent.Subscribe({this, &QuestMenuItem::OnChangedToDoQuest});
}

// The event may be about another request or slot, so the arguments are ignored and the entry asks
// about its own id. That also turns the pin off when another request takes the place.
void QuestMenuItem::OnChangedToDoQuest(quest::QuestId, quest::QuestType) {
	_todo->Host().SetActive(Quests().IsTodoQuestId(_questId));
}

void QuestMenuItem::DisableNewIcon() { item::Show(_new, false); }

COMPONENT(QuestMenuItemHolder)

void QuestMenuItemHolder::Initialize(int Idx, quest::QuestId questId) {
	SetId(Idx);
	_questId = questId;
}

// The look is filled from the id and index of the holder, so the holder's own Initialize has to
// come first.
void QuestMenuItemHolder::SetItem(Ref<QuestMenuItem> item) {
	item->Initialize(GetId(), _questId);
	ItemHolderBase::SetItem(item);
}

// The template is chosen by the order at this moment. A request finished later keeps its open look
// until the row is made again.
void QuestMenuItemHolder::MakeLook(QuestMenuItem& open, QuestMenuItem& finished) {
	SetItem((IsFinished() ? finished : open).Host().Copy(&Host())->Get<QuestMenuItem>());
}

// Before MakeLook there is no look whose mark could be hidden.
void QuestMenuItemHolder::DisableNewIcon() {
	if (Item()) Item()->DisableNewIcon();
}

bool QuestMenuItemHolder::IsFinished() const { return Quests().GetQuestOrder(_questId) == QuestOrder::Finished; }

} // namespace ui
