-- The ending roll: Otto's photographs on the left, and who was who on the right, for as long as the tune lasts.
local kit = Include 'ui/Kit'
local c, At = kit.c, kit.At

local LENGTH, PHOTOS, BLOCKS = 137, 20, 10 -- seconds; photographs; blocks of names
local FIRST_PHOTO, PER_PHOTO = 7, 5.6      -- seconds
local LAST_TITLES = FIRST_PHOTO + PHOTOS * PER_PHOTO
local BLOCK_HEIGHT, SCROLL_X = 560, 470

local function Signal(time, operation, target) return { time = time, call = { target or '.', operation } } end
local signals = { Signal(0, 'Play', 'Music'), Signal(0.5, 'OnTitleTextSignal') }
for photo = 0, PHOTOS do table.insert(signals, Signal(FIRST_PHOTO + photo * PER_PHOTO, 'OnPhotoSignal')) end
for _, title in ipairs { { 1.5, 'OnEngineLogoSignal' }, { 6, 'OnGameLogoSignal' }, { 11.5, 'OnThanksTextSignal' } } do
	table.insert(signals, Signal(LAST_TITLES + title[1], title[2]))
end

local blocks, blockNames = {}, {}
for i = 1, BLOCKS do
	blockNames[i] = 'Block' .. i
	blocks[i] = kit.Text(blockNames[i], At('Top', 0, (0.5 - i) * BLOCK_HEIGHT, 820, BLOCK_HEIGHT), '',
		{ color = c.Paper, size = 38 })
end

local function Title(name, message)
	return kit.Text(name, At('Center', 0, 40, 1600, 260), '', { message = message, size = kit.size.hero, color = c.White })
end
local function Caption(y, text, size)
	return Object 'Caption' {
		At('Center', 0, y, 1200, size * 1.3),
		Label { text = text, size = size, color = c.Paper, alignment = 'Center' },
	}
end

local stars, chance = {}, Include('models/parts/Chance')(11)
for i = 1, 90 do
	local size = chance(3, 8)
	stars[i] = Object 'Star' {
		At('Center', chance(-1200, 1200), chance(-300, 620), size, size),
		Image { color = '#FFF3C870', style = { color = c.White, radius = 10 } },
	}
end

Object 'Endroll' {
	kit.Screen(0),
	Image { style = { color = '#4B4478', topColor = '#1A1F45' } },
	EndrollController {
		photo = 'Photo', texts = blockNames, scroll = 'Names', scrollRoot = 'Names', sequence = '.',
		skipButton = 'Skip', titleText = 'Opening', titleTextIn = 1.5, titleTextWait = 3, engineLogo = 'Makers',
		engineLogoWait = 2.2, gameLogo = 'Logo', gameLogoWait = 3.2, thanksText = 'Thanks', thanksTextWait = 4.4,
		photoIn = 0.7, photoOut = 0.5,
	},
	Sequence { length = LENGTH, signals = signals },
	Object 'Music' { BGMStarter { soundId = 'BGM_018', waits = true } },

	stars,
	Object 'Valley' { At('Bottom', 0, 300, 2600, 980), Image { sprite = 'Assets/ui/loading/Valley.png', color = '#2C2F58' } },
	Object 'Photo' {
		At('Center', -450, 10, 720, 720), rotation = {0, 0, 2}, CanvasGroup {}, RawImage {},
		Object 'Top' { At('Top', 0, 13, 776, 30), Image { color = c.Paper } },
		Object 'Bottom' { At('Bottom', 0, -33, 776, 70), Image { color = c.Paper } },
		Object 'Left' { At('Left', -13, 0, 30, 730), Image { color = c.Paper } },
		Object 'Right' { At('Right', 13, 0, 30, 730), Image { color = c.Paper } },
	},
	Object 'Names' {
		RectTransform {
			anchors = 'Center', pivot = {0.5, 1}, position = {SCROLL_X, -2000}, size = {820, BLOCKS * BLOCK_HEIGHT},
		},
		blocks,
		BTweenPosition {
			anchored = true, from = {SCROLL_X, 0, 0}, to = {SCROLL_X, 0, 0}, delay = 5, duration = LAST_TITLES - 4,
			curve = {{0, 0, 1, 1}, {1, 1, 1, 1}},
		},
	},

	Title('Opening', 'ENDROLL_OPENING'),
	Object 'Makers' {
		At('Center', 0, 90, 380, 380), CanvasGroup {},
		Image { sprite = 'Assets/ui/boot/SparrowAndSpade.png' },
		Caption(-260, 'Sparrow & Spade', 66),
	},
	Object 'Logo' {
		At('Center', 392, 124, 130, 130), CanvasGroup {},
		Image { sprite = 'Assets/ui/icons/Leaves.png' },
		Object 'Name' {
			At('Center', -392, -64, 1000, 260),
			Label { text = 'Dellby', size = 220, color = c.White, alignment = 'Center' },
		},
	},
	Title('Thanks', 'ENDROLL_THANKS'),
	kit.Safe {
		kit.Button('Skip', At('BottomLeft', 170, 56, 280, 72), '', {
			look = 'Paper', message = 'HUD_SKIP', guide = true, size = 32,
		}),
	},
}
