/*
 * Gives tweens a uniform Get and Set for values that live in different components. Some targets
 * search the host for a component and keep it, while the rectangle and transform targets go to the
 * host on each call. Where several components could supply the value, a fixed order decides, the
 * same for reading and writing. Placement differs from the rest: it blends position, scale and
 * rotation towards another object in one step.
 */
#include "game/ui/tween/TweenTargets.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/RectTransform.h"
#include "engine/picture/Camera.h"
#include "engine/picture/Light.h"
#include "engine/picture/Material.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/sound/AudioSource.h"
#include "engine/world/SceneObject.h"

namespace tween {
namespace {

const PropertyId& MainColor() {
	static const PropertyId id("_color");
	return id;
}

// As long as nothing is found, each call searches again, so a component added later is still
// picked up. Alpha and Tint, in contrast, search once.
template <class T>
const Ref<T>& FindOn(const SceneObject& host, Ref<T>& target) {
	if (!target) target = host.Get<T>();
	return target;
}

} // namespace

void Alpha::Cache(SceneObject& host) {
	// The flag is set before the search and whatever its result, so both a failed search and a
	// later change of mode leave the choice as it is.
	if (_cached) return;
	_cached = true;
	switch (mode) {
	case Mode::Graphic:
		_graphic = host.GetBelow<Graphic>();
		break;
	case Mode::Material:
		if (Ref<MeshRenderer> renderer = host.GetBelow<MeshRenderer>()) _material = renderer->OwnMaterial();
		break;
	case Mode::CanvasGroup:
		_canvasGroup = host.GetBelow<CanvasGroup>();
		break;
	// The host's own graphic and, in Auto, a canvas group come first. Only without both is the
	// host's material tried, and only without that a graphic below it.
	case Mode::Auto:
	case Mode::AutoWithoutGroup:
		_graphic = host.Get<Graphic>();
		if (mode == Mode::Auto) _canvasGroup = host.GetBelow<CanvasGroup>();
		if (_graphic || _canvasGroup) break;
		if (Ref<MeshRenderer> renderer = host.Get<MeshRenderer>()) _material = renderer->OwnMaterial();
		if (!_material) _graphic = host.GetBelow<Graphic>();
		break;
	}
}

float Alpha::Get(SceneObject& host) {
	Cache(host);
	// Get and Set test in the same order. If both a graphic and a group were found, the graphic is
	// used and the group stays untouched.
	if (_graphic) return _graphic->Alpha();
	if (_material) return _material->GetColor(MainColor()).a;
	return _canvasGroup ? _canvasGroup->Alpha() : 1;
}

void Alpha::Set(SceneObject& host, float value) {
	Cache(host);
	if (_graphic) {
		_graphic->SetAlpha(value);
	} else if (_material) {
		// Reads the colour back first, so that red, green and blue keep their values.
		_material->SetColor(MainColor(), _material->GetColor(MainColor()).WithAlpha(value));
	} else if (_canvasGroup) {
		_canvasGroup->SetAlpha(value);
	}
}

void Tint::Cache(SceneObject& host) {
	if (_cached) return;
	_cached = true;
	_graphic = host.Get<Graphic>();
	if (_graphic) return;
	// A mesh renderer ends the search: the light and the graphics below are considered only
	// without one.
	if (Ref<MeshRenderer> renderer = host.Get<MeshRenderer>()) {
		_material = renderer->OwnMaterial();
		return;
	}
	_light = host.Get<Light>();
	if (!_light) _graphic = host.GetBelow<Graphic>();
}

Color Tint::Get(SceneObject& host) {
	Cache(host);
	if (_graphic) return _graphic->GetColor();
	if (_material) return _material->GetColor(MainColor());
	return _light ? _light->color : Color::Black;
}

void Tint::Set(SceneObject& host, Color value) {
	Cache(host);
	if (_graphic) {
		_graphic->SetColor(value);
	} else if (_material) {
		_material->SetColor(MainColor(), value);
	} else if (_light) {
		_light->color = value;
		// The sum of the channels decides: 0.003 in each gives 0.009 and switches the light off,
		// 0.004 in each gives 0.012 and keeps it on. A brighter colour later enables it again.
		_light->SetEnabled(value.r + value.g + value.b > 0.01f);
	}
}

bool Fill::IsOn(SceneObject& host) { return bool(FindOn(host, _image)); }
float Fill::Get(SceneObject& host) { return FindOn(host, _image)->FillAmount(); }
void Fill::Set(SceneObject& host, float value) { FindOn(host, _image)->SetFillAmount(value); }

bool OfCamera::IsOn(SceneObject& host) { return bool(FindOn(host, _camera)); }
Camera& OfCamera::Find(SceneObject& host) { return *FindOn(host, _camera); }
float FieldOfView::Get(SceneObject& host) { return Find(host).fieldOfView; }
void FieldOfView::Set(SceneObject& host, float degrees) { Find(host).fieldOfView = degrees; }
float OrthoSize::Get(SceneObject& host) { return Find(host).orthographicSize; }
void OrthoSize::Set(SceneObject& host, float value) { Find(host).orthographicSize = value; }

AudioSource* Volume::Source(SceneObject& host) { return FindOn(host, _source).Get(); }
// Source fills _source, so it has to be called before _source is used.
float Volume::Get(SceneObject& host) { return Source(host) ? _source->Volume() : 0; }

void Volume::Set(SceneObject& host, float value) {
	if (Source(host)) _source->SetVolume(value);
}

void Volume::SwitchOffIfSilent(SceneObject& host) {
	// Sets the state both ways: a volume of 0.005 disables the source, 0.02 enables it.
	if (Source(host)) _source->SetEnabled(_source->Volume() > 0.01f);
}

bool OfRectangle::IsOn(SceneObject& host) const { return bool(host.Get<RectTransform>()); }
// The conversion to a whole number drops any fraction: 99.9 reads as 99.
Width::Value Width::Get(SceneObject& host) const { return Value(host.Get<RectTransform>()->Width()); }
void Width::Set(SceneObject& host, Value value) const { host.Get<RectTransform>()->SetWidth(float(value)); }
Height::Value Height::Get(SceneObject& host) const { return Value(host.Get<RectTransform>()->Height()); }
void Height::Set(SceneObject& host, Value value) const { host.Get<RectTransform>()->SetHeight(float(value)); }

// Only the anchored space needs a RectTransform; local and world positions exist on any object.
bool Position::IsOn(SceneObject& host) const { return space != Space::Anchored || host.Get<RectTransform>(); }

Vector3 Position::Get(SceneObject& host) const {
	if (space == Space::World) return host.Position();
	const Vector3 local = host.LocalPosition();
	if (space == Space::Local) return local;
	const Vector2 anchored = host.Get<RectTransform>()->AnchoredPosition();
	// The anchored position has only two axes, so z comes from the local position.
	return {anchored.x, anchored.y, local.z};
}

void Position::Set(SceneObject& host, Vector3 value) const {
	if (space == Space::World) return host.SetPosition(value);
	if (space == Space::Local) return host.SetLocalPosition(value);
	host.Get<RectTransform>()->SetAnchoredPosition({value.x, value.y});
	// Read after the anchored position is set, so that writing z keeps the new x and y instead of
	// bringing back the old ones.
	const Vector3 local = host.LocalPosition();
	if (local.z != value.z) host.SetLocalPosition({local.x, local.y, value.z});
}

Vector3 Scale::Get(SceneObject& host) const { return host.LocalScale(); }
void Scale::Set(SceneObject& host, Vector3 value) const { host.SetLocalScale(value); }

Vector3 Rotation::Get(SceneObject& host) const { return host.LocalEulerAngles(); }
void Rotation::Set(SceneObject& host, Vector3 value) const { host.SetLocalEulerAngles(value); }

void Placement::Blend(SceneObject& host, Ref<SceneObject> from, const SceneObject& to, float factor) {
	// The start is recorded even if `from` is given, so the blend can fall back on it should
	// `from` be empty in a later call.
	if (!_hasStart) {
		_hasStart = true;
		_position = host.Position();
		_rotation = host.Rotation();
		_scale = host.LocalScale();
	}
	// Both ends are read at each call, so a moving destination is followed. Position and scale may
	// overshoot: from 0 to 100, a factor of 1.1 gives 110. Position and rotation are in world
	// space, the scale is local.
	host.SetPosition(LerpUnclamped(from ? from->Position() : _position, to.Position(), factor));
	host.SetLocalScale(LerpUnclamped(from ? from->LocalScale() : _scale, to.LocalScale(), factor));
	host.SetRotation(Slerp(from ? from->Rotation() : _rotation, to.Rotation(), Clamp01(factor)));
}

} // namespace tween
