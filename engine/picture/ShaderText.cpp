/*
 * Builds the complete GLSL text of a program around a shader's source. The function that the
 * source defines decides its kind: Pass for a full-screen step, Sky for the background, otherwise
 * Surface for meshes. The defines and the Frame block come first, then built-in declarations, the
 * source, and a main that calls into it; GLSL needs this order because names must be declared
 * before use. At low quality the needs choose which features are compiled in, while otherwise all
 * of them are and values at run time decide. LinkBroken sends a tiny replacement source down the
 * same path.
 */
#include "engine/picture/ShaderText.h"

#include "engine/base/Text.h"
#include "engine/picture/Gl.h"
#include "engine/picture/Pipeline.h"

namespace {

// Set once for each camera and each shadow map. FrameData in Renderer.cpp has the same memory layout.
constexpr const char* frame = R"(
layout(std140) uniform Frame {
	mat4 viewProjection;
	vec4 eye;             // w: seconds
	vec4 ahead;           // the camera's forward direction
	vec4 sunDirection;    // towards the sun; w: how dark its shadows are
	vec4 sunColor;
	vec4 ambientSky;
	vec4 ambientEquator;
	vec4 ambientGround;
	vec4 fogColor;        // w: density
	mat4 shadowSpaces[3];
	vec4 shadowEnds;      // distance up to which each map is used; w: a map's size in pixels
	vec4 shadowPixels;    // size of a pixel of each map in metres
	vec4 lampPositions[16];  // w: range
	vec4 lampColors[16];
	vec4 lampCones[16];      // see ConeOf in Renderer.cpp
	vec4 counts;          // x: lamps
	mat4 toWorld;         // from clip space
};
vec3 Linear(vec3 c) { return c * (c * (c * 0.305306011 + 0.682171111) + 0.012522878); }
#ifdef LOW
vec3 Screen(vec3 c) { return max(1.1505 * sqrt(max(c, 0.0)) - 0.1178 * c - 0.0177, 0.0); } // at most 4 of 255 off
#else
vec3 Screen(vec3 c) { return max(1.055 * pow(max(c, 0.0), vec3(0.416666667)) - 0.055, 0.0); }
#endif
)";

// The instance attributes are the rows of the world matrix, with the translation in w. Normals use
// the cross products of its columns, which stay right under uneven scale: with x doubled, the
// normal (1, 1, 0) becomes (1, 2, 0), still perpendicular to the edge (2, -1, 0). Its length is
// restored in the fragment shader. The last byte of vertexFinish holds 128 for outdoors plus a
// colour slot: 131 is outdoors with slot 3, which reads entries 4 and 5 of _sharedSlots; slot 19
// reads the same entries of _ownSlots. Slot 0 keeps the vertex colour, and a slot with alpha 0
// sends its vertices far below the world.
constexpr const char* surfaceVertex = R"(
layout(location = 0) in vec3 vertexPosition;
layout(location = 1) in vec3 vertexNormal;
layout(location = 2) in vec2 vertexUv;
layout(location = 3) in vec4 vertexColor;
layout(location = 4) in vec4 vertexFinish;
layout(location = 5) in vec4 instanceX;
layout(location = 6) in vec4 instanceY;
layout(location = 7) in vec4 instanceZ;
layout(location = 8) in vec4 instanceColor;
layout(location = 9) in vec4 instanceValues;
out vec3 position;
out vec3 normal;
out vec2 uv;
out vec4 color;
out vec4 finish;
out vec4 tint;
out vec4 values;
uniform vec4 _sharedSlots[32]; // a dark and a light colour each: see ColorSlots.h
uniform vec4 _ownSlots[32];

// In a vertex with a slot, red is the tone and green the brightness. The result's alpha is the slot's.
vec4 SlotColor(int slot) {
	int i = (slot - 1) % 16 * 2;
	vec4 dark = vec4(0.0), light = dark;
#ifdef SHARED_SLOTS
	dark = _sharedSlots[i];
	light = _sharedSlots[i + 1];
#endif
#ifdef OWN_SLOTS
	if (slot > 16) {
		dark = _ownSlots[i];
		light = _ownSlots[i + 1];
	}
#endif
	return vec4(mix(dark.rgb, light.rgb, vertexColor.r) * vertexColor.g, light.a);
}

uniform vec4 _windDirection; // where it blows, along x and z
uniform float _windFelt;     // 0 calm, 1 a storm; it rises and falls slowly
uniform float _treeScroll;   // how far its gusts have come

#ifdef LOW
// Within 0.002 of the sine, which a processor takes long to calculate.
float Wave(float x) {
	float turn = fract(x * 0.159154943) * 2.0 - 1.0;
	float arc = 4.0 * turn * (abs(turn) - 1.0);
	return arc * (0.775 + 0.225 * abs(arc));
}
#else
float Wave(float x) { return sin(x); }
#endif

// Gusts cross the land with the wind: 0 between two of them, 1 in the middle of one.
float Gust(vec2 at) {
	float along = dot(at, _windDirection.xy), across = dot(at, vec2(-_windDirection.y, _windDirection.x));
	return 0.5 + 0.5 * Wave(along * 0.4 - _treeScroll * 3.0 + Wave(across * 0.3));
}

// What grows leans with the wind and swings, each thing at its own time. Neighbouring points move alike, so that
// nothing tears.
vec3 Sway(vec3 p, vec3 foot, float amount) {
	float own = foot.x * 3.7 + foot.z * 2.9;
	float swing = Wave(eye.w * 1.7 + own) * (0.05 + 0.13 * _windFelt);
	float quiver = Wave(eye.w * 4.7 + own + dot(p, vec3(1.3, 2.1, 1.7))) * (0.015 + 0.035 * _windFelt);
	vec2 push = _windDirection.xy * _windFelt * (0.1 + 0.45 * Gust(foot.xz)) + vec2(-0.9, 0.4) * swing +
				vec2(-quiver, quiver);
	return vec3(push.x, -0.5 * dot(push, push), push.y) * amount;
}

#ifdef BONES
layout(location = 10) in vec4 vertexBones;
layout(location = 11) in vec4 vertexWeights;
uniform vec4 boneRows[96]; // three for each of Mesh::MostBones

vec4 BoneRow(int row) {
	ivec4 i = ivec4(vertexBones) * 3 + row;
	return boneRows[i.x] * vertexWeights.x + boneRows[i.y] * vertexWeights.y + boneRows[i.z] * vertexWeights.z +
		   boneRows[i.w] * vertexWeights.w;
}
#endif

#ifdef BENDS
void Bend(inout vec3 position, inout vec3 normal);
#endif

void main() {
#ifdef BONES
	vec4 instanceX = BoneRow(0), instanceY = BoneRow(1), instanceZ = BoneRow(2);
#endif
	vec4 local = vec4(vertexPosition, 1.0);
	position = vec3(dot(instanceX, local), dot(instanceY, local), dot(instanceZ, local));
	vec3 c0 = vec3(instanceX.x, instanceY.x, instanceZ.x);
	vec3 c1 = vec3(instanceX.y, instanceY.y, instanceZ.y);
	vec3 c2 = vec3(instanceX.z, instanceY.z, instanceZ.z);
	normal = mat3(cross(c1, c2), cross(c2, c0), cross(c0, c1)) * vertexNormal;
	uv = vertexUv;
	color = vertexColor;
	finish = vertexFinish;
	tint = instanceColor;
	values = instanceValues;
	int marks = int(vertexFinish.w * 255.0 + 0.5);
	finish.w = float(marks / 128); // it is outdoors
#if defined(SHARED_SLOTS) || defined(OWN_SLOTS)
	if (marks % 128 > 0) {
		vec4 slotted = SlotColor(marks % 128);
		color.rgb = slotted.rgb;
		if (slotted.a == 0.0) position = vec3(0.0, -1000.0, 0.0);
	}
#endif
#ifdef SWAYS
	if (finish.z > 0.0) position += Sway(position, vec3(instanceX.w, instanceY.w, instanceZ.w), finish.z);
#endif
#ifdef BENDS
	Bend(position, normal);
#endif
	gl_Position = viewProjection * vec4(position, 1.0);
}
)";

// What a Surface function can use. The instance properties are macros for interpolated inputs, so
// a source that declared _color as a uniform would declare tint twice and fail to compile. IsFaded
// compares the visible share with a threshold that depends on the pixel: a _scriptFadeRate of
// -0.75 gives 1 - 0.5, so about half of the pixels stay, and at 0 or less none do. Mirrored blends
// from the earlier picture at 0 to the new one at 1, and gives the caller's colour outside the
// box.
constexpr const char* surfaceFragment = R"(
in vec3 position;
in vec3 normal;
in vec2 uv;
in vec4 color;
in vec4 finish;
in vec4 tint;
in vec4 values;
#define _color tint
#define _alphaFade values.x
#define _scriptFadeRate values.y
#define _emissionRate values.z
uniform float _snow;
uniform float _wetness;

// Random values from 0 to 1 for a position. Hash jumps, Noise is continuous.
float Hash(vec2 p) {
	vec3 q = fract(p.xyx * 0.1031);
	q += dot(q, q.yzx + 33.33);
	return fract((q.x + q.y) * q.z);
}
float Noise(vec2 p) {
	vec2 i = floor(p), f = fract(p);
	f = f * f * (3.0 - 2.0 * f);
	return mix(mix(Hash(i), Hash(i + vec2(1, 0)), f.x), mix(Hash(i + vec2(0, 1)), Hash(i + vec2(1, 1)), f.x), f.y);
}

// The result of a surface's shader. Colours are in sRGB.
struct Look {
	vec3 color;
	float alpha;
	vec3 normal;
	vec3 glow;
	float shine;
	float open;     // 0 deep in a corner, 1 under the open sky
	float softness; // how far light wraps around to the dark side
	bool lit;
};

// What a mirror shows in a direction: the picture that was taken of the surroundings, or where there is none, what the
// caller gives instead.
#ifdef LOW
vec3 Mirrored(vec3 way, vec3 instead) { return instead; }
#else
uniform samplerCube _reflection;
uniform samplerCube _reflectionBefore; // an earlier picture, from which the new one fades in
uniform float _reflectionBlend;
uniform vec4 _reflectionCenter;
uniform vec4 _reflectionSize; // of the box in which things mirror the picture; 0: there is none

vec3 Mirrored(vec3 way, vec3 instead) {
	if (any(greaterThan(abs(position - _reflectionCenter.xyz), _reflectionSize.xyz * 0.5))) return instead;
	return mix(texture(_reflectionBefore, way).rgb, texture(_reflection, way).rgb, _reflectionBlend);
}
#endif

// Fades by discarding pixels in an even pattern, which needs no sorting.
bool IsFaded() {
	float shown = min(values.x, 1.0 + values.y / 1.5);
	if (shown >= 1.0) return false;
	return shown <= fract(52.9829189 * fract(dot(floor(gl_FragCoord.xy), vec2(0.06711056, 0.00583715))));
}
)";

// Colours are lit in linear space and converted by Screen at the end; the result is multiplied by
// alpha, which the blending must expect. SunLight takes the first map that reaches far enough:
// with ends at 10, 30 and 90, a depth of 20 uses map 1. It moves the point 2.5 map pixels along
// the normal, so that surfaces don't shadow themselves. The weights in each direction add up to
// 12, whatever s and t are, hence the division by 144. Shadows fade over the last 15 percent: if
// the maps end at 100, from 85 on. A lamp's light falls with the square of the remaining range, to
// a quarter at half range.
constexpr const char* lighting = R"(
out vec4 result;

#ifdef LOW
float SunLight(vec3 at, vec3 n) { return 1.0; }
#else
uniform sampler2DArrayShadow shadowMaps;

// 0 in the shadow, 1 in the sun, filtered over 7 by 7 pixels of the map.
float SunLight(vec3 at, vec3 n) {
	float ahead_ = dot(at - eye.xyz, ahead.xyz);
	int map = ahead_ < shadowEnds.x ? 0 : ahead_ < shadowEnds.y ? 1 : 2;
	if (ahead_ > shadowEnds.z || sunDirection.w <= 0.0) return 1.0;
	float pixel = shadowPixels[map];
	vec3 p = (shadowSpaces[map] * vec4(at + n * pixel * 2.5, 1.0)).xyz;
	float size = shadowEnds.w;
	vec2 uvInMap = p.xy * size;
	vec2 base = floor(uvInMap + 0.5);
	float s = uvInMap.x + 0.5 - base.x, t = uvInMap.y + 0.5 - base.y;
	base = (base - 0.5) / size;
	vec3 uw = vec3(4.0 - 3.0 * s, 7.0, 1.0 + 3.0 * s), vw = vec3(4.0 - 3.0 * t, 7.0, 1.0 + 3.0 * t);
	vec3 us = vec3((3.0 - 2.0 * s) / uw.x - 2.0, (3.0 + s) / uw.y, s / uw.z + 2.0) / size;
	vec3 vs = vec3((3.0 - 2.0 * t) / vw.x - 2.0, (3.0 + t) / vw.y, t / vw.z + 2.0) / size;
	float sum = 0.0;
	for (int j = 0; j < 3; j++) {
		for (int i = 0; i < 3; i++) sum += uw[i] * vw[j] * texture(shadowMaps, vec4(base + vec2(us[i], vs[j]), float(map), p.z));
	}
	float fade = clamp((ahead_ - shadowEnds.z * 0.85) / (shadowEnds.z * 0.15), 0.0, 1.0);
	return mix(1.0, sum / 144.0, sunDirection.w * (1.0 - fade));
}
#endif

vec3 Ambient(vec3 n) {
	return n.y > 0.0 ? mix(ambientEquator.rgb, ambientSky.rgb, n.y) : mix(ambientEquator.rgb, ambientGround.rgb, -n.y);
}

vec3 Light(Look look, vec3 albedo) {
	vec3 n = look.normal;
	vec3 toEye = normalize(eye.xyz - position);
	float facing = dot(n, sunDirection.xyz);
	float sun = clamp((facing + look.softness) / (1.0 + look.softness), 0.0, 1.0);
	if (sun > 0.0) sun *= SunLight(position, n);

	// Ambient occlusion has a warm tint, as from light that was reflected before.
	vec3 corner = mix(vec3(0.46, 0.38, 0.38), vec3(1.0), look.open);
	vec3 light = sunColor.rgb * sun * mix(0.75, 1.0, look.open) + Ambient(n) * corner;
#ifdef LAMPS
	for (int i = 0; i < LAMPS; i++) {
		vec3 way = lampPositions[i].xyz - position;
		float distance = length(way);
		float near = clamp(1.0 - distance / lampPositions[i].w, 0.0, 1.0);
		float cone = clamp(dot(lampCones[i].xyz, way / distance) + lampCones[i].w, 0.0, 1.0);
		light += lampColors[i].rgb * near * near * cone * clamp((dot(n, way / distance) + 0.4) / 1.4, 0.0, 1.0);
	}
#endif
	vec3 seen = albedo * light;

	float edge = 1.0 - max(dot(n, toEye), 0.0);
	seen += (albedo * 0.5 + 0.08) * Ambient(n) * edge * edge * edge * (0.35 + 0.65 * max(n.y, 0.0)) * look.open * 0.6;
#ifndef LOW
	if (look.shine > 0.0) {
		float glint = max(dot(n, normalize(sunDirection.xyz + toEye)), 0.0);
		seen += sunColor.rgb * sun * look.shine * (0.25 * pow(glint, 12.0) + 0.5 * pow(glint, 80.0));
	}
#endif
	return seen;
}

// Outdoors, rain darkens surfaces and makes them shine; snow covers those that face the open sky.
void Weather(inout Look look) {
	float exposed = smoothstep(0.45, 0.8, look.open);
	look.color *= 1.0 - 0.16 * _wetness * exposed;
	look.shine = max(look.shine, 0.35 * _wetness * exposed);
	if (_snow <= 0.0) return;
	float lies = look.normal.y * exposed + (Noise(position.xz * 2.3) - 0.5) * 0.25;
	look.color = mix(look.color, vec3(0.93, 0.95, 0.98), smoothstep(0.0, 0.1, lies - 1.15 + 0.7 * _snow));
}

void main() {
	Look look;
	look.color = color.rgb * tint.rgb;
	look.alpha = tint.a;
	look.normal = normalize(gl_FrontFacing ? normal : -normal);
	look.glow = color.rgb * (finish.x + values.z);
	look.shine = finish.y;
	look.open = color.a;
	look.softness = finish.z > 0.0 ? 0.5 : 0.3;
	look.lit = true;
#ifdef FADES
	if (IsFaded()) discard;
#endif
	Surface(look);
#ifdef WEATHER
	if (finish.w > 0.5) Weather(look);
#endif
	vec3 albedo = Linear(look.color);
	vec3 light = look.lit ? Light(look, albedo) : albedo;
	// Compresses the highlights.
#ifdef LOW
	vec3 over = max(light - 0.7, 0.0);
	if (look.lit) light = min(light, 0.7) + over * 0.3 / (over + 0.3);
#else
	if (look.lit) light = mix(light, 0.7 + 0.3 * (1.0 - exp((0.7 - light) / 0.3)), step(0.7, light));
#endif
	light += Linear(look.glow) * 1.6;
	float fog = 1.0 - exp(-fogColor.w * length(position - eye.xyz));
	result = vec4(Screen(mix(light, fogColor.rgb, fog)) * look.alpha, look.alpha);
}
)";

// Writes no colour, as a shadow map needs depth alone. Fading things lose the same share of pixels
// here, so their shadows thin out with them. Under CUTS, Surface runs just to find holes, with
// color and alpha as the only fields set; a cut must not depend on the normal or other fields of
// Look.
constexpr const char* shadowMain = R"(
void main() {
	if (IsFaded()) discard;
#ifdef CUTS
	Look look;
	look.color = vec3(1.0);
	look.alpha = tint.a;
	Surface(look);
	if (look.alpha < 0.5) discard;
#endif
}
)";

// Covers the screen with one triangle and needs no vertex buffer: vertices 0, 1 and 2 get uv (0,
// 0), (2, 0) and (0, 2), so they lie at (-1, -1), (3, -1) and (-1, 3), and the visible part has uv
// from 0 to 1. Its depth is that of the far plane, so a less-or-equal depth test keeps it behind
// whatever was drawn before.
constexpr const char* coverVertex = R"(
out vec2 uv;
void main() {
	uv = vec2(float(gl_VertexID & 1) * 2.0, float(gl_VertexID >> 1) * 2.0);
	gl_Position = vec4(uv * 2.0 - 1.0, 1.0, 1.0);
}
)";

// Comes before the source, so Pass can use both uniforms. _source is set as a property, while
// pixel doesn't count as one because of its lower-case name and has to be set by the code that
// draws.
constexpr const char* passFragment = R"(
in vec2 uv;
out vec4 result;
uniform vec2 pixel; // size of a pixel of the source, in texture coordinates
uniform sampler2D _source;
)";

// Takes the pixel's point on the far plane back to the world; after the division by w, its offset
// from the eye is the direction. What Sky returns is written without Screen, so it must already be
// in screen colours. The grain is at most half a step of an 8-bit channel either way.
constexpr const char* skyMain = R"(
in vec2 uv;
out vec4 result;
void main() {
	vec4 far = toWorld * vec4(uv * 2.0 - 1.0, 1.0, 1.0);
	float grain = fract(52.9829189 * fract(dot(gl_FragCoord.xy, vec2(0.06711056, 0.00583715)))) - 0.5;
	result = vec4(Sky(normalize(far.xyz / far.w - eye.xyz)) + grain / 255.0, 1.0); // dithering against banding
}
)";

// A plain text search: "vec4 Pass (" with a space isn't found, and a word inside a comment is.
bool Contains(const std::string& text, const char* what) { return text.find(what) != text.npos; }

// A loop whose length isn't known beforehand would double the work for a processor, even if it ends at once.
std::string DefineNeeds(int needs) {
	// Needs are a set of bits that matter at low quality alone. A missing bit removes the feature
	// from the text, so a mesh drawn without Textured or Sway can't get it through a property
	// later.
	const bool isLow = Pipeline::Current().IsLow();
	std::string text = isLow ? "#define LOW\n" : "";
	if (!isLow || needs & Shader::Textured) text += "#define TEXTURED\n";
	if (!isLow || needs & Shader::Weather) text += "#define WEATHER\n";
	if (!isLow || needs & Shader::SharedSlots) text += "#define SHARED_SLOTS\n";
	if (!isLow || needs & Shader::OwnSlots) text += "#define OWN_SLOTS\n";
	if (!isLow || needs & Shader::Sway) text += "#define SWAYS\n";
	// The Frame block has room for 16 lamps, so counts.x must not exceed that.
	if (!isLow) text += "#define LAMPS int(counts.x)\n";
	// The loop runs its full length even when fewer lamps are lit, so entries without a lamp must
	// hold values that add no light. Without the bit, LAMPS stays undefined and the loop
	// disappears.
	if (isLow && needs & Shader::Lamps) text += Format("#define LAMPS {}\n", shaderText::MostLampsAtLowQuality);
	return text;
}

Program Link(const std::string& name, const std::string& source, int variant, int needs = 0) {
	// The defines precede the Frame text because its Screen function already depends on LOW. PASS
	// is the pass number for full-screen steps and the variant for surfaces.
	std::string common = DefineNeeds(needs) + Format("#define PASS {}\n", variant) + frame;
	if (Contains(source, "vec4 Pass(")) {
		return gl::Link(name, common + coverVertex,
						common + passFragment + source + "\nvoid main() { result = Pass(uv); }\n");
	}
	// The source stands before skyMain, so Sky sees the Frame block but not uv or result, which
	// are declared after it.
	if (Contains(source, "vec3 Sky(")) return gl::Link(name, common + coverVertex, common + source + skyMain);

	// A surface shader may define Bend, between #ifdef VERTEX and #else, to displace vertices.
	bool bends = Contains(source, "void Bend(");
	// A surface shader for meshes with bones defines FOR_BONES.
	if (Contains(source, "#define FOR_BONES")) common += "#define BONES\n";
	// The source joins the vertex stage only if it bends, with VERTEX defined so that its other
	// half is skipped. It follows main, which works because BENDS declares Bend in advance. With
	// BONES, blended bone rows replace the instance rows: row 2 of bone 5 is boneRows[17], and 96
	// rows are enough for 32 bones.
	std::string vertex =
		common + (bends ? "#define VERTEX\n#define BENDS\n" : "") + surfaceVertex + (bends ? source : "");
	std::string fragment = common + surfaceFragment;
	if (variant == Shader::Shadow) {
		// A source without "discard" is left out here, so it casts the shadow of the whole mesh
		// even where it lowers alpha. One with it is compiled without the lighting text and can't
		// use what that declares.
		fragment += Contains(source, "discard") ? "#define CUTS\n" + source + shadowMain : shadowMain;
	} else {
		// Other variants get no call of IsFaded, since a discard can keep the graphics processor
		// from rejecting hidden pixels early. The source comes before the lighting because main
		// there calls Surface; it can use Noise or Mirrored, but not Light or SunLight.
		fragment += (variant == Shader::Fading ? "#define FADES\n" : "") + source + lighting;
	}
	return gl::Link(name, vertex, fragment);
}

}

Program shaderText::Link(const Shader& shader, int variant, int needs) {
	// The leading colons are needed: a bare Link would find shaderText::Link itself, which hides
	// the helper above.
	return ::Link(shader.name, shader.source, variant, needs);
}

// The replacement is of the same kind as the failed source, because a mesh, the sky and a
// full-screen step supply different inputs to the vertex stage. Needs are left at 0, which keeps
// the text smallest at low quality.
Program shaderText::LinkBroken(const Shader& shader, int variant) {
	if (Contains(shader.source, "vec4 Pass(")) {
		// Copies the picture unchanged, so a broken effect doesn't hide what was drawn before it.
		return ::Link("Broken", "vec4 Pass(vec2 at) { return texture(_source, at); }", variant);
	}
	if (Contains(shader.source, "vec3 Sky("))
		return ::Link("Broken", "vec3 Sky(vec3 d) { return vec3(1, 0, 1); }", variant);
	// Unlit, so the magenta shows at full strength even in the dark, though fog still covers it.
	// The text has no "discard", so the shadow variant falls back to the plain shape of the mesh.
	return ::Link("Broken", "void Surface(inout Look look) { look.color = vec3(1, 0, 1); look.lit = false; }", variant);
}
