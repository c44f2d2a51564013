-- The baby has come, and needs a name.
local play, wait, set, family = require 'Play', require 'Wait', require 'Set', require 'Family'
local You, Spouse, Winnie = family.Cast 'Winnie'
local X, Z = 4.7, 296.1 -- before the cradle
local NEW_IN_THE_NOTES = 1

local function AskForName()
	play.CloseWindow()
	LuaManager.SetActiveSkipButton(false)
	UIWindow.OpenInputFieldDefaultWithTitle('CHILD_NAME_SUGGESTION', 'CHILD_NAME_QUESTION', false, true)
	wait.For(UIWindow.IsClose)
	Child.SetName(UIWindow.GetInputString())
end

function main()
	set.Up(You, Spouse, { X, Z, pitch = 24, distance = 5.6, more = function()
		Child.SetChildBirthFlag()
		Winnie.Stands(X - 0.1, Z - 1.8, 'south')
	end })
	Winnie.Smile { 'There. Ten fingers, ten toes, and lungs I shall be telling everybody about.',
		'So. Zehn Finger, zehn Zehen und eine Lunge, von der ich allen erzählen werde.' }
	play.Camera.Shows { at = {X, 0.7, Z - 0.6}, distance = 5.2, pitch = 33, seconds = 2 }
	play.Tell { 'Somebody very small looks at you as if you were late. A hand closes round your finger.',
		'Jemand sehr Kleines sieht dich an, als kämst du zu spät. Eine Hand schließt sich um deinen Finger.' }
	family.OwnWords(Spouse, 'birth')
	Winnie { 'Porridge when {gender_ch he’s|she’s} hungry: Rosalba sells it. Arms when {gender_ch he|she} cries: you have those.',
		'Bei Hunger Brei, den hat Rosalba. Bei Tränen Arme, die habt ihr selbst.', does = 'TalkA' }
	Winnie { 'Skimp on either and you’ll hear about it all night.', 'Spart ihr an einem, hört ihr es die ganze Nacht.' }
	Winnie.Smile { 'Now, I can’t leave without a name. It’s bad for my circulation.',
		'Und ohne Namen kann ich nicht gehen. Das schlägt mir auf den Kreislauf.' }
	set.Strike()

	AskForName()
	CharacterCS.SetNpcNoteState(NpcNoteParam.Child, NEW_IN_THE_NOTES)
	play.Tell { 'By noon, all of Dellby will know that {ch_name} is here.',
		'Bis Mittag weiß ganz Dellby, dass {ch_name} da ist.' }
	play.CloseWindow()
	play.Give('DishLV1_24_01', 5)
	play.Tip 'Home_019'
end
