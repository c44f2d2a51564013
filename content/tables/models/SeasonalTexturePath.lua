-- One swatch a season dresses the whole land. The other rows are spare.
for season = 1, 4 do
	local key = ('tx_grassground_0%d_c'):format(season)
	Row(key) { path = 'Assets/textures/seasons/' .. key .. '.png' }
end
