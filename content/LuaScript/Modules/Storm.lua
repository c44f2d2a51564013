-- The morning after a storm tells how the fields have come through it, by how well they were fenced. The morning before
-- one warns of it.
local play = require 'Play'

local news = {
	{ 'The storm has raged over the fields. Fences would have sheltered them.',
		'Der Sturm ist über die Felder gefegt. Zäune hätten sie geschützt.' },
	{ 'The fences have held, and some seeds have blown against them!',
		'Die Zäune haben gehalten, und ein paar Samen sind darin hängen geblieben!' },
	{ 'Not a leaf is bent behind your fences, and the wind has left rare seeds!',
		'Hinter deinen Zäunen ist kein Blatt geknickt, und der Wind hat seltene Samen dagelassen!' },
}

local function TellOfLast()
	local told = news[Crop.GetProtectLevel()]
	if not told then return end
	play.Tell(told)
	play.CloseWindow()
	Crop.GetProtectReward()
end

local function WarnOfNext()
	if GameInfo.GetCurrentWeather(1, AreaType.Default) ~= WeatherId.BadWeather then return end
	play.Tell { 'The gulls have come inland. There will be {color Accent}a storm tomorrow{color_end}: good fences shelter a field.',
		'Die Möwen sind landeinwärts gezogen. {color Accent}Morgen gibt es Sturm{color_end}: Ein guter Zaun schützt das Feld.' }
	play.CloseWindow()
end

return function()
	TellOfLast()
	WarnOfNext()
end
