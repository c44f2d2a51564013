#pragma once

// Private to engine/picture: what the graphics device knows of the things that are drawn.

#include "engine/base/Math.h"
#include "engine/picture/Material.h"
#include "engine/picture/Texture.h"
#include "engine/picture/shapes/Mesh.h"

#include <epoxy/gl.h>

#include <array>
#include <optional>
#include <string>
#include <unordered_map>
#include <vector>

struct Texture::Device {
	GLuint texture = 0;
	GLuint framebuffer = 0; // of render textures
	GLuint depth = 0;

	~Device();
};

struct Mesh::Device {
	GLuint array = 0;
	GLuint vertices = 0;
	GLuint indices = 0;
	GLuint influences = 0;
	bool current = false;

	~Device();
};

// A linked program, with the uniforms that belong to materials.
struct Program {
	struct Uniform {
		PropertyId id;
		GLint place;
		GLenum type;
		int size;
		int unit; // of a texture
	};
	GLuint name = 0;
	std::vector<Uniform> uniforms;

	Program() = default;
	Program(Program&& other) noexcept : name(std::exchange(other.name, 0)), uniforms(std::move(other.uniforms)) {}
	Program& operator=(Program&& other) noexcept {
		std::swap(name, other.name);
		uniforms.swap(other.uniforms);
		return *this;
	}
	~Program();

	// Sets each uniform from the first that has a value: the renderer's block, the material, the globals, the shader.
	void SetProperties(const Properties* block, const Properties* material, const Properties& defaults) const;
	GLint Place(const char* uniform) const { return glGetUniformLocation(name, uniform); }
};

// What a file in content/shaders says: how a surface looks, how a pass changes a picture, or how the sky looks.
struct Shader {
	enum Variant { Plain, Fading, Shadow, VariantCount };

	std::string name;
	std::string source; // its uniforms have lost their values, which are here:
	Properties defaults;
	std::vector<PropertyId> properties;

	// Full-screen shaders have one program a pass, surfaces one a variant.
	const Program& Use(int variant) const;
	int ProgramCount() const;

	static std::shared_ptr<const Shader> Load(std::string_view name);

private:
	mutable std::unordered_map<int, std::optional<Program>> _programs;
};

namespace gl {

Program Link(const std::string& name, const std::string& vertex, const std::string& fragment);
// Binds a texture to be changed, without disturbing those that are about to be drawn with.
void Edit(unsigned texture);
// Binds a texture that may be gone (then white) for sampling.
void Bind(int unit, const Ref<Texture>& texture);
// For a pass over a picture.
void BindSource(const Program& program, Texture& source);
// Makes the texture's framebuffer the target, as large as it is.
void Target(RenderTexture& texture);
// Tells the bound vertex array how the vertices of a mesh lie in the bound buffer.
void DescribeVertices();
// A triangle that covers the target.
void Cover();

// Converts a colour from sRGB to linear light.
Vector4 Linear(Color color, float intensity = 1);

inline constexpr int ShadowUnit = 8;
inline constexpr int EditUnit = 9;
inline constexpr int FrameBlock = 0;

} // namespace gl
