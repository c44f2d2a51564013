-- The mayor inspects the player's entries, and the board shows what she thinks.
local play, wait, people = require 'Play', require 'Wait', require 'Cast'
local You, Pell = play.Cast('You', 'Pell')

local DESK, TOP = Vector3(-47, 2, -7.6), 0.69
local FIRST_ANIMAL = 3 -- a label that no role has

-- Things lie on the desk, and animals stand beside it: so far from it in x and z, and turned so.
local stalls = { { -1.9, -0.1, 40 }, { 3, 0.2, -40 } }
local function Exhibit(entry)
	if Tournament.IsThemeEqualItem(entry) then
		ObjectUtil.CreateObj(entry, Tournament.GetSubmitItemModelId(entry),
			DESK + Vector3(0.2 - 0.42 * entry, TOP, 0.05), Vector3(0, 0, 0))
		wait.For(ObjectUtil.IsObjCreated)
	else
		local x, z, yaw = table.unpack(table.remove(stalls, 1))
		CharacterCS.CreateChara(FIRST_ANIMAL + entry, Tournament.GetSubmitItemCharaId(entry), DESK + Vector3(x, 0, z),
			Vector3(0, yaw, 0), false)
		wait.For(function() return CharacterCS.CreateCharaEnd end)
	end
end

function main()
	local entries = Tournament.GetCurrentValidThemeNum()
	play.StageFromBlack(function()
		people.SendVillagersAway()
		Pell.Stands(DESK.x, DESK.z - 0.9, 'south')
		You.Stands(DESK.x + 1.6, DESK.z + 0.5, 'south')
		for entry = 0, entries - 1 do Exhibit(entry) end
		play.Camera.Shows { at = {DESK.x, 2.9, DESK.z}, distance = 8.5, pitch = 14, turn = 32 }
	end)
	Tournament.SetSubmitName(0, 0)
	Pell { 'The last exhibitor. Item one: {arg_mes 0}. The judges will now confer.',
		'Die letzte Meldung. Punkt eins: {arg_mes 0}. Die Jury zieht sich zur Beratung zurück.', does = 'Think' }
	play.CloseWindow()
	Tournament.PlayEvaluationScore()
	wait.For(Tournament.IsEndPlayEvaluationScore)
	Tournament.SetArgEvaluationPlayerScore(0)
	Pell.Smile { 'That makes {color Accent}{plural 0 point|points}{color_end}. The judges were unanimous.',
		'Das macht {color Accent}{plural 0 Punkt|Punkte}{color_end}. Die Jury war sich einig.', does = 'Nod' }
	play.CurtainToBlack()
end
