#pragma once

#include "game/ui/dialog/TipsPictures.h"
#include "game/ui/list/ItemHolderBase.h"
#include "game/ui/list/ScrollButtonList.h"
#include "game/ui/menu/CategoryPage.h"
#include "game/ui/widget/UIButtonBase.h"
#include "masterdata/TipsDialogParam.h"

#include <map>
#include <memory>
#include <vector>

class BTweenGroup;
class InputOnceFlickTarget;
class InputTouchTarget;
class MeshTextEx;
class OperateGuideIcon;
class RawImage;
class RectTransform;
class SceneObject;
class ScrollBar;
class Texture;
class UITabButtonBase;

namespace ui {

// The title of a tip in the list.
class TipsMenuItem : public UIButtonBase {
public:
	void Initialize(TIPSDIALOGPARAM::Defs tip);
	void Select() override; // The tip is read now, so it is new no more.

	static void Publish(Publisher& item);

private:
	Ref<MeshTextEx> _text;
	Ref<SceneObject> _newIcon;
};

// A row of the list. Its id is the tip.
class TipsMenuItemHolder : public ItemHolderBase<TipsMenuItem> {
public:
	void SetItem(Ref<TipsMenuItem> item) override;
};

// The main menu's page on which the player reads again the tips that they have come across: categories at the left,
// titles in the middle, and the chosen tip page by page at the right.
class TipsMenuManager : public CategoryPage<TipsMenuManager>,
						public ICategoryButtonListListener,
						public IScrollButtonListListener<TipsMenuItemHolder> {
public:
	static constexpr TIPSDIALOGPARAM::Defs TIPS_PARAM = TIPSDIALOGPARAM::Tips_Com_011;

	// Also marks the categories that have an unread tip.
	bool IsExistNewTips();

	void Decided(CategoryButtonList& list) override;
	void Changed(CategoryButtonList& list) override;
	void Decided(ScrollButtonList<TipsMenuItemHolder>& list) override {}
	void Changed(ScrollButtonList<TipsMenuItemHolder>& list) override;

	static void Publish(Publisher& page);

private:
	void Build() override;
	TIPSDIALOGPARAM::Defs Tip() const override { return TIPS_PARAM; }
	void OnSelecting() override { ChangeGuide(OPERATEGUIDEGROUP::MainMenu_Tips); }
	void ListInputs() override;
	void UpdateLists() override;
	void Release() override;
	void SetActiveTouch(bool active) override;
	void ChangeDeviceUI(Device device) override;

	void AddTipsButton();
	void MakeLook(int row);
	void UpdateDetail(int page);
	void ChangeTipsPageImpl(int sign);

	Ref<TipsMenuItemHolder> _itemHolder;               // template for the rows
	int _scrollAddNum = 1;                             // How many rows out of view get their looks in a frame.
	std::vector<Ref<UITabButtonBase>> _categoryButton; // indexed by TIPSCATEGORY
	Ref<SceneObject> _categoryPadCurosor;
	Ref<RectTransform> _scrollButtonParent;
	Ref<InputTouchTarget> _dragArea;
	Ref<ScrollBar> _scrollBar;
	Ref<SceneObject> _cursorTransform;
	Ref<SceneObject> _scrollNoItemText;
	Ref<SceneObject> _detailRoot;
	Ref<RawImage> _tipsImage;
	Ref<MeshTextEx> _detail;
	std::vector<Ref<SceneObject>> _pageCountMark;
	std::vector<Ref<SceneObject>> _pageCurrentMark;
	Ref<UIButtonBase> _leftArrow;
	Ref<UIButtonBase> _rightArrow;
	Ref<BTweenGroup> _loadTween;
	Ref<InputOnceFlickTarget> _detailFlickTarget;
	Ref<OperateGuideIcon> _guideL;
	Ref<OperateGuideIcon> _guideR;

	ScrollButtonList<TipsMenuItemHolder> _scrollButtonList;
	TipsPictures _pictures;
	int _currentPageIdx = 0;
	int _maxPageIdx = 0;
};

} // namespace ui
