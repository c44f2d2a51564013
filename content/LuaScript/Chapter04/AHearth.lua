-- Caspar has had the plans ready since he was twelve.
local play, beat, stages = require 'Play', require 'Beat', require 'Stages'
local You, Caspar = play.Cast('You', 'Caspar')
local Z = stages.ROOM

function main()
	stages.Inn('merry', function()
		You.Stands(0.8, Z - 2.4, 'southeast')
		Caspar.Stands(-0.8, Z - 2.4, 'southwest')
		play.Camera.Shows { You, Caspar, distance = 6.2, pitch = 16, height = 0.6 }
	end)
	Caspar.Surprise { 'A fire? Gran said fire? I could fry things. I could make toast.',
		'Ein Feuer? Oma hat Feuer gesagt? Ich könnte braten. Ich könnte toasten.', does = 'Surprise' }
	Caspar.Faces 'southeast'
	play.Pause(0.7)
	Caspar.Sad { 'Onions, I’m so sorry. Things are going to change around here.',
		'Zwiebeln, es tut mir so leid. Hier wird sich einiges ändern.', feels = 'SWEAT' }
	Caspar.Faces(You)
	Caspar.Shy { 'I happen to have drawn a hearth. When I was twelve. I’ve only looked at it most nights.',
		'Zufällig hab ich mal einen Herd gezeichnet. Mit zwölf. Ich seh ihn mir auch nur fast jeden Abend an.', does = 'Letter' }
	Caspar.Smile { 'It takes {color Accent}twenty stones{color_end}. Tell them it’s indoor work.',
		'Er braucht {color Accent}zwanzig Steine{color_end}. Sag ihnen, es ist eine Stelle im Warmen.' }
	beat.Curtain()
end
