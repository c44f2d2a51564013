#pragma once

// Private to engine/picture: the OpenGL objects of textures, meshes and shaders.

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
	GLuint framebuffer = 0; // for drawing into it, if anything does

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
		GLint location;
		GLenum type;
		int size;
		int unit; // texture unit, for a sampler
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

	// Sets each uniform from the first of these that has a value: the renderer's block, the material, the global
	// properties, the shader's defaults.
	void SetProperties(const Properties* block, const Properties* material, const Properties& defaults) const;
	GLint Location(const char* uniform) const { return glGetUniformLocation(name, uniform); }
};

// A file in content/shaders, which describes a surface, a pass over a picture, or the sky.
struct Shader {
	enum Variant { Plain, Fading, Shadow, VariantCount };
	// What a surface needs at low quality. A processor pays for every line of a shader, also for those that change
	// nothing, and so each need has programs of its own. At full quality all of it is always there.
	enum Need { Textured = 1, Weather = 2, Lamps = 4, SharedSlots = 8, OwnSlots = 16, Sway = 32 };

	std::string name;
	std::string source; // without the uniforms' default values, which are in `defaults`
	Properties defaults;
	std::vector<PropertyId> properties;

	// Full-screen shaders have a program for each pass, surfaces one for each variant and all that they need.
	const Program& Use(int variant, int needs = 0) const;
	int ProgramCount() const;

	static std::shared_ptr<const Shader> Load(std::string_view name);

private:
	mutable std::unordered_map<int, std::optional<Program>> _programs;
	mutable std::unordered_map<int, std::optional<Program>> _lowPrograms;
};

namespace gl {

Program Link(const std::string& name, const std::string& vertex, const std::string& fragment);
// Binds a texture to a unit of its own for changing it, which leaves the units for drawing as they are.
void Edit(unsigned texture);
// Binds a texture for sampling; a white one if it has been destroyed.
void Bind(int unit, const Ref<Texture>& texture);
// The same for a Cubemap; black if there is none.
void BindCube(int unit, const Ref<Texture>& texture);
// Binds the source of a pass over a picture, and sets its uniforms.
void BindSource(const Program& program, Texture& source);
// Draws into the texture from now on, with a viewport of its size.
void Target(RenderTexture& texture);
// Sets up the bound vertex array for Mesh::Vertex in the bound buffer.
void DescribeVertices();
// Draws a triangle that covers the target.
void Cover();

// Converts a colour from sRGB to linear light.
Vector4 Linear(Color color, float intensity = 1);

inline constexpr int ShadowUnit = 8;
inline constexpr int EditUnit = 9;
inline constexpr int FrameBlock = 0;

} // namespace gl
