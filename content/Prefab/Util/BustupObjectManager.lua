-- The stage on which the portraits of a conversation stand, far above the world. Its camera looks along z.
local portraits = {}
for _, side in ipairs { 'Left', 'Right' } do
	for _, part in ipairs { '', 'Eyebrow', 'NoEyebrowDrawing' } do
		table.insert(portraits, 'Bustup' .. side .. 'Chara' .. part)
	end
end
table.insert(portraits, 'Default') -- the signs over their heads

Object 'BustupObjectManager' {
	position = {0, 600, 0},
	BustupObjectManager { camera = 'Camera', directionalLight = 'Light' },
	Object 'Camera' {
		position = {0, 0, -10},
		Camera {
			fieldOfView = 20, near = 0.5, far = 14, order = -5, clear = 'Color', background = '#00000000',
			layers = portraits,
		},
	},
	Object 'Light' { rotation = {28, 24, 0}, Light { kind = 'Sun', color = '#FFF0DC', intensity = 0.55, shadows = false } },
}
