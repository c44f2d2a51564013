-- A level costs what the row of its name says. Stroking is free.
for key in pairs(FarmActionParam) do
	Row(key) { hp_cost = rawget(PlayerHpCost, key) }
end
