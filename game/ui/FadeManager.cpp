/*
 * Runs full-screen fades by changing the alpha of a canvas group over unscaled time. The white and
 * black variants only choose a colour; PlayFadeSimple turns the fade type into a start and end
 * alpha, and PlaySimpleFade steps between them frame by frame. Covering fades leave the picture's
 * object active, so that the matching uncovering fade has something to remove.
 */
#include "game/ui/FadeManager.h"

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
	// A type outside the table gets a zeroed Way, which fades to alpha 0.
	const Way way = uint32_t(type) < std::size(ways) ? ways[int(type)] : Way{};
	const bool isIn = type == FadeType::In || type == FadeType::HalfIn;
	// Must be active before the first step, or a covering fade would stay unseen until its end.
	if (!isIn) _image->Host().SetActive(true);
	_image->SetColor(color);
	co_await PlaySimpleFade(way.from, way.to, duration);
	if (isIn) _image->Host().SetActive(false);
}

Task<> FadeManager::PlaySimpleFade(float startVal, float endVal, float duration) {
	// With the end value already reached, or no duration, there is no waiting and no division by
	// zero.
	if (_canvasGroup->Alpha() != endVal && duration > 0) {
		_isFinish = false;
		struct Playing {
			// A destructor, so that the flag also returns to true when the task is dropped or
			// throws in mid-fade.
			~Playing() { isFinish = true; }
			bool& isFinish;
		} playing{_isFinish};
		for (float elapsed = 0; elapsed < duration;) {
			elapsed += Time::UnscaledDelta();
			_canvasGroup->SetAlpha(Lerp(startVal, endVal, elapsed / duration));
			co_await NextFrame();
		}
	}
	// The last step rarely lands exactly on the duration, so the end value is set outright.
	_canvasGroup->SetAlpha(endVal);
}
