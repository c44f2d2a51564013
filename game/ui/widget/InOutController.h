#pragma once

#include "engine/world/Component.h"

class BTweenGroup;
class CanvasGroup;
class Image;

// A panel that comes in, stays, and goes out.
class InOutController : public Component {
public:
	enum class State { In, Wait, Out, Hide };

	void In();
	void Wait();
	void Out();
	State CurrentState() const { return _state; }

	virtual void SetUp() {}

	void OnCreate() override;
	void OnUpdate() override;
	static void Publish(Publisher& panel);

private:
	bool IsPlaying() const;
	void Play(std::string_view animation);

	Ref<BTweenGroup> _BTweenGroup;
	Ref<CanvasGroup> _canvasGroup;
	bool _ignoreTimeScale = false;
	bool _existWait = false; // it moves while it stays
	State _state = State::Hide;
};

// The game's title, as the story shows it.
class EventTitleLogo : public InOutController {
public:
	void SetUp() override;
	static void Publish(Publisher& logo);

private:
	Ref<Image> _image;
};
