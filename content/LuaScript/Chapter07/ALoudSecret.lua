-- Maud confides in the player, and in everybody within half a mile.
local play, beat, stages = require 'Play', require 'Beat', require 'Stages'
local You, Maud, Midge = play.Cast('You', 'Maud', 'Midge')

function main()
	stages.Doorstep(You, Maud, 'suspense', function() Midge.Stands(47, -0.6, 'west') end)
	Maud.Shy { 'I SHALL WHISPER, DEAR. NOBODY MUST HEAR THIS.',
		'ICH FLÜSTERE, KINDCHEN. DAS DARF KEINER HÖREN.', does = 'ComeHere' }
	play.Camera.Shakes()
	play.Sound 'CHEEP'
	play.Music 'merry'
	Maud.Serious { 'THERE IS A STAR UNDER MY BANANAS.', 'UNTER MEINEN BANANEN LIEGT EIN STERN.' }
	You.Does 'Surprise'
	Maud.Sad { 'OSBERT THINKS IT’S HIS COMPOST. HE’S SO PROUD. HE GAVE A TALK.',
		'OSBERT GLAUBT, ES LIEGT AN SEINEM KOMPOST. ER IST SO STOLZ. ER HAT EINEN VORTRAG GEHALTEN.', does = 'Sad' }
	Midge.Walks(51.2, -1.2).Arrives()
	Midge.Faces(You)
	Midge.Serious { 'Secrecy: nought. I heard it from the bridge.',
		'Geheimhaltung: null Punkte. Ich hab’s auf der Brücke gehört.' }
	Maud.Shy { 'I LOCKED THE ORCHARD, AND DROPPED THE KEY IN THE GRASS. {color Accent}MOW TO MY GATE{color_end}, DEAR. QUIETLY.',
		'ICH HAB ABGESPERRT UND DEN SCHLÜSSEL IM GRAS VERLOREN. {color Accent}MÄH BIS ZU MEINEM TOR.{color_end} ABER LEISE.', feels = 'SWEAT' }
	beat.Curtain()
	play.Tip 'Else_003'
end
