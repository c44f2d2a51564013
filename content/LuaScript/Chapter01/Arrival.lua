-- At the farm gate Toni takes the player's one coin, with a thumb over the deed's last line.
local play, story = require 'Play', require 'Story'
local You, Toni = play.Cast('You', 'Toni')

local function SetTheFirstDay()
	EnvironmentCS.SetClock(10, 0)
	-- A meadow that is known is named in passing, after the scene.
	story.Open(story.ClockHeld, story.WorkIsFree, story.TaskGrassStaysCut, story.House, story.MeadowsNamed)
	ObjectUtil.ResetNpcSchedule()
end

function main()
	play.Stage(function()
		SetTheFirstDay()
		You.Stands(33.5, 1.2, 'west')
		Toni.Stands(41, 0.2, 'east')
		play.Camera.Shows { at = {53, 3.5, -1}, distance = 24, pitch = 24, turn = -24 }
		Fade.SetLoadingFadeLock(false)
	end, 1.2)
	play.Tell { '“FARM for sale. One house, one well, a great deal of sky. Price: one coin. Some conditions.”',
		'„HOF zu verkaufen. Ein Haus, ein Brunnen, sehr viel Himmel. Preis: eine Münze. Kleine Auflagen.“' }
	play.Camera.Shows { at = {39.4, 2.8, 0.3}, distance = 6, pitch = 12, turn = -32, seconds = 3 }
	You.Walks(39.3, 0.4).Arrives()
	You.Faces(Toni)
	Toni.Faces(You)
	play.Camera.Arrives()

	Toni.Smile { '{p_name}! You came! I post two hundred of those, and the one who comes is you!',
		'{p_name}! Du bist da! Zweihundert Anzeigen verschicke ich, und wer kommt? Du!', does = 'Cheer' }
	local answer = Toni.Asks(
		{ 'It’s me, Toni! That summer? We dammed the river?', 'Ich bin’s, Toni! Der Sommer damals? Unser Staudamm?' },
		{ 'We flooded the bakery.', 'Wir haben die Bäckerei geflutet.' },
		{ 'What conditions?', 'Welche Auflagen?' })
	if answer == 1 then
		Toni.Proud { 'And they never found out! There’s no bakery now, but that’s unrelated.',
			'Und keiner hat’s gemerkt! Die Bäckerei gibt’s nicht mehr, aber das hat andere Gründe.', does = 'Guts' }
	else
		Toni.Shy { 'Oh, the usual ones, tiny ones, hardly any, lovely weather, isn’t it?',
			'Ach, die üblichen, ganz winzige, eigentlich keine, herrliches Wetter, oder?', feels = 'SWEAT' }
	end
	Toni { 'Here’s the deed. Sign by my thumb. No, the thumb stays. It lives there.',
		'Hier ist die Urkunde. Unterschreib neben meinem Daumen. Nein, der bleibt. Der wohnt da.', does = 'Letter' }
	You.Does 'GiveItem'
	play.Sound 'COIN'
	play.Pause(1)
	Toni.Smile { 'One coin, with thanks. Welcome to Dellby, farmer!',
		'Eine Münze, dankend erhalten. Willkommen in Dellby!', does = 'Clap' }

	Toni.Faces 'west'
	play.Camera.Shows { at = {52, 2.2, 5.5}, distance = 10, pitch = 34, seconds = 1.6 }
	play.Pause(1.2)
	Toni { 'And look: {color Accent}six turnips{color_end} have sown themselves. Go on in and pull them!',
		'Und schau: {color Accent}Sechs Rüben{color_end} haben sich selbst gesät. Geh rein und zieh sie raus!' }
	play.Curtain()
	play.ChapterTitle(1)
	play.Task 'Que_Ch01_01'
	play.Tip 'Com_001'
	play.NoteTips('Com_003', 'Com_007', 'Com_008', 'Com_009', 'Com_010', 'Com_011', 'Com_012', 'Com_014', 'Home_020',
		'Crop_006', 'Else_002')
	if UIWindow.IsGamepadInUse() then UIWindow.SetTipsOpenState(TipsDialogId.Tips_Controller_001, 1) end
end
