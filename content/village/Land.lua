-- The ground of Dellby. The tall grass is sown on it: when a change here moves tufts, their saved cuts land on others.
local v = Include 'tables/shared/Village'

local function Heights() return {
	Level { box = {-110, -90, 43, -40.5}, height = v.Tops, edge = 1.3, ragged = 0.25 },
	Level { box = {-88, 38, 40, 90}, height = v.Strand, edge = 4, round = 3 },
	-- What shuts the village in: bramble slopes by the farm, wooded banks, a wall of rock.
	Level { box = {47, -90, 130, -51}, height = 6, edge = 10.5, hills = 2 },
	Level { box = {50, 42, 130, 46}, height = 2.2, edge = 5, hills = 1 },
	Level { box = {103, -90, 130, 44}, height = 4.5, edge = 6.5, hills = 2.5 },
	Level { box = {-130, -36, -93, 46}, height = 4.5, edge = 6.5, hills = 2.5 },
	Level { box = {-130, -90, -91, -43}, height = 9.5, edge = 4.5, hills = 2.5 },
	Level { box = {-130, -90, 130, -68.2}, height = 11.6, edge = 1.6, hills = 1.6, ragged = 0.4 },
	Level { box = {-56, -72, -44, -65.6}, height = 11.6, edge = 1.4, round = 2, ragged = 0.3 }, -- the mine's rock
	Level { box = {6, -72, 18, -64.2}, height = 11.8, edge = 1.2, round = 2 },                  -- the waterfall's
	Level { line = {{-84, 0}, {-120, 0}}, width = 4.5, height = v.Dell, edge = 3 },             -- the road out
	Level {
		line = {{-7.7, -29.5, v.Dell}, {-8, -32, 2.6}, {-5, -48, v.Tops}, {-5.3, -49.5, v.Tops}},
		width = 4.2, edge = 1.4, round = 1,
	},
} end

local function Ways() return {
	Open { box = {-86, -40, 96, 36} }, Open { box = {-86, -66, 42, 60} },
	Closed { box = {-90, -41.15, 44, -38.6} },
	Closed { box = {-57.3, -70, -42.7, -63.8}, round = 1.5 },
	Closed { line = {{-7.8, -33.5}, {-5.6, -45}}, width = 7 },
	Open { line = {{-7.5, -28}, {-8, -32}, {-5, -48}, {-5.5, -50}}, width = 3.6 },
} end

local function Waters()
	local function Pond(x, z, radius, ink)
		return Water { circle = {x, z, radius}, height = v.LevelAt(x, z) - 0.4, bank = 0.9, ragged = 0.3, ink = ink }
	end
	return {
		Water {
			box = {-200, 52, 200, 200}, height = 0, bank = 2.2, shelf = 8,
			depth = 1.8, closed = 0.7, ragged = 0.4, raggedSize = 7,
		},
		Water {
			line = {
				{12, -59, 1.2}, {12, -40, 1.2}, {9, -22, 1.2}, {12, 0, 1.2},
				{15, 22, 1.2}, {13.7, 30, 1.2}, {12, 40, 0}, {12, 53, 0},
			},
			width = 5, round = 6, bank = 1.2, flow = 0.5, ragged = 0.25,
		},
		Water { circle = {12, -59, 4}, height = 1.2, bank = 1.2, closed = 1.5 }, -- the Kettle
		Water { line = {{12, -84}, {12, -67}}, width = 3, height = 11.3, bank = 1.5, depth = 0.4, flow = 0.9 },
		Closed { line = {{12, -59}, {12, -40}}, width = 8.2 },
		Pond(28, -14, 6),                     -- the Saucer
		Pond(-71, 18, 5), Pond(-71, 11, 3),   -- the Spoons
		Pond(30, -59, 4, 1),                  -- the Inkwell
		Pond(-76, -59, 4),                    -- the Tarn
		Water { circle = {-20, -59, 2.6}, height = v.Tops - 0.15, bank = 0.5, depth = 0.45, shelf = 0.8 }, -- the hot spring
	}
end

local function Crossings() return {
	Open { box = {7, -1.3, 17, 1.3}, deck = 3 }, Bare { box = {7, -2, 17, 2} },
	Open { box = {5, -52.9, 19, -51.1}, deck = v.Tops }, Bare { box = {5, -53.3, 19, -50.7} },
	Open { box = {-51.1, 48, -48.9, 60}, deck = 1 }, Open { box = {-52.2, 59, -47.8, 62.4}, deck = 1 },
} end

local function Roads()
	local function Road(width, ...) return Path { line = {...}, width = width, round = 4 } end
	return {
		Road(3, {92, 0}, {42, 0}, {30, 2}, {18, 0}, {6, 0}, {-8, -1}, {-20, 1}, {-31, -2}, {-57, -2}, {-70, 0},
			{-86, 0}, {-120, 0}), -- High Street
		Road(2, {-8, -1}, {-7, -24}, {-8, -32}, {-5, -48}, {-6, -52}),  -- Hill Road
		Road(2, {30, -52}, {17, -52}), Road(2, {7, -52}, {-76, -52}),   -- Top Lane
		Road(2, {-7, -24}, {-74, -24}), Road(2, {-61, -24}, {-61, -1}), -- Furlong Lane
		Road(2, {4, 0}, {5, 21}, {-64, 21}),                            -- Low Lane
		Road(2, {-44, 3}, {-44, 21}, {-48, 36}, {-49, 41}),             -- Harbour Way
		Road(2, {30, 2}, {32, 16}, {26, 32}, {20, 41}),                 -- Green Walk
		Road(1.4, {-50, -52}, {-50, -63}), Road(1.2, {-20, -52}, {-20, -55.5}), Road(1.2, {84, 0}, {84, -4.5}),
		Cobbles { box = {-57, -9.6, -31, 3}, round = 2.5 }, Cobbles { box = {-48, -11.4, -40, -8}, round = 1 },
		Sand { box = {-100, 38, 44, 90}, ragged = 1.1 }, Sand { box = {-200, 50.2, 200, 90}, ragged = 0.6 },
		Bare { box = {-80.5, 45, 6.5, 47} }, -- the Boardwalk
	}
end

local function Plots()
	local plots = {
		Soil { box = {-49, -35, -27, -27}, round = 0.6 },          -- the Furlongs' rows
		Bare { box = {-69.2, -7.2, -64.8, -4}, shade = 0.4 },      -- Otto's wagon
		Bare { box = {-80, -5.5, -74, -2.2} },                     -- the bus stop
		Bare { circle = {61, -4, 1.1}, shade = 0.35 },
		Bare { circle = {73, 24.5, 1} },
		Bare { circle = {44.5, 13.5, 1.5} },
		Bare { box = {45, -4, 51, -2} },
		Bare { box = {37, -4, 39, -2} },
		Bare { box = {20.4, -60, 28.4, -52.6} },               -- the Night Office
		Bare { box = {41.3, -40, 42.7, 36}, shade = 0.3 },         -- the farm's hedge
		Bare { circle = {-20, -59, 4} },
		Bare { box = {27.2, 13, 29.6, 19.4} },                 -- where one gets married on the Green
		Path { circle = {-50, -61, 2.6}, ragged = 0.6 },
		Path { circle = {-11, 29, 2.5}, ragged = 0.9 },            -- worn by the paddock's horses
	}
	for _, field in ipairs { {52, 8}, {66, 8}, {52, 19}, {66, 19}, {80, 8}, {80, 19}, {52, 30}, {66, 30}, {80, 30} } do
		plots[#plots + 1] = Bare { box = {field[1] - 5.2, field[2] - 4.2, field[1] + 5.2, field[2] + 4.2} }
	end
	return plots
end

local function Yards()
	local yards = {}
	local function Yard(building, road, shade)
		local x, z, width, depth = building.door[1], building.door[2], building.size[1], building.size[2]
		yards[#yards + 1] = { Bare { box = {x - width / 2, z - depth, x + width / 2, z}, shade = shade },
			Path { line = {{x, z}, {x, road}}, width = 1.2 }, Path { circle = {x, z + 0.5, 1.1}, ragged = 0.2 } }
	end
	for _, building in ipairs(v.Buildings) do Yard(building, building.road, 0.6) end
	Yard(v.House[1], v.House.road, 0.6)
	Yard(v.House[3], v.House.road, 0)
	Yard(v.Barn[3], v.Barn.road, 0)
	yards[#yards + 1] = Path { circle = {78.6, -2.6, 1.7}, ragged = 0.3 } -- trodden bare around the grazing bell
	return yards
end

Land {
	box = {-108, -84, 120, 72}, height = v.Dell, Heights(), Ways(), Waters(), Crossings(), Roads(), Plots(), Yards(),
}
