-- The fishing contest's desk.
local play, contest = require 'Play', require 'Contest'
local Pell = play.Cast 'Pell'

local CLOSES = 12

local function HasRod()
	for level = 1, 5 do
		if GameInfo.GetItemNum(ItemId['FishingRod_0' .. level], false) > 0 then return true end
	end
end

local function ChooseLevel()
	if not contest.Receives(Pell, CLOSES) then return nil end
	Pell.Smile { 'The fishing contest! Every catch scores until noon: the rarer and longer, the more.',
		'Das Wettangeln! Bis Mittag zählt jeder Fang: je seltener und länger, desto mehr.' }
	if not HasRod() then
		return Pell.Serious { 'But bring a rod. Bare hands were ruled out after the incident.',
			'Aber bring eine Angel mit. Bloße Hände sind seit dem Vorfall untersagt.' }
	end
	local level = contest.AsksLevel(Pell, GameInfo.GetEventFlagInt(contest.FishingWon))
	if level then
		Pell { 'Fish by the red flags. The stall sells bait; ring if you want to stop.',
			'Geangelt wird an den roten Fähnchen. Köder gibt es am Stand, und wer aufhören will, klingelt.' }
	end
	return level
end

function main()
	local level = ChooseLevel()
	play.Curtain()
	if level then Tournament.StartFishingTournament(level) end
end
