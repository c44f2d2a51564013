#pragma once

#include "engine/base/Math.h"
#include "engine/base/Task.h"
#include "engine/world/Component.h"

#include <cstdint>

class Canvas;
class CanvasGroup;
class Image;
class InputTouchTarget;

enum class FadeType : int32_t { Out, In, HalfOut, HalfIn }; // Out covers the screen, In uncovers it

// A colour over everything else that comes and goes, also while the game is paused.
//
//	IFadeManager& fade = AlwaysOnDisplayUIContainer::FadeManager();
//	co_await fade.PlayBlackFadeSimple(0.5f, FadeType::Out);
class IFadeManager {
public:
	virtual Task<> PlayWhiteFadeSimple(float duration, FadeType type) = 0;
	virtual Task<> PlayBlackFadeSimple(float duration, FadeType type) = 0;
	virtual Task<> PlayFadeSimple(float duration, FadeType type, Color color) = 0;
	virtual bool IsFinish() const = 0; // false during a fade
	virtual void SetIsFinish(bool isFinish) = 0;
	virtual bool IsBlackout() const = 0; // the screen is covered, also in part
	virtual SceneObject& Transform() const = 0;
	// While it is on, nothing below gets touches.
	virtual void SetTouchObstruction(bool flag) = 0;
	virtual int32_t GetSortingOrder() const = 0;

protected:
	~IFadeManager() = default;
};

class FadeManager : public Component, public IFadeManager {
public:
	void Initialize();

	Task<> PlayWhiteFadeSimple(float duration, FadeType type) override;
	Task<> PlayBlackFadeSimple(float duration, FadeType type) override;
	Task<> PlayFadeSimple(float duration, FadeType type, Color color) override;
	Task<> PlaySimpleFade(float startVal, float endVal, float duration);
	bool IsFinish() const override { return _isFinish; }
	void SetIsFinish(bool isFinish) override { _isFinish = isFinish; }
	bool IsBlackout() const override;
	SceneObject& Transform() const override { return Host(); }
	void SetTouchObstruction(bool flag) override;
	int32_t GetSortingOrder() const override;

	static void Publish(Publisher& fields);

private:
	Ref<CanvasGroup> _canvasGroup;
	Ref<Image> _image;
	Ref<Canvas> _canvas;
	Ref<InputTouchTarget> _touchObstruct;
	bool _isFinish = true;
	int _latestFade = 0;
};
