-- What effects are made of. Each takes changes to what it does by itself.
local c = Include 'style/Palette'
local looks = {}

local function Look(usual)
	return function(changes)
		local system = {}
		for name, value in pairs(usual) do system[name] = value end
		for name, value in pairs(changes or {}) do system[name] = value end
		return ParticleSystem(system)
	end
end

local function Clear(color) return color:sub(1, 7) .. '00' end
looks.Clear = Clear

-- Over in a moment, unless it loops.
local function Once(usual)
	usual.loop, usual.rate, usual.duration = false, 0, 0.5
	return usual
end

-- Swells and thins out.
looks.Dust = Look(Once {
	bursts = {{ count = 7 }}, life = {0.5, 0.9}, speed = {0.3, 0.7}, size = {0.12, 0.2}, angle = 75, radius = 0.12,
	gravity = -0.03, color = '#E9D9BCD0', endColor = '#F4EAD600', sizeOverLife = {{0, 0.5}, {0.3, 1.1}, {1, 1.6}},
	material = 'Assets/materials/Puff.lua',
})

-- Fly up and fall.
looks.Crumbs = Look(Once {
	bursts = {{ count = 14 }}, life = {0.35, 0.6}, speed = {1.6, 2.6}, size = {0.04, 0.085}, angle = 38, radius = 0.16,
	rotation = {0, 360}, spin = {-300, 300}, gravity = 0.8, color = c.Soil, endColor = c.SoilDark,
	opacityOverLife = {{0, 1}, {0.8, 1}, {1, 0}}, material = 'Assets/materials/Chip.lua',
})
looks.Drops = Look(Once {
	bursts = {{ count = 16 }}, life = {0.35, 0.55}, speed = {1.3, 2.3}, size = {0.03, 0.06}, angle = 32, radius = 0.1,
	gravity = 0.8, stretch = 0.25, color = '#D8F2F4E0', endColor = c.Water, opacityOverLife = {{0, 1}, {0.7, 1}, {1, 0}},
	material = 'Assets/materials/Drop.lua',
})

-- Sail down, turning.
looks.Leaves = Look(Once {
	bursts = {{ count = 9 }}, life = {0.9, 1.5}, speed = {0.9, 1.7}, size = {0.1, 0.16}, angle = 45, radius = 0.25,
	rotation = {0, 360}, spin = {-220, 220}, gravity = 0.16, turbulence = 0.5, color = c.LeafDark, endColor = c.Leaf,
	opacityOverLife = {{0, 1}, {0.8, 1}, {1, 0}}, material = 'Assets/materials/Leaf.lua',
})

-- Light up one after another.
looks.Sparkles = Look(Once {
	duration = 0.6,
	bursts = {{ count = 4 }, { time = 0.12, count = 4 }, { time = 0.24, count = 3 }},
	life = {0.4, 0.7}, speed = {0.1, 0.5}, size = {0.08, 0.17}, shape = 'Sphere', radius = 0.35, spin = {-40, 40},
	gravity = -0.03, color = '#FFF6CF', endColor = c.Gold, sizeOverLife = {{0, 0}, {0.3, 1, 0, 0}, {1, 0}},
	material = 'Assets/materials/Sparkle.lua',
})

return looks
