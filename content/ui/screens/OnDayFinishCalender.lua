-- The calendar that turns its page at night, above the black of the fade.
local kit = Include 'ui/Kit'
local sheet = Include 'ui/menu/CalenderSheet'
local At = kit.At

local cursor = Object 'Marker' {
	At('Top', 0, 0, 150, 168), BTweenGroup {},
	kit.Box(kit.c.White, { radius = 30, hollow = true, outline = 9, outlineColor = kit.c.Accent }),
	kit.Tween(BTweenScale, 'Select_Cursol_Wait', 0.5, {1, 1, 1}, {1.04, 1.04, 1}, { style = 'PingPong' }),
}

Object 'OnDayFinishCalender' {
	kit.Screen(1003),
	OnDayFinishCalenderControll {
		tweens = 'Paper', seasons = sheet.seasons, days = 'Days', cursor = 'Marker', schedule = 'Schedule',
	},
	kit.Panel('Paper', At('Center', 0, 0, 1780, 850), {
		BTweenGroup {},
		CanvasGroup { touchable = false },
		kit.InAndOut(0.94),
		Object 'Sheet' { At('Center', 0, -10, 1700, 780), sheet.Parts(cursor) },
	}),
}
