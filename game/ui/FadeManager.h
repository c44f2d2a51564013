/*
 * Declares the fade picture and the interface through which other code plays it. A caller awaits
 * the returned task, or polls IsFinish while somebody else's fade runs.
 */
#pragma once

#include "engine/base/Math.h"
#include "engine/base/Task.h"
#include "engine/world/Component.h"

class CanvasGroup;
class Image;

// The values index the table of alphas in PlayFadeSimple, so both must change together.
enum class FadeType : int { Out = 0, In = 1, HalfOut = 2, HalfIn = 3 }; // Out: the screen is covered

// A coloured picture over everything else that comes and goes.
class IFadeManager {
public:
	virtual Task<> PlayWhiteFadeSimple(float duration, FadeType type) = 0;
	virtual Task<> PlayBlackFadeSimple(float duration, FadeType type) = 0;
	virtual Task<> PlayFadeSimple(float duration, FadeType type, Color color) = 0;
	// False while the picture changes.
	virtual bool IsFinish() const = 0;
	// True for any alpha above 0, half fades included.
	virtual bool IsBlackout() const = 0;

protected:
	// Protected, so that nobody can delete the component through the interface.
	~IFadeManager() = default;
};

class FadeManager : public Component, public IFadeManager {
public:
	void Initialize();

	Task<> PlayWhiteFadeSimple(float duration, FadeType type) override;
	Task<> PlayBlackFadeSimple(float duration, FadeType type) override;
	Task<> PlayFadeSimple(float duration, FadeType type, Color color) override;
	bool IsFinish() const override { return _isFinish; }
	bool IsBlackout() const override;

	static void Publish(Publisher& fields);

private:
	Task<> PlaySimpleFade(float startVal, float endVal, float duration);

	Ref<CanvasGroup> _canvasGroup;
	Ref<Image> _image;
	// True from the start: before the first fade there is nothing to wait for.
	bool _isFinish = true;
};
