/*
 * Draws what a camera sees into its part of a render texture, with OpenGL. Draw first updates the
 * scene and renders the shadow maps, then fills the uniform block, draws the culled things into an
 * offscreen canvas and brings the result into the target, through the lens and bloom effects if
 * they are on. The lists that RenderScene finds all go through Submit, which draws them as
 * instances. The steps share `frame`, the copy of the uniform block: DrawShadows puts its own
 * matrices there for each map, so the camera's values have to be filled in after it.
 */
#include "engine/picture/Renderer.h"

#include "engine/base/Time.h"
#include "engine/picture/Atmosphere.h"
#include "engine/picture/Camera.h"
#include "engine/picture/Light.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/picture/Painter.h"
#include "engine/picture/Picture.h"
#include "engine/picture/Pipeline.h"
#include "engine/picture/ShaderText.h"
#include "engine/world/Scene.h"

#include <algorithm>
#include <chrono>
#include <cmath>
#include <cstring>

namespace {

// Layers of the shadow map array. DrawShadows writes x, y and z of shadowEnds and shadowPixels by
// this index and puts the resolution in shadowEnds.w, so a fourth map needs more than a new number
// here.
constexpr int maps = 3;
constexpr int lowLines = 480; // most lines of a picture at the low quality

// Has the memory layout of the uniform block Frame in ShaderText.cpp.
struct FrameData {
	// The members are made of groups of four floats, so that C++ adds no padding. A single float
	// or a Vector3 in between would shift all that follows.
	Matrix4x4 viewProjection;
	// The fourth parts carry values of their own: eye.w the time, sunDirection.w the strength of
	// shadows, fogColor.w the density of the fog.
	Vector4 eye, ahead, sunDirection, sunColor, ambientSky, ambientEquator, ambientGround, fogColor;
	Matrix4x4 shadowSpaces[maps];
	Vector4 shadowEnds, shadowPixels;
	Vector4 lampPositions[shaderText::MostLamps], lampColors[shaderText::MostLamps], lampCones[shaderText::MostLamps];
	// x is the number of lamps in use.
	Vector4 counts;
	Matrix4x4 toWorld;
};
// Keeps its values from one view to the next, so whatever a view doesn't need has to be
// overwritten, as with unused lamps.
FrameData frame;

// Writes to whatever is bound as GL_UNIFORM_BUFFER, which PrepareFrame sees to. Changes to `frame`
// reach the shaders only through this call.
void SendFrame() { glBufferData(GL_UNIFORM_BUFFER, sizeof frame, &frame, GL_STREAM_DRAW); }

// The scene's own sun goes first if it is active; otherwise the first light of the kind Sun is
// taken. Returns null if there is none, and the pointer doesn't keep the light alive.
const Light* FindSun() {
	if (Ref<Scene> scene = Scene::Active()) {
		if (Ref<SceneObject> object = scene->Sun()) {
			Ref<Light> light = object->Get<Light>();
			if (light && light->IsActiveAndEnabled()) return light.Get();
		}
	}
	for (const Light* light : Light::All()) {
		if (light->kind == Light::Kind::Sun) return light;
	}
	return nullptr;
}

// The shader multiplies the way from a point to the lamp by x, y and z, adds w, and gets 0 at the edge of the cone and
// 1 from half-way to its middle on.
Vector4 ConeOf(const Light& lamp) {
	// Without a cone, x, y and z are 0 and w is 1, which gives full light in every direction.
	if (lamp.kind != Light::Kind::Spot) return {0, 0, 0, 1};
	// spotAngle is the whole angle in degrees. For 90, the edge is cos 45° = 0.707 and the
	// steepness 1 / (0.924 - 0.707) = 4.61, so w is -3.26. At 22.5° from the middle that gives
	// 0.924 * 4.61 - 3.26 = 1, and at 45° it gives 0.
	const float edge = std::cos(lamp.spotAngle / 2 * DegreesToRadians);
	// For very narrow cones both cosines come close to 1, and the lower limit prevents a division
	// by zero.
	const float steepness = 1 / std::max(std::cos(lamp.spotAngle / 4 * DegreesToRadians) - edge, 0.001f);
	// Negative because the shader's way leads from the point to the lamp, against the direction of
	// the light.
	const Vector3 back = lamp.Host().Forward() * -steepness;
	return {back.x, back.y, back.z, -edge * steepness};
}

// Those near the middle of the picture come first, so that none in plain sight goes on and off as the camera moves.
void CollectLamps(Vector3 eye, Vector3 ahead) {
	constexpr float FARNESS = 0.25f; // what the way from the eye counts, beside that from the line of sight
	struct Lamp {
		const Light* light;
		float distance;
	};
	// Sorted by `distance`, smallest first; only the first `count` elements are set.
	std::array<Lamp, shaderText::MostLamps> nearest;
	// Needs the camera's matrix in `frame`, so FillFrame sets it before it calls this.
	const std::array<Plane, 6> view = PlanesOf(frame.viewProjection);
	int count = 0;
	for (const Light* light : Light::All()) {
		if (light->kind == Light::Kind::Sun || light->intensity <= 0) continue;
		const Vector3 at = light->Host().Position(), way = at - eye;
		if (!Touches(view, {at, Vector3::One * light->range})) continue;
		// Distance from the line of sight. For lamps behind the eye the maximum makes it the whole
		// distance from the eye, so they come later.
		const float aside = Distance(way, ahead * std::max(Dot(way, ahead), 0.f));
		// A large range moves a lamp forward. One that is 10 ahead, 3 aside and has a range of 5
		// gets 3 + 10.44 * 0.25 - 5 = 0.61; the same lamp 10 behind gets 10.44 + 2.61 - 5 = 8.05.
		Lamp lamp{light, aside + way.Length() * FARNESS - light->range};
		int index = count;
		while (index > 0 && nearest[index - 1].distance > lamp.distance) index--;
		// The list is full and all lamps in it matter more.
		if (index == shaderText::MostLamps) continue;
		// Counted first, so that the shift below makes room at `index`, and in a full list drops
		// the last lamp.
		count = std::min(count + 1, shaderText::MostLamps);
		std::copy_backward(nearest.begin() + index, nearest.begin() + count - 1, nearest.begin() + count);
		nearest[index] = lamp;
	}
	const bool isLow = Pipeline::Current().IsLow();
	// Cut down only after sorting, so that a lower limit loses the least important lamps.
	count = std::min({count, Light::LampLimit(), isLow ? shaderText::MostLampsAtLowQuality : shaderText::MostLamps});
	for (int i = 0; i < count; i++) {
		const Light& light = *nearest[i].light;
		Vector3 at = light.Host().Position();
		frame.lampPositions[i] = {at.x, at.y, at.z, light.range};
		frame.lampColors[i] = gl::Linear(light.color, light.intensity);
		frame.lampCones[i] = ConeOf(light);
	}
	frame.counts.x = float(count);
	// Clears the lamps that an earlier view has left in these places.
	for (int i = count; i < shaderText::MostLamps; i++) {
		frame.lampPositions[i] = {0, 0, 0, 1};
		frame.lampColors[i] = {};
	}
}

}

// Converts sRGB to linear light, then applies the intensity: 0.5 becomes 0.214, or 0.428 with an
// intensity of 2. Alpha is passed on as it is.
Vector4 gl::Linear(Color color, float intensity) {
	auto part = [&](float c) {
		return (c <= 0.04045f ? c / 12.92f : std::pow((c + 0.055f) / 1.055f, 2.4f)) * intensity;
	};
	return {part(color.r), part(color.g), part(color.b), color.a};
}

// Needs a current OpenGL context. Canvases, shadow maps and the depth texture are made when they
// are first needed, as their sizes aren't known yet.
Renderer::Renderer()
	: _sky(new Material("Sky", "Sky")), _blur(new Material("Blur", "Blur")), _finish(new Material("Finish", "Finish")) {
	glGenBuffers(1, &_frameBuffer);
	glGenBuffers(1, &_instances);
	glGenFramebuffers(1, &_shadowFramebuffer);
	glGenFramebuffers(1, &_depthFramebuffer);
	GLint most = 4;
	glGetIntegerv(GL_MAX_SAMPLES, &most);
	// A renderbuffer with more samples than the device supports would get no storage.
	_samples = std::min(_samples, most);
}

Renderer::~Renderer() {
	for (const Canvas& canvas : _canvases) {
		glDeleteFramebuffers(1, &canvas.framebuffer);
		glDeleteRenderbuffers(1, &canvas.color);
		glDeleteRenderbuffers(1, &canvas.depth);
	}
	for (const Blended& blended : _blended) {
		glDeleteVertexArrays(1, &blended.array);
		glDeleteBuffers(1, &blended.vertices);
	}
	for (GLuint buffer : {_frameBuffer, _instances}) glDeleteBuffers(1, &buffer);
	for (GLuint framebuffer : {_shadowFramebuffer, _depthFramebuffer}) glDeleteFramebuffers(1, &framebuffer);
	// OpenGL ignores the name 0, so textures that were never made do no harm here.
	for (GLuint texture : {_shadowMaps, _depthTexture}) glDeleteTextures(1, &texture);
}

// Keeps the canvases in order of use, the latest first. The reference points into the vector, so
// it holds only until the next call.
const Renderer::Canvas& Renderer::CanvasOf(int width, int height, int samples) {
	for (std::size_t i = 0; i < _canvases.size(); i++) {
		const Canvas& known = _canvases[i];
		if (known.width != width || known.height != height || known.samples != samples) continue;
		// Brings the found one to the front and keeps the order of the others: from A B C D,
		// asking for C makes C A B D.
		std::rotate(_canvases.begin(), _canvases.begin() + long(i), _canvases.begin() + long(i) + 1);
		return _canvases[0];
	}
	constexpr std::size_t most = 4;
	if (_canvases.size() == most) {
		// The last one has gone unused for longest.
		const Canvas& old = _canvases.back();
		glDeleteFramebuffers(1, &old.framebuffer);
		glDeleteRenderbuffers(1, &old.color);
		glDeleteRenderbuffers(1, &old.depth);
		_canvases.pop_back();
	}
	Canvas canvas{width, height, samples, 0, 0, 0};
	glGenFramebuffers(1, &canvas.framebuffer);
	glGenRenderbuffers(1, &canvas.color);
	glGenRenderbuffers(1, &canvas.depth);
	glBindFramebuffer(GL_FRAMEBUFFER, canvas.framebuffer);
	glBindRenderbuffer(GL_RENDERBUFFER, canvas.color);
	glRenderbufferStorageMultisample(GL_RENDERBUFFER, samples, GL_RGBA8, width, height);
	glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_RENDERBUFFER, canvas.color);
	glBindRenderbuffer(GL_RENDERBUFFER, canvas.depth);
	// The same format as _depthTexture, because Finish blits between them and OpenGL allows that
	// for depth only if the formats match.
	glRenderbufferStorageMultisample(GL_RENDERBUFFER, samples, GL_DEPTH_COMPONENT24, width, height);
	glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_RENDERBUFFER, canvas.depth);
	return *_canvases.insert(_canvases.begin(), canvas);
}

void Renderer::FillFrame(const Camera& camera, const Light* sun) {
	const Atmosphere& air = Atmosphere::Current();
	const SceneObject& host = camera.Host();
	const Vector3 eye = host.Position(), ahead = host.Forward();
	// Replaces the matrix of the last shadow map.
	frame.viewProjection = camera.ProjectionMatrix() * camera.ViewMatrix();
	frame.toWorld = frame.viewProjection.Inverse();
	frame.ahead = {ahead.x, ahead.y, ahead.z, 0};
	const Vector3 toSun = sun ? -sun->Host().Forward() : Vector3::Up;
	const bool shadows = sun && sun->shadows && _shadowMaps && !camera.sketches;
	// A strength of 0 stands for no shadows.
	frame.sunDirection = {toSun.x, toSun.y, toSun.z, shadows ? sun->shadowStrength : 0};
	frame.sunColor = sun ? gl::Linear(sun->color, sun->intensity) : Vector4();
	frame.ambientSky = gl::Linear(air.ambientSky);
	frame.ambientEquator = gl::Linear(air.ambientEquator);
	frame.ambientGround = gl::Linear(air.ambientGround);
	frame.fogColor = gl::Linear(air.fogColor);
	frame.fogColor.w = air.fog ? air.fogDensity : 0;
	CollectLamps(eye, ahead);
}

// Splits the view by distance into slices and draws each into its own layer, so that near shadows
// get finer pixels. Sets the shadow fields of `frame` and leaves its viewProjection changed.
void Renderer::DrawShadows(const Camera& camera, const Light& sun) {
	const ShadowQuality& quality = CurrentShadowQuality();
	glActiveTexture(GL_TEXTURE0 + gl::ShadowUnit);
	// Storage is made anew only when the quality setting has changed.
	if (_shadowResolution != quality.resolution) {
		if (!_shadowMaps) glGenTextures(1, &_shadowMaps);
		_shadowResolution = quality.resolution;
		glBindTexture(GL_TEXTURE_2D_ARRAY, _shadowMaps);
		glTexImage3D(GL_TEXTURE_2D_ARRAY, 0, GL_DEPTH_COMPONENT24, _shadowResolution, _shadowResolution, maps, 0,
					 GL_DEPTH_COMPONENT, GL_UNSIGNED_INT, nullptr);
		glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
		glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
		glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
		glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
		// Makes the shader's lookups return the result of a depth comparison rather than the
		// depth; with linear filtering, neighbouring results are blended.
		glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_COMPARE_MODE, GL_COMPARE_REF_TO_TEXTURE);
		glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_COMPARE_FUNC, GL_LEQUAL);
	}
	glBindFramebuffer(GL_FRAMEBUFFER, _shadowFramebuffer);
	glViewport(0, 0, _shadowResolution, _shadowResolution);
	// Pushes the stored depths away from the sun a little, so that lit surfaces don't cast shadows
	// on themselves.
	glEnable(GL_POLYGON_OFFSET_FILL);
	glPolygonOffset(1.5f, 3.0f);

	const Quaternion turn = sun.Host().Rotation();
	const Vector3 eye = camera.Host().Position(), ahead = camera.Host().Forward();
	const float distance = std::min(quality.distance, camera.far);
	// Where each slice ends: with splits of 0.1 and 0.3 and a distance of 100, at 10, 30 and 100.
	const float ends[] = {quality.splits.x * distance, quality.splits.y * distance, distance};
	const float height = camera.orthographic ? 0 : std::tan(camera.fieldOfView * 0.5f * DegreesToRadians);
	// Of the frustum's edges against its axis.
	const float slope = height * std::sqrt(1 + camera.Aspect() * camera.Aspect());
	float from = camera.near;
	for (int map = 0; map < maps; map++) {
		// The smallest sphere around this part of the frustum, whose size is independent of the camera's rotation.
		const float to = std::max(ends[map], from + 0.01f);
		float middle, radius;
		if (camera.orthographic) {
			middle = (from + to) / 2;
			radius =
				std::hypot((to - from) / 2, camera.orthographicSize * std::sqrt(1 + camera.Aspect() * camera.Aspect()));
		} else {
			// The point as far from the near corners as from the far ones, but not beyond the far
			// end. From 10 to 30 with a slope of 0.5 it is 20 * 1.25 = 25, and both distances are
			// 15.8. With a slope of 1 it would be 40, so 30 is taken, and the far corners decide
			// the radius.
			middle = std::min((from + to) / 2 * (1 + slope * slope), to);
			radius = std::max(std::hypot(to - middle, to * slope), std::hypot(middle - from, from * slope));
		}
		const float pixel = radius * 2 / float(_shadowResolution);
		// Moves the map by whole pixels only, so that the edges of shadows don't flicker when the camera moves.
		Vector3 center = turn.Inverse() * (eye + ahead * middle);
		// The center is in the sun's axes here, so x and y run along the map's sides. With pixels
		// of 0.02, 1.234 becomes 1.22.
		center.x = std::floor(center.x / pixel) * pixel;
		center.y = std::floor(center.y / pixel) * pixel;
		// Metres towards the sun, for objects outside of the view whose shadows fall into it.
		constexpr float behind = 60;
		// Read from right to left: turns the world into the sun's axes, moves the center to the
		// origin, then projects.
		const Matrix4x4 look = Matrix4x4::Orthographic(-radius, radius, -radius, radius, -radius - behind, radius) *
							   Matrix4x4::Pose(-center, Quaternion::Identity) * Matrix4x4::Pose({}, turn.Inverse());
		// Brings -1 to 1 into the range 0 to 1 that texture lookups and stored depths use, by
		// halving and adding 0.5.
		const Matrix4x4 toTexture = Matrix4x4::Pose(Vector3::One * 0.5f, Quaternion::Identity, Vector3::One * 0.5f);
		frame.viewProjection = look;
		frame.shadowSpaces[map] = toTexture * look;
		(&frame.shadowEnds.x)[map] = ends[map];
		(&frame.shadowPixels.x)[map] = pixel;
		_shadowView.receivers = camera.FrustumPlanes();
		// The last two planes, near and far, are narrowed to this slice, so that things whose
		// shadows fall into other slices are left out of this map.
		_shadowView.receivers[4] = Plane::Through(eye + ahead * from, ahead);
		_shadowView.receivers[5] = Plane::Through(eye + ahead * to, -ahead);
		from = to;

		// Has to come before Submit, whose shaders read this map's matrix from the block.
		SendFrame();
		glFramebufferTextureLayer(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, _shadowMaps, 0, map);
		glClear(GL_DEPTH_BUFFER_BIT);
		// Times the culling alone, without the drawing.
		const auto begin = std::chrono::steady_clock::now();
		_shadowView.planes = PlanesOf(look);
		_shadowView.layers = camera.Layers();
		_shadowView.shadows = true;
		_shadowView.eye = eye;
		_shadowView.sunlight = sun.Host().Forward();
		_shadowView.orthographic = camera.orthographic;
		RenderScene::Current().Find(_shadowView);
		seconds += std::chrono::duration<double>(std::chrono::steady_clock::now() - begin).count();
		Submit(_shadowView, _shadowView.opaque);
	}
	frame.shadowEnds.w = float(_shadowResolution);
	glDisable(GL_POLYGON_OFFSET_FILL);
}

void Renderer::Draw(const Camera& camera, RenderTexture& target) {
	int width = camera.PixelWidth(), height = camera.PixelHeight();
	// Taken before the size is reduced below, so that a smaller canvas is still stretched over the
	// camera's full part of the target.
	const Rect part = {camera.viewport.x * float(target.Width()), camera.viewport.y * float(target.Height()),
					   float(width), float(height)};
	const bool isLow = Pipeline::Current().IsLow();
	if (isLow && height > lowLines) {
		// The width first, as it needs the old height: 1920 x 1080 becomes 853 x 480.
		width = std::max(width * lowLines / height, 1);
		height = lowLines;
	}
	// At low quality only cut-out pictures have smooth edges, such as that of a speaker: they fill few pixels.
	const bool isCutOut = camera.clear == Camera::Clear::Color && camera.background.a < 1;

	PrepareFrame(camera);
	const Canvas& canvas = CanvasOf(width, height, isLow && !isCutOut ? 0 : _samples);
	DrawWorld(camera, canvas);
	Resolve(camera, canvas, target, part);
}

// Draws the shadows, and tells the shaders what they know of this view.
void Renderer::PrepareFrame(const Camera& camera) {
	// This also binds the buffer to the general GL_UNIFORM_BUFFER target, into which SendFrame
	// writes.
	glBindBufferBase(GL_UNIFORM_BUFFER, gl::FrameBlock, _frameBuffer);
	glDisable(GL_BLEND);
	glDisable(GL_SCISSOR_TEST);
	// Resolve leaves the depth test off after each camera.
	glEnable(GL_DEPTH_TEST);
	// glClear obeys this mask too, so without it the depth of the shadow maps and the canvas would
	// stay as it was.
	glDepthMask(true);
	glDepthFunc(GL_LEQUAL);
	glFrontFace(GL_CW);
	const auto begin = std::chrono::steady_clock::now();
	// Before any Find, which would otherwise cull moved renderers by their old places.
	RenderScene::Current().Update();
	seconds += std::chrono::duration<double>(std::chrono::steady_clock::now() - begin).count();

	// Before DrawShadows, so that leaves sway in the shadow maps as they do in the picture.
	const Vector3 eye = camera.Host().Position();
	// The time starts again each hour, because a float that keeps growing loses the small steps
	// that smooth motion needs.
	frame.eye = {eye.x, eye.y, eye.z, float(std::fmod(Time::Now(), 3600.0))};
	const Light* sun = FindSun();
	const bool hasShadows = !Pipeline::Current().IsLow() && !camera.sketches;
	if (sun && sun->shadows && sun->intensity > 0 && hasShadows) DrawShadows(camera, *sun);
	FillFrame(camera, sun);
	SendFrame();
}

void Renderer::DrawWorld(const Camera& camera, const Canvas& canvas) {
	// DrawShadows may have left its own framebuffer and viewport set.
	glBindFramebuffer(GL_FRAMEBUFFER, canvas.framebuffer);
	glViewport(0, 0, canvas.width, canvas.height);
	const Color ground = camera.clear == Camera::Clear::Color ? camera.background : Color::Clear;
	// Premultiplied, like all colours drawn here: white with an alpha of 0.5 is cleared to 0.5 in
	// all four parts.
	glClearColor(ground.r * ground.a, ground.g * ground.a, ground.b * ground.a, ground.a);
	glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT);

	const auto begin = std::chrono::steady_clock::now();
	_view.planes = camera.FrustumPlanes();
	_view.layers = camera.Layers();
	_view.eye = camera.Host().Position();
	_view.orthographic = camera.orthographic;
	_view.camera = camera.Host().LocalToWorld();
	_view.coarse = camera.sketches;
	_view.blots = Pipeline::Current().IsLow();
	RenderScene::Current().Find(_view);
	seconds += std::chrono::duration<double>(std::chrono::steady_clock::now() - begin).count();
	objects += int(_view.instances.size());

	Submit(_view, _view.opaque);
	// After the opaque things, while the depth test is on, and before the transparent ones, which
	// have to blend with the sky behind them.
	if (camera.clear == Camera::Clear::Sky) {
		Ref<Material> sky = Atmosphere::Current().sky;
		if (!sky) sky = _sky.get();
		glDisable(GL_CULL_FACE);
		sky->GetShader().Use(0).SetProperties(nullptr, sky.Get(), sky->GetShader().defaults);
		gl::Cover();
	}
	glEnable(GL_BLEND);
	Submit(_view, _view.transparent);
	glDisable(GL_BLEND);
	// Submit has set these two by the last material it drew.
	glDepthMask(true);
	glDisable(GL_CULL_FACE);
}

// Brings what was drawn into its part of the target.
void Renderer::Resolve(const Camera& camera, const Canvas& canvas, RenderTexture& target, const Rect& part) {
	const int width = canvas.width, height = canvas.height;
	// Such a camera draws over what the target already holds, so its picture has to be blended in,
	// which a blit can't do.
	const bool isOver = camera.clear == Camera::Clear::Depth || camera.clear == Camera::Clear::Nothing;
	if (canvas.samples == 0 && !isOver) {
		gl::Target(target);
		glBindFramebuffer(GL_READ_FRAMEBUFFER, canvas.framebuffer);
		// Scales the picture to its part on the way. A canvas with samples can't take this path,
		// as a multisampled blit must keep the size.
		glBlitFramebuffer(0, 0, width, height, int(part.x), int(part.y), int(part.Max().x), int(part.Max().y),
						  GL_COLOR_BUFFER_BIT, GL_LINEAR);
		glDisable(GL_DEPTH_TEST);
		return;
	}
	// Resolves the multisampled picture.
	const RenderTexture::Loan seen = RenderTexture::Borrow(width, height);
	gl::Target(*seen);
	glBindFramebuffer(GL_READ_FRAMEBUFFER, canvas.framebuffer);
	glBlitFramebuffer(0, 0, width, height, 0, 0, width, height, GL_COLOR_BUFFER_BIT, GL_NEAREST);
	glDisable(GL_DEPTH_TEST);

	const bool hasEffects = camera.postProcessing && (camera.bloom.enabled || camera.depthOfField.enabled);
	if (hasEffects && !Pipeline::Current().IsLow()) {
		const RenderTexture::Loan finished = RenderTexture::Borrow(width, height);
		Finish(camera, canvas, *seen, *finished);
		Picture::CopyInto(*finished, target, part, isOver);
	} else {
		Picture::CopyInto(*seen, target, part, isOver);
	}
}

void Renderer::Finish(const Camera& camera, const Canvas& canvas, RenderTexture& seen, RenderTexture& target) {
	const int width = canvas.width, height = canvas.height;
	RenderTexture::Loan blurred, bloom;
	// Copies `seen` into a smaller texture with pass 0 of `first`, then goes back and forth
	// between two textures with passes 1 and 2 of _blur. Each round ends in `a`, so that is the
	// one to return.
	auto blur = [&](int divisor, Material& first, int rounds) {
		RenderTexture::Loan a = RenderTexture::Borrow(std::max(width / divisor, 1), std::max(height / divisor, 1));
		const RenderTexture::Loan b = RenderTexture::Borrow(a->Width(), a->Height());
		Picture::Copy(seen, *a, &first, 0);
		for (int i = 0; i < rounds; i++) {
			// Widens with each round: 1, 1.7, 2.4.
			_blur->SetFloat("_DownSampleValue", 1 + float(i) * 0.7f);
			Picture::Copy(*a, *b, _blur.get(), 1);
			Picture::Copy(*b, *a, _blur.get(), 2);
		}
		return a;
	};

	// Stays 0 without depth of field, and goes to the shader as the last part of _lens.
	float strength = 0;
	if (camera.depthOfField.enabled) {
		const Camera::DepthOfField& lens = camera.depthOfField;
		// The texture must have the size of the canvas, as the blit below can't scale multisampled
		// depth.
		if (_depthWidth != width || _depthHeight != height) {
			if (!_depthTexture) glGenTextures(1, &_depthTexture);
			glActiveTexture(GL_TEXTURE0);
			glBindTexture(GL_TEXTURE_2D, _depthTexture);
			glTexImage2D(GL_TEXTURE_2D, 0, GL_DEPTH_COMPONENT24, width, height, 0, GL_DEPTH_COMPONENT, GL_UNSIGNED_INT,
						 nullptr);
			glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_NEAREST);
			glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_NEAREST);
			glBindFramebuffer(GL_FRAMEBUFFER, _depthFramebuffer);
			glFramebufferTexture2D(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_TEXTURE_2D, _depthTexture, 0);
			_depthWidth = width;
			_depthHeight = height;
		}
		glBindFramebuffer(GL_DRAW_FRAMEBUFFER, _depthFramebuffer);
		glBindFramebuffer(GL_READ_FRAMEBUFFER, canvas.framebuffer);
		// Shaders can't sample a renderbuffer, so its depth is copied into a texture. OpenGL
		// accepts only GL_NEAREST for depth.
		glBlitFramebuffer(0, 0, width, height, 0, 0, width, height, GL_DEPTH_BUFFER_BIT, GL_NEAREST);
		// The diameter of a lens's circle of confusion grows with the square of the focal length.
		strength = lens.focalLength * lens.focalLength / (lens.aperture * 40);
		// Pass 0 of _blur is used first here, and earlier rounds have left a larger value.
		_blur->SetFloat("_DownSampleValue", 1);
		blurred = blur(2, *_blur, 2);
	}
	if (camera.bloom.enabled) {
		_finish->SetFloat("_threshold", camera.bloom.threshold);
		// Pass 0 of _finish makes the first copy, so the threshold has to be set before.
		bloom = blur(4, *_finish, 3);
	}
	_finish->SetFloat("_bloomIntensity", camera.bloom.enabled ? camera.bloom.intensity : 0);
	_finish->SetVector("_lens", {camera.near, camera.far, camera.depthOfField.focusDistance, strength});
	_finish->SetTexture("_bloom", bloom.get());
	_finish->SetTexture("_blurred", blurred.get());

	const Program& program = _finish->GetShader().Use(1);
	program.SetProperties(nullptr, _finish.get(), _finish->GetShader().defaults);
	if (camera.depthOfField.enabled) {
		// _depthTexture is a plain OpenGL name and no RenderTexture, so it is bound by hand to the
		// unit of its uniform, after SetProperties has bound the others.
		static const PropertyId depth("_depth");
		for (const Program::Uniform& uniform : program.uniforms) {
			if (uniform.id != depth) continue;
			glActiveTexture(GLenum(GL_TEXTURE0 + uniform.unit));
			glBindTexture(GL_TEXTURE_2D, _depthTexture);
		}
	}
	Picture::CopyWith(program, seen, target);
}

// Leaves the vertex array bound that Submit is to draw with. Only renderers with blend shapes get
// vertices of their own; the others share those of the mesh.
void Renderer::BindMesh(const RenderScene::Draw& draw) {
	if (!draw.blended || draw.mesh->blendShapes.empty()) {
		draw.mesh->OnDevice();
		return;
	}
	auto own = std::find_if(_blended.begin(), _blended.end(),
							[&](const Blended& one) { return one.renderer == draw.blended; });
	if (own == _blended.end()) {
		// Before a new entry is made, frees those whose renderer is gone. This invalidates `own`,
		// which the insertion sets again.
		std::erase_if(_blended, [](const Blended& one) {
			if (one.renderer) return false;
			glDeleteVertexArrays(1, &one.array);
			glDeleteBuffers(1, &one.vertices);
			return true;
		});
		// The version ~0u differs from that of a new renderer, so the vertices are filled in
		// below.
		own = _blended.insert(_blended.end(), {draw.blended, 0, 0, ~0u});
		glGenVertexArrays(1, &own->array);
		glGenBuffers(1, &own->vertices);
	}
	// Before the renderer's own array is bound, since OnDevice binds that of the mesh.
	GLuint indices = draw.mesh->OnDevice().indices;
	glBindVertexArray(own->array);
	if (own->version == draw.blended->BlendVersion()) return;
	own->version = draw.blended->BlendVersion();
	// Starts from the mesh's own vertices each time, so that changes don't add up from one version
	// to the next.
	_vertices = draw.mesh->vertices;
	for (std::size_t shape = 0; shape < draw.mesh->blendShapes.size(); shape++) {
		// Weights are percentages: 50 applies half of each change.
		const float weight = draw.blended->BlendWeight(int(shape)) * 0.01f;
		if (weight == 0) continue;
		for (const Mesh::BlendShape::Change& change : draw.mesh->blendShapes[shape].changes) {
			_vertices[change.vertex].position += change.position * weight;
			_vertices[change.vertex].normal += change.normal * weight;
		}
	}
	// The vertex array remembers its index buffer, so it must already be bound here.
	glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indices);
	glBindBuffer(GL_ARRAY_BUFFER, own->vertices);
	glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(_vertices.size() * sizeof _vertices[0]), _vertices.data(),
				 GL_DYNAMIC_DRAW);
	gl::DescribeVertices();
}

// Only low quality asks.
int Renderer::NeedsOf(const RenderScene::Draw& draw) {
	static const PropertyId texture("_texture"), snow("_snow"), wetness("_wetness");
	if (!Pipeline::Current().IsLow()) return 0;
	int needs = 0;
	// A renderer's own values can bring a texture that the material lacks.
	if (draw.material->Has(texture) || (draw.block && draw.block->Has(texture))) needs |= Shader::Textured;
	if (GlobalProperties().GetFloat(snow) > 0 || GlobalProperties().GetFloat(wetness) > 0) needs |= Shader::Weather;
	// Reads the count from `frame`, so CollectLamps must have run for this view.
	if (frame.counts.x > 0) needs |= Shader::Lamps;
	if (draw.mesh->hasSharedSlots) needs |= Shader::SharedSlots;
	if (draw.mesh->hasOwnSlots) needs |= Shader::OwnSlots;
	if (draw.mesh->sways) needs |= Shader::Sway;
	return needs;
}

// Draws a list in its given order, which blending relies on, and changes the shader and its state
// only where neighbouring draws differ. Culling, depth mask and blending stay as the last draw has
// left them.
void Renderer::Submit(const RenderScene::View& view, const std::vector<RenderScene::Draw>& list) {
	if (list.empty()) return;
	using Instance = RenderScene::Instance;
	glBindBuffer(GL_ARRAY_BUFFER, _instances);
	// Sends the instances of the whole view, because `first` in each draw counts from the start of
	// that vector.
	glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(view.instances.size() * sizeof(Instance)), view.instances.data(),
				 GL_STREAM_DRAW);

	const Material* worn = nullptr;
	int variant = -1, met = -1;
	const Program* program = nullptr;
	for (const RenderScene::Draw& draw : list) {
		const int wanted = view.shadows ? Shader::Shadow : draw.fades ? Shader::Fading : Shader::Plain;
		const int needs = NeedsOf(draw);
		// Values of a renderer's own can differ from draw to draw, so a block has them set each
		// time.
		if (draw.material != worn || wanted != variant || needs != met || draw.block) {
			program = &draw.material->GetShader().Use(wanted, needs);
			program->SetProperties(draw.block, draw.material, draw.material->GetShader().defaults);
			// After a block, the next draw must set its values even if it has the same material.
			worn = draw.block ? nullptr : draw.material;
			variant = wanted;
			met = needs;
			if (draw.material->IsTwoSided())
				glDisable(GL_CULL_FACE);
			else
				glEnable(GL_CULL_FACE);
			const bool isOpaque = draw.material->Blending() == Material::Blend::Opaque;
			// Transparent things are still hidden by opaque ones, but don't hide what is drawn
			// after them.
			glDepthMask(isOpaque);
			// Colours are premultiplied.
			if (!isOpaque) {
				const bool adds = draw.material->Blending() == Material::Blend::Additive;
				const GLenum behind = adds ? GL_ONE : GL_ONE_MINUS_SRC_ALPHA;
				// Additive colours are added in full and leave the alpha of the picture unchanged;
				// the others cover what is behind them by their alpha.
				glBlendFuncSeparate(GL_ONE, behind, adds ? GL_ZERO : GL_ONE, behind);
			}
		}
		if (draw.blended && !draw.mesh->bones.empty()) {
			draw.blended->GetBoneRows(_boneRows);
			glUniform4fv(program->Location("boneRows"), GLsizei(_boneRows.size()), &_boneRows[0].x);
		}
		BindMesh(draw);
		// BindMesh may have bound a vertex buffer, and glVertexAttribPointer takes the one bound
		// at the time.
		glBindBuffer(GL_ARRAY_BUFFER, _instances);
		// The five groups of four floats in Instance go to the locations 5 to 9. The offset
		// selects where this draw's instances begin: with `first` at 3, `z` is at 3 * 80 + 2 * 16
		// = 272 bytes. The divisor moves on once per instance instead of once per vertex.
		for (GLuint i = 0; i < 5; i++) {
			glEnableVertexAttribArray(5 + i);
			glVertexAttribPointer(
				5 + i, 4, GL_FLOAT, false, sizeof(Instance),
				reinterpret_cast<void*>(std::size_t(draw.first) * sizeof(Instance) + i * sizeof(Vector4)));
			glVertexAttribDivisor(5 + i, 1);
		}
		const Mesh::Section& section = draw.mesh->sections[draw.section];
		// The section's start is counted in indices, but OpenGL wants bytes.
		glDrawElementsInstanced(GL_TRIANGLES, section.count, GL_UNSIGNED_INT,
								reinterpret_cast<void*>(std::size_t(section.first) * sizeof(std::uint32_t)),
								draw.count);
		draws++;
		// A driver that draws on the processor does so beside us, but only once it has got something to do.
		if (Pipeline::Current().IsLow() && draws % 32 == 0) glFlush();
		triangles += section.count / 3 * draw.count;
	}
}
