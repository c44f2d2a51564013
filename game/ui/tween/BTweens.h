#pragma once

#include "game/ui/tween/BTweenCurve.h"
#include "game/ui/tween/BTweenTrigger.h"

class AudioSource;
class Camera;
class CanvasGroup;
class Graphic;
class Image;
class Light;
class Material;
class ParticleSystem;
class RectTransform;

// The tweens by what they move. Each finds that on its own object when it is first needed.

// Fades a graphic, a material or a whole canvas group.
class BTweenAlpha : public BTweenBaseAnimationCurveFloat {
public:
	enum class BTweenAlphaMode { Auto = 0, Graphic = 1, Material = 3, CanvasGroup = 4 };
	BTweenAlphaMode AlphaMode = BTweenAlphaMode::Auto;

	float Value() override;
	void SetValue(float value) override;
	static void Publish(Publisher& fields);

private:
	void Cache(); // Finds the target once; components added later are not seen.

	bool _cached = false;
	Ref<Graphic> _graphic;
	Ref<Material> _material;
	Ref<CanvasGroup> _canvasGroup;
};

// Of a graphic, a material or a light.
class BTweenColor : public BTweenBaseAnimationCurveColor {
public:
	Color Value() override;
	void SetValue(Color value) override;
	static void Publish(Publisher& fields);

private:
	void Cache();

	bool _cached = false;
	Ref<Graphic> _graphic;
	Ref<Material> _material;
	Ref<Light> _light; // a black one is switched off
};

// How far an image is filled.
class BTweenFill : public BTweenBaseAnimationCurveFloat {
public:
	float Value() override;
	void SetValue(float value) override;
	static void Publish(Publisher& fields);

private:
	Ref<Image> _image;
};

class BTweenFOV : public BTweenBaseAnimationCurveFloat {
public:
	float Value() override;
	void SetValue(float value) override;
	static void Publish(Publisher& fields);

private:
	Ref<Camera> _camera;
};

class BTweenOrthoSize : public BTweenBaseAnimationCurveFloat {
public:
	float Value() override;
	void SetValue(float value) override;
	static void Publish(Publisher& fields);

private:
	Ref<Camera> _cam;
};

class BTweenVolume : public BTweenBaseAnimationCurveFloat {
public:
	float Value() override;
	void SetValue(float value) override;
	static void Publish(Publisher& fields);

protected:
	void OnValueUpdate() override; // a silent source is switched off

private:
	AudioSource* Target();
	Ref<AudioSource> _source;
};

class BTweenWidth : public BTweenBaseAnimationCurveInt {
public:
	int32_t Value() override;
	void SetValue(int32_t value) override;
	static void Publish(Publisher& fields);
};

class BTweenHeight : public BTweenBaseAnimationCurveInt {
public:
	int32_t Value() override;
	void SetValue(int32_t value) override;
	static void Publish(Publisher& fields);
};

// On a canvas, as its anchors see it or, without that, as its parent does.
class BTweenPosition : public BTweenBaseAnimationCurveSeparateAxesVector3 {
public:
	bool TweenAnchoredPosition = false;

	Vector3 Value() override;
	void SetValue(Vector3 value) override;
	static void Publish(Publisher& fields);
};

class BTweenScale : public BTweenBaseAnimationCurveSeparateAxesVector3 {
public:
	Vector3 Value() override;
	void SetValue(Vector3 value) override;
	static void Publish(Publisher& fields);
};

// In Euler degrees, axis by axis; or the short way, as one turn.
class BTweenRotation : public BTweenBaseAnimationCurveVector3 {
public:
	bool QuaternionLerp = false;

	Vector3 Value() override;
	void SetValue(Vector3 value) override;
	Vector3 GetNowValue(float factor) const override;
	static void Publish(Publisher& fields);
};

// Adds to the value whatever others do to it: something can shake while it is moved.
template <class Tween>
class BTweenOffset : public Tween {
public:
	bool ResetOnFinished = true; // else each play leaves its last offset

	void SetValue(Vector3 value) override;

protected:
	void OnPlay() override;
	void OnFinished() override;

private:
	Vector3 _prev; // the offset last applied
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
	bool _hasStart = false;
	Vector3 _pos;
	Quaternion _rot;
	Vector3 _scale;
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
	bool StopParticleClear = false; // stopped, they vanish at once
	bool EndActiveOff = true;       // hides the object in the end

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
