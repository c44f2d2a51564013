-- The first star is handed in.
local play, beat, stages = require 'Play', require 'Beat', require 'Stages'
local You, Bruna = play.Cast('You', 'Bruna')

function main()
	local Eventide, Tick, Cross = stages.Inkwell(You, Bruna)
	Eventide { 'One star, overdue. Condition: feathery. Has it been used for its intended purpose?',
		'Ein Stern, überfällig. Zustand: federig. Wurde er bestimmungsgemäß verwendet?', does = 'Letter' }
	Bruna.Proud { 'It’s raised four thousand chicks. In you go, my beauty. Hup.',
		'Er hat viertausend Küken großgezogen. Rein mit dir, mein Schöner. Hopp.' }
	stages.StarGoesIn(Bruna)
	play.Pause(0.6)
	play.Sound 'CHEEP'
	You.Feels 'QUESTION'
	play.Tell { 'The bottle cheeps.', 'Die Flasche piept.' }
	Cross.Serious { 'Objection. Stars don’t cheep.', 'Einspruch. Sterne piepen nicht.' }
	Eventide.Sad { 'This one will, I fear, for some billion years. Cork, please.',
		'Dieser schon, fürchte ich. Einige Milliarden Jahre lang. Den Korken, bitte.' }
	stages.Cork()
	Tick.Smile { 'One home, six to go!', 'Einer daheim, bleiben sechs!', feels = 'HAPPY' }
	Bruna.Smile { 'Now it’s a fair fight, Pell can hold the {color Accent}judging{color_end} again. The 14th, on the square. Wash behind the ears.',
		'Jetzt, wo’s gerecht zugeht, gibt es wieder die {color Accent}Preisschau{color_end}. Am 14., auf dem Dorfplatz. Striegel dich vorher.' }
	beat.Curtain()
	play.Tip 'Com_021'
end
