local kit = Include 'ui/Kit'
local result = Include 'ui/items/Result'

local fields = { money = 'Earned' }
result.Make('DayResultDeliveryBox', DayResultDialogDeliveryBox, fields, 'RESULT_SHIPPED', 880, {
	result.List(fields),
	kit.Text('Earned', kit.At('Bottom', 0, 210, 900, 80), '', { size = kit.size.title, color = kit.c.AccentDark, fit = true }),
})
