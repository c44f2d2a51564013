-- The pieces of sky that scenes look up at. Each is out of sight until its scene wants it.
local sky = Include 'models/parts/NightSky'

return {
	Object 'StarsWithAGap' {
		active = false, position = {45.55, 15.83, -12.84}, rotation = {-34, 148, 0}, sky.WithAGap(),
		Object 'Ladle' { active = false, sky.Seven(true) },
	},
	Object 'SkyOverTheSquare' {
		active = false, position = {-41, 33.6, -23.2},
		rotation = {-50, 180, 0}, scale = 2, sky.WithAGap(), sky.Seven(false),
	},
}
