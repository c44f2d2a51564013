-- A request that has been noted, and what it asks for.
local kit = Include 'ui/Kit'
local parts, requests = Include 'ui/items/Parts', Include 'ui/items/Requests'
local At = kit.At

Object 'QuestItemDialog' {
	parts.Window(kit.order.window),
	QuestItemDialog { tweens = '.', text = 'Words', ok = 'OK', goods = 'Goods' },
	kit.Panel('Window', At('Center', 0, 0, 940, 690), {
		kit.Text('Words', At('Top', 0, -110, 820, 140), '', { fit = true }),
		requests.Goods(At('Top', 0, -340, 640, 290), 640),
		kit.Button('OK', At('Bottom', 0, 104, 340, 104), '', { message = 'UI_OK' }),
	}),
}
