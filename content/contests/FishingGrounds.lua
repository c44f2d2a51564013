-- What stands on the beach during the fishing contest: its own spots, a flag at each, the rivals'
-- places, the mayor behind her desk, and bait on sale at the stall. Each class has fish of its own.
local _, class = ...
local land, Ways, Spot = Include 'village/Kit', Include 'land/Ways', Include 'fishing/Spot'
local c, s = Include 'style/Palette', Include 'models/parts/Simple'

local FISH = { 'Tour_Spot_start', 'Tour_Spot_002', 'Tour_Spot_003' }
local spots, flags, rivals = {}, {}, {}
for i, x in ipairs { -28, -22, -16 } do
	spots[i] = Spot('ContestSpot' .. i,
		{ spot = FISH[tonumber(class)], position = {x, 0, 54}, stand = land.On(x, 49.6), radius = 2 })
	flags[i] = land.Built('Flag', land.On(x + 1.4, 49.2), {
		s.Post(0.03, 1.5, {0, 0, 0}, c.White), s.Cut({{0, 0}, {0.55, 0.18}, {0, 0.36}}, 0.02, {0, 1.12, 0}, c.ClothRed),
	})
	rivals[i] = Object('Rival' .. i) { position = land.On(x + 3, 50.6) }
end

local mayor, place = Include('people/All').Pell, Include('people/village/Places').FishingPell

Object 'FishingGrounds' {
	FishingTournamentAssetsController { spots = 'Spots', rivals = { 'Rival1', 'Rival2', 'Rival3' } },
	Object 'Spots' (spots), flags, rivals,
	Object 'Mayor' {
		position = land.On(place[1], place[2]),
		Object 'Gate' { CharacterGate {
			character = mayor.character, objectName = mayor.id, tree = 'Idoling_M', autoTalkGroup = mayor.number,
			tournamentCreate = true,
		} },
	},
	Object 'BaitStall' {
		position = land.On(-14, 42.8), layer = 'StageObject',
		BoxCollider { trigger = true, center = {0, 0.8, 0}, size = {2, 1.6, 1.4} },
		Ways.Use('FishingTournament_Shop', 2.2),
	},
}
