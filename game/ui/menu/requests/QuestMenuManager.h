#pragma once

#include "game/items/quest/QuestViews.h"
#include "game/ui/list/ScrollButtonList.h"
#include "game/ui/menu/CategoryPage.h"
#include "game/ui/widget/UIButtons.h"

namespace ui {

class QuestCategoryItem : public UITabButtonBase {
public:
	quest::QuestType QuestType() const { return _typeId; }

	static void Publish(Publisher& tab);

private:
	quest::QuestType _typeId{};
};

// The main menu's page of requests, kind by kind. Of each kind the player may follow one, which stands first.
class QuestMenuManager : public CategoryPage<QuestMenuManager>,
						 public IScrollButtonListListener<QuestMenuItemHolder>,
						 public ICategoryButtonListListener {
public:
	enum class QuestFocusType { None, ToDo, QuestId };

	// The arguments don't change which row is current.
	void Initialize(QuestFocusType type, int questId) { MainMenuPage::Initialize(); }
	bool IsExistNewQuest(); // also shown by the categories' marks
	void ResetCache();      // The page remembers its category and rows for one opening of the menu.

	static void Publish(Publisher& page);

private:
	using List = ScrollButtonList<QuestMenuItemHolder>;

	void Build() override;
	TIPSDIALOGPARAM::Defs Tip() const override;
	void OnOpen() override;
	void OnSelecting() override { ShowPrompts(); }
	void UserInputs() override;
	void ListInputs() override { _scrollButtonList.UserInputs(); }
	void LeaveList() override { ChangeGamepadState(GamepadState::Category); }
	void UpdateLists() override;
	bool HasOpenWindow() const override { return _isAsking; }
	void OnClose() override { RememberScroll(); }
	void Release() override;
	void SetActiveTouch(bool active) override;
	void ChangeDeviceUI(Device device) override;

	void Decided(CategoryButtonList& list) override;
	void Changed(CategoryButtonList& list) override;
	void Decided(List& list) override;
	void Changed(List& list) override;

	quest::QuestType CurrentQuestType() const;
	bool CheckQuestType(quest::QuestType type) const; // whether the current category includes that kind
	void AddQuestButton();
	void Pin(bool isPinned);
	void RememberScroll();
	void ForgetPlace();
	void UpdateDetails();
	void DisableNewImpl(QuestMenuItemHolder& button);
	void ShowPrompts();
	void SetTodoImpl();
	void AskToReplaceTodo(quest::QuestId chosen);
	void SetAsking(bool isAsking);
	void OnTodoChanged();

	Ref<QuestMenuItemHolder> _itemHolder;
	Ref<QuestMenuItem> _itemTemplate;
	Ref<QuestMenuItem> _disableItemTemplate;
	int _scrollAddNum = 1;
	Ref<RectTransform> _todoItemRoot; // The followed request stands there, above the others, which scroll.
	Ref<RectTransform> _scrollArea;
	Ref<RectTransform> _scrollButtonParent;
	Ref<SceneObject> _scrollCursor;
	Ref<SceneObject> _padCursor;
	Ref<SceneObject> _scrollNoItemText;
	std::vector<Ref<QuestCategoryItem>> _categoryButtons;
	Ref<InputTouchTarget> _dragArea;
	Ref<ScrollBar> _scrollBar;
	Ref<UIButtonBase> _todoButton;
	Ref<QuestMenuDetailItem> _questMenuDetail;
	List _scrollButtonList;
	int _category = 0;
	// Where the player was, by category: the selected row, the first line in view, and where the list had scrolled.
	std::array<int, 4> _scrollSelectedIdxCashe{}, _scrollSelectedDesIdxCashe{};
	std::array<float, 4> _scrollSelectedDesCashe{};
	bool _isAsking = false; // whether to follow another request
};

} // namespace ui
