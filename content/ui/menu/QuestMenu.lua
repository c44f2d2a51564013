local page = Include 'ui/menu/Page'

page.Make('QuestMenu', QuestMenuManager {}, page.Blank('Request', 'MENU_BLANK_PAGE'))
