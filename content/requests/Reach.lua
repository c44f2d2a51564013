-- How many of a good a farmer comes by in the five days that a wish lasts, without buying any, and the first chapter in
-- which they can.
local all = Include 'goods/All'

local AT_ONCE, WITH_A_HEN, WITH_A_COW, IN_THE_MINE, WITH_A_COPPER_HAMMER, IN_THE_ORCHARD = 3, 4, 5, 6, 8, 8

-- By a good's key, its kind, or its category and tier.
local reach = {
	Mtl_02_00 = { 25, AT_ONCE }, Mtl_00_01 = { 25, AT_ONCE },
	Ore1 = { 15, IN_THE_MINE }, Ore2 = { 15, WITH_A_COPPER_HAMMER }, Mtl_00_07 = { 2, IN_THE_MINE },
	Eg = { 5, WITH_A_HEN }, Mk = { 3, WITH_A_COW }, WL = { 1, IN_THE_MINE },
	Mr_01 = { 6, AT_ONCE }, Sf_01 = { 4, AT_ONCE }, Sf_02 = { 4, AT_ONCE }, FieldPopItem = { 2, AT_ONCE },
	Fish1 = { 6, AT_ONCE }, Fish2 = { 3, AT_ONCE },
	Fruits = { 6, IN_THE_ORCHARD },
}

local function Reach(good)
	local material = good.madeOf and good.madeOf[1]
	if material then
		local most, chapter = Reach(all.byKey[material[1]])
		return most // material[2], chapter
	end
	return table.unpack(reach[good.key] or reach[good.kind] or reach[good.category .. (good.tier or '')])
end

return Reach
