-- Midge inspects the work, and awards a four.
local play = require 'Play'
local You, Toni, Midge = play.Cast('You', 'Toni', 'Midge')

function main()
	play.Stage(function()
		You.Stands(51.6, 2.4, 'east')
		Toni.Stands(48.6, 1.5, 'west')
		Midge.Stands(45.5, 1.6, 'west')
		play.Camera.Shows { at = {50, 2.7, 2.2}, distance = 6.2, pitch = 14, turn = 20 }
		You.Faces(Toni)
		Toni.Faces(You)
	end)
	Midge.Walks(49.9, 2.3).Arrives()
	Midge.Faces(You)
	Midge.Serious { 'Midge Tuck, inspector. Nobody move.', 'Midge Tuck, Prüferin. Keiner rührt sich.' }
	Toni.Shy { 'She appointed herself. It’s quicker to let her.',
		'Sie hat sich selbst ernannt. Mitmachen geht schneller.' }
	Midge.Faces 'south'
	Midge.Feels 'SILENCE'
	play.Pause(1.4)
	Midge.Faces(You)
	local answer = Midge.Asks(
		{ 'Rows: wobbly. Soil: wet. Farmer: also wet. Four.',
			'Reihen: krumm. Erde: nass. Schuhe: auch. Vier Punkte.', face = 'Serious' },
		{ 'Out of five?', 'Von fünf?' },
		{ 'Thank you!', 'Danke!' })
	if answer == 1 then
		Midge.Serious { 'Ten.', 'Von zehn.', does = 'Denial' }
	else
		Midge.Surprise { 'Nobody has ever said that. Four and a half. No. Four.',
			'Das hat noch nie jemand gesagt. Viereinhalb. Nein. Vier.' }
	end
	Toni.Smile { 'The sunrise only got a six. Water those every day, and they’re ripe in three.',
		'Der Sonnenaufgang hat auch nur sechs. Gieß jeden Tag, dann sind sie in drei Tagen reif.' }
	play.Camera.Shows { at = {49.2, 2, 0.6}, distance = 8.5, pitch = 17, seconds = 1.2 }
	Toni { 'Now for money! {color Accent}Put five turnips in the shipping box.{color_end} I fetch them at night.',
		'Jetzt zum Geld! {color Accent}Leg fünf Rüben in die Versandkiste.{color_end} Ich hole sie nachts ab.' }
	Midge { 'Keep one. For manners.', 'Eine behältst du. Für den Anstand.' }
	play.Curtain()
	play.TaskDone 'Que_Ch01_06'
	play.Task 'Que_Ch01_03'
	play.Tip 'Shop_002'
end
