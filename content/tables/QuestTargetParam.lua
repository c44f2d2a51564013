local TREES, STONES, GRASS = 0, 1, 2
for group = 1, 2 do
	Row('TreeGroup_' .. group) { target_type = TREES }
	Row('StoneGroup_' .. group) { target_type = STONES }
	Row('GrassGroup_' .. group) { target_type = GRASS }
end
