#include "game/ui/FadeManager.h"

#include "engine/base/Time.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"

COMPONENT(FadeManager)

void FadeManager::Publish(Publisher& fields) {
	fields.Required("canvasGroup", &FadeManager::_canvasGroup);
	fields.Required("image", &FadeManager::_image);
}

void FadeManager::Initialize() {
	_canvasGroup->SetAlpha(0);
	_image->Host().SetActive(false);
}

bool FadeManager::IsBlackout() const { return _canvasGroup->Alpha() > 0; }

Task<> FadeManager::PlayWhiteFadeSimple(float duration, FadeType type) {
	return PlayFadeSimple(duration, type, Color::White);
}

Task<> FadeManager::PlayBlackFadeSimple(float duration, FadeType type) {
	return PlayFadeSimple(duration, type, Color::Black);
}

Task<> FadeManager::PlayFadeSimple(float duration, FadeType type, Color color) {
	bool isIn = type == FadeType::In || type == FadeType::HalfIn;
	float covered = type == FadeType::HalfOut || type == FadeType::HalfIn ? 0.5f : 1;
	if (!isIn) _image->Host().SetActive(true);
	_image->SetColor(color);
	co_await PlaySimpleFade(isIn ? covered : 0, isIn ? 0 : covered, duration);
	if (isIn) _image->Host().SetActive(false);
}

Task<> FadeManager::PlaySimpleFade(float startVal, float endVal, float duration) {
	if (_canvasGroup->Alpha() != endVal && duration > 0) {
		_isFinish = false;
		struct Playing {
			~Playing() { isFinish = true; }
			bool& isFinish;
		} playing{_isFinish};
		for (float elapsed = 0; elapsed < duration;) {
			elapsed += Time::UnscaledDelta();
			_canvasGroup->SetAlpha(Lerp(startVal, endVal, elapsed / duration));
			co_await NextFrame();
		}
	}
	_canvasGroup->SetAlpha(endVal);
}
