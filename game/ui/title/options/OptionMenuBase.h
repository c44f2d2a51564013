#pragma once

#include "engine/world/Component.h"
#include "game/masterdata/Id.h"
#include "game/ui/dialog/DialogButton.h"
#include "game/ui/dialog/UIWindow.h"
#include "masterdata/CommonDialogParam.h"

#include <string_view>

class BTweenGroup;
class CanvasGroup;
class MeshTextEx;

// What the pages of the option menu ask of it.
class IOptionMenuManager {
public:
	// The gamepad's cursor goes to the button that closes the menu, at the right of the page, and comes back.
	virtual void ToBackButton() = 0;
	virtual void LeaveBackButton() = 0;
	virtual void SetEnableBackButton(bool isEnabled) = 0; // a question of the page has to be answered first

protected:
	~IOptionMenuManager() = default;
};

// A short message that says that something is done, and goes by itself. Meanwhile the player may go on.
class OptionPopUp {
public:
	static constexpr float COMPLETE_TIME = 1; // duration of the notice, in unscaled seconds

	void Initialize();
	void Open(Id<MsgId> msgId);
	void Hide() { _window.Reset(); }
	void Update();
	bool IsClosed() const { return _window.IsClosed(); }

	static void Publish(Publisher& popUp);

private:
	enum class State { In, Wait, Out, Finish };

	Ref<BTweenGroup> _BTweenGroup;
	Ref<MeshTextEx> _completeMessage;
	UIWindow<State> _window;
	float _completeTime = 0;
};

// A page of the option menu. It comes in, takes input, and goes out; the menu updates it. While it asks a question
// or writes a file, it is busy and takes no touches.
class OptionMenuBase : public Component {
public:
	enum class State { Initialize, Starting, Settings, Finishing, Finished };

	virtual void Initialize(IOptionMenuManager& manager) = 0;
	void Open();
	void Close();
	void CloseOneFrame(); // closes without an animation
	bool IsClosed() const { return _window.IsClosed(); }
	bool IsBusy() const { return _window.IsMoving() || _isWorking; }

	virtual void UpdatePage();     // called in each frame
	virtual void UserInputs() = 0; // While the page has the gamepad's cursor and isn't busy.
	virtual void SetActiveCursor(bool active) = 0;

	static void Publish(Publisher& page);

protected:
	void SetUp(IOptionMenuManager& manager, std::string_view in, std::string_view out);
	virtual void OnStarting() = 0;
	virtual void OnFinishing() {}
	virtual void OnOpened() {}

	// The page is busy until the task has ended, however it ends.
	void Work(Task<> task) { _work = StartRoutine(WorkOn(std::move(task))); }
	// Gives the player's answer to a row of CommonDialogParam.
	static Task<DialogButton> Ask(COMMONDIALOGPARAM::Defs question);
	static Task<> Tell(Id<MsgId> message);
	// Writes the system file behind the loading icon and applies its language. False when it can't be written; the
	// player has been told then.
	static Task<bool> SaveSystemData();

	IOptionMenuManager* _manager = nullptr;

private:
	Task<> WorkOn(Task<> task);

	Ref<BTweenGroup> _BTweenGroup;
	Ref<CanvasGroup> _canvasGroup;
	UIWindow<State, State::Starting, State::Settings, State::Finishing, State::Finished> _window;
	Ref<Routine> _work;
	bool _isWorking = false;
};
