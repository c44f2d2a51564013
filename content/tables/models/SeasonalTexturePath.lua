-- One swatch a season dresses the whole land, two more the soil of fields, and menus have a lawn for each. The other
-- rows are spare.
for season = 1, 4 do
	for _, texture in ipairs { 'tx_grassground', 'tx_dirtroad', 'tx_Vantor_GrassArrangement_01' } do
		local key = ('%s_0%d_c'):format(texture, season)
		Row(key) { path = 'Assets/textures/seasons/' .. key .. '.png' }
	end
end
for _, season in ipairs { 'spring', 'summer', 'automn', 'winter' } do
	local key = ('MV_tx_%s_01_c'):format(season)
	Row(key) { path = 'Assets/textures/viewer/' .. key .. '.png' }
end
