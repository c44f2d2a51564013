/*
 * Binds the tween base classes to the values they move, mostly through the target types in the
 * tween namespace. The bases work out the current value or state, and the classes here read and
 * write it on the host object. The offset variants add their share on top of what is already
 * there, and the particle variant translates on and off into starting and stopping a system.
 */
#include "game/ui/tween/BTweens.h"

#include "engine/base/Log.h"
#include "engine/picture/Particles.h"
#include "engine/world/Publish.h"

COMPONENT(BTweenColor)
COMPONENT(BTweenFill)
COMPONENT(BTweenFOV)
COMPONENT(BTweenOrthoSize)
COMPONENT(BTweenWidth)
COMPONENT(BTweenHeight)
COMPONENT(BTweenScale)

COMPONENT(BTweenAlpha)
void BTweenAlpha::Publish(Publisher& tween) {
	BTweenBaseAnimationCurveFloat::Publish(tween);
	tween.Optional("mode", &BTweenAlpha::AlphaMode);
}

float BTweenAlpha::Value() {
	// The mode has to be passed on before the target is used, because the target looks for its
	// components once, on first use. Changing AlphaMode after that has no effect.
	_target.mode = AlphaMode;
	return BTweenOf::Value();
}

void BTweenAlpha::SetValue(float value) {
	_target.mode = AlphaMode;
	BTweenOf::SetValue(value);
}

COMPONENT(BTweenVolume)
void BTweenVolume::OnValueUpdate() {
	BTweenOf::OnValueUpdate();
	// Comes after the base has written the new volume, which decides whether the source stays
	// enabled.
	_target.SwitchOffIfSilent(Host());
}

COMPONENT(BTweenPosition)
void BTweenPosition::Publish(Publisher& tween) {
	BTweenBaseAnimationCurveSeparateAxesVector3::Publish(tween);
	tween.Optional("anchored", &BTweenPosition::TweenAnchoredPosition);
}

tween::Position BTweenPosition::Target() const {
	return {TweenAnchoredPosition ? tween::Position::Space::Anchored : tween::Position::Space::Local};
}

Vector3 BTweenPosition::Value() { return Target().Get(Host()); }
void BTweenPosition::SetValue(Vector3 value) { Target().Set(Host(), value); }

COMPONENT(BTweenRotation)
void BTweenRotation::Publish(Publisher& tween) {
	BTweenBaseAnimationCurveVector3::Publish(tween);
	tween.Optional("quaternionLerp", &BTweenRotation::QuaternionLerp);
}

Vector3 BTweenRotation::GetNowValue(float factor) const {
	if (!QuaternionLerp) return BTweenBaseAnimationCurveVector3::GetNowValue(factor);
	return Slerp(Quaternion::Euler(From), Quaternion::Euler(To), factor).EulerAngles();
}

// Swaps the last offset for the new one and leaves the rest alone. If the value is 100 with an
// offset of 3 in it, a new offset of 5 gives 100 + 5 - 3 = 102.
template <class Tween>
void BTweenOffset<Tween>::SetValue(Vector3 value) {
	Tween::SetValue(Tween::Value() + value - _prev);
	_prev = value;
}

template <class Tween>
void BTweenOffset<Tween>::OnPlay() {
	// A play that is cut short by a new one hasn't reached OnFinished, so its offset is still in
	// the value and must come out first, or it would stay there for good.
	const bool isRestart = this->IsPlaying() && this->Style == BTweenBase::PlayStyle::Once && ResetOnFinished;
	if (isRestart) Tween::SetValue(Tween::Value() - _prev);
	_prev = this->NowValue();
	// Calls the base's SetValue, because the one above would subtract _prev, which already holds
	// the new offset.
	Tween::SetValue(Tween::Value() + _prev);
}

// Takes out only its own share: 108 with a last offset of 5 becomes 103, so movement by others
// remains.
template <class Tween>
void BTweenOffset<Tween>::OnFinished() {
	if (ResetOnFinished) Tween::SetValue(Tween::Value() - _prev);
}

COMPONENT(BTweenOffsetPosition)
void BTweenOffsetPosition::Publish(Publisher& tween) {
	BTweenPosition::Publish(tween);
	tween.Optional("resetOnFinished", &BTweenOffsetPosition::ResetOnFinished);
}
COMPONENT(BTweenOffsetScale)
void BTweenOffsetScale::Publish(Publisher& tween) {
	BTweenScale::Publish(tween);
	tween.Optional("resetOnFinished", &BTweenOffsetScale::ResetOnFinished);
}
COMPONENT(BTweenOffsetRotation)
void BTweenOffsetRotation::Publish(Publisher& tween) {
	BTweenRotation::Publish(tween);
	tween.Optional("resetOnFinished", &BTweenOffsetRotation::ResetOnFinished);
}

COMPONENT(BTweenTransform)
void BTweenTransform::Publish(Publisher& tween) {
	BTweenBaseAnimationCurve::Publish(tween);
	tween.Optional("from", &BTweenTransform::From);
	tween.Optional("to", &BTweenTransform::To);
	tween.Optional("parentWhenFinished", &BTweenTransform::ParentWhenFinished);
}

void BTweenTransform::OnValueUpdate() {
	// The clamp keeps a curve that overshoots from carrying the object past To: 1.1 counts as 1.
	if (To) _placement.Blend(Host(), From, *To, Clamp01(GetNowFactor()));
}

void BTweenTransform::OnFinished() {
	// HasBegun is false until Blend has run, so a tween that never had a To leaves the parent
	// alone.
	if (ParentWhenFinished && _placement.HasBegun()) Host().SetParent(To); // none by now: on its own
}

COMPONENT(BTweenActive)
void BTweenActive::Publish(Publisher& tween) { BTweenBaseTriggerActive::Publish(tween); }
bool BTweenActive::Value() { return Host().IsActiveSelf(); }
void BTweenActive::SetValue(bool value) { Host().SetActive(value); }

COMPONENT(BTweenParticle)
void BTweenParticle::Publish(Publisher& tween) {
	BTweenBaseTriggerActive::Publish(tween);
	tween.Optional("stopParticleClear", &BTweenParticle::StopParticleClear);
	tween.Optional("endActiveOff", &BTweenParticle::EndActiveOff);
}

// Runs once, at the first read or write of the value, and stops a system that was already playing.
// The flag is set even when no system is found, so the warning appears once.
void BTweenParticle::Initialized() {
	if (_isInitialized) return;
	_isInitialized = true;
	_particleSystem = Host().Get<ParticleSystem>();
	if (_particleSystem) {
		_particleSystem->Stop();
	} else {
		Log::Warning("{} stands on an object without particles", Describe());
	}
}

bool BTweenParticle::Value() {
	Initialized();
	return _particleSystem && _particleSystem->IsPlaying();
}

void BTweenParticle::SetValue(bool value) {
	Initialized();
	if (!_particleSystem) return;
	// Also stops before a start. Unless StopParticleClear is set, particles already in flight
	// remain.
	_particleSystem->Stop(true, StopParticleClear);
	if (!value) return;
	// An earlier play may have hidden the object at its end, so it is shown before the particles
	// start.
	_particleSystem->Host().SetActive(true);
	_particleSystem->Play();
}

void BTweenParticle::OnPlay() {
	BTweenBaseTriggerActive::OnPlay();
	// Remembered for SetAwakeState, which puts the object back into this state.
	_startObjectActive = Host().IsActiveSelf();
}

void BTweenParticle::SetAwakeState() {
	BTweenBaseTriggerActive::SetAwakeState();
	if (_particleSystem) Host().SetActive(_startObjectActive);
}

void BTweenParticle::Pause() {
	BTweenBaseTriggerActive::Pause();
	if (_particleSystem) _particleSystem->Stop(true, StopParticleClear);
}

void BTweenParticle::OnFinished() {
	if (_particleSystem && EndActiveOff) Host().SetActive(false);
}
