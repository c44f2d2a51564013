-- The key tells how much strength an item gives back, and against what it helps.
for key, row in pairs(ItemIntakeParam) do
	local help = {}
	if key:match 'Heat' then table.insert(help, 'HeatResistance') end
	if key:match 'Cold' then table.insert(help, 'ColdResistance') end
	if key:match 'Sleep' then table.insert(help, 'SleepResistance') end
	Row(key) { recoveryValue = tonumber(key:match '%d+$') or 0, buffs = help }
end
