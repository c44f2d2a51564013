/*
 * Covers and uncovers the screen by running one tween group and switching a canvas group's alpha
 * between 0 and 1. The picture stays up after PlayWipeIn until PlayWipeOut or SyncWipe(false)
 * hides it, and the same alpha answers EnableWipe.
 */
#include "game/ui/overlay/WipeManager.h"

#include "engine/canvas/Canvas.h"
#include "engine/world/Publish.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIExtensions.h"
#include "game/ui/tween/BTweenGroup.h"

COMPONENT(WipeManager)

void WipeManager::Publish(Publisher& fields) {
	fields.Required("canvasGroup", &WipeManager::_canvasGroup);
	fields.Required("tweens", &WipeManager::_BTweenGroup);
}

void WipeManager::Initialize() {
	_canvasGroup->SetAlpha(0);
	UIExtensions::SetIgnoreTimeScale(*_BTweenGroup, true);
}

Task<> WipeManager::PlayWipeIn() {
	_canvasGroup->SetAlpha(1);
	_BTweenGroup->Play(CommonTweenID::IN);
	co_await Until([&] { return !IsPlaying(); });
}

Task<> WipeManager::PlayWipeOut() {
	_canvasGroup->SetAlpha(1);
	_BTweenGroup->Play(CommonTweenID::OUT);
	co_await Until([&] { return !IsPlaying(); });
	// Hidden only after the wait, because an alpha of 0 any earlier would cut the sweep short.
	_canvasGroup->SetAlpha(0);
}

void WipeManager::SyncWipe(bool isIn) {
	if (isIn) _BTweenGroup->ResetBeginning(CommonTweenID::OUT); // the start of OUT covers the whole screen
	_canvasGroup->SetAlpha(isIn ? 1 : 0);
}
bool WipeManager::IsPlaying() const { return _BTweenGroup->IsPlaying(); }
bool WipeManager::EnableWipe() const { return _canvasGroup->Alpha() > 0; }
