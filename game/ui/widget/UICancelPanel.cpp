/*
 * Turns a tap into a flag that can be polled with IsCanceled.
 */
#include "game/ui/widget/UICancelPanel.h"

#include "engine/world/Publish.h"

COMPONENT(UICancelPanel)
void UICancelPanel::Publish(Publisher& panel) { InputTouchTarget::Publish(panel); }

void UICancelPanel::OnCreate() {
	InputTouchTarget::OnCreate();
	SetActiveTouch(false);
}

void UICancelPanel::SetActive(bool active) {
	SetActiveTouch(active);
	// Switching the panel off also counts as canceled, so whoever waits goes on.
	_isCanceled = !active;
}

void UICancelPanel::OnRelease(InputTouch& touch, bool isMostFrontLayer) {
	if (IsLock || !isMostFrontLayer) return;
	_isCanceled = true;
	InputTouchTarget::OnRelease(touch, isMostFrontLayer);
}
