-- A place's picture, where it isn't called as the place itself
local pictures = {
	DocRoom = 'house_01', PCRoom = 'myhome', PCRanch = 'animal_hut',
	PCRanch_Lv2 = 'animal_hut_Lv2', PCRanch_Lv3 = 'animal_hut_Lv3',
	VillageHall = 'town_hall', NewspaperShop = 'newspaper',
	SouvenirShop = 'souvenir', FishermanRoom = 'fissherman_house',
	FarmerRoom = 'house_01', MineManagerRoom = 'house_02', HotSpring = 'hotspring', AnimalHut = 'animal_hut_village',
}

-- Those that aren't always there
local placements = {
	PCRanch = 'PCRanch_Lv1_Map', PCRanch_Lv2 = 'PCRanch_Lv2_Map', PCRanch_Lv3 = 'PCRanch_Lv3_Map',
	EvaluationTournament = 'Judging_Desk', FishingTournament = 'Fishing_Desk', RidingTournament = 'Race_Desk',
}

for key in pairs(MapIconFacillity) do
	if key ~= 'None' then
		Row(key) {
			type = 'Facility', facillityType = pictures[key] or key:gsub('(%l)(%u)', '%1_%2'):lower(),
			textId = 'MAP_' .. key:gsub('_Lv%d$', ''),
			placement_ID = placements[key] or key:match 'Festival$' and key .. '_Map' or nil,
		}
	end
end
