#include "game/ui/tween/BTweens.h"

#include "engine/base/Log.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/RectTransform.h"
#include "engine/picture/Camera.h"
#include "engine/picture/Light.h"
#include "engine/picture/Material.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/picture/Particles.h"
#include "engine/sound/AudioSource.h"
#include "engine/world/Publish.h"

namespace {

const PropertyId& MainColor() {
	static const PropertyId id("_color");
	return id;
}

template <class T>
T& FindOn(const Component& tween, Ref<T>& target) {
	if (!target) target = tween.Host().Get<T>();
	return *target;
}

RectTransform& RectangleOf(const Component& tween) { return *tween.Host().Get<RectTransform>(); }

}

COMPONENT(BTweenAlpha)
void BTweenAlpha::Publish(Publisher& tween) {
	BTweenBaseAnimationCurveFloat::Publish(tween);
	tween.Optional("mode", &BTweenAlpha::AlphaMode);
}

void BTweenAlpha::Cache() {
	if (_cached) return;
	_cached = true;
	const SceneObject& host = Host();
	switch (AlphaMode) {
	case BTweenAlphaMode::Graphic:
		_graphic = host.GetBelow<Graphic>();
		break;
	case BTweenAlphaMode::Material:
		if (Ref<MeshRenderer> renderer = host.GetBelow<MeshRenderer>()) _material = renderer->OwnMaterial();
		break;
	case BTweenAlphaMode::CanvasGroup:
		_canvasGroup = host.GetBelow<CanvasGroup>();
		break;
	case BTweenAlphaMode::Auto:
		_graphic = host.Get<Graphic>();
		_canvasGroup = host.GetBelow<CanvasGroup>();
		if (_graphic || _canvasGroup) break;
		if (Ref<MeshRenderer> renderer = host.Get<MeshRenderer>()) _material = renderer->OwnMaterial();
		if (!_material) _graphic = host.GetBelow<Graphic>();
		break;
	}
}

float BTweenAlpha::Value() {
	Cache();
	if (_graphic) return _graphic->Alpha();
	if (_material) return _material->GetColor(MainColor()).a;
	return _canvasGroup ? _canvasGroup->Alpha() : 1;
}

void BTweenAlpha::SetValue(float value) {
	Cache();
	if (_graphic) {
		_graphic->SetAlpha(value);
	} else if (_material) {
		_material->SetColor(MainColor(), _material->GetColor(MainColor()).WithAlpha(value));
	} else if (_canvasGroup) {
		_canvasGroup->SetAlpha(value);
	}
}

COMPONENT(BTweenColor)
void BTweenColor::Publish(Publisher& tween) { BTweenBaseAnimationCurveColor::Publish(tween); }

void BTweenColor::Cache() {
	if (_cached) return;
	_cached = true;
	const SceneObject& host = Host();
	if ((_graphic = host.Get<Graphic>())) return;
	if (Ref<MeshRenderer> renderer = host.Get<MeshRenderer>()) {
		_material = renderer->OwnMaterial();
		return;
	}
	_light = host.Get<Light>();
	if (!_light) _graphic = host.GetBelow<Graphic>();
}

Color BTweenColor::Value() {
	Cache();
	if (_graphic) return _graphic->GetColor();
	if (_material) return _material->GetColor(MainColor());
	return _light ? _light->color : Color::Black;
}

void BTweenColor::SetValue(Color value) {
	Cache();
	if (_graphic) {
		_graphic->SetColor(value);
	} else if (_material) {
		_material->SetColor(MainColor(), value);
	} else if (_light) {
		_light->color = value;
		_light->SetEnabled(value.r + value.g + value.b > 0.01f);
	}
}

COMPONENT(BTweenFill)
void BTweenFill::Publish(Publisher& tween) { BTweenBaseAnimationCurveFloat::Publish(tween); }
float BTweenFill::Value() { return FindOn(*this, _image).FillAmount(); }
void BTweenFill::SetValue(float value) { FindOn(*this, _image).SetFillAmount(value); }

COMPONENT(BTweenFOV)
void BTweenFOV::Publish(Publisher& tween) { BTweenBaseAnimationCurveFloat::Publish(tween); }
float BTweenFOV::Value() { return FindOn(*this, _camera).fieldOfView; }
void BTweenFOV::SetValue(float value) { FindOn(*this, _camera).fieldOfView = value; }

COMPONENT(BTweenOrthoSize)
void BTweenOrthoSize::Publish(Publisher& tween) { BTweenBaseAnimationCurveFloat::Publish(tween); }
float BTweenOrthoSize::Value() { return FindOn(*this, _cam).orthographicSize; }
void BTweenOrthoSize::SetValue(float value) { FindOn(*this, _cam).orthographicSize = value; }

COMPONENT(BTweenVolume)
void BTweenVolume::Publish(Publisher& tween) { BTweenBaseAnimationCurveFloat::Publish(tween); }

AudioSource* BTweenVolume::Target() {
	if (!_source) _source = Host().Get<AudioSource>();
	return _source.Get();
}

float BTweenVolume::Value() { return Target() ? Target()->Volume() : 0; }

void BTweenVolume::SetValue(float value) {
	if (Target()) Target()->SetVolume(value);
}

void BTweenVolume::OnValueUpdate() {
	BTweenBaseAnimationCurveFloat::OnValueUpdate();
	if (Target()) Target()->SetEnabled(Target()->Volume() > 0.01f);
}

COMPONENT(BTweenWidth)
void BTweenWidth::Publish(Publisher& tween) { BTweenBaseAnimationCurveInt::Publish(tween); }
int32_t BTweenWidth::Value() { return int32_t(RectangleOf(*this).Width()); }
void BTweenWidth::SetValue(int32_t value) { RectangleOf(*this).SetWidth(float(value)); }

COMPONENT(BTweenHeight)
void BTweenHeight::Publish(Publisher& tween) { BTweenBaseAnimationCurveInt::Publish(tween); }
int32_t BTweenHeight::Value() { return int32_t(RectangleOf(*this).Height()); }
void BTweenHeight::SetValue(int32_t value) { RectangleOf(*this).SetHeight(float(value)); }

COMPONENT(BTweenPosition)
void BTweenPosition::Publish(Publisher& tween) {
	BTweenBaseAnimationCurveSeparateAxesVector3::Publish(tween);
	tween.Optional("anchored", &BTweenPosition::TweenAnchoredPosition);
}

Vector3 BTweenPosition::Value() {
	const Vector3 local = Host().LocalPosition();
	if (!TweenAnchoredPosition) return local;
	const Vector2 anchored = RectangleOf(*this).AnchoredPosition();
	return {anchored.x, anchored.y, local.z};
}

void BTweenPosition::SetValue(Vector3 value) {
	if (!TweenAnchoredPosition) {
		Host().SetLocalPosition(value);
		return;
	}
	RectangleOf(*this).SetAnchoredPosition({value.x, value.y});
	const Vector3 local = Host().LocalPosition();
	if (local.z != value.z) Host().SetLocalPosition({local.x, local.y, value.z});
}

COMPONENT(BTweenScale)
void BTweenScale::Publish(Publisher& tween) { BTweenBaseAnimationCurveSeparateAxesVector3::Publish(tween); }
Vector3 BTweenScale::Value() { return Host().LocalScale(); }
void BTweenScale::SetValue(Vector3 value) { Host().SetLocalScale(value); }

COMPONENT(BTweenRotation)
void BTweenRotation::Publish(Publisher& tween) {
	BTweenBaseAnimationCurveVector3::Publish(tween);
	tween.Optional("quaternionLerp", &BTweenRotation::QuaternionLerp);
}

Vector3 BTweenRotation::Value() { return Host().LocalEulerAngles(); }
void BTweenRotation::SetValue(Vector3 value) { Host().SetLocalEulerAngles(value); }

Vector3 BTweenRotation::GetNowValue(float factor) const {
	if (!QuaternionLerp) return BTweenBaseAnimationCurveVector3::GetNowValue(factor);
	return Slerp(Quaternion::Euler(From), Quaternion::Euler(To), factor).EulerAngles();
}

template <class Tween>
void BTweenOffset<Tween>::SetValue(Vector3 value) {
	Tween::SetValue(Tween::Value() + value - _prev);
	_prev = value;
}

template <class Tween>
void BTweenOffset<Tween>::OnPlay() {
	const bool isRestart = this->IsPlaying() && this->Style == BTweenBase::PlayStyle::Once && ResetOnFinished;
	if (isRestart) Tween::SetValue(Tween::Value() - _prev);
	_prev = this->NowValue();
	Tween::SetValue(Tween::Value() + _prev);
}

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
	if (!To) return;
	SceneObject& host = Host();
	if (!_hasStart) {
		_hasStart = true;
		_pos = host.Position();
		_rot = host.Rotation();
		_scale = host.LocalScale();
	}
	const float factor = GetNowFactor();
	host.SetPosition(Lerp(From ? From->Position() : _pos, To->Position(), factor));
	host.SetLocalScale(Lerp(From ? From->LocalScale() : _scale, To->LocalScale(), factor));
	host.SetRotation(Slerp(From ? From->Rotation() : _rot, To->Rotation(), Clamp01(factor)));
}

void BTweenTransform::OnFinished() {
	if (ParentWhenFinished && _hasStart) Host().SetParent(To);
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
	_particleSystem->Stop(true, StopParticleClear);
	if (!value) return;
	_particleSystem->Host().SetActive(true);
	_particleSystem->Play();
}

void BTweenParticle::OnPlay() {
	BTweenBaseTriggerActive::OnPlay();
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
