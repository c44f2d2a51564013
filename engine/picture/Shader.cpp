/*
 * Turns shader source into GL programs and hands them their properties. Shader::Load reads a
 * source, moves the defaults of its uniforms into the shader and shares the result while someone
 * holds it. Shader::Use picks the program for a variant, links it at first use through shaderText,
 * which ends in gl::Link, and makes it current. gl::Link records the property uniforms with their
 * locations and texture units, and Program::SetProperties walks that record to upload values.
 * SetProperties writes to whichever program is current, so Use has to come first.
 */
#include "engine/assets/Assets.h"
#include "engine/base/Log.h"
#include "engine/base/Text.h"
#include "engine/picture/Gl.h"
#include "engine/picture/Picture.h"
#include "engine/picture/Pipeline.h"
#include "engine/picture/ShaderText.h"

#include <algorithm>
#include <cstdlib>
#include <cstring>
#include <sstream>

namespace {

// These properties are instance attributes instead of uniforms.
const std::initializer_list<const char*> instanceProperties = {"_color", "_alphaFade", "_scriptFadeRate",
															   "_emissionRate"};

// The first letter decides who sets a uniform. Names such as _wetness go through SetProperties;
// lower-case ones such as boneRows or pixel are left to code that sets them directly.
bool IsPropertyName(std::string_view name) {
	return !name.empty() && (name[0] == '_' || (name[0] >= 'A' && name[0] <= 'Z'));
}

// Collects the properties. Moves defaults such as in "uniform float _speed = 0.5;" to the shader's properties, because
// GLES doesn't allow them.
void ReadUniforms(Shader& shader, const std::string& text) {
	std::istringstream lines(text);
	// The line is appended in the loop's increment, so a continue keeps it too, and a default that
	// was cut off below is gone by then.
	for (std::string line; std::getline(lines, line); shader.source += line + "\n") {
		if (!line.starts_with("uniform ")) continue;
		std::istringstream words(line);
		std::string uniform, type, name;
		words >> uniform >> type >> name;
		name = name.substr(0, name.find_first_of(";["));
		if (!IsPropertyName(name)) continue;
		PropertyId id(name);
		shader.properties.push_back(id);

		std::size_t equals = line.find('=');
		if (equals == line.npos) continue;
		// Numbers start after the bracket if there is one. In "= vec4(1, 0.5, 0, 1);" reading from
		// the equals sign would stop at the word vec4; from the bracket it gives 1, 0.5, 0, 1.
		const char* at = line.c_str() + std::max(equals, line.find('(') == line.npos ? 0 : line.find('(')) + 1;
		float v[4] = {};
		for (float& number : v) {
			char* end;
			number = std::strtof(at, &end);
			// With fewer than four numbers, as in vec2(3, 4), strtof stops at the bracket and the
			// rest stay 0.
			if (end == at) break;
			at = end + std::strspn(end, ", ");
		}
		shader.defaults.SetVector(id, {v[0], v[1], v[2], v[3]});
		line = line.substr(0, equals) + ";";
	}
}

GLuint Compile(const std::string& name, GLenum type, const std::string& source) {
	GLuint shader = glCreateShader(type);
	const char* text = source.c_str();
	glShaderSource(shader, 1, &text, nullptr);
	glCompileShader(shader);
	GLint ok = 0;
	glGetShaderiv(shader, GL_COMPILE_STATUS, &ok);
	if (!ok) {
		char message[2000] = "";
		glGetShaderInfoLog(shader, sizeof message, nullptr, message);
		glDeleteShader(shader);
		Fail("shader {}: {}", name, message);
	}
	return shader;
}

}

// A name of 0 means that no program was created. Deleting needs a live GL context, hence the
// question to Picture.
Program::~Program() {
	if (name && Picture::IsDrawing()) glDeleteProgram(name);
}

Program gl::Link(const std::string& name, const std::string& vertex, const std::string& fragment) {
	// GLSL wants #version before any other code, so the head is added here, in front of everything
	// the callers built. GLES has no default precision for floats or for sampler2DArrayShadow in
	// fragment shaders.
	std::string head = epoxy_is_desktop_gl() ? "#version 330 core\n"
											 : "#version 310 es\nprecision highp float;\nprecision highp int;\n"
											   "precision highp sampler2DArrayShadow;\n";
	Program program;
	GLuint parts[] = {Compile(name, GL_VERTEX_SHADER, head + vertex),
					  Compile(name, GL_FRAGMENT_SHADER, head + fragment)};
	program.name = glCreateProgram();
	for (GLuint part : parts) {
		glAttachShader(program.name, part);
		// An attached shader is only marked for deletion here; GL frees it together with the
		// program.
		glDeleteShader(part);
	}
	glLinkProgram(program.name);
	GLint ok = 0;
	glGetProgramiv(program.name, GL_LINK_STATUS, &ok);
	if (!ok) {
		char message[2000] = "";
		glGetProgramInfoLog(program.name, sizeof message, nullptr, message);
		Fail("shader {}: {}", name, message);
	}
	// glUniform1i below writes to the current program, so this has to come before it. The program
	// stays current afterwards.
	glUseProgram(program.name);
	GLuint frame = glGetUniformBlockIndex(program.name, "Frame");
	if (frame != GL_INVALID_INDEX) glUniformBlockBinding(program.name, frame, FrameBlock);
	if (GLint shadows = program.Location("shadowMaps"); shadows >= 0) glUniform1i(shadows, ShadowUnit);

	GLint count = 0;
	glGetProgramiv(program.name, GL_ACTIVE_UNIFORMS, &count);
	// Property samplers take units from 0 upwards. With a sampler, a float and a sampler, the
	// samplers get 0 and 1; the float's unit is ignored. ShadowUnit must stay apart from these, as
	// GL refuses to draw when samplers of different types share a unit.
	int unit = 0;
	for (GLint i = 0; i < count; i++) {
		char uniform[128];
		GLint size;
		GLenum type;
		glGetActiveUniform(program.name, GLuint(i), sizeof uniform, nullptr, &size, &type, uniform);
		if (!IsPropertyName(uniform)) continue;
		std::string_view plain(uniform);
		// GL reports an array as "_ownSlots[0]", while its property is stored as "_ownSlots".
		plain = plain.substr(0, plain.find('['));
		GLint location = program.Location(uniform);
		program.uniforms.push_back({PropertyId(plain), location, type, size, unit});
		if (type == GL_SAMPLER_2D || type == GL_SAMPLER_CUBE) glUniform1i(location, unit++);
	}
	return program;
}

void Program::SetProperties(const Properties* block, const Properties* material, const Properties& defaults) const {
	for (const Uniform& uniform : uniforms) {
		const Properties::Value* value = nullptr;
		// The first source that has the value wins: a default of 0.5 gives way to a material's 2,
		// and that to a block's 3. The as_const gives the list's pointers one type, without which
		// it doesn't compile.
		for (const Properties* source : {block, material, &std::as_const(GlobalProperties()), &defaults}) {
			if (source) value = source->Find(uniform.id);
			if (value) break;
		}
		const Vector4 v = value ? value->vector : Vector4();
		switch (uniform.type) {
		case GL_SAMPLER_2D:
			gl::Bind(uniform.unit, value ? value->texture : nullptr);
			break;
		case GL_SAMPLER_CUBE:
			gl::BindCube(uniform.unit, value ? value->texture : nullptr);
			break;
		case GL_FLOAT:
			glUniform1f(uniform.location, v.x);
			break;
		case GL_INT:
			glUniform1i(uniform.location, value ? value->whole : 0);
			break;
		case GL_FLOAT_VEC2:
			glUniform2f(uniform.location, v.x, v.y);
			break;
		case GL_FLOAT_VEC3:
			glUniform3f(uniform.location, v.x, v.y, v.z);
			break;
		case GL_FLOAT_VEC4:
			if (uniform.size > 1) {
				// Without a value, an array keeps what the program last received, unlike single
				// values, which become 0. With 8 stored vectors for an array of 32, the first 8
				// are replaced.
				if (value) {
					glUniform4fv(uniform.location, std::min(uniform.size, int(value->vectors.size())),
								 reinterpret_cast<const float*>(value->vectors.data()));
				}
			} else {
				glUniform4f(uniform.location, v.x, v.y, v.z, v.w);
			}
			break;
		}
	}
}

const Program& Shader::Use(int variant, int needs) const {
	constexpr int allNeeds = 64;
	// At low quality each combination of needs has its own program: variant 2 with needs 5 is
	// entry 133. Needs must stay below 64 or they would run into the next variant. Otherwise needs
	// change nothing in the text, so the variant is enough.
	std::optional<Program>& program =
		Pipeline::Current().IsLow() ? _lowPrograms[variant * allNeeds + needs] : _programs[variant];
	if (!program) {
		try {
			program = shaderText::Link(*this, variant, needs);
		} catch (const std::exception& error) {
			Log::Error("{}", error.what());
			// The replacement is stored like a normal program, so an error is logged once for the
			// entry and not at each draw.
			program = shaderText::LinkBroken(*this, variant);
		}
	}
	glUseProgram(program->name);
	return *program;
}

int Shader::ProgramCount() const {
	if (source.find("void Surface(") != source.npos) return VariantCount;
	// The source compares PASS with the number of each pass but the last.
	int count = 1;
	// With "PASS == 0" and "PASS == 1" in the source, the count is 3. The search is plain text, so
	// the spacing matters and each number should be compared in one place.
	constexpr std::string_view pass = "PASS == ";
	for (std::size_t at = source.find(pass); at != source.npos; at = source.find(pass, at + 1)) count++;
	return count;
}

std::shared_ptr<const Shader> Shader::Load(std::string_view name) {
	// Weak pointers let a shader go with its last user; the next Load then reads it again.
	static std::unordered_map<std::string, std::weak_ptr<const Shader>> shaders;
	std::weak_ptr<const Shader>& known = shaders[std::string(name)];
	if (std::shared_ptr<const Shader> shader = known.lock()) return shader;
	auto shader = std::make_shared<Shader>();
	shader->name = name;
	ReadUniforms(*shader, Assets::Text("Assets/shaders/" + shader->name + ".glsl"));
	if (shader->source.find("void Surface(") != std::string::npos) {
		// Surface shaders get these from macros in the built-in text, so ReadUniforms can't find
		// them in the source.
		shader->properties.insert(shader->properties.end(), instanceProperties.begin(), instanceProperties.end());
	}
	known = shader;
	return shader;
}
