-- What the map is to look for: tabs, the things of a tab, and the sixteen slots of what is picked.
local kit = Include 'ui/Kit'
local c, At, Fill = kit.c, kit.At, kit.Fill

local tabs, names = {}, { 'CROP', 'COLLECTION', 'ANIMAL', 'FISH' }
for i, name in ipairs(names) do
	tabs[i] = kit.Category(name, At('Top', (i - 2.5) * 290, -76, 270, 76), { message = 'MAP_SEARCH_' .. name })
end

local function Cell(name, rect)
	return Object(name) {
		rect,
		kit.Tapped(),
		Image { touchable = true, style = { color = c.White, radius = 26, outline = 4, outlineColor = c.PaperEdge } },
		WorldMapUIItemSearchMenuButton {
			image = 'Thing', checkMark = 'Check', selectBase = 'Chosen', cursorParent = 'CursorPlace',
		},
		Object 'Chosen' { Fill(-3), active = false, kit.Box(c.Window, { radius = 29, outline = 6, outlineColor = c.Accent }) },
		Object 'Thing' { Fill(12), Image { keepAspect = true } },
		kit.Icon(At('BottomRight', -18, 18, 42, 42), 'Check'),
		Object 'CursorPlace' { At('Left', 14, 0, 10, 10) },
	}
end

local function Sign(icon) return { kit.Box(c.Accent, { radius = 22 }), kit.Icon(Fill(7), icon) } end

-- Between the list and the slots; it beckons to the other side.
local function Arrow(name, icon, way)
	return Object(name) {
		At('Center', 62, -300, 44, 44), active = false,
		Object 'Sign' {
			At('Center', 0, 0, 44, 44), Sign(icon), kit.Sway('Wait', {0, 0}, {way, 0}),
		},
	}
end

Object 'SearchMenu' {
	At('Center', 0, -20, 1300, 760), BTweenGroup {}, CanvasGroup {},
	kit.InAndOut(),
	WorldMapUIItemSearchMenu {
		tabs = names, button = 'Target', targets = 'Targets/View/Content', targetCursor = 'TargetCursor',
		slots = 'Slots', slotCursor = 'SlotCursor', tweens = '.', detailIcon = 'Detail', detailText = 'DetailName',
		stickGuide = 'StickGuide', arrowRight = 'ToSlots', arrowLeft = 'ToTargets',
	},
	kit.Panel('Paper', Fill(), {
		tabs,
		Object 'StickGuide' {
			At('Top', 0, -20, 10, 10), BTweenGroup {}, CategoryStickGuide { tweens = '.' },
			Object 'Arrows' {
				At('Center', 0, 0, 110, 34), kit.Sway('Arrow_Wait', {0, 0}, {0, 5}),
				Object 'Back' { At('Left', 0, 0, 34, 34), Sign 'ArrowLeft' },
				Object 'On' { At('Right', 0, 0, 34, 34), Sign 'ArrowRight' },
			},
		},
		Arrow('ToSlots', 'ArrowRight', 12), Arrow('ToTargets', 'ArrowLeft', -12),
		kit.List('Targets', At('Center', -290, -50, 550, 550), { Cell('Target', At('Center', 0, 0, 100, 100)) },
			{ cursor = 'TargetCursor' }),
		Object 'Slots' { At('Top', 350, -155, 10, 10), kit.Cursor 'SlotCursor' },
		Cell('Detail', At('Bottom', 185, 95, 100, 100)),
		kit.Text('DetailName', At('Bottom', 420, 95, 330, 90), '', { size = kit.size.label, align = 'Left', fit = true }),
	}),
}
