#pragma once

#include "engine/world/Component.h"
#include "game/ui/dialog/UIWindow.h"

#include <vector>

class UIButtonBase;
namespace keys::OperateGuideGroup {
enum Defs : int32_t;
}

namespace production {

// The directions that the pad presses in this frame.
struct PadStep {
	bool up = false, down = false, left = false, right = false;

	static PadStep Read();
};

// One window of a machine's menu, with its button that closes it. It takes touches and reads the pad only while it
// stands still and no other window lies over it.
class MachineWindow : public Component {
public:
	enum class State { Starting, Selecting, Waiting, Closing, Close };

	Delegate<void()> Closed; // called when the window has closed

	virtual void Initialize();
	void Open();
	void Close();
	bool IsClosed() const { return _window.IsClosed(); }
	bool IsCanceled() const { return _isCanceled; } // The player has left it by its close button, or by Cancel.
	// It rests under a dialog or another window.
	void SetWaiting(bool isWaiting);

	void OnUpdate() override;
	static void Publish(Publisher& window);

protected:
	virtual void Fill() = 0; // called at each opening
	virtual void UserInputs() = 0;
	virtual void ShowCursors() = 0; // shows the gamepad's cursors if HasPad, else hides them
	virtual void SetActiveTouch(bool active);

	GameHold& Hold() const { return _window.Hold(); }
	bool HasPad() const;
	void Cancel();
	void ShowPrompts(keys::OperateGuideGroup::Defs group);
	// Moves the pad's cursor to another part of the window.
	template <class Part>
	void MoveFocus(Part& focus, Part to) {
		if (focus == to) return;
		focus = to;
		OnFocusMoved();
	}

	Ref<UIButtonBase> _closeButton;

private:
	void OnFocusMoved();
	void Refresh();

	Ref<BTweenGroup> _BTweenGroup;
	UIWindow<State, State::Starting, State::Selecting, State::Closing, State::Close> _window;
	bool _isCanceled = false;
};

// A column of buttons. The pad passes over those that are hidden, and finds the close button beside them.
class ButtonMenu : public MachineWindow {
public:
	Delegate<void(int32_t)> Chosen; // by the button's number; the window stays open

	void Initialize() override;
	int32_t SelectIdx() const { return _selectIdx; }
	static void Publish(Publisher& menu);

protected:
	void ShowButton(int32_t idx, bool isShown);
	void Fill() override;

	std::vector<Ref<UIButtonBase>> _buttons;

private:
	void UserInputs() override;
	void ShowCursors() override;
	void SetActiveTouch(bool active) override;
	int32_t Neighbour(int32_t step) const;

	bool _wraps = false; // The pad goes round from the last button to the first.
	int32_t _selectIdx = 0;
	bool _isOnClose = false;
};

}
