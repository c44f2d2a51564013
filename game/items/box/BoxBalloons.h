#pragma once

#include "engine/world/Component.h"

class BTweenGroup;
class Image;
class Sprite;

// Floats over a box of the farm, facing the camera, for as long as something lies in it.
class BoxBalloon : public Component {
public:
	enum class State { In, Wait, Out, Hide };
	bool IsShown() const { return _state != State::Hide; }

	void OnUpdate() override;
	static void Publish(Publisher& balloon);

protected:
	virtual bool ShouldOpen() const = 0;

private:
	void ChangeState(State state);

	Ref<BTweenGroup> _BTweenGroup;
	State _state = State::Hide;
};

// Over the shipping box. It shows a tick once the goods have been collected.
class DeliveryBoxBalloon : public BoxBalloon {
public:
	void OnStart() override;
	void OnUpdate() override;
	static void Publish(Publisher& balloon);

private:
	bool ShouldOpen() const override;

	Ref<Image> _icon;
	Ref<Sprite> _defaultSprite;
	Ref<Sprite> _checkSprite;
};

class MailboxBalloon : public BoxBalloon {
	bool ShouldOpen() const override;
};
