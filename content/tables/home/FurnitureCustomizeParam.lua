-- The furniture in its order, cut into the menu's lists.
local next = 0
local function Take(count)
	local rows = {}
	for i = 1, count do
		rows[i], next = next, next + 1
	end
	return rows
end

local beds, shelves, refrigerators, plates = Take(7), Take(7), Take(2), Take(2)
local sofas, tables, walls, floors, carpets = Take(4), Take(7), Take(6), Take(6), Take(6)
Row 'Furniture' {
	bed_type = beds, shelving_type = shelves, refrigerator_type = refrigerators, animalfood_type = plates,
	sofa_type = sofas, table_type = tables, wall_type = walls, floor_type = floors, carpet_type = carpets,
}
