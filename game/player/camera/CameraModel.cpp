/*
 * Fills the model from one settings row, for the constructor and later changes alike, so a running
 * camera can take another row in place and reads plain fields instead of the table.
 */
#include "game/player/camera/CameraModel.h"

#include "game/environment/scenery/VolumeDefaultData.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/camera/CameraManager.h"

namespace cam {

void CameraModel::Change(CAMERASETTING::Defs defs) {
	const CAMERASETTING& row = TableAccessor::CameraSetting()->Item(defs);
	Uid = defs;
	Near = row.Near;
	Far = row.Far;
	NeededPinchValueMax = row.NeededPinchValueMax;
	NeededPinchValueMin = row.NeededPinchValueMin;
	Distance = row.Distance;
	DistanceMax = row.DistanceMax;
	DistanceMin = row.DistanceMin;
	ShadowDistanceMax = row.ShadowDitanceMax;
	ShadowDistanceMin = row.ShadowDitanceMin;
	IniYawAngle = row.IniYawAngle;
	IniPitchAngle = row.PitchAngle;
	Height = row.Height;
	Photo_Height_F = row.Photo_Height_F;
	YawSpeed = row.HorizontalSpeed;
	YawMax = row.HorizontalMax;
	// RotateYawPitch holds yaws above 180 against this limit, so a negative minimum has to lie in
	// the upper half of the circle.
	YawMin = row.HorizontalMin + 360;
	PitchSpeed = row.VerticalSpeed;
	PitchMax = row.PitchMax;
	PitchMin = row.PitchMin;
	CollisionDistance = row.CollisionDistance;
	CollisionDistanceMax = row.CollisionDistanceMax;
	CollisionDistanceMin = row.CollisionDistanceMin;
	CollisionDistanceSide = row.CollisionDistanceSide;
	InterpolationSpeed = row.InterpolationSpeed;
	ZoomSpeed = row.ZoomSpeed;
	ZoomMaxRate = row.ZoomMaxRate;
	ZoomMinRate = row.ZoomMinRate;
	AfterGlowMoveTime = row.AfterglowMoveTime;
	ResetCameraTime = row.CameraResetTime;
	SelfieRightOffset = row.SelfieRightOffset;
	FovOrSize = row.fov_or_size;
	IsOrthographic = row.prj_orthographic;
	ActiveFog = row.active_fog;

	DofFocusDistance = row.DepthOfField.focus_distance;
	// A row with a focus distance of 0 makes the play camera focus at its present distance in each
	// update.
	TraceFocusDistance = DofFocusDistance == 0;
	DofFocalLength = row.DepthOfField.focal_length;
	const Ref<VolumeDefaultData> defaults = CameraManager::Instance()->VolumeDefault();
	// A row without a focal length takes the volume's default; when there are no defaults, 0
	// stays.
	if (DofFocalLength == 0 && defaults) DofFocalLength = defaults->DefaultFocalLength;
}

}
