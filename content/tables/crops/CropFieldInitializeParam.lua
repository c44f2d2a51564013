-- 101 to 112: the first field, as the last farmer left it. Six turnips have sown themselves in its northmost row.
for i = 1, 6 do
	Row(100 + i) { row = 6, col = 1 + i, crop = 'Tnp_01', phase = 3, qp = 150 }
end
for i, left in ipairs {
	{1, 1, 'Grass_01'},
	{1, 6, 'Grass_01'},
	{2, 8, 'Grass_01'},
	{4, 1, 'Grass_01'},
	{1, 8, 'Stone_01'},
	{2, 2, 'Stone_01'},
} do
	Row(106 + i) { row = left[1], col = left[2], obstacle = left[3] }
end
