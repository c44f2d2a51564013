Row 'Default' {
	threshold_tap_time = 0.3,
	threshold_track_delta = 0.05, threshold_track_near = 0.03, threshold_track_far = 0.06,
	threshold_correct_rate = 0.08, threshold_off_correct_deg = 150,
}
