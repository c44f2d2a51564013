-- One sweep past the front of the village hall.
Object 'RoundTheSquare' {
	PathTrack { points = {
		{ at = {-32, 7, 2}, routes = { { to = 1, controls = { {-44, 9, 14} } } } },
		{ at = {-56, 7, 2} },
	} },
	CameraTrackSystemContainer { pathTrack = '.', wayPointRotate = { {14, 225, 0}, {14, 135, 0} } },
}
