-- The dresser, at which the player changes clothes and furniture. It stands at the north wall, beside the bed.
local c, s, f = Include 'style/Palette', Include 'models/parts/Simple', Include 'models/rooms/Furnishings'
local Ways, Plan = Include 'land/Ways', Include 'village/rooms/HomePlan'

local function Drawer(i)
	local y = i * 0.22 - 0.08
	return {
		s.Soft({0.78, 0.18, 0.04}, {0, y, 0.22}, c.WoodLight),
		s.Pair(function(x) return s.Ball(0.05, {x * 0.2, y + 0.09, 0.26}, c.Brass) end),
	}
end

local shapes = {
	s.Soft({0.9, 0.74, 0.44}, {0, 0.08, 0}, s.Shade(c.Wood, 0.85), { topColor = c.Wood }),
	s.Soft({0.98, 0.05, 0.5}, {0, 0.82, 0}, c.WoodLight),
	s.Times(3, Drawer),
	s.Pair(function(x)
		return {
			s.Box({0.08, 0.1, 0.36}, {x * 0.38, 0, 0}, c.WoodDark),
			s.Post(0.025, 0.5, {x * 0.33, 0.86, -0.14}, c.WoodDark),
		}
	end),
	s.Plate(0.32, 0.04, {0, 1.3, -0.16}, c.WoodDark),
	s.Plate(0.27, 0.05, {0, 1.3, -0.155}, '#CDE6EE', { shine = 0.9, glow = 0.1 }),
	s.At({0.26, 0.87, 0.08}, 0, f.Bottle(3)),
	s.At({-0.22, 0.87, 0.08}, 0, f.Towels(2)),
}

return function(key)
	local body = { center = {0, 0.7, 0}, size = {0.98, 1.4, 0.5} }
	return Object 'Dresser' {
		position = {Plan(key).dresser, 0, Plan(key).back + 0.32}, layer = 'StageObject',
		MeshRenderer { mesh = Shapes { floats = true, shapes } },
		BoxCollider(body),
		NavMeshObstacle { form = 'Box', center = body.center, size = body.size },
		Ways.Use('DressUp', 1),
	}
end
