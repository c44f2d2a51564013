/*
 * Implements the older tweeners on the same targets that the BTween classes use. Apply receives a
 * factor, mixes `from` and `to` with it and hands the result to the target that Aim returns. A
 * target whose component is absent is left out, so reading gives a default value and writing does
 * nothing. TweenParticle has no value to mix and uses the factor to tell when to start its
 * particles again.
 */
#include "game/ui/tween/legacy/Tweeners.h"

#include "engine/base/Log.h"
#include "engine/picture/Particles.h"
#include "engine/world/Publish.h"

namespace {

// Whole numbers are mixed as floats and then rounded: from 0 to 10 at 0.26 gives 2.6, hence 3. The
// factor isn't clamped here, so 1.1 goes beyond `to`.
template <class T>
T Mix(T from, T to, float factor) {
	if constexpr (std::is_integral_v<T>) {
		return RoundToInt(Mix(float(from), float(to), factor));
	} else {
		return (1 - factor) * from + factor * to;
	}
}

// Targets without an IsOn, such as Alpha or Scale, count as present, since their Get and Set cope
// with any host.
template <class Target>
bool IsOn(Target& target, SceneObject& host) {
	if constexpr (requires { target.IsOn(host); }) {
		return target.IsOn(host);
	} else {
		return true;
	}
}

} // namespace

template <class Target>
void ValueTweener<Target>::Publish(Publisher& tweener) {
	UITweenerAnimationCurve::Publish(tweener);
	tweener.Optional("from", &ValueTweener::from);
	tweener.Optional("to", &ValueTweener::to);
}

template <class Target>
Target::Value ValueTweener<Target>::value() {
	return IsOn(Aim(), Host()) ? Aim().Get(Host()) : Value();
}

template <class Target>
void ValueTweener<Target>::SetValue(Value value) {
	if (IsOn(Aim(), Host())) Aim().Set(Host(), value);
}

template <class Target>
void ValueTweener<Target>::Apply(float factor, bool) {
	// Clamped blending holds the value between `from` and `to`; otherwise a curve may overshoot.
	SetValue(Mix(from, to, _blend == Blend::Clamped ? Clamp01(factor) : factor));
}

// Each axis has its own factor, and none of them is clamped here.
template <class Target>
void AxesTweener<Target>::ApplyAxes(const UITweenerAnimationCurve::Factors& factors) {
	const Vector3 start = this->from, end = this->to;
	this->SetValue({Mix(start.x, end.x, factors[0]), Mix(start.y, end.y, factors[1]), Mix(start.z, end.z, factors[2])});
}

// The member templates are defined in this source file, so a tweener for a further target needs
// its instantiation here as well, or other files that use it won't link.
template class ValueTweener<tween::Alpha>;
template class ValueTweener<tween::Tint>;
template class ValueTweener<tween::Fill>;
template class ValueTweener<tween::FieldOfView>;
template class ValueTweener<tween::OrthoSize>;
template class ValueTweener<tween::Width>;
template class ValueTweener<tween::Height>;
template class ValueTweener<tween::Volume>;
template class ValueTweener<tween::Position>;
template class ValueTweener<tween::Scale>;
template class ValueTweener<tween::Rotation>;
template class AxesTweener<tween::Position>;
template class AxesTweener<tween::Scale>;

COMPONENT(TweenAlpha)
COMPONENT(TweenCanvasGroupAlpha)
COMPONENT(TweenColor)
COMPONENT(TweenFill)
COMPONENT(TweenFOV)
COMPONENT(TweenOrthoSize)
COMPONENT(TweenWidth)
COMPONENT(TweenHeight)
COMPONENT(TweenScale)

COMPONENT(TweenVolume)
void TweenVolume::Apply(float factor, bool isFinished) {
	if (!_target.Source(Host())) {
		Log::Error("TweenVolume needs an AudioSource to work with");
		SetEnabled(false);
		return;
	}
	ValueTweener::Apply(factor, isFinished);
	// Must follow the write, because it judges by the volume that has just been set.
	_target.SwitchOffIfSilent(Host());
}

COMPONENT(TweenPosition)
void TweenPosition::Publish(Publisher& tweener) {
	ValueTweener::Publish(tweener);
	tweener.Optional("anchored", &TweenPosition::tweenAnchoredPosition);
	tweener.Optional("worldSpace", &TweenPosition::worldSpace);
}

tween::Position& TweenPosition::Aim() {
	using enum tween::Position::Space;
	// Set at each call, so the flags may change between steps. Anchored wins if both are set.
	_target.space = tweenAnchoredPosition ? Anchored : worldSpace ? World : Local;
	return _target;
}

COMPONENT(TweenRotation)
void TweenRotation::Publish(Publisher& tweener) {
	ValueTweener::Publish(tweener);
	tweener.Optional("quaternionLerp", &TweenRotation::quaternionLerp);
}

void TweenRotation::Apply(float factor, bool isFinished) {
	// Axis by axis, 350 to 10 degrees passes through 180 at half way; as a single turn it covers
	// just the 20 degrees between them. The turn is clamped, so it doesn't overshoot.
	if (quaternionLerp) {
		Host().SetLocalRotation(Slerp(Quaternion::Euler(from), Quaternion::Euler(to), Clamp01(factor)));
	} else {
		ValueTweener::Apply(factor, isFinished);
	}
}

COMPONENT(TweenTransform)
void TweenTransform::Publish(Publisher& tweener) {
	UITweenerAnimationCurve::Publish(tweener);
	tweener.Optional("from", &TweenTransform::from);
	tweener.Optional("to", &TweenTransform::to);
	tweener.Optional("parentWhenFinished", &TweenTransform::parentWhenFinished);
}

void TweenTransform::Apply(float factor, bool isFinished) {
	if (!to) return;
	_placement.Blend(Host(), from, *to, factor);
	// The new parent is set after the last blend, when the object is already in its final place.
	if (isFinished && parentWhenFinished) Host().SetParent(to);
}

COMPONENT(UIParticleSystem)
void UIParticleSystem::Publish(Publisher& graphic) {
	BTweenUIParticleSystem::Publish(graphic);
	graphic.Optional("maxParticles", &UIParticleSystem::_maxParticles);
}

COMPONENT(TweenParticle)
void TweenParticle::OnAwake() {
	// The exchange returns the old flag, so the set-up below runs once, whether Play or the engine
	// calls first.
	if (std::exchange(_isInitialized, true)) return;
	SetEnabled(false);
	particleSystem = Host().Get<ParticleSystem>();
	uiParticleSystems = Host().GetAllBelow<UIParticleSystem>();
	EnableUIParticleSystems(false);
}

void TweenParticle::Play(bool) {
	// Ensures that the set-up has been done. If it ran only later, it would disable the tweener
	// that has just been started.
	OnAwake();
	SetEnabled(true);
	beforeFactor = 0;
	// Makes the next Apply start the particles, even if the factor hasn't fallen.
	isPlaying = false;
	EnableUIParticleSystems(true);
}

// Asks the system itself; isPlaying only records that Apply has started it since the last Play.
bool TweenParticle::IsPlayInternal() const { return particleSystem && particleSystem->IsPlaying(); }

void TweenParticle::Apply(float factor, bool isFinished) {
	if (isFinished) return FinishInternal();
	// In a loop, a falling factor marks a new round: 0.95 followed by 0.05 starts the particles
	// again.
	const bool hasWrapped = style == Style::Loop && factor < beforeFactor;
	// The exchange stands first, so the flag is set whatever hasWrapped says.
	if (!std::exchange(isPlaying, true) || hasWrapped) PlayInternal();
	beforeFactor = factor;
}

void TweenParticle::PlayInternal() {
	if (!particleSystem) return;
	// Clears the particles left from the last round, so that each one starts empty.
	particleSystem->Stop(true, true);
	particleSystem->Play();
}

void TweenParticle::FinishInternal() {
	if (particleSystem) particleSystem->Stop(true, true);
	EnableUIParticleSystems(false);
}

void TweenParticle::EnableUIParticleSystems(bool isEnable) {
	for (const Ref<UIParticleSystem>& graphic : uiParticleSystems) {
		// The list is gathered once, during set-up, so entries may have become empty since.
		if (!graphic) continue;
		graphic->SetEnabled(isEnable);
		graphic->Host().SetActive(isEnable);
	}
}
