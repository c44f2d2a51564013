local page = Include 'ui/menu/Page'

page.Make('NpcNote', NpcNoteManager {}, page.Blank('People', 'MENU_BLANK_PAGE'))
