-- The pool of light that a lantern or a window throws on the ground after dark. Its radius is 1.
Object 'LampGlow' {
	MeshRenderer { castsShadow = false, mesh = Shapes {
		Disc { radius = 1, at = {0, 0.06, 0}, color = '#FFFFFF', material = 'Assets/materials/LampGlow.lua' },
	} },
}
