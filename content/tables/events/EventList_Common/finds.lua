-- A first find is noticed by day, and then remarked upon.
local e, finds = require 'shared/Events', Include 'LuaScript/Modules/FirstFinds'

local COPPER = 'Ore' -- stones are ore too, so that this one is asked for by name

for _, find in ipairs(finds) do
	Row(find.event + finds.NOTICING) (e.Afterwards {
		'Daily/FirstFind', hide_ui = 0, when = {
			e.After(EventList[find.after]), e.Off(find.flag), e.Hours(7, 20),
			find.name == COPPER and e.Is('ItemNumGreater', ItemParam[find.item], 1)
				or e.Is('HaveItemCategory', ItemCategory[find.name]),
		},
	})
	Row(find.event) (e.Getting {
		'Daily/FirstFind', when = { e.Is('GetItem', ItemParam[find.item]), e.Off(find.flag) }, sets = { find.flag },
	})
end
