local page = Include 'ui/menu/Page'

page.Make('AssetsMenu', AssetsMenuManager {}, page.Blank('Medal', 'MENU_BLANK_PAGE'))
