/*
 * Keeps the enabled cameras in one shared list, hands a camera and its target to Picture for
 * drawing, and converts points between world, viewport and screen. World points pass through
 * ViewMatrix and then ProjectionMatrix, while the way back is worked out from the field of view or
 * the orthographic size, without inverting a matrix. Pixel sizes and aspect come from the current
 * target at each call, so a new target or viewport affects projections, rays and planes at once.
 */
#include "engine/picture/Camera.h"

#include "engine/base/Text.h"
#include "engine/picture/Picture.h"
#include "engine/picture/Texture.h"
#include "engine/world/Publish.h"

#include <algorithm>
#include <cmath>

COMPONENT(Camera)

namespace {

// The pointers don't own their cameras: OnEnable adds one and OnDisable has to take it out before
// it is destroyed.
std::vector<Camera*>& Cameras() {
	static std::vector<Camera*> cameras;
	return cameras;
}

}

void Camera::Bloom::Publish(Publisher& fields) {
	fields.Optional("enabled", &Bloom::enabled);
	fields.Optional("threshold", &Bloom::threshold);
	fields.Optional("intensity", &Bloom::intensity);
}

void Camera::DepthOfField::Publish(Publisher& fields) {
	fields.Optional("enabled", &DepthOfField::enabled);
	fields.Optional("focusDistance", &DepthOfField::focusDistance);
	fields.Optional("focalLength", &DepthOfField::focalLength);
	fields.Optional("aperture", &DepthOfField::aperture);
}

void Camera::Publish(Publisher& fields) {
	fields.Optional("fieldOfView", &Camera::fieldOfView);
	fields.Optional("near", &Camera::near);
	fields.Optional("far", &Camera::far);
	fields.Optional("orthographic", &Camera::orthographic);
	fields.Optional("orthographicSize", &Camera::orthographicSize);
	fields.Optional("order", &Camera::order);
	fields.Optional("feedsScreen", &Camera::feedsScreen);
	fields.Optional("clear", &Camera::clear);
	fields.Optional("background", &Camera::background);
	fields.Optional("viewport", &Camera::viewport);
	fields.Optional("bloom", &Camera::bloom);
	fields.Optional("depthOfField", &Camera::depthOfField);
	fields.Optional("layers", &Camera::_layers);
	fields.Optional("touchLayers", &Camera::_touchLayers);
}

void Camera::OnEnable() { Cameras().push_back(this); }

void Camera::OnDisable() { std::erase(Cameras(), this); }

const std::vector<Camera*>& Camera::All() {
	// Sorted on every call, because `order` is a public field. Equal orders keep the order of enabling.
	std::vector<Camera*>& all = Cameras();
	// An insertion sort, which makes one pass without swaps if the list is already in order. It
	// works on the shared list itself, which callers get by reference, so enabling or disabling a
	// camera while going through it invalidates their iterators.
	for (std::size_t i = 1; i < all.size(); i++) {
		for (std::size_t j = i; j > 0 && all[j]->order < all[j - 1]->order; j--) std::swap(all[j], all[j - 1]);
	}
	return all;
}

Ref<Camera> Camera::Main() {
	// If several are tagged, the one with the lowest order wins.
	for (Camera* camera : All()) {
		if (camera->Host().Tag() == "MainCamera") return camera;
	}
	return nullptr;
}

int Camera::PixelWidth() const {
	// At least 1, so that Aspect never divides by zero. A target 1920 wide with a viewport width
	// of 0.5 gives 960.
	return std::max(1, RoundToInt(float(_target ? _target->Width() : Picture::Width()) * viewport.width));
}

int Camera::PixelHeight() const {
	return std::max(1, RoundToInt(float(_target ? _target->Height() : Picture::Height()) * viewport.height));
}

float Camera::Aspect() const { return float(PixelWidth()) / float(PixelHeight()); }

void Camera::Render() {
	if (Picture::IsDrawing()) Picture::DrawCamera(*this, _target ? *_target : Picture::Screen());
}

void Camera::RenderInto(RenderTexture& target) {
	// Puts the former target back when the scope ends, also if drawing throws. It holds a copy of
	// the reference, taken before the target is replaced.
	struct Lent {
		~Lent() { camera._target = before; }
		Camera& camera;
		Ref<RenderTexture> before;
	} lent{*this, _target};
	_target = &target;
	Render();
}

Matrix4x4 Camera::ViewMatrix() const {
	// The inverse of the object's pose: turning the negated position back makes the camera the
	// origin. The object's scale plays no part.
	Quaternion turn = Host().Rotation().Inverse();
	return Matrix4x4::Pose(turn * -Host().Position(), turn);
}

Matrix4x4 Camera::ProjectionMatrix() const {
	if (!orthographic) return Matrix4x4::Perspective(fieldOfView, Aspect(), near, far);
	float height = orthographicSize, width = height * Aspect();
	return Matrix4x4::Orthographic(-width, width, -height, height, near, far);
}

std::array<Plane, 6> Camera::FrustumPlanes() const { return PlanesOf(ProjectionMatrix() * ViewMatrix()); }

bool Camera::Sees(const Bounds& box) const { return Touches(FrustumPlanes(), box); }

Vector3 Camera::WorldToViewport(Vector3 point) const {
	Vector3 local = ViewMatrix().Point(point);
	Vector3 seen = ProjectionMatrix().Projected(local);
	// From -1 to 1 into 0 to 1. The z is the distance in front of the camera instead of the
	// projected depth, because ViewportToWorld needs it to find the point again.
	return {seen.x * 0.5f + 0.5f, seen.y * 0.5f + 0.5f, local.z};
}

Vector3 Camera::ViewportToWorld(Vector3 point) const {
	// Half of the visible height at that distance. With 40 degrees and a distance of 10 it is 10 *
	// tan(20°), about 3.64; an orthographic view has the same height at every distance.
	float height = orthographic ? orthographicSize : point.z * std::tan(fieldOfView * 0.5f * DegreesToRadians);
	Vector3 local = {(point.x * 2 - 1) * height * Aspect(), (point.y * 2 - 1) * height, point.z};
	return Host().Position() + Host().Rotation() * local;
}

Vector3 Camera::WorldToScreen(Vector3 point) const {
	Vector3 seen = WorldToViewport(point);
	return {seen.x * float(PixelWidth()) + ScreenCorner().x, seen.y * float(PixelHeight()) + ScreenCorner().y, seen.z};
}

Vector3 Camera::ScreenToWorld(Vector3 point) const {
	return ViewportToWorld({(point.x - ScreenCorner().x) / float(PixelWidth()),
							(point.y - ScreenCorner().y) / float(PixelHeight()), point.z});
}

Vector2 Camera::ScreenCorner() const {
	return {viewport.x * float(_target ? _target->Width() : Picture::Width()),
			viewport.y * float(_target ? _target->Height() : Picture::Height())};
}

Ray Camera::ViewportRay(Vector2 point) const {
	Vector3 from = ViewportToWorld({point.x, point.y, near});
	// A second point, one unit deeper, gives the direction. In perspective the rays fan out, in an
	// orthographic view they are parallel.
	return {from, (ViewportToWorld({point.x, point.y, near + 1}) - from).Normalized()};
}

Ray Camera::ScreenRay(Vector2 point) const {
	return ViewportRay(
		{(point.x - ScreenCorner().x) / float(PixelWidth()), (point.y - ScreenCorner().y) / float(PixelHeight())});
}

std::array<Plane, 6> PlanesOf(const Matrix4x4& m) {
	auto row = [&](int i) {
		auto part = [&](const Vector4& column) { return (&column.x)[i]; };
		return Vector4{part(m.columns[0]), part(m.columns[1]), part(m.columns[2]), part(m.columns[3])};
	};
	auto plane = [](Vector4 v) {
		Vector3 normal = {v.x, v.y, v.z};
		float length = normal.Length();
		return Plane{normal / length, v.w / length};
	};
	Vector4 x = row(0), y = row(1), z = row(2), w = row(3);
	// A visible point has x, y and z between -w and w after projection, and each plane is one of
	// these six conditions, such as w + x >= 0. Dividing by the normal's length turns the plane's
	// value into a true distance, which Touches compares with the size of the box.
	return {plane(w + x), plane(w - x), plane(w + y), plane(w - y), plane(w + z), plane(w - z)};
}

bool Touches(const std::array<Plane, 6>& planes, const Bounds& box) {
	for (const Plane& plane : planes) {
		// How far the box extends from its centre along the normal. For the normal (0.6, 0.8, 0)
		// and extents (1, 2, 0) it is 2.2, so the box is ruled out only if its centre lies more
		// than 2.2 outside. A box beyond a corner of the frustum can still pass.
		float reach = std::abs(plane.normal.x) * box.extents.x + std::abs(plane.normal.y) * box.extents.y +
					  std::abs(plane.normal.z) * box.extents.z;
		if (plane.DistanceTo(box.center) < -reach) return false;
	}
	return true;
}
