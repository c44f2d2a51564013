-- A deep blush, and a little warmth that rises from the head.
local look = Include 'effects/Looks'
local function Cheek(side)
	return Sphere {
		bone = 'Cheeks',
		size = {0.088, 0.05, 0.018}, at = {side * 0.135, 0.11, 0.166}, turn = {16, side * 36, 0}, detail = 3,
		color = '#EE7F78', glow = 0.06,
	}
end
Object 'EF_FACE_SHY_01' {
	-- In the light that lies on faces at night, or it would look like a bruise. That material asks for a bone.
	Object 'ef_blush' { MeshRenderer { castsShadow = false, mesh = Shapes {
		floats = true, bones = { Cheeks = {0, 0, 0} },
		Group { material = 'Assets/materials/Figure.lua', Cheek(-1), Cheek(1) },
	} } },
	Object 'Warmth' {
		position = {0, 0.44, 0},
		look.Dust {
			loop = true, duration = 1.2, bursts = {{ count = 2 }}, angle = 35, radius = 0.16, speed = {0.15, 0.3},
			size = {0.05, 0.08}, color = '#FFC4CCB0', endColor = '#FFC4CC00',
		},
	},
}
