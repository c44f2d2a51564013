#pragma once

#include "engine/world/Component.h"

class BTweenGroup;
class Image;
class Sprite;

// Floats over the shipping box while something lies in it, and shows a tick once that has been collected.
class DeliveryBoxBalloon : public Component {
public:
	enum class State { In, Wait, Out, Hide };

	void OnStart() override;
	void OnUpdate() override;
	static void Publish(Publisher& balloon);

private:
	static bool ShouldOpen();
	void ChangeState(State state);

	Ref<Image> _icon;
	Ref<BTweenGroup> _BTweenGroup;
	Ref<Sprite> _defaultSprite;
	Ref<Sprite> _checkSprite;
	State _state = State::Hide;
};
