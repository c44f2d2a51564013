-- The points of Eskil, Nils and Midge, as shares of a level's measure. There is time for five or six catches: a
-- careful angler makes some 120 points in the first class with the first rod and a bare hook, and 180 with the best rod
-- and grubs.
local RIVALS = { { 'Unq_11_01', 0.75, 1 }, { 'Hrt_01_01', 0.5, 0.9 }, { 'Unq_02_01', 0.3, 0.75 } }

for level, measure in ipairs { 90, 135, 175 } do
	local rivals = {}
	for i, rival in ipairs(RIVALS) do
		rivals[i] = { chara_id = rival[1], score_min = rival[2] * measure // 1, score_max = rival[3] * measure // 1 }
	end
	Row('Fishing_00' .. level) {
		ceremony_event = EventList['FishingClosingCeremony' .. level],
		start_fast_travel = 'Ft_FishingTournament_0' .. level,
		finished_fast_travel = 'Ft_FishingTournament_0' .. level,
		template_path = 'Assets/contests/FishingGrounds' .. level .. '.prefab',
		result_data = rivals,
	}
end
