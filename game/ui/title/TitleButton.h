#pragma once

#include "game/ui/widget/UIButtons.h"

// A button of the title. The hand stands beside the selected one while a gamepad or the keyboard is in use.
class TitleButton : public CommonUIButton {
public:
	void Select() override;
	void Decide() override;
	void SetActiveCursor(bool active);

private:
	bool _showsCursor = false;
};
