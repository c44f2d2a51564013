#pragma once

#include "game/ui/tween/BTweenCurve.h"
#include "game/ui/tween/BTweenTrigger.h"
#include "game/ui/tween/TweenTargets.h"

class ParticleSystem;

// The tweens by what they move; TweenTargets.h tells where each finds it.
template <class Target, class Base = BTweenBaseAnimationCurveOf<typename Target::Value>>
class BTweenOf : public Base {
public:
	Target::Value Value() override { return _target.Get(this->Host()); }
	void SetValue(Target::Value value) override { _target.Set(this->Host(), value); }

protected:
	Target _target;
};

class BTweenAlpha : public BTweenOf<tween::Alpha> {
public:
	using BTweenAlphaMode = tween::Alpha::Mode;
	BTweenAlphaMode AlphaMode = BTweenAlphaMode::Auto;

	float Value() override;
	void SetValue(float value) override;
	static void Publish(Publisher& fields);
};

class BTweenColor : public BTweenOf<tween::Tint> {};
class BTweenFill : public BTweenOf<tween::Fill> {};
class BTweenFOV : public BTweenOf<tween::FieldOfView> {};
class BTweenOrthoSize : public BTweenOf<tween::OrthoSize> {};
class BTweenWidth : public BTweenOf<tween::Width> {};
class BTweenHeight : public BTweenOf<tween::Height> {};
class BTweenScale : public BTweenOf<tween::Scale, BTweenBaseAnimationCurveSeparateAxesVector3> {};

class BTweenVolume : public BTweenOf<tween::Volume> {
protected:
	void OnValueUpdate() override; // disables a silent source
};

// On a canvas, as its anchors see it or, without that, as its parent does.
class BTweenPosition : public BTweenBaseAnimationCurveSeparateAxesVector3 {
public:
	bool TweenAnchoredPosition = false;

	Vector3 Value() override;
	void SetValue(Vector3 value) override;
	static void Publish(Publisher& fields);

private:
	tween::Position Target() const;
};

// In Euler degrees, axis by axis; or the short way, as one turn.
class BTweenRotation : public BTweenOf<tween::Rotation> {
public:
	bool QuaternionLerp = false;

	Vector3 GetNowValue(float factor) const override;
	static void Publish(Publisher& fields);
};

// Adds to the value whatever others do to it: something can shake while it is moved.
template <class Tween>
class BTweenOffset : public Tween {
public:
	bool ResetOnFinished = true; // false: the last offset remains after each play

	void SetValue(Vector3 value) override;

protected:
	void OnPlay() override;
	void OnFinished() override;

private:
	Vector3 _prev; // the last offset that was applied
};
class BTweenOffsetPosition : public BTweenOffset<BTweenPosition> {
public:
	static void Publish(Publisher& fields);
};
class BTweenOffsetScale : public BTweenOffset<BTweenScale> {
public:
	static void Publish(Publisher& fields);
};
class BTweenOffsetRotation : public BTweenOffset<BTweenRotation> {
public:
	static void Publish(Publisher& fields);
};

// Leads its object to where another one is, with its turn and size.
class BTweenTransform : public BTweenBaseAnimationCurve {
public:
	Ref<SceneObject> From; // none: from where it stood when it first moved
	Ref<SceneObject> To;
	bool ParentWhenFinished = false; // hangs it below the other one in the end

	static void Publish(Publisher& fields);

protected:
	void OnValueUpdate() override;
	void OnFinished() override;

private:
	tween::Placement _placement;
};

// Shows its object when the delay has passed, and hides it at the end of the duration.
class BTweenActive : public BTweenBaseTriggerActive {
public:
	bool Value() override;
	void SetValue(bool value) override;
	static void Publish(Publisher& fields);
};

// Lets the particles of its object fly for the duration.
class BTweenParticle : public BTweenBaseTriggerActive {
public:
	bool StopParticleClear = false; // true: stopping removes the particles at once
	bool EndActiveOff = true;       // true: hides the object at the end

	bool Value() override;
	void SetValue(bool value) override;
	void Pause() override;
	static void Publish(Publisher& fields);

protected:
	void OnPlay() override;
	void OnFinished() override;
	void SetAwakeState() override;

private:
	void Initialized();

	bool _isInitialized = false;
	Ref<ParticleSystem> _particleSystem;
	bool _startObjectActive = false;
};
