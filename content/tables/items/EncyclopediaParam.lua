local all = Include 'goods/All'
local mine = require 'shared/Mine'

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

local function FirstFloor(tier)
	for i, section in ipairs(mine.sections) do
		if section[1] == tier then return (i - 1) * mine.SECTION + 1 end
	end
end

-- Fish and minerals say where they are had.
local function Entry(good)
	local row = { item_id = good.items[1] }
	if good.category == 'Fish' then
		row.place_msg = { 'BOOK_IN_' .. good.water:upper(), 'BOOK_ROD_' .. good.tier }
	elseif good.category == 'Ore' and good.tier then
		row.floor = FirstFloor(good.tier)
	elseif good.category == 'Ore' then
		row.place_msg = { good.madeOf and 'BOOK_AT_WORKSHOP' or 'BOOK_AT_ROCKS' }
	end
	return row
end

for key in pairs(EncyclopediaParam) do
	local good = all.byKey[key] or all.byKey['Crop_' .. key]
	Row(key)(good and Entry(good) or { animal_param = Animal(key:match '^(%a+)_(%d+)$') })
end
