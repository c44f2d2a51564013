local function Prizes(row, ...)
	local prizes = {}
	for i, prize in ipairs { ... } do prizes[i] = { itemid = prize[1], num = prize[2] } end
	Row(row) { prise = prizes }
end

-- Worth about 1,000, 2,500 and 5,000 G.
Prizes('lv1_top', { 'Cl_01_01', 2 }, { 'Fertilizer_01', 33 })
Prizes('lv2_top', { 'Cl_01_02', 4 }, { 'MiraclePotion', 2 })
Prizes('lv3_top', { 'Cl_01_02', 8 }, { 'Tf_01_02', 20 })
Prizes('runner_up', { 'Fertilizer_01', 10 })
Prizes('consolation', { 'Fertilizer_01', 3 })
