-- The pieces of the map's picture that come and go, by their rows of MapIconChangeObject. Each has the box of the world
-- that it covers, {x0, z0, x1, z1}, and a function that draws it, as village/map/Drawing.lua does the rest.
local c = Include 'style/Palette'
local v, fields = Include 'tables/shared/Village', Include 'tables/shared/Fields'
local pen = Include 'village/map/Pen'
local pieces = {}

local function Piece(key, x, z, reach, Draw)
	pieces[key] = { key = key, box = {x - reach[1], z - reach[2], x + reach[1], z + reach[3]}, Draw = Draw }
	table.insert(pieces, pieces[key])
end

for step = 1, 5 do
	Piece('PCExpansionField_0' .. step, 66, 19, {20, 16, 16}, function()
		local drawing = ''
		for _, field in ipairs(fields) do
			if field.flag == 330 + step then drawing = drawing .. pen.Moved(-field.x, field.z, 1, pen.Field(9.6, 7.6)) end
		end
		return drawing
	end)
end
Piece('PCExpansionField_06', 87.5, -16, {9, 14, 13}, function()
	local turned = {}
	for i, point in ipairs(Include('village/farm/Places').pasture) do turned[i] = { -point[1], point[2] } end
	return pen.Fence(turned, c.WoodLight)
end)
for buildings, look in pairs {
	[v.House] = { roof = '#DA7C5D' },
	[v.Barn] = { roof = '#978880', wall = '#D9705A', door = c.White, gabled = true },
} do
	for _, building in ipairs(buildings) do
		local x, z = table.unpack(building.door)
		Piece(building.key, x, z, {8, 10, 1}, function()
			return pen.Moved(-x, z, 1, pen.House(building.size[1], building.size[2], look))
		end)
	end
end
for key, at in pairs { Fence_ForestArea = {-62, -52}, Fence_Orchard = {-64, -24} } do
	Piece(key, at[1], at[2], {1, 2, 2}, function() return pen.Moved(-at[1], at[2], 1, pen.Gate()) end)
end

return pieces
