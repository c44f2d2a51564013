Row 'Default' {
	threshold_tap_time = 0.25,
	threshold_track_delta = 0.02, threshold_track_near = 0.1, threshold_track_far = 0.3,
	threshold_correct_rate = 0.08, threshold_off_correct_deg = 45,
}
