#pragma once

#include "game/ui/list/ItemHolderBase.h"
#include "game/ui/list/ScrollButtonList.h"
#include "game/ui/menu/records/AssetsCategoryControllers.h"
#include "masterdata/AchievementParam.h"

class Image;

namespace ui {

// An achievement in the list: what it takes, and when it was earned. A secret one says nothing until then.
class AssetsAchievementItem : public UIButtonBase {
public:
	void Initialize(ACHIEVEMENTPARAM::Defs achievement);
	void Select() override; // The player has seen it now, so it is new no more.

	static void Publish(Publisher& item);

private:
	Ref<Image> _icon;
	Ref<SceneObject> _lockIcon;
	Ref<MeshTextEx> _title, _context, _date;
	Ref<SceneObject> _newIcon;
};

// A row of the list. Its id is the achievement.
class AssetsAchievementItemHolder : public ItemHolderBase<AssetsAchievementItem> {
public:
	void SetItem(Ref<AssetsAchievementItem> item) override;
};

// The records' list of all achievements, below the number of those that are earned.
class AssetsAchievementController : public AssetsCategoryControllerBase,
									public IScrollButtonListListener<AssetsAchievementItemHolder> {
public:
	void Open() override;
	void Close() override;
	void OnUpdate() override { _scrollButtonList.OnUpdate(); }
	void SetActiveTouch(bool active) override { _scrollButtonList.SetActiveTouch(active); }
	bool IsEnableUserInputs() const override { return true; }
	void SetFocused(bool isFocused) override { _scrollButtonList.SetActiveCursor(isFocused); }
	void UserInputs() override { _scrollButtonList.UserInputs(); }

	void Decided(ScrollButtonList<AssetsAchievementItemHolder>&) override {}
	void Changed(ScrollButtonList<AssetsAchievementItemHolder>& list) override;

	static void Publish(Publisher& category);

private:
	void AddRows();
	void MakeLook(int row);
	void ShowRate();

	Ref<AssetsAchievementItemHolder> _itemHolder; // The template of the rows.
	int _scrollAddNum = 1;                        // How many rows out of view get their looks in a frame.
	Ref<RectTransform> _buttonParent;
	Ref<SceneObject> _scrollCursor;
	Ref<InputTouchTarget> _dragArea;
	Ref<ScrollBar> _scrollbar;
	Ref<MeshTextEx> _rateFraction;
	ScrollButtonList<AssetsAchievementItemHolder> _scrollButtonList;
};

}
