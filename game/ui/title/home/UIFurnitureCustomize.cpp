/*
 * Lets the player try furniture in the room and keep or undo it. Open copies the house's furniture
 * twice: one copy follows the choices, the other stays for undoing. A change of tab rebuilds the
 * list, and a decided entry goes into the current copy and from there into the house. The window's
 * state and the input mode together decide who gets input and what ShowCursors highlights. After
 * Close the menu goes on updating until the camera has moved back, and then Release tidies up.
 */
#include "game/ui/title/home/UIFurnitureCustomize.h"

#include "engine/base/Text.h"
#include "engine/base/Time.h"
#include "engine/canvas/RectTransform.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/gimmick/GimmickManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/camera/CameraManager.h"
#include "game/player/camera/IEventCameraController.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/title/home/FurnitureCustomize.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/CommonDialogParam.h"
#include "masterdata/HomeText.h"
#include "masterdata/ScrollButtonListParam.h"

#include <algorithm>

namespace {

FurnitureInfo& Furniture() { return GameInfo::Instance()->FurnitureInfo(); }

// A row without any model leaves its place empty on purpose; one whose models are all for other rooms can't be shown.
bool IsOffered(FURNITUREPARAM::Defs id) {
	const FURNITUREPARAM& row = TableAccessor::FurnitureParam()->Item(id);
	// A flag of 0 means that the row depends on no event; with another, it is left out until that
	// event flag is set.
	if (row.enable_flag != 0 && !GameInfo::Instance()->GetEventFlag(row.enable_flag)) return false;
	return !row.template_path[FurnitureCustomize::RoomVariant()].empty() ||
		   std::ranges::all_of(row.template_path.elements, &std::string_view::empty);
}

}

void UIFurnitureCustomize::CameraView::Publish(Publisher& view) {
	view.Required("position", &CameraView::position);
	view.Required("rotation", &CameraView::rotation);
}

COMPONENT(UIFurnitureCustomize)

void UIFurnitureCustomize::Publish(Publisher& menu) {
	using Menu = UIFurnitureCustomize;
	menu.Required("tweens", &Menu::_BTweenGroup);
	menu.Required("tabs", &Menu::_tabButtons);
	menu.Required("tabCursor", &Menu::_categoryPadCursor);
	menu.Required("grid", &Menu::_scrollParent);
	menu.Required("cursor", &Menu::_scrollCursor);
	menu.Required("firstHeading", &Menu::_categoryA_Root);
	menu.Required("secondHeading", &Menu::_categoryB_Root);
	menu.Required("holder", &Menu::_itemHolder);
	menu.Required("item", &Menu::_itemTemplate);
	menu.Required("nothing", &Menu::_nothing);
	menu.Required("submit", &Menu::_submitButton);
	menu.Required("back", &Menu::_backButton);
	menu.Required("views", &Menu::_cameraViews);
	menu.Optional("glideTime", &Menu::_cameraPosTime);
}

// Opening and closing.

void UIFurnitureCustomize::Initialize() {
	// The object stays active when the window closes, because OnUpdate must still wait for the
	// camera. Release deactivates it.
	_window.Initialize(Host(), _BTweenGroup, {.hidesObject = false});
	_window.Opened = [this] {
		// From here IsFinished stays false until Release clears the flag, even if the window is
		// closed earlier.
		_hasCamera = true;
		CameraManager::Instance()->EventCameraController().SwitchCameraMode(cam::CameraMode::Fixed);
		ChangeState(State::CategorySelect);
	};
	_categoryButtonList.Initialize(CategoryButtonList::Mode::Vertical, CategoryButtonList::ChangeType::DPad,
								   CategoryButtonList::DecideType::DecideButton, nullptr, nullptr, _categoryPadCursor);
	for (const auto& tab : _tabButtons) {
		tab->Init();
		_categoryButtonList.Add(tab);
	}
	_categoryButtonList.SetListener(this);
	_scrollButtonList.Initialize(_scrollParent, _scrollCursor, SCROLLBUTTONLISTPARAM::Furniture);
	_scrollButtonList.SetListener(this);
	_submitButton->Init({this, &UIFurnitureCustomize::OnClickSubmit});
	_backButton->Init({this, &UIFurnitureCustomize::OnClickBack});
}

void UIFurnitureCustomize::Open() {
	const auto opening = _window.Begin();
	_window.Hold().TakeInput();
	for (int piece = 0; piece < FurnitureInfo::PIECE_COUNT; piece++)
		_beforeFurnitureData[piece] = Furniture().Type(Piece(piece));
	// Both copies start equal, so IsModified is false until something else is chosen.
	// AddScrollButton ticks entries by this copy, so it has to be filled first.
	_currentFurnitureData = _beforeFurnitureData;
	// Read before the window has opened, since Opened switches to Fixed and the player's own mode
	// would be lost.
	_preCameraMode = CameraManager::Instance()->CameraMode();
	_cameraPosCurrentTime = 0;
	_isCancel = false;
	_categoryButtonList.SetCurrentIdx(0, true, true);
	_window.In();
	AddScrollButton();
}

void UIFurnitureCustomize::OnClickSubmit(int) {
	// Ignores clicks while the window moves or the question is up.
	if (!_window.Is(State::CategorySelect) && !_window.Is(State::Select)) return;
	UIUtil::PlaySeUISubmit();
	Close(false);
}

void UIFurnitureCustomize::OnClickBack(int) {
	// Within the list, cancel first leads to the tabs, so the menu is left from there alone.
	if (!_window.Is(State::CategorySelect)) return;
	if (IsModified()) {
		// The state changes before the dialog opens, which turns off touches on both lists and
		// stops the input in OnUpdate.
		ChangeState(State::ModifiedDialog);
		return UIManager::Instance()->OpenCommonDialog(COMMONDIALOGPARAM::DressUp_Modified,
													   {this, &UIFurnitureCustomize::ModifiedDialogFinished});
	}
	UIUtil::PlaySeUICancel();
	Close(true);
}

void UIFurnitureCustomize::ModifiedDialogFinished(DialogButton button) {
	// Any answer but Yes returns to the tabs with the choices still in the room.
	if (button != DialogButton::Yes) return ChangeState(State::CategorySelect);
	ApplyInfo(_beforeFurnitureData);
	Close(true);
}

void UIFurnitureCustomize::Close(bool isCancel) {
	_isCancel = isCancel;
	_inputMode = InputMode::Normal;
	_window.Out();
	// Comes after Out, so that touches and cursors follow the closing state.
	ShowCursors();
	CameraManager::Instance()->EventCameraController().MoveCameraLastFreeCameraPos(_cameraPosTime,
																				   util::anim::Easing::Linear);
}

void UIFurnitureCustomize::Release() {
	_hasCamera = false;
	// The routine walks the list by index and fills its entries, so it has to stop before they are
	// removed.
	if (_makingIcons) _makingIcons->Stop();
	_scrollButtonList.RemoveButtonAll(true);
	cam::IEventCameraController& camera = CameraManager::Instance()->EventCameraController();
	// The overhead mode is resumed through BackFreeCamera; any other is simply set again.
	if (_preCameraMode == cam::CameraMode::OverrHead)
		camera.BackFreeCamera();
	else
		camera.SwitchCameraMode(_preCameraMode);
	Host().SetActive(false);
}

// The list.

FurnitureCustomType UIFurnitureCustomize::Category() const {
	// Tabs were added to the button list in the order of _tabButtons, so the index fits both. The
	// category comes from the tab itself and doesn't depend on that order.
	return _tabButtons.at(_categoryButtonList.GetCurrentIdx())->Type();
}

void UIFurnitureCustomize::AddScrollButton() {
	if (_makingIcons) _makingIcons->Stop();
	_scrollButtonList.RemoveButtonAll(true);
	_scrollButtonList.SetOverrideModeGetRow(List::GetRowState::Normal, 0, 0);

	// A category has the number of its first piece, and a second piece has the next number. The
	// Wall tab thus shows walls and then floors.
	const Piece first = Piece(int(Category()));
	const bool hasTwoPieces = first == Piece::Shelving || first == Piece::Wall;
	_categoryA_Root->SetActive(hasTwoPieces);
	_categoryB_Root->SetActive(hasTwoPieces);
	AddBlock(first);
	if (hasTwoPieces) {
		// The index of the second block's first entry. With five entries in the first block it is
		// 5: the division is set at index 4, and the second heading goes above entry 5.
		const int second = _scrollButtonList.GetButtonListCount();
		_scrollButtonList.SetOverrideModeGetRow(List::GetRowState::Division, second - 1, 0);
		AddBlock(Piece(int(first) + 1));
		// Entries must have their final positions before the headings are placed by them.
		_scrollButtonList.ResetButtonPosition();
		const bool isWall = first == Piece::Wall;
		_categoryA_Root->Show(isWall ? HomeText::FURNITURE_WALL : HomeText::FURNITURE_SHELF,
							  _scrollButtonList.GetButton(0));
		_categoryB_Root->Show(isWall ? HomeText::FURNITURE_FLOOR : HomeText::FURNITURE_REFRIGERATOR,
							  _scrollButtonList.GetButton(second));
	}
	_nothing->SetActive(_scrollButtonList.GetButtonListCount() == 0);
	// Goes backwards so that the first ticked entry wins. With ticks at 2 and 7, the current entry
	// becomes 7 and then 2.
	for (int i = _scrollButtonList.GetButtonListCount(); i-- > 0;) {
		if (_scrollButtonList.GetButton(i)->IsCheck()) _scrollButtonList.SetCurrent(i);
	}
	ShowCursors();
	_makingIcons = StartRoutine(MakeIcons());
}

// An entry's id is its place in the piece's list, whichever entries are left out.
void UIFurnitureCustomize::AddBlock(Piece piece) {
	const auto rows = FurnitureInfo::Choices(piece);
	for (int i = 0; i < int(rows.size()); i++) {
		// If the second of three rows is left out, the entries have the ids 0 and 2 but the list
		// indexes 0 and 1.
		if (!IsOffered(rows[i])) continue;
		const auto entry = _itemHolder->Host().Copy(&_scrollParent->Host())->Get<FurnitureItemHolder>();
		entry->Host().SetName(Format("Piece{}_{}", int(piece), i + 1));
		entry->Initialize(piece, i);
		entry->SetCheck(i == _currentFurnitureData[int(piece)]);
		_scrollButtonList.AddButton(entry, true);
	}
}

// One a frame, so that a new tab doesn't stall the picture.
Task<> UIFurnitureCustomize::MakeIcons() {
	for (int i = 0; i < _scrollButtonList.GetButtonListCount(); i++) {
		const Ref<FurnitureItemHolder> entry = _scrollButtonList.GetButton(i);
		entry->SetItem(_itemTemplate->Host().Copy(&entry->Host())->Get<FurnitureItem>());
		// Sets the current entry's selection again, now that a picture has been added.
		ShowCursors();
		co_await NextFrame();
	}
}

void UIFurnitureCustomize::Decided(List& list) {
	const FurnitureItemHolder& chosen = *list.GetCurrent();
	_currentFurnitureData[int(chosen.Piece())] = chosen.GetId();
	// Each entry is compared within its own piece, as ids start at 0 in both blocks. Choosing
	// floor 2 moves the floor's tick and leaves the wall's alone.
	for (int i = 0; i < list.GetButtonListCount(); i++) {
		FurnitureItemHolder& entry = *list.GetButton(i);
		entry.SetCheck(entry.GetId() == _currentFurnitureData[int(entry.Piece())]);
	}
	ApplyInfo(_currentFurnitureData);
	UIUtil::PlaySeUISubmit();
}

// Only replaces furniture that has changed.
void UIFurnitureCustomize::ApplyInfo(const FurnitureInfoData& data) {
	for (int piece = 0; piece < FurnitureInfo::PIECE_COUNT; piece++) {
		if (Furniture().Type(Piece(piece)) != data[piece]) Furniture().SetType(Piece(piece), data[piece]);
	}
}

void UIFurnitureCustomize::Changed(List&) { UIUtil::PlaySeUICursorMove(); }

bool UIFurnitureCustomize::OnExceedBottomMost(List&) {
	// Going down past the last row leads to the submit button; UserInputsOfList leads back up.
	MoveCursor(InputMode::Submit);
	return false;
}

void UIFurnitureCustomize::Changed(CategoryButtonList&) {
	// Starts a new glide, towards the view of the new tab.
	_cameraPosCurrentTime = 0;
	AddScrollButton();
	UIUtil::PlaySeUICursorMove();
}

void UIFurnitureCustomize::Decided(CategoryButtonList&) {
	// State Select serves the gamepad. Without one, both lists take touches in CategorySelect
	// already.
	if (!UIUtil::IsOnGamepad()) return ChangeState(State::CategorySelect);
	// An empty list has no entry for the cursor, so it starts at the submit button.
	ChangeState(State::Select, _scrollButtonList.GetButtonListCount() > 0 ? InputMode::Normal : InputMode::Submit);
	UIUtil::PlaySeUISubmit();
}

// The gamepad.

void UIFurnitureCustomize::ChangeState(State state, InputMode mode) {
	// State and mode are both set before ShowCursors reads them. A call without a mode puts the
	// cursor back to Normal.
	_window.Enter(state);
	_inputMode = mode;
	ShowCursors();
}

void UIFurnitureCustomize::MoveCursor(InputMode mode) {
	ChangeState(_window.Current(), mode);
	UIUtil::PlaySeUICursorMove();
}

void UIFurnitureCustomize::OnChangeTargetDevive() {
	// Without a gamepad nothing would lead out of the list's state, so the menu falls back to the
	// tabs.
	if (!UIUtil::IsOnGamepad() && _window.Is(State::Select)) return ChangeState(State::CategorySelect);
	if (_window.IsOpen()) ShowCursors();
}

void UIFurnitureCustomize::ShowCursors() {
	const bool isPad = UIUtil::IsOnGamepad(), isAtTabs = _window.Is(State::CategorySelect);
	const bool takesTouches = isAtTabs || _window.Is(State::Select);
	const bool isInList = _window.Is(State::Select) && _inputMode == InputMode::Normal;
	_categoryButtonList.SetActiveTouch(takesTouches);
	_scrollButtonList.SetActiveTouch(takesTouches);
	_categoryButtonList.SetActivePadCursor(isAtTabs && _inputMode == InputMode::Normal);
	_scrollButtonList.SetActiveCursor(isPad && isInList);
	// Without a gamepad the current entry stays highlighted; with one, only while the cursor is in
	// the list.
	if (const auto entry = _scrollButtonList.GetCurrent()) entry->SetSelected(!isPad || isInList);
	_backButton->SetSelected(isPad && _inputMode == InputMode::Back);
	_submitButton->SetSelected(isPad && _inputMode == InputMode::Submit);
}

void UIFurnitureCustomize::UserInputsOfTabs() {
	const bool isAtBack = _inputMode == InputMode::Back;
	// Cancel works from the tabs and from the back button, submit only on the latter.
	if (UIUtil::IsPressedCancelAction() || (isAtBack && UIUtil::IsPressedSubmitAction())) {
		_backButton->OnConfirmed();
		return OnClickBack(0);
	}
	bool left, right;
	UIUtil::GetNavigationDirectionHorizontal(left, right);
	// Right leads from the tabs to the back button and left returns. The tabs run vertically, so
	// these directions are free.
	if (isAtBack ? left : right) return MoveCursor(isAtBack ? InputMode::Normal : InputMode::Back);
	if (!isAtBack) _categoryButtonList.UserInputs();
}

void UIFurnitureCustomize::UserInputsOfList() {
	if (UIUtil::IsPressedCancelAction()) {
		UIUtil::PlaySeUICancel();
		return ChangeState(State::CategorySelect);
	}
	if (_inputMode != InputMode::Submit) return _scrollButtonList.UserInputs();
	bool up, down;
	UIUtil::GetNavigationDirectionVertical(up, down);
	// Up has nowhere to go when the list is empty.
	if (up && _scrollButtonList.GetButtonListCount() > 0) return MoveCursor(InputMode::Normal);
	if (!UIUtil::IsPressedSubmitAction()) return;
	_submitButton->OnConfirmed();
	OnClickSubmit(0);
}

void UIFurnitureCustomize::OnUpdate() {
	_categoryButtonList.OnUpdate();
	_scrollButtonList.OnUpdate();
	// No input is read and the camera rests while the window moves or the question is open.
	if (_window.Update() && !_window.Is(State::ModifiedDialog)) {
		GlideCamera();
		if (_window.Is(State::Select))
			UserInputsOfList();
		else
			UserInputsOfTabs();
	}
	// The window and the camera finish independently, and Release needs both.
	if (_window.IsClosed() && _hasCamera && !CameraManager::Instance()->EventCameraController().IsAnimating())
		Release();
}

// Each frame's step starts from where the camera is, so it arrives when the time is up.
void UIFurnitureCustomize::GlideCamera() {
	CameraManager& cameras = *CameraManager::Instance();
	const CameraView& view =
		_cameraViews.at(gimmick::GimmickManager::CalcMyHomeLevel(MYHOMELEVEL::MyHomeLevel)).at(std::size_t(Category()));
	// The cap keeps the share at 1 or less. Once there, the camera is set to the view in each
	// frame.
	_cameraPosCurrentTime = Min(_cameraPosCurrentTime + Time::UnscaledDelta(), _cameraPosTime);
	// At 0.4 of 0.8 seconds the share is 0.5, so this step covers half of what is left. A glide
	// time of 0 jumps at once and avoids a division by zero.
	const float share = _cameraPosTime > 0 ? _cameraPosCurrentTime / _cameraPosTime : 1;
	const SceneObject& camera = cameras.MainCameraTransform();
	cameras.SetCameraPositionRotate(Lerp(camera.Position(), view.position, share),
									Slerp(camera.Rotation(), Quaternion::Euler(view.rotation), share).EulerAngles());
}
