/*
 * Remembers what SetActiveCursor was told, so that a button selected later shows or hides the hand
 * to match.
 */
#include "game/ui/title/TitleButton.h"

#include "engine/world/Publish.h"

COMPONENT(TitleButton)

void TitleButton::Select() {
	CommonUIButton::Select();
	SetSelectBase(_showsCursor);
}

void TitleButton::Decide() {
	CommonUIButton::Decide();
	OnConfirmed();
}

void TitleButton::SetActiveCursor(bool active) {
	_showsCursor = active;
	SetSelectBase(active && IsSelected());
}
