for breed, chick in ipairs { 'Cik_01', 'Cik_02', 'Sck_01' } do
	Row('Egg_0' .. breed) { day = 3, character = chick }
end
