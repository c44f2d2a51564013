-- The player and Winnie hold the rope. He is a long time.
local play, beat, people, Nightfall = require 'Play', require 'Beat', require 'Cast', require 'Nightfall'
local You, Ulf, Winnie = play.Cast('You', 'Ulf', 'Winnie')

local INSIDE = -63.2

local function GoesDown()
	Winnie { 'One tug for “fine”, two for “pull”. Three if you meet anybody we know.',
		'Einmal ziehen heißt „gut“, zweimal „holt mich“. Dreimal, wenn du Bekannte triffst.', does = 'TalkC' }
	Ulf.Shy { 'I’ve brought him a biscuit. You can’t go empty-handed.',
		'Ich hab ihm einen Keks eingepackt. Man kommt nicht mit leeren Händen.' }
	Ulf.Walks(-50, INSIDE + 0.6).Arrives()
	play.Stage(function()
		Ulf.Vanishes()
		play.Music()
		You.Faces 'north'
		Winnie.Faces 'north'
		play.Camera.Shows { at = {-50, 7.9, -60}, distance = 6.4, pitch = 10 }
	end, 1)
end

local function TheWait()
	play.Tell { 'The rope runs out through your hands, slowly. Then it stops.',
		'Das Seil läuft langsam durch deine Hände. Dann steht es still.' }
	play.Pause(2)
	Winnie.Faces(You)
	Winnie.Sad { 'I used to tell him there was nothing there. Fifty years. I don’t think it helped.',
		'Ich hab ihm immer gesagt, da ist nichts. Fünfzig Jahre lang. Ich glaube, es hat nicht geholfen.' }
	play.Tell { 'Far down, one after another, eight lamps go out.',
		'Tief unten gehen acht Lampen aus, eine nach der anderen.' }
	Winnie.Surprise { 'Ulf? …Ulfie?', 'Ulf? … Ulfi?', does = 'Surprise' }
	Winnie.Faces 'north'
	play.Pause(2.2)
	play.Sound 'SE_049'
	You.Feels 'SURPRISE'
	play.Tell { 'One tug.', 'Es zieht. Einmal.' }
end

local function ComesUp()
	local star
	play.Stage(function()
		Ulf.Stands(-50, INSIDE + 0.8, 'south')
		ObjectUtil.SetObjectetEnable(ObjectUtil.GetObjectByName 'HeadLamps', false)
		star = play.Prop('Star', -50, INSIDE + 1.4, 0, 0.85)
		play.Music 'tender'
		play.Camera.Shows { at = {-50, 8.1, -60.4}, distance = 6.6, pitch = 9 }
	end, 1)
	star.Moves(-50, -59.7, 0.85, 1.8)
	Ulf.Walks(-50, -60.3).Arrives()
	star.Vanishes()
	Ulf.Holds 'HeldStar'
	You.Faces(Ulf)
	Winnie.Faces(Ulf)
	Ulf { 'I put the lamps out. It seemed rude, shining them in his face.',
		'Ich hab die Lampen ausgemacht. Es kam mir unhöflich vor, ihm so ins Gesicht zu leuchten.' }
	Winnie.Sad { 'And? What is he?', 'Und? Wie ist er?' }
	play.Camera.Shows { Ulf, distance = 4.6, pitch = 4, height = 1.2, seconds = 1.6 }
	play.Pause(1.6)
	Ulf.Smile { 'He’s only big.', 'Er ist bloß groß.' }
	Ulf.Shy { 'People think things about you, when you’re big. We had a sit.',
		'Die Leute denken sich was, wenn einer groß ist. Wir haben ein bisschen gesessen.' }
	play.Camera.Shows { at = {-50, 8.1, -60}, distance = 7, pitch = 12, seconds = 1 }
	Winnie.Smile { 'Something in my eye. It’s very good for them.',
		'Ich hab was im Auge. Das ist sehr gesund.', does = 'Shy' }
	Ulf.Smile { 'I left the gate open {color Accent}below the 25th floor{color_end}. He’d like the company.',
		'Das Gitter {color Accent}unter der 25. Ebene{color_end} hab ich offen gelassen. Er freut sich über Besuch.' }
end

function main()
	if not Nightfall { 'A rope lies ready by the mine, coiled and recoiled. Ulf will come after dark.',
			'Am Bergwerk liegt ein Seil, dreimal neu aufgerollt. Ulf kommt, wenn es dunkel ist.' } then
		return
	end
	play.StageFromBlack(function()
		people.SendAway()
		You.Stands(-48.8, -59.2, 'southeast')
		Winnie.Stands(-51.3, -59.2, 'southwest')
		Ulf.Stands(-50, -60, 'south')
		play.Prop('Rope', -50, -58.8)
		play.Music 'suspense'
		play.Camera.Shows { at = {-50, 8.1, -60}, distance = 8, pitch = 14 }
	end)
	GoesDown()
	TheWait()
	ComesUp()
	beat.Curtain()
end
