#pragma once

#include "game/core/update/SingletonBehaviour.h"
#include "game/ui/dialog/DialogButton.h"
#include "game/ui/menu/MainMenuPage.h"

// The menu of saves, settings and languages. It opens as a tab of the main menu, from the title, or from the story.
// Stand-in: it can't be opened yet.
class OptionMenuManager : public SingletonBehaviour<OptionMenuManager>, public IMainMenuPage {
public:
	// As a tab of the main menu.
	void Open(int sign) override {}
	void Close(int sign) override {}
	bool IsClosed() const override { return !IsOpenOptionMenu(); }
	bool IsBusy() const override { return false; }
	void OnChangeDevice(Device device, GamepadType type) override {}
	bool IsModified() const { return false; }
	bool IsDialog() const { return false; }
	void OnClickBack() {}
	void OpenModifiedDialogExternal(DialogClosed callback) {}
	void CloseModifiedDialogExternal(DialogButton button) {}

	// From the story. In bed, saving first runs the first half of the day's end.
	void OpenEventSaveMenu(bool isSleep) {}
	bool ExecBeforeDayFinished() const { return false; }
	bool IsEvantSave() const { return false; }
	bool IsSleepSave() const { return false; }
	bool IsTitleLoad() const { return false; }
	bool IsLoad() const { return false; }

	bool IsOpenOptionMenu() const { return false; }
	void FinishOptionMenu() {}

	void SetUpdatePriority() override;
	void SetUpdateType() override;
};
