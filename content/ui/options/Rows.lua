-- The rows of the settings. Each has its name at the left and its controls at the right.
local kit = Include 'ui/Kit'
local c, size, At, Fill, Box = kit.c, kit.size, kit.At, kit.Fill, kit.Box
local rows = {}

local function Row(name, width, message, item, controls)
	return Object(name) {
		At('Center', 0, 0, width, 88), BTweenGroup {},
		Image { touchable = true, style = { color = c.White, radius = 30 } },
		OptionSettingsPadSelectButtonBase { selectBase = 'Chosen', cursorParent = 'CursorPlace' },
		item,
		Object 'Chosen' { Fill(), active = false, Box('#FFF1CC', { radius = 30, outline = 5, outlineColor = c.Accent }) },
		kit.Text('Name', Fill(32, 2, message and 650 or 150, 0), '', {
			size = size.label, align = 'Left', wrap = false, fit = true, message = message,
		}),
		Object 'Controls' { At('Right', -326, 0, 620, 72), controls },
		Object 'CursorPlace' { At('Left', 12, 0, 10, 10) },
	}
end

local function Steps(less, more, between)
	return {
		kit.IconButton('Less', At('Left', 36, 0, 72, 72), less),
		kit.IconButton('More', At('Right', -36, 0, 72, 72), more),
		between,
	}
end

function rows.Choice(name, width, message, Item)
	local function Nudge(group, x) return kit.Tween(BTweenPosition, group, 0.2, {x, 0, 0}, {0, 0, 0}, { anchored = true }) end
	local value = Object 'Nudged' {
		Fill(90, 0, 90, 0), BTweenGroup {}, Nudge('Left_On', -24), Nudge('Right_On', 24),
		kit.Text('Value', Fill(0, 2, 0, 0), '', { size = size.label, wrap = false, fit = true }),
	}
	return Row(name, width, message, Item { minus = 'Less', plus = 'More', text = 'Value', tweens = 'Nudged' },
		Steps('ArrowLeft', 'ArrowRight', value))
end

-- A dot for each level. Only the buttons move them, so they must not look like a slider.
function rows.Volume(name, width, message, kind)
	local marks, names = { Fill() }, {}
	for level = 0, 14 do
		names[level + 1] = 'Level' .. level
		table.insert(marks, Object 'Place' {
			At('Center', (level - 7) * 29, 0, 16, 16),
			Box(c.PaperEdge, { radius = 8 }),
			Object(names[level + 1]) { Fill(), Box(c.Leafy, { radius = 8 }) },
		})
	end
	return Row(name, width, message, OptionSettingItemVolumeCtrl { minus = 'Less', plus = 'More', kind = kind, marks = names },
		Steps('Minus', 'Plus', Object 'Marks' (marks)))
end

function rows.Speed(name, width, message, Item)
	return Row(name, width, message, Item { picker = 'Picker' },
		Object 'Picker' { Fill(), NumSelectUI { minus = 'Less', plus = 'More', slider = 'Slider' },
			Steps('Minus', 'Plus', kit.Slider('Slider', At('Center', 0, 0, 440, 72))) })
end

function rows.Question(name, width, type)
	return Row(name, width, nil, OptionSettingItemDialogFlag { type = type, toggle = 'Tick', text = 'Name' }, Object 'Tick' {
		At('Right', -36, 0, 62, 62),
		kit.Tapped(),
		UIButtonToggle { toggleObject = 'Check' },
		Image {
			touchable = true, touchPadding = {-14, -14, -14, -14},
			style = { color = c.Paper, radius = 18, outline = 5, outlineColor = c.PaperEdge },
		},
		kit.Icon(Fill(-3), 'Check'),
	})
end

return rows
