/*
 * Drives animators by triggers and watches their state to learn when a step is over. Play starts a
 * sequence, and OnUpdate sets the next trigger once the current state has ended.
 */
#include "game/field/stage/ObjectAnimations.h"

#include "engine/animation/Animator.h"
#include "engine/world/Publish.h"

namespace stage {

COMPONENT(SimpleAnimation)
COMPONENT(RockBomberAnimation)

void ObjectAnimationBase::Play() {
	_animator = Host().Get<Animator>();
	_finish = false;
}

void ObjectAnimationBase::SetTrigger(std::string_view trigger) {
	if (!_animator) return;
	_curAnimationHash = _animator->StateHash();
	_animator->SetTrigger(trigger);
}

bool ObjectAnimationBase::IsFinishedAnimation() const {
	if (!_animator) return true;
	// The time alone could still belong to the state before the trigger, so the state must have
	// changed too.
	return _animator->NormalizedTime() >= 1 && _animator->StateHash() != _curAnimationHash;
}

void SimpleAnimation::Play() {
	ObjectAnimationBase::Play();
	SetTrigger("Play");
}

void SimpleAnimation::OnUpdate() {
	if (_finish || !IsFinishedAnimation()) return;
	SetTrigger("Finish");
	_finish = true;
}

void RockBomberAnimation::Play() {
	ObjectAnimationBase::Play();
	SetTrigger("Next");
	_count = _playerCount = 0;
}

void RockBomberAnimation::OnUpdate() {
	constexpr int32_t STEPS = 5;
	// Play's own trigger isn't counted, so five more follow it, each allowed by one Resume.
	if (_finish || _count >= _playerCount || !IsFinishedAnimation()) return;
	SetTrigger("Next");
	_finish = ++_count >= STEPS;
}

} // namespace stage
