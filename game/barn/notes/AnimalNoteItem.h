/*
 * Splits a list entry into a light holder, which knows the animal's id, and the visible row, which
 * can be attached later and filled from it.
 */
#pragma once

#include "game/ui/list/ItemHolderBase.h"
#include "game/ui/widget/ColorTarget.h"

#include <vector>

class MeshTextEx;

namespace ui {

// An animal in the notebook's list: its picture, its name and its hearts.
class AnimalNoteItem : public UIButtonBase {
public:
	void Initialize(int32_t animalID, bool isDisable);
	void SaveColor() { _colorTarget.SaveColor(); }

	static void Publish(Publisher& row);

private:
	Ref<MeshTextEx> _name;
	Ref<Image> _icon;
	std::vector<Ref<Image>> _favorabilityImage;
	std::vector<Ref<SceneObject>> _disablePlates;
	ColorTarget _colorTarget;
};

class AnimalNoteItemHolder : public ItemHolderBase<AnimalNoteItem> {
public:
	void Initialize(int32_t animalID, bool isDisable);
	void SetItem(Ref<AnimalNoteItem> item) override;
	void Reload();

private:
	// Kept here because SetItem and Reload both need it after the holder's own Initialize.
	bool _isDisable = false;
};

}
