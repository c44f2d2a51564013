-- The compost menu: a pill over each field, and for the chosen one a bar with the composts.
local kit = Include 'ui/Kit'
local FieldStatus = Include 'ui/hud/FieldStatus'
local c, At = kit.c, kit.At

local slots, items = {}, {}
for i = 1, 3 do
	local name = 'Slot' .. i
	slots[i] = kit.Cell(name, At('Center', i * 170 - 520, -28, 150, 150), 'Sack', { count = '0' })
	items[i] = { button = name, icon = name .. '/Sack', count = name .. '/Count/Number', disabled = name .. '/Off' }
end

Object 'SelectCompost' {
	kit.Screen(300),
	CompostMenuController { back = 'Safe/Back', statuses = 'Statuses', focusedStatus = 'Focused', select = 'Safe/Select' },
	Object 'Statuses' { kit.Fill() },
	FieldStatus('Focused', 1.3),
	kit.Safe {
		kit.Sign('Title', At('Top', 0, -80, 900, 96), '', { message = 'COMPOST_TITLE' }),
		kit.IconButton('Back', At('TopLeft', 100, -86, 110, 110), 'ArrowLeft'),
		kit.Panel('Select', At('Bottom', 0, 180, 1000, 290), {
			active = false, CanvasGroup {}, BTweenGroup {},
			kit.InAndOut(),
			InputTouchTarget {},
			CompostSelectController { items = items, cursor = 'Cursor', caption = 'Caption', decide = 'Decide', tweens = '.' },
			kit.Text('Caption', At('Top', 0, -56, 920, 64), '', { size = kit.size.label, fit = true }),
			slots,
			Object 'Cursor' {
				At('Center', 0, 0, 164, 164),
				kit.Box(c.White, { radius = 36, hollow = true, outline = 8, outlineColor = c.Accent }),
			},
			kit.Button('Decide', At('Center', 280, -28, 330, 104), '', { message = 'COMPOST_SPREAD' }),
		}),
	},
}
