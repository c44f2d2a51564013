#pragma once

#include "engine/base/Math.h"

#include <optional>

namespace cam {

// Works out how far from its look-at point a camera has to stand so that a point of the world lies on the
// margin of the picture. Margins are shares of the picture's height, measured from either edge.
struct CameraFit {
	Vector3 lookAt;
	Vector3 position, direction; // of the camera
	float distance = 0;          // from the look-at point
	float fieldOfView = 0;       // vertical degrees
	float aspect = 1;
	float nearest = 0, farthest = 0; // results stay between these

	// How far to draw back; none when the point lies inside the margins already.
	std::optional<float> FitCameraAngle(Vector3 target, float outRate) const;
	// How near to come; none when the point lies outside the margins.
	std::optional<float> CloseUpCameraAngle(Vector3 target, float inRate) const;

private:
	Vector2 EzWorldToViewportPoint(Vector3 target) const;
	bool IsInside(Vector2 viewportPoint, float margin, bool isVertical) const;
	float GetAngle(bool isVertical, float margin) const;
	std::optional<float> CalcFitDistance(Vector3 target, float margin, bool canCloser, bool isVertical) const;
};

}
