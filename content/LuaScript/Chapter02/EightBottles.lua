-- The Night Office opens its branch at the Inkwell.
local play, story = require 'Play', require 'Story'
local You, Eventide, Tick, Cross, Blot = play.Cast('You', 'Eventide', 'Tick', 'Cross', 'Blot')

function main()
	play.Stage(function()
		You.Stands(20.4, -53, 'northwest')
		Eventide.Stands(24, -57.3, 'south')
		Tick.Stands(25.8, -54.6, 'southeast')
		Cross.Stands(26.8, -54, 'southeast')
		Blot.Stands(24.4, -54.4, 'south')
		play.Prop('EightBottles', 23, -54.4)
		play.Camera.Shows { at = {26, 8, -58}, distance = 15, pitch = 24 }
	end)
	play.Camera.Shows { at = {24.2, 7.2, -55}, distance = 7.8, pitch = 14, seconds = 2.4 }
	for _, moth in ipairs { Tick, Cross, Blot } do moth.Does 'CklWarpEnter' end
	You.Walks(21.7, -54).Arrives()
	You.Faces(Eventide)
	Eventide.Smile { 'Welcome to the Dellby branch. My filing staff: Tick, Cross and Blot.',
		'Willkommen in der Außenstelle Dellby. Meine Registratur: Tick, Cross und Blot.' }
	Tick.Smile { 'Quite right!', 'Ganz recht!', feels = 'HAPPY' }
	Cross.Serious { 'Objection.', 'Einspruch.' }
	Blot { 'Mmf.', 'Mmpf.', feels = 'HUNGER' }
	Eventide.Sad { 'That was the inventory. From memory, then: eight bottles. One for each star.',
		'Das war die Inventarliste. Dann aus dem Kopf: acht Flaschen. Für jeden Stern eine.' }
	Cross.Serious { 'Seven stars.', 'Sieben Sterne.' }
	Eventide { 'One is a spare. Fifty years of being useful tires a star. It needs {color Accent}a bottle of good days{color_end}.',
		'Eine ist Reserve. Fünfzig Jahre Nützlichkeit ermüden einen Stern. Er braucht {color Accent}eine Flasche guter Tage{color_end}.', does = 'TalkA' }
	Eventide { 'Grow things, ship them, help people. Whatever cheers the village collects here overnight.',
		'Bau an, verschicke, hilf den Leuten. Was das Dorf freut, sammelt sich hier über Nacht.' }
	Tick.Smile { 'And the stone lanterns are lit! Pick one on the map, and there you are!',
		'Und die Steinlaternen brennen! Auf der Karte eine wählen, schon bist du da!' }
	Eventide.Smile { 'Staff use only. You are, I regret to say, staff.',
		'Nur für Personal. Du bist, ich bedaure, Personal.', does = 'Nod' }
	play.Curtain(function() story.Open(story.BeatFlag(2, 4), story.ChapterFlag(2), story.HappinessPage, story.FastTravel) end)
	play.TaskDone 'Que_Ch02_04'
	require('Beat').LeadsOnFrom(2, 4)
	play.Tip 'Com_013'
	play.Tip 'Com_015'
	play.NoteTips 'Com_015b'
end
