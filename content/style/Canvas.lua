-- Building blocks of screens: where things stand, boxes, texts, icons, panels, buttons.
--
--	local ui = Include 'style/Canvas'
--	Object 'Sign' { ui.At('Top', 0, -60, 400, 80), ui.Box(ui.c.Paper, { radius = 40 }), ui.Text(ui.Fill(), 'Open', 40) }
local c = Include 'style/Palette'
local ui = { c = c }

-- Sizes of letters, for a canvas of 1920 by 1080: readable on a phone at arm's length.
ui.size = { hero = 84, title = 48, button = 40, body = 40, label = 35, small = 27 }
-- Distances: between parts of one thing, between things, and from the edge of a panel.
ui.gap = { near = 14, apart = 28, edge = 48 }

-- A rectangle whose middle stands so far from a point of its parent.
function ui.At(anchors, x, y, width, height)
	return RectTransform { anchors = anchors, position = {x, y}, size = {width, height} }
end

-- Fills the parent, but for margins.
function ui.Fill(left, bottom, right, top)
	left, bottom, right, top = left or 0, bottom or left or 0, right or left or 0, top or left or 0
	return RectTransform { anchors = 'Stretch', position = {(left - right) / 2, (bottom - top) / 2},
		size = {-left - right, -bottom - top} }
end

function ui.Box(color, style)
	style = style or {}
	style.color = color
	return Image { style = style }
end

-- Something that lies on the screen casts a shadow: the higher, the softer.
function ui.Raised(height, style)
	style.shadow, style.shadowOffset, style.shadowColor = height, {0, -height / 2}, c.Shadow
	return style
end

-- Materials: 0 plain, 1 outlined, 2 with a soft shadow.
function ui.Text(rect, text, size, color, alignment, material)
	return Object 'Text' { rect, Label { text = text, size = size, color = color or c.Ink, alignment = alignment or 'Center',
		material = 'Assets/Font/House_00' .. (material or 0) .. '.asset' } }
end

function ui.Icon(rect, name)
	return Object(name) { rect, Image { sprite = 'Assets/ui/icons/' .. name .. '.png', keepAspect = true } }
end

function ui.Panel(name, rect, contents)
	table.insert(contents, 1, rect)
	table.insert(contents, 2, ui.Box(c.PaperShade, ui.Raised(26, { radius = 44, outline = 5, outlineColor = c.PaperEdge })))
	return Object(name)(contents)
end

-- A coloured cushion on its darker edge. Pressed, it sinks into it.
ui.Normal = { face = c.Accent, edge = c.AccentDark, shine = '#FFFFFF66', text = c.White, material = 2, height = 9 }
ui.Pressed = { face = c.AccentDark, edge = '#A85824', shine = '#FFFFFF22', text = c.White, material = 2, height = 2 }
ui.Disabled = { face = '#DCCDB2', edge = '#C9B693', shine = '#FFFFFF66', text = '#A8967A', material = 0, height = 9 }
function ui.Button(name, rect, text, look)
	return Object(name) { rect, ui.Box(look.edge, ui.Raised(10, { radius = 100 })),
		Object 'Face' { ui.Fill(0, look.height, 0, 9 - look.height), ui.Box(look.face, { radius = 100 }),
			Object 'Shine' { RectTransform { anchors = 'StretchTop', position = {0, -15}, size = {-56, 10} },
				ui.Box(look.shine, { radius = 5 }) },
			ui.Text(ui.Fill(0, 2, 0, 0), text, 36, look.text, 'Center', look.material) },
	}
end

return ui
