-- The best cook in the valley has a confession to make.
local play, beat, stages = require 'Play', require 'Beat', require 'Stages'
local You, Rosalba = play.Cast('You', 'Rosalba')
local Z = stages.ROOM

function main()
	stages.Inn('tender', function()
		You.Stands(1.5, Z - 5.3, 'southeast')
		Rosalba.Stands(-1.4, Z - 5.4, 'southwest')
		play.Camera.Shows { at = {0, 0.35, Z - 5.6}, distance = 6.8, pitch = 26 }
	end)
	Rosalba.Serious { 'So you want to look under my pot. On what you’ve eaten today? Oh, look, then.',
		'Du willst also unter meinen Topf gucken. Mit so wenig im Bauch? Ach, dann guck halt.' }
	local star = play.Prop('Star', 0, Z - 5.6, 0, 0)
	star.Moves(0, Z - 5.5, 0.95, 1.2)
	play.Sound 'SE_127'
	You.Feels 'SURPRISE'
	play.Pause(1.6)
	Rosalba.Sad { 'The widow put it there, the dark winter. I put the pot on top. It’s the same soup; I only add.',
		'Den Stern hat die Witwe hingelegt, im dunklen Winter. Ich hab den Topf draufgestellt. Es ist noch dieselbe Suppe. Ich fülle nur nach.' }
	star.Moves(0, Z - 6.1, 0, 0.8)
	Rosalba.Asks(
		{ 'Take it, and the village starves. Come closer. I have never lit a stove.',
			'Nimm ihn, und das Dorf verhungert. Komm näher. Ich habe noch nie einen Herd angemacht.', face = 'Shy' },
		{ 'Never?', 'Noch nie?' },
		{ 'It isn’t hard.', 'Das ist nicht schwer.' })
	Rosalba.Serious { 'Fire. Indoors. Next to the food. I don’t believe anything edible comes of it.',
		'Feuer. Im Haus. Neben dem Essen. Ich glaube nicht, dass dabei was Essbares rauskommt.', does = 'Denial' }
	Rosalba { 'Prove it. A {color Accent}mushroom omelette{color_end}, from your own stove. And make yourself one.',
		'Beweis es. Ein {color Accent}Pilzomelett{color_end}, von deinem eigenen Herd. Und mach dir auch eins.', does = 'TalkA' }
	beat.Curtain()
	play.Tip 'Home_006'
end
