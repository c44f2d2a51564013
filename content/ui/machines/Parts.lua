-- What the menus of the kitchen, the feed machine and the fertiliser machine have in common.
local kit = Include 'ui/Kit'
local items = Include 'ui/items/Parts'
local c, size, At, Fill, Box, Text = kit.c, kit.size, kit.At, kit.Fill, kit.Box, kit.Text
local parts = {}

local function Sprite(name) return 'Assets/ui/icons/' .. name .. '.png' end

function parts.Menu(name, controller, windows) return Object(name) { kit.Screen(items.order), controller, windows } end

-- One of a menu's windows. It has a button called Close.
function parts.Window(name, Kind, fields, contents)
	fields.tweens, fields.close = '.', 'Close'
	return Object(name) {
		Fill(), active = false, BTweenGroup {},
		CanvasGroup { alpha = 0 },
		kit.InAndOut(0.96),
		kit.Wall(),
		Kind(fields),
		contents,
	}
end

-- A window's panel where it doesn't take the whole screen.
function parts.Card(title, width, height, contents)
	return kit.Window('Card', At('Center', 0, -10, width, height), '', { items.Close(), contents }, { message = title })
end
function parts.Dim() return Object 'Dim' { Fill(-200), Box('#2D1E1566') } end

function parts.Chosen(radius)
	return Object 'Chosen' { Fill(), active = false, Box(c.Window, { radius = radius, outline = 5, outlineColor = c.Accent }) }
end

-- A white plate that can be pressed, with its own hand for the pad.
function parts.Plate(name, rect, Kind, fields, contents)
	fields.selectBase, fields.selectCursor = 'Chosen', 'Cursor'
	return Object(name) {
		rect,
		kit.Tapped(),
		Image { touchable = true, style = { color = c.White, radius = 30 } },
		Kind(fields),
		parts.Chosen(30),
		contents,
		kit.Cursor(),
	}
end

function parts.List(rect)
	local look = Object 'Look' {
		At('Center', 0, 0, 740, 96),
		kit.Tapped(),
		Image { touchable = true, style = { color = c.White, radius = 30 } },
		RecipeListItem {
			selectBase = 'Chosen', cursorParent = 'CursorPlace', icon = 'Icon', name = 'Name', stars = 'Stars',
			note = 'Note', value = 'Value', mark = 'Mark', new = 'New', disabled = 'Off',
		},
		parts.Chosen(30),
		items.Picture('Icon', At('Left', 60, 0, 86, 86)),
		items.Stars('Stars', At('Right', -236, 0, 110, 40), 40, 'Right'),
		Object 'Words' {
			Fill(118, 4, 200, 4),
			VerticalLayout { spacing = -6, alignment = 'Left' },
			Text('Name', At('Left', 0, 0, 420, 50), '', { size = size.label, align = 'Left', wrap = false, fit = true }),
			Text('Note', At('Left', 0, 0, 420, 34), '', {
				size = 25, color = c.InkSoft, align = 'Left', wrap = false, fit = true,
			}),
		},
		items.Picture('Mark', At('Right', -140, 0, 60, 60)),
		items.Value('Value', At('Right', -106, 1, 160, 60)),
		items.Veil('Off', 30),
		kit.Badge('New', At('TopLeft', 18, -18, 30, 30)),
		Object 'CursorPlace' { At('Left', 6, 0, 10, 10) },
	}
	return Object 'Lines' {
		rect,
		RecipeList(items.ListFields { looksAFrame = 2 }),
		kit.List('List', Fill(), { kit.Holder(RecipeListItemHolder, 740, 96), look }),
	}
end

function parts.Slot(name, rect)
	return parts.Plate(name, rect, IngredientSlot,
		{
			icon = 'Icon', name = 'Name', count = 'Count', stars = 'Stars', change = 'Change', short = 'Short',
			none = 'None',
		},
		{
			items.Picture('Icon', At('TopLeft', 66, -56, 96, 96)),
			items.Stars('Stars', At('TopRight', -94, -90, 110, 32), 32, 'Center'),
			Text('Name', At('Bottom', 0, 26, 256, 40), '', { size = size.small, wrap = false, fit = true }),
			Object 'Short' { Fill(), Box('#F4E7CD80', { radius = 30 }) },
			items.Value('Count', At('TopRight', -94, -50, 130, 56), 'Center'),
			Object 'Change' {
				At('TopRight', -16, -12, 50, 50),
				Image { style = { color = c.Leafy, radius = 25 } },
				kit.Icon(Fill(9), 'Swap'),
			},
			Object 'None' { Fill(), Box('#E9D8B6', { radius = 30 }) },
		})
end

-- A number under its label. The text is called Number.
function parts.Figure(name, rect, message)
	return Object(name) {
		rect,
		Box(c.Paper, { radius = 28 }),
		items.Label('Label', At('Top', 0, -24, 240, 36), message),
		items.Value('Number', At('Bottom', 0, 28, 240, 46), 'Center'),
	}
end

-- How long it all takes. The text is called Sum.
function parts.Time(rect)
	return Object 'Cost' { rect, Box(c.White, { radius = 50, outline = 4, outlineColor = c.PaperEdge }),
		items.Label('Label', Fill(30, 2, 260, 0), 'CRAFT_TIME', 'Left'), items.Value('Sum', Fill(160, 2, 30, 0)) }
end

parts.listPlace = { 'TopLeft', 470, -490, 740, 742 }
parts.panelPlace = { 'TopRight', -490, -500, 880, 780 }

-- The recipes with their panel, and the window that asks for another ingredient.
function parts.Recipes(Kind, Panel, title, icon, start, headings)
	local function Beside(row) return At('TopRight', -132, 50 - row * 96, 264, 88) end
	local panel = Object 'Panel' {
		At(table.unpack(parts.panelPlace)),
		Panel {
			goods = 'Detail', number = 'Picker', cost = 'Cost/Sum', decide = 'Decide', more = 'More',
			holdings = 'Holdings', inBag = 'InBag/Number', atHome = 'AtHome/Number', each = 'Each/Number',
			slots = { 'Slot1', 'Slot2', 'Slot3' },
		},
		items.Detail(At('TopLeft', 300, -200, 600, 400), 240, 2),
		Object 'Holdings' {
			Fill(),
			parts.Figure('InBag', Beside(1), 'SHOP_IN_BAG'),
			parts.Figure('AtHome', Beside(2), 'SHOP_AT_HOME'),
		},
		parts.Figure('Each', Beside(3), 'MACHINE_EACH'),
		parts.Slot('Slot1', At('Bottom', -300, 290, 280, 150)),
		parts.Slot('Slot2', At('Bottom', 0, 290, 280, 150)),
		parts.Slot('Slot3', At('Bottom', 300, 290, 280, 150)),
		kit.Picker('Picker', At('Bottom', 0, 158, 880, 92)),
		parts.Time(At('BottomLeft', 230, 50, 460, 80)),
		kit.Button('Decide', At('BottomRight', -190, 50, 380, 104), '', { message = start }),
	}
	return {
		parts.Window('Recipes', Kind, { list = 'Lines', panel = 'Panel', ingredients = 'Ingredients' },
			items.Sheet(title, icon, { headings or {}, parts.List(At(table.unpack(parts.listPlace))), panel })),
		parts.Window('Ingredients', IngredientSelect, { list = 'Lines' },
			{ parts.Dim(), parts.Card('MACHINE_INGREDIENT', 940, 690, parts.List(At('Top', 0, -370, 740, 530))) }),
	}
end

-- The fields and the looks of what floats over a machine.
function parts.Balloon(icon)
	return { icon = 'Icon', tweens = 'Pop', check = Sprite 'Check' }, Object 'Pop' {
		At('Center', 0, 0, 10, 10), active = false, BTweenGroup {}, CanvasGroup {},
		kit.InAndOut(0.4),
		Object 'Tail' { At('Center', 0, 0, 18, 18), Box(c.Paper, { radius = 9 }) },
		Object 'Bubble' {
			At('Center', 0, 60, 96, 96),
			Image { touchable = true, style = kit.Raised(8, { color = c.Paper, radius = 48 }) },
			kit.Sway('Wait', {0, 60}, {0, 68}, 0.8),
			Object 'Icon' { Fill(14), Image { sprite = Sprite(icon), keepAspect = true } },
		},
	}
end

-- One that stands in the room itself, so high above its machine.
function parts.RoomBalloon(Kind, icon, height)
	local fields, looks = parts.Balloon(icon)
	return Object 'BalloonPlace' { position = {0, height, 0}, scale = {0.0055, 0.0055, 0.0055},
		Object 'Balloon' { RectTransform { size = {10, 10} }, Canvas { space = 'World' }, Kind(fields), looks } }
end

return parts
