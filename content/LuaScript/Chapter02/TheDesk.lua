-- The third tree is down.
local play = require 'Play'
local Eventide = play.Cast 'Eventide'

function main()
	play.Pause(1.5) -- until the tree lies
	play.Sound 'APPEAR'
	play.Portraits { FrontLeft = Eventide }
	Eventide.Smile { 'Three trees, duly horizontal. Keep the wood; the Office needs only the idea of it.',
		'Drei Bäume, ordnungsgemäß waagerecht. Behalte das Holz. Dem Amt genügt der Gedanke daran.' }
	Eventide { 'As to the stars, I would begin with {color Accent}whoever owns that thumb{color_end}.',
		'Was die Sterne betrifft: Ich würde bei der {color Accent}Person mit dem Daumen{color_end} anfangen.' }
	play.Curtain()
	play.TaskDone 'Que_Ch02_01'
	play.Task 'Que_Ch02_05'
end
