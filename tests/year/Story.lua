-- The story as far as the end of the third chapter, which brings the barn, a hen and the fourth field.
local player, fields, trade = require 'Player', require 'Fields', require 'Trade'
local story = {}

local GROVE, QUARRY, PADDOCK, INKWELL = { 54, -24 }, { 70, -24 }, { -18, 28 }, { 24, -52 }
local HALL, PAPER, BOAT, INN, STORE = { -44, -11 }, { -36, 18 }, { -40, 43 }, { -54, -10 }, { -34, -10 }
local WORKSHOP, FENNS, STABLE, FURLONGS, COBBS = { -18, -3 }, { -3, 18 }, { -15, 18 }, { -18, -27 }, { -36, -55 }

-- Who is asked about the stars, in the order of a round: the flag of the answer, and the doors to try.
local ASKED = {
	{ 'Bruna', 422, FENNS }, { 'Ivo', 411, STABLE, FENNS }, { 'Felix', 420, PAPER }, { 'Eskil', 423, BOAT },
	{ 'Nils', 424, BOAT }, { 'Rosalba', 421, INN }, { 'Caspar', 413, INN }, { 'Dorrit', 418, STORE },
	{ 'Gregor', 417, WORKSHOP }, { 'Hedda', 416, WORKSHOP }, { 'Osbert', 414, FURLONGS }, { 'Trudy', 412, FURLONGS },
	{ 'Maud', 415, FURLONGS }, { 'Ulf', 419, COBBS }, { 'Winnie', 425, COBBS },
}

local function IsLate() return Clock().hour >= 20 or Stamina() < 12 end

-- Finds somebody out of doors or behind one of the doors, and talks until something holds.
local function TalkTo(name, holds, ...)
	local function Find() return not holds() and not IsLate() and Where(name) end
	player.WorkAt(function() return Find() or not holds() and not IsLate() and OnTheMap(name) end, 6, 0.6)
	for _, door in ipairs { ... } do
		if holds() or IsLate() then break end
		if player.Enter(door) then player.WorkAt(Find, 3, 0.6) end
		player.LeaveRoom()
	end
	player.LeaveRoom()
end

local function Until(task) return function() return Task() ~= task end end
local function Visit(name, ...) TalkTo(name, Until(Task()), ...) end

local function Clear(things, centre, isDone, height)
	player.WorkAt(function() return not isDone() and not fields.IsTired() and player.Nearest(things(), centre, 8) end, 80, height)
	return isDone()
end
local function Gather(item, count, things, centre)
	return Clear(things, centre, function() return Has(item) >= count end, 0.5)
end

local function VisitInkwell()
	player.Walk({ -8, -52 }, 1)
	player.Walk(INKWELL, 1)
end

local steps = {
	Que_Ch01_01 = fields.Harvest,
	Que_Ch01_02 = function()
		local function NeedsSeed(tile) return tile.holds == 'nothing' and Task() == 'Que_Ch01_02' end
		for _, tile in ipairs(fields.Tiles(NeedsSeed)) do fields.Work(tile, NeedsSeed) end
	end,
	Que_Ch01_06 = fields.Water,
	Que_Ch01_03 = function()
		local left = 5
		trade.Ship(function(stack)
			local count = stack.key:find '^Crop' and math.min(left, stack.count) or 0
			left = left - count
			return count
		end)
	end,
	Que_Ch01_04 = function() player.Walk { -36, -2 } end,
	Que_Ch01_05 = function() player.Walk { 47, 0 } end,

	Que_Ch02_01 = function() Clear(Trees, GROVE, Until 'Que_Ch02_01', 0.6) end,
	Que_Ch02_05 = function() Visit('Toni', HALL) end,
	Que_Ch02_02 = function()
		for _, person in ipairs(ASKED) do
			TalkTo(person[1], function() return Flag(person[2]) == 1 end, table.unpack(person, 3))
		end
		for _, person in ipairs(ASKED) do
			if Flag(person[2]) == 0 then return end
		end
		Visit('Toni', HALL)
	end,
	Que_Ch02_06 = function() Visit('Gregor', WORKSHOP) end,
	Que_Ch02_03 = function()
		if Gather('Mtl_02_00', 10, Trees, GROVE) then Visit('Gregor', WORKSHOP) end
	end,
	Que_Ch02_04 = VisitInkwell,

	Que_Ch03_01 = function()
		if Gather('Mtl_02_00', 15, Trees, GROVE) and Gather('Mtl_00_01', 10, Rocks, QUARRY) then Visit('Bruna', FENNS) end
	end,
	Que_Ch03_07 = function() Visit('Bruna', FENNS) end,
	Que_Ch03_02 = function()
		if Has 'Eg_01_01' >= 3 then Visit('Bruna', FENNS) end
	end,
	Que_Ch03_08 = function() Visit('Ivo', STABLE, FENNS) end,
	Que_Ch03_03 = function() Clear(TuftsToMow, PADDOCK, Until 'Que_Ch03_03', 0.1) end,
	Que_Ch03_09 = function()
		if Clock().day % 3 == 0 then VisitInkwell() end
	end,
}

-- Takes the story's steps until one can't be finished today.
function story.GoOn()
	repeat
		local task = Task()
		if steps[task] and not IsLate() then steps[task]() end
	until Task() == task
end

function story.Needs(stack) return stack.key:find '^Mtl' or stack.key:find '^Eg' and Flag(232) == 0 end

return story
