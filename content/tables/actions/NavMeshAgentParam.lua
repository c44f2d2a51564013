local function Agent(key, radius, height)
	Row(key) {
		radius = radius, height = height, speed = 3, angular_speed = 360, acceleration = 20, auto_braking = true,
	}
end

Agent('Human', 0.3, 1.6)
Agent('Animal_L', 0.6, 1.6)
Agent('Animal_S', 0.25, 0.5)
