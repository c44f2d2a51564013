-- What stands at the mine's mouth before the mine contest.
local land = Include 'village/Kit'

Object 'MineStart' { land.Put('Bunting', -50, -61.8) }
