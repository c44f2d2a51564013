-- The sofa: the player sits down, and may let the time pass until noon, evening or night.
local play, wait = require 'Play', require 'Wait'

local YOU, SLIDE, DOZE = CharaLabel.Player, 0.35, 1 -- seconds
local FIRST_HOUR = 6 -- the hours before it belong to the night
local RESTS = {
	{ TimeZoneId.DayTime, { 'Stay till noon.', 'Bis Mittag sitzen bleiben.' } },
	{ TimeZoneId.Evening, { 'Stay till evening.', 'Bis zum Abend sitzen bleiben.' } },
	{ TimeZoneId.Night, { 'Stay till nightfall.', 'Sitzen bleiben, bis es dunkel ist.' } },
}

local function PlaceOf(part)
	ObjectUtil.SetObject(0, ObjectUtil.FindObjectChild(Target, part))
	return ObjectUtil.GetPosition(0)
end

local function Slide(place, facing)
	CharacterCS.SlideTo(YOU, place, facing, SLIDE)
	wait.For(function() return CharacterCS.IsMoveEnd(YOU) end)
end

-- The time zone until which the player stays; none when they get up.
local function AskHowLong()
	local hour, zones, answers = GameInfo.GetCurrentTime().Hour, {}, {}
	for _, rest in ipairs(RESTS) do
		if hour >= FIRST_HOUR and hour < EnvironmentCS.GetSofaHour(rest[1]) then
			zones[#zones + 1], answers[#answers + 1] = table.unpack(rest)
		end
	end
	if #answers == 0 then
		return play.Tell { 'Any longer, and you’ll sleep here. The bed is better at it.',
			'Noch ein bisschen, und du schläfst hier ein. Das Bett kann das besser.' }
	end
	table.insert(answers, { 'Get up again.', 'Wieder aufstehen.' })
	return zones[play.Ask({ 'The cushions make a good case.', 'Die Kissen haben gute Argumente.',
		cancel = true, start = #answers }, table.unpack(answers))]
end

function main()
	play.Cast()
	play.NoteTips 'Home_016'
	local seat, front = PlaceOf 'Seat', PlaceOf 'GetUp'
	local ahead = front + (front - seat)
	CharacterCS.SetKinematic(YOU, true)
	Slide(seat, ahead)
	CharacterCS.ChangeState(YOU, ActionStateId.SitSofa)

	local zone = AskHowLong()
	play.CloseWindow()
	if zone then
		play.FadeOut(DOZE)
		EnvironmentCS.RestOnSofa(zone)
		wait.Seconds(DOZE)
		play.FadeIn(DOZE)
	end

	CharacterCS.CancelAction(YOU)
	Slide(front, ahead)
	CharacterCS.SetKinematic(YOU, false)
end
