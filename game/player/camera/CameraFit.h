#pragma once

#include "engine/base/Math.h"

#include <optional>

namespace cam {

// Calculates the distance of a camera from its look-at point for which a world position is on the
// margin of the picture. Margins are shares of the picture's height, measured from both edges.
struct CameraFit {
	Vector3 lookAt;
	Vector3 position, direction; // the camera's pose
	float distance = 0;          // from the look-at point, in metres
	float fieldOfView = 0;       // vertical degrees
	float aspect = 1;
	float nearest = 0, farthest = 0; // limits of the result, in metres

	// The larger distance that includes the point; none if it is inside the margins already.
	std::optional<float> FitCameraAngle(Vector3 target, float outRate) const;
	// The smaller distance that still includes the point; none if it is outside the margins.
	std::optional<float> CloseUpCameraAngle(Vector3 target, float inRate) const;

private:
	Vector2 EzWorldToViewportPoint(Vector3 target) const;
	bool IsInside(Vector2 viewportPoint, float margin, bool isVertical) const;
	float GetAngle(bool isVertical, float margin) const;
	std::optional<float> CalcFitDistance(Vector3 target, float margin, bool canCloser, bool isVertical) const;
};

}
