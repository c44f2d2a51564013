-- What the pictures of the tips show. The build photographs them, as it does Otto's album: models/photos/Album says what
-- the fields are. Those that only the tips have:
--
--   people      more of each: yaw (0 looks at the camera, 90 to the left), moment (seconds into what they do),
--               right and left (models in their hands), up
--   things      the same: up, scale, and for animals what one `does`, and the moment
--   field       shows the first field, as photos/Hoed.svg or Watered.svg has its tiles
--   frames      tiles that one can reach there, from {right, towards the camera}
--   files       content that stands at its own place in the village
--   pieces      models that know their own place in a room
--   backdrop    in place of the village, and the `origin` from which `at` counts there
--   screen      what the screen shows before it: only for tips that speak of that
--   asset       the picture's name, where the tip has none of its own in TipsImageParam
--
-- A tip without a view of its own shows that of another, such as Com_021b. Its picture stays while further pages are
-- read, unless one has a view too, such as Crop_004_2.
local kit = Include 'ui/Kit'
local v = Include 'tables/shared/Village'
local views = {}

local FIELD = {52, 8}
local Him, Her = 'Men01', 'Wmn01'
local Pell, Midge, Osbert, Maud, Gregor, Dorrit = 'Unq_01', 'Unq_02', 'Unq_03', 'Unq_04', 'Unq_05', 'Unq_06'
local Ulf, Felix, Bruna, Eskil, Winnie, Trudy = 'Unq_07', 'Unq_08', 'Unq_10', 'Unq_11', 'Unq_12', 'Ana_01'
local Paloma, Hedda = 'Mrk_01', 'Brd_01'

-- The assets' names of the pictures, by the tips' kinds.
local names = {
	Com = 'com', Crop = 'crop', Anim = 'animal', Home = 'house', Else = 'other', Shop = 'controller_shop',
	Controller = 'controller',
}
local shops = { 17, 6, 7 }

-- The picture of a tip or of a further page, such as 'Crop_007b' or 'Crop_004_2'; else nil.
function views.PictureOf(tip)
	local view = views[tip]
	if type(view) == 'string' then return views.PictureOf(view) end
	if not view then return nil end
	local kind, number, second, page = tip:match '^(%a+)_(%d+)(b?)_?(%d*)$'
	number = tonumber(number)
	if kind == 'Shop' then number = shops[number] end
	return view.asset or ('tips_%s_%02d_00%s'):format(names[kind], number, second == 'b' and 2 or tonumber(page) or 1)
end

local function View(tip)
	return function(view)
		if type(view) == 'table' then
			view.key = tip
			table.insert(views, view)
		end
		views[tip] = view
	end
end
local function Inside(room, view)
	view.backdrop, view.origin = 'Assets/Scenes/' .. room .. '.lua', v.RoomOrigin
	return view
end

local function Barn(view) return Inside('PCRanch_Lv2', view) end
local function Home(view) return Inside('PCRoom_Lv2', view) end
local function Mine(view)
	view.backdrop = ('Assets/models/mine/Mine_0%d_Room_8x8.prefab'):format(view.set or 1)
	view.origin, view.light = {0, 0, 0}, 'lamps'
	return view
end

-- What the screen shows, from the middle of a picture that is 1000 by 725. Each is made with its photograph.

local function Picture(file, x, y, size)
	return Object 'Picture' {
		kit.At('Center', x, y, size, size), Image { sprite = ('Assets/ui/%s.png'):format(file), keepAspect = true },
	}
end
local function Sheet(contents)
	return Object 'Sheet' {
		kit.At('Center', 0, 0, 880, 620),
		kit.Box(kit.c.PaperShade, { radius = 48, outline = 6, outlineColor = kit.c.PaperEdge }), contents,
	}
end

local function Balloons(...)
	local signs = { ... }
	return function()
		local balloons = {}
		for i, sign in ipairs(signs) do
			balloons[i] = Object 'Balloon' {
				kit.At('Center', (i - (#signs + 1) / 2) * 160, 270, 130, 130),
				kit.Box(kit.c.Paper, { radius = 65, outline = 5, outlineColor = kit.c.PaperEdge }),
				Picture(sign, 0, 0, 92),
			}
		end
		return balloons
	end
end
-- So many of one sign, and two of the rest.
local function Row(file, count, x, y, size, rest)
	return function()
		local row = {}
		for i = 1, count + (rest and 2 or 0) do
			row[i] = Picture(i <= count and file or rest, x + (i - 1) * size, y, size)
		end
		return row
	end
end
local function Map()
	return Sheet {
		Object 'Map' {
			kit.At('Center', 0, 0, 836, 576), Image { sprite = 'Assets/ui/map/Village.png', keepAspect = true },
		},
		Picture('map/Icon_Map_Todo_001', 90, 60, 90),
	}
end
local function Calendar()
	local days, signs = {}, { [4] = 0, [11] = 1, [17] = 2, [24] = 3 }
	for day = 1, 28 do
		days[day] = Object 'Day' {
			kit.At('Center', ((day - 1) % 7 - 3) * 114, (1.5 - (day - 1) // 7) * 134, 104, 124),
			kit.Box(day == 9 and kit.c.Window or kit.c.White, { radius = 20 }),
			signs[day] and Picture('icons/icon_calender_001_0' .. signs[day], 0, 0, 84) or {},
		}
	end
	return Sheet(days)
end

-- The dowsing map, with two finds and the way down.
local function Dowsing()
	local c = kit.c
	local function Dot(x, y, size, color)
		return Object 'Dot' { kit.At('Center', x, y, size, size), kit.Box(color, { radius = size / 2 }) }
	end
	return Object 'DowsingMap' {
		kit.At('Center', 290, 160, 330, 330),
		kit.Box('#3F4F78', { radius = 165, outline = 11, outlineColor = c.Gold }),
		Dot(-60, 70, 28, c.Gold), Dot(-90, -40, 28, c.Gold), Dot(80, 30, 28, '#7FE3F0'), Dot(0, 0, 20, c.White),
	}
end

-- The button that dodges falling stones, in its ring.
local function Dodge()
	return Object 'Dodge' {
		kit.At('Center', 270, -120, 270, 270), kit.Box('#3B2A20C0', { radius = 135 }),
		Object 'Ring' { kit.Fill(8), kit.Box(kit.c.Gold, { radius = 127 }) },
		Object 'Face' { kit.Fill(30), kit.Box(kit.c.Warning, { radius = 105, outline = 7, outlineColor = kit.c.White }) },
		Picture('icons/DodgeRight', 0, 0, 130),
	}
end
-- The strength that the line has left.
local function Line()
	return Object 'Line' {
		kit.At('Center', 150, 40, 52, 250), kit.Box(kit.c.Paper, { radius = 24 }),
		Object 'Left' { kit.Fill(9), kit.Box(kit.c.Ink, { radius = 17 }) },
		Object 'Full' { kit.Fill(12, 12, 12, 90), kit.Box('#7FD06A', { radius = 14 }) },
	}
end

-- So many of a plant side by side, from a tile's middle on.
local function Bed(plant, right, towards, columns, rows, into)
	into = into or {}
	for column = 0, columns - 1 do
		for row = 0, rows - 1 do
			table.insert(into, { 'crops/' .. plant, right + column, towards - row, (column * 137 + row * 61) % 360 })
		end
	end
	return into
end

-- Getting about

View 'Com_001' { at = {30, 0}, distance = 6, people = { { Her, 0, 0.3, 'Move', yaw = -50, moment = 0.2 } } }
View 'Com_002' {
	at = {-44, -3}, distance = 5.5,
	people = { { Him, -0.6, 0.2, 'TalkB', yaw = -60 }, { Maud, 0.6, 0.1, 'TalkA', yaw = 60, moment = 0.5 } },
}
View 'Com_003' {
	at = {-44, -3}, distance = 6, light = 'evening', people = { { Osbert, 0.9, 0, 'ThinkLoop', yaw = 50 } },
	things = { { 'scenery/Sundial', -0.5, 0.2 } },
}
View 'Com_004' {
	at = {0, -10}, distance = 6,
	people = { { Him, 0, 0.3, 'CrushStoneB', yaw = -60, moment = 0.2, right = 'tools/Hammer_01' } },
	things = { { 'nature/Ob_stn_st_01_01', 0.9, 0.5 } },
	screen = Row('icons/Heart', 4, -410, 280, 86, 'icons/HeartEmpty'),
}
View 'Com_004b' {
	at = {28, 14}, distance = 4.6, height = 0.8, people = { { Her, -0.75, 0, 'SitEat', yaw = -75, moment = 0.3 } },
	things = { { 'scenery/Table', 0, 0, 0 }, { 'items/Item_Dish_01_01', 0, 0.1, 0, up = 0.75 } },
}
View 'Com_005' { at = {-30, 0}, distance = 40, pitch = 40, screen = Map }
View 'Com_006' {
	at = {-18, -24}, distance = 5, people = { { Trudy, 0, 0.3, 'TalkA', yaw = 10, moment = 0.4 } },
	screen = Balloons 'map/Icon_Map_Quest_001',
}
View 'Com_007' { at = {-40, 0}, distance = 20, pitch = 20, screen = Calendar }
View 'Com_008' {
	at = {-36, 22}, distance = 7,
	people = {
		{ Ulf, -1.7, 0 }, { Maud, -0.6, 0.4, 'HappyLoop' }, { Felix, 0.5, 0.1, 'TalkB' },
		{ Winnie, 1.6, 0.4, 'CheerLoop' },
	},
}
View 'Com_009' {
	at = {26, 16}, distance = 3, height = 0.1, pitch = 26,
	things = {
		{ 'scenery/Rug_1', 0, 0.1, 0 }, { 'items/Item_Tnp_01', -0.62, 0.1, scale = 1.3 },
		{ 'items/Ob_anl_eg_01_01', -0.2, 0.35, scale = 1.3 }, { 'nature/Ob_pic_mr_01_01', 0.25, 0.1, scale = 1.2 },
		{ 'nature/Ob_pic_sf_01_01', 0.65, 0.35, scale = 1.2 }, { 'items/Item_Ros_01', -0.1, -0.35, scale = 1.3 },
	},
}
View 'Com_010' {
	at = {46, -2}, distance = 5, people = { { Him, 0.6, 0.2, 'TriumphLoop' } },
	things = { { 'scenery/Crate_1', -0.6, 0.2 }, { 'scenery/Crate_2', -1.4, 0 }, { 'scenery/Sack_1', -0.2, 0.8 } },
}
View 'Com_011' {
	at = {28, 16}, distance = 4.4, height = 0.8,
	people = { { Her, 0, 0, 'Book', yaw = 15, moment = 0.5, left = 'tools/Tl_bok_01' } },
}
View 'Com_012' 'Home_001'
View 'Controller_001' {
	at = {30, 0}, distance = 6, screen = function()
		return {
			Picture('guides/icon_guide_btn_A_001_00_xbox', -170, 0, 260),
			Picture('guides/icon_guide_btn_B_001_00_xbox', 170, 0, 260),
		}
	end,
}
View 'Com_013' {
	backdrop = 'Assets/ui/screens/StarBottleRoom.lua', origin = {0, -700, 0}, light = 'lamps', at = {0, 0},
	turn = 180, distance = 4, height = 0.85, pitch = 4,
}
View 'Com_014' { at = {-40, 0}, distance = 34, pitch = 32 }
View 'Com_015' {
	at = {-40, 1}, distance = 5, light = 'evening', people = { { Him, -0.7, 0.3, 'Touch', yaw = -70, moment = 0.5 } },
	things = { { 'scenery/StoneLantern', 0.4, 0.2 }, { 'tools/Tl_trh_01', 0.4, 0.2, up = 0.5 } },
}
View 'Com_015b' {
	at = {0, -10}, distance = 4.4, height = 0.7, people = { { Her, -0.6, 0.2, 'IdolW', yaw = -60, moment = 0.9 } },
	things = {
		{ 'nature/Ob_pic_mr_01_01', 0.7, 0.6, scale = 1.5 }, { 'nature/Ob_pic_mr_02_01', 1.1, 0.2, scale = 1.5 },
	},
}
View 'Com_016' {
	at = {53.6, -3}, distance = 5.5, light = 'rain', house = 1,
	people = { { Him, 0.3, 0.5, 'Letter', yaw = 20, left = 'tools/Tl_ltc_01' } },
	screen = Balloons('icons/Weather_Sunny', 'icons/Weather_Rain', 'icons/Weather_Storm'),
}
View 'Com_019' {
	at = {-46, 22}, distance = 5,
	people = {
		{ Him, -0.6, 0.1, 'GiveItem', yaw = -75, moment = 0.6, right = 'tools/Tl_gft_01' },
		{ Paloma, 0.5, 0.1, 'HappyLoop', yaw = 60 },
	},
}
View 'Com_020' {
	at = {29.5, 15.5}, distance = 9, height = 1.3, festival = 'HatDay', hats = true,
	people = { { Midge, 0, 0.6, 'CheerWLoop' }, { Ulf, 1.2, 0.2, 'Clap' }, { Maud, -1.2, 0.3, 'HappyLoop' }, },
}
View 'Com_021' {
	at = {-10.6, 24}, distance = 6, files = { 'contests/Desks' }, people = { { Her, -0.9, 0.6, 'WinLoop' } },
	things = { { 'animals/Hrs_02', 0.9, 0.4, 50 } },
}
View 'Com_021b' 'Com_013'
View 'Com_022' {
	at = {-20, -59}, distance = 4.4, turn = 32, y = 6.6, people = { { 'Wmn04', 0, 0, 'SitChair', yaw = -10 } },
}

-- Buying and selling

View 'Shop_001' (Inside('GeneralShop', {
	at = {0, -4}, distance = 5.5, people = { { Dorrit, 0, -0.8, 'TalkB' }, { Him, -0.5, 1.3, yaw = 170 } },
}))
View 'Shop_002' {
	at = {46, -2.8}, distance = 4.8,
	people = { { Her, 1.15, 0.4, 'SetUpItem', yaw = 95, moment = 0.2, right = 'items/Item_Tnp_01' } },
	things = { { 'scenery/Crate_3', -1.2, 0.6 } },
}
View 'Shop_003' {
	at = {38, -3}, distance = 5.5,
	things = {
		{ 'items/Item_Tnp_01', -0.7, 0.25, up = 0.6, scale = 1.4 },
		{ 'items/Item_Pto_01', 0, 0.25, up = 0.6, scale = 1.4 },
		{ 'items/Ob_anl_eg_01_01', 0.7, 0.25, up = 0.6, scale = 1.4 },
	},
	people = { { Winnie, 1.35, 0.9, 'HappyLoop', yaw = 60 } },
}

-- Fields

View 'Crop_001' {
	at = FIELD, field = 'Hoed', distance = 5.2, pitch = 26, height = 0.4,
	frames = { {0.5, 0.5}, {1.5, 0.5}, {2.5, 0.5} },
	people = { { Him, -0.5, 0.4, 'PlowExe', yaw = -80, moment = 0.1, right = 'tools/Hoe_01' } },
}
View 'Crop_002' {
	at = FIELD, field = 'Hoed', distance = 4.8, pitch = 24, height = 0.5,
	people = { { Her, -0.6, 0.3, 'Sowseed', yaw = -70, moment = 0.3 } },
	things = { { 'items/Item_Seed_Tnp_01', 0.9, 0.5, 0, scale = 1.8 } },
}
View 'Crop_003' {
	at = FIELD, field = 'Watered', distance = 5.2, pitch = 24, height = 0.5,
	people = { { Her, -0.3, 0.6, 'WateringExe', yaw = -80, moment = 0.3, right = 'tools/Jorro_01' } },
	things = Bed('Tnp_01_02', 0.5, 1.5, 3, 3),
}
View 'Crop_004' {
	at = FIELD, field = 'Watered', distance = 5.2, pitch = 24, height = 0.5,
	frames = { {0.5, 0.5}, {1.5, 0.5}, {0.5, 1.5} }, people = { { Him, -0.6, 0.7, 'Wait', yaw = -50 } },
	things = Bed('Tnp_01_04', 0.5, 1.5, 3, 3),
}
View 'Crop_004_2' {
	at = FIELD, field = 'Watered', distance = 5.2, pitch = 22, height = 0.6,
	people = { { Him, -0.6, 0.9, 'ShowItem', yaw = -10, moment = 0.6, right = 'items/Item_Tnp_01' } },
	things = Bed('Tnp_01_04', 1.5, 1.5, 2, 3),
}
View 'Crop_005' {
	at = FIELD, field = 'Hoed', distance = 5.2, pitch = 24, height = 0.5,
	people = { { Her, -0.7, 1.2, 'GetItem', yaw = -70, moment = 0.3 } },
	things = {
		{ 'nature/Ob_stn_gs_01_01', 0.1, 1.3 }, { 'nature/Ob_stn_gs_01_02', 1.5, 0.5 },
		{ 'nature/Ob_stn_gs_01_03', 0.6, 0.2 },
	},
}
View 'Crop_006' {
	at = {50.5, 7.5}, field = 'Watered', distance = 2.3, pitch = 20, height = 0.35,
	things = Bed('Tnp_01_04', -1, 0, 3, 2), screen = Row('icons/Star', 3, -120, 290, 120),
}
View 'Crop_007' {
	at = FIELD, field = 'Watered', distance = 5.2, pitch = 24, height = 0.5,
	people = { { Him, -0.3, 0.6, 'Fertilize', yaw = -80, moment = 0.35 } },
	things = Bed('Pto_01_02', 0.5, 1.5, 3, 3, { { 'items/Item_Fertilizer_01', -1.5, 1.1, scale = 1.6 } }),
}
View 'Crop_007b' {
	at = {43.9, 14}, distance = 5.5, files = { 'village/farm/Yard' },
	people = { { Her, 0.9, 1, 'ThinkLoop', yaw = 50 } },
}
View 'Crop_008' {
	at = FIELD, field = 'Watered', distance = 4.2, pitch = 22, height = 0.6,
	people = { { Him, -0.6, 0.3, 'SurpriseLoop', yaw = -60 } },
	things = Bed('Tnp_01_04', 1.5, 1.5, 2, 3, { { 'crops/Tnp_03_04', 0.5, 0.5 } }),
}
View 'Crop_009' {
	at = FIELD, field = 'Watered', season = 3, distance = 5.2, pitch = 22, height = 0.6, light = 'evening',
	people = { { Her, -0.6, 0.5, 'ThinkLoop', yaw = -50 } }, things = Bed('Pmk_01_05', 0.5, 1.5, 3, 3),
}
View 'Crop_010' {
	at = {-68, -29}, distance = 6, height = 1.4, people = { { Him, -0.4, 0, 'GetFruit', yaw = -120, moment = 0.5 } },
	things = { { 'scenery/Oak', 0.4, -0.8 }, { 'trees/Frt_itm_apl_01', 0, 0.3, up = 1.5 } },
}

-- Animals

View 'Anim_001' (Barn {
	at = {0, -4}, distance = 7,
	things = {
		{ 'animals/Cow_01', -1.3, 0, -40 }, { 'animals/Sep_01', 1.2, 0.2, 40 }, { 'animals/Ckn_01', 0, 1.2 },
		{ 'animals/Hrs_01', 0.2, -1.4, 70 },
	},
})
View 'Anim_002' (Barn {
	at = {4.5, -5.5}, distance = 4.6, people = { { Her, 1.3, 0.3, 'Wait', yaw = 80 } },
	things = { { 'animals/Cow_01', 0.1, 0, 90, does = 'Eat', moment = 0.5 } },
})
View 'Anim_003' (Barn {
	at = {2, -0.9}, distance = 4.6, pitch = 22, people = { { Him, 0.9, 0.2, 'Button', yaw = 95, moment = 0.6 } },
})
View 'Anim_004' (Barn {
	at = {0, -4}, distance = 3, height = 0.4, pitch = 16,
	things = {
		{ 'barn/Fn_fed_01_01', 0.1, -0.7 }, { 'animals/Ckn_01', -0.7, 0, -30 },
		{ 'items/Ob_anl_eg_01_01', -0.1, 0.4, scale = 1.4 }, { 'items/Ob_anl_mk_01_01', 0.35, 0.2, scale = 1.4 },
		{ 'items/Ob_anl_wl_01_01', 0.8, 0.1, scale = 1.4 },
	},
})
View 'Anim_005' {
	at = {86, -9}, distance = 7,
	things = {
		{ 'animals/Cow_01', -1.3, 0, -50, does = 'Eat', moment = 0.5 }, { 'animals/Sep_01', 1, 0.4, 30 },
		{ 'animals/Lam_01', 1.8, 0.9, 60 }, { 'animals/Ckn_01', 0, 1.3, -30 },
	},
}
View 'Anim_006' (Barn {
	at = {0, -4}, distance = 4, height = 0.6,
	people = { { Her, -0.4, 0, 'StrokeSmallAnimal', yaw = -70, moment = 0.5 } },
	things = { { 'animals/Ckn_01', 0.35, 0.1, 60, does = 'Stroked', moment = 0.6 } },
})
View 'Anim_007' (Barn {
	at = {0, -4}, distance = 4.6,
	people = { { Him, -0.8, 0.2, 'BrushingBigAnimal', yaw = -80, moment = 0.4, right = 'tools/Brush_01' } },
	things = { { 'animals/Cow_01', 0.5, 0, 20, does = 'Stroked', moment = 0.6 } },
})
View 'Anim_008' (Barn {
	at = {0, -4}, distance = 4.6, people = { { Bruna, 1.3, 0.4, 'ProblemLoop', yaw = 60 } },
	things = {
		{ 'animals/Cow_01', -0.2, 0, -40, does = 'Sleep' }, { 'items/Item_AnimalMedicine', 0.7, 1, scale = 1.6 },
	},
})
View 'Anim_009' (Barn {
	at = {0, -4}, distance = 4.6,
	things = { { 'animals/Cow_01', -0.4, -0.2, -50 }, { 'animals/Caf_01', 0.9, 0.4, 40 } },
})
View 'Anim_010' {
	at = {20, 0}, distance = 7, height = 1.2, people = { { Her, 0, 0, 'Ride', yaw = -60, moment = 0.79, up = 0.06 } },
	things = { { 'animals/Hrs_01', 0, 0, -60, does = 'Move' } },
}
View 'Anim_011' {
	at = {30, 0.4}, distance = 7, height = 1.1, people = { { Him, -1, 0.6, 'Whistle', yaw = -50, moment = 0.8 } },
	things = { { 'animals/Hrs_02', 1.3, -0.8, 40, does = 'Move' } },
}
View 'Anim_012' (Home {
	at = {0, -4}, distance = 4, height = 0.5,
	things = {
		{ 'animals/Dog_01', -0.5, 0.2, -20 }, { 'animals/Cat_01', 0.5, 0.3, 30, does = 'Idol', moment = 1.2 },
	},
})
View 'Anim_013' {
	at = {86, -9}, distance = 2.4, height = 0.45, things = { { 'animals/Lam_01', 0, 0, 25 } },
	screen = Balloons 'icons/Pencil',
}
View 'Anim_014' {
	at = {71, -4}, distance = 16, height = 2, pitch = 12, barn = 3, people = { { Gregor, 2.2, 2, 'TriumphLoop' } },
}
View 'Anim_015' (Barn { at = {-1.9, -0.55}, distance = 3.4, people = { { Her, -0.8, 0.1, 'ThinkLoop', yaw = -60 } } })
View 'Anim_016' 'Com_021'

-- Home

View 'Home_001' (Home {
	at = {4, -5.6}, distance = 4.4, pitch = 22, turn = -20, light = 'lamps', pieces = { 'furniture/Bed_01_01_Lv2' },
	people = { { Him, 0, 0, 'Sleeping', up = 0.45, yaw = 20 } },
})
View 'Home_002' (Inside('PCRoom_Lv1', {
	at = {0, -5.4}, distance = 4.2, pieces = { 'furniture/Shelving_01_01_Lv1' },
	people = { { Her, 0.9, 0.5, 'Wait', yaw = 120 } },
}))
View 'Home_003' (Inside('CraftShop', {
	at = {0, -3}, distance = 4.8,
	people = { { Gregor, -0.6, 0.2, 'TalkC', yaw = -40 }, { Him, 0.6, 0.2, 'ThinkLoop', yaw = 60 } },
}))
View 'Home_004' 'Home_006'
View 'Home_006' (Home {
	at = {-4, -6}, distance = 4.6, pieces = { 'machines/Kitchen_Lv2' },
	people = { { 'Wmn08', -0.2, 0.9, 'Work', yaw = 115 } },
})
View 'Home_007' (Home {
	at = {-2, -6}, distance = 4.4, pieces = { 'furniture/Refrigerator_01_01_Lv2' },
	people = { { Him, 0.8, 0.8, 'Wait', yaw = 130 } },
})
View 'Home_008' (Home {
	at = {1.6, -4}, distance = 6,
	pieces = {
		'furniture/Sofa_01_02_Lv2', 'furniture/Carpet_01_03_Lv2', 'furniture/Table_01_02_Lv2',
		'furniture/Bed_01_03_Lv2',
	},
})
View 'Home_009' {
	at = {50, -2.7}, distance = 4.4, people = { { Her, -0.8, 0.4, 'Letter', yaw = -40, left = 'tools/Tl_ltc_01' } },
	screen = Balloons 'icons/Letter',
}
View 'Home_011' (Home {
	at = {2.8, -5}, distance = 4.6,
	people = { { 'Wmn02', -0.9, 0 }, { 'Men06', 0, 0.1, 'HappyLoop' }, { 'Wmn07', 0.9, 0 } },
})
View 'Home_013' (Home {
	at = {4, -1.6}, distance = 4.2, turn = -55, people = { { Him, 0.9, 0.4, 'ThinkLoop', yaw = 70 } },
})
View 'Home_014' {
	at = {54, -4}, distance = 15, height = 2, pitch = 12, house = 2, people = { { Gregor, 1.6, 4, 'TriumphLoop' } },
}
View 'Home_016' (Home {
	at = {4.3, -3.5}, distance = 4.2, turn = -60, pieces = { 'furniture/Sofa_01_02_Lv2' },
	people = { { Her, 0, 0, 'SitSofa', yaw = -30 } },
})
View 'Home_017' {
	at = {-1, 0}, distance = 5, light = 'evening',
	people = { { Him, -0.5, 0.1, 'ShyLoop', yaw = -50 }, { Hedda, 0.5, 0.1, 'ShyLoop', yaw = 40, moment = 0.7 } },
	screen = Balloons 'icons/Heart',
}
View 'Home_018' {
	at = {28.4, 15}, distance = 7, height = 1.2, things = { { 'furniture/Wed_01_01', 0, -1 } },
	people = { { 'Men03', -0.5, 0.8, 'HappyLoop' }, { 'Brd_02', 0.5, 0.8, 'HappyLoop' } },
}
View 'Home_019' (Home {
	at = {1.6, -4}, distance = 3.4, height = 0.6,
	people = { { 'np_kid_f_01', 0.2, 0.3 }, { Her, -0.6, 0, 'HappyLoop', yaw = -50 } },
})
View 'Home_020' {
	at = {0, -9}, distance = 2.9, height = 0.1, pitch = 28,
	things = {
		{ 'tools/Hoe_01', -0.7, -0.5, 20, up = 0.08 }, { 'tools/Axe_01', -0.25, -0.4, 20, up = 0.08 },
		{ 'tools/Hammer_01', 0.2, -0.4, 20, up = 0.08 }, { 'tools/Jorro_01', 0.75, -0.3, 60, up = 0.24 },
	},
}
View 'Home_021' (Mine {
	at = {0, 0}, distance = 5.5,
	people = { { Him, -0.5, 0.4, 'HitGround', yaw = -60, moment = 0.3, right = 'tools/Pickaxe_01' } },
	things = { { 'mine/Ore_01', 1.3, 0 }, { 'mine/Stone', 2.1, -1.2 } },
})
View 'Home_021_2' (Mine {
	asset = 'tips_house_23_005', at = {0, 0}, distance = 5.5, screen = Dodge,
	people = { { Him, -0.4, 0.4, 'SurpriseLoop', yaw = -20 } },
	things = {
		{ 'mine/Stone', 0.1, 0.3, 40, up = 1.9, scale = 0.5 }, { 'mine/Stone', 0.8, -0.2, up = 2.3, scale = 0.4 },
	},
})
View 'Home_022' (Mine {
	set = 3, at = {0, 0}, distance = 4, screen = Dowsing,
	people = { { Her, -0.5, 0.2, 'DowsingLoop', yaw = -35, moment = 0.5, right = 'tools/Tl_dws_01' } },
})
View 'Home_023' {
	at = {-50, 58}, y = 1, turn = -55, distance = 5.5,
	people = { { Him, 0, 0, 'FishingWait', yaw = -40, right = 'tools/FishingRod_01' } },
}
View 'Home_023_2' {
	at = {-50, 58}, y = 1, turn = -55, distance = 5, screen = Line,
	people = { { Him, 0, 0, 'FishingFight', yaw = -40, moment = 0.2, right = 'tools/FishingRod_01' } },
}

-- This and that

View 'Else_001' {
	at = {54, -20}, distance = 6,
	people = { { Him, -0.6, 0.2, 'CutTreeLoop', yaw = -70, moment = 0.04, right = 'tools/Axe_01' } },
	things = { { 'scenery/Oak', 0.75, 0 } },
}
View 'Else_001b' {
	at = {0, -9}, distance = 3, pitch = 24, height = 0.1,
	things = {
		{ 'tools/Hammer_01', -0.9, -0.3, 0 }, { 'tools/Hammer_02', -0.45, -0.3, 0 },
		{ 'tools/Hammer_03', 0, -0.3, 0 }, { 'tools/Hammer_04', 0.45, -0.3, 0 }, { 'tools/Hammer_05', 0.9, -0.3, 0 },
	},
}
View 'Else_002' {
	at = {0, -8}, distance = 3, height = 0.4, pitch = 18,
	things = {
		{ 'nature/Ob_pic_mr_01_01', -0.5, 0.2 }, { 'nature/Ob_pic_bm_01_01', 0.4, 0 },
		{ 'nature/Ob_pic_mr_03_01', 0.1, 0.5 },
	},
}
View 'Else_003' {
	at = {-18, 28}, distance = 5.5,
	people = { { Her, 0, 0, 'WeedExe', yaw = -40, moment = 0.2, right = 'tools/Sickle_01' } },
	things = {
		{ 'scenery/Marram_1', -1.2, 0 }, { 'scenery/Marram_2', -0.7, -0.7 }, { 'scenery/Marram_1', 0.3, -0.9 },
		{ 'scenery/Marram_2', 1.1, -0.3 }, { 'scenery/Marram_1', 1.6, 0.5 },
	},
}
View 'Else_005' {
	at = {46, -2.6}, distance = 6, people = { { Pell, 1.2, 0.6, 'CheerLoop' } },
	things = { { 'scenery/Crate_1', -1.2, 0.8 }, { 'scenery/Crate_2', -0.3, 1 }, { 'scenery/Crate_3', 0.4, 1.1 } },
}
View 'Else_006' { at = {-38.6, -6.6}, distance = 4.4, people = { { Him, -0.8, 0.6, 'ThinkLoop', yaw = 150 } } }
View 'Else_007' {
	at = {-20, 0}, distance = 6,
	people = {
		{ Gregor, -1, 0, 'KeepItem', left = 'items/Item_Mtl_02_00' },
		{ Felix, 0.2, 0.3, 'KeepItem', right = 'items/Item_Cbg_01' }, { Eskil, 1.2, 0, 'CheerLoop' },
	},
}
View 'Else_008' {
	at = {36, 1}, distance = 4, people = { { Her, 0, 0.2, 'KeepItem', yaw = -15, right = 'items/Item_Tnp_01' } },
}
View 'Else_009' {
	at = {50, 2}, distance = 4.4, height = 0.4, pitch = 16, light = 'evening',
	people = { { Him, 0, 0, 'BreakDownLoop', yaw = -60 } },
}

-- While the game loads.
for tip, other in pairs {
	GoIngame_001 = 'Home_009', GoIngame_002 = 'Crop_003', GoIngame_003 = 'Home_023', GoIngame_004 = 'Crop_004',
	Load_001 = 'Com_002', Load_002 = 'Crop_003', Load_003 = 'Com_019', Load_004 = 'Shop_002',
} do
	View(tip)(other)
end

-- Dellby has no great heat or cold, other farms or concerts, so these are never opened.
for tip, other in pairs {
	Com_018 = 'Com_004b', Else_004 = 'Com_004b', Home_015 = 'Home_014', Else_010 = 'Com_020',
} do
	View(tip)(other)
end

return views
