-- One swatch a season dresses the whole land, and two more the soil of fields. The other rows are spare.
for season = 1, 4 do
	for _, texture in ipairs { 'tx_grassground', 'tx_dirtroad', 'tx_Vantor_GrassArrangement_01' } do
		local key = ('%s_0%d_c'):format(texture, season)
		Row(key) { path = 'Assets/textures/seasons/' .. key .. '.png' }
	end
end
