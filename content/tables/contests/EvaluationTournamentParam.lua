local RIVALS = { 'Unq_03_01', 'Unq_09_01', 'Unq_10_01' } -- Osbert, Rosalba and Bruna

-- The percentages of each theme's base that the rivals reach.
for level, range in ipairs { {110, 210}, {60, 95}, {55, 82} } do
	local rivals = {}
	for i, rival in ipairs(RIVALS) do rivals[i] = { chara_id = rival, low_score = range[1], high_score = range[2] } end
	Row('Evaluation_00' .. level) {
		announce_event = EventList['EvaluationScoreAnnounceLv' .. level],
		ceremony_event = EventList['EvaluationClosingCeremony' .. level],
		finished_fast_travel = 'Ft_Area_001_01', use_theme_num = level,
		score_param = 'Level' .. level, result_data = rivals,
		schedule = 'Tournament_00', prise = { ('lv%d_top'):format(level), 'runner_up', 'consolation', 'consolation' },
	}
end
