#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"
#include "engine/world/Layers.h"

#include <array>
#include <cstdint>

class RenderTexture;

// Draws the world from its object's position, looking along the object's forward axis, onto the
// screen or into a texture. Cameras draw in ascending order, later ones over earlier ones.
// Points on the screen are pixels of the camera's target, from the bottom left, y up, with the
// distance ahead of the camera as z; in the viewport they go from 0 to 1.
class Camera : public Component {
public:
	enum class Clear { Sky, Color, Depth, Nothing };

	struct Bloom {
		bool enabled = false;
		float threshold = 0.9f;
		float intensity = 0.5f;
		static void Publish(Publisher& fields);
	};
	struct DepthOfField {
		bool enabled = false;
		float focusDistance = 10;
		float focalLength = 50; // millimetres; a longer one blurs more
		float aperture = 5.6f;  // f-number; a smaller one blurs more
		static void Publish(Publisher& fields);
	};

	float fieldOfView = 40; // vertical degrees
	float near = 0.3f;
	float far = 300;
	bool orthographic = false;
	float orthographicSize = 5; // half of the visible height, in metres
	int order = 0;
	Clear clear = Clear::Sky;
	Color background = Color::Black;
	Rect viewport = {0, 0, 1, 1}; // the part of the target that it covers
	bool postProcessing = true;   // false: neither bloom nor depth of field
	bool sketches = false;        // leaves out shadows and fine detail, as for a small picture of a wide view
	Bloom bloom;
	DepthOfField depthOfField;

	// A mask of the layers that it draws.
	std::uint32_t Layers() const { return _layers.bits; }
	void SetLayers(std::uint32_t layers) { _layers.bits = layers; }
	// A mask of the layers whose colliders take touches through this camera.
	std::uint32_t TouchLayers() const { return _touchLayers.bits; }

	// None: the screen.
	Ref<RenderTexture> Target() const { return _target; }
	void SetTarget(Ref<RenderTexture> target) { _target = target; }
	// Set it if the target is only shown on the screen: offscreen, the camera then draws only when a picture is taken.
	bool feedsScreen = false;

	int PixelWidth() const;
	int PixelHeight() const;
	float Aspect() const; // width divided by height

	// Draws at once, whether enabled or not.
	void Render();
	void RenderInto(RenderTexture& target);

	Matrix4x4 ViewMatrix() const;
	Matrix4x4 ProjectionMatrix() const;
	// Left, right, bottom, top, near, far; their normals point inside.
	std::array<Plane, 6> FrustumPlanes() const;
	bool Sees(const Bounds& box) const;

	Vector3 WorldToScreen(Vector3 point) const;
	Vector3 ScreenToWorld(Vector3 point) const;
	Vector3 WorldToViewport(Vector3 point) const;
	Vector3 ViewportToWorld(Vector3 point) const;
	Ray ScreenRay(Vector2 point) const;
	Ray ViewportRay(Vector2 point) const;

	// The first enabled one tagged "MainCamera".
	static Ref<Camera> Main();
	static const std::vector<Camera*>& All(); // enabled ones, in their order

	void OnEnable() override;
	void OnDisable() override;
	static void Publish(Publisher& fields);

private:
	Vector2 ScreenCorner() const; // the viewport's lower left corner, in pixels

	LayerMask _layers{~0u};
	LayerMask _touchLayers{~(1u << ::Layers::IgnoreRaycast)};
	Ref<RenderTexture> _target;
};

// The frustum planes of a matrix; their normals point inside.
std::array<Plane, 6> PlanesOf(const Matrix4x4& viewProjection);
// Whether a part of the box may lie on the inner side of all planes.
bool Touches(const std::array<Plane, 6>& planes, const Bounds& box);
