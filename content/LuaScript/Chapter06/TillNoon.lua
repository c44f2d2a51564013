-- Eskil brings the fourth star himself, and has nothing left to stay awake for.
local play, beat, stages = require 'Play', require 'Beat', require 'Stages'
local You, Eskil, Paloma = play.Cast('You', 'Eskil', 'Paloma')

function main()
	local Eventide, Tick, Cross = stages.Inkwell(You, Eskil)
	Eventide { 'One star, used as a lighthouse. The form asks whether it gave satisfaction.',
		'Ein Stern, als Leuchtturm verwendet. Das Formular fragt, ob du zufrieden warst.', does = 'Letter' }
	Eskil.Smile { 'Mm.', 'Mm.' }
	Eventide.Sad { 'Beautifully put. I shall need a second sheet.',
		'Wie schön gesagt. Ich werde ein zweites Blatt brauchen.' }
	stages.StarGoesIn(Eskil)
	stages.Cork()
	play.Music 'tender'
	Paloma.Stands(19, -52.4, 'west')
	Eskil.Looks 'Sleep'
	Eskil.Feels 'SILENCE'
	Paloma.Walks(21.4, -54.1).Arrives()
	Paloma.Faces(You)
	Cross.Serious { 'Objection. The borrower is asleep.', 'Einspruch. Der Entleiher schläft.' }
	Paloma.Smile { 'Standing up. He’s been on watch for nine years. Leave him till noon; I’ll put a coat on him.',
		'Im Stehen. Er hatte neun Jahre Wache. Lasst ihn bis Mittag, ich häng ihm einen Mantel um.' }
	Tick.Smile { 'Three to go! And the horses can sleep without that glare! There’s a {color Accent}race on the 21st{color_end}!',
		'Noch drei! Und die Pferde blendet nachts nichts mehr! Am {color Accent}21. ist Rennen{color_end}!', feels = 'HAPPY' }
	Paloma.Serious { 'Sh.', 'Pst.' }
	beat.Curtain()
end
