-- Six are sown, and want water.
local play = require 'Play'
local Toni = play.Cast 'Toni'

function main()
	if GameInfo.HasWater() then
		play.Portraits { FrontLeft = Toni }
		Toni.Smile { 'And you’ve found the well already! Then {color Accent}give all six a drink{color_end}.',
			'Und den Brunnen kennst du auch schon! Dann {color Accent}gieß alle sechs{color_end}.' }
	else
		play.Stage(function()
			Toni.Stands(62.6, -3, 'southeast')
			play.Camera.Shows { at = {61.6, 2.8, -3.6}, distance = 6.4, pitch = 15 }
		end)
		Toni { 'Now water. The can comes with the farm. It has been empty for fifty years.',
			'Jetzt Wasser. Die Kanne gehört zum Hof. Sie ist seit fünfzig Jahren leer.' }
		Toni.Smile { '{color Accent}Fill it at the well{color_end}, then give all six a drink.',
			'{color Accent}Füll sie am Brunnen{color_end} und gieß dann alle sechs.' }
	end
	play.Curtain()
	play.TaskDone 'Que_Ch01_02'
	play.Task 'Que_Ch01_06'
	play.Tip 'Crop_003'
end
