-- A market stall: lists, tabs and a number picker, to look at and to try.
local kit = Include 'ui/Kit'
local At, Fill = kit.At, kit.Fill
Include 'ui/Meadow'

local rows, cells, tabs = {}, {}, {}
for i, kind in ipairs { { 'Turnip', 'Turnip', 120 }, { 'Carrot', 'Carrot', 300, 2 }, { 'Tomato', 'Tomato', 180, 1 },
	{ 'Egg', 'Fresh egg', 50 }, { 'Honey', 'Blossom honey', 450, 3 } } do
	local icon, name, price, quality = table.unpack(kind)
	rows[i] = kit.Row(icon, At('Center', 0, 0, 760, 94), icon, name, { value = tostring(price) })
	cells[i] = kit.Cell(icon, At('Center', 0, 0, 134, 134), icon, { count = '1', quality = quality })
end
for i, icon in ipairs { 'Turnip', 'Carrot', 'Egg', 'Heart' } do
	tabs[i] = kit.Tab('Tab' .. i, At('TopLeft', 195 + (i - 1) * 162, 46, 150, 130), icon)
end

Object 'Market' {
	Canvas {},
	ListSample { tabs = {'Tab1', 'Tab2', 'Tab3', 'Tab4'}, tabCursor = 'TabCursor', picker = 'HowMany', take = 'Take' },
	kit.Safe {
		Object 'Shelf' {
			At('Center', -470, 96, 900, 620), tabs,
			kit.Panel('Paper', Fill(), { kit.List('Goods', At('Center', -10, 0, 760, 530), rows) }),
			kit.TabCursor 'TabCursor',
		},
		kit.Window('Basket', At('Center', 480, 96, 860, 620), 'Basket',
			{ kit.List('Bag', At('Center', -10, -24, 740, 444), cells) }),
		kit.Panel('Number', At('Bottom', 0, 178, 1260, 170), {
			kit.Picker('HowMany', At('Left', 350, 0, 600, 100), { Picker = NumSelectUIWithCost, fields = { cost = 'Cost' } }),
			kit.Text('Cost', At('Right', -490, 1, 200, 60), '0', { align = 'Right' }),
			kit.Icon(At('Right', -350, 2, 56, 56), 'Coin'),
			kit.Button('Take', At('Right', -170, 0, 240, 100), 'Take', { look = 'Leafy' }),
		}),
	},
}
