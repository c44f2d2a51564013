-- The Strand: the boardwalk, striped huts, net poles, and the jetty with its lamp that is too bright.
local land = Include 'village/Kit'
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local b = Include 'models/buildings/Kit'
local Shore = Include 'models/scenery/Shore'
local Street = Include 'models/scenery/Street'

local function Jetty()
	local function Pile(x, z) return s.Post(0.13, 3.2, {x, -2.8, z}, '#5F5140', { topColor = '#B99A74' }) end
	return Object 'Jetty' {
		position = {-50, 1, 50}, layer = 'Stage', MeshCollider {},
		MeshRenderer { mesh = Shapes {
			outdoors = true, floats = true,
			Group {
				at = {0, -0.21, -1.1}, turn = {-10.8, 0, 0},
				s.At({0, 0, 0}, 90, Shore.Decking(2.3, 2.3, 2)),
				s.Block({2.3, 0.3, 2.3}, {0, -0.3, 0}),
			},
			s.At({0, 0, 4.5}, 90, Shore.Decking(9, 2.4, 3)),
			s.Block({2.4, 0.3, 9.2}, {0, -0.3, 4.6}),
			s.At({0, 0, 10.8}, 90, Shore.Decking(3.6, 4.7, 4)),
			s.Block({4.7, 0.3, 3.6}, {0, -0.3, 10.8}),
			s.Pair(function(side)
				return {
					s.Times(4, function(i) return Pile(side * 1.25, i * 2.3 - 1.3) end),
					Pile(side * 2.35, 9.1),
					Pile(side * 2.35, 12.5),
					s.Box({0.14, 0.2, 12}, {side * 1, -0.27, 6}, '#7A6650', { fineness = 4 }),
				}
			end),
			s.At({1.7, 0, 9.6}, 20, Shore.Creel()),
			s.At({2.35, 0.4, 12.5}, 30, Shore.Gull()),
			s.At({-1.25, 0.4, 5.6}, -70, Shore.Gull()),
			s.Post(0.07, 2.2, {-1, 0, 11}, '#45464C', { top = 0.045, solid = true }),
			s.At({-1, 2.2, 11}, 0, Street.Lantern(), 1.9),
		} },
		land.Sounds('Wood', {0, -0.2, 5.4}, {4.7, 0.44, 14.6}),
		b.Sometimes('JettyLamp_Star', s.Ball(0.17, {-1, 2.46, 11}, c.White, { glow = 1 }),
			Street.Glow({-1, 0.03, 10.8}, 2.3)),
		b.Sometimes('JettyLamp_Plain', s.Ball(0.1, {-1, 2.46, 11}, c.Amber, { glow = 0.8 }),
			Street.Glow({-1, 0.03, 10.8}, 1.3)),
	}
end

local function Afloat(name, x, z, yaw)
	return Copy('Assets/models/scenery/' .. name .. '.lua') { position = {x, -0.18, z}, rotation = {0, yaw, 0} }
end

return {
	land.House 'FishermanRoom', Jetty(),
	land.Line('Boardwalk', {{6, 46}, {-80, 46}}),
	land.Sounds('Wood', {-37, 0.55, 46}, {86, 0.2, 1.9}),
	land.Line('Boardwalk_2', {{-49.2, 41}, {-49.9, 45}}),
	Afloat('Boat_2', -46.4, 56.5, 80),
	Afloat('Boat_4', -54, 55.5, 100),
	Afloat('Boat_3', -60, 59, 20),
	Afloat('Buoy', -52, 72, 0),
	land.Put('Boat', -56.5, 48.6, 25),
	land.Lantern('Ft_Area_001_02', -31.8, 44.2),
	land.Several('NetPoles', { {-45.6, 42.4, 10}, {-55, 42.6, -8}, {-33.4, 41.4} }),
	land.Several('Creel', { {-52.4, 44.2, 20}, {-53.2, 43.9, 70}, {-44, 48.2} }),
	land.Put('Barrel', -47.4, 44.2),
	land.Put('Crate', -57.6, 44.2, 10),
	land.Several('Bollard', { {-51.8, 47.8}, {-48.2, 47.8}, {-80.6, 45}, {6.6, 45} }),
	land.Put('LampPost', -26.6, 44.4),
	land.Put('LampPost', -60.5, 44.4),
	land.Put('Signpost', -47.6, 40),
	land.Put('Hut_1', -23.6, 42.6),
	land.Put('Hut_2', -20.9, 42.4),
	land.Put('Hut_3', -18.2, 42.6),
	land.Put('Stall_3', -14, 42.2),
	land.Put('Hut_4', -9.6, 42.5),
	land.Put('Parasol_2', -25.5, 48.2),
	land.Put('Parasol_3', -6, 48.2),
	land.Put('Deckchair', -14.6, 48.4, 10),
	land.Put('Sandcastle', -11.5, 48.6),
	land.Put('Bench_3', -1.5, 44.2),
	land.Put('Bench_3', -72, 44.2),
	land.Several('Driftwood', { {-35, 49, 20}, {-66, 48.6, 160}, {2, 48.6, 70}, {24, 48, 10}, {35, 45, 120} }),
	land.Several('Gull', { {-30, 49.4, 40}, {-75, 48.4, 300}, {19, 48.6, 200} }),
	land.Several('Boulder', { {-85.5, 49.5, 0, 1.6}, {-84.6, 45.5, 90}, {40.5, 48.5, 40, 1.5}, {30, 42, 200} }),
	land.Put('Boat_1', 28, 46, -30),
	land.Put('NetPoles', 23.4, 42, -15),
	land.Put('Creel', 21.6, 43.4, 30),
	land.Put('Bollard', 16.6, 42),
}
