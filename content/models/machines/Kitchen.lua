-- The kitchen of a house, in the room's far corner: an enamelled range with a plate for each pot, under a tiled wall.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local f = Include 'models/rooms/Furnishings'
local Ways = Include 'land/Ways'
local v = Include 'tables/shared/Village'
local name, house = ...

local level = tonumber(house)
local plan = v.House[level]
local plates = ({1, 2, 4})[level] -- as in MyHomeLevel
local width, depth, top = 0.7 + plates * 0.56, 0.72, 0.8
local iron, enamel = '#45464C', ({'#5C5E66', c.Door, c.ClothCream})[level]

local function PlateX(i) return (i - (plates + 1) / 2) * 0.56 + 0.2 end
local flue = 0.26 - width / 2

local function Door(x, burns)
	return {
		s.Soft({0.46, 0.42, 0.05}, {x, 0.2, depth / 2}, s.Shade(enamel, 0.85)),
		s.Rod({{x - 0.13, 0.57, depth / 2 + 0.05}, {x + 0.13, 0.57, depth / 2 + 0.05}}, 0.018, c.Brass),
		s.Box({0.3, 0.2, 0.02}, {x, 0.28, depth / 2 + 0.025}, burns and c.Orange or iron,
			{ glow = burns and 0.7 or 0, shine = 0.6 }),
		s.Times(burns and 3 or 0, function(i)
			return s.Box({0.025, 0.22, 0.03}, {x + i * 0.08 - 0.16, 0.27, depth / 2 + 0.03}, iron)
		end),
		s.Plate(0.035, 0.04, {x, 0.68, depth / 2}, c.Brass),
	}
end

local columns = width // 0.2
local shapes = {
	s.Soft({width, top - 0.15, depth}, {0, 0.1, 0}, s.Shade(enamel, 0.9), { topColor = enamel, shine = 0.4 }),
	s.Soft({width + 0.08, 0.05, depth + 0.06}, {0, top - 0.05, 0}, iron),
	s.Pair(function(side) return s.Box({0.1, 0.1, depth - 0.14}, {side * (width / 2 - 0.12), 0, 0}, iron) end),
	s.Times(plates, function(i)
		return { s.Post(0.22, 0.015, {PlateX(i), top, 0.04}, '#2F3035', { sides = 16 }), Door(PlateX(i), i % 2 == 1) }
	end),
	s.Times(3, function(i)
		return s.Plate(0.055, 0.3, {flue + (i % 2) * 0.1 - 0.05, 0.14 + i * 0.1, depth / 2 - 0.26}, c.WoodLight)
	end),
	s.Post(0.085, 1.9, {flue, top, -0.16}, iron),
	s.Post(0.1, 0.05, {flue, 1.5, -0.16}, c.Brass),
	s.At({flue, top, 0.18}, 0, f.Kettle(), 0.8),
	s.Times(columns * 3, function(i)
		local column, row = (i - 1) % columns, (i - 1) // columns
		return s.Box({width / columns - 0.012, 0.19, 0.03},
			{(column + 0.5) * width / columns - width / 2, top + row * 0.2, -depth / 2 + 0.02},
			(column + row) % 2 == 0 and c.White or c.Sky, { shine = 0.6 })
	end),
}

local positions = s.Times(plates, function(i) return 'Plate' .. i end)
local center = {0, top / 2, 0}
Object(name) {
	Object 'Kitchen' {
		position = {width / 2 + 0.15 - plan.size[1] / 2 - 1, 0, depth / 2 + 0.04 - plan.size[2] - 2},
		layer = 'StageObject',
		MeshRenderer { mesh = Shapes { shapes } },
		BoxCollider { center = {0, 0.6, 0}, size = {width, 1.2, depth} },
		NavMeshObstacle { form = 'Box', center = center, size = {width, top, depth} },
		Ways.Use('Cooking', 1 + width / 2),
		CookStoveController { positions = positions },
		s.Times(plates, function(i) return Object(positions[i]) { position = {PlateX(i), top + 0.015, 0.04} } end),
	},
}
