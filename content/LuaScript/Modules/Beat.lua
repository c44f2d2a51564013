-- Carries the story on from the scene that is being played, as its beat is written in Chapters/.
local play, wait, story, requests = require 'Play', require 'Wait', require 'Story', require 'Requests'
local beats = require 'Chapters.All' (function(name) return require('Chapters.' .. name) end)
local beat = {}

local PAY_A_CHAPTER = 200 -- G

-- The beat of the running event, and whether that event is the hand-in of its task.
local function Running()
	local event = EventManager.RunningEvent
	for _, each in ipairs(beats) do
		if event == each.event or event == each.handInEvent then return each, event == each.handInEvent end
	end
	error('event ' .. event .. ' belongs to no beat')
end

local function Open(names)
	for name in (names or ''):gmatch '%S+' do story.Set(story[name] or error('no flag is called ' .. name)) end
	FieldAction.RefreshPlacementCondition()
end

-- Makes what the beat opens appear, in the dark, for a scene that shows it. The curtain does it otherwise.
function beat.Opens()
	local running = Running()
	story.Set(running.flag)
	Open(running.opens)
end

-- Puts on the screen where the next beat begins. One that comes in the morning waits for a night.
function beat.LeadsOnFrom(chapter, number)
	story.Clear(story.NewMorning)
	for _, each in ipairs(beats) do
		if each.flag > story.BeatFlag(chapter, number) then return play.Task(each.leadKey) end
	end
end

-- Begins the hand-in of goods. False when the player keeps them for now, and the script has to end.
function beat.HandIn()
	LuaManager.SetActiveSkipButton(false)
	if not play.HandIn(Running().taskKey) then
		requests.GoesShopping()
		return false
	end
	LuaManager.SetActiveSkipButton(true)
	return true
end

-- Goods were paid for as they were handed over.
local function Finish(running)
	if running.task and not running.task.goods then
		play.TaskDone(running.taskKey)
		play.Give('Money', PAY_A_CHAPTER * running.chapter)
	end
	if running.by == 'full' then require('Bottle').GiveHeart() end
	beat.LeadsOnFrom(running.chapter, running.number)
end

-- Ends the scene like play.Curtain. Then the player has the beat's task, or the beat is done.
function beat.Curtain(meanwhile)
	local running, isHandIn = Running()
	local isDone = isHandIn or not running.task
	play.Curtain(function()
		if not isHandIn then Open(running.first) end
		if isDone and running.isLast then story.Set(story.ChapterFlag(running.chapter)) end
		if isDone then beat.Opens() end
		if meanwhile then meanwhile() end
	end)
	if not isHandIn then play.TaskDone(running.leadKey) end
	if running.fullKey then play.TaskDone(running.fullKey) end
	if not isHandIn and running.number == 1 then play.ChapterTitle(running.chapter) end
	if isDone then Finish(running) else play.Task(running.taskKey) end
end

-- In the morning, when the Inkwell waits for the player.
function beat.TellOfFullBottle()
	for _, each in ipairs(beats) do
		if each.by == 'full' and ObjectUtil.CheckEventEnable(each.event) then
			play.Tell { 'A note, slightly chewed: “{color Accent}Bottle full.{color_end} Kindly attend the Inkwell.”',
				'Ein Zettel, leicht angenagt: „{color Accent}Flasche voll.{color_end} Bitte am Tintenfass erscheinen.“' }
			play.CloseWindow()
			if Quest.IsQuestReceived(QuestId[each.fullKey]) then return end
			play.TaskDone(each.leadKey)
			return play.Task(each.fullKey)
		end
	end
end

return beat
