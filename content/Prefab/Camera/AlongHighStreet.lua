-- From the farm gate over the bridge to the square.
Object 'AlongHighStreet' {
	PathTrack { points = { { at = {42, 8, 9} }, { at = {12, 9, 10} }, { at = {-44, 10, 10} } } },
	CameraTrackSystemContainer {
		pathTrack = '.', endWayPointIndex = 2,
		wayPointRotate = { {32, 200, 0}, {32, 215, 0}, {28, 180, 0} },
	},
}
