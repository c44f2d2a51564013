-- The HUD of a race, and its result board.
local kit, parts = Include 'ui/Kit', Include 'ui/contests/Parts'
local c, size, At, Fill, Box = kit.c, kit.size, kit.At, kit.Fill, kit.Box

-- The lanes lie as the camera sees them: the player's is the lowest.
local lanes, laneFields = {}, {}
for i, color in ipairs { c.Accent, c.ClothRed, c.ClothGreen, c.RoofBlue } do
	local name, across = 'Lane' .. i, i == 1 and 34 or 22
	lanes[5 - i] = Object(name) { At('Center', 0, (i - 2.5) * 18, 700, 5), Box(c.PaperEdge, { radius = 3 }),
		Object 'From' { At('Left', 0, 0, 2, 2) }, Object 'To' { At('Right', 0, 0, 8, 18), Box(c.Ink, {}) },
		Object 'Rider' { At('Left', 0, 0, across, across), Box(color, { radius = 20, outline = 3, outlineColor = c.White }) } }
	laneFields[i] = { marker = name .. '/Rider', from = name .. '/From', to = name .. '/To' }
end

local rows, rowFields = {}, {}
for i = 1, 4 do
	local name = 'Place' .. i
	rows[i] = Object(name) { At('Top', 0, -30 - 104 * i, 1080, 92), Box(i == 1 and c.Window or c.White, { radius = 30 }),
		kit.Text('Rank', At('Left', 60, 0, 80, 80), '', { size = size.title, color = c.AccentDark }),
		kit.Text('Name', At('Left', 290, 0, 340, 70), '', { align = 'Left', wrap = false, fit = true }),
		kit.Text('Mount', At('Left', 660, 0, 370, 70), '', { size = size.label, align = 'Left', wrap = false, fit = true }),
		kit.Text('Time', At('Right', -130, 0, 200, 70), '', { align = 'Right' }) }
	rowFields[i] = { rank = name .. '/Rank', name = name .. '/Name', mount = name .. '/Mount', time = name .. '/Time' }
end

local RING = 'Assets/ui/contests/Ring.png'

Object 'RidingTournament' {
	kit.Screen(parts.ORDER),
	UIRidingTournament {
		countdown = 'Countdown', finish = 'Banner', timeUp = 'TimeUp', play = 'Race', time = 'RaceTime', retire = 'GiveUp',
		stamina = 'Stamina', lanes = laneFields, result = 'RaceResult',
	},
	Object 'Race' {
		Fill(),
		CanvasGroup { alpha = 0 },
		parts.Plate('Clock', -420, -84, 280, kit.Text('RaceTime', Fill(44, 0, 0, 0), '',
			{ size = 54, align = 'Left', wrap = false })),
		parts.Plate('Field', 140, -84, 800, lanes),
		kit.Safe { kit.IconButton('GiveUp', At('TopRight', -100, -84, 108, 108), 'Cross', {
			look = 'Warning', front = kit.KeyCap('Key', At('TopLeft', 6, -6, 56, 48), 'Cancel'),
		}) },
		Object 'Stamina' {
			At('Center', 0, 0, 132, 132),
			Box(c.Paper, kit.Raised(10, { radius = 66 })),
			UIRidingTournamentStaminaGauge { image = 'Left', offset = {-0.4, -1.9, 0} },
			Object 'Spent' { Fill(8), Image { sprite = RING, color = c.PaperEdge } },
			Object 'Left' { Fill(8), Image { sprite = RING, fill = 'Clockwise' } },
			kit.Icon(Fill(38), 'Heart'),
			kit.KeyCap('Key', At('Bottom', -46, -30, 64, 48), 'Submit', 'GUIDE_SPURT'),
		},
	},
	parts.Countdown(),
	parts.Banner 'CONTEST_FINISH',
	parts.Banner('TOURNAMENT_TIME_UP', 'TimeUp'),
	kit.Window('RaceResult', At('Center', 0, -10, 1180, 690), '', {
		BTweenGroup {}, CanvasGroup {},
		kit.InAndOut(),
		rows,
		UIRidingTournamentResult { title = 'Sign/Title', tweens = '.', close = 'Close', rows = rowFields },
		kit.Button('Close', At('Bottom', 0, 90, 340, 100), '', { message = 'UI_OK' }),
	}),
}
