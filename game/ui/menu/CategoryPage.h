#pragma once

#include "game/ui/list/CategoryButtonList.h"
#include "game/ui/menu/MainMenuPage.h"

// A page of the main menu with categories down its left side. A pad's cursor is on them, in the list beside them,
// or on the menu's close button: Right leads to that button, and Cancel leads back, then out of the menu. A page
// without categories has its cursor in the list from the start.
class AnyCategoryPage : public AnyMainMenuPage {
protected:
	enum class GamepadState { Category, List, Back };

	~AnyCategoryPage() = default;

	virtual bool HasCategories() const { return true; }
	virtual void ListInputs() = 0;                                     // each frame in which the cursor is in the list
	virtual void LeaveList() { MoveCursorTo(GamepadState::Category); } // by Cancel

	bool IsInside() const override { return _padState == GamepadState::List && HasCategories(); }
	void OnOpen() override { _padState = FirstState(); } // an override calls this, too
	void UserInputs() override;
	void ChangeDeviceUI(Device device) override; // an override calls this, then sees to the list's cursor
	void ChangeGamepadState(GamepadState state);
	void MoveCursorTo(GamepadState state); // the same, with the cursor's sound
	bool IsPadInList(Device device) const { return device == Device::Gamepad && _padState == GamepadState::List; }

	// For Build: puts these buttons into the column.
	void SetUpCategories(const auto& tabs, Ref<SceneObject> cursor, ICategoryButtonListListener* listener,
						 int current) {
		using Tabs = CategoryButtonList;
		_categoryButtonList.Initialize(Tabs::Mode::Vertical, Tabs::ChangeType::DPad, Tabs::DecideType::DecideButton,
									   nullptr, nullptr, cursor);
		for (const auto& tab : tabs) {
			tab->Init();
			tab->Unselect();
			_categoryButtonList.Add(tab);
		}
		_categoryButtonList.SetListener(listener);
		_categoryButtonList.SetCurrentIdx(current, false, true);
	}

	CategoryButtonList _categoryButtonList;
	GamepadState _padState = GamepadState::Category;

private:
	GamepadState FirstState() const { return HasCategories() ? GamepadState::Category : GamepadState::List; }
};

template <class T>
using CategoryPage = MainMenuPage<T, AnyCategoryPage>;
