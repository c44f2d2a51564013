-- The first evening on which the spare starlight falls.
local play = require 'Play'
local You, Eventide, Midge = play.Cast('You', 'Eventide', 'Midge')

local function ShowLadle(isShown)
	local sky = ObjectUtil.FindObjectChild(ObjectUtil.GetObjectByName 'Story', 'StarsWithAGap')
	ObjectUtil.SetObjectetEnable(sky, isShown)
	ObjectUtil.SetObjectetEnable(ObjectUtil.FindObjectChild(sky, 'Ladle'), isShown)
end

function main()
	play.Stage(function()
		play.ComesBack()
		You.Stands(39, 0.4, 'southeast')
		Eventide.Stands(40.8, 0.2, 'south')
		Midge.Stands(37.8, 0.3, 'south')
		play.Music 'spirits'
		play.Camera.Shows { at = {39.5, 2.6, 0.3}, distance = 4.6, pitch = 9, turn = -32 }
	end)
	play.Pause(2) -- The light takes a moment to come down here.
	Midge.Amazed { 'It’s snowing light. It’s warm! I haven’t got a column for this.',
		'Es schneit Licht. Und es ist warm! Dafür hab ich gar keine Spalte.', does = 'CheerW' }
	Eventide { 'Your {color Accent}Refund{color_end}. It makes the fish bold and the shy birds tame. Kindly do not enjoy it too much.',
		'Eure {color Accent}Erstattung{color_end}. Sie macht Fische mutig und scheue Vögel zahm. Bitte nicht allzu sehr genießen.', does = 'NodOne' }
	ShowLadle(true)
	play.Camera.Shows { at = {39.4, 8, -3}, distance = 9, pitch = -34, turn = -32, seconds = 2.5 }
	play.Pause(2.8)
	play.Tell { 'Right above your roof, the Ladle is tipping it out. It always did hang a little crooked.',
		'Genau über deinem Dach gießt die Kelle es aus. Sie hing ja schon immer ein bisschen schief.' }
	play.Curtain(function() ShowLadle(false) end)
end
