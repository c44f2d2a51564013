-- The Furlongs: thatch, ricks, perfect rows behind a long wall, and Maud's walled orchard.
local land = Include 'village/Kit'
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'

local rows = {}
for i = 0, 6 do
	rows[i + 1] = {
		land.Line('Row_' .. i // 2 + 1, {{-48, -28.5 - i * 0.95}, {-39, -28.5 - i * 0.95}}),
		land.Line('Row_' .. ({4, 1, 2, 3})[i // 2 + 1], {{-37, -28.5 - i * 0.95}, {-28, -28.5 - i * 0.95}}),
	}
end

-- Their soil follows the seasons, as the player's does.
local field = Object 'FurlongField' {
	position = land.On(-38, -31), NpcCropFieldController { ground = '.' },
	MeshRenderer { castsShadow = false, mesh = Shapes {
		s.Box({21.8, 0.04, 7.8}, {0, -0.02, 0}, c.SoilDark, { material = 'Assets/materials/PlotSoil.lua' }),
	} },
}

local function OrchardGate()
	return land.Built('Fence_Orchard', land.On(-64, -24), {
		s.Times(9, function(i)
			return s.Box({0.06, 1.1 + math.sin(i * 0.314) * 0.3, 0.2}, {0, 0.08, i * 0.28 - 1.4}, c.Door)
		end),
		s.Times(2, function(i) return s.Box({0.1, 0.1, 2.5}, {0, i * 0.6 - 0.3, 0}, '#587E72') end),
		s.Soft({0.16, 0.2, 0.16}, {0.1, 0.7, 0}, c.Brass),
	}, land.Barring('Orchard_Gate', {0.4, 2, 2.8}))
end

-- The square's roofs stand high before the lane behind them: there the camera looks down more steeply.
local behindTheRoofs = Object 'BehindTheRoofs' {
	position = land.On(-44.5, -24), layer = 'IgnoreRaycast',
	CropAreaTrigger { cameraSettingId = 'Overhead_CropUpAngle' },
	BoxCollider { trigger = true, center = {0, 1, 0}, size = {31, 4, 6.6} },
}

return {
	land.House 'FarmerRoom', field, rows, behindTheRoofs,
	land.Line('Wall', {{-50, -26.2}, {-39.2, -26.2}}),
	land.Line('Wall_2', {{-36.8, -26.2}, {-24, -26.2}}),
	land.Put('Scarecrow', -38, -32.5),
	land.Several('Rick', { {-52.4, -34.4}, {-11.8, -31, 40, 0.85}, {5, -35, 0, 0.9} }),
	land.Several('Rick_2', { {-25, -33.5, 0, 0.9}, {-60.5, -34.5} }),
	land.Put('Cart', -11, -27, 190),
	land.Put('Barrow', -25, -28, -30),
	land.Several('Bale', { {-52, -26.6, 10}, {-3.6, -26.4, 60}, {-32, -21.4} }),
	land.Put('Signpost', -9.4, -25.8),
	land.Put('LampPost', -59.2, -26),
	land.Several('Hive', { {-66, -17.6}, {-67.2, -17.8} }),
	land.Put('Crate_2', -66, -26.2, 10),
	land.Put('Barrel_2', -65.2, -21),
	land.Several('Bush', { {-42, -21.2}, {-25, -21.4}, {-55, -21.2} }),
	land.Put('Oak_2', 3.6, -23.5),

	OrchardGate(), land.Several('GatePost', { {-64, -25.6}, {-64, -22.4} }),
	land.Line('BrickWall_2', {{-64, -25.8}, {-64, -35}, {-86.5, -35}}),
	land.Line('BrickWall_1', {{-64, -22.2}, {-64, -16}, {-86.5, -16}}),
}
