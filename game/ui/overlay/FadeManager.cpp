/*
 * Fades a coloured image over the screen by moving its canvas group's alpha, in unscaled time.
 * PlayFadeSimple picks the alpha range and switches the image on or off, and PlaySimpleFade steps
 * the alpha. Overlapping fades share _latestFade: each takes a new number, and only the holder of
 * the latest may still change the alpha.
 */
#include "game/ui/overlay/FadeManager.h"

#include "engine/base/Time.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "game/services/input/InputTouchTarget.h"

COMPONENT(FadeManager)

void FadeManager::Publish(Publisher& fields) {
	fields.Required("canvasGroup", &FadeManager::_canvasGroup);
	fields.Required("image", &FadeManager::_image);
	fields.Required("canvas", &FadeManager::_canvas);
}

void FadeManager::Initialize() {
	_canvasGroup->SetAlpha(0);
	_touchObstruct = _image->Host().Get<InputTouchTarget>();
	_image->Host().SetActive(false);
}

bool FadeManager::IsBlackout() const { return _canvasGroup->Alpha() > 0; }
void FadeManager::SetTouchObstruction(bool flag) { _touchObstruct->SetActiveTouch(flag); }
int32_t FadeManager::GetSortingOrder() const { return _canvas->SortingOrder(); }

Task<> FadeManager::PlayWhiteFadeSimple(float duration, FadeType type) {
	return PlayFadeSimple(duration, type, Color::White);
}

Task<> FadeManager::PlayBlackFadeSimple(float duration, FadeType type) {
	return PlayFadeSimple(duration, type, Color::Black);
}

Task<> FadeManager::PlayFadeSimple(float duration, FadeType type, Color color) {
	struct Way {
		float from, to;
	};
	static constexpr Way ways[] = {{0, 1}, {1, 0}, {0, 0.5f}, {0.5f, 0}}; // by FadeType
	// HalfIn is 3 and runs from 0.5 to 0. The unsigned cast turns a negative type into a large
	// number, so one test rejects both ends and leaves 0 to 0.
	const Way way = uint32_t(type) < std::size(ways) ? ways[int(type)] : Way{};
	const bool isIn = type == FadeType::In || type == FadeType::HalfIn;
	if (!isIn) _image->Host().SetActive(true);
	_image->SetColor(color);
	Task<> fade = PlaySimpleFade(way.from, way.to, duration);
	// Relies on the fade having taken its number as soon as it was called. If fade 1 is overtaken
	// by 2, it no longer hides the image that 2 is using.
	const int number = _latestFade;
	co_await std::move(fade);
	if (isIn && number == _latestFade) _image->Host().SetActive(false);
}

// A later fade takes the screen over. Whoever waits for the earlier one still waits its time.
Task<> FadeManager::PlaySimpleFade(float startVal, float endVal, float duration) {
	struct Playing {
		~Playing() { fade._isFinish |= IsLatest(); }
		bool IsLatest() const { return number == fade._latestFade; }
		FadeManager& fade;
		const int number = ++fade._latestFade;
	} playing{*this};
	_isFinish = false;
	// Already at its end value, the fade finishes without waiting a frame.
	if (_canvasGroup->Alpha() == endVal) duration = 0;
	for (float elapsed = 0; elapsed < duration;) {
		elapsed += Time::UnscaledDelta();
		if (playing.IsLatest()) _canvasGroup->SetAlpha(Lerp(startVal, endVal, elapsed / duration));
		co_await NextFrame();
	}
	if (playing.IsLatest()) _canvasGroup->SetAlpha(endVal);
}
