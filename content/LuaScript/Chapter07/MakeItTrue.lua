-- Maud gets as far as his name.
local play, beat, stages = require 'Play', require 'Beat', require 'Stages'
local You, Maud, Osbert = play.Cast('You', 'Maud', 'Osbert')

function main()
	stages.Outdoors('village', function()
		You.Stands(-16.2, -24.2, 'southeast')
		Maud.Stands(-17.8, -24.4, 'southeast')
		Osbert.Stands(-23, -24.2, 'west')
		play.Camera.Shows { at = {-18, 2.6, -24.4}, distance = 7, pitch = 13 }
	end)
	Maud.Shy { 'NOT YET. HERE HE COMES. WATCH ME. Osbert? About the bananas.',
		'NOCH NICHT. DA KOMMT ER. PASS AUF. Osbert? Wegen der Bananen.' }
	Osbert.Walks(-19.4, -24.3).Arrives()
	Osbert.Faces(Maud)
	Maud.Faces(Osbert)
	Osbert.Proud { 'Eleven this week! It’s the eggshells. “A man is what he leaves to rot.” It’s the one thing I ever got right.',
		'Elf diese Woche! Das machen die Eierschalen. „Am Mist erkennt man den Mann.“ Das Einzige, was mir je gelungen ist.', does = 'Triumph' }
	Maud.Feels 'SILENCE'
	play.Pause(1.4)
	Maud.Smile { 'Yes, dear. That’s what I wanted to say.', 'Ja, Lieber. Das wollte ich sagen.' }
	Osbert.Walks(-25, -24.2)
	play.Music 'tender'
	play.Pause(1.6)
	Maud.Faces(You)
	Maud.Sad { 'I CAN’T. SO IT WILL HAVE TO BE TRUE. HIS COMPOST IS DREADFUL; IT’S MOSTLY STRING.',
		'ICH KANN NICHT. DANN MUSS ES EBEN WAHR WERDEN. SEIN KOMPOST IST FURCHTBAR. FAST NUR SCHNUR.', does = 'Sad' }
	Maud { 'BRING ME {color Accent}THREE SACKS OF LIGHT COMPOST{color_end}. WE’LL PUT IT IN HIS HEAP.',
		'BRING MIR {color Accent}DREI SACK LEICHTEN KOMPOST{color_end}. DEN MISCHEN WIR IHM UNTER.' }
	beat.Curtain()
	play.Tip 'Home_013'
end
