-- For the first time in fifty years, somebody tells Rosalba to eat.
local play, beat, stages = require 'Play', require 'Beat', require 'Stages'
local You, Rosalba = play.Cast('You', 'Rosalba')
local Z = stages.ROOM

function main()
	if not beat.HandIn() then return end
	stages.Inn('tender', function()
		You.Stands(1.2, Z - 5.3, 'southeast')
		Rosalba.Stands(-0.9, Z - 5.4, 'southwest')
		Rosalba.Holds 'DishLV1_06_05'
		play.Camera.Shows { at = {0, 0.6, Z - 5.6}, distance = 6, pitch = 22 }
	end)
	Rosalba.Asks(
		{ 'It’s flat. Is it hurt? What do I do with it?',
			'Es ist platt. Ist es verletzt? Was mach ich damit?', face = 'Surprise' },
		{ 'Eat.', 'Iss.' },
		{ 'Sit. Eat.', 'Setz dich. Iss.' })
	play.Sound 'SE_032'
	Rosalba.Feels 'SILENCE'
	play.Pause(1.6)
	Rosalba.Amazed { 'There’s a brown bit. It crunches. Fifty years, and nobody told me food could crunch!',
		'Da ist was Braunes. Es knuspert. Fünfzig Jahre, und keiner sagt mir, dass Essen knuspern kann!', feels = 'TWINKLE' }
	Rosalba.Smile { 'You made this on one stove? I’ll tell Gregor to sell you a {color Accent}bigger house{color_end}.',
		'Und das auf einer einzigen Flamme? Ich sag Gregor, er soll dir ein {color Accent}größeres Haus{color_end} verkaufen.' }
	Rosalba.Proud { 'I want a fire. {color Accent}Tell Caspar.{color_end} Gently; he’ll cry.',
		'Ich will ein Feuer. {color Accent}Sag es Caspar.{color_end} Schonend, er wird weinen.', does = 'Guts' }
	beat.Curtain()
	play.Tip 'Home_014'
end
