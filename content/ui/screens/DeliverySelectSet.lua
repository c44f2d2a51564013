-- Handing in: a card for each thing that is asked for, the rewards, and a window for choosing among the qualities.
local kit = Include 'ui/Kit'
local parts, requests = Include 'ui/items/Parts', Include 'ui/items/Requests'
local c, size, At, Fill, Box, Text, Tween = kit.c, kit.size, kit.At, kit.Fill, kit.Box, kit.Text, kit.Tween

local function Names(stem, count, below)
	local names = {}
	for i = 1, count do names[i] = stem .. i .. (below or '') end
	return names
end

-- How many of one quality are chosen, over how many there are.
local function Grade(i)
	local stars = { At('Top', 0, -14, 90, 24), HorizontalLayout { spacing = -6, alignment = 'Center' } }
	for _ = 2, i do table.insert(stars, kit.Icon(At('Left', 0, 0, 24, 24), 'Star')) end
	return Object('Grade' .. i) {
		At('Center', 0, 0, 96, 104),
		Box(c.PaperShade, { radius = 20 }),
		Object 'Marks' (stars),
		DeliveryUIQualityUnitNumView { possession = 'Have', use = 'Use', unselected = 'Unused' },
		parts.Value('Use', At('Center', 0, 2, 90, 44), 'Center'),
		Text('Have', At('Bottom', 0, 18, 90, 28), '', { size = 22, color = c.InkSoft }),
		Object 'Unused' { Fill(), Box('#FCF7EC90', { radius = 20 }) },
	}
end

local function Card(i)
	return Object('Place' .. i) {
		At('Top', (i - 2) * 480, -290, 456, 420),
		Box('#E9D8B680', { radius = 36 }),
		Object('Request' .. i) {
			Fill(),
			Box(c.White, { radius = 36, outline = 4, outlineColor = c.PaperEdge }),
			BTweenGroup {},
			DeliveryUIRequestItem {
				name = 'Name', question = 'Unknown', icon = 'Icon', area = 'Area', stars = 'Stars', tweens = '.',
				counts = Names('Grade', 4), count = 'Count',
			},
			parts.Picture('Icon', At('TopLeft', 84, -84, 130, 130)),
			parts.Picture('Area', At('Center', 0, 0, 1, 1)),
			Text('Unknown', At('TopLeft', 84, -84, 130, 130), '?'),
			parts.Stars('Stars', At('TopLeft', 74, -146, 100, 28), 28),
			Text('Name', At('TopRight', -156, -58, 270, 76), '', {
				size = size.label, align = 'Left', wrap = false, fit = true,
			}),
			Text('Count', At('TopRight', -196, -126, 190, 60), '', { size = size.title, align = 'Left' }),
			Object 'Enough' {
				At('TopRight', -54, -126, 60, 60), scale = {0, 0, 1},
				Image { sprite = 'Assets/ui/icons/Check.png' },
				Tween(BTweenScale, 'On', 0.2, {0, 0, 1}, {1, 1, 1}),
				Tween(BTweenScale, 'Off', 0.1, {1, 1, 1}, {0, 0, 1}),
			},
			Object 'Grades' {
				At('Top', 0, -230, 420, 104),
				HorizontalLayout { spacing = 8, alignment = 'Center' },
				Grade(1),
				Grade(2),
				Grade(3),
				Grade(4),
			},
			kit.Button('Choose' .. i, At('Bottom', 0, 68, 320, 92), '', {
				message = 'REQUEST_CHOOSE', look = 'Paper', size = size.label,
			}),
		},
	}
end

local function Reward(i)
	return requests.Entry('Reward' .. i, At('Bottom', (i - 2) * 480, 226, 456, 84), DeliveryUIRewordItem, { tweens = '.' })
end

local function Star(i)
	return Object('Empty' .. i) { At('Left', i * 52 - 26, 0, 52, 52), Image { sprite = 'Assets/ui/icons/StarEmpty.png' },
		Object('Rank' .. i) { Fill(), Image { sprite = 'Assets/ui/icons/Star.png' } } }
end

local qualities, cells = {}, {}
for i = 1, 4 do
	qualities[i] = { item = 'Quality' .. i .. '/Look', disabled = 'Quality' .. i .. '/None' }
	cells[i] = Object('Quality' .. i) {
		At('Top', (i - 2.5) * 190, -170, 170, 170),
		Object 'None' { Fill(), Box('#E9D8B680', { radius = 30 }) },
		parts.Slot(ItemBagListItem, {}, 170, 170, {
			parts.Picture('Icon', Fill(24, 40, 24, 8)),
			parts.Stars('Stars', At('TopLeft', 56, -22, 90, 28), 28),
			Object 'Count' {
				At('Bottom', 0, 26, 130, 40),
				Box(c.Ink, { radius = 20 }),
				Text('Number', Fill(4, 2, 4, 0), '', { size = size.small, color = c.White }),
			},
		}),
	}
end

local numbers = Object 'Numbers' {
	active = false,
	parts.Window(parts.order + 20),
	Object 'Dim' { Fill(-200), Box('#2D1E1566') },
	DeliveryUISelectNum {
		header = 'Sign/Title', tweens = '.', qualities = qualities, picker = 'Picker', decide = 'Decide',
		cancel = 'Cancel', cursor = 'QualityCursor', check = 'Check', total = 'Total',
	},
	kit.Window('Window', At('Center', 0, 0, 960, 680), '', {
		cells,
		kit.Cursor 'QualityCursor',
		kit.Picker('Picker', At('Top', 0, -340, 780, 100)),
		Text('Total', At('Top', 0, -446, 240, 70), '', { size = size.title }),
		requests.Check(At('Top', 130, -446, 60, 60)),
		kit.Button('Decide', At('Bottom', -200, 100, 360, 104), ''),
		kit.Button('Cancel', At('Bottom', 200, 100, 360, 104), '', { look = 'Calm' }),
	}),
}

Object 'DeliverySelectSet' {
	parts.Window(),
	DeliveryUIController {
		tweens = '.', client = 'Counter/Sign/Title', decide = 'HandOver', back = 'Close',
		requests = Names('Request', 3), choose = Names('Choose', 3), rewards = Names('Reward', 3), numbers = 'Numbers',
		stars = 'Ranks',
	},
	kit.Window('Counter', At('Center', 0, 0, 1540, 860), '', {
		Card(1),
		Card(2),
		Card(3),
		requests.Heading('Rewards', At('BottomLeft', 190, 306, 220, 48), 'REQUEST_REWARD', 'Left'),
		Object 'Ranks' {
			At('BottomLeft', 380, 308, 160, 52),
			RewardStarView { stars = Names('Rank', 3) },
			Star(1),
			Star(2),
			Star(3),
		},
		Reward(1),
		Reward(2),
		Reward(3),
		kit.Button('HandOver', At('Bottom', 0, 96, 440, 108), '', { message = 'DELIVERY_HAND_OVER', look = 'Leafy' }),
		parts.Close(),
	}),
	numbers,
}
