-- The good turns that are on offer, taken and done.
local kit = Include 'ui/Kit'
local parts, requests = Include 'ui/items/Parts', Include 'ui/items/Requests'
local At = kit.At

-- It stands on the upper edge of its group's first row.
local function Heading(name, message)
	return Object(name) { At('Top', 0, 0, 540, 10), requests.Heading('Words', At('Center', 0, 30, 500, 50), message, 'Left') }
end

local fields = {
	detail = 'Detail', headings = { 'Offered', 'Taken', 'Done' }, aboveList = 'Headings', receive = 'Receive',
	back = 'Close', tweens = '.',
}
local list = requests.List(At('TopLeft', 360, -460, 540, 636), fields)
Object 'VolunteerMenu' {
	parts.Window(),
	VolunteerReceiveMenu(fields),
	kit.Window('Window', At('Center', 0, 0, 1440, 840), '', {
		list,
		requests.Nothing(At('Center', 0, 0, 1100, 120)),
		Object 'Headings' {
			At('TopLeft', 360, -142, 540, 0),
			Heading('Offered', 'QUEST_CATEGORY_NOTRECEIVED'),
			Heading('Taken', 'QUEST_CATEGORY_ACTIVE'),
			Heading('Done', 'QUEST_CATEGORY_DISACTIVE'),
		},
		Object 'Detail' {
			At('Right', -380, -20, 660, 660),
			kit.Box(kit.c.Paper, { radius = 40 }),
			QuestDetail { client = 'Asker', description = 'Words' },
			requests.Words(660, 400),
			requests.Button('Receive', At('Bottom', 0, 84, 400, 104), 'REQUEST_ACCEPT'),
		},
		parts.Close(),
	}, { message = 'VOLUNTEER_TITLE' }),
}
