#pragma once

#include "game/ui/list/ItemHolderBase.h"
#include "game/ui/menu/encyclopedia/EncyclopediaUtil.h"
#include "game/ui/widget/UIButtons.h"

class Image;

namespace ui {

// The button of one of the encyclopedia's categories.
class EncyclopediaCategoryItem : public UITabButtonBase {
public:
	using ItemId = EncyclopediaUtil::Category;

	ItemId GetItemId() const { return _item; }

	static void Publish(Publisher& button);

private:
	ItemId _item = ItemId::Crop;
};

// An entry in the encyclopedia's grid: its icon once it is found, and until then a question mark. Its id is its index
// within its category. Each of the two looks is a template that has only the parts which it shows.
class EncyclopediaItem : public UIButtonBase {
public:
	void Initialize(int index, EncyclopediaUtil::Category category);
	void DisableNewIcon();

	static void Publish(Publisher& entry);

private:
	void SetMedalView(keys::ItemParam::Defs item);

	Ref<SceneObject> _question;
	Ref<Image> _icon;
	Ref<SceneObject> _new;
	Ref<SceneObject> _medalRoot; // shown for items that can become a speciality
	Ref<SceneObject> _medalEmpty;
	Ref<SceneObject> _medal;
};

// A place in the grid, which gets its entry some frames after it is made.
class EncyclopediaItemHolder : public ItemHolderBase<EncyclopediaItem> {
public:
	void Initialize(int index, EncyclopediaUtil::Category category);
	EncyclopediaUtil::Entry GetTableIdx() const { return _tableIdx; }
	void DisableNewIcon();

private:
	EncyclopediaUtil::Entry _tableIdx{};
};

}
