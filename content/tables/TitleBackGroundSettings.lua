-- The further the story has come, the more of the valley the title shows. Each row draws from its latest eight views.
local views = { 'Default' }
for row = 0, 11 do
	local offered = {}
	for i = 1, 8 do offered[i] = views[(i - 1) % #views + 1] end
	Row(row) { useSettings = offered }
end
