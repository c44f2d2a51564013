-- A visit to the mine: veins for the tools, and the stairs that a dowse shows.
local player, fields = require 'Player', require 'Fields'
local mine = {}

local MOUTH, INSIDE = { -50, -59 }, { -50, -63 }
local RESERVE = 40 -- stamina for the way home

local function IsTired() return Stamina() < RESERVE or Clock().hour >= 20 end

-- Cells that couldn't be reached, until something has changed.
local barred = {}
local function Key(cell) return ('%.1f/%.1f'):format(cell.place[1], cell.place[3]) end

-- The pad works on what the player stands before.
local function Work(cell)
	Device 'Pad'
	local isThere = pcall(WalkTo, cell.from, 0.35, 6)
	if isThere and not IsBusy() then
		pcall(Use, cell.place, 1.7)
		isThere = Within(1, IsBusy)
	end
	Device 'Touch'
	player.Listen()
	if isThere then barred = {} else barred[Key(cell)] = true end
end

local function Find(wanted)
	local best
	for _, cell in ipairs(MineCells()) do
		local isNearer = not best or player.Distance(cell.place, Place()) < player.Distance(best.place, Place())
		if not barred[Key(cell)] and isNearer and wanted(cell) then best = cell end
	end
	return best
end

local function Take(wanted)
	for _ = 1, 200 do
		local cell = not IsTired() and Find(wanted)
		if not cell then return end
		Work(cell)
	end
end

local function GoDown()
	local floor = MineFloor()
	if CanChoose 'DowsingMap' then player.Go 'DowsingMap' end
	for _ = 1, 60 do
		if MineFloor() ~= floor or Stamina() < 5 or Clock().hour >= 21 then return end
		local stair = Find(function(cell) return cell.holds:find 'stair' end) or Find(function(cell) return cell.holds == 'rock' end)
		if stair then
			Work(stair)
		else
			player.WorkAt(function() return MineFloor() == floor and Where 'DownStair' end, 2, 0.2)
		end
	end
end

local function Enter(floor)
	player.Walk(MOUTH, 1)
	Device 'Pad'
	pcall(WalkTo, INSIDE, 0.3, 4)
	Device 'Touch'
	if Within(3, function() return Shows 'Floor 6' end) then
		Wait(1)
		while floor > 1 and not CanChoose('Floor ' .. floor) do floor = floor - 5 end
		player.Go('Floor ' .. floor)
	end
	player.Listen()
	return MineFloor() > 0
end

-- Rocks may bar the way back. Every floor begins at the stair that leads out.
local function Leave()
	for try = 1, 40 do
		local stair = MineFloor() > 0 and Where 'UpStair'
		if not stair then break end
		Device 'Pad'
		pcall(Use, stair, 1.4)
		Within(1, IsBusy)
		Device 'Touch'
		player.Listen()
		if MineFloor() > 0 and try % 3 == 0 then GoDown() end
	end
	Expect('the player is out of the mine', MineFloor() == 0)
end

-- Takes what is wanted on the way down, as long as the strength lasts. Begins at that floor, or as near to it as it can.
local function Descend(firstFloor, wanted, isDone)
	if IsTired() or not Enter(firstFloor) then return end
	local floor
	repeat
		floor = MineFloor()
		Take(wanted)
		if not isDone() and not IsTired() then GoDown() end
	until MineFloor() == floor
	Leave()
end

function mine.Dig(ore, firstFloor, isDone)
	Descend(firstFloor, function(cell) return cell.holds == 'rock' and cell.item == ore and not isDone() end, isDone)
end

-- Brings back gems and ore to sell, from as far down as it can.
function mine.Plunder()
	local function IsWorthIt(cell) return cell.holds == 'buried' or cell.holds == 'rock' and cell.item ~= 'Mtl_00_01' end
	Descend(56, IsWorthIt, function() return false end)
end

return mine
