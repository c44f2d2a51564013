-- What hangs over things of the world: prompts, bars and balloons.
local kit = Include 'ui/Kit'
local c, size, At, Fill, Box, Raised, Tween = kit.c, kit.size, kit.At, kit.Fill, kit.Box, kit.Raised, kit.Tween
local function Spot() return At('Center', 0, 0, 10, 10) end

local function Prompt(name, gauge)
	return Object(name) { At('Center', 0, 0, 200, 68), active = false, Box(c.Paper, Raised(8, { radius = 34 })),
		HorizontalLayout { spacing = 10, alignment = 'Left', sizeWidth = true, padding = { left = 10, right = 26 } },
		Object 'Key' { At('Left', 0, 0, 54, 54), Image { keepAspect = true }, OperateGuideIcon { icon = '.' }, gauge or {} },
		kit.Text('Name', At('Left', 0, 0, 100, 56), '', { size = 32, wrap = false }) }
end
local function PartsOf(prompt)
	return { root = prompt, name = prompt .. '/Name', icon = prompt .. '/Key', images = { prompt, prompt .. '/Key' } }
end
local function ActionGuide()
	return Object 'ActionGuide' {
		Spot(),
		VerticalLayout { spacing = 8, sizeWidth = true },
		SizeFitter { width = 'Preferred', height = 'Preferred' },
		UIGuideAction {
			a = PartsOf 'Work', y = PartsOf 'Second', gauge = PartsOf 'Held', gaugeFill = 'Gauge', textColor = c.Ink,
		},
		Prompt 'Work',
		Prompt 'Second',
		Prompt('Held', Object 'Gauge' {
			Fill(-6),
			Image { fill = 'Clockwise', style = { radius = 100, hollow = true, outline = 7, outlineColor = c.Gold } },
		}),
	}
end

local function ObjectBar()
	return Object 'ObjectBar' {
		At('Center', 0, 0, 150, 26), active = false,
		UIStageObjectHpBar { fill = 'Left' },
		Box(c.Ink, { radius = 13, outline = 3, outlineColor = c.Paper }),
		Object 'Left' { Fill(6), Image { fill = 'LeftToRight', style = { color = c.Gold, radius = 7 } } },
	}
end

local function Meter(name, icon)
	local sprite = 'Assets/ui/icons/' .. icon .. '.png'
	return Object(name) {
		At('Left', 0, 0, 30, 30), LayoutElement { preferred = {30, 30} }, BTweenGroup {},
		Tween(BTweenScale, {'On', 'Max'}, 0.4, {1.6, 1.6, 1}, {1, 1, 1}),
		Object 'Full' { Fill(-3), active = false, Box(c.Window, { radius = 18 }) },
		Object 'Pale' { Fill(), Image { sprite = sprite, color = '#8E735C50' } },
		Object 'Filled' { Fill(), Image { sprite = sprite, fill = 'BottomToTop' } },
	}, { icon = name .. '/Filled', tweens = name, full = name .. '/Full' }
end
-- Small, and at the foot of the plant: it must not cover the next row.
local function CropBalloon()
	local growth, growthParts = Meter('Growth', 'Leaves')
	local quality, qualityParts = Meter('Quality', 'Star')
	return Object 'CropBalloon' {
		Spot(),
		UICropBalloon { root = 'Card', name = 'Name', growth = growthParts, quality = qualityParts },
		Object 'Card' {
			At('Center', 0, -30, 200, 38), active = false,
			Box(c.Paper, Raised(4, { radius = 19 })),
			HorizontalLayout { spacing = 6, alignment = 'Left', sizeWidth = true, padding = { left = 16, right = 10 } },
			SizeFitter { width = 'Preferred' },
			kit.Text('Name', At('Left', 0, 0, 100, 34), '', { size = size.small, wrap = false }),
			growth, quality,
		},
	}
end

local function Action(name, Balloon, icons)
	local bubble = {
		At('Center', 0, 0, 96, 96), active = false, BTweenGroup {}, CanvasGroup {},
		kit.InAndOut(0.5),
		Box(c.Paper, Raised(10, { radius = 48 })),
	}
	for _, icon in ipairs(icons) do table.insert(bubble, kit.Icon(Fill(16), icon)) end
	return Object(name) { Spot(), Balloon { tweens = 'Bubble', icons = icons, offset = {0, 0.08} }, Object 'Bubble' (bubble) }
end

return function()
	return {
		CropBalloon(),
		ObjectBar(),
		ActionGuide(),
		Action('CropAction', UICropActionBalloon, { 'Hoe', 'Seeds', 'Drop', 'Sack', 'Hand' }),
		Action('MineAction', UIMineActionBalloon, { 'Pickaxe' }),
	}
end
