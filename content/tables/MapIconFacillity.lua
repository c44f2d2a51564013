-- A place's picture, where it isn't called as the place itself
local pictures = {
	DocRoom = 'house_01', PCRoom = 'myhome', PCRanch = 'animal_hut', PCRanch_Lv2 = 'animal_hut_Lv2', PCRanch_Lv3 = 'animal_hut_Lv3',
	VillageHall = 'town_hall', NewspaperShop = 'newspaper', SouvenirShop = 'souvenir', FishermanRoom = 'fissherman_house',
	FarmerRoom = 'house_01', MineManagerRoom = 'house_02', HotSpring = 'hotspring', AnimalHut = 'animal_hut_village',
}

for key in pairs(MapIconFacillity) do
	if key ~= 'None' then
		Row(key) { type = 'Facility', facillityType = pictures[key] or key:gsub('(%l)(%u)', '%1_%2'):lower() }
	end
end
