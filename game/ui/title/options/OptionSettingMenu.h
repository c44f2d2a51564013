#pragma once

#include "game/core/state/OptionInfo.h"
#include "game/ui/list/ScrollButtonList.h"
#include "game/ui/title/options/OptionMenuBase.h"
#include "game/ui/title/options/OptionSettingItems.h"

#include <vector>

class InputTouchTarget;
class RectTransform;
class SceneObject;
class ScrollBar;
class UIButtonBase;

// The option menu's settings. Changes work at once; deciding keeps them, and leaving without that asks whether to
// take them back. The options are part of each saved game, and reach the disk with its next save.
class OptionSettingMenu : public OptionMenuBase, public IScrollButtonListListener<OptionSettingsPadSelectButtonBase> {
public:
	enum class InputState { List, Submit, Reset };

	void Initialize(IOptionMenuManager& manager) override;
	bool IsModified() const { return _isModified; }
	// Asks whether to take the changes back, does so on Yes, and then gives the answer.
	void OpenModifiedDialog(DialogClosed onFinished);

	void UpdatePage() override;
	void UserInputs() override;
	void SetActiveCursor(bool active) override;

	using List = ScrollButtonList<OptionSettingsPadSelectButtonBase>;
	void Decided(List& list) override;
	void Changed(List& list) override;
	void OnExceedLeftmost(List& list, int currentRow) override;
	void OnExceedRightmost(List& list, int currentRow) override;
	bool OnExceedBottomMost(List& list) override;
	bool OnExceedTopmost(List& list) override { return false; }

	static void Publish(Publisher& page);

private:
	void OnStarting() override;
	void OnFinishing() override { _isModified = false; }
	OptionSettingItemBase& CurrentItem() const { return *_itemList.at(std::size_t(_scrollList.GetCurrentIdx())); }
	void SetModified(bool isModified);
	void KeepOptions();
	void ApplyOptions();
	Task<> Decide();
	Task<> AskToDiscard(DialogClosed onFinished);
	Task<> AskToReset();
	void Press(InputState button);
	void ChangeInputState(InputState state);
	void OnChangeDevice(InputSystemManager::Device device, InputSystemManager::GamepadType type);
	void OnDeviceConnectChanged(bool hasAnyGamePad);

	std::vector<Ref<OptionSettingItemBase>> _itemList; // from top to bottom; the confirmations come last
	Ref<OptionSettingItemInputSettings> _inputSettings;
	Ref<OptionSettingItemMoveCtrl> _moveCtrl;
	std::vector<Ref<OptionSettingItemDialogFlag>> _toggleInfos;
	Ref<UIButtonBase> _decideButton;
	Ref<UIButtonBase> _resetButton;
	Ref<RectTransform> _content;
	Ref<SceneObject> _cursor;
	Ref<ScrollBar> _scrollbar;
	Ref<InputTouchTarget> _dragArea;
	OptionPopUp _popUp;

	List _scrollList;
	OptionInfo::OptionData _tempOptionData; // the last confirmed options
	std::vector<bool> _tempDialogFlags;
	InputState _inputState = InputState::List;
	InputState _preInputState = InputState::List; // before the last move
	bool _hasCursor = false;
	bool _isModified = false;
};
