#pragma once

#include "engine/world/Component.h"
#include "game/ui/dialog/UIWindow.h"

class BTweenGroup;
class CanvasGroup;
class Image;

// A panel that comes in, stays, and goes out.
class InOutController : public Component {
public:
	enum class State { In, Wait, Out, Hide };

	void In() { _window.In(); }
	void Wait() { _window.Stay(); }
	void Out() { _window.Out(); }
	State CurrentState() const { return _window.Current(); }

	virtual void SetUp() {}

	void OnCreate() override;
	void OnUpdate() override;
	static void Publish(Publisher& panel);

private:
	Ref<BTweenGroup> _BTweenGroup;
	Ref<CanvasGroup> _canvasGroup;
	bool _ignoreTimeScale = false;
	bool _existWait = false; // there is an animation "Wait" between opening and closing
	UIWindow<State, State::In, State::Wait, State::Out, State::Hide> _window;
};

// The game's title, as the story shows it.
class EventTitleLogo : public InOutController {
public:
	void SetUp() override;
	static void Publish(Publisher& logo);

private:
	Ref<Image> _image;
};
