#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"

#include <cstdint>

class AudioSource;
class Camera;
class CanvasGroup;
class Graphic;
class Image;
class Light;
class Material;
class SceneObject;

// The values that tweens move. Each finds its target on the tween's object when it is first needed, and keeps it.
// Those that have an IsOn fail in Get and Set where it is false.
namespace tween {

// Of a graphic, a material or a whole canvas group. Without any it reads as 1.
class Alpha {
public:
	using Value = float;
	enum class Mode { Auto = 0, Graphic = 1, Material = 3, CanvasGroup = 4, AutoWithoutGroup };
	Mode mode = Mode::Auto;

	float Get(SceneObject& host);
	void Set(SceneObject& host, float value);

private:
	void Cache(SceneObject& host); // Looks once; components added later are not seen.

	bool _cached = false;
	Ref<::Graphic> _graphic;
	Ref<::Material> _material;
	Ref<::CanvasGroup> _canvasGroup;
};

// The colour of a graphic, a material or a light. A black light is switched off.
class Tint {
public:
	using Value = Color;
	Color Get(SceneObject& host);
	void Set(SceneObject& host, Color value);

private:
	void Cache(SceneObject& host);

	bool _cached = false;
	Ref<Graphic> _graphic;
	Ref<Material> _material;
	Ref<Light> _light;
};

// The fill amount of an image.
class Fill {
public:
	using Value = float;
	bool IsOn(SceneObject& host);
	float Get(SceneObject& host);
	void Set(SceneObject& host, float value);

private:
	Ref<Image> _image;
};

class OfCamera {
public:
	using Value = float;
	bool IsOn(SceneObject& host);

protected:
	Camera& Find(SceneObject& host);

private:
	Ref<Camera> _camera;
};
struct FieldOfView : OfCamera {
	float Get(SceneObject& host);
	void Set(SceneObject& host, float degrees);
};
struct OrthoSize : OfCamera {
	float Get(SceneObject& host);
	void Set(SceneObject& host, float value);
};

// Of an audio source. Without one it reads as 0.
class Volume {
public:
	using Value = float;
	float Get(SceneObject& host);
	void Set(SceneObject& host, float value);
	void SwitchOffIfSilent(SceneObject& host); // enables it again when it isn't silent
	AudioSource* Source(SceneObject& host);

private:
	Ref<AudioSource> _source;
};

struct OfRectangle {
	using Value = std::int32_t;
	bool IsOn(SceneObject& host) const;
};
struct Width : OfRectangle {
	Value Get(SceneObject& host) const;
	void Set(SceneObject& host, Value value) const;
};
struct Height : OfRectangle {
	Value Get(SceneObject& host) const;
	void Set(SceneObject& host, Value value) const;
};

struct Position {
	using Value = Vector3;
	enum class Space { Local, World, Anchored };
	Space space = Space::Local;

	bool IsOn(SceneObject& host) const;
	Vector3 Get(SceneObject& host) const;
	void Set(SceneObject& host, Vector3 value) const;
};

struct Scale {
	using Value = Vector3;
	Vector3 Get(SceneObject& host) const;
	void Set(SceneObject& host, Vector3 value) const;
};

struct Rotation {
	using Value = Vector3; // Euler degrees
	Vector3 Get(SceneObject& host) const;
	void Set(SceneObject& host, Vector3 value) const;
};

// Place, turn and size together, on the way from one object's to another's.
class Placement {
public:
	// Without `from`, the way begins where the host stood at the first call. The turn doesn't overshoot.
	void Blend(SceneObject& host, Ref<SceneObject> from, const SceneObject& to, float factor);
	bool HasBegun() const { return _hasStart; }

private:
	bool _hasStart = false;
	Vector3 _position;
	Quaternion _rotation;
	Vector3 _scale;
};

} // namespace tween
