Row 'settings' { bonus = {
	{ num_line = 10, bonus_value = 1.2 }, { num_line = 20, bonus_value = 1.5 }, { num_line = 30, bonus_value = 2 },
} }
