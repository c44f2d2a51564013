#pragma once

#include "game/ui/list/ScrollButtonList.h"
#include "game/ui/widget/UIButtonBase.h"

#include <vector>

class Image;
class MeshTextEx;
class RectTransform;
class SceneObject;

// An outfit in the list.
class DressUpFashionButton : public UIButtonBase {
public:
	void Initialize(int idx);
	int GetTableIdx() const { return _tableIdx; }

	static void Publish(Publisher& button);

private:
	int _tableIdx = 0; // a row of FashionParam
	Ref<Image> _icon;
};

// Describes an outfit.
class DressUpFashionDetail : public Component {
public:
	void UpdateDetail(int idx);

	static void Publish(Publisher& detail);

private:
	Ref<MeshTextEx> _name;
	Ref<MeshTextEx> _desc;
	std::vector<Ref<SceneObject>> _effectIcon;
};

// A list of all outfits there are, whose choice is put on at once. The dresser shows the player's own clothes on the
// page of looks instead.
class DressUpFashion : public Component, public IScrollButtonListListener<DressUpFashionButton> {
public:
	enum class State { Initialize, Starting, Selecting, Finishing, Finished };

	void Initialize();
	void Open();
	bool IsFinished() const { return _state == State::Finished; }
	bool IsCanceled() const { return _isCanceled; }

	using List = ScrollButtonList<DressUpFashionButton>;
	void Decided(List& list) override;
	void Changed(List& list) override;
	bool OnExceedBottomMost(List& list) override { return LeaveList(); }
	bool OnExceedTopmost(List& list) override { return LeaveList(); }

	void OnUpdate() override;
	static void Publish(Publisher& panel);

private:
	void AddScrollButton();
	void UserInputs();
	bool LeaveList();
	void PutCursor(bool isOnDecide);
	void Finish(bool isCanceled);

	Ref<DressUpFashionButton> _template;
	Ref<RectTransform> _scrollParent;
	Ref<SceneObject> _scrollCursor;
	Ref<UIButtonBase> _decideButton;
	Ref<DressUpFashionDetail> _detail;
	List _scrollList;
	bool _isDecideCursor = false; // the gamepad's cursor is on that button
	bool _isCanceled = false;
	State _state = State::Initialize;
};
