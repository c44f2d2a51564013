-- Each form of an animal. `from` counts it on from the forms before it: the rows for care, riding and products are
-- numbered through the family, the young first.
local forms = {
	Caf = { 'Cow', from = 0, adult = 'Cow' }, Cow = { 'Cow', from = 3, child = 'Caf', gives = 2, harvest = 2 },
	Lam = { 'Sheep', from = 0, adult = 'Sep' }, Sep = { 'Sheep', from = 2, child = 'Lam', gives = 2, change = 'Ser' },
	Ser = { 'Sheep', from = 4, child = 'Lam', harvest = 4, change = 'Sep' },
	Cik = { 'Chicken', from = 0, adult = 'Ckn' }, Ckn = { 'Chicken', from = 3, gives = 2, harvest = 3 },
	Sck = { 'Chicken', from = 2, adult = 'Slk' }, Slk = { 'Chicken', from = 5, gives = 5, harvest = 5 },
	Hrs = { 'Horse', from = 0 }, Unc = { 'Horse', from = 9 }, Dog = { 'Dog', from = 0 }, Cgi = { 'Dog', from = 9 },
	Cat = { 'Cat', from = 0 }, Bct = { 'Cat', from = 14 }, Brd = { 'Bird', from = 0 },
}
local firstModels = { Cow = 10000, Sheep = 11000, Chicken = 12000, Horse = 13000, Dog = 15000, Cat = 19000 }

for key in pairs(DomesticAnimalParam) do
	local form, number = key:match '^(%a+)_(%d+)$'
	local animal = forms[form]
	if animal then
		local family = animal[1]
		-- The row of one of its tables, or nothing when the animal has no part in it
		local function Of(from, ending) return from and ('%s_%02d%s'):format(family, from + number, ending) end
		local function Form(name) return name and name .. '_' .. number end
		local model = firstModels[family] and (CharacterParam[key] - firstModels[family]) // 100
		Row(key) {
			category = family, adult = Form(animal.adult), child = Form(animal.child), change_chara = Form(animal.change),
			product = Of(animal.gives, ''), riding = family == 'Horse' and Of(animal.from, '') or nil,
			love_change = Of(animal.from, '_Love'), health_change = Of(animal.from, '_Health'),
			harvest_change = Of(animal.harvest, '_Harvest'), grow_change = animal.adult and Of(animal.from, '_Grow'),
			sound = ('SE_%03d'):format(76 + AnimalCategory[family]), icon_path = 'ICON_ANIMAL_' .. key,
			model_viewer = model and rawget(ModelViewerParam, ('%s_%02d_Encyclopedia'):format(family, model)),
			model_preview = model and rawget(ModelViewerParam, ('%s_%02d_AnimalNote'):format(family, model)),
		}
	end
end
