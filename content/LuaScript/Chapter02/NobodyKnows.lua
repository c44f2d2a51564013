-- Nobody knows anything, several of them very firmly.
local play, chat, story = require 'Play', require 'Chat', require 'Story'

function main()
	local Toni, You = play.CastTarget()
	chat.Greet(Toni, You)
	Toni.Surprise { '“What stars?”, every single time? And how many were sweating?',
		'Jedes Mal nur „Was für Sterne?“? Und wie viele haben geschwitzt?' }
	Toni.Serious { 'They each think theirs is the only one. And they need them, or think they do.',
		'Alle glauben, ihrer wäre der einzige. Und sie brauchen ihn. Oder meinen das.', does = 'Think' }
	Toni.Smile { 'So be useful! What people are short of is on the {color Accent}board on the square{color_end}. And take my rod, to say sorry.',
		'Also mach dich nützlich! Was gefragt ist, steht am {color Accent}Brett auf dem Dorfplatz{color_end}. Und nimm meine Angel, als Entschuldigung.', does = 'GiveItem' }
	Toni { 'Oh, and the long gentleman has been at {color Accent}Gregor’s{color_end}. Something about an office.',
		'Ach, und der lange Herr war bei {color Accent}Gregor{color_end}. Irgendwas mit einem Büro.' }
	play.Curtain()
	story.Open(story.Board)
	play.Give 'FishingRod_01'
	play.TaskDone 'Que_Ch02_02'
	play.Task 'Que_Ch02_06'
	play.Tip 'Home_023'
end
