-- The race's desk: the player chooses a class and a horse.
local play, wait, contest = require 'Play', require 'Wait', require 'Contest'
local Pell = play.Cast 'Pell'

local function ChooseLevel()
	if not contest.Receives(Pell, contest.CLOSES) then return nil end
	Pell.Smile { 'The horse race! A horse is required. Those without will be issued one.',
		'Das Pferderennen! Es besteht Pferdepflicht. Wer keines hat, bekommt eines gestellt.' }
	return contest.AsksLevel(Pell, GameInfo.GetEventFlagInt(contest.RacesWon))
end

-- Backing out of the notebook leaves the parish's horse, for those whose own are poorly.
local function ChooseHorse()
	UIWindow.OpenAnimalNote_HorseRiding()
	wait.For(UIWindow.IsClosedAnimalNote)
	if not Tournament.IsBorrowRidingTournament() then return true end
	play.Portraits { FrontLeft = Pell }
	local answer = Pell.Asks(
		{ 'None of your own? The parish has one. Old Biscuit is saddled, and very nearly awake. Will you ride him?',
			'Kein eigenes? Die Gemeinde hat eins. Zwieback ist gesattelt und so gut wie wach. Reitest du ihn?', cancel = true },
		{ 'Gladly', 'Gern' },
		{ 'Not this time', 'Diesmal nicht' })
	if answer == 2 then contest.Declined(Pell) end
	play.Curtain()
	return answer == 1
end

function main()
	local level = ChooseLevel()
	play.Curtain()
	if level and ChooseHorse() then Tournament.StartRidingTournament(level) end
end
