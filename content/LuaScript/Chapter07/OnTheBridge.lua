-- Each of the two sets out secretly to hand in the fifth star.
local play, beat, stages = require 'Play', require 'Beat', require 'Stages'
local You, Maud, Osbert = play.Cast('You', 'Maud', 'Osbert')

local function Meet()
	stages.Outdoors('suspense', function()
		You.Stands(18.6, -52, 'east')
		Maud.Stands(15.6, -52, 'east')
		Osbert.Stands(8, -52, 'west')
		play.Camera.Shows { at = {12.6, 7.5, -52}, distance = 10, pitch = 14 }
	end)
	Maud.Shy { 'I CAME TO HAND IT IN, BUT I’VE BROUGHT THE WRONG BASKET. I MUST GET HOME BEFORE…',
		'ICH WOLLTE IHN ABGEBEN, ABER ICH HAB DEN FALSCHEN KORB. ICH MUSS HEIM, BEVOR …' }
	Maud.Walks(12.9, -52)
	Osbert.Walks(11.1, -52).Arrives()
	play.Music()
	Maud.Feels 'SURPRISE'
	Osbert.Feels 'SURPRISE'
	play.Camera.Shows { at = {12, 7.5, -52}, distance = 6, pitch = 16, turn = 24, seconds = 1.2 }
	Osbert.Faces(Maud)
	Maud.Faces(Osbert)
	local star = play.Prop('Star', 11.4, -51.8, 0, 0.4)
	star.Moves(12, -51.9, 0.8, 1.2)
	play.Pause(1.8)
	Osbert.Shy { 'I was taking it for a walk.', 'Ich führ ihn nur aus.', feels = 'SWEAT' }
	play.Music 'tender'
	Maud.Surprise { 'It’s been dusted. It’s always been dusted. Osbert Furlong, how long have you known?',
		'Er ist abgestaubt. Er war immer abgestaubt. Osbert Furlong, seit wann weißt du es?' }
	Osbert.Smile { 'I never even liked bananas. I liked you, growing them.',
		'Ich mag nicht mal Bananen. Ich mag dich, wenn du sie ziehst.' }
	Maud.Smile { 'I LOVE YOU TOO, YOU OLD FRAUD.', 'ICH LIEB DICH AUCH, DU ALTER SCHWINDLER.', feels = 'HEART' }
	play.Camera.Shakes()
	play.Pause(1)
	return star
end

function main()
	local star = Meet()
	play.FadeOut()
	star.Vanishes()
	Osbert.Stands(21.4, -54.3, 'southwest')
	local Eventide, Tick = stages.Inkwell(You, Maud)
	Eventide { 'We heard. So, I am told, did head office.', 'Wir haben es gehört. Die Zentrale übrigens auch.' }
	stages.StarGoesIn(Maud)
	stages.Cork()
	Tick.Smile { 'Two to go! And now the whole village is thinking about {color Accent}proposing{color_end}!',
		'Noch zwei! Und jetzt denkt das ganze Dorf ans {color Accent}Heiraten{color_end}!', feels = 'HEART' }
	beat.Curtain()
	play.Tip 'Home_017'
end
