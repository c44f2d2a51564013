-- Working with colours that are written '#RRGGBB'.
local Color = {}

-- Red, green and blue, from 0 to 255.
function Color.Channels(color)
	return tonumber(color:sub(2, 3), 16), tonumber(color:sub(4, 5), 16), tonumber(color:sub(6, 7), 16)
end

-- The colour that lies `share` of the way from one to another.
function Color.Mix(from, to, share)
	local first, second, mixed = { Color.Channels(from) }, { Color.Channels(to) }, '#'
	for i, a in ipairs(first) do mixed = mixed .. ('%02X'):format(math.floor(a + (second[i] - a) * share + 0.5)) end
	return mixed
end

-- A colour made lighter or darker: 1 leaves it as it is.
function Color.Shade(color, factor)
	local shaded = '#'
	for _, channel in ipairs { Color.Channels(color) } do
		shaded = shaded .. ('%02X'):format(math.min(255, math.floor(channel * factor)))
	end
	return shaded
end

return Color
