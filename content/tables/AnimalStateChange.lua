-- How fast a product comes stands in its own table; an animal that nobody looks after gives none.
local CARED_FOR = 9  -- AnimalData::StatusChangeType::DoSomething, counted from 1
for key in pairs(AnimalHarvestChange) do
	if key ~= 'None' then
		Row(key) { change = { [CARED_FOR] = { normal = AnimalHarvestChange[key] } } }
	end
end
