local page = Include 'ui/menu/Page'

page.Make('Calender', CalenderManager {}, page.Blank('Calendar', 'MENU_BLANK_PAGE'))
