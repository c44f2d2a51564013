-- Nobody knows anything, several of them very firmly. Toni takes the player to the board, and parts with a rod.
local play, story, stages = require 'Play', require 'Story', require 'Stages'
local You, Toni = play.Cast('You', 'Toni')

function main()
	play.ComesBack()
	stages.Outdoors('village', function()
		You.Stands(-40.5, -5.4, 'southeast')
		Toni.Stands(-42.5, -6, 'southwest')
		play.Camera.Shows { at = {-40.6, 2.8, -5.9}, distance = 6.6, pitch = 12 }
	end)
	Toni.Surprise { '“What stars?”, every single time? And how many were sweating?',
		'Jedes Mal nur „Was für Sterne?“? Und wie viele haben geschwitzt?' }
	Toni.Serious { 'They each think theirs is the only one. And they need them, or think they do.',
		'Alle glauben, ihrer wäre der einzige. Und sie brauchen ihn. Oder meinen das.', does = 'Think' }
	Toni.Smile { 'So be useful! What people are short of is up here, on {color Accent}the board{color_end}.',
		'Also mach dich nützlich! Was gefragt ist, steht hier am {color Accent}Brett{color_end}.' }
	Toni.Holds 'FishingRod_01'
	Toni.Shy { 'And take my rod, to say sorry.', 'Und nimm meine Angel, als Entschuldigung.' }
	Toni.HandsOver(You, 'FishingRod_01')
	Toni { 'Oh, and the long gentleman has been at {color Accent}Gregor’s{color_end}. Something about an office.',
		'Ach, und der lange Herr war bei {color Accent}Gregor{color_end}. Irgendwas mit einem Büro.' }
	play.Curtain()
	story.Open(story.Board)
	play.Give 'FishingRod_01'
	play.TaskDone 'Que_Ch02_02' -- open until now in games that are older than the next one
	play.TaskDone 'Que_Ch02_07'
	play.Task 'Que_Ch02_06'
	play.Tip 'Home_023'
end
