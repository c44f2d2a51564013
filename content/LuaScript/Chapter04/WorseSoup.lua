-- The inn has a chimney, and the first soup off a fire is dreadful.
local play, beat, stages = require 'Play', require 'Beat', require 'Stages'
local You, Caspar, Rosalba, Osbert = play.Cast('You', 'Caspar', 'Rosalba', 'Osbert')

local function Taste(role)
	role.Does 'ReceiveItem'
	play.Sound 'SIP'
	play.Pause(1.3)
end

function main()
	if not beat.HandIn() then return end
	stages.Outdoors('merry', function()
		play.Sound 'BUILD'
		beat.Opens()
		You.Stands(-51.2, -6.8, 'southeast')
		Caspar.Stands(-52.6, -7.7, 'south')
		Rosalba.Stands(-54.5, -7.5, 'southwest')
		Osbert.Stands(-55.3, -6.2, 'southwest')
		play.Prop('Hearth', -53.4, -6.5)
		play.Prop('Pot', -53.4, -6.5, 0, 0.25)
		play.Camera.Shows { at = {-54, 3, -11}, distance = 20, pitch = 10 }
	end)
	Caspar.Proud { 'One chimney! We’re trying the fire out here first. Gran doesn’t trust it with the curtains.',
		'Ein Schornstein! Das Feuer proben wir erst mal draußen. Oma traut ihm nicht bei den Gardinen.' }
	play.Camera.Shows { at = {-53.6, 2.5, -6.9}, distance = 6.6, pitch = 18, turn = -8, seconds = 1.6 }
	play.Pause(1.4)
	Taste(Osbert)
	Osbert.Serious { '“Burnt below and cold on top: there’s a soup that ought to stop.”',
		'„Unten schwarz und oben kalt: Diese Suppe wird nicht alt.“', feels = 'DULL' }
	Caspar.Sad { 'It’s worse. Gran, I’m sorry. It’s much, much worse.',
		'Sie ist schlechter. Oma, es tut mir leid. Sie ist viel, viel schlechter.', does = 'Sad' }
	Taste(Rosalba)
	Rosalba.Amazed { 'It’s dreadful. It needs salt. It needs stirring. It needs… me!',
		'Scheußlich. Da fehlt Salz. Da fehlt Rühren. Da fehle … ich!', feels = 'HEART' }
	Rosalba.Smile { 'Fifty years it was perfect, and I just stood there. This could take me the rest of my life!',
		'Fünfzig Jahre war sie perfekt, und ich stand daneben. Hiermit hab ich bis an mein Lebensende zu tun!', does = 'Happy' }
	Caspar.Smile { 'We took your brambles for kindling, so you’ve {color Accent}two more fields{color_end}. The soup can go on your {color Accent}compost heap{color_end}.',
		'Deine Brombeeren haben wir verheizt, du hast {color Accent}zwei Felder mehr{color_end}. Die Suppe kommt auf deinen {color Accent}Kompost{color_end}.' }
	beat.Curtain()
	play.Tip 'Crop_007b'
end
