-- The villagers whom the player has met, and what is known of the chosen one.
local kit = Include 'ui/Kit'
local page = Include 'ui/menu/Page'
local c, size, At, Fill, Box = kit.c, kit.size, kit.At, kit.Fill, kit.Box

local hearts, fills = { At('BottomLeft', 130 + 200, 32, 400, 40) }, {}
for i = 1, 10 do
	fills[i] = 'Fill' .. i
	table.insert(hearts, Object('Heart' .. i) {
		At('Left', i * 40 - 20, 0, 38, 38),
		Image { sprite = 'Assets/ui/icons/HeartEmpty.png' },
		Object(fills[i]) { Fill(), Image { sprite = 'Assets/ui/icons/Heart.png', fill = 'LeftToRight' } },
	})
end

local look = Object 'Look' {
	At('Center', 0, 0, 620, 114),
	kit.Tapped(),
	Image { touchable = true, style = { color = c.White, radius = 30 } },
	NpcNoteItem {
		name = 'Name', face = 'Face', new = 'New', category = 'Category', hearts = fills, selectBase = 'Chosen',
		cursorParent = 'CursorPlace',
	},
	Object 'Chosen' { Fill(), active = false, Box(c.Window, { radius = 30, outline = 5, outlineColor = c.Accent }) },
	Object 'Plate' { At('Left', 68, 0, 96, 96), Box(c.PaperShade, { radius = 48 }), kit.Portrait('Face', Fill(-2)) },
	kit.Text('Name', At('TopLeft', 132 + 190, -34, 380, 52), '', {
		size = size.label, align = 'Left', wrap = false, fit = true,
	}),
	Object 'Hearts' (hearts),
	Object 'Category' { At('Right', -48, 0, 56, 56), Image { keepAspect = true } },
	kit.Badge('New', At('TopLeft', 26, -22, 28, 28)),
	Object 'CursorPlace' { At('Left', 12, 0, 10, 10) },
}

local favorites, favoriteView = Include('ui/menu/Favorites')(At('BottomRight', -316, 105, 580, 150), 184)

page.Make('NpcNote',
	NpcNoteManager {
		row = 'Holder', look = 'Look', content = 'People/View/Content', dragArea = 'People/View', scrollBar = 'People/Bar',
		cursor = 'People/View/Content/Cursor', detail = 'Detail', nobody = 'Nobody',
	},
	{
		kit.List('People', At('Left', 350, 0, 620, 756), {
			kit.Holder(NpcNoteItemHolder, 620, 114),
			look,
		}),
		Object 'Nobody' { Fill(), page.Blank('People', 'NOTES_NOBODY') },
		Object 'Detail' {
			At('Right', -492, 0, 960, 756),
			Box(c.White, { radius = 40 }),
			NpcNoteDetail {
				model = { image = 'Model', dragArea = 'Model' }, name = 'Title', text = 'Words', birthday = 'Birthday',
				season = 'Season', day = 'Day', favorites = favoriteView,
			},
			Object 'Stage' {
				At('Left', 176, 0, 304, 708),
				Box(c.Horizon, { topColor = c.Sky, radius = 30 }),
				ClipArea {},
				Object 'Model' { At('Center', 0, 0, 620, 620), RawImage { touchable = true }, InputTouchTarget {} },
			},
			kit.Text('Title', At('TopRight', -316, -62, 570, 70), '', {
				size = size.title, align = 'Left', color = c.AccentDark, wrap = false, fit = true,
			}),
			Object 'Birthday' {
				At('TopRight', -316, -130, 570, 56),
				kit.Text('Born', At('Left', 110, 0, 220, 56), '', {
					message = 'NOTES_BORN', size = size.label, align = 'Left', color = c.InkSoft, wrap = false,
					fit = true,
				}),
				Object 'Season' { At('Left', 250, 0, 52, 52), Image { keepAspect = true } },
				kit.Text('Day', At('Left', 410, 0, 240, 56), '', { size = size.label, align = 'Left' }),
			},
			kit.Text('Words', At('TopRight', -316, -340, 570, 320), '', { size = size.label, align = 'TopLeft', fit = true }),
			kit.Text('Likes', At('BottomRight', -316, 214, 570, 56), '', {
				message = 'NOTES_LIKES', size = size.label, align = 'Left', color = c.InkSoft,
			}),
			favorites,
		},
	})
