-- The key turns up, and Maud shows what is behind the wall.
local play, beat, stages = require 'Play', require 'Beat', require 'Stages'
local You, Maud = play.Cast('You', 'Maud')

function main()
	stages.Outdoors('village', function()
		You.Stands(-60.4, -24, 'southeast')
		Maud.Stands(-62.4, -24.2, 'southwest')
		play.Camera.Shows { at = {-62, 2.6, -24}, distance = 7, pitch = 18 }
	end)
	Maud.Surprise { 'THERE’S THE KEY! IN MY APRON! BUT DOESN’T THE GRASS LOOK NICE.',
		'DA IST JA DER SCHLÜSSEL! IN MEINER SCHÜRZE! ABER DAS GRAS SIEHT HÜBSCH AUS.', feels = 'FLAIR' }
	You.Feels 'SWEAT'
	play.Pause(1)
	play.Stage(function()
		play.Sound 'SE_040'
		beat.Opens()
		play.Music 'tender'
		You.Stands(-72.6, -23.6, 'southeast')
		Maud.Stands(-74.5, -23.6, 'southwest')
		play.Prop('Star', -73.6, -23.3, 0, -0.25).Moves(-73.6, -23.3, 0.15, 2.4)
		play.Camera.Shows { at = {-76, 3, -25}, distance = 13, pitch = 22, turn = -12 }
	end)
	play.Camera.Shows { at = {-75.6, 2.9, -23.4}, distance = 8.6, pitch = 13, seconds = 2.4 }
	Maud.Smile { 'He bought me the palm on our honeymoon. It was dying by the first frost. I couldn’t bear his face.',
		'Die Palme hat er mir auf der Hochzeitsreise gekauft. Beim ersten Frost ging sie ein. Ich hab sein Gesicht nicht ertragen.' }
	play.Tell { 'When she isn’t whispering, she is quite hard to hear.',
		'Wenn sie nicht flüstert, ist sie kaum zu verstehen.' }
	Maud.Serious { '{color Accent}PICK ALL THE FRUIT YOU LIKE.{color_end} I’M GOING TO TELL HIM. NOW. {color Accent}ASK ME HOW IT WENT.{color_end}',
		'{color Accent}PFLÜCK, SO VIEL DU MAGST.{color_end} ICH SAG ES IHM. JETZT. {color Accent}FRAG MICH, WIE ES WAR.{color_end}', does = 'Guts' }
	beat.Curtain(ObjectUtil.ResetNpcSchedule)
end
