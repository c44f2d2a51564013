-- The judging's places and prizes.
local play, contest = require 'Play', require 'Contest'
local You, Pell, Osbert, Rosalba, Bruna = play.Cast('You', 'Pell', 'Osbert', 'Rosalba', 'Bruna')

function main()
	play.StageFromBlack(function() contest.LineUp(-43.5, -4.8, Pell, { You, Osbert, Rosalba, Bruna }) end)
	Tournament.SetArgEvaluationResult()
	Pell { 'Order! Third: {arg_mes 2}. Second: {arg_mes 1}.',
		'Zur Ordnung! Platz drei: {arg_mes 2}. Platz zwei: {arg_mes 1}.' }
	Tournament.SetArgEvaluationResult()
	Pell.Smile { 'And the rosette, with {plural 0 point|points}, goes to {color Accent}{arg_mes 0}{color_end}!',
		'Und die Schleife geht mit {plural 0 Punkt|Punkten} an {color Accent}{arg_mes 0}{color_end}!' }

	local winner = contest.Cheers(Tournament.GetEvaluationTopNpcId(), You, { Osbert, Rosalba, Bruna })
	if winner == You then
		Bruna.Smile { 'Good bone, good coat, and a rosette. I’d have bought you myself.',
			'Guter Knochenbau, glänzendes Fell, und jetzt prämiert. Dich hätte ich auch gekauft.' }
		contest.Congratulates(Pell, Tournament.GetCurrentValidThemeNum() - 1)
	else
		winner.Proud(({
			[Osbert] = { 'As the saying goes: the old spade wins the ribbon. Since today.',
				'Wie es so schön heißt: Alter Spaten, guter Braten. Seit heute.' },
			[Rosalba] = { 'Enough looking at it. Somebody eat it.', 'Genug geguckt. Jetzt wird es gegessen.' },
			[Bruna] = { 'There, there. You’ll fill out by next season.',
				'Na, na. Bis zur nächsten Schau legst du noch zu.' },
		})[winner])
	end
	Tournament.AddPriseToPlayer()
	Tournament.SetArgPrisename(0)
	Pell(({
		{ 'First prize, from the parish cupboard: {color Accent}{arg_mes 0}{color_end}.',
			'Der erste Preis, aus dem Gemeindeschrank: {color Accent}{arg_mes 0}{color_end}.' },
		{ 'Second prize, from the parish cupboard: {color Accent}{arg_mes 0}{color_end}.',
			'Der zweite Preis, aus dem Gemeindeschrank: {color Accent}{arg_mes 0}{color_end}.' },
		{ 'Third prize, from the parish cupboard: {color Accent}{arg_mes 0}{color_end}.',
			'Der dritte Preis, aus dem Gemeindeschrank: {color Accent}{arg_mes 0}{color_end}.' },
		{ 'And for the last place, from the parish cupboard: {color Accent}{arg_mes 0}{color_end}.',
			'Und für den letzten Platz, aus dem Gemeindeschrank: {color Accent}{arg_mes 0}{color_end}.' },
	})[Tournament.GetPlayerRank()])
	play.CurtainToBlack()
end
