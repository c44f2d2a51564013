/*
 * Runs the balloon of a repeated action through its states, from the delay over the glide between
 * places to the closing tween. SetIcon calls Restart, which puts the balloon in Wait. The first
 * SetPos after that starts the delay, and later ones only move the target. OnLateUpdate does the
 * timed steps, and End closes the balloon or cancels the delay.
 */
#include "game/ui/hud/balloons/UIActionBalloons.h"

#include "engine/base/Time.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/farm/CropAction.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/hud/ScreenPlacement.h"
#include "game/ui/tween/BTweenGroup.h"

#include <utility>

void UIActionBalloon::Publish(Publisher& balloon) {
	balloon.Required("tweens", &UIActionBalloon::_btween);
	balloon.Optional("icons", &UIActionBalloon::_icons);
	balloon.Optional("delay", &UIActionBalloon::_showDelayTime);
	balloon.Optional("offset", &UIActionBalloon::_offset);
}

void UIActionBalloon::Restart() {
	_btween->Host().SetActive(false);
	_state = State::Wait;
}

void UIActionBalloon::StartUp(Vector3 pos) {
	// Both ends are the same, so the balloon appears in place instead of gliding in from the last
	// work.
	_fromPos = _toPos = pos;
	_elapsedTime = 0;
	_state = State::Delay;
}

void UIActionBalloon::SetPos(Vector3 to) {
	if (_state == State::Wait) return StartUp(to);
	// The glide starts at the former target, even if the balloon hasn't reached it yet.
	_fromPos = std::exchange(_toPos, to);
	float rate;
	_animPosRate.Start(0, 1, ANIM_TIME, rate, util::anim::ValueAnimMode::ModeDown1);
}

void UIActionBalloon::End() {
	if (_state == State::Finishing) return;
	if (_state == State::Showing) _btween->PlayAndOthersPause(CommonTweenID::OUT);
	// A balloon still in its delay was never seen, so it finishes at once without the closing
	// tween.
	_state = _state == State::Showing ? State::Finishing : State::Finished;
}

void UIActionBalloon::OnLateUpdate() {
	if (_state == State::Delay) {
		_elapsedTime += Time::Delta();
		if (_elapsedTime < _showDelayTime) return;
		_btween->Host().SetActive(true);
		_btween->PlayAndOthersPause(CommonTweenID::IN);
		_state = State::Showing;
	} else if (_state == State::Finishing && !_btween->IsPlaying()) {
		_btween->Host().SetActive(false);
		_state = State::Finished;
	}
	// A balloon whose delay has just ended also gets here, so it is placed in the same frame in
	// which it appears.
	if (_state != State::Showing) return;
	float rate = 1;
	_animPosRate.Update(Time::Delta(), rate);
	ScreenPlacement::PlaceOver(Host(), Lerp(_fromPos, _toPos, rate), _offset);
}

COMPONENT(UICropActionBalloon)
COMPONENT(UIMineActionBalloon)

void UICropActionBalloon::SetIcon(farm::CropAction action) {
	using farm::CropAction;
	const CropIcon icon = action == CropAction::Plow        ? CropIcon::Hoe
						  : action == CropAction::Plant     ? CropIcon::Seed
						  : action == CropAction::Watering  ? CropIcon::Water
						  : action == CropAction::Fertilize ? CropIcon::Fertilizer
															: CropIcon::Pick;
	// The icons must be published in the order of CropIcon, since the index is compared with it.
	for (std::size_t i = 0; i < _icons.size(); i++) _icons[i]->SetActive(CropIcon(i) == icon);
	Restart();
}
