#pragma once

#include "engine/base/Object.h"

class CanvasGroup;
class SceneObject;

// Slides a page of the main menu in and out while it fades. Its page updates it; it runs on unscaled time.
// A sign of +1 means the right side, -1 the left, and 0 fades in place.
class MainMenuInOutAnim {
public:
	enum class State { In_1, In_2, Out_1, Out_2, Wait, Hide };

	virtual ~MainMenuInOutAnim() = default;

	void Initialize(SceneObject& page); // The page needs a CanvasGroup.
	void StartInAnim(int sign);
	void StartOutAnim(int sign);
	void OnUpdate();
	bool IsAnimationFinished() const { return _state == State::Wait || _state == State::Hide; }

	void ResetPosDefault() { SetX(0); }
	void SetAlpha(float alpha);

protected:
	virtual void ChangeState(State state);
	virtual void InAnimImpl(float progress) { SetAlpha(progress); }
	virtual void OutAnimImpl(float progress) { SetAlpha(1 - progress); }

	// A phase moves the page from where it is to a place, given as a share of the slide's distance.
	void BeginPhase(float seconds, float share, State next);
	void MoveToSide();

	State _state = State::Wait;

private:
	void SetX(float x);

	Ref<SceneObject> _transform;
	Ref<CanvasGroup> _canvasGroup;
	float _time = 0; // Seconds since the phase began.
	float _inOutTime = 0;
	float _lPosX = 0;  // x at the start of the phase
	float _inOutX = 0; // x at the end of the phase
	int _inOutSign = 0;
	State _next = State::Wait;
};

// The map's slide has two phases each way, because a cover hides the map while it moves.
class MainMenuMapInOutAnim : public MainMenuInOutAnim {
public:
	void Initialize(SceneObject& page, Ref<CanvasGroup> fadeCanvas, Ref<CanvasGroup> onOffCanvas);

protected:
	void ChangeState(State state) override;
	void InAnimImpl(float progress) override;
	void OutAnimImpl(float progress) override;

private:
	void SetAlphas(float page, float cover, float controls);

	Ref<CanvasGroup> _fadeCanvas;
	Ref<CanvasGroup> _onOffCanvas;
};
