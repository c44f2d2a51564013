-- Each form of an animal. `from` counts it on from the forms before it: the rows for care, riding and products are
-- numbered through the family, the young first.
local forms = {
	Caf = { 'Cow', from = 0, adult = 'Cow' },
	Cow = { 'Cow', from = 3, child = 'Caf', gives = 2, harvest = 2 },
	Lam = { 'Sheep', from = 0, adult = 'Sep' },
	Sep = { 'Sheep', from = 2, child = 'Lam', gives = 2, harvest = 4, change = 'Ser' },
	Ser = { 'Sheep', from = 4, child = 'Lam', harvest = 4, change = 'Sep' },
	Cik = { 'Chicken', from = 0, adult = 'Ckn' },
	Ckn = { 'Chicken', from = 3, gives = 2, harvest = 3 },
	Sck = { 'Chicken', from = 2, adult = 'Slk' },
	Slk = { 'Chicken', from = 5, gives = 5, harvest = 5 },
	Hrs = { 'Horse', from = 0 },
	Unc = { 'Horse', from = 9 },
	Dog = { 'Dog', from = 0 },
	Cgi = { 'Dog', from = 9 },
	Cat = { 'Cat', from = 0 },
	Bct = { 'Cat', from = 14 },
	Brd = { 'Bird', from = 0 },
}
local firstModels = { Cow = 10000, Sheep = 11000, Chicken = 12000, Horse = 13000, Dog = 15000, Cat = 19000 }

-- How each family lives. `reach` is how far from a trough a grown one stands to eat, in metres. From the love
-- `follows` on, one that is stroked stays at the player's heels.
local SMALL, MIDDLE, BIG = 0, 1, 2
local greens = { 'Tnp_01', 'Crt_01', 'Cbg_01', 'Ltc_01', 'Spn_01', 'Brc_01' }
local inedible = { 'Seed', 'Seedling', 'Fertilizer', 'Compost', 'FarmItem', 'Wood', 'Ore', 'Wool' }
local families = {
	Cow = { skill = 'MILK', body = BIG, grow = 10, dirty = 0.3, reach = 1.1, likes = greens, refuses = 'Fish' },
	Sheep = { skill = 'WOOL', body = MIDDLE, grow = 8, dirty = 0.3, reach = 0.85, likes = greens, refuses = 'Fish' },
	Horse = {
		skill = 'RIDING', body = BIG, dirty = 0.3, reach = 1.2,
		likes = { 'Crt_01', 'Crt_02', 'Tnp_01', 'Ltc_01' },
		refuses = 'Fish',
	},
	Chicken = { skill = 'EGGS', body = SMALL, grow = 5, dirty = 0.1, reach = 0.6, likes = greens, refuses = 'Egg' },
	Dog = { body = SMALL, reach = 0.55, follows = 10, likes = { 'Pto_01', 'Pto_02', 'Crt_01' }, refuses = 'Flower' },
	Cat = { body = SMALL, reach = 0.45, follows = 50, likes = { 'Spn_01', 'Brc_01' }, refuses = 'Flower' },
	Bird = { body = SMALL, reach = 0.4, likes = greens, refuses = 'Egg' },
}
local function Likes(family)
	local items = {}
	for i, crop in ipairs(family.likes) do items[i] = 'CropLv1_' .. crop end
	return items
end

for key in pairs(DomesticAnimalParam) do
	local form, number = key:match '^(%a+)_(%d+)$'
	local animal = forms[form]
	if animal then
		local family = animal[1]
		-- The row of one of its tables, or nothing when the animal has no part in it
		local function Of(from, ending) return from and ('%s_%02d%s'):format(family, from + number, ending) end
		local function Form(name) return name and name .. '_' .. number end
		local model = firstModels[family] and (CharacterParam[key] - firstModels[family]) // 100
		local life = families[family]
		Row(key) {
			name_msg = 'ANIMAL_NAME_' .. key, desc_msg = 'ANIMAL_ABOUT_' .. key,
			body_type = animal.adult and math.min(life.body, MIDDLE) or life.body,
			distance_food_place = life.reach * (animal.adult and 0.8 or 1),
			grow = animal.adult and life.grow, dirty = life.dirty,
			can_harvest_pt = (animal.gives or animal.harvest) and 100,
			follow_love = life.follows, max_love_item_count = 3, like_item = Likes(life),
			dislike_category = { life.refuses, table.unpack(inedible) },
			skill = animal.adult and 'GROWS' or life.skill or 'FRIEND',
			category = family, adult = Form(animal.adult),
			child = Form(animal.child), change_chara = Form(animal.change),
			product = Of(animal.gives, ''), riding = family == 'Horse' and Of(animal.from, '') or nil,
			love_change = Of(animal.from, '_Love'), health_change = Of(animal.from, '_Health'),
			harvest_change = Of(animal.harvest, '_Harvest'),
			grow_change = animal.adult and Of(animal.from, '_Grow'),
			sound = ('SE_%03d'):format(76 + AnimalCategory[family]), icon_path = 'ICON_ANIMAL_' .. key,
			model_viewer = model and rawget(ModelViewerParam, ('%s_%02d_Encyclopedia'):format(family, model)),
			model_preview = model and rawget(ModelViewerParam, ('%s_%02d_AnimalNote'):format(family, model)),
		}
	end
end
