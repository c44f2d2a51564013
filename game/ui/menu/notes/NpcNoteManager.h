#pragma once

#include "game/ui/list/ScrollButtonList.h"
#include "game/ui/menu/CategoryPage.h"
#include "game/ui/menu/notes/NpcNoteItem.h"

class InputTouchTarget;
class RectTransform;
class ScrollBar;

namespace ui {

class NpcNoteDetail;

// The main menu's page of notes on the villagers: those whom the player has met at the left, the chosen one at the
// right.
class NpcNoteManager : public CategoryPage<NpcNoteManager>, public IScrollButtonListListener<NpcNoteItemHolder> {
public:
	static constexpr TIPSDIALOGPARAM::Defs TIPS_PARAM = TIPSDIALOGPARAM::Tips_Com_008;

	bool IsExistNewNpcNote() const;

	void Decided(ScrollButtonList<NpcNoteItemHolder>&) override {}
	void Changed(ScrollButtonList<NpcNoteItemHolder>& list) override;

	static void Publish(Publisher& page);

private:
	void Build() override;
	TIPSDIALOGPARAM::Defs Tip() const override { return TIPS_PARAM; }
	bool HasCategories() const override { return false; }
	void OnSelecting() override;
	void ListInputs() override;
	void UpdateLists() override;
	void OnClose() override;
	void Release() override;
	void SetActiveTouch(bool active) override;
	void ChangeDeviceUI(Device device) override;

	void AddNpcNoteButton();
	void MakeLook(int row);
	void UpdateDetails();

	Ref<NpcNoteItemHolder> _itemHolder; // The templates of a row and of its looks.
	Ref<NpcNoteItem> _noteItemTemplate;
	int _scrollAddNum = 1; // How many rows out of view get their looks in a frame.
	Ref<InputTouchTarget> _dragArea;
	Ref<ScrollBar> _scrollbar;
	Ref<RectTransform> _scrollButtonParent;
	Ref<SceneObject> _cursorTransform;
	Ref<NpcNoteDetail> _npcNoteDetail;
	Ref<SceneObject> _nobody;

	ScrollButtonList<NpcNoteItemHolder> _scrollButtonList;
	bool _isChanged = false; // Somebody else is chosen, and is shown once the last figure has been made.
};

}
