-- A crop shrivels.
local c = Include 'style/Palette'
local look = Include 'effects/Looks'
Object 'EF_HERBICIDE_02' {
	look.Dust { color = '#A886C0B0', endColor = '#A886C000' },
	Object 'Leaves' { look.Leaves { color = c.Rust, endColor = c.Bark } },
}
