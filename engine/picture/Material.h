#pragma once

#include "engine/picture/Properties.h"

#include <memory>
#include <string>

struct Shader;

// What a surface looks like: a shader and the values that it reads. An asset that renderers share;
// one that must look different gets a copy of its own.
//
//	Material 'Water' { shader = 'Water', blend = 'Transparent', _color = '#6FB7C8C0', _waveHeight = 0.04 }
//
// `slots = { hair = c.HairRed }` colours its own slots (ColorSlots.h).
// A property is there when the shader reads it or the material sets it.
//
// A shader is a file in content/shaders that brings one function: void Surface(inout Look look) for
// things, vec4 Pass(vec2 at) for a pass over a picture, vec3 Sky(vec3 direction) for a sky. Its
// uniforms that begin with _ are its properties, with their usual values:
//
//	uniform float _waveHeight = 0.04;
class Material : public Object, public Properties {
public:
	enum class Blend : std::uint8_t { Opaque, Transparent, Additive };

	explicit Material(std::string_view shader, std::string_view name = {});
	// The caller deletes it with Object::Delete.
	Material* Copy() const;

	const std::string& Name() const { return _name; }
	void SetName(std::string_view name) { _name = name; }
	const std::string& ShaderName() const;

	// Also those that only the shader gives a value.
	bool HasProperty(PropertyId id) const;

	Blend Blending() const { return _blend; }
	void SetBlending(Blend blend) { _blend = blend; }
	// Later ones are drawn over earlier ones; the same order: opaque near to far, transparent far to near.
	int Order() const { return _order; }
	void SetOrder(int order) { _order = order; }

	const Shader& GetShader() const { return *_shader; }
	bool IsTwoSided() const { return _twoSided; }
	bool WritesDepth() const { return _writesDepth; }

	// The one that shapes wear when nobody names another.
	static Ref<Material> Default();

	std::string Describe() const override;

private:
	friend class MaterialLoader;

	std::string _name;
	std::shared_ptr<const Shader> _shader;
	Blend _blend = Blend::Opaque;
	int _order = 0;
	bool _twoSided = false;
	bool _writesDepth = true;
};
