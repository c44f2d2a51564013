-- Where models stand to be shown in menus: far below the world, before a camera of their own.
local c = Include 'style/Palette'
local Chance = Include 'models/parts/Chance'

-- A round sod, with taller grass towards its edge. It is as broad as what stands on it.
local chance, RADIUS = Chance(7), 0.5
local blades = {}
for i = 1, 110 do
	local angle, out = i * 137.5, RADIUS * math.sqrt(chance(0.3, 0.94))
	blades[i] = Blade {
		length = chance(0.015, 0.045), width = 0.018, bend = chance(10, 50), segments = 1,
		at = {math.sin(math.rad(angle)) * out, -0.002, math.cos(math.rad(angle)) * out}, turn = {0, chance(0, 360), 0},
		color = '#C8C8C8', topColor = '#FFFFFF',
	}
end
local sod = Shapes {
	floats = true,
	Group {
		material = 'Assets/materials/ViewerGround.lua',
		Lathe { points = { {RADIUS - 0.02, -0.016}, {RADIUS, -0.007}, {RADIUS - 0.02, 0}, {0, 0} }, sides = 40 },
		blades,
	},
	Lathe {
		points = { {0, -0.055}, {RADIUS - 0.09, -0.045}, {RADIUS - 0.02, -0.012} }, sides = 40, color = c.SoilDark,
		topColor = c.Soil,
	},
	Disc { radius = 0.3, at = {0, 0.002, 0}, material = 'Assets/materials/Blot.lua' },
}

Object 'ModelViewer' {
	position = {0, -500, 0},
	ModelViewerManager { camera = 'Camera', cameraParent = 'Arm', ground = 'Ground' },
	Object 'Arm' {
		Object 'Camera' {
			Camera {
				enabled = false, fieldOfView = 30, near = 0.2, far = 10, layers = { 'ModelViewer' }, clear = 'Color',
				background = '#FBEBD200',
			},
		},
	},
	Object 'Ground' { active = false, layer = 'ModelViewer', MeshRenderer { castsShadow = false, mesh = sod } },
}
