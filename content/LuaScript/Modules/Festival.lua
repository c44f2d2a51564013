-- Runs all events of a festival. Its script hands over what is its own:
--
--	festival.Run {
--		at = {30, 16.5},              -- the middle of its ground
--		begins = { … }, ends = { … }, -- what the player is told at its first and last hour
--		cast = { You, Pell },         -- of the opening scene; all but the first are guests
--		stage = function() … end,     -- is done in the dark
--		opening = function() … end,
--		guests = { Toni = { … } },    -- a talk for each
--	}
local play, wait, story, chat = require 'Play', require 'Wait', require 'Story', require 'Chat'
local festivals = require 'FestivalEvents'
local festival = {}

local ON_THE_GROUND = 8 -- metres from its middle

-- The festival of the running event, and the event's name.
local function Running()
	for _, each in ipairs(festivals) do
		for name, event in pairs(each.events) do
			if event == EventManager.RunningEvent then return each, name end
		end
	end
	error('event ' .. EventManager.RunningEvent .. ' belongs to no festival')
end

local function UnderWay() return Running().flag end

local function SetForToday(...)
	for _, flag in ipairs { ... } do
		story.Set(flag)
		GameInfo.SetFlagOnDayFinish(flag, false)
	end
end

-- The guests come, and their everyday selves go home; or the other way round.
local function ChangeGuests()
	FieldAction.RefreshPlacementCondition()
	ObjectUtil.ResetNpcSchedule()
	wait.Frame()
	wait.Frame()
	Sound.ResetToFieldBGM()
end

-- Gives these roles the figures that stand on the ground, which takes them a moment to come.
function festival.Attend(...)
	for _, role in ipairs { ... } do
		local function Guest() return ObjectUtil.GetObjectByName('Guest' .. role.person.name) end
		wait.For(function() return Guest() ~= nil end)
		role.Is(Guest())
	end
end

local function Join(own)
	if story.Has(festivals.OPENED) then
		return play.Curtain(function()
			story.Set(UnderWay(), festivals.CELEBRATING)
			ChangeGuests()
			wait.Seconds(0.6)
		end)
	end
	play.Stage(function()
		own.cast[1].Stands(own.at[1], own.at[2], 'north')
		SetForToday(UnderWay(), festivals.CELEBRATING, festivals.ANNOUNCED, festivals.OPENED)
		ChangeGuests()
		festival.Attend(table.unpack(own.cast, 2))
		own.stage()
		wait.Seconds(0.6)
	end)
	own.opening()
	play.Curtain()
	if UnderWay() ~= story.LadleNight then play.Tip 'Com_020' end
end

local function Announce(own)
	local place = own.cast[1].Position()
	if math.abs(place.x - own.at[1]) < ON_THE_GROUND and math.abs(place.z - own.at[2]) < ON_THE_GROUND then
		return Join(own)
	end
	SetForToday(festivals.ANNOUNCED)
	LuaManager.SetActiveSkipButton(false)
	play.Tell(own.begins)
	play.Curtain()
end

local function Talk(own)
	local guest, you = play.CastTarget()
	chat.Greet(guest, you)
	chat.Say(guest, own.guests[guest.person.name])
	play.Curtain()
	GameInfo.AfterDailyTalk(Target)
end

-- Takes away for today what its ground lists as unspent.
function festival.Spend()
	SetForToday(festivals.SPENT)
	FieldAction.RefreshPlacementCondition()
end

-- Ends the festival of that flag, in the dark.
function festival.End(underWay)
	story.Clear(underWay, festivals.CELEBRATING)
	ChangeGuests()
end

local function Leave()
	play.Curtain(function() festival.End(UnderWay()) end)
end

local function Close(own)
	play.Tell(own.ends)
	Leave()
end

function festival.Run(own)
	local events = { Announce = Announce, Join = Join, Talk = Talk, Leave = Leave, Close = Close, Travel = Leave }
	local _, name = Running()
	events[name](own)
end

return festival
