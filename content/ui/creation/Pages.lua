-- The pages of character creation. The figure stands in the left half of the screen, and the page lies in the right.
local kit = Include 'ui/Kit'
local rows = Include 'ui/options/Rows'
local c, size, At, Fill, Box, Text = kit.c, kit.size, kit.At, kit.Fill, kit.Box, kit.Text
local pages = {}

local function Moving(prefix) return { BTweenGroup {}, CanvasGroup {}, kit.InAndOut(0.95, prefix) } end
local function Right() return At('Center', 390, -30, 900, 800) end
local function Next() return kit.Button('Next', At('Bottom', 0, 88, 380, 104), '', { message = 'UI_NEXT', look = 'Leafy' }) end
local function Tick(dx, dy, side)
	return Object 'Tick' { At('TopRight', dx, dy, side, side), active = false, Image { sprite = 'Assets/ui/icons/Check.png' } }
end
local function Grid(y, contents)
	return Object 'GridPlace' {
		At('Top', 0, y, 10, 0),
		Object 'Grid' {
			RectTransform { anchors = 'Top', pivot = {0.5, 1}, size = {10, 10} },
			contents,
			kit.Cursor 'GridCursor',
		},
	}
end

local function Tile(name, rect, Button, fields, contents)
	fields.selectBase, fields.cursorParent, fields.check = 'Chosen', 'CursorPlace', 'Tick'
	return Object(name) {
		rect,
		kit.Tapped(),
		Button(fields),
		Image { touchable = true, style = { color = c.White, radius = 26, outline = 3, outlineColor = c.PaperEdge } },
		Object 'Chosen' { Fill(-3), active = false, Box(c.Window, { radius = 29, outline = 6, outlineColor = c.Accent }) },
		contents,
		Tick(-12, -10, 46),
		Object 'CursorPlace' { At('Left', 16, 0, 10, 10) },
	}
end

function pages.Gamepad()
	return kit.Panel('Gamepad', At('Center', 0, 0, 1240, 420), {
		Moving(),
		TitleGamepadOption { tweens = '.', canvasGroup = '.', decide = 'Next', input = 'Input' },
		Object 'Place' {
			At('Top', 0, -130, 10, 10),
			rows.Choice('Input', 1100, 'OPTION_ROW_INPUT', OptionSettingItemInputSettings),
		},
		Next(),
	})
end

function pages.Gender()
	local function Figure(name, x, message)
		return Object(name) {
			At('Center', x, -30, 680, 820),
			kit.Tapped(),
			Image { touchable = true, touchPadding = {0, -36, 0, 0}, color = '#FFFFFF00' }, -- the plate's lower half, too
			UIButtonBase { selectBase = 'Chosen', selectCursor = 'Cursor' },
			Object 'Chosen' {
				Fill(-12), active = false,
				Box(c.White, { radius = 66, hollow = true, outline = 9, outlineColor = c.Gold }),
			},
			Object 'Plate' {
				At('Bottom', 0, 10, 280, 88),
				Box(c.Accent, kit.Raised(10, { radius = 44 })),
				kit.Cursor(),
				Text('Label', Fill(), '', { message = message, color = c.White, material = 2 }),
			},
		}
	end
	return Object 'Gender' {
		Fill(),
		Moving(),
		CharaMakeGender { tweens = '.', canvasGroup = '.', buttons = {'Male', 'Female'} },
		Figure('Male', -460, 'CHARAMAKE_MALE'),
		Figure('Female', 460, 'CHARAMAKE_FEMALE'),
	}
end

function pages.Appearance()
	return kit.Panel('Appearance', Right(), {
		Moving 'Look_',
		CharaMakeAppearance {
			tweens = '.', canvasGroup = '.', decide = 'Next', tabs = {'HairTab', 'ClothesTab'}, tabRoot = 'Tabs',
			tabCursor = 'TabCursor', title = 'Heading', item = 'Choice', grid = 'Grid', cursor = 'GridCursor',
			detail = 'Detail', name = 'Detail/Name', description = 'Detail/Words',
			effects = {'Sun', 'Weather_Snow', 'Weather_Rain'},
		},
		Text('Heading', At('Top', 0, -84, 700, 70), '', { size = size.title, color = c.AccentDark }),
		Object 'Tabs' {
			Fill(),
			kit.Category('HairTab', At('TopLeft', -204, -60, 220, 84), { message = 'CHARAMAKE_HAIR' }),
			kit.Category('ClothesTab', At('TopLeft', -204, -156, 220, 84), { message = 'CHARAMAKE_CLOTHES' }),
			kit.PadCursor('TabCursor', 110),
		},
		Grid(-150, Object 'Templates' {
			active = false, RectTransform {},
			Tile('Choice', At('Center', 0, 0, 134, 134), CM_AppearanceItem, { icon = 'Picture' }, Object 'Picture' {
				RectTransform { pivot = {0.565, 0.42}, position = {2, -8}, size = {114, 114} },
				Image { keepAspect = true },
			}),
		}),
		Object 'Detail' {
			At('Top', 0, -540, 740, 160),
			Box(c.White, { radius = 30 }),
			Text('Name', Fill(28, 104, 200, 8), '', { size = size.label, align = 'Left', fit = true }),
			Text('Words', Fill(28, 10, 28, 58), '', { size = size.small, align = 'TopLeft', color = c.InkSoft, fit = true }),
			kit.Icon(At('TopRight', -150, -34, 48, 48), 'Sun'),
			kit.Icon(At('TopRight', -96, -34, 48, 48), 'Weather_Snow'),
			kit.Icon(At('TopRight', -42, -34, 48, 48), 'Weather_Rain'),
		},
		Next(),
	})
end

function pages.Birthday()
	local seasons, names, days = { Fill() }, { 'SPRING', 'SUMMER', 'AUTOMN', 'WINTER' }, {}
	for i, season in ipairs(names) do
		table.insert(seasons, Tile(season, At('Top', i * 190 - 475, -112, 178, 124), CM_AppearanceItem, {}, {
			kit.Icon(At('Top', 0, -44, 62, 62), 'icon_season_001_0' .. i - 1),
			Text('Name', At('Bottom', 0, 28, 160, 40), '', {
				size = size.small, message = 'CALENDER_' .. season, wrap = false, fit = true,
			}),
		}))
	end
	for day = 1, 28 do
		days[day] = Tile('Day' .. day, At('Center', 0, 0, 98, 90), CM_BirthdayButton, { day = 'Number', face = 'Face' },
			{ Text('Number', Fill(), '', { size = size.label }), kit.Portrait('Face', Fill(6)) })
	end
	return kit.Panel('Birthday', Right(), {
		Moving 'Birthday_',
		CharaMakeBirthday {
			tweens = '.', canvasGroup = '.', decide = 'Next', seasons = names, seasonCursor = 'SeasonCursor',
			grid = 'Grid', cursor = 'GridCursor',
		},
		Object 'Seasons' (seasons),
		Grid(-206, days),
		kit.PadCursor('SeasonCursor', 76),
		Next(),
	})
end

function pages.Check()
	local function Caption(y, message)
		return Text('Caption', At('Top', 0, y, 700, 50), '', { size = size.label, color = c.InkSoft, message = message })
	end
	return kit.Panel('Check', At('Center', 390, -30, 860, 640), {
		Moving 'Profile_',
		CharaMakeCheckPlayer {
			tweens = '.', canvasGroup = '.', name = 'PlayerName', birthday = 'Day', season = 'Season',
			buttons = {'No', 'Yes'}, hiddenAfterYes = {'No', 'Yes', 'CloseCreation'},
		},
		Caption(-86, 'CHARAMAKE_CARD_NAME'),
		Text('PlayerName', At('Top', 0, -170, 720, 110), '', { size = size.hero, wrap = false, fit = true }),
		Caption(-290, 'CHARAMAKE_CARD_BIRTHDAY'),
		Object 'Season' { At('Top', -84, -372, 90, 90), Image { keepAspect = true } },
		Text('Day', At('Top', 100, -372, 240, 90), '', { size = 64, align = 'Left', wrap = false }),
		kit.Button('No', At('Bottom', -190, 100, 320, 104), '', { message = 'UI_NO', look = 'Calm' }),
		kit.Button('Yes', At('Bottom', 190, 100, 320, 104), '', { message = 'UI_YES', look = 'Leafy' }),
	})
end

return pages
