-- The sixth turnip is out.
local play = require 'Play'
local Toni = play.Cast 'Toni'

function main()
	play.Pause(0.8) -- until it is in the bag
	play.Portraits { FrontLeft = Toni }
	Toni.Smile { 'Six out of six! You’re a natural.', 'Sechs von sechs! Du bist ein Naturtalent.', does = 'Clap' }
	Toni.Serious { 'Hm. Now it looks burgled.', 'Hm. Jetzt sieht es aus wie nach einem Einbruch.', does = 'Think' }
	Toni { 'Better put something back. {color Accent}Hoe six patches and sow them.{color_end} There’s seed in your bag.',
		'Tu lieber was zurück. {color Accent}Hack sechs Stellen auf und säe.{color_end} Samen hast du in der Tasche.' }
	play.Curtain()
	play.TaskDone 'Que_Ch01_01'
	play.Task 'Que_Ch01_02'
	play.Tip 'Crop_001'
	play.Tip 'Crop_002'
end
