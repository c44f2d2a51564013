-- The last tuft is down, and Duchess takes the air.
local play, beat, stages = require 'Play', require 'Beat', require 'Stages'
local You, Ivo, Bruna = play.Cast('You', 'Ivo', 'Bruna')
local Duchess = play.Extra 'Ckn_01'

function main()
	stages.Outdoors('merry', function()
		You.Stands(-15.4, 27, 'southeast')
		Ivo.Stands(-17.2, 26.6, 'south')
		Bruna.Stands(-18.8, 26.8, 'south')
		Duchess.Stands(-19.4, 28.4, 'west')
		play.Camera.Shows { at = {-17.3, 2.4, 27.4}, distance = 7.4, pitch = 20 }
	end)
	Duchess.Walks(-16.6, 28.4)
	play.Sound 'HEN'
	Bruna.Sad { 'Look at that action. I never knew she had legs.',
		'Sieh dir diesen Gang an. Ich wusste gar nicht, dass sie Beine hat.', feels = 'HEART' }
	Duchess.Feels 'ENJOY'
	Ivo.Smile { 'She says it’s smaller than she expected. The world. But, um. Nicely kept.',
		'Sie sagt, sie hat sie sich größer vorgestellt. Die Welt. Aber, ähm. Sehr gepflegt.' }
	Duchess.Walks(-13, 29)
	Bruna.Faces(You)
	Bruna.Smile { 'My goats have eaten you {color Accent}another field{color_end} clear. And the {color Accent}honesty box{color_end} at your gate is yours.',
		'Meine Ziegen haben dir {color Accent}noch ein Feld{color_end} freigefressen. Und der {color Accent}Hofstand{color_end} vor deinem Tor gehört jetzt dir.' }
	Bruna { 'I’ll bring the star up when your {color Accent}bottle’s full{color_end}. It’s worn out, poor lamb. It’s been sat on.',
		'Den Stern bring ich rauf, wenn deine {color Accent}Flasche voll{color_end} ist. Er ist ganz platt, der Arme. Kein Wunder.', does = 'Nod' }
	beat.Curtain()
end
