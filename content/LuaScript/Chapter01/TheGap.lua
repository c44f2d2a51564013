-- Back at the gate, under the stars, some of which are missing.
local play = require 'Play'
local You, Toni = play.Cast('You', 'Toni')

local function ShowStars(show)
	ObjectUtil.SetObjectetEnable(ObjectUtil.FindObjectChild(ObjectUtil.GetObjectByName 'Story', 'StarsWithAGap'), show)
end

function main()
	play.Stage(function()
		You.Stands(39.4, 0.1, 'west')
		Toni.Stands(41, 0.4, 'east')
		play.Camera.Shows { at = {39.4, 2.8, 0.3}, distance = 6, pitch = 12, turn = -32 }
		You.Faces(Toni)
		Toni.Faces(You)
	end)
	Toni.Smile { 'Stamped? Good. Wonderful. Can’t be undone. Nice evening!',
		'Gestempelt? Gut. Wunderbar. Nicht mehr zu ändern. Schöner Abend!' }
	You.Faces 'north'
	ShowStars(true)
	play.Camera.Shows { at = {39.4, 8, -3}, distance = 9, pitch = -34, turn = -32, seconds = 2.5 }
	play.Pause(2.6)
	play.Tell { 'So many stars. And right above your roof, a gap, in the exact shape of a ladle.',
		'So viele Sterne. Und genau über deinem Dach eine Lücke. Sie hat die Form einer Suppenkelle.' }
	play.Camera.Shows { at = {39.4, 2.8, 0.3}, distance = 6, pitch = 12, turn = -32, seconds = 1 }
	play.Pause(1)
	ShowStars(false)
	You.Faces(Toni)
	play.Ask({ 'Toni is looking very hard at something else.', 'Toni schaut sehr angestrengt woandershin.' },
		{ 'Aren’t some stars missing?', 'Fehlen da nicht Sterne?' }, { 'Toni. The sky.', 'Toni. Der Himmel.' })
	Toni.Faces 'south'
	Toni.Shy { 'What a hedge. Is that not a hedge? I could look at that hedge all night.',
		'Was für eine Hecke. Ist das nicht eine Hecke? Die könnte ich die ganze Nacht ansehen.', feels = 'SWEAT' }
	Toni.Faces(You)
	Toni.Smile { '{color Accent}Bed’s in the house.{color_end} And, {p_name}? I’m glad it was you who came. That bit’s true.',
		'{color Accent}Das Bett steht im Haus.{color_end} Und, {p_name}? Schön, dass du es bist. Das ist nicht geflunkert.' }
	Toni.Runs(33.5, 4)
	play.Pause(0.9)
	play.Curtain()
	play.TaskDone 'Que_Ch01_05'
	play.Task 'Que_Ch01_07'
	play.Tip 'Home_001'
end
