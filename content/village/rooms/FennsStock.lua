-- The animals in Fenn's stable, one in each stall.
local stock = {}
for i, character in ipairs { 'Cow_02', 'Caf_03', 'Hrs_04', 'Hrs_07', 'Sep_01', 'Lam_02' } do
	stock[i] = Object('Stall' .. i) {
		position = {i * 2 - 7, 0, -6.1},
		CharacterGate { character = character, tree = 'Stabled' },
	}
end
return stock
