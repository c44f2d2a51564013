#pragma once

#include "game/ui/title/creation/CharaMakePage.h"

class OptionSettingItemInputSettings;
class UIButtonBase;

// The first page of character creation when a gamepad is connected: whether to play with it.
class TitleGamepadOption : public CharaMakePage {
public:
	void Initialize(Ref<UIButtonBase> closeButton);

	static void Publish(Publisher& page);

private:
	void OnStarting() override;
	void UserInputsOfList() override;
	void ShowListCursors(bool isPad) override;
	void Submit() override;

	Ref<OptionSettingItemInputSettings> _inputSettings;
};
