-- Animals without an owner, and the parts of the day in which they are about.
local animals = {
	Stray_Cat = { 'Cat_08', 'M_D_E' }, Stray_Dog = { 'Dog_05', 'D_E' }, Stray_Sheep = { 'Sep_02', 'M_D' },
	Woods_Pony = { 'Hrs_05', 'M_E' }, Woods_Cat = { 'Bct_04', 'E_N' }, Woods_Hen = { 'Ckn_02', 'M_D_E' },
}
for key, animal in pairs(animals) do Row(key) { character_param = animal[1], spawn_time = animal[2] } end
