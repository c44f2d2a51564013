local page = Include 'ui/menu/Page'

page.Make('Encyclopedia', EncyclopediaManager {}, page.Blank('Book', 'MENU_BLANK_PAGE'))
