-- Through a door, in or out.
local play, wait, story = require 'Play', require 'Wait', require 'Story'

local HOME, BARN = 0, 1
local BEDTIME, MORNING = 22, 6

local function IsInBarn()
	local place = FastTravel.GetCurrentPartMap()
	return place >= PartMapId.PCRanch_Lv1 and place <= PartMapId.PCRanch_Lv3
end

-- The player's own doors lead to whatever size house and barn have grown to.
local ownDoors = {
	[EventId.Ft_House_In_PC_House] = FastTravel.GetIntoHomeFastTravelIDFromHome,
	[EventId.Ft_House_In_PC_Animal_House_Lv1] = FastTravel.GetIntoHomeFastTravelIDFromAnimalHouseImpl,
	[EventId.WarpEvent_Out_MyHouse] = function() return FastTravel.GetFastTravelIDFromHome(IsInBarn() and BARN or HOME) end,
}

-- A door that the pad's button opens is as good as walked into.
local walkedInto = {
	[EventId.WarpEvent_In_Touch] = EventId.WarpEvent_In,
	[EventId.WarpEvent_Out_MyHouse_Touch] = EventId.WarpEvent_Out_MyHouse,
	[EventId.Ft_House_In_Touch_PC_House] = EventId.Ft_House_In_PC_House,
	[EventId.Ft_House_In_Touch_PC_Animal_House_Lv1] = EventId.Ft_House_In_PC_Animal_House_Lv1,
}

local function WhyShut(event, goal)
	local hour = GameInfo.GetCurrentTime().Hour
	if Child.GetHugged() then
		return { 'It is too draughty out there for {ch_name}.', 'Draußen zieht es zu sehr für {ch_name}.' }
	elseif event == EventId.Ft_House_In_PC_Animal_House_Lv1 and not story.Has(story.Barn) then
		return { 'It will be a barn one day. For now it is a heap with prospects.',
			'Das wird mal ein Stall. Noch ist es ein Haufen mit Aussichten.' }
	elseif goal == FastTravelId.Ft_room_03 and not story.Has(story.Glasshouse) then
		return { 'Boarded up. Someone keeps the step swept.', 'Vernagelt. Aber irgendwer fegt noch die Stufe.' }
	elseif goal == FastTravelId.EnterMine then
		return { 'There’s a note: “Closed for now. Falling rocks. Please don’t wake the dark. Ulf”',
			'Da hängt ein Zettel: „Vorerst geschlossen. Steinschlag. Bitte das Dunkel nicht wecken. Ulf“' }
	elseif event == EventId.WarpEvent_In and (hour >= BEDTIME or hour < MORNING) then
		return { 'Locked for the night. Somebody is snoring.', 'Für heute zu. Drinnen schnarcht jemand.' }
	end
end

function main()
	local event, door = EventManager.RunningEvent, FastTravel.GetFastTravelNominator(Target)
	event = walkedInto[event] or event
	local goal = ownDoors[event] and ownDoors[event]() or door.FastTravelID
	local refusal = WhyShut(event, goal)
	if refusal then
		play.Cast()
		play.Tell(refusal)
		return play.CloseWindow()
	end

	-- An animal in the player's arms stays on its own side of the door.
	CharacterCS.CancelRideOrCarry(CharaLabel.Player)
	wait.For(function() return CharacterCS.IsCanceledRideOrCarry(CharaLabel.Player) end)

	Sound.PlaySe(SoundId.SE_039)
	if door and door.DoorType ~= DoorType.NoDoor then
		door.PlayDoorAnim(true)
		wait.Seconds(0.25)
	end
	FastTravel.Goto(goal)
	wait.For(FastTravel.IsFinished)
	FastTravel.PlayCloseDoorSE()
end
