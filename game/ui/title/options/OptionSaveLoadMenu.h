#pragma once

#include "game/ui/list/CategoryButtonList.h"
#include "game/ui/title/options/OptionMenuBase.h"

#include <string>
#include <vector>

class MeshTextEx;
class OptionSaveSlotDialog;
class SaveSlotButton;
class SceneObject;

// The option menu's list of the three saved games. It saves into a slot, or loads one and starts that game.
class OptionSaveLoadMenu : public OptionMenuBase, public ICategoryButtonListListener {
public:
	static constexpr float SAVING_TIME = 1.5f; // Unscaled seconds that a save takes at least.

	void Initialize(IOptionMenuManager& manager) override;
	void Open(bool isSave);
	bool IsSave() const { return _isSave; }
	bool IsDialog() const;
	void OnClickBack();

	// What has happened since the menu opened: a game was loaded; the first half of the day's end has run.
	bool IsLoad() const { return _isLoad; }
	bool ExecBeforeDayFinished() const { return _execBeforeDayFinished; }
	void ForgetVisit() {
		_isLoad = false;
		_execBeforeDayFinished = false;
	}

	// Starts the game that has just been read.
	void LoadFinished();

	void UpdatePage() override;
	void UserInputs() override;
	void SetActiveCursor(bool active) override { _categoryList.PointAtCurrent(active); }

	void Decided(CategoryButtonList& list) override;
	void Changed(CategoryButtonList& list) override;

	static void Publish(Publisher& page);

private:
	void OnStarting() override;
	void OnOpened() override;
	void OnFinishing() override;
	std::string Header() const;
	bool IsRefused() const;
	Task<> Refuse();
	Task<> Choose(int slot);
	Task<bool> Confirm(int slot);
	Task<> Save(int slot);
	Task<> BeforeDayFinish();
	Task<> Load(int slot);
	static Task<> LoadFinishedEvent();

	std::vector<Ref<SaveSlotButton>> _categoryButton;
	Ref<SceneObject> _categoryCursor;
	Ref<OptionSaveSlotDialog> _optionSaveSlotDialog;
	Ref<MeshTextEx> _headerText;
	OptionPopUp _popUp;

	CategoryButtonList _categoryList;
	int _lastSaveLoadSlot = 0; // initially selected in the list
	bool _isSave = false;
	bool _isLoad = false;
	bool _execBeforeDayFinished = false;
};
