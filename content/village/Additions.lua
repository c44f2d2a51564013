-- What stands in the village and its rooms besides the land and its houses, scene by scene. Each file returns a
-- list of objects, or a function that makes one of the scene's key. They go below the scene's root: in the village
-- their places are the world's, in a room they count from its doorway.
local files = {
	Area_001 = {
		'village/Music', 'village/Meadow', 'village/Snow',
		'village/Boxes', 'village/Newspaper', 'village/MineMouth', 'village/Bath',
		'village/farm/Fields', 'village/farm/Yard', 'village/farm/Timber',
		'village/barn/Pasture',
		'story/Triggers', 'story/Finds', 'story/Wedding',
		'fishing/Village',
		'contests/Desks',
		'festivals/Grounds',
	},
	PCRoom_Lv1 = {
		'village/rooms/Furniture', 'village/rooms/Dresser', 'village/rooms/FertilizerMachine', 'village/barn/PetCorner',
	},
	PCRoom_Lv2 = {
		'village/rooms/Furniture', 'village/rooms/Dresser', 'village/rooms/FertilizerMachine', 'village/barn/PetCorner',
	},
	PCRoom_Lv3 = {
		'village/rooms/Furniture', 'village/rooms/Dresser', 'village/rooms/Family',
		'village/rooms/FertilizerMachine', 'village/barn/PetCorner',
	},
	PCRanch_Lv1 = { 'village/barn/Stalls', 'village/barn/FeedMachine', 'story/Finds' },
	PCRanch_Lv2 = { 'village/barn/Stalls', 'village/barn/FeedMachine', 'story/Finds' },
	PCRanch_Lv3 = { 'village/barn/Stalls', 'village/barn/FeedMachine', 'story/Finds' },
	GeneralShop = { 'village/rooms/Counter' },
	CraftShop = { 'village/rooms/Counter' },
	AnimalShop = { 'village/rooms/Counter' },
	Restaurant = { 'village/rooms/Counter' },
	AnimalHut = { 'village/rooms/FennsStock' },
}

return function(key)
	local objects = { Include('people/village/Indoors')(key) }
	for _, file in ipairs(files[key] or {}) do
		local made = Include(file)
		table.insert(objects, type(made) == 'function' and made(key) or made)
	end
	return objects
end
