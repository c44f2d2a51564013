#pragma once

#include "game/ui/dialog/UIWindow.h"
#include "game/ui/list/ListWithCancel.h"
#include "masterdata/MineParam.h"

class MeshTextEx;

// A floor at which the player may begin.
class MineSelectUIItem : public UIButtonBase {
public:
	int32_t Floor() const { return _floor; }
	void SetFloor(int32_t floor); // also updates the text

	static void Publish(Publisher& fields);

private:
	Ref<MeshTextEx> _text;
	int32_t _floor = 0;
};

// Asks at which floor a mine is to be entered: the first, or the one below any resting place that the player has
// reached. It tells the answer to the MineManager. Where there is nothing to choose, it answers unseen.
class MineSelectFloorIUI : public Component, IScrollButtonListListener<MineSelectUIItem> {
public:
	enum class State { Initialize, Starting, Selecting, Finishing, Finished };

	void Init();
	void Open(Id<MINEPARAM> mineParam);
	void Release();
	State CurrentState() const { return _hasShown ? _window.Current() : State::Initialize; }
	bool Selected() const { return _selectFloor != 0; }

	void OnUpdate() override;
	static void Publish(Publisher& fields);

private:
	using List = ScrollButtonList<MineSelectUIItem>;

	std::vector<int32_t> StartFloors() const;
	void Show();
	void SetResult(int32_t floor);
	void Finish(int32_t floor);
	void Cancel(int);
	void SetActiveTouch(bool active);
	void PointAt(bool backButton);

	void Decided(List& list) override;
	void Changed(List&) override;
	void OnExceedRightmost(List&, int) override;

	Ref<BTweenGroup> _BTweenGroup;
	Ref<RectTransform> _itemRoot;
	Ref<SceneObject> _cursor;
	Ref<ScrollBar> _scrollbar;
	Ref<InputTouchTarget> _dragArea;
	Ref<MineSelectUIItem> _itemTemplate;
	Ref<UIButtonBase> _backButton;

	UIWindow<State, State::Starting, State::Selecting, State::Finishing, State::Finished> _window;
	List _scrollButtonList;
	MINEPARAM::Defs _targetMine = MINEPARAM::None;
	int32_t _selectFloor = 0; // 0: none
	bool _hasShown = false;
	bool _isSelectBackButton = false;
};
