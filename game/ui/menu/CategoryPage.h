#pragma once

#include "game/ui/list/CategoryButtonList.h"
#include "game/ui/menu/MainMenuPage.h"

// A page of the main menu with categories down its left side. A pad's cursor is on them, in the list beside them,
// or on the menu's close button: Right leads to that button, and Cancel leads back, then out of the menu.
class AnyCategoryPage : public AnyMainMenuPage {
protected:
	enum class GamepadState { Category, List, Back };

	~AnyCategoryPage() = default;

	virtual void ListInputs() = 0; // each frame in which the cursor is in the list

	void UserInputs() override;
	void ChangeDeviceUI(Device device) override; // an override calls this, then sees to the list's cursor
	void ChangeGamepadState(GamepadState state);
	void MoveCursorTo(GamepadState state); // the same, with the cursor's sound
	bool IsPadInList(Device device) const { return device == Device::Gamepad && _padState == GamepadState::List; }

	CategoryButtonList _categoryButtonList;
	GamepadState _padState = GamepadState::Category;
};

template <class T>
using CategoryPage = MainMenuPage<T, AnyCategoryPage>;
