/*
 * Lets the player choose an item from a sliding strip, and shows a chosen item or the watering can
 * as a single element. Setup opens the list and takes over the input; ExternalUpdate then leads it
 * from In through Selecting to SubmitItem, which shows the item or hides the bar. The strip counts
 * in slots, which may be negative: _firstEntrySlot ties them to the entries, and a ring of
 * elements is reused for those in view. The input goes back in Hide, or in SubmitItem after
 * choosing again.
 */
#include "game/ui/hud/SelectBar.h"

#include "engine/base/Time.h"
#include "engine/canvas/RectTransform.h"
#include "engine/canvas/ScrollBar.h"
#include "engine/input/Gamepad.h"
#include "engine/input/InputActions.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/core/state/GameInfo.h"
#include "game/event/EventManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"
#include "game/player/PlayerManager.h"
#include "game/services/input/InputTouch.h"
#include "game/services/input/InputTouchTarget.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIPauseUtil.h"
#include "game/ui/UIUtil.h"
#include "game/ui/hud/SelectElement.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/UIVirtualPad.h"
#include "game/ui/tween/BTweenGroup.h"
#include "game/ui/widget/OperateGuideIcon.h"
#include "game/ui/widget/UICancelPanel.h"
#include "masterdata/OperateGuideButtonParam.h"

#include <algorithm>
#include <cmath>
#include <utility>

using ActionSetId = InputSystemManager::ActionSetId;

namespace {

constexpr int LOOP_THRESHOLD = 12;        // from this number of entries on, the strip is a loop
constexpr int SLOTS_IN_VIEW = 4;          // on each side of the cursor
constexpr float DRAG_START_DISTANCE = 20; // Pixels.
constexpr float PAD_STEP = 100;
constexpr float REBASE_DISTANCE = 20000;
constexpr double GLANCE = 1.2; // seconds

// Also right for negative values, where % alone would stay negative: Wrap(-1, 12) is (-1 + 12) %
// 12 = 11. The count must not be 0.
int Wrap(int value, int count) { return (value % count + count) % count; }

item::ItemInfo& Items() { return GameInfo::Instance()->ItemInfo(); }
int CountInBag(ITEMPARAM::Defs item) { return Items().GetHaveItem(item); }
int WaterLeft() { return GameInfo::Instance()->PlayerInfo().WateringNum; }

}

COMPONENT(SelectBar)
void SelectBar::Publish(Publisher& bar) {
	bar.Required("element", &SelectBar::itemObj);
	bar.Required("listParts", &SelectBar::_listParts);
	bar.Required("name", &SelectBar::_name);
	bar.Required("itemsRoot", &SelectBar::_itemsRoot);
	bar.Required("strip", &SelectBar::_itemsContainer);
	bar.Required("dragArea", &SelectBar::_dragArea);
	bar.Required("scrollBar", &SelectBar::_bar);
	bar.Required("cursor", &SelectBar::_cursor);
	bar.Required("guideIcon", &SelectBar::_guideIcon);
	bar.Required("tweens", &SelectBar::_BTweenGroup);
	bar.Required("cancelPanel", &SelectBar::_cancelPanel);
	bar.Required("gap", &SelectBar::_gap);
}

void SelectBar::OnCreate() {
	// Remembered because a centred list moves the bar away, and a single item goes back to this
	// place.
	_bottomPosition = RectTransform::Of(Host()).AnchoredPosition();
	// The elements are made once; ElementAt hands them out again and again as the strip moves.
	for (int i = 0; i < ITEM_MAX; i++)
		_selectElemtns.push_back(itemObj->Host().Copy(_itemsContainer)->Get<SelectElement>());

	InputTouchTarget::Join(_cancelPanel->OnReleaseCallback, [this](InputTouch&, InputTouchTarget&) { OnTapCancel(); });
	_dragArea->OnPressCallback = {this, &SelectBar::OnDragAreaTap};
	_dragArea->OnDragCallback = {this, &SelectBar::OnDrag};
	_dragArea->OnFlickCallback = {this, &SelectBar::OnFlick};
	// Leaving the area ends a drag just as letting go does.
	_dragArea->OnReleaseCallback = _dragArea->OnExitCallback = {this, &SelectBar::OnDragAreaTapEnd};
	_dragArea->SetIgnoreLayerOrder(true);
	_westAction = InputSystemManager::Instance()->GetActionMap(ActionSetId::Player)->Find("West");
	_guideIcon->Initialize(OPERATEGUIDEBUTTONPARAM::Y, InputSystemManager::GamepadType::None);
}

// The list

void SelectBar::Setup(ITEMCATEGORY::Defs category, HaveItemData defaultItem, ITEMPARAM::Defs startCursorItem,
					  bool center) {
	_category = category;
	_showItem = ITEMPARAM::None;
	_isLockShowItemTouch = false;
	_canReselect = true;
	// ReSelecting isn't among these: OnTouchShowingItem sets it just before it calls Setup, and
	// SubmitItem needs it at the end.
	for (const auto flag : {OperateState::ShowWater, OperateState::IsSelected, OperateState::IsCanceled})
		RemoveFlag(flag);
	AddFlag(OperateState::InputActive);
	CollectEntries(defaultItem);

	const int count = int(_itemDatas.size());
	const auto start = std::ranges::find(_itemDatas, startCursorItem != ITEMPARAM::None ? startCursorItem : _selectItem,
										 &HaveItemData::_id);
	_loopMode = count >= LOOP_THRESHOLD;
	// Slot 0 is under the cursor at the start, so the first entry lies as many slots to the left
	// as the start entry has before it. If that isn't found, a loop starts with its first entry
	// and a short list with its middle one: five entries give -2, so they fill slots -2 to 2.
	_firstEntrySlot = -(start != _itemDatas.end() ? int(start - _itemDatas.begin()) : _loopMode ? 0 : (count - 1) / 2);
	_bar->SetSize(1.0f / float(count));
	ShowParts(true);
	// Comes after ShowParts, which has forgotten the former elements, so the slots in view are
	// filled afresh with the new entries.
	PlaceStrip();

	RectTransform& place = RectTransform::Of(Host());
	// A centred list is raised by half of its parent's height.
	place.SetAnchoredPosition(center ? Vector2(0, RectTransform::Of(*Host().Parent()).Height() / 2) : _bottomPosition);
	UIUtil::PlaySeUIWindowOpen();
	PlayIn(State::In);
	TakeInput();
}

void SelectBar::CollectEntries(HaveItemData defaultItem) {
	_itemDatas = Items().GetHaveTotalItemByCategory(_category);
	// The default entry keeps the list from being empty, which EntryAt relies on when it wraps by
	// the count. Bait gets it in addition to what the player has.
	if (_itemDatas.empty() || _category == ITEMCATEGORY::Bait) _itemDatas.push_back(defaultItem);
	std::ranges::stable_sort(_itemDatas, {}, &HaveItemData::_id);
}

void SelectBar::TakeInput() {
	const auto input = InputSystemManager::Instance();
	const ActionSetId current = input->GetCurrentActionSetId(InputSystemManager::SwitchLockPriority::None);
	// If the UI set is active already, the one remembered earlier stays, so that BackActionSet
	// doesn't return to the UI set.
	if (current != ActionSetId::UI) _actionSetId = current;
	input->SwitchCurrentActionMap(ActionSetId::UI);
	input->ChangeDisconnectShowFlag(true, UIUtil::SelectBar);
	UIIngame::Instance()->VirtualPad().SetActive(false, UIUtil::SelectBar);
	_cancelPanel->SetActive(true);
	// Stays locked until the list has come in; ExternalUpdate unlocks it.
	_cancelPanel->IsLock = true;
}

void SelectBar::BackActionSet() {
	const auto input = InputSystemManager::Instance();
	// Taking the remembered set out makes a second call leave the action map alone. Hide comes
	// here twice when it is animated.
	const ActionSetId before = std::exchange(_actionSetId, ActionSetId::None);
	if (before != ActionSetId::None) input->SwitchCurrentActionMap(before);
	input->ChangeDisconnectShowFlag(false, UIUtil::SelectBar);
	UIIngame::Instance()->VirtualPad().SetActive(true, UIUtil::SelectBar);
}

// Also puts the strip back to its start, without elements.
void SelectBar::ShowParts(bool asList) {
	HideElements();
	_glanceEnd = 0;
	_selectElementIndex = 0;
	_scrollX = _scrollOffSet = 0;
	_isTapDragArea = false;
	_isDragging = false;
	_itemsContainer->SetLocalPosition(Vector3::Zero);

	const float scale = asList ? 1 : _onSelectScale;
	_itemsRoot->SetLocalScale({scale, scale, 1});
	_listParts->SetActive(asList);
	// Touch on the strip stays off here; for a list, ExternalUpdate switches it on once the tweens
	// have ended.
	_dragArea->SetActiveTouch(false);
	_guideIcon->SetActive(!asList && _canReselect && UIUtil::IsOnGamepad());
	if (asList) _cursor->Play(CommonTweenID::SELECT_CURSOR_WAIT);
}

void SelectBar::PlayIn(State state) {
	_BTweenGroup->Host().SetActive(true);
	_BTweenGroup->PlayAndOthersPause(CommonTweenID::IN);
	_state = state;
}

// One item

void SelectBar::ShowItem(ITEMPARAM::Defs item) {
	_showItem = item;
	RemoveFlag(OperateState::ShowWater);
	// Herbicide can't be exchanged for another item by touching it.
	_canReselect = item != ITEMPARAM::Herbicide;
	ShowItem(item, CountInBag(item));
}

void SelectBar::ShowWater() {
	_showItem = ITEMPARAM::None;
	AddFlag(OperateState::ShowWater);
	_canReselect = false;
	ShowCan();
}

void SelectBar::ShowCan() {
	// Leaves _showItem alone, so that EndGlance can tell which item was there before.
	ShowItem(Items().GetToolItemId(ITEMCATEGORY::Jorro), WaterLeft());
	ElementAt(0).SetActiveTouch(false); // else it would only keep clicks from the field behind it
}

void SelectBar::GlanceAtWater() {
	if (IsListOpen()) return;
	if (_glanceEnd == 0) {
		_canReselect = false;
		ShowCan();
	}
	// Must follow ShowCan, since ShowParts sets the time to 0. Another call during a glance only
	// prolongs it: calls at 10 and 10.5 seconds end it at 11.7.
	_glanceEnd = Time::Now() + GLANCE;
}

void SelectBar::EndGlance() {
	_glanceEnd = 0;
	if (ShowingWater()) return; // the can was there before
	// Showing the item anew also restores its count and whether it can be exchanged.
	if (ShowingItem()) return ShowItem(_showItem);
	Hide(true);
}

void SelectBar::ShowItem(ITEMPARAM::Defs item, int count) {
	ShowParts(false);
	RectTransform::Of(Host()).SetAnchoredPosition(_bottomPosition);
	SelectElement& element = ElementAt(0);
	element.Setup(item, count, {this, &SelectBar::OnTouchShowingItem});
	element.Host().SetLocalPosition(Vector3::Zero);
	element.SetSizeRate(1);
	// During a pause the bar is prepared but switched off; ExternalUpdate plays it in when the
	// pause is over.
	if (UIManager::Instance()->UIPauseUtil()->IsPause()) {
		_BTweenGroup->Host().SetActive(false);
		_state = State::InShowItem_WaitFade;
	} else {
		PlayIn(State::InShowItem);
	}
}

void SelectBar::UpdateCount() {
	// During a glance element 0 shows the can, so the former item must be back before its count is
	// changed.
	if (_glanceEnd != 0) EndGlance();
	if (ShowingWater()) return ElementAt(0).UpdateCount(WaterLeft());
	if (!ShowingItem()) return;
	if (const int count = CountInBag(_showItem); count > 0) return ElementAt(0).UpdateCount(count);
	// The last one is used up, so it is no longer selected and the bar goes without an animation.
	_selectItem = ITEMPARAM::None;
	Hide(false);
}

void SelectBar::OnTouchShowingItem(int) {
	const auto player = PlayerManager::Instance()->Player();
	// Reached by touch and by the West button, so the checks stand here for both. The argument
	// isn't used.
	if (_state != State::ShowingItem || _isLockShowItemTouch || !_canReselect) return;
	if ((player && !player->IsActionEnd()) || evet::EventManager::Instance()->EventIsRunning()) return;
	AddFlag(OperateState::ReSelecting);
	// With no start item given, Setup puts the cursor on _selectItem.
	Setup(TableAccessor::ItemParam()->category(_showItem), {}, ITEMPARAM::None, false);
}

void SelectBar::OnLoadFinish() {
	Hide(false);
	SetSelectItem(ITEMPARAM::None);
	// The choices kept for each category go too, so none carries over into the loaded game.
	_saveItems.clear();
}

void SelectBar::OnChangeTargetDevive(InputSystemManager::Device device, InputSystemManager::GamepadType type) {
	_guideIcon->ReInitialize(type);
	_guideIcon->SetActive(device == InputSystemManager::Device::Gamepad && ShowingItem() && _canReselect);
}

// States

void SelectBar::Hide(bool anim) {
	if (_state == State::Wait || _state == State::Finished) return;
	// A list closed from elsewhere counts as no choice. SubmitItem sets IsSelected beforehand, so
	// that its choice survives.
	if (IsListOpen() && !Has(OperateState::IsSelected)) _selectItem = ITEMPARAM::None;
	if (anim)
		_BTweenGroup->PlayAndOthersPause(CommonTweenID::OUT);
	else
		_BTweenGroup->Host().SetActive(false);
	// With the tweens' object inactive, as while waiting for a pause to end, there is no Out state
	// to go through. After an animation, ExternalUpdate calls Hide(false) to get from Out to
	// Finished.
	_state = anim && _BTweenGroup->Host().IsActive() ? State::Out : State::Finished;
	_cancelPanel->SetActive(false);
	_dragArea->SetActiveTouch(false);
	_showItem = ITEMPARAM::None;
	_glanceEnd = 0;
	for (const auto flag : {OperateState::ShowWater, OperateState::ReSelecting, OperateState::InputActive})
		RemoveFlag(flag);
	BackActionSet();
}

bool SelectBar::IsShowing() const {
	// Neither the wait for a pause to end, nor the slide to a choice, nor the way out counts as
	// showing.
	return _state == State::In || _state == State::InShowItem || _state == State::Selecting ||
		   _state == State::ShowingItem;
}

void SelectBar::ExternalUpdate() {
	if (Has(OperateState::UpdateLock)) return;
	switch (_state) {
	case State::In:
		if (_BTweenGroup->IsPlaying()) break;
		// Cancelling and dragging become possible only now that the list has come in.
		_cancelPanel->IsLock = false;
		_dragArea->SetActiveTouch(true);
		_state = State::Selecting;
		break;
	case State::InShowItem:
		if (!_BTweenGroup->IsPlaying()) _state = State::ShowingItem;
		break;
	case State::InShowItem_WaitFade:
		if (!UIManager::Instance()->UIPauseUtil()->IsPause()) PlayIn(State::InShowItem);
		break;
	case State::Selecting:
		// During a drag the finger leads; AutoScroll would pull the strip to a slot and shift the
		// base that the drag is measured from.
		if (!_isDragging) AutoScroll();
		UserInput();
		break;
	case State::SelectSlide:
		AutoScroll();
		// The exact comparison holds because AutoScroll ends by assigning the target itself.
		if (_scrollX == ScrollTarget()) SubmitItem();
		break;
	case State::ShowingItem:
		if (_westAction->WasPressedThisFrame()) OnTouchShowingItem(0);
		if (_glanceEnd != 0 && Time::Now() >= _glanceEnd) EndGlance();
		break;
	case State::Out:
		if (!_BTweenGroup->IsPlaying()) Hide(false);
		break;
	case State::Wait:
	case State::Finished:
		break;
	}
}

// The strip

SelectElement& SelectBar::ElementAt(int slot) const { return *_selectElemtns[std::size_t(Wrap(slot, ITEM_MAX))]; }

const SelectBar::HaveItemData& SelectBar::EntryAt(int slot) const {
	// With 12 entries and the first at slot -3, slot -4 wraps to entry 11, the last one. In a
	// short list, ask IsFilled first, as slots outside it wrap too.
	return _itemDatas[std::size_t(Wrap(slot - _firstEntrySlot, int(_itemDatas.size())))];
}

bool SelectBar::IsFilled(int slot) const {
	return _loopMode || (slot >= _firstEntrySlot && slot < _firstEntrySlot + int(_itemDatas.size()));
}

// Moves the strip so far from where it stood at rest, and puts the cursor on the nearest slot.
void SelectBar::Scroll(float distance) {
	_scrollX = _scrollOffSet + distance;
	const int lastSlot = _firstEntrySlot + int(_itemDatas.size()) - 1;
	// A short list stops with its first or last entry under the cursor: with five entries at slots
	// -2 to 2, the strip moves at most two gaps either way.
	if (!_loopMode) _scrollX = Clamp(_scrollX, -_gap * float(lastSlot), -_gap * float(_firstEntrySlot));
	// The strip moves against the slots: with a gap of 100, a position of -240 puts the cursor on
	// slot 2.
	_selectElementIndex = int(std::nearbyint(-_scrollX / _gap));
	if (std::abs(_scrollX) >= REBASE_DISTANCE) Rebase();
	PlaceStrip();
}

// Counts the slots anew from the cursor, so that the numbers stay small however long the strip has run.
void SelectBar::Rebase() {
	// The elements stand at places of the old count; PlaceStrip then fills all slots in view anew.
	HideElements();
	const int slots = std::exchange(_selectElementIndex, 0);
	// With a gap of 100 and the cursor on slot 200, the first entry moves down by 200 slots and
	// the strip from -20000 to 0, so the same entry stays under the cursor.
	_firstEntrySlot -= slots;
	_scrollX += _gap * float(slots);
	// The base moves along, so a drag that is under way goes on from the same spot.
	_scrollOffSet += _gap * float(slots);
}

void SelectBar::AutoScroll() {
	if (_scrollX == ScrollTarget()) return;
	// Each call covers half of the remaining way: 80 away becomes 40, then 20, until the threshold
	// ends it.
	const float x = Lerp(_scrollX, ScrollTarget(), 0.5f);
	// Far out on the strip, half of the way may be less than a float can tell.
	_scrollX = x == _scrollX || std::abs(x - ScrollTarget()) < AUTO_SCROLL_END_THRESHOULD ? ScrollTarget() : x;
	_scrollOffSet = _scrollX;
	PlaceStrip();
}

void SelectBar::PlaceStrip() {
	if (_preSelectIdx != _selectElementIndex) LoopItem();
	_itemsContainer->SetLocalPosition({_scrollX, 0, 0});
	for (int slot = _selectElementIndex - SLOTS_IN_VIEW; slot <= _selectElementIndex + SLOTS_IN_VIEW; slot++) {
		// The rate falls with the distance from the cursor. With a gap of 100 and a position of
		// -240, slot 2 gets 0.6 and slot 3 gets 0.4; slots farther off get values below 0.
		ElementAt(slot).SetSizeRate(1 - std::abs(_scrollX / _gap + float(slot)));
	}
}

// Gives elements to the slots that have come into view, and takes them from those that have left it.
void SelectBar::LoopItem() {
	const auto isInView = [](int slot, int middle) { return std::abs(slot - middle) <= SLOTS_IN_VIEW; };
	for (int step = -SLOTS_IN_VIEW; _preSelectIdx && step <= SLOTS_IN_VIEW; step++) {
		// Hiding has to come before the setup below, because a slot that leaves may share its
		// element with one that arrives. With nine elements, going from slot 0 to 1 drops slot -4
		// and adds slot 5, and both use element 5.
		if (!isInView(*_preSelectIdx + step, _selectElementIndex)) ElementAt(*_preSelectIdx + step).Hide();
	}
	for (int slot = _selectElementIndex - SLOTS_IN_VIEW; slot <= _selectElementIndex + SLOTS_IN_VIEW; slot++) {
		// Slots that were in view before keep their element as it is.
		if (!IsFilled(slot) || (_preSelectIdx && isInView(slot, *_preSelectIdx))) continue;
		SelectElement& element = ElementAt(slot);
		element.Setup(EntryAt(slot)._id, EntryAt(slot)._num, {this, &SelectBar::OnTouchSubmit});
		element.SetInputIdx(slot);
		element.Host().SetLocalPosition({_gap * float(slot), 0, 0});
	}
	_preSelectIdx = _selectElementIndex;

	const int count = int(_itemDatas.size());
	_name->SetText(UIUtil::Message(TableAccessor::ItemParam()->name(EntryAt(_selectElementIndex)._id)));
	// Runs from 0 at the first entry to 1 at the last: the third of five gives 2 / 4 = 0.5. The
	// lower limit of 1 avoids dividing by zero with a single entry.
	_bar->SetValue(float(Wrap(_selectElementIndex - _firstEntrySlot, count)) / float(std::max(1, count - 1)));
}

void SelectBar::HideElements() {
	for (const auto& element : _selectElemtns) element->Hide();
	// Without a former cursor slot, LoopItem sets up all slots in view, even if the cursor hasn't
	// moved.
	_preSelectIdx.reset();
}

// Choosing

void SelectBar::UserInput() {
	bool left, right;
	// One action per frame, with submit before cancel and cancel before moving. Left and right
	// together do nothing.
	if (UIUtil::IsPressedSubmitAction()) {
		SubmitItem();
	} else if (UIUtil::IsPressedCancelAction()) {
		OnTapCancel();
	} else if (UIUtil::GetNavigationDirectionHorizontal(left, right) && left != right) {
		_scrollOffSet = ScrollTarget(); // A quick second press counts as much as the first.
		// Left pushes the strip to the right, which brings lower slots under the cursor.
		Scroll(left ? PAD_STEP : -PAD_STEP);
		_scrollOffSet = _scrollX;
	}
}

void SelectBar::OnDragAreaTap(InputTouch&, InputTouchTarget&) {
	_isTapDragArea = true;
	_flickVector = 0;
}

void SelectBar::OnDrag(InputTouch& touch, InputTouchTarget&) {
	if (!_isTapDragArea || _state != State::Selecting) return;
	const Vector2 distance = touch.GetCurrentMoveDistance();
	// Smaller movements still count as a tap. Once passed, the threshold stays passed until the
	// finger is lifted, even if it comes back.
	_isDragging |= distance.Length() >= DRAG_START_DISTANCE;
	// Scroll measures from the base kept at rest, so it gets the whole distance of the touch and
	// not the step since the last frame.
	if (_isDragging) Scroll(_flickVector = distance.x / UIIngame::Instance()->ScreenScale());
}

void SelectBar::OnFlick(Vector2 flick) {
	if (_isTapDragArea && _state == State::Selecting)
		Scroll(_flickVector += flick.x / UIIngame::Instance()->ScreenScale());
}

void SelectBar::OnDragAreaTapEnd(InputTouch&, InputTouchTarget&) {
	// The frame is noted so that IsDragging stays true until it is over; otherwise the release
	// that ends a drag could also choose the element under the finger.
	if (std::exchange(_isDragging, false)) _dragEndFrame = Time::FrameCount();
	_isTapDragArea = false;
	// The next drag is measured from here.
	_scrollOffSet = _scrollX;
}

bool SelectBar::IsDragging() const { return _isDragging || _dragEndFrame == Time::FrameCount(); }

void SelectBar::OnTouchSubmit(int slot) {
	if (_state != State::Selecting || IsDragging()) return;
	// Only the cursor jumps; the strip slides after it in SelectSlide, and the item is submitted
	// on arrival.
	_selectElementIndex = slot;
	_state = State::SelectSlide;
}

void SelectBar::OnTapCancel() {
	if (_state != State::Selecting || _isTapDragArea || IsDragging()) return;
	// Cancelling takes the same way through SelectSlide; SubmitItem tells the two apart.
	AddFlag(OperateState::IsCanceled);
	_state = State::SelectSlide;
}

void SelectBar::SubmitItem() {
	// A new choice for an item already shown ends differently from a first one, both on cancel and
	// on success.
	const bool isAgain = Has(OperateState::ReSelecting);
	AddFlag(OperateState::IsSelected);
	_cancelPanel->SetActive(false);
	if (!Canceled()) {
		UIUtil::PlaySeUISubmit();
		_selectItem = EntryAt(_selectElementIndex)._id;
		_saveItems[_category] = _selectItem;
	} else {
		UIUtil::PlaySeUICancel();
		if (isAgain)
			ResetCancel();
		else
			SetSelectItem(ITEMPARAM::None);
	}
	// A first choice closes the bar whatever the outcome. After choosing again, the bar goes only
	// if no item is left to show.
	if (!isAgain || _selectItem == ITEMPARAM::None) return Hide(true);

	ShowItem(_selectItem);
	RemoveFlag(OperateState::InputActive);
	// Hide would do this, but here the bar stays open with the item, so the input is given back
	// directly.
	BackActionSet();
}
