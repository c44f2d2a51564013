#pragma once

#include "engine/base/Math.h"
#include "game/core/update/SingletonBehaviour.h"
#include "game/services/input/InputSystemManager.h"
#include "game/ui/dialog/DialogButton.h"
#include "game/ui/list/CategoryButtonList.h"
#include "game/ui/menu/requests/QuestMenuManager.h"
#include "game/ui/widget/OperateGuideUI.h"
#include "game/ui/widget/UIButtons.h"
#include "masterdata/OperateGuideGroup.h"

#include <vector>

class InputAction;
class InputOnceFlickTarget;
class OperateGuideIcon;
class SceneObject;
class UIButtonBase;

// A tab of the main menu.
class MainMenuTabItem : public UITabButtonBase {
public:
	// Each tab stands at the place of its number.
	enum class ItemId { Map, Quest, Calender, NpcNote, Encyclopedia, Assets, Tips, Option, Happiness };

	ItemId GetItemId() const { return _item; }

	static void Publish(Publisher& tab);

private:
	ItemId _item = ItemId::Map;
};

// The menu with tabs that the player opens from the field. It pauses the game and shows one page at a time.
// Open or closed, it also lends the strip of button prompts to all screens.
class MainMenuManager : public SingletonBehaviour<MainMenuManager>, public ICategoryButtonListListener {
public:
	enum class State {
		Initializing,
		StartAnim,
		Starting,
		Map,
		Quest,
		Calender,
		NpcNote,
		Encyclopedia,
		PhotoAlbum,
		Assets,
		Tips,
		Option,
		Happiness,
		Saving,
		MenuClose,
		Finishing,
		Finished,
		StartingMapEvent,
		MapEvent
	};
	using ActionSetId = InputSystemManager::ActionSetId;

	// Opening and closing.
	void OpenFarmPad();
	void OpenQuestMenu(ui::QuestMenuManager::QuestFocusType type, int questId);
	void Close(ActionSetId overrideActionSetId); // None restores the actions that the player had before.
	void FinishMainMenu();                       // Closes the menu at once.
	bool IsOpenMainMenu() const { return _state != State::Finished; }
	bool IsBusy() const;
	bool WaitsForPlayer() const; // on an open page
	State CurrentState() const { return _state; }

	// The story shows the map alone, until the map says that its cover has opened.
	void PlayOpenCoverAnim();
	void NoticeEndOpenCoverAnim();
	bool IsEventMap = false; // true: button prompts are hidden

	// How much of the menu the story has opened: the tabs at all, and the last of them.
	bool IsCanOpenMenu() const;
	bool IsCanOpenHappiess() const;

	// Used by the pages.
	bool CanMenuClose() const { return _canMenuClose; }
	void SetCanMenuClose(bool canMenuClose) { _canMenuClose = canMenuClose; }
	void SetCanMenuInputs(bool canMenuInputs);
	void SetActiveTouch(bool active);
	void SetActiveTouchBackButton(bool active);
	void SetEnableBackButton(bool active);
	void SetSelectCloseButton(bool selected);
	void SetActiveCloseButton(bool active);
	void OnPadSelectBackButton();

	// Each lets its tab's mark say whether the page has something new.
	void QuestTabUpdate();
	void NpcNoteTabUpdate();
	void EncyclopediaTabUpdate();
	void AssetsTabUpdate();
	void TipsTabUpdate();

	// The strip of button prompts.
	void ChangeOperateGuide(OPERATEGUIDEGROUP::Defs guideId,
							OperateGuideUI::BaseType type = OperateGuideUI::BaseType::Normal,
							OperateGuideUI::CanvasOverride canvasOverride = OperateGuideUI::CanvasOverride::None);
	void ChangeOperateGuide(OPERATEGUIDEGROUP::Defs guideId, OperateGuideUI::CanvasOverride canvasOverride,
							OperateGuideUI::BaseType type);
	void CloseOperateGuide();
	void HideOperateGuide(bool isHidden); // whatever it shows meanwhile
	void SetOperateGuideHoldValue(float val, int idx);
	void NameCancelInGuide(bool leadsBack);
	void SetLockOperateGuide(bool isLock); // true: the strip stays open

	void Decided(CategoryButtonList& list) override {}
	void Changed(CategoryButtonList& list) override { OnChangeCategory(); }

	void OnCreate() override;
	void ExternalUpdate(float dt) override;
	void SetUpdatePriority() override;
	static void Publish(Publisher& menu);

private:
	using ItemId = MainMenuTabItem::ItemId;

	void SetUpTabs();
	void ChangeState(State next);
	void PreChangeState(State next);
	void EnterPage(ItemId item, int sign);
	int Side(State of, State from) const;
	void PauseGame();
	void StartMapEvent();
	void BeginFinishing();
	void ResumeGame();
	void ShowFirstPage();
	void BeginClosing();
	bool IsClosedCurrentMenu() const;

	void UserInputs();
	bool IsAskedToOpen() const;
	void OnChangeCategory();
	void OnChangeCategoryImpl(ItemId item);
	void OnFlickBackGround(Vector2 flickVec);
	void OnClickClose(int idx);
	void ModifiedDialogFinished(DialogButton button);
	void ModifiedDialogFinishedToCategoryChange(DialogButton button);
	void OnChangeTargetDevive(InputSystemManager::Device device, InputSystemManager::GamepadType type);
	MainMenuTabItem& Tab(ItemId item) const { return *_tabButton.at(std::size_t(item)); }

	Ref<SceneObject> _frame; // Holds the tabs and the close button, and is switched off while the menu is closed.
	std::vector<Ref<MainMenuTabItem>> _tabButton;
	Ref<SceneObject> _menuTabRoot;
	Ref<SceneObject> _tabCursor;
	Ref<UIButtonBase> _closeButton;
	Ref<InputOnceFlickTarget> _backGroundFlickTarget;
	Ref<InputOnceFlickTarget> _categoryFlickTarget;
	Ref<OperateGuideIcon> _buttonL;
	Ref<OperateGuideIcon> _buttonR;
	Ref<OperateGuideUI> _guideUI;

	CategoryButtonList _menuTabList;
	Ref<InputAction> _playerOpenMenuButtonAction;
	ActionSetId _beforeActionSetId = ActionSetId::None;
	State _state = State::Finished;
	bool _canMenuInputs = true;
	bool _canMenuClose = true;
	bool _canTabInput = false; // Cleared by every change of state, until nothing is busy.
	ui::QuestMenuManager::QuestFocusType _questFocusType = ui::QuestMenuManager::QuestFocusType::ToDo;
	int _questMenuId = -1;
	ItemId _tempItem = ItemId::Map; // The tab that was chosen while the options had unsaved changes.
};
