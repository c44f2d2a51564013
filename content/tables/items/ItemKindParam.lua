-- How eating sounds.
local BITE, SPOON, DRINK = 1, 2, 3
local vessels = {
	Soup = SPOON, Porridge = SPOON, Stew = SPOON, Chowder = SPOON,
	Custard = SPOON, Sundae = SPOON, Jar = SPOON, Glass = DRINK,
}

local sounds = {}
for _, good in ipairs(Include 'goods/All') do
	if good.kind then sounds[good.kind] = good.category == 'Milk' and DRINK or vessels[good.vessel] or BITE end
end
for kind, sound in pairs(sounds) do
	Row(kind) { play_se_type = sound }
end
