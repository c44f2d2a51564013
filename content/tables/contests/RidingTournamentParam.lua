for level, ceremony in ipairs { 'RidingClosingCeremony', 'RidingClosingCeremony2', 'RidingClosingCeremony3' } do
	local rivals = {}
	for slot, horse in ipairs { 'Hrs_02', 'Hrs_08', 'Hrs_07' } do
		rivals[slot] = {
			chara_id = ('RidingTournamentEnemy_%d%d'):format(level - 1, slot),
			ride_animal_id = horse, ride_animal_name = 'CONTEST_HORSE_' .. slot,
		}
	end
	Row('Riding_00' .. level) {
		opening_event = EventList.RidingOpeningCeremony, ceremony_event = EventList[ceremony],
		start_fast_travel = 'Ft_RidingTournament_0' .. level,
		finished_fast_travel = 'Ft_house_09', rank_text = 'CONTEST_COURSE_' .. level,
		borrow_ride_animal = 'Hrs_01', borrow_ride_animal_name = 'CONTEST_HORSE_LENT', result_data = rivals,
	}
end
