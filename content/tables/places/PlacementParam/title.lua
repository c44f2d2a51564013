-- What stands behind the title, where only the summary of a saved game is known: its chapter, and the levels of
-- TitlePlacementFlagType. There, each of these rows decides in place of the one that it is named after.
local function Level(kind, type, level) return { type = kind, param0 = TitlePlacementFlagType[type], param1 = level } end
local function From(type, level) return Level('TitlePlacementFlagGreater', type, level or 1) end
local function Until(type, level) return Level('TitlePlacementFlagLess', type, level or 1) end
local function Chapter(kind, chapter) return { type = kind, param0 = TitleBackGroundSettings['Clear_Chapter_' .. chapter] } end

for key, condition in pairs {
	Area_001_ExpansionField_06 = From 'AnimalHouseLevel',
	HotSpring_Shut = Until 'PublicBathOpen',
	Glasshouse_Boarded = Until 'SouvenirShopOpen',
	Glasshouse_Open = From 'SouvenirShopOpen',
	Orchard_Gate = Until 'OrchardOpen',
	Pinewood_Gate = Until 'ForestLevel',
	RopeBridge_Closed = Chapter('TitleChapterLess', 2),
	RopeBridge_Planks = Chapter('TitleChapterGreater', 2),
	Restaurant_Chimney = From 'RestaurantLevel',
	JettyLamp_Star = Until('GoddessLakeLevel', 2),
	JettyLamp_Plain = From('GoddessLakeLevel', 2),
	GodLake_Switch_01 = From('GoddessLakeLevel', 1),
	GodLake_Switch_02 = From('GoddessLakeLevel', 2),
	GodLake_Switch_03 = From('GoddessLakeLevel', 3),
} do Row('Title_' .. key) { condition = { condition } } end

-- The player's house and barn, which are templates of their own. The smallest house stands from the start.
local function Building(key, condition, template)
	Row('Title_' .. key) {
		condition = { condition }, asset_path = 'Assets/Prefab/3D/Stage/Area_all/Event/' .. template .. '.prefab',
	}
end
Building('HouseLevel_1', Until('HouseLevel', 2), 'MyHouse_Lv1')
for level = 2, 3 do Building('HouseLevel_' .. level, Level('TitlePlacementFlag', 'HouseLevel', level), 'MyHouse_Lv' .. level) end
for level = 0, 3 do
	Building('AnimalHouseLevel_' .. level, Level('TitlePlacementFlag', 'AnimalHouseLevel', level), 'MyBarn_Lv' .. level)
end
