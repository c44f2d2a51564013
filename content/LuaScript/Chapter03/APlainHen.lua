-- Bruna picks the plainest hen that she has.
local play, beat, stages = require 'Play', require 'Beat', require 'Stages'
local You, Bruna = play.Cast('You', 'Bruna')
local Berta = play.Extra 'Ckn_01'

function main()
	stages.Outdoors('village', function()
		You.Stands(-1.8, 20.8, 'southeast')
		Bruna.Stands(-4.2, 20.6, 'southwest')
		Berta.Stands(-5.3, 21.5, 'west')
		play.Camera.Shows { at = {-3.2, 2.5, 20.8}, distance = 6, pitch = 20 }
	end)
	Bruna { 'Chook, chook! Not you. Not you, you’re gifted. You.',
		'Putt, putt! Du nicht. Du auch nicht, du bist begabt. Du da.', does = 'ComeHere' }
	Berta.Walks(-3, 21.6)
	play.Sound 'HEN'
	Bruna.Proud { 'Berta. Never seen a star. Never seen much at all; she mostly faces the wall.',
		'Berta. Hat nie einen Stern gesehen. Hat überhaupt wenig gesehen, sie guckt meist zur Wand.' }
	Berta.Arrives()
	Berta.Feels 'QUESTION'
	Berta.Faces 'north'
	Bruna { '{color Accent}Feed in the trough and a pat{color_end}, every day. That’s all I had, and look at me.',
		'Jeden Tag {color Accent}Futter in den Trog und einmal streicheln{color_end}. Mehr hatte ich auch nicht, und sieh mich an.', does = 'TalkA' }
	Bruna.Serious { 'If she lays {color Accent}three eggs{color_end} on nothing but kindness, I’ll believe it. I’ll walk her over.',
		'Legt sie {color Accent}drei Eier{color_end}, nur von guter Pflege, dann glaub ich’s. Ich bring sie dir in den Stall.' }
	Bruna.Holds 'Brush_01'
	Bruna { 'And take a brush. My cows and sheep give {color Accent}nothing unbrushed{color_end}, and quite right too.',
		'Und nimm eine Bürste. Ungebürstet geben meine Kühe und Schafe {color Accent}gar nichts{color_end}, und recht haben sie.' }
	Bruna.HandsOver(You, 'Brush_01')
	beat.Curtain(function() AnimalHouse.AddAnimal(CharaId.Ckn_01, 'Berta') end)
	play.Give('Food_01', 12)
	play.Give 'Brush_01'
	play.Tip 'Anim_002'
	play.Tip 'Anim_006'
	play.NoteTips 'Anim_004'
end
