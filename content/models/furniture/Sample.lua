-- A piece of wallpaper or floor, which sits for the menu's picture: a whole room shows nothing of it at that size.
local c, styles = Include 'style/Palette', Include 'models/furniture/Styles'
local s = Include 'models/parts/Simple'
local name, kind, number = ...

local style = styles[tonumber(number)]
local samples = {}

-- A corner of the wall, with its window and its skirting.
function samples.Wall()
	return {
		s.Times(8, function(i)
			return s.Box({0.2, 1.4, 0.08}, {i * 0.2 - 0.9, 0, 0}, i % 2 == 0 and c.Plaster or s.Shade(style.cloth, 1.25))
		end),
		s.Box({1.66, 0.2, 0.14}, {0, 0, 0.02}, c.Wood),
		s.Box({0.66, 0.62, 0.1}, {0, 0.5, 0.02}, c.White),
		s.Box({0.52, 0.48, 0.02}, {0, 0.57, 0.07}, c.Sky),
		s.Box({0.05, 0.48, 0.03}, {0, 0.57, 0.075}, c.White),
		s.Box({0.52, 0.05, 0.03}, {0, 0.785, 0.075}, c.White),
	}
end

function samples.Floor()
	return s.Times(9, function(i)
		return s.Box({0.5, 0.14, 0.5}, {((i - 1) % 3 - 1) * 0.5, 0, ((i - 1) // 3 - 1) * 0.5},
			s.Shade(style.wood, i % 2 == 0 and 1.06 or 0.86))
	end)
end

Object(name) { MeshRenderer { mesh = Shapes(samples[kind]()) } }
