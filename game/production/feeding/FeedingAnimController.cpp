/*
 * Animates the feeding machine: lamps and needle follow the rate in FeedingInfo, working motion
 * and sound follow its order, and a shot sends feed to food slots. OnUpdate steps the states.
 * Shoot starts the way through Start, Loop and End, which leads back to Wait. Meanwhile the
 * ShootEffect operation takes slots off the front of _slots, and EndLoop hands over those that are
 * left.
 */
#include "game/production/feeding/FeedingAnimController.h"

#include "engine/animation/Animator.h"
#include "engine/base/Time.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/world/Publish.h"
#include "game/barn/FoodPlace.h"
#include "game/core/state/GameInfo.h"
#include "game/production/FeedingInfo.h"
#include "game/services/effect/EffectManager.h"
#include "game/services/sound/SoundManager.h"
#include "masterdata/EffectFile.h"
#include "masterdata/SoundFileKeys.h"

#include <algorithm>
#include <cmath>

namespace feeding {

namespace {

FeedingInfo& Machine() { return GameInfo::Instance()->FeedingInfo(); }

}

COMPONENT(FeedingAnimController)
void FeedingAnimController::Publish(Publisher& machine) {
	machine.Required("animator", &FeedingAnimController::_anim);
	machine.Required("lamps", &FeedingAnimController::_renderer);
	machine.Required("needle", &FeedingAnimController::_needle);
	machine.Required("nozzles", &FeedingAnimController::_injections);
	machine.Operation("ShootEffect", &FeedingAnimController::ShootEffect);
}

void FeedingAnimController::OnStart() {
	if (!GameInfo::ExistsInstance()) return; // the scene is shown without a game
	Machine().OnEntrastRateChange.Subscribe({this, &FeedingAnimController::UpdateNeedle});
	// Shows the present rate without waiting for a first change.
	UpdateNeedle(Machine().EntrastRate());
}

void FeedingAnimController::OnDestroy() {
	if (GameInfo::ExistsInstance())
		Machine().OnEntrastRateChange.Unsubscribe({this, &FeedingAnimController::UpdateNeedle});
	_se.Stop();
}

// Goes up to the next lamp, so that a little feed lights one and only a full machine shows full.
// If LAMP_GAP were 0.1, a rate of 0.25 would give 0.3, and 0.95 would give 1.0, held down to 0.99.
float FeedingAnimController::GaugeRate(float rate) {
	constexpr float NEARLY_FULL = 0.99f;
	if (rate <= 0 || rate >= 1) return std::clamp(rate, 0.0f, 1.0f);
	return std::min((std::trunc(rate / LAMP_GAP) + 1) * LAMP_GAP, NEARLY_FULL);
}

void FeedingAnimController::UpdateNeedle(float rate) {
	static const PropertyId GAUGE_RATE("_gaugeRate");
	// Starts from the present block, so that its other properties stay.
	Properties block = _renderer->PropertyBlock();
	block.SetFloat(GAUGE_RATE, GaugeRate(rate));
	_renderer->SetPropertyBlock(block);
	_needle->SetLocalEulerAngles({0, 0, rate * NEEDLE_MAX_ANGLR});
	_anim->SetBool("HasFeed", rate > 0);
}

void FeedingAnimController::OnUpdate() {
	if (!GameInfo::ExistsInstance()) return;
	if (float speed; _speedAnim.Update(Time::Delta(), speed)) _anim->SetSpeed(speed);
	const FeedingInfo::FeedingCraftData order = Machine().GetFeedingCraftData();
	switch (_state) {
	case State::Wait:
		if (order._feedingNum > 0) SetWorking(true);
		break;
	case State::Work:
		if (order._finishMinute <= 0) SetWorking(false);
		break;
	case State::Start:
		_anim->SetTrigger("Loop");
		_state = State::Loop;
		break;
	case State::Loop:
		// Ends when each slot has had its feed or after EFFECT_COUNT of them, whichever comes
		// first.
		if (_slots.empty() || _shooted >= EFFECT_COUNT) EndLoop();
		break;
	case State::End:
		_anim->SetTrigger("Finish");
		SetWorking(false);
		break;
	}
}

void FeedingAnimController::SetWorking(bool isWorking) {
	_state = isWorking ? State::Work : State::Wait;
	_anim->SetBool("Work", isWorking);
	_se.Stop();
	if (isWorking) _se = SoundManager::Instance()->PlaySe(SOUNDFILE::SE_037);
}

void FeedingAnimController::Shoot(std::vector<Ref<farm::FoodSlot>> slots) {
	// Slots still in the list mean that a shot is under way; the new ones are then ignored.
	if (!_slots.empty()) return;
	_slots = std::move(slots);
	_shooted = 0;
	_state = State::Start;
	_anim->ResetTriggers(0);
	_anim->SetTrigger("Shoot");
	float speed;
	_speedAnim.Start(1, SPEED_MAX, SPEED_UP_TIME, speed, util::anim::Easing::Linear);
	_se.Stop();
}

void FeedingAnimController::ShootEffect(int32_t index) {
	const SceneObject& nozzle = *_injections.at(index);
	EffectManager::Instance()->PlayEffect(EFFECTFILE::EF_FEED_03, nozzle.Position(), nozzle.Rotation());
	if (_slots.empty()) return;
	// The routine gets its own reference before the slot leaves the list.
	StartRoutine(FeedFall({_slots.front()}, 0));
	_slots.erase(_slots.begin());
	_shooted++;
}

// The slots that are left leave the list here, so that the next Shoot isn't ignored.
void FeedingAnimController::EndLoop() {
	_state = State::End;
	_anim->SetTrigger("Out");
	// Stopped before the speed is set back, or the next OnUpdate could speed the animator up
	// again.
	_speedAnim.Stop();
	_anim->SetSpeed(1);
	StartRoutine(FeedFall(std::exchange(_slots, {}), FEED_FALL_AFTER));
}

// The slots are taken by value, as they have to outlast the waits. With a pause, slot n, counted
// from 1, falls after FEED_FALL_DELAY + n * pause seconds. A slot may be gone by then, hence the
// test.
Task<> FeedingAnimController::FeedFall(std::vector<Ref<farm::FoodSlot>> slots, float pause) {
	co_await Seconds(FEED_FALL_DELAY);
	for (const Ref<farm::FoodSlot>& slot : slots) {
		if (pause > 0) co_await Seconds(pause);
		if (slot) slot->FeedFall().Forget();
	}
}

}
