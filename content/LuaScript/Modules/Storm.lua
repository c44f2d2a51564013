-- The morning after a storm: how the fields have come through it, by how well they were fenced.
local play = require 'Play'

local news = {
	{ 'The storm has raged over the fields. Fences would have sheltered them.',
		'Der Sturm ist über die Felder gefegt. Zäune hätten sie geschützt.' },
	{ 'The fences have held, and some seeds have blown against them!',
		'Die Zäune haben gehalten, und ein paar Samen sind darin hängen geblieben!' },
	{ 'Not a leaf is bent behind your fences, and the wind has left rare seeds!',
		'Hinter deinen Zäunen ist kein Blatt geknickt, und der Wind hat seltene Samen dagelassen!' },
}

return function()
	local told = news[Crop.GetProtectLevel()]
	if not told then return end
	play.Tell(told)
	play.CloseWindow()
	Crop.GetProtectReward()
end
