-- The machines in the player's house.
local player = require 'Player'
local home = {}

local DOOR = { 54, -5 }

local function Press(button, times)
	for _ = 1, times or 1 do
		Pad(button)
		Wait(0.4)
	end
end

local function Use(machine)
	player.Listen()
	player.Touch(function() return Where(machine) end, 0.5)
	Wait(2)
	player.ReadTips()
	Wait(1)
end

-- Takes what a machine has made, or has it make the product and waits for it.
function home.Make(machine, product, isDone)
	if not player.Enter(DOOR) then return end
	Use(machine)
	if IsBusy() and not isDone() then
		if CanChoose 'Space1' then player.Go 'Space1' end
		for _ = 1, 60 do
			if CanChoose(product) then break end
			Press 'Down'
		end
		player.Go(product, 'Decide')
		for _ = 1, 5 do
			if IsBusy() then Press 'B' end
		end
		player.Listen()
		player.WaitUntilHour(math.min(Clock().hour + 3, 22))
		Use(machine)
	end
	for _ = 1, 5 do
		if IsBusy() then Press 'B' end
	end
	player.Listen()
	player.LeaveRoom()
end

return home
