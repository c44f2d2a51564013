-- What the player looks up at from the gate, on the first evening.
return Object 'StarsWithAGap' { active = false, position = {45.55, 15.83, -12.84}, rotation = {-34, 148, 0}, Include('models/parts/NightSky').WithAGap() }
