-- The Dellby Murmur lies on a stump by the player's door, once Felix has promised it.
local c, s = Include 'style/Palette', Include 'models/parts/Simple'
local land, Ways = Include 'village/Kit', Include 'land/Ways'

local paper = { s.Box({0.5, 0.04, 0.38}, {0, 0, 0}, c.White), s.Box({0.4, 0.045, 0.07}, {0, 0, -0.11}, c.Ink),
	s.Times(3, function(i) return s.Box({0.4, 0.045, 0.02}, {0, 0, i * 0.055 - 0.06}, c.Stone) end) }

return Object 'Newspaper' {
	position = land.On(56.3, -3), layer = 'StageObject', Placement { id = 'Newspaper_Delivered' },
	MeshRenderer { mesh = Shapes {
		s.Post(0.26, 0.36, {0, 0, 0}, c.Bark, { topColor = c.WoodLight }), s.At({0, 0.36, 0}, 12, paper),
	} },
	BoxCollider { trigger = true, center = {0, 0.3, 0}, size = {0.8, 0.6, 0.8} },
	Ways.Use('WeatherForecast', 1.8),
}
