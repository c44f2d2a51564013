-- How each crop looks: the family of its plant (Plants.lua), the shape of its produce (Produce.lua), and the colours
-- of both. Looks.Of('Tnp', 3) gives a kind in one of its forms.
local c = Include 'style/Palette'
local p = Include 'models/crops/Parts'

local green, fresh, dark, bluish = {c.Leaf, c.LeafLight}, {c.LeafLight, c.GrassLight}, {c.LeafDark, c.Leaf},
	{c.Pine, c.PineLight}

local function Flower(height, count, fruit, petals)
	return { family = 'Flower', height = height, count = count, fruit = fruit, leaves = dark, petals = petals }
end

local kinds = {
	Tnp_01 = { family = 'Root', produce = 'Turnip', fruit = {c.White, '#C65A9B'}, leaves = green, leaf = {7, 0.42, 0.16} },
	Crt_01 = { family = 'Root', produce = 'Carrot', fruit = {'#E8702A', '#F79A3E'}, leaves = green, leaf = {11, 0.46, 0.07} },
	Crt_02 = { family = 'Root', produce = 'Carrot', fruit = {'#E5CD98', '#FAEDC8'}, leaves = dark, leaf = {9, 0.44, 0.09} },
	Oni_01 = { family = 'Root', produce = 'Onion', fruit = {'#D08A3A', '#F2C878'}, leaves = bluish, leaf = {6, 0.5, 0.05} },
	Pto_01 = { family = 'Tuber', produce = 'Potato', fruit = {'#C89B5C', '#EDCE92'}, leaves = dark },
	Pto_02 = { family = 'Tuber', produce = 'SweetPotato', fruit = {'#9C3F62', '#CB6A85'}, leaves = green },

	Ltc_01 = { family = 'Head', produce = 'Lettuce', fruit = {'#93C950', '#DDF294'}, leaves = fresh },
	Spn_01 = { family = 'Head', produce = 'Spinach', fruit = {'#2F7040', '#58A353'}, leaves = green },
	Spn_02 = { family = 'Head', produce = 'Kale', fruit = {'#2F6655', '#76AE92'}, leaves = bluish },
	Cbg_01 = { family = 'Head', produce = 'Cabbage', fruit = {'#9CCB78', '#E4F4BC'}, leaves = bluish },
	Cbg_02 = { family = 'Head', produce = 'Cabbage', fruit = {'#76397F', '#BE7CC0'}, leaves = {'#566275', '#8A93A8'} },
	Brc_01 = { family = 'Head', produce = 'Broccoli', fruit = {'#27663A', '#4E9E4C'}, leaves = {c.PineLight, '#A5C8A0'} },
	Brc_02 = { family = 'Head', produce = 'Broccoli', fruit = {'#EBDDB8', '#FFFBEE'}, leaves = bluish },

	Ags_01 = { family = 'Stalk', stalk = 'Spear', count = 7, height = 0.5, fruit = {'#86BE50', '#86609E'}, leaves = green },
	Cly_01 = {
		family = 'Stalk', stalk = 'Celery', count = 6, height = 0.46, tight = true, fruit = {'#F0F4CC', '#B5DA74'},
		leaves = green,
	},
	Oni_02 = { family = 'Stalk', stalk = 'Leek', count = 3, height = 0.68, fruit = {c.White, '#DDEEB8'}, leaves = bluish },
	Wet_01 = { family = 'Stalk', stalk = 'Ear', count = 11, height = 0.6, fruit = {'#D8A840', '#FADF88'}, leaves = fresh },
	Tim_01 = { family = 'Stalk', stalk = 'Hay', count = 9, height = 0.55, fruit = {'#C8C070', '#EEE4A6'}, leaves = fresh },
	Crn_01 = { family = 'Corn', produce = 'Cob', fruit = {'#F2BE30', '#FFE372'}, leaves = green },
	Crn_02 = { family = 'Corn', produce = 'Cob', fruit = {'#D57A28', '#F3B04C'}, leaves = {'#93A050', '#C6C878'} },

	Sbr_01 = { family = 'Bush', produce = 'Strawberry', height = 0.3, fruit = {'#D92F3C', '#F2584E'}, leaves = dark },
	Tmt_01 = {
		family = 'Bush', produce = 'Tomato', height = 0.75, stake = true, fruit = {'#D93A28', '#F7683F'}, leaves = dark,
	},
	Ept_01 = {
		family = 'Bush', produce = 'Eggplant', height = 0.62, stake = true, fruit = {'#4A2668', '#8650AE'},
		leaves = green,
	},
	Gpr_01 = { family = 'Bush', produce = 'Pepper', height = 0.55, fruit = {'#62B434', '#A6E256'}, leaves = dark },
	Soy_01 = { family = 'Bush', produce = 'Pod', height = 0.5, fruit = {'#BCD055', '#EAF094'}, leaves = dark },
	Pnp_01 = { family = 'Head', produce = 'Pineapple', spiky = true, fruit = {'#DC8C26', '#FBD452'}, leaves = bluish },

	Wtm_01 = { family = 'Vine', produce = 'Watermelon', fruit = {'#235C34', '#86C65E'}, leaves = green },
	Wtm_02 = { family = 'Vine', produce = 'Melon', fruit = {'#C5CE72', '#F7EDA8'}, leaves = dark },
	Pmk_01 = { family = 'Vine', produce = 'Pumpkin', fruit = {'#DC6E22', '#FAA43E'}, leaves = dark },

	Psy_01 = Flower(0.22, 5, {'#5B3C9E', '#A585E0'}, {
		count = 5, length = 0.1, width = 0.1, rise = 8, heart = c.Yellow, heartRadius = 0.022,
	}),
	Tlp_01 = Flower(0.42, 3, {'#D9303E', '#F76A66'}, { count = 6, length = 0.19, width = 0.115, rise = 68, upright = true }),
	Mgt_01 = Flower(0.36, 4, {'#F1EEE2', '#FFFFFF'}, {
		count = 10, length = 0.125, width = 0.045, rise = 6, heart = c.Gold, heartRadius = 0.038,
	}),
	Gbr_01 = Flower(0.45, 3, {'#EC6A2A', '#FCA250'}, {
		count = 12, length = 0.15, width = 0.045, rise = 8, heart = c.HairBrown, heartRadius = 0.035,
	}),
	Lts_01 = Flower(0.3, 1, {'#FBE3E8', '#F07FA8'}, {
		count = 8, length = 0.28, width = 0.14, rise = 20, layers = 2, heart = c.Yellow, heartRadius = 0.05,
		upright = true, pads = true,
	}),
	Snf_01 = Flower(0.95, 1, {'#F2AE20', '#FFDE52'}, {
		count = 15, length = 0.28, width = 0.085, rise = 6, heart = c.HairBrown, heartRadius = 0.125,
	}),
	Grl_01 = Flower(0.8, 2, {'#EE6A82', '#FFB4B4'}, { count = 5, length = 0.085, width = 0.075, rise = 25, spike = 4 }),
	Hbc_01 = Flower(0.5, 3, {'#B81F44', '#FA5A6E'}, {
		count = 5, length = 0.16, width = 0.145, rise = 18, heart = c.Yellow, heartRadius = 0.018, bushy = true,
	}),
	Ros_01 = Flower(0.56, 3, {'#A81C38', '#E8485E'}, {
		count = 5, length = 0.125, width = 0.11, rise = 24, layers = 3, bushy = true,
	}),
	Qon_01 = Flower(0.5, 4, {'#F6D84A', '#FFF8B8'}, {
		count = 4, length = 0.115, width = 0.125, rise = 16, heart = c.Amber, heartRadius = 0.02,
	}),
}

-- The tints of the forms, by their number: early, golden, russet, frosted, crimson, violet, ivory.
local tints = {
	[2] = {'#A4D68A', '#E2F6C6'}, [3] = {'#E5A424', '#FFE578'}, [4] = {'#96482A', '#D68A52'}, [5] = {'#8CC0E2', '#EEFAFF'},
	[6] = {'#8E1230', '#DE3A56'}, [7] = {'#643CAA', '#BC96EE'}, [8] = {'#E8DCC0', '#FFFDF4'}, [9] = {'#2E56B8', '#86AEF6'},
}

local Looks = {}

function Looks.Of(kind, variety)
	local own = kinds[('%s_%02d'):format(kind, variety)]
	if own then return own end
	local form, tint = {}, tints[variety]
	for name, value in pairs(kinds[kind .. '_01']) do form[name] = value end
	form.fruit, form.leaves = tint, {form.leaves[1], p.Mix(form.leaves[2], tint[2], 0.3)}
	return form
end

return Looks
