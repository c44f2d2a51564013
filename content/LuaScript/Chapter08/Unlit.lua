-- Ulf hands in his star at nightfall, and walks home without a lamp.
local play, beat, stages = require 'Play', require 'Beat', require 'Stages'
local You, Ulf = play.Cast('You', 'Ulf')

function main()
	local Eventide, _, Cross = stages.Inkwell(You, Ulf, nil, 21)
	Eventide.Amazed { 'Fifty years at the bottom of a hole, and not a scratch. It is the best rested of them all.',
		'Fünfzig Jahre am Grund eines Lochs, und kein Kratzer. Er ist der ausgeruhteste von allen.' }
	Ulf { 'Himself looked after it. I said he could still see it, when it’s up. He can, can’t he?',
		'Der Alte hat auf ihn aufgepasst. Ich hab gesagt, er kann ihn auch da oben sehen. Kann er doch?' }
	Eventide.Smile { 'Mr Cobb, it is him that we hang them on.',
		'Herr Cobb, an ihm hängen wir sie ja auf.', does = 'NodOne' }
	Ulf.Feels 'HAPPY'
	stages.StarGoesIn(Ulf)
	stages.Cork()
	play.Sound 'SE_070'
	ObjectUtil.SetObjectetEnable(ObjectUtil.GetObjectByName 'HeadLamps', false)
	play.Pause(0.8)
	Cross.Serious { 'Objection. It is pitch dark, and the witness has put out his hat.',
		'Einspruch. Es ist stockfinster, und der Zeuge hat seinen Helm ausgemacht.' }
	Ulf.Smile { 'That’s all right. I know who it is.', 'Das macht nichts. Ich weiß ja, wer es ist.', does = 'Denial' }
	play.Camera.Shows { at = {21, 8, -53.6}, distance = 11, pitch = 16, seconds = 3 }
	Ulf.Walks(18.4, -52)
	You.Faces 'east'
	play.Pause(3)
	play.Tell { 'From the rope bridge, in the dark, comes the sound of somebody whistling.',
		'Von der Seilbrücke her, aus dem Dunkeln, hört man jemanden pfeifen.' }
	beat.Curtain()
end
