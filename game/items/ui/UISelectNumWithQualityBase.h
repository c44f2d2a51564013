#pragma once

#include "game/items/ui/ItemBagListItem.h"
#include "game/ui/list/ScrollButtonList.h"
#include "game/ui/picker/ItemSelectNumSetData.h"
#include "game/ui/picker/NumSelectUI.h"

#include <vector>

class CommonUIButton;

// What a UISelectNumWithQualityBase does whatever its record is.
class SelectNumWithQualityWindow : public Component,
								   public INumSelectListener,
								   public IScrollButtonListListener<ItemBagListItem> {
public:
	enum class Quality { Star_0, Star_1, Star_2, Star_3 };
	enum class State { Init, Opening, Open, Closing, Close };
	enum class InputMode { List, NumSelect, Btn };
	enum class BtnType { Decide, Cancel };

	// A quality's row, and what stands in its place when the item hasn't got that quality.
	struct ItemIconPare {
		Ref<ItemBagListItem> _ableItem;
		Ref<SceneObject> _disableRoot;

		void SetActive(bool active);
		static void Publish(Publisher& pare);
	};

	virtual void Initialize();
	void ExternalUpdate(); // call it in each frame
	void ChangeState(State state);
	void Close() { ChangeState(State::Closing); }
	bool IsClose() const { return _state == State::Close; }

	virtual void SetActiveTouch(bool active);
	virtual bool UserInputsBase() { return false; } // true: the list ignores input in this frame
	virtual void ChangeInputMode(InputMode mode) {}
	virtual void ChangeBtnType(BtnType type, bool playSE = true) {}
	virtual void OnChangeQuality(int idx);
	virtual void OnClickButton(int idx);
	virtual void SetItemNum(int idx);
	virtual int GetCurrentQualityIndex();
	virtual bool CanDecide() { return true; }

	void Decided(ScrollButtonList<ItemBagListItem>& list) override {}
	void Changed(ScrollButtonList<ItemBagListItem>& list) override;
	void OnNumChanged(int num) override; // a subclass first writes it into the record
	int GetMaxNum() override;

	static void Publish(Publisher& window);

protected:
	virtual ItemSelectNumSetData& WorkSpace() = 0;

	Ref<MeshTextEx> _itemnameHeader;
	Ref<BTweenGroup> _btwenGroup;
	std::vector<ItemIconPare> _itemPareList; // indexed by quality
	Ref<NumSelectUI> _numSelect;
	Ref<CommonUIButton> _decideButton;
	Ref<CommonUIButton> _cancelButton;
	Ref<SceneObject> _cursor;
	State _state = State::Init;
	InputMode _mode = InputMode::List;
	BtnType _btnType = BtnType::Decide;
	ScrollButtonList<ItemBagListItem> _scrollButtonList;
	ItemSelectNumSetData* _requireData = nullptr; // the caller's data, which Decide fills
	Ref<InputAction> _navigateAction;
	Ref<InputAction> _submitAction;
	Ref<InputAction> _cancelAction;
};

// A window that asks how many of each quality of an item to hand over. It works on a copy of the caller's
// record, and only Decide gives that back.
template <class T>
class UISelectNumWithQualityBase : public SelectNumWithQualityWindow {
protected:
	ItemSelectNumSetData& WorkSpace() override { return _workSpaceData; }

	T _workSpaceData;
};
