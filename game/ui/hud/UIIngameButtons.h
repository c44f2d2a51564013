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
	void SetDisable(bool isDisable); // Its cover then takes the touches, or the player would walk to what lies behind.
	void RemoveButton();
	void OnDisablePress();
	bool IsShown() const { return Host().IsActiveSelf(); }

	static void Publish(Publisher& button);

private:
	Ref<Image> _icon;
	Ref<InputTouchTarget> _disableUI;
	Delegate<void()> _action;
};
