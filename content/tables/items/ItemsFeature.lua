-- Only produce has features, since every theme names a kind of it.
local function Marks(names, ...)
	local own, marks = {}, {}
	for _, name in pairs { ... } do own[name] = true end
	for name in names:gmatch '%S+' do table.insert(marks, own[name] == true) end
	return marks
end

for _, like in ipairs(Include 'goods/Features') do
	local key = like.good.subcategory or like.good.name or like.good.key:gsub('^WL_01', 'Wl')
	if rawget(ItemsFeature, key) then
		Row(key) {
			shapes = Marks('Circle Square Long', like.shape),
			colors = Marks('Red Yellow Green Blue Orange Purple Pink Black White', like.color),
			seasons = Marks('Spring Summer Autumn Winter', table.unpack(like.seasons)),
			places = Marks('Sea Forest Field', like.place),
			category = Marks('Fruit Vegetable Flower Mushroom Shellfish Milk Egg Wool', like.kind),
		}
	end
end
