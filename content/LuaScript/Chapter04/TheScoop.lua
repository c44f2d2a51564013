-- After thirty years on the square, Felix has noticed something.
local play, beat, stages = require 'Play', require 'Beat', require 'Stages'
local You, Felix, Rosalba = play.Cast('You', 'Felix', 'Rosalba')

function main()
	stages.Doorstep(You, Felix, 'suspense')
	Felix.Amazed { 'SCOOP! Editor Runs Entire Way. Come and look at something that isn’t there.',
		'SENSATION! Redakteur rennt ganze Strecke. Komm mit, ich zeig dir was, das nicht da ist.', does = 'Guts' }
	play.Stage(function()
		You.Stands(-52.2, -7.2, 'southeast')
		Felix.Stands(-55, -7.2, 'southwest')
		play.Camera.Shows { at = {-54, 3, -11}, distance = 19, pitch = 10 }
	end)
	Felix.Serious { 'The inn. Hot soup, day and night, for fifty years. Now count the chimneys.',
		'Das Gasthaus. Heiße Suppe, Tag und Nacht, seit fünfzig Jahren. Und jetzt zähl die Schornsteine.' }
	You.Faces 'north'
	You.Feels 'SURPRISE'
	play.Pause(1)
	play.Stage(function()
		Rosalba.Stands(-54, -9, 'south')
		You.Stands(-52.6, -7.2, 'southeast')
		Felix.Stands(-55, -6.8, 'southwest')
		play.Camera.Shows { at = {-53.8, 2.6, -7.6}, distance = 7, pitch = 14 }
	end)
	Felix.Proud { 'NO SMOKE, NO FIRE: WHAT IS UNDER THE POT? Sources say: pointy.',
		'KEIN RAUCH, KEIN FEUER: WAS LIEGT UNTERM TOPF? Kenner sagen: was Zackiges.', does = 'TalkA' }
	play.Music 'merry'
	Rosalba.Serious { 'Felix Scrivens. You’re shouting on an empty stomach.',
		'Felix Scrivens. Du schreist auf leeren Magen.', feels = 'ANGER' }
	Felix.Shy { 'EDITOR RECALLS APPOINTMENT. {color Accent}You ask her.{color_end} You get the Murmur free for life, weather and all.',
		'REDAKTEUR HAT DRINGENDEN TERMIN. {color Accent}Frag du sie.{color_end} Dafür kommt das Dorfblatt gratis vor deine Tür.', feels = 'SWEAT' }
	Felix.Runs(-61, -3)
	play.Pause(1)
	beat.Curtain()
	play.Tip 'Com_016'
end
