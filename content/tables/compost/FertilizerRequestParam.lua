-- What goes into the fertiliser machine for a batch of three. A recipe's inputs share those three points.
local WEED, MANURE, AGATE = 'Weed', 'RoomDirt_01', 'Mtl_00_08'

-- Each input is a list of its alternatives, an item and how many of it.
local function Recipe(key, inputs)
	for slot, input in ipairs(inputs) do
		local alternatives = {}
		for i = 1, #input, 2 do
			table.insert(alternatives, { item = input[i], num = input[i + 1], point = 3 / #inputs })
		end
		Row(key .. '_0' .. slot) { Param = alternatives }
	end
end

Recipe('Fertilizer_001', { { WEED, 10, MANURE, 1 } })
for mix = 5, 8 do Recipe('Fertilizer_00' .. mix, { { MANURE, 3 }, { WEED, 10 }, { AGATE, 1 } }) end
for level, manure in ipairs { 2, 5, 10 } do Recipe('Compost_00' .. level, { { WEED, 20 }, { MANURE, manure } }) end
