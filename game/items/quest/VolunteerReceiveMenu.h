/*
 * Declares the menu of volunteer requests, which owns its list and window and listens to the list
 * for selections and decisions. The scene parts are references named in Publish and must be in
 * place before Initialize.
 */
#pragma once

#include "game/items/quest/QuestViews.h"
#include "game/ui/dialog/UIWindow.h"
#include "game/ui/list/ScrollButtonList.h"

// Lists the good turns that are on offer, taken and done, and lets the player take one.
class VolunteerReceiveMenu : public Component, public IScrollButtonListListener<ui::QuestMenuItemHolder> {
public:
	enum class State { Opening, Select, Closing, Closed };
	// The values index _subCategories, and RefreshScrollButton adds the groups in this order.
	enum class VolunteerState { Requested, Received, Resolved };

	void Initialize();
	void Open();
	bool IsClosed() const { return _window.IsClosed(); }

	void OnUpdate() override;
	static void Publish(Publisher& menu);

private:
	using List = ScrollButtonList<ui::QuestMenuItemHolder>;

	void Decided(List& list) override;
	// Moving the selection only refreshes the detail and the button; it does not take the request.
	void Changed(List& list) override { SelectImpl(); }

	void RefreshScrollButton();
	void AddGroup(VolunteerState group, std::vector<int>& lastRows);
	void SelectImpl();
	void OnClickReceive();
	void OnClickBack();
	void SetActiveTouch(bool active);
	void ShowCursor();

	List _scrollButtonList;
	Ref<RectTransform> _scrollButtonParent;
	Ref<SceneObject> _cursor;
	Ref<ScrollBar> _scrollbar;
	// Copied for each row. The two templates below supply the look that is later put into that
	// copy.
	Ref<ui::QuestMenuItemHolder> _itemHolder;
	Ref<ui::QuestMenuItem> _itemTemplate;
	Ref<ui::QuestMenuItem> _disableItemTemplate;
	Ref<ui::QuestDetail> _detail;
	Ref<SceneObject> _noItemText;
	Ref<InputTouchTarget> _dragArea;
	Ref<UIButtonBase> _receiveButton;
	Ref<UIButtonBase> _backButton;
	std::array<Ref<RectTransform>, 3> _subCategories; // the groups' headings
	Ref<SceneObject> _aboveList;
	Ref<BTweenGroup> _BTweenGroup;
	int _scrollAddNum = 1;
	int _receiveDisActiveIdx = 0; // the rows before this index can be accepted
	UIWindow<State, State::Opening, State::Select, State::Closing, State::Closed> _window;
};
