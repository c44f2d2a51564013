-- What the summary of a saved game remembers for the village behind the title, in the order in which it comes.
local works = Include 'goods/Works'

local flags = {
	HouseLevel = works.house.flags,
	AnimalHouseLevel = works.barn.flags,
	FieldLevel = { 331, 332, 333, 334, 335 },
	ForestLevel = { 357 },
	GoddessLakeLevel = { 224, 264, 304 },
	RestaurantLevel = { 243 },
	PublicBathOpen = { 354 },
	MineOpen = { 341 },
	FertilizerManufacturerOpen = { 358 },
	UnmannedStoreOpen = { 353 },
	BulletinBoardOpen = { 352 },
	SouvenirShopOpen = { 355 },
	OrchardOpen = { 356 },
	NewsPaperVendorOpen = { 360 },
}

for key in pairs(TitlePlacementFlagType) do
	Row(key) { name = key, targetFlags = flags[key] }
end
