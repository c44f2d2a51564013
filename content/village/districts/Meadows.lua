-- The Meadows: no roofs, round trees, the Saucer, and the Green in its ring of cherries.
local land = Include 'village/Kit'
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local Plants = Include 'models/scenery/Plants'
local Stones = Include 'models/scenery/Stones'
local Street = Include 'models/scenery/Street'

local function Hump(x) return 0.75 * (1 - (x / 4.9) ^ 2) end

local function HumpBridge()
	local function Across(Make) return s.Times(14, function(i)
		local x = (i - 7.5) * 0.7
		return Group { at = {x, Hump(x), 0}, turn = {0, 0, math.deg(math.atan(-1.5 * x / 4.9 ^ 2))}, Make(i) }
	end) end
	local face = {{-4.9, -1.6}, {-2.5, -1.6}}
	for i = 1, 9 do face[#face + 1] = {-2.5 * math.cos(i * math.pi / 10), -1.2 + 1.5 * math.sin(i * math.pi / 10)} end
	for _, point in ipairs { {2.5, -1.6}, {4.9, -1.6} } do face[#face + 1] = point end
	for i = 7, -7, -1 do face[#face + 1] = {i * 0.7, Hump(i * 0.7) - 0.08} end
	return Object 'HumpBridge' {
		position = {12, 2, 0}, layer = 'Stage', MeshCollider {},
		MeshRenderer { mesh = Shapes {
			outdoors = true, floats = true, s.Cut(face, 3.4, {0, 0, 0}, '#8A8378', { topColor = c.StoneWarm }),
			s.Times(11, function(i)
				return Group {
					at = {
						-2.62 * math.cos((i - 0.5) * math.pi / 11),
						-1.25 + 1.62 * math.sin((i - 0.5) * math.pi / 11),
						0,
					},
					turn = {0, 0, 70 - (i - 0.5) * 12.7},
					s.Box({0.55, 0.36, 3.5}, {0, -0.14, 0}, s.Nth({c.Stone, c.PlasterWarm}, i), { fineness = 4 }),
				}
			end),
			Across(function(i)
				return {
					s.Block({0.76, 0.2, 3.2}, {0, -0.2, 0}),
					s.Times(6, function(k)
						return s.Soft({0.68, 0.1, 0.46}, {0, -0.1, k * 0.48 - 1.68},
							s.Nth({c.Stone, c.StoneWarm, '#C9B79C', '#B3ABA2'}, i * 3 + k * k))
					end),
					s.Pair(function(side)
						return {
							s.At({0, -0.08, side * 1.6}, 0, Stones.Courses(0.72, 0.46, 0.32, i)),
							s.Soft({0.74, 0.11, 0.42}, {0, 0.37, side * 1.6}, c.StoneWarm),
						}
					end),
				}
			end),
			s.Pair(function(x)
				return s.Pair(function(z)
					return {
						s.Soft({0.5, 0.85, 0.5}, {x * 5, -0.1, z * 1.65}, c.Stone,
							{ topColor = c.StoneWarm, solid = true }),
						z < 0 and s.At({x * 5, 0.75, z * 1.65}, 0, Street.Lantern(), 1.4) or {},
					}
				end)
			end),
		} },
		land.Sounds('Stone', {0, 0.1, 0}, {9.8, 0.2, 3}),
		Street.Glow({-5, 0.05, -1}, 2.2),
		Street.Glow({5, 0.05, -1}, 2.2),
	}
end

-- The ring leaves the way through it open, and is thin in the south.
local ring = {}
for i, place in ipairs {
	{23, 11}, {26.4, 8.6}, {35.5, 9}, {38.4, 12}, {39, 16.5}, {37.5, 21}, {21.6, 15.5}, {22.5, 20.5},
} do
	ring[i] = land.Put('Cherry_' .. i % 2 + 1, place[1], place[2], i * 70, 0.95 + i % 3 * 0.08)
end

local lilies = {}
for i, place in ipairs { {26, -10.5}, {30.5, -11}, {24.5, -14}, {28.5, -13.5}, {31.5, -15.5}, {26.5, -17} } do
	lilies[i] = Copy('Assets/models/scenery/Lilies_' .. i % 2 + 1 .. '.lua') {
		position = {place[1], 1.6, place[2]}, rotation = {0, i * 80, 0},
	}
end

return {
	HumpBridge(), ring, lilies,
	land.Put('HonestyStall', 38, -3),
	land.Put('Signpost', 27.5, -1.2),
	land.Put('LampPost', 35.5, -1.6),
	land.Put('Milestone', 21, -2.1),
	land.Several('Bench', { {24.5, -4.6}, {26, 12, 35}, {35.6, 12.2, -35} }),
	land.Put('Log', 35.5, -9, 30),
	land.Put('Boulder', 20, -9),
	land.Put('Boulder_2', 35, -19),
	land.Put('Hive', 40, 26),
	land.Several('Oak', { {20, -19, 0, 1.1}, {39, -13, 120}, {22, -31, 200, 1.2}, {38.5, -35.5, 20} }),
	land.Several('Oak_2', { {26, -24, 60}, {39.5, -22, 180, 1.1}, {32.5, -5.6, 0, 0.95}, {32.5, 34.5} }),
	land.Several('Cherry', { {18.6, -5.2, 40}, {28, -34, 100, 1.1}, {20.5, 27.5} }),
	land.Several('Roses_2', { {40.2, -4}, {22.6, -3.6}, {40.4, 4.2}, {29, 30} }),
	land.Several('Bush', { {30, -2.2}, {19, 4.6}, {40, -28}, {17.5, -26}, {34, 24.5} }),
	land.Put('Stump', 21.5, 5.5),
	land.Put('BirdTable', 36.5, 4.6),
	land.Put('Cairn', 23.5, 33),
}
