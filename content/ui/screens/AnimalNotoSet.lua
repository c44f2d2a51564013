-- The animal book: the animals on the left, and the chosen one on the right.
local kit = Include 'ui/Kit'
local parts = Include 'ui/items/Parts'
local c, size, At, Fill, Box, Text = kit.c, kit.size, kit.At, kit.Fill, kit.Box, kit.Text

local hearts, heartNames = Include 'ui/barn/Hearts' (At('BottomLeft', 290, 28, 320, 32), 32)
local favorites, favoriteFields = Include 'ui/menu/Favorites' (At('TopRight', -230, -370, 420, 150), 130)

local row = Object 'Row' {
	At('Center', 0, 0, 600, 104),
	kit.Tapped(),
	Image { touchable = true, style = { color = c.White, radius = 30 } },
	AnimalNoteItem {
		selectBase = 'Chosen', cursorParent = 'CursorPlace', name = 'Name', icon = 'Icon', hearts = heartNames,
		disablePlates = { 'Off' },
	},
	Object 'Chosen' { Fill(), active = false, Box(c.Window, { radius = 30, outline = 5, outlineColor = c.Accent }) },
	Object 'Plate' { At('Left', 64, 0, 88, 88), Box(c.PaperShade, { radius = 44 }), parts.Picture('Icon', Fill(2)) },
	Text('Name', At('TopLeft', 350, -32, 440, 50), '', { size = size.label, align = 'Left', wrap = false, fit = true }),
	hearts,
	parts.Veil('Off', 30),
	Object 'CursorPlace' { At('Left', 6, 0, 10, 10) },
}

local function Mark(name, y, icon, message)
	return Object(name) {
		At('TopLeft', 134, y, 236, 60),
		Box(c.Paper, { radius = 30 }),
		kit.Icon(At('Left', 34, 0, 48, 48), icon),
		Text('Word', Fill(66, 2, 14, 0), '', {
			message = message, size = size.small, align = 'Left', wrap = false, fit = true,
		}),
	}
end

local detail = Object 'Detail' {
	At('Right', -560, -30, 1020, 760),
	Box(c.White, { radius = 40 }),
	AnimalNoteDetail {
		model = { image = 'Model', dragArea = 'Model' }, name = 'Called', description = 'About',
		condition = 'Condition', hungry = 'Hungry', pregnant = 'Pregnant', favorites = favoriteFields,
		rename = 'Rename', release = 'Release',
	},
	Object 'Stage' {
		At('TopLeft', 290, -290, 540, 540),
		Box(c.Horizon, { topColor = c.Sky, radius = 36, outline = 5, outlineColor = c.PaperEdge }),
		Object 'Model' { Fill(6), RawImage { touchable = true }, InputTouchTarget {} },
		Mark('Hungry', -46, 'ui_common_icon_popup_animalfood_001_00', 'ANIMAL_NOTE_HUNGRY'),
		Mark('Pregnant', -114, 'Heart', 'ANIMAL_NOTE_PREGNANT'),
	},
	Text('Called', At('TopRight', -230, -66, 420, 70), '', { size = size.title, wrap = false, fit = true }),
	parts.Picture('Condition', At('TopRight', -230, -160, 104, 104)),
	parts.Label('Likes', At('TopRight', -230, -254, 400, 40), 'ANIMAL_NOTE_LIKES', 'Left'),
	favorites,
	Text('About', At('BottomLeft', 290, 100, 520, 160), '', { size = 31, color = c.InkSoft, fit = true }),
	kit.Button('Rename', At('BottomRight', -230, 170, 380, 88), '', { message = 'ANIMAL_NOTE_RENAME', size = size.label }),
	kit.Button('Release', At('BottomRight', -230, 66, 380, 88), '', {
		message = 'ANIMAL_NOTE_RELEASE', size = size.label, look = 'Paper',
	}),
}

Object 'AnimalNote' {
	parts.Window(),
	AnimalNoteManager {
		holder = 'Holder', row = 'Row', tweens = '.', content = 'Animals/View/Content',
		cursor = 'Animals/View/Content/Cursor', dragArea = 'Animals/View', scrollBar = 'Animals/Bar',
		nothing = 'Nothing', detail = 'Detail', back = 'Close',
	},
	parts.Sheet('ANIMAL_NOTE_TITLE', 'Egg', {
		kit.List('Animals', At('Left', 400, -30, 600, 696), {
			kit.Holder(AnimalNoteItemHolder, 600, 104),
			row,
		}),
		Text('Nothing', At('Left', 400, 0, 560, 160), '', { message = 'ANIMAL_NOTE_NOTHING', color = c.InkSoft }),
		detail,
	}),
}
