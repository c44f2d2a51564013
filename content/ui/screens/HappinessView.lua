local kit = Include 'ui/Kit'
local page = Include 'ui/menu/Page'

page.Make('HappinessView', { Canvas { sortingOrder = 401, overrideSorting = true }, HappinessViewManager {} }, page.Blank('Heart', 'MENU_BLANK_PAGE'))
