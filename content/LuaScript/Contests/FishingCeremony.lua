-- On the boardwalk, at noon.
local play, contest = require 'Play', require 'Contest'
local You, Pell, Eskil, Nils, Midge = play.Cast('You', 'Pell', 'Eskil', 'Nils', 'Midge')

local PRIZES = { { 'Bait_04', 25 }, { 'Bait_05', 30 }, { 'Cl_01_02', 8 } }

function main()
	play.StageFromBlack(function() contest.LineUp(-21, 46, Pell, { You, Eskil, Nils, Midge }) end)
	for rank = 1, 2 do
		Message.SetArgMesLabelIdx(Tournament.GetFishingTournamentName(rank), rank - 1)
		Message.SetArgNumIdx(math.floor(Tournament.GetFishingTournamentScore(rank)), rank - 1)
	end
	Pell.Smile { 'The fish have been counted. Second, with {arg_num 1}: {arg_mes 1}. First, with {arg_num 0}: {color Accent}{arg_mes 0}{color_end}!',
		'Die Fische sind ausgezählt. Platz zwei mit {arg_num 1}: {arg_mes 1}. Platz eins mit {arg_num 0}: {color Accent}{arg_mes 0}{color_end}!' }

	local winner = contest.Cheers(Tournament.GetFishingTournamentResult(1), You, { Eskil, Nils, Midge })
	if winner == You then
		Eskil { 'Mm.', 'Mm.', does = 'Nod' }
		Nils.Amazed { 'That was the good “Mm”. I’ve waited six years for that one.',
			'Das war das gute „Mm“. Auf das warte ich seit sechs Jahren.' }
		contest.Rewards(Pell, EventManager.RunningEvent - EventId.FishingClosingCeremony1, contest.FishingWon, PRIZES)
	else
		winner.Proud(({
			[Eskil] = { 'Mm.', 'Mm.' },
			[Nils] = { 'And you should have seen the one that got away. It had a lighthouse on it.',
				'Ihr hättet den sehen sollen, der entwischt ist. Da stand ein Leuchtturm drauf.' },
			[Midge] = { 'I award myself a ten. The sea gets a six.',
				'Zehn Punkte für mich. Das Meer bekommt sechs.' },
		})[winner])
		contest.Consoles(Pell, 'Bait_01', 10)
	end
	play.CurtainToBlack()
end
