-- A festival's decorations stand all day, and its guests are there while the player is.
local e, festivals = require 'shared/Events', Include 'festivals/All'
local PALOMA_IS_HOME = 355

for _, festival in ipairs(festivals) do
	local function Placed(name, ...) Row(festival.uid + festivals.Placements[name]) { condition = { ... } } end
	Placed('Today', e.Off(festival.over or 0), festivals.Today(festival))
	Placed('Unspent', e.Off(festivals.SPENT, festival.over or 0), festivals.Today(festival))
	Placed('UnderWay', e.On(festival.flag))
	Placed('WithPaloma', e.On(festival.flag, PALOMA_IS_HOME))
end
