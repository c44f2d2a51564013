-- The better a mount knows its rider, the faster it runs.
for key, row in pairs(AnimalRiding) do
	if row > 0 then
		Row(key) {
			love_up = { minute = 60, value = 2 },
			speed = {
				{ love_threshold = 0, value = 7 },
				{ love_threshold = 40, value = 8 },
				{ love_threshold = 80, value = 9 },
			},
			min_speed = 2, max_speed = 9, motion_speed = 0.6, max_motion_speed = 1.4,
			riding_tournament_min_speed = 4, base_stamina = 80,
			stamina_coef = 40, stamina_recover = 8, stamina_recover_coef = 4,
			acceleration = 4, acceleration_time = 0.8, stamina_decrease = 15,
		}
	end
end
