-- An outing with the rod.
local player = require 'Player'

-- Fishes from a place on the bank at a spot in the water, until something holds or no fish is left.
return function(bank, water, isDone)
	player.Walk(bank, 0.5)
	Device 'Pad'
	Use(water, 6)
	Within(2, Fishing)
	while Fishing() do
		local outing = Fishing()
		if outing.state == 'Fighting' then
			if outing.isRunning then Wait(0.1) else Pad('A', 0.1) end
		elseif outing.state == 'SelectBait' then
			Pad((isDone() or outing.fish == 0 or Stamina() < 20) and 'B' or 'A')
			Wait(0.3)
		elseif outing.state == 'WaitHit' then
			Wait(0.1)
		elseif outing.state == 'Tips' then
			Device 'Touch'
			player.ReadTips()
			Device 'Pad'
		else
			Pad 'A'
			Wait(0.3)
		end
	end
	Device 'Touch'
	player.Listen()
end
