#pragma once

#include "engine/base/Math.h"
#include "game/items/ui/ItemBagOperateListItem.h"
#include "game/ui/list/ScrollButtonList.h"

namespace ui {

// A small window beside something on the screen, with a few things to do with it. Nothing opens it so far.
class AnimalNoteOperateWindow : public Component, IScrollButtonListListener<ItemBagOperateListItem> {
public:
	enum class State { Idle, Opened, FirstList, List }; // The cursor shows from the third frame on.
	using Operate = ItemBagOperateListItem::Operate;

	void Open(Ref<SceneObject> target);
	void Close();
	State CurrentState() const { return _curState; }
	Operate Current() const { return _scrollButtonList.GetCurrent()->OperateType(); } // the last one after a decision

	void OnUpdate() override;
	static void Publish(Publisher& window);

private:
	using List = ScrollButtonList<ItemBagOperateListItem>;

	void Decided(List& list) override;
	void Changed(List& list) override;
	void FollowTarget();

	Ref<SceneObject> _cursor;
	Ref<SceneObject> _window;
	std::vector<Ref<ItemBagOperateListItem>> _operateItems;
	Ref<RectTransform> _itemParent;
	float _windowPosY = 0;      // of the window, above the target
	float _windowMinusPosY = 0; // the same for a target that is lower than this on the screen:
	float _thresholdPosY = 0;

	List _scrollButtonList;
	Ref<SceneObject> _target;
	State _curState = State::Idle;
};

}
