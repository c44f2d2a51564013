/*
 * Runs the bag screen from the wish to open it until it has closed. Open fills the tabs and the
 * list for the type asked for, and the window then calls OnOpened, which leads to the list or to
 * the show of new slots. _type decides on filter, buttons and prompts, while _cursorType decides
 * which part gets the pad's input. Whatever changes the slot, the state or the cursor ends in
 * ShowPointedItem or ChangeDeviceUI, which bring the screen in line. BeginClosing starts the way
 * out, and the window's Closed callback runs Close, which gives the game back.
 */
#include "game/items/ui/ItemBagMenuManager.h"

#include "engine/canvas/Canvas.h"
#include "engine/input/InputActions.h"
#include "engine/world/Publish.h"
#include "game/barn/AnimalHouseInfo.h"
#include "game/chara/BuffController.h"
#include "game/contests/TournamentManager.h"
#include "game/contests/judging/EvaluationTournament.h"
#include "game/core/state/GameInfo.h"
#include "game/event/EventManager.h"
#include "game/field/PartMapManager.h"
#include "game/field/grass/GrassCutActionController.h"
#include "game/items/ItemInfo.h"
#include "game/items/ui/ItemBagItemDetail.h"
#include "game/items/ui/ItemBagTabs.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/HandItemController.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"
#include "game/player/PlayerManager.h"
#include "game/services/effect/EffectManager.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/hearts/UIHpBar.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "game/ui/overlay/LoadingScreen.h"
#include "game/ui/tween/BTweenGroup.h"
#include "game/ui/widget/OperateGuideIcon.h"
#include "masterdata/EffectFile.h"
#include "masterdata/EvaluationTournamentTheme.h"
#include "masterdata/FountainParam.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/ItemCategoryGroup.h"
#include "masterdata/ItemIntakeParam.h"
#include "masterdata/ItemKindParam.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MENUOPENSTATETYPE.h"
#include "masterdata/OperateGuideGroup.h"
#include "masterdata/ScrollButtonListParam.h"
#include "masterdata/SoundFile.h"
#include "masterdata/UIParam.h"

using item::ItemInfo;
using item::Items;
using tournament::EvaluationTournament;

// Needs a running tournament manager with a judging contest, as neither pointer is checked. The
// calls here are made for the Evaluation type.
EvaluationTournament& Judging() { return *tournament::TournamentManager::Instance()->EvaluationTournament(); }

namespace {

// These reasons only put a wish off: OpenWhenAsked returns before it clears the flag set by
// OpenFromButton.
bool IsFieldBusy() {
	return evet::EventManager::Instance()->EventIsRunning() || GrassCutActionController::Instance()->InFieldCut ||
		   AlwaysOnDisplayUIContainer::LoadingScreen().IsOpen() || PartMapManager::Instance()->IsRunning();
}

// A no from here drops the wish, unlike one from IsFieldBusy. The HUD is tested first because the
// next conditions use it.
bool MayPlayerOpenBag() {
	const auto hud = UIIngame::Instance();
	return hud && hud->IsActiveFieldBtns() && !hud->ItemBagDisable().Host().IsActiveSelf() &&
		   !UIUtil::IsShowingMenu() && !UIUtil::IsDisableMenu(MENUOPENSTATETYPE::ItemBagOpen) &&
		   !evet::EventManager::Instance()->HasNextEvent() && !AlwaysOnDisplayUIContainer::FadeManager().IsBlackout() &&
		   !AlwaysOnDisplayUIContainer::WipeManager().EnableWipe();
}

// True if the item's category is one of those listed. Each instance, such as the one for Flower
// and Crop, is a plain function that can serve as the view's filter.
template <ITEMCATEGORY::Defs... categories>
bool IsOf(item::ItemId id) {
	return ((TableAccessor::ItemParam()->category(id) == categories) || ...);
}

// Eats an item. True if it has restored stamina.
bool Consume(item::ItemId food) {
	const ITEMPARAM& row = TableAccessor::ItemParam()->Item(food);
	const ITEMINTAKEPARAM& intake = TableAccessor::ItemIntakeParam()->Item(row.IntakeParam);
	GameInfo& game = *GameInfo::Instance();
	game.PlayerInfo().SetHp(game.PlayerInfo().Hp() + intake.recoveryValue);
	// Types 1 to 3 choose one of three sounds in a row, so type 2 plays the one after SE_031.
	// Other types are silent.
	if (const int32_t sound = TableAccessor::ItemKindParam()->play_se_type(row.kind); sound >= 1 && sound <= 3) {
		SoundManager::Instance()->PlaySe(SOUNDFILE::SE_031 + sound - 1);
	}
	const auto player = PlayerManager::Instance()->Player();
	// Buffs and times belong together by index, so a zero buff is skipped but keeps its place. A
	// missing time counts as 0 and leaves just the bonus from the animal houses: 60 with a bonus
	// of 30 lasts 90, a missing one 30. Without a player the stamina is still restored, but no
	// buff is added.
	for (int32_t i = 0; player && i < intake.buffs.size(); i++) {
		const int32_t time = i < intake.buffTimes.size() ? intake.buffTimes[i] : 0;
		if (intake.buffs[i])
			player->BuffCtrl().AddBuff(intake.buffs[i], float(time + game.AnimalHosueInfo().GetFoodBuffTime()), false);
	}
	return intake.recoveryValue > 0;
}

}

COMPONENT(ItemBagMenuManager)
void ItemBagMenuManager::Publish(Publisher& menu) {
	menu.Required("root", &ItemBagMenuManager::_objectRoot);
	menu.Required("tweens", &ItemBagMenuManager::_BTweenGroup);
	menu.Required("view", &ItemBagMenuManager::_bagView);
	menu.Required("tabs", &ItemBagMenuManager::_tabs);
	menu.Required("detail", &ItemBagMenuManager::_itemDetail);
	menu.Required("money", &ItemBagMenuManager::_moneyText);
	menu.Required("hearts", &ItemBagMenuManager::_hpbar);
	menu.Required("move", &ItemBagMenuManager::_switchListMoveButton);
	menu.Required("close", &ItemBagMenuManager::_closeButton);
	menu.Required("eat", &ItemBagMenuManager::_eatButton);
	menu.Required("hand", &ItemBagMenuManager::_handButton);
	menu.Required("submit", &ItemBagMenuManager::_submitButton);
	menu.Required("more", &ItemBagMenuManager::_detailButton);
}

void ItemBagMenuManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::Normal, UpdatePriority::InValid, UpdatePriority::InValid);
}

void ItemBagMenuManager::SetUpdateType() { SetValidUpdateType(ValidUpdateType::Event | ValidUpdateType::OpenMenu); }

void ItemBagMenuManager::OnCreate() {
	SingletonBehaviour::OnCreate();
	_window.Initialize(*_objectRoot, _BTweenGroup);
	_window.Opened = {this, &ItemBagMenuManager::OnOpened};
	_window.Closed = {this, &ItemBagMenuManager::Close};
	_bagView->Initialize(*this, SCROLLBUTTONLISTPARAM::BagItemList);
	_itemDetail->Init();
	_tabs->Initialize();
	_tabs->OnChanged = {this, &ItemBagMenuManager::OnChangeCategory};
	_tabs->OnDecidedByPad = [this] { ChangeCursor(CursorType::ScrollList); };
	_tabs->OnSorted = [this] {
		UIUtil::PlaySeUICursorMove();
		ReView();
	};
	_switchListMoveButton->Init([this](int) { SwitchList(); });
	_closeButton->Init([this](int) { OnClickBack(); });
	_eatButton->Init([this](int) { Eat(); });
	_handButton->Init([this](int) { Hand(); });
	_submitButton->Init([this](int) { Submit(); });
	_detailButton->Init([this](int) { Detail(); });
	_playerOpenItemBagAction =
		InputSystemManager::Instance()->GetActionMap(InputSystemManager::ActionSetId::Player)->Find("OpenItemBag");
}

void ItemBagMenuManager::ExternalUpdate(float) {
	if (!_isOpen) return OpenWhenAsked();
	// During Expansion no input is read, as PlayExpansion closes the bag by itself. The list and
	// the hearts are still updated.
	if (_window.Update() && !_window.Is(State::Expansion)) UserInputs();
	_bagView->UpdateList();
	_hpbar->ExternalUpdate();
}

// A wish that comes while the field is busy waits for it.
void ItemBagMenuManager::OpenWhenAsked() {
	const bool isPressed = _playerOpenItemBagAction->WasPressedThisFrame();
	// A key press counts only in the frame in which it happens, so one made while the field is
	// busy is lost. The flag stays set.
	if ((!isPressed && !_isReleaseButtonInthisFrame) || IsFieldBusy()) return;
	// The flag is cleared here whether or not the bag then opens. A wish from the flag also skips
	// CanOpenMenu, which is asked only for a key press.
	const bool isAsked = std::exchange(_isReleaseButtonInthisFrame, false) || UIUtil::CanOpenMenu();
	if (isAsked && MayPlayerOpenBag()) Open(ItemBagType::Normal);
}

void ItemBagMenuManager::Open(ItemBagType type) {
	if (_isOpen) return;
	const auto opening = _window.Begin();
	// Set before anything below, since IsFiltered and ShowFirstGroup depend on it.
	_type = type;
	TakeGame();
	_moneyText->SetText(item::MoneyText(Items().GetMoney()));
	_hpbar->Initialize();
	_hpbar->OverrideSorting(true);
	_switchListMoveButton->SetInitActive(false);
	_switchListMoveButton->SetSceneObjActive(!IsFiltered());
	_cursorType = IsFiltered() ? CursorType::ScrollList : CursorType::CategoryList;
	ShowFirstGroup();
	// Touch stays off while the window comes in. ChangeState turns it on once the list is entered.
	SetActiveTouch(false);
	_isOpen = true;
	StartRoutine(Appear());
}

// Close starts the mine clock again, so each way out of the bag has to end there.
void ItemBagMenuManager::TakeGame() {
	item::TakeField(_window.Hold(), UIPauseUtil::PauseType::ItemStrage);
	tournament::TournamentManager::Instance()->StopMineClock(true);
}

void ItemBagMenuManager::ShowFirstGroup() {
	std::vector<item::CategoryGroup> groups;
	// Cleared first, or a filter from an earlier opening would still hide items in a normal bag.
	_bagView->Filter = nullptr;
	if (_type == ItemBagType::Evaluation) {
		// The length of the judging list is the index of the theme now asked for: with two entries
		// it is Theme(2). The filter copies the number and so keeps to this theme. The tab shown
		// is the group of the theme's first item.
		const int slot = Judging().GetEvaluationListCount();
		groups = {ItemInfo::GetCategoryGroupByItemID(EvaluationTournament::Theme(slot).item[0])};
		_bagView->Filter = [slot](item::ItemId id) {
			return EvaluationTournament::CheckEvaluationItem(id, slot) && Judging().IsItemLeft(id);
		};
	} else if (_type == ItemBagType::Change) {
		groups = {ITEMCATEGORYGROUP::Foods, ITEMCATEGORYGROUP::Materials};
		_bagView->Filter = IsOf<ITEMCATEGORY::Flower, ITEMCATEGORY::Crop>;
	} else if (_type == ItemBagType::Increase) {
		groups = {ITEMCATEGORYGROUP::Items};
		_bagView->Filter = IsOf<ITEMCATEGORY::Seed>;
	}
	const bool isExpansion = _type == ItemBagType::Expansion;
	// Expansion starts on the tab that was open when the bag was last closed unfiltered. The other
	// types start on the first.
	_tabs->Reset(groups, isExpansion ? _categoryIndex : 0);
	if (isExpansion && _tabs->CurrentGroup() == ITEMCATEGORYGROUP::Importants)
		_tabs->Reset(); // a group that can't be expanded
	// Every tab begins at slot 0 again. The array has room for four tabs, so a tab index must stay
	// below 4.
	_categoryIdxMemory = {};
	_shownTab = _tabs->CurrentIndex();
	_bagView->ViewByCategoryGroup(_tabs->CurrentGroup());
	if (isExpansion) {
		_bagView->SetBottomPosScrollView();
		// The new slots are hidden before the window appears, so that StartExpansionTween can make
		// them pop up later.
		_bagView->HideExpansion(TableAccessor::FountainParam()->bag_expansion(0));
	}
	ShowPointedItem();
}

Task<> ItemBagMenuManager::Appear() {
	// The contents are already filled in, so they are kept invisible until the backdrop is ready.
	_objectRoot->Get<CanvasGroup>()->SetAlpha(0);
	co_await item::WaitForBackdrop();
	UIUtil::PlaySeUIWindowOpen();
	_window.In();
}

void ItemBagMenuManager::OnOpened() {
	_window.Hold().FollowDevice([this](auto, auto) { ChangeDeviceUI(); });
	if (_type != ItemBagType::Expansion) return ChangeState(State::List);
	_window.Enter(State::Expansion);
	StartRoutine(PlayExpansion());
}

Task<> ItemBagMenuManager::PlayExpansion() {
	const FOUNTAINPARAM& timing = TableAccessor::FountainParam()->Item(0);
	// The rows must be loaded before they can be animated. The waits use unscaled time, so a
	// paused game doesn't hold them up.
	co_await Until([this] { return _bagView->IsExpansionItemLoaded(); });
	co_await UnscaledSeconds(timing.bag_expansion_time_before);
	SoundManager::Instance()->PlaySe(SOUNDFILE::SE_144);
	_bagView->StartExpansionTween();
	co_await UnscaledSeconds(timing.bag_expansion_time_after);
	BeginClosing();
}

void ItemBagMenuManager::OnClickBack() {
	UIUtil::PlaySeUICancel();
	// Tells the contest that nothing was chosen. Submit closes the bag without setting this.
	if (_type == ItemBagType::Evaluation) Judging().IsCancel = true;
	BeginClosing();
}

void ItemBagMenuManager::BeginClosing() {
	_itemDetail->HideDetail();
	// Nothing can be tapped any more while the window goes out.
	SetActiveTouch(false);
	_window.Out();
}

void ItemBagMenuManager::Close() {
	// Must come before _type is reset, which IsFiltered reads. The index from a filtered bag is
	// not kept, because it counts only the tabs shown for that filter.
	if (!IsFiltered()) _categoryIndex = _tabs->CurrentIndex();
	_isOpen = false;
	// A wish made while the bag was open is dropped, or the bag would open again at once.
	_isReleaseButtonInthisFrame = false;
	_type = ItemBagType::Normal;
	_bagView->Close();
	_itemDetail->ResetView();
	_hpbar->ViewRecoveryHeart(0);
	_hpbar->OverrideSorting(false);
	tournament::TournamentManager::Instance()->StopMineClock(false);
	const auto player = PlayerManager::Instance()->Player();
	// The effect of a meal waits until the bag has closed. The flag is cleared even without a
	// player, so it can't carry over to the next closing.
	if (std::exchange(_recover, false) && player)
		EffectManager::Instance()->PlayEffect(EFFECTFILE::EF_RECOVERY_01, player);
}

// Whoever is asked for something looks through the groups, and finds each as it was.
void ItemBagMenuManager::OnChangeCategory() {
	// _shownTab and the view still belong to the old tab here, so this must come first. Leaving
	// tab 0 at slot 7 stores 7 under 0, and a filtered bag points at slot 7 again on return. An
	// unfiltered bag shows the new group without using the memory.
	_categoryIdxMemory[_shownTab] = _bagView->CurrentIndex();
	_shownTab = _tabs->CurrentIndex();
	if (IsFiltered()) {
		_bagView->ReViewWithKeepSelectedIdx(_tabs->CurrentGroup(), _categoryIdxMemory[_shownTab]);
	} else {
		_bagView->ViewByCategoryGroup(_tabs->CurrentGroup());
	}
	_cursorType = CursorType::CategoryList;
	ChangeState(State::List);
}

// Needed after each change to the bag's contents. The details come last, since the same index may
// now hold another item or none.
void ItemBagMenuManager::ReView() {
	_tabs->Refresh();
	_bagView->ReViewWithKeepIdx(_tabs->CurrentGroup());
	ShowPointedItem();
}

void ItemBagMenuManager::ShowPointedItem() {
	const auto slot = _bagView->CurrentItem();
	// There may be no slot at all, for instance when a filter lets nothing through. That is
	// treated like an empty slot and clears the details.
	const item::ItemId id = slot ? slot->ItemID() : item::NO_ITEM;
	_itemDetail->ViewItemDetail(id);
	_hpbar->ViewRecoveryHeart(ItemInfo::GetRecoveryValue(id));

	const bool isItem = id != item::NO_ITEM;
	const bool isOwnChoice = isItem && _type == ItemBagType::Normal;
	// The list is built anew for each item, and the order of the offers is the order in which the
	// pad steps through them. A food gets eating at 0 and the hand at 1, a material only the hand
	// at 0, and an item of the Importants group nothing.
	_actionList.clear();
	const auto offer = [this](Ref<UIButtonBase> button, bool isOffered) {
		button->SetSceneObjActive(isOffered);
		if (isOffered) _actionList.push_back(button);
	};
	offer(_eatButton, isOwnChoice && _tabs->CurrentGroup() == ITEMCATEGORYGROUP::Foods);
	offer(_handButton, isOwnChoice && _tabs->CurrentGroup() != ITEMCATEGORYGROUP::Importants);
	offer(_submitButton, isItem && _type == ItemBagType::Evaluation);
	_detailButton->SetSceneObjActive(isItem);
	// After the last of a stack is eaten, the chosen action may be gone. The cursor then returns
	// to the list, before ChangeDeviceUI uses the index on the shorter list.
	if (_cursorType == CursorType::ItemAction && _itemActionIdx >= int(_actionList.size()))
		_cursorType = CursorType::ScrollList;
	ChangeDeviceUI();
}

void ItemBagMenuManager::ChangeState(State state) {
	_window.Enter(state);
	// Whichever state is entered, no stack is held at its start.
	_bagView->CancelPickUp(false);
	_switchListMoveButton->SetInitActive(state == State::PickUp);
	SetActiveTouch(true);
	const auto own = state == State::PickUp ? OPERATEGUIDEGROUP::ItemBag_Move : OPERATEGUIDEGROUP::ItemBag;
	// With nothing to choose from, closing is the only prompt left.
	const auto filtered = _bagView->ListCount() ? OPERATEGUIDEGROUP::Default : OPERATEGUIDEGROUP::MainMenu_Close_Only;
	item::ShowPrompts(_window.Hold(), IsFiltered() ? filtered : own);
	ShowPointedItem();
}

void ItemBagMenuManager::SetActiveTouch(bool active) {
	// Eating and taking in hand are locked until an event flag is set, whose id comes from the UI
	// table. Submitting doesn't depend on it.
	const bool mayUse = GameInfo::Instance()->GetEventFlag(TableAccessor::UIParam()->enable_bag_button(0));
	item::SetEnabled(*_eatButton, mayUse);
	item::SetEnabled(*_handButton, mayUse);
	_bagView->SetActiveTap(active);
	_tabs->SetActiveTouch(active);
	_switchListMoveButton->SetActiveTouch(active);
	for (const auto& button : {_closeButton, _eatButton, _handButton, _submitButton, _detailButton})
		button->SetActiveTouch(active);
}

void ItemBagMenuManager::OnChangePointedItem(ItemBagView&, ItemBagListItemHolder&) {
	UIUtil::PlaySeUICursorMove();
	// Without a gamepad, pointing at a slot already picks up or puts down. With one it takes a
	// press, which arrives in OnDecidedPointedItem.
	if (_window.Is(State::PickUp) && !UIUtil::IsOnGamepad()) PickUp();
	_cursorType = CursorType::ScrollList;
	ShowPointedItem();
}

void ItemBagMenuManager::OnDecidedPointedItem(ItemBagView&, ItemBagListItemHolder&) {
	if (_window.Is(State::PickUp)) {
		UIUtil::PlaySeUISubmit();
		PickUp();
	} else if (!_actionList.empty()) {
		UIUtil::PlaySeUISubmit();
		_itemActionIdx = 0;
		ChangeCursor(CursorType::ItemAction);
	}
}

void ItemBagMenuManager::Eat() {
	const ItemBagListItemHolder& slot = *_bagView->CurrentItem();
	_recover = Consume(slot.ItemID());
	// The bag index makes sure that the one item is taken from this very stack, not from another
	// of the same kind. The slot is read before ReView rebuilds the list.
	Items().RemoveHaveItemWithIndex(slot.ItemID(), slot.BagIdx(), 1, ItemInfo::Itembag);
	ReView();
	ChangeState(State::List);
}

// Takes the item in hand. It remains in the bag.
void ItemBagMenuManager::Hand() {
	if (const auto player = PlayerManager::Instance()->Player())
		player->HandItemCtrl().SetHandItem(_bagView->CurrentItem()->ItemID());
	UIUtil::PlaySeUISubmit();
	BeginClosing();
}

void ItemBagMenuManager::Submit() {
	Judging().AddSubmitList(_bagView->CurrentItem()->ItemID());
	UIUtil::PlaySeUISubmit();
	BeginClosing();
}

void ItemBagMenuManager::Detail() { _itemDetail->ToggleDetail(); }

void ItemBagMenuManager::SwitchList() {
	// A filtered bag is there for choosing only and can't be rearranged.
	if (IsFiltered()) return;
	UIUtil::PlaySeUICursorMove();
	// In PickUp a press has to reach the slots, so the cursor leaves the action buttons.
	if (_cursorType == CursorType::ItemAction) _cursorType = CursorType::ScrollList;
	ChangeState(_window.Is(State::PickUp) ? State::List : State::PickUp);
}

// Picks the current stack up, or puts down the one that was: onto its like it merges, with anything else it swaps.
void ItemBagMenuManager::PickUp() {
	const auto from = _bagView->PickedItem();
	const auto to = _bagView->CurrentItem();
	if (!from) {
		// An empty slot can't be picked up, but it can be the target once a stack is held.
		if (!to->IsEmpty()) _bagView->PickUpCurrent();
		return;
	}
	const item::CategoryGroup group = _tabs->CurrentGroup();
	if (!Items().TryMergeItemData(group, from->BagIdx(), to->BagIdx(), ItemInfo::Itembag)) {
		Items().SwitchItemData(group, from->BagIdx(), to->BagIdx(), ItemInfo::Itembag);
	}
	// The state remains PickUp after the move, so tidying up goes on until the player switches
	// back or changes the tab.
	ReView();
}

void ItemBagMenuManager::UserInputs() {
	_itemDetail->UserInputs();
	// At most one branch runs in an update, so the buttons for details, sorting, moving and
	// cancelling go before any movement of the cursor.
	if (UIUtil::IsPressedXAction()) {
		Detail();
	} else if (UIUtil::IsPressedYAction()) {
		_tabs->Sort();
	} else if (UIUtil::GetAction(UIUtil::Actions_LShoulder)->WasPressedThisFrame()) {
		SwitchList();
	} else if (UIUtil::IsPressedCancelAction()) {
		OnCancel();
	} else if (_cursorType == CursorType::ItemAction) {
		UserInputsOfActions();
	} else {
		UserInputsOfCursor();
	}
}

void ItemBagMenuManager::UserInputsOfCursor() {
	if (_cursorType != CursorType::ScrollList) {
		// The flag tells the tabs whether the cursor is on the close button, and is read again
		// after the call to see where it is now.
		bool isOnClose = _cursorType == CursorType::CategoryCancel;
		if (_tabs->UserInputs(*_closeButton, isOnClose))
			ChangeCursor(isOnClose ? CursorType::CategoryCancel : CursorType::CategoryList);
	} else {
		_bagView->UserInput();
	}
}

void ItemBagMenuManager::UserInputsOfActions() {
	bool left, right;
	if (UIUtil::GetNavigationDirectionHorizontal(left, right)) {
		// The two flags count as 0 or 1: from 0, right gives 1 and left gives -1, which is
		// refused. The cursor stops at both ends instead of wrapping round.
		const int next = _itemActionIdx + right - left;
		if (next < 0 || next >= int(_actionList.size())) return;
		_itemActionIdx = next;
		UIUtil::PlaySeUICursorMove();
		ChangeDeviceUI();
	} else if (const auto action = _actionList[_itemActionIdx];
			   UIUtil::IsPressedSubmitAction() && action->IsEnabled()) {
		action->OnConfirmed();
		action->InvokeOnClick();
	}
}

// True if cancelling can go back a step instead of closing. OnCancel and the name of the cancel
// prompt both use it, so they agree. In a filtered bag the list is already the outermost step.
bool ItemBagMenuManager::IsInside() const {
	return _cursorType == CursorType::ItemAction || (_cursorType == CursorType::ScrollList && !IsFiltered());
}

void ItemBagMenuManager::OnCancel() {
	if (!UIUtil::CancelLeadsBack(IsInside())) {
		_closeButton->OnConfirmed();
		return OnClickBack();
	}
	UIUtil::PlaySeUICancel();
	// Goes back one step at a time: from the actions to the list, and from there to the tabs.
	ChangeCursor(_cursorType == CursorType::ItemAction ? CursorType::ScrollList : CursorType::CategoryList);
}

void ItemBagMenuManager::ChangeCursor(CursorType cursor) {
	_cursorType = cursor;
	ChangeDeviceUI();
}

void ItemBagMenuManager::ChangeDeviceUI() {
	// Only a pad can rest on the close button, so with another device the cursor returns to the
	// tabs.
	if (!UIUtil::IsOnGamepad() && _cursorType == CursorType::CategoryCancel) _cursorType = CursorType::CategoryList;
	const bool isPad = UIUtil::IsOnGamepad() && _type != ItemBagType::Expansion;
	const bool isOnAction = isPad && _cursorType == CursorType::ItemAction;
	_tabs->ShowCursor(isPad && _cursorType == CursorType::CategoryList);
	// Without a pad the slot stays marked wherever the cursor is, since its details are on show.
	_bagView->SetActiveCursor(_type != ItemBagType::Expansion && (!isPad || _cursorType == CursorType::ScrollList));
	item::PointAt(*_closeButton, isPad && _cursorType == CursorType::CategoryCancel);
	for (const auto& button : {_eatButton, _handButton, _submitButton}) {
		// The action list may be empty, so it is indexed only when the cursor is on an action.
		item::PointAt(*button, isOnAction && button == _actionList[_itemActionIdx]);
	}
	item::ShowPadButton(*_detailButton, OPERATEGUIDEBUTTONPARAM::X);
	item::ShowPadButton(*_switchListMoveButton, OPERATEGUIDEBUTTONPARAM::L);
	UIUtil::NameCancel(IsInside());
}
