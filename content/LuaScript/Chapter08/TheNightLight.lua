-- Ulf has been standing outside since dawn, working up to it.
local play, beat, people = require 'Play', require 'Beat', require 'Cast'
local You, Ulf, Winnie = play.Cast('You', 'Ulf', 'Winnie')

function main()
	play.ComesBack()
	play.Stage(function()
		people.SendAway()
		You.Stands(54, -3, 'south')
		Ulf.Stands(52, -0.4, 'southeast')
		Winnie.Stands(50.6, -1.1, 'southwest')
		play.Music 'tender'
		play.Camera.Shows { at = {52.5, 3, -1.2}, distance = 7.6, pitch = 14 }
	end)
	You.Walks(53.8, -1).Arrives()
	You.Faces(Ulf)
	Winnie { 'He’s been here since five, dear. Go on, Ulf. Keeping things in gives you kidneys.',
		'Er steht seit fünf hier, Liebes. Los, Ulf. Runterschlucken geht auf die Nieren.', does = 'TalkA' }
	Ulf.Faces 'southwest'
	Ulf.Shy { 'I had one. The widow gave it me when I was eleven, because I didn’t sleep.',
		'Ich hatte einen. Die Witwe gab ihn mir, als ich elf war. Weil ich nicht schlief.', does = 'Shy' }
	play.Camera.Shows { You, Ulf, distance = 5.6, pitch = 8, height = 1, seconds = 2 }
	Ulf { 'And it was lovely. And I lay there and thought: I’ve got this, and Himself’s got nothing.',
		'Und es war so schön. Und ich lag da und dachte: Ich hab das hier, und der Alte hat gar nichts.' }
	Ulf.Sad { 'All alone down the mine, in the… in himself. So I dropped it down the shaft. For a night-light.',
		'Ganz allein im Berg, im … in sich selbst. Da hab ich ihn in den Schacht geworfen. Als Nachtlicht.' }
	You.Feels 'SURPRISE'
	local answer = Ulf.Asks(
		{ 'It’s still there. Somebody would have to go down.', 'Er liegt noch da. Jemand müsste runter.' },
		{ 'That was kind of you.', 'Das war lieb von dir.' },
		{ 'I can fetch it.', 'Ich kann ihn holen.' })
	if answer == 1 then
		Ulf.Shy { 'Was it? Then I’d better be the one who asks for it back.',
			'War es das? Dann sollte ich ihn wohl selbst zurückholen.' }
	else
		Ulf.Serious { 'No. You can’t send somebody else to take back a present.',
			'Nein. Ein Geschenk lässt man nicht von anderen zurückholen.', does = 'Denial' }
	end
	Ulf { 'I’d want more lamps, though. {color Accent}Five iron ore{color_end} would make five more lamps.',
		'Ich bräuchte aber mehr Lampen. {color Accent}Fünf Brocken Eisenerz{color_end} wären fünf Lampen mehr.', does = 'Think' }
	beat.Curtain()
end
