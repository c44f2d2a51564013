Row 'Place_01' {
	fast_travel = 'Ft_my_house_01', map_position = {54, 2, -5}, culutre_param = 'HappinessDefault',
	HomeExitPos = {
		{ my_home = 'Ft_my_house_01', animal_home = 'Ft_my_house_04' },  -- not built yet
		{ my_home = 'Ft_my_house_01', animal_home = 'Ft_my_house_04' },
		{ my_home = 'Ft_my_house_02', animal_home = 'Ft_my_house_05' },
		{ my_home = 'Ft_my_house_03', animal_home = 'Ft_my_house_06' },
	},
}
