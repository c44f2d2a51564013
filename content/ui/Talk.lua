-- What a conversation is made of: portraits, the window and the answers. They lie in the screen over the field,
-- above the blurred picture of the world.
local kit = Include 'ui/Kit'
local c, size, At, Fill, Box, Text, Tween = kit.c, kit.size, kit.At, kit.Fill, kit.Box, kit.Text, kit.Tween

local WIDTH, HEIGHT, ABOVE = 1360, 236, 84 -- of the window; it stands clear of the strip of prompts
local HEARTS, ANSWERS = 10, 6

local hearts, fillings = { RectTransform { anchors = 'TopRight', pivot = {1, 0.5}, position = {-44, 4}, size = {460, 62} },
	Box(c.WoodDark, kit.Raised(8, { radius = 31 })), SizeFitter { width = 'Preferred' },
	HorizontalLayout { spacing = 0, alignment = 'Center', padding = { left = 18, right = 18 } } }, {}
for i = 1, HEARTS do
	fillings[i] = 'Filling' .. i
	table.insert(hearts, Object 'Heart' {
		At('Left', 0, 0, 46, 46),
		Image { sprite = 'Assets/ui/icons/HeartEmpty.png', color = '#FFFFFF55' },
		Object(fillings[i]) { Fill(), Image { sprite = 'Assets/ui/icons/Heart.png', fill = 'LeftToRight' } },
	})
end
table.insert(hearts, Favorability { icons = fillings })

local function Arrow(name, x)
	return Object(name) { At('Center', x, 0, 44, 44), Image { sprite = 'Assets/ui/icons/Onward.png' } }
end

local window = kit.Panel('TalkWindow', At('Bottom', 0, ABOVE + HEIGHT / 2, WIDTH, HEIGHT), {
	CanvasGroup { alpha = 0 },
	kit.InAndOut(0.94),
	Text('Words', Fill(72, 26, 100, 50), '', { size = 44, align = 'TopLeft' }),
	Object 'NamePlate' {
		RectTransform { anchors = 'TopLeft', pivot = {0, 0.5}, position = {44, 6}, size = {300, 76} },
		Box(c.RoofRed, kit.Raised(10, { radius = 40, outline = 4, outlineColor = c.RoofRedDark })),
		HorizontalLayout { spacing = 12, alignment = 'Center', sizeWidth = true, padding = { left = 40, right = 40 } },
		SizeFitter { width = 'Preferred' },
		Text('Speaker', At('Left', 0, 0, 200, 70), '', { size = size.body, color = c.White, material = 2, wrap = false }),
		Object 'Relation' { At('Left', 0, 0, 48, 48), LayoutElement { preferred = {48, 48} }, Image { keepAspect = true } },
	},
	Object 'Hearts' (hearts),
	Object 'Next' {
		At('BottomRight', -66, 52, 44, 44), rotation = {0, 0, -90},
		Arrow('Arrow', 0),
		kit.Sway('Wait', {-66, 56}, {-66, 44}, 0.45),
	},
	Object 'Hurry' {
		At('BottomRight', -74, 52, 44, 44),
		Arrow('First', -12),
		Arrow('Second', 12),
		kit.Sway('FastFoward_Loop', {-78, 52}, {-68, 52}, 0.15),
	},
})

local function Answer(name)
	return Object(name) {
		At('Top', 0, 0, 400, 88), BTweenGroup {},
		Image {
			touchable = true,
			style = kit.Raised(12, { color = c.White, radius = 44, outline = 5, outlineColor = c.PaperEdge }),
		},
		HorizontalLayout { alignment = 'Center', sizeWidth = true, padding = { left = 56, right = 56 } },
		LayoutElement { minimum = {360, 88} },
		UIButtonChoices { texts = { 'Label' }, selectBase = 'Chosen' },
		Tween(BTweenScale, 'Pressed', 0.06, {1, 1, 1}, {0.965, 0.965, 1}),
		Tween(BTweenScale, {'Released', 'ResetOff'}, 0.12, {0.965, 0.965, 1}, {1, 1, 1}),
		Object 'Chosen' {
			Fill(), active = false,
			LayoutElement { ignored = true },
			Box(c.Window, { radius = 44, outline = 5, outlineColor = c.Accent }),
		},
		Text('Label', At('Center', 0, 0, 300, 80), '', { size = size.body, wrap = false }),
	}
end

local answers = {
	RectTransform { anchors = 'Bottom', pivot = {1, 0}, position = {WIDTH / 2 + 120, ABOVE + HEIGHT + 56}, size = {400, 100} },
	active = false, CanvasGroup {},
	kit.InAndOut(0.9),
	VerticalLayout { spacing = 14, sizeWidth = true, spreadWidth = true },
	SizeFitter { width = 'Preferred', height = 'Preferred' },
}
local buttons = {}
for i = 1, ANSWERS do
	buttons[i] = 'Answer' .. i
	table.insert(answers, Answer(buttons[i]))
end
-- As wide as the answers, so that the hand points at their left end.
table.insert(answers, Object 'AnswerCursor' {
	RectTransform { anchors = {0, 0.5, 1, 0.5}, size = {0, 10} },
	LayoutElement { ignored = true },
	BTweenGroup {},
	Tween(BTweenTransform, 'On', 0.1),
	Object 'Hand' {
		At('Left', -24, -2, 88, 88),
		Image { sprite = 'Assets/ui/icons/Cursor.png' },
		kit.Sway('Select_Cursol_Wait', {-24, -2}, {-10, -2}),
	},
})

return {
	Object 'BustUp' {
		kit.Screen(195),
		BustUp { image = 'Portraits' },
		Object 'Portraits' { Fill(), RawImage { enabled = false } },
	},
	Object 'TextBox' {
		kit.Screen(200), BTweenGroup {},
		TextBox {
			name = 'Speaker', namePlate = 'NamePlate', context = 'Words', iconPartner = 'Relation',
			favorability = 'Hearts', cursor = 'Next', cursorFast = 'Hurry', touchPanel = 'GoOn', tweens = '.',
			canvasGroup = 'TalkWindow',
		},
		Object 'GoOn' { Fill(), tag = 'TouchUI', Image { color = '#FFFFFF00' }, InputTouchTarget {} },
		window,
	},
	Object 'TextBoxChoices' {
		kit.Screen(201), BTweenGroup {},
		TextBoxChoices {
			buttons = buttons, canvasGroup = 'Answers', cursor = 'AnswerCursor', sizeFitter = 'Answers',
			textBox = 'TextBox',
		},
		Object 'Answers' (answers),
	},
}
