-- Makes the scene of a room of the village's plan. The middle of its doorway is the origin; it reaches back along
-- -z, and the near wall is left off.
--
--	Room('GeneralShop', { floor = 'planks', floorColor = c.Wood, wall = c.Plaster, wainscot = c.Door,
--		windows = {-2, 2}, doors = {3.5},    -- where along x they are in the far wall
--		eastWindows = {-4},                  -- and where along z in the wall on the right
--		lamps = { {0, -3} }, objects = {…}, way = Ways.Out,
--		music = 'BGM_002',                   -- without one, the tune of home plays
--		shapes…
--	})
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local Chance = Include 'models/parts/Chance'
local b = Include 'models/buildings/Kit'
local Ways = Include 'land/Ways'
local Additions = Include 'village/Additions'
local v = Include 'tables/shared/Village'

local height = 2.7
local floors, sounds = {}, { planks = 'Wood', tiles = 'Stone', flags = 'Stone', straw = 'Soil' }

function floors.planks(width, depth, color)
	local chance, rows = Chance(3), depth // 0.33
	return s.Times(rows, function(row)
		local planks, x = {}, -width / 2
		while x < width / 2 do
			local length = math.min(chance(1.2, 2.6), width / 2 - x)
			planks[#planks + 1] = s.Box({math.max(0.02, length - 0.015), 0.04, depth / rows - 0.015},
				{x + length / 2, -0.04, (0.5 - row) * depth / rows}, s.Shade(color, chance(0.9, 1.06)),
				{ fineness = 0.5 })
			x = x + length + 0.001
		end
		return planks
	end)
end

local function Squares(size, Color)
	return function(width, depth, color)
		local chance, columns, rows = Chance(5), width // size, depth // size
		return s.Times(rows, function(row) return s.Times(columns, function(i)
			return s.Box({width / columns - 0.025, 0.04, depth / rows - 0.025},
				{(i - 0.5) * width / columns - width / 2, -0.04, (0.5 - row) * depth / rows},
				Color(color, i + row, chance), { fineness = 0.5 })
		end) end)
	end
end
floors.tiles = Squares(0.62, function(color, number) return number % 2 == 0 and color or c.Plaster end)
floors.flags = Squares(0.8, function(color, _, chance) return s.Shade(color, chance(0.86, 1.08)) end)

function floors.straw(width, depth, color)
	local chance = Chance(7)
	return {
		s.Box({width, 0.04, depth}, {0, -0.04, -depth / 2}, color, { fineness = 0.5 }),
		s.Times(width * depth * 5 // 1, function(i)
			return Blade {
				length = chance(0.2, 0.4), width = 0.03, bend = 0, segments = 1,
				at = {chance(-0.46, 0.46) * width, chance(0.005, 0.02), -chance(0.05, 0.95) * depth},
				turn = {90, i * 137, 0},
				color = s.Nth({c.RoofStraw, '#EED283', c.Wheat}, i),
			}
		end),
	}
end

-- A wall in the plane z 0 that faces +z.
local function Wall(length, room)
	local trim, panels = room.trim or c.Timber, length // 0.4
	return {
		s.Box({length, height, 0.25}, {0, 0, -0.125}, s.Shade(room.wall, 0.92),
			{ topColor = room.wall, fineness = 0.5, solid = true }),
		s.Times(panels, function(i)
			return s.Box({length / panels - 0.02, 0.85, 0.05}, {(i - 0.5) * length / panels - length / 2, 0, 0},
				s.Shade(room.wainscot, 0.94 + i % 2 * 0.06))
		end),
		s.Box({length, 0.07, 0.12}, {0, 0.85, 0}, trim),
		s.Box({length + 0.25, 0.18, 0.36}, {0, height - 0.05, -0.11}, trim),
		s.Pair(function(side) return s.Box({0.22, height, 0.22}, {side * length / 2, 0, 0}, trim) end),
	}
end

local function Window(x, curtain)
	return Group {
		at = {x, 1.15, 0.03},
		s.Box({1.15, 1.1, 0.08}, {0, 0, 0}, c.WindowFrame),
		s.Box({0.95, 0.92, 0.1}, {0, 0.09, 0}, '#000000',
			{ topColor = '#FFFFFF', material = 'Assets/materials/Outside.lua' }),
		s.Box({0.04, 0.92, 0.12}, {0, 0.09, 0}, c.WindowFrame),
		s.Box({0.95, 0.04, 0.12}, {0, 0.6, 0}, c.WindowFrame),
		s.Box({1.3, 0.05, 0.24}, {0, -0.03, 0.06}, c.WindowFrame),
		s.Rod({{-0.8, 1.17, 0.13}, {0.8, 1.17, 0.13}}, 0.018, c.WoodDark),
		s.Pair(function(side)
			return s.Times(3, function(i)
				return s.Post(0.045, 1.1, {side * (0.38 + i * 0.1), 0.06, 0.13},
					s.Shade(curtain, 0.86 + i % 2 * 0.14), { top = 0.06 })
			end)
		end),
	}
end

-- The daylight that falls in through the windows, and lies on the floor below them.
local function Daylight(width, depth, room)
	local function Through(x, z, yaw)
		return Object 'Window' { position = {x, 1.3, z}, rotation = {0, yaw, 0},
			Object 'Daylight' { position = {0, 0.9, -0.2},
				Light { kind = 'Spot', color = '#FFF0CC', range = 6, spotAngle = 64 },
				WindwSpotLightControl {
					dayIntensity = { morning = 8, evening = 4, night = 0 },
					weatherIntensity = { rain = 1, storm = 0, snow = 2, snowStorm = 0 },
				},
			},
		}
	end
	return {
		s.Times(#(room.windows or {}), function(i) return Through(room.windows[i], -depth, 0) end),
		s.Times(#(room.eastWindows or {}), function(i) return Through(-width / 2, room.eastWindows[i], 90) end),
	}
end

local function Shell(width, depth, room)
	return {
		Group { at = {0, 0, 0}, floors[room.floor](width, depth, room.floorColor) },
		s.Box({width + 0.5, 0.3, depth + 0.5}, {0, -0.345, -depth / 2}, '#4A3528', { fineness = 4 }),
		s.At({0, 0, -depth}, 0, {
			Wall(width, room),
			s.Times(#(room.windows or {}), function(i)
				return Window(room.windows[i], room.curtain or c.ClothCream)
			end),
			s.Times(#(room.doors or {}), function(i)
				return s.At({room.doors[i], 0, 0}, 0, {
					s.Box({1.24, 2.05, 0.14}, {0, 0, 0}, room.trim or c.Timber), s.At({0, 0, 0.08}, 0, b.Leaf(c.Wood)),
				})
			end),
		}),
		s.Times(#(room.eastWindows or {}), function(i)
			return s.At({-width / 2, 0, room.eastWindows[i]}, 90, Window(0, room.curtain or c.ClothCream))
		end),
		s.Pair(function(side)
			return {
				s.At({side * width / 2, 0, -depth / 2}, -side * 90, Wall(depth, room)),
				s.Box({width / 2 - 0.45, 0.22, 0.25}, {side * (width / 4 + 0.475), 0, 0.125}, room.trim or c.Timber),
			}
		end),
		s.Block({width, 0.6, 0.5}, {0, 0, 0.35}),
		s.Box({1.4, 0.1, 0.8}, {0, -0.1, 0.4}, c.StoneWarm),
		s.Box({1.3, 0.025, 0.7}, {0, 0, -0.42}, c.RoofStraw),
		s.Box({1.1, 0.03, 0.5}, {0, 0, -0.42}, '#B98A4B'),
	}
end

-- The warm dark in which a room stands, wherever the camera looks.
local surroundings = Object 'Surroundings' {
	layer = 'StageObject',
	MeshRenderer { castsShadow = false, mesh = Shapes { floats = true, Lathe {
		points = { {34, 24}, {34, 4}, {28, -0.7}, {12, -0.72}, {0, -0.72} }, sides = 24,
		color = '#4B372D', topColor = '#2A1F21', material = 'Assets/materials/Unlit.lua',
	} } },
}

-- What holds the camera back, so that it shows the room rather than what lies beside it. Overhead_Room in the table
-- CameraSetting has its distances, SIDE and FRONT.
local SIDE, FRONT, THICK = 4.5, 2.4, 3
local function CameraWalls(width)
	local beside = math.max(0, width / 2 - 4) + SIDE + THICK / 2
	local function Wall(x, z, size) return BoxCollider { center = {x, 1.5, z}, size = size } end
	return Object 'CameraWalls' {
		layer = 'CameraCollision',
		Wall(-beside, -8, {THICK, 6, 40}), Wall(beside, -8, {THICK, 6, 40}),
		Wall(0, FRONT - 2.1 + THICK / 2, {width + 4, 6, THICK}),
	}
end

return function(key, room)
	local plan = v[key]
	local width, depth = plan.size[1] + 2, plan.size[2] + 2
	local function Floor(layer, tag)
		return Object 'Floor' {
			layer = layer, tag = tag,
			BoxCollider { center = {0, -0.25, -depth / 2}, size = {width + 1, 0.5, depth + 1} },
		}
	end
	return Object(key) {
		position = v.RoomOrigin, PartMapRoot { partMap = key },
		Object 'Music' { BGMStarter { soundId = room.music or 'BGM_001' } },
		Floor('Stage'), Floor('SoundCollision', sounds[room.floor]), Daylight(width, depth, room),
		surroundings, CameraWalls(width),
		Object 'Room' {
			layer = 'StageObject', MeshCollider {},
			MeshRenderer { mesh = Shapes { floats = true, Shell(width, depth, room), table.unpack(room) } },
		},
		Object 'Door' { rotation = {0, 180, 0}, Ways.Doorway(plan.outside, room.way or Ways.Out, true) },
		Object(plan.inside) { position = {0, 0, -v.Doorstep}, rotation = {0, 180, 0} },
		s.Times(#room.lamps, function(i)
			return Object 'Lamp' {
				position = {room.lamps[i][1], 1.9, room.lamps[i][2]},
				Light { color = '#FFC27A', intensity = 0.55, range = 6 },
			}
		end),
		room.objects or {}, Additions(key),
	}
end
