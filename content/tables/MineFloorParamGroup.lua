local sections = {}
for i = 0, 20 do
	sections[i + 1] = i
end
Row 'Mine_Home_FloorParam' { floorParam = sections }
