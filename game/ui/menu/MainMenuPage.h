#pragma once

#include "game/core/update/ISingletonBehaviourUpdate.h"
#include "game/core/update/SingletonBehaviour.h"
#include "game/services/input/InputSystemManager.h"
#include "game/ui/menu/MainMenuInOutAnim.h"
#include "masterdata/OperateGuideGroup.h"
#include "masterdata/TipsDialogParam.h"

class SceneObject;

// What the main menu asks of whatever stands behind a tab. Open and Close return at once; the menu then polls.
class IMainMenuPage {
public:
	using Device = InputSystemManager::Device;
	using GamepadType = InputSystemManager::GamepadType;

	// The sign says from or to which side the page slides.
	virtual void Open(int sign) = 0;
	virtual void Close(int sign) = 0;
	virtual bool IsClosed() const = 0;
	virtual bool IsBusy() const = 0; // The menu neither changes tabs nor closes meanwhile.
	virtual void OnChangeDevice(Device device, GamepadType type) = 0;

protected:
	~IMainMenuPage() = default;
};

// What a MainMenuPage does whichever manager it is.
class AnyMainMenuPage : public IMainMenuPage {
public:
	enum class State { Initialize, Starting, ShowTips, Selecting, Finishing, Finished };

	// Builds the page anew from the state of the game. The menu calls it before each Open.
	void Initialize();
	void Open(int sign) final;
	void Close(int sign) final;
	bool IsClosed() const final { return _state == State::Initialize || _state == State::Finished; }
	bool IsBusy() const final;
	void OnChangeDevice(Device device, GamepadType type) final;
	State CurrentState() const { return _state; }

protected:
	~AnyMainMenuPage() = default;

	// A page overrides what it needs, in the order of its life. First it makes its rows.
	virtual void Build() {}
	// The tip that explains the page at the first visit.
	virtual TIPSDIALOGPARAM::Defs Tip() const { return TIPSDIALOGPARAM::None; }
	// False while the page is shown without the menu around it.
	virtual bool IsInMenu() const { return true; }
	// Called when the page starts to slide in.
	virtual void OnOpen() {}
	// The player can use the page from now on.
	virtual void OnSelecting() {}
	// Each frame in which they can. By default, Cancel closes the menu.
	virtual void UserInputs();
	// Called in each frame while the page is open.
	virtual void UpdateLists() {}
	// True while a window of the page's own is open.
	virtual bool HasOpenWindow() const { return false; }
	// Called when the page starts to slide out.
	virtual void OnClose() {}
	// Removes what Build has made. Also called before Build.
	virtual void Release() {}

	virtual void SetActiveTouch(bool active) {}
	// Shows the cursors and guides for the device, when the page opens and when the device changes.
	virtual void ChangeDeviceUI(Device device) {}

	// True while a pad's Cancel leads back to the page's tabs.
	virtual bool IsInside() const { return false; }
	void ChangeGuide(OPERATEGUIDEGROUP::Defs guide); // in the strip of prompts

	void SetUpPage(SceneObject& sheet);
	void UpdatePage();

private:
	void ChangeState(State state);
	void ShowTip();
	bool HasShownTip() const;

	Ref<SceneObject> _sheet;
	MainMenuInOutAnim _inOutAnim;
	State _state = State::Initialize;
	int _inOutSign = 0;
};

// A page of the main menu: it slides in, shows its tip at the first visit, lets the player select, and slides out.
// Everything that it shows lies on one sheet, which is switched off while the page is closed. The template is a
// call of content/ui/menu/Page.lua. ui::TipsMenuManager is an example.
template <class T, class Page = AnyMainMenuPage>
class MainMenuPage : public SingletonBehaviour<T>, public Page {
public:
	void OnCreate() override {
		SingletonBehaviour<T>::OnCreate();
		this->SetUpPage(*this->Host().Find("Sheet"));
	}
	void ExternalUpdate(float) override { this->UpdatePage(); }
	void SetUpdatePriority() override {
		using Priority = Kestle::UpdatePriority;
		this->SetPriorities(Priority::Normal, Priority::InValid, Priority::InValid);
	}
};
