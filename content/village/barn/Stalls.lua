-- The barn's fittings: troughs along the far wall and one side, nests along the other, and beds of straw between them.
local fittings = Include 'models/barn/Fittings'
local s = Include 'models/parts/Simple'
local Ways = Include 'land/Ways'
local parts = Include 'village/barn/Parts'
local v = Include 'tables/shared/Village'

local placesForEachSize = { PCRanch_Lv1 = 2, PCRanch_Lv2 = 5, PCRanch_Lv3 = 8 } -- of animals, as in MyHomeLevel

-- Rows of places across the free floor, set off from each other by a share of a step.
local function Grid(side, back, columns, rows, shift)
	local places = {}
	for i = 0, columns * rows - 1 do
		local across, along = (i % columns + shift) / columns, (i // columns + shift) / rows
		places[i + 1] = { (across * 2 - 1) * (side - 1.7), back + 2 + along * (-back - 4) }
	end
	return places
end

return function(key)
	local count = placesForEachSize[key]
	local side, back = v[key].size[1] / 2 + 1, -v[key].size[2] - 2
	local function Along(i) return back + 2.2 + (i - 1) * math.min(1.5, (-back - 4) / (count - 1)) end
	local function Trough(place) return parts.FoodPlace(place, fittings.Trough(), {0.82, 0.6, 0.54}, 0.22, 1.42) end
	local beds = Grid(side, back, math.max(2, (count + 1) // 2), count > 2 and 2 or 1, 0.5)
	-- Muck falls between the rows of beds: nobody could reach it under a sick cow.
	local muck = {}
	for row = 0, count > 2 and 2 or 1 do
		for column = 0, 3 do
			table.insert(muck, {
				(column - 1.5 + row % 2 * 0.2) / 2 * (side - 1.7),
				back + 2 + row / (count > 2 and 2 or 1) * (-back - 4.7),
			})
		end
	end

	return Object 'AnimalHouse' {
		AnimalHouseManagerImpl {
			foodPlace = 'Troughs', beds = parts.Names('Bed', count), smallBeds = parts.Names('Nest', count),
			incubators = { 'EggPlace' }, animalExitPos = 'AnimalExit',
			startPositions = 'Starts', dirtPositions = 'Dirt',
		},
		Object 'Troughs' {
			s.Times(count, function(i) return Trough { (i - (count + 1) / 2) * 1.45, back + 0.45 } end),
			s.Times(count, function(i) return Trough { side - 0.45, Along(i), -90 } end),
		},
		s.Times(count, function(i) return parts.Standing('Bed' .. i, beds[i], fittings.Bedding(i)) end),
		s.Times(count, function(i)
			return parts.Standing('Nest' .. i, { 0.5 - side, Along(i), 90 }, fittings.Nest(i), {0.7, 0.6, 0.7},
				{ AnimalBed {}, Object 'Seat' { position = {0, 0.24, 0} } })
		end),
		-- The events belong to the place of the egg, which holds nothing else.
		parts.Standing('Incubator', { -3.3, -0.65 }, fittings.Incubator(), nil, Object 'EggPlace' {
			layer = 'StageObject', BoxCollider { center = {0, 0.5, 0}, size = {0.75, 1, 0.75} }, Ways.Use 'Incubator',
		}),
		parts.Notebook { -1.9, -0.55 },
		Object 'AnimalExit' { position = {0, 0, -1.6} },
		-- An even number of columns: in one straight before the door, nobody could walk up to the animal at the back.
		parts.Spots('Starts', Grid(side, back, count > 5 and 6 or 4, count // 3 + 2, 0.5)),
		parts.Spots('Dirt', muck),
	}
end
