-- What lies on the soil of fields, from spring to winter: petals, a few green leaves, gay ones, brown ones. The alpha
-- is how many.
local _, season = ...
Swatch { ({'#F7C6CE20', '#9CB85C10', '#DE8A3E40', '#8C6A4C10'})[tonumber(season)] }
