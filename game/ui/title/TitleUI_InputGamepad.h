#pragma once

#include "engine/base/Object.h"

#include <array>

class UIButtonBase;

class ITitleUI_InputGamepadListener {
public:
	// The index is the button's input index.
	virtual void OnChangeButton(int idx) = 0;
	virtual void OnDecideButton(int idx) = 0;

protected:
	~ITitleUI_InputGamepadListener() = default;
};

// Leads the gamepad over the title's two rows of buttons. Each row remembers its place.
class TitleUI_InputGamepad {
public:
	using Row = std::array<Ref<UIButtonBase>, 2>;

	void Initialize(ITitleUI_InputGamepadListener& titleUI, Row gameModeBtn, Row safeAreaBtn);
	// Puts the cursor on Continue when there is a saved game, and else on New Game.
	void CheckGameModeCursor();
	void UserInputs();

private:
	UIButtonBase& Current() const;
	void Change();

	ITitleUI_InputGamepadListener* _titleUI = nullptr;
	Row _gameModeBtn; // The lower row.
	Row _safeAreaBtn;
	int _gameModeIdx = 0;
	int _safeAreaIdx = 0;
	bool _isEnableSafeArea = false; // The cursor is in the upper row.
};
