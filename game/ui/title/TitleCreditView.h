#pragma once

#include "engine/world/Component.h"
#include "game/ui/dialog/UIWindow.h"
#include "game/ui/widget/KestleScrollRect.h"

#include <string>

class BTweenGroup;
class MeshTextEx;
class SizeFitter;
class UIButtonBase;

// A long text over the title: the credits, an explanation. Its owner updates it each frame until IsClose.
class TitleCreditView : public Component {
public:
	enum class State { Init, Starting, Idle, Finishing, Finished };

	void Init();
	void SetTxt(const std::string& text);
	void SetActiveTouch(bool active);
	void SetEnableCancelPanel(bool active); // whether a tap beside it closes it
	void Open();
	void Close();
	bool IsClose() const { return _window.IsClosed(); }
	void ExternalUpdate();

	static void Publish(Publisher& view);

private:
	void Cancel();
	void OnTouchClose(InputTouch& touch, InputTouchTarget& target) { Cancel(); }

	Ref<RectTransform> _content;
	Ref<ScrollBar> _scrollbar;
	Ref<InputTouchTarget> _dragArea;
	Ref<SizeFitter> _sizeFlitter;
	Ref<MeshTextEx> _message;
	Ref<BTweenGroup> _bTweenGroup;
	Ref<InputTouchTarget> _cancelPanel;
	Ref<UIButtonBase> _backButton;
	KestleScrollRect _scrollRect;
	UIWindow<State, State::Starting, State::Idle, State::Finishing, State::Finished> _window;
	bool _cancelPanelEnable = true;
};
