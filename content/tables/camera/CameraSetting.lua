-- The field, and what other places and work do differently.
local function Camera(key)
	return function(changes)
		local camera = {
			IniYawAngle = 180, NeededPinchValueMax = 0.7, NeededPinchValueMin = 0.7,
			Height = 1.4, Distance = 13, DistanceMax = 18.5, DistanceMin = 6.5,
			PitchAngle = 28, PitchMax = 48, PitchMin = 20,
			ShadowDitanceMax = 30, ShadowDitanceMin = 20,
			CollisionDistance = 0.5, CollisionDistanceMax = 0.8,
			CollisionDistanceMin = 0.3, CollisionDistanceSide = 0.4,
			InterpolationSpeed = 12, HorizontalMax = 180,
			HorizontalMin = -180, HorizontalSpeed = 90, VerticalSpeed = 60,
			ZoomSpeed = 10, ZoomMaxRate = 2, ZoomMinRate = 0.5, CameraResetTime = 0.4,
			fov_or_size = 35, Near = 0.2, Far = 300,
		}
		for field, value in pairs(changes) do
			camera[field] = value
		end
		Row(key)(camera)
	end
end

Camera 'Overhead_Default' {}
Camera 'Overhead_min_test' { Distance = 6 }
Camera 'Overhead_max_test' { Distance = 16, DistanceMax = 18 }
Camera 'Overhead_Room' {
	Height = 1.1, Distance = 10, DistanceMax = 13, DistanceMin = 7, PitchAngle = 31, PitchMax = 45, PitchMin = 24,
	ShadowDitanceMax = 25, ShadowDitanceMin = 15, Far = 80,
	CollisionDistance = 2.4, CollisionDistanceMax = 3, CollisionDistanceMin = 1.8, CollisionDistanceSide = 4.5,
}
-- Steep, so that each tile of a field can be told from the next.
Camera 'Overhead_CropUpAngle' {
	Height = 1.1, Distance = 11, DistanceMax = 16, DistanceMin = 6, PitchAngle = 38, PitchMax = 52, PitchMin = 24,
}
Camera 'Overhead_CropUpAngle_Wide' {
	Height = 1.1, Distance = 9, DistanceMax = 16, DistanceMin = 6, PitchAngle = 52, PitchMax = 52,
}
Camera 'Overhead_Fishing' {
	Height = 1.1, Distance = 8.5, DistanceMax = 16, DistanceMin = 7.8, PitchAngle = 42, PitchMax = 52, PitchMin = 38,
	CameraResetTime = 0.7,
}
Camera 'Overhead_Mine' {
	Height = 1.1, Distance = 9, DistanceMax = 12, DistanceMin = 6, PitchAngle = 50, PitchMin = 24, PitchMax = 52,
	ShadowDitanceMax = 30, ShadowDitanceMin = 20, Far = 80,
}
Camera 'HomeDefault' {}
Camera 'HomeDefault3' { Distance = 12 }
