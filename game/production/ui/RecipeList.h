#pragma once

#include "game/items/ItemIds.h"
#include "game/ui/list/ItemHolderBase.h"
#include "game/ui/list/ScrollButtonList.h"

#include <string>

class ItemBagQualityStarView;
class MeshTextEx;
namespace keys::UIAssetPath {
enum Defs : int32_t;
}

namespace production {

// What a line of a machine's list says: a recipe, an ingredient or a material.
struct RecipeLine {
	int32_t id = 0; // chosen by the list's owner
	item::ItemId item = item::NO_ITEM;
	std::string note;               // under the item's name
	std::string value;              // at the line's end
	keys::UIAssetPath::Defs mark{}; // a picture before the value
	bool isEnabled = true;          // A grey line can still be pointed at.
	bool isNew = false;
};

// The button of a RecipeLine.
class RecipeListItem : public UIButtonBase {
public:
	void SetUp(const RecipeLine& line);
	static void Publish(Publisher& row);

private:
	Ref<Image> _icon;
	Ref<MeshTextEx> _name;
	Ref<ItemBagQualityStarView> _quality;
	Ref<MeshTextEx> _note;
	Ref<MeshTextEx> _value;
	Ref<Image> _mark;
	Ref<SceneObject> _newMark;
	Ref<SceneObject> _disablePlate;
};

class RecipeListItemHolder : public ItemHolderBase<RecipeListItem> {
public:
	RecipeLine Line;
};

// The list of all three menus. Its lines are there at once, and get their looks a few a frame.
class RecipeList : public Component, private IScrollButtonListListener<RecipeListItemHolder> {
public:
	Delegate<void()> OnChanged; // called when another line becomes the current one
	Delegate<void()> OnDecided;
	// The pad leaves the list. Without a listener it stays, or goes round to the top.
	Delegate<void()> OnLeaveRight;
	Delegate<void()> OnLeaveBottom;

	void Initialize(int32_t layout); // a row of ScrollButtonListParam
	void Fill(std::vector<RecipeLine> lines, int32_t current = 0);
	const RecipeLine* Current() const; // null if the list is empty
	void ReplaceCurrent(RecipeLine line);

	void UserInputs() { _list.UserInputs(); }
	void SetActiveTouch(bool active) { _list.SetActiveTouch(active); }
	void SetActiveCursor(bool active) { _list.SetActiveCursor(active && Current()); }

	void OnUpdate() override { _list.OnUpdate(); }
	static void Publish(Publisher& list);

private:
	using List = ScrollButtonList<RecipeListItemHolder>;

	void MakeLook(int idx);
	void Changed(List&) override;
	void Decided(List&) override;
	void OnExceedRightmost(List&, int) override;
	bool OnExceedBottomMost(List&) override;

	Ref<RectTransform> _scrollButtonParent;
	Ref<SceneObject> _cursor;
	Ref<RecipeListItemHolder> _itemHolder;
	Ref<RecipeListItem> _listItemBase;
	Ref<InputTouchTarget> _dragArea;
	Ref<ScrollBar> _scrollbar;
	int _scrollAddNum = 1; // number of buttons that are created in each frame
	List _list;
	int _preIdx = 0; // the line that the owner was last told of
};

}
