-- What the calendar page and the calendar of the day's end share: seasons, days, and the list beside them.
-- They fill a sheet of 1700 by 780.
local kit = Include 'ui/Kit'
local c, size, At, Fill, Box, Text = kit.c, kit.size, kit.At, kit.Fill, kit.Box, kit.Text
local sheet = { seasons = { 'SPRING', 'SUMMER', 'AUTOMN', 'WINTER' } }

-- As in the list's row of ScrollButtonListParam.
local WIDTH, HEIGHT = 146, 164

local function Day(day)
	local icons, names = { At('Bottom', 0, 58, 104, 104), GridLayout { alignment = 'Center' } }, {}
	for i = 1, 4 do
		names[i] = 'Icon' .. i
		table.insert(icons, kit.Portrait(names[i], At('Center', 0, 0, 52, 52)))
	end
	local column, row = (day - 1) % 7, (day - 1) // 7
	return Object('Day' .. day) {
		At('Top', (column - 3) * WIDTH, -(row + 0.5) * HEIGHT, WIDTH - 10, HEIGHT - 10),
		kit.Tapped(),
		Image { touchable = true, style = { color = c.White, radius = 24 } },
		CalenderDayItem {
			number = 'Number', today = 'Today', iconLayout = 'Icons', icons = names, commonPin = 'CommonPin',
			uniquePin = 'UniquePin', selectBase = 'Chosen', cursorParent = 'CursorPlace',
		},
		Object 'Today' { Fill(), active = false, Box(c.Window, { radius = 24 }) },
		Object 'Chosen' {
			Fill(-3), active = false,
			Box(c.White, { radius = 27, hollow = true, outline = 6, outlineColor = c.Accent }),
		},
		Text('Number', At('TopLeft', 44, -28, 60, 44), '', {
			size = 32, align = 'Left', wrap = false, color = column == 0 and c.Warning or c.Ink,
		}),
		Object 'Icons' (icons),
		kit.Portrait('CommonPin', At('TopRight', -22, -26, 36, 36)),
		kit.Portrait('UniquePin', At('TopRight', -56, -26, 36, 36)),
		Object 'CursorPlace' { At('Left', 16, 0, 10, 10) },
	}
end

-- The cursor lies among the days.
function sheet.Parts(cursor)
	local seasons, week, days = { Fill() },
		{ At('Top', -60, -36, 10, 10) },
		{ RectTransform { anchors = 'Top', pivot = {0.5, 1}, size = {10, 10} } }
	for i, season in ipairs(sheet.seasons) do
		table.insert(seasons, kit.Category(season, At('TopLeft', 142, -22 - i * 104, 250, 90),
			{ message = 'CALENDER_' .. season, icon = 'icon_season_001_0' .. i - 1, Button = CalenderCategoryItem }))
	end
	for i, day in ipairs { 'SUN', 'MON', 'TUES', 'WEDNES', 'THURS', 'FRI', 'SATUR' } do
		table.insert(week, Text(day, At('Center', (i - 4) * WIDTH, 0, WIDTH, 50), '', {
			size = 32, color = i == 1 and c.Warning or c.InkSoft, message = 'CALENDER_' .. day .. 'DAY',
		}))
	end
	for day = 1, 28 do table.insert(days, Day(day)) end

	local panel, lines = { At('TopRight', -194, -404, 364, 646), Box(c.White, { radius = 32 }) }, {}
	for i = 1, 4 do
		lines[i] = 'Line' .. i
		table.insert(panel, Object(lines[i]) {
			At('Top', 0, -48 - i * 128, 336, 120),
			kit.Portrait('Icon', At('Left', 44, 0, 84, 84)),
			Text('Words', Fill(98, 4, 0, 4), '', { size = 29, align = 'Left', fit = true }),
		})
	end
	return {
		Object 'Seasons' (seasons),
		Object 'Week' (week),
		Object 'DaysPlace' { At('Top', -60, -76, 10, 0), Object 'Days' { days, cursor } },
		Object 'Schedule' {
			panel,
			CalenderScheduleList { title = 'Heading', lines = lines },
			Text('Heading', At('Top', 0, -58, 324, 80), '', { size = 32, color = c.AccentDark, wrap = false, fit = true }),
		},
	}
end

return sheet
