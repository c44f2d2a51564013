-- Back in the paddock, after the race. It takes the rest of the afternoon.
local play, contest = require 'Play', require 'Contest'
local You, Pell, Trudy, Ivo, Toni = play.Cast('You', 'Pell', 'Trudy', 'Ivo', 'Toni')

local CLOSES = 16
local PRIZES = { { 'Food_01', 50 }, { 'Cl_01_02', 4 }, { 'Cl_01_02', 8 } }

function main()
	EnvironmentCS.SetClock(CLOSES, 0)
	play.StageFromBlack(function()
		for i = 1, 3 do play.Extra('Hrs_0' .. i).Stands(-17 + 2.6 * i, 25.6, i % 2 == 0 and 'southwest' or 'southeast') end
		contest.LineUp(-11, 27.5, Pell, { You, Trudy, Ivo, Toni })
	end)
	Message.SetArgMesIdIdx(Tournament.GetRidingTournamentResultName(1), 0)
	Message.SetArgMesStringIdx(Tournament.GetRidingTournamentResultAnimalName(1), 1)
	Message.SetArgMesStringIdx(Tournament.GetRidingTournamentRisultTime(1), 2)
	Pell.Smile { 'The winner, in {arg_mes 2}: {arg_mes 1}! Accompanied by {color Accent}{arg_mes 0}{color_end}.',
		'Es siegt in {arg_mes 2}: {arg_mes 1}! In Begleitung von {color Accent}{arg_mes 0}{color_end}.' }

	local winner = contest.Cheers(Tournament.GetRidingTournamentResultCharacterParam(1), You, { Trudy, Ivo, Toni })
	if winner == You then
		Trudy.Serious { 'Fine. One turnip. Double or nothing next season!',
			'Schön. Eine Rübe. Nächstes Mal doppelt oder nichts!' }
		contest.Rewards(Pell, EventManager.RunningEvent - EventId.RidingClosingCeremony, contest.RacesWon, PRIZES)
	else
		winner.Smile(({
			[Trudy] = { 'You all owe me a turnip!', 'Ihr schuldet mir alle eine Rübe!' },
			[Ivo] = { 'I, er. It was her idea. Weren’t you clever? Yes, you were.',
				'Ich, äh. Es war ihre Idee. Warst du nicht tüchtig? Ja, das warst du.' },
			[Toni] = { 'I just told him we’d missed the second post.',
				'Ich hab ihm nur gesagt, dass wir mit der Post zu spät dran sind.' },
		})[winner])
		contest.Consoles(Pell, 'Food_01', 5)
	end
	play.CurtainToBlack()
end
