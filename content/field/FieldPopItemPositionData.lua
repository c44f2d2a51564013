-- The centres of the colonies of finds, by their rows. The first row is empty.
local positions = { {0, 0, 0} }
for _, colony in ipairs(Include 'tables/shared/Colonies') do positions[#positions + 1] = colony.position end

FieldPopItemPositionData { positions = positions }
