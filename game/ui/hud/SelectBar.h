#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"
#include "game/items/ItemInfo.h"
#include "game/services/input/InputSystemManager.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/ItemParam.h"

#include <map>
#include <optional>
#include <vector>

class BTweenGroup;
class InputAction;
class InputTouch;
class InputTouchTarget;
class MeshTextEx;
class OperateGuideIcon;
class SceneObject;
class ScrollBar;
class SelectElement;
class UICancelPanel;

// The carousel of items at the bottom of the HUD. As a list, it lets the player choose one of the bag's items of a
// category: call Setup, wait until Selected, and read SelectItem. Afterwards it can show that one item with its count;
// a tap on it opens the list again.
//
// The list is a strip of slots without end. Up to eleven entries stand on it once; more repeat for ever.
class SelectBar : public Component {
public:
	enum class State { Wait, In, InShowItem, InShowItem_WaitFade, Selecting, SelectSlide, ShowingItem, Out, Finished };
	enum class OperateState {
		Default = 0,
		ShowWater = 1,
		UpdateLock = 2,
		IsSelected = 4,
		IsCanceled = 8,
		ReSelecting = 16,
		InputActive = 64
	};
	using HaveItemData = item::ItemInfo::HaveItemData;

	static constexpr int ITEM_MAX = 100; // Elements of the ring that the slots share.
	static constexpr float AUTO_SCROLL_END_THRESHOULD = 0.001f;

	// The default item is the only entry when the bag has none; bait always has it. Without a start item, the cursor
	// begins on the last choice.
	void Setup(ITEMCATEGORY::Defs category, HaveItemData defaultItem, ITEMPARAM::Defs startCursorItem, bool center);
	bool Selected() const { return !Has(OperateState::InputActive); }
	// None after a cancel, and when the list was closed without a choice.
	ITEMPARAM::Defs SelectItem() const { return _selectItem; }
	void SetSelectItem(ITEMPARAM::Defs item) { _selectItem = item; }
	bool Canceled() const { return Has(OperateState::IsCanceled); }
	void ResetCancel() { RemoveFlag(OperateState::IsCanceled); }

	void ShowItem(ITEMPARAM::Defs item);
	void ShowWater();
	// Holds up the can for a moment, unless the list is open. What was chosen before stays chosen.
	void GlanceAtWater();
	bool ShowingItem() const { return _showItem != ITEMPARAM::None; }
	bool ShowingWater() const { return Has(OperateState::ShowWater); }
	void UpdateCount(); // The bar closes when the item has run out.
	void LockShowItemTouch(bool isLock) { _isLockShowItemTouch = isLock; }

	void Hide(bool anim);
	bool IsShowing() const;
	State CurrentState() const { return _state; }
	void AddFlag(OperateState flag) { _operateState |= int(flag); }
	void RemoveFlag(OperateState flag) { _operateState &= ~int(flag); }

	void OnDayFinished() { _saveItems.clear(); }
	void OnLoadFinish(); // closes the bar and forgets what was chosen
	void OnChangeTargetDevive(InputSystemManager::Device device, InputSystemManager::GamepadType type);
	void ExternalUpdate();

	void OnCreate() override;
	static void Publish(Publisher& bar);

private:
	bool Has(OperateState flag) const { return _operateState & int(flag); }
	bool IsListOpen() const {
		return _state == State::In || _state == State::Selecting || _state == State::SelectSlide;
	}
	void CollectEntries(HaveItemData defaultItem);
	void TakeInput();
	void BackActionSet();
	void ShowItem(ITEMPARAM::Defs item, int count);
	void ShowCan();
	void EndGlance();
	void ShowParts(bool asList);
	void PlayIn(State state);

	// The strip.
	SelectElement& ElementAt(int slot) const;
	const HaveItemData& EntryAt(int slot) const;
	bool IsFilled(int slot) const;
	float ScrollTarget() const { return -_gap * float(_selectElementIndex); }
	void Scroll(float distance);
	void Rebase();
	void AutoScroll();
	void LoopItem();
	void PlaceStrip();
	void HideElements();

	// Input.
	void UserInput();
	void OnDragAreaTap(InputTouch& touch, InputTouchTarget& target);
	void OnDrag(InputTouch& touch, InputTouchTarget& target);
	void OnFlick(Vector2 flick);
	void OnDragAreaTapEnd(InputTouch& touch, InputTouchTarget& target);
	bool IsDragging() const;
	void OnTouchSubmit(int slot);
	void OnTapCancel();
	void SubmitItem();
	void OnTouchShowingItem(int slot);

	Ref<SelectElement> itemObj;  // The template of the elements.
	Ref<SceneObject> _listParts; // The name, the arrows, the cursor and the scroll bar.
	Ref<MeshTextEx> _name;
	Ref<SceneObject> _itemsRoot;
	Ref<SceneObject> _itemsContainer; // The strip.
	Ref<InputTouchTarget> _dragArea;
	Ref<ScrollBar> _bar;
	Ref<BTweenGroup> _cursor;
	Ref<OperateGuideIcon> _guideIcon;
	Ref<BTweenGroup> _BTweenGroup; // It lies on everything that is seen of the bar.
	Ref<UICancelPanel> _cancelPanel;
	float _gap = 0; // distance between two slots
	float _onSelectScale = 0.8f;

	State _state = State::Wait;
	int _operateState = 0;
	ITEMCATEGORY::Defs _category{};
	ITEMPARAM::Defs _selectItem = ITEMPARAM::None;
	ITEMPARAM::Defs _showItem = ITEMPARAM::None;
	std::map<ITEMCATEGORY::Defs, ITEMPARAM::Defs> _saveItems; // The last choice of each category, until the day ends.
	bool _isLockShowItemTouch = false;
	bool _canReselect = true;
	double _glanceEnd = 0; // in Time::Now; 0 while there is no glance
	Vector2 _bottomPosition;
	// The action set before the bar was opened.
	InputSystemManager::ActionSetId _actionSetId = InputSystemManager::ActionSetId::None;
	Ref<InputAction> _westAction;

	std::vector<HaveItemData> _itemDatas;
	std::vector<Ref<SelectElement>> _selectElemtns;
	bool _loopMode = false;
	int _selectElementIndex = 0; // The slot under the cursor.
	int _firstEntrySlot = 0;
	std::optional<int> _preSelectIdx; // the slot in the centre of the elements
	float _scrollX = 0;
	float _scrollOffSet = 0; // Where the strip stood when the touch began.
	float _flickVector = 0;  // How far the touch has taken it since.
	bool _isTapDragArea = false;
	bool _isDragging = false;
	int _dragEndFrame = -1; // The release that ends a drag is no tap.
};
