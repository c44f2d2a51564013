#pragma once

#include "game/ui/list/ItemHolderBase.h"
#include "game/ui/widget/UIButtonBase.h"
#include "masterdata/NpcNoteParam.h"

#include <vector>

class Image;
class MeshTextEx;
class UIPortrait;

namespace ui {

// A villager in the list of the notes: face, name, hearts, and what they are to the player.
class NpcNoteItem : public UIButtonBase {
public:
	void Initialize(NPCNOTEPARAM::Defs row);
	void Select() override; // The page is read now, so it is new no more.

	static void Publish(Publisher& item);

private:
	void ShowHearts(NPCNOTEPARAM::Defs row);

	Ref<MeshTextEx> _name;
	Ref<UIPortrait> _icon;
	Ref<SceneObject> _new;
	Ref<Image> _personCategory;
	std::vector<Ref<Image>> _favorabilityImage; // Each is the child of an empty heart.
};

// A row of the list. Its id is the villager.
class NpcNoteItemHolder : public ItemHolderBase<NpcNoteItem> {
public:
	NPCNOTEPARAM::Defs GetNpcId() const { return NPCNOTEPARAM::Defs(GetId()); }
	void SetItem(Ref<NpcNoteItem> item) override;
};

}
