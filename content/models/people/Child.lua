-- The player's child as a baby, a toddler and a child, in a smock with stars. Skin, hair and eyes are inherited.
local name, sex, age = ...
local c = Include 'style/Palette'
local Figure = Include 'models/people/kit/Figure'
local Clothes = Include 'models/people/kit/Clothes'
local With = Include('models/people/kit/Paint').With

local isGirl, smock = sex == 'w', '#6F8FD0'
local ages = {
	{ size = 0.36, head = 1.6, girth = 1.3, belly = 0.03, style = 'Wisp', barefoot = true, graph = 'Assets/animations/Baby.lua' },
	{ size = 0.48, head = 1.45, girth = 1.2, belly = 0.02, style = isGirl and 'Bob' or 'Crop', graph = 'Assets/animations/Baby.lua' },
	{ size = 0.66, head = 1.25, style = isGirl and 'Braids' or 'Short' },
}

return Figure(name, With({ skin = 'skin', hair = 'hair', eyes = 'eyes', eyeSize = 1.15, nose = 0.8, lashes = isGirl, top = smock, legs = c.ClothCream, shorts = true,
	wears = { Clothes.Skirt(smock, -0.24, 0.05), Clothes.Spots({ c.Yellow }, 12), Clothes.Collar(c.White) } }, ages[tonumber(age)]))
