-- At the starting line. The riders are mounted already.
local play = require 'Play'
local Pell, Trudy = play.Cast('Pell', 'Trudy')

function main()
	play.StageFromBlack(function()
		Pell.Stands(3.4, 0.4, 'northwest')
		play.Camera.Shows { at = {1, 3.1, 0}, distance = 15, pitch = 16, turn = 140 }
	end)
	play.Camera.Shows { at = {1, 3.1, 0}, distance = 12.5, pitch = 14, turn = 150, seconds = 2.5 }
	Trudy { 'A turnip says I’m first past the post!', 'Eine Rübe darauf, dass ich als Erste durchs Ziel bin!' }
	play.Camera.Shows { at = {1.8, 3, 0}, distance = 9, pitch = 11, turn = 150, seconds = 1.2 }
	if UIWindow.IsGamepadInUse() then
		Pell { 'Riders! {color Accent}{key_action Abtn}{color_end} spurs your horse on.',
			'Aufgesessen! Mit {color Accent}{key_action Abtn}{color_end} treibst du dein Pferd an.' }
	else
		Pell { 'Riders! {color Accent}A click{color_end} spurs your horse on.',
			'Aufgesessen! {color Accent}Ein Klick{color_end} treibt dein Pferd an.' }
	end
	Pell { 'A winded horse dawdles, so keep its ring green. And kindly wait until I am off the track.',
		'Außer Atem trödelt es, also halte den Ring grün. Und wartet bitte, bis ich von der Bahn bin.' }
	play.CurtainToBlack()
end
