-- Trudy, Ivo and Toni, at each of the three levels. Each has a way of running a race.
for level = 0, 2 do
	for slot, rider in ipairs { 'Ana_01_01', 'Sro_01_01', 'ChildhoodFriend_Female' } do
		Row(('RidingTournamentEnemy_%d%d'):format(level, slot)) {
			chara_id = rider, ai_asset_path = ('Assets/BehaviorTree/RidingTournamentEnemy_0%d.asset'):format(slot),
		}
	end
end
