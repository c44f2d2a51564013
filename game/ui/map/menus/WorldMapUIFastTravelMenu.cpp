/*
 * Runs the list of fast travel points that lies over the map. Open builds a row for each unlocked
 * icon and starts the opening animation, after which ExternalUpdate hands control to the list.
 * Moving the cursor shifts the map to the row's icon, and deciding passes that icon to the dialog
 * state. StartClose plays the closing animation, and ExternalUpdate then clears the rows and
 * returns to the map cursor. Icons must be set before Open, which is where rows are made.
 */
#include "game/ui/map/menus/WorldMapUIFastTravelMenu.h"

#include "engine/canvas/Image.h"
#include "engine/canvas/RectTransform.h"
#include "engine/picture/Sprite.h"
#include "engine/world/Publish.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/map/icons/PlaceIcons.h"
#include "game/ui/menu/MainMenuManager.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/ScrollButtonListParam.h"
#include "masterdata/UIAssetPath.h"

#include <algorithm>

// A row

COMPONENT(WorldMapUIFastTravelMenuButton)
void WorldMapUIFastTravelMenuButton::Publish(Publisher& row) {
	UIButtonBase::Publish(row);
	row.Required("text", &WorldMapUIFastTravelMenuButton::_text);
	row.Required("image", &WorldMapUIFastTravelMenuButton::_image);
}

void WorldMapUIFastTravelMenuButton::Initialize(Ref<WorldMapFastTravelIcon> icon) {
	Init();
	_icon = icon;
	_text->SetText(icon->GetBreif());
	// Kinds 2 and 1 have pictures of their own; any other value falls back to the 00 one.
	const int32_t kind = TableAccessor::FastTravel()->menu_icon_type(icon->FtDefs());
	_image->SetSprite(UIManager::Instance()->GetSprite(kind == 2   ? UIASSETPATH::icon_fasttravel_menu_001_02
													   : kind == 1 ? UIASSETPATH::icon_fasttravel_menu_001_01
																   : UIASSETPATH::icon_fasttravel_menu_001_00));
}

// The list

COMPONENT(WorldMapUIFastTravelMenu)
void WorldMapUIFastTravelMenu::Publish(Publisher& menu) {
	menu.Required("row", &WorldMapUIFastTravelMenu::_menuItemTemplate);
	menu.Required("content", &WorldMapUIFastTravelMenu::_itemRoot);
	menu.Required("cursor", &WorldMapUIFastTravelMenu::_cursor);
	menu.Required("tweens", &WorldMapUIFastTravelMenu::_BTweenGroup);
}

void WorldMapUIFastTravelMenu::Initialize(WorldMapManager& manager) {
	_manager = &manager;
	_scrollButtonList.Initialize(_itemRoot, _cursor, SCROLLBUTTONLISTPARAM::WorldMapFastTravelMenu);
	_scrollButtonList.SetListener(this);
	Close();
}

// Searches the whole set, including locked icons that get no row.
bool WorldMapUIFastTravelMenu::IsContainsIcon(Id<FASTTRAVEL> defs) const {
	return std::ranges::any_of(_ftIconList, [&](const auto& icon) { return icon->FtDefs() == defs.Key(); });
}

void WorldMapUIFastTravelMenu::Open() {
	// Entering the state again while the list is open keeps its rows and cursor instead of adding
	// a second set.
	if (Opened()) return;
	Host().SetActive(true);
	for (const auto& icon : _ftIconList) {
		if (!icon->FlagActive()) continue;
		const auto row = _menuItemTemplate->Copy(&_itemRoot->Host())->Get<WorldMapUIFastTravelMenuButton>();
		row->Initialize(icon);
		_scrollButtonList.AddButton(row, true);
	}
	_scrollButtonList.SetCurrent(0);
	_BTweenGroup->PlayAndOthersPause(CommonTweenID::IN);
	_state = State::starting;
}

void WorldMapUIFastTravelMenu::ExternalUpdate(bool activeInput) {
	if (_state == State::list) {
		// Without input the list is still updated, so it keeps running while the map moves.
		if (activeInput) _scrollButtonList.UserInputs();
		return _scrollButtonList.OnUpdate();
	}
	// Both transitions wait here for the animation to end: starting becomes list, and closing goes
	// on to Close.
	if (_BTweenGroup->IsPlaying(true)) return;
	if (_state == State::starting) _state = State::list;
	if (_state != State::closing) return;
	Close();
	_manager->GotoState(WorldMapManagerState::WorldMapCursor);
}

void WorldMapUIFastTravelMenu::StartClose() {
	if (_state != State::list) return;
	_state = State::closing;
	_BTweenGroup->PlayAndOthersPause(CommonTweenID::OUT);
}

void WorldMapUIFastTravelMenu::Close() {
	_state = State::close;
	_scrollButtonList.RemoveButtonAll(true);
	Host().SetActive(false);
}

void WorldMapUIFastTravelMenu::Changed(List& list) {
	_manager->SetMapPosition(list.GetCurrent()->Icon()->ScaledPosition());
	UIUtil::PlaySeUICursorMove();
}

// The list stays stacked below the question, whose No comes back to it.
void WorldMapUIFastTravelMenu::Decided(List& list) {
	if (!list.GetCurrent()) return StartClose();
	const auto icon = list.GetCurrent()->Icon();
	_manager->SetMapPosition(icon->ScaledPosition());
	// Set before the switch, so that the dialog already has its icon when it is entered.
	_manager->StateMachine().Get<WorldMapManagerFtDialogState>().SetTargetIcon(icon);
	_manager->StateMachine().GotoState(WorldMapManagerState::FastTravelDialog, false, true);
}

// Its state

void WorldMapManagerFtListState::Prepare(Machine&) {
	_manager.ChangeOperateGuide(OPERATEGUIDEGROUP::Default, true);
	MainMenuManager::Instance()->SetCanMenuClose(false);
	// Saved on first entry alone: with the list open the map has already been sent to Detail, and
	// saving again would record that instead of the level from before.
	if (!_ftMenu->Opened()) _manager.SaveCurrentScaleLevel();
	_ftMenu->Open();
	_manager.SetScaleLevelAsync(MapScaleLevel::Detail);
}

void WorldMapManagerFtListState::OnPressB() {
	UIUtil::PlaySeUICancel();
	_ftMenu->StartClose();
	_manager.SetScaleLevelAsync(_manager.PreScaleLevel);
}
