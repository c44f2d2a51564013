/*
 * Fades a loading picture in and out over unscaled time and holds the input while it is up. Unless
 * locked, a black fade of the same length runs alongside, started but not awaited.
 */
#include "game/ui/LoadingScreen.h"

#include "engine/base/Time.h"
#include "engine/canvas/Canvas.h"
#include "engine/world/Publish.h"
#include "game/services/input/InputSystemManager.h"
#include "game/ui/AlwaysOnDisplayUIContainer.h"

COMPONENT(LoadingScreen)

void LoadingScreen::Publish(Publisher& fields) { fields.Required("canvasGroup", &LoadingScreen::_canvasGroup); }

void LoadingScreen::Initialize() {
	_canvasGroup->SetAlpha(0);
	_canvasGroup->Host().SetActive(false);
}

Task<> LoadingScreen::Open() {
	if (_isOpen) co_return;
	// Set before the first wait, so that a second Open returns at once instead of starting another
	// fade.
	_isOpen = true;
	InputSystemManager::Instance()->SwitchCurrentActionMap(InputSystemManager::ActionSetId::UI, true,
														   InputSystemManager::SwitchLockPriority::LoadingScreen);
	_canvasGroup->Host().SetActive(true);
	if (!_isLockedLoadingFade) {
		AlwaysOnDisplayUIContainer::Instance()->FadeManager().PlayBlackFadeSimple(DURATION, FadeType::Out).Forget();
	}
	co_await ChangeScreenAlpha(0, 1, DURATION);
}

Task<> LoadingScreen::Close() {
	if (!_isOpen) co_return;
	if (!_isLockedLoadingFade) {
		AlwaysOnDisplayUIContainer::Instance()->FadeManager().PlayBlackFadeSimple(DURATION, FadeType::In).Forget();
	}
	co_await ChangeScreenAlpha(1, 0, DURATION);
	// Only after the fade, or the picture would vanish at once.
	_canvasGroup->Host().SetActive(false);
	InputSystemManager::Instance()->SwitchCurrentActionMap(InputSystemManager::ActionSetId::None, false,
														   InputSystemManager::SwitchLockPriority::LoadingScreen);
	// Last, so that IsOpen stays true throughout the closing fade.
	_isOpen = false;
}

Task<> LoadingScreen::ChangeScreenAlpha(float startVal, float endVal, float duration) {
	_canvasGroup->SetAlpha(startVal);
	for (float elapsed = 0; elapsed < duration;) {
		elapsed += Time::UnscaledDelta();
		// After 0.1 of 0.4 seconds, opening gives an alpha of 0.25.
		_canvasGroup->SetAlpha(Lerp(startVal, endVal, elapsed / duration));
		co_await NextFrame();
	}
	_canvasGroup->SetAlpha(endVal);
}
