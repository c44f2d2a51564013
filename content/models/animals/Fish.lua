-- A fish as it is seen from the bank: a dark, flat shape at the surface, in one of five sizes. It swims towards +z.
local name, number = ...
local Paint = Include 'models/people/kit/Paint'
local Ball, Both = Paint.Ball, Paint.Both

local size = ({ 0.65, 0.82, 1, 1.25, 1.55 })[tonumber(number)]
local bones = { Spine_00 = {0, 0, 0.08}, Spine_01 = {0, 0, -0.08}, Tail = {0, 0, -0.26} }
local shapes = Paint.In('#2F5468', {
	Group {
		bone = 'Spine_00',
		Ball({0.22, 0.13, 0.46}, {0, 0, 0.08}, 4),
		Both { Ball({0.16, 0.02, 0.08}, {0.14, 0, 0.06}, 3, {0, 35, 0}) },
	},
	Group { bone = 'Spine_01', Ball({0.14, 0.1, 0.34}, {0, 0, -0.14}) },
	Group { bone = 'Tail', Both { Ball({0.08, 0.03, 0.22}, {0.05, 0, -0.35}, 3, {0, -30, 0}) } },
})

return Object(name) {
	Animator { graph = 'Assets/animations/Fish.lua' },
	Object 'EffectPosition_ef_fishingsplash_01' {}, Object 'EffectPosition_ef_rarefish_01' {},
	Object 'Body_Joint' {
		scale = {size, 0.25, size},
		Object 'body_mdl' {
			MeshRenderer {
				castsShadow = false,
				mesh = Shapes { floats = true, bones = bones, Group { material = 'Assets/materials/Figure.lua', shapes } },
			},
		},
		Object 'Spine_00' {
			position = {0, 0, 0.08},
			Object 'Spine_01' { position = {0, 0, -0.16}, Object 'Tail' { position = {0, 0, -0.18} } },
		},
	},
}
