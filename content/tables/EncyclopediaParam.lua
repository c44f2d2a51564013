-- The animals' pages are numbered by family, in the order of their table.
local families = {
	Cow = { 'Caf', 'Cow' }, Sheep = { 'Lam', 'Sep' }, Chicken = { 'Cik', 'Sck', 'Ckn', 'Slk' }, Horse = { 'Hrs' },
	Dog = { 'Dog', 'Cgi' }, Cat = { 'Cat', 'Bct' },
}

local function Animal(family, number)
	local members = {}
	for key, row in pairs(DomesticAnimalParam) do
		for _, kind in ipairs(families[family] or {}) do
			if key:sub(1, 3) == kind then
				table.insert(members, row)
			end
		end
	end
	table.sort(members)
	return members[tonumber(number)]
end

for key in pairs(EncyclopediaParam) do
	local item
	for _, name in ipairs { key, 'CropLv1_' .. key, (key:gsub('^Fish', 'FishLv1')), (key:gsub('^Dish', 'DishLV1')) } do
		item = item or rawget(ItemParam, name)
	end
	Row(key) { item_id = item, animal_param = not item and Animal(key:match '^(%a+)_(%d+)$') or nil }
end
