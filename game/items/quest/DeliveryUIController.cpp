/*
 * Runs the hand-in screen as a small state machine. Open fills one choice per entry with goods the
 * player holds, ListSelect lets the player walk the entries and buttons, and NumSelect passes
 * control to the number window, which edits one choice. ChangeState redraws the entries, works out
 * the reward afresh and sets the buttons, so it has to follow a change to the choices. After a Yes
 * in DeliverDialog, copies of request, choices and rank are left with the Lua quest module, whose
 * callback runs DeliverItem. Initialize must come before Open.
 */
#include "game/items/quest/DeliveryUIController.h"

#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/event/lua/LuaManager.h"
#include "game/event/lua/modules/LuaQuestModule.h"
#include "game/items/ItemInfo.h"
#include "game/items/quest/QuestInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/CommonDialogParam.h"
#include "masterdata/CommonQuestParam.h"
#include "masterdata/HappinessParam.h"
#include "masterdata/MsgId.h"
#include "masterdata/QuestParam.h"
#include "masterdata/QuestType.h"

#include <algorithm>

namespace ui {

using quest::ENTRIES;

COMPONENT(DeliveryUIController)
void DeliveryUIController::Publish(Publisher& screen) {
	screen.Required("tweens", &DeliveryUIController::_BTweenGroup);
	screen.Required("client", &DeliveryUIController::_client);
	screen.Required("decide", &DeliveryUIController::_decideButton);
	screen.Required("back", &DeliveryUIController::_backButton);
	screen.Required("requests", &DeliveryUIController::_requests);
	screen.Required("choose", &DeliveryUIController::_openSelectNumButton);
	screen.Required("rewards", &DeliveryUIController::_rewords);
	screen.Required("numbers", &DeliveryUIController::_selectNumWindow);
	screen.Required("stars", &DeliveryUIController::_rewardStarView);
}

void DeliveryUIController::Initialize() {
	_window.Initialize(Host(), _BTweenGroup);
	_window.Opened = [this] { ChangeState(State::ListSelect); };
	for (int i = 0; i < ENTRIES; i++) _openSelectNumButton[i]->Init([this, i](int) { OnClickSelectNum(i); });
	_decideButton->Init([this](int) { OnClickDecide(); });
	_backButton->Init([this](int) { OnClickBack(); });
	_selectNumWindow->Initialize();
}

void DeliveryUIController::Open(Id<QUESTPARAM> questId) {
	const auto opening = _window.Begin();
	const QUESTPARAM& quest = TableAccessor::QuestParam()->Item(questId);
	_questId = questId.Key();
	for (int i = 0; i < ENTRIES; i++) {
		_questRequireSetDatas[i] = QuestRequireSetData(questId, i);
		_rewords[i]->SetReword(questId, i);
	}
	// One star stands for the plain reward, and each threshold other than 0 adds one: thresholds
	// of 10 and 0 give two stars.
	_rewardStarView->SetMaxStar(1 + (quest.threshold_1 != 0) + (quest.threshold_2 != 0));
	// The client's name has to be in slot 0 before DELIVERY_CLIENT is read, as the text is built
	// with it.
	Msg::MessageManager::Instance()->SetArgMessage(item::Message(quest.crient_name), 0);
	_client->SetText(item::Message(MsgId::DELIVERY_CLIENT));
	// During a conversation, the game is paused already.
	if (!UIManager::Instance()->UIPauseUtil()->IsPause())
		_window.Hold().Pause(UIPauseUtil::PauseType::OtherMenu, true, false);
	_window.Hold().TakeInput();
	_window.Hold().FollowDevice([this](auto, auto) { ShowCursor(); });
	UIUtil::PlaySeUIWindowOpen();
	_window.In();
	ChangeState(State::Starting);
}

void DeliveryUIController::OnUpdate() {
	if (!_window.Update()) return;
	if (_window.Is(State::ListSelect)) return UserInputs();
	if (!_window.Is(State::NumSelect)) return;
	_selectNumWindow->ExternalUpdate();
	// Going back to the list through ChangeState also brings counts, reward and stars up to date
	// with what was chosen.
	if (_selectNumWindow->IsClose()) ChangeState(State::ListSelect);
}

void DeliveryUIController::ChangeState(State state) {
	if (state == State::Finishing)
		_window.Out();
	else
		_window.Enter(state);
	_selectNumWindow->Host().SetActive(state == State::NumSelect);
	for (int i = 0; i < ENTRIES; i++) {
		_requests[i]->Show(_questRequireSetDatas[i]);
		_openSelectNumButton[i]->SetActiveTouch(state == State::ListSelect);
	}
	CheckReward();
	for (const auto& button : {_decideButton, _backButton}) button->SetActiveTouch(state == State::ListSelect);
	ShowCursor();
}

// An entry without goods wants 0 and uses 0, so it counts as complete and doesn't hold up the
// hand-over.
bool DeliveryUIController::IsComplete() const {
	return std::ranges::all_of(_questRequireSetDatas, &QuestRequireSetData::IsEnaghItemNum);
}

// Adds up the points of all entries and tries the higher threshold first. With thresholds of 10
// and 20, 15 points give Rank_1, so num[1] is shown with two stars. An incomplete choice or a
// Common request stays at Default, and a threshold of 0 is never reached.
void DeliveryUIController::CheckReward() {
	const QUESTPARAM& quest = TableAccessor::QuestParam()->Item(_questId);
	int32_t points = 0;
	for (const QuestRequireSetData& choice : _questRequireSetDatas) points += choice.GetTotalQualityPoint();
	const auto reaches = [&](int32_t threshold) {
		return IsComplete() && quest.quest_type != QUESTTYPE::Common && threshold != 0 && points >= threshold;
	};
	_rich_rank = reaches(quest.threshold_2)   ? RichRank::Rank_2
				 : reaches(quest.threshold_1) ? RichRank::Rank_1
											  : RichRank::Default;
	for (int i = 0; i < ENTRIES; i++) {
		const quest::Reward reward = quest::RewardOf(_questId, i);
		if (!reward.isPhotoFilter)
			_rewords[i]->SetRewordUp(_rich_rank != RichRank::Default, reward.num[int(_rich_rank)]);
	}
	_rewardStarView->SetActiveStarNum(1 + int(_rich_rank));
	item::SetEnabled(*_decideButton, IsComplete());
}

void DeliveryUIController::UserInputs() {
	bool left, right, up, down;
	UIUtil::GetNavigationDirectionHorizontal(left, right);
	UIUtil::GetNavigationDirectionVertical(up, down);
	const bool submits = UIUtil::IsPressedSubmitAction();
	// The entry after the current one is looked at only when there is one; an empty one ends the
	// list too.
	const bool isLastRow = _selectIndex + 1 == ENTRIES || !_questRequireSetDatas[_selectIndex + 1].BaseItemId;
	if (UIUtil::IsPressedCancelAction() || (submits && _inputMode == InputMode::Back)) {
		OnClickBack();
	} else if (submits) {
		if (_inputMode == InputMode::Submit)
			OnClickDecide();
		else
			OnClickSelectNum(_selectIndex);
	} else if (_inputMode != InputMode::List) {
		// Back lies to the right of the list and the decide button below it, so left or up leads
		// back, to the row that was left.
		if (_inputMode == InputMode::Back ? left : up) MoveCursor(InputMode::List, _selectIndex);
	} else if (down && IsComplete()) {
		// Only a complete choice lets the cursor down here, since the decide button is disabled
		// until then.
		MoveCursor(InputMode::Submit, _selectIndex);
	} else if (right) {
		if (isLastRow)
			MoveCursor(InputMode::Back, _selectIndex);
		else
			MoveCursor(InputMode::List, _selectIndex + 1);
	} else if (left && _selectIndex > 0) {
		MoveCursor(InputMode::List, _selectIndex - 1);
	}
}

void DeliveryUIController::MoveCursor(InputMode mode, int row) {
	UIUtil::PlaySeUICursorMove();
	_inputMode = mode;
	_selectIndex = row;
	ShowCursor();
}

void DeliveryUIController::ShowCursor() {
	const auto isOn = [this](InputMode mode) {
		return UIUtil::IsOnGamepad() && _window.Is(State::ListSelect) && _inputMode == mode;
	};
	for (int i = 0; i < ENTRIES; i++)
		item::PointAt(*_openSelectNumButton[i], isOn(InputMode::List) && i == _selectIndex);
	item::PointAt(*_decideButton, isOn(InputMode::Submit));
	item::PointAt(*_backButton, isOn(InputMode::Back));
}

void DeliveryUIController::OnClickSelectNum(int index) {
	if (!_questRequireSetDatas[index].BaseItemId) return;
	UIUtil::PlaySeUIWindowOpen();
	_selectIndex = index;
	ChangeState(State::NumSelect);
	// The number window keeps a pointer to this element, so the array must not be refilled while
	// it is open.
	_selectNumWindow->Open(_questRequireSetDatas[index]);
}

void DeliveryUIController::OnClickDecide() {
	// The pad gets here without going through the button, so completeness is checked here too.
	if (!IsComplete()) return;
	ChangeState(State::DeliverDialog);
	UIManager::Instance()->OpenCommonDialog(COMMONDIALOGPARAM::Quest_Delivery,
											{this, &DeliveryUIController::OnDeliverDialogFinished});
}

void DeliveryUIController::OnClickBack() {
	UIUtil::PlaySeUICancel();
	ChangeState(State::Finishing);
}

void DeliveryUIController::OnDeliverDialogFinished(DialogButton button) {
	if (button != DialogButton::Yes) return ChangeState(State::ListSelect);
	using namespace Kestle::Lua;
	// The lambda holds copies and no pointer to the screen, so it can still run when the screen is
	// gone. The rank fits these choices because CheckReward ran in the last ChangeState.
	LuaManager::Instance()->GetLuaModule<LuaQuestModule>(LuaModuleType::Quest)->OnQuestFinishDeliver =
		[request = _questId, choices = _questRequireSetDatas, rank = _rich_rank] {
			DeliverItem(request, choices, rank);
		};
	_isDeliveryCompleted = true;
	ChangeState(State::Finishing);
}

void DeliveryUIController::DeliverItem(quest::QuestId questId, const Choices& choices, RichRank rank) {
	for (const QuestRequireSetData& choice : choices) {
		for (std::size_t grade = 0; grade < choice.ItemIds.size(); grade++) {
			if (choice.UseItemNum[grade] > 0) item::Items().RemoveItem(choice.ItemIds[grade], choice.UseItemNum[grade]);
		}
	}
	for (int i = 0; i < ENTRIES; i++) {
		const quest::Reward reward = quest::RewardOf(questId, i);
		// For a photo filter, item is the filter's number and not an item id, so it must not reach
		// the bag.
		if (reward.item == 0 || reward.isPhotoFilter || reward.num[int(rank)] < 1) continue;
		item::ItemInfo::AddItemToBagImpl(reward.item, reward.num[int(rank)], false, true, false);
	}
	quest::QuestInfo& quests = GameInfo::Instance()->QuestInfo();
	// Only a request drawn by lot has such a record; for others the pointer is null and no
	// happiness is added.
	if (const quest::QuestProbabilityData* drawn = quests.GetProbabilityData(questId)) {
		const float happy = TableAccessor::CommonQuestParam()->happy(drawn->CommonQuestId());
		quests.AddHappinessValue(HAPPINESSPARAM::HappinessDefault, happy, true);
	}
}

} // namespace ui
