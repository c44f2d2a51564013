#pragma once

#include "game/masterdata/Id.h"
#include "game/ui/list/ItemHolderBase.h"
#include "game/ui/title/home/FurnitureInfo.h"
#include "game/ui/widget/UIButtons.h"

class MeshTextEx;
struct MsgId;

// The parts of the furniture menu.

class FurnitureTabButton : public UITabButtonBase {
public:
	FurnitureCustomType Type() const { return _type; }
	static void Publish(Publisher& tab);

private:
	FurnitureCustomType _type = FurnitureCustomType::Bed;
};

// The picture of a model, with a tick while it stands in the house.
class FurnitureItem : public UIButtonBase {
public:
	void Initialize(FURNITUREPARAM::Defs row);
	void SetCheck(bool isCheck);
	static void Publish(Publisher& item);

private:
	Ref<Image> _icon;
	Ref<SceneObject> _check;
};

// An entry of the list. Its id is the model's place among those of its piece.
class FurnitureItemHolder : public ItemHolderBase<FurnitureItem> {
public:
	void Initialize(FurnitureInfo::Piece piece, int idx);
	FurnitureInfo::Piece Piece() const { return _piece; }
	void SetItem(Ref<FurnitureItem> item) override;
	bool IsCheck() const { return _isCheck; }
	void SetCheck(bool isCheck);

private:
	FurnitureInfo::Piece _piece{};
	FURNITUREPARAM::Defs _furnitureParamIdx{};
	bool _isCheck = false;
};

// The heading of a block, in a tab that offers two pieces.
class UIFurnitureSubCategory : public Component {
public:
	void SetActive(bool active);
	void Show(Id<MsgId> text, Ref<FurnitureItemHolder> firstEntry); // places the heading above the entry
	static void Publish(Publisher& heading);

private:
	Ref<MeshTextEx> _text;
};
