-- The field, and what other places and work do differently.
local function Camera(key)
	return function(changes)
		local camera = {
			IniYawAngle = 180, NeededPinchValueMax = 0.7, NeededPinchValueMin = 0.7,
			Height = 1.1, Distance = 11, DistanceMax = 16, DistanceMin = 6,
			PitchAngle = 38, PitchMax = 52, PitchMin = 24,
			ShadowDitanceMax = 60, ShadowDitanceMin = 30,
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
	Distance = 9, DistanceMax = 12, DistanceMin = 5, PitchAngle = 42,
	ShadowDitanceMax = 25, ShadowDitanceMin = 15, Far = 80,
}
Camera 'Overhead_CropUpAngle' { Distance = 7, PitchAngle = 48 }
Camera 'Overhead_CropUpAngle_Wide' { Distance = 9, PitchAngle = 52 }
Camera 'Overhead_Fishing' { Distance = 10, DistanceMin = 8.5, PitchAngle = 42, PitchMin = 38, CameraResetTime = 0.7 }
Camera 'Overhead_Mine' {
	Distance = 9, DistanceMax = 12, DistanceMin = 6, PitchAngle = 50,
	ShadowDitanceMax = 30, ShadowDitanceMin = 20, Far = 80,
}
Camera 'HomeDefault' {}
Camera 'HomeDefault3' { Distance = 12 }
