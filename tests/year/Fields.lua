-- The work in the fields, and on the trees and rocks around.
local player = require 'Player'
local fields = {}

local WELL = { 61, 2, -4 }
local RESERVE = 25 -- stamina that is kept for the ways that are left

function fields.IsTired() return Stamina() < RESERVE or Clock().hour >= 20 end

-- The tiles of the open fields that pass a test, in the order in which one walks up and down the rows.
function fields.Tiles(test)
	local tiles = {}
	for _, tile in ipairs(Tiles()) do
		if test(tile) then tiles[#tiles + 1] = tile end
	end
	local function Along(tile) return math.floor(tile.place[3]) % 2 == 0 and tile.place[1] or -tile.place[1] end
	table.sort(tiles, function(a, b)
		if a.field ~= b.field then return a.field < b.field end
		if math.abs(a.place[3] - b.place[3]) > 0.5 then return a.place[3] < b.place[3] end
		return Along(a) < Along(b)
	end)
	return tiles
end

function fields.FillCan()
	player.WorkAt(function() return Water() == 0 and WELL end, 5, 0.4)
	Expect('the can is full', Water() > 0)
end

function fields.Seeds()
	local count = 0
	for _, stack in ipairs(Bag()) do count = count + (stack.key:find '^Seed_' and stack.count or 0) end
	return count
end

local function IsThirsty(tile) return tile.holds == 'crop' and not tile.isWet end
function fields.IsRipe(tile) return tile.holds == 'harvest' end
function fields.IsGrowing(tile) return tile.holds == 'crop' end

-- A tap does whatever a tile needs next.
function fields.Work(tile, needsWork)
	player.LeaveRoom() -- A tap may have met a door.
	player.WorkAt(function()
		local now = Tile(tile.place)
		if not now or not needsWork(now) or fields.IsTired() then return end
		tile = now
		if IsThirsty(tile) and Water() == 0 then fields.FillCan() end
		return tile.place
	end, 12, 0)
end

local function WorkAll(needsWork)
	for _, tile in ipairs(fields.Tiles(needsWork)) do fields.Work(tile, needsWork) end
end

function fields.Harvest() WorkAll(fields.IsRipe) end
function fields.Water() WorkAll(IsThirsty) end

-- Clears, tills, sows and waters, as long as there is seed. Tilled ground comes first.
function fields.Sow()
	local function NeedsWork(tile) return IsThirsty(tile) or tile.holds ~= 'crop' and fields.Seeds() > 0 end
	for _, isTilled in ipairs { true, false } do
		local function IsFree(tile) return tile.isTilled == isTilled and (tile.holds == 'nothing' or tile.holds == 'weed') end
		for _, tile in ipairs(fields.Tiles(IsFree)) do fields.Work(tile, NeedsWork) end
	end
end

-- Works on the things around a place until something holds.
function fields.Clear(things, centre, isDone, height)
	player.WorkAt(function() return not isDone() and not fields.IsTired() and player.Nearest(things(), centre, 8) end, 80, height)
	return isDone()
end

local function Gather(item, count, things, grounds)
	local function HasEnough() return Has(item) >= count end
	for _, ground in ipairs(grounds) do
		if not HasEnough() and player.Nearest(things(), ground, 8) then fields.Clear(things, ground, HasEnough, 0.5) end
	end
	return HasEnough()
end

-- True when the bag holds so many.
function fields.FellTrees(logs) return Gather('Mtl_02_00', logs, Trees, { { 54, -24 }, { 34, -30 } }) end
function fields.BreakRocks(stones) return Gather('Mtl_00_01', stones, Rocks, { { 70, -24 }, { 91, 16 }, { 0, -12 } }) end

return fields
