-- Large animals are those not named here.
local SMALL, PET = 1, 2
for _, animal in ipairs { 'Chicken', 'Rabbit' } do
	Row(animal) { category = SMALL }
end
for _, animal in ipairs { 'Dog', 'Cat', 'Bird' } do
	Row(animal) { category = PET }
end
