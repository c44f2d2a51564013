-- The letters in the mailbox, and beside them the one that is being read.
local kit = Include 'ui/Kit'
local parts = Include 'ui/items/Parts'
local c, size, At, Fill, Box, Text = kit.c, kit.size, kit.At, kit.Fill, kit.Box, kit.Text

local row = Object 'Envelope' {
	At('Center', 0, 0, 640, 96),
	kit.Tapped(),
	Image { touchable = true, style = { color = c.White, radius = 30 } },
	MailboxLetterItem {
		title = 'Subject', sender = 'Face', enclosure = 'Satchel', selectBase = 'Chosen', cursorParent = 'CursorPlace',
	},
	Object 'Chosen' { Fill(), active = false, Box(c.Window, { radius = 30, outline = 5, outlineColor = c.Accent }) },
	kit.Portrait('Face', At('Left', 60, 0, 84, 84)),
	Text('Subject', Fill(118, 2, 90, 0), '', { size = size.label, align = 'Left', wrap = false, fit = true }),
	kit.Icon(At('Right', -50, 0, 56, 56), 'Satchel'),
	Object 'CursorPlace' { At('Left', 6, 0, 10, 10) },
}

local sheet = Object 'Paper' {
	Fill(), active = false,
	Image {
		touchable = true,
		style = kit.Raised(14, { color = c.White, radius = 18, outline = 3, outlineColor = c.PaperEdge }),
	},
	InputTouchTarget {},
	MailboxMailBody { title = 'Heading', body = 'Words', sender = 'Signature' },
	Text('Heading', At('Top', 0, -66, 820, 70), '', {
		size = size.title, color = c.AccentDark, align = 'Left', wrap = false, fit = true,
	}),
	Object 'Rule' { At('Top', 0, -112, 820, 4), Box(c.PaperEdge, { radius = 2 }) },
	Text('Words', Fill(60, 150, 60, 136), '', { size = size.label, align = 'TopLeft', fit = true }),
	Text('Signature', At('BottomLeft', 290, 84, 460, 60), '', { color = c.InkSoft, align = 'Left', wrap = false, fit = true }),
	kit.Button('Done', At('BottomRight', -200, 80, 300, 96), '', { message = 'MAIL_DONE' }),
}

Object 'MailboxMenu' {
	parts.Window(),
	MailboxController {
		tweens = '.', dragArea = 'View', bar = 'Bar', content = 'Content', cursor = 'Content/Cursor', row = 'Envelope',
		count = 'Waiting', letter = 'Paper', letterTouch = 'Paper', done = 'Done', back = 'Close',
	},
	parts.Sheet('MAIL_TITLE', 'Letter', {
		Text('Letters', At('TopLeft', 300, -118, 400, 56), '', {
			message = 'MAIL_LETTERS', align = 'Left', color = c.AccentDark,
		}),
		parts.Value('Waiting', At('TopLeft', 660, -118, 120, 56)),
		kit.List('List', At('TopLeft', 420, -480, 660, 636), row),
		Object 'Desk' {
			At('TopRight', -550, -470, 940, 780),
			Box('#E9D8B6', { radius = 18 }),
			Object 'Stamp' { At('Center', 0, 0, 240, 240), CanvasGroup { alpha = 0.35 }, kit.Icon(Fill(), 'Letter') },
			sheet,
		},
	}),
}
