-- The story, from the first turnip to the ending roll.
local player, people, fields, trade = require 'Player', require 'People', require 'Fields', require 'Trade'
local mine, works, home, Fish = require 'Mine', require 'Works', require 'Home', require 'Angling'
local story = {}

local GROVE, PADDOCK, LANE = { 54, -24 }, { -18, 28 }, { -56, -30 }
local INKWELL, ROCKFALL, MINE_MOUTH, PINES = { 24, -52 }, { -50, -59 }, { -50, -56 }, { { -67, -59 }, { -83, -57 } }
local JETTY, SEA, SQUARE = { -50.2, 61.8 }, { -50.4, 0, 65 }, { -44, -2 }

-- The flags of those who have been asked about the stars and invited to Ladle Night, in the order of their rows.
local ASKED = 'Ivo Trudy Caspar Osbert Maud Hedda Gregor Dorrit Ulf Felix Rosalba Bruna Eskil Nils Winnie'
local INVITED = 'Toni Caspar Hedda Ivo Trudy Nils Paloma Pell Midge Osbert Maud Gregor Dorrit Ulf Felix Rosalba Bruna ' ..
	'Eskil Winnie Eventide Tick Cross Blot'

local STORY_IS_TOLD = 11 -- a flag

local function Until(task) return function() return Task() ~= task end end
local function Visit(name) return people.TalkTo(name, Until(Task())) end

local function IsAnyOff(firstFlag, lastFlag)
	for flag = firstFlag, lastFlag do
		if Flag(flag) == 0 then return true end
	end
	return false
end

-- Goes round until the task needs no more answers. Each sets a flag, counted from the first.
local function CallOn(names, firstFlag, needsMore)
	local left, flag = {}, firstFlag
	for name in names:gmatch '%a+' do
		if Flag(flag) == 0 then left[name] = flag end
		flag = flag + 1
	end
	for _, name in ipairs(people.Round) do
		if needsMore() and left[name] then people.TalkTo(name, function() return Flag(left[name]) == 1 end) end
	end
	return not needsMore()
end

local function Dig(ore, floor, count, hammer)
	local function HasEnough() return Has(ore) >= count end
	if not HasEnough() and works.ForgeHammer(hammer) then mine.Dig(ore, floor, HasEnough) end
	return HasEnough()
end

local function VisitInkwell()
	player.Walk({ -8, -52 }, 1)
	player.Walk(INKWELL, 1)
end
local function Cork()
	if Bottle().happiness >= Bottle().limit then VisitInkwell() end
end

-- Comes to a place after dark.
local function Await(hour, place)
	player.WaitUntilHour(hour)
	player.Walk(place, 1)
	player.Listen()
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

	Que_Ch02_01 = function() fields.Clear(Trees, GROVE, Until 'Que_Ch02_01', 0.6) end,
	Que_Ch02_05 = function() Visit 'Toni' end,
	Que_Ch02_02 = function()
		-- Once eight have answered, nobody needs to be asked.
		CallOn(ASKED, 431, function() return IsAnyOff(411, 425) end)
	end,
	Que_Ch02_07 = function() Visit 'Toni' end,
	Que_Ch02_06 = function() Visit 'Gregor' end,
	Que_Ch02_03 = function()
		if fields.FellTrees(10) then Visit 'Gregor' end
	end,
	Que_Ch02_04 = VisitInkwell,

	Que_Ch03_01 = function()
		if fields.FellTrees(15) and fields.BreakRocks(10) then Visit 'Bruna' end
	end,
	Que_Ch03_07 = function() Visit 'Bruna' end,
	Que_Ch03_02 = function()
		if Has 'Eg_01_01' >= 3 then Visit 'Bruna' end
	end,
	Que_Ch03_08 = function() Visit 'Ivo' end,
	Que_Ch03_03 = function() fields.Clear(TuftsToMow, PADDOCK, Until 'Que_Ch03_03', 0.1) end,
	Que_Ch03_09 = Cork,
	Que_Ch03_10 = Cork,

	Que_Ch04_07 = function() Visit 'Rosalba' end,
	Que_Ch04_02 = function()
		if Has 'DishLV1_06_05' == 0 and Has 'Eg_01_01' > 0 then
			player.WorkAt(function() return Has 'Mr_01_01' == 0 and player.Nearest(Finds 'Mr_01_01') end, 5, 0.1)
			home.Make('Kitchen', 'Mushroom omelette', function() return Has 'DishLV1_06_05' > 0 end)
		end
		if Has 'DishLV1_06_05' > 0 then Visit 'Rosalba' end
	end,
	Que_Ch04_08 = function() Visit 'Caspar' end,
	Que_Ch04_03 = function()
		if fields.BreakRocks(20) then Visit 'Caspar' end
	end,
	Que_Ch04_09 = Cork,
	Que_Ch04_10 = Cork,

	Que_Ch05_01 = function()
		player.Walk(MINE_MOUTH, 1)
		fields.Clear(Rocks, ROCKFALL, Until 'Que_Ch05_01', 0.5)
	end,
	Que_Ch05_07 = function() Visit 'Ulf' end,
	Que_Ch05_02 = function()
		if Dig('Mtl_00_02', 1, 5, 1) then Visit 'Ulf' end
	end,
	Que_Ch05_08 = function() Visit 'Winnie' end,
	Que_Ch05_09 = Cork,
	Que_Ch05_10 = Cork,

	Que_Ch06_01 = function()
		local function HasThree() return Has 'FishLv1_Sd_01' >= 3 end
		if not HasThree() then Fish(JETTY, SEA, HasThree) end
		if HasThree() then Visit 'Eskil' end
	end,
	Que_Ch06_07 = function() Visit 'Nils' end,
	Que_Ch06_02 = function() Visit 'Toni' end,
	Que_Ch06_03 = function()
		if fields.FellTrees(20) then Visit 'Hedda' end
	end,
	Que_Ch06_09 = Cork,
	Que_Ch06_10 = Cork,

	Que_Ch07_01 = function() fields.Clear(TuftsToMow, LANE, Until 'Que_Ch07_01', 0.1) end,
	Que_Ch07_07 = function() Visit 'Maud' end,
	Que_Ch07_02 = function()
		local function HasThree() return Has 'Compost_01' >= 3 end
		if not HasThree() and trade.IsOpenToday(trade.STORE) then
			trade.Visit(trade.STORE, { { name = 'Recipe: Light compost', isSoldOnce = true } })
			home.Make('FertilizerMachine', 'Light compost', HasThree)
		end
		if HasThree() then Visit 'Maud' end
	end,
	Que_Ch07_08 = function() Visit 'Osbert' end,
	Que_Ch07_03 = function()
		if Has 'WL_01_01' < 3 and trade.IsOpenToday(trade.PEDLAR) then
			trade.Visit(trade.PEDLAR, { { name = 'Wool', count = 3 - Has 'WL_01_01' } })
		end
		if Has 'WL_01_01' >= 3 then Visit 'Osbert' end
	end,
	Que_Ch07_09 = Cork,
	Que_Ch07_10 = Cork,

	Que_Ch08_01 = function()
		if Dig('Mtl_00_03', 6, 5, 2) then Visit 'Ulf' end
	end,
	Que_Ch08_07 = function() Visit 'Ulf' end,
	Que_Ch08_02 = function()
		if Dig('Mtl_00_04', 11, 3, 3) then Visit 'Ulf' end
	end,
	Que_Ch08_08 = function() Await(20, { -50, -56 }) end,
	Que_Ch08_09 = Cork,
	Que_Ch08_10 = Cork,

	Que_Ch09_01 = function()
		player.Walk({ -58, -52 }, 1)
		player.Walk({ -66, -52 }, 1)
		for _, pines in ipairs(PINES) do fields.Clear(Trees, pines, Until 'Que_Ch09_01', 0.6) end
	end,
	Que_Ch09_07 = function() Visit 'Otto' end,
	Que_Ch09_08 = function() Await(20, { -50, 56 }) end,
	Que_Ch09_03 = function()
		if Dig('Mtl_00_05', 26, 1, 4) then Visit 'Paloma' end
	end,
	Que_Ch09_09 = Cork,
	Que_Ch09_10 = Cork,

	Que_Ch10_01 = function()
		if CallOn(INVITED, 470, function() return IsAnyOff(470, 492) end) then Visit 'Eventide' end
	end,
	Que_Ch10_07 = function() Visit 'Pell' end,
	Que_Ch10_02 = function()
		local eggs, milk = 10 - Has 'Eg_01_01', 5 - Has 'Mk_01_01'
		if (eggs > 0 or milk > 0) and trade.IsOpenToday(trade.INN) then
			trade.Visit(trade.INN, { eggs > 0 and { name = 'Egg', count = eggs } or nil })
			trade.Visit(trade.INN, { milk > 0 and { name = 'Milk', count = milk } or nil })
		end
		if Has 'Eg_01_01' >= 10 and Has 'Mk_01_01' >= 5 then Visit 'Pell' end
	end,
	Que_Ch10_08 = function()
		Await(18, SQUARE)
		player.WorkAt(function() return Flag(STORY_IS_TOLD) == 0 and Where 'GuestEventide' end, 4, 0.6)
		if not Within(5, function() return Shows 'Endroll' end) then return end
		Wait(1)
		player.Go 'Skip'
		player.ListenUntil('the night is over', function() return pcall(Place) and not IsBusy() end)
		player.Listen()
	end,
}

-- Takes the story's steps until one can't be finished today.
function story.GoOn()
	repeat
		local task = Task()
		if steps[task] and not people.IsLate() then steps[task]() end
	until Task() == task
end

-- Whether a stack in the bag stays there. A chapter's flag is set when it is over, and a beat's likewise.
function story.Needs(stack)
	local isAsked = Flag(232) == 0 or Flag(203) == 1 and Flag(242) == 0 or Flag(208) == 1 and Flag(302) == 0
	if stack.key == 'Eg_01_01' or stack.key == 'Mk_01_01' then return isAsked end
	return Flag(STORY_IS_TOLD) == 0 and stack.key:find '^Mtl' or stack.key == 'DishLV1_06_05' or stack.key:find '^WL'
end

return story
