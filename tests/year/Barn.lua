-- The animals' morning, and what is bought for them.
local player, trade = require 'Player', require 'Trade'
local barn = {}

local DOOR = { 71, -5 }
local ANIMALS_ON_SALE = 232 -- a flag
local HAS_BIG_BARN = 325
local function Stalls() return Flag(HAS_BIG_BARN) == 1 and 5 or 2 end -- of each size
local SEED_MONEY = 2000 -- G that no animal may eat into

local function Count(family)
	local count = 0
	for _, animal in ipairs(Animals()) do count = count + (animal.kind:find(family) and 1 or 0) end
	return count
end

local function Tend(index)
	local function Find() return Animals()[index].place end
	local isCow = Animals()[index].kind:find '^Cow'
	if isCow and Has 'Milker_01' > 0 then
		player.WorkAt(function() return Animals()[index].hasProduce and Find() end, 4, 0.3)
	end
	for _ = 1, 4 do
		if player.Touch(Find, 0.3) then break end -- a stroke, or the brush
	end
	player.Listen()
	if not Shows 'CommonButton' then return end
	player.Go 'CommonButton' -- The tap has met a hen who was stroked already, and picked her up.
	player.Listen()
end

-- Takes them in turn, for a cow may stand before one.
local function FillTroughs()
	for turn = 1, 50 do
		local empty = EmptyTroughs()
		if #empty == 0 or Has 'Food_01' == 0 then return end
		local trough = empty[turn % #empty + 1]
		player.Touch(function() return trough end, 0.2)
		player.Listen()
	end
end

function barn.Tend()
	if #Animals() == 0 then return end
	Expect('the barn opens', player.Enter(DOOR))
	player.WorkAt(function() return Eggs()[1] end, 10, 0.2)
	player.WorkAt(function() return Where 'Ob_ntt_dt_01_01' end, 10, 0.2)
	for index = 1, #Animals() do Tend(index) end
	FillTroughs()
	player.LeaveRoom()
end

function barn.Shop()
	if #Animals() == 0 or not trade.IsOpenToday(trade.ANIMALS) then return end
	local orders, money = {}, Money()
	local function Order(price, order)
		if money < price then return end
		money, orders[#orders + 1] = money - price, order
	end
	if Has 'Food_01' < 3 * #Animals() then Order(40 * 20, { name = 'Feed', count = 40 }) end
	money = Flag(ANIMALS_ON_SALE) == 1 and money - SEED_MONEY or 0
	if Count '^Ckn' < Stalls() then Order(1000, { name = 'White hen', called = 'Pip' }) end
	if Count '^Cow' < Stalls() then Order(3000, { name = 'Pied cow', called = 'Clover' }) end
	if Count '^Cow' > 0 and Has 'Milker_01' == 0 then Order(600, { name = 'Milker', count = 1 }) end
	if #orders > 0 then trade.Visit(trade.ANIMALS, orders) end
end

return barn
