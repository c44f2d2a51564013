-- A page of the main menu. Its sheet is 1700 by 780 and slides over the menu's paper.
--
--	local page = Include 'ui/menu/Page'
--	page.Make('TipsMenu', TipsMenuManager { … }, { kit.Text(…), … })
local kit = Include 'ui/Kit'
local At = kit.At
local page = {}

function page.Make(name, manager, contents)
	return Object(name) { kit.Fill(), manager, Object 'Sheet' { At('Center', 0, -20, 1700, 780), CanvasGroup {}, contents } }
end

-- For a page that has nothing to show yet.
function page.Blank(icon, message)
	return {
		kit.Icon(At('Center', 0, 80, 220, 220), icon),
		kit.Text('Blank', At('Center', 0, -110, 1200, 120), '', { message = message, color = kit.c.InkSoft }),
	}
end

return page
