-- What people hold in scenes. Each is gripped at its origin; only the newspaper stands at its reader's feet.
local name = ...
local c = Include 'style/Palette'
local Paint = Include 'models/people/kit/Paint'
local In, Ball, Both, Rod, Slab, Ring = Paint.In, Paint.Ball, Paint.Both, Paint.Rod, Paint.Slab, Paint.Ring

local function Lines(width, count, step)
	local lines = {}
	for i = 1, count do
		lines[i] = Slab({width - i % 3 * width * 0.1, 0.012, step}, {0, 0, (i - (count + 1) / 2) * step * 2.2})
	end
	return In(c.InkSoft, lines, 0)
end

local book = Group {
	at = {-0.09, 0.04, 0.03},
	Both {
		Group {
			turn = {0, 0, 14},
			In(c.ClothRed, Slab({0.17, 0.016, 0.24}, {0.085, 0, 0})),
			In(c.Paper, Slab({0.15, 0.024, 0.22}, {0.08, 0.016, 0}), 0),
		},
	},
}
local rod = In(c.Bark, {
	Rod({{0, 0, 0}, {0.07, 0, 0.16}, {0.07, -0.03, 0.42}}, 0.013),
	Rod({{0.14, 0, 0}, {0.07, 0, 0.16}}, 0.013),
})

local props = {
	Tl_spn_01 = In(c.Steel, { Rod({{0, 0, -0.04}, {0, 0, 0.14}}, 0.01), Ball({0.06, 0.022, 0.085}, {0, 0, 0.17}) }),
	Tl_frk_01 = In(c.Steel, {
		Rod({{0, 0, -0.04}, {0, 0, 0.22}}, 0.008),
		Both { Rod({{0, 0, 0.13}, {0.022, 0, 0.16}, {0.022, 0, 0.22}}, 0.006, 4) },
	}),
	Tl_ltc_01 = Group { at = {-0.09, 0.03, 0.06}, In(c.Paper, Slab({0.21, 0.008, 0.27}), 0), Lines(0.15, 6, 0.014) },
	Tl_bok_01 = book, Fn_bok_02_01 = book,
	Tl_pad_01 = Group {
		at = {0.06, 0.05, 0.03}, turn = {-30, 0, 0},
		In(c.Leather, Slab({0.17, 0.014, 0.22})),
		In(c.Paper, Slab({0.15, 0.016, 0.19}, {0, 0.008, 0}), 0),
	},
	Tl_pen_01 = In(c.Yellow, Rod({{0, -0.07, 0.03}, {0, 0.12, -0.03}}, {0.004, 0.012, 0.012})),
	Tl_cup_01 = {
		In(c.White, {
			Cylinder { radius = 0.045, top = 0.056, height = 0.1, at = {0, -0.02, 0.08} },
			Ring(0.03, 0.014, {0, 0.03, 0.02}, {0, 0, 90}),
		}),
		In(c.WoodDark, Disc { radius = 0.045, at = {0, 0.082, 0.08} }),
	},
	Tl_bbt_01 = {
		In(c.White, Cylinder { radius = 0.045, height = 0.15, at = {0, -0.04, 0.04} }),
		In(c.Amber, Ball({0.05, 0.08, 0.05}, {0, 0.125, 0.04})),
	},
	Tl_bll_01 = {
		In(c.Wood, Rod({{0, -0.03, 0}, {0, 0.1, 0}}, 0.016)),
		Group {
			shine = 0.7,
			In(c.Brass, Lathe { points = {{0, 0.09}, {0.045, 0.11}, {0.058, 0.19}, {0.085, 0.23}, {0, 0.22}} }),
		},
	},
	Tl_gar_01 = {
		In(c.White, Rod({{0, -0.04, 0}, {0, 0.12, 0}}, 0.014)),
		In(c.Pink, Ball(0.12, {0, 0.16, 0})),
		In(c.Yellow, Ring(0.06, 0.02, {0, 0.16, 0})),
	},
	Tl_wsl_01 = In(c.Brass, { Rod({{0, 0.03, -0.07}, {0, 0.03, 0.03}}, 0.014), Ball(0.05, {0, 0.018, 0.04}) }),
	Tl_dws_01 = rod,
	Tl_gft_01 = Group {
		at = {-0.06, 0.12, 0},
		In(c.ClothRed, Slab({0.22, 0.18, 0.22})),
		In(c.Gold, {
			Slab({0.23, 0.19, 0.04}),
			Slab({0.04, 0.19, 0.23}),
			Both { Ball({0.1, 0.06, 0.05}, {0.045, 0.115, 0}) },
		}),
	},
	Tl_brm_01 = {
		In(c.WoodLight, Rod({{0, 0.4, 0}, {0, -0.4, 0}}, 0.016)),
		In(c.Wheat, Cylinder { radius = 0.12, top = 0.035, height = 0.28, at = {0, -0.62, 0}, sides = 10 }),
	},
	Tl_flw_01 = {
		In(c.Leaf, Cylinder { radius = 0.015, top = 0.08, height = 0.22, at = {0, -0.05, 0}, sides = 8 }),
		In(c.Pink, Both { Ball(0.1, {0.055, 0.2, 0}) }),
		In(c.Yellow, Ball(0.1, {0, 0.23, 0.05})),
		In(c.White, Ball(0.1, {0, 0.24, -0.05})),
	},
	Tl_cam_01 = {
		In(c.Wood, Slab({0.2, 0.16, 0.14}, {-0.08, 0.06, 0.03})),
		In(c.Brass, Cylinder { radius = 0.05, height = 0.07, at = {-0.08, 0.06, 0.09}, turn = {90, 0, 0} }),
	},
	Tl_trh_01 = {
		In(c.WoodDark, Rod({{0, -0.1, 0}, {0, 0.26, 0}}, {0.016, 0.028})),
		Group { glow = 1, In(c.Amber, Ball({0.1, 0.17, 0.1}, {0, 0.32, 0})) },
	},
	Tl_bbf_01 = {
		In(c.Calm, Cylinder { radius = 0.05, top = 0.09, height = 0.06, at = {0, 0.03, 0.03} }),
		In(c.ClothCream, Ball({0.15, 0.04, 0.15}, {0, 0.09, 0.03})),
	},
	-- A fiddle and its bow.
	Fn_nsi_01_01 = {
		In(c.Rust, { Ball({0.16, 0.05, 0.15}, {0, 0.04, -0.17}), Ball({0.13, 0.05, 0.12}, {0, 0.04, -0.07}) }),
		In(c.HairDark, Rod({{0, 0.07, -0.19}, {0, 0.06, 0.12}}, 0.014)),
	},
	Fn_nsi_02_01 = In(c.WoodLight, Rod({{0, 0.09, -0.04}, {0, 0.12, 0.46}}, 0.008, 4)),
	Fn_nsp_01_01 = Group {
		at = {0, 0.84, 0.33}, turn = {-70, 0, 0},
		Both {
			Group {
				turn = {0, 0, 12},
				Group { at = {0.135, 0, 0}, In('#EDE6D6', Slab({0.27, 0.008, 0.36}), 0), Lines(0.2, 8, 0.016) },
			},
		},
	},
}

return Object(name) { MeshRenderer { mesh = Shapes { floats = true, props[name] } } }
