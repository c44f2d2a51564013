#pragma once

#include "engine/base/Delegate.h"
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
	void Close();
	bool IsHide() const { return _state == State::Hide; }
	void SetActive(bool isActive); // out of the way for a while
	void DebugOpen(const std::string& text);

	void OnUpdate() override;
	static void Publish(Publisher& window);

private:
	void Open(const std::string& text, float time, int sortOrder);

	Ref<MeshTextEx> _text;
	Ref<BTweenGroup> _BTweenGroup;
	Ref<Canvas> _canvas;
	Delegate<void()> _onClose;
	float _time = 0; // seconds left
	State _state = State::Hide;
};
