-- The player's child as a baby, a toddler and a child, in a smock with stars. Skin, hair and eyes are inherited.
local name, sex, age = ...
local c = Include 'style/Palette'
local Figure = Include 'models/people/kit/Figure'
local Clothes = Include 'models/people/kit/Clothes'
local With = Include('models/people/kit/Paint').With

local isGirl, smock = sex == 'w', '#6F8FD0'
local ages = {
	{
		size = 0.36, head = 1.6, girth = 1.3, belly = 0.03, style = 'Wisp', barefoot = true,
		graph = 'Assets/animations/Baby.lua?{1}',
	},
	{
		size = 0.48, head = 1.45, girth = 1.2, belly = 0.02, style = isGirl and 'Bob' or 'Crop',
		graph = 'Assets/animations/Baby.lua?{2}',
	},
	{ size = 0.66, head = 1.25, style = isGirl and 'Braids' or 'Short' },
}

-- Where the balloon of a need hangs while it stands, and while it lies.
local anchors = {
	Object 'EffectPosition_ef_emt_common_01' { position = {0, 0.3, 0} },
	Object 'EffectPosition_ef_emt_common_02' { position = {0, 0.05, -0.1} },
}

return Figure(name, With({
	extras = anchors, skin = 'skin', hair = 'hair', eyes = 'eyes', eyeSize = 1.15, nose = 0.8, lashes = isGirl,
	top = smock, legs = c.ClothCream, shorts = true,
	wears = { Clothes.Skirt(smock, -0.24, 0.05), Clothes.Spots({ c.Yellow }, 12), Clothes.Collar(c.White) },
}, ages[tonumber(age)]))
