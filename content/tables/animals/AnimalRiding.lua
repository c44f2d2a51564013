-- The better a mount knows its rider, the faster it runs. A dearer horse is a little faster and tires later than the one
-- before it, and some come in a storm too.
local runsInStorms = { Horse_04 = true, Horse_08 = true, Horse_10 = true, Horse_11 = true }

for key, row in pairs(AnimalRiding) do
	if row > 0 then
		local breed = tonumber(key:match '^Horse_(%d+)' or 1) - 1
		Row(key) {
			love_up = { minute = 60, value = 2 },
			speed = {
				{ love_threshold = 0, value = 7 + 0.1 * breed },
				{ love_threshold = 40, value = 8 + 0.1 * breed },
				{ love_threshold = 80, value = 9 + 0.1 * breed },
			},
			min_speed = 2, max_speed = 9 + 0.1 * breed, motion_speed = 0.6, max_motion_speed = 1.4,
			riding_tournament_min_speed = 4, base_stamina = 80 + 5 * breed,
			stamina_coef = 40, stamina_recover = 8, stamina_recover_coef = 4,
			acceleration = 4, acceleration_time = 0.8, stamina_decrease = 15, run = runsInStorms[key],
		}
	end
end
