local kit = Include 'ui/Kit'
local parts = Include 'ui/items/Parts'
local result = Include 'ui/items/Result'
local At = kit.At

local function Heading(name, message)
	return kit.Text(name, At('Top', 0, 0, 900, 52), '', {
		message = message, size = kit.size.label, align = 'Left', color = kit.c.AccentDark,
	})
end

local fields = { money = 'Earned/Sum', bonus = 'Bonus', sold = 'Sold', unsold = 'Unsold', explanation = 'Wished' }
result.Make('DayResultHonestyBox', DayResultDilalogHonestyBox, fields, 'RESULT_HONESTY', 900, {
	result.List(fields, { Heading('Sold', 'RESULT_SOLD'), Heading('Unsold', 'RESULT_UNSOLD') }),
	Object 'Wished' {
		At('Bottom', 0, 274, 900, 40),
		result.Mark('Mark', At('Left', 20, 0, 34, 34)),
		parts.Label('Words', kit.Fill(50, 0, 0, 0), 'RESULT_ASKED_FOR', 'Left'),
	},
	parts.Money('Earned', At('Bottom', 0, 204, 380, 76)),
	parts.Value('Bonus', At('Bottom', 340, 204, 270, 60), 'Left'),
})
