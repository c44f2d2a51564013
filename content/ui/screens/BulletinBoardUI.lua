-- The notice board: two notes with the goods in demand.
local kit = Include 'ui/Kit'
local parts, requests = Include 'ui/items/Parts', Include 'ui/items/Requests'
local c, At = kit.c, kit.At

local function Note(name, x, tilt, message)
	local function Good(i)
		return { parts.Picture('Icon' .. i, At('Left', 110, 170 - i * 150, 130, 130)),
			kit.Text('Name' .. i, At('Right', -180, 170 - i * 150, 320, 120), '', { align = 'Left', fit = true }) }
	end
	return Object(name) {
		At('Center', x, 30, 540, 480), rotation = {0, 0, tilt},
		kit.Box(c.White, kit.Raised(12, { radius = 16 })),
		SpecialDemandItemView { icons = { 'Icon1', 'Icon2' }, names = { 'Name1', 'Name2' } },
		Object 'Tack' { At('Top', 0, -12, 40, 40), kit.Box(c.Warning, kit.Raised(6, { radius = 20 })) },
		requests.Heading('Week', At('Top', 0, -90, 460, 60), message),
		Good(1),
		Good(2),
	}
end

Object 'BulletinBoardUI' {
	parts.Window(),
	BulletinBoardUI { thisWeek = 'ThisWeek', nextWeek = 'NextWeek', back = 'Close', tweens = '.' },
	kit.Window('Window', At('Center', 0, 0, 1340, 760), '', {
		Note('ThisWeek', -305, 1.5, 'BOARD_THIS_WEEK'),
		Note('NextWeek', 305, -2, 'BOARD_NEXT_WEEK'),
		kit.Text('Hint', At('Bottom', 0, 90, 1200, 70), '', {
			message = 'BOARD_HINT', size = kit.size.label, color = c.InkSoft, fit = true,
		}),
		parts.Close(),
	}, { message = 'BOARD_TITLE' }),
}
