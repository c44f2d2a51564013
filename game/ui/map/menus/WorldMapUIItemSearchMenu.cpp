/*
 * Lets the player pick items and animals to be lit up on the map. One list offers the targets of
 * the current tab, the other shows the picks in a fixed number of slots, and the cursor is in one
 * of them at a time. Picks live in the saved WorldMapInfo; a decision changes that list and the
 * map icons, and ShowPicks then redraws slots, check marks and detail from it. ChangeState gives
 * the focus to one list, while ExternalUpdate drives input and ends the opening and closing
 * animations.
 */
#include "game/ui/map/menus/WorldMapUIItemSearchMenu.h"

#include "engine/canvas/Image.h"
#include "engine/canvas/RectTransform.h"
#include "engine/input/InputActions.h"
#include "engine/picture/Sprite.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/EnvironmentUtil.h"
#include "game/items/ItemInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/menu/MainMenuManager.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/CharacterID.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/CommonDialogParam.h"
#include "masterdata/DomesticAnimalParam.h"
#include "masterdata/FieldPopItemColonyParam.h"
#include "masterdata/FieldPopItemParam.h"
#include "masterdata/FishParam.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MapIconAnimal.h"
#include "masterdata/MapIconItem.h"
#include "masterdata/ScrollButtonListParam.h"

#include <algorithm>

namespace {

using Category = WorldMapInfo::Category;
using Element = WorldMapInfo::SubmitElement;
using enum WorldMapInfo::ItemOrAnimal;

WorldMapInfo& Saved() { return GameInfo::Instance()->WorldMapInfo(); }

// Seeds and crops share a tab, as do flowers, finds and ore. Items of other categories get none.
Category CategoryOf(Id<ITEMPARAM> item) {
	switch (TableAccessor::ItemParam()->category(item)) {
	case ITEMCATEGORY::Seed:
	case ITEMCATEGORY::Crop:
		return Category::cookle;
	case ITEMCATEGORY::Flower:
	case ITEMCATEGORY::FieldPopItem:
	case ITEMCATEGORY::Ore:
		return Category::collection;
	case ITEMCATEGORY::Fish:
		return Category::fish;
	default:
		return Category::none;
	}
}

// What can be searched for under a tab: the season's finds and the fish, once the player has had them, and wild
// animals.
std::vector<Element> ValidTargets(Category category) {
	std::vector<Element> targets;
	const auto add = [&](Element target) {
		// Several colonies can have the same find, and several fish the same product; the count
		// keeps one button for each target. An ID of 0 means there is nothing to offer.
		if (target.ID != 0 && target.Category == category && std::ranges::count(targets, target) == 0)
			targets.push_back(target);
	};
	const auto addItem = [&](ITEMPARAM::Defs item) {
		if (GameInfo::Instance()->ItemInfo().GetItemRecord(item)._found) add({uint32_t(item), Item, CategoryOf(item)});
	};
	const int season = EnvironmentUtil::GetSeasonIndex(EnvironmentManager::Instance()->Season().Season());
	for (const MAPICONITEM& row : *TableAccessor::MapIconItem()) {
		// Each colony lists its finds by season. With a season index of 2, item_id[2] is looked up
		// and the other seasons' finds are left out. Fish below are not filtered by season.
		const auto find = TableAccessor::FieldPopItemColonyParam()->Item(row.CollectionPointID).item_id[season];
		addItem(TableAccessor::FieldPopItemParam()->item_id(find));
	}
	for (const FISHPARAM& row : *TableAccessor::FishParam()) addItem(row.product[0].item);
	for (const MAPICONANIMAL& row : *TableAccessor::MapIconAnimal()) {
		// The ID of an animal target is the param of its character, which the buttons use as a key
		// of DomesticAnimalParam. No record of an earlier find is needed here.
		const auto character = TableAccessor::CharacterID()->character_param(row.characterID);
		add({uint32_t(TableAccessor::CharacterParam()->param(character)), Animal, Category::animal});
	}
	return targets;
}

}

// A button

COMPONENT(WorldMapUIItemSearchMenuButton)
void WorldMapUIItemSearchMenuButton::Publish(Publisher& button) {
	UIButtonBase::Publish(button);
	button.Required("image", &WorldMapUIItemSearchMenuButton::_onImage);
	button.Optional("checkMark", &WorldMapUIItemSearchMenuButton::_checkMark);
}

// Can be called again with the same target to refresh the check mark, which is worked out from the
// saved picks at that moment.
void WorldMapUIItemSearchMenuButton::Show(const Target& target) {
	_target = target;
	_onImage->Host().SetActive(target.has_value());
	// Needs _target to be set already, since IsSubmit reads it. An empty target clears the mark
	// before the return below.
	if (_checkMark) _checkMark->SetActive(IsSubmit());
	if (!target) return;
	_onImage->SetSprite(UIManager::Instance()->GetSprite(
		target->BranchFlag == Animal ? TableAccessor::DomesticAnimalParam()->icon_path(target->ID)
									 : TableAccessor::ItemParam()->iconpath(target->ID)));
}

// The kind is compared as well as the ID, because items and animals are keys of different tables
// and their numbers may coincide.
bool WorldMapUIItemSearchMenuButton::IsSubmit() const {
	return _target && Saved().ContainsId(_target->ID, _target->BranchFlag);
}

std::string WorldMapUIItemSearchMenuButton::GetText() const {
	if (!_target) return {};
	return UIUtil::Message(_target->BranchFlag == Animal ? TableAccessor::DomesticAnimalParam()->name_msg(_target->ID)
														 : TableAccessor::ItemParam()->name(_target->ID));
}

// The menu's life

COMPONENT(WorldMapUIItemSearchMenu)
void WorldMapUIItemSearchMenu::Publish(Publisher& menu) {
	using Menu = WorldMapUIItemSearchMenu;
	menu.Required("tabs", &Menu::_categoryButtons);
	menu.Required("button", &Menu::_buttonTemplate);
	menu.Required("targets", &Menu::_scrollButtonParent);
	menu.Required("targetCursor", &Menu::_scrollCursor);
	menu.Required("slots", &Menu::_selectedItemParent);
	menu.Required("slotCursor", &Menu::_selectedCursor);
	menu.Required("tweens", &Menu::_uiBTweenGroup);
	menu.Required("stickGuide", &Menu::_categoryStickGuide);
	menu.Required("arrowRight", &Menu::_arrowRight);
	menu.Required("arrowLeft", &Menu::_arrowLeft);
	menu.Required("detailIcon", &Menu::_detailIcon);
	menu.Required("detailText", &Menu::_detailText);
}

void WorldMapUIItemSearchMenu::Initialize(WorldMapManager& manager) {
	_manager = &manager;
	_lTriggerAction = UIUtil::GetAction("LTrigger");
	_rTriggerAction = UIUtil::GetAction("RTrigger");
	_categoryButtonList.Initialize(CategoryButtonList::Mode::Horizontal, CategoryButtonList::ChangeType::RStick,
								   CategoryButtonList::DecideType::Navigation, nullptr, _categoryStickGuide);
	for (const auto& tab : _categoryButtons) {
		tab->Init();
		_categoryButtonList.Add(tab);
	}
	_categoryButtonList.SetListener(this);

	_itemScrollButtonList.Initialize(_scrollButtonParent, _scrollCursor, SCROLLBUTTONLISTPARAM::ItemSearch);
	_itemScrollButtonList.SetListener(this);
	_selectedButtonList.Initialize(_selectedItemParent, _selectedCursor, SCROLLBUTTONLISTPARAM::ItemSearch_SubmitList);
	_selectedButtonList.SetListener(this);
	// The slots are made once and stay for the menu's life; Close and AddButtons remove buttons
	// from the target list alone. Picks are later shown by filling these slots, not by adding
	// buttons.
	for (std::size_t i = 0; i < WorldMapInfo::ITEM_SEARCH_SUBMIT_COUNT_MAX; i++) {
		const auto slot = _buttonTemplate->Copy(&_selectedItemParent->Host())->Get<WorldMapUIItemSearchMenuButton>();
		slot->Init();
		_selectedButtonList.AddButton(slot, false);
	}
	Close();
}

void WorldMapUIItemSearchMenu::OnLoadFinished() {
	// All marks are cleared first, so that the icons end up matching the saved picks and nothing
	// else.
	_manager->DisActivateAllSearchIcon();
	for (const SubmitElement& target : Saved().SearchElementIdList) ShowOnMap(target);
}

void WorldMapUIItemSearchMenu::ShowOnMap(const SubmitElement& target) {
	if (target.BranchFlag == Animal)
		_manager->ActivateAnimalIcon(target.ID);
	else
		_manager->ActivateItemIcon(target.ID, target.Category == Category::cookle);
}

void WorldMapUIItemSearchMenu::Open() {
	if (_state != State::close) return;
	Host().SetActive(true);
	// The tab must be chosen before AddButtons, which reads it to decide what to list.
	_categoryButtonList.SetCurrentIdx(0, true, true);
	_selectedButtonList.SetCurrent(0);
	AddButtons();
	// Neither list has the focus in this state, so both cursors and both arrows stay off until the
	// opening animation has ended.
	ChangeState(State::starting);
	ShowPicks();
	_uiBTweenGroup->PlayAndOthersPause({CommonTweenID::IN, CommonTweenID::WAIT}); // The arrows beckon.
}

void WorldMapUIItemSearchMenu::ExternalUpdate() {
	if (IsOperatableState()) {
		// After a change of tab one update is skipped, and the flag is cleared in the same step.
		// The rebuilt list takes input from the following update on.
		if (std::exchange(_isChangedCategory, false)) return;
		_categoryButtonList.OnUpdate();
		_itemScrollButtonList.OnUpdate();
		_selectedButtonList.OnUpdate();
		return UserInputs();
	}
	if (_uiBTweenGroup->IsPlaying(true)) return;
	// Goes through ChangeState, which puts the cursor in the slots if the first tab has no
	// targets.
	if (_state == State::starting) ChangeState(State::item);
	if (_state != State::closing) return;
	Close();
	_manager->GotoState(WorldMapManagerState::WorldMapCursor);
}

void WorldMapUIItemSearchMenu::StartClose() {
	if (!IsOperatableState()) return;
	// Set directly and not through ChangeState, so the cursor, arrows and detail stay as they are
	// while the menu animates out.
	_state = State::closing;
	_uiBTweenGroup->PlayAndOthersPause(CommonTweenID::OUT);
}

void WorldMapUIItemSearchMenu::Close() {
	_state = State::close;
	_itemScrollButtonList.RemoveButtonAll(true);
	Host().SetActive(false);
}

// The cursor

// An empty list leaves the cursor to the panel.
void WorldMapUIItemSearchMenu::ChangeState(State state) {
	// Only a request for item is redirected. For a tab without targets, item becomes selected, and
	// the focus, arrows and detail below all follow the new value.
	_state = state == State::item && _itemScrollButtonList.GetButtonListCount() == 0 ? State::selected : state;
	// Run for both lists on every change, so the button that loses the focus is unselected as well
	// as the new one selected.
	const auto setFocus = [](List& list, bool hasFocus) {
		list.SetActiveCursor(hasFocus);
		const auto button = list.GetCurrent();
		if (button && hasFocus) button->Select();
		if (button && !hasFocus) button->Unselect();
	};
	setFocus(_itemScrollButtonList, _state == State::item);
	setFocus(_selectedButtonList, _state == State::selected);
	_arrowRight->SetActive(_state == State::item);
	_arrowLeft->SetActive(_state == State::selected);
	UpdateDetail();
}

void WorldMapUIItemSearchMenu::UserInputs() {
	List& list = _state == State::item ? _itemScrollButtonList : _selectedButtonList;
	// The triggers jump between the lists through the same handlers as moving past an edge. The
	// list that is already on that side is turned away there, so pressing left in the target list
	// does nothing.
	if (_lTriggerAction->WasPressedThisFrame()) return OnExceedLeftmost(list, list.GetCurrentRow());
	if (_rTriggerAction->WasPressedThisFrame()) return OnExceedRightmost(list, list.GetCurrentRow());
	list.UserInputs();
	_categoryButtonList.UserInputs();
}

void WorldMapUIItemSearchMenu::OnExceedRightmost(List& list, int currentRow) {
	if (&list != &_itemScrollButtonList) return;
	// The cursor enters the slots at the row it left. Changed then plays the sound and moves the
	// focus.
	_selectedButtonList.SetCurrentRow(currentRow, true);
	Changed(_selectedButtonList);
}

void WorldMapUIItemSearchMenu::OnExceedLeftmost(List& list, int currentRow) {
	// With no targets there is no button to land on, so the cursor stays in the slots.
	if (&list != &_selectedButtonList || _itemScrollButtonList.GetButtonListCount() == 0) return;
	_itemScrollButtonList.SetCurrentRow(currentRow, false);
	Changed(_itemScrollButtonList);
}

void WorldMapUIItemSearchMenu::Changed(List& list) {
	if (!IsOperatableState()) return;
	UIUtil::PlaySeUICursorMove();
	ChangeState(&list == &_itemScrollButtonList ? State::item : State::selected);
}

void WorldMapUIItemSearchMenu::Changed(CategoryButtonList&) {
	// Read before AddButtons, which puts the cursor back to 0.
	const int before = _itemScrollButtonList.GetCurrentIdx();
	AddButtons();
	// Keeps the cursor's place as far as the new tab allows. From index 7 to a tab with 5 targets
	// it becomes 4; with no targets, Min gives -1 and Max lifts it to 0.
	_itemScrollButtonList.SetCurrent(Max(Min(before, _itemScrollButtonList.GetButtonListCount() - 1), 0));
	UIUtil::PlaySeUICursorMove();
	// The same state is applied again because the buttons are new: the current one must be
	// selected, and an empty tab sends the cursor to the slots.
	ChangeState(_state);
	_isChangedCategory = true;
}

void WorldMapUIItemSearchMenu::AddButtons() {
	_itemScrollButtonList.RemoveButtonAll(true);
	// Tabs count from 0 and their categories from 1, so the first tab asks for Category(1).
	for (const SubmitElement& target : ValidTargets(Category(_categoryButtonList.GetCurrentIdx() + 1))) {
		const auto button = _buttonTemplate->Copy(&_scrollButtonParent->Host())->Get<WorldMapUIItemSearchMenuButton>();
		button->Init();
		button->Show(target);
		_itemScrollButtonList.AddButton(button, false);
	}
	_itemScrollButtonList.ResetScrollPos();
	_itemScrollButtonList.SetCurrent(0);
}

void WorldMapUIItemSearchMenu::UpdateDetail() {
	const auto button = (_state == State::selected ? _selectedButtonList : _itemScrollButtonList).GetCurrent();
	// Without a button, or on an empty slot, the detail gets no target: its picture is hidden, its
	// text is empty and the guide is the one for adding.
	_detailIcon->Show(button ? button->GetTarget() : std::nullopt);
	_detailText->SetText(_detailIcon->GetText());
	_manager->ChangeOperateGuide(_detailIcon->IsSubmit() ? OPERATEGUIDEGROUP::WorldMap_ItemSearch_Remove
														 : OPERATEGUIDEGROUP::WorldMap_ItemSearch,
								 true);
}

// Picking

void WorldMapUIItemSearchMenu::Decided(List& list) {
	// Deciding toggles a target in either list: a picked one is removed, another is added. Empty
	// slots have no target and are ignored.
	const auto button = list.GetCurrent();
	if (!IsOperatableState() || !button || !button->GetTarget()) return;
	const bool isFull = Saved().SearchElementIdList.size() >= WorldMapInfo::ITEM_SEARCH_SUBMIT_COUNT_MAX;
	// Full slots refuse new picks, but a target that is already picked can still be removed.
	if (isFull && !button->IsSubmit()) return;
	if (button->IsSubmit())
		RemoveSubmitItem(*button->GetTarget());
	else
		AddSubmitItem(*button->GetTarget());
	UIUtil::PlaySeUISubmit();
	ShowPicks();
}

void WorldMapUIItemSearchMenu::AddSubmitItem(SubmitElement target) {
	Saved().SearchElementIdList.push_back(target);
	ShowOnMap(target);
}

void WorldMapUIItemSearchMenu::RemoveSubmitItem(SubmitElement target) {
	// The category is not compared; ID and kind identify a pick, as they do in IsSubmit.
	std::erase_if(Saved().SearchElementIdList, [&](const SubmitElement& picked) {
		return picked.ID == target.ID && picked.BranchFlag == target.BranchFlag;
	});
	if (target.BranchFlag == Animal)
		_manager->DisActivateAnimalIcon(target.ID);
	else
		_manager->DisActivateItemIcon(target.ID);
}

void WorldMapUIItemSearchMenu::ResetAllSubmits() {
	if (Saved().SearchElementIdList.empty()) return;
	// The former state is kept for the answer, so that the cursor returns to the list it was in,
	// whether or not the picks were cleared.
	const State before = std::exchange(_state, State::dialog);
	UIManager::Instance()->OpenCommonDialog(COMMONDIALOGPARAM::WorldMap_ItemSearch_AllRemoveDialog,
											[this, before](DialogButton answer) {
												if (answer == DialogButton::Yes) {
													Saved().SearchElementIdList.clear();
													_manager->DisActivateAllSearchIcon();
												}
												ChangeState(before);
												ShowPicks();
											});
}

// The slots and the check marks only mirror the saved list.
void WorldMapUIItemSearchMenu::ShowPicks() {
	const auto& picks = Saved().SearchElementIdList;
	// Slots past the end of the picks are emptied. If the second of three picks is removed, the
	// third moves up to the second slot and the third slot becomes empty.
	for (int i = 0; i < _selectedButtonList.GetButtonListCount(); i++)
		_selectedButtonList.GetButton(i)->Show(i < std::ssize(picks) ? std::optional(picks[i]) : std::nullopt);
	for (int i = 0; i < _itemScrollButtonList.GetButtonListCount(); i++) {
		const auto button = _itemScrollButtonList.GetButton(i);
		// The target stays the same; showing it again brings its check mark up to date.
		button->Show(button->GetTarget());
	}
	// Comes last because a changed pick also changes the guide between adding and removing, even
	// when the cursor has not moved.
	UpdateDetail();
}

// Its state

void WorldMapManagerItemSearchState::Prepare(Machine&) {
	MainMenuManager::Instance()->SetCanMenuClose(false);
	_manager.SaveCurrentScaleLevel();
	_itemSearchMenu->Open();
}

void WorldMapManagerItemSearchState::OnPressB() {
	// Checked before the sound, so a press during the opening or closing animation passes in
	// silence.
	if (!_itemSearchMenu->IsOperatableState()) return;
	UIUtil::PlaySeUICancel();
	_itemSearchMenu->StartClose();
}

// Here X offers to clear all picks and leaves the menu open, unlike in the fast travel list, where
// it does the same as B.
void WorldMapManagerItemSearchState::OnPressX() {
	if (!_itemSearchMenu->IsOperatableState()) return;
	UIUtil::PlaySeUICancel();
	_itemSearchMenu->ResetAllSubmits();
}
