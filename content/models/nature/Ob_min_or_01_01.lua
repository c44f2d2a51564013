-- Plain stone, as it is carried.
local function Lump(size, at, seed)
	return Sphere {
		size = {size, size * 0.72, size * 0.85}, at = at, detail = 3, stray = size * 0.14, strayScale = size * 0.45,
		seed = seed, color = '#8C8C90', topColor = '#D2D0CC',
	}
end

Object 'Ob_min_or_01_01' {
	MeshRenderer { mesh = Shapes { Lump(0.32, {-0.03, 0.1, 0}, 2), Lump(0.17, {0.14, 0.05, 0.09}, 5) } },
}
