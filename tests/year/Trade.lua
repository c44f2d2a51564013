-- The shipping box and the shops.
local player = require 'Player'
local trade = {}

trade.STORE = { door = { -34, -10 }, clerk = 'Dorrit', dayOff = 4 }
trade.ANIMALS = { door = { -3, 18 }, clerk = 'Bruna', dayOff = 5 }
trade.WORKSHOP = { door = { -18, -3 }, clerk = 'Gregor', dayOff = 1 }
trade.INN = { door = { -54, -10 }, clerk = 'Rosalba', dayOff = 2, opens = 11 }
trade.PEDLAR = { place = { -75, 2 }, clerk = 'Kofi' }

local function Press(button, times)
	for _ = 1, times or 1 do
		Pad(button)
		Wait(0.25)
	end
end

local function LeaveScreen()
	for _ = 1, 10 do
		if not IsBusy() then return end
		Press 'B'
		Wait(0.6)
	end
	player.Listen()
end

-- Ships the stacks for which `howMany` gives a number. The pad walks the bag's two columns.
function trade.Ship(howMany)
	local tabs = {}
	for _, stack in ipairs(Bag()) do
		stack.shipped = stack.price > 0 and math.min(howMany(stack), stack.count) or 0
		if stack.shipped > 0 then
			tabs[stack.tab] = tabs[stack.tab] or {}
			table.insert(tabs[stack.tab], stack)
		end
	end
	for tab, stacks in pairs(tabs) do
		player.Walk { 46, -1 }
		Expect('the box opens', player.Open('Deliverybox', 'Shipping box'))
		Wait(1)
		player.Go('Column/' .. tab)
		Press 'RightStickPress'
		Press 'A'
		local row, column = 0, 0
		for _, stack in ipairs(stacks) do
			local toRow, toColumn = (stack.slot - 1) // 2, (stack.slot - 1) % 2
			Press('Down', toRow - row)
			Press(toColumn > column and 'Right' or 'Left', math.abs(toColumn - column))
			row, column = toRow, toColumn
			Press(stack.shipped == stack.count and 'X' or 'A')
			Wait(0.6)
			if Where 'CommonDialog' then -- somebody has asked for these
				Device 'Pad'
				player.Go 'Yes'
				Device 'Touch'
			end
			if stack.shipped < stack.count then
				Press('Right', stack.shipped)
				Press('A', 2)
				Wait(0.6)
			end
		end
		LeaveScreen()
	end
end

function trade.IsOpenToday(shop)
	local weekday = (Clock().day - 1) % 7 + 1
	if shop == trade.PEDLAR then return (weekday == 3 or weekday == 6) and Clock().hour < 16 end
	return weekday ~= shop.dayOff and Clock().hour < 16
end

local function PointAt(name)
	for _ = 1, 90 do
		if TextOf 'Buy/Panel/Detail/Name' == name then return true end
		Press 'Down'
	end
end

local function Buy(order)
	if not PointAt(order.name) then return Expect(order.name .. ' is for sale', order.isSoldOnce) end
	local money = Money()
	Press 'A'
	if order.count then
		Press('RightShoulder', (order.count - 1) // 10)
		Press('Right', (order.count - 1) % 10)
	end
	for _ = 1, 3 do
		if Money() < money or Where 'InputFieldDialog' then break end
		Press 'A'
		Wait(1)
	end
	if Where 'InputFieldDialog' then
		Type(order.called)
		Device 'Pad'
		player.Go 'OK'
		Device 'Touch'
	end
	while Where 'TipsDialog' do Press 'A' end
	Expect(order.name .. ' is paid', Money() < money)
end

-- Each order has a name, and a count or what the animal is to be called. What is sold once may be gone. False when the shop isn't served.
function trade.Visit(shop, orders)
	player.Walk(shop.place or { shop.door[1], shop.door[2] + 3 })
	player.WaitUntilHour(shop.opens or 9)
	if shop.door and not player.Enter(shop.door) then return false end
	local isServed = Within(30, function() return Where(shop.clerk) end)
	for _, order in ipairs(orders) do
		isServed = isServed and player.Open(shop.door and 'Counter' or shop.clerk, 'Nothing today')
		if not isServed then break end
		player.Go 'Buy'
		player.ListenFor 'Decide'
		Wait(1)
		Press 'RightStickPress'
		if Shows 'Tab1' then Press 'A' end
		Buy(order)
		LeaveScreen()
	end
	player.LeaveRoom()
	return isServed
end

return trade
