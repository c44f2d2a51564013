/*
 * Paints lists of 2D triangles into a render texture with OpenGL. Paint hands a list to
 * PaintLayer, which walks its runs in order, gives the shared brush those of the current layer and
 * calls itself for inner layers, whose pictures LayOver then blends in. Use must come before the
 * brush paints, since it binds the list's buffers, uploads them if their version is old, and
 * starts the brush with the matrix, size and opacity. Colours are premultiplied by alpha from the
 * fragment shader on.
 */
#include "engine/picture/Painter.h"

#include "engine/base/Text.h"
#include "engine/picture/Gl.h"
#include "engine/picture/Picture.h"

#include <cstring>

namespace {

// `space` gives pixels, which are then mapped to clip space: in a target 800 wide, x = 400 gives
// 400 / 800 * 2 - 1 = 0, the middle. Subtracting seen.w instead of 1 keeps this right for matrices
// with perspective.
constexpr const char* vertexText = R"(
layout(location = 0) in vec2 vertexPosition;
layout(location = 1) in vec2 vertexUv;
layout(location = 2) in vec4 vertexColor;
layout(location = 3) in vec4 vertexBox;   // position in a rounded box, half of the box's size
layout(location = 4) in vec3 vertexEdge;  // radius, softness, ring
uniform mat4 space;
uniform vec2 target;
out vec2 at;
out vec2 uv;
out vec4 color;
out vec4 box;
out vec3 edge;
void main() {
	at = vertexPosition;
	uv = vertexUv;
	color = vertexColor;
	box = vertexBox;
	edge = vertexEdge;
	vec4 seen = space * vec4(at, 0.0, 1.0);
	gl_Position = vec4(seen.xy / target * 2.0 - seen.w, 0.0, seen.w);
}
)";

// Outside gives 2 for the point (12, 0) and a box of half size (10, 5) with radius 2: q is (4,
// -3), so 4 + 0 - 2. A ring takes away the cover of the same box shrunk by its thickness. Additive
// runs write alpha 0, so that the blending adds their colour without dimming what lies below.
constexpr const char* fragmentText = R"(
in vec2 at;
in vec2 uv;
in vec4 color;
in vec4 box;
in vec3 edge;
uniform sampler2D picture;
uniform vec4 clip;    // centre and half size
uniform float clipRadius;
uniform float grow;
uniform float opacity;
uniform float adds;
out vec4 result;

// Signed distance to a rounded box; negative inside.
float Outside(vec2 p, vec2 halfSize, float radius) {
	vec2 q = abs(p) - halfSize + radius;
	return length(max(q, 0.0)) + min(max(q.x, q.y), 0.0) - radius;
}
float Cover(float outside, float softness) {
	float width = max(fwidth(outside), 0.0001);
	return softness > 0.0 ? 1.0 - smoothstep(-softness, softness, outside) : clamp(0.5 - outside / width, 0.0, 1.0);
}

void main() {
	vec4 painted = vec4(color.rgb * color.a, color.a);
#if KIND == 2 // PaintList::Kind
	float distance = texture(picture, uv).r - 0.5019608 + grow * 0.5;
	float width = max(max(fwidth(distance), edge.y * 0.5), 0.0001);
	painted *= clamp(distance / width + 0.5, 0.0, 1.0);
#else
	painted *= texture(picture, uv);
#endif
#if KIND == 1
	float outside = Outside(box.xy, box.zw, min(edge.x, min(box.z, box.w)));
	float cover = Cover(outside, edge.y);
	if (edge.z > 0.0) cover *= 1.0 - Cover(outside + edge.z, edge.y);
	painted *= cover;
#endif
#ifdef CLIPS
	painted *= Cover(Outside(at - clip.xy, clip.zw, clipRadius), 0.0);
#endif
	painted *= opacity;
	result = vec4(painted.rgb, painted.a * (1.0 - adds));
}
)";

// Each kind has a program of its own, with and without a clip, which does no more than it must.
struct PaintProgram {
	PaintProgram(PaintList::Kind kind, bool clips)
		: program(gl::Link("Painter", vertexText,
						   Format("#define KIND {}\n{}", int(kind), clips ? "#define CLIPS\n" : "") + fragmentText)) {}

	// It must be declared before the locations, whose initialisers ask it for them in the order of
	// declaration.
	Program program;
	GLint space = program.Location("space"), target = program.Location("target"), clip = program.Location("clip"),
		  clipRadius = program.Location("clipRadius"), grow = program.Location("grow"),
		  opacity = program.Location("opacity"), adds = program.Location("adds");
};

// Draws the runs of the bound list.
class Brush {
public:
	Brush() {
		// The order must match the index in Take, kind * 2 + clips: Letters with a clip are 2 * 2
		// + 1 = 5. The vector doesn't grow afterwards, so the pointer in _program stays valid.
		for (const auto kind : {PaintList::Kind::Picture, PaintList::Kind::Shape, PaintList::Kind::Letters}) {
			for (const bool clips : {false, true}) _programs.emplace_back(kind, clips);
		}
	}

	void Begin(const Matrix4x4& space, Vector2 target, float opacity) {
		_space = space;
		_target = target;
		_opacity = opacity;
		// Uniforms belong to a program, so forgetting the current one makes Take set the new
		// matrix, size and opacity before the next run.
		_program = nullptr;
	}

	void Paint(const PaintList::Run& run) {
		// A clip as wide as a run's default one counts as none. The height isn't looked at.
		const bool clips = run.clip.width < PaintList::Run().clip.width;
		Take(run.kind, clips);
		gl::Bind(0, run.texture);
		const Vector2 middle = run.clip.Center();
		glUniform4f(_program->clip, middle.x, middle.y, run.clip.width / 2, run.clip.height / 2);
		glUniform1f(_program->clipRadius, run.clipRadius);
		glUniform1f(_program->grow, run.grow);
		glUniform1f(_program->adds, run.additive ? 1.0f : 0.0f);
		// The scissor works in pixels of the target, which the clip's units match only while the
		// matrix is the default one. A matrix that differs in any byte just goes without this
		// saving.
		const bool isCut = clips && std::memcmp(&_space, &unchanged, sizeof _space) == 0;
		if (isCut) Cut(run.clip);
		glDrawElements(GL_TRIANGLES, run.count, GL_UNSIGNED_INT,
					   reinterpret_cast<void*>(std::size_t(run.first) * sizeof(std::uint32_t)));
		// Left on, the scissor would also cut later runs and clears.
		if (isCut) glDisable(GL_SCISSOR_TEST);
	}

private:
	static inline const Matrix4x4 unchanged;

	void Take(PaintList::Kind kind, bool clips) {
		const PaintProgram* wanted = &_programs[std::size_t(kind) * 2 + clips];
		if (_program == wanted) return;
		_program = wanted;
		glUseProgram(_program->program.name);
		glUniformMatrix4fv(_program->space, 1, false, _space.Data());
		glUniform2f(_program->target, _target.x, _target.y);
		glUniform1f(_program->opacity, _opacity);
	}

	// Spares the work for pixels far outside of the clip. Its edge is soft, and the shader's.
	static void Cut(const Rect& clip) {
		// A clip from x = 10.4 to 30.4 gives left = 10 - 2 = 8 and a width of 31 + 2 - 8 = 25.
		constexpr int margin = 2;
		const int left = FloorToInt(clip.x) - margin, bottom = FloorToInt(clip.y) - margin;
		glEnable(GL_SCISSOR_TEST);
		glScissor(left, bottom, CeilToInt(clip.Max().x) + margin - left, CeilToInt(clip.Max().y) + margin - bottom);
	}

	std::vector<PaintProgram> _programs;
	const PaintProgram* _program = nullptr;
	Matrix4x4 _space;
	Vector2 _target;
	float _opacity = 1;
};
// Shared by all painters. It is made at the first Use and dropped by Close.
std::unique_ptr<Brush> brush;
std::unique_ptr<PaintList> cover; // a square from 0 to 1, for covering the target

}

struct PaintList::Device {
	GLuint array = 0, vertices = 0, indices = 0;
	// Lists start at version 1, so the first Use uploads.
	unsigned version = 0;

	Device() {
		glGenVertexArrays(1, &array);
		glGenBuffers(1, &vertices);
		glGenBuffers(1, &indices);
	}
	~Device() {
		if (!Picture::IsDrawing()) return;
		glDeleteVertexArrays(1, &array);
		glDeleteBuffers(1, &vertices);
		glDeleteBuffers(1, &indices);
	}
};

// The constructor and destructor stand here because the unique_ptr needs the complete Device to
// delete it.
PaintList::PaintList() = default;
PaintList::~PaintList() = default;

void PaintList::Clear() {
	vertices.clear();
	indices.clear();
	runs.clear();
	layers.clear();
	Update();
}

// The buffers of `cover` are deleted only if Picture::IsDrawing() still holds at this point.
void Painter::Close() {
	brush.reset();
	cover.reset();
}

Painter::Painter(RenderTexture& target) : _target(target) {
	gl::Target(target);
	glDisable(GL_DEPTH_TEST);
	glDisable(GL_CULL_FACE);
	glEnable(GL_BLEND);
	// For premultiplied colours: the source is added whole, and the target is dimmed by the
	// source's alpha.
	glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
}

int Painter::Width() const { return _target.Width(); }
int Painter::Height() const { return _target.Height(); }

void Painter::Paint(PaintList& list, const Matrix4x4& space, float opacity) {
	if (!Picture::IsDrawing() || list.runs.empty()) return;
	PaintLayer(list, -1, 0, space, opacity);
}

// Paints the runs of a layer from the index `run` on, and returns the index behind them.
std::size_t Painter::PaintLayer(PaintList& list, int layer, std::size_t run, const Matrix4x4& space, float opacity) {
	Use(list, space, opacity);
	// With layer 1 inside layer 0 and runs in layers -1, 1, 0, -1, the second run opens a picture
	// for layer 0 and in it one for layer 1. The climb from a run's layer outwards finds the next
	// layer to open, and ends at -1 when the run lies outside this layer. A layer whose runs
	// aren't adjacent gets several pictures, each blended in separately.
	while (run < list.runs.size()) {
		int inner = list.runs[run].layer;
		if (inner == layer) {
			brush->Paint(list.runs[run++]);
			continue;
		}
		while (inner >= 0 && list.layers[inner].outer != layer) inner = list.layers[inner].outer;
		if (inner < 0) break;
		const RenderTexture::Loan picture = RenderTexture::Borrow(Width(), Height());
		picture->Fill(Color::Clear);
		// Opacity 1, because the fading is applied once, to the finished picture. Otherwise
		// overlapping runs would show through each other.
		run = Painter(*picture).PaintLayer(list, inner, run, space, 1);
		// Making the inner painter changed the target, and LayOver then binds another list. Both
		// must be set back before the next run.
		gl::Target(_target);
		LayOver(*picture, opacity * list.layers[inner].opacity);
		Use(list, space, opacity);
	}
	return run;
}

void Painter::LayOver(RenderTexture& picture, float opacity) {
	if (!cover) {
		cover = std::make_unique<PaintList>();
		for (Vector2 corner : {Vector2{0, 0}, {0, 1}, {1, 1}, {1, 0}}) cover->vertices.push_back({corner, corner});
		cover->indices = {0, 1, 2, 0, 2, 3};
		cover->runs.push_back({.count = 6});
	}
	// The texture isn't part of the uploaded buffers, so no Update is needed. The vertices are
	// white, which passes the already premultiplied picture through unchanged.
	cover->runs[0].texture = &picture;
	Paint(*cover, Matrix4x4::Pose({}, Quaternion::Identity, {float(Width()), float(Height()), 1}), opacity);
}

void Painter::Use(PaintList& list, const Matrix4x4& space, float opacity) {
	if (!brush) brush = std::make_unique<Brush>();
	if (!list._device) list._device = std::make_unique<PaintList::Device>();
	PaintList::Device& device = *list._device;
	// The vertex array records the index buffer and the attributes, so it must be bound before
	// them. Later calls with an unchanged list need just this line.
	glBindVertexArray(device.array);
	if (device.version != list._version) {
		device.version = list._version;
		glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, device.indices);
		glBufferData(GL_ELEMENT_ARRAY_BUFFER, GLsizeiptr(list.indices.size() * sizeof list.indices[0]),
					 list.indices.data(), GL_DYNAMIC_DRAW);
		glBindBuffer(GL_ARRAY_BUFFER, device.vertices);
		glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(list.vertices.size() * sizeof list.vertices[0]), list.vertices.data(),
					 GL_DYNAMIC_DRAW);
		auto attribute = [](GLuint location, GLint size, GLenum type, std::size_t offset) {
			glEnableVertexAttribArray(location);
			// Bytes are normalised, so 255 reaches the shader as 1.0. Floats pass as they are.
			glVertexAttribPointer(location, size, type, type == GL_UNSIGNED_BYTE, sizeof(PaintVertex),
								  reinterpret_cast<void*>(offset));
		};
		attribute(0, 2, GL_FLOAT, offsetof(PaintVertex, position));
		attribute(1, 2, GL_FLOAT, offsetof(PaintVertex, uv));
		attribute(2, 4, GL_UNSIGNED_BYTE, offsetof(PaintVertex, color));
		// Reads local and halfSize as one vec4, and the next line reads radius, softness and ring
		// as one vec3. These fields must stay adjacent and in this order in PaintVertex.
		attribute(3, 4, GL_FLOAT, offsetof(PaintVertex, local));
		attribute(4, 3, GL_FLOAT, offsetof(PaintVertex, radius));
	}
	brush->Begin(space, {float(Width()), float(Height())}, opacity);
}

void Painter::Run(RenderTexture& target, void (*overlay)(Painter&, Ref<Camera>), Ref<Camera> camera) {
	Painter painter(target);
	overlay(painter, camera);
}
