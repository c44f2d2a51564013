local mine = require 'shared/Mine'

Row 'None' { IconId = 'None' }
Row 'Mine_01' {
	floor_max = mine.FLOORS, floor_interval = mine.SECTION, IconId = 'Mine_01',
	textId = 'MINE_NAME', exitFastTravelId = 'Ft_Front_Mine',
}
