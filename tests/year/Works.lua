-- What the afternoons are for: bags, better tools and the bigger barn, and later the mine’s treasures.
local player, fields, trade, mine = require 'Player', require 'Fields', require 'Trade', require 'Mine'
local works = {}

local MINE_IS_OPEN, BARN_IS_ON_SALE, HAS_BIG_BARN, STORY_IS_TOLD = 341, 252, 325, 11 -- flags
local SEED_MONEY, ORE_A_BAR, BARS_A_TOOL = 2000, 3, 3

local bags = { { 'Roomy bag', flag = 1101, fee = 1000 }, { 'Big bag', flag = 1102, fee = 4000 } }

-- The order of the goals. A tool takes three bars and the one before it.
local tools = {
	{ 'Copper hammer', 'Hammer_02', 'Copper bar', 'Mtl_00_02', floor = 1, fee = 500 },
	{ 'Copper watering can', 'Jorro_02', 'Copper bar', 'Mtl_00_02', floor = 1, fee = 500 },
	{ 'Copper hoe', 'Hoe_02', 'Copper bar', 'Mtl_00_02', floor = 1, fee = 500 },
	{ 'Iron hammer', 'Hammer_03', 'Iron bar', 'Mtl_00_03', floor = 6, fee = 2000 },
	{ 'Iron watering can', 'Jorro_03', 'Iron bar', 'Mtl_00_03', floor = 6, fee = 2000 },
	{ 'Iron hoe', 'Hoe_03', 'Iron bar', 'Mtl_00_03', floor = 6, fee = 2000 },
	{ 'Silver hammer', 'Hammer_04', 'Silver bar', 'Mtl_00_04', floor = 11, fee = 6000 },
}

-- A better one has been made of it.
local function HasMade(tool)
	local kind, level = tool[2]:match '^(%a+_0)(%d)$'
	for better = tonumber(level), 5 do
		if Has(kind .. better) > 0 then return true end
	end
	return false
end

local function Forge(tool)
	local ore = ORE_A_BAR * BARS_A_TOOL
	if Has(tool[4]) < ore then mine.Dig(tool[4], tool.floor, function() return Has(tool[4]) >= ore end) end
	if Has(tool[4]) < ore or not trade.IsOpenToday(trade.WORKSHOP) then return end
	trade.Visit(trade.WORKSHOP, { { name = tool[3], count = BARS_A_TOOL }, { name = tool[1] } })
end

-- It takes a day of felling and breaking.
function works.BuildBarn()
	if Flag(BARN_IS_ON_SALE) == 0 or Flag(HAS_BIG_BARN) == 1 or Money() < 20000 + SEED_MONEY then return end
	if not fields.FellTrees(60) or not fields.BreakRocks(30) or not trade.IsOpenToday(trade.WORKSHOP) then return end
	trade.Visit(trade.WORKSHOP, { { name = 'Plank', count = 30 }, { name = 'Brick', count = 10 }, { name = 'Bigger barn' } })
end

-- True once there is a hammer of that level, which deeper veins take.
function works.ForgeHammer(level)
	for _, tool in ipairs(tools) do
		local hammer = tonumber(tool[2]:match '^Hammer_0(%d)$' or 9)
		if hammer <= level and not HasMade(tool) then
			if Money() > tool.fee then Forge(tool) end
			if not HasMade(tool) then return false end
		end
	end
	return true
end

function works.GoOn()
	for _, bag in ipairs(bags) do
		if Flag(bag.flag) == 0 and Money() > bag.fee + SEED_MONEY and trade.IsOpenToday(trade.WORKSHOP) then
			return trade.Visit(trade.WORKSHOP, { { name = bag[1] } })
		end
	end
	if Flag(STORY_IS_TOLD) == 1 then return mine.Plunder() end
	for _, tool in ipairs(Flag(MINE_IS_OPEN) == 1 and tools or {}) do
		if not HasMade(tool) then
			if Money() > tool.fee + SEED_MONEY then Forge(tool) end
			return
		end
	end
end

return works
