local works = Include 'goods/Works'

-- Levels 0 to 3 of something that is enlarged: each further field is a list by level.
local function Levels(key, flags, fields)
	local levels = {}
	for level = 1, #flags + 1 do
		levels[level] = { condition = flags[level - 1] }
		for field, values in pairs(fields) do levels[level][field] = values[level] end
	end
	Row(key) { Level = levels }
end

Levels('MyHomeLevel', works.house.flags, {
	param1 = { 1, 1, 3, 5 },  -- pets
	obj_name = { 'MyHouse_Lv1', 'MyHouse_Lv1', 'MyHouse_Lv2', 'MyHouse_Lv3' },
	ftId = { 'Ft_my_room_01', 'Ft_my_room_01', 'Ft_my_room_02', 'Ft_my_room_03' },
})

local stalls = { 0, 2, 5, 8 }
Levels('MyAnimalHouseLevel', works.barn.flags, {
	param0 = { 0, 40, 99, 200 }, param1 = stalls, param2 = stalls, param3 = stalls, param4 = { 3, 5, 8, 12 },
	obj_name = { 'MyBarn_Lv0', 'MyBarn_Lv1', 'MyBarn_Lv2', 'MyBarn_Lv3' },
	ftId = { 'Ft_my_room_04', 'Ft_my_room_04', 'Ft_my_room_05', 'Ft_my_room_06' },
})

-- Each house has its kitchen, with so many stoves.
for house, stoves in ipairs { 1, 2, 4 } do
	Levels('MyKitchenHouseLevel' .. house, {},
		{ param0 = { stoves }, obj_name = { 'Assets/models/machines/Kitchen_Lv' .. house .. '.prefab' } })
end

Levels('MyShelving', works.shelves.flags, { param0 = works.shelves.places })
Levels('MyRefrigerator', works.refrigerator.flags, { param0 = works.refrigerator.places })
for _, group in ipairs { 'Food', 'Item', 'Material' } do
	Levels('ItemBag_' .. group, works.bag.flags, { param0 = works.bag.places })
end
Levels('ItemBag_Important', {}, { param0 = { 40 } })
