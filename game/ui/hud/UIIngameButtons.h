#pragma once

#include "engine/base/Delegate.h"
#include "engine/world/SceneObject.h"
#include "game/ui/widget/UIButtonBase.h"

class Image;

// Opens the bag.
class UIItemBagButton : public UIButtonBase {
public:
	void OnCreate() override;
};

// Opens the main menu.
class UIMainMenuButton : public UIButtonBase {
public:
	void OnCreate() override;
};

// A button that others borrow to offer a way back or out: to put an item away, to get off a horse.
class UIIngameCommonButton : public UIButtonBase {
public:
	enum class Icon { Back, Off };

	void SetUp(Delegate<void()> action, Icon iconType);
	void SetDisable(bool isDisable) {
		if (isDisable)
			Disable();
		else
			Enable();
	}
	void RemoveButton();
	void OnDisablePress();
	bool IsShown() const { return Host().IsActiveSelf(); }

	static void Publish(Publisher& button);

private:
	Ref<Image> _icon;
	Delegate<void()> _action;
};
