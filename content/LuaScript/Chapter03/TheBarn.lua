-- The heap becomes a barn while Gregor explains why it can't.
local play, beat, stages, people = require 'Play', require 'Beat', require 'Stages', require 'Cast'
local You, Bruna, Gregor, Hedda = play.Cast('You', 'Bruna', 'Gregor', 'Hedda')

local function BeforeTheBarn()
	You.Stands(73.4, -1, 'southeast')
	Bruna.Stands(72, -1.4, 'south')
	Gregor.Stands(69.2, -1, 'southwest')
	Hedda.Stands(70.4, -2.6, 'south')
	play.Camera.Shows { at = {71.2, 2.9, -1.6}, distance = 10.5, pitch = 11 }
end

local function Build()
	play.Stage(function()
		for _ = 1, 3 do
			play.Sound 'BUILD'
			play.Pause(0.6)
		end
		beat.Opens()
		play.GoesTo 'Ft_my_house_04'
		people.SendAway()
		play.Music 'merry'
		BeforeTheBarn()
	end)
end

function main()
	if not beat.HandIn() then return end
	stages.Outdoors(nil, BeforeTheBarn)
	Gregor.Serious { 'A barn? Out of that? You’re looking at Thursday. And not the near one.',
		'Ein Stall? Daraus? Das wird Donnerstag. Und nicht der nächste.', does = 'Think' }
	Hedda { 'Seven by six. Shut your eyes.', 'Sieben mal sechs. Augen zu.' }
	Build()
	You.Does 'Happy'
	Hedda.Proud { 'Had a bit left. It’s a windmill.', 'War was übrig. Ist jetzt ein Windrad.' }
	Gregor.Sad { 'She’ll be the ruin of this trade.', 'Sie ruiniert mir das ganze Handwerk.', feels = 'SWEAT' }
	Bruna.Faces(You)
	Bruna.Holds 'Fork_01'
	Bruna.Smile { 'I’d winter in it myself. Here’s a fork; you’ll see what for. {color Accent}Come and find me{color_end} for your hen.',
		'Da würd ich selbst überwintern. Hier, eine Mistgabel, du merkst schon, wofür. {color Accent}Hol dir bei mir{color_end} dein Huhn.' }
	Bruna.HandsOver(You, 'Fork_01')
	beat.Curtain()
	play.Give 'Fork_01'
	play.Tip 'Anim_001'
end
