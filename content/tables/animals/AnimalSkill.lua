-- What an animal is kept for, as the encyclopedia tells it. The other skills belong to no animal.
for _, skill in ipairs { 'GROWS', 'MILK', 'EGGS', 'WOOL', 'RIDING', 'FRIEND' } do
	Row(skill) { detail = 'ANIMAL_SKILL_' .. skill }
end
