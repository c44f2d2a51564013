-- No day of the calendar has this contest, and it has no ceremony. Ulf, Hedda and Gregor would be the rivals.
for level = 1, 3 do
	local rivals = {}
	for i, rival in ipairs { 'Unq_07_01', 'Brd_01_01', 'Unq_05_01' } do
		rivals[i] = { chara_id = rival, score_min = 60 * level, score_max = 120 * level }
	end
	Row('Mine_00' .. level) { start_fast_travel = 'Ft_Front_Mine', finished_fast_travel = 'Ft_Front_Mine',
		template_path = 'Assets/contests/MineStart.prefab', time_up_time = 180, result_data = rivals }
end
