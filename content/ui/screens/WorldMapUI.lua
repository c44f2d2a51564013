local kit = Include 'ui/Kit'
local page = Include 'ui/menu/Page'

Object 'WorldMapUI' { Object 'Map' { kit.Screen(300), WorldMapManager {} },
	page.Make('MapPage', { Canvas { sortingOrder = 401, overrideSorting = true }, WorldMapPage {} }, page.Blank('Map', 'MENU_BLANK_MAP')) }
