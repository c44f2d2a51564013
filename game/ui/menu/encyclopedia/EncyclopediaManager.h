#pragma once

#include "game/ui/list/ScrollButtonList.h"
#include "game/ui/menu/CategoryPage.h"
#include "game/ui/menu/encyclopedia/EncyclopediaItem.h"

#include <vector>

class InputTouchTarget;
class RectTransform;
class ScrollBar;

namespace ui {

class EncyclopediaDetailBase;

// The main menu's page of everything that can be found: categories at the left, a grid of their entries in the middle,
// and the chosen entry at the right.
class EncyclopediaManager : public CategoryPage<EncyclopediaManager>,
							public ICategoryButtonListListener,
							public IScrollButtonListListener<EncyclopediaItemHolder> {
public:
	static constexpr TIPSDIALOGPARAM::Defs TIPS_PARAM = TIPSDIALOGPARAM::Tips_Com_009;

	// Also marks the categories that have an unread entry.
	bool IsExistNewCategory();

	void Decided(CategoryButtonList& list) override;
	void Changed(CategoryButtonList& list) override;
	void Decided(ScrollButtonList<EncyclopediaItemHolder>&) override {}
	void Changed(ScrollButtonList<EncyclopediaItemHolder>& list) override;

	static void Publish(Publisher& page);

private:
	using Category = EncyclopediaUtil::Category;

	void Build() override;
	TIPSDIALOGPARAM::Defs Tip() const override { return TIPS_PARAM; }
	void OnOpen() override;
	void ListInputs() override;
	void UpdateLists() override;
	void OnClose() override;
	void Release() override;
	void SetActiveTouch(bool active) override;
	void ChangeDeviceUI(Device device) override;

	void AddEncyclopediaButtons();
	void MakeEntry(int index);
	void ShowCurrentEntry();
	EncyclopediaDetailBase& Detail() const { return *_detailWindow.at(std::size_t(_category)); }

	Ref<EncyclopediaItemHolder> _holderTemplate;
	int _scrollAddNum = 1; // How many places out of view get their entries in a frame.
	Ref<RectTransform> _scrollButtonParent;
	Ref<SceneObject> _scrollCursor;
	Ref<InputTouchTarget> _dragArea;
	Ref<ScrollBar> _scrollbar;
	std::vector<Ref<EncyclopediaCategoryItem>> _categoryButtons;
	Ref<SceneObject> _categoryCursorPad;
	std::vector<Ref<EncyclopediaDetailBase>> _detailWindow; // By category.

	ScrollButtonList<EncyclopediaItemHolder> _scrollButtonList;
	Category _category = Category::Crop;
};

}
