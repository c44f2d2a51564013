-- The Tops: pines, the pit wheel, the steam of the hot spring, and the Pinewood behind its gate.
local land = Include 'village/Kit'
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local Stones = Include 'models/scenery/Stones'
local Street = Include 'models/scenery/Street'
local Yard = Include 'models/scenery/Yard'

local function MineMouth()
	return land.Built('Mine_01', land.On(-50, -63.2), {
		s.Box({2.2, 2.2, 1.6}, {0, 0, -0.85}, '#17131A', { solid = true }),
		s.Soft({3.1, 0.34, 0.5}, {0, 2.15, 0}, c.WoodDark, { topColor = c.Wood, stray = 0.02 }),
		s.Pair(function(side)
			return {
				s.Soft({0.32, 2.2, 0.4}, {side * 1.15, 0, 0}, c.WoodDark,
					{ topColor = c.Wood, turn = {0, 0, side * 3}, solid = true }),
				s.At({side * 1.15, 1.45, 0.35}, 0, Street.Lantern(), 1.2),
				s.Box({0.7, 0.16, 0.2}, {side * 0.82, 1.85, 0.1}, c.Wood, { turn = {0, 0, -side * 42} }),
				s.At({side * 2.45, 0, -0.9}, -side * 12, Stones.Crag(side + 2)),
				s.Block({2.2, 2, 1.6}, {side * 2.4, 0, -0.6}),
			}
		end),
		s.Soft({3.2, 2.2, 1.8}, {0, 2.45, -0.9}, '#77736F',
			{ topColor = c.Stone, round = 0.25, stray = 0.12, strayScale = 0.8 }),
		s.At({0, 0, 0.6}, 90, Street.Track()),
	}, { MeshCollider {}, Street.Glow({0, 0.05, 1}, 2.6) })
end

local function PitWheel()
	return land.Built('PitWheel', land.On(-44.6, -62), {
		s.Block({2.4, 2, 1.2}, {0, 0, 0}),
		s.Rod({{1.05, 2.6, 0}, {1.05, 0, 0}}, 0.02, c.Sand),
		s.Pair(function(x)
			return s.Pair(function(z) return s.Rod({{x * 1.1, 0, z * 0.5}, {0, 2.7, z * 0.22}}, 0.08, c.WoodDark) end)
		end),
		s.Box({1.6, 0.12, 0.95}, {0, 0.9, 0}, c.Wood),
	}, {
		MeshCollider {},
		Object 'Wheel' {
			position = {0, 2.6, 0}, Windmill {},
			MeshRenderer { mesh = Shapes { floats = true, s.At({0, 0, 0}, 0, Yard.Wheel(0.55), 1.9) } },
		},
	})
end

local function HotSpring()
	return land.Built('HotSpring', {-20, 7, -59}, {
		s.Times(20, function(i)
			return (i < 19 and i > 1) and s.At({0, 0, 0}, i * 18, s.Ball({1.05, 0.45 + i % 3 * 0.14, 0.75},
				{0, 0.03, 2.95}, '#77736F', { topColor = c.Stone, stray = 0.06, seed = i }))
				or {}
		end),
		s.Times(2, function(i) return s.Soft({1.6, 0.14, 0.55}, {0, 0.08 - i * 0.15, 3.5 - i * 0.45}, c.StoneWarm) end),
		s.Rod({{1.6, 0.2, -3.2}, {1.6, 0.9, -3.1}, {1.4, 0.95, -2.2}}, 0.07, c.Rust, { shine = 0.6 }),
		s.At({-1.7, 0, 3.6}, 0, Yard.Bucket()),
	}, Object 'Steam' { ParticleSystem {
		rate = 9, life = {3, 5}, speed = 0.4, size = {0.8, 1.4}, angle = 10, radius = 2,
		drift = {-0.1, 0, 0}, color = '#FFFFFF74', endColor = '#FFFFFF00', sizeOverLife = {{0, 0.3}, {1, 2}},
		material = 'Assets/materials/Puff.lua',
	} })
end

local function PinewoodGate()
	return land.Built('Fence_ForestArea', land.On(-62, -52), {
		s.Times(4, function(i) return s.Box({0.07, 0.13, 2.6}, {0, i * 0.27 - 0.05, 0}, c.Bark) end),
		s.Pair(function(side)
			return s.Box({0.08, 0.12, 2.7}, {0.03, 0.6, 0}, c.BarkPale, { turn = {side * 19, 0, 0} })
		end),
	}, land.Barring('Pinewood_Gate', {0.4, 2, 2.8}))
end

return {
	land.House 'MineManagerRoom',
	MineMouth(), PitWheel(),
	land.Put('MineCart', -46.6, -58.6),
	land.Line('Track', {{-47.6, -58.6}, {-41.6, -58.6}}),
	land.Several('Crate', { {-53.4, -61.4, 20}, {-41, -55.6} }),
	land.Put('Barrel', -54.2, -62.4),
	HotSpring(),
	land.Line('Screen', {{-24.4, -57}, {-24, -61}, {-21.6, -63.2}, {-18.4, -63.2}, {-16, -61}, {-15.6, -57}}),
	land.Put('Easel', -20, -55.2, 0, 1, Placement { id = 'HotSpring_Shut' }),
	land.Put('Washing_6', -28.5, -56.4),
	land.Put('Bench_2', -23.4, -54.4),
	land.Lantern('Ft_Area_001_03', -9.6, -53.8),
	land.Put('Signpost', -3.6, -53.8),
	land.Several('LampPost', { {-16.6, -53.8}, {-31, -53.8}, {-47.6, -53.8}, {-58.5, -53.8}, {3.6, -53.8} }),
	land.Line('Fence', {{-12, -41}, {-61.6, -41}}),
	land.Line('Fence', {{7.4, -41}, {-1.4, -41}}),
	land.Several('Cairn', { {-1.4, -49.4}, {-26, -49.4}, {-54, -49.6} }),
	land.Put('Log', -37, -48.6, 8),
	land.Put('Stump', -12, -49),
	land.Several('Pine', {
		{-12.5, -57.5}, {-9, -62.5, 50, 1.25}, {-13.5, -64.4, 100, 1.1},
		{-40.6, -64, 0, 1.2}, {4.6, -57, 30, 0.9}, {-34, -64.4},
	}),
	land.Several('Pine_2', { {-5.6, -57.2, 0, 0.85}, {-59.8, -64.4, 60, 1.2}, {5.6, -64.6} }),
	land.Several('Boulder_2', { {-32, -45}, {3, -45.5, 70}, {-55, -56} }),

	PinewoodGate(), land.Line('Fence', {{-62, -40.8}, {-62, -50.7}}), land.Line('Fence', {{-62, -53.3}, {-62, -66.4}}),
	land.Several('Pine',
		{ {-71.5, -64, 0, 1.3}, {-78.5, -65, 70, 1.2}, {-84.5, -53, 140, 1.2}, {-64, -64.6}, {-71, -55.2, 200, 0.8} }),
	land.Several('Pine_2', { {-83, -44.5, 0, 1.1}, {-73, -43.4, 0, 0.8}, {-65, -43.6, 30, 0.75} }),
	land.Put('Log', -69, -48.6, -20),
	land.Several('Stump', { {-79, -50}, {-65.4, -54.4} }),
	land.Put('Boulder', -81, -55.4),
}
