#pragma once

#include "engine/base/Delegate.h"
#include "game/ui/dialog/UIWindow.h"
#include "game/ui/widget/UIPanel.h"

#include <string>

class BTweenGroup;
class Canvas;
class MeshTextEx;

// A short message that goes by itself. While the game is paused, it stays.
class PopUpWindow : public UIPanel {
public:
	enum class State { Hide, In, Wait, Out };

	void Open(int msgId, float time, int sortOrder, Delegate<void()> onClose);
	void Close() { _window.Out(); }
	bool IsHide() const { return _window.IsClosed(); }
	void SetActive(bool isActive); // hides it temporarily
	void DebugOpen(const std::string& text);

	void OnCreate() override;
	void OnUpdate() override;
	static void Publish(Publisher& window);

private:
	void Open(const std::string& text, float time, int sortOrder);

	Ref<MeshTextEx> _text;
	Ref<BTweenGroup> _BTweenGroup;
	Ref<Canvas> _canvas;
	float _time = 0; // seconds left
	UIWindow<State, State::In, State::Wait, State::Out, State::Hide> _window;
};
