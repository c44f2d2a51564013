#pragma once

#include "engine/world/Component.h"

class InputAction;
class UIButtonBase;

// Offers the flute on the HUD and on the pad while it can be blown.
class UIFluteButton : public Component {
public:
	void OnStart() override;
	void OnUpdate() override;
	static void Publish(Publisher& fields);

private:
	void Blow(int);

	Ref<UIButtonBase> _button;
	Ref<InputAction> _action;
};
