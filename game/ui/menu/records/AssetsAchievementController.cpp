/*
 * Shows all achievements as a scrolling list, with the number of earned ones above it. Open sets
 * up the list, adds a holder for each table row and starts a routine that gives the holders their
 * looks through MakeLook. An entry draws itself from its table row and its record, whose NewState
 * decides nearly everything: Lock means not earned, New means earned and not yet selected, Found
 * means earned and seen.
 */
#include "game/ui/menu/records/AssetsAchievementController.h"

#include "engine/canvas/Image.h"
#include "engine/canvas/RectTransform.h"
#include "engine/canvas/ScrollBar.h"
#include "engine/world/Publish.h"
#include "game/core/state/AchievementInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/menu/MainMenuManager.h"
#include "masterdata/MsgId.h"
#include "masterdata/ScrollButtonListParam.h"
#include "masterdata/UIAssetPath.h"

namespace ui {

namespace {

AchievementInfo& Records() { return GameInfo::Instance()->AchievementInfo(); }
Msg::MessageManager& Messages() { return *Msg::MessageManager::Instance(); }
int AchievementCount() { return int(TableAccessor::AchievementParam()->GetSize()); }

// The message takes its values from the shared argument slots of the message manager, so they are
// filled right before the text is fetched.
std::string DateOf(const AchievementInfo::AchievementData& record) {
	Messages().SetArgNum(record.Year, 0);
	Messages().SetArgNum(record.Month, 1);
	Messages().SetArgNum(record.Day, 2);
	Messages().SetArgTime(record.Time, 0);
	return UIUtil::Message(MsgId::ASSETS_ACHIEVEMENT_TIME);
}

}

COMPONENT(AssetsAchievementItem)
void AssetsAchievementItem::Publish(Publisher& item) {
	UIButtonBase::Publish(item);
	item.Required("icon", &AssetsAchievementItem::_icon);
	item.Required("lock", &AssetsAchievementItem::_lockIcon);
	item.Required("title", &AssetsAchievementItem::_title);
	item.Required("text", &AssetsAchievementItem::_context);
	item.Required("date", &AssetsAchievementItem::_date);
	item.Required("new", &AssetsAchievementItem::_newIcon);
}

void AssetsAchievementItem::Initialize(ACHIEVEMENTPARAM::Defs achievement) {
	const ACHIEVEMENTPARAM& row = TableAccessor::AchievementParam()->Item(achievement);
	const AchievementInfo::AchievementData& record = Records().GetAchievementData(achievement);
	const bool isEarned = record.NewState != AchievementInfo::Lock;
	// Secrecy matters just while the achievement is locked. A locked secret one shows UI_UNKNOWN
	// for both title and text; a locked plain one can be read in full, with the lock icon and an
	// empty date.
	const bool isHidden = !isEarned && row.is_secret == 1;
	Init();
	SetId(achievement);
	_icon->Host().SetActive(isEarned);
	if (isEarned) _icon->SetSprite(UIManager::Instance()->GetSprite(row.icon_path));
	_lockIcon->SetActive(!isEarned);
	_title->SetText(isHidden ? UIUtil::Message(MsgId::UI_UNKNOWN) : UIUtil::Message(row.title_mes));
	_context->SetText(isHidden ? UIUtil::Message(MsgId::UI_UNKNOWN) : UIUtil::Message(row.context_mes));
	_date->SetText(isEarned ? DateOf(record) : "");
	_newIcon->SetActive(record.NewState == AchievementInfo::New);
}

void AssetsAchievementItem::Select() {
	UIButtonBase::Select();
	// Only New may turn into Found. Without this test, selecting a locked achievement would mark
	// it Found, and since anything but Lock counts as earned, it would then be shown and counted
	// as such.
	if (Records().GetAchievementData(GetId()).NewState != AchievementInfo::New) return;
	Records().SetAchievementNewState(GetId(), AchievementInfo::Found);
	MainMenuManager::Instance()->AssetsTabUpdate();
	_newIcon->SetActive(false);
}

COMPONENT(AssetsAchievementItemHolder)
void AssetsAchievementItemHolder::SetItem(Ref<AssetsAchievementItem> item) {
	// The holder's id must be set by now, as AddRows does, because the entry takes its achievement
	// from it.
	item->Initialize(ACHIEVEMENTPARAM::Defs(GetId()));
	ItemHolderBase::SetItem(item);
}

COMPONENT(AssetsAchievementController)
void AssetsAchievementController::Publish(Publisher& category) {
	category.Required("row", &AssetsAchievementController::_itemHolder);
	category.Optional("rowsAFrame", &AssetsAchievementController::_scrollAddNum);
	category.Required("content", &AssetsAchievementController::_buttonParent);
	category.Required("cursor", &AssetsAchievementController::_scrollCursor);
	category.Required("dragArea", &AssetsAchievementController::_dragArea);
	category.Required("scrollBar", &AssetsAchievementController::_scrollbar);
	category.Required("rate", &AssetsAchievementController::_rateFraction);
}

// The rows are made anew at each opening and removed in Close, so each Open needs its Close before
// the next.
void AssetsAchievementController::Open() {
	AssetsCategoryControllerBase::Open();
	_scrollButtonList.Initialize(_buttonParent, _scrollCursor, SCROLLBUTTONLISTPARAM::AssetsAchievement);
	_scrollButtonList.SetListener(this);
	_scrollButtonList.SetDragArea(_dragArea);
	_scrollButtonList.SetScrollBar(_scrollbar);
	AddRows();
	ShowRate();
}

void AssetsAchievementController::Close() {
	// Stopped first, since the routine from AddRows would otherwise go on reaching for rows that
	// are being removed.
	StopRoutines();
	_scrollButtonList.RemoveButtonAll(true);
	_scrollButtonList.Release();
	AssetsCategoryControllerBase::Close();
}

void AssetsAchievementController::AddRows() {
	for (int achievement = 0; achievement < AchievementCount(); achievement++) {
		const auto holder = _itemHolder->Host().Copy(&_buttonParent->Host())->Get<AssetsAchievementItemHolder>();
		holder->SetId(achievement);
		_scrollButtonList.AddButton(holder, true);
	}
	_scrollButtonList.ResetScrollPos();
	// Started once all the holders are in, because the routine works through the list and calls
	// MakeLook with a place in it.
	StartRoutine(AnyScrollButtonList::MakeLooks(&_scrollButtonList, _scrollAddNum,
												{this, &AssetsAchievementController::MakeLook}));
	_scrollButtonList.SetCurrent(0);
	_scrollButtonList.ResetCursorPos();
}

void AssetsAchievementController::MakeLook(int row) {
	const auto holder = _scrollButtonList.GetButton(row);
	const auto look = UIManager::Instance()->GetTemplate(UIASSETPATH::AchievementItem);
	holder->SetItem(look->Copy(&holder->Host())->Get<AssetsAchievementItem>());
}

void AssetsAchievementController::ShowRate() {
	int earned = 0;
	for (int achievement = 0; achievement < AchievementCount(); achievement++) {
		// The comparison adds 1 for New and Found alike: with 40 rows, 3 New and 9 Found, the
		// message gets 12 and 40.
		earned += Records().GetAchievementData(achievement).NewState != AchievementInfo::Lock;
	}
	Messages().SetArgNum(earned, 0);
	Messages().SetArgNum(AchievementCount(), 1);
	_rateFraction->SetText(UIUtil::Message(MsgId::UI_FRACTION));
}

void AssetsAchievementController::Changed(ScrollButtonList<AssetsAchievementItemHolder>&) {
	// Nothing outside the list depends on the current row, so a move needs no more than its sound.
	UIUtil::PlaySeUICursorMove();
}

}
