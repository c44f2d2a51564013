#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"
#include "engine/world/Layers.h"

#include <array>
#include <cstdint>

class RenderTexture;

// Sees the world from where its object stands, looking forward, and draws what it sees onto the
// screen or into a texture. Cameras draw in their order, later ones over earlier ones.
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
		float focalLength = 50; // millimetres: longer blurs more
		float aperture = 5.6f;  // smaller blurs more
		static void Publish(Publisher& fields);
	};

	float fieldOfView = 40; // vertical degrees
	float near = 0.3f;
	float far = 300;
	bool orthographic = false;
	float orthographicSize = 5; // half of the height that is seen
	int order = 0;
	Clear clear = Clear::Sky;
	Color background = Color::Black;
	Rect viewport = {0, 0, 1, 1}; // of the target
	bool postProcessing = true;   // without it, there is neither bloom nor depth of field
	Bloom bloom;
	DepthOfField depthOfField;

	// Which layers it sees: a bit each.
	std::uint32_t Layers() const { return _layers.bits; }
	void SetLayers(std::uint32_t layers) { _layers.bits = layers; }
	// Touches reach the colliders on these layers that the camera sees.
	std::uint32_t TouchLayers() const { return _touchLayers.bits; }
	void SetTouchLayers(std::uint32_t layers) { _touchLayers.bits = layers; }

	// None: the screen.
	Ref<RenderTexture> Target() const { return _target; }
	void SetTarget(Ref<RenderTexture> target) { _target = target; }
	// The target is used for the screen only, so offscreen the camera draws only when a picture is taken.
	bool feedsScreen = false;

	int PixelWidth() const;
	int PixelHeight() const;
	float Aspect() const; // width by height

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
	Vector2 ScreenCorner() const; // of the viewport

	LayerMask _layers{~0u};
	LayerMask _touchLayers{~(1u << ::Layers::IgnoreRaycast)};
	Ref<RenderTexture> _target;
};

// The frustum planes of a matrix; their normals point inside.
std::array<Plane, 6> PlanesOf(const Matrix4x4& viewProjection);
// Whether any of the box lies on the inner side of all planes.
bool Touches(const std::array<Plane, 6>& planes, const Bounds& box);
