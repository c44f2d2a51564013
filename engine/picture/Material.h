#pragma once

#include "engine/picture/Properties.h"

#include <memory>
#include <string>

struct Shader;

// The looks of a surface: a shader and values for its properties. It is an asset that renderers share;
// a renderer that must look different gets a copy.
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

	// Also true for a property that has only the shader's default.
	bool HasProperty(PropertyId id) const;

	Blend Blending() const { return _blend; }
	void SetBlending(Blend blend) { _blend = blend; }
	// Higher orders are drawn over lower ones. Within an order, opaque things are drawn from near to far,
	// transparent ones from far to near.
	int Order() const { return _order; }
	void SetOrder(int order) { _order = order; }

	const Shader& GetShader() const { return *_shader; }
	bool IsTwoSided() const { return _twoSided; }

	// The material of meshes and renderers that name none.
	static Ref<Material> Default();

	std::string Describe() const override;

private:
	friend class MaterialLoader;

	std::string _name;
	std::shared_ptr<const Shader> _shader;
	Blend _blend = Blend::Opaque;
	int _order = 0;
	bool _twoSided = false;
};
