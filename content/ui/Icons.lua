-- The icons and portraits that the build draws from models. An .svg of the same name takes the place of one.
--
--   model                the template that sits for it; a crate stands in for one that is missing
--   above, round, tilt   degrees from where it is seen; 25, 25 and 0 unless given
--   face = true          head and shoulders of a person
--   near                 how many times closer the face is than usual
--   slot, paint          a colour for one of the figure's own slots
--   layer = true         only what that slot paints, to lie over another portrait
--   silhouette           a colour that hides who it is
--   backdrop, swatch     make it a photograph: the model brings camera and light, and stands before that template
--   width, height        of a photograph in pixels
local c = Include 'style/Palette'
local Address = Include 'tables/shared/ModelAddress'
local looks = Include 'tables/shared/Looks'

local views = {
	Tool = { above = 10, round = 70, tilt = -45 }, Sickle = { above = 75, round = 140 }, Milker = {}, Brush = {},
	Jorro = { above = 15, round = 70 }, Fish = { above = 10, round = 80, tilt = -20 },
	Cooking = { above = 35, round = 15 }, Seed = { above = 8, round = 10, tilt = 8 },
}
for _, good in ipairs(Include 'goods/All') do
	local view = views[good.category] or good.level and not good.look and views.Tool or {}
	Icon('ui/items/ITEM_ICON_' .. good.key) {
		model = Address(good.model or 'None', good.level and not good.look),
		above = view.above, round = view.round, tilt = view.tilt,
	}
end

for sex, who in pairs { M = 'Men', F = 'Wmn' } do
	for i, outfit in ipairs { 1, 2, 5, 6, 7, 8, 9, 10 } do
		Icon(('ui/items/ITEM_ICON_CLOTHES_01_%s_%03d_00'):format(sex, i)) {
			model = ('Assets/models/people/%s%02d.prefab'):format(who, outfit),
			above = 6, round = 14,
		}
	end
end

local function Portrait(name, model, more)
	more.model, more.face = 'Assets/models/people/' .. model .. '.prefab', true
	more.above, more.round = more.above or 4, more.round or 14
	Icon('ui/people/' .. name)(more)
end

local people = { Chf_M = 'Men_02', Chf_F = 'Wmn_02', God = 'God_01', Child = 'np_kid_m_03' }
for name in ('Ana Aut Brd Est Hrt Mrk Sro Vel Ygo'):gmatch '%a+' do people[name .. '_01'] = name .. '_01' end
for i = 1, 13 do people[('Unq_%02d'):format(i)] = ('Unq_%02d'):format(i) end
for age = 1, 3 do people['Child_0' .. age] = 'np_kid_m_0' .. age end
for name, model in pairs(people) do
	Portrait('ICON_NPC_' .. name, model, {})
	Portrait('ICON_NPC_' .. name .. '_Unknown', model, { silhouette = c.InkSoft })
end

-- The player and the child are put together from the skin, the hair and the eyes that they have. Whoever chooses eyes
-- looks into them.
local function Layers(name, model, choosesEyes)
	for _, part in ipairs {
		{ 'SKIN', 'skin', looks.skins }, { 'HAIR', 'hair', looks.hairs }, { 'EYE', 'eyes', looks.eyes },
	} do
		for i, color in ipairs(part[3]) do
			local more = part[2] == 'eyes' and choosesEyes and { near = 5, above = -15, round = 23 }
				or { layer = part[2] ~= 'skin' or nil }
			more.slot, more.paint = part[2], color
			Portrait(('%s_%s_%03d_00'):format(name, part[1], i), model, more)
		end
	end
end
for sex, who in pairs { M = { 'Men01', 'm' }, F = { 'Wmn01', 'w' } } do
	Portrait('ICON_PC_01_' .. sex .. '_000_00', who[1], {})
	Layers('ICON_PC_02_' .. sex, who[1])
	Layers('Icon_PC_01_' .. sex, who[1], true)
	for age = 1, 3 do Layers(('ICON_CH_0%d_%s'):format(age, sex), ('np_kid_%s_0%d'):format(who[2], age)) end
end

for kind, count in pairs {
	Caf = 3, Cow = 3, Lam = 2, Sep = 2, Ser = 2, Cik = 2, Ckn = 2, Sck = 1, Slk = 1, Hrs = 9, Dog = 9, Cgi = 5,
	Cat = 14, Bct = 5, Unc = 2,
} do
	for i = 1, count do
		Icon(('ui/animals/ICON_ANIMAL_%s_%02d'):format(kind, i)) {
			model = ('Assets/models/animals/%s_%02d.prefab'):format(kind, i),
			above = 12, round = 40,
		}
	end
end
Icon 'ui/animals/ICON_ANIMAL_Brd_01' { model = 'Assets/models/animals/Bird_04.prefab', above = 12, round = 40 }

-- The furniture, as it stands in the smallest house, and samples of its wallpapers and floors.
for kind, styles in pairs {
	Bed = {1, 7}, Shelving = {1, 7}, Table = {1, 7}, Refrigerator = {1, 2}, AnimalFood = {1, 1}, Sofa = {1, 4},
	Wall = {3, 7}, Floor = {3, 7}, Carpet = {2, 7},
} do
	for style = styles[1], styles[2] do
		local key, form = ('%s_01_%02d'):format(kind, style), (kind == 'Wall' or kind == 'Floor') and 'Sample' or 'Lv1'
		Icon('ui/furniture/ICON_FURNITURE_' .. key) {
			model = ('Assets/models/furniture/%s_%s.prefab'):format(key, form),
			above = ({ Carpet = 55, Floor = 35, Wall = 12 })[kind],
			round = ({ Floor = 45, Wall = 16 })[kind],
		}
	end
end

-- Otto's photographs, for the ending roll.
for _, photo in ipairs(Include 'models/photos/Album') do
	Icon('ui/endroll/endroll_photo_' .. photo.key) {
		model = ('Assets/models/photos/Photo_%s.prefab'):format(photo.key),
		backdrop = 'Assets/village/Scenery.lua',
		swatch = ('Assets/textures/seasons/tx_grassground_0%d_c.png'):format(photo.season or 1),
	}
end

-- The pictures of the tips.
for _, view in ipairs(Include 'ui/tips/Views') do
	Icon('ui/tips/' .. Include('ui/tips/Views').PictureOf(view.key)) {
		model = ('Assets/models/photos/Tip_%s.prefab'):format(view.key),
		backdrop = view.backdrop or 'Assets/village/Scenery.lua',
		swatch = ('Assets/textures/seasons/tx_grassground_0%d_c.png'):format(view.season or 1),
		width = 640, height = 464,
	}
end
