-- Family, young and grown kind of each.
local kinds = {
	Caf = { 'Cow', adult = 'Cow' }, Cow = { 'Cow', child = 'Caf' },
	Lam = { 'Sheep', adult = 'Sep' }, Sep = { 'Sheep', child = 'Lam' }, Ser = { 'Sheep', child = 'Lam', fleeced = 'Sep' },
	Cik = { 'Chicken', adult = 'Ckn' }, Ckn = { 'Chicken', child = 'Cik' },
	Sck = { 'Chicken', adult = 'Slk' }, Slk = { 'Chicken', child = 'Sck' },
	Hrs = { 'Horse' }, Unc = { 'Horse' }, Dog = { 'Dog' }, Cgi = { 'Dog' }, Cat = { 'Cat' }, Bct = { 'Cat' }, Brd = { 'Bird' },
}

for key in pairs(DomesticAnimalParam) do
	local name, number = key:match '^(%a+)(_%d+)$'
	local kind = kinds[name]
	if kind then
		Row(key) {
			category = kind[1], adult = kind.adult and kind.adult .. number, child = kind.child and kind.child .. number,
			change_chara = kind.fleeced and kind.fleeced .. number, icon_path = 'ICON_ANIMAL_' .. key,
		}
	end
end
