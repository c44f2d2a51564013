#pragma once

#include "game/ui/tween/BTweenUIParticleSystem.h"
#include "game/ui/tween/TweenTargets.h"
#include "game/ui/tween/legacy/UITweener.h"

class ParticleSystem;

// The older tweens by what they move; TweenTargets.h tells where each finds it. Without its target a tweener
// writes nothing.
template <class Target>
class ValueTweener : public UITweenerAnimationCurve {
public:
	using Value = Target::Value;

	Value from, to;

	Value value();
	virtual void SetValue(Value value);

	void SetStartToCurrentValue() override { from = value(); }
	void SetEndToCurrentValue() override { to = value(); }
	void SetCurrentValueToStart() { SetValue(from); }
	void SetCurrentValueToEnd() { SetValue(to); }

	static void Publish(Publisher& tweener);

protected:
	// Whether the value goes beyond its ends where the curve swings beyond 0 and 1.
	enum class Blend { Clamped, Unclamped };
	ValueTweener(Value usual, Blend blend) : from(usual), to(usual), _blend(blend) {}

	void Apply(float factor, bool isFinished) override;
	virtual Target& Aim() { return _target; }

	Target _target;

private:
	Blend _blend;
};

struct TweenAlpha : ValueTweener<tween::Alpha> {
	TweenAlpha() : ValueTweener(1, Blend::Clamped) { _target.mode = tween::Alpha::Mode::AutoWithoutGroup; }
};
struct TweenCanvasGroupAlpha : ValueTweener<tween::Alpha> {
	TweenCanvasGroupAlpha() : ValueTweener(1, Blend::Clamped) { _target.mode = tween::Alpha::Mode::CanvasGroup; }
};
struct TweenColor : ValueTweener<tween::Tint> {
	TweenColor() : ValueTweener(Color::White, Blend::Clamped) {}
};
struct TweenFill : ValueTweener<tween::Fill> {
	TweenFill() : ValueTweener(1, Blend::Clamped) {}
};
struct TweenFOV : ValueTweener<tween::FieldOfView> {
	TweenFOV() : ValueTweener(45, Blend::Unclamped) {}
};
struct TweenOrthoSize : ValueTweener<tween::OrthoSize> {
	TweenOrthoSize() : ValueTweener(1, Blend::Unclamped) {}
};
// Sizes are rounded to the nearest whole number, halves to the even one.
struct TweenWidth : ValueTweener<tween::Width> {
	TweenWidth() : ValueTweener(100, Blend::Unclamped) {}
};
struct TweenHeight : ValueTweener<tween::Height> {
	TweenHeight() : ValueTweener(100, Blend::Unclamped) {}
};

// Disables a silent source.
class TweenVolume : public ValueTweener<tween::Volume> {
public:
	TweenVolume() : ValueTweener(1, Blend::Unclamped) {}

private:
	void Apply(float factor, bool isFinished) override;
};

// Each axis may follow a curve of its own.
template <class Target>
class AxesTweener : public ValueTweener<Target> {
protected:
	explicit AxesTweener(Vector3 usual) : ValueTweener<Target>(usual, ValueTweener<Target>::Blend::Unclamped) {}
	void ApplyAxes(const UITweenerAnimationCurve::Factors& factors) override;
};

struct TweenScale : AxesTweener<tween::Scale> {
	TweenScale() : AxesTweener(Vector3::One) {}
};

class TweenPosition : public AxesTweener<tween::Position> {
public:
	bool tweenAnchoredPosition = false;
	bool worldSpace = false;

	TweenPosition() : AxesTweener(Vector3::Zero) {}
	static void Publish(Publisher& tweener);

private:
	tween::Position& Aim() override;
};

// In Euler degrees, axis by axis; or the short way, as one turn.
class TweenRotation : public ValueTweener<tween::Rotation> {
public:
	bool quaternionLerp = false;

	TweenRotation() : ValueTweener(Vector3::Zero, Blend::Clamped) {}
	static void Publish(Publisher& tweener);

private:
	void Apply(float factor, bool isFinished) override;
};

// Leads its object to where another one is, with its turn and size.
class TweenTransform : public UITweenerAnimationCurve {
public:
	Ref<SceneObject> from; // none: from where it stood when it first moved
	Ref<SceneObject> to;
	bool parentWhenFinished = false;

	static void Publish(Publisher& tweener);

private:
	void Apply(float factor, bool isFinished) override;

	tween::Placement _placement;
};

class UIParticleSystem : public BTweenUIParticleSystem {
public:
	static void Publish(Publisher& graphic);
};

// Lets the particles of its object fly while it plays, anew in each loop, and shows those that a canvas draws
// below it. Its Play leaves time and direction as they are.
class TweenParticle : public UITweenerAnimationCurve {
public:
	void Play(bool forward) override;
	void OnPause() override { FinishInternal(); }
	bool IsPlayInternal() const;

	void OnDestroy() override { FinishInternal(); }

private:
	void OnAwake() override;
	void Apply(float factor, bool isFinished) override;
	void PlayInternal();
	void FinishInternal();
	void EnableUIParticleSystems(bool isEnable);

	Ref<ParticleSystem> particleSystem;
	std::vector<Ref<UIParticleSystem>> uiParticleSystems;
	bool _isInitialized = false;
	bool isPlaying = false; // the particles have been started in this run
	float beforeFactor = 0;
};
