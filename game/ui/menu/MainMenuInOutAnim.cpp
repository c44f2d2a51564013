/*
 * Runs the slide and fade as a small state machine. A start call sets the side and the first
 * phase, BeginPhase notes where the page is and where it must end, and OnUpdate interpolates until
 * the time is up and then enters the state kept in _next. Distance and duration come from the
 * first row of the UIParam table. The map's variant replaces the phases and the alpha steps.
 */
#include "game/ui/menu/MainMenuInOutAnim.h"

#include "engine/base/Time.h"
#include "engine/canvas/Canvas.h"
#include "engine/world/SceneObject.h"
#include "game/masterdata/TableAccessor.h"
#include "game/ui/map/WorldMapManager.h"
#include "masterdata/UIParam.h"

static const UIPARAM& Param() { return TableAccessor::UIParam()->Item(0); }

void MainMenuInOutAnim::Initialize(SceneObject& page) {
	_transform = &page;
	_canvasGroup = page.Get<CanvasGroup>();
	SetAlpha(0);
}

void MainMenuInOutAnim::StartInAnim(int sign) {
	_inOutSign = sign;
	ChangeState(State::In_1);
}

void MainMenuInOutAnim::StartOutAnim(int sign) {
	_inOutSign = sign;
	ChangeState(State::Out_1);
}

void MainMenuInOutAnim::ChangeState(State state) {
	_state = state;
	SetAlpha(state == State::Out_1 || state == State::Wait ? 1 : 0);
	if (state == State::In_1 || state == State::Hide) MoveToSide();
	if (state == State::Wait) ResetPosDefault();
	if (state == State::In_1) BeginPhase(Param().main_menu_anim_time, 0, State::Wait);
	if (state == State::Out_1) BeginPhase(Param().main_menu_anim_time, 1, State::Hide);
}

void MainMenuInOutAnim::BeginPhase(float seconds, float share, State next) {
	_time = 0;
	_inOutTime = seconds;
	_lPosX = _transform->LocalPosition().x;
	// With a distance of 100, a share of 0.5 and a sign of -1 the phase ends at x = -50; a share
	// of 0 ends in the centre.
	_inOutX = Param().main_menu_anim_pos_x * share * float(_inOutSign);
	_next = next;
}

void MainMenuInOutAnim::OnUpdate() {
	if (IsAnimationFinished()) return;
	const float before = _time;
	_time += Time::UnscaledDelta();
	// Wait and Hide set the final position and alpha themselves, so the last step is not drawn.
	// Returning here also keeps a duration of 0 out of the divisions below.
	if (_time >= _inOutTime) return ChangeState(_next);

	SetX(Lerp(_lPosX, _inOutX, before / _inOutTime));
	if (_state == State::In_1 || _state == State::In_2) {
		InAnimImpl(_time / _inOutTime);
	} else {
		OutAnimImpl(before / _inOutTime);
	}
}

void MainMenuInOutAnim::SetAlpha(float alpha) { _canvasGroup->SetAlpha(alpha); }

void MainMenuInOutAnim::MoveToSide() { SetX(Param().main_menu_anim_pos_x * float(_inOutSign)); }

void MainMenuInOutAnim::SetX(float x) {
	const Vector3 position = _transform->LocalPosition();
	_transform->SetLocalPosition({x, position.y, position.z});
}

void MainMenuMapInOutAnim::Initialize(SceneObject& page, Ref<CanvasGroup> fadeCanvas, Ref<CanvasGroup> onOffCanvas) {
	MainMenuInOutAnim::Initialize(page);
	_fadeCanvas = fadeCanvas;
	_onOffCanvas = onOffCanvas;
	SetAlphas(0, 0, 1);
}

void MainMenuMapInOutAnim::ChangeState(State state) {
	_state = state;
	const float seconds = Param().main_menu_anim_time * WorldMapManager::Instance()->InOutSpeedRate();
	switch (state) {
	case State::In_1:
		SetAlphas(0, 1, 0);
		MoveToSide();
		return BeginPhase(seconds, 0, State::In_2);
	case State::In_2:
		SetAlphas(1, 1, 1);
		// The first phase ends just short of the centre, so this one covers the rest while the
		// cover fades away.
		return BeginPhase(seconds, 0, State::Wait);
	case State::Out_1:
		SetAlphas(1, 0, 1);
		// The page goes half the way while the cover fades in, and the other half under the full
		// cover while the page itself fades out.
		return BeginPhase(seconds, 0.5f, State::Out_2);
	case State::Out_2:
		SetAlphas(1, 1, 0);
		return BeginPhase(seconds, 1, State::Hide);
	case State::Wait:
		SetAlphas(1, 0, 1);
		return ResetPosDefault();
	case State::Hide:
		SetAlphas(0, 0, 1);
		return MoveToSide();
	}
}

void MainMenuMapInOutAnim::InAnimImpl(float progress) {
	if (_state == State::In_1)
		SetAlpha(progress);
	else
		_fadeCanvas->SetAlpha(1 - progress);
}

void MainMenuMapInOutAnim::OutAnimImpl(float progress) {
	if (_state == State::Out_1)
		_fadeCanvas->SetAlpha(progress);
	else
		SetAlpha(1 - progress);
}

void MainMenuMapInOutAnim::SetAlphas(float page, float cover, float controls) {
	SetAlpha(page);
	_fadeCanvas->SetAlpha(cover);
	_onOffCanvas->SetAlpha(controls);
}
