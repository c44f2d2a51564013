-- The judges' board: a card of three digits for each entry. A touch anywhere hurries it.
local kit, parts = Include 'ui/Kit', Include 'ui/contests/Parts'
local c, At = kit.c, kit.At

local function Card(name)
	local function Digit(place) return Object(place) { At('Left', 0, 0, 76, 120), Image { keepAspect = true } } end
	return Object(name) {
		At('Left', 0, 0, 290, 170),
		kit.Box(c.White, { radius = 32, outline = 5, outlineColor = c.PaperEdge }),
		HorizontalLayout { spacing = 2, alignment = 'Center' },
		UIEvaluationScore { digits = { 'Ones', 'Tens', 'Hundreds' } },
		Digit 'Hundreds',
		Digit 'Tens',
		Digit 'Ones',
	}
end

Object 'EvaluationResult' {
	kit.Screen(parts.ORDER), BTweenGroup {},
	UIEvaluationResult { scores = { 'First', 'Second', 'Third' }, tweens = '.', group = 'Verdict', touchPanel = 'Hurry' },
	kit.Window('Verdict', At('Top', 0, -215, 1020, 290), '', {
		CanvasGroup {},
		kit.InAndOut(),
		Object 'Cards' {
			kit.Fill(30, 36, 30, 84),
			HorizontalLayout { spacing = 26, alignment = 'Center' },
			Card 'First',
			Card 'Second',
			Card 'Third',
		},
	}, { message = 'CONTEST_VERDICT' }),
	Object 'Hurry' { kit.Fill(), Image { touchable = true, color = '#FFFFFF00' }, UIButtonBase {} },
}
