#pragma once

#include "game/ui/list/CategoryButtonList.h"
#include "game/ui/list/ScrollButtonList.h"
#include "game/ui/title/creation/CharaMakePage.h"
#include "game/ui/widget/UIButtonBase.h"

#include <vector>

class CM_AppearanceItem;
class MeshTextEx;
class RectTransform;
class SceneObject;
class UIPortrait;

// A day in the grid. The birthday shows the player's face.
class CM_BirthdayButton : public UIButtonBase {
public:
	void Initialize(int day);
	void SetBirthday(bool isDecide);

	static void Publish(Publisher& button);

private:
	Ref<MeshTextEx> _day;
	Ref<UIPortrait> _icon;
	Ref<SceneObject> _check;
};

// Lets the player choose a season and a day for their birthday. Each choice goes into the profile at once.
class CharaMakeBirthday : public CharaMakePage,
						  public ICategoryButtonListListener,
						  public IScrollButtonListListener<CM_BirthdayButton> {
public:
	void Initialize(Ref<UIButtonBase> closeButton);

	using List = ScrollButtonList<CM_BirthdayButton>;
	void Decided(CategoryButtonList& list) override;
	void Changed(CategoryButtonList& list) override;
	bool OnExceedBottomMost(CategoryButtonList& list) override { return MoveTo(CursorType::Cancel); }
	bool OnExceedTopMost(CategoryButtonList& list) override { return false; }
	void Decided(List& list) override;
	void Changed(List& list) override;
	void OnExceedRightmost(List& list, int currentRow) override { MoveTo(CursorType::Cancel); }
	bool OnExceedBottomMost(List& list) override { return MoveTo(CursorType::Decide); }
	bool OnExceedTopmost(List& list) override { return MoveTo(CursorType::CategoryList); }

	static void Publish(Publisher& page);

private:
	void OnStarting() override;
	void UpdateLists() override { _scrollList.OnUpdate(); }
	void UserInputsOfList() override;
	void LeaveButton(CursorType button) override;
	void ShowListCursors(bool isPad) override;
	bool MoveTo(CursorType next); // returns false: no list wraps around
	void ShowBirthday();

	std::vector<Ref<CM_AppearanceItem>> _categoryButtons; // The seasons.
	Ref<SceneObject> _categoryPadCursor;
	Ref<RectTransform> _scrollParent;
	Ref<SceneObject> _scrollCursor;

	CategoryButtonList _categoryList;
	List _scrollList;
};
