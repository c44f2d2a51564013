Row 'Grass_01' { model = 'Ob_stn_gs_01_01', category = 'Grass', item = 'Weed', num = 1 }
Row 'Grass_02' { model = 'Ob_stn_gs_01_02', category = 'Grass', item = 'Weed', num = 1 }
for size = 1, 3 do
	Row('Stone_0' .. size) {
		model = ('Ob_stn_st_0%d_01'):format(size), category = 'Stone',
		level = size, hp = 4 * size, item = 'Mtl_00_01', num = 2 * size,
	}
end
for size = 1, 2 do
	Row('Tree_0' .. size) { category = 'Tree', stump = 'Stump_0' .. size }
	Row('Stump_0' .. size) { category = 'Stump' }
end
