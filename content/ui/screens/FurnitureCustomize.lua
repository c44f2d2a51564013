-- The furniture menu lies in the left half of the screen, and the camera shows the piece in the right.
local kit, Plan = Include 'ui/Kit', Include 'village/rooms/HomePlan'
local c, At, Fill, Box = kit.c, kit.At, kit.Fill, kit.Box
local ROOM_Z, CELL = 300, 112

-- A view for each kind of furniture in the order of their numbers, the two that are only second pieces included.
local function Views(level)
	local plan = Plan(math.max(level, 1))
	local side, back, sofa = plan.side, plan.back, plan.sofa or plan.carpet
	-- `turn` is so many degrees round to the east, to look past the west wall.
	local function View(x, z, distance, pitch, turn)
		local down, round = math.rad(pitch), math.rad(turn or 0)
		local behind, left = distance * math.cos(down), distance * 0.23
		return { rotation = {pitch, 180 - (turn or 0), 0}, position = { x - behind * math.sin(round) + left * math.cos(round),
			0.5 + distance * math.sin(down), ROOM_Z + z + behind * math.cos(round) + left * math.sin(round) } }
	end
	local storage, room = View(plan.shelf - 0.6, back + 0.4, 9, 26), View(side / 3, back + 2, 11, 30, 24)
	return {
		View(plan.bed[1], plan.bed[2], 8, 36, 32),
		storage, storage,
		View(-side + 0.8, -2.2, 8, 46),
		View(sofa[1], sofa[2], 8, 38, 40),
		View(plan.table[1], plan.table[2], 8, 40),
		room, room,
		View(plan.carpet[1], plan.carpet[2], 10, 48),
	}
end

local tabs, tabNames = {}, {}
for i, tab in ipairs {
	{'Bed', 'BED'}, {'ShelvingRefrigerator', 'STORAGE'}, {'AnimalFoodPlate', 'BOWLS'}, {'Sofa', 'SOFA'},
	{'TableChair', 'TABLE'}, {'WallFloor', 'ROOM'}, {'Carpet', 'CARPET'},
} do
	local function Tab(fields)
		fields.type = tab[1]
		return FurnitureTabButton(fields)
	end
	tabNames[i] = tab[1] .. 'Tab'
	tabs[i] = kit.Category(tabNames[i], At('TopLeft', 180, -10 - i * 96, 250, 84),
		{ message = 'FURNITURE_' .. tab[2], Button = Tab })
end

local function Heading(name)
	return Object(name) {
		At('Center', 0, 0, 10, 10),
		UIFurnitureSubCategory { text = 'Words' },
		kit.Text('Words', At('Center', 0, CELL * 0.8, 440, 50), '', {
			size = kit.size.label, color = c.AccentDark, align = 'Left', wrap = false,
		}),
	}
end

local templates = Object 'Templates' {
	active = false, RectTransform {},
	kit.Holder(FurnitureItemHolder, CELL - 10, CELL - 10),
	Object 'Look' {
		At('Center', 0, 0, CELL - 10, CELL - 10),
		kit.Tapped(),
		FurnitureItem { icon = 'Picture', check = 'Tick', selectBase = 'Chosen', cursorParent = 'CursorPlace' },
		Image { touchable = true, style = { color = c.White, radius = 24, outline = 3, outlineColor = c.PaperEdge } },
		Object 'Chosen' { Fill(-3), active = false, Box(c.Window, { radius = 27, outline = 6, outlineColor = c.Accent }) },
		Object 'Picture' { Fill(6), Image { keepAspect = true } },
		Object 'Tick' { At('TopRight', -10, -8, 44, 44), active = false, Image { sprite = 'Assets/ui/icons/Check.png' } },
		Object 'CursorPlace' { At('Left', 16, 0, 10, 10) },
	},
}

Object 'FurnitureCustomize' {
	kit.Screen(400), BTweenGroup {},
	UIFurnitureCustomize {
		tweens = '.', tabs = tabNames, tabCursor = 'TabCursor', grid = 'Grid', cursor = 'GridCursor', holder = 'Holder',
		item = 'Look', firstHeading = 'FirstHeading', secondHeading = 'SecondHeading', nothing = 'Nothing',
		submit = 'Keep', back = 'Back',
		views = { Views(0), Views(1), Views(2), Views(3) },
	},
	kit.Safe {
		Object 'Card' {
			At('Left', 480, -24, 840, 900),
			CanvasGroup { alpha = 0 },
			kit.InAndOut(0.95),
			kit.Window('Window', Fill(), '', {
				Object 'Tabs' { Fill(), tabs, kit.PadCursor('TabCursor', 125) },
				Object 'GridPlace' {
					At('Top', 148, -120, 10, 0),
					Object 'Grid' {
						RectTransform { anchors = 'Top', pivot = {0.5, 1}, size = {10, 10} },
						templates,
						Heading 'FirstHeading',
						Heading 'SecondHeading',
						kit.Cursor 'GridCursor',
					},
				},
				kit.Text('Nothing', At('Center', 148, 60, 460, 200), '', { message = 'FURNITURE_NOTHING', color = c.InkSoft }),
				kit.Button('Keep', At('Bottom', 148, 88, 360, 100), '', { message = 'UI_DECIDE', look = 'Leafy' }),
				kit.Close('Back', At('TopRight', -20, -20, 92, 92)),
			}, { message = 'DRESSER_FURNITURE' }),
		},
	},
}
