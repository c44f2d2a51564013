#pragma once

#include "game/core/update/SingletonBehaviour.h"
#include "game/services/input/InputSystemManager.h"
#include "game/ui/dialog/DialogButton.h"
#include "game/ui/list/CategoryButtonList.h"
#include "game/ui/menu/MainMenuInOutAnim.h"
#include "game/ui/menu/MainMenuPage.h"
#include "game/ui/title/options/OptionMenuBase.h"
#include "masterdata/TipsDialogParam.h"

#include <array>
#include <vector>

class MeshTextEx;
class OptionLanguageMenu;
class OptionSaveLoadMenu;
class OptionSettingMenu;
class SceneObject;
class UIButtonBase;

// The menu of saves, settings and languages. As a tab of the main menu it has a column of categories beside its
// page; from the title and from the story it shows one page alone, in a frame of its own.
class OptionMenuManager : public SingletonBehaviour<OptionMenuManager>,
						  public IMainMenuPage,
						  public ICategoryButtonListListener,
						  public IOptionMenuManager {
public:
	// In CategorySelect the gamepad's cursor is in the column, and in Decided on the page.
	enum class State { Starting, CategorySelect, Decided, ShowTips, GoTitleDialog, Finishing, Finished };
	enum class Category { Save, Load, Option, Language, GoTitle, Back };
	enum class Type { Normal, Title, Event, SleepEvent };

	// These tips show at the first visit from the main menu.
	static constexpr TIPSDIALOGPARAM::Defs TIPS_PARAM = TIPSDIALOGPARAM::Tips_Com_012;
	static constexpr TIPSDIALOGPARAM::Defs CONTROLLER_TIPS_PARAM = TIPSDIALOGPARAM::Tips_Controller_001;

	// Opens it as a tab of the main menu.
	void Open(int sign) override;
	void Close(int sign) override;
	bool IsClosed() const override { return !IsOpenOptionMenu(); }
	bool IsBusy() const override;
	void OnChangeDevice(Device device, GamepadType type) override;
	// Unsaved changes: the main menu has the question asked, and passes the answer back.
	bool IsModified() const;
	void OpenModifiedDialogExternal(DialogClosed callback);
	void CloseModifiedDialogExternal(DialogButton button);

	// One page alone. Each does nothing while the menu is open. In bed, saving first runs half of the day's end.
	void OpenTitleLoadMenu() { OpenAlone(Type::Title, Category::Load); }
	void OpenTitleOptionMenu() { OpenAlone(Type::Title, Category::Option); }
	void OpenTitleLanguageMenu() { OpenAlone(Type::Title, Category::Language); }
	void OpenEventSaveMenu(bool isSleep) { OpenAlone(isSleep ? Type::SleepEvent : Type::Event, Category::Save); }

	bool IsOpenOptionMenu() const { return _state != State::Finished; }
	bool FromMenuOpen() const { return _type == Type::Normal; }
	bool IsTitleLoad() const { return _type == Type::Title; }
	bool IsEvantSave() const { return _type == Type::Event || _type == Type::SleepEvent; }
	bool IsSleepSave() const { return _type == Type::SleepEvent; }
	bool IsDialog() const;
	// What happened at the latest visit; both hold until the menu opens again.
	bool IsLoad() const;
	bool ExecBeforeDayFinished() const;

	void OnClickBack();
	void FinishOptionMenu();
	void GoTitle();
	void DebugLoadFinished(); // Starts a game that was read by other means.

	void ToBackButton() override;
	void LeaveBackButton() override;
	void SetEnableBackButton(bool isEnabled) override;
	void Decided(CategoryButtonList& list) override;
	void Changed(CategoryButtonList& list) override;

	void OnCreate() override;
	void ExternalUpdate(float dt) override;
	void SetUpdatePriority() override;
	void SetUpdateType() override;
	static void Publish(Publisher& menu);

private:
	void OpenAlone(Type type, Category category);
	void Start(Type type, Category category, int sign);
	void OnStarted();
	Task<> ShowTips();
	void ChangeState(State state);
	void CloseMenu();
	std::array<OptionMenuBase*, 3> Pages() const;
	OptionMenuBase& CurrentPage() const;
	bool IsPageBusy() const;
	void ChangeCategory(Category category);
	void ShowCursors();
	void UserInputs();
	bool IsInside() const { return FromMenuOpen() && _state == State::Decided; }
	void OnCancel();
	void NameCancel();
	void GoTitleDialogFinished(DialogButton button);

	Ref<SceneObject> _root;     // Everything that shows; it is switched off while the menu is closed.
	Ref<SceneObject> _sheet;    // the sliding part
	Ref<SceneObject> _ownFrame; // The paper, the caption and the close button of a page that shows alone.
	Ref<SceneObject> _categoryTab;
	std::vector<Ref<UIButtonBase>> _categoryButton; // By Category.
	Ref<SceneObject> _categoryCursorPadTransform;
	Ref<MeshTextEx> _footerText;
	Ref<UIButtonBase> _closeButton;
	Ref<OptionSettingMenu> _settingMenu;
	Ref<OptionSaveLoadMenu> _saveLoadMenu;
	Ref<OptionLanguageMenu> _languageMenu;

	CategoryButtonList _categoryList;
	MainMenuInOutAnim _inOutAnim;
	InputSystemManager::ActionSetId _beforeActionSetId = InputSystemManager::ActionSetId::None;
	State _state = State::Finished;
	Type _type = Type::Normal;
	Category _currentCategory = Category::Save; // the open category
	bool _isCursoredToBackButton = false;
	bool _lockMenuUpdate = false; // The buttons round the page rest while something is busy.
};
