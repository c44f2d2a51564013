local kit = Include 'ui/Kit'
local parts = Include 'ui/items/Parts'
local result = Include 'ui/items/Result'
local At = kit.At

-- Over the rows, whose brackets hold what was made or lost by not shipping.
local function Heading(name, message)
	return Object(name) {
		At('Top', 0, 0, 900, 52),
		kit.Text('Words', kit.Fill(), '', {
			message = message, size = kit.size.label, align = 'Left', color = kit.c.AccentDark,
		}),
		parts.Label('Compared', At('Right', -260, 0, 500, 44), 'RESULT_COMPARED', 'Right'),
	}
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
