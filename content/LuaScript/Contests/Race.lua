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
local function ChooseHorse(level)
	UIWindow.OpenAnimalNote_HorseRiding()
	wait.For(UIWindow.IsClosedAnimalNote)
	if not Tournament.IsBorrowRidingTournament() then return true end
	play.Portraits { FrontLeft = Pell }
	Pell { 'None of your own? The parish has one. Old Biscuit is saddled, and very nearly awake.',
		'Kein eigenes? Die Gemeinde hat eins. Zwieback ist gesattelt und so gut wie wach.' }
	if level > 0 then
		Pell { 'In this class, horses run for somebody they love. Old Biscuit loves his stable.',
			'In dieser Klasse laufen Pferde für den, den sie lieben. Zwieback liebt seinen Stall.' }
	end
	local answer = Pell.Asks(
		{ 'Will you ride him?', 'Reitest du ihn?', cancel = true },
		{ 'Gladly', 'Gern' },
		{ 'Not this time', 'Diesmal nicht' })
	if answer == 2 then contest.Declined(Pell) end
	play.Curtain()
	return answer == 1
end

function main()
	local level = ChooseLevel()
	play.Curtain()
	if level and ChooseHorse(level) then Tournament.StartRidingTournament(level) end
end
