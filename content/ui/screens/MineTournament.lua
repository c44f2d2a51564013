local kit, parts = Include 'ui/Kit', Include 'ui/contests/Parts'
local At = kit.At

local function Line(name, y, message)
	return {
		kit.Text('Caption', At('Top', -200, y, 360, 70), '', {
			message = 'TOURNAMENT_MINE_RESULT_' .. message, align = 'Left',
		}),
		kit.Text(name, At('Top', 200, y, 360, 70), '', { align = 'Right' }),
	}
end

Object 'MineTournament' {
	kit.Screen(parts.ORDER),
	UIMineTournament(parts.Scored {
		time = 'TimeLeft', result = 'Result', points = 'Points', finds = 'Finds', bonus = 'Bonus', formula = 'Formula',
		total = 'Total',
	}),
	parts.Score(),
	parts.Plate('Clock', -360, -84, 240, kit.Text('TimeLeft', kit.Fill(), '', { size = 60 })),
	parts.Countdown(),
	parts.Banner 'TOURNAMENT_TIME_UP',
	kit.Window('Result', At('Center', 0, -20, 920, 580), '', {
		BTweenGroup {},
		CanvasGroup { alpha = 0 },
		kit.InAndOut(),
		Line('Points', -130, 'POINT'),
		Line('Finds', -210, 'ITEMNUM'),
		Line('Bonus', -290, 'BONUS'),
		kit.Text('Formula', At('Top', 200, -400, 360, 60), '', { align = 'Right', size = kit.size.label }),
		Line('Total', -470, 'LASTRESULT'),
	}, { message = 'CONTEST_RESULT' }),
}
