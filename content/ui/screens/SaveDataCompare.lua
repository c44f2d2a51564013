-- Which saved games to keep: those on this device, or those of the player's profile?
local kit = Include 'ui/Kit'
local Slot = Include 'ui/SaveSlot'
local c, size, At, Fill, Box = kit.c, kit.size, kit.At, kit.Fill, kit.Box

local function Side(name, x, look, title)
	local slots = {}
	for slot = 1, 3 do
		table.insert(slots, Slot('Slot' .. slot, At('Top', 0, -150 - (slot - 1) * 156, 690, 144)))
	end
	return Object(name) {
		At('Center', x, 6, 770, 660), BTweenGroup {},
		Image {
			touchable = true,
			style = kit.Raised(26, { color = c.PaperShade, radius = 48, outline = 5, outlineColor = c.PaperEdge }),
		},
		SystemDataInfoUI {
			slots = {'Slot1', 'Slot2', 'Slot3'}, newMark = 'Newer', lastSave = 'LastSave', selectBase = 'Glow',
			disableIcon = 'Off',
		},
		Object 'Glow' {
			Fill(-9), active = false,
			Box(c.White, { radius = 56, hollow = true, outline = 8, outlineColor = c.Gold }),
		},
		slots,
		kit.Text('LastSave', At('Bottom', 0, 52, 690, 50), '', { size = size.small, color = c.InkSoft, fit = true }),
		Object 'Off' { Fill(), active = false, Box('#F4E7CD90', { radius = 48 }) },
		kit.Sign('Sign', At('Top', 0, 8, 460, 92), '', { message = title, look = look }),
		Object 'Newer' {
			At('TopRight', -40, 6, 150, 60),
			Box(c.Leafy, kit.Raised(8, { radius = 30, outline = 4, outlineColor = c.White })),
			kit.Text('NewerText', Fill(14, 3, 14, 0), '', {
				size = size.small, color = c.White, material = 2, message = 'CLOUD_SAVE_NEWER', fit = true,
			}),
		},
	}
end

local function Arrow(name, icon, motion, way)
	return Object(name) {
		Fill(), active = false,
		Image { sprite = 'Assets/ui/icons/' .. icon .. '.png' },
		kit.Sway(motion, {-way * 5, 0}, {way * 9, 0}),
	}
end

Object 'SaveDataCompare' {
	kit.Screen(1050), active = false, CanvasGroup {}, BTweenGroup {},
	kit.InAndOut(0.96),
	SaveDataCompare {
		guide = 'Guide', note = 'Note', asterisk = 'Asterisk', tweens = 'SaveDataCompare',
		arrow = { tweens = 'Arrow', right = 'Arrow/Right', left = 'Arrow/Left' }, -- the valley has a left and a right, too
		panels = {'Local', 'Cloud'}, buttons = {'Yes', 'No', 'Ok'}, infoButton = 'Info',
	},
	-- It stands before the loading screen, whose valley goes on without its words.
	Object 'Sky' { Fill(-400), Image { style = { color = '#FDF0D8', topColor = '#A5D4E6' } } },
	kit.Valley(420),
	Object 'Dim' { Fill(-400), Image { touchable = true, style = { color = c.Dim } } },
	kit.Text('Guide', At('Top', 0, -88, 1500, 100), '', { color = c.White, material = 1, fit = true }),
	Side('Local', -460, { face = c.RoofRed, edge = c.RoofRedDark }, 'CLOUD_SAVE_DEVICE'),
	Side('Cloud', 460, { face = c.RoofBlue, edge = c.RoofBlueDark }, 'CLOUD_SAVE_PROFILE'),
	Object 'Arrow' {
		At('Center', 0, 6, 132, 132), active = false, BTweenGroup {},
		Box(c.Accent, kit.Raised(14, { radius = 70, outline = 6, outlineColor = c.White })),
		Arrow('Right', 'ArrowRight', 'Select_R', 1),
		Arrow('Left', 'ArrowLeft', 'Select_L', -1),
	},
	Object 'Asterisk' { At('Bottom', -330, 94, 56, 56), kit.Icon(Fill(), 'Tip') },
	kit.Text('Note', At('Bottom', 20, 92, 640, 60), '', {
		size = size.label, color = c.White, material = 1, message = 'CLOUD_SAVE_NOTE', fit = true,
	}),
	kit.Button('Yes', At('Bottom', -190, 92, 330, 104), '', { message = 'UI_YES' }),
	kit.Button('No', At('Bottom', 190, 92, 330, 104), '', { message = 'UI_NO', look = 'Calm' }),
	kit.Button('Ok', At('Bottom', 0, 92, 330, 104), '', { message = 'UI_OK' }),
	kit.IconButton('Info', At('TopRight', -92, -88, 92, 92), 'Tip', { look = 'Paper' }),
}
