-- Winnie makes a clean breast of it, to a queue that has always known.
local play, beat, stages = require 'Play', require 'Beat', require 'Stages'
local You, Winnie, Pell, Dorrit, Osbert, Midge = play.Cast('You', 'Winnie', 'Pell', 'Dorrit', 'Osbert', 'Midge')

local function Confess()
	Winnie.Sad { 'Before anybody undresses, I have something to say. This spring was never natural. It was…',
		'Bevor sich jemand auszieht, muss ich etwas sagen. Diese Quelle war nie natürlich. Es war …', does = 'Sad' }
	play.Music 'merry'
	Dorrit { 'A star in a sock. Yes. Thirty years, twice a week: I’ve sat on it 3,120 times.',
		'Ein Stern in einer Socke. Ja. Dreißig Jahre, zweimal die Woche: Ich saß 3120-mal drauf.' }
	Osbert.Smile { '“Where the water glows, there’s more than toes.”',
		'„Leuchtet’s unten in der Flut, ist’s die Socke, die das tut.“' }
	Winnie.Amazed { 'You all knew? And nobody told me? There was gossip, and I was left out of it?',
		'Ihr wusstet es alle? Und keiner sagt mir was? Es gab Klatsch, und ich war nicht dabei?', does = 'Surprise', feels = 'SURPRISE' }
	Pell.Proud { 'It was thought that you enjoyed having a secret. I move that we get in. Seconded.',
		'Man fand, ein Geheimnis stehe dir gut. Ich beantrage, hineinzusteigen. Ich schließe mich an.', does = 'TalkA' }
end

local function Bathe()
	play.Stage(function()
		play.Sound 'SPLASH'
		Pell.Stands(-20, -58.6, 'south')
		Midge.Stands(-20.9, -55.4, 'southwest')
		play.Camera.Shows { at = {-20, 7.2, -56.6}, distance = 9, pitch = 24 }
	end)
	Pell.Hot { 'Oh. Oh, it’s hot. Let the minutes show: aaah.',
		'Oh. Oh, ist das heiß. Fürs Protokoll: Aaah.', feels = 'HOT' }
	Midge.Serious { 'Water: nine. Mayor: still has her chain on. And everything else.',
		'Wasser: neun Punkte. Bürgermeisterin: hat die Kette noch an. Und alles andere.' }
	Pell.Proud { 'I am bathing in an official capacity. {color Accent}The spring is open.{color_end}',
		'Ich bade dienstlich. {color Accent}Die Quelle ist eröffnet.{color_end}' }
	play.Sound 'APPLAUSE'
	Winnie.Does 'Clap'
	You.Does 'Clap'
	play.Pause(1.4)
end

function main()
	stages.Outdoors('tender', function()
		beat.Opens()
		You.Stands(-17.6, -54.8, 'southeast')
		Winnie.Stands(-18.9, -55.2, 'southeast')
		Pell.Stands(-20.4, -53.7, 'southwest')
		Dorrit.Stands(-21.5, -53.6, 'southwest')
		Osbert.Stands(-22.4, -53.3, 'southwest')
		Midge.Stands(-23.3, -52.9, 'southwest')
		play.Camera.Shows { at = {-20.5, 7.4, -54}, distance = 8.8, pitch = 17 }
	end)
	Confess()
	Bathe()
	beat.Curtain()
	play.Tip 'Com_022'
end
