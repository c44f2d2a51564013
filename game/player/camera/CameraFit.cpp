/*
 * Works out how far a camera must stand from its look-at point for a target to lie on the
 * picture's margin. A quick estimate by angles first tells whether the target is inside the
 * margins; then the distance is solved for the upright and the level plane separately, and the
 * larger one wins. Nothing is stored, so the caller applies the result itself.
 */
#include "game/player/camera/CameraFit.h"

#include <algorithm>

namespace cam {

namespace {

// What of an offset lies in the upright or in the level plane of a view, as the viewer sees it.
Vector3 InViewPlane(Vector3 direction, Vector3 offset, bool isVertical) {
	// In the space of the view x is right, y up and z ahead; dropping x or y leaves the part that
	// belongs to one plane.
	const Vector3 seen = Quaternion::LookRotation(direction).Inverse() * offset;
	return isVertical ? Vector3{0, seen.y, seen.z} : Vector3{seen.x, 0, seen.z};
}

// A rate may be counted from either edge: 0.8 gives the same margin as 0.2.
float Margin(float rate) { return rate > 0.5f ? 1 - rate : rate; }

}

// By angles alone, which is near enough for a narrow view.
Vector2 CameraFit::EzWorldToViewportPoint(Vector3 target) const {
	const Vector3 offset = target - (lookAt - direction * distance);
	const Vector3 level = InViewPlane(direction, offset, false), upright = InViewPlane(direction, offset, true);
	// With a field of view of 40 and an aspect of 2, a target 10 degrees to the right is at 0.5 +
	// 10 / 80 = 0.625.
	return {0.5f + std::copysign(Angle(Vector3::Forward, level), level.x) / (fieldOfView * aspect),
			0.5f + std::copysign(Angle(Vector3::Forward, upright), upright.y) / fieldOfView};
}

bool CameraFit::IsInside(Vector2 viewportPoint, float margin, bool isVertical) const {
	const float place = isVertical ? viewportPoint.y : viewportPoint.x;
	// Margins are shares of the height, so 0.2 is 0.1 of the width at an aspect of 2.
	const float edge = isVertical ? margin : margin / aspect;
	return edge < place && place < 1 - edge;
}

// Degrees from the middle of the picture to the margin.
float CameraFit::GetAngle(bool isVertical, float margin) const {
	// For a margin of 0.2, a field of view of 40 and an aspect of 2 this is 12 degrees upright and
	// 32 level.
	return isVertical ? (0.5f - margin) * fieldOfView : (0.5f - margin / aspect) * fieldOfView * aspect;
}

std::optional<float> CameraFit::CalcFitDistance(Vector3 target, float margin, bool canCloser, bool isVertical) const {
	const float fitDeg = GetAngle(isVertical, margin);
	const float angle = Angle(Vector3::Forward, InViewPlane(direction, target - position, isVertical));
	if (canCloser != (angle <= fitDeg)) return std::nullopt;

	const Vector3 foot = position + direction * (Distance(target, position) * std::cos(angle * DegreesToRadians));
	const float lateral = InViewPlane(direction, target - foot, isVertical).Length();
	const Vector3 toLookAt = lookAt - foot;
	const float beyond = Dot(toLookAt, direction) > 0 ? toLookAt.Length() : -toLookAt.Length();
	// Take a target 3 above the axis and 10 ahead, a look-at point 2 farther on and a fit of 12
	// degrees: 3 / tan 12° + 2 is about 16.1, against the present 12. A look-at point nearer than
	// the target makes the second term negative.
	const float needed = lateral / std::tan(fitDeg * DegreesToRadians) + beyond;
	// Drops a result that would move the camera the wrong way; the limits apply afterwards.
	if (canCloser != (needed <= distance)) return std::nullopt;
	return Clamp(needed, nearest, farthest);
}

std::optional<float> CameraFit::FitCameraAngle(Vector3 target, float outRate) const {
	const float margin = Margin(outRate);
	const Vector2 place = EzWorldToViewportPoint(target);
	std::optional<float> needed;
	for (bool isVertical : {true, false}) {
		if (IsInside(place, margin, isVertical)) continue;
		// An empty optional compares less than a number, so max keeps whichever result exists, or
		// the larger of two.
		needed = std::max(needed, CalcFitDistance(target, margin, false, isVertical));
	}
	return needed;
}

std::optional<float> CameraFit::CloseUpCameraAngle(Vector3 target, float inRate) const {
	const float margin = Margin(inRate);
	const Vector2 place = EzWorldToViewportPoint(target);
	if (!IsInside(place, margin, true) || !IsInside(place, margin, false)) return std::nullopt;
	const auto upright = CalcFitDistance(target, margin, true, true);
	const auto level = CalcFitDistance(target, margin, true, false);
	// The smaller distance would push the target over the margin of the other plane.
	return upright && level ? std::max(upright, level) : std::nullopt;
}

}
