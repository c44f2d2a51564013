-- Where dogs and cats eat and sleep: in the house, beside the door.
local fittings = Include 'models/barn/Fittings'
local s = Include 'models/parts/Simple'
local parts = Include 'village/barn/Parts'
local v = Include 'tables/shared/Village'

local pets = { PCRoom_Lv1 = 1, PCRoom_Lv2 = 3, PCRoom_Lv3 = 5 } -- as in MyHomeLevel

return function(key)
	local count, side = pets[key], v[key].size[1] / 2 + 1
	return Object 'Pets' {
		AnimalHouseManagerImpl {
			houseType = 'MyHouse', foodPlace = 'Bowls', beds = parts.Names('Basket', count),
			animalExitPos = 'AnimalExit', startPositions = 'Starts',
		},
		Object 'Bowls' (s.Times(count, function(i)
			return parts.FoodPlace({ 0.35 - side, -0.9 - i * 0.5, 90 }, fittings.Bowl(i), {0.36, 0.12, 0.36}, 0.04)
		end)),
		s.Times(count, function(i)
			return parts.Standing('Basket' .. i, { i * 0.82 - side - 0.1, -0.55 }, fittings.Basket(i))
		end),
		parts.Notebook { 1.5, -0.45 },
		Object 'AnimalExit' { position = {0, 0, -1.4} },
		parts.Spots('Starts', s.Times(count, function(i) return { i * 0.8 - side + 0.6, -1.6 } end)),
	}
end
