-- What houses are made of. Every function gives shapes for a mesh.
local c = Include 'style/Palette'
local Chance = Include 'models/parts/Chance'
local Building = {}

-- Two slopes of shingles that meet in a ridge along z; stands on the walls' upper edge.
function Building.Roof(roof)
	local width, depth, rise = roof.width, roof.depth, roof.rise
	local over, rows, chance = roof.over or 0.35, roof.rows or 6, Chance(roof.seed or 1)
	local angle = math.deg(math.atan(rise, width / 2))
	local length = (width / 2 + over) / math.cos(math.rad(angle))
	local shapes = {
		Extrude {
			points = {{-width / 2, 0}, {width / 2, 0}, {0, rise}},
			depth = depth - 0.04, color = roof.gable or c.Plaster,
		},
		Box {
			size = {0.24, 0.2, depth + over * 2 + 0.1}, round = 0.09, at = {0, rise + 0.13, 0}, color = roof.dark,
			stray = 0.02,
		},
	}
	for side = -1, 1, 2 do
		local slope = {}
		for row = 1, rows do
			local along = length * (row - 0.5) / rows
			slope[row] = Box {
				size = {length / rows * 1.3, 0.12, depth + over * 2 + chance(-0.04, 0.04)}, round = 0.045, fineness = 0.5,
				at = {along, 0.07, 0}, turn = {0, 0, 5}, stray = 0.025, strayScale = 0.45, seed = row + side * 20,
				color = row % 2 == 0 and roof.color or roof.dark, topColor = roof.color,
			}
		end
		-- The beam below the edge of the gable.
		for front = -1, 1, 2 do
			slope[#slope + 1] = Box { size = {length, 0.16, 0.1}, at = {length / 2, -0.07, front * (depth / 2 + over - 0.08)},
				color = roof.beam or c.Timber }
		end
		shapes[#shapes + 1] = Group {
			at = {0, rise + 0.02, 0}, turn = {0, side < 0 and 180 or 0, 0},
			Group { turn = {0, 0, -angle}, slope },
		}
	end
	return shapes
end

-- Looks towards -z; its middle is the origin.
function Building.Window(window)
	local w, h = window.width or 0.75, window.height or 0.8
	local shapes = {
		Box { size = {w + 0.16, h + 0.16, 0.1}, color = c.WindowFrame },
		Box {
			size = {w, h, 0.05}, at = {0, 0, -0.04}, round = 0.01, color = c.Window, topColor = '#FFF1CC', glow = 0.18,
			shine = 0.5,
		},
		Box { size = {0.05, h, 0.05}, at = {0, 0, -0.065}, round = 0.015, color = c.WindowFrame },
		Box { size = {w, 0.05, 0.05}, at = {0, h * 0.08, -0.065}, round = 0.015, color = c.WindowFrame },
	}
	if window.shutters then
		for side = -1, 1, 2 do
			shapes[#shapes + 1] = Group { at = {side * (w / 2 + 0.3), 0, -0.03},
				Box { size = {0.36, h + 0.12, 0.06}, color = window.shutters },
				Box { size = {0.24, h * 0.38, 0.03}, at = {0, h * 0.26, -0.03}, round = 0.01, color = window.shuttersDark },
				Box { size = {0.24, h * 0.38, 0.03}, at = {0, -h * 0.24, -0.03}, round = 0.01, color = window.shuttersDark },
			}
		end
	end
	if window.flowers then
		local chance = Chance(window.seed or 3)
		local box = { at = {0, -h / 2 - 0.16, -0.16}, Box { size = {w + 0.2, 0.2, 0.24}, color = c.Wood } }
		for i = 0, 6 do
			local x = (i / 6 - 0.5) * (w + 0.02)
			box[#box + 1] = Sphere {
				radius = chance(0.08, 0.11), detail = 2, at = {x, 0.13, chance(-0.04, 0.04)}, color = c.LeafDark,
				topColor = c.Leaf,
			}
			box[#box + 1] = Sphere {
				radius = 0.055, detail = 2,
				at = {x + chance(-0.03, 0.03), chance(0.2, 0.26), chance(-0.1, 0)},
				color = window.flowers[i % #window.flowers + 1],
			}
		end
		shapes[#shapes + 1] = Group(box)
	end
	return shapes
end

-- Looks towards -z; its lower edge is the origin. For an object of its own, which turns about its hinge.
function Building.Door(door)
	local w, h = door.width or 0.95, door.height or 1.75
	local leaf = {
		Extrude {
			points = {{0, 0}, {w, 0}, {w, h * 0.82}, {w * 0.8, h * 0.96}, {w / 2, h}, {w * 0.2, h * 0.96}, {0, h * 0.82}},
			depth = 0.1, color = door.color, topColor = door.light,
		},
	}
	for plank = 1, 3 do
		leaf[#leaf + 1] = Box {
			size = {0.02, h * 0.84, 0.02}, round = 0, at = {w * plank / 4, h * 0.44, -0.05}, color = door.dark,
		}
	end
	for _, y in ipairs {0.3, h * 0.72} do
		leaf[#leaf + 1] = Box { size = {w * 0.72, 0.07, 0.04}, at = {w * 0.36, y, -0.06}, round = 0.015, color = c.Iron }
	end
	leaf[#leaf + 1] = Sphere { radius = 0.05, detail = 4, at = {w * 0.86, h * 0.46, -0.1}, color = c.Brass, shine = 0.8 }
	return leaf
end

-- Rough stones in a row along x, for foundations and rims.
function Building.Stones(row)
	local chance, shapes, x = Chance(row.seed or 5), {}, -row.length / 2
	while x < row.length / 2 - 0.1 do
		local w = math.min(chance(0.35, 0.6), row.length / 2 - x)
		shapes[#shapes + 1] = Box {
			size = {w - 0.02, row.height * chance(0.88, 1.05), row.depth * chance(0.9, 1.1)},
			round = 0.07, at = {x + w / 2, row.height / 2, 0}, stray = 0.02, seed = #shapes,
			color = chance(0, 1) < 0.5 and c.Stone or c.StoneWarm,
		}
		x = x + w
	end
	return shapes
end

return Building
