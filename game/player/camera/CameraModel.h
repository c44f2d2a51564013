#pragma once

#include "masterdata/CameraSetting.h"

namespace cam {

// The settings of the play camera for one kind of location or work: a row of CameraSetting, which the
// developers' menu can change. Angles are in degrees, distances in metres.
struct CameraModel {
	explicit CameraModel(CAMERASETTING::Defs defs) { Change(defs); }
	void Change(CAMERASETTING::Defs defs);

	CAMERASETTING::Defs Uid;
	float Near, Far;
	// The length of a pinch from zoom level 0 to either end, in screen heights.
	float NeededPinchValueMax, NeededPinchValueMin;
	float Distance, DistanceMax, DistanceMin;
	float ShadowDistanceMax, ShadowDistanceMin;
	float IniYawAngle, IniPitchAngle;
	float Height; // of the look-at point above the followed object
	float Photo_Height_F;
	float YawSpeed, YawMax, YawMin; // YawMin is stored plus 360: -30 reads 330
	float PitchSpeed, PitchMax, PitchMin;
	float CollisionDistance, CollisionDistanceMax, CollisionDistanceMin, CollisionDistanceSide;
	float InterpolationSpeed; // speed at which the camera follows, in metres a second
	float ZoomSpeed, ZoomMaxRate, ZoomMinRate;
	float AfterGlowMoveTime, ResetCameraTime;
	float SelfieRightOffset;
	float FovOrSize; // 0 keeps the camera's own
	bool IsOrthographic, ActiveFog;
	float DofFocusDistance, DofFocalLength;
	bool TraceFocusDistance; // the focus stays on the followed object
};

}
