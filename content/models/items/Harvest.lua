-- A crop or flower as it is carried: Item_Tnp_03 is the golden turnip. A giant is the plain crop with a rosette.
local key = ...
local c = Include 'style/Palette'
local crops = Include 'goods/Crops'
local p = Include 'models/crops/Parts'
local Looks = Include 'models/crops/Looks'
local Plants = Include 'models/crops/Plants'

local kind, variety = key:match '^Item_(%a+)_(%d+)'
local giant = key:match '_Giant$' or (crops.byName[kind .. '_' .. variety] or {}).isGiant

local rosette = giant and Group { at = {0.09, 0.13, 0.175}, turn = {80, 0, 0},
	p.Rosette(9, 0.06, 0.04, 0, {c.Red, c.Red}), p.Ball({0.06, 0.03, 0.06}, {0, 0.01, 0}, {c.Gold, c.Gold}, 2) }

Object(key) { MeshRenderer { mesh = Shapes { floats = true,
	Group { scale = giant and 1.8 or 1, Plants.Harvest(Looks.Of(kind, giant and 1 or tonumber(variety))), rosette or {} },
} } }
